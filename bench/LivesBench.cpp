#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"
#include "Algorithm.h"
#include "LevelCost.h"

namespace {

// A hundred thousand levels, one by one: more than any level-up takes after its first jump.
void ReincarnationLevelUp(benchmark::State& state) {
  PlayerData PD;
  for (auto _ : state) {
    double level = 0;
    LargeNumber exp(1, 60), required;
    Algorithm::DoApproxLevelUp(level, exp, required, LevelCost(PD, 1), 1e300);
    if (level != 100'000) state.SkipWithError("another number of levels");
  }
}
BENCHMARK(ReincarnationLevelUp)->Unit(benchmark::kMillisecond);

// The clock works off 200 steps of 2 s, every perk is marked, and the window counts its maxima. The argument
// is the number of digits of the skulls.
void FrameOfAutomaticPerks(benchmark::State& state) {
  for (auto _ : state) {
    state.PauseTiming();
    auto game = std::make_unique<NewGame>();
    PlayerData& PD = game->PD;
    PD.CurrentLevel = 20'000;
    PD.ExpToLevelBD = {1, 300};
    PD.AscensionCount = 20;
    PD.AutoDeathPerkLevel = PD.DeathCounter = PD.TutorialPart3 = 1;
    PD.PerkQtySelected = 9;
    game->GM.OCF->Open("BattleDeathScreen");
    for (const int page : {0, 1, 2, 3}) {
      game->GM.BDU->OpenPage(page);
      game->GM.BDU->AllAutoOnOff();
    }
    PD.PerkCurrentBD = {1, state.range(0)};
    PD.Delta2ms = 400;
    state.ResumeTiming();
    game->GM.Advance(1 / 60.f);
    state.PauseTiming();
    state.counters["attack levels"] = PD.PerkAtkLevel;
    game.reset();
    state.ResumeTiming();
  }
}
BENCHMARK(FrameOfAutomaticPerks)->Arg(50)->Arg(1000)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
