// The farm's own prestige: a run's healthy potatoes become fries.
#include <algorithm>
#include <numeric>

#include "Achievements.h"
#include "BonusesFunction.h"
#include "FarmTexts.h"
#include "FarmingMain.h"
#include "FarmingShop.h"
#include "Form.h"
#include "GrasshopperMain.h"
#include "Steps.h"

namespace {

// Beyond the range of a double, so it is given as a mantissa and an exponent.
constexpr LargeNumber softCap{1, 600};
constexpr double softCapWarning = 1e300;
constexpr double shortestRun = 1800;

}  // namespace

// Works from the digits of the run's potatoes. At exactly 1e16 that is 0.25 * 20 * 1 = 5 fries
// before the bonuses and the shop's exponent.
LargeNumber FarmingMain::FriesBeforeSoftCap() const {
  if (PD.HealthyPotatoTotal < potatoesForFries) return 0;
  const double digits = Log10(PD.HealthyPotatoTotal);
  // The second factor falls from 20 at 16 digits to 5 at 31 and then stays. Without the Min it
  // would reach 0 at 36 digits and turn the fries negative after that.
  const LargeNumber fries = (digits - 15.75) * (36 - Min(digits, 31.0)) * Pow(BD(1.15), digits - 16) *
                            PD.FrenchFriesBonus * PD.TimerFriesPrestigeBonuses;
  return Round(Pow(fries, GM.FAMS->Exponent(FarmingShop::Fries)));
}

LargeNumber FarmingMain::FriesOnReset() const {
  const LargeNumber fries = FriesBeforeSoftCap();
  if (!(fries > softCap)) return fries;
  // The part beyond the cap counts with the power of 0.35: 1e700 fries are 1e100 times the cap and
  // become 1e635, before the bonus.
  const LargeNumber capped = softCap * Pow(Max(1, fries / softCap), 0.35) * PD.FrenchFriesSCBonus;
  // A time bonus below 1 cuts deeper here, as an exponent: at 0.5, 1e640 fries become 1e320.
  return PD.TimerFriesPrestigeBonuses < 1 ? Pow(capped, PD.TimerFriesPrestigeBonuses) : capped;
}

bool FarmingMain::CanPrestige() const {
  return Round(FriesOnReset()) > 0 && !RunTooShort();
}

bool FarmingMain::RunTooShort() const {
  return PD.TimePassedFarming < shortestRun;
}

void FarmingMain::ClickFriesPrestigeButton() {
  if (PD.FriesUnlocked < 1) return TellOfLock(potatoesForFries);
  prestigePopup = true;
  guide->Followed(FarmTutorial::OpenPrestige);
}

void FarmingMain::PrestigeToGetFries() {
  if (!CanPrestige()) return;
  // Read before anything is reset, since the fries are worked out from the potato total that is
  // set to 0 below.
  const LargeNumber fries = FriesOnReset();
  ++PD.FarmingPrestigeDone;
  PlantID = 0;
  PD.TimePassedFarming = 0;
  PD.FrenchFriesCurrent += fries;
  PD.FrenchFriesTotal += fries;
  GM.ACM->FrenchFriesEarned(fries);

  PD.HealthyPotatoCurrent = PD.HealthyPotatoTotal = 0;
  PD.FarmingShopPlantTotalProduction = PD.FarmingShopPlantGrowingSpeed = PD.FarmingShopPlantRankExpEarned = 0;
  GM.BOF->HealthyPotatoBonusCalc();

  for (int plot = 0; plot < plotCount; ++plot) {
    // The plot loses its crop in either case; the shop's upgrade for it merely keeps it open.
    ResetPlot(PD.PlotSetup[plot]);
    if (PD.FarmingShopFriesKeepPlot[plot] == 0) SetOpen(PD.PlotSetup[plot], false);
  }
  for (int plant = 0; plant < plantCount; ++plant) {
    // Must come before Reset, which clears the harvests that pay for the improvements.
    if (PD.FarmingShopAutoBuyImprovementOnPrestige > 0) BuyImprovements(plant);
    Plant(GM, plant).Reset();
  }
  GM.FAMS->RecomputePlantBonuses();

  GM.GHLM->CheckUnlockCondition();
  if (PD.FrenchFriesTotal >= friesForGrasshoppers) GM.GHLM->CalcNextGrasshopper();
  // Started after the potatoes are gone, so that the first reading belongs to the new run.
  StartFriesPerSecond();
  ShowField();
  RefreshUnlockStates();
}

