#pragma once

#include "PlayerData.h"

// The experience that it takes to pass a reincarnation level. What is the same for all levels is computed
// once: a level-up asks for thousands.
class LevelCost {
 public:
  LevelCost(const PlayerData& PD, double portalExponent) : exponent(portalExponent) {
    reduction = ByResidue(PD.TotalResidueBD + 1, PD.CowShopReincExpReduc) *
                ByExpeditions(PD, PD.ExpeShopReincExpReducLevel);
  }

  // What two upgrades, at this level, leave of the cost.
  static double ByResidue(LargeNumber residue, int level) {
    return Max(0.01, Pow(0.95, Max(Log(Max(1, residue), 1.18) - 27.82, 0) * level));
  }
  static double ByExpeditions(const PlayerData& PD, int level) {
    return Max(0.01, Pow(0.975, Max(Log(PD.TotalExpeditionHours + 100, 1.41) - 13.5, 0) * level));
  }

  LargeNumber operator()(double level) const {
    const double growth = Min(steepest, Max(0, level / 500'000) + 1.00005);
    const double early = level >= late ? untilLate : Pow(growth, level);
    const double doubling = 1 + std::clamp((level - 1500) / 1000, 0.0, 1.0);
    LargeNumber cost = (5 * level + 5) * early * doubling * reduction;
    if (level > late) cost *= Pow(BD(1.001), level - late);
    return Round(exponent == 1 ? cost : Pow(cost, exponent));
  }

 private:
  static constexpr double late = 3000, steepest = 1.0025;
  const double untilLate = Pow(steepest, late);
  const double exponent;
  double reduction;
};
