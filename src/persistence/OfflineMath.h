#pragma once

#include "Manager.h"

// Pays the player for the time away. Not built yet: an absence passes without gains.
class OfflineMath : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Prepare() override { DoingOfflineMath = PotionOffline = 0; }
  void OfflineTimeCalc(double /*secondsAway*/) {}
  void OfflineMathNotDone() {}

  int DoingOfflineMath = 0;  // 1 while an absence is being worked off
  int PotionOffline = 0;     // 1 until 2 s after its result has been shown
};
