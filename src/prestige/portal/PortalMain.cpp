/*
 * Runs the portal's floors and the levels of the subclasses. Experience from a kill goes to the
 * active subclass, LevelUp turns it into levels, and SetSubclass then rebuilds FlatBoni, TotalBoni
 * and ExpNeeded from those levels and the shop's boniList, which therefore has to be counted
 * beforehand. The floor to enter is held in selectedFloor, apart from the floor being fought on.
 * The sheets and lines at the end store no results but work out what they show from the player's
 * data.
 */
#include "PortalMain.h"

#include "Achievements.h"
#include "BattleGameOver.h"
#include "BattleMap.h"
#include "BonusIcon.h"
#include "ChallengeRules.h"
#include "Classes.h"
#include "EnemySpawn.h"
#include "Form.h"
#include "OfflineMobStats.h"
#include "OpenCloseFeature.h"
#include "PortalShop.h"
#include "ShowUnlock.h"
#include "TalentHandler.h"
#include "Typed.h"

PortalMain::PortalMain(GameManager& gm) : Manager(gm) {
  FlatBoni.fill(1);
  TotalBoni.fill(1);
  for (int list = SubclassEnum::Global; list < Subclass::count; ++list)
    Sheets << new SubclassSheet(list, *this, gm);
}

void PortalMain::Prepare() {
  SetSubclass();
  Opened();
}

void PortalMain::Transcend(double shopShare) {
  PD.SubClassLevel.fill(1);
  PD.SubClassCurrentExp.fill(0);
  PD.maxFloor = PD.currentFloor = 1;
  PD.autoFloorActive = true;
  PD.portalActive = false;
  // Has to come before Prepare below: it recounts boniList, from which SetSubclass takes the new
  // bonuses.
  GM.POSH->Transcend(shopShare);
  GM.PTH->Transcend();
  Prepare();
}

// Levels

int PortalMain::SC() const {
  return Subclass::Active(PD);
}

SubclassSheet* PortalMain::ActiveSheet() const {
  // The global sheet takes index 0, so subclass 0 is found at 1.
  return Sheets[SC() + 1];
}

void PortalMain::SetSubclass() {
  // 1 is neutral both as factor and as exponent, so slots of the class played before, or still
  // locked ones, have no effect.
  FlatBoni.fill(1);
  TotalBoni.fill(1);
  const SubclassBonuses bonuses(PD, GM.POSH->boniList);
  for (const int list : {int(SubclassEnum::Global), SC()})
    for (int place = 0; place < BonusSlot::CountOf(list); ++place) {
      const BonusSlot slot = BonusSlot::Of(list, place);
      // Stopping at the first locked slot relies on opensAt not falling from one place to the
      // next.
      if (bonuses.Level(list) < slot.opensAt) break;
      TotalBoni[slot.id] = bonuses.CalcBoni(slot, list);
      FlatBoni[slot.id] = bonuses.CalcFlatBoni(slot, list);
    }
  ExpNeeded = Subclass::ExpToLeave(PD.SubClassLevel[SC()]);
}

LargeNumber PortalMain::ExpOfAKill(double floor) const {
  // The exponent grows with the floor, and from floor 600 on its divisor stays at 300. Floor 600
  // gives 4500 to the power of 600 / 300 + 1 = 3, about 9.1e10, times EXPBoni.
  return Floor(Pow(BD(7.5 * floor), floor / (600 - Min(floor * 0.5, 300)) + 1) * EXPBoni);
}

void PortalMain::GiveExp() {
  if (PD.PlayerHPBD <= 1) return;
  PD.SubClassCurrentExp[SC()] += ExpOfAKill(PD.currentFloor);
  LevelUp();
}

void PortalMain::LevelUp() {
  LargeNumber& exp = PD.SubClassCurrentExp[SC()];
  double& level = PD.SubClassLevel[SC()];
  // Infinite experience would never shrink by subtraction and would use up the whole loop on each
  // call.
  if (exp < ExpNeeded || !IsFinite(exp)) return;
  constexpr int mostAtOnce = 10'000;  // the next kill goes on with the rest
  for (int gained = 0; gained < mostAtOnce && exp >= ExpNeeded; ++gained) {
    level += 1;
    // The price of the level just left is paid before ExpNeeded moves on to the next one.
    exp -= ExpNeeded;
    ExpNeeded = Subclass::ExpToLeave(level);
    GM.PTH->LevelGained();
  }
  GM.ACM->SubClassLevel();
  // Once after the loop is enough, since the loop itself needs only ExpNeeded.
  SetSubclass();
}

// Floors

void PortalMain::CheckInput(const QString& text) {
  const auto floor = ReadWholeNumber(text);
  // With maxFloor 40, "25" selects 25, while "0" and "99" both select 40. Unreadable text gives
  // -1, which empties FloorText and makes EnterPortal refuse.
  selectedFloor = !floor ? -1 : *floor >= 1 && *floor <= PD.maxFloor ? ToInt(*floor) : PD.maxFloor;
  emit changed();
}

void PortalMain::StepFloor(bool up) {
  // The cap applies before the step, so a step up from floor 40 of 40 stores 41. SelectedFloor
  // still reads that as 40, and the next step down gives 39. From -1 both directions lead to floor
  // 1.
  selectedFloor = std::max(1, std::min(selectedFloor, PD.maxFloor) + (up ? 1 : -1));
}

