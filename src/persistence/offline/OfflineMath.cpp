#include "OfflineMath.h"

#include "Achievements.h"
#include "ArtifactHandler.h"
#include "AudioManager.h"
#include "BattleEnemies.h"
#include "BattleFightUI.h"
#include "BattleGameOver.h"
#include "BattleWatchdog.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "Durations.h"
#include "EnemySpawn.h"
#include "Form.h"
#include "GameTimer.h"
#include "Inventory2Main.h"
#include "OfflineBattle.h"
#include "OfflineMobStats.h"
#include "OpeningMain.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "PotionBuff.h"
#include "SaveManager.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Transcendence.h"
#include "WhackADediradiActivBonus.h"

namespace {

constexpr int callsPerFrame = 5;         // of the battle: at most 2,400 groups
constexpr double secondsPerFrame = 750;  // at least, for a day may hold a thousand fights that count once
constexpr int climb = 100;               // fights in which a farmer comes as far as he can

double PortalKills(double seconds) {
  return seconds / aDay * 615'000;
}

QString Gain(const QString& number) {
  return "<color=green><b>" + number + "</b></color>";
}

QString Amount(LargeNumber amount, int smallDecimals = 0) {
  return Gain(Form::Numb(amount, Form::brief.Decimals(smallDecimals)));
}

}  // namespace

void OfflineMath::Prepare() {
  PotionOffline = 0;
  KillForDrop = 0;
}

void OfflineMath::OfflineResult1(double secondsAway) {
  if (secondsAway < 0) qWarning("Negative Offline Time");
  away = Max(secondsAway, 0);
  GM.Dice.Seed(static_cast<uint32_t>(PD.RandomSeed));
  if (PD.AutoSaveOnlineCount > 1780) PD.AutoSaveOnlineCount = 1700;

  for (double* timer :
       {&PD.TimePlayed, &PD.CurrentReincarnationTimer, &PD.CurrentAscensionTimer, &PD.ASCResetTime})
    *timer += away;
  PD.TimeInCurrentChallenge += away;
  if (PD.Transcendence >= 1) PD.TimeInTranscendence += away;
  GM.TR->UpdateGeneratorBonus();
  PD.DailyQuestTimer -= away;

  // Nobody is on the field meanwhile, or on his way to it.
  GM.BGO->ForgetRun();
  GM.BWD->UnstuckReset();
  PD.GameOver = 1;
  GM.ADM->PlayList();
  completion = 0;
  subClassExp = 0;
  subClassLevels = 0;
  PotionOffline = 1;
  CancelInvoke(&OfflineMath::PotionOfflineBack);
  GM.POB->PotionRunning(0);
  GM.Run(Pass(Min(away, aDay), GM.SVM->PauseSaving()));
}

// Between two cycles the bank is spent, so that the farmer grows while he fights. The days without a fight
// follow it, and so a longer absence brings all that a shorter one does.
Routine OfflineMath::Pass(double seconds, SavePause) {
  OfflineBattle battle(GM, seconds, KillForDrop);
  const int startFloor = PD.currentFloor;
  const double share = seconds / Max(away, 1);
  double sinceFrame = 0;
  int fights = 0;
  do {
    const double begun = battle.TimePassed;
    const int floor = PD.currentFloor;
    battle.BattlePart();
    for (int call = 1; !battle.BattlePartMain(); ++call) {
      completion = battle.Completion() * share;
      if (call % callsPerFrame == 0) co_await NextFrame{};
    }
    completion = battle.Completion() * share;
    if (PD.portalActive)
      PaySubClass(PortalKills((battle.Settled() ? seconds : battle.TimePassed) - begun), floor);
    if (battle.Settled()) OfflineMathDone(battle, seconds, startFloor);

    // Each frame may raise his level, but not in the portal.
    const bool levelsUp = !PD.portalActive && ++fights <= climb;
    do {
      sinceFrame += PD.Delta100ms;
      if (levelsUp || sinceFrame >= secondsPerFrame) {
        sinceFrame = 0;
        co_await NextFrame{};
      }
      GM.GAT->TriggerOffline();
    } while (PD.Delta100ms >= 100);
  } while (!battle.Settled());

  for (double left = away - seconds; left > 0; left -= aDay) {
    PD.DailySoulWhackLimit = 0;  // each day has its own
    PD.Delta100ms += Min(left, aDay);
    while (PD.Delta100ms >= 1) {
      co_await NextFrame{};
      GM.GAT->TriggerOffline();
      completion = 1 - (Max(left - aDay, 0) + PD.Delta100ms) / away;
    }
  }
  co_await Seconds{0.2};
  GM.OPM->LoadingDone();
}

// The result

