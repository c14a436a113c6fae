#pragma once

#include <algorithm>
#include <bit>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <type_traits>

#include "PowersOfTen.h"

template <typename T>
concept PlainNumber = std::is_arithmetic_v<T>;

// A number of any size: mantissa × 10^exponent, with 1 ≤ |mantissa| < 10. Zero, NaN and the infinities stand
// in the mantissa alone. Every plain number turns into one by itself, so formulas mix both freely.
//
// Prices and thresholds hang on the last digit: the order of the steps in here is part of the game's balance.
struct LargeNumber {
  double mantissa = 0;
  int64_t exponent = 0;

  constexpr LargeNumber() = default;
  constexpr LargeNumber(PlainNumber auto value) : LargeNumber(static_cast<double>(value), 0) {}
  constexpr LargeNumber(double mantissa, int64_t exponent) : mantissa(mantissa), exponent(Within(exponent)) {
    if (!(mantissa >= 1 && mantissa < 10)) Normalise();
  }

  constexpr LargeNumber& operator+=(LargeNumber other) { return *this = *this + other; }
  constexpr LargeNumber& operator-=(LargeNumber other) { return *this = *this - other; }
  constexpr LargeNumber& operator*=(LargeNumber other) { return *this = *this * other; }
  constexpr LargeNumber& operator/=(LargeNumber other) { return *this = *this / other; }

  friend constexpr LargeNumber operator-(LargeNumber a) {
    a.mantissa = 0 - a.mantissa;  // never -0
    return a;
  }

  // Keeps 14 decimals of the larger number.
  friend constexpr LargeNumber operator+(LargeNumber a, LargeNumber b) {
    if (a.mantissa == 0) return b;
    if (b.mantissa == 0) return a;
    const int64_t ahead = a.exponent - b.exponent;
    if (ahead < -17 || ahead > 17) {  // too far apart to change one another
      if (!IsFinite(a) || !IsFinite(b)) return a.mantissa + b.mantissa;
      return a.exponent > b.exponent ? a : b;
    }
    const int steps = static_cast<int>(ahead);
    const double sum = 1e14 * a.mantissa * PowerOfTen(steps < 0 ? steps : 0) +
                       1e14 * b.mantissa * PowerOfTen(steps > 0 ? -steps : 0);
    return Carried<14>(RoundSmall(sum), (steps < 0 ? b.exponent : a.exponent) - 14);
  }

  friend constexpr LargeNumber operator-(LargeNumber a, LargeNumber b) { return a + -b; }

  friend constexpr LargeNumber operator*(LargeNumber a, LargeNumber b) {
    return Carried<0>(a.mantissa * b.mantissa, a.exponent + b.exponent);
  }

  friend constexpr LargeNumber operator/(LargeNumber a, LargeNumber b) {
    return a * Carried<-1>(1 / b.mantissa, -b.exponent);
  }

  friend constexpr bool operator==(LargeNumber a, LargeNumber b) = default;

  friend constexpr bool operator<(LargeNumber a, LargeNumber b) {
    const bool mantissasDecide =
        a.exponent == b.exponent || a.mantissa == 0 || b.mantissa == 0 || !IsFinite(a) || !IsFinite(b);
    if (mantissasDecide) return a.mantissa < b.mantissa;
    if (a.mantissa > 0) return b.mantissa > 0 && a.exponent < b.exponent;
    return b.mantissa > 0 || a.exponent > b.exponent;
  }
  friend constexpr bool operator>(LargeNumber a, LargeNumber b) { return b < a; }
  friend constexpr bool operator<=(LargeNumber a, LargeNumber b) {
    return !(b < a) && !IsNaN(a) && !IsNaN(b);
  }
  friend constexpr bool operator>=(LargeNumber a, LargeNumber b) { return b <= a; }

  friend constexpr bool IsNaN(LargeNumber a) { return a.mantissa != a.mantissa; }
  friend constexpr bool IsFinite(LargeNumber a) { return a.mantissa - a.mantissa == 0; }

  // Half to even, for |value| < 2^51: there the addition itself drops the fraction.
  static constexpr double RoundSmall(double value) { return (value + 0x1.8p52) - 0x1.8p52; }

