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
  SHOWN_MEMBER(Category, int, currentLB)
  SHOWN_MEMBER(Page, int, currentPage)
  SHOWN_MEMBER(Players, QList<RankedPlayer>, players)
  SHOWN_MEMBER(Own, RankedPlayer, own)
  SHOWN_MEMBER(Inspecting, bool, inspecting)
  SHOWN_MEMBER(Inspected, InspectedFarmer, inspected)  // empty until the answer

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
