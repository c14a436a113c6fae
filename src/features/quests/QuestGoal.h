#pragma once

#include "Manager.h"

// What counts for the daily quests. Not built yet: nobody counts.
class QuestGoal : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void PlayWhackAPotato() {}
  void BossKilled(double /*count*/) {}
  void MonsterKilled(double /*count*/) {}
  void Death() {}
  void StageProgress() {}
  void IncreaseHealthUpgrade(double /*levels*/) {}
  void IncreaseAttackUpgrade(double /*levels*/) {}
};
