/*
 * Counts the seconds without progress in a battle and, after 90, sends the farmer into his
 * selected area again through BattleMap.
 */
#include "BattleWatchdog.h"

#include "BattleGameOver.h"
#include "BattleMap.h"

void BattleWatchdog::Prepare() {
  UnstuckReset();
  Invoke(&BattleWatchdog::TimePassing, 1, 1);
}

void BattleWatchdog::TimePassing() {
  constexpr int stuckAfter = 90;
  // The count comes last in the condition, so a tutorial or a pause in play holds it without
  // clearing it.
  if (!GM.InPlay() || PD.TutorialOn != 0 || ++UnstuckBattle < stuckAfter) return;
  SafeUnstuck();
  UnstuckReset();
}

void BattleWatchdog::SwitchCheckStuck() {
  if (!GM.BGO->RestartButton() && PD.PlayerHPBD < 5) SafeUnstuck();
}

void BattleWatchdog::SafeUnstuck() {
  GM.BTM->GoTo(PD.AreaSelected, PD.CurrentDifficulty);
}
