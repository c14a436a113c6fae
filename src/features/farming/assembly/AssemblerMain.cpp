/*
 * Sells levels of the assembly lines for protein and works out the bonuses that these levels
 * multiply. A constant table describes the lines; CreateAssemblyLine copies it into the player's
 * data, and costs, limits and bonuses are read from that copy afterwards. A purchase pays, raises
 * the level, and then has the hall open the lines whose threshold is met and refresh the game's
 * stats. The evolutions swap single bonuses inside the copy, so the table and the player's data
 * may differ.
 */
#include "AssemblerMain.h"

#include "Achievements.h"
#include "BonusID.h"
#include "BonusIcon.h"
#include "Form.h"
#include "Text.h"

namespace {

using ID = BonusIDEnum;

// The level at which a bonus starts, by its place in the line: the third one starts at 50. The
// length also limits how many bonuses a line can have. A bonus whose start lies above the line's
// own levels would stay without effect.
constexpr int startingLevels[] = {0, 25, 50, 75, 100, 150};

struct Line {
  int levels;
  int opensAt;  // levels of all lines together
  LargeNumber cost;
  // The share by which each level raises the price, itself growing with the level; see
  // GetLevelCost.
  double costGrowth;
  // Rows with fewer bonuses leave the rest zeroed, and an id of 0 is taken as an empty place.
  struct {
    int32_t id;
    // A share, not a percentage: 0.1 multiplies by 1.1 for each level that counts.
    double gain;
  } bonuses[std::size(startingLevels)];
};

// They stand in here for the bonuses' names.
struct Tables : BonusIDEnum {
  // clang-format off
  static inline const Line lines[] = {
    {100, 0,    100,      0.1,  {{HEALTHYPOTATO, 0.1}, {PLANTRANKEXP, 0.025}, {FRIESBONUS, 0.025}}},
    {100, 10,   2500,     0.1,  {{POTATO, 0.05}, {CLASSEXP, 0.05}, {SKULL, 0.025}}},
    {150, 30,   1e5,      0.15, {{CONFECTIONEXP, 0.05}, {GRASSHOPPERDAMAGE, 0.05}, {MILKBONUS, 0.05},
                                 {FRIESBONUS, 0.05}}},
    {100, 75,   2e6,      0.1,  {{HEALTHYPOTATO, 0.15}, {PROTEINBONUS, 0.025}, {PLANTFINALPRODUCTION, 0.1}}},
    {150, 125,  2e7,      0.15, {{HEALTHYPOTATO, 0.2}, {POTATO, 0.1}, {CALCIUMEXP, 0.05}, {CONTAGIONHP, 0.1}}},
    {200, 175,  2e8,      0.2,  {{FRIESBONUS, 0.025}, {CLASSEXP, 0.1}, {PLANTRANKEXP, 0.1}, {PROTEINBONUS, 0.05},
                                 {BREWINGEXP, 0.1}}},
    {100, 250,  2e9,      0.1,  {{WHACKSCORE, 0.1}, {POOPBONUS, 0.1}, {GRASSHOPPERDAMAGE, 0.1}}},
    {150, 325,  5e10,     0.15, {{PLANTMANUALHARVEST, 0.05}, {PLANTFINALPRODUCTION, 0.2}, {MILKBONUS, 0.1},
                                 {CONTAGIONHP, 0.15}}},
    {200, 425,  1e12,     0.2,  {{PROTEINBONUS, 0.05}, {REINCPOINT, 0.025}, {PETLEVELEXP, 0.05}, {WORMQTY, 0.1},
                                 {HEALTHYPOTATO, 0.3}}},
    {150, 550,  5e13,     0.15, {{GRASSHOPPERDAMAGE, 0.05}, {CALCIUMEXP, 0.1}, {FRIESBONUS, 0.05},
                                 {PLANTMANUALHARVEST, 0.1}}},
    {100, 850,  1e24,     0.2,  {{PLANTFINALPRODUCTION, 0.05}, {CARDEXPB, 0.05}, {PETRANKEXP, 0.05}}},
    {200, 950,  1e28,     0.4,  {{ITEMRATING, 0.01}, {PROTEINBONUS, 0.05}, {FERMENTINGEXP, 0.25}, {CONTAGIONHP, 0.15},
                                 {BREWINGEXP, 0.2}}},
    {150, 1100, 1e33,     0.3,  {{PETDMG, 0.01}, {HEALTHYPOTATO, 0.35}, {MILKBONUS, 0.05}, {CALCIUMEXP, 0.2}}},
    {150, 1175, 5e36,     0.3,  {{CARDPOWERB, 0.01}, {RESIDUEBONUS, 0.1}, {GRASSHOPPERDAMAGE, 0.15},
                                 {REINCPOINT, 0.05}}},
    {200, 1250, 1e40,     0.4,  {{REINCARNATIONEXP, 0.01}, {PROTEINBONUS, 0.1}, {FERMENTINGEXP, 0.25},
                                 {FRIESBONUS, 0.05}, {HEALTHYPOTATO, 0.5}}},
    {100, 1350, 1e44,     0.2,  {{EXPETOKEN, 0.01}, {SKULL, 0.25}, {PETLEVELEXP, 0.15}}},
    {150, 1500, 1e46,     4.5,  {{MILKBONUS, 0.15}, {PLANTMANUALHARVEST, 0.15}, {CARDEXPB, 0.1}, {CONTAGIONHP, 0.2}}},
    {100, 1600, 1e48,     3,    {{RENOWNBONUS, 0.01}, {PROTEINBONUS, 0.05}, {PLANTFINALPRODUCTION, 0.25}}},
    {100, 1700, 1e52,     3,    {{FRIESBONUS, 0.05}, {RESIDUEBONUS, 0.15}, {GRASSHOPPERDAMAGE, 0.25}}},
    {150, 1850, 1e63,     4.5,  {{REINCPOINT, 0.1}, {FERMENTINGEXP, 0.5}, {REINCARNATIONEXP, 0.02},
                                 {CARDPOWERB, 0.01}}},
    {300, 2150, 1e77,     9,    {{BUILDINGSPEED, 0.02}, {HEALTHYPOTATO, 0.5}, {GRASSHOPPERDAMAGE, 0.35},
                                 {PROTEINBONUS, 0.05}, {ITEMRATING, 0.02}, {EXPETOKEN, 0.01}}},
    {200, 2350, 1e87,     6,    {{PETLEVELEXP, 0.25}, {POTATO, 1.25}, {CARDEXPB, 0.1}, {FRIESBONUS, 0.05},
                                 {RESIDUEBONUS, 0.2}}},
    {100, 2450, 1e100,    6,    {{REINCARNATIONEXP, 0.02}, {CARDPOWERB, 0.02}, {PETDMG, 0.02}}},
    {200, 2650, 1e120,    12,   {{ITEMRATING, 0.02}, {BUILDINGSPEED, 0.02}, {REINCPOINT, 0.1}, {PROTEINBONUS, 0.1},
                                 {PLANTFINALPRODUCTION, 0.3}}},
    {300, 2950, 1e160,    18,   {{HEALTHYPOTATO, 0.5}, {FRIESBONUS, 0.05}, {GRASSHOPPERDAMAGE, 0.5},
                                 {PROTEINBONUS, 0.1}, {CONTAGIONHP, 0.25}, {PLANTMANUALHARVEST, 0.25}}},
    {300, 3250, 1e240,    18,   {{REINCARNATIONEXP, 0.02}, {PETDMG, 0.02}, {CARDPOWERB, 0.02}, {ITEMRATING, 0.03},
                                 {REINCPOINT, 0.2}, {MININGEXP, 0.05}}},
    {200, 3600, {1, 350}, 21,   {{SKULLPOWDER, 0.002}, {MININGPOWER, 0.05}, {SWEETPOTATO, 0.005}, {CARDEXPB, 0.2},
                                 {EXPETOKEN, 0.02}}},
    {150, 3800, {1, 440}, 21,   {{SUBCLASSEXP, 0.002}, {GRASSHOPPERDAMAGE, 0.75}, {PETDMG, 0.03}, {CARDPOWERB, 0.02}}},
    {200, 3950, {1, 500}, 25,   {{HEALTHYPOTATO, 1}, {FRIESBONUS, 0.1}, {SEEDCHUNKS, 0.002}, {PROTEINBONUS, 0.15},
                                 {BUILDINGSPEED, 0.02}}},
    {300, 4150, {1, 570}, 30,   {{SKULLPOWDER, 0.003}, {REINCARNATIONEXP, 0.05}, {ITEMRATING, 0.05},
                                 {PLANTFINALPRODUCTION, 0.5}, {RENOWNBONUS, 0.02}, {EXPETOKEN, 0.02}}},
    {300, 4450, {1, 650}, 30,   {{ITEMRATING, 0.05}, {SUBCLASSEXP, 0.002}, {MININGPOWER, 0.05}, {SWEETPOTATO, 0.01},
                                 {SEEDCHUNKS, 0.002}, {CARDPOWERB, 0.02}}},
  };

