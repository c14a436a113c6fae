#include <benchmark/benchmark.h>

#include "Potatoes.h"

// A potato as large as it walks on the battlefield; each is painted once.
static void PaintPotato(benchmark::State& state) {
  int kind = 0;
  for (auto _ : state)
    benchmark::DoNotOptimize(DrawPotato(QString::number(kind++ % 369 + 1)).Paint({160, 160}));
}
BENCHMARK(PaintPotato)->Unit(benchmark::kMillisecond);
