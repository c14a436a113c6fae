/*
 * Times one shuffle of the pets, with the same collection copied back before each, which is timed
 * too.
 */
#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"
#include "SeasonMain.h"

namespace {

void PetShuffle(benchmark::State& state) {
  NewGame game;
  const std::vector<PetData> usual = game.PD.PetsCollection;
  for (auto _ : state) {
    game.PD.PetsCollection = usual;
    game.GM.SEMA->PetShuffleAllInOne();
  }
}
BENCHMARK(PetShuffle)->Unit(benchmark::kMicrosecond);

}  // namespace
