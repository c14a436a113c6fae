/*
 * Runs the challenges from choice to prize. Opened, Select and SelectClass settle the challenge
 * and its class, and EnterChallenge notes the code and begins a new life. While it runs,
 * StageReached and BossKilled compare the progress with the goals and call WinChallenge, which
 * ends the challenge and pays; GiveUpChallenge ends it without pay. An ascension with a reset
 * first clears the state in Ascend and then gives back, by WinChallengeOnAscension, what the count
 * has earned.
 */
#include "ChallengeMain.h"

#include "Achievements.h"
#include "Areas.h"
#include "BattleDeathUpgrade.h"
#include "BattleProgressionTrack.h"
#include "BattleTalents.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "Challenges.h"
#include "OpenCloseFeature.h"
#include "ReincarnationMain.h"
#include "SoulMain.h"
#include "Text.h"
#include "WreckAPotatoMain.h"

namespace {

constexpr int halfWay = 25;  // the stage from which an area counts for labor begone and the paths
constexpr int reached = 50;  // and for what it opens

}  // namespace

ChallengeMain::ChallengeMain(GameManager& gm) : Manager(gm) {
  for (const ChallengeRow& row : challenges) Entries << new ChallengeEntry(row, *this, PD);
}

void ChallengeMain::Prepare() {
  selected = won = 0;
}

// Beginning

void ChallengeMain::Opened() {
  const ChallengeRow* running = FindChallenge(PD.CurrentChallenge);
  // Shows the page of the running challenge, the second if it has no prize to be done. This must
  // come before Select, because OpenPage clears the selection.
  OpenPage(running ? !running->prize.done : page);
  Select(PD.CurrentChallenge);
}

void ChallengeMain::OpenPage(int wanted) {
  page = std::clamp(wanted, 0, 1);
  selected = GM.RCM->ClassSelected = 0;
}

void ChallengeMain::Select(int code) {
  if (!FindChallenge(code)) return;
  selected = code;
  // Takes over the one class that fits, or passes 0 if the player may choose.
  SelectClass(OnlyClass());
}

int ChallengeMain::OnlyClass() const {
  const ChallengeRow* row = FindChallenge(selected);
  if (!row || !row->Open(PD)) return 0;
  return Challenge::LaborDifficulty(selected) != 0 ? 1 : Challenge::PathClass(selected);
}

void ChallengeMain::SelectClass(int number) {
  if (OnlyClass() == 0 || OnlyClass() == number) GM.RCM->SelectClass(number);
}

QString ChallengeMain::StartRefusal() const {
  const ChallengeRow* row = FindChallenge(selected);
  if (!row || !row->Open(PD)) return Text("ChallengeMain.ChooseFirst");
  if (row->Won(PD)) return Text("ChallengeMain.AlreadyWon");
  if ((Challenge::LaborDifficulty(selected) != 0 && PD.SoulAutoLaborChallenge > 0) ||
      (Challenge::PathClass(selected) != 0 && Challenge::PathsWalkThemselves(PD)))
    return Text("ChallengeMain.ByItself");
  const int chosen = GM.RCM->ClassSelected;
  const bool fits = chosen != 0 && (OnlyClass() == 0 || OnlyClass() == chosen);
  return fits ? QString() : Text("ReincarnationMain.SelectClassNextLife");
}

void ChallengeMain::EnterChallenge() {
  if (!CanStart() || !GM.RCM->CanBegin()) return;
  PD.CurrentChallenge = selected;
  PD.TimeInCurrentChallenge = 0;
  GM.RCM->Reincarnate();
  GM.OCF->CloseAll();
}

// On the way

void ChallengeMain::StageReached() {
  // An exact match, so this runs as the stage is passed and not again at later ones; the unlocks
  // below are tested at every stage from 50 on.
  if (PD.CurrentStage == halfWay) {
    LaborRecords();
    ClassPaths();
  }
  if (PD.CurrentStage >= reached)
    for (const ChallengeRow& row : challenges)
      if (row.unlock.area == PD.CurrentArea && PD.AscensionCount >= row.unlock.ascensions)
        PD.*row.unlock.flag = 1;
  TryToWin();
}

// What is reached on one difficulty counts for the easier ones, too.
void ChallengeMain::LaborRecords() {
  // The areas are ordered by difficulty, so difficulty 3 takes the first three and its own is the
  // last. If that one is already as far, nothing is left to do; outside labor the span is empty.
  const auto records =
      std::span(Challenge::laborAreas).first(Challenge::LaborDifficulty(PD.CurrentChallenge));
  if (PD.SoulAutoLaborChallenge != 0 || records.empty() || PD.*records.back() >= PD.CurrentArea) return;
  for (const auto record : records) PD.*record = std::max(PD.*record, PD.CurrentArea);
}

void ChallengeMain::ClassPaths() {
  const auto raise = [this](const ChallengeRow& path, int level) {
    PD.*path.level = level;
    path.feeds(GM);
  };
  if (Challenge::PathsWalkThemselves(PD)) {  // all at once, in any challenge or none
    // The paths rise together here, so one of them, PathDropItemRatingBonus, tells whether this
    // level is new.
    const int level = PD.CurrentArea - 2 * areasOfWorld;
    if (PD.ChallengePath5to10Unlock != 1 || PD.PathDropItemRatingBonus >= level) return;
    for (const ChallengeRow& row : challenges)
      if (row.level) raise(row, level);
  } else if (Challenge::PathClass(PD.CurrentChallenge) != 0) {
    const ChallengeRow& path = *FindChallenge(PD.CurrentChallenge);
    const int level = PD.CurrentArea - areasOfWorld;
    if (PD.*path.level < level) raise(path, level);
  }
}

