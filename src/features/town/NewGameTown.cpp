/*
 * Starts a new game's town with one builder and room for three trade charges.
 */
#include "NewGameScript.h"

void NewGameScript::Town() {
  Keep(&PlayerData::TradeCenterSoulCostLimit, &PlayerData::TradeCenterSoulBoughtLimit);
  PD.CurrentBuilder = PD.TotalBuilder = 1;
  PD.TradeCenterDealTime = 10'800;
  PD.TradeCenterMaxCharge = 3;
}
