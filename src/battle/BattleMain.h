/*
 * A manager with Manager's constructors, whose KillEnemy does nothing.
 */
#pragma once

#include "Manager.h"

class BattleMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void KillEnemy() {}
};
