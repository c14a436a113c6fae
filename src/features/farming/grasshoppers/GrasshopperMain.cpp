/*
 * Sets grasshoppers on contagions, turns elapsed time into damage, and raises a contagion's level
 * once the damage reaches its health. Fixed numbers sit in one table, while levels, damage and
 * assigned grasshoppers live in PD.GrasshopperCollection; table rows, records and Contagion
 * objects share one index. Fight hands the time to LoseHP, which ends in CheckDmg, and that reruns
 * the bonus calculations tied to the contagion. CreateGrasshopperContagion has to fill the
 * collection before a contagion is read, as Data() indexes it unchecked.
 */
#include "GrasshopperMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "BonusID.h"
#include "BonusIcon.h"
#include "BonusesFunction.h"
#include "FarmTexts.h"
#include "FarmingShop.h"
#include "Form.h"
#include "NotificationManager.h"

namespace {

using B = BonusesFunction;
using ID = BonusIDEnum;

// A row's index is its Contagion::Kind and its place in the player's collection, so swapping rows
// would hand one contagion's progress to another. The first three numbers are copied into a record
// once, when it is made; fries and the bonuses are read from here at each use.
const struct {
  double health, healthGrowth;
  double percent;  // a level
  double fries;    // that open it
  struct {
    int32_t id;
    void (B::*recompute)();
  } bonus, second = {};
} contagions[] = {
    {100, 0.05, 10, 0, {ID::HEALTHYPOTATO, &B::HealthyPotatoBonusCalc}},
    {500, 0.25, 2.5, 5000, {ID::FRIESBONUS, &B::PlantFriesEarningCalc}},
    {2000, 0.1, 2.5, 1e4, {ID::PLANTRANKEXP, &B::PlantRankExpCalc}},
    {1e4, 0.15, 5, 5e4, {ID::PLANTFINALPRODUCTION, &B::PlantTotalProductionCalc}},
    {1e5, 0.5, 1, 1e6, {ID::PLANTGROWTH, &B::PlantGrowingSpeedCalc}},
    {1e7, 0.15, 2.5, 1e9, {ID::HEALTHYPOTATO, &B::HealthyPotatoBonusCalc}},
    {1e10, 0.35, 1, 1e13, {ID::PLANTMANUALHARVEST, &B::PlantManualProductionCalc}},
    {1e15, 0.5, 1, 1e20, {ID::PROTEINBONUS, &B::PlantProteinEarningCalc}},
    {1e20, 0.02, 5, 1e25, {ID::POTATO, &B::DediradiBonusesCalc}, {ID::CLASSEXP, &B::PlayerExpBonusesCalc}},
    {1e25,
     0.02,
     5,
     1e30,
     {ID::SKULL, &B::DeathPerkBonusCalc},
     {ID::CONFECTIONEXP, &B::ConfeptionExpBonusCalc}},
    {1e30, 0.02, 5, 1e35, {ID::WORMQTY, &B::WormQtyCalc}, {ID::LARVAQTY, &B::LarvaQtyCalc}},
    {1e35, 0.02, 5, 1e40, {ID::POOPBONUS, &B::PoopBonusCalc}, {ID::MILKBONUS, &B::MilkBonusCalc}},
};
constexpr int contagionCount = std::size(contagions);
// Catches a row added without its Kind, or the reverse, but not two rows in the wrong order.
static_assert(contagionCount == Contagion::PoopMilk + 1);

}  // namespace

// The objects keep just an index and references, so they can be made before the collection has any
// records.
GrasshopperMain::GrasshopperMain(GameManager& gm) : Manager(gm) {
  for (int index = 0; index < contagionCount; ++index) Contagions << new Contagion(index, *this, gm);
}

void GrasshopperMain::Prepare() {
  CreateGrasshopperContagion();
  Unselect();
}

// Fills in only the records whose ID is still 0, so a repeated call leaves levels and damage
// alone. Base numbers of older records stay as they are even if the table has changed.
void GrasshopperMain::CreateGrasshopperContagion() {
  PD.GrasshopperCollection.resize(contagionCount);
  for (int index = 0; index < contagionCount; ++index) {
    GrasshopperData& contagion = PD.GrasshopperCollection[index];
    if (contagion.ID != 0) continue;
    contagion.ID = index + 1;
    contagion.BaseHP = contagions[index].health;
    contagion.HPExpo = contagions[index].healthGrowth;
    contagion.BaseBonus = contagions[index].percent;
  }
  SetOpen(PD.GrasshopperCollection[0]);
}

// Base health and bonus percent survive. As ID is index + 1, only the first contagion stays open;
// the others wait for CheckUnlockCondition.
void GrasshopperMain::Transcend() {
  PD.GrasshopperAssigned = PD.GrasshopperTotal = 0;
  for (GrasshopperData& contagion : PD.GrasshopperCollection) {
    SetOpen(contagion, contagion.ID == 1);
    contagion.CurrentGrasshopper = contagion.Level = contagion.DmgDone = 0;
  }
  Unselect();
}

