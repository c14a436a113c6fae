#pragma once

#include "Manager.h"

// Town buildings. Not built yet: time passes without effect.
class TownMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void BuildTick(int /*seconds*/) {}
  // Buildings 0 to 4 and 7 add to an exponent, the others multiply.
  LargeNumber GetBuildingBonus(int building) const { return building <= 4 || building == 7 ? 0 : 1; }
};
