#pragma once

#include "Manager.h"

// The current run's earnings, and the statistics.
class BattleStatsUI : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  LargeNumber PotatoEarned;
  LargeNumber ClassExpEarned;
};
