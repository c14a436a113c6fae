/*
 * Levels up bonuses with experience that comes from poop, while larvae lower the price of a level.
 * A table describes the kinds, and a Confection ties one row to the player's fields by reference,
 * so what it changes is changed in PlayerData at once. Time arrives in two calls: Collect only
 * counts steps, and TakeBatch turns the counted steps into experience, levels and a recompute. The
 * buttons move poop and larvae between the common stock and a confection, and the remaining
 * methods make texts and figures for the window without changing anything.
 */
#include "Confection.h"

#include "Algorithm.h"
#include "ChallengeRules.h"
#include "Durations.h"
#include "NotificationManager.h"
#include "QuestGoal.h"
#include "Recomputes.h"
#include "Steps.h"
#include "Text.h"
#include "WormsBreedingMain.h"

// Stands outside the unnamed namespace because the header declares it and Confection keeps a
// reference to it. The table fills it by position, so the order of the members counts.
struct ConfectionKind {
  enum Pace { Unbounded, LevelAStep };  // at most, with each step of the clock

  LargeNumber PlayerData::*level, PlayerData::*poop, PlayerData::*larva, PlayerData::*exp;
  const char* icon;
  const char* title;
  const char* description;
  // (base + step × level) × growth^level
  struct {
    double base, step, growth;
    Pace pace = Unbounded;
  } cost;
  struct {
    double percent;  // a level
    int decimals;
    int raises = 0;  // a currency that evolves
  } bonus;
  struct {
    int area = 0, ascensions = 0;
    // Follows area unless a row names its own. The row with {24, 0, 23} gains experience from area
    // 23 on, though it stays locked until 24.
    int growsFrom = area;
  } lock;
  void (*recompute)(GameManager& GM, bool important);
  // The value is added to 1, so 1 turns 0.1 percent a level into 0.2; without a field the
  // percentage stays as it is.
  int32_t PlayerData::*doubledBy = nullptr;
  // Does nothing by default, so TakeBatch can call it without a check.
  void (*countForQuest)(GameManager& GM, int levels) = [](GameManager&, int) {};

  double Percent(const PlayerData& PD) const { return bonus.percent * (doubledBy ? 1 + PD.*doubledBy : 1); }
};

