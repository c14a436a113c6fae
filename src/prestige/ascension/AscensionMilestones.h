/*
 * Holds the table of what each count of ascensions brings, and the thresholds that several rules
 * share. A row can give to the waves, which FromAscensions adds up over the rows reached, and a
 * share and a factor, which count from its ascension on. The defaults are neutral, 0 for a sum and
 * 1 for a factor, so a row names just what it changes.
 */
#pragma once

#include "PlayerData.h"

// What the ascensions bring. The rules and the window's list both read it here.
struct AscensionMilestone {
  struct Waves {
    int speed = 0, more = 0, fewer = 0;
    int weaker = 0;  // percent
  };
  struct Each {
    double share = 0, factor = 1;
  };

  int count;
  int text;
  const char* icon;
  Waves waves = {};
  Each each = {};  // of the ascensions from this one on: the shares add up, the factors multiply
};

constexpr int pointsStayAt = 2, equipmentStaysAt = 11, cardLevelsStayAt = 15, nothingResetAt = 20;

inline constexpr AscensionMilestone ascensionMilestones[] = {
    {1, 0, "icon/ascension", {}, {0.5, 1.1}},
    {2, 1, "icon/spawn-speed", {.speed = 5}, {0.25, 1.05}},
    {3, 2, "icon/spawn-fewer", {.fewer = 5}},
    {4, 3, "icon/spawn-more", {.more = 1}, {0.25, 1.05}},
    {5, 4, "icon/weaker-attack", {.weaker = 20}},
    {6, 5, "icon/reincarnation-exp", {}, {0.25, 1.05}},
    {7, 6, "icon/cow"},
    {8, 7, "icon/milk", {}, {0.25, 1.05}},
    {9, 8, "icon/pet-damage", {}, {0.25, 1.05}},
    {10, 9, "icon/residue", {}, {0.25}},
    {equipmentStaysAt, 10, "icon/inventory", {.more = 1, .fewer = 5}},
    {12, 11, "icon/card-power", {.speed = 5}, {0.25, 1.05}},
    {14, 14, "icon/mining-exp", {}, {0.1, 1.02}},
    {cardLevelsStayAt, 12, "icon/card-exp"},
    {16, 15, "icon/mining", {}, {0.1, 1.02}},
    {17, 13, "icon/fries", {}, {0.25, 1.05}},
    {18, 16, "icon/upgrades", {}, {0, 0.9}},
    {19, 17, "icon/outpost", {}, {0.05}},
    {nothingResetAt, 18, "icon/portal"},
    {Evolution::sweetPotatoesAt, 19, "icon/sweet-potato"},
    {Evolution::skullPowderAt, 20, "icon/skull-powder"},
};

// What the milestones reached give together.
inline int FromAscensions(const PlayerData& PD, int AscensionMilestone::Waves::*gift) {
  // Rows are tested one by one, so their order doesn't matter here. With 12 ascensions the speed
  // is 5 from the second and 5 from the twelfth, 10 in all.
  int sum = 0;
  for (const AscensionMilestone& milestone : ascensionMilestones)
    if (PD.AscensionCount >= milestone.count) sum += milestone.waves.*gift;
  return sum;
}

inline bool EquipmentStays(const PlayerData& PD, int ascensions) {
  return ascensions >= equipmentStaysAt || InLeague(PD);
}
