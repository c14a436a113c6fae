#pragma once

#include "Manager.h"

// Lasting records of the battle's progress, and what they open.
class BattleProgressionTrack : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void CurrentProgression() {}
  void AreaCleared() {}
  void TryToAutoLabor() {}
};
