/*
 * Ends the run a loaded save was in, recalculates talent and reincarnation points, then hands the
 * time since saving to OpeningMain as a load.
 */
#include "SaveTest.h"

#include "BattleGameOver.h"
#include "BattleTalents.h"
#include "BattleWatchdog.h"
#include "OpeningMain.h"
#include "ReincarnationMain.h"
#include "TimeAway.h"

void SaveTest::LoadDataFound() {
  GM.BGO->GameOver();
  GM.BAT->CalculateCurrentTalentPoints();
  GM.RCM->CalculateCurrentReincarnationPoint();
  GM.OPM->OfflineTimeCalc(GM.TMA->SinceSaved(), false);
  GM.Delayed.Invoke(GM.BWD, &BattleWatchdog::SwitchCheckStuck, 1);
}