  // The order of the summary. Potatoes and skulls give their places to what they evolve into.
  static constexpr int32_t summary[] = {
    ATTACKHP, POTATO, CLASSEXP, SKULL, WHACKSCORE, POOPBONUS, CONFECTIONEXP, WORMQTY, LARVAQTY, LARVAEFF,
    HEALTHYPOTATO, PLANTMANUALHARVEST, PLANTGROWTH, PLANTFINALPRODUCTION, PLANTRANKEXP, GRASSHOPPERDAMAGE,
    CONTAGIONHP, FRIESBONUS, PROTEINBONUS, ITEMRATING, REINCARNATIONEXP, REINCPOINT, MILKBONUS, BREWINGEXP,
    CALCIUMEXP, FERMENTINGEXP, RESIDUEBONUS, PETDMG, PETLEVELEXP, PETRANKEXP, CARDEXPB, CARDPOWERB, EXPETOKEN,
    MININGEXP, MININGPOWER, BUILDINGSPEED, RENOWNBONUS, SUBCLASSEXP, SEEDCHUNKS};
  // clang-format on
};
// The rows and the player's data both take their number from the table. A line is known by its
// place there, also in the evolutions, so a new line belongs at the end.
constexpr int lineCount = std::size(Tables::lines);

// The level that reaches the start counts already. With a gain of 0.05 and a start of 25, level 24
// gives 1, level 25 gives 1.05 and level 30 gives 1.05^6, about 1.34. A first bonus starts at 0,
// so an open line at level 0 already gives it once.
LargeNumber Factor(const AssemblerData& line, const AssemblerDataBonus& bonus) {
  if (!IsOpen(line)) return 1;
  return Pow(BD(1 + bonus.Gain), std::max(0, line.Level - bonus.StartingLevel + 1));
}

// The factor for CONTAGIONHP is shown as a divisor, the others as multipliers.
FactRow Crate(int32_t bonus, const QString& factor, const QString& awaited = {}) {
  const char sign = bonus == ID::CONTAGIONHP ? '/' : 'x';
  return {BonusIcon(bonus), Text(Indexed("PetMain.PetBonus", bonus)), sign + factor, awaited};
}

}  // namespace

