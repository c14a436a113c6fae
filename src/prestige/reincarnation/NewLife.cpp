/*
 * Carries out a reincarnation or a change of class. Reincarnate and ChangeClass do the first step
 * at once: they settle the area and call BeginLife, which closes the old life and starts the
 * chosen class. Both then start LaterSteps, a routine that spreads the rest over short waits.
 * CanBegin refuses a new start while that routine runs. ClickReincarnation adds the conditions of
 * Ready, which Reincarnate itself doesn't check.
 */
#include "Achievements.h"
#include "Areas.h"
#include "AudioManager.h"
#include "BattleDeathUpgrade.h"
#include "BattleEnemies.h"
#include "BattleGameOver.h"
#include "BattleMain.h"
#include "BattleMap.h"
#include "BattleProgressionTrack.h"
#include "BattleTalentLoadout.h"
#include "BattleTalents.h"
#include "BattleUpgradeMain.h"
#include "ChallengeRules.h"
#include "Classes.h"
#include "CowFactoryMain.h"
#include "EnemySpawn.h"
#include "Form.h"
#include "OpenCloseFeature.h"
#include "PlayerStats.h"
#include "PortalMain.h"
#include "ReincarnationMain.h"
#include "SaveManager.h"
#include "ShowUnlock.h"
#include "TalentHandler.h"
#include "TalentTree.h"
#include "Text.h"
#include "WormsBreedingMain.h"

// The script of a reincarnation and of a change of class.

namespace {

constexpr float classSwitchLock = 60;
constexpr double stepTime = 0.02;
constexpr double birthTime = 2.6;

}  // namespace

// Asking for it

void ReincarnationMain::Opened() {
  // 0 stands for no choice; CanBegin and Ready refuse it.
  ClassSelected = 0;
  CalcNextReinc();
}

void ReincarnationMain::SelectClass(int number) {
  if (number >= 1 && number <= classCount) ClassSelected = number;
}

bool ReincarnationMain::CanBegin() const {
  return ClassSelected != 0 && GM.BGO->classSwitchLockTimer <= 0 && !GM.Running(steps);
}

// The long wait falls away with the third reincarnation or the first ascension; Ready still asks
// for 2 on the timer.
bool ReincarnationMain::LivedLongEnough() const {
  return PD.CurrentReincarnationTimer >= 900 || PD.ReincarnationCount >= 3 || PD.AscensionCount >= 1;
}

bool ReincarnationMain::Ready() const {
  return ClassSelected != 0 && LivedLongEnough() && PD.CurrentReincarnationTimer >= 2 &&
         !Challenge::Running(PD);
}

bool ReincarnationMain::ClassChangeOffered() const {
  return PD.AscensionCount >= 20;
}

QString ReincarnationMain::Reminders() const {
  QString text;
  if (PD.AutoTalentSetting > 0 && PD.PermaTalentPoints < Talents::wholeTree)
    text += GM.BATL->Guides(ClassSelected)
                ? Text("ReincarnationMain.AutoTalentActivated")
                : Text("ReincarnationMain.AutoTalentUnguided", Text(ClassOf(ClassSelected).name));
  if (GM.BATL->WillAutoSave()) {
    text += Text("ReincarnationMain.SaveTalentLoadoutActivated");
  } else if (PD.SoulAutoSaveTalent > 0 && GM.BATL->Unsaved()) {
    text += Text("ReincarnationMain.SaveTalentLoadoutNotActivated");
  }
  return text;
}

// Empty when there is nothing to confirm, either because it isn't possible yet or because no
// reminder applies.
QString ReincarnationMain::Question() const {
  if (!Ready() || Reminders().isEmpty()) return {};
  return Reminders() + Text("ReincarnationMain.AboutToReincConfirmation");
}

void ReincarnationMain::ClickReincarnation() {
  if (GM.BGO->classSwitchLockTimer > 0) qInfo("Class Lock Active");
  if (!Ready()) return;
  GM.ADM->PlayClickReinc();
  Reincarnate();
}

