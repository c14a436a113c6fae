#pragma once

#include "PlayerData.h"

// How potatoes come in the current area, with this level of the death perk that changes it.
namespace Waves {

inline double InForce(const PlayerData& PD, double perk) {
  return Evolution::SkullPowder(PD) ? 1e8 : perk;
}
inline double Pause(const PlayerData& PD, double perk) {
  const double faster = (InForce(PD, perk) + PD.DediradiSpawnSpeedBonuses) / 50;
  return Max(PD.AreaSpawnSpeedModifier + 0.5 - faster, PD.AreaSpawnSpeedLimit);
}
inline double Size(const PlayerData& PD, double perk) {
  const double wanted = InForce(PD, perk) + PD.SpawnMoreDediradiBonuses + 1 - PD.AreaMobSpawnCountModifier;
  return Round(Max(Min(wanted, PD.AreaMobSpawnCountLimit), 1));
}
inline double PerStage(const PlayerData& PD, double perk) {
  return Max(Round(PD.StageKillRequired - InForce(PD, perk) - PD.FewerDediradiBonuses), PD.StageKillMinimum);
}
inline double MostAlive(const PlayerData& PD, double perk) {
  return Min(Round(InForce(PD, perk) + 20), PD.MaxMobCount);
}

}  // namespace Waves
