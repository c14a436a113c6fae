#include "AssemblerMain.h"

#include "Achievements.h"
#include "BonusID.h"
#include "BonusIcon.h"
#include "Evolution.h"
#include "FarmTexts.h"
#include "Form.h"
#include "IsOpen.h"
#include "Text.h"

namespace {

using ID = BonusIDEnum;

constexpr int startingLevels[] = {0, 25, 50, 75, 100, 150};

const struct {
  int levels;
  int opensAt;  // levels of all lines together
  LargeNumber cost;
  double costGrowth;
  struct {
    int32_t id;
    double gain;
  } bonuses[std::size(startingLevels)];
} lines[] = {
    {100, 0, 100, 0.1, {{ID::HEALTHYPOTATO, 0.1}, {ID::PLANTRANKEXP, 0.025}, {ID::FRIESBONUS, 0.025}}},
    {100, 10, 2500, 0.1, {{ID::POTATO, 0.05}, {ID::CLASSEXP, 0.05}, {ID::SKULL, 0.025}}},
    {150,
     30,
     1e5,
     0.15,
     {{ID::CONFECTIONEXP, 0.05},
      {ID::GRASSHOPPERDAMAGE, 0.05},
      {ID::MILKBONUS, 0.05},
      {ID::FRIESBONUS, 0.05}}},
    {100,
     75,
     2e6,
     0.1,
     {{ID::HEALTHYPOTATO, 0.15}, {ID::PROTEINBONUS, 0.025}, {ID::PLANTFINALPRODUCTION, 0.1}}},
    {150,
     125,
     2e7,
     0.15,
     {{ID::HEALTHYPOTATO, 0.2}, {ID::POTATO, 0.1}, {ID::CALCIUMEXP, 0.05}, {ID::CONTAGIONHP, 0.1}}},
    {200,
     175,
     2e8,
     0.2,
     {{ID::FRIESBONUS, 0.025},
      {ID::CLASSEXP, 0.1},
      {ID::PLANTRANKEXP, 0.1},
      {ID::PROTEINBONUS, 0.05},
      {ID::BREWINGEXP, 0.1}}},
    {100, 250, 2e9, 0.1, {{ID::WHACKSCORE, 0.1}, {ID::POOPBONUS, 0.1}, {ID::GRASSHOPPERDAMAGE, 0.1}}},
    {150,
     325,
     5e10,
     0.15,
     {{ID::PLANTMANUALHARVEST, 0.05},
      {ID::PLANTFINALPRODUCTION, 0.2},
      {ID::MILKBONUS, 0.1},
      {ID::CONTAGIONHP, 0.15}}},
    {200,
     425,
     1e12,
     0.2,
     {{ID::PROTEINBONUS, 0.05},
      {ID::REINCPOINT, 0.025},
      {ID::PETLEVELEXP, 0.05},
      {ID::WORMQTY, 0.1},
      {ID::HEALTHYPOTATO, 0.3}}},
    {150,
     550,
     5e13,
     0.15,
     {{ID::GRASSHOPPERDAMAGE, 0.05},
      {ID::CALCIUMEXP, 0.1},
      {ID::FRIESBONUS, 0.05},
      {ID::PLANTMANUALHARVEST, 0.1}}},
    {100, 850, 1e24, 0.2, {{ID::PLANTFINALPRODUCTION, 0.05}, {ID::CARDEXPB, 0.05}, {ID::PETRANKEXP, 0.05}}},
    {200,
     950,
     1e28,
     0.4,
     {{ID::ITEMRATING, 0.01},
      {ID::PROTEINBONUS, 0.05},
      {ID::FERMENTINGEXP, 0.25},
      {ID::CONTAGIONHP, 0.15},
      {ID::BREWINGEXP, 0.2}}},
    {150,
     1100,
     1e33,
     0.3,
     {{ID::PETDMG, 0.01}, {ID::HEALTHYPOTATO, 0.35}, {ID::MILKBONUS, 0.05}, {ID::CALCIUMEXP, 0.2}}},
    {150,
     1175,
     5e36,
     0.3,
     {{ID::CARDPOWERB, 0.01},
      {ID::RESIDUEBONUS, 0.1},
      {ID::GRASSHOPPERDAMAGE, 0.15},
      {ID::REINCPOINT, 0.05}}},
    {200,
     1250,
     1e40,
     0.4,
     {{ID::REINCARNATIONEXP, 0.01},
      {ID::PROTEINBONUS, 0.1},
      {ID::FERMENTINGEXP, 0.25},
      {ID::FRIESBONUS, 0.05},
      {ID::HEALTHYPOTATO, 0.5}}},
    {100, 1350, 1e44, 0.2, {{ID::EXPETOKEN, 0.01}, {ID::SKULL, 0.25}, {ID::PETLEVELEXP, 0.15}}},
    {150,
     1500,
     1e46,
     4.5,
     {{ID::MILKBONUS, 0.15}, {ID::PLANTMANUALHARVEST, 0.15}, {ID::CARDEXPB, 0.1}, {ID::CONTAGIONHP, 0.2}}},
    {100,
     1600,
     1e48,
     3,
     {{ID::RENOWNBONUS, 0.01}, {ID::PROTEINBONUS, 0.05}, {ID::PLANTFINALPRODUCTION, 0.25}}},
    {100, 1700, 1e52, 3, {{ID::FRIESBONUS, 0.05}, {ID::RESIDUEBONUS, 0.15}, {ID::GRASSHOPPERDAMAGE, 0.25}}},
    {150,
     1850,
     1e63,
     4.5,
     {{ID::REINCPOINT, 0.1}, {ID::FERMENTINGEXP, 0.5}, {ID::REINCARNATIONEXP, 0.02}, {ID::CARDPOWERB, 0.01}}},
    {300,
     2150,
     1e77,
     9,
     {{ID::BUILDINGSPEED, 0.02},
      {ID::HEALTHYPOTATO, 0.5},
      {ID::GRASSHOPPERDAMAGE, 0.35},
      {ID::PROTEINBONUS, 0.05},
      {ID::ITEMRATING, 0.02},
      {ID::EXPETOKEN, 0.01}}},
    {200,
     2350,
     1e87,
     6,
     {{ID::PETLEVELEXP, 0.25},
      {ID::POTATO, 1.25},
      {ID::CARDEXPB, 0.1},
      {ID::FRIESBONUS, 0.05},
      {ID::RESIDUEBONUS, 0.2}}},
    {100, 2450, 1e100, 6, {{ID::REINCARNATIONEXP, 0.02}, {ID::CARDPOWERB, 0.02}, {ID::PETDMG, 0.02}}},
    {200,
     2650,
     1e120,
     12,
     {{ID::ITEMRATING, 0.02},
      {ID::BUILDINGSPEED, 0.02},
      {ID::REINCPOINT, 0.1},
      {ID::PROTEINBONUS, 0.1},
      {ID::PLANTFINALPRODUCTION, 0.3}}},
    {300,
     2950,
     1e160,
     18,
     {{ID::HEALTHYPOTATO, 0.5},
      {ID::FRIESBONUS, 0.05},
      {ID::GRASSHOPPERDAMAGE, 0.5},
      {ID::PROTEINBONUS, 0.1},
      {ID::CONTAGIONHP, 0.25},
      {ID::PLANTMANUALHARVEST, 0.25}}},
    {300,
     3250,
     1e240,
     18,
     {{ID::REINCARNATIONEXP, 0.02},
      {ID::PETDMG, 0.02},
      {ID::CARDPOWERB, 0.02},
      {ID::ITEMRATING, 0.03},
      {ID::REINCPOINT, 0.2},
      {ID::MININGEXP, 0.05}}},
    {200,
     3600,
     {1, 350},
     21,
     {{ID::SKULLPOWDER, 0.002},
      {ID::MININGPOWER, 0.05},
      {ID::SWEETPOTATO, 0.005},
      {ID::CARDEXPB, 0.2},
      {ID::EXPETOKEN, 0.02}}},
    {150,
     3800,
     {1, 440},
     21,
     {{ID::SUBCLASSEXP, 0.002}, {ID::GRASSHOPPERDAMAGE, 0.75}, {ID::PETDMG, 0.03}, {ID::CARDPOWERB, 0.02}}},
    {200,
     3950,
     {1, 500},
     25,
     {{ID::HEALTHYPOTATO, 1},
      {ID::FRIESBONUS, 0.1},
      {ID::SEEDCHUNKS, 0.002},
      {ID::PROTEINBONUS, 0.15},
      {ID::BUILDINGSPEED, 0.02}}},
    {300,
     4150,
     {1, 570},
     30,
     {{ID::SKULLPOWDER, 0.003},
      {ID::REINCARNATIONEXP, 0.05},
      {ID::ITEMRATING, 0.05},
      {ID::PLANTFINALPRODUCTION, 0.5},
      {ID::RENOWNBONUS, 0.02},
      {ID::EXPETOKEN, 0.02}}},
    {300,
     4450,
     {1, 650},
     30,
     {{ID::ITEMRATING, 0.05},
      {ID::SUBCLASSEXP, 0.002},
      {ID::MININGPOWER, 0.05},
      {ID::SWEETPOTATO, 0.01},
      {ID::SEEDCHUNKS, 0.002},
      {ID::CARDPOWERB, 0.02}}},
};
constexpr int lineCount = std::size(lines);

// The order of the summary. Potatoes and skulls give their places to what they evolve into.
constexpr int32_t summary[] = {17, 1,  2, 3,  9,  7,  4,  14, 15, 16, 23, 25, 32, 26, 24, 29, 30, 27, 28, 6,
                               5,  31, 8, 10, 11, 12, 13, 18, 19, 20, 22, 21, 33, 34, 35, 36, 37, 40, 41};

LargeNumber Factor(const AssemblerData& line, const AssemblerDataBonus& bonus) {
  if (!IsOpen(line)) return 1;
  return Pow(BD(1 + bonus.Gain), std::max(0, line.Level - bonus.StartingLevel + 1));
}

QStringList Cells(int32_t bonus, const QString& factor) {
  const bool divides = bonus == ID::CONTAGIONHP || bonus == ID::PLANTGROWTH || bonus == ID::BUILDINGSPEED;
  return {BonusIcon(bonus), Text(Indexed("PetMain.PetBonus", bonus)), (divides ? '/' : 'x') + factor};
}

}  // namespace

