#include "Markup.h"

#include <QRegularExpression>

#include "Text.h"

namespace {

const QHash<QString, QString> numberedIcons = {{"1", "fries"}, {"2", "healthy-potato"}, {"3", "permanent"},
                                               {"6", "level"}, {"8", "hardness"},       {"9", "density"}};

// The texts name sizes beside an ordinary one of about 28; the theme has a small, an ordinary and a
// heading's.
double Enlargement(int size) {
  return size < 24 ? 20. / 24 : size < 34 ? 1 : 32. / 24;
}

// Every kind of tag has a stack of its own and every run of letters is styled by itself, so tags may cross.
class Page {
 public:
  Page(int size, const QVariantMap& colours) : size(size), colours(colours) {}

  void Tag(bool closes, const QString& name, const QString& value) {
    if (name == "sprite")
      Icon(numberedIcons.value(value, value));
    else if (name == "br")
      EndLine();
    else if (!closes)
      open[name].append(value);
    else if (!open[name].isEmpty())
      open[name].removeLast();
  }

  void Write(const QString& text) {
    const QStringList lines = text.split('\n');
    for (qsizetype i = 0; i < lines.size(); ++i) {
      if (i > 0) EndLine();
      if (!lines[i].isEmpty()) Add("<span style=\"" + Style() + "\">" + lines[i].toHtmlEscaped() + "</span>");
    }
  }

  QString Finish() {
    if (!line.isEmpty() || !left.isEmpty()) EndLine();
    return page;
  }

 private:
  QString Value(const char* name) const {
    const QStringList values = open.value(name);
    return values.isEmpty() ? QString() : values.last();
  }
  bool Within(const char* name) const { return !open.value(name).isEmpty(); }
  int Size() const { return qRound(Within("size") ? size * Enlargement(Value("size").toInt()) : size); }

  QString Style() const {
    QString style = QString("white-space:pre-wrap;font-size:%1px").arg(Size());
    // What is larger than the rest is a heading.
    if (Within("b") || Size() > size) style += ";font-weight:900";
    if (Within("i")) style += ";font-style:italic";
    if (Within("s")) style += ";text-decoration:line-through";
    if (Within("color")) style += ";color:" + colours.value(Value("color"), Value("color")).toString();
    return style;
  }

  void Icon(const QString& name) {
    // Qt leaves a picture that begins a centred line at the left edge.
    if (line.isEmpty()) Add("<span style=\"font-size:1px\">&nbsp;</span>");
    Add(QString(R"(<img src="image://art/icon/%1" width="%2" height="%2" style="vertical-align:middle">)")
            .arg(name)
            .arg(Size() * 5 / 4));
  }

  void Add(const QString& piece) {
    if (line.isEmpty()) alignment = Value("align");
    line += piece;
  }

  void EndLine() {
    if (Value("line-height") == "0" && left.isEmpty() && !line.isEmpty()) return line.swap(left);
    if (line.isEmpty()) Write(QChar(QChar::Nbsp));
    if (!left.isEmpty())
      page += R"(<table width="100%" cellspacing="0"><tr valign="bottom"><td align="left">)" + left +
              R"(</td><td align="right" style="padding-left:8px">)" + line + "</td></tr></table>";
    else
      page += (alignment.isEmpty() ? "<div>" : "<div align=\"" + alignment + "\">") + line + "</div>";
    left.clear();
    line.clear();
  }

  const int size;
  const QVariantMap& colours;
  QHash<QString, QStringList> open;  // by the tag's name: the values of those that aren't closed yet
  QString page, line, alignment;
  QString left;  // the first half of a line with two ends
};

}  // namespace

QString Markup::RichText(const QString& tagged, int size, const QVariantMap& colours) {
  static const QRegularExpression tag(
      R"(<(/?)(b|i|s|br|color|size|align|sprite|line-height)(?:=([#\w-]+))?>)");
  if (!tagged.contains(tag)) return {};
  Page page(size, colours);
  qsizetype done = 0;
  for (const QRegularExpressionMatch& match : tag.globalMatch(tagged)) {
    page.Write(tagged.sliced(done, match.capturedStart() - done));
    page.Tag(match.capturedLength(1) > 0, match.captured(2), match.captured(3));
    done = match.capturedEnd();
  }
  page.Write(tagged.sliced(done));
  return "<body>" + page.Finish() + "</body>";
}

QString Markup::Fill(const QString& text, const QVariantList& values) {
  QList<TextValue> filling;
  for (const QVariant& value : values)
    filling.append(value.typeId() == QMetaType::QString ? TextValue(value.toString()) : value.toDouble());
  return ::Fill(text, filling);
}

QString Markup::Wordwise(const QString& name) {
  static const QRegularExpression japaneseName(R"(^(?=.*[ァ-ー])[^\s<]{1,14}$)");
  static const QRegularExpression withinWord(
      "(?<=[ァ-ー])(?=[ァ-ー])(?!ボーナス|チャンス|ロードアウト)|(?<=[^ァ-ー])(?=[^ァ-ー])");
  return name.contains(japaneseName) ? QString(name).replace(withinWord, wordJoiner) : name;
}
