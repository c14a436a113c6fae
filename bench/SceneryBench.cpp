/*
 * Times the scenery of a battlefield: one frame of a scene already shown, and the making of a new
 * one.
 */
#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"
#include "AreaScene.h"

namespace {

// The ember marsh has the most that moves by itself.
void SceneryFrame(benchmark::State& state) {
  NewGame game;
  AreaScene scene;
  scene.Watch(&game.GM);
  scene.Show(41);
  for (auto _ : state) {
    game.GM.SEC->Frame(1 / 60.f);
    emit game.GM.Advanced();
  }
}
BENCHMARK(SceneryFrame);

void SceneryEntered(benchmark::State& state) {
  NewGame game;
  int area = 0;
  for (auto _ : state) {
    AreaScene scene;
    // Areas 1 to 81 in turn; with 81 iterations each is entered once.
    scene.Show(area++ % 81 + 1);
    scene.Watch(&game.GM);
  }
}
BENCHMARK(SceneryEntered)->Iterations(81)->Unit(benchmark::kMicrosecond);

}  // namespace