AssemblerMain::AssemblerMain(GameManager& gm) : Manager(gm) {
  for (int index = 0; index < lineCount; ++index) Lines << new AssemblyLine(index, *this, gm);
}

void AssemblerMain::CreateAssemblyLine() {
  if (std::ssize(PD.AssemblerCollection) < lineCount) PD.AssemblerCollection.resize(lineCount);
  for (int index = 0; index < lineCount; ++index) {
    AssemblerData& line = PD.AssemblerCollection[index];
    if (!line.BonusList.empty()) continue;
    line.ID = index;
    line.LevelMax = lines[index].levels;
    line.LockQty = lines[index].opensAt;
    line.BaseCost = lines[index].cost;
    line.CostExpo = lines[index].costGrowth;
    for (const auto [id, gain] : lines[index].bonuses)
      if (id) line.BonusList.push_back({id, startingLevels[line.BonusList.size()], gain});
  }
  SetOpen(PD.AssemblerCollection[0]);
}

void AssemblerMain::Transcend() {
  PD.AssemblerCollection.clear();
  CreateAssemblyLine();
  PD.ACUTotalAssemblyLine = 0;
}

void AssemblerMain::PotatoEvolution() {
  Rewire(1, 0, ID::SWEETPOTATO, 0.0001);
  Rewire(4, 1, ID::SWEETPOTATO, 0.0001);
  Rewire(21, 1, ID::SWEETPOTATO, 0.002);
}

