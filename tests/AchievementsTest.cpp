/*
 * Checks how achievements are counted, paid and shown. The tests set the record or call the
 * counters, then compare the record, the latest toast and the keys meant for the store, which the
 * fixture collects in keys instead. Those about the screen click through it with Playtest and look
 * for texts.
 */
#include <gmock/gmock.h>

#include <set>

#include "Achievements.h"
#include "AchievementsInfo.h"
#include "Counters.h"
#include "LateGame.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "Secrets.h"
#include "StillMachine.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class AchievementsTest : public testing::Test {
 protected:
  AchievementsTest() {
    BeginGame(GM, Age::New);
    // Replaced after BeginGame, so keys holds just what the test itself unlocks, in the order of
    // unlocking.
    ACM.STA.UnlockAchievement = [this](const QByteArray& key) { keys.push_back(key.toStdString()); };
  }

  // Has to stay first, since PD and ACM refer into it.
  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
  Achievements& ACM = *GM.ACM;
  std::vector<std::string> keys;
};

TEST_F(AchievementsTest, ATierIsPaidOnceWhenItsGoalIsReached) {
  ACM.DediradiKilledCount(999);
  EXPECT_THAT(keys, IsEmpty());

  ACM.DediradiKilledCount(1);
  EXPECT_EQ(GM.NTM->Toast(), "Achievement\nBronze: Mashed");
  // One beyond the goal of 1000: neither a second key nor more than the 3 tokens of bronze may
  // follow.
  ACM.DediradiKilledCount(1);
  EXPECT_THAT(keys, ElementsAre("POTATOKILLER1"));
  EXPECT_EQ(std::tie(PD.ACUCurrentToken, PD.ACUTotalToken, PD.ACUTotalBronze, PD.ACUDediradiKilled1e3),
            std::tuple(3, 3, 1, 1));
}

TEST_F(AchievementsTest, AJumpFarPastGoldPaysEveryTierAndAFallTakesNoneBack) {
  ACM.BestItemRating(LargeNumber(2, 400));
  ACM.WaveClearedExpedition(1500);
  ACM.WaveClearedExpedition(30);
  EXPECT_THAT(keys, ElementsAre("IMPIMP1", "IMPIMP2", "IMPIMP3", "WAVEEXPE1", "WAVEEXPE2", "WAVEEXPE3"));
  // Two trophies with all their tiers, at 21 tokens each. The fall from 1500 to 30 lowers the
  // recorded total but takes no tokens.
  EXPECT_EQ(PD.ACUTotalToken, 42);
  EXPECT_EQ(PD.ACUTotalWaveExpedition, 30);
}

// Comparisons with NaN are false, so a goal tested the wrong way round would count as reached.
TEST_F(AchievementsTest, ATotalThatIsNoNumberPaysNothing) {
  ACM.TotalCow(std::nan(""));
  ACM.TotalMilk(std::nan(""));
  EXPECT_THAT(keys, IsEmpty());
}

TEST_F(AchievementsTest, SomeCountersReadTheirTotalFromTheRecord) {
  PD.ReincarnationLevel = 50;
  ACM.TotalReincarnationLevel();
  PD.ReincarnationLevel = 7;
  ACM.TotalReincarnationLevel();
  // Unlike the wave total above, this one keeps its highest value when the level falls.
  EXPECT_EQ(PD.ACUReincarnationLevel, 50);

  PD.SubClassLevel[0] = PD.SubClassLevel[5] = 25;
  ACM.SubClassLevel();
  PD.maxFloor = 20;
  ACM.PortalFloor();
  PD.ACUDediradiEarnedBD = 1e6;
  ACM.DediradiEarnedCount();
  EXPECT_THAT(keys, ElementsAre("SKYLIMIT1", "SUBLEVEL1", "PORTALFLOOR1", "POTATODIGGER1"));
}

TEST_F(AchievementsTest, EveryTierHasAFlagOfItsOwnAndEveryTrophyItsTexts) {
  std::set<const int32_t*> flags;
  for (const Counter& counter : Counters::all)
    for (const auto& tier : counter.tiers) flags.insert(&(PD.*tier.won));
  // A flag shared by two tiers would enter the set once and leave it short of 141.
  EXPECT_EQ(flags.size(), 47 * 3);
  for (const Trophy* trophy : ACM.Info->Trophies)
    EXPECT_FALSE((trophy->Title() + trophy->Description()).contains("AchievementsInfo"));
}

TEST_F(AchievementsTest, TheStoreHearsOfEachFirstTimeOnce) {
  PD.AscensionCount = 3;
  // The second visit must add no key.
  for (int visit = 0; visit < 2; ++visit) {
    GM.OCF->Open("Info");
    GM.OCF->Open("Credits");
  }
  EXPECT_THAT(keys, ElementsAre("ASCENSIONUNLOCK", "EXPEUNLOCK", "INFOPEEK", "CREDITPEEK"));
}

TEST_F(AchievementsTest, AllTrophiesAndSecretsMakeTheWhole) {
  // 47 counters at 21 tokens make 987, so the secrets have to bring the other 165.
  PD.ACUTotalToken = std::size(Counters::all) * 21 + Secrets().size() * Secret::tokens;
  EXPECT_EQ(ACM.Info->TotalAchievementsPointText(), "1,152/1,152 (100.00%)");
}

TEST_F(AchievementsTest, ThePlaqueFollowsTheSelectedTrophyUntilATabIsPressed) {
  Playtest play(GM);
  play.Open("Achievements");
  play.Click("Back on Your Feet");
  // The falls happen while the trophy is already selected, so the plaque has to follow without
  // another click. They also earn bronze, whose 3 tokens of 1,152 are 0.26%.
  for (int fall = 0; fall < 57; ++fall) ACM.KnockDownCount();
  play.Wait(0.1);
  EXPECT_THAT(play.Texts(),
              testing::IsSupersetOf({"Times you have been knocked down", "57", "3/1,152 (0.26%)"}));

  play.Click("Trophies");
  EXPECT_FALSE(play.Shows("Times you have been knocked down"));
}

TEST_F(AchievementsTest, AHintIsCoveredUntilItIsAskedForOrTheSecretIsFound) {
  const Secret &found = Secrets()[0], &hidden = Secrets()[1];
  PD.ACUThisIsMine = 1;
  Playtest play(GM);
  play.Open("Achievements");
  play.Click("Secrets");
  play.Click(hidden.Title());
  EXPECT_FALSE(play.Shows(hidden.Hint()));
  play.Click("Show hint");
  EXPECT_TRUE(play.Shows(hidden.Hint()));

  play.Click(found.Title());
  EXPECT_TRUE(play.Shows(found.Hint()));
  // Coming back to the secret covers its hint again, although it was shown before.
  play.Click(hidden.Title());
  EXPECT_FALSE(play.Shows(hidden.Hint()));
}

}  // namespace