AssemblerMain::AssemblerMain(GameManager& gm) : Manager(gm) {
  // The rows know their line by index and look it up at each use, so they outlive the clearing of
  // the collection in Transcend.
  for (int index = 0; index < lineCount; ++index) Lines << new AssemblyLine(index, *this, gm);
}

void AssemblerMain::CreateAssemblyLine() {
  // Grows the collection but does not shrink it; lines already there keep their place.
  if (std::ssize(PD.AssemblerCollection) < lineCount) PD.AssemblerCollection.resize(lineCount);
  for (int index = 0; index < lineCount; ++index) {
    AssemblerData& line = PD.AssemblerCollection[index];
    // A line with bonuses has been filled before. Skipping it keeps its level and its evolved
    // bonuses, but also its old figures if the table has changed since.
    if (!line.BonusList.empty()) continue;
    const Line& row = Tables::lines[index];
    line.ID = index;
    line.LevelMax = row.levels;
    line.LockQty = row.opensAt;
    line.BaseCost = row.cost;
    line.CostExpo = row.costGrowth;
    // The bonuses added so far give the place of the next one, and with it the starting level:
    // with two in the list, the third gets 50.
    for (const auto [id, gain] : row.bonuses)
      if (id) line.BonusList.push_back({id, startingLevels[line.BonusList.size()], gain});
  }
  // Without an open line TryToLevelUp would refuse every purchase, and no purchase could raise the
  // total that opens the others.
  SetOpen(PD.AssemblerCollection[0]);
}

