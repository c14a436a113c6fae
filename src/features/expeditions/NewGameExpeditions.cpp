/*
 * Sets the expedition state of a new game: starting limits, arrow flags and league extras.
 * EXPM->Prepare() comes last, so that it finds these values already in place.
 */
#include "ExpeditionMain.h"
#include "NewGameScript.h"

void NewGameScript::Expeditions() {
  Keep(&PlayerData::CurrentTotalExpeditionWave);
  PD.ExpeditionLimit = PD.ExpeditionResourceReward = PD.ExpeditionCardReward = 1;
  PD.HighestTotalExpeditionWave = 10;
  PD.SpaceCandyCap = 25'000;
  for (const auto seen :
       {&PlayerData::FirstTimeExpeArrow, &PlayerData::FirstTimeExpeCreateTeamArrow,
        &PlayerData::FirstTimeExpeClickLoadoutArrow, &PlayerData::FirstTimeExpeSelectDurationArrow,
        &PlayerData::FirstTimeExpeClickSendArrow, &PlayerData::FirstTimeExpePetClickLoadoutArrow})
    PD.*seen = League() ? 1 : old->*seen;
  // The shop levels build on the old game's, so an old ground level of 2 becomes 3.
  if (League()) {
    PD.ExpeShopGroundSlotLevel = old->ExpeShopGroundSlotLevel + 1;
    PD.ExpeShopAirSlotLevel = old->ExpeShopAirSlotLevel + 1;
    PD.SlotGround += 1;
    PD.SlotAir += 1;
    PD.ExpeShopAutoRestartLevel = 1;
  }
  GM.EXPM->Prepare();
}
