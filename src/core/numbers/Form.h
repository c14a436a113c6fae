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

// Below 10^limit a number is written in full, with `smalldec` decimals below 10^forced and none above. From
// there on it is shortened: to three digits and a name, or to `dec` decimals and an exponent.
// `shorten` 1 to 3 takes decimals away from large exponents, where room is scarce.
QString Numb(double number, int limit, int dec, int smalldec, int forced);
QString Numb(LargeNumber number, int limit, int dec, int smalldec, int forced, int shorten = 0);

// A number in full: 1,234.50
QString Full(double number, int decimals = 0);

}  // namespace Form
