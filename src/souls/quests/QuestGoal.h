#pragma once

#include "Manager.h"

// What counts for the daily quests. Quests 1, 3 and 5 count one of two things, as drawn for the day.
class QuestGoal : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void MonsterKilled(double count) { PD.DailyQuest1Goal += PD.DailyQuest1 == 0 ? count : 0; }
  void BossKilled(double /*count*/) { PD.DailyQuest1Goal += PD.DailyQuest1 == 1; }
  void Death() { PD.DailyQuest2Goal += 1; }
  // Levels of any battle upgrade, and of any death perk.
  void IncreaseAttackUpgrade(double levels) { PD.DailyQuest3Goal += PD.DailyQuest3 == 0 ? levels : 0; }
  void IncreaseHealthUpgrade(double levels) { PD.DailyQuest3Goal += PD.DailyQuest3 == 1 ? levels : 0; }
  void StageProgress() { PD.DailyQuest4Goal += 1; }
  void AttackConfection(double levels) { PD.DailyQuest5Goal += PD.DailyQuest5 == 0 ? levels : 0; }
  void HPConfection(double levels) { PD.DailyQuest5Goal += PD.DailyQuest5 == 1 ? levels : 0; }
  void PlayWhackAPotato() { PD.DailyQuest6Goal += 1; }
};
