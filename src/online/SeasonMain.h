#pragma once

#include "Manager.h"

// The league and its own save slot. Not built yet: the slot never changes.
class SeasonMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void CurrentRewardMilestone() {}
  bool isLeagueActive() const;
  void PetShuffleAllInOne() {}

  int currentLeague = 1;
  float NextSwitch = 10;  // seconds since the last change of the slot
};