namespace {

#define FIELDS(key)                                                           \
  &PlayerData::Worm##key##LevelBD, &PlayerData::Worm##key##CurrentWormPoopBD, \
      &PlayerData::Worm##key##CurrentLarvaBD, &PlayerData::Worm##key##CurrentExpBD

// clang-format off
const ConfectionKind kinds[] = {
    {FIELDS(Attack), "icon/attack", "WormsBreedingMain.AttackConfTitle",
     "WormsBreedingMain.AttackConfDesc", {1000, 50, 1, ConfectionKind::LevelAStep}, {0.1, 1}, {},
     RecomputeAttack, &PlayerData::Challenge5Done, [](auto& GM, int levels) { GM.QUG->AttackConfection(levels); }},
    {FIELDS(HPRegen), "icon/health", "WormsBreedingMain.HPConfTitle",
     "WormsBreedingMain.HPConfDesc", {1000, 50, 1, ConfectionKind::LevelAStep}, {0.1, 1}, {},
     RecomputeHealth, &PlayerData::Challenge6Done, [](auto& GM, int levels) { GM.QUG->HPConfection(levels); }},
    {FIELDS(CritChance), "icon/crit", "WormsBreedingMain.CritConfTitle",
     "WormsBreedingMain.CritConfDesc", {5000, 250, 1.001}, {0.1, 1}, {7},
     [](auto& GM, bool) { GM.PS->PlayerCriticalChance(); }},
    {FIELDS(EvadeChance), "icon/evade", "WormsBreedingMain.EvaConfTitle",
     "WormsBreedingMain.EvaConfDesc", {5000, 250, 1.001}, {0.1, 1}, {7},
     [](auto& GM, bool) { GM.PS->PlayerEvadeChance(); }},
    {FIELDS(DediradiBonus), "icon/potato", "WormsBreedingMain.PotatoConfTitle",
     "WormsBreedingMain.PotatoConfDesc", {1e5, 5000, 1.0001}, {0.25, 2, SharedBonusID::POTATO}, {8},
     Recompute<&BonusesFunction::DediradiBonusesCalc>},
    {FIELDS(ExpBonus), "icon/experience", "WormsBreedingMain.ClassExpConfTitle",
     "WormsBreedingMain.ClassExpConfDesc", {5e5, 25000, 1.00025}, {0.25, 2}, {10},
     Recompute<&BonusesFunction::PlayerExpBonusesCalc>},
    {FIELDS(DropChance), "icon/drop", "WormsBreedingMain.DropConfTitle",
     "WormsBreedingMain.DropConfDesc", {1e6, 5e4, 1.001}, {0.1, 1}, {11},
     [](auto& GM, bool) { GM.PS->PlayerDropChance(), GM.PS->PlayerBonusesChance(); }},
    {FIELDS(DeathPerkBonus), "icon/skull", "WormsBreedingMain.PerkConfTitle",
     "WormsBreedingMain.PerkConfDesc", {2.5e6, 1.25e5, 1.0005}, {0.1, 1, SharedBonusID::SKULL}, {12},
     Recompute<&BonusesFunction::DeathPerkBonusCalc>},
    {FIELDS(ReincarnationBonus), "icon/reincarnation-exp", "WormsBreedingMain.ReinConfTitle",
     "WormsBreedingMain.ReinConfDesc", {5e6, 2.5e5, 1.025}, {0.05, 2}, {13},
     Recompute<&BonusesFunction::ReincarnationBonusCalc>},
    {FIELDS(ItemRatingBonus), "icon/item-rating", "WormsBreedingMain.ItemConfTitle",
     "WormsBreedingMain.ItemConfDesc", {1e8, 5e6, 1.035}, {0.05, 2}, {16},
     Recompute<&BonusesFunction::ItemRatingBonusCalc>},
    {FIELDS(MilkBonus), "icon/milk", "WormsBreedingMain.MilkConfTitle",
     "WormsBreedingMain.MilkConfDesc", {1e14, 5e12, 1.005}, {0.1, 2}, {20},
     Recompute<&BonusesFunction::MilkBonusCalc>},
    {FIELDS(BrewExp), "icon/brewing", "WormsBreedingMain.BrewExpConfTitle",
     "WormsBreedingMain.BrewExpConfDesc", {1e16, 5e14, 1.02}, {0.1, 2}, {24, 0, 23},
     Recompute<&BonusesFunction::BrewExpCalc>},
    {FIELDS(Calcium), "icon/calcium", "WormsBreedingMain.CalciumConfTitle",
     "WormsBreedingMain.CalciumConfDesc", {1e18, 5e16, 1.03}, {0.1, 2}, {27},
     Recompute<&BonusesFunction::CalciumBonusCalc>},
    {FIELDS(WhackScore), "icon/whack-point", "TranslationOneTime.MWhackScoreBonusTitle",
     "WormsBreedingMain.WhackScoreConfDesc", {1e40, 5e38, 1.02}, {0.1, 2}, {30, 3},
     Recompute<&BonusesFunction::WhackScoreCalc>},
    {FIELDS(FermentingExp), "icon/fermenting", "TranslationOneTime.MFermentingBonusTitle",
     "WormsBreedingMain.FermentingExpConfDesc", {1e45, 5e43, 1.03}, {0.1, 2}, {34, 6},
     Recompute<&BonusesFunction::FermentingBonusCalc>},
    {FIELDS(ResidueBonus), "icon/residue", "TranslationOneTime.MResidueBonusTitle",
     "WormsBreedingMain.ResidueBonusConfDesc", {1e51, 5e49, 1.04}, {0.05, 2}, {37, 9},
     Recompute<&BonusesFunction::ResidueBonusCalc>},
};
// clang-format on

// In whole numbers; all that is there if the amount asks for more.
void Move(LargeNumber amount, LargeNumber& from, LargeNumber& to) {
  // An amount of 10 against a stock of 7.4 moves 7 and empties the stock, fraction included. An
  // amount of 9.6 against 9.8 rounds up to 10, which is more than there is; Max keeps the stock
  // from going below 0.
  const bool all = amount >= from;
  const LargeNumber moved = Round(all ? from : amount);
  to += moved;
  from = all ? 0 : Max(0, from - moved);
}

}  // namespace

