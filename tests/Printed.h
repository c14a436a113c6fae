#pragma once

#include <gmock/gmock.h>

#include <QString>

#include "LargeNumber.h"

// How a failed check shows them.
inline void PrintTo(const QString& text, std::ostream* out) {
  *out << testing::PrintToString(text.toStdString());
}
inline void PrintTo(const LargeNumber& number, std::ostream* out) {
  *out << testing::PrintToString(number.mantissa) << "e" << number.exponent;
}
