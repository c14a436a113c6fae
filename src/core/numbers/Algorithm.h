#pragma once

#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>
#include <numeric>

#include "LargeNumber.h"

// Buying and levelling in bulk, for any price curve and any size of stock. `cost(level)` is the price of
// going on from that level, and doesn't fall as the level rises. A level is an integer, a double or a
// LargeNumber.
//
// A stock or price gone wrong (not finite, or a curve that is 0 throughout) buys nothing.
namespace Algorithm {

constexpr int DEFAULT_LOOPS = 64;
constexpr double DEFAULT_DIVISOR = 100'000;

namespace detail {

constexpr int kMostSingleLevels = 100'000;

template <class Level>
Level Twice(Level level) {
  if constexpr (std::same_as<Level, LargeNumber>) {
    return level * 2;
  } else {
    constexpr Level end = std::numeric_limits<Level>::max();
    return level > end / 2 ? end : 2 * level;
  }
}

template <class Level>
bool IsEnd(Level level) {
  if constexpr (std::same_as<Level, LargeNumber>) return false;
  return level == std::numeric_limits<Level>::max();
}

template <class Level>
Level Middle(Level low, Level high) {
  if constexpr (std::integral<Level>) {
    return std::midpoint(low, high);
  } else if constexpr (std::same_as<Level, LargeNumber>) {
    return Floor((low + high) / 2);
  } else {
    return std::floor(std::midpoint(low, high));
  }
}

// Where adding 1 no longer changes a level, a purchase moves it by its last digit.
inline double Step(double level) {
  return Max(1.0, level / 1e15);
}
inline LargeNumber Step(LargeNumber level) {
  level.exponent -= 15;
  return Max(1, level);
}
inline int Step(std::integral auto) {
  return 1;
}

// `price` is left at that of the level reached.
template <class Level, class Cost, class StepOf>
void BuyOneByOne(Level& level, LargeNumber& stock, LargeNumber& price, const Cost& cost, StepOf step) {
  for (int bought = 0;; ++bought) {
    price = cost(level);
    const bool isSound = price > 0 && IsFinite(price) && IsFinite(stock);
    if (!isSound || stock < price || IsEnd(level) || bought == kMostSingleLevels) return;
    const Level next = level + step(level);
    if (!(next > level)) return;
    stock -= price;
    level = next;
  }
}

}  // namespace detail

// How many levels in a row have a price of their own that the currency covers. Nothing is paid.
template <class Level, class Cost>
Level CalcMaxBuyLevels(Level level, LargeNumber currency, const Cost& cost, int maxLoops = DEFAULT_LOOPS) {
  bool hasPrice = false;
  const auto covers = [&](Level at) {
    const LargeNumber price = cost(at);
    hasPrice = hasPrice || price > 0;
    return currency >= price;
  };
  if (!IsFinite(currency) || !covers(level)) return 0;

  Level low = level;
  Level high = level > 0 ? detail::Twice(level) : Level(2);
  int loops = 0;
  for (; loops < maxLoops && !detail::IsEnd(high) && covers(high); ++loops) {
    low = high;
    high = detail::Twice(high);
  }
  for (; loops < maxLoops && low < high; ++loops) {
    const Level middle = detail::Middle(low, high);
    if (covers(middle)) {
      low = middle + 1;
    } else {
      high = middle;
    }
  }
  if (!hasPrice) return 0;
  if constexpr (std::integral<Level>) {
    return low - level;
  } else {
    return Round(low - level);
  }
}

// Spends the currency on levels and returns how many: a small share of it pays for all levels whose own price
// that share covers, the rest is spent level by level.
template <class Level, class Cost>
Level DoApproxBuyLevels(Level& level, LargeNumber& currency, const Cost& cost,
                        double divisor = DEFAULT_DIVISOR, int maxLoops = DEFAULT_LOOPS) {
  const Level before = level;
  const LargeNumber share = currency / divisor;
  level += CalcMaxBuyLevels(level, share, cost, maxLoops);
  if (level > before) currency -= share;
  LargeNumber price;
  detail::BuyOneByOne(level, currency, price, cost, [](Level at) { return detail::Step(at); });
  return level - before;
}

// The same with experience. `expRequired` becomes what the level reached asks for.
template <class Level, class Cost>
Level DoApproxLevelUp(Level& level, LargeNumber& exp, LargeNumber& expRequired, const Cost& cost,
                      double divisor = DEFAULT_DIVISOR, int maxLoops = DEFAULT_LOOPS) {
  const Level before = level;
  const LargeNumber share = exp / divisor;
  level += CalcMaxBuyLevels(level, share, cost, maxLoops);
  if (level > before) exp -= share;
  detail::BuyOneByOne(level, exp, expRequired, cost, [](Level) { return 1; });
  return level - before;
}

// Damage along a chain of foes: `level` is the current one, `hp` what it has left, `health(level)` what each
// starts with. Returns how many fell.
template <class Health>
int DoApproxDamageDone(int& level, LargeNumber& hp, LargeNumber damage, const Health& health,
                       double divisor = DEFAULT_DIVISOR, int maxLoops = DEFAULT_LOOPS) {
  if (!IsFinite(damage)) return 0;
  const int before = level;
  const LargeNumber share = damage / divisor;
  level += CalcMaxBuyLevels(level, share, health, maxLoops);
  if (level > before) hp = health(level) + share;
  hp -= damage;
  for (int fallen = 0; hp <= 0 && fallen < detail::kMostSingleLevels && !detail::IsEnd(level); ++fallen) {
    const LargeNumber next = health(level + 1);
    if (!(next > 0) || !IsFinite(next)) break;
    ++level;
    hp += next;
  }
  return level - before;
}

// What is left of a level after a transcendence.
inline void KeepOnTranscendence(int& value, double keepMulti) {
  value = value < 2 ? 0 : ToInt(value * keepMulti);
}
inline void KeepOnTranscendence(double& value, double keepMulti) {
  value = value <= 1 ? 0 : std::floor(value * keepMulti);
}

}  // namespace Algorithm