// Finds the row by its level field and gives the bonus of one level as a fraction: 0.1 percent
// becomes 0.001.
double ConfectionStep(const PlayerData& PD, LargeNumber PlayerData::*level) {
  return RowWith(kinds, level, &ConfectionKind::level).Percent(PD) / 100;
}

// Keeps the order of the table, on which WormsBreedingMain relies: the first row has no lock and
// sets the pace, and the first of each page decides whether the page opens.
QList<Confection*> Confection::Catalogue(WormsBreedingMain& bed, GameManager& gm) {
  QList<Confection*> all;
  for (const ConfectionKind& kind : kinds) all << new Confection(kind, bed, gm);
  return all;
}

// The references point into gm.PD, which must stay in place while the confection lives. In this
// list kind is the parameter, and gm.PD is used because the members kind and PD are bound only
// after these.
Confection::Confection(const ConfectionKind& kind, WormsBreedingMain& bed, GameManager& gm)
    : Shown(&bed),
      level(gm.PD.*kind.level),
      poop(gm.PD.*kind.poop),
      larva(gm.PD.*kind.larva),
      exp(gm.PD.*kind.exp),
      kind(kind),
      bed(bed),
      GM(gm),
      PD(gm.PD) {}

// Area 0 is open from the start, whatever the ascensions; elsewhere both the progress and the
// ascensions are needed.
bool Confection::Reached(int area) const {
  return area == 0 || (PD.AreaEasyProgress[area] >= 50 && PD.AscensionCount >= kind.lock.ascensions);
}
double Confection::Rate() const {
  return kind.Percent(PD);
}
// Once poop acts in all, the unspent common stock works in each confection at full size and its
// own poop no longer counts.
LargeNumber Confection::ActivePoop() const {
  return PD.ASCPoopActiveInAll >= 1 ? PD.CurrentWormPoopBD : poop;
}
// Here it is the total of larvae ever found since the last reset, not the stock, that works
// everywhere.
LargeNumber Confection::ActiveLarva() const {
  return PD.ASCLarvaActiveInAll >= 1 ? PD.TotalWormLarvaBD : larva;
}
// Starts at 1 without larvae, so prices stay whole. Ten larvae at an efficiency of 1 give 2 and
// halve the price.
LargeNumber Confection::LarvaDivisor() const {
  return 1 + 0.1 * ActiveLarva() * PD.LarvaEfficiencyBonusBD;
}

// By level. One batch may ask for ten thousand, so what they share is worked out once.
auto Confection::Prices() const {
  // Holds copies, so it stays right while levels rise but not once larvae change. Its return type
  // is deduced, so this definition has to stand above the methods that call it.
  return [base = BD(kind.cost.base), step = BD(kind.cost.step), growth = BD(kind.cost.growth),
          digitsALevel = Log10(kind.cost.growth), divisor = LarvaDivisor()](LargeNumber atLevel) {
    LargeNumber cost = base + step * atLevel;
    // Beyond a double, Pow comes to the very same TenTo, but only after two tries.
    const double digits = ToDouble(atLevel) * digitsALevel;
    // A growth of 1 needs no power at all. With 5000, 250 and 1.001, level 10 costs 7500 ×
    // 1.001^10, about 7575, before the divisor.
    if (growth != 1) cost *= digits > powers::kHighest + 1 ? TenTo(digits) : Pow(growth, atLevel);
    return cost / divisor;
  };
}

// Sets up the prices anew for a single level; a loop should call Prices once instead.
LargeNumber Confection::Cost(LargeNumber atLevel) const {
  return Prices()(atLevel);
}

// Experience

void Confection::Collect(int steps) {
  // Uses growsFrom rather than the lock's area, so experience may come before the confection can
  // be clicked.
  if (Reached(kind.lock.growsFrom)) pending += steps;
}

