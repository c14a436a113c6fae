/*
 * Checks the worm bed and its confections: what worms breed over time, how poop and larvae turn
 * into experience and levels, how stocks move by hand, and what resets take away. Most tests set
 * the fields directly, call the bed or a confection, and compare the fields afterwards; time
 * passes through TickConfections, at 50 steps to a second. The last one goes through the window as
 * a player would.
 */
#include <gmock/gmock.h>

#include <QTest>

#include "Explanation.h"
#include "NewGame.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "WormsBreedingMain.h"

namespace {

struct WormsTest : testing::Test, NewGame {
  WormsTest() {
    Wait(0.5);
    PD.AreaEasyProgress[4] = 50;
    // Bonuses of 1 change nothing, so the expected numbers follow from worms, poop and steps
    // alone.
    PD.PoopBonusesBD = PD.LarvaQtyBonusBD = PD.LarvaEfficiencyBonusBD = PD.ConfeptionExpBonusBD = 1;
  }

  WormsBreedingMain& bed = *GM.WBM;
  Confection& attack = *bed.Confections[0];
  Confection& crit = *bed.Confections[2];
};

#define EXPECT_ABOUT(number, value) EXPECT_NEAR(ToDouble(number), value, 1e-9 * (value))

TEST_F(WormsTest, ALongStepFindsAsManyLarvaeAsManyShortOnes) {
  PD.CurrentWormBD = 0.4;
  bed.TickConfections(5000);
  EXPECT_EQ(PD.CurrentBreedingTime, 0) << "no worms, no clock";

  PD.CurrentWormBD = 7;
  PD.LarvaChance = 0;
  PD.LarvaPityCounterTarget = 4;
  PD.SilkChance = 10;
  // 610 seconds are ten breedings of 60 and 10 left on the clock. Ten times 7 worms give 70 poop;
  // with no chance of larvae, every fourth breeding brings one, so 2 are found and the counter
  // stands at 2.
  bed.TickConfections(50 * 610);
  EXPECT_ABOUT(PD.CurrentWormPoopBD, 70);
  EXPECT_ABOUT(PD.ACUTotalWormPoopBD, 70);
  EXPECT_ABOUT(PD.CurrentBreedingTime, 10);
  EXPECT_EQ(PD.CurrentWormLarvaBD, 2);
  EXPECT_EQ(PD.LarvaPityCounter, 2);
  EXPECT_EQ(PD.CurrentWormSilk, 1);
  EXPECT_TRUE(bed.LarvaUnspent());
  PD.CurrentWormLarvaBD = 0.3;
  EXPECT_FALSE(bed.LarvaUnspent()) << "only whole ones can be fed";
  attack.AddWormLarva();
  EXPECT_EQ(PD.CurrentWormLarvaBD, 0.3) << "a press that feeds nothing takes nothing";

  PD.LarvaPityCounterTarget = 2500;
  PD.LarvaChance = 100;
  bed.TickConfections(50 * 60);
  EXPECT_EQ(PD.TotalWormLarvaBD, 3);
  EXPECT_EQ(PD.LarvaPityCounter, 0);
}

TEST_F(WormsTest, ConfectionsTakeTheirExperienceTogetherOnceASecond) {
  bed.Prepare();
  // With 2 poop each, attack gains 2 x 50 steps = 100, while crit opens after 30 steps and gains 2
  // x 20 = 40. At step 49 nothing has been added yet.
  attack.poop = crit.poop = 2;
  bed.TickConfections(30);
  PD.AreaEasyProgress[7] = 50;
  bed.TickConfections(19);
  EXPECT_EQ(attack.exp, 0);
  bed.TickConfections(1);
  EXPECT_EQ(attack.exp, 100);
  EXPECT_EQ(crit.exp, 40) << "only the steps since it opened";

  for (const int challenge : {7, 101, 104}) {
    PD.CurrentChallenge = challenge;
    bed.TickConfections(100);
    EXPECT_EQ(attack.exp, 100) << challenge;
    EXPECT_EQ(bed.Confections[0]->Info().facts.back().value, "Not in this Challenge");
  }
}

TEST_F(WormsTest, AttackGainsOneLevelAStepAtMost) {
  const struct {
    // 999 is one short of the first level. 50 steps give 50 levels at most, so from 1e9 the rest
    // of the experience stays.
    double exp, levels, left;
  } cases[] = {{999, 0, 999}, {1000, 1, 0}, {60'000, 33, 600}, {70'000, 50, 7750}, {1e9, 50, 1e9 - 62'250}};
  for (const auto& row : cases) {
    bed.Reincarnate();
    bed.Prepare();
    attack.exp = row.exp;
    bed.TickConfections(50);
    EXPECT_ABOUT(attack.level, row.levels);
    EXPECT_NEAR(ToDouble(attack.exp), row.left, 1e-4);
    EXPECT_EQ(PD.ConfectionTotalLevel, row.levels);
  }

  PD.CurrentWormLarvaBD = PD.WormInputBD = 9;
  attack.poop = 1e9;
  attack.AddWormLarva();
  EXPECT_EQ(attack.larva, 0) << "it can't level any faster";
  EXPECT_EQ(attack.Info().facts.back().value, "50/s (Max)");
  attack.poop = 1e5;
  attack.AddWormLarva();
  EXPECT_EQ(attack.larva, 9) << "tomorrow it won't be that fast";
}

TEST_F(WormsTest, LevelsRaiseTheirBonusAndLarvaeLowerTheirCost) {
  PD.AreaEasyProgress.fill(50);
  Confection& milk = *bed.Confections[10];
  EXPECT_ABOUT(milk.Cost(10), 1.5e14 * std::pow(1.005, 10));
  milk.larva = 30;
  // 30 larvae divide the cost by 4 = 1 + 30 / 10. Once larvae are active in all, the total of 10
  // counts instead and divides it by 2.
  EXPECT_ABOUT(milk.Cost(0), 1e14 / 4);
  PD.ASCLarvaActiveInAll = PD.ASCPoopActiveInAll = 1;
  PD.TotalWormLarvaBD = 10;
  EXPECT_ABOUT(milk.Cost(0), 1e14 / 2);

  PD.CurrentWormPoopBD = 2.1e12;
  const LargeNumber before = PD.MilkBonusesBD;
  bed.Prepare();
  // 50 steps of 2.1e12 bring 1.05e14, just enough for two levels at 5e13 and about 5.3e13. The
  // stock is only read, not spent.
  bed.TickConfections(50);
  EXPECT_EQ(milk.level, 2);
  EXPECT_ABOUT(PD.MilkBonusesBD / before, 1.002);
  EXPECT_EQ(PD.CurrentWormPoopBD, LargeNumber(2.1e12));
}

TEST_F(WormsTest, PoopMovesInWholeNumbersAndNoStockGoesBelowZero) {
  const struct {
    // 4.4 moves 4; 10.4 moves 10 and the rest is dropped; 1.7 with an input of 1.6 moves 2 and
    // leaves 0, not -0.3.
    double stock, input, moved, left;
  } cases[] = {{10, 4.4, 4, 6}, {10.4, 99, 10, 0}, {1.7, 1.6, 2, 0}};
  for (const auto& row : cases) {
    attack.poop = 0;
    PD.CurrentWormPoopBD = row.stock;
    PD.WormInputBD = row.input;
    attack.AddWormPoop();
    EXPECT_EQ(attack.poop, row.moved);
    EXPECT_ABOUT(PD.CurrentWormPoopBD, row.left);
  }
  // Prepare turns the senseless stock into 0, so the 2 poop taken out of attack are all there is.
  PD.CurrentWormPoopBD = std::nan("");
  bed.Prepare();
  attack.RemoveWormPoop();
  crit.AddWormPoop();
  EXPECT_EQ(PD.CurrentWormPoopBD, 2) << "a locked confection takes nothing";
}

TEST_F(WormsTest, TimeToLevel) {
  // The cow's clock pads days and hours to two digits; at 100 days both show 99+ Days.
  const struct {
    double seconds;
    const char *confection, *cow;
  } cases[] = {{45.7, "45", "45"},
               {60, "01:00", "01:00"},
               {3725, "1:02:05", "01:02:05"},
               {86'400, "1 Day 0:00:00", "01 Day 00:00:00"},
               {90'061, "1 Day 1:01:01", "01 Day 01:01:01"},
               {8'640'000, "99+ Days", "99+ Days"}};
  for (const auto& row : cases) {
    EXPECT_EQ(TimeToLevel(row.seconds, 1, false).value.toStdString(), row.confection);
    EXPECT_EQ(TimeToLevel(row.seconds, 1, true).value.toStdString(), row.cow);
  }
  EXPECT_EQ(TimeToLevel(0, 0, false).value, "99+ Days");
}

TEST_F(WormsTest, WhatTheResetsLeave) {
  const auto fill = [&] {
    attack.level = attack.poop = attack.larva = PD.CurrentWormBD = PD.CurrentWormPoopBD = 99;
  };
  const auto state = [&] {
    return std::array{ToInt(attack.level), ToInt(attack.poop), ToInt(attack.larva), ToInt(PD.CurrentWormBD),
                      ToInt(PD.CurrentWormPoopBD)};
  };
  fill();
  PD.ChallengeWormsBonus = 2;
  bed.Reincarnate();
  EXPECT_EQ(state(), (std::array{0, 0, 99, 10, 0}));
  EXPECT_EQ(PD.ACUTotalWormPoopBD, 200);
  fill();
  // The two switches spare worms and poop from a reincarnation but not the levels, and Ascend
  // takes everything in spite of them.
  PD.ASCWormNoReset = PD.ASCPoopInConfection = 1;
  bed.Reincarnate();
  EXPECT_EQ(state(), (std::array{0, 99, 99, 99, 99}));
  bed.Ascend();
  EXPECT_EQ(state(), (std::array{0, 0, 0, 0, 0}));
}

TEST_F(WormsTest, APlayerFeedsAConfection) {
  PD.CurrentWormPoopBD = 100;
  PD.CurrentWormLarvaBD = 18;
  PD.WormInputBD = 9;
  Playtest play(GM);
  play.Open("WormsBreeding");
  play.Click("Attack Bonus");
  play.Click("add poop");
  play.Click("add larva");
  EXPECT_EQ(attack.poop, 9);
  EXPECT_EQ(attack.larva, 9) << "half of them needs no question";

  // Its place is taken before the question comes up: a click there must not change which
  // confection the yes feeds.
  const QQuickItem* other = play.Find("HP & Regen Bonus");
  const QPoint onAnother = other->mapToScene({}).toPoint();
  play.Click("add larva");
  EXPECT_TRUE(play.Shows("more than 50% of your Larva"));
  play.Click(onAnother);
  play.Click("yes");
  EXPECT_EQ(attack.larva, 18);

  play.Press("Worm Poop");
  EXPECT_TRUE(QTest::qWaitFor([&] { return attack.poop == 0; })) << "a long press goes by the real clock";
  play.Release();
  EXPECT_EQ(PD.CurrentWormPoopBD, 100);
  GM.OCF->CloseAll();
  EXPECT_FALSE(bed.CurrentConfection());
}

}  // namespace
