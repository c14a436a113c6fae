#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"

namespace {

// The two counters of every kill, while tiers are still open.
void CountAKill(benchmark::State& state) {
  NewGame game;
  game.PD.ACUDediradiEarnedBD = 1000;
  for (auto _ : state) {
    game.GM.ACM->DediradiKilledCount(0);
    game.GM.ACM->DediradiEarnedCount();
  }
}
BENCHMARK(CountAKill);

}  // namespace
