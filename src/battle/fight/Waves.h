#pragma once

#include "PlayerData.h"

// How potatoes come in the current area, with this level of the death perk that changes it.
namespace Waves {

inline double Pause(const PlayerData& PD, double perk) {
  const double faster = (perk + PD.DediradiSpawnSpeedBonuses) / 50;
  return Max(PD.AreaSpawnSpeedModifier + 0.5 - faster, PD.AreaSpawnSpeedLimit);
}
inline double Size(const PlayerData& PD, double perk) {
  const double wanted = perk + PD.SpawnMoreDediradiBonuses + 1 - PD.AreaMobSpawnCountModifier;
  return Round(Max(Min(wanted, PD.AreaMobSpawnCountLimit), 1));
}
inline double PerStage(const PlayerData& PD, double perk) {
  return Max(Round(PD.StageKillRequired - perk - PD.FewerDediradiBonuses), PD.StageKillMinimum);
}
inline double MostAlive(const PlayerData& PD, double perk) {
  return Min(Round(perk + 20), PD.MaxMobCount);
}

}  // namespace Waves
