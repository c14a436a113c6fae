#pragma once

#include "Manager.h"

// Miners on the outposts. Not built yet: time passes without effect.
class MinerMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void MineOutpost(int /*seconds*/) {}
  void AutoBuyMinerUpgrade(float /*seconds*/) {}
  void currentFinalPower(MinerData& /*miner*/) {}
};
