/*
 * Times the collection of one expedition whose splash reaches the other places, spread over twelve
 * frames. One game serves all iterations, so Ascend puts the expeditions back first, and the run
 * is then made complete by hand.
 */
#include <benchmark/benchmark.h>

#include <ctime>

#include "../tests/StillMachine.h"
#include "ExpeditionMain.h"
#include "PlayedGames.h"

namespace {

// A run is collected, and its splash beats thousands of rooms in each of the 30 places.
void CollectWithSplash(benchmark::State& state) {
  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
  ResumeGame(GM, Age::Evolved);
  PD.ASCExpeditionSplashDamage = 1;
  PD.CurrentReincarnationTimer = 1000;
  for (ExpeditionData& place : PD.ExpeditionsCollection) place.Locked = 1;

  double worst = 0;
  for (auto _ : state) {
    GM.EXPM->Ascend();
    PD.ExpeditionTeam[0].TimePassed = PD.ExpeditionTeam[0].ExpeditionLenght;
    PD.ExpeditionTeam[0].DamageDoneBD = {1, 4000};
    for (int frame = 0; frame < 12; ++frame) {
      const std::clock_t begun = std::clock();
      // The restart counts towards the first frame, as a click would in play.
      if (frame == 0) GM.EXPM->RestartExpedition(0);
      GM.Advance(1 / 60.0f);
      worst = std::max(worst, 1e3 * double(std::clock() - begun) / CLOCKS_PER_SEC);
    }
    // A last place still in room 1 means that the frames above measured no splash.
    if (PD.ExpeditionsCollection[30].Room == 1) state.SkipWithError("The splash didn't arrive");
  }
  state.counters["worst frame, ms"] = worst;
}
BENCHMARK(CollectWithSplash)->Iterations(20)->Unit(benchmark::kMillisecond);

}  // namespace
