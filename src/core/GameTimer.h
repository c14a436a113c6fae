#pragma once

#include "Manager.h"

// The game clock: frame time is banked in the record and spent in steps of 0.02 s and 1 s, so that every idle
// feature advances alike at any frame rate, and what wasn't spent survives a save.
class GameTimer : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Prepare() override;
  void Frame(float seconds) override;

  // While blocked, kills try no pet capture.
  void BlockSwitchMap();
  bool switchMapBlock() const { return blockTime > 0; }

  // Spends the seconds of an absence, as many as a frame has time for: in steps of 100, and the rest in one.
  void TriggerOffline();

 private:
  // In app/wiring/ClockSteps.cpp.
  void CommonStep(int seconds);
  void FastStep(int steps);
  void SlowStep(int seconds);
  void OfflineStep(int seconds, int round);

  float blockTime = 0;
};
