/*
 * Runs the dairy: worms buy cows, cows give milk on a timer, and a number of milkings gives
 * residue. MilkCreation moves the timer and passes due milkings to GetMilk, which in turn feeds
 * GetResidue. The amounts live in PD, where the boosts also keep their milk and levels. The last
 * part answers the window, where a selected station takes precedence over a topic.
 */
#include "CowFactoryMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "CowFactoryShop.h"
#include "Form.h"
#include "MilkBoosts.h"
#include "Steps.h"
#include "Text.h"

namespace {

constexpr size_t pairsAFrame = 2;

// The largest batch that is due, or 0.
int Batch(double counted, double each) {
  // Only one batch is settled per call, and the rest waits for the next. With 250 counted and 20
  // each, 100 would need 2000 but 10 needs 200, so 10 are due and 50 stay.
  for (const int batch : {100, 10, 1})
    if (counted >= batch * each) return batch;
  return 0;
}

}  // namespace

CowFactoryMain::CowFactoryMain(GameManager& gm) : Manager(gm) {
  for (const BoostPair& pair : BoostPairs()) Lines << new DairyLine(pair, *this, gm);
}

// Cows

LargeNumber CowFactoryMain::GetCowCost(double cows) const {
  // `cows` is the number already bought, so this is the price of the next: 100 for the first, 500
  // * 16 = 8000 for the fifth. From the sixth on the base is higher but grows by 1.15 instead of
  // 2.
  const LargeNumber base =
      cows < 5 ? (100 * cows + 100) * Pow(BD(2), cows) : (1000 * cows + 1000) * Pow(BD(1.15), cows);
  return Round(base * Pow(BD(Steps::WAPCowPriceReduction.Factor()), PD.WAPCowPriceReduction) *
               Pow(BD(Steps::ReduceCowPrice.Factor()), PD.ReduceCowPriceLevel) *
               Pow(BD(0.5), PD.Challenge7Done));
}

bool CowFactoryMain::BuyACow() {
  if (!CowAffordable()) return false;
  // Pays before the count goes up, since the count sets the price. CowAffordable compares rounded
  // worms, so 99.6 can pay 100; Max keeps the remainder from going negative.
  if (PD.ASCBuyCowNoWorms == 0) PD.CurrentWormBD = Max(0, PD.CurrentWormBD - GetCowCost(PD.TotalCowDouble));
  PD.TotalCowDouble += 1;
  AddCows(1);
  return true;
}

void CowFactoryMain::ReincarnationBuyACow(bool ascend) {
  if (PD.CowFactoryUnlock == 0) return;
  const auto cost = [this](double cows) { return GetCowCost(cows); };
  // These purchases are free: the worms only limit how many cows are bought.
  if (ascend || PD.ASCBuyCowNoWorms > 0) {
    const double bought = Algorithm::CalcMaxBuyLevels(PD.TotalCowDouble, PD.CurrentWormBD, cost);
    PD.TotalCowDouble += bought;
    return AddCows(bought);
  }
  // Worms that outlive a reincarnation are spent only by half.
  const LargeNumber kept = PD.ASCWormNoReset != 0 ? PD.CurrentWormBD / 2 : 0;
  LargeNumber budget = PD.ASCWormNoReset != 0 ? kept : PD.CurrentWormBD;
  const double bought = Algorithm::DoApproxBuyLevels(PD.TotalCowDouble, budget, cost);
  // Puts the reserved half back on top of what is left of the budget. Of 1000 worms 500 may be
  // spent; if 300 go, 700 remain.
  if (bought > 0) PD.CurrentWormBD = budget + kept;
  AddCows(bought);
}

void CowFactoryMain::AddCows(double bought) {
  if (bought <= 0) return;
  // TotalCowDouble counts purchases and sets the price, while this is the herd that gives milk.
  // One purchase may add several cows, but achievements count purchases.
  PD.CurrentCowDouble += bought * CowsAPurchase();
  GM.ACM->TotalCow(bought);
}

// Milk and residue

void CowFactoryMain::MilkCreation(int steps) {
  if (!(PD.CurrentCowDouble > 0)) return;
  // A step is 0.02 seconds, so 50 steps make one second.
  PD.CurrentMilkTimer += 0.02 * steps;
  if (const int milkings = Batch(PD.CurrentMilkTimer, PD.MilkTimer)) GetMilk(milkings);
}

