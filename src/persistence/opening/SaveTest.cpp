#include "SaveTest.h"

#include "BattleGameOver.h"
#include "BattleTalents.h"
#include "OfflineMath.h"
#include "OpeningMain.h"
#include "ReincarnationMain.h"
#include "WsClient.h"

void SaveTest::LoadDataFound() {
  GM.WaitingForOffline = 0;
  GM.BGO->GameOver();
  GM.BAT->CalculateCurrentTalentPoints();
  GM.RCM->CalculateCurrentReincarnationPoint();
  GM.OPM->OfflineTimeCalc(GM.OFM->SinceSaved(), false);
  GM.wsClient->Send(MessageType::REQUEST_BOSS_OVERVIEW);
  GM.Delayed.Invoke(&GM, &GameManager::SwitchCheckStuck, 1);
}
