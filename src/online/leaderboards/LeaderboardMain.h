#pragma once

#include "Ranking.h"

struct LeaderboardTo;
struct PlayerInfoMessage;

struct InspectedFarmer {
  CELLS(InspectedFarmer, inspectedFarmer)
  CELL(name, QString)
  CELL(look, QString)
  CELL(facts, QList<FactRow>)
};

// The server's rankings of all players, a page at a time, and a closer look at one of them.
class LeaderboardMain : public Ranking {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(QStringList CategoryIcons READ CategoryIcons CONSTANT)
  SHOWN_MEMBER(Category, int, currentLB)
  SHOWN_MEMBER(Inspecting, bool, inspecting)
  SHOWN_MEMBER(Inspected, InspectedFarmer, inspected)  // empty until the answer

 public:
  using Ranking::Ranking;

  void Start() override;

  static QStringList CategoryIcons();

  void OpenLeaderboard();
  Q_INVOKABLE void clickCategoryButton(int category);
  // The rows are counted from 1.
  Q_INVOKABLE void clickInspect(int row);
  Q_INVOKABLE void closeInspectPlayerStats() { inspecting = false; }

  int currentLB = 0;
  bool inspecting = false;
  InspectedFarmer inspected;

 private:
  Question Wanted() const override;
  void GetLeaderBoardDataTest(const LeaderboardTo& answer);
  void inspectSetPlayerStats(const PlayerInfoMessage& answer);

  QList<qint64> ids;  // of the players shown
  qint64 inspectedId = 0;
};
