/*
 * Writes the battle's part of a new game: the first area on Easy at stage 1, with starting values
 * for the area's limits and modifiers.
 */
#include "NewGameScript.h"

void NewGameScript::Battle() {
  Keep(&PlayerData::BossCount, &PlayerData::SetBoss, &PlayerData::AreaClear);
  // While GameOver is set, EnemySpawn holds its timers at zero, so no enemies come yet.
  PD.GameOver = PD.DayPassed = 1;

  // The first area, on Easy
  PD.CurrentDifficulty = PD.DifficultySelected = PD.DifficultyPreSelected = 1;
  PD.CurrentWorld = PD.WorldSelected = PD.WorldPreSelected = 1;
  PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = 1;
  PD.CurrentStage = PD.StageSelected = 1;
  PD.BestProgress = PD.BestArea = PD.AscensionBestArea = 1;
  PD.PerkZoneModifier = 2;
  PD.MaxMobCount = 50;
  PD.AreaStageRequired = 100;
  // With both at 5, Waves::PerStage gives 5 enemies a stage, whatever the perk takes off.
  PD.StageKillRequired = PD.StageKillMinimum = 5;
  PD.AreaCritLimit = PD.AreaEvadeLimit = 25;
  PD.AreaDropLimit = PD.AreaBonusesLimit = 1;
  PD.AreaDropModifier = PD.AreaCritModifier = PD.AreaEvadeModifier = PD.AreaAttackSpdModifier = 1;
  PD.AreaMobSpawnCountLimit = PD.AreaAttackSpdLimit = 5;
  PD.AreaSpawnSpeedLimit = 0.25;

  if (League()) PD.AreaAuto = PD.BAUAttackAuto = 1;
}
