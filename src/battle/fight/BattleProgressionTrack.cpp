/*
 * Keeps the lasting records of the battle: best stage and clear flag by area and difficulty, best
 * areas, unlocked difficulties and one-time rewards. A new stage, announced by EnemySpawn, enters
 * at CurrentProgression, which writes the records before the hints and events run. Ascensions go
 * through GiveWorlds, which fills in the areas they keep. BestProgress is a sum over the same
 * tables and is built anew whenever they have been rewritten here.
 */
#include "BattleProgressionTrack.h"

#include "Achievements.h"
#include "Areas.h"
#include "ChallengeMain.h"
#include "ChallengeRules.h"
#include "OfflineMobStats.h"
#include "PlayerStats.h"
#include "ShowUnlock.h"
#include "SoulMain.h"
#include "Tutorial.h"
#include "TutorialParts.h"

namespace {

constexpr int reached = 50;  // a stage from which an area counts as reached

struct SoulGoods {
  int area;
  int32_t PlayerData::*unlocked;
};
const SoulGoods soulGoods[] = {{4, &PlayerData::Area5SoulUnlock},
                               {14, &PlayerData::Area18SoulUnlock},
                               {20, &PlayerData::Area20SoulUnlock}};

// Also on the way in and out.
bool InPortal(const PlayerData& PD) {
  // GoTo in BattleMap changes portalActive before the rest of a move, so the flag and the area
  // number can disagree for a while. Either one counts, because the portal's 1000 is no index for
  // the record arrays.
  return PD.portalActive || PD.CurrentArea == OfflineMobStats::Portal;
}

}  // namespace

void BattleProgressionTrack::CurrentProgression() {
  if (InPortal(PD)) return;
  if (PD.CurrentStage >= reached) {
    PD.BestArea = std::max(PD.BestArea, PD.CurrentArea);
    PD.AscensionBestArea = std::max(PD.AscensionBestArea, PD.CurrentArea);
  }
  StageRecords();
  FirstHints();
  AllEvent();
  GM.CHAM->StageReached();
  GM.SHU->CurrentUnlock();
}

void BattleProgressionTrack::StageRecords() {
  // A stage counts for the current difficulty and all easier ones, up to the stage count of that
  // row: on difficulty 3, rows 0, 1 and 2 are raised. The std::max keeps a replay of early stages
  // from lowering a record.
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
  // The portal's 1000 ends here. The two checks keep the indexes below in range: difficulty 1 to 4
  // becomes row 0 to 3.
  if (PD.CurrentArea < 1 || PD.CurrentArea > lastArea) return;
  if (PD.CurrentDifficulty < 1 || PD.CurrentDifficulty > 4) return;
  (PD.*difficulties[PD.CurrentDifficulty - 1].clear)[PD.CurrentArea] = 1;
}

void BattleProgressionTrack::FirstHints() {
  using enum TutorialParts::Part;
  struct Hint {
    int area, stage, tutorialPart;
  };
  for (const Hint& hint : {Hint{1, 60, Map}, {2, 25, Coupon}, {4, 50, Worms}, {8, 50, Reincarnation}})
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
  if (PD.CurrentArea == 17) PD.MediumUnlocked = 1;
  if (PD.CurrentArea == 30 && PD.AscensionCount >= 7) PD.HardUnlocked = 1;
}

// They come with the poop that they have made.
void BattleProgressionTrack::FirstWorms() {
  constexpr int worms = 5;
  PD.WormClaimed = 1;
  // Must be read before the total grows, or it would be false and the poop left out.
  const bool first = PD.TotalWormBD == 0;
  PD.CurrentWormBD += worms;
  PD.TotalWormBD += worms;
  if (first) {
    // CurrentWormBD holds the new worms by now: 5 worms with a PoopBonusesBD of 1 give 5 × 1 × 20
    // = 100.
    const LargeNumber poop = Round(PD.CurrentWormBD * PD.PoopBonusesBD * 20);
    PD.CurrentWormPoopBD += poop;
    PD.TotalWormPoopBD += poop;
    GM.ACM->TotalWormPoopCount(poop);
  }
  GM.ACM->TotalWormCount(worms);
}

void BattleProgressionTrack::TryToAutoLabor() {
  if (InPortal(PD) || PD.SoulAutoLaborChallenge == 0) return;
  GM.PS->PlayerAttack(true);
  const int estimate = InLeague(PD) && PD.AscensionCount <= 4 ? 10 : 100;
  // The average hit with criticals weighed in, times the estimate: critical damage 3 at a chance
  // of 50 gives 1 + 2 × 0.5 = 2 times the base attack.
  const LargeNumber hit =
      GM.PS->RuzozaBaseAtk * (1 + (PD.PlayerCritDmgBD - 1) * PD.PlayerFinalCritChanceBD * 0.01) * estimate;

  // The loop below stops at the first closed difficulty, so the later ones wait for it.
  const bool open[] = {true, PD.MediumUnlocked != 0, PD.HardUnlocked != 0 || PD.EternalUnlocked != 0,
                       PD.EternalUnlocked != 0};
  for (int difficulty = 0; difficulty < 4 && open[difficulty]; ++difficulty) {
    int& record = PD.*Challenge::laborAreas[difficulty];
    const int next = std::min(record + 1, lastArea);
    const LargeNumber health = GM.OMS->MonsterStats(next, reached, difficulty + 1).EnemyMHP * 10;
    // A record grows by at most one area a call. An EnemyMHP of 100 makes health 1000, which takes
    // a hit above 1000 × 1100 = 1.1 million. At lastArea next equals the record and nothing
    // changes.
    if (PD.CurrentArea >= next && hit > health * (100 + health)) record = next;
  }
}

void BattleProgressionTrack::Ascend() {
  PD.AscensionBestArea = FirstAreaLost(PD.AscensionCount);
  // Wipes everything from the first lost area on. GiveWorlds has to follow, since it sums up
  // BestProgress from what is left.
  for (const Difficulty& row : difficulties)
    for (int area = PD.AscensionBestArea; area < std::ssize(PD.*row.progress); ++area)
      (PD.*row.progress)[area] = (PD.*row.clear)[area] = 0;
  GiveWorlds();
  // Assigned, not just raised, so a count below the limit closes the difficulty again: with 8
  // ascensions Hard waits for area 30 in AllEvent.
  PD.MediumUnlocked = PD.AscensionCount >= 5;
  PD.HardUnlocked = PD.AscensionCount >= 9;
}

void BattleProgressionTrack::AscendWithoutReset() {
  GiveWorlds();
  if (PD.AscensionCount >= 5) PD.MediumUnlocked = 1;
  if (PD.AscensionCount >= 7) PD.HardUnlocked = 1;
}

// The worlds that the ascensions keep are beaten, whether the farmer has been there or not.
void BattleProgressionTrack::GiveWorlds() {
  const int lastGiven = FirstAreaLost(PD.AscensionCount) - 1;
  // Easy and Medium are given at any ascension count, Hard from 8 ascensions, Eternal after the
  // first Transcendence.
  const bool maxed[] = {true, true, PD.AscensionCount >= 8, PD.Transcendence >= 1};
  for (int difficulty = 0; difficulty < 4; ++difficulty) {
    const Difficulty& row = difficulties[difficulty];
    for (int area = 1; maxed[difficulty] && area <= lastGiven; ++area) {
      (PD.*row.progress)[area] = row.stages;
      (PD.*row.clear)[area] = 1;
    }
  }
  // BestArea is raised but not lowered, so it outlives an ascension, unlike AscensionBestArea.
  PD.BestArea = std::max(PD.BestArea, lastGiven);
  CurrentProgress();
}
