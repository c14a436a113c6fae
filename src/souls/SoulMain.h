#pragma once

#include "Manager.h"

// Souls and their shop. Not built yet, but for the highest level that an item of the shop can have.
class SoulMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void SoulCalc() {}
  int howManyLevel() const {
    const int ascensions = PD.AscensionCount;
    if (ascensions < 10) return 1;
    return ascensions < 50 ? 2 + (ascensions - 10) / 5 : 10 + (ascensions - 50) / 10;
  }

  // Progress has brought new goods into the shop.
  void NewGoods(int32_t PlayerData::*unlocked) { PD.*unlocked = PD.LightActivated = 1; }
};