void CowFactoryMain::GetMilk(int milkings) {
  // Subtracts instead of clearing, so that time beyond the settled milkings isn't lost.
  PD.CurrentMilkTimer -= PD.MilkTimer * milkings;
  const LargeNumber milk = PD.CurrentCowDouble * PD.MilkBonusesBD * milkings;
  PD.CurrentMilkBD += milk;
  PD.TotalMilkBD += milk;
  GM.ACM->TotalMilk(milk);
  PD.CurrentResidueCounter += milkings;
  if (const int times = Batch(PD.CurrentResidueCounter, PD.ResidueCounter)) GetResidue(times);
  MilkInBoost();
}

void CowFactoryMain::GetResidue(int times) {
  PD.CurrentResidueCounter -= PD.ResidueCounter * times;
  // Rounded before multiplying, so a batch of ten yields exactly as much as ten single ones.
  const LargeNumber residue = Round(PD.ResidueBonusesBD) * times;
  PD.CurrentResidueBD += residue;
  PD.TotalResidueBD += residue;
  GM.ACM->TotalResidue(residue);
  if (PD.AscensionCount < 10) return;
  if (!GM.DoingOfflineMath()) return GM.COFS->TryToBuyMaxUpgradeFree();  // which repeats itself
  // Offline the upgrades are raised at once, in at most 20 rounds, ending early when a round
  // raises nothing.
  for (int round = 0; round < 20; ++round)
    if (!GM.COFS->RaiseForFree()) break;
}

void CowFactoryMain::MilkInBoost() {
  // While the buttons are shown, the milk in the boosts is left alone. Otherwise each boost of an
  // unlocked pair gets the full total, not a share.
  if (MilkButtons()) return;
  for (const BoostPair& pair : BoostPairs())
    if (pair.Unlocked(PD))
      for (const MilkBoost& boost : pair.boosts) PD.*boost.milk = PD.TotalMilkBD;
}

void CowFactoryMain::ReclaimAllMilk() {
  // Takes the total instead of adding up the boosts, which must then be emptied or their milk
  // would count twice.
  PD.CurrentMilkBD = PD.TotalMilkBD;
  for (const BoostPair& pair : BoostPairs())
    for (const MilkBoost& boost : pair.boosts) PD.*boost.milk = 0;
}

// The boosts work over four frames.
void CowFactoryMain::StartMilkTrigger(int seconds) {
  for (const BoostPair& pair : BoostPairs().first(pairsAFrame)) pair.Work(GM, seconds);
  GM.Run(TriggerMilkTimer(seconds));
}

Routine CowFactoryMain::TriggerMilkTimer(int seconds) {
  for (size_t pair = pairsAFrame; pair < BoostPairs().size(); ++pair) {
    // Pairs 0 and 1 have worked already, so this waits before pair 2 and then before every second
    // pair.
    if (pair % pairsAFrame == 0) co_await NextFrame{};
    BoostPairs()[pair].Work(GM, seconds);
  }
}

void CowFactoryMain::AscendWithoutReset() {
  ShortenResidueCounter();
  EnlargeHerd();
}

void CowFactoryMain::EnlargeHerd() {
  // Never shrinks the herd. The 1 is the cow that Ascend starts with, which no purchase accounts
  // for.
  PD.CurrentCowDouble = Max(PD.CurrentCowDouble, 1 + PD.TotalCowDouble * CowsAPurchase());
  ReincarnationBuyACow(true);
}

void CowFactoryMain::ShortenResidueCounter() {
  // Stays at 20 up to 14 ascensions, then drops by 2 with each: 18 at 15, and 10 from 19 on.
  PD.ResidueCounter = 20 - std::clamp(2 * PD.AscensionCount - 28, 0, 10);
}