 private:
  // Exponents stop here, which only a typed-in number can come near; the sum of two never overflows.
  static constexpr int64_t kFarthest = int64_t{1} << 61;
  static constexpr int64_t Within(int64_t exponent) { return std::clamp(exponent, -kFarthest, kFarthest); }

  // The same as LargeNumber(mantissa, exponent), but quick without a branch to guess where the mantissa has
  // `power` + 1 or `power` + 2 digits. Just below a power of ten, logarithms round: that's left to Normalise.
  template <int power>
  static constexpr LargeNumber Carried(double mantissa, int64_t exponent) {
    constexpr double low = PowerOfTen(power), high = PowerOfTen(power + 1), most = 1 - 1e-12;
    const bool isClear = (mantissa >= low) & (mantissa < 10 * high * most) &
                         ((mantissa < high * most) | (mantissa >= high)) &
                         (static_cast<uint64_t>(exponent + kFarthest) < 2 * kFarthest);
    if (!isClear) return {mantissa, exponent};
    LargeNumber result;
    result.mantissa = mantissa / (mantissa < high ? low : high);
    result.exponent = exponent + power + (mantissa >= high);
    return result;
  }

  constexpr void Normalise() {
    if (mantissa == 0 || !IsFinite(*this)) {
      mantissa += 0.0;  // -0 becomes 0
      exponent = 0;
      return;
    }
    const int power = FloorLog10(mantissa < 0 ? -mantissa : mantissa);
    mantissa = power < powers::kLowest ? mantissa * 10 / 1e-323 : mantissa / PowerOfTen(power);
    exponent = Within(exponent + power);
  }

  // floor(log10(value)) without the logarithm, but where it rounds up to the next power of ten.
  static constexpr int FloorLog10(double value) {
    if (value > 1e-307) {
      const int binary = static_cast<int>(std::bit_cast<uint64_t>(value) >> 52) - 1023;
      int power = (binary * 78913) >> 18;  // binary × log10(2), at most one too low
      if (value >= PowerOfTen(power + 1)) ++power;
      if (value < PowerOfTen(power + 1) * (1 - 1e-12)) return power;
    }
    return static_cast<int>(std::floor(std::log10(value)));
  }
};

static_assert(sizeof(LargeNumber) == 16 && std::is_trivially_copyable_v<LargeNumber>);

// The functions below exist for plain numbers and for large ones, and a formula reads the same with either.

constexpr LargeNumber BD(double value) {
  return value;
}

// Whole numbers, half to even.
inline double Round(double value) {
  return std::fabs(value) < 0x1p51 ? LargeNumber::RoundSmall(value) : std::nearbyint(value);
}
inline double Round(double value, int decimals) {
  if (!(std::fabs(value) < 1e16)) return value;
  return Round(value * PowerOfTen(decimals)) / PowerOfTen(decimals);
}
inline double Floor(double value) {
  return std::floor(value);
}
inline double Ceiling(double value) {
  return std::ceil(value);
}

inline double ToDouble(double value) {
  return value;
}
inline double ToDouble(LargeNumber value) {
  if (value.exponent > powers::kHighest) return value.mantissa * std::numeric_limits<double>::infinity();
  if (value.exponent < powers::kLowest) {
    if (value.exponent < powers::kLowest - 1) return 0;
    return std::copysign(std::numeric_limits<double>::denorm_min(), value.mantissa);
  }
  const double plain = value.mantissa * PowerOfTen(static_cast<int>(value.exponent));
  if (value.exponent < 0) return plain;
  const double whole = Round(plain);  // 2.9999999999999996 × 10^1 is 30
  return std::fabs(whole - plain) < 1e-10 ? whole : plain;
}

// The one way to an integer: cuts the fraction off and stops at the type's ends. NaN is 0.
template <std::integral T = int32_t>
constexpr T ToInt(double value) {
  using Limits = std::numeric_limits<T>;
  constexpr double end = 2.0 * (Limits::max() / 2 + 1);
  if (value >= end) return Limits::max();
  if (value <= static_cast<double>(Limits::min())) return Limits::min();
  return value == value ? static_cast<T>(value) : 0;
}
template <std::integral T = int32_t>
T ToInt(LargeNumber value) {
  return ToInt<T>(ToDouble(value));
}

