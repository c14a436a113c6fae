/*
 * Times the reading of two large messages, from JSON text to typed message: one of many small
 * fields, one of a single long text.
 */
#include <benchmark/benchmark.h>

#include "Messages.h"

namespace {

void ReadLeaderboardPage(benchmark::State& state) {
  // This id is 2^53 + 1, the first whole number that a double can't hold.
  Json::Object entry{{"id", 9007199254740993}, {"username", "Tilly"}};
  for (int column = 0; column < 25; ++column)
    entry.emplace_back(QString("column%1").arg(column), 1234.5 * column);
  const QByteArray text = Json(Json::Object{{"entries", Json::Array(100, entry)}}).Written();
  for (auto _ : state) benchmark::DoNotOptimize(FromJson<LeaderboardTo>(*Json::Parse(text)));
}
BENCHMARK(ReadLeaderboardPage)->Unit(benchmark::kMillisecond);

void ReadFiveMegabytes(benchmark::State& state) {
  // 15 << 18 is 3,932,160 bytes, which Base64 would turn into 5,242,880 characters.
  const QByteArray text = Json(Json::Object{{"save", QByteArray(15 << 18, 'x')}}).Written();
  for (auto _ : state) benchmark::DoNotOptimize(FromJson<SavegameTo>(*Json::Parse(text)));
}
BENCHMARK(ReadFiveMegabytes)->Unit(benchmark::kMillisecond);

}  // namespace
