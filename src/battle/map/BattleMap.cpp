#include "BattleMap.h"

#include "Areas.h"
#include "BattleGameOver.h"
#include "BattleProgressionTrack.h"
#include "Battlefield.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "Form.h"
#include "GameTimer.h"
#include "NotificationManager.h"
#include "OfflineMobStats.h"
#include "OpenCloseFeature.h"
#include "Scenery.h"
#include "Text.h"

namespace {

// By area.
constexpr double itemRatings[] = {
    25,    50,    75,    100,   125,   150,   175,   200,   250,    // 1-9
    250,   300,   400,   500,   600,   800,   1000,  1250,  1500,   // 2-9
    1500,  1750,  2000,  2250,  2500,  3000,  3500,  4000,  5000,   // 3-9
    5000,  6000,  7000,  8000,  9000,  10000, 12500, 15000, 20000,  // 4-9
    20000, 22500, 25000, 27500, 30000, 32500, 35000, 40000, 45000,  // 5-9
    50000, 60000, 70000, 80000, 90000, 1e5,   1.1e5, 1.2e5, 1.3e5,  // 6-9
    5e5,   7.5e5, 1.1e6, 1.6e6, 2.3e6, 3.4e6, 5e6,   7.5e6, 1e7,    // 7-9
    5e7,   7.5e7, 1.1e8, 1.6e8, 2.4e8, 3.6e8, 5.4e8, 8.1e8, 1.2e9,  // 8-9
    2e9,   3e9,   4e9,   5e9,   6e9,   7e9,   8e9,   9e9,   1e10,   // 9-9
};
static_assert(std::size(itemRatings) == lastArea);

// From each of these areas on an item can have one bonus more.
constexpr int moreBonusesFrom[] = {1,  4,  7,  9,  13, 16, 18, 22, 25, 27, 31, 34, 36, 40,
                                   43, 45, 49, 52, 54, 58, 61, 63, 66, 69, 72, 75, 78, 81};

struct Kind {
  SpecialKind kind;
  const char* icon;
  const char* text;
};
const Kind kinds[] = {
    {FastMob, "icon/fast", "BattleMap.FastMob"},
    {StrongMob, "icon/strong", "BattleMap.StrongMob"},
    {ShieldMob, "icon/shielded", "BattleMap.ShieldMob"},
    {PoisonMob, "icon/poison", "BattleMap.PoisonMob"},
    {SlowMob, "icon/slow", "BattleMap.SlowMob"},
    {StunMob, "icon/stun", "BattleMap.StunMob"},
    {DisableCritMob, "icon/no-crit", "BattleMap.DisaCritMob"},
    {DisableEvadeMob, "icon/no-evade", "BattleMap.DisaEvaMob"},
};

bool Reached(const PlayerData& PD, int area) {
  return BestStage(PD, area) >= 50;
}

int WorldOf(int area) {
  return (area - 1) / areasOfWorld + 1;
}

// In the portal neither lies on the map.
int ChosenArea(const PlayerData& PD) {
  return std::clamp(PD.AreaPreSelected, 1, lastArea);
}
int ChosenDifficulty(const PlayerData& PD) {
  return std::clamp(PD.DifficultyPreSelected, 1, 4);
}

// What it takes to open a difficulty; empty when it is open.
QString Requirement(const PlayerData& PD, int difficulty) {
  switch (difficulty) {
    case 2:
      return PD.MediumUnlocked > 0 ? QString() : Text("TranslationOneTime.AreaUnlock", AreaName(17, 50));
    case 3:
      if (PD.HardUnlocked > 0) return {};
      return PD.AscensionCount > 6 ? Text("TranslationOneTime.AreaUnlock", AreaName(30, 50))
                                   : Text("TranslationOneTime.AscensionUnlock", QString::number(7));
    case 4:
      return PD.EternalUnlocked > 0 ? QString() : Text("BattleMap.UnlockEternal");
    default:
      return {};
  }
}

QString Beat(int area) {
  return Text("BattleMap.Beat") + ' ' + AreaName(area, 50);
}

}  // namespace

// The places

MapArea::MapArea(int area, Shown& world, GameManager& gm)
    : Shown(&world), area(area), spot(AreaSpot(WorldOf(area), (area - 1) % areasOfWorld + 1)), GM(gm) {}

int MapArea::UnreachedBefore() const {
  int unreached = 0;
  for (int before = 1; before < area; ++before) unreached += !Reached(GM.PD, before);
  return unreached;
}

QString MapArea::Name() const {
  return AreaName(area);
}
// The first area that isn't reached yet is open, too.
bool MapArea::Locked() const {
  return !Reached(GM.PD, area) && UnreachedBefore() > 0;
}
bool MapArea::FarOff() const {
  return !Reached(GM.PD, area) && UnreachedBefore() > 1;
}
bool MapArea::Selected() const {
  return GM.PD.AreaPreSelected == area;
}
bool MapArea::FarmerHere() const {
  return GM.PD.AreaSelected == area && !GM.PD.portalActive;
}

double MapArea::Progress() const {
  const Difficulty& difficulty = difficulties[ChosenDifficulty(GM.PD) - 1];
  return double((GM.PD.*difficulty.progress)[area]) / difficulty.stages;
}

void MapArea::Click() {
  if (Locked()) {
    GM.NTM->ShowNotice(Beat(area - 1));
  } else {
    GM.BTM->ClickArea(area);
  }
}

