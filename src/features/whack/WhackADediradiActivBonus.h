#pragma once

#include "Manager.h"

// The timed buffs of the whack game. Not built yet: time passes without effect.
class WhackADediradiActivBonus : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void WhackBonusActivated(int /*seconds*/) {}
};
