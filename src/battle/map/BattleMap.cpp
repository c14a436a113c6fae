/*
 * Turns the progress records into the map's worlds, areas and difficulties, and moves the farmer
 * between them. Clicks change just the preselected area and difficulty; the battle follows when
 * ClickEnterArea hands both to GoTo, which the watchdog also uses. What is open is reckoned from
 * the records at each question, not stored, so the map can't fall behind them. The one thing
 * remembered is seen, the goals that the player has been shown, against which News compares the
 * present ones.
 */
#include "BattleMap.h"

#include "Areas.h"
#include "BattleGameOver.h"
#include "BattleProgressionTrack.h"
#include "Battlefield.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "DropTable.h"
#include "Form.h"
#include "GameTimer.h"
#include "NotificationManager.h"
#include "OfflineMobStats.h"
#include "OpenCloseFeature.h"
#include "Scenery.h"
#include "SecretsMain.h"
#include "Text.h"

namespace {

struct Kind {
  SpecialKind kind;
  const char* icon;
  const char* text;
};
// The order here is the order in which Enemies lists them.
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

// Matches the stage from which BattleProgressionTrack raises BestArea; the two should change
// together.
bool Reached(const PlayerData& PD, int area) {
  return BestStage(PD, area) >= 50;
}

// The first area not yet reached: with 1 to 3 reached it is 4, in a new game 1. A gap ends the
// walk, even if later areas are reached.
int FurthestOpen(const PlayerData& PD) {
  int area = 1;
  while (area < lastArea && Reached(PD, area)) ++area;
  return area;
}

// In the portal neither lies on the map.
int ChosenArea(const PlayerData& PD) {
  // Keeps the index into the record arrays valid when nothing is chosen: 0 becomes 1.
  return std::clamp(PD.AreaPreSelected, 1, lastArea);
}
int ChosenDifficulty(const PlayerData& PD) {
  return std::clamp(PD.DifficultyPreSelected, 1, 4);
}

// What it takes to open a difficulty; empty when it is open.
QString Requirement(const PlayerData& PD, int difficulty) {
  // The empty string is what Locked and WorthGoingTo test, so an open difficulty must not return a
  // text here.
  switch (difficulty) {
    case 2:
      return PD.MediumUnlocked > 0 ? QString() : Text("TranslationOneTime.AreaUnlock", AreaName(17, 50));
    case 3:
      if (PD.HardUnlocked > 0) return {};
      // Below 7 ascensions area 30 wouldn't open Hard, so the ascensions are named first.
      return PD.AscensionCount > 6 ? Text("TranslationOneTime.AreaUnlock", AreaName(30, 50))
                                   : Text("TranslationOneTime.AscensionUnlock", QString::number(7));
    case 4:
      return PD.EternalUnlocked > 0 ? QString() : Text("BattleMap.UnlockEternal");
    default:
      return {};
  }
}

QString Beat(int area) {
  return Text("BattleMap.Beat", AreaName(area, 50));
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
  // With areas 1 to 3 reached, 4 has none unreached before it and is open, 5 has one and is
  // locked, 6 has two and is far off as well. A reached area stays open whatever lies before it.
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
  // The cast comes before the division, which would otherwise drop the fraction.
  return double((GM.PD.*difficulty.progress)[area]) / difficulty.stages;
}

void MapArea::Click() {
  if (Locked()) {
    // Area 1 has nothing before it and can't be locked, so area - 1 is at least 1 here.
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
  // Worlds below 1 count as passed. That keeps world 1 open and worlds 1 and 2 in sight from the
  // start.
  return world < 1 || Reached(GM.PD, world * areasOfWorld);
}
bool MapWorld::InSight() const {
  // Sight reaches one world further than entry: world 3 shows once the last area of world 1 is
  // reached, but stays locked until that of world 2 is.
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

// Until he has come to the last wave of one area, the next pays him less.
BattleMap::Goals BattleMap::WorthGoingTo() const {
  Goals goals = {.area = FurthestOpen(PD)};
  // With area 5 open but area 4 short of its last stage on Easy, the goal is still 4. Area 1 has
  // none before it to fall back to.
  if (goals.area > 1 && BestStage(PD, goals.area - 1) < difficulties[0].stages) goals.area -= 1;
  // Easy has no requirement and is counted too, so the sum is at least 1.
  for (int difficulty = 1; difficulty <= 4; ++difficulty)
    goals.difficulties += Requirement(PD, difficulty).isEmpty();
  return goals;
}

// A save doesn't tell what he has seen. Who has to go everywhere by hand is rather called twice than never.
void BattleMap::Prepare() {
  seen = WorthGoingTo();
  // With 0 as the area seen, News calls after a load unless the farmer already stands in the goal
  // area or beyond.
  if (PD.AutoAreaLevel < 1) seen.area = 0;
}

// Who goes on by himself needs no call to the next area, nor later to one that he has come through.
bool BattleMap::News() const {
  const Goals goals = WorthGoingTo();
  // A new difficulty calls even those whose areas advance by themselves; a new area doesn't.
  return goals.difficulties > seen.difficulties ||
         (PD.AreaAuto < 1 && goals.area > std::max(seen.area, PD.AreaSelected));
}

int BattleMap::BestOpenArea() const {
  // BestArea outlives an ascension, which can close the areas up to it again, so it is cut to what
  // is open now.
  return std::clamp(PD.BestArea, 1, FurthestOpen(PD));
}

void BattleMap::Opened() {
  // Opening the map settles the news. The choice then starts from where the farmer is, or from his
  // best open area if he is in the portal.
  seen = WorthGoingTo();
  ClickArea(PD.portalActive ? BestOpenArea() : std::clamp(PD.AreaSelected, 1, lastArea));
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
  // Zero means that nothing is chosen, and the battle stays where it is.
  if (PD.AreaPreSelected == 0 || PD.DifficultyPreSelected == 0) return;
  GoTo(PD.AreaPreSelected, PD.DifficultyPreSelected);
  if (GM.OCF->IsOpen("BattleMap")) GM.OCF->CloseAll();
}

void BattleMap::GoTo(int area, int difficulty) {
  GM.GAT->BlockSwitchMap();
  // Sets the new state and keeps the old one for ChangingMap. It comes before TryToAutoLabor,
  // which therefore does nothing on the way into the portal.
  const bool leavesPortal = std::exchange(PD.portalActive, area == OfflineMobStats::Portal);
  GM.SEC->ResetCanPlayAnim();
  GM.BPT->TryToAutoLabor();

  PD.AreaSelected = area;
  // The portal's 1000 belongs to no world, so the last one stays selected.
  if (!PD.portalActive) PD.WorldSelected = WorldOf(area);
  PD.DifficultySelected = difficulty;
  GM.BGO->ChangingMap(leavesPortal);
  // Needs the new area and portalActive in place, since it writes the rules for the chosen area.
  GM.OMS->PerkModifier();

  // A new life has closed some of it.
  const Goals goals = WorthGoingTo();
  // If area 12 was seen and an ascension leaves 5 as the goal, seen falls to 5 and area 6 is news
  // again. Without the minimum, News would stay silent until 13. It isn't raised here, so unseen
  // goals remain news.
  seen = {std::min(seen.area, goals.area), std::min(seen.difficulties, goals.difficulties)};
}

int BattleMap::WorldsInSight() const {
  // Counted anew at each call, so a world shows as soon as the records allow it.
  return std::count_if(Worlds.begin(), Worlds.end(), [](const MapWorld* world) { return world->InSight(); });
}
int BattleMap::World() const {
  return WorldOf(ChosenArea(PD));
}
QString BattleMap::Area() const {
  return Text("BattleMap.AreaNumber", AreaName(ChosenArea(PD)));
}
QString BattleMap::Scenery() const {
  return QStringLiteral("scenery/%1").arg(ChosenArea(PD));
}

QList<FactRow> BattleMap::Enemies() const {
  QList<FactRow> enemies;
  for (const Kind& row : kinds)
    if (SpecialKindsOf(ChosenArea(PD)) & row.kind) enemies << FactRow{row.icon, Text(row.text)};
  return enemies;
}

QList<FactRow> BattleMap::Details() const {
  const int area = ChosenArea(PD);
  const int difficulty = ChosenDifficulty(PD);
  const int bonuses = MostBonuses(area, PD.AscensionCount);
  // The rating doubles with every tier and grows with the number of bonuses: tier 2 with 3 bonuses
  // makes 4 × 4 = 16 times the area's rating, before the item bonuses.
  const LargeNumber rating =
      AreaRating(area) * Pow(2, TierOf(PD, difficulty, area)) * PD.ItemRatingBonusesBD * (bonuses + 1);
  QList<FactRow> details = {{.name = Text("BattleMap.ItemRating"), .value = Form::Numb(rating)},
                            {.name = Text("BattleMap.Bonuses"), .value = QString::number(bonuses)}};
  if (difficulty >= 2)
    details << FactRow{
        .name = Text("BattleMap.WormsDrop"),
        .value = 'x' + Form::Numb(GM.BOF->WormDifficultyFactor(difficulty, area), Form::brief)};
  return details;
}
