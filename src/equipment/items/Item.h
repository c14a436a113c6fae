#pragma once

#include "EquipmentBonus.h"
#include "PlayerData.h"

// What a piece of equipment is worth.

enum ItemType : int32_t { IT_WEAPON, IT_HAT, IT_SHIELD, IT_GLOVES, IT_CHEST, IT_SHOES, ItemTypes };
constexpr int topRarity = 26;

// An item without bonuses is an empty place.
inline bool IsItem(const ItemData& item) {
  return !item.BonusList.empty();
}
inline double EnhancingLevel(const ItemData& item) {
  return item.RefineLevel + item.FreeRefineLevel;
}
// The attributes; all other kinds of bonus are percentages.
inline bool IsFlat(int kind) {
  return kind >= EquipmentBonus::STR && kind <= EquipmentBonus::CON2;
}

// A rating, or the power of a bonus, at this level.
inline LargeNumber Enhanced(LargeNumber power, double level, const PlayerData& PD) {
  return power * (1 + level * PD.EnhancingPower);
}
// What a bonus of this power gives.
LargeNumber PowerMod(int kind, LargeNumber power);
// The kind of the strongest bonus.
int PrimaryPower(const ItemData& item);
// Late in the game an item works only as well as the best one found in this ascension: the share that is
// left.
LargeNumber AscensionCap(const ItemData& item, const PlayerData& PD);

using BonusValues = std::array<LargeNumber, EquipmentBonus::NUM>;
BonusValues GetBonusesForLevel(const ItemData& item, double level, const PlayerData& PD);

// Computes the ratings and the effective values from the bonuses.
void FinishInit(ItemData& item, const PlayerData& PD);

// What a farmer begins with.
ItemData StarterItem(ItemType type, int kind);
