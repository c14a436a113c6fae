#pragma once

#include <QStringList>

#include "Shown.h"

struct Counter;
struct PlayerData;
struct Secret;

// A counted achievement on its shelf.
class Trophy : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Icon, QString)
  SHOWN(Stars, int)  // the highest tier won: 1 bronze to 3 gold
  SHOWN(Goals, QStringList)
  SHOWN(Count, QString)
  SHOWN(Progress, double)  // towards the next goal, 0 … 1

 public:
  Trophy(const Counter& counter, Shown& owner, const PlayerData& PD)
      : Shown(&owner), counter(counter), PD(PD) {}

 private:
  const Counter& counter;
  const PlayerData& PD;
};

// A hidden achievement on its shelf.
class Keepsake : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Hint, QString)
  SHOWN(Picture, QString)
  SHOWN(Got, bool)

 public:
  Keepsake(const Secret& secret, Shown& owner, const PlayerData& PD)
      : Shown(&owner), secret(secret), PD(PD) {}

 private:
  const Secret& secret;
  const PlayerData& PD;
};

// What the window of achievements shows. All of it is read from the record.
class AchievementsInfo : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Trophies, Trophy)
  ROWS(Keepsakes, Keepsake)
  SHOWN_MEMBER(Page, int, page)
  SHOWN(TotalAchievementsPointText, QString)
  SHOWN(Share, double)          // of all the tokens there are
  SHOWN(TiersWon, QStringList)  // how many of bronze, silver and gold

 public:
  AchievementsInfo(Shown& owner, const PlayerData& PD);

  enum Pages { Tiered, Unique };
  Q_ENUM(Pages)
  Q_INVOKABLE void OpenPage(int wanted) { page = wanted == Unique ? Unique : Tiered; }

 private:
  const PlayerData& PD;
  Pages page = Tiered;
};