// Levels compound: 10 percent at level 3 gives 1.1^3 = 1.331. An index past the collection gives
// 1, a factor that changes nothing.
LargeNumber GrasshopperMain::GetBonus(int index) const {
  if (index >= std::ssize(PD.GrasshopperCollection)) return 1;
  const GrasshopperData& contagion = PD.GrasshopperCollection[index];
  return Pow(1 + contagion.BaseBonus * 0.01, contagion.Level);
}

void GrasshopperMain::Fight(double seconds) {
  for (Contagion* contagion : std::as_const(Contagions))
    if (contagion->Attacked()) contagion->LoseHP(seconds);
}

void GrasshopperMain::CheckContagionLevel() {
  if (PD.GrasshopperCollection.empty()) return;
  for (Contagion* contagion : std::as_const(Contagions)) contagion->CheckDmg();
}

// Only opens, never closes: Transcend does the closing. The threshold is the total of fries, not
// what is left to spend.
void GrasshopperMain::CheckUnlockCondition() {
  for (int index = 0; index < contagionCount; ++index)
    if (PD.FrenchFriesTotal >= contagions[index].fries) SetOpen(PD.GrasshopperCollection[index]);
}

// Examples: with 0 owned, 2250 + 1 * 250 = 2500; with 1 owned, 2250 + 3 * 250 * 1.025 = 3018.75,
// rounded to 3019.
LargeNumber GrasshopperMain::GetGrasshopperOnPrestigeCost(LargeNumber owned) {
  return Round(2250 + (owned + 1) * (owned + 2) / 2 * 250 * Pow(BD(1.025), owned));
}

// GrasshopperAssigned isn't touched, so the newcomers count as free until the player places them.
void GrasshopperMain::CalcNextGrasshopper() {
  PD.GrasshopperTotal +=
      Algorithm::CalcMaxBuyLevels(PD.GrasshopperTotal, PD.FrenchFriesTotal, GetGrasshopperOnPrestigeCost);
  PD.ACUGrasshopper = PD.GrasshopperTotal = Round(PD.GrasshopperTotal);
  GM.ACM->TotalGrasshopper();
}

QString GrasshopperMain::GrasshopperText() const {
  return Form::Numb(PD.GrasshopperTotal - PD.GrasshopperAssigned, Form::brief) + '/' +
         Form::Numb(PD.GrasshopperTotal, Form::brief);
}

QString GrasshopperMain::NextGrasshopperText() const {
  const LargeNumber owned = PD.GrasshopperTotal;
  // From a hundred on, single steps would hardly show, so the step is a tenth of the count's power
  // of ten: 250 owned are listed as +10, +20 and so on up to +50.
  const LargeNumber step = Round(owned) > 99 ? LargeNumber(1, owned.exponent - 1) : 1;
  QString text = Text("FarmingMain.NextGrasshopperIn");
  for (int steps = 1; steps <= 5; ++steps) {
    const LargeNumber more = steps * step;
    // The cost function takes the count before the last one gained, hence the - 1: with 10 owned,
    // +1 asks for the cost at 10, which brings the eleventh.
    const LargeNumber missing = GetGrasshopperOnPrestigeCost(owned - 1 + more) - PD.FrenchFriesTotal;
    text += "\n+" + Form::Numb(more) + " (" + Form::Numb(missing) + " <sprite=1>)";
  }
  return text;
}

Contagion::Contagion(int index, GrasshopperMain& lab, GameManager& gm)
    : Shown(&lab), index(index), lab(lab), GM(gm), PD(gm.PD) {}

// Grows with the level both linearly and by a power whose base rises with the level's logarithm.
// For base 100 and growth 0.05, level 1 gives 200, and level 10 gives 1100 * 1.05^10, about 1792,
// before the reductions.
LargeNumber Contagion::GetHP() const {
  const GrasshopperData& data = Data();
  const double digits = data.Level > 1 ? Log10(data.Level) : 0;
  const LargeNumber health =
      (data.BaseHP + data.BaseHP * data.Level) * Pow(1 + digits * data.HPExpo, data.Level);
  // Max keeps a reduction below 1, zero included, from raising the health or dividing by nothing.
  return Pow(health / Max(1, PD.ContagionHPReductionBonus), GM.FAMS->Exponent(FarmingShop::ContagionHP));
}

// The time is inside the power, so damage is proportional to it only while the exponent is 1.
LargeNumber Contagion::GetDamageDone(double seconds) const {
  return Pow(Data().CurrentGrasshopper * PD.GrasshopperDamageBonus * seconds,
             GM.FAMS->Exponent(FarmingShop::GrasshopperDamage));
}

void Contagion::LoseHP(double seconds) {
  Data().DmgDone += GetDamageDone(seconds);
  CheckDmg();
}