void AssemblerMain::SkullEvolution() {
  Rewire(1, 2, ID::SKULLPOWDER, 0.0001);
  Rewire(15, 1, ID::SKULLPOWDER, 0.0001);
}

void AssemblerMain::Rewire(int line, size_t slot, int32_t bonusID, double gain) {
  auto& bonuses = PD.AssemblerCollection[line].BonusList;
  if (slot < bonuses.size()) bonuses[slot] = {bonusID, startingLevels[slot], gain};
}

LargeNumber AssemblerMain::GetAssemblerBonus(int bonusID) const {
  LargeNumber product = 1;
  for (const AssemblerData& line : PD.AssemblerCollection)
    for (const AssemblerDataBonus& bonus : line.BonusList)
      if (bonus.ID == bonusID) product *= Factor(line, bonus);
  return product;
}

void AssemblerMain::RefreshAssemblyLineLock() {
  for (AssemblerData& line : PD.AssemblerCollection)
    if (PD.ACUTotalAssemblyLine >= line.LockQty) SetOpen(line);
  GM.UpdateEveryStatsBonuses();
}

QString AssemblerMain::TotalLineCountText() const {
  return Form::Numb(PD.ACUTotalAssemblyLine);
}
bool AssemblerMain::HidesMaxed() const {
  return PD.AssemblyShowHideMaxed != 0;
}

