#pragma once

#include "Ranking.h"
#include "Received.h"

// Who has hit one boss hardest, and who leads a season.
class BossLeaderboardMain : public Ranking {
  Q_OBJECT
  MADE_BY_GAME

 public:
  enum View : int { Boss, SeasonDamage, SeasonExp };
  Q_ENUM(View)

  SHOWN_MEMBER(OpenView, BossLeaderboardMain::View, currentLB)
  // The bosses or seasons on offer, the newest first.
  SHOWN(Options, QStringList)
  SHOWN(Chosen, int)

 public:
  using Ranking::Ranking;
  void Start() override;

  Q_INVOKABLE void Show(View view);
  Q_INVOKABLE void Choose(int option);

 private:
  struct Choice {
    Labels offered;
    qint64 id = -1;  // none yet: the server takes the current one
  };
  struct Row {
    QString name;
    QString score;  // as it came; equal ones share a rank
  };

  Question Wanted() const override;
  void Populate(const QList<Row>& rows, qint64 position, const QString& ownScore);
  const Choice& Current() const { return currentLB == Boss ? bosses : seasons; }

  View currentLB = Boss;
  Choice bosses, seasons;
};
