#pragma once

#include "Explanation.h"
#include "Form.h"
#include "Manager.h"

struct ConfectionKind;
class WormsBreedingMain;

// A bonus that levels by the poop put into it; larvae make its levels cheaper.
class Confection : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  SHOWN(Locked, bool)
  SHOWN(LockText, QString)
  SHOWN(Selected, bool)
  SHOWN(LevelText, QString)
  SHOWN(BonusText, QString)
  SHOWN(PoopText, QString)
  SHOWN(LarvaText, QString)
  SHOWN(Progress, double)
  SHOWN(LarvaRefusal, QString)  // while more of them would change nothing

 public:
  static constexpr int stepsPerSecond = 50;  // with each of them Attack and HP gain a level at most

  // All sixteen, four to a page.
  static QList<Confection*> Catalogue(WormsBreedingMain& bed, GameManager& gm);

  Q_INVOKABLE void Click();
  Q_INVOKABLE void AddWormPoop();
  Q_INVOKABLE void RemoveWormPoop();
  Q_INVOKABLE void AddWormLarva();

  // Steps of 0.02 s wait until their batch is taken.
  void Collect(int steps);
  void TakeBatch();
  int pending = 0;

  LargeNumber Cost(LargeNumber atLevel) const;
  Explanation Info() const;

  LargeNumber& level;
  LargeNumber& poop;
  LargeNumber& larva;
  LargeNumber& exp;

 private:
  Confection(const ConfectionKind& kind, WormsBreedingMain& bed, GameManager& gm);

  bool Reached(int area) const;
  double Rate() const;
  LargeNumber ActivePoop() const;
  LargeNumber ActiveLarva() const;
  LargeNumber LarvaDivisor() const;
  auto Prices() const;
  int CappedLevelUp(int most);
  // Moves the typed amount.
  void Feed(LargeNumber& from, LargeNumber& to);
  QString Bonus(Form::Digits digits) const;
  QList<FactRow> TimeLeft(LargeNumber cost) const;

  const ConfectionKind& kind;
  WormsBreedingMain& bed;
  GameManager& GM;
  PlayerData& PD;
};
