/*
 * Plays the whacking game tap by tap and checks its points, combo, cooldown, rewards, shop and
 * automatic games. Begin() starts a game with potatoes of a known kind, Whack() hits them in a
 * rhythm that counts, and the score is read from the match or, after the game, from the saved
 * record. Rewards are drawn at random, so tests fill the list of running ones to leave a single
 * choice. The last tests go through the real window by touch and pointer.
 */
#include <gmock/gmock.h>

#include <QTest>

#include "ExitMain.h"
#include "NewGame.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "ReincarnationShop.h"
#include "WhackADediradiActivBonus.h"
#include "WhackAPotatoShop.h"
#include "WreckAPotatoMain.h"

namespace {

using enum WreckAPotatoMain::Kind;

struct WhackTest : testing::Test, NewGame {
  // No cooldown is left, so the first game can start at once.
  WhackTest() {
    PD.TimePlayed = 3600;
    PD.NextPlay = 0;
  }

  // A game in which all potatoes are of one kind, as its first one rises.
  void Begin(WreckAPotatoMain::Kind kind = Normal) {
    // Ends a game that may still be running and clears the cooldown it left, so Begin() can be
    // called repeatedly within a test.
    game.GameFinished();
    PD.NextPlay = 0;
    // A chance of 101 is above any percentage that can be rolled, and 0 rules the kind out.
    PD.GoldPotatoChance = kind == Gold ? 101 : 0;
    PD.GreenPotatoChance = kind == Green ? 101 : 0;
    game.PressStart();
    while (!game.TimerGoing) Wait(0.02);
  }
  void Whack(int potatoes = 1) {
    for (; potatoes > 0; --potatoes) {
      // A tap that follows the last one too quickly is ignored, so the pause comes before each
      // hit.
      Wait(0.12);
      game.Tap(match.hole);
    }
  }
  // Passes over the hole in use and the two used last. As only three numbers are excluded, the
  // result lies between 0 and 3.
  int EmptyHole() const {
    int hole = 0;
    while (hole == match.hole || hole == match.whacked || hole == match.escaped) ++hole;
    return hole;
  }

  // Draws rewards until none is left; gives the ids of those that run.
  std::vector<int> DrawAll() {
    // As many draws as there are rewards. Reading a flag also clears it, so that the next call
    // starts with none running.
    for (int draw = 0; draw < 14; ++draw) GM.WAPAB->BonusQty(0);
    std::vector<int> running;
    for (int id = 0; id < 14; ++id)
      if (std::exchange(PD.ActivatedBonus[id], 0)) running.push_back(id);
    return running;
  }
  // A running reward isn't drawn again. With all others marked as running, the next draw has to be
  // the attack buff.
  void LeaveOnlyAttack() {
    PD.ActivatedBonus.fill(1);
    PD.ActivatedBonus[1] = 0;
  }

  // Looks through the whack shop first, then the reincarnation shop. A wrong title throws and
  // thereby fails the test.
  ShopTile& Item(const char* title) {
    for (ShopTile* tile : GM.WAPS->Tiles + GM.RCS->Tiles)
      if (tile->Title() == title) return *tile;
    throw std::out_of_range(title);
  }

