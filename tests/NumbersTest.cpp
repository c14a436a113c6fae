/*
 * Checks the game's numbers, which reach far beyond a double: their arithmetic, order and
 * rounding, how they are read from typed text and written in three notations, and the loops that
 * buy levels with them. The fast arithmetic is compared with a slow, plain copy of its rules on
 * random values, bit for bit. The buying loops are compared with simple ones that go level by
 * level. Other tests are tables of inputs and results, chosen at the edges where a rule changes.
 */
#include <gmock/gmock.h>

#include <random>

#include "Algorithm.h"
#include "Durations.h"
#include "Form.h"
#include "LargeNumber.h"
#include "Typed.h"

namespace {

constexpr double infinity = std::numeric_limits<double>::infinity();
constexpr double nan = std::numeric_limits<double>::quiet_NaN();

// The rules of the arithmetic in their plainest form, which the fast ones have to match to the last bit.
namespace plain {

// Brings the mantissa into 1 to 10, sign aside, and moves the rest into the exponent. Zero is
// returned as a default number, and an infinite or undefined mantissa gets exponent 0, so that it
// has only one form.
LargeNumber Normal(double mantissa, int64_t exponent) {
  LargeNumber result;
  if (mantissa == 0) return result;
  if (!(mantissa >= 1 && mantissa < 10) && std::isfinite(mantissa)) {
    // Close to a power of ten the logarithm may round to the neighbouring power. The fast version
    // has to decide such cases in the same way.
    const int power = std::floor(std::log10(std::fabs(mantissa)));
    // 1e-324 is too small for a double, so dividing by it is impossible and the step is split. The
    // smallest double times 10 is ten of its units and 1e-323 is two, which gives a mantissa of 5.
    mantissa = power == -324 ? mantissa * 10 / 1e-323 : mantissa / PowerOfTen(power);
    exponent += power;
  }
  result.mantissa = mantissa;
  result.exponent = std::isfinite(mantissa) ? exponent : 0;
  return result;
}

// Looks for an exact half first and sends it to the even neighbour: 2.5 becomes 2, 3.5 becomes 4
// and -2.5 becomes -2. Sum() passes amounts up to about 2e15, where a double can still hold a
// half.
double RoundHalfEven(double value) {
  const double whole = std::trunc(value);
  const double half = value < 0 ? -0.5 : 0.5;
  if (value - whole == half) return std::fmod(whole, 2) == 0 ? whole : whole + 2 * half;
  return value < 0 ? std::ceil(value - 0.5) : std::floor(value + 0.5);
}

// Adds at the scale of the larger exponent and rounds to 14 places behind its first digit. So
// 999,999,999,999,999 + 1 is counted as exactly 1e15 and becomes 1 with exponent 15, while 1e17 +
// 1 rounds back to 1e17.
LargeNumber Sum(LargeNumber a, LargeNumber b) {
  const LargeNumber big = a.exponent >= b.exponent ? a : b, small = a.exponent >= b.exponent ? b : a;
  // From 18 powers of ten apart the smaller number can't change the rounded sum.
  if (big.exponent - small.exponent >= 18) return big;
  const double scale = PowerOfTen(small.exponent - big.exponent);
  return Normal(RoundHalfEven(1e14 * big.mantissa + 1e14 * small.mantissa * scale), big.exponent - 14);
}

// Multiplies by the reciprocal, which is normalised in between. Dividing the mantissas directly
// would round once less and could differ in the last bit.
LargeNumber Quotient(LargeNumber a, LargeNumber b) {
  const LargeNumber reciprocal = Normal(1 / b.mantissa, -b.exponent);
  return Normal(a.mantissa * reciprocal.mantissa, a.exponent + reciprocal.exponent);
}

}  // namespace plain

TEST(LargeNumber, FastArithmeticMatchesThePlainRules) {
  // A fixed seed, so that a failure comes back at the next run.
  std::mt19937_64 random(1);
  const auto anyDouble = [&] {
    // Random bits instead of random values, so that every size of double turns up, from the
    // tiniest to the largest.
    double value = std::bit_cast<double>(random());
    // Every other one lies so near to a power of ten that its logarithm may round.
    if (random() % 2) {
      // Powers from -323 to 308, shifted by at most 2048 steps of 2^-53.
      value = PowerOfTen(int(random() % 632) - 323) * (1 + (int(random() % 4096) - 2048) * 0x1p-53);
      if (random() % 2) value = -value;
    }
    // A value that is no number isn't equal even to itself, so 0 takes its place.
    return std::isnan(value) ? 0 : value;
  };
  for (int i = 0; i < 300'000; ++i) {
    const double x = anyDouble(), y = anyDouble();
    ASSERT_EQ(LargeNumber(x), plain::Normal(x, 0)) << x;
    if (x == 0 || y == 0) continue;

    LargeNumber a = x, b = y;
    // Two free exponents would mostly lie too far apart for the smaller number to matter. From -20
    // to 19 they fall on both sides of the limit of 18.
    b.exponent = a.exponent + int(random() % 40) - 20;
    ASSERT_EQ(a * b, plain::Normal(a.mantissa * b.mantissa, a.exponent + b.exponent));
    ASSERT_EQ(a + b, plain::Sum(a, b)) << x << " " << y;
    ASSERT_EQ(a - b, plain::Sum(a, -b)) << x << " " << y;
    ASSERT_EQ(a / b, plain::Quotient(a, b)) << x << " " << y;
  }
}

TEST(LargeNumber, Arithmetic) {
  // Results at the borders: where adding 1 still counts, where a double would overflow, and where
  // a power has an exponent of another type.
  const struct {
    LargeNumber result, expected;
  } cases[] = {
      {LargeNumber(999'999'999'999'999) + 1, {1, 15}},
      {LargeNumber(1e18) + 1, 1e18},
      {LargeNumber(1e17) + 1, 1e17},
      {LargeNumber(0) - 5, -5},
      {LargeNumber(1e300) * 1e300, {1, 600}},
      {LargeNumber(1, 600) / 1e300, 1e300},
      {LargeNumber(1) / 0, infinity},
      {LargeNumber(infinity) + 1, infinity},
      {Pow(BD(10), 2.5), {3.1622776601683795, 2}},
      {Pow(BD(1000), 400), {1, 1200}},
      {Pow(BD(2), -2000), Pow(BD(2), -2000.0)},
      {Pow(BD(0), 2), 0},
      {Pow(BD(0), 0.0), 1},
      {Max(LargeNumber(1, 400), 5), {1, 400}},
      {Min(LargeNumber(-1, 400), 5), {-1, 400}},
  };
  for (const auto& [result, expected] : cases) EXPECT_EQ(result, expected);

  // The largest exponent there is. Its square must not wrap around to a tiny number, nor may the
  // distance to its reciprocal in the sum below.
  const LargeNumber typed = {5, std::numeric_limits<int64_t>::max()};
  EXPECT_GT(typed * typed, 1);
  EXPECT_EQ(typed + 1 / typed, typed);

  EXPECT_NEAR(Log10(Pow(BD(1.01), 1'000'000)), 4321.37378, 1e-5);
  // About 1e-424, which a double would turn into 0.
  EXPECT_NEAR(Log10(Pow(BD(1.05), -20'000)), -423.786, 1e-3) << "a small price is not yet free";
  EXPECT_TRUE(IsNaN(Pow(BD(-8), 1.0 / 3)));
  // An undefined argument must come through, whichever of the two it is compared with.
  EXPECT_TRUE(IsNaN(Max(1, LargeNumber(nan))));
}

TEST(LargeNumber, IsOrderedFromMinusInfinityToInfinity) {
  // Ordered by hand, so the position in the array is the truth that the comparisons are measured
  // against. Both signs have values too large and too small for a double.
  const LargeNumber ascending[] = {-infinity, {-1, 400}, -20, -3, {-1, -400}, 0,
                                   {1, -400}, 3,         20,  25, {1, 400},   infinity};
  for (const LargeNumber& a : ascending) {
    // With a value that is no number, every comparison is false.
    EXPECT_FALSE(a < nan || a > nan || a <= nan || a >= nan || a == nan);
    for (const LargeNumber& b : ascending) {
      EXPECT_EQ(a < b, &a < &b) << testing::PrintToString(a) << " " << testing::PrintToString(b);
      EXPECT_EQ(a >= b, &a >= &b);
      EXPECT_EQ(a == b, &a == &b);
    }
  }
}

TEST(LargeNumber, RoundsToWholeNumbers) {
  // Halves go to the even neighbour when rounding, while floor and ceiling follow the sign: -0.05
  // has the floor -1 and the ceiling 0. The tiniest positive number still has the ceiling 1.
  const struct {
    LargeNumber value, floor, round, ceiling;
  } cases[] = {
      {2.5, 2, 2, 3},
      {3.5, 3, 4, 4},
      {-2.5, -3, -2, -2},
      {12.7, 12, 13, 13},
      {0.05, 0, 0, 1},
      {-0.05, -1, 0, 0},
      {0, 0, 0, 0},
      {1.5e17, 1.5e17, 1.5e17, 1.5e17},
      {{1, -400}, 0, 0, 1},
      {0.5, 0, 0, 1},
      {4503599627370497, 4503599627370497, 4503599627370497, 4503599627370497},
  };
  for (const auto& [value, floor, round, ceiling] : cases) {
    EXPECT_EQ(Floor(value), floor) << testing::PrintToString(value);
    EXPECT_EQ(Round(value), round) << testing::PrintToString(value);
    EXPECT_EQ(Ceiling(value), ceiling) << testing::PrintToString(value);
    // The version for a plain double has to agree with the one for large numbers.
    EXPECT_EQ(Round(ToDouble(value)), ToDouble(round));
  }
  // 1.125 is held exactly by a double, so this is a true half and goes to the even 1.12.
  EXPECT_EQ(Round(1.125, 2), 1.12);
  EXPECT_EQ(Round(LargeNumber(1234.5678), 2), 1234.57);
}

TEST(LargeNumber, BecomesAPlainNumber) {
  EXPECT_EQ(ToDouble({1, 400}), infinity);
  EXPECT_EQ(ToDouble({-1, 400}), -infinity);
  EXPECT_EQ(ToDouble({1, -400}), 0);
  EXPECT_EQ(ToDouble(LargeNumber(0.3) * 100), 30) << "whole in spite of the rounding on the way";

  // Out of range stops at the nearest end of the type, fractions are cut towards 0, and a value
  // that is no number becomes 0.
  EXPECT_EQ(ToInt(LargeNumber(3e9)), 2147483647);
  EXPECT_EQ(ToInt(-3e9), -2147483648);
  EXPECT_EQ(ToInt(-2.9), -2);
  EXPECT_EQ(ToInt(nan), 0);
  EXPECT_EQ(ToInt<int64_t>(1e300), std::numeric_limits<int64_t>::max());
  EXPECT_EQ(ToInt<int64_t>(LargeNumber(3e9)), 3'000'000'000);
}

TEST(LargeNumber, IsReadFromText) {
  EXPECT_EQ(ParseLargeNumber(u"1.5e400"), LargeNumber(1.5, 400));
  EXPECT_EQ(ParseLargeNumber(u"1.5E400"), LargeNumber(1.5, 400));
  // Behind the e a comma can only group digits, so this exponent is 2044.
  EXPECT_EQ(ParseLargeNumber(u"5.10e2,044"), LargeNumber(5.1, 2044));
  EXPECT_EQ(ParseLargeNumber(u"1,235e9"), LargeNumber(1.235, 9));
  // With both marks in the text the last one begins the fraction, and a mark that repeats groups
  // thousands. A single comma before three digits groups too, so "1,234" is 1234, unless only a 0
  // stands before it, as in "0,125". A single dot begins a fraction.
  const std::pair<QStringView, double> typed[] = {{u" 1,234.5 ", 1234.5},
                                                  {u"1.234,567", 1234.567},
                                                  {u"2,5", 2.5},
                                                  {u"0,125", 0.125},
                                                  {u"1,234", 1234},
                                                  {u"1.234", 1.234},
                                                  {u"1.000.000", 1e6},
                                                  {u"1,000,000", 1e6},
                                                  {u"1 000 000", 1e6},
                                                  {u"1'234.5", 1234.5},
                                                  {u"1\u00a0000\u200b", 1000},
                                                  {u"２５", 25}};
  for (const auto& [text, number] : typed)
    EXPECT_EQ(ParseLargeNumber(text), LargeNumber(number)) << text.toString().toStdString();
  // Text that isn't wholly a number gives nothing, not a 0 or the part that could be read.
  for (const QStringView text : {u"", u"e", u"1e", u"potato", u"1e2.5", u"NaN"})
    EXPECT_EQ(ParseLargeNumber(text), std::nullopt) << text.toString().toStdString();
}

TEST(Typed, WholeNumbersMayHaveAnyMark) {
  // Where a whole number is wanted, "1.000" means a thousand. With a K or an exponent behind it
  // the dot begins a fraction again: 1.250K is 1250.
  for (const auto& [text, number] : {std::pair{"1.000", 1000},
                                     {"1,000", 1000},
                                     {"１．０００", 1000},
                                     {"1.250K", 1250},
                                     {"1.250e3", 1250},
                                     {"1.000.000", 1'000'000},
                                     {"2,345.0", 2345}})
    EXPECT_EQ(ReadWholeNumber(text), LargeNumber(number)) << text;
  EXPECT_EQ(ReadWholeNumber("12a"), std::nullopt);
  // The reader for any number keeps the fraction that the one for whole numbers would take as
  // thousands.
  EXPECT_EQ(ReadNumber("1.234"), LargeNumber(1.234));
}

class Texts : public testing::Test {
 protected:
  // The notation belongs to Form and outlives a test, so it is put back for those that follow.
  ~Texts() override { Form::SetNotation(0); }
};

TEST_F(Texts, OfNumbers) {
  // Each row gives one number, its digit settings and the text in the three notations. Rounding
  // may carry into the next unit, as 999,999 becomes 1M. Engineering exponents are multiples of 3,
  // so 1.5e1234 is written as 15.0e1,233. Very large exponents are shortened themselves.
  const struct {
    LargeNumber number;
    int limit, dec, smalldec, shorten;
    const char *standard, *scientific, *engineering;
  } cases[] = {
      {1234.5678, 9, 3, 0, 0, "1,235", "1,235", "1,235"},
      {1.5e9, 9, 3, 0, 0, "1.50B", "1.500e9", "1.50e9"},
      {123'456'789'012, 9, 3, 0, 0, "123B", "1.235e11", "123e9"},
      {999'999, 6, 2, 0, 0, "1M", "1.00e6", "1e6"},
      {999'999'999, 9, 3, 0, 0, "1B", "1.000e9", "1e9"},
      {9.999e59, 6, 2, 0, 0, "1.00e60", "1.00e60", "1e60"},
      {1e60, 9, 3, 0, 0, "1.000e60", "1.000e60", "1.00e60"},
      {{1.5, 1234}, 6, 2, 0, 0, "1.50e1234", "1.50e1234", "15.0e1,233"},
      {{1.5, 1234}, 6, 2, 0, 1, "2e1234", "2e1234", "15.0e1,233"},
      {{1.5, 200'000}, 6, 2, 0, 0, "2e2.0e5", "2e2.0e5", "150e199,998"},
      {0, 6, 2, 2, 0, "0.00", "0.00", "0.00"},
      {12.125, 6, 2, 2, 0, "12.12", "12.12", "12.12"},
      {1234.5, 6, 2, 2, 0, "1,234", "1,234", "1,234"},
      {0.004, 6, 2, 2, 0, "0.00", "0.00", "0.00"},
      {-0.4, 6, 2, 0, 0, "0", "0", "0"},
      {-1234, 6, 2, 0, 0, "-1,234", "-1,234", "-1,234"},
      {infinity, 6, 2, 0, 0, "∞", "∞", "∞"},
  };
  for (const auto& row : cases) {
    for (int notation = 0; notation < 3; ++notation) {
      Form::SetNotation(notation);
      const Form::Digits digits{row.limit, row.dec, row.smalldec, 3, row.shorten};
      // The order of the three texts has to follow the numbers of the notations, 0 to 2.
      const char* expected = (const char*[]){row.standard, row.scientific, row.engineering}[notation];
      EXPECT_EQ(Form::Numb(row.number, digits).toStdString(), expected);
      // Numbers that fit into a double must give the same text through the version for doubles.
      if (row.number < 1e300 && row.shorten == 0) {
        EXPECT_EQ(Form::Numb(ToDouble(row.number), digits).toStdString(), expected);
      }
    }
  }
  EXPECT_EQ(Form::Numb(-1e20), "-100,000,000,000,000,000,000");
  EXPECT_EQ(Form::Full(1234567.891, 2), "1,234,567.89");
}

TEST_F(Texts, OfDurations) {
  using enum Form::ShowTimeUpTo;
  EXPECT_EQ(Form::Timespan(3725, Hours), "1:02:05");
  EXPECT_EQ(Form::Timespan(59, Hours), "59");
  // The largest unit takes all that is left: up to minutes, two hours and five seconds are 120:05.
  EXPECT_EQ(Form::Timespan(7205, Minutes), "120:05");
  EXPECT_EQ(Form::Timespan(90'061), "1 Day 1:01:01");
  EXPECT_EQ(Form::Timespan(86'400 + 371), "1 Day 0:06:11");
  // A year counts 365 days, and a middle unit that is 0 isn't named.
  EXPECT_EQ(Form::Timespan(2 * 365 * 86'400 + 5, Years), "2 Years 0:00:05");
  EXPECT_EQ(Form::Timespan(5, Days, true, true), "0 Days 00:00:05");
  EXPECT_EQ(Form::Timespan(61.25, Hours, false, false, true), "1:01.250");
  EXPECT_EQ(Form::Timespan(-1), "--");
}

// A price that rises by a tenth a level.
const auto rising = [](auto level) { return Floor(100 * Pow(BD(1.1), level)); };

TEST(Algorithm, FindsTheFirstLevelThatCostsTooMuch) {
  for (const int level : {0, 1, 7, 100}) {
    for (const double currency : {0.0, 99.0, 100.0, 161.0, 1e6, 1e30}) {
      // The truth by counting. Each price is compared with the whole currency and nothing is paid:
      // from level 0, 161 reaches the prices 100, 110, 121, 133, 146 and 161, so the answer is 6.
      int first = level;
      while (currency >= rising(first)) ++first;
      EXPECT_EQ(Algorithm::CalcMaxBuyLevels(level, currency, rising), first - level);
      EXPECT_EQ(Algorithm::CalcMaxBuyLevels(double(level), currency, rising), first - level);
      EXPECT_EQ(Algorithm::CalcMaxBuyLevels(LargeNumber(level), currency, rising), first - level);
    }
  }
  const auto cheap = [](int) { return LargeNumber(1); };
  // When the price never gets too high, the count stops where the level would leave the range of
  // an int.
  EXPECT_EQ(Algorithm::CalcMaxBuyLevels(1 << 30, 1, cheap), 2147483647 - (1 << 30));
  EXPECT_EQ(Algorithm::CalcMaxBuyLevels(5, 1e9, rising, 0), 0);
}

TEST(Algorithm, BuysWithAShareFirstAndThenLevelByLevel) {
  // Takes copies, as the call changes both the level and the currency. Starting from 0, the level
  // reached equals the number gained, and the rest must be too small for one more.
  const auto buy = [](auto level, LargeNumber currency) {
    const auto gained = Algorithm::DoApproxBuyLevels(level, currency, rising);
    EXPECT_EQ(gained, level);
    EXPECT_LT(currency, rising(level));
    return std::pair(LargeNumber(level), currency);
  };
  for (const double currency : {99.0, 1000.0, 1e8, 1e40}) {
    LargeNumber rest = currency;
    // First a hundred-thousandth of the currency buys all levels that cost no more than this share
    // singly, and is paid once for all of them. With 1e8 the share is 1000 and gives 25 levels.
    // With 1000 it is 0.01 and gives none, so nothing is taken for it.
    int level = Algorithm::CalcMaxBuyLevels(0, rest / 100'000, rising);
    if (level > 0) rest -= rest / 100'000;
    // The rest goes level by level: 1000 pays for seven levels with 948 and keeps 52.
    for (; rest >= rising(level); ++level) rest -= rising(level);

    const auto expected = std::pair(LargeNumber(level), rest);
    EXPECT_EQ(buy(0, currency), expected);
    EXPECT_EQ(buy(0.0, currency), expected);
    EXPECT_EQ(buy(LargeNumber(0), currency), expected);
  }
}

TEST(Algorithm, LevelsUpFromAFreeFirstLevel) {
  const auto required = [](int level) { return 50 * level * Pow(BD(1.01), level); };
  int level = 0;
  // Level 0 requires nothing and level 1 requires 50.5, so 60 gives two levels and leaves 9.5, too
  // little for the 102.01 of level 2.
  LargeNumber exp = 60, next;
  EXPECT_EQ(Algorithm::DoApproxLevelUp(level, exp, next, required), 2);
  EXPECT_EQ(next, required(2));
  EXPECT_NEAR(ToDouble(exp), 9.5, 0.001);

  EXPECT_EQ(Algorithm::DoApproxLevelUp(level, exp, next = 0, required), 0);
  EXPECT_EQ(next, required(2)) << "written though nothing was gained";
}

TEST(Algorithm, CarriesDamageFromFoeToFoe) {
  const auto health = [](int level) { return LargeNumber(10 * (level + 1)); };
  int level = 0;
  LargeNumber hp = 10;
  // 35 damage fells the foe of 10 and the one of 20, and the 5 left over bring the third from 30
  // to 25.
  EXPECT_EQ(Algorithm::DoApproxDamageDone(level, hp, 35, health), 2);
  EXPECT_EQ(hp, 25);

  const int fallen = Algorithm::DoApproxDamageDone(level, hp, 1e9, health);
  EXPECT_EQ(fallen, level - 2);
  // The foe now standing is alive and has no more than its full health.
  EXPECT_TRUE(hp > 0 && hp <= health(level));
}

TEST(Algorithm, StopsOnWhatHasNoEnd) {
  // Each of these would keep a simple loop running for ever, so the functions have to give up and
  // gain nothing.
  const struct {
    const char* what;
    LargeNumber stock, price;
  } cases[] = {
      {"a stock that is no number", nan, 1},    {"an endless stock", infinity, 1}, {"a price of 0", 1000, 0},
      {"a price that is no number", 1000, nan}, {"a price below 0", 1000, -1},
  };
  for (const auto& [what, stock, price] : cases) {
    // The level has no fixed type, so one price serves all three kinds of level.
    const auto cost = [price = price](auto) { return price; };
    int whole = 5;
    double real = 5;
    LargeNumber large = 5, left = stock, required, hp = 10;
    EXPECT_EQ(Algorithm::DoApproxBuyLevels(whole, left, cost), 0) << what;
    EXPECT_EQ(Algorithm::DoApproxBuyLevels(real, left, cost), 0) << what;
    EXPECT_EQ(Algorithm::DoApproxBuyLevels(large, left, cost), 0) << what;
    EXPECT_EQ(Algorithm::DoApproxLevelUp(whole, left, required, cost), 0) << what;
    // The price is the foe's health here. Written this way the condition also catches a price that
    // is no number.
    if (!(price > 0)) {
      EXPECT_EQ(Algorithm::DoApproxDamageDone(whole, hp, stock, cost), 0) << what;
    }
  }

  // A level at the end of its type, and one that 1 no longer moves.
  const auto cheap = [](auto) { return LargeNumber(1); };
  int last = std::numeric_limits<int>::max();
  // At 1e17 neighbouring doubles are 16 apart, so adding 1 changes nothing and levelling up one by
  // one wouldn't end. It gains 0, while buying still uses up the stock.
  double far = 1e17;
  LargeNumber stock = 1000, required;
  EXPECT_EQ(Algorithm::DoApproxBuyLevels(last, stock, cheap), 0);
  EXPECT_EQ(Algorithm::DoApproxLevelUp(far, stock, required, cheap), 0);
  EXPECT_GT(Algorithm::DoApproxBuyLevels(far, stock, cheap), 1000);
  EXPECT_EQ(stock, 0);
}

TEST(Algorithm, KeepsAShareOfALevel) {
  // The share is rounded down, not to the nearest: 0.9 of one level leaves none, and 0.299 of 100
  // levels leaves 29.
  for (const auto& [level, keep, kept] :
       {std::tuple(1, 0.9, 0), {2, 0.5, 1}, {100, 0.299, 29}, {100, 0.0, 0}}) {
    int whole = level;
    double real = level;
    Algorithm::KeepOnTranscendence(whole, keep);
    Algorithm::KeepOnTranscendence(real, keep);
    EXPECT_EQ(whole, kept);
    EXPECT_EQ(real, kept);
  }
}

}  // namespace
