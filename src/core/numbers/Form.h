#pragma once

#include <QString>
#include <array>

#include "LargeNumber.h"

// The texts of numbers that the player reads.
namespace Form {

enum class Notation { Standard, Scientific, Engineering };  // 1.50B, 1.500e9, 1.50e9

// The player's choice, for every text from now on. A value out of range counts as the nearest.
void SetNotation(int numberFormatting);

// Thousand, million … by a third of their exponent.
inline constexpr std::array<QLatin1String, 22> ShortScaleNames = {
    QLatin1String(""),    QLatin1String("K"),   QLatin1String("M"),   QLatin1String("B"),
    QLatin1String("T"),   QLatin1String("Qa"),  QLatin1String("Qi"),  QLatin1String("Sx"),
    QLatin1String("Sp"),  QLatin1String("Oc"),  QLatin1String("No"),  QLatin1String("Dc"),
    QLatin1String("Ud"),  QLatin1String("Dd"),  QLatin1String("Td"),  QLatin1String("Qad"),
    QLatin1String("Qid"), QLatin1String("Sxd"), QLatin1String("Spd"), QLatin1String("Od"),
    QLatin1String("Nd"),  QLatin1String("Vi")};

// How many digits a number gets. What a place leaves out is as usual: `{.limit = 12}`.
struct Digits {
  int limit = 6;     // below 10^limit it is written in full; from there on with a name or an exponent
  int dec = 2;       // the decimals before an exponent
  int smalldec = 0;  // the decimals of a small number,
  int forced = 3;    // which is one below 10^forced
  int shorten = 0;   // 1 to 3 take decimals away before a LargeNumber's large exponent, where room is scarce

  constexpr Digits Decimals(int decimals, int belowPower = 3) const {
    return {limit, dec, decimals, belowPower, shorten};
  }
};

inline constexpr Digits usual{};                     // 12  123,456  1.23e7
inline constexpr Digits fine = usual.Decimals(2);    // 12.35
inline constexpr Digits precise{.dec = 3};           // 1.235e7
inline constexpr Digits rough{.dec = 1};             // 1.2e7
inline constexpr Digits tight{.shorten = 1};         // 1.23e7  1.2e100  1e1000
inline constexpr Digits brief{.limit = 3};           // 999  1.23e3
inline constexpr Digits narrow{.limit = 5};          // 99,999  1.23e5
inline constexpr Digits wide{.limit = 9, .dec = 3};  // 123,456,789  1.235e9

QString Numb(double number, Digits digits = usual);
QString Numb(LargeNumber number, Digits digits = usual);

// 12.5 is "12.50%" in fine digits.
QString Percent(auto percent, Digits digits = usual) {
  return Numb(percent, digits) + u'%';
}

// A number in full: 1,234.50
QString Full(double number, int decimals = 0);

}  // namespace Form
