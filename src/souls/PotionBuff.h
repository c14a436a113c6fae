#pragma once

#include "Manager.h"

// The timers of the soul potions. Not built yet: time passes without effect.
class PotionBuff : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void PotionRunning(int /*seconds*/) {}
};
