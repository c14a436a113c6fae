/*
 * Runs the town's buildings, from the price and time of a level to the bonus it gives. ClickBuild
 * takes the minerals and a builder, BuildTick adds work until the needed time is reached, and
 * Finish raises the level and frees the builder. The fixed numbers of each building stand in
 * `plans`, while its progress lives in TownCollection under the same index. Renown multiplies what
 * a level is worth, and the trade center is ticked from here. AddMissingBuildings must have filled
 * the collection before a Building is asked for its data.
 */
#include "TownMain.h"

#include "Achievements.h"
#include "Algorithm.h"
#include "Durations.h"
#include "Form.h"
#include "MinerMain.h"
#include "Minerals.h"
#include "PortalShop.h"
#include "ShowUnlock.h"
#include "TradeCenter.h"

namespace {

// The values index CurrentMinerals and are also the power used in GetCost, so their order affects
// prices.
enum : int32_t { Stone, Brass, Iron, Gold, Platinum };
// Exponent bonuses add up level by level, Factor bonuses multiply, and None gives no bonus through
// GetBuildingBonus.
enum Effect { Exponent, Factor, None };

// Minerals, difficulty, base time, both exponents and the caps are copied into the save when a
// building is first filled in, so changing them here does not reach a building that is already
// saved. The other fields are read from the plan each time.
struct Plan {
  std::vector<int32_t> minerals;
  float buildDifficulty;
  double baseTime;
  float costExpo, bonusExpo;
  int softCap, hardCap;
  Effect effect;
  double renown = 0.1;  // what a rank of renown adds to a level's worth
  int opensAt = 0;      // ascensions
  double baseCost = 250;
  double extraTime = 0;
};

// clang-format off
const Plan plans[] = {
  {{Stone, Brass},          0.015f, 3600,   0.2f,  0.02f,  90,  200, Exponent},  // potatoes
  {{Brass, Iron},           0.015f, 3600,   0.2f,  0.02f,  90,  200, Exponent},  // skulls
  {{Stone, Iron},           0.015f, 3600,   0.2f,  0.01f,  90,  200, Exponent},  // whack score
  {{Stone, Gold},           0.015f, 3600,   0.2f,  0.01f,  90,  200, Exponent},  // poop
  {{Iron, Platinum},        0.015f, 3600,   0.2f,  0.01f,  90,  200, Exponent},  // milk
  {{Brass, Gold},           0.03f,  10'800, 0.4f,  0.5f,   45,  100, Factor},    // residue
  {{Gold, Platinum},        0.05f,  10'800, 1,     0.5f,   35,  75,  Factor},    // reincarnation points
  {{Brass, Platinum},       0.03f,  10'800, 0.5f,  0.01f,  35,  100, Exponent},  // healthy potatoes
  {{Stone, Iron},           0.03f,  10'800, 0.6f,  0.5f,   35,  100, Factor},    // protein
  {{Iron, Gold, Platinum},  0.1f,   43'200, 2.5f,  0.01f,  15,  25,  None},      // the trade center
  {{Stone, Brass, Gold},    0.05f,  10'800, 1,     0.02f,  10,  25,  Factor, 0.001, 15, 5000},                // tokens
  {{Brass, Gold, Platinum}, 0.01f,  3600,   0.1f,  0.1f,   100, 250, Factor, 0.005, 30, 15'000, 2'573'600},   // reincarnation exp
  {{Stone, Iron, Platinum}, 0.01f,  3600,   0.1f,  0.1f,   100, 250, Factor, 0.005, 35, 30'000, 2'573'600},   // pet damage
  {{Iron, Gold, Platinum},  0.065f, 10'800, 1.25f, 0.01f,  10,  25,  Factor, 0.005, 40, 1e40,   10'736'000},  // sweet potatoes
  {{Stone, Brass, Gold},    0.08f,  21'600, 1.5f,  0.01f,  10,  25,  Factor, 0.005, 50, 1e50,   21'472'000},  // skull powder
  {{Brass, Iron, Platinum}, 0.06f,  10'800, 1.17f, 0.005f, 10,  25,  Factor, 0.005, 25, 7000,   864'000},     // subclass exp
  {{Stone, Gold, Platinum}, 0.07f,  10'800, 1.35f, 0.005f, 10,  25,  Factor, 0.005, 30, 10'000, 1'728'000},   // seed chunks
};
// clang-format on
constexpr int buildings = std::size(plans);
// Rows are found by Building::Kind, so they must keep that order. The check covers the number of
// rows, not their order.
static_assert(buildings == Building::SeedChunks + 1);

// Ranks up to 50 count in full, those up to 100 a tenth and later ones a fiftieth. With a multi of
// 0.1, rank 50 gives 5, rank 100 gives 5.5 and rank 120 gives 5.54.
double RenownBonus(int rank, double multi) {
  if (rank <= 50) return rank * multi;
  return rank <= 100 ? 50 * multi + 0.1 * multi * (rank - 50) : 55 * multi + 0.02 * multi * (rank - 100);
}

// With a BonusExpo of 0.02 and a renown of 0.1 a rank, rank 10 doubles the worth of a level to
// 0.04.
double WorthOfALevel(const PlayerData& PD, int building) {
  return (1 + RenownBonus(PD.TownRenownRank, plans[building].renown)) * PD.TownCollection[building].BonusExpo;
}

QString BuildingTimeleft(double seconds) {
  if (seconds >= anHour) return Form::TwoUnits(seconds);
  if (seconds >= aMinute) return Form::Countdown(seconds);
  return seconds > 0 ? Form::Full(seconds) : QStringLiteral("--:--");
}

}  // namespace

TownMain::TownMain(GameManager& gm) : Manager(gm) {
  for (int id = 0; id < buildings; ++id) Buildings << new Building(gm, id);
  // Qt deletes children with their parent, so the town owns its buildings from here on.
  for (Building* building : Buildings) building->setParent(this);
}

void TownMain::Prepare() {
  Unselect();
  TickAutoBuild = 0;
  AddMissingBuildings();
}

void TownMain::Opened() {
  Unselect();
  GM.TRC->CloseTradeCenter();
  CheckBuildingUnlock();
}

void TownMain::AddMissingBuildings() {
  PD.TownAutoBuild.resize(buildings);
  PD.TownCollection.resize(buildings);
  for (int id = 0; id < buildings; ++id) {
    const Plan& plan = plans[id];
    TownData& building = PD.TownCollection[id];
    // An entry without minerals has just been added by the resize, so it gets its plan. Filled
    // entries keep their saved numbers and level.
    if (building.MineralID.empty()) {
      building = {.MineralID = plan.minerals,
                  .BuildDifficulty = plan.buildDifficulty,
                  .CostExpo = plan.costExpo,
                  .BonusExpo = plan.bonusExpo,
                  .BaseTime = plan.baseTime,
                  .SoftCapLevel = plan.softCap,
                  .HardCapLevel = plan.hardCap};
      SetOpen(building, plan.opensAt <= 0);
    }
    // Other methods use the ID as an index into Buildings and `plans`, so it is set again for old
    // entries too.
    building.ID = id;
  }
}

// Only ever opens buildings. CanStart looks at this saved flag, so reaching the needed ascensions
// has no effect on building until this has run.
void TownMain::CheckBuildingUnlock() {
  for (TownData& building : PD.TownCollection)
    if (!Buildings[building.ID]->Locked()) SetOpen(building);
}

void TownMain::AddBuilder() {
  PD.CurrentBuilder += 1;
  PD.TotalBuilder += 1;
}

void TownMain::Retire(int building) {
  if (PD.TownCollection[building].InWork == 0) return;
  PD.TownAutoBuild[building] = 0;
  // Finish also returns the builder, who would otherwise stay tied to a closed building.
  Finish(PD.TownCollection[building]);
}

void TownMain::Finish(TownData& building) {
  building.Level += 1;
  building.TimeSpentBuilding = building.InWork = 0;
  PD.CurrentBuilder += 1;
}

// The collection is emptied so that Prepare refills it from the plans, and only the levels are
// carried over, cut down to the share. Work under way is lost, which is why all builders become
// free again.
void TownMain::Transcend(double share) {
  const std::vector<TownData> old = std::exchange(PD.TownCollection, {});
  PD.TownAutoBuild.clear();
  Prepare();
  for (const TownData& building : old)
    Algorithm::KeepOnTranscendence(PD.TownCollection[building.ID].Level = building.Level, share);
  PD.CurrentBuilder = PD.TotalBuilder;
  PD.TownRenownCurrent = PD.TownRenownRank = 0;
  GM.TRC->Transcend();
}

void TownMain::BuildTick(int seconds) {
  // The collection may not have been filled yet, and the loop below needs an entry for each
  // building.
  if (PD.TownCollection.size() != buildings || !GM.SHU->Unlocked(ShowUnlock::Outposts)) return;
  if (PD.SoulAutoBuildTown > 0) AutoBuildTown(seconds);
  bool grown = false;
  for (TownData& building : PD.TownCollection) {
    if (building.InWork == 0) continue;
    const double work = PD.TownBuildFasterBonuses * seconds;
    building.TimeSpentBuilding += work;
    PD.TotalTimeSpentBuilding += work;
    // The needed time is compared with work already multiplied by the building speed. Work beyond
    // it is dropped by Finish, so a building gains at most one level per tick, however many
    // seconds the tick covers.
    if (building.TimeSpentBuilding < Buildings[building.ID]->TotalTimeNeeded()) continue;
    Finish(building);
    GM.ACM->BuildingLevel(1);
    GM.MIMA->UnlockMiners();
    grown = true;
  }
  // The stats are renewed once after the loop, even if several buildings grew.
  if (grown) GM.UpdateEveryStatsBonuses();
  GM.TRC->Tick(seconds);
}

void TownMain::AutoBuildTown(int seconds) {
  TickAutoBuild += seconds;
  if (TickAutoBuild < 15) return;
  TickAutoBuild = 0;
  // Goes from the last building to the first, so when builders or minerals run short the later
  // ones are served first. ClickBuild does its own checks, so a building that cannot start is
  // simply passed over.
  for (int id = buildings - 1; id >= 0; --id) {
    if (Buildings[id]->Closed()) PD.TownAutoBuild[id] = 0;
    if (Buildings[id]->Automatic()) Buildings[id]->ClickBuild();
  }
}

LargeNumber TownMain::GetBuildingBonus(int building) const {
  const Effect effect = building < buildings ? plans[building].effect : None;
  const int level = building < std::ssize(PD.TownCollection) ? PD.TownCollection[building].Level : 0;
  // Without levels the answer must change nothing: 0 for what is added to an exponent, 1 for a
  // factor.
  if (level == 0 || effect == None) return effect == Exponent ? 0 : 1;
  const double worth = WorthOfALevel(PD, building);
  // At renown rank 0, ten levels worth 0.02 add 0.2 to an exponent, while three levels worth 0.5
  // give the factor 1.5^3 = 3.375.
  return effect == Exponent ? BD(worth) * level : Pow(BD(1 + worth), level);
}

// Rank 0 asks for 50 and rank 1 for 60. The step is 1.2 a rank up to 35 and 1.44 from there to 50;
// the second formula likewise adds a steeper factor past rank 100.
double TownMain::RenownExpRequired() const {
  const int rank = PD.TownRenownRank;
  if (rank < 50) return 50 * Pow(1.2, rank) * Pow(1.2, std::max(rank - 35, 0));
  return 590'000 * Pow(1.0372, rank - 50) * Pow(1.15, std::max(rank - 100, 0));
}

void TownMain::RenownLevelUp() {
  // At most 50 ranks are gained per call, and any renown left over waits for the next one.
  for (int ranks = 0; ranks < 50 && PD.TownRenownCurrent >= Round(RenownExpRequired()); ++ranks) {
    // Must come before the rank goes up, because the requirement depends on the rank.
    PD.TownRenownCurrent -= RenownExpRequired();
    PD.TownRenownRank += 1;
    GM.UpdateEveryStatsBonuses();
  }
}

void TownMain::ClickBuilding(int building) {
  // value() gives null for an index outside the list, so a bad index leaves the selection alone.
  Building* clicked = Buildings.value(building);
  if (clicked && !clicked->Locked() && !clicked->Closed()) selected = clicked;
}

QString TownMain::BuildersText() const {
  return QStringLiteral("%1/%2").arg(PD.CurrentBuilder).arg(PD.TotalBuilder);
}
bool TownMain::BuilderFree() const {
  return PD.CurrentBuilder > 0;
}
bool TownMain::AutoBuildOwned() const {
  return PD.SoulAutoBuildTown != 0;
}
QString TownMain::RenownText() const {
  // RenownLevelUp compares with the rounded requirement but takes the exact one, so the balance
  // can end slightly below zero; it is shown as 0.
  return Form::Numb(BD(Max(PD.TownRenownCurrent, 0.0)), Form::precise) + u'/' +
         Form::Numb(BD(RenownExpRequired()), Form::precise);
}
double TownMain::RenownProgress() const {
  return PD.TownRenownCurrent / RenownExpRequired();
}

// The work for the next level, before any building speed. With a base of 3600 and a difficulty of
// 0.015, level 0 needs 3600 and level 10 needs 3600 * 3.5 * 1.015^10, about 14,623. The extra time
// is added flat and does not grow with the level.
double Building::TotalTimeNeeded() const {
  const TownData& data = Data();
  const float growth = 1 + data.BuildDifficulty;
  return plans[id].extraTime + data.BaseTime * (1 + 0.25 * data.Level) * Pow(growth, data.Level);
}

// Each mineral further along the enum costs 0.4 of the one before at level 0 and also grows more
// slowly. With a base of 250 and a CostExpo of 0.2, Stone costs 250 at level 0 and 750 * 1.2^10,
// about 4,644, at level 10, before the shop's factor.
LargeNumber Building::GetCost(int mineral) const {
  const TownData& data = Data();
  const double base = plans[id].baseCost;
  LargeNumber cost = BD(base + 0.2 * data.Level * base) * Pow(BD(0.4), mineral) *
                     Pow(BD(1 + data.CostExpo * Pow(0.95, mineral)), data.Level);
  // The caps do not stop a building, they only raise its price. Five levels over the soft cap
  // multiply it by 1.03^5, about 1.16, and past the hard cap both factors apply.
  if (const int over = data.Level - data.SoftCapLevel; over > 0) cost *= Pow(BD(1.02 + 0.002 * over), over);
  if (const int over = data.Level - data.HardCapLevel; over > 0) cost *= Pow(BD(1.5 + 0.1 * over), over);
  return cost * GM.POSH->boniList[PortalShop::TownBuildingCostReduction];
}

bool Building::Affordable() const {
  return std::ranges::all_of(Data().MineralID,
                             [this](int mineral) { return PD.CurrentMinerals[mineral] >= GetCost(mineral); });
}

bool Building::CanStart() const {
  return !InWork() && PD.CurrentBuilder > 0 && IsOpen(Data()) && !Closed() && Affordable();
}

void Building::ClickBuild() {
  if (!CanStart()) return;
  // The whole price is paid at the start. The level changes only in Finish, so this is the same
  // price that CanStart checked.
  for (const int mineral : Data().MineralID) PD.CurrentMinerals[mineral] -= GetCost(mineral);
  PD.CurrentBuilder -= 1;
  Data().InWork = 1;
}

void Building::HoldBuildingAutoBuild() {
  if (GM.TOMA->AutoBuildOwned()) PD.TownAutoBuild[id] = !Automatic();
}

QString Building::Title() const {
  return Text(Indexed("TownMain.BuildingTitle", id));
}

QString Building::Description() const {
  const double worth = WorthOfALevel(PD, id);
  // A Factor is shown as a percentage, so 0.5 becomes 50; an Exponent is shown as the plain number
  // added per level.
  return Text(Indexed("TownMain.BuildingDesc", id), plans[id].effect == Exponent
                                                        ? Form::Numb(worth, Form::precise.Decimals(4))
                                                        : Form::Numb(worth * 100, Form::precise.Decimals(2)));
}

QString Building::Bonus() const {
  const LargeNumber bonus = GM.TOMA->GetBuildingBonus(id);
  if (plans[id].effect == None) return {};
  if (plans[id].effect == Exponent) return u'^' + Form::Numb(1 + bonus, Form::precise.Decimals(4));
  return Form::Percent(bonus * 100 - 100, Form::precise.Decimals(2));
}

QString Building::Picture() const {
  // Counts the thresholds reached, which gives stages 0 to 4: level 7 has passed 3 and 7 and shows
  // stage 2.
  const int stage =
      std::ranges::count_if(std::array{3, 7, 15, 35}, [this](int from) { return Data().Level >= from; });
  return QStringLiteral("town/%1-%2").arg(id).arg(stage);
}

QList<MineralCost> Building::Costs() const {
  QList<MineralCost> costs;
  for (const int mineral : Data().MineralID) {
    const LargeNumber cost = GetCost(mineral);
    costs << MineralCost{.icon = Mineral::Icon(mineral),
                         .amount = Form::Numb(cost, Form::precise.Decimals(1)),
                         .lacking = PD.CurrentMinerals[mineral] < cost};
  }
  return costs;
}

QString Building::TimeText() const {
  // Turns remaining work into real time: 7200 of work at speed 2 shows one hour.
  return BuildingTimeleft((TotalTimeNeeded() - Data().TimeSpentBuilding) /
                          Max(1.0, PD.TownBuildFasterBonuses));
}
double Building::Progress() const {
  return Data().TimeSpentBuilding > 1 ? Data().TimeSpentBuilding / TotalTimeNeeded() : 0;
}
QString Building::LevelText() const {
  return Form::Numb(double(Data().Level), Form::precise);
}
bool Building::Stands() const {
  return Data().Level > 0;
}
bool Building::Locked() const {
  // Worked out afresh from the ascensions, unlike the saved open flag that CheckBuildingUnlock
  // sets.
  return PD.AscensionCount < plans[id].opensAt;
}
QString Building::Requirement() const {
  return Text("TranslationOneTime.AscensionUnlock", plans[id].opensAt);
}
bool Building::Closed() const {
  return (id == Potatoes && Evolution::SweetPotatoes(PD)) || (id == Skulls && Evolution::SkullPowder(PD));
}
QString Building::Refusal() const {
  if (Locked()) return Requirement();
  if (!Closed()) return {};
  return Text("TownMain.Closed",
              id == Potatoes ? Text("PetMain.PetBonus[38]") : Text("PetMain.PetBonus[39]"));
}
bool Building::InWork() const {
  return Data().InWork > 0;
}
bool Building::Automatic() const {
  return PD.TownAutoBuild[id] > 0;
}
