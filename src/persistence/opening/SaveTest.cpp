#include "SaveTest.h"

#include "BattleGameOver.h"
#include "BattleTalents.h"
#include "BattleWatchdog.h"
#include "OpeningMain.h"
#include "ReincarnationMain.h"
#include "TimeAway.h"
#include "WsClient.h"

void SaveTest::LoadDataFound() {
  GM.BGO->GameOver();
  GM.BAT->CalculateCurrentTalentPoints();
  GM.RCM->CalculateCurrentReincarnationPoint();
  GM.OPM->OfflineTimeCalc(GM.TMA->SinceSaved(), false);
  GM.wsClient->Send(MessageType::REQUEST_BOSS_OVERVIEW);
  GM.Delayed.Invoke(GM.BWD, &BattleWatchdog::SwitchCheckStuck, 1);
}
