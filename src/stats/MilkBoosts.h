/*
 * Holds constant tuning values for milk boosts. The first four pair numbers with a function from
 * calcium to a factor, where calcium + 1 makes the logarithm 0 when there is no calcium.
 */
#pragma once

#include "Product.h"

// What the pairs of milk boosts in the cow factory give.
inline constexpr MilkBoost potatoBoost = {
    1.475, 3.25, 2, 0.01, [](LargeNumber calcium) { return 1 + Log(calcium + 1, 2.75) / 3.25; }};
inline constexpr MilkBoost skullBoost = {1.45, 3.5, 5, 0.01,
                                         [](LargeNumber calcium) { return 1 + Log(calcium + 1, 3) / 3.5; }};
inline constexpr MilkBoost whackBoost = {
    1.4, 4, 10, 0.005, [](LargeNumber calcium) { return 1 + 0.25 * Log(calcium + 1, 3.5); }};
inline constexpr MilkBoost wormBoost = {
    1.2, 4.5, 12, 0.0025, [](LargeNumber calcium) { return Max(1, 0.25 * Log(calcium + 1, 8) - 1); }};

inline constexpr LateMilkBoost healthyPotatoBoost = {{1, 20}, 1.05, 0.94, {1, 20}, 1.05, 0.228, 1.001};
inline constexpr LateMilkBoost grasshopperBoost = {{1, 60}, 1.045, 1.54, {1, 55}, 1.04, 0.514, 1.0008};
