#pragma once

#include "Manager.h"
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
class LeaderboardMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(QStringList CategoryIcons READ CategoryIcons CONSTANT)
  Q_PROPERTY(int Category MEMBER currentLB NOTIFY changed)
  Q_PROPERTY(int Page MEMBER currentPage NOTIFY changed)
  Q_PROPERTY(QList<RankedPlayer> Players MEMBER players NOTIFY changed)
  Q_PROPERTY(RankedPlayer Own MEMBER own NOTIFY changed)
  Q_PROPERTY(bool Inspecting MEMBER inspecting NOTIFY changed)
  // His `name`, his farmer's `look`, and `facts` with `icon`, `name` and `value`. Empty until the answer.
  Q_PROPERTY(InspectedFarmer Inspected MEMBER inspected NOTIFY changed)

 public:
  using Manager::Manager;

  void Start() override;
  void Prepare() override { canRetrieveReset(); }

  static QStringList CategoryIcons();

  void OpenLeaderboard();
  Q_INVOKABLE void clickCategoryButton(int category);
  Q_INVOKABLE void OpenPage(int page);
  // The rows are counted from 1.
  Q_INVOKABLE void clickInspect(int row);
  Q_INVOKABLE void closeInspectPlayerStats() { inspecting = false; }

  int currentLB = 0;
  int currentPage = 0;
  QList<RankedPlayer> players;
  RankedPlayer own;
  bool inspecting = false;
  InspectedFarmer inspected;

 private:
  void LineIsBack();
  void callGetLeaderboard();
  void canRetrieveReset() { asked = false; }
  void GetLeaderBoardDataTest(const LeaderboardTo& answer);
  void inspectSetPlayerStats(const PlayerInfoMessage& answer);

  QList<qint64> ids;   // of the players shown
  bool asked = false;  // no other page is asked for until the answer comes, or for five seconds
};
