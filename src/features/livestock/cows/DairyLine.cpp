/*
 * Shows how milk passes through a pair of boosts, and moves it on a click. A `DairyLine` makes the
 * stations of its pair; each station reads its figures from the player's record through the pair
 * and the boost, choosing by its stage, and stores none itself. Moving milk changes the record,
 * recomputes the boost and then has the factory select a station. `Info` gives the explanation of
 * a station, or of its lock while that is closed.
 */
#include "DairyLine.h"

#include "CowFactoryMain.h"
#include "Form.h"
#include "MilkBoosts.h"
#include "NotificationManager.h"
#include "Text.h"

namespace {

constexpr double milkToBrew = 25'000;  // of all that was ever milked, for every pair alike

// For a boost named X, "Brewing" and "Level" make CowFactoryMain.BrewingXLevel.
QByteArray TextId(const char* start, const char* name, const char* end = "") {
  return QByteArray("CowFactoryMain.") + start + name + end;
}

}  // namespace

DairyLine::DairyLine(const BoostPair& pair, CowFactoryMain& factory, GameManager& gm)
    : Shown(&factory), pair(pair), PD(gm.PD) {
  // Stages outside, boosts inside: both milk stations come first, then both for brewing, then both
  // for calcium.
  for (const auto stage : {DairyStation::Milk, DairyStation::Brewing, DairyStation::Calcium})
    for (const MilkBoost& boost : pair.boosts) Stations << new DairyStation(stage, pair, boost, factory, gm);
  // Fermenting belongs to the pair; the first boost just fills the constructor's argument.
  Stations << new DairyStation(DairyStation::Fermenting, pair, pair.boosts[0], factory, gm);
}

bool DairyLine::Locked() const {
  return !pair.Unlocked(PD);
}
QString DairyLine::LockText() const {
  return Locked() ? Requirement(pair.lock.area, pair.lock.ascensions, PD.AscensionCount) : QString();
}

DairyStation::DairyStation(Stage stage, const BoostPair& pair, const MilkBoost& boost,
                           CowFactoryMain& factory, GameManager& gm)
    : Shown(&factory), stage(stage), pair(pair), boost(boost), factory(factory), GM(gm), PD(gm.PD) {}

// A station's own lock doesn't stop the click, so a closed stage can still be selected and explain
// what it waits for.
void DairyStation::Click() {
  if (pair.Unlocked(PD)) factory.Select(this);
}

void DairyStation::AddMilk() {
  MoveMilk(PD.CurrentMilkBD, PD.*boost.milk);
}

void DairyStation::RemoveMilk() {
  MoveMilk(PD.*boost.milk, PD.CurrentMilkBD);
}

// Both arguments refer to the record itself. With an input of 500 and 120 in `from`, 120 move and
// 0 stays. If `from` is empty, the player is told and the rest still runs with nothing to move.
void DairyStation::MoveMilk(LargeNumber& from, LargeNumber& to) {
  if (!TakesMilk()) return;
  if (from == 0) GM.NTM->TellNotEnough();
  const LargeNumber moved = Min(PD.CowInputBD, from);
  to += moved;
  from -= moved;
  boost.recompute(GM, true);
  // Once there is enough to brew, that is what the milk changes most.
  factory.Select(factory.Station(boost, PD.TotalMilkBD >= pair.brewing.threshold ? Brewing : Milk));
}

bool DairyStation::TakesMilk() const {
  return stage != Fermenting && pair.Unlocked(PD) && factory.MilkButtons();
}
bool DairyStation::Selected() const {
  return factory.CurrentCow() == this;
}

QString DairyStation::Icon() const {
  return boost.icon;
}

// Each later stage waits for what comes before it: all milk ever made, this boost's brewing level,
// then the calcium of the pair. The lock of the pair itself is checked elsewhere.
bool DairyStation::Locked() const {
  switch (stage) {
    case Milk:
      return false;
    case Brewing:
      return PD.TotalMilkBD < milkToBrew;
    case Calcium:
      return PD.*boost.brewingLevel < pair.calcium.threshold;
    default:
      return pair.Calcium(PD) < pair.fermenting.threshold;
  }
}

bool DairyStation::Working() const {
  if (stage == Milk) return PD.*boost.milk > 0;
  return !Locked() && (stage != Brewing || pair.BrewingMilk(PD, boost) > 0);
}

