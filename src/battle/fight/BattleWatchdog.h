#pragma once

#include "Manager.h"

// A battle that stands still is entered anew.
class BattleWatchdog : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Prepare() override;

  // Called whenever the battle moves on: a kill, a game over, a change of area.
  void UnstuckReset() { UnstuckBattle = 0; }
  // A second after a load, for a farmer who stands without health.
  void SwitchCheckStuck();

 private:
  void TimePassing();
  void SafeUnstuck();

  int UnstuckBattle = 0;  // seconds
};
