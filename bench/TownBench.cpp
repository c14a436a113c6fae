/*
 * Times one second of mining together with one second of town building, on a game whose outposts
 * and buildings are set by hand first. Nothing is reset between the rounds of the loop, so each
 * goes on from what the last one left.
 */
#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"

namespace {

// Five miners in outposts of five minerals, and seventeen buildings that never finish.
void SecondOfMiningAndBuilding(benchmark::State& state) {
  NewGame game;
  PlayerData& PD = game.PD;
  PD.AscensionCount = 60;
  for (int miner = 1; miner <= 5; ++miner) {
    const std::vector<LargeNumber> plenty(5, 1e9);
    PD.OutpostsCollection.push_back({.Level = 300,
                                     .MineralsID = {1, 2, 3, 4, 5},
                                     .MineralsQty = plenty,
                                     .MineralsQtyTotal = plenty,
                                     .MinerAssignedID = miner});
  }
  for (TownData& building : PD.TownCollection) {
    building.Level = 2000;
    building.InWork = 1;
  }
  for (auto _ : state) {
    game.GM.MIMA->MineOutpost(1);
    game.GM.TOMA->BuildTick(1);
  }
}
BENCHMARK(SecondOfMiningAndBuilding)->Unit(benchmark::kMicrosecond);

}  // namespace