void Confection::TakeBatch() {
  // Emptied before the check, so steps counted earlier aren't kept for later when the area is no
  // longer reached.
  const int steps = std::exchange(pending, 0);
  if (!Reached(kind.lock.growsFrom)) return;
  // Ten poop at a bonus of 1 give 10 experience a step, 500 for a batch of 50.
  exp += ActivePoop() * PD.ConfeptionExpBonusBD * steps;
  const double levels = kind.cost.pace == ConfectionKind::LevelAStep
                            ? CappedLevelUp(steps)
                            : ToDouble(Algorithm::DoApproxBuyLevels(level, exp, Prices(), 10'000));
  // Without a new level the bonus is unchanged, so the count, the quest and the recompute are
  // skipped. Put this way round, the test also stops a NaN.
  if (!(levels > 0)) return;
  PD.ConfectionTotalLevel += levels;
  kind.countForQuest(GM, ToInt(levels));
  kind.recompute(GM, false);
}

// Buys up to one level for each step of the batch and takes the price from exp; what can't be used
// stays there for later batches.
int Confection::CappedLevelUp(int most) {
  const auto price = Prices();
  if (!(exp >= price(level))) return 0;
  // A whole batch at once costs less than its levels one by one.
  const LargeNumber bulk = (most * (level + most - 1) * 25 + 1000) / LarvaDivisor();
  // The 25 and the 1000 come from the rows with LevelAStep, as half their step of 50 and their
  // base, and must change with them. From level 0, fifty levels cost 50 × 49 × 25 + 1000 = 62,250
  // here, against 111,250 one by one.
  if (exp >= bulk) {
    exp -= bulk;
    level += most;
    return most;
  }
  int gained = 0;
  // The price is taken anew on each round because it rises with the level just gained.
  for (LargeNumber cost; gained < most && exp >= (cost = price(level)); ++gained) {
    exp -= cost;
    level += 1;
  }
  return gained;
}

// The buttons

void Confection::Click() {
  if (!Locked()) bed.Select(this);
}

// The order of the arguments gives the direction. Less than half a unit rounds to nothing and
// brings the notice instead of a move; the confection is selected in both cases.
void Confection::Feed(LargeNumber& from, LargeNumber& to) {
  if (Round(from) == 0)
    GM.NTM->TellNotEnough();
  else
    Move(PD.WormInputBD, from, to);
  Click();
}

// While poop acts in all, there is nothing to share out, so the button does nothing.
void Confection::AddWormPoop() {
  if (Locked() || !bed.PoopButtons()) return;
  Feed(PD.CurrentWormPoopBD, poop);
}

void Confection::RemoveWormPoop() {
  if (Locked() || !bed.PoopButtons()) return;
  Feed(poop, PD.CurrentWormPoopBD);
}

// There is no way back for larvae, so they are refused when they would no longer help.
void Confection::AddWormLarva() {
  if (Locked() || !bed.LarvaButtons() || !LarvaRefusal().isEmpty()) return;
  Feed(PD.CurrentWormLarvaBD, larva);
}

// What the window shows

QString Confection::Title() const {
  return Text(kind.title);
}
QString Confection::Icon() const {
  return kind.icon;
}
bool Confection::Locked() const {
  return !Reached(kind.lock.area);
}
QString Confection::LockText() const {
  return Locked() ? Requirement(kind.lock.area, kind.lock.ascensions, PD.AscensionCount) : QString();
}
bool Confection::Selected() const {
  return bed.CurrentConfection() == this;
}
QString Confection::LevelText() const {
  return Form::Numb(level);
}
QString Confection::BonusText() const {
  return Bonus(Form::rough.Decimals(kind.bonus.decimals));
}
// The level times the percentage: 20 levels at 0.1 show 2 percent. A bonus whose currency has
// evolved shows as expired instead.
QString Confection::Bonus(Form::Digits digits) const {
  return Evolution::Ended(PD, kind.bonus.raises) ? Text("TranslationOneTime.Expired")
                                                 : Form::Percent(level * Rate(), digits);
}
QString Confection::PoopText() const {
  return Form::Numb(ActivePoop());
}
QString Confection::LarvaText() const {
  return Form::Numb(ActiveLarva());
}

// With what waits for its batch. Where levels come too fast to follow, it shows how fast.
double Confection::Progress() const {
  const LargeNumber perStep = ActivePoop() * PD.ConfeptionExpBonusBD;
  const LargeNumber waiting = perStep * (pending + 1);
  // A guess at the levels the waiting experience will bring, at the present price and at most 50,
  // so that the bar is measured against the price that will then hold.
  const double levels = Min(50, ToDouble(waiting / Cost(level)));
  // Beyond fifteen digits the levels are scaled up along with the level's exponent, since a plain
  // 50 would vanish in the sum.
  const LargeNumber cost = Cost(level + LargeNumber(levels, std::max<int64_t>(0, level.exponent - 15)));
  if (perStep >= cost) return 1;
  // From a tenth of a level a step the bar stands still at the speed: 300 a step against a price
  // of 1000 shows 0.3.
  if (10 * perStep >= cost) return ToDouble(perStep / cost);
  // Only the part beyond whole levels fills the bar: 700 held and 450 waiting at a price of 1000
  // make 1.15 and show 0.15.
  const LargeNumber share = (exp + waiting) / cost;
  return ToDouble(share - Floor(share));
}

// They can't be taken back, so a whole day at the highest pace is enough.
QString Confection::LarvaRefusal() const {
  // Full pace means that one step pays even for the level reached after a day of a level a step.
  // Kinds without that limit are never refused, and an empty text means larvae are welcome.
  const bool fast = kind.cost.pace == ConfectionKind::LevelAStep &&
                    ActivePoop() * PD.ConfeptionExpBonusBD >= Cost(level + stepsPerSecond * aDay);
  return fast ? Text("WormsBreedingMain.FullPace") : QString();
}

Explanation Confection::Info() const {
  // Larvae can push a price below 1; it is held at 1 here, which also keeps TimeLeft from dividing
  // by zero.
  const LargeNumber cost = Max(1, Round(Cost(level)));
  const int decimals = kind.bonus.percent == 0.1 ? 1 : 2;
  // The larva row shows as a percentage what LarvaDivisor adds to 1, so ten larvae at an
  // efficiency of 1 read 100 percent.
  const QList<FactRow> facts = {
      {.name = Text("TranslationOneTime.Level"), .value = Form::Numb(level)},
      {.name = Text("TranslationOneTime.Bonus"), .value = Bonus(Form::usual.Decimals(decimals))},
      {.name = Text("WormsBreedingMain.WormLarva"),
       .value = Form::Percent(10 * ActiveLarva() * PD.LarvaEfficiencyBonusBD, Form::usual.Decimals(1))},
      {.name = Text("TranslationOneTime.Exp"), .value = Form::Numb(exp) + '/' + Form::Numb(cost)}};
  return Explanation{Title(),
                     Text(kind.description, Form::Percent(BD(Rate()), Form::usual.Decimals(decimals))),
                     facts + TimeLeft(cost)};
}

QList<FactRow> Confection::TimeLeft(LargeNumber cost) const {
  if (!Challenge::ConfectionsGrow(PD))
    return {{.name = Text("TranslationOneTime.Timeleft"), .value = Text("BattleDeathUI.NotInChallenge")}};
  const LargeNumber perSecond = Round(stepsPerSecond * ActivePoop() * PD.ConfeptionExpBonusBD);
  const QString fast = Text("TranslationOneTime.Timeleft3");
  // Either a step brings more than a level, or experience has piled up beyond the next price.
  // Kinds with a level a step then stand at their limit of 50 a second, the others may go beyond
  // it.
  if (perSecond > stepsPerSecond * cost || exp > cost) {
    const bool most = kind.cost.pace == ConfectionKind::LevelAStep;
    return {{.name = fast,
             .value = Text("TranslationOneTime.PerSecond", most ? "50" : "50+") +
                      (most ? " (" + Text("TranslationOneTime.Max") + ')' : "")}};
  }
  if (perSecond > cost)
    return {{.name = fast,
             .value = Text("TranslationOneTime.PerSecond", Form::Numb(perSecond / cost, Form::fine))}};
  // Less than a level a second is left here, and exp is no more than cost, so the time can't come
  // out negative. Without active poop no time is shown.
  if (ActivePoop() > 0) return {TimeToLevel(cost - exp, perSecond, false)};
  return {};
}
