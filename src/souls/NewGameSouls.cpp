/*
 * Settles which soul fields a new game takes over: outside the league the whole list of
 * souls.fields, in the league a few settings and a fixed set of purchases.
 */
#include "NewGameScript.h"

// Souls and what they bought are the player's. Only the league begins without them.
void NewGameScript::Souls() {
  Keep(&PlayerData::AutoMaterialConversionOn, &PlayerData::AutoWhackAutoTimer,
       &PlayerData::DailySoulWhackLimit);
  if (League()) {
    Keep(&PlayerData::HideBoughtSoulShop, &PlayerData::GemDropChance, &PlayerData::GhostLevels,
         &PlayerData::IncreasedMP, &PlayerData::LightActivated);
    // The league starts with these owned, whatever the player had bought.
    PD.SoulShopSale = PD.SoulTalentLoadout = PD.SoulAutoSaveTalent = PD.SoulAutoLaborChallenge = 1;
    PD.SoulAutoWhackAuto = PD.SoulAutoWhackMinimum = PD.SoulWhackAllDay = 1;
    PD.SoulAutoRecycleEquipmentFull = PD.SoulEquipmentSorting = PD.SoulEquipmentRatingBand = 1;
    PD.EquipmentRatingBand = PD.DailyCouponPotion = PD.CouponReward[0] = 0;
    return;
  }
// Each entry of the list becomes one assignment from the old data, so a field added there is
// carried over without a change here.
#define FIELD(name, ...) PD.name = old->name;
#include "souls.fields"
#undef FIELD
  Keep(&PlayerData::AutoWhackAutoOn);
  PD.UsePotionOffline = 0;
}
