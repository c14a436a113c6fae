#include "GameTimer.h"

#include "BattleDeathUpgrade.h"
#include "BattleUpgradeMain.h"
#include "CardMain.h"
#include "CowFactoryMain.h"
#include "ExpeditionMain.h"
#include "FarmingMain.h"
#include "LargeNumber.h"
#include "MinerMain.h"
#include "OfflineMath.h"
#include "PetMain.h"
#include "PotionBuff.h"
#include "TownMain.h"
#include "WhackADediradiActivBonus.h"
#include "WormsBreedingMain.h"
#include "WreckAPotatoMain.h"

namespace {

// Single precision as the banked frame time, so that whole frames leave no crumbs.
constexpr double fastStep = 0.02f;
constexpr int stepsPerFrame = 200;
constexpr int fastStepsPerSecond = 50;

}  // namespace

void GameTimer::BlockSwitchMap() {
  blockTime = 7.5f;
}

void GameTimer::Frame(float seconds) {
  if (blockTime > 0) blockTime -= seconds;
  PD.Delta2ms += seconds;
  PD.Delta100ms += seconds;
  if (GM.DoingOfflineMath()) return;

  for (int round = 0; round < stepsPerFrame && PD.Delta2ms >= fastStep; ++round) {
    const int steps = PD.Delta2ms >= 2 ? 100 : 1;
    PD.Delta2ms -= steps == 100 ? 2 : fastStep;
    FastStep(steps);
  }
  for (int round = 0; round < stepsPerFrame && PD.Delta100ms >= 1; ++round) {
    const int step = PD.Delta100ms >= 100 ? 100 : 1;
    PD.Delta100ms -= step;
    SlowStep(step);
  }
}

void GameTimer::FastStep(int steps) {
  GM.WBM->TickConfections(steps);
  GM.COFM->MilkCreation(steps);
  GM.WAP->WreckTimer(steps);
  if (PD.AscensionCount <= 29) GM.BUM->AutoBuyCheapest(steps);
  if (PD.AscensionCount <= 39) GM.BDU->AutoBuyCheapestPerk(steps);
}

void GameTimer::SlowStep(int seconds) {
  // A backlog spent right after an absence has been counted as played already.
  const bool alreadyCounted = seconds > 1 && GM.OFM->PotionOffline != 0;
  if (!alreadyCounted) {
    PD.TimePlayed += seconds;
    if (seconds == 1) PD.TimePlayedGameOpen += 1;
    PD.CurrentReincarnationTimer += seconds;
    PD.CurrentAscensionTimer += seconds;
    PD.ASCResetTime += seconds;
    PD.NextAdReward += seconds;
    PD.TimeInCurrentChallenge += seconds;
    GM.WAPAB->WhackBonusActivated(seconds);
    if (seconds > 1) GM.WAP->TriggerInstaCompleteAuto(seconds);
  }
  GM.COFM->StartMilkTrigger(seconds);
  GM.POB->PotionRunning(seconds);
  // A single second's whack game is scored after boosts and potions have had that second.
  if (seconds == 1) GM.WAP->TriggerInstaCompleteAuto(seconds);
  GM.EXPM->TimePassInExpedition(seconds);
  GM.PETM->GainExp(seconds, 0);
  GM.CAMA->ChargeTimerPass(seconds);
  GM.FAMA->TickPlantProduction(seconds);
  GM.MIMA->MineOutpost(seconds);
  GM.TOMA->BuildTick(seconds);
  GM.MIMA->AutoBuyMinerUpgrade(seconds);
}

void GameTimer::TriggerOffline() {
  for (int round = 0; round < 100 && PD.Delta100ms >= 100; ++round) {
    PD.Delta100ms -= 100;
    OfflineStep(100, 10, round);
  }
}

void GameTimer::BulkOffline() {
  const double timeLeft = PD.Delta100ms;
  for (int round = 0; round < 10; ++round) {
    PD.Delta100ms = 0;
    OfflineStep(timeLeft * 0.1, ToInt(timeLeft * 0.01), round);
  }
  PD.CurrentMilkTimer = 0;
}

void GameTimer::OfflineStep(double seconds, int buys, int round) {
  const int whole = ToInt(seconds);
  const int fastSteps = ToInt(1.0 * whole * fastStepsPerSecond);
  PD.NextAdReward += float(seconds);
  GM.WBM->TickConfections(fastSteps);
  GM.WAPAB->WhackBonusActivated(whole);
  GM.WAP->WreckTimer(fastSteps);
  GM.WAP->TriggerInstaCompleteAuto(whole);
  GM.PETM->GainExp(seconds, round);
  GM.CAMA->ChargeTimerPass(seconds);
  GM.EXPM->TimePassInExpedition(whole);
  GM.COFM->MilkCreation(fastSteps);
  GM.COFM->StartMilkTrigger(whole);
  GM.POB->PotionRunning(whole);
  if (PD.AscensionCount <= 29) GM.BUM->AutoBuyCheapest(buys);
  if (PD.AscensionCount <= 39) GM.BDU->AutoBuyCheapestPerk(buys);
  GM.FAMA->TickPlantProduction(seconds);
  GM.MIMA->MineOutpost(whole);
  GM.TOMA->BuildTick(whole);
  GM.MIMA->AutoBuyMinerUpgrade(seconds);
}
