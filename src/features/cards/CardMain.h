#pragma once

#include "Manager.h"

// Cards and their charges. Not built yet: time passes without effect.
class CardMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void ChargeTimerPass(float /*seconds*/) {}
  LargeNumber GetCardBonus(int /*card*/, int /*bonusID*/) const { return 1; }
};
