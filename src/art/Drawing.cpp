/*
 * Builds pictures by joining SVG text and turns them into bytes or images. Add asks Part for a
 * file's text, which ReadPart has cut down to a <g> and Part keeps for later calls; then the
 * palette's colours and the layer's number go in, and the result is appended to the layers. Fill
 * rewrites the colours of what is there already, so its place among the Add calls matters. Svg
 * puts the frame around the layers, and both Paint and Bounds hand that text to Qt's SVG renderer.
 * The store of parts is shared by all drawings and guarded by a mutex.
 */
#include "Drawing.h"

#include <QColor>
#include <QFile>
#include <QMutex>
#include <QPainter>
#include <QRegularExpression>
#include <QSvgRenderer>

namespace {

// What stands in the file, ready to be a group among others: the outer <svg> becomes a <g>, and every id
// carries a mark that Add turns into the layer's own number, so that gradients never clash.
const QString idMark(QChar(0xE000));

// Of a part's insides only the piece of this name; without a name, all but the pieces.
QString Piece(QString insides, const QString& name) {
  // The match ends at the first </g>, so a piece must not hold a group of its own: the rest of it
  // would be cut off.
  static const QRegularExpression pieces("<g class=\"(\\w+)\">.*?</g>",
                                         QRegularExpression::DotMatchesEverythingOption);
  // This is the case of "scenery/mill:", where nothing follows the colon.
  if (name.isEmpty()) return insides.remove(pieces);
  for (const QRegularExpressionMatch& piece : pieces.globalMatch(insides))
    if (piece.captured(1) == name) return piece.captured();
  qWarning("There is no piece %s", qUtf8Printable(name));
  return {};
}

QString ReadPart(const QString& part) {
  // The name of the file ends at the colon; what follows names a piece and is used further down.
  QFile file(":/art/" + part.section(':', 0, 0) + ".svg");
  if (!file.open(QFile::ReadOnly)) {
    qWarning("There is no drawing %s", qUtf8Printable(file.fileName()));
    return {};
  }
  static const QRegularExpression prologue("^.*?(?=<svg\\b)", QRegularExpression::DotMatchesEverythingOption);
  static const QRegularExpression comments("<!--.*?-->", QRegularExpression::DotMatchesEverythingOption);
  static const QRegularExpression root("^<svg\\b([^>]*)>");
  static const QRegularExpression frame(
      "\\s(xmlns(:\\w+)?|viewBox|width|height|version|baseProfile)=\"[^\"]*\"");
  // The places where an id is given or pointed to. All three need the same mark, or a gradient
  // would lose the shapes that use it. "xlink:href" is caught by its ending.
  static const QRegularExpression ids("(\\bid=\"|url\\(#|href=\"#)");

  // Comments go first, so that an "<svg" inside one can't pass for the root. Trimming comes last
  // and leaves the text starting with the root and ending with its closing tag, as the next steps
  // need.
  QString text = QString::fromUtf8(file.readAll()).remove(comments).remove(prologue).trimmed();
  // The root's other attributes, a fill for instance, move to the <g>, so that the shapes inside
  // still inherit them.
  const QString attributes = root.match(text).captured(1).remove(frame);
  // Cuts a fixed six characters from the end, which holds because the trimmed text ends with the
  // closing tag.
  text.remove(root).chop(qstrlen("</svg>"));
  if (part.contains(':')) text = Piece(text, part.section(':', 1));
  return "<g" + attributes + ">" + text.replace(ids, "\\1" + idMark) + "</g>";
}

// Reads a part at its first use and remembers it with its var() and id marks still in place, so
// that one text serves many palettes and layers. A failed read is remembered too: the warning
// comes once, and the file isn't tried again.
QString Part(const QString& part) {
  static QMutex mutex;
  static QHash<QString, QString> parts;
  const QMutexLocker lock(&mutex);
  auto known = parts.find(part);
  if (known == parts.end()) known = parts.insert(part, ReadPart(part));
  // The copy is made while the lock is held; another thread's insert could otherwise move the
  // entry away under it.
  return *known;
}

QString Coloured(const QString& text, const Palette& colours) {
  // The name is the first capture and the colour to fall back on the second. The fallback runs to
  // the first closing bracket, so it can't hold brackets itself, as rgb(...) would.
  static const QRegularExpression variable("var\\(--([\\w-]+)\\s*,\\s*([^)]+)\\)");
  QString result;
  qsizetype end = 0;
  for (auto matches = variable.globalMatch(text); matches.hasNext();) {
    const auto match = matches.next();
    result += QStringView(text).mid(end, match.capturedStart() - end);
    // With "skin" in the palette its colour comes in; without it, var(--skin, #d9a35b) becomes
    // #d9a35b. What is put in isn't searched again.
    result += colours.value(match.captured(1), match.captured(2));
    end = match.capturedEnd();
  }
  return result.append(QStringView(text).mid(end));
}

}  // namespace

