#pragma once

#include "Manager.h"

// When enemies come, how many and which. The stages go on with the enemies that came, not with those that
// fell.
class EnemySpawn : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Step(float seconds);

  // Chooses the enemies of the selected area and difficulty.
  void WhichMobToSpawn();
  // Which enemy and scenery the portal's floor has.
  static int PortalPlaceOf(int floor);
  int PortalPlace() const { return PortalPlaceOf(PD.currentFloor); }
  int Scenery() const { return PD.portalActive ? 1000 + PortalPlace() : PD.AreaSelected; }
  // How many enemies a stage has.
  int SpawnsPerStage() const;
  int LastStage() const;
  // Forgets the waves that are on their way.
  void Reset();

 private:
  int AliveCap() const;
  int WaveSize() const;
  void Waves();
  void TryToSpawn();
  bool BossSpawn();
  void PortalWaves();
  void SpawnPortalEnemy();

  int BaseMob = 1;     // the first of ten kinds
  int MobToSpawn = 0;  // still to come of the waves so far
  double Delta = 0;
  double SpawnDelta = 0;
  double NextSpawn = 0.5;
};
