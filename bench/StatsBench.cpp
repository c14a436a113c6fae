/*
 * Times a full recompute of the bonuses and a plain frame, both on a late game.
 */
#include <benchmark/benchmark.h>

#include "../tests/StillMachine.h"
#include "PlayedGames.h"

namespace {

void FullRecompute(benchmark::State& state) {
  GameManager GM{StillMachine()};
  ResumeGame(GM, Age::Late);
  for (auto _ : state) {
    // Asked for again in each iteration, for the steps of the one before may have used up the
    // request.
    GM.RefreshBonus = 1;
    GM.UpdateEveryStatsBonuses();
    // The later steps come one in a frame.
    for (int frame = 0; frame < 6; ++frame) GM.Advance(0.02f);
  }
}
BENCHMARK(FullRecompute)->Unit(benchmark::kMicrosecond);

// All rules, at 60 frames a second, while the farmer fights.
void Frame(benchmark::State& state) {
  GameManager GM{StillMachine()};
  ResumeGame(GM, Age::Late);
  using Clock = std::chrono::steady_clock;
  std::vector<double> frames;
  for (auto _ : state) {
    const auto start = Clock::now();
    GM.Advance(1 / 60.0f);
    frames.push_back(std::chrono::duration<double, std::micro>(Clock::now() - start).count());
  }
  std::sort(frames.begin(), frames.end());
  // Of 100,000 sorted frames this is number 99,900 counted from 0, so 99 come after it.
  state.counters["slowest in 1000, µs"] = frames[frames.size() * 999 / 1000];
}
BENCHMARK(Frame)->Iterations(100'000)->Unit(benchmark::kMicrosecond);

}  // namespace
