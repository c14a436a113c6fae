/*
 * Puts the portal's part of the save into its starting state: settings and talent orders go
 * through Keep, levels and floors start at 1, and then the three portal managers prepare
 * themselves.
 */
#include "NewGameScript.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "TalentHandler.h"

void NewGameScript::Portal() {
  Keep(&PlayerData::OneClickSetting);
#define ORDERS(job, loadouts)                                                   \
  Keep(&PlayerData::Order##job##Talents, &PlayerData::loadouts##_First_Loadout, \
       &PlayerData::loadouts##_Sec_Loadout, &PlayerData::loadouts##_Third_Loadout)
  ORDERS(Agro, Order_Agro);
  ORDERS(Demo, Order_Demo);
  ORDERS(Digger, Order_Digger);
  ORDERS(Reaper, Order_Reaper);
  ORDERS(Cowboy, Order_Cowboy);
  ORDERS(Scrounger, Order_Scounger);
#undef ORDERS
  PD.SubClassLevel.fill(1);
  PD.maxFloor = PD.currentFloor = 1;
  PD.autoFloorActive = PD.hidePortalShopMaxUpgrade = true;
  PD.selectedSubclassTalentLoadout.fill(-1);
  // The shop goes first because PortalMain::Prepare works out its bonuses from boniList.
  GM.POSH->Prepare();
  GM.POMA->Prepare();
  GM.PTH->Prepare();
}