QString DairyStation::AmountText() const {
  // Indexed by `stage`, so the order must match the enum.
  const LargeNumber amounts[] = {PD.*boost.milk, PD.*boost.brewingLevel, PD.*boost.calcium,
                                 PD.*pair.fermenting.level};
  return Form::Numb(amounts[stage], Form::tight);
}

QString DairyStation::BonusText() const {
  switch (stage) {
    case Milk:
      if (Evolution::Ended(PD, boost.raises)) return Text("TranslationOneTime.Expired");
      return Form::Percent(100 * pair.Gain(PD, boost), pair.late ? Form::fine : Form::tight.Decimals(2));
    case Brewing:
      return 'x' + Form::Numb(BD(pair.BrewingFactor(PD, boost)), Form::fine);
    case Calcium:
      // A factor below 1 is shown as x1.
      return 'x' + Form::Numb(Max(1, pair.calcium.factor(PD.*boost.calcium)), Form::fine);
    default:
      return 'x' + Form::Numb(BD(pair.FermentingFactor(PD)), Form::usual.Decimals(3));
  }
}

// The vat is full when it holds enough to brew.
double DairyStation::Progress() const {
  // Logarithmic, so that small amounts show: with a threshold of 1e6, 999 milk fills half, 3 / 6.
  // The + 1 makes an empty vat 0 instead of the logarithm of zero.
  if (stage == Milk) return Min(1, Log10(PD.*boost.milk + 1) / Log10(pair.brewing.threshold));
  return stage == Calcium ? 0 : Min(1, ToDouble(Exp() / Cost()));
}

// Any stage but brewing counts as fermenting here and in `Cost`, so milk and calcium must be
// sorted out before the call.
LargeNumber DairyStation::Exp() const {
  return stage == Brewing ? PD.*boost.brewingExp : PD.*pair.fermenting.exp;
}
LargeNumber DairyStation::Cost() const {
  return stage == Brewing ? pair.brewing.cost(PD.*boost.brewingLevel)
                          : pair.fermenting.cost(PD.*pair.fermenting.level);
}

QByteArray DairyStation::TitleId() const {
  switch (stage) {
    case Milk:
      return TextId("Boost", boost.name);
    case Brewing:
      return TextId("Brewing", boost.name, "Level");
    case Calcium:
      return TextId("Boost", boost.name, "Calcium");
    default:
      return TextId("Fermenting", pair.fermenting.name);
  }
}

QString DairyStation::Title() const {
  return Text(TitleId());
}

Explanation DairyStation::Info() const {
  if (Locked()) return Explanation{Text("TranslationOneTime.Locked"), LockText()};
  const auto tell = [this](const QList<FactRow>& facts, const auto&... values) {
    return Explanation{Title(), Text(TitleId() + "Description", values...), facts};
  };
  switch (stage) {
    case Milk:
      return tell({}, Form::Numb(pair.milk.needed));
    case Brewing:
      return tell(LevelFacts(pair.BrewingRate(PD, boost)), Form::Numb(pair.brewing.threshold, Form::rough));
    case Calcium: {
      const QString rate = Form::Numb(pair.CalciumRate(PD, boost), Form::fine);
      // The text takes two values; without a `needed` amount the rate fills both places.
      return tell({}, pair.calcium.needed ? Form::Numb(*pair.calcium.needed) : rate, rate);
    }
    default:
      return tell(LevelFacts(pair.FermentingRate(PD)));
  }
}

QList<FactRow> DairyStation::LevelFacts(LargeNumber rate) const {
  QList<FactRow> facts = {
      {.name = Text("TranslationOneTime.Exp"),
       .value = Form::Numb(Exp(), Form::tight) + '/' + Form::Numb(Cost(), Form::tight)},
      {.name = Text("TranslationOneTime.ExpPerSec"), .value = Form::Numb(rate, Form::fine)}};
  // What drives the level. At exactly the fermenting threshold the station is open but this is 0,
  // so no time to the next level is given.
  const LargeNumber invested =
      stage == Brewing ? pair.BrewingMilk(PD, boost) : pair.Calcium(PD) - pair.fermenting.threshold;
  if (invested > 0) facts << TimeToLevel(Cost() - Exp(), rate, true);
  return facts;
}

// Milk has no case because it is never locked.
QString DairyStation::LockText() const {
  if (stage == Brewing) return Text("CowFactoryMain.BrewingLevelLocked", Form::Numb(milkToBrew));
  if (stage == Calcium) return Text(TextId("Boost", boost.name, "CacliumLocked"));
  return Text(pair.fermenting.lockText, Form::Numb(pair.fermenting.threshold, Form::brief));
}
