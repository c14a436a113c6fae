/*
 * A manager with Manager's constructors, whose GameOver does nothing.
 */
#pragma once

#include "Manager.h"

class BattleGameOver : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void GameOver() {}
};
