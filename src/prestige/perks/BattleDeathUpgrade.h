#pragma once

#include "Manager.h"

// Death perks, bought with skulls. Not built yet: time passes without effect.
class BattleDeathUpgrade : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void AutoBuyCheapestPerk(int /*units*/) {}
};