// The worlds

MapWorld::MapWorld(int world, Manager& map, GameManager& gm)
    : Shown(&map), world(world), picture(QStringLiteral("scenery/map-%1").arg(world)), GM(gm) {
  for (int place = 1; place <= areasOfWorld; ++place)
    Areas << new MapArea((world - 1) * areasOfWorld + place, *this, gm);
}

bool MapWorld::Passed(int world) const {
  return world < 1 || Reached(GM.PD, world * areasOfWorld);
}
bool MapWorld::InSight() const {
  return Passed(world - 2);
}
bool MapWorld::Locked() const {
  return !Passed(world - 1);
}
QString MapWorld::Requirement() const {
  return Locked() ? Beat((world - 1) * areasOfWorld) : QString();
}

// The difficulties

MapDifficulty::MapDifficulty(int difficulty, Manager& map, GameManager& gm)
    : Shown(&map), difficulty(difficulty), GM(gm) {}

QString MapDifficulty::Title() const {
  return Text(difficulties[difficulty - 1].text);
}
QString MapDifficulty::Icon() const {
  return difficulties[difficulty - 1].icon;
}
bool MapDifficulty::Offered() const {
  return Challenge::DifficultyOffered(GM.PD, difficulty);
}
bool MapDifficulty::Locked() const {
  return !Requirement(GM.PD, difficulty).isEmpty();
}
bool MapDifficulty::Selected() const {
  return GM.PD.DifficultyPreSelected == difficulty;
}

QString MapDifficulty::Record() const {
  const Difficulty& row = difficulties[difficulty - 1];
  return QStringLiteral("%1/%2").arg((GM.PD.*row.progress)[ChosenArea(GM.PD)]).arg(row.stages);
}

void MapDifficulty::Click() {
  if (Locked()) {
    GM.NTM->ShowNotice(Requirement(GM.PD, difficulty));
  } else {
    GM.BTM->ClickDifficulty(difficulty);
  }
}

// The map

BattleMap::BattleMap(GameManager& gm) : Manager(gm) {
  for (int world = 1; world <= lastArea / areasOfWorld; ++world) Worlds << new MapWorld(world, *this, gm);
  for (int difficulty = 1; difficulty <= int{std::size(difficulties)}; ++difficulty)
    Difficulties << new MapDifficulty(difficulty, *this, gm);
}

void BattleMap::Opened() {
  ClickArea(std::clamp(PD.portalActive ? PD.BestArea : PD.AreaSelected, 1, lastArea));
  ClickDifficulty(std::clamp(PD.CurrentDifficulty, 1, 4));
}

void BattleMap::ClickArea(int area) {
  PD.AreaPreSelected = area;
  PD.WorldPreSelected = WorldOf(area);
}

void BattleMap::ClickDifficulty(int difficulty) {
  PD.DifficultyPreSelected = difficulty;
}

void BattleMap::ClickEnterArea() {
  if (PD.AreaPreSelected == 0 || PD.WorldPreSelected == 0 || PD.DifficultyPreSelected == 0) return;
  GM.GAT->BlockSwitchMap();
  const bool leavesPortal = PD.portalActive;
  PD.portalActive = PD.AreaPreSelected == OfflineMobStats::Portal;
  GM.BPT->TryToAutoLabor();

  PD.AreaSelected = PD.AreaPreSelected;
  PD.WorldSelected = PD.WorldPreSelected;
  PD.DifficultySelected = PD.DifficultyPreSelected;
  GM.BGO->ChangingMap(leavesPortal);
  GM.OMS->PerkModifier();
  if (GM.OCF->IsOpen("BattleMap")) GM.OCF->CloseAll();
}

int BattleMap::WorldsInSight() const {
  return std::count_if(Worlds.begin(), Worlds.end(), [](const MapWorld* world) { return world->InSight(); });
}
int BattleMap::World() const {
  return WorldOf(ChosenArea(PD));
}
QString BattleMap::Area() const {
  return Text("BattleMap.Area") + ' ' + AreaName(ChosenArea(PD));
}
QString BattleMap::Scenery() const {
  return QStringLiteral("scenery/%1").arg(ChosenArea(PD));
}

QStringList BattleMap::Enemies() const {
  QStringList enemies;
  for (const Kind& row : kinds)
    if (SpecialKindsOf(ChosenArea(PD)) & row.kind) enemies << row.icon << Text(row.text);
  return enemies;
}

QStringList BattleMap::Details() const {
  const int area = ChosenArea(PD);
  const int difficulty = ChosenDifficulty(PD);
  const int mostBonuses = std::upper_bound(std::begin(moreBonusesFrom), std::end(moreBonusesFrom), area) -
                          std::begin(moreBonusesFrom);
  const int bonuses = mostBonuses - (PD.AscensionCount >= 30) - (PD.AscensionCount >= 40);
  const LargeNumber rating =
      itemRatings[area - 1] * Pow(2, difficulty - 1) * PD.ItemRatingBonusesBD * (bonuses + 1);
  QStringList details = {Text("BattleMap.ItemRating"), Form::Numb(rating, 6, 2, 0, 3, 0),
                         Text("BattleMap.Bonuses"), QString::number(bonuses)};
  if (difficulty >= 2)
    details << Text("BattleMap.WormsDrop")
            << 'x' + Form::Numb(GM.BOF->WormDifficultyFactor(difficulty, area), 3, 2, 0, 3);
  return details;
}
