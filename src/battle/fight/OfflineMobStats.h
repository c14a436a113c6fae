#pragma once

#include "Manager.h"

// What an enemy is made of.
struct MobStats {
  LargeNumber EnemyMHP;
  LargeNumber EnemyCHP;
  LargeNumber EnemyDmg;
  LargeNumber PotatoReward;
  LargeNumber ExpReward;
  double DropChance = 0;   // percent
  float AutoAtk = 0;       // seconds between two strikes
  float DeltaAutoAtk = 0;  // where the attack timer starts
};

// The factors of one enemy.
struct MobModifiers {
  float Reward = 1;
  float Stats = 1;
  float Boss = 1;
  float BossStats = 1;
};

// Enemies by area, stage and difficulty, and the rules of each area: the same for the battle, for the time
// away and for every estimate.
class OfflineMobStats : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  static constexpr int Portal = 1000;  // the area number of the portal

  MobStats MonsterStats(int area, int stage, int difficulty, const MobModifiers& modifiers = {});

  // Writes the rules of the chosen area, or of the portal's floor, into the record.
  void PerkModifier();
  void PortalPerkModifier();

  // Eternal goes through the four difficulties, one every 100 stages.
  static int Tier(int difficulty, int stage);

 private:
  void ApplyChallenge(MobStats& stats, int area) const;
  void FarmerLimits();
  void PortalPets();
};
