#pragma once

#include "Manager.h"
#include "Ranking.h"
#include "Received.h"

// Who has hit one boss hardest, and who leads a season. An answer fills the view and page that are open when
// it arrives.
class BossLeaderboardMain : public Manager {
  Q_OBJECT
  MADE_BY_GAME

 public:
  enum View : int { Boss, SeasonDamage, SeasonExp };
  Q_ENUM(View)

  SHOWN_MEMBER(OpenView, BossLeaderboardMain::View, currentLB)
  SHOWN_MEMBER(Page, int, currentPage)
  SHOWN_MEMBER(Waiting, bool, waiting)
  SHOWN_MEMBER(Players, QList<RankedPlayer>, players)
  SHOWN_MEMBER(Own, RankedPlayer, own)
  // The bosses or seasons on offer, the newest first.
  SHOWN(Options, QStringList)
  SHOWN(Chosen, int)

 public:
  using Manager::Manager;
  void Start() override;
  void Prepare() override { canRetrieveReset(); }

  Q_INVOKABLE void Show(View view);
  Q_INVOKABLE void Choose(int option);
  Q_INVOKABLE void OpenPage(int page);

 private:
  struct Choice {
    Labels offered;
    int index = -1;  // none yet: the server takes the current one
  };
  struct Row {
    QString name;
    QString score;  // as it came; equal ones share a rank
  };

  void LineIsBack();
  void callGetLeaderboard();
  void Request();
  void displayReset();
  void canRetrieveReset();
  void Populate(const QList<Row>& rows, qint64 position, const QString& ownScore);
  const Choice& Current() const { return currentLB == Boss ? bosses : seasons; }

  View currentLB = Boss;
  int currentPage = 0;
  bool locked = false;  // from a request to its answer, for 5 s at most
  bool waiting = false;
  Choice bosses, seasons;
  QList<RankedPlayer> players;
  RankedPlayer own;
};
