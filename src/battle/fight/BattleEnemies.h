#pragma once

#include <vector>

#include "Battlefield.h"
#include "Manager.h"

// The potatoes on the battlefield, from their first step to the reward for their death. The fight goes on in
// steps of the same length, so that it is the same at any frame rate, and with nobody looking.
class BattleEnemies : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  const std::vector<EnemyStats>& Enemies() const { return enemies; }
  double Now() const { return now + unspent; }
  double ShownX(const EnemyStats& enemy) const {
    return enemy.Walk && !enemy.Dead() ? enemy.X - enemy.Speed * unspent : enemy.X;
  }
  BattleEvents Events;

  void Frame(float seconds) override;

  // It can be changed until the next one is created.
  EnemyStats& Create(int mob, bool boss);
  void TakeDamage(EnemyStats& enemy, LargeNumber damage);
  void HitAllInReach(LargeNumber damage);
  // Takes every enemy off the battlefield.
  void KillEnemy();

  // The same rules hold for the time away.
  bool StrongEnoughToGoOn() const;
  double SeedsOfFloor(double floor) const;  // before rounding
  double SeedsOfAKill(double floor) const { return Round(SeedsOfFloor(floor)); }
  void PaySeeds(double seeds);

  void Tell(BattleEvent::Kind what, const EnemyStats& enemy, LargeNumber amount = {});
  void Tell(BattleEvent::Kind what, int move = 0);

 private:
  void Step(float seconds);
  void Touch(EnemyStats& enemy, float seconds);
  void Attack(EnemyStats& enemy);
  void HitFarmer(const EnemyStats& enemy);
  void BerserkOn(EnemyStats& enemy);

  void Die(EnemyStats& enemy);
  void PayKill(const EnemyStats& enemy);
  void PayPortalKill(const EnemyStats& enemy);
  void PayAnyKill(const EnemyStats& enemy);
  void TryToDropWorm();
  void FloorCleared();
  void AreaCleared();
  void GoToNextArea();

  std::vector<EnemyStats> enemies;
  int32_t lastID = 0;
  double now = 0;
  double unspent = 0;  // frame time that makes no whole step yet
};
