#pragma once

#include "Manager.h"

// The whack-a-potato game. Not built yet: time passes without effect.
class WreckAPotatoMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void WreckTimer(float /*steps*/) {}
  void TriggerInstaCompleteAuto(int /*seconds*/) {}
  void GameFinished() {}

  int TimerGoing = 0;  // 1 while a game is being played
};