// Mixes red, green and blue separately: 0 gives the first colour, 1 the other, and black with
// white at 0.5 gives #808080. The result is in small letters with six digits, the form that Fill
// looks for.
QString Mix(const QString& colour, const QString& other, double part) {
  const QColor a(colour), b(other);
  const auto mixed = [part](int x, int y) { return qRound(x + (y - x) * part); };
  return QColor(mixed(a.red(), b.red()), mixed(a.green(), b.green()), mixed(a.blue(), b.blue())).name();
}

Palette Shaded(const Palette& colours) {
  Palette result = colours;
  // Walks the palette given, not the copy that grows, so that "skin-shade" gets no "-shade" of its
  // own and inserting can't upset the iterator. "#d9a35b", for example, gets the shade #b37f50.
  for (auto colour = colours.begin(); colour != colours.end(); ++colour) {
    result.insert(colour.key() + "-shade", Mix(*colour, "#5a2a35", 0.3));
    result.insert(colour.key() + "-light", Mix(*colour, "#fff6dc", 0.5));
  }
  return result;
}

Drawing& Drawing::Add(const QString& part, const Palette& colours, const QString& transform) {
  QString layer = Coloured(Part(part), colours);
  // A file that can't be read adds nothing and uses up no number. A missing piece still leaves an
  // empty group behind.
  if (layer.isEmpty()) return *this;
  // Ids and the references to them get the same number, so they still meet within the layer, while
  // the same part added twice has "l1-" and then "l2-".
  layer.replace(idMark, QString("l%1-").arg(++count));
  // The transform gets a group of its own around the layer, so one that the file's root brings
  // along still works inside it.
  layers += transform.isEmpty() ? layer : "<g transform=\"" + transform + "\">" + layer + "</g>";
  return *this;
}

Drawing& Drawing::Fill(const QString& colour) {
  // Only six digits in small letters count as a colour here; "#FFF", "red" and "none" stay as they
  // are. References such as url(#l1-a) are left alone, since Add's mark begins with an l.
  static const QRegularExpression colours("#[0-9a-f]{6}\\b");
  layers.replace(colours, colour);
  return *this;
}

// Wraps the layers in one named group and lets the renderer measure it. The name can't clash with
// a part's ids, which all begin with "l" and a number.
QRectF Drawing::Bounds() const {
  Drawing whole(box);
  whole.layers = "<g id=\"whole\">" + layers + "</g>";
  return QSvgRenderer(whole.Svg()).boundsOnElement("whole");
}

// The layers are appended after the numbers are filled in, so a percent sign in them is never
// taken for a placeholder.
QByteArray Drawing::Svg() const {
  return QString(
             "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" "
             "viewBox=\"0 0 %1 %2\">")
      .arg(box.width())
      .arg(box.height())
      .append(layers)
      .append("</svg>")
      .toUtf8();
}

QImage Drawing::Paint(QSize pixels) const {
  // With neither side given, the box's own size is used. After this at most one side is missing,
  // and the next two lines work it out from the other: a box of 256 x 128 at height 64 becomes 128
  // wide. It is never less than 1.
  if (pixels.width() <= 0 && pixels.height() <= 0) pixels = box.toSize();
  if (pixels.width() <= 0) pixels.setWidth(qMax(1, qRound(pixels.height() * box.width() / box.height())));
  if (pixels.height() <= 0) pixels.setHeight(qMax(1, qRound(pixels.width() * box.height() / box.width())));

  QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
  // A new QImage holds whatever was in memory, so it must be cleared before painting, and also
  // before an empty drawing is returned.
  image.fill(Qt::transparent);
  if (IsEmpty()) return image;
  // A box of 100 x 50 in an image of 64 x 64 takes up 64 x 32, with 16 free rows above and below.
  QRectF place({}, box.scaled(pixels, Qt::KeepAspectRatio));
  // The centre is taken from a QRectF because QRect rounds to whole pixels: for a width of 64 it
  // would say 31 instead of 32.
  place.moveCenter(QRectF(image.rect()).center());
  QSvgRenderer renderer(Svg());
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);
  renderer.render(&painter, place);
  return image;
}