void Contagion::CheckDmg() {
  if (!(Data().DmgDone >= GetHP())) return;
  // The level goes up before the bonuses are recomputed, so that a calculation that asks GetBonus
  // sees the new one.
  Data().Level += 1;
  GM.ACM->TotalContagionCleared(1);
  // Damage beyond the health is dropped, not carried over to the next level.
  Data().DmgDone = 0;
  // A row without a second bonus has a null recompute there, which the check skips.
  for (const auto& bonus : {contagions[index].bonus, contagions[index].second})
    if (bonus.recompute) (GM.BOF->*bonus.recompute)();
}

void Contagion::ClickContagion() {
  if (!IsOpen(Data())) return;
  lab.selected = this;
  emit lab.changed();
}

// With 50 in total, 42 assigned and an input of 10, the 8 free ones all move; an input of 5 moves
// 5. When none are free the player is told, and the contagion still gets selected.
void Contagion::ClickAddGrasshopper() {
  if (!IsOpen(Data())) return;
  const LargeNumber free = PD.GrasshopperTotal - PD.GrasshopperAssigned;
  if (free == 0) GM.NTM->TellNotEnough();
  const bool takesAll = PD.GrasshopperInputBD >= free;
  const LargeNumber moved = Round(takesAll ? free : PD.GrasshopperInputBD);
  Data().CurrentGrasshopper += moved;
  // Taking all sets the count to the total itself, so rounding can't leave a fraction assigned or
  // free.
  PD.GrasshopperAssigned = takesAll ? PD.GrasshopperTotal : PD.GrasshopperAssigned + moved;
  ClickContagion();
}

void Contagion::ClickRemoveGrasshopper() {
  if (!IsOpen(Data())) return;
  LargeNumber& here = Data().CurrentGrasshopper;
  if (here == 0) GM.NTM->TellNotEnough();
  const bool takesAll = PD.GrasshopperInputBD >= here;
  // Must be worked out before the next lines, since `here` refers to the record that they change.
  const LargeNumber moved = Round(takesAll ? here : PD.GrasshopperInputBD);
  PD.GrasshopperAssigned -= moved;
  here = takesAll ? 0 : here - moved;
  ClickContagion();
}

bool Contagion::LostABonus() const {
  const int32_t first = contagions[index].bonus.id;
  return Evolution::Ended(PD, first);
}

// A second id of 0 means that there is none. Only a pair can shrink: once its first bonus has
// ended, the second stands alone.
QList<int32_t> Contagion::Bonuses() const {
  const int32_t first = contagions[index].bonus.id, second = contagions[index].second.id;
  if (!second) return {first};
  return LostABonus() ? QList{second} : QList{first, second};
}

QString Contagion::Requirement() const {
  return IsOpen(Data()) ? QString() : Farm::FriesNeeded(contagions[index].fries);
}
QString Contagion::Picture() const {
  return "contagion/" + QString::number(index + 1);
}

QStringList Contagion::Icons() const {
  QStringList icons;
  // Its table row raises the same bonus as HealthyPotatoes, so the extra icon is what tells the
  // two apart.
  if (index == FriesShare) icons << BonusIcon(ID::FRIESBONUS);
  for (const int32_t bonus : Bonuses()) icons << BonusIcon(bonus);
  return icons;
}

QString Contagion::Title() const {
  QStringList names;
  for (const int32_t bonus : Bonuses()) names << Text(Indexed("PetMain.PetBonus", bonus));
  // Tests the table, not the number of names, so a pair that has lost its first bonus still shows
  // the bare name.
  if (contagions[index].second.id) return names.join('\n');
  if (index == FriesShare) names = {Text("TranslationOneTime.FriesHealthyBonusTitle")};
  return Text("GrasshopperMain.ContagionOf", names[0]);
}

QString Contagion::Description() const {
  const QString percent = QString::number(ToDouble(Data().BaseBonus)) + '%';
  // The texts of the shrunken pairs follow the twelve ordinary ones: index 8 becomes 12 and 9
  // becomes 13.
  return Text(Indexed("GrasshopperMain.ContagionDescription", LostABonus() ? index + 4 : index), percent);
}

QString Contagion::DamageText() const {
  return Form::Numb(GetDamageDone(), Form::fine);
}
QString Contagion::TimeLeft() const {
  // Without grasshoppers the damage is zero, so the division is made only under attack.
  return Attacked() ? Farm::PlotTimeleft((GetHP() - Data().DmgDone) / GetDamageDone()) : "---";
}
QString Contagion::LevelText() const {
  return Form::Numb(Data().Level);
}
QString Contagion::BonusText() const {
  return Form::Percent((lab.GetBonus(index) - 1) * 100, Form::fine);
}
double Contagion::Health() const {
  const LargeNumber health = GetHP();
  return health > 0 ? ToDouble((health - Data().DmgDone) / health) : 0;
}
QString Contagion::HealthText() const {
  return Form::Numb(GetHP() - Data().DmgDone, Form::fine);
}
QString Contagion::GrasshopperText() const {
  return Form::Numb(Data().CurrentGrasshopper);
}
bool Contagion::Attacked() const {
  return Data().CurrentGrasshopper > 0;
}
