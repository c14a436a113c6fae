/*
 * Times single frames of a crowded fight, in an area and in the portal, and a whole first hour of
 * play. Fight builds its crowd once and reuses it in every iteration, so neither side may die
 * while the clock runs.
 */
#include <benchmark/benchmark.h>

#include "../tests/FirstHour.h"
#include "../tests/StillMachine.h"
#include "BattleEnemies.h"
#include "BattleMain.h"
#include "NewGameScript.h"
#include "OfflineMobStats.h"

namespace {

// One frame of the fight alone, at 60 frames a second, with this many enemies around a farmer who hits them
// all.
void Fight(benchmark::State& state, bool portal) {
  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
  GM.NGS->Step1();
  GM.Advance(0.2f);
  PD.portalActive = portal;
  PD.AreaSelected = portal ? OfflineMobStats::Portal : 40;
  PD.PlayerAttackSpeed = 100;
  GM.BAMA->ResetDebuff();
  for (int i = 0; i < state.range(0); ++i) {
    EnemyStats& enemy = GM.ENM->Create(1, false);
    enemy.X = Strip::Touch;
    // 1e900 is more than a double can hold, so the hits of a whole run don't thin the crowd.
    enemy.EnemyCHP = enemy.EnemyMHP = {1, 900};
    enemy.NextRage = 1e18;
  }
  PD.EnemyCount = static_cast<int>(state.range(0));
  for (auto _ : state) {
    // Refilled before each frame, or the damage would add up over the iterations until he fell.
    PD.PlayerHPBD = LargeNumber(1, 9000);
    GM.ENM->Frame(1 / 60.0f);
  }
  if (GM.BAMA->PlayerDown) state.SkipWithError("The farmer fell");
}
BENCHMARK_CAPTURE(Fight, area, false)->Arg(50)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(Fight, portal, true)->Arg(500)->Unit(benchmark::kMicrosecond);

void FirstHour(benchmark::State& state) {
  for (auto _ : state) {
    GameManager GM{StillMachine()};
    GM.NGS->Step1();
    GM.PD.AutoSave = 0;
    PlayAnHour(GM);
  }
}
BENCHMARK(FirstHour)->Unit(benchmark::kMillisecond);

}  // namespace