  WreckAPotatoMain& game = *GM.WAP;
  // Refers to the live match, so its fields change with each tap.
  const WreckAPotatoMain::Match& match = game.Current();
};

TEST_F(WhackTest, EveryOutcomeHasItsPoints) {
  enum Move { Hit, Leave, HitAHole };
  const struct {
    WreckAPotatoMain::Kind kind;
    double wait;
    Move move;
    int points, combo;
  } cases[] = {
      {Normal, 1.2, Hit, 3 * 14, 3}, {Normal, 1.4, Hit, -3 * 7, 0},   {Normal, 2.1, Leave, -3 * 7, 0},
      {Normal, 1.9, Leave, 0, 2},    {Normal, 0.2, HitAHole, -21, 0}, {Gold, 1.2, Hit, 3 * 70, 3},
      {Gold, 1.32, Leave, -5, 0},    {Green, 0.5, Hit, -3 * 35, 0},   {Green, 0.8, Leave, 3 * 14, 3},
  };
  // These two make a normal potato worth 3 * 14 = 42 points and a golden one 3 * 70 = 210. A
  // mistake costs half the value, for example 3 * 7 for a normal one.
  PD.WAPPointEarnedBonus = 2;
  PD.AscensionWhackBonusMultiBD = 3;
  for (const auto& test : cases) {
    SCOPED_TRACE(&test - cases);
    Begin(Gold);
    Whack();
    // The second golden potato is already up, so the new chances apply to the third. Both golden
    // hits give the 420 points and the combo of 2 from which each case starts.
    PD.GoldPotatoChance = test.kind == Gold ? 101 : 0;
    PD.GreenPotatoChance = test.kind == Green ? 101 : 0;
    Whack();
    Wait(test.wait);
    if (test.move != Leave) game.Tap(test.move == Hit ? match.hole : EmptyHole());
    EXPECT_NEAR(ToDouble(match.score), 420 + test.points, 1e-9);
    EXPECT_EQ(match.combo, test.combo);
  }
}

TEST_F(WhackTest, TheComboRaisesTheMultiplierUpToItsCapAndAShieldKeepsIt) {
  PD.WAPComboMax = 1;
  PD.WAPComboIncrease = 4;
  PD.WAPProtection = 1;
  Begin();
  // Each hit adds 1 + 4 to the combo, which stops at 20 instead of reaching 30. The multiplier
  // rises with every full ten, but a hit is paid at the multiplier from before it: the second hit
  // reaches 10 and still brings 10 points.
  Whack(6);
  EXPECT_EQ(match.combo, 20);
  EXPECT_EQ(match.score, 10 + 10 + 20 + 20 + 30 + 30);
  game.Tap(match.hole);  // too soon after the last
  // The first counted miss uses up the shield: score and multiplier stay. The next one costs half
  // a potato at the multiplier of 3, which is 15, and sets the multiplier back to 1.
  game.Tap(EmptyHole());
  EXPECT_EQ(match.score, 120);
  game.Tap(EmptyHole());
  EXPECT_EQ(match.score, 120 - 3 * 5);
  EXPECT_EQ(match.multiplier, 1);
  // 30 misses at 5 points would take 150 from the remaining 105; the score stops at 0.
  for (int miss = 0; miss < 30; ++miss) game.Tap(EmptyHole());
  EXPECT_EQ(match.score, 0);
  game.GameFinished();
  EXPECT_EQ(PD.BestCombo, 20);
}

TEST_F(WhackTest, WhoLeavesTheAppDuringAGameKeepsItsScore) {
  Begin();
  Whack(2);
  ASSERT_TRUE(GM.EXM->SaveBeforeExit());
  EXPECT_EQ(PD.WreckCurrentPointBD, 20);
}

TEST_F(WhackTest, AGameRunsItsLengthEvenAfterDaysAwayAndUsesEveryHole) {
  PD.WAPGameLenghtBonus = 1;
  PD.GoldPotatoChance = PD.GreenPotatoChance = 0;
  // Starting a game adds 300 seconds to this value instead of replacing it, so it ends at -4700
  // and must still not cut the game short.
  PD.NextPlay = -5000;
  game.PressStart();
  Wait(3.02);
  std::set<int> holes;
  // 270 hits at 0.12 seconds take 32.4 seconds, just inside the game's length; another 0.7 seconds
  // end it.
  for (int potato = 0; potato < 270; ++potato, Whack()) holes.insert(match.hole);
  EXPECT_EQ(holes.size(), 15);
  EXPECT_TRUE(game.Playing());
  Wait(0.7);
  EXPECT_TRUE(game.Ready());
  EXPECT_EQ(PD.NextPlay, -4700);
  // The first ten hits pay 10 each. From then on the multiplier is 2, its cap without upgrades.
  EXPECT_EQ(PD.WreckCurrentPointBD, 10 * 10 + 260 * 20);
  EXPECT_EQ(PD.BestScoreBD, PD.WreckTotalPointBD);
  EXPECT_EQ(PD.BestWhackBonusMultiBD, PD.WhackScoreBonusesBD);
  EXPECT_EQ(PD.ACUPotatoWhacked, 270);
}

TEST_F(WhackTest, LeavingDuringTheCountdownCostsTheGameButBringsAReward) {
  LeaveOnlyAttack();
  GM.OCF->Open("WreckAPotato");
  game.PressStart();
  Wait(1);
  // Still the full 300 after a second of countdown: the cooldown stands still until the game is
  // over, and 5 seconds after leaving it is at 295.
  EXPECT_EQ(PD.NextPlay, 300);
  GM.OCF->CloseAll();
  // With no points scored the buff lasts 120 seconds.
  EXPECT_EQ(PD.WAPAttackTimer, 120);
  Wait(5);
  game.PressStart();
  EXPECT_FALSE(game.Playing() || game.TimerGoing);
  EXPECT_NEAR(PD.NextPlay, 295, 0.1);
}

TEST_F(WhackTest, ThePotatoThatIsUpKeepsItsHoleWhenTheWindowOpens) {
  Begin();
  // Opening the window must not reset the hole of a running game, or the potato could no longer be
  // hit.
  GM.OCF->Open("WreckAPotato");
  EXPECT_GE(match.hole, 0);
}

TEST_F(WhackTest, RewardsOpenWithProgress) {
  using testing::ElementsAre;
  PD.AscensionBestArea = 2;
  EXPECT_THAT(DrawAll(), ElementsAre(0, 1, 2));
  EXPECT_EQ(PD.FreeSoul, 10 * 50 + 2 * 5);
  // Progress closes rewards as well as opening them: 0 is gone from the second list, and 5 from
  // the third.
  PD.AscensionBestArea = 37;
  PD.CurrentChallenge = 3;
  EXPECT_THAT(DrawAll(), ElementsAre(1, 2, 4, 5, 6, 7, 9, 10, 11));
  PD.CurrentChallenge = 0;
  PD.Challenge2Done = PD.Challenge10Done = PD.CowFactoryUnlock = 1;
  PD.AscensionCount = 40;
  EXPECT_THAT(DrawAll(), ElementsAre(1, 2, 4, 6, 7, 8, 9, 10, 11, 12, 13));
}

TEST_F(WhackTest, ABuffLastsByTheScoreAndFollowsItsLevel) {
  Wait(2);
  const LargeNumber before = PD.PlayerDmgBD;
  LeaveOnlyAttack();
  // A million points stretch the buff from 120 to 497.7 seconds. The damage is compared with the
  // value copied before the draw.
  GM.WAPAB->BonusQty(1e6);
  EXPECT_NEAR(PD.WAPAttackTimer, 497.7, 0.05);
  EXPECT_NEAR(ToDouble(PD.PlayerDmgBD / before), 1.25, 0.03);
  PD.ActivatedBonus = {0, 1};
  Item("Attack Buff").Raise();
  EXPECT_FLOAT_EQ(PD.WAPAttackBonus, 0.3f);

  PD.WAPPotatoBonus = 0.25f;
  for (const auto& [ascensions, signs] : {std::pair{30, 1}, {0, 2}}) {
    PD.AscensionCount = ascensions;
    EXPECT_EQ(GM.WAPAB->Signs().size(), signs) << "potatoes end with an ascension";
  }

  // Above one hour only the hours are shown, so 90,000 seconds are "25+", while exactly one hour
  // still reads as minutes.
  for (const auto& [left, text] : {std::pair{90'000, "25+"}, {7200, "02+"}, {3600, "60:00"}, {59, "00:59"}}) {
    PD.WAPAttackTimer = left;
    EXPECT_EQ(GM.WAPAB->Signs().value(0).value, text);
  }
  // The loop has left 59 seconds on the timer, so 100 seconds use it up: the flag is cleared and
  // the damage returns to its earlier value.
  GM.WAPAB->WhackBonusActivated(100);
  EXPECT_EQ(PD.ActivatedBonus[1], 0);
  EXPECT_EQ(PD.PlayerDmgBD, before);
}

TEST_F(WhackTest, EachRewardIsToldForFiveSeconds) {
  GM.WAPAB->BonusQty(0);
  Wait(4);
  // The second reward comes while the first is still being told and gets its own five seconds: the
  // text stands 8 seconds after the start and is gone after 9.1.
  GM.WAPAB->BonusQty(0);
  Wait(4);
  EXPECT_NE(GM.WAPAB->BonusText(), "");
  Wait(1.1);
  EXPECT_EQ(GM.WAPAB->BonusText(), "");
}

TEST_F(WhackTest, AnInstantGamePaysAShareOfTheBestScore) {
  game.InstaComplete();
  EXPECT_EQ(PD.WreckCurrentPointBD, 0);
  PD.AutoWhackLevel = 1;
  game.InstaComplete();
  // The cooldown from the first instant game refuses this one, so 200 is paid only once.
  game.InstaComplete();
  EXPECT_EQ(PD.WreckCurrentPointBD, 200);

  PD.NextPlay = 0;
  PD.BestScoreBD = 1e6;
  PD.WAPAutoWhackMinimum = 5;
  PD.SoulAutoWhackMinimum = 1;
  LeaveOnlyAttack();
  game.InstaComplete();
  // 75% of a million, on top of the 200 from before. The buff's time is 75% of what the full best
  // score would give, not the time for 750,000 points.
  EXPECT_EQ(PD.WreckCurrentPointBD, 750'200);
  EXPECT_NEAR(PD.WAPAttackTimer, 0.75 * 497.7, 0.05);
  EXPECT_THAT(qPrintable(Item("Auto Whack").Description()), testing::HasSubstr("75% of your best score"));
}

TEST_F(WhackTest, AutomaticGamesWaitForTheCooldownAndCatchUpWhileAway) {
  PD.AutoWhackLevel = PD.SoulAutoWhackAuto = 1;
  PD.AutoWhackAutoTimer = 500;
  PD.NextPlay = 10;
  GM.phase = Phase::CatchingUp;
  // The cooldown runs down by the whole absence, but games are counted from the 86,400 seconds
  // passed next: 96 games at 900 seconds each, which leaves the timer at 500 as before.
  game.WreckTimer(50 * 86'400);
  game.TriggerInstaCompleteAuto(86'400);
  EXPECT_EQ(PD.WreckCurrentPointBD, 96 * 200);
  EXPECT_EQ(PD.AutoWhackAutoTimer, 500);

  GM.phase = Phase::Playing;
  PD.NextPlay = 10;
  game.TriggerInstaCompleteAuto(600);
  EXPECT_EQ(PD.AutoWhackAutoTimer, 500) << "it is switched off";
  game.AutoWhackAutoOnOff();
  game.TriggerInstaCompleteAuto(600);
  // 600 seconds are more than the 500 left, but the cooldown still has 10 to go. The timer waits
  // at 0 and the game is paid once the cooldown ends.
  EXPECT_EQ(PD.AutoWhackAutoTimer, 0);
  Wait(11.5);
  EXPECT_EQ(PD.WreckCurrentPointBD, 97 * 200);
  PD.AutoWhackLevel = 0;
  EXPECT_EQ(game.AutoWhackAutoTimerText(), "") << "a new farm has to buy its games again";
}

TEST_F(WhackTest, AutoPlayComputesAFaultlessGame) {
  PD.WAPAutoPlayCurrent = 2;
  game.WhackAutoPlay();
  game.WhackAutoPlay();  // its box is still open
  // Thirty hits give 10 * 10 + 20 * 20 = 500 before the share for special potatoes. In the second
  // game the higher cap allows a multiplier of 3 for the last ten, which makes 600; 810 to 675 is
  // the same ratio.
  EXPECT_NEAR(ToDouble(PD.WreckCurrentPointBD), 675, 1e-6);
  EXPECT_EQ(PD.BestCombo, 10);
  const QString again = Text("WreckAPotatoMain.AutoPlayAgain");
  EXPECT_TRUE(game.InfoBoxText().endsWith(again));
  Wait(10.1);
  PD.WAPComboMax = 5;
  // Must count as no bonus at all, so that the combo still grows by one with each potato.
  PD.WAPComboIncrease = -1;  // in a damaged save
  game.WhackAutoPlay();
  EXPECT_NEAR(ToDouble(PD.BestScoreBD), 810, 1e-6);
  EXPECT_FALSE(game.InfoBoxText().contains(again)) << "that was the last one";
  game.CloseAutoBox();
  game.WhackAutoPlay();
  EXPECT_EQ(PD.ACUPotatoWhacked, 60);
}

TEST_F(WhackTest, Prices) {
  // Prices are whole numbers where doubles can hold them exactly. Some go beyond the range of a
  // double, which is why the check converts the ratio and not the price.
  const struct {
    const char* item;
    int level;
    LargeNumber price;
  } cases[] = {{"Game Duration", 4, 63'281},
               {"Protection", 2, 45'938},
               {"Protection", 3, 107'188},
               {"Better Minerals", 1, 1e101},
               {"Hardness Scaling", 2, {1, 2760}},
               {"Minimum Rarity", 0, {1, 350}},
               {"Whack Points", 999, 5e5 * std::pow(1.0249999761581421, 999)}};
  EXPECT_EQ(GM.WAPS->Tiles.size(), 61);
  for (const auto& test : cases) {
    // Sets the level directly, without paying for the levels below it.
    Item(test.item).item.level.write(test.level);
    EXPECT_NEAR(ToDouble(Item(test.item).Price() / test.price), 1, 1e-11) << test.item;
  }
}

TEST_F(WhackTest, WhatIsBoughtForOtherFeaturesOutlivesATranscendence) {
  PD.AscensionCount = 30;
  PD.BestArea = 81;
  PD.Challenge2PermaDone = PD.Challenge10PermaDone = 1;
  // 1 followed by 90,000 zeros, so no purchase can fail for lack of points.
  PD.WreckCurrentPointBD = {1, 90'000};
  PD.PetsLoadout = {{.Locked = 1}, {}, {}, {}};
  const int outposts = PD.OutpostLimit;
  for (ShopTile* tile : GM.WAPS->Tiles)
    for (int level = 0; level < 30; ++level) tile->Buy();
  for (const ShopTile* tile : GM.WAPS->Tiles)
    EXPECT_EQ(tile->Level(), std::min(30.0, tile->item.cap(0))) << qPrintable(tile->Title());
  EXPECT_EQ(PD.OutpostLimit, outposts + 3);
  EXPECT_EQ(PD.WAPAutoPlayCurrent, 5);
  EXPECT_EQ(PD.PetsLoadout[2].Locked, 1);
  EXPECT_EQ(PD.PetsLoadout[3].Locked, 0);

  PD.BestWhackBonusMultiBD = 7;
  game.Ascend();
  EXPECT_EQ(PD.AscensionWhackBonusMultiBD, 7);
  // 0.1 is the share of the levels that survives. Ascending had moved the best bonus into the
  // lasting one, and transcending sets that back to 1.
  game.Transcend(0.1);
  EXPECT_EQ(PD.AscensionWhackBonusMultiBD, 1);
  EXPECT_EQ(PD.WAPComboMax, 3);
  // Progress is taken away as well, so the count also shows that the 15 kept items don't lock
  // again.
  PD.AscensionCount = PD.BestArea = 0;
  const auto keptInFull = [](const ShopTile* tile) { return tile->Maxed() && !tile->Locked(); };
  EXPECT_EQ(std::ranges::count_if(GM.WAPS->Tiles, keptInFull), 15);
}

TEST_F(WhackTest, ASecondThumbCountsWhileTheFirstIsStillDown) {
  Playtest play(GM);
  play.Open("WreckAPotato");
  Begin();
  QPointingDevice* screen = QTest::createTouchDevice();
  // Not committed automatically: each press is sent by its own commit(), in the order the test
  // needs.
  auto touch = QTest::touchEvent(play.view, screen, false);
  for (int thumb = 0; thumb < 2; ++thumb) {
    play.Wait(0.15);
    const QQuickItem* hole = play.Find(QStringLiteral("hole%1").arg(match.hole));
    // The first finger must be reported as still resting, or the second press would not arrive as
    // part of a two-finger touch.
    if (thumb == 1) touch.stationary(0);
    touch.press(thumb, hole->mapToScene(hole->boundingRect().center()).toPoint()).commit();
  }
  EXPECT_EQ(match.score, 20);
  touch.release(0, {}).release(1, {}).commit();
}

TEST_F(WhackTest, AllElseWaitsUntilTheGameIsOver) {
  Playtest play(GM);
  play.Open("WreckAPotato");
  Begin();
  GM.NTM->AchievementNotif("Patience");
  GM.CHAM->WinChallenge(1);
  PD.WAPAutoPlayCurrent = 1;
  // Computing a game is refused while a real one runs, and the attempt must not be used up.
  game.WhackAutoPlay();
  play.Wait(6);
  EXPECT_TRUE(game.Playing());
  EXPECT_EQ(PD.WAPAutoPlayCurrent, 1);
  EXPECT_FALSE(play.Shows("Patience") || play.Shows("The Adventurer"));
  game.GameFinished();
  // The game is over, but the report of an absence still comes before the waiting messages. They
  // appear once it has been dismissed.
  GM.phase = Phase::CaughtUp;
  play.Wait(6);
  EXPECT_FALSE(play.Shows("Patience") || play.Shows("The Adventurer")) << "an absence is reported first";
  GM.OPM->OfflineResultContinueButton();
  play.Wait(0.5);
  EXPECT_TRUE(play.Shows("Patience") && play.Shows("The Adventurer"));
}

TEST_F(WhackTest, PlayedAndSpentWithAPointer) {
  PD.GoldPotatoChance = 101;
  Playtest play(GM);
  play.Open("WreckAPotato");
  play.Click("start");
  play.Wait(3.1);
  for (int potato = 1; potato <= 12; ++potato) {
    play.Press(QStringLiteral("hole%1").arg(match.hole));
    // Checked between press and release, so a hit that counted only on release would fail here.
    ASSERT_EQ(PD.ACUPotatoWhacked, potato) << "it counts as the finger lands";
    play.Release();
    play.Wait(0.15);
  }
  // Ten golden hits at 50 points and two at 100 make 700.
  EXPECT_TRUE(play.Shows("+100") && play.Shows("Score : 700"));
  // Pressing the shop during a game must do nothing. Leaving the window below ends the game and
  // pays its points.
  play.Click("Shop");
  EXPECT_FALSE(game.ShopOpen());

  play.Open();
  play.Open("WreckAPotato");
  play.Click("Shop");
  play.Click("0/1,000");
  // One level costs 500 of the 700 points and leaves 200; holding the button for a second must not
  // buy a second one.
  play.Hold("Cost", 1);
  EXPECT_EQ(PD.WAPPointEarnedBonus, 1);
  EXPECT_EQ(PD.WreckCurrentPointBD, 200);
  PD.WAPAutoWhackMinimum = 2;
  play.Click("Reach Ascension");
  EXPECT_TRUE(play.Shows("Level 2/5")) << "what a transcendence has left of it";

  PD.WAPAutoPlay = PD.WAPAutoPlayCurrent = 1;
  for (const char* place : {"Game", "Auto Play"}) play.Click(place);
  EXPECT_EQ(PD.WAPAutoPlayCurrent, 0);
}

}  // namespace
