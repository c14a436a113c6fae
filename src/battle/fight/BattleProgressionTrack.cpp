#include "BattleProgressionTrack.h"

#include "Achievements.h"
#include "Areas.h"
#include "BonusesFunction.h"
#include "ChallengeMain.h"
#include "OfflineMath.h"
#include "OfflineMobStats.h"
#include "PlayerStats.h"
#include "ShowUnlock.h"
#include "SoulMain.h"
#include "Tutorial.h"

namespace {

constexpr int reached = 50;  // a stage from which an area counts as reached
constexpr int halfWay = 25;

// By difficulty: the best area of the challenges 101 to 104.
constexpr int32_t PlayerData::*laborAreas[] = {
    &PlayerData::ChallengeStartingArea, &PlayerData::ChallengeMediumArea, &PlayerData::ChallengeHardArea,
    &PlayerData::ChallengeEternalArea};

// The rewards of the challenges 105 to 110, and what they feed.
struct Path {
  int32_t PlayerData::*level;
  std::array<void (BonusesFunction::*)(), 2> feeds;
};
const Path paths[] = {
    {&PlayerData::PathLarvaResidueBonus,
     {&BonusesFunction::LarvaQtyCalc, &BonusesFunction::ResidueBonusCalc}},
    {&PlayerData::PathWormPoopBonus, {&BonusesFunction::WormQtyCalc, &BonusesFunction::PoopBonusCalc}},
    {&PlayerData::PathMilkBrewingBonus, {&BonusesFunction::MilkBonusCalc, &BonusesFunction::BrewExpCalc}},
    {&PlayerData::PathDediradiUpgradeBonus, {&BonusesFunction::DediradiUpgradeBonus}},
    {&PlayerData::PathSkullsUpgradeBonus, {&BonusesFunction::SkullsUpgradeBonus}},
    {&PlayerData::PathDropItemRatingBonus, {&BonusesFunction::ItemRatingBonusCalc}},
};

// What reaching an area opens, once it has been reached with this many ascensions.
struct Opening {
  int area;
  int ascensions;
  std::initializer_list<int32_t PlayerData::*> opened;
};
const Opening openings[] = {
    {8, 0, {&PlayerData::ChallengePath1Unlock}},
    {11,
     0,
     {&PlayerData::ChallengeUnlocked, &PlayerData::Challenge2Unlock, &PlayerData::Challenge3Unlock,
      &PlayerData::Challenge4Unlock}},
    {15, 0, {&PlayerData::Challenge5Unlock, &PlayerData::Challenge6Unlock}},
    {17, 0, {&PlayerData::MediumUnlocked, &PlayerData::ChallengePath2Unlock}},
    {18, 0, {&PlayerData::Challenge7Unlock}},
    {20, 0, {&PlayerData::ChallengePath5to10Unlock}},
    {24, 0, {&PlayerData::Challenge8Unlock}},
    {30, 2, {&PlayerData::Challenge9Unlock}},
    {30, 7, {&PlayerData::ChallengePath3Unlock, &PlayerData::HardUnlocked}},
    {35, 5, {&PlayerData::Challenge10Unlock}},
};

struct SoulGoods {
  int area;
  int32_t PlayerData::*unlocked;
};
const SoulGoods soulGoods[] = {{4, &PlayerData::Area5SoulUnlock},
                               {14, &PlayerData::Area18SoulUnlock},
                               {20, &PlayerData::Area20SoulUnlock}};

// The stage that wins a challenge. The second is won by its boss.
struct Goal {
  int challenge;
  int32_t PlayerData::*done;
  int area;
  int stage;
};
const Goal goals[] = {
    {1, &PlayerData::Challenge1Done, 10, 50},   {3, &PlayerData::Challenge3Done, 10, 50},
    {4, &PlayerData::Challenge4Done, 11, 25},   {5, &PlayerData::Challenge5Done, 10, 30},
    {6, &PlayerData::Challenge6Done, 10, 30},   {7, &PlayerData::Challenge7Done, 9, 35},
    {7, &PlayerData::Challenge7Done, 10, 10},   {7, &PlayerData::Challenge7Done, 11, 10},
    {8, &PlayerData::Challenge8Done, 11, 50},   {9, &PlayerData::Challenge9Done, 13, 50},
    {10, &PlayerData::Challenge10Done, 14, 50},
};

}  // namespace

void BattleProgressionTrack::CurrentProgression() {
  if (PD.portalActive || PD.CurrentArea == OfflineMobStats::Portal) return;
  if (PD.CurrentStage >= reached) {
    PD.BestArea = std::max(PD.BestArea, PD.CurrentArea);
    PD.AscensionBestArea = std::max(PD.AscensionBestArea, PD.CurrentArea);
  }
  if (PD.CurrentStage == halfWay) {
    LaborRecords();
    ClassPaths();
  }
  StageRecords();
  FirstHints();
  AllEvent();
  TryToWin();
  GM.SHU->CurrentUnlock();
}

// What is reached on one difficulty counts for the easier ones, too.
void BattleProgressionTrack::LaborRecords() {
  const int difficulty = PD.CurrentChallenge - 101;
  if (PD.SoulAutoLaborChallenge != 0 || difficulty < 0 || difficulty > 3) return;
  if (PD.*laborAreas[difficulty] >= PD.CurrentArea) return;
  for (int easier = 0; easier <= difficulty; ++easier)
    PD.*laborAreas[easier] = std::max(PD.*laborAreas[easier], PD.CurrentArea);
}

