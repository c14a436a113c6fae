/*
 * Times the offline pass over ten days for a new, a late and an evolved game. OfflineTimeCalc only
 * begins the pass; the frames that follow do the work until the "Loading" window gives way.
 */
#include <benchmark/benchmark.h>

#include <ctime>

#include "../tests/StillMachine.h"
#include "OpeningMain.h"
#include "PlayedGames.h"

namespace {

// Ten days away, from the first frame of the pass to its result.
void TenDaysAway(benchmark::State& state, Age age) {
  double longest = 0, frames = 0;
  for (auto _ : state) {
    state.PauseTiming();
    GameManager GM{StillMachine()};
    ResumeGame(GM, age);
    if (age == Age::Evolved) {  // 400 stages a cycle, and he wins them all
      GM.PD.CurrentDifficulty = GM.PD.DifficultySelected = 4;
      GM.PD.CurrentArea = GM.PD.AreaSelected = 60;
      GM.PD.WormAttackLevelBD = GM.PD.WormHPRegenLevelBD = {1, 50'000};
    }
    state.ResumeTiming();
    // Ten days of 86,400 s each.
    GM.OPM->OfflineTimeCalc(864'000, false);
    // The count starts again with each iteration and so reports the last pass, while `longest`
    // covers all of them.
    for (frames = 0; GM.OPM->Current() == "Loading"; ++frames) {
      const std::clock_t start = std::clock();
      GM.Advance(1 / 30.f);
      longest = std::max(longest, 1000.0 * (std::clock() - start) / CLOCKS_PER_SEC);
    }
  }
  state.counters["frames"] = frames;
  state.counters["longest frame, ms"] = longest;
}
BENCHMARK_CAPTURE(TenDaysAway, first, Age::New)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(TenDaysAway, late, Age::Late)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(TenDaysAway, evolved, Age::Evolved)->Unit(benchmark::kMillisecond);

}  // namespace