inline LargeNumber Floor(LargeNumber value) {
  if (value.exponent >= 17 || IsNaN(value)) return value;
  if (value.exponent <= -2) return value.mantissa < 0 ? -1 : 0;
  return std::floor(ToDouble(value));
}
inline LargeNumber Ceiling(LargeNumber value) {
  if (value.exponent >= 17 || IsNaN(value)) return value;
  if (value.exponent <= -2) return value.mantissa > 0 ? 1 : 0;
  return std::ceil(ToDouble(value));
}
inline LargeNumber Round(LargeNumber value) {
  if (value.exponent >= 17 || IsNaN(value)) return value;
  return value.exponent <= -2 ? 0 : Round(ToDouble(value));
}
inline LargeNumber Round(LargeNumber value, int decimals) {
  if (value.exponent >= 17 || IsNaN(value)) return value;
  return value.exponent <= -2 ? 0 : Round(ToDouble(value), decimals);
}

constexpr double Max(double a, double b) {
  return a > b ? a : b;
}
constexpr double Min(double a, double b) {
  return a < b ? a : b;
}
constexpr LargeNumber Max(LargeNumber a, LargeNumber b) {
  return IsNaN(a) || a > b ? a : b;
}
constexpr LargeNumber Min(LargeNumber a, LargeNumber b) {
  return IsNaN(a) || a < b ? a : b;
}

// Logarithms of large numbers are small: they are plain numbers.
inline double Log10(double value) {
  return std::log10(value);
}
inline double Log10(LargeNumber value) {
  return value.exponent + std::log10(value.mantissa);
}
inline double Log(double value, double base) {
  return std::log(value) / std::log(base);
}
inline double Log(LargeNumber value, double base) {
  return Log10(value) / std::log10(base);
}
inline double Log(LargeNumber value, LargeNumber base) {
  return Log10(value) / Log10(base);
}

// A large result needs a large base: Pow(BD(1.01), level).
inline double Pow(PlainNumber auto value, PlainNumber auto power) {
  return std::pow(static_cast<double>(value), static_cast<double>(power));
}

// 10^power for any power.
inline LargeNumber TenTo(double power) {
  if (std::isinf(power)) return power > 0 ? power : 0;
  return {std::pow(10, power - std::trunc(power)), ToInt<int64_t>(power)};
}

inline LargeNumber Pow(LargeNumber value, double power) {
  if (value.mantissa == 0 || !IsFinite(value)) return std::pow(value.mantissa, power);
  if (value.mantissa < 0 && power != std::trunc(power)) return std::numeric_limits<double>::quiet_NaN();

  const double exponent = static_cast<double>(value.exponent) * power;
  const double whole = std::trunc(exponent);
  if (std::fabs(exponent) < 0x1p63) {
    if (exponent == whole) {
      const double mantissa = std::pow(value.mantissa, power);
      if (std::isnormal(mantissa)) return {mantissa, static_cast<int64_t>(whole)};
    }
    const double mantissa = std::pow(10, power * std::log10(value.mantissa) + (exponent - whole));
    if (std::isnormal(mantissa)) return {mantissa, static_cast<int64_t>(whole)};
  }
  const LargeNumber result = TenTo(power * Log10(value.mantissa < 0 ? -value : value));
  return value.mantissa < 0 && std::fmod(power, 2) != 0 ? -result : result;
}
inline LargeNumber Pow(LargeNumber value, LargeNumber power) {
  return Pow(value, ToDouble(power));
}

// A whole power keeps its exponent exact.
inline LargeNumber Pow(LargeNumber value, std::integral auto power) {
  const double mantissa = std::pow(value.mantissa, static_cast<double>(power));
  if (value.mantissa == 0 || !IsFinite(value)) return mantissa;
  int64_t exponent = 0;
  if (!std::isnormal(mantissa) || __builtin_mul_overflow(value.exponent, power, &exponent))
    return Pow(value * value, static_cast<double>(power) * 0.5);
  return {mantissa, exponent};
}
