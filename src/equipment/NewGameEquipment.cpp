/*
 * Gives a new game its starting gear and gem slots: one starter weapon is worn, and every artifact
 * slot holds -1.
 */
#include "Item.h"
#include "NewGameScript.h"

void NewGameScript::Equipment() {
  Keep(&PlayerData::equippedWeapon, &PlayerData::equippedHat, &PlayerData::equippedShield,
       &PlayerData::equippedGloves, &PlayerData::equippedChest, &PlayerData::equippedShoes);
  Keep(&PlayerData::EnhancingItem, &PlayerData::ItemFilterSlotCount, &PlayerData::CanRefine,
       &PlayerData::RefiningLevels, &PlayerData::EnhancingPower, &PlayerData::CompareBase,
       &PlayerData::FirstTimeCompareArrow, &PlayerData::FirstTimeRecycleAllArrow);
  PD.EnhancingMaterialQtyD = 1;
  PD.AscensionBestItemRatingBD = PD.MultiplayerBestItemRatingBD = 5;
  // Worn items are indexed by their type, so the index and the type given to StarterItem must
  // agree.
  PD.EquippedItems[IT_WEAPON] = StarterItem(IT_WEAPON, EquipmentBonus::STR);
}

void NewGameScript::Gems() {
  PD.EquipedArtifacts.fill(-1);
}
