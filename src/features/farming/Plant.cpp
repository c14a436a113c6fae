/*
 * Works out a plant's figures and applies its harvests. A Plant holds references into the player's
 * data and an index, so it can be made on the spot and its changes last. Harvests bring
 * experience, ranks enlarge later crops, and the harvested count multiplies TotalCreatedOutput.
 */
#include "Plant.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "ArtifactHandler.h"
#include "BonusesFunction.h"
#include "Steps.h"

Plant::Plant(GameManager& gm, int index)
    : data(gm.PD.PlantCollection[index]), GM(gm), PD(gm.PD), index(index) {}

LargeNumber Plant::Improvement() const {
  return GM.BOF->PlantImprovement(PD.FarmingShopPlantImprovement[index]);
}

LargeNumber Plant::GrowingTime() const {
  const LargeNumber speed = PD.PlantGrowingSpeedBonus > 0 ? PD.PlantGrowingSpeedBonus : 1;
  // With 600 seconds needed, a speed of 2 and an improvement of 3 this gives 100.
  return Max(10, Floor(data.TimeNeeded / speed / Improvement()));
}

LargeNumber Plant::ManuallyCreatedOutput() const {
  return Round((data.Rank + 1.0) * Pow(BD(1.05), data.Rank)) * Improvement() * PD.PlantManualHarvestBonus;
}

LargeNumber Plant::ManuallyCreatedBonus(LargeNumber spent) const {
  const LargeNumber harvests = data.ManuallyCreated - spent;
  if (harvests <= 0) return 1;
  const double base = 1 + 0.05 * (1 + Steps::FarmingShopPlantManualHarvestFormula(PD));
  // Less than one harvest has a negative logarithm; the Max keeps the bonus from falling below 1.
  return Max(1, Pow(BD(base), Log(harvests, 1.25)));
}

LargeNumber Plant::TotalCreatedOutput() const {
  return data.TotalCreated * ManuallyCreatedBonus() * PD.PlantTotalProductionBonus * Improvement();
}

LargeNumber Plant::ExpNeededAtRank(int rank) {
  return 10 + 5.0 * rank * Pow(BD(1.05), rank);
}

void Plant::HarvestPlant(LargeNumber harvests) {
  // Taken before the level-up, so the whole batch is valued at the old rank, even if it brings
  // several ranks.
  const LargeNumber crop = ManuallyCreatedOutput() * harvests;
  data.ManuallyCreated += crop;
  data.TotalCreated += crop;
  data.CurrentExp += PD.PlantRankExpBonus * Improvement() * harvests;
  const int ranks = Algorithm::DoApproxLevelUp(data.Rank, data.CurrentExp, data.ExpNeeded, ExpNeededAtRank);
  if (ranks > 0) GM.ACM->TotalPlantLevel(ranks);
  if (PD.Transcendence >= 1) GM.ARH->DropPlantGem(index + 1, ToDouble(harvests));
}

void Plant::Reset() {
  SetOpen(data, index == 0);
  data.Rank = 0;
  data.CurrentExp = data.ManuallyCreated = data.TotalCreated = 0;
  data.ExpNeeded = ExpNeededAtRank(0);
}
