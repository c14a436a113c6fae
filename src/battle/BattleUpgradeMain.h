/*
 * A manager with Manager's constructors, whose AutoBuyCheapest ignores its number.
 */
#pragma once

#include "Manager.h"

class BattleUpgradeMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void AutoBuyCheapest(int /*units*/) {}
};
