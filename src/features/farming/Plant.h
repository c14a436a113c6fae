#pragma once

#include "PlayerData.h"

class GameManager;

constexpr int plantCount = 9;
constexpr int plotCount = 12;

// The healthy potatoes of one run that open each plot.
inline constexpr LargeNumber PlotUnlockCost[plotCount] = {0,    1e5,   1e8,   1e15,     1e28,      1e45,
                                                          1e70, 1e125, 1e225, {1, 575}, {1, 1200}, {1, 2500}};

inline bool HarvestReady(const PlotData& plot) {
  return plot.CurrentTime >= plot.TimeNeeded;
}
inline void ResetPlot(PlotData& plot) {
  plot.ID = 0;
  plot.CurrentTime = plot.TimeNeeded = 0;
}

// One of the nine plants, by its place in the chain: each makes the one before it, the first makes healthy
// potatoes.
class Plant {
 public:
  Plant(GameManager& gm, int index);

  // Whole seconds from sowing to harvest, ten at least.
  LargeNumber GrowingTime() const;
  // What one harvest adds.
  LargeNumber ManuallyCreatedOutput() const;
  // By how much the harvests multiply the production, after so many of them are spent.
  LargeNumber ManuallyCreatedBonus(LargeNumber spent = 0) const;
  // The production of a second.
  LargeNumber TotalCreatedOutput() const;

  void HarvestPlant(LargeNumber harvests);
  // Back to before the first harvest; only the first plant stays available.
  void Reset();

  static LargeNumber ExpNeededAtRank(int rank);
  // In harvested plants of its own kind.
  static LargeNumber ImprovementCost(int level) { return 10 * Pow(BD(2), level); }
  static constexpr int MaxImprovement = 250;

  PlantData& data;

 private:
  LargeNumber Improvement() const;

  GameManager& GM;
  PlayerData& PD;
  int index;
};
