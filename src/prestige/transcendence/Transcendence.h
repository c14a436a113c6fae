#pragma once

#include "Manager.h"

// Transcendence and its generator. Not built yet: the generator stands still.
class Transcendence : public Manager {
  Q_OBJECT

 public:
  explicit Transcendence(GameManager& gm) : Manager(gm) { BonusList.fill(1); }

  std::array<double, 7> BonusList;  // factors
};
