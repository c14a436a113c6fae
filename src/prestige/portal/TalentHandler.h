#pragma once

#include "BonusID.h"
#include "Manager.h"

class TalentHandler;

// A node of the subclass tree that is open.
class TalentPoint : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Icon, QString)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Assigned, int)
  SHOWN(NextAt, int)  // points to spend elsewhere first
  SHOWN(Unlocked, bool)
  SHOWN(Ready, bool)  // to take a point
  Q_PROPERTY(int Row MEMBER row CONSTANT)
  Q_PROPERTY(double Column MEMBER column CONSTANT)
  Q_PROPERTY(QList<int> PreviousConnected MEMBER previous CONSTANT)

 public:
  TalentPoint(int index, TalentHandler& handler);

  // The first click selects it, the next spends a point.
  Q_INVOKABLE void Click();

 private:
  const int index;
  int row;
  double column;
  QList<int> previous;
  TalentHandler& handler;
};

// The talents of the subclasses. A node opens when all that lead to it hold a point, and after each point it
// waits until others have had theirs. A tree remembers the order of its points, for undoing, for loadouts,
// and to spend them again after a transcendence.
class TalentHandler : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Nodes, TalentPoint)
  SHOWN(Offered, bool)
  SHOWN(UnspentPoints, int)  // of the active subclass
  SHOWN_MEMBER(OpenTree, int, openTree)
  SHOWN(Selected, TalentPoint*)
  SHOWN(Inactive, bool)
  SHOWN(Unspent, QList<int>)  // by subclass
  SHOWN(AvaibleTalentPoints, QString)
  SHOWN(NextTalentPoint, QString)
  SHOWN(CanUndo, bool)
  SHOWN_MEMBER(OneClick, bool, PD.OneClickSetting)
  SHOWN_MEMBER(SelectedLoadout, int, selectedLoadout)
  SHOWN(LoadoutText, QString)
  SHOWN(SaveRefusal, QString)
  SHOWN(LoadRefusal, QString)

 public:
  static constexpr double NEEDED_LEVEL_PER_POINT = 15;

  explicit TalentHandler(GameManager& gm);

  void Prepare() override;
  // The points go; the orders and loadouts stay.
  void Transcend();
  // Puts the active subclass's tree in force.
  void UpdateBonus();
  // The active subclass has risen by one level.
  void LevelGained();

  Q_INVOKABLE void OpenTalentTree(int subclass);
  void OpenDescriptionSetButton(int node);
  Q_INVOKABLE void RemovePoint();
  Q_INVOKABLE void ResetTalentPoints();
  Q_INVOKABLE void SelectLoadoutSlot(int slot);
  Q_INVOKABLE void SaveLoadout();
  Q_INVOKABLE void LoadLoadout();
  Q_INVOKABLE void ToggleOneClick() { PD.OneClickSetting = !PD.OneClickSetting; }

  std::array<double, BonusIDEnum::FREELOADERSPECIAL + 1> bonusList;  // factors by bonus id

 private:
  friend TalentPoint;
  struct Tree;
  Tree TreeOf(int subclass) const;
  void CountBonuses();

  int openTree = 0;
  int selectedNode = -1;
  int selectedLoadout = -1;
};
