/*
 * Times the soul potions and the daily quests on a late game with every potion running.
 */
#include <benchmark/benchmark.h>

#include "../tests/NewGame.h"
#include "PlayedGames.h"

namespace {

struct RichGame : NewGame {
  RichGame() {
    ResumeGame(GM, Age::Late);
    PD.UsePotionOffline = 1;  // or they would wait for the first seconds after the load
    // `time` is a pointer to a member of the record. 1e15 is too much for any benchmark to use up.
    for (const Potion& potion : PotionBuff::Potions()) PD.*potion.time = 1e15;
    GM.POB->PotionRunning(0);
  }
};

void ASecondOfTwelvePotions(benchmark::State& state) {
  RichGame game;
  for (auto _ : state) game.GM.POB->PotionRunning(1);
}
BENCHMARK(ASecondOfTwelvePotions);

void APotionBeginsOrEnds(benchmark::State& state) {
  RichGame game;
  for (auto _ : state) {
    // Sets the time to 1 when the bonus is off and to 0 when it's on, so that the iterations take
    // turns at beginning and ending.
    game.PD.SoulPotionAtkHPTime = game.PD.SoulPotionAtkHPBonus == 0;
    game.GM.POB->PotionRunning(1);
  }
}
BENCHMARK(APotionBeginsOrEnds)->Unit(benchmark::kMicrosecond);

void ANewDayWithTheCompleter(benchmark::State& state) {
  RichGame game;
  game.PD.SoulAutoQuestCompleted = 1;
  for (auto _ : state) {
    game.PD.DailyQuestTimer = game.PD.FreeSoul = game.PD.CouponSoul = 0;
    game.GM.QUM->Frame(0);
    if (game.PD.FreeSoul == 0) state.SkipWithError("nothing was paid");
  }
}
BENCHMARK(ANewDayWithTheCompleter)->Unit(benchmark::kMicrosecond);

}  // namespace
