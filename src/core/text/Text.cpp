/*
 * Puts values into the numbered placeholders of a sentence. Fill copies the text in a single pass
 * and hands numbers to Written, so braces within an inserted value are never taken for
 * placeholders.
 */
#include "Text.h"

#include <QRegularExpression>

#include "Form.h"

namespace {

QString Written(double number, const QString& format) {
  if (format.isEmpty()) return QString::number(number, 'g', 15);
  if (format.startsWith('N', Qt::CaseInsensitive)) return Form::Full(number, format.mid(1).toInt());

  // With 0.##, 1.5 is written as 1.50 and loses one optional zero, while 2 shrinks from 2.00 to
  // "2." and then sheds the point.
  const QString decimals = format.section('.', 1);
  QString text = QString::number(number, 'f', decimals.size());
  for (auto optional = decimals.count('#'); optional > 0 && text.endsWith('0'); --optional) text.chop(1);
  if (text.endsWith('.')) text.chop(1);
  return text.rightJustified(format.section('.', 0, 0).size(), '0');
}

}  // namespace

QString Fill(const QString& text, const QList<TextValue>& values) {
  static const QRegularExpression placeholder(R"(\{(\d\d?)(?::([0#.]+|[Nn]\d))?\})");
  QString filled;
  qsizetype done = 0;
  for (const QRegularExpressionMatch& match : placeholder.globalMatch(text)) {
    const int place = match.capturedView(1).toInt();
    // As `done` stays put, a placeholder without a value is copied as it stands.
    if (place >= values.size()) continue;
    const TextValue& value = values[place];
    filled += QStringView(text).sliced(done, match.capturedStart() - done);
    filled += value.isNumber ? Written(value.number, match.captured(2)) : value.text;
    done = match.capturedEnd();
  }
  return filled += QStringView(text).sliced(done);
}

QByteArray Indexed(const char* id, int index) {
  return id + ('[' + QByteArray::number(index) + ']');
}

QString Literal(QString outside) {
  return outside.replace('<', QString('<') + wordJoiner);
}
