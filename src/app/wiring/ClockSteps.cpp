// What each step of the clock moves on. The order is part of the balance.
#include "BattleDeathUpgrade.h"
#include "BattleUpgradeMain.h"
#include "CardMain.h"
#include "CowFactoryMain.h"
#include "ExpeditionMain.h"
#include "FarmingMain.h"
#include "GameTimer.h"
#include "MinerMain.h"
#include "PetMain.h"
#include "PotionBuff.h"
#include "TownMain.h"
#include "WhackADediradiActivBonus.h"
#include "WormsBreedingMain.h"
#include "WreckAPotatoMain.h"

// In play and in absences alike: here a feature that ticks needs one line.
void GameTimer::CommonStep(int seconds) {
  GM.FAMA->TickPlantProduction(seconds);
  GM.MIMA->MineOutpost(seconds);
  GM.TOMA->BuildTick(seconds);
  GM.MIMA->AutoBuyMinerUpgrade(seconds);
}

// In play. What has a line in these two needs one in `OfflineStep`, too.
void GameTimer::FastStep(int steps) {
  GM.WBM->TickConfections(steps);
  GM.COFM->MilkCreation(steps);
  GM.WAP->WreckTimer(steps);
  if (!Evolution::SweetPotatoes(PD)) GM.BUM->AutoBuyCheapest(steps);
  if (!Evolution::SkullPowder(PD)) GM.BDU->AutoBuyCheapestPerk(steps);
}

void GameTimer::SlowStep(int seconds) {
  PD.TimePlayed += seconds;
  if (seconds == 1) PD.TimePlayedGameOpen += 1;
  PD.CurrentReincarnationTimer += seconds;
  PD.CurrentAscensionTimer += seconds;
  PD.ASCResetTime += seconds;
  PD.NextAdReward += seconds;
  PD.TimeInCurrentChallenge += seconds;
  GM.WAPAB->WhackBonusActivated(seconds);
  if (seconds > 1) GM.WAP->TriggerInstaCompleteAuto(seconds);
  GM.COFM->StartMilkTrigger(seconds);
  GM.POB->PotionRunning(seconds);
  // A single second's whack game is scored after boosts and potions have had that second.
  if (seconds == 1) GM.WAP->TriggerInstaCompleteAuto(seconds);
  GM.EXPM->TimePassInExpedition(seconds);
  GM.PETM->GainExp(seconds, 0);
  GM.CAMA->ChargeTimerPass(seconds);
  CommonStep(seconds);
}

// In an absence.
void GameTimer::OfflineStep(int seconds, int round) {
  constexpr int fastStepsPerSecond = 50;
  const int fastSteps = seconds * fastStepsPerSecond;
  PD.NextAdReward += seconds;
  GM.WBM->TickConfections(fastSteps);
  GM.WAPAB->WhackBonusActivated(seconds);
  GM.WAP->WreckTimer(fastSteps);
  GM.WAP->TriggerInstaCompleteAuto(seconds);
  GM.PETM->GainExp(seconds, round);
  GM.CAMA->ChargeTimerPass(seconds);
  GM.EXPM->TimePassInExpedition(seconds);
  GM.COFM->MilkCreation(fastSteps);
  GM.COFM->StartMilkTrigger(seconds);
  GM.POB->PotionRunning(seconds);
  if (!Evolution::SweetPotatoes(PD)) GM.BUM->AutoBuyCheapest(fastSteps);
  if (!Evolution::SkullPowder(PD)) GM.BDU->AutoBuyCheapestPerk(fastSteps);
  CommonStep(seconds);
}
