/*
 * Times 100 seconds of confections, cows and milk boosts, done in one stroke. The same lambda
 * serves the untimed run-up and the timed loop, so both make the same calls.
 */
#include <benchmark/benchmark.h>

#include "CowFactoryMain.h"
#include "MilkBoosts.h"
#include "NewGameScript.h"
#include "WormsBreedingMain.h"

namespace {

// All 16 confections and 14 boosts are open and well fed, and have been at work for a day.
void WormsAndCowsFor100Seconds(benchmark::State& state) {
  GameManager GM;
  PlayerData& PD = GM.PD;
  GM.NGS->Step1();
  PD.AreaEasyProgress.fill(100);
  PD.AscensionBestArea = 81;
  PD.AscensionCount = 24;
  PD.ASCPoopActiveInAll = PD.ASCMilkActiveInAll = 1;
  PD.CurrentWormBD = 1e60;
  PD.CurrentCowDouble = 5000;
  GM.RecomputeNow();
  PD.TotalMilkBD = 1e120;
  for (const BoostPair& pair : BoostPairs())
    for (const MilkBoost& boost : pair.boosts) PD.*boost.calcium = 1e110, PD.*boost.brewingLevel = 500;

  // The fast clock makes 50 steps a second, so 5000 steps cover the same time as the boosts' 100
  // seconds.
  const auto step = [&] {
    GM.WBM->TickConfections(5000);
    GM.COFM->MilkCreation(5000);
    for (const BoostPair& pair : BoostPairs()) pair.Work(GM, 100);
  };
  // 864 times 100 seconds are 86,400, one day.
  for (int before = 0; before < 864; ++before) step();
  for (auto _ : state) step();
}
BENCHMARK(WormsAndCowsFor100Seconds)->Iterations(864)->Unit(benchmark::kMicrosecond);

}  // namespace
