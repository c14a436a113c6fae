#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"

namespace {

// From level 1 to the practical ceiling in one call, as after a long absence.
void SubclassLevelUp(benchmark::State& state) {
  NewGame game;
  game.PD.AscensionCount = 60;
  for (auto _ : state) {
    game.GM.POMA->Transcend(0);
    game.PD.SubClassCurrentExp[0] = {1, 100};
    game.GM.POMA->LevelUp();
    if (game.PD.SubClassLevel[0] != 3501) state.SkipWithError("another level");
  }
}
BENCHMARK(SubclassLevelUp)->Unit(benchmark::kMillisecond);

void SubclassExpOfAKill(benchmark::State& state) {
  NewGame game;
  game.PD.SubClassLevel[0] = 3000;
  game.PD.currentFloor = 500;
  game.GM.POMA->SetSubclass();
  for (auto _ : state) game.GM.POMA->GiveExp();
}
BENCHMARK(SubclassExpOfAKill);

}  // namespace
