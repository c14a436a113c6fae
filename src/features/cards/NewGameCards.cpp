/*
 * Gives a new game its charge limit, first countdown and transfer powers.
 */
#include "NewGameScript.h"

void NewGameScript::Cards() {
  PD.MaxCardCharge = PD.SoulStorageBox + 2;
  PD.CardChargeTimeleft = (1 - 0.25 * PD.SoulOldClock) * 43'200;
  PD.ChargeTransfertPowerTemp = PD.ChargeTransfertPowerPerma = 0.025;
}
