#pragma once

#include "Manager.h"

// Timed pet expeditions. Not built yet: time passes without effect.
class ExpeditionMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // After a purchase has made the rooms weaker: no expedition keeps more health than its room now has.
  void LowerHPToBase() {}
  void TimePassInExpedition(int /*seconds*/) {}
  void ExpeditionRandom(int /*team*/, int /*place*/) {}
  // A factor, but for expedition 24 a number of levels.
  LargeNumber GetExpeditionBonus(int expedition) const { return expedition == 24 ? 0 : 1; }
  void Reincarnate() {}
};
