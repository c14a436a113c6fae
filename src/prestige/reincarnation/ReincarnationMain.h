#pragma once

#include "Manager.h"

// Reincarnation. Not built yet: the next one would give nothing.
class ReincarnationMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void CalculateCurrentReincarnationPoint() {}

  bool ReincSpecialCondition = false;  // the next day is the first of a new life
};
