/*
 * Turns what a farmer reached in one life into experience, levels and spendable points, and clears
 * them again at the later resets. BankExp adds the life's experience, ReincarnationLevelUp trades
 * it for levels, and CalculateCurrentReincarnationPoint derives the points from those.
 * CalcNextReinc runs the same sums on copies, for the windows. The lasting figures are in PD; the
 * fields here serve the preview and the choice of class.
 */
#include "ReincarnationMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "AscendMain.h"
#include "AscensionMilestones.h"
#include "BonusesFunction.h"
#include "Classes.h"
#include "LevelCost.h"
#include "OpenCloseFeature.h"
#include "PortalShop.h"
#include "ReincarnationShop.h"
#include "SeasonMain.h"

// Experience, level and points.

namespace {

constexpr size_t livesKept = 15;

LevelCost CostOfLevels(const GameManager& GM) {
  return {GM.PD, GM.POSH->boniList[PortalShop::ReincEXPReduction]};
}

}  // namespace

ReincarnationMain::ReincarnationMain(GameManager& gm) : Manager(gm) {
  for (int number = 1; number <= classCount; ++number) Classes << new ClassChoice(number, *this, PD);
}

void ReincarnationMain::Prepare() {
  ClassSelected = 0;
  ReincSpecialCondition = false;
  birth.clear();
}

ReincarnationMain::Factors ReincarnationMain::LifeFactors() const {
  const double level = PD.CurrentLevel;
  const double confections = PD.ConfectionTotalLevel / 5'000'000;
  // Up to level 1000 the exponent grows; beyond it, level / 2000 + 0.5 takes over, which is 1 at
  // level 1000 and 1.5 at 2000. With 20,000,000 confection levels the quotient is 4, half its log2
  // plus 1 is 2, and the factor 3. The test above zero keeps log2 and the clamp's upper bound
  // valid.
  return {
      .level =
          Pow(1.001, Min(1000, level)) * level * Max(1, Log(level, 5) - 2) * Max(1, level / 2000 - 0.5 + 1),
      .progress = 1 + PD.BestProgress / 5000.0,
      .confections = confections > 0 ? 1 + std::clamp(0.5 * std::log2(confections) + 1, 0.0, confections) : 1,
  };
}

// Reads TimerReincBonuses as it stands, so BankExp and CalcNextReinc call
// TimerReincarnationBonusCalc first. Once Ascend has set it to 0, the gain is 0 until it is worked
// out again.
LargeNumber ReincarnationMain::ReincarnationExpGained() const {
  const auto [level, progress, confections] = LifeFactors();
  return level * progress * confections * PD.TimerReincBonuses * PD.ReincarnationBonusesBD;
}

LargeNumber ReincarnationMain::ReincarnationExpRequiredToLevel(double level) const {
  return CostOfLevels(GM)(level);
}

void ReincarnationMain::ReincarnationExpRequiredToLevel() {
  PD.ReincarnationExpRequiredBD = ReincarnationExpRequiredToLevel(PD.ReincarnationLevel);
}

void ReincarnationMain::BankExp() {
  GM.BOF->TimerReincarnationBonusCalc();
  PD.ReincarnationCurrentExpBD += ReincarnationExpGained();
}

void ReincarnationMain::ReincarnationLevelUp(bool isRecorded) {
  if (!(PD.ReincarnationCurrentExpBD >= 0)) {
    PD.ReincarnationCurrentExpBD = 0;
    qCritical("Negative Reinc Exp");
  }
  // Changes level and experience in place and leaves the price of the next level in
  // ReincarnationExpRequiredBD.
  Algorithm::DoApproxLevelUp(PD.ReincarnationLevel, PD.ReincarnationCurrentExpBD,
                             PD.ReincarnationExpRequiredBD, CostOfLevels(GM));
  if (isRecorded) {
    lastLife.ReincarnationCount = PD.ReincarnationCount;
    lastLife.ReincarnationLevel = PD.ReincarnationLevel;
    PD.ReincarnationTime.push_back(lastLife);
    // One entry is added per call, so dropping the oldest is enough to hold the limit.
    if (PD.ReincarnationTime.size() > livesKept) PD.ReincarnationTime.erase(PD.ReincarnationTime.begin());
  }
  CalculateCurrentReincarnationPoint();
  GM.ACM->TotalReincarnationLevel();
  GM.ASM->AscensionNoReset();
  if (InLeague(PD)) GM.SEMA->CurrentRewardMilestone();
}

