/*
 * Lets a simulated player play day after day and demands that each milestone is met by its
 * deadline and that nothing is logged on the way.
 */
#include <gmock/gmock.h>

#include "Logged.h"
#include "SimulatedPlayer.h"

namespace {

// The days leave room for other luck: he needs about two thirds of them.
TEST(SimulatedPlayer, MeetsEverythingUpToHisFirstAscensionInTime) {
  const std::pair<int, QStringList> deadlines[] = {
      {1, {"death perks", "talents", "quests", "the map", "the whack game", "the farm", "worms"}},
      {3, {"first fries", "first reincarnation"}},
      {12, {"world 2", "challenge 1 won", "cows", "grasshoppers"}},
      {24, {"world 3", "challenge 4 won", "pets"}},
      {48, {"challenge 7 won", "assembly lines", "ascension 1"}},
  };
  const Logged logged;
  SimulatedPlayer player;
  for (const auto& [day, milestones] : deadlines)
    for (const QString& milestone : milestones) {
      while (!player.HasMet(milestone) && player.Days() < day) player.PlayADay();
      ASSERT_TRUE(player.HasMet(milestone)) << qUtf8Printable(milestone) << " hasn't come by day " << day;
    }
  EXPECT_EQ(Logged::lines.join('\n').toStdString(), "");
}

}  // namespace