// The first step

void ReincarnationMain::Reincarnate() {
  if (!CanBegin()) return;
  // Set after CanBegin, which would refuse as long as the timer runs. Below ascension 20 there is
  // no lock.
  if (ClassChangeOffered()) GM.BGO->classSwitchLockTimer = classSwitchLock;
  PD.ReincarnationCount += 1;
  // Must be noted before the timer is zeroed below and StartClass changes the class. A record
  // without a class counts as class 1.
  lastLife = {.Class = std::max(1, PD.CurrentClass),
              .ClassLevels = PD.CurrentLevel,
              .Timer = PD.CurrentReincarnationTimer};
  BankExp();
  PD.CurrentReincarnationTimer = PD.TimerReincBonuses = 0;
  GM.COFM->ReincarnationBuyACow(false);

  ResetAreas();
  BeginLife();
  GM.BUM->ResetUpgrade();
  GM.BDU->Reincarnate();
  GM.WBM->Reincarnate();
  ForgetEarnings();
  // The pause is handed to the routine as an argument and lives in its frame, so saving stays off
  // after this method has returned.
  steps = GM.Run(LaterSteps(true, GM.SVM->PauseSaving()));
}

void ReincarnationMain::ChangeClass() {
  if (!CanBegin() || !ClassChangeOffered() || Challenge::Running(PD)) return;
  GM.BGO->classSwitchLockTimer = classSwitchLock;
  GM.BGO->GameOver();
  // Read before BeginLife, which clears the flag. From the portal the new life starts in an area
  // of difficulty 1, otherwise where the player was.
  if (PD.portalActive) {
    PD.CurrentDifficulty = 1;
    StartIn(GM.BTM->BestOpenArea(), 1);
  } else {
    StartIn(PD.CurrentArea, PD.CurrentDifficulty);
  }
  BeginLife();
  steps = GM.Run(LaterSteps(false, GM.SVM->PauseSaving()));
}

// The areas below a difficulty's start area count as cleared. Ascensions keep whole worlds as they are.
void ReincarnationMain::ResetAreas() {
  const int labor = Challenge::LaborDifficulty(PD.CurrentChallenge);
  // A challenge without a labor difficulty starts from area 1 and has no areas cleared in advance.
  const bool fromTheStart = Challenge::Running(PD) && labor == 0;
  const auto startArea = [&](int difficulty) {
    return fromTheStart ? 1 : Challenge::StartArea(PD, std::max(difficulty, labor));
  };
  for (int difficulty = 1; difficulty <= 4; ++difficulty) {
    const Difficulty& row = difficulties[difficulty - 1];
    const int start = startArea(difficulty);
    // With a start area of 5, the areas below it get full progress and the clear mark, and those
    // from 5 on lose both. Areas before FirstAreaLost aren't touched at all.
    for (int area = FirstAreaLost(PD.AscensionCount); area < std::ssize(PD.*row.progress); ++area) {
      (PD.*row.progress)[area] = area < start ? row.stages : 0;
      (PD.*row.clear)[area] = area < start;
    }
  }
  // A labor challenge dictates the difficulty; without one the current difficulty stays, held to
  // the four that exist.
  const int difficulty = fromTheStart ? 1 : labor != 0 ? labor : std::clamp(PD.CurrentDifficulty, 1, 4);
  StartIn(startArea(difficulty), difficulty);
}

// The current, selected and preselected places are set together, so that the map and the fight
// agree.
void ReincarnationMain::StartIn(int area, int difficulty) {
  PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = area;
  PD.CurrentWorld = PD.WorldSelected = PD.WorldPreSelected = WorldOf(area);
  PD.DifficultySelected = PD.DifficultyPreSelected = difficulty;
  PD.CurrentStage = PD.StageSelected = 1;
}