// For as long as the run's harvests pay for them.
void FarmingMain::BuyImprovements(int plant) {
  int32_t& level = PD.FarmingShopPlantImprovement[plant];
  level = std::max(level, 0);  // a damaged save would buy for ages
  LargeNumber harvests = PD.PlantCollection[plant].ManuallyCreated;
  // Spends a copy, as Reset clears the real count anyway. From level 0, 75 harvests pay 10, 20 and
  // 40; the 5 left do not cover the next 80.
  while (level < Plant::MaxImprovement && harvests >= Plant::ImprovementCost(level))
    harvests -= Plant::ImprovementCost(level++);
}

void FarmingMain::StartFriesPerSecond() {
  // The old sampler has to end first, or two of them would write FriesPerSecond in turn.
  GM.Stop(sampler);
  FriesPerSecond = 0;
  GM.BOF->TimerFriesPrestigeBonusCalc();
  sampler = GM.Run(CalcFriesPerSecond());
}

// Takes a reading each second and averages the last five gains in a ring. It has no end of its
// own; StartFriesPerSecond stops it.
Routine FarmingMain::CalcFriesPerSecond() {
  constexpr int kept = 5;
  std::array<LargeNumber, kept> gains;
  LargeNumber previous = FriesOnReset();
  for (int taken = 1;; ++taken) {
    co_await Seconds{1};
    GM.BOF->TimerFriesPrestigeBonusCalc();
    const LargeNumber now = FriesOnReset();
    // The exchange hands back the last reading while storing the new one, so the slot gets the
    // gain of one second.
    gains[taken % kept] = now - std::exchange(previous, now);
    FriesPerSecond = std::accumulate(gains.begin(), gains.end(), BD(0)) / std::min(taken, kept);
  }
}

QStringList FarmingMain::FriesPrestigePopupText() const {
  const auto potatoBonus = [&](LargeNumber fries) -> QString {
    const double bought = Steps::FarmingShopFriesHealthyBonus.Percent() * PD.FarmingShopFriesHealthyBonus;
    return Form::Percent(fries * (bought + 100 * Steps::friesBase) *
                         GM.GHLM->GetBonus(Contagion::FriesShare));
  };
  const LargeNumber fries = FriesOnReset(), total = PD.FrenchFriesTotal;
  // Follows FriesOnReset: past the soft cap a time bonus below 1 is an exponent, so it is shown
  // with ^ instead of x.
  const bool timeIsExponent = FriesBeforeSoftCap() >= softCap && PD.TimerFriesPrestigeBonuses < 1;
  const QString timeBonus =
      (timeIsExponent ? '^' : 'x') + Form::Numb(PD.TimerFriesPrestigeBonuses, Form::fine);
  const bool nearsCap = total >= softCapWarning || fries >= softCapWarning;
  return {Text("FarmingMain.FriesRunTime", Farm::PlotTimeleft(PD.TimePassedFarming), timeBonus),
          Text("FarmingMain.FriesMadeInAll", Form::Numb(total), potatoBonus(total)),
          Text("FarmingMain.FriesOnPrestige", Form::Numb(fries), potatoBonus(fries)),
          Text("FarmingMain.FriesPerSecond", Form::Numb(fries / Max(1.0, PD.TimePassedFarming), Form::fine),
               Form::Numb(FriesPerSecond, Form::fine)),
          Text(nearsCap ? "FarmingMain.FriesSoftWallInfo" : "FarmingMain.FriesBeforeWallInfo")};
}
