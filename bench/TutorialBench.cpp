#include <benchmark/benchmark.h>

#include "../tests/StillMachine.h"
#include "PlayedGames.h"
#include "Tutorial.h"

namespace {

// Every kill and every stage asks for hints, nearly always in vain.
void HintThatIsDone(benchmark::State& state) {
  GameManager gm{StillMachine()};
  ResumeGame(gm, Age::Late);
  for (auto _ : state) gm.TUT->FirstHint(2);
}
BENCHMARK(HintThatIsDone);

}  // namespace
