#pragma once

#include "Manager.h"

// Leaderboards. Not built yet.
class LeaderboardMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
