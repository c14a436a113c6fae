#include <benchmark/benchmark.h>

#include "../tests/server/BossServer.h"
#include "Messages.h"

namespace {

// With a hundred ranked players and both tables of tiers, as it follows every hit.
void ReadingABossOverview(benchmark::State& state) {
  const QByteArray text = BossServer().Overview().Written();
  for (auto _ : state) benchmark::DoNotOptimize(FromJson<BossOverviewMessage>(*Json::Parse(text)));
}
BENCHMARK(ReadingABossOverview)->Unit(benchmark::kMicrosecond);

}  // namespace
