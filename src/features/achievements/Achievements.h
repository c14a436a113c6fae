#pragma once

#include "Manager.h"

// Achievements. Not built yet: nobody counts.
class Achievements : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void TotalLevelCount(int /*levels*/) {}
  void TotalEvaRegen(int /*heals*/) {}
  void DediradiKilledCount(double /*kills*/) {}
  void DediradiEarnedCount() {}
  void ItemDropCount(double /*items*/) {}
  void TotalWormCount(LargeNumber /*worms*/) {}
  void TotalWormPoopCount(LargeNumber /*poop*/) {}
  void TotalStunnedMonster(double /*enemies*/) {}
  void MegaSeedQty(double /*seeds*/) {}
  void PortalFloor() {}
  void KnockDownCount() {}
  void DeathPerkCount() {}
};
