/*
 * Ends a run, pays for it and begins the next one. PD.GameOver is 0 while a run goes on and 1 from
 * its end until Rise. GameOver and ChangingMap both pay before BackToStart wipes the stage and the
 * earnings. After a fall, Restart leads to Rise, by hand or when the countdown is over; after a
 * change of map, timers call KillMob and then Rise. The flag rising is set in between, so that no
 * second restart can begin.
 */
#include "BattleGameOver.h"

#include "Achievements.h"
#include "Areas.h"
#include "BattleEnemies.h"
#include "BattleMain.h"
#include "BattleProgressionTrack.h"
#include "BattleStatsUI.h"
#include "BattleWatchdog.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "EnemySpawn.h"
#include "Form.h"
#include "PlayerStats.h"
#include "ReincarnationMain.h"
#include "SeasonMain.h"
#include "SecretsMain.h"
#include "Text.h"
#include "Tutorial.h"

namespace {

// Has to stay above clearTime: the old enemies must be gone before Rise opens the new run.
constexpr double riseTime = 2;
constexpr double clearTime = 1.8;  // of a move: then the old enemies leave
constexpr size_t runsKept = 15;
constexpr int fewestStages = 3;  // of a run that counts

QString Countdown(double seconds) {
  return Text("TranslationOneTime.Seconds", Form::Numb(seconds, Form::brief.Decimals(2)));
}

}  // namespace

void BattleGameOver::Frame(float seconds) {
  if (PD.GameOver == 0) {
    RunTimer += seconds;
  } else if (PD.TutorialOn == 0 && !GM.DoingOfflineMath()) {
    // The countdown stands still during the tutorial and the offline calculation.
    AutoRestart += seconds;
    if (AutoRestart >= RestartAfter()) Restart();
  }
  classSwitchLockTimer = std::max(0.0f, classSwitchLockTimer - seconds);
}

float BattleGameOver::RestartAfter() const {
  // Both bonuses are seconds: with 3 and 2 he waits 10 s.
  return 15.0f - PD.WAPAreaRestart - PD.CowShopAreaRestart;
}

// The end of a run

void BattleGameOver::GameOver() {
  // The first call ends the run, and later ones must not pay for it again.
  if (PD.GameOver != 0) return;
  GM.BWD->UnstuckReset();
  AutoRestart = 0;
  PD.GameOver = 1;
  // At 1 he still counts as fallen for the enemies, who ask for 1 or less.
  if (PD.PlayerHPBD < 1) PD.PlayerHPBD = 1;
  if (!PD.portalActive) {
    GM.BPT->TryToAutoLabor();
    PayRun();
  }
  // After PayRun, which needs the stage, the time and the earnings that are reset here.
  BackToStart();
  GM.TUT->FarmerFell();
}

void BattleGameOver::AreaWon() {
  GameOver();
  // Set last, since GameOver clears it by way of ResetEarnings.
  won = true;
}

void BattleGameOver::ChangingMap(bool skipskull) {
  GM.BWD->UnstuckReset();
  AutoRestart = 0;
  PD.GameOver = 1;
  if (!PD.portalActive && !skipskull) PayRun();
  // The chosen difficulty takes over after PayRun, so the skulls are reckoned by the one he fought
  // on.
  PD.CurrentDifficulty = PD.DifficultySelected;
  PD.PityCounterEquipmentBD = 0;
  BackToStart();

  // A second change within two seconds starts the wait afresh; otherwise the earlier timer would
  // raise him too soon. It clears rising, which is therefore set afterwards.
  CancelRise();
  rising = true;
  Invoke(&BattleGameOver::KillMob, clearTime);
  Invoke(&BattleGameOver::Rise, riseTime);
}

void BattleGameOver::DeactivateRestartButton() {
  // Lasts for the rest of the countdown and 1.5 s more: 16.5 s right after a fall without bonuses.
  // A lock that is already running isn't prolonged.
  if (classSwitchLockTimer <= 0 && PD.portalActive && GM.RCM->ClassChangeOffered())
    classSwitchLockTimer = RestartAfter() - AutoRestart + 1.5f;
}

void BattleGameOver::PayRun() {
  // This also credits the skulls, so it has to be called even if the run then isn't recorded.
  const LargeNumber skulls = GetSkull();
  const bool earned = skulls > 0 || GM.BSUI->PotatoEarned > 0 || GM.BSUI->ClassExpEarned > 0;
  // A run that another session has begun has no time and no earnings here.
  if (earned && RunTimer > 0 && PD.CurrentStage >= fewestStages && !GM.DoingOfflineMath())
    AddAverageRunStats(skulls);
}

