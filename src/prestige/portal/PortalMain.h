#pragma once

#include "Manager.h"
#include "Subclasses.h"

// One line in the list of a subclass's bonuses.
class SubclassBonusLine : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Open, bool)
  SHOWN(InSight, bool)  // of those still locked, only the next
  SHOWN(Icon, QString)
  SHOWN(Name, QString)
  SHOWN(Value, QString)  // or what opens it

 public:
  SubclassBonusLine(int list, int place, Shown& owner, GameManager& gm);

 private:
  SubclassBonuses Bonuses() const;

  const int list, place;
  const BonusSlot slot;
  GameManager& GM;
};

// A subclass with its bonuses, or all six together with the global ones.
class SubclassSheet : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Picture, QString)
  SHOWN(Level, QString)
  SHOWN(Global, bool)
  SHOWN(Active, bool)
  SHOWN(Note, QString)  // when its bonuses count
  SHOWN(Experience, double)
  SHOWN(ExperienceText, QString)
  ROWS(Lines, SubclassBonusLine)

 public:
  SubclassSheet(int list, Manager& portal, GameManager& gm);

 private:
  const int list;
  const PlayerData& PD;
};

// The dimensional portal: numbered floors to fight on, where kills level the subclass.
class PortalMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(FloorText, QString)
  SHOWN(MaxFloorText, QString)
  SHOWN(FloorPlace, int)  // which scenery and enemy the selected floor has
  SHOWN_MEMBER(AutoFloor, bool, PD.autoFloorActive)
  SHOWN(EstSeedText, QString)
  SHOWN(CanEnter, bool)
  SHOWN(SC, int)
  SHOWN(ActiveSheet, SubclassSheet*)
  ROWS(Sheets, SubclassSheet)  // the global one first
  int SelectedFloor() const;

 public:
  explicit PortalMain(GameManager& gm);

  void Prepare() override;
  void Opened() { selectedFloor = PD.maxFloor; }

  Q_INVOKABLE void CheckInput(const QString& text);
  Q_INVOKABLE void StepFloor(bool up);
  Q_INVOKABLE void AutoFloorOnOff() { PD.autoFloorActive = !PD.autoFloorActive; }
  Q_INVOKABLE void EnterPortal();

  // The class has changed, or something that its subclass's bonuses depend on.
  void SetSubclass();
  LargeNumber ExpOfAKill(double floor) const;
  void GiveExp();
  // As far as the experience goes.
  void LevelUp();
  // Floors, levels, talents and seeds go; the shop keeps this share of its levels.
  void Transcend(double shopShare);

  LargeNumber ExpNeeded;
  // What is in force, by PortalBonus: a factor and an exponent.
  std::array<LargeNumber, PortalBonus::Count> FlatBoni, TotalBoni;
  // Computed by the stats.
  LargeNumber EXPBoni = 1;
  double SeedBoni = 1;

 private:
  int selectedFloor = 1;  // -1: what was typed is no number
};
