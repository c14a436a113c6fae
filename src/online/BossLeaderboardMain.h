#pragma once

#include "Manager.h"

// The boss event's leaderboards. Not built yet.
class BossLeaderboardMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
