#include "LargeNumber.h"

#include <QStringList>

std::optional<LargeNumber> ParseLargeNumber(QStringView text) {
  const QString digits = text.toString().remove(u',');
  const QStringList parts = digits.split(u'e');
  bool isMantissa = false, isExponent = true;
  const double mantissa = parts[0].toDouble(&isMantissa);
  const int64_t exponent = parts.size() > 1 ? parts[1].toLongLong(&isExponent) : 0;
  if (!isMantissa || !isExponent || std::isnan(mantissa)) return std::nullopt;
  return LargeNumber(mantissa, exponent);
}