void AssemblerMain::Transcend() {
  // Emptied first, because CreateAssemblyLine passes over lines that have bonuses. The rebuilt
  // lines carry the table's bonuses again, without what the evolutions put in.
  PD.AssemblerCollection.clear();
  CreateAssemblyLine();
  PD.ACUTotalAssemblyLine = 0;
}

void AssemblerMain::PotatoEvolution() {
  // Lines and places count from 0, so 21 is the line titled 22. These three places are where the
  // table has POTATO; a change of its order must be followed here.
  Rewire(1, 0, ID::SWEETPOTATO, 0.0001);
  Rewire(4, 1, ID::SWEETPOTATO, 0.0001);
  Rewire(21, 1, ID::SWEETPOTATO, 0.002);
}

void AssemblerMain::SkullEvolution() {
  // The two places where the table has SKULL.
  Rewire(1, 2, ID::SKULLPOWDER, 0.0001);
  Rewire(15, 1, ID::SKULLPOWDER, 0.0001);
}

// Puts another bonus into a place and keeps that place's starting level, so the player's levels
// count for it at once. A missing place is skipped, but the line itself must exist: the collection
// has to be filled before. Doing it twice changes nothing more.
void AssemblerMain::Rewire(int line, size_t slot, int32_t bonusID, double gain) {
  auto& bonuses = PD.AssemblerCollection[line].BonusList;
  if (slot < bonuses.size()) bonuses[slot] = {bonusID, startingLevels[slot], gain};
}

// Several lines may raise the same bonus, and their factors multiply: 1.1 from one and 1.2 from
// another give 1.32. A bonus that no line raises gives 1.
LargeNumber AssemblerMain::GetAssemblerBonus(int bonusID) const {
  LargeNumber product = 1;
  for (const AssemblerData& line : PD.AssemblerCollection)
    for (const AssemblerDataBonus& bonus : line.BonusList)
      if (bonus.ID == bonusID) product *= Factor(line, bonus);
  return product;
}

// Opens lines but closes none. The stats are refreshed even if nothing opens, since the level just
// bought has changed a factor.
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

QList<FactRow> AssemblerMain::AllAssemblerBonuses() const {
  QList<FactRow> crates;
  for (int32_t bonus : Tables::summary) {
    // Changes the loop's own copy, not the list. Sweet potatoes and skull powder are not listed
    // themselves, so they appear only through this exchange.
    if (bonus == ID::POTATO && Evolution::SweetPotatoes(PD)) bonus = ID::SWEETPOTATO;
    if (bonus == ID::SKULL && Evolution::SkullPowder(PD)) bonus = ID::SKULLPOWDER;
    const LargeNumber factor = GetAssemblerBonus(bonus);
    // A factor of 1 means that no open line has reached this bonus yet, so it is left out.
    if (factor > 1) crates << Crate(bonus, Form::Numb(factor, Form::precise.Decimals(2)));
  }
  return crates;
}

AssemblyLine::AssemblyLine(int index, AssemblerMain& hall, GameManager& gm)
    : Shown(&hall), index(index), hall(hall), GM(gm), PD(gm.PD) {}

// Grows in three ways: the base rises with the level, the growth is raised to the level, and the
// growth itself creeps up. The first line at level 10 costs 100 * 11 * 1.12^10, about 3416, before
// the reduction; at level 0 it costs 100.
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
  // Paid before the level rises, as GetLevelCost reads the level and would otherwise charge for
  // the next one.
  PD.ProteinCurrent -= GetLevelCost();
  ++Data().Level;
  GM.ACM->TotalAssemblyLine(1);
  // Comes last, because it reads the total of all levels and refreshes the stats with the new
  // level.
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

QList<FactRow> AssemblyLine::Bonuses() const {
  QList<FactRow> crates;
  // Bonuses still out of reach are listed too, with a factor of 1 and the level they wait for. At
  // exactly that level the remark goes, as Factor counts it already.
  for (const AssemblerDataBonus& bonus : Data().BonusList)
    crates << Crate(bonus.ID, Form::Numb(Factor(Data(), bonus), Form::usual.Decimals(3)),
                    bonus.StartingLevel > Data().Level ? QString::number(bonus.StartingLevel) : QString());
  return crates;
}