const ChallengeRow* ChallengeMain::Unwon() const {
  const ChallengeRow* row = FindChallenge(PD.CurrentChallenge);
  return row && !row->Won(PD) ? row : nullptr;
}

void ChallengeMain::BossKilled(int stage) {
  const ChallengeRow* row = Unwon();
  if (row && row->bossFrom != 0 && stage >= row->bossFrom) WinChallenge(row->code);
}

void ChallengeMain::TryToWin() {
  const ChallengeRow* row = Unwon();
  const auto isReached = [this](ChallengeRow::Stage goal) {
    return goal.area == PD.CurrentArea && PD.CurrentStage >= goal.stage;
  };
  if (row && std::ranges::any_of(row->goals, isReached)) WinChallenge(row->code);
}

// The end

void ChallengeMain::WinChallenge(int code) {
  const ChallengeRow* row = FindChallenge(code);
  if (!row || !row->prize.done) return;
  GM.ACM->TotalChallengeDone(1);
  End();
  // Tested before ChallengeBaseReward sets permaDone. Ascend leaves that flag alone, so the souls
  // are paid once and not again after an ascension.
  if (PD.*row->prize.permaDone == 0) GM.SOM->Grant(row->prize.souls);
  ChallengeBaseReward(*row, false);
  GM.RecomputeNow();
  won = code;
}

void ChallengeMain::ChallengeBaseReward(const ChallengeRow& row, bool restart) {
  PD.*row.prize.done = PD.*row.prize.permaDone = 1;
  PD.RewardTalentPoints += row.prize.talentPoints;
  if (!restart) PD.ChallengeReincarnationPointBD += row.prize.reincarnationPoints;
  PD.ChallengeWormsBonus += row.prize.worms;
  // Each worm of the prize counts five at once: a prize of 2 adds 10 to both sums, besides raising
  // the bonus by 2.
  PD.CurrentWormBD += 5 * row.prize.worms;
  PD.TotalWormBD += 5 * row.prize.worms;
  GM.BOF->WormQtyCalc();
  GM.BAT->CalculateCurrentTalentPoints();
  GM.RCM->CalculateCurrentReincarnationPoint();
  row.feeds(GM);
}

void ChallengeMain::GiveUpChallenge() {
  if (!Running()) return;
  End();
  GM.RecomputeNow();
}

void ChallengeMain::End() {
  ApplyBegoneArea();
  GM.BDU->SkullPage3();
  PD.CurrentChallenge = 0;
  if (!GM.WAP->Playing()) GM.OCF->CloseAll();  // that would end his game
}

// The areas that the challenge began without come back, as far as labor begone has come.
void ChallengeMain::ApplyBegoneArea() {
  for (int difficulty = 1; difficulty <= 4; ++difficulty) {
    const Difficulty& row = difficulties[difficulty - 1];
    // Covers the areas below the start but stops at lastArea: a start at 11 covers 1 to 10. The
    // larger stage is kept, so progress beyond row.stages isn't lost.
    for (int area = 1; area < std::min(Challenge::StartArea(PD, difficulty), lastArea + 1); ++area) {
      (PD.*row.progress)[area] = std::max((PD.*row.progress)[area], row.stages);
      (PD.*row.clear)[area] = 1;
    }
  }
  GM.BPT->CurrentProgress();
}

void ChallengeMain::Ascend(bool restart) {
  PD.CurrentChallenge = 0;
  PD.TimeInCurrentChallenge = PD.ChallengeWormsBonus = 0;
  // A true ascension begins with 5 points, a restart with none.
  PD.ChallengeReincarnationPointBD = restart ? 0 : 5;
  for (const auto record : Challenge::laborAreas) PD.*record = 1;
  for (const ChallengeRow& row : challenges) {
    // ChallengeUnlocked is left alone here and in the similar test of WinChallengeOnAscension,
    // while the other flags have to be earned or given again.
    if (row.unlock.flag != &PlayerData::ChallengeUnlocked) PD.*row.unlock.flag = 0;
    if (row.prize.done) PD.*row.prize.done = 0;
    if (row.level) PD.*row.level = 0;
  }
}

// Only the challenge that is running pays souls, as it would at its goal.
void ChallengeMain::WinChallengeOnAscension(bool restart) {
  for (const ChallengeRow& row : challenges) {
    if (row.unlock.givenAt != 0 && PD.AscensionCount >= row.unlock.givenAt) PD.*row.unlock.flag = 1;
    // The code doubles as the number of ascensions that give the prize, so a challenge with code 7
    // is given from 7 on. Rows without a prize and those already won are passed over.
    if (!row.prize.done || row.Won(PD) || PD.AscensionCount < row.code) continue;
    if (row.unlock.flag != &PlayerData::ChallengeUnlocked) PD.*row.unlock.flag = 1;
    // After Ascend none is running, so this pays souls just when the ascension came without a
    // reset.
    row.code == PD.CurrentChallenge ? WinChallenge(row.code) : ChallengeBaseReward(row, restart);
  }
  GM.ACM->DifferentChallengesDone(std::ranges::count_if(challenges, [this](const ChallengeRow& row) {
    return row.prize.permaDone && PD.*row.prize.permaDone > 0;
  }));
}
