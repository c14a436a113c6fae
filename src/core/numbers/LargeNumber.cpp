/*
 * Turns a text into a LargeNumber: it is tidied, split at "e", and the mantissa is freed of its
 * thousands' marks before both parts are read. A part that fails to convert leaves nothing.
 */
#include "LargeNumber.h"

#include <QLocale>
#include <QRegularExpression>

#include "Typed.h"

namespace {

// Without its thousands' marks, and with a point before the decimals: "1,234", "1'234.5", "1.234,5", "0,125".
// Before an exponent it has decimals only: "1,235e9".
QString Plain(const QString& digits, bool hasExponent) {
  static const QRegularExpression mark("[.,'’]");
  const qsizetype last = digits.lastIndexOf(mark);
  if (last < 0) return digits;
  const QString before = digits.first(last), after = digits.sliced(last + 1);
  // A last mark that also occurs earlier separates thousands. So does a comma or apostrophe before
  // exactly three characters, unless a zero precedes it: "1,234" is 1234, "0,125" a fraction.
  const bool thousands =
      before.contains(digits[last]) || (!hasExponent && digits[last] != u'.' && after.size() == 3 &&
                                        !before.contains(u'.') && before.toDouble() != 0);
  return QString(before).remove(mark) + (thousands ? "" : ".") + after;
}

}  // namespace

std::optional<LargeNumber> ParseLargeNumber(QStringView text) {
  const QStringList parts = Tidy(text.toString()).split(u'e');
  bool isMantissa = false, isExponent = true;
  const double mantissa = Plain(parts[0], parts.size() > 1).toDouble(&isMantissa);
  const int64_t exponent = parts.size() > 1 ? QLocale::c().toLongLong(parts[1], &isExponent) : 0;  // "2,044"
  if (!isMantissa || !isExponent || std::isnan(mantissa)) return std::nullopt;
  return LargeNumber(mantissa, exponent);
}
