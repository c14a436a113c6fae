#pragma once

#include "Manager.h"

// The cow factory: milk and its boosts. Not built yet: time passes without effect.
class CowFactoryMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void MilkCreation(int /*steps*/) {}
  void StartMilkTrigger(int /*seconds*/) {}
  void ReincarnationBuyACow(bool /*ascend*/) {}
};