LargeNumber ReincarnationMain::BasePoints(double level) const {
  if (level < PD.LastAscensionReincarnationLevel) return 0;
  // At level 62, with a last level of 0, 3 challenge points, 1 ascension and 4 points from it,
  // this is 62 / 5 + 3 = 15.4, then 15.4 * 2 + 4 = 34.8, so 34. Rounding comes last, so parts of
  // five levels count.
  const LargeNumber earned =
      (level - PD.LastAscensionReincarnationLevel) / 5 + PD.ChallengeReincarnationPointBD;
  return Floor(earned * (PD.AscensionCount + 1) + PD.ReincPointFromAscension);
}

void ReincarnationMain::CalculateCurrentReincarnationPoint() {
  const LargeNumber base = BasePoints(PD.ReincarnationLevel);
  PD.ReincarnationPointBaseTotalBD = base;
  PD.ReincarnationPointBonusBD = Floor(base * PD.ReincPtsBonusesBD - base);
  // The best bonus is kept, so one that falls later takes no points back: base 34 with a bonus of
  // 17 now and 20 before still totals 54.
  PD.ReincarnationPointBonusHighestBD =
      Max(PD.ReincarnationPointBonusHighestBD, PD.ReincarnationPointBonusBD);
  PD.ReincarnationPointHighestBD = base + PD.ReincarnationPointBonusBD;
  PD.ReincarnationPointTotalBD =
      Max(PD.ReincarnationPointTotalBD, base + PD.ReincarnationPointBonusHighestBD);
  // Worked out anew at each call, so whoever spends must raise ReincarnationPointInvestedBD too,
  // or the points come back.
  PD.ReincarnationPointCurrentBD = PD.ReincarnationPointTotalBD +
                                   PD.ReincarnationPointLastAscensionLeftoverBD +
                                   PD.ReincarnationPointExpeditionBD - PD.ReincarnationPointInvestedBD;
  GM.RCS->TryToBuyReincarnationPage3();
}

// The preview

void ReincarnationMain::Frame(float seconds) {
  if (!GM.OCF->IsOpen("Reincarnation") && !GM.OCF->IsOpen("ReincarnationShop")) return;
  sincePreview += seconds;
  if (sincePreview >= 1) CalcNextReinc();
}

void ReincarnationMain::CalcNextReinc() {
  sincePreview = 0;
  GM.BOF->TimerReincarnationBonusCalc();
  NextReincLvl = PD.ReincarnationLevel;
  LargeNumber exp = PD.ReincarnationCurrentExpBD + ReincarnationExpGained(), needed;
  Algorithm::DoApproxLevelUp(NextReincLvl, exp, needed, CostOfLevels(GM));
  nextExpShare = needed > 0 ? ToDouble(Min(1, exp / needed)) : 0;
}

// The later resets

void ReincarnationMain::ClearPoints() {
  PD.ReincarnationPointBaseTotalBD = PD.ReincarnationPointBonusBD = PD.ReincarnationPointBonusHighestBD = 0;
  PD.ReincarnationPointHighestBD = PD.ReincarnationPointTotalBD = PD.ReincarnationPointInvestedBD = 0;
  PD.ReincarnationPointCurrentBD = PD.ReincarnationPointExpeditionBD = 0;
}

void ReincarnationMain::Ascend(bool restart) {
  const bool pointsStay = restart || PD.AscensionCount >= pointsStayAt;
  // Must precede ClearPoints, which sets the current points to 0.
  PD.ReincarnationPointLastAscensionLeftoverBD = pointsStay ? PD.ReincarnationPointCurrentBD : 0;
  ClearPoints();
  if (restart) PD.ReincPointFromAscension = 0;  // they are among those that stay
  // A restart sets the mark below which BasePoints gives nothing, so it must read the level before
  // that becomes 0.
  PD.LastAscensionReincarnationLevel =
      restart ? Max(PD.LastAscensionReincarnationLevel, PD.ReincarnationLevel) : 0;
  PD.ReincarnationCount = PD.ReincarnationLevel = 0;
  PD.ReincarnationCurrentExpBD = 0;
  PD.TimerReincBonuses = PD.CurrentReincarnationTimer = 0;
  PD.ReincarnationTime.clear();

  for (int number = 1; number <= classCount; ++number) {
    const FarmerClass& row = ClassOf(number);
    PD.*row.level = PD.*row.highest = 1;
    PD.*row.expBonus = 0;
  }
  PD.CurrentDifficulty = PD.DayPassed = ClassSelected = 1;
  ReincSpecialCondition = true;
  StartIn(1, 1);
  BeginLife();
  ForgetEarnings();
}

// Also drops what Ascend may have carried over: the leftover points and the level mark.
void ReincarnationMain::Transcend() {
  ClearPoints();
  PD.LastAscensionReincarnationLevel = PD.ReincPointFromAscension = 0;
  PD.ReincarnationPointLastAscensionLeftoverBD = PD.ChallengeReincarnationPointBD = 0;
}
