#pragma once

#include "Cells.h"
#include "Manager.h"

struct MineralCost {
  CELLS(MineralCost, mineralCost)
  CELL(icon, QString)
  CELL(amount, QString)
  CELL(lacking, bool)
};

// One of the town's buildings: what its next level costs and takes, and how it is shown.
class Building : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Bonus, QString)
  SHOWN(Picture, QString)  // it grows with the level
  SHOWN(LevelText, QString)
  SHOWN(Stands, bool)
  SHOWN(Locked, bool)
  SHOWN(Requirement, QString)
  SHOWN(Closed, bool)  // its currency has given way to another
  SHOWN(Refusal, QString)
  SHOWN(InWork, bool)
  SHOWN(Progress, double)
  SHOWN(TimeText, QString)  // what is left of the work on the next level
  SHOWN(Costs, QList<MineralCost>)
  SHOWN(Affordable, bool)
  SHOWN(CanStart, bool)
  SHOWN(Automatic, bool)

 public:
  // By what they raise, in the order of `TownCollection`.
  // clang-format off
  enum Kind {
    Potatoes, Skulls, WhackScore, Poop, Milk, Residue, ReincarnationPoints, HealthyPotatoes, Protein,
    TradeCenter, Tokens, ReincarnationExp, PetDamage, SweetPotatoes, SkullPowder, SubclassExp, SeedChunks,
  };
  // clang-format on

  Building(GameManager& gm, int id) : Manager(gm), id(id) {}

  double TotalTimeNeeded() const;
  LargeNumber GetCost(int mineral) const;

  Q_INVOKABLE void ClickBuild();
  Q_INVOKABLE void HoldBuildingAutoBuild();

  const int id;

 private:
  TownData& Data() const { return PD.TownCollection[id]; }
};

// The town: its buildings and builders, and the renown that makes every building worth more.
class TownMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Buildings, Building)
  SHOWN_MEMBER(Selected, Building*, selected)
  SHOWN(BuildersText, QString)  // free of all
  SHOWN(BuilderFree, bool)
  SHOWN(AutoBuildOwned, bool)
  SHOWN_MEMBER(RenownRank, int, PD.TownRenownRank)
  SHOWN(RenownText, QString)
  SHOWN(RenownProgress, double)

 public:
  explicit TownMain(GameManager& gm);

  void Prepare() override;
  void Opened();
  void AddMissingBuildings();
  void CheckBuildingUnlock();
  void AddBuilder();
  // An evolution closes the building: what is being built there is finished at once.
  void Retire(int building);
  // Every building keeps this share of its level.
  void Transcend(double share);

  void BuildTick(int seconds);
  // A factor, or what it adds to an exponent: the building's plan says which.
  LargeNumber GetBuildingBonus(int building) const;

  void RenownLevelUp();
  double RenownExpRequired() const;

  Q_INVOKABLE void ClickBuilding(int building);
  Q_INVOKABLE void Unselect() { selected = nullptr; }

 private:
  void AutoBuildTown(int seconds);
  void Finish(TownData& building);

  Building* selected = nullptr;
  int TickAutoBuild = 0;
};