// What a reincarnation and an ascension share.
void ReincarnationMain::ForgetEarnings() {
  PD.PotatoCurrentBD = 0;
  PD.AverageRunGain.clear();
  if (PD.AutoAreaLevel >= 1) PD.AreaAuto = 1;
}

// What they share with a change of class.
void ReincarnationMain::BeginLife() {
  PD.GameOver = 1;
  GM.ENM->KillEnemy();
  PD.EnemyCount = PD.CurrentStageSpawn = 0;
  // Clears the flag in any case, but CurrentProgress is called only if the old life wasn't in the
  // portal.
  if (!std::exchange(PD.portalActive, false)) GM.BPT->CurrentProgress();
  // Has to come before ResetTalentTree, which LaterSteps calls.
  GM.BATL->LoadoutAutoSave();
  GM.PS->Reborn();
  // Before the next two calls: UpdateBonus takes the active subclass from CurrentClass, so it
  // would otherwise count the old class's talents.
  StartClass(ClassSelected);
  GM.POMA->SetSubclass();
  GM.PTH->UpdateBonus();
}

void ReincarnationMain::StartClass(int number) {
  const FarmerClass& row = ClassOf(number);
  PD.CurrentClass = number;
  // The level that the chosen class had reached, which need not be the class just left. It and the
  // bonus are taken before the level goes back to 1.
  PD.PreviousLifeClassLevel = PD.*row.level;
  PD.ClassCatchUpExpBonus = PD.*row.expBonus = row.NextExpBonus(PD);
  PD.*row.level = 1;
  // The row holds pointers to members: the class's own attributes are copied into the fields for
  // the current class.
  const auto& [STR, CON, DEX, AGI, LCK] = row.attributes;
  PD.ClassLevelSTR = PD.*STR;
  PD.ClassLevelCON = PD.*CON;
  PD.ClassLevelDEX = PD.*DEX;
  PD.ClassLevelAGI = PD.*AGI;
  PD.ClassLevelLCK = PD.*LCK;
  // Exactly one class stays marked.
  for (int other = 1; other <= classCount; ++other) PD.*ClassOf(other).played = other == number;
}

// The later steps. Nothing is saved until the last is done.

Routine ReincarnationMain::LaterSteps(bool reincarnated, SavePause) {
  co_await Seconds{stepTime};
  GM.BTM->ClickEnterArea();
  GM.ESP->WhichMobToSpawn();
  GM.BAT->ResetTalentTree();
  GM.SHU->CurrentUnlock();

  co_await Seconds{stepTime};
  GM.OCF->CloseAll();
  GM.BDU->OpenPage(0);
  GM.BUM->OpenPage(0);
  if (reincarnated) GM.ACM->TotalReincarnationCount();

  co_await Seconds{stepTime};
  GM.BAT->ResetOrderNode();
  GM.BAMA->ResetBuff();
  GM.BAMA->ResetDebuff();
  GM.PS->PlayerAttackSpeed();
  // A change of class keeps these, as it also skips the level-up below.
  if (reincarnated) PD.PerkCurrentBD = 0;
  PD.ChallengePath1Unlock = 1;
  ReincSpecialCondition = true;

  co_await Seconds{stepTime};
  // Noted before the level-up, so that the gain can be told. For a change of class it comes to 0.
  const double levelBefore = PD.ReincarnationLevel;
  if (reincarnated) ReincarnationLevelUp(true);
  Invoke(&ReincarnationMain::RefreshStats, 0.1);

  const double gained = PD.ReincarnationLevel - levelBefore;
  // Without a gain the class's talent is announced instead.
  birth = gained > 0 ? Text("ReincarnationMain.LevelsGained", Form::Numb(gained, {.limit = 12}))
                     : Text(ClassOf(PD.CurrentClass).talent);
  // A call still waiting from an earlier birth would end this one too soon.
  CancelInvoke(&ReincarnationMain::EndBirth);
  Invoke(&ReincarnationMain::EndBirth, birthTime);
}
