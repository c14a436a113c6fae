#pragma once

#include <cstdint>

// The game's dice: the same seed gives the same game on every machine.
class Random {
 public:
  explicit Random(uint64_t seed = 1) : state(seed) {}
  void Seed(uint64_t seed) { state = seed; }

  // Both ends included.
  double Range(double low, double high) { return low + (high - low) * (Next() >> 11) * 0x1p-53; }
  // `high` excluded.
  int32_t Range(int32_t low, int32_t high) {
    if (high <= low) return low;
    const auto span = static_cast<uint64_t>(int64_t{high} - low);
    return static_cast<int32_t>(low + static_cast<int64_t>(((Next() >> 32) * span) >> 32));
  }

 private:
  uint64_t Next() {  // splitmix64
    uint64_t z = (state += 0x9e3779b97f4a7c15);
    z = (z ^ (z >> 30)) * 0xbf58476d1ce4e5b9;
    z = (z ^ (z >> 27)) * 0x94d049bb133111eb;
    return z ^ (z >> 31);
  }

  uint64_t state;
};