void CowFactoryMain::Ascend() {
  ShortenResidueCounter();
  // MilkCreation does nothing without cows, so one is given to start with.
  PD.CurrentCowDouble = 1;
  PD.TotalCowDouble = 0;
  PD.CurrentMilkTimer = PD.CurrentResidueCounter = 0;
  PD.CurrentMilkBD = PD.TotalMilkBD = PD.CurrentResidueBD = PD.TotalResidueBD = 0;
  PD.MilkTimer = 30;
  for (const BoostPair& pair : BoostPairs()) {
    for (const MilkBoost& boost : pair.boosts) {
      PD.*boost.milk = PD.*boost.brewingExp = PD.*boost.calcium = 0;
      PD.*boost.brewingLevel = 0;
    }
    PD.*pair.fermenting.exp = 0;
    PD.*pair.fermenting.level = 0;
  }
}

// The window

void CowFactoryMain::OpenPage(int number) {
  // Two lines share a page, and the upper bound itself is allowed: 8 lines permit 0 to 4. Other
  // numbers leave page and selection unchanged.
  if (number < 0 || number > Lines.size() / 2) return;
  page = number;
  Unselect();
}

void CowFactoryMain::Select(DairyStation* station, Topic other) {
  selected = station;
  topic = other;
  emit changed();
}

DairyStation* CowFactoryMain::Station(const MilkBoost& boost, DairyStation::Stage stage) const {
  // Compares addresses, so `boost` must be the very object the station refers to; an equal copy
  // finds nothing.
  for (const DairyLine* line : Lines)
    for (DairyStation* station : line->Stations)
      if (&station->boost == &boost && station->stage == stage) return station;
  return nullptr;
}

Explanation CowFactoryMain::Info() const {
  if (selected) return selected->Info();
  switch (topic) {
    case Cows:
      return Explanation{{}, Text("CowFactoryMain.BuyCowIcon")};
    case Milk:
      return Explanation{{},
                         Text("CowFactoryMain.MilkIcon",
                              Form::Numb(PD.CurrentCowDouble * PD.MilkBonusesBD, Form::precise.Decimals(2)),
                              Form::Numb(BD(PD.MilkTimer), Form::usual.Decimals(1)))};
    case Residue:
      return Explanation{{}, ResidueText()};
    default:
      return Explanation{Text("CowFactoryMain.CowFactory"), Text("WormsBreedingMain.GameElement")};
  }
}

QString CowFactoryMain::ResidueText() const {
  return Text("CowFactoryMain.ResidueIcon", QString::number(PD.ResidueCounter),
              Form::Numb(Round(PD.ResidueBonusesBD), Form::precise));
}

QString CowFactoryMain::CowCostText() const {
  return Form::Numb(GetCowCost(PD.TotalCowDouble), Form::tight);
}
bool CowFactoryMain::CowAffordable() const {
  // Rounds as WormsText does, so the decision matches the number shown.
  return PD.CowFactoryUnlock != 0 && Round(PD.CurrentWormBD) >= GetCowCost(PD.TotalCowDouble);
}
QString CowFactoryMain::WormsText() const {
  return Form::Numb(Round(PD.CurrentWormBD), Form::tight);
}
QString CowFactoryMain::CurrentCowText() const {
  return Form::Numb(BD(PD.CurrentCowDouble));
}
QString CowFactoryMain::CurrentMilkText() const {
  return Form::Numb(Round(PD.CurrentMilkBD), Form::tight);
}
double CowFactoryMain::MilkProgress() const {
  // Can exceed 1 while a backlog of milkings is being settled.
  return PD.MilkTimer > 0 ? PD.CurrentMilkTimer / PD.MilkTimer : 0;
}
// A backlog shows as 0, not as a debt.
QString CowFactoryMain::MilkTimerText() const {
  return Text("TranslationOneTime.Seconds",
              Form::Numb(BD(Max(0, PD.MilkTimer - PD.CurrentMilkTimer)), Form::usual.Decimals(1)));
}
double CowFactoryMain::ResidueProgress() const {
  return PD.ResidueCounter > 0 ? PD.CurrentResidueCounter / PD.ResidueCounter : 0;
}
QString CowFactoryMain::ResidueCounterText() const {
  return Form::Numb(BD(Max(0, PD.ResidueCounter - PD.CurrentResidueCounter)));
}
QString CowFactoryMain::CurrentResidueText() const {
  return Form::Numb(Round(PD.CurrentResidueBD), Form::tight);
}
bool CowFactoryMain::MilkButtons() const {
  return PD.ASCMilkActiveInAll < 1;
}
