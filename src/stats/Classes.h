#pragma once

#include "PlayerData.h"

// One of the six classes that the farmer can live a life as.
struct FarmerClass {
  const char* name;    // the id of its text
  const char* talent;  // the same
  int32_t PlayerData::*level;
  int32_t PlayerData::*highest;
  int32_t PlayerData::*played;  // 1 while its talent works
  int32_t PlayerData::*tier2Unlocked;
  double PlayerData::*expBonus;
  std::array<double PlayerData::*, 5> attributes;  // that a level gives: STR, CON, DEX, AGI, LCK

  // The further the class came in its last life, the faster it learns in the next.
  double NextExpBonus(const PlayerData& PD) const { return Max(PD.*expBonus, (PD.*level - 1) * 0.01); }
};

constexpr int classCount = 6;
constexpr double tier2Level = 3000;  // opens the second section of the class's talents

// From 1, Ruzoza, to 6, Freeloader.
const FarmerClass& ClassOf(int number);