void BattleProgressionTrack::ClassPaths() {
  const auto raise = [this](const Path& path, int level) {
    PD.*path.level = level;
    for (const auto calc : path.feeds)
      if (calc) (GM.BOF->*calc)();
    if (path.level == &PlayerData::PathDropItemRatingBonus) GM.PS->PlayerLCK(true);
  };

  if (PD.AscensionCount > 2 || PD.GameMode == 1) {  // all paths at once, in any challenge or none
    const int level = PD.CurrentArea - 18;
    if (PD.ChallengePath5to10Unlock == 1 && PD.PathDropItemRatingBonus < level)
      for (const Path& path : paths) raise(path, level);
  } else if (PD.CurrentChallenge >= 105 && PD.CurrentChallenge <= 110) {
    const Path& path = paths[PD.CurrentChallenge - 105];
    const int level = PD.CurrentArea - 9;
    if (PD.*path.level < level) raise(path, level);
  }
}

void BattleProgressionTrack::StageRecords() {
  for (int difficulty = 0; difficulty < PD.CurrentDifficulty; ++difficulty) {
    const Difficulty& row = difficulties[difficulty];
    int& best = (PD.*row.progress)[PD.CurrentArea];
    best = std::max(best, std::min(PD.CurrentStage, row.stages));
  }
  CurrentProgress();
}

void BattleProgressionTrack::CurrentProgress() {
  PD.BestProgress = 0;
  for (int area = 1; area <= lastArea; ++area) PD.BestProgress += BestStage(PD, area);
}

void BattleProgressionTrack::AreaCleared() {
  if (PD.CurrentArea < 1 || PD.CurrentArea > lastArea) return;
  if (PD.CurrentDifficulty < 1 || PD.CurrentDifficulty > 4) return;
  (PD.*difficulties[PD.CurrentDifficulty - 1].clear)[PD.CurrentArea] = 1;
}

void BattleProgressionTrack::FirstHints() {
  struct Hint {
    int area, stage, tutorialPart;
  };
  for (const Hint& hint : {Hint{1, 60, 5}, {2, 25, 12}, {4, 50, 6}, {8, 50, 7}})
    if (PD.AreaEasyProgress[hint.area] >= hint.stage) GM.TUT->FirstHint(hint.tutorialPart);
}

void BattleProgressionTrack::AllEvent() {
  if (PD.CurrentStage < reached) return;
  if (PD.CurrentArea == 4 && PD.WormClaimed == 0) FirstWorms();
  if (PD.CurrentArea == 14 && PD.CowFactoryUnlock == 0) {
    PD.CowFactoryUnlock = 1;
    PD.CurrentCowDouble += 1;
  }
  for (const SoulGoods& goods : soulGoods)
    if (goods.area == PD.CurrentArea && PD.*goods.unlocked == 0) GM.SOM->NewGoods(goods.unlocked);
  for (const Opening& opening : openings)
    if (opening.area == PD.CurrentArea && PD.AscensionCount >= opening.ascensions)
      for (const auto opened : opening.opened) PD.*opened = 1;
}

// They come with the poop that they have made.
void BattleProgressionTrack::FirstWorms() {
  constexpr int worms = 5;
  PD.WormClaimed = 1;
  const bool first = PD.TotalWormBD == 0;
  PD.CurrentWormBD += worms;
  PD.TotalWormBD += worms;
  if (first) {
    const LargeNumber poop = Round(PD.CurrentWormBD * PD.PoopBonusesBD * 20);
    PD.CurrentWormPoopBD += poop;
    PD.TotalWormPoopBD += poop;
    GM.ACM->TotalWormPoopCount(poop);
  }
  GM.ACM->TotalWormCount(worms);
}

void BattleProgressionTrack::TryToWin() {
  for (const Goal& goal : goals) {
    if (goal.challenge != PD.CurrentChallenge || goal.area != PD.CurrentArea) continue;
    if (PD.*goal.done != 0 || PD.CurrentStage < goal.stage || challengeWonOffline != 0) continue;
    if (GM.OFM->DoingOfflineMath == 1) {
      challengeWonOffline = goal.challenge;
      Invoke(&BattleProgressionTrack::WonChallengeOffline, 2, 2);
    } else {
      GM.CHAM->WinChallenge(goal.challenge);
    }
  }
}

void BattleProgressionTrack::WonChallengeOffline() {
  if (GM.OFM->DoingOfflineMath != 0) return;
  CancelInvoke(&BattleProgressionTrack::WonChallengeOffline);
  // The player may have left the challenge since.
  if (challengeWonOffline == PD.CurrentChallenge) GM.CHAM->WinChallenge(challengeWonOffline);
  challengeWonOffline = 0;
}

void BattleProgressionTrack::TryToAutoLabor() {
  if (PD.portalActive || PD.SoulAutoLaborChallenge == 0) return;
  GM.PS->PlayerAttack(true);
  const int estimate = PD.GameMode >= 1 && PD.AscensionCount <= 4 ? 10 : 100;
  const LargeNumber hit =
      GM.PS->RuzozaBaseAtk * (1 + (PD.PlayerCritDmgBD - 1) * PD.PlayerFinalCritChanceBD * 0.01) * estimate;

  const bool open[] = {true, PD.MediumUnlocked != 0, PD.HardUnlocked != 0 || PD.EternalUnlocked != 0,
                       PD.EternalUnlocked != 0};
  for (int difficulty = 0; difficulty < 4 && open[difficulty]; ++difficulty) {
    int& record = PD.*laborAreas[difficulty];
    const int next = std::min(record + 1, lastArea);
    const LargeNumber health = GM.OMS->MonsterStats(next, reached, difficulty + 1).EnemyMHP * 10;
    if (PD.CurrentArea >= next && hit > health * (100 + health)) record = next;
  }
}
