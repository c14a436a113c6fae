#include <benchmark/benchmark.h>

#include "../tests/StillMachine.h"
#include "NewGameScript.h"

namespace {

// A late save: every formula has all of its factors to work out.
void LateSave(PlayerData& PD) {
  PD.AutoSave = 0;
  PD.AscensionCount = 29;
  PD.ReincarnationLevel = 1e6;
  PD.ReincarnationPointTotalBD = 1e9;
  PD.ReinPtsUpAtkHPLevel = PD.ReinPtsUpPotatoExpLevel = PD.ReinPtsUpSkullConfExpLevel = 1;
  PD.CurrentEventPoint = PD.CurrentSpecialEventPoint = 300;
  PD.Node.fill(3);
  PD.BigNode.fill(3);
  PD.GiantNode.fill(2);
  PD.FarmingShopUniqueMainGame.assign(133, 1);
  PD.EquipedPetID = {0, 109, 113, 143, 0, 0, 0, 134, 140, 108, 0, 0, 0};  // those with the most bonuses
  for (PetData& pet : PD.PetsCollection) pet.Level = 10 * (pet.Rank = 300);
#define FIELD(name, type, ...) Fill(#name, PD.name);
  const auto Fill = [](std::string_view name, auto& field) {
    using Field = std::remove_reference_t<decltype(field)>;
    if constexpr (std::is_same_v<Field, LargeNumber>) {
      if (name.starts_with("Boost")) field = {1, 90};
      if (name.ends_with("LevelBD")) field = 1e6;
    } else if constexpr (std::is_arithmetic_v<Field>) {
      if (name.starts_with("REP3") || name.starts_with("CowShop") || name.ends_with("Level")) field = 100;
    }
  };
#include "cows.fields"
#include "perks.fields"
#include "reincarnationshop.fields"
#include "residue.fields"
#include "upgrades.fields"
#include "worms.fields"
#undef FIELD
}

void FullRecompute(benchmark::State& state) {
  GameManager GM{StillMachine()};
  GM.NGS->Step1();
  GM.Advance(0.2f);
  LateSave(GM.PD);
  for (auto _ : state) {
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
  GM.NGS->Step1();
  GM.Advance(0.2f);
  LateSave(GM.PD);
  GM.PD.AreaSelected = GM.PD.AreaPreSelected = 40;
  using Clock = std::chrono::steady_clock;
  std::vector<double> frames;
  for (auto _ : state) {
    const auto start = Clock::now();
    GM.Advance(1 / 60.0f);
    frames.push_back(std::chrono::duration<double, std::micro>(Clock::now() - start).count());
  }
  std::sort(frames.begin(), frames.end());
  state.counters["slowest in 1000, µs"] = frames[frames.size() * 999 / 1000];
}
BENCHMARK(Frame)->Iterations(100'000)->Unit(benchmark::kMicrosecond);

}  // namespace