QStringList AssemblerMain::AllAssemblerBonuses() const {
  QStringList cells;
  for (int32_t bonus : summary) {
    if (bonus == ID::POTATO && Evolution::SweetPotatoes(PD)) bonus = ID::SWEETPOTATO;
    if (bonus == ID::SKULL && Evolution::SkullPowder(PD)) bonus = ID::SKULLPOWDER;
    const LargeNumber factor = GetAssemblerBonus(bonus);
    if (factor > 1) cells << Cells(bonus, Form::Numb(factor, Form::precise.Decimals(2)));
  }
  return cells;
}

AssemblyLine::AssemblyLine(int index, AssemblerMain& hall, GameManager& gm)
    : Shown(&hall), index(index), hall(hall), GM(gm), PD(gm.PD) {}

LargeNumber AssemblyLine::GetLevelCost() const {
  const AssemblerData& line = Data();
  const double growth = line.CostExpo + 1 + line.CostExpo * line.Level * 0.02;
  return (line.BaseCost + line.BaseCost * line.Level) * Pow(BD(growth), line.Level) /
         PD.AssemblyCostReductionBonus;
}

// The stock is rounded for this, so a purchase may leave it a little below 0.
bool AssemblyLine::Affordable() const {
  return Round(PD.ProteinCurrent) >= GetLevelCost();
}

void AssemblyLine::TryToLevelUp() {
  if (!IsOpen(Data()) || Maxed() || !Affordable()) return;
  PD.ProteinCurrent -= GetLevelCost();
  ++Data().Level;
  GM.ACM->TotalAssemblyLine(1);
  hall.RefreshAssemblyLineLock();
}

QString AssemblyLine::Title() const {
  return Text("AssemblerMain.AssemblyLine", index + 1);
}
QString AssemblyLine::Requirement() const {
  return IsOpen(Data()) ? QString() : Form::Numb(Data().LockQty);
}
QString AssemblyLine::LevelText() const {
  return QString::number(Data().Level) + '/' + QString::number(Data().LevelMax);
}
double AssemblyLine::Progress() const {
  return Maxed() ? 1 : Data().Level / Max(1.0, Data().LevelMax);
}
QString AssemblyLine::CostText() const {
  return Maxed() ? QString() : Form::Numb(GetLevelCost(), Form::brief);
}
bool AssemblyLine::Maxed() const {
  return Data().Level >= Data().LevelMax;
}
bool AssemblyLine::InSight() const {
  return !(Maxed() && hall.HidesMaxed());
}

QStringList AssemblyLine::Bonuses() const {
  QStringList cells;
  for (const AssemblerDataBonus& bonus : Data().BonusList)
    cells << Cells(bonus.ID, Form::Numb(Factor(Data(), bonus), Form::usual.Decimals(3)))
          << (bonus.StartingLevel > Data().Level ? QString::number(bonus.StartingLevel) : QString());
  return cells;
}
