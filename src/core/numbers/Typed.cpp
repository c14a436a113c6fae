/*
 * Reads the numbers that a player types. ReadWholeNumber settles what a lone point means and hands
 * on to ReadNumber, which takes off a short-scale ending and leaves the rest to ParseLargeNumber.
 * Each of them tidies the text first, and what cannot be read comes back as nullopt.
 */
#include "Typed.h"

#include <QLocale>
#include <QRegularExpression>

#include "Form.h"

namespace {

// Without its thousands' marks, and with a point before the decimals: "1,234", "1'234.5", "1.234,5", "0,125".
// Before an exponent it has decimals only: "1,235e9".
QString Plain(const QString& digits, bool hasExponent) {
  static const QRegularExpression mark("[.,'’]");
  const qsizetype last = digits.lastIndexOf(mark);
  if (last < 0) return digits;
  const QString before = digits.first(last), after = digits.sliced(last + 1);
  const bool thousands =
      before.contains(digits[last]) || (!hasExponent && digits[last] != u'.' && after.size() == 3 &&
                                        !before.contains(u'.') && before.toDouble() != 0);
  // Marks before the last one go in either case: "1.234,5" becomes "1234.5", and "1,234,567"
  // becomes "1234567".
  return QString(before).remove(mark) + (thousands ? "" : ".") + after;
}

}  // namespace

QString Tidy(const QString& typed) {
  return typed.normalized(QString::NormalizationForm_KC).removeIf([](QChar character) {
    return character.isSpace() || character.category() == QChar::Other_Format;
  });
}

std::optional<LargeNumber> ParseLargeNumber(QStringView text) {
  // Empty parts are kept, so "1e" has an exponent that fails to convert instead of passing as 1.
  const QStringList parts = Tidy(text.toString()).split(u'e', Qt::KeepEmptyParts, Qt::CaseInsensitive);
  bool isMantissa = false, isExponent = true;
  const double mantissa = Plain(parts[0], parts.size() > 1).toDouble(&isMantissa);
  const int64_t exponent = parts.size() > 1 ? QLocale::c().toLongLong(parts[1], &isExponent) : 0;  // "2,044"
  if (!isMantissa || !isExponent || std::isnan(mantissa)) return std::nullopt;
  return LargeNumber(mantissa, exponent);
}

std::optional<LargeNumber> ReadNumber(const QString& typed) {
  const QString text = Tidy(typed);
  for (size_t name = 1; name < Form::ShortScaleNames.size(); ++name) {
    const QLatin1String ending = Form::ShortScaleNames[name];
    if (!text.endsWith(ending, Qt::CaseInsensitive)) continue;
    const auto number = ParseLargeNumber(text.chopped(ending.size()));
    // The name's index gives the exponent: "2.5K" matches at 1 and is 2.5 × 10^3. An ending behind
    // an unreadable number gives nothing at once.
    return number ? std::optional(*number * LargeNumber(1, 3 * int64_t(name))) : std::nullopt;
  }
  return ParseLargeNumber(text);
}

std::optional<LargeNumber> ReadWholeNumber(const QString& typed) {
  static const QRegularExpression thousands("^[1-9]\\d{0,2}\\.\\d{3}$");  // "1.250K" has decimals
  QString text = Tidy(typed);
  // This has to come before ReadNumber, which would read "1.000" as 1. "0.125" does not match and
  // keeps its point.
  if (thousands.match(text).hasMatch()) text.remove(u'.');
  return ReadNumber(text);
}