void OfflineMath::OfflineMathDone(const OfflineBattle& battle, double seconds, int startFloor) {
  PD.CurrentStage = 1;
  gains.clear();
  double seeds = 0;
  // The portal's shop sells an income that needs no fight.
  if (GM.POSH->boniList[PortalShop::PassiveSeedIncome] > 0) {
    const double share = GM.POSH->boniList[PortalShop::PassiveSeedIncome] +
                         GM.POSH->boniList[PortalShop::UpgradePassiveSeedIncome];
    seeds = Round(GM.ENM->SeedsOfAKill(PD.maxFloor - 1) * 450 * share * battle.TimePassed / 60);
  }

  if (PD.portalActive) {
    GM.BOF->SeedChunksCalc();
    const int floor = (startFloor + PD.currentFloor) / 2;
    TellSubClass();
    PaySeeds(seeds + PortalKills(seconds) * GM.ENM->SeedsOfAKill(floor));
    PD.maxFloor = std::max(PD.maxFloor, PD.currentFloor);
    if (PD.ACUPortalFloor750 == 0) GM.ACM->PortalFloor();
  } else {
    TellGains(battle);
    if (seeds > 0) PaySeeds(seeds);
  }
  if (away > seconds) gains.first().name += '\n' + Text("OfflineMath.OneDay");
  RollGems(battle);
  PD.GameVersion = SaveManager::gameVersion;
}

void OfflineMath::TellGains(const OfflineBattle& battle) {
  gains << FactRow{GM.BFUI->PotatoIcon(),
                   Text(Challenge::Runs(PD, Challenge::Greedy)         ? "OfflineMath.DediradiNotInChallenge"
                        : Challenge::Runs(PD, Challenge::PoorNakedOne) ? "OfflineMath.DediradiNotInChallenge2"
                        : Evolution::SweetPotatoes(PD)                 ? "OfflineMath.SweetPotatoEarn"
                                                                       : "OfflineMath.DediradiEarn",
                        Amount(battle.TotalDediradi))};
  gains << FactRow{"icon/experience", Text("OfflineMath.ClassExpEarn", Amount(battle.TotalClassExp))};
  gains << FactRow{GM.BFUI->SkullIcon(), Text(Challenge::InLabor(PD)       ? "OfflineMath.PerkNotInChallenge"
                                              : Evolution::SkullPowder(PD) ? "OfflineMath.SkullPowderEarn"
                                                                           : "OfflineMath.PerkEarn",
                                              Amount(battle.TotalDeathPerk))};
  QString equipment = Text("OfflineMath.EquipmentFound", Amount(battle.TotalEquipment));
  if (battle.TotalEquipment > 0 && !GM.E2M->HasRoom() && PD.SoulAutoRecycleEquipmentFull < 1)
    equipment += "\n<color=red>" + Text("OfflineMath.BagFull") + "</color>";
  gains << FactRow{"icon/inventory", equipment};
  gains << FactRow{"icon/worm", Text("OfflineMath.WormFound", Amount(battle.TotalWorm))};
}

// After each fight, as in play: the levels raise what the features earn from then on.
void OfflineMath::PaySubClass(double kills, int floor) {
  const LargeNumber exp = kills * GM.POMA->ExpOfAKill(floor);
  const double before = PD.SubClassLevel[GM.POMA->SC()];
  PD.SubClassCurrentExp[GM.POMA->SC()] += exp;
  GM.POMA->LevelUp();
  subClassExp += exp;
  subClassLevels += PD.SubClassLevel[GM.POMA->SC()] - before;
}

void OfflineMath::TellSubClass() {
  gains << FactRow{"icon/subclass-exp", Text("OfflineMath.subClassExpEarn", Amount(subClassExp, 3))};
  if (subClassLevels > 0)
    gains << FactRow{"icon/level", Text("TranslationOneTime.Level") + ": " +
                                       Gain(QString::asprintf("+%.0f", subClassLevels))};
}

void OfflineMath::PaySeeds(double seeds) {
  GM.ENM->PaySeeds(seeds);
  gains << FactRow{"icon/seed", Text("OfflineMath.megaSeedText") + ": " + Amount(seeds / 1e6, 2)};
}

// The kills of a day are shared out among the places where the farmer fought.
void OfflineMath::RollGems(const OfflineBattle& battle) {
  if (battle.gemDrops.empty()) return;
  const double kills = battle.TimePassed / aDay * (PD.portalActive ? 600'000 : 900'000);
  double groups = 0;
  for (const auto& [place, count] : battle.gemDrops) groups += count;
  std::map<int, double> shares = battle.gemDrops;
  for (auto& [place, count] : shares) count = count / groups * kills;
  GM.ARH->DropGems(shares, PD.portalActive);
}

// The pause still holds, so all of this is in the save that ends the pass.
void OfflineMath::BackToPlay() {
  PD.AreaPreSelected = PD.CurrentArea;
  PD.CurrentStageSpawn = 0;
  GM.OMS->PerkModifier();
  GM.BGO->ForgetRun();
  GM.SHU->CurrentUnlock();
  GM.WAPAB->WhichWhackBonusActivated();
  Invoke(&OfflineMath::PotionOfflineBack, 2);
}

// What windows show

QString OfflineMath::Scenery() const {
  return "scenery/" + QString::number(GM.ESP->Scenery());
}

QString OfflineMath::TimeOfflineTitle() const {
  const auto largest = away >= aDay ? Form::ShowTimeUpTo::Days : Form::ShowTimeUpTo::Hours;
  return Text("OfflineMath.TimeOfflineMsg", Form::Timespan(away, largest, true, true));
}
