#pragma once

#include "Cells.h"
#include "Manager.h"

class AssemblerMain;

// A line turns protein into levels, and each level multiplies the bonuses that it has reached.
class AssemblyLine : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Requirement, QString)  // the levels of all lines that open it; nothing once it is open
  SHOWN(LevelText, QString)
  SHOWN(Progress, double)
  SHOWN(CostText, QString)
  SHOWN(Affordable, bool)
  SHOWN(Maxed, bool)
  SHOWN(InSight, bool)
  SHOWN(Bonuses, QList<FactRow>)  // the remark is the level that one still waits for

 public:
  AssemblyLine(int index, AssemblerMain& hall, GameManager& gm);

  LargeNumber GetLevelCost() const;
  Q_INVOKABLE void TryToLevelUp();

 private:
  AssemblerData& Data() const { return PD.AssemblerCollection[index]; }

  int index;
  AssemblerMain& hall;
  GameManager& GM;
  PlayerData& PD;
};

// The 31 assembly lines.
class AssemblerMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Lines, AssemblyLine)
  SHOWN(TotalLineCountText, QString)
  SHOWN(HidesMaxed, bool)
  SHOWN(AllAssemblerBonuses, QList<FactRow>)

 public:
  explicit AssemblerMain(GameManager& gm);
  void Prepare() override { CreateAssemblyLine(); }
  void CreateAssemblyLine();
  void Transcend();
  // The lines that raised potatoes, or skulls, raise what these have become.
  void PotatoEvolution();
  void SkullEvolution();

  LargeNumber GetAssemblerBonus(int bonusID) const;
  void RefreshAssemblyLineLock();
  Q_INVOKABLE void ClickShowHideMax() { PD.AssemblyShowHideMaxed = !HidesMaxed(); }

 private:
  void Rewire(int line, size_t slot, int32_t bonusID, double gain);
};
