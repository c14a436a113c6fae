#pragma once

#include "Explanation.h"
#include "Manager.h"

struct BoostPair;
struct MilkBoost;
class CowFactoryMain;

// One stage on the way of a boost's milk, as the window shows it.
class DairyStation : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Icon, QString)
  SHOWN(Title, QString)
  SHOWN(AmountText, QString)  // milk, calcium or a level
  SHOWN(BonusText, QString)
  SHOWN(Progress, double)
  SHOWN(Working, bool)
  SHOWN(Locked, bool)
  SHOWN(Selected, bool)
  SHOWN(TakesMilk, bool)

 public:
  enum Stage { Milk, Brewing, Calcium, Fermenting };
  DairyStation(Stage stage, const BoostPair& pair, const MilkBoost& boost, CowFactoryMain& factory,
               GameManager& gm);

  Q_INVOKABLE void Click();
  Q_INVOKABLE void AddMilk();
  Q_INVOKABLE void RemoveMilk();
  Explanation Info() const;

  const Stage stage;
  const BoostPair& pair;
  const MilkBoost& boost;  // of fermenting, the pair's first

 private:
  void MoveMilk(LargeNumber& from, LargeNumber& to);
  QByteArray TitleId() const;
  LargeNumber Exp() const;
  LargeNumber Cost() const;
  QList<FactRow> LevelFacts(LargeNumber rate) const;
  QString LockText() const;

  CowFactoryMain& factory;
  GameManager& GM;
  PlayerData& PD;
};

// The seven stations of a pair of boosts: milk, brewing and calcium of both, and their common fermenting.
class DairyLine : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Stations, DairyStation)
  SHOWN(Locked, bool)
  SHOWN(LockText, QString)

 public:
  DairyLine(const BoostPair& pair, CowFactoryMain& factory, GameManager& gm);

 private:
  const BoostPair& pair;
  const PlayerData& PD;
};
