/*
 * Times an ascension, a transcendence and the four seconds of play after AscensionNoReset.
 * OnALateGame makes a new late game for each iteration, hands it to `use` and throws it away, with
 * the clock stopped around all but `use`. The ascension count left behind is reported as a check
 * on what happened.
 */
#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"
#include "PlayedGames.h"

namespace {

// `use` is timed on a game of months.
void OnALateGame(benchmark::State& state, int ascensions, const std::function<void(NewGame&)>& use) {
  for (auto _ : state) {
    state.PauseTiming();
    auto game = std::make_unique<NewGame>();
    ResumeGame(game->GM, Age::Late);
    game->PD.AscensionCount = ascensions;
    game->GM.ASM->CalculateAscExpRequired();
    game->PD.ReincarnationLevel = 1e9;
    game->PD.ExpeditionCurrent = 0;
    game->PD.CurrentAscensionTimer = 100;
    state.ResumeTiming();
    use(*game);
    state.PauseTiming();
    state.counters["ascensions after"] = game->PD.AscensionCount;
    game.reset();
    state.ResumeTiming();
  }
}

void Ascension(benchmark::State& state) {
  OnALateGame(state, 18, [](NewGame& game) { game.GM.ASM->Confirm(AscendMain::Ascension); });
}
// The iterations are fixed because the library would otherwise repeat the slow, untimed set-up
// until the timed part alone filled its minimum time.
BENCHMARK(Ascension)->Iterations(20)->Unit(benchmark::kMillisecond);

void ATranscendence(benchmark::State& state) {
  OnALateGame(state, 65, [](NewGame& game) {
    game.PD.ReincarnationCurrentExpBD = {1, 60};
    game.GM.TR->Confirm();
  });
}
BENCHMARK(ATranscendence)->Iterations(20)->Unit(benchmark::kMillisecond);

void ChainOfAscensions(benchmark::State& state) {
  double longest = 0;
  OnALateGame(state, 20, [&](NewGame& game) {
    game.GM.ASM->AscensionNoReset();
    for (int frame = 0; frame < 240; ++frame) {
      const std::clock_t start = std::clock();
      game.GM.Advance(1 / 60.f);
      // Declared outside the lambda, it keeps the worst frame of all iterations.
      longest = std::max(longest, 1000.0 * (std::clock() - start) / CLOCKS_PER_SEC);
    }
  });
  state.counters["longest frame, ms"] = longest;
}
BENCHMARK(ChainOfAscensions)->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