int PortalMain::SelectedFloor() const {
  return std::max(1, std::min(selectedFloor, PD.maxFloor));
}

bool PortalMain::CanEnter() const {
  return GM.SHU->Unlocked(ShowUnlock::Portal) && !Challenge::Running(PD);
}

void PortalMain::EnterPortal() {
  if (!CanEnter() || selectedFloor < 0) return;
  PD.PlayerHPBD = 0;
  GM.BGO->GameOver();
  PD.AreaPreSelected = OfflineMobStats::Portal;
  PD.DifficultyPreSelected = 1;
  PD.currentFloor = SelectedFloor();
  GM.BTM->ClickEnterArea();
  GM.OCF->CloseAll();
}

// Mega seeds a minute, at 450 kills.
QString PortalMain::EstSeedText() const {
  const int floor = SelectedFloor();
  // Fades out towards floor 500: after a transcendence, floor 100 counts 1 + 0.8² = 1.64 times.
  // Both formulas below meet at floor 500 with 549 × SeedBoni.
  const double early = PD.Transcendence > 0 ? 1 + Pow(1 - floor / 500.0, 2) : 1;
  const double chunks = floor <= 500 ? early * SeedBoni * (floor + 50 - floor / 10 + 49)
                                     : ((floor - 500) / 10.0 + 549) * SeedBoni;
  return Text("PortalMain.SeedsPerMinute", Form::Numb(Round(chunks * 450 / 1e6, 2), Form::wide.Decimals(2)));
}

QString PortalMain::FloorText() const {
  return selectedFloor < 0 ? QString() : Form::Full(SelectedFloor());
}
QString PortalMain::MaxFloorText() const {
  return Form::Full(PD.maxFloor);
}
int PortalMain::FloorPlace() const {
  return EnemySpawn::PortalPlaceOf(SelectedFloor());
}

// The lists of bonuses

SubclassSheet::SubclassSheet(int list, Manager& portal, GameManager& gm)
    : Shown(&portal), list(list), PD(gm.PD) {
  for (int place = 0; place < BonusSlot::CountOf(list); ++place)
    Lines << new SubclassBonusLine(list, place, *this, gm);
}

bool SubclassSheet::Global() const {
  return list == SubclassEnum::Global;
}
bool SubclassSheet::Active() const {
  return list == Subclass::Active(PD);
}
QString SubclassSheet::Name() const {
  return Text(Indexed("PortalMain.subClassNames", list + 1));
}
QString SubclassSheet::Picture() const {
  return Global() ? QStringLiteral("icon/portal") : QStringLiteral("subclass/%1").arg(list + 1);
}
QString SubclassSheet::Level() const {
  return Form::Numb(Global() ? Subclass::TotalLevel(PD) : PD.SubClassLevel[list], Form::wide);
}
QString SubclassSheet::Note() const {
  if (Global())
    return Text(PD.SubClassLevel[Subclass::Active(PD)] == 1 ? "PortalMain.GlobalRests"
                                                            : "PortalMain.GlobalNote");
  return Text(Active() ? "PortalMain.ActiveNote" : "PortalMain.InactiveNote", Text(ClassOf(list + 1).name));
}
double SubclassSheet::Experience() const {
  // The global list is numbered -1 and has no experience of its own, so it must not reach the
  // arrays below.
  if (Global()) return 0;
  // The inner Max keeps the divisor at 1 or more, and the outer Min keeps the bar full when more
  // experience is waiting than one level needs.
  return ToDouble(Min(PD.SubClassCurrentExp[list] / Max(Subclass::ExpToLeave(PD.SubClassLevel[list]), 1), 1));
}
QString SubclassSheet::ExperienceText() const {
  if (Global()) return {};
  return Form::Numb(Round(PD.SubClassCurrentExp[list])) + '/' +
         Form::Numb(Subclass::ExpToLeave(PD.SubClassLevel[list]));
}

SubclassBonusLine::SubclassBonusLine(int list, int place, Shown& owner, GameManager& gm)
    : Shown(&owner), list(list), place(place), slot(BonusSlot::Of(list, place)), GM(gm) {}

SubclassBonuses SubclassBonusLine::Bonuses() const {
  return {GM.PD, GM.POSH->boniList};
}
bool SubclassBonusLine::Open() const {
  return Bonuses().Level(list) >= slot.opensAt;
}
bool SubclassBonusLine::InSight() const {
  // The first line is shown from the start, each later one as soon as the line before it has
  // opened.
  return place == 0 || Bonuses().Level(list) >= BonusSlot::Of(list, place - 1).opensAt;
}
QString SubclassBonusLine::Icon() const {
  return BonusIcon(Bonuses().Raises(slot.id));
}
QString SubclassBonusLine::Name() const {
  return Text(Indexed("PetMain.PetBonus", Bonuses().Raises(slot.id)));
}
QString SubclassBonusLine::Value() const {
  if (!Open()) return Text("TranslationOneTime.LevelUnlock", Form::Full(slot.opensAt));
  // Both numbers are shown as the gain over 1: a factor of 1.05 with an exponent of 1.01 reads as
  // 5% and ^0.01.
  return Form::Numb((Bonuses().CalcFlatBoni(slot, list) - 1) * 100,
                    {.limit = 9, .smalldec = 2, .forced = 5}) +
         "% | ^" +
         Form::Numb(Bonuses().CalcBoni(slot, list) - 1, {.limit = 9, .dec = 4, .smalldec = 4, .forced = 4});
}
