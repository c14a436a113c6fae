#pragma once

#include "Manager.h"

// Transcendence and its generator. Not built yet: the generator stands still.
class Transcendence : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // Factors; but entry 3 is the hours that a card's charge comes sooner.
  std::array<double, 7> BonusList = {1, 1, 1, 0, 1, 1, 1};
};