// Works out the skulls and adds them to his account at once: a second call would pay again. Stages
// up to 5 give nothing.
LargeNumber BattleGameOver::GetSkull() {
  const bool tooEarly = PD.CurrentAscensionTimer < 5 || GM.SEMA->NextSwitch < 10;
  if (!Challenge::SkullsPaid(PD) || PD.CurrentStage <= 5 || tooEarly || GM.DoingOfflineMath()) return 0;

  const float difficulty =
      TierOf(PD, PD.CurrentDifficulty, PD.CurrentArea) + (PD.CurrentDifficulty > 3 ? 1.15f : 0);
  const LargeNumber bonuses = Evolution::SkullPowder(PD) ? PD.SkullPowderBonusesBD : PD.DeathPerkBonusesBD;
  // Every ninth area pays fourfold.
  const int lastOfWorld = PD.CurrentArea % 9 == 0 ? 4 : 1;
  // Stage 50 with bonuses of 2 and a difficulty value of 2 gives 50 * 2 * 1.5 = 150, and 600 in a
  // ninth area.
  const LargeNumber skulls = Floor(PD.CurrentStage * bonuses * (1 + 0.25f * difficulty) * lastOfWorld);

  (Evolution::SkullPowder(PD) ? PD.SkullPowder : PD.PerkCurrentBD) += skulls;
  PD.ACUDeathPerkBD += skulls;
  return skulls;
}

// Keeps gains per second for the last 15 runs and drops the oldest. RunTimer must be above zero,
// which PayRun makes sure of.
void BattleGameOver::AddAverageRunStats(LargeNumber skulls) {
  BattleStats run;
  run.Area = PD.CurrentArea;
  run.Dif = PD.CurrentDifficulty;
  run.Timer = RunTimer;
  run.PotatoEarnedBD = GM.BSUI->PotatoEarned / RunTimer;
  run.ClassExpEarnedBD = GM.BSUI->ClassExpEarned / RunTimer;
  run.SkullEarnedBD = skulls / RunTimer;
  PD.AverageRunGain.push_back(run);
  if (PD.AverageRunGain.size() > runsKept) PD.AverageRunGain.erase(PD.AverageRunGain.begin());
}

void BattleGameOver::BackToStart() {
  ResetEarnings();
  PD.CurrentStageSpawn = 0;
  PD.CurrentWorld = PD.WorldSelected;
  PD.CurrentStage = PD.StageSelected;
  PD.CurrentArea = PD.AreaSelected;
  GM.BAMA->ResetDebuff();
  GM.PS->PlayerAttributes(false);
  GM.BOF->WormQtyCalc();
  GM.ACM->DeathPerkCount();
}

void BattleGameOver::ResetEarnings() {
  won = false;
  RunTimer = 0;
  GM.BSUI->PotatoEarned = GM.BSUI->ClassExpEarned = 0;
}

// The next run

void BattleGameOver::Restart() {
  // Refuses while a run goes on or he is already rising, so a click and the countdown can't both
  // start one.
  if (!RestartButton()) return;
  AutoRestart = 0;
  rising = true;
  Invoke(&BattleGameOver::RestartDone, riseTime);
}

void BattleGameOver::KillMob() {
  GM.ESP->WhichMobToSpawn();
  GM.SEC->WhichMapWeOn();
  GM.ENM->KillEnemy();
  GM.BAMA->ResetDebuff();  // what they have done to him meanwhile
  GM.SEC->ResetAllAnimationSpd();
}

void BattleGameOver::RestartDone() {
  // After a fall the enemies stay and walk past him; they leave when he gets up.
  GM.ENM->KillEnemy();
  Rise();
}

void BattleGameOver::Rise() {
  rising = false;
  GM.BAMA->PlayerDown = false;
  GM.ENM->Tell(BattleEvent::FarmerUp);
  PD.PlayerHPBD = PD.PlayerMaxHPBD;
  AutoRestart = 0;
  // KillEnemy doesn't lower the count, and a remainder would keep Die from ever seeing the area
  // cleared.
  PD.EnemyCount = 0;
  PD.GameOver = 0;
  // The first run after a reincarnation is day 1; each other run adds a day.
  PD.DayPassed = GM.RCM->ReincSpecialCondition ? 1 : PD.DayPassed + 1;
  GM.RCM->ReincSpecialCondition = false;
  ResetEarnings();
}

void BattleGameOver::CancelRise() {
  rising = false;
  CancelInvoke(&BattleGameOver::RestartDone);
  CancelInvoke(&BattleGameOver::KillMob);
  CancelInvoke(&BattleGameOver::Rise);
}

void BattleGameOver::ForgetRun() {
  // Comes first: a timer still pending would call Rise for the new record, adding a day and
  // filling up his life.
  CancelRise();
  AutoRestart = 0;
  classSwitchLockTimer = 0;
  ResetEarnings();
  PD.EnemyCount = 0;
  GM.ENM->KillEnemy();
  GM.ESP->Reset();
  GM.ESP->WhichMobToSpawn();
  GM.BAMA->ResetDebuff();
  GM.BAMA->ResetBuff();
  GM.BAMA->PlayerDown = false;
}

// What windows show

bool BattleGameOver::RestartButton() const {
  return PD.GameOver != 0 && !rising;
}

QString BattleGameOver::Victory() const {
  return won && RestartButton() ? Text("BattleGameOver.AreaWon", AreaName(PD.AreaSelected)) : QString();
}

QString BattleGameOver::AutoRestartText() const {
  return Text("BattleGameOver.AutoRestartText", Countdown(RestartAfter() - AutoRestart));
}

QString BattleGameOver::ClassSwitchLocked() const {
  if (classSwitchLockTimer <= 0) return {};
  return Text("BattleGameOver.Locked", Countdown(classSwitchLockTimer));
}
