#pragma once

#include "Manager.h"

// Challenges. Not built yet: none can be won.
class ChallengeMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void WinChallenge(int /*challenge*/) {}
};
