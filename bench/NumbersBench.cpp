/*
 * Times the arithmetic of LargeNumber and the texts made from numbers. Every benchmark hands a
 * small lambda to ForEachPair, which runs it over the same table of amounts, so their times can be
 * compared with each other. The bare product of doubles is the floor against which Product is
 * read.
 */
#include <benchmark/benchmark.h>

#include <array>
#include <random>

#include "Durations.h"
#include "Form.h"
#include "LargeNumber.h"

namespace {

constexpr size_t kCount = 1024;

// Amounts as a run of the game holds them: from a few potatoes to numbers that no double can hold.
const std::array<LargeNumber, kCount> amounts = [] {
  // The fixed seed gives the same amounts in every run.
  std::mt19937 random(1);
  std::uniform_real_distribution<double> mantissa(1, 10);
  std::array<LargeNumber, kCount> result;
  for (LargeNumber& amount : result) amount = {mantissa(random), int64_t(random() % 12)};
  return result;
}();

// The operation is a template parameter, so that the compiler can inline it; a call through a
// pointer would weigh more than the sums themselves.
template <class Operation>
void ForEachPair(benchmark::State& state, Operation operation) {
  for (auto _ : state) {
    // Neighbours make 1023 pairs out of 1024 amounts, and the items counted below match that.
    for (size_t i = 0; i + 1 < kCount; ++i) benchmark::DoNotOptimize(operation(amounts[i], amounts[i + 1]));
  }
  state.SetItemsProcessed(state.iterations() * (kCount - 1));
}

// What a product can't do without: the mantissas' product brought back below 10.
void DoubleProductAndNormalisation(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber b) {
    // Both mantissas are at least 1 and below 10, so the product stays below 100 and one division
    // is enough: 4 * 5 = 20 becomes 2.
    const double product = a.mantissa * b.mantissa;
    return product < 10 ? product : product / 10;
  });
}
BENCHMARK(DoubleProductAndNormalisation);

void Product(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber b) { return a * b; });
}
BENCHMARK(Product);

void Sum(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber b) { return a + b; });
}
BENCHMARK(Sum);

void Quotient(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber b) { return a / b; });
}
BENCHMARK(Quotient);

void Comparison(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber b) { return a < b; });
}
BENCHMARK(Comparison);

void FromDouble(benchmark::State& state) {
  ForEachPair(state,
              [](LargeNumber a, LargeNumber b) { return LargeNumber(a.mantissa * 1000 + b.mantissa); });
}
BENCHMARK(FromDouble);

void Price(benchmark::State& state) {
  // A growth of 1 to 10 % to a power of 0 to 11: mantissa 5 and exponent 3 give 1.05^3, about
  // 1.158.
  ForEachPair(state,
              [](LargeNumber a, LargeNumber b) { return Pow(BD(1 + a.mantissa / 100), int(b.exponent)); });
}
BENCHMARK(Price);

void NumberText(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber) { return Form::Numb(a); });
}
BENCHMARK(NumberText);

void DurationText(benchmark::State& state) {
  ForEachPair(state, [](LargeNumber a, LargeNumber) { return Form::Timespan(a.mantissa * 10'000); });
}
BENCHMARK(DurationText);

}  // namespace
