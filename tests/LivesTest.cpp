/*
 * Plays lives of a farmer through the managers of a whole game and reads the outcome back from its
 * record: perks bought with skulls, reincarnations, the shop they pay for, and challenges. A test
 * first writes the fields it needs straight into PD, then calls the manager as a click would, and
 * compares PD or a card's text. Much of a rebirth happens in later frames, so the helpers let the
 * clock run before anything is compared. The last test goes the same way through the windows.
 */
#include <gmock/gmock.h>

#include "LateGame.h"
#include "NewGame.h"
#include "Playtest.h"
#include "SaveManager.h"

namespace {

using enum BattleDeathUpgrade::Perk;
using testing::HasSubstr;
using testing::Not;

// The test framework builds a new fixture for every test, and with it a new game, so levels and
// flags set by one test can't reach the next.
class LivesTest : public testing::Test, protected NewGame {
 protected:
  // Page and place count from 0, unlike the places of Node(), which count from 1.
  ShopCard& Card(int page, int place) { return *GM.BDU->Pages[page]->Cards[place]; }

  // The time lived has to be set before the click, because a life that is too short is refused:
  // 899 seconds are too few, the default of 7200 is enough. The wait of 0.3 seconds is 15 frames
  // of 0.02.
  void Reincarnate(int number = 1, double lived = 7200) {
    PD.CurrentReincarnationTimer = lived;
    GM.RCM->SelectClass(number);
    GM.RCM->ClickReincarnation();
    Wait(0.3);
  }

  // Entering may be refused, and the helper doesn't report it, so callers compare
  // PD.CurrentChallenge afterwards. Class 1 is only a wish: path 106 makes it class 2.
  void Enter(int code) {
    // The pattern ends in "Unlock", so ChallengeUnlocked needs the line of its own below.
    SetField(PD, "Challenge*Unlock", "1");
    PD.ChallengeUnlocked = 1;
    GM.CHAM->Select(code);
    GM.CHAM->SelectClass(1);
    GM.CHAM->EnterChallenge();
    Wait(0.3);
  }

  // Puts the farmer at a stage without a fight and has the progress judged at once. A win shows in
  // PD directly after the call, without any frame.
  void ReachStage(int area, int stage) {
    PD.CurrentArea = area;
    PD.CurrentStage = stage;
    GM.BPT->CurrentProgression();
  }

  // By its place in the shop, from 1.
  ShopTile& Node(int place) { return *GM.RCS->Tiles[place - 1]; }
  // The calculation adds 5 points for the first life cycle and 5 more for each ascension, so these
  // are taken off first and the player ends with exactly the points asked for. With 3 ascensions,
  // 100 points need 100 - 5 * 4 = 80 here. Set AscensionCount before the call, since it is read
  // here.
  void GivePoints(double points) {
    PD.ReincarnationPointExpeditionBD = points - 5 * (PD.AscensionCount + 1);
    GM.RCM->CalculateCurrentReincarnationPoint();
  }
};

// Death perks

TEST_F(LivesTest, PerkPrices) {
  // The index is the number of the perk, so a perk put between Attack and WormQty needs its price
  // at the same place in this list.
  const LargeNumber first[] = {1,    1,    2,   10,  10,  25,   5,   5,   10,  25,   250,  2500, 1e7,  1e28,
                               1e30, 1e36, 250, 500, 500, 1000, 500, 500, 100, 1e10, 5e11, 1e25, 1e32, 1e42};
  for (int perk = Attack; perk <= WormQty; ++perk) EXPECT_EQ(GM.BDU->GetCost(perk, 0), first[perk]) << perk;
  const std::tuple<int, int, double> later[] = {{Attack, 10, 2},         {Attack, 100, 15},
                                                {AttackSpeed, 3, 16},    {SpawnMore, 1, 50'000},
                                                {FewerPerWave, 2, 3375}, {Critical, 10, 148}};
  for (const auto& [perk, level, price] : later) EXPECT_EQ(GM.BDU->GetCost(perk, level), price) << perk;
  // The ratio of two neighbours leaves the first price out of the check. One level more costs
  // 1.5625 times as much here, which is 1.25 squared.
  EXPECT_NEAR(ToDouble(GM.BDU->GetCost(PotatoHP, 51) / GM.BDU->GetCost(PotatoHP, 50)), 1.5625, 1e-6);

  // The list must have two entries before the second can be given a level. At level 10 it lowers
  // the price of Attack at level 100 from 15 to 11.
  PD.TownCollection.resize(2);
  PD.TownCollection[1].Level = 10;
  EXPECT_EQ(GM.BDU->GetCost(Attack, 100), 11);
  PD.DeathPerkPriceReductionLevel = 2;
  PD.Challenge9Done = 1;
  // A first price of 1 stays 1 under all the reductions, while the 500 of SpawnMore falls by a
  // quarter to 375.
  EXPECT_EQ(GM.BDU->GetCost(Attack, 0), 1);
  EXPECT_EQ(GM.BDU->GetCost(SpawnMore, 0), 375);
}

TEST_F(LivesTest, PerksStopAtLockCapAndChallenge) {
  PD.PerkCurrentBD = 100;
  // With this quantity a purchase takes the levels that the stock can pay. The price doubles from
  // 2, so 100 skulls buy 2 + 4 + 8 + 16 + 32 = 62, and the remaining 38 are too few for the sixth
  // level at 64.
  GM.BDU->ClickQuantity(3);
  GM.BDU->Buy(AttackSpeed);
  EXPECT_EQ(PD.PerkAttackSpeedLevel, 0);
  PD.CurrentLevel = 450;
  GM.BDU->Buy(AttackSpeed);
  EXPECT_EQ(PD.PerkAttackSpeedLevel, 5);
  EXPECT_EQ(PD.PerkCurrentBD, 38);
  EXPECT_EQ(PD.PlayerAttackSpeed, 2.25);
  // The pet multiplies the speed by 1.2, from 2.25 to 2.7. Setting the field computes nothing by
  // itself, hence the call that follows.
  PD.PetsSpecial[43].Active = 1;
  GM.PS->PlayerAttackSpeed();
  EXPECT_DOUBLE_EQ(PD.PlayerAttackSpeed, 2.7);
  EXPECT_THAT(Card(0, 2).Effect().toStdString(), testing::StartsWith("2.70"));

  PD.PerkCurrentBD = 1e60;
  // Five levels below the cap of 150, so that the purchases have to stop at it although the skulls
  // would pay for more.
  PD.PerkPotatoAttackLevel = 145;
  // This challenge forbids Attack but not the potato perks, both to a click and to the automatic
  // sweep further down.
  PD.CurrentChallenge = 4;
  GM.BDU->ClickQuantity(2);
  for (const int perk : {Attack, PotatoAttack, PotatoAttack}) GM.BDU->Buy(perk);
  EXPECT_EQ(PD.PerkAtkLevel, 0);
  EXPECT_EQ(PD.PerkPotatoAttackLevel, 150);
  EXPECT_EQ(Card(2, 4).Price(), "----");
  EXPECT_EQ(Card(2, 4).Effect(), "77.85% (Max)");

  PD.AutoDeathPerkLevel = PD.ASCSkullUp = 1;
  GM.BDU->AutoBuyCheapest(500);
  Wait(0.2);
  EXPECT_EQ(PD.PerkPotatoHPLevel, 150);
  EXPECT_EQ(PD.PerkAtkLevel, 0);

  // Out of the challenge the same click on Attack succeeds, which shows that only the challenge
  // stood in its way.
  PD.CurrentChallenge = 0;
  PD.PerkCurrentBD = 1000;
  GM.BDU->ClickQuantity(0);
  GM.BDU->Buy(Attack);
  EXPECT_EQ(PD.PerkAtkLevel, 1);
  EXPECT_EQ(PD.PerkCurrentBD, 1000) << "the ascension's perk makes it free";
}

TEST_F(LivesTest, ASweepLeavesSkullsToCheapAttack) {
  PD.AutoDeathPerkLevel = PD.BADUAttackAuto = PD.BADUConfectionAuto = PD.BADUPotatoSpawnSpeedAuto = 1;
  PD.CurrentLevel = 350;
  // The order of the two cases matters: the confection perk isn't set back between them, so the
  // case that buys nothing has to come first. At level 0 Attack is cheap and the skulls are kept
  // for it; at level 500 it is dear, and the sweep spends them on confections.
  for (const auto& [attackLevel, bought] : {std::pair{0, 0}, {500, 1}}) {
    PD.PerkCurrentBD = 1000;
    PD.PerkAtkLevel = attackLevel;
    PD.PerkPotatoSpawnSpeedLevel = 0;
    GM.BDU->AutoBuyCheapest(25);
    EXPECT_EQ(PD.PerkPotatoSpawnSpeedLevel, 1);
    EXPECT_EQ(PD.PerkConfectionExpLevel, bought);
  }
}

TEST_F(LivesTest, ThePotatoPerksOpenInAnotherOrderForTheWindow) {
  // At level 100 the quantity perk is open and the speed perk isn't, so the sweep buys just one of
  // them although both are switched on. The cards agree: the next locked one is still in sight and
  // names its level, the one behind it is hidden.
  PD.CurrentLevel = 100;
  PD.PerkCurrentBD = 1e6;
  PD.AutoDeathPerkLevel = PD.BADUPotatoSpawnSpeedAuto = PD.BADUPotatoSpawnQtyAuto = 1;
  GM.BDU->AutoBuyCheapest(25);
  EXPECT_EQ(PD.PerkPotatoSpawnSpeedLevel, 0);
  EXPECT_EQ(PD.PerkPotatoQtyLevel, 1);
  EXPECT_EQ(Card(2, 0).Requirement(), "");
  EXPECT_EQ(Card(2, 1).Requirement(), "Reach Level 150");
  EXPECT_FALSE(Card(2, 2).InSight());
  EXPECT_TRUE(Card(0, 4).InSight());
  EXPECT_FALSE(Card(0, 5).InSight());
}

TEST_F(LivesTest, AChanceBecomesWhatItsCardPromised) {
  PD.CurrentLevel = 750;
  PD.PerkCurrentBD = 1e9;
  GM.BDU->ClickQuantity(1);
  for (const int perk : {Critical, Evade, Drop}) {
    // The text reads "now → then", so split at the spaces its first word is the present value and
    // its third the promised one. It has to be taken before the purchase changes the card.
    const QString promise = Card(0, perk).Effect();
    GM.BDU->Buy(perk);
    EXPECT_EQ(Card(0, perk).Effect().section(' ', 0, 0), promise.section(' ', 2, 2));
    // Without this a card that promised no change at all would pass as well.
    EXPECT_NE(promise.section(' ', 0, 0), promise.section(' ', 2, 2));
  }
}

// Reincarnation

TEST_F(LivesTest, WhatALifeIsWorth) {
  PD.CurrentLevel = 3125;
  PD.BestProgress = 2500;
  PD.ConfectionTotalLevel = 2e7;
  PD.TimerReincBonuses = 1.5;
  PD.ReincarnationBonusesBD = 2;
  // The product is written out factor by factor, so that a wrong bonus shows. In the next line the
  // 2 is ReincarnationBonusesBD and one of the two 1.5 is TimerReincBonuses. The result is about
  // 709,000, so a tolerance of 1e-6 leaves room for rounding and nothing else.
  const double level = std::pow(1.001, 1000) * 3125 * 3 * 2.0625;
  EXPECT_NEAR(ToDouble(GM.RCM->ReincarnationExpGained()), level * 1.5 * 3 * 1.5 * 2, 1e-6);

  const std::pair<double, double> costs[] = {{0, 5}, {100, 518}, {2000, 2213456}, {5000, 661234782}};
  for (const auto& [at, cost] : costs) EXPECT_EQ(GM.RCM->ReincarnationExpRequiredToLevel(at), cost) << at;
  // Four reductions act together and bring the price at level 2000 from 2,213,456 down to about a
  // twenty-fourth.
  PD.TotalResidueBD = 1e6;
  PD.TotalExpeditionHours = 900;
  PD.CowShopReincExpReduc = 1;
  PD.ExpeShopReincExpReducLevel = 2;
  EXPECT_EQ(GM.RCM->ReincarnationExpRequiredToLevel(2000), 91232);
}

TEST_F(LivesTest, PointsNeverFall) {
  PD.ReincarnationLevel = 52;
  PD.AscensionCount = 1;
  PD.ReincarnationPointInvestedBD = 7;
  PD.ReincPtsBonusesBD = 1.5;
  GM.RCM->CalculateCurrentReincarnationPoint();
  // The base of 30 times the bonus of 1.5 makes 45 points, and 7 are invested, which leaves 38.
  EXPECT_EQ(PD.ReincarnationPointBaseTotalBD, 30);
  EXPECT_EQ(PD.ReincarnationPointCurrentBD, 38);
  // With the bonus gone the same sum would give 30 - 7 = 23, yet the player keeps the 38 that were
  // already reached.
  PD.ReincPtsBonusesBD = 1;
  PD.LastAscensionReincarnationLevel = 53;
  GM.RCM->CalculateCurrentReincarnationPoint();
  EXPECT_EQ(PD.ReincarnationPointHighestBD, 0);
  EXPECT_EQ(PD.ReincarnationPointCurrentBD, 38);
}

TEST_F(LivesTest, ANewLife) {
  PD.CurrentLevel = PD.Class1Level = 400;
  PD.Class2Level = 301;
  PD.PotatoCurrentBD = PD.PerkCurrentBD = 1e6;
  PD.BattleUpgradeHPLevel = PD.PerkAtkLevel = PD.PerkPotatoHPLevel = PD.PerkAttackSpeedLevel = 9;
  // This makes the attack speed perk the one exception: it is still 9 in the new life, while the
  // other perks set above fall to 0.
  PD.ExpeShopSkullAttackSpeedDoesntResetLevel = 1;
  PD.DayPassed = 77;
  Reincarnate(2, 899);
  ASSERT_EQ(PD.ReincarnationCount, 0);

  PD.CurrentReincarnationTimer = 7200;
  PD.AreaEasyProgress[8] = 50;
  GM.OCF->Open("Reincarnation");
  // Read after the window has opened and before the click, since the new level must be exactly
  // what the player was shown.
  const double promised = GM.RCM->NextReincLvl;
  GM.RCM->SelectClass(2);
  GM.RCM->ClickReincarnation();
  // Three frames in, the rebirth is still under way and saving is barred. It is allowed again
  // about two seconds later.
  Wait(0.06);
  EXPECT_FALSE(GM.SVM->MaySave());
  Wait(2.1);
  EXPECT_TRUE(GM.SVM->MaySave());

  EXPECT_GT(promised, 10);
  EXPECT_EQ(PD.ReincarnationLevel, promised);
  // The size is asserted, not merely expected, because the next lines read the first entry. That
  // entry describes the life that ended, hence class 1 with its 400 levels.
  ASSERT_EQ(PD.ReincarnationTime.size(), 1u);
  EXPECT_EQ(PD.ReincarnationTime[0].Class, 1);
  EXPECT_EQ(PD.ReincarnationTime[0].ClassLevels, 400);
  EXPECT_EQ(PD.CurrentLevel, 1);
  EXPECT_EQ(PD.ClassCatchUpExpBonus, 3);
  EXPECT_EQ(PD.ClassLevelSTR, 4);
  EXPECT_EQ(PD.Class2Talent1 - PD.Class1Talent1, 1);
  // A sum of 0 stands for every part being 0, as long as none of them is negative.
  EXPECT_EQ(PD.PotatoCurrentBD + PD.PerkCurrentBD, 0);
  EXPECT_EQ(PD.BattleUpgradeHPLevel + PD.PerkAtkLevel + PD.PerkPotatoHPLevel, 0);
  EXPECT_EQ(PD.PerkAttackSpeedLevel, 9);
  EXPECT_EQ(PD.GameOver, 0);
  EXPECT_EQ(PD.DayPassed, 1);

  // Together with the life above these make 16, but the list holds 15. The oldest is dropped, so
  // the first entry left is that of count 2.
  for (int life = 0; life < 15; ++life) Reincarnate();
  EXPECT_EQ(PD.ReincarnationTime.size(), 15u);
  EXPECT_EQ(PD.ReincarnationTime[0].ReincarnationCount, 2);
}

TEST_F(LivesTest, WhereALifeBegins) {
  // Challenge 0 means a plain reincarnation. The last two numbers tell how many areas keep their
  // easy and medium progress.
  struct Case {
    int challenge, ascensions, area, difficulty, easyUpTo, mediumUpTo;
  };
  // A starting area of 30 leaves the 29 areas before it done, and a medium area of 20 leaves 19.
  // Ascensions can secure areas too, three for each: 15 of them make 45, and in challenge 9 three
  // make 9. Challenge 3 clears everything, even after two ascensions.
  for (const Case& life : {Case{0, 0, 20, 2, 29, 19},
                           {0, 15, 20, 2, 45, 45},
                           {101, 0, 30, 1, 29, 19},
                           {102, 0, 20, 2, 19, 19},
                           {3, 0, 1, 1, 0, 0},
                           {3, 2, 1, 1, 0, 0},
                           {9, 3, 1, 1, 9, 9}}) {
    SCOPED_TRACE(testing::Message() << life.challenge << " after " << life.ascensions);
    // The case before may have left its challenge running, so it is ended first. Giving up can
    // restore progress, which is why the fields are filled only afterwards.
    GM.CHAM->GiveUpChallenge();
    PD.AreaEasyProgress.fill(100);
    PD.AreaMediumProgress.fill(200);
    PD.ChallengeStartingArea = 30;
    PD.ChallengeMediumArea = 20;
    PD.CurrentDifficulty = 2;
    PD.AscensionCount = life.ascensions;
    life.challenge == 0 ? Reincarnate() : Enter(life.challenge);
    EXPECT_EQ(PD.CurrentArea, life.area);
    EXPECT_EQ(PD.CurrentDifficulty, life.difficulty);
    // Counts areas 1 to 81; the entry at 0 is left out.
    EXPECT_EQ(std::count(&PD.AreaEasyProgress[1], &PD.AreaEasyProgress[82], 100), life.easyUpTo);
    EXPECT_EQ(std::count(&PD.AreaMediumProgress[1], &PD.AreaMediumProgress[82], 200), life.mediumUpTo);
  }
}

TEST_F(LivesTest, AChangeOfClassKeepsTheLifeAndLocksForAMinute) {
  PD.AscensionCount = 20;
  PD.PerkCurrentBD = PD.PerkAtkLevel = 50;
  PD.portalActive = true;
  PD.BestArea = 40;
  // With 29 areas done the farthest open one is 30, although the best ever reached is 40.
  std::fill_n(&PD.AreaEasyProgress[1], 29, 100);
  GM.RCM->SelectClass(5);
  GM.RCM->ChangeClass();
  Wait(0.3);
  EXPECT_EQ(PD.CurrentClass, 5);
  EXPECT_EQ(PD.PerkCurrentBD + PD.PerkAtkLevel, 100);
  EXPECT_EQ(PD.CurrentArea, 30) << "the best is locked in this life";
  EXPECT_FALSE(PD.portalActive);

  // Right after the change of class neither a reincarnation nor a challenge is accepted. Once a
  // minute has passed, the same call works.
  Reincarnate();
  Enter(8);
  EXPECT_EQ(PD.ReincarnationCount, 0);
  EXPECT_EQ(PD.CurrentChallenge, 0);
  Wait(60);
  Reincarnate();
  EXPECT_EQ(PD.ReincarnationCount, 1);
}

TEST_F(LivesTest, ThePanelTellsWhatComes) {
  PD.ReincarnationLevel = 20;
  PD.Class2Level = 151;
  PD.SmasherExpBonus = 1.2;
  // 100,000 seconds are 1 day, 3 hours and some minutes, as the gains tell at the end of this
  // test.
  PD.CurrentReincarnationTimer = 100'000;
  GM.RCM->SelectClass(2);
  GM.RCM->NextReincLvl = 26;
  // Builds the text anew at each call, because the fields behind it change between the checks.
  const auto text = [this] { return GM.RCM->NextLifeBonus().toStdString(); };
  for (const char* part : {"40% → 53%", "0.0% → 1.5%", "Potatoes", " 51+", "x2.20 → x2.50"})
    EXPECT_THAT(text(), HasSubstr(part));
  PD.AscensionCount = 2;
  GM.RCM->NextReincLvl = 251;
  EXPECT_THAT(text(), HasSubstr("0.0% → 0.6%"));  // exactly 0.55
  PD.AscensionCount = 30;
  EXPECT_THAT(text(), Not(HasSubstr("Potatoes")));
  EXPECT_TRUE(GM.RCM->Gains()[3].startsWith("1 Day 3 h "));
}

// The reincarnation shop

TEST_F(LivesTest, TheNodesCostAndDo) {
  GivePoints(10'000);
  // The seventh node is the first of the second row. It is refused for want of reincarnation
  // levels, not of points, of which there are plenty.
  EXPECT_FALSE(Node(7).Buy());
  PD.ReincarnationLevel = 2000;
  // What it takes to buy a whole row to its last level. All six rows come to 896, well below the
  // 10,000 points given; this matters because the loop below stops at the first refusal, whether
  // the node is full or the points are short.
  const double rowPrices[] = {30, 46, 82, 125, 179, 434};
  for (int row = 0; row < 6; ++row) {
    const LargeNumber before = PD.ReincarnationPointInvestedBD;
    for (int place = 1; place <= 6; ++place)
      while (Node(6 * row + place).Buy()) continue;
    EXPECT_EQ(PD.ReincarnationPointInvestedBD - before, rowPrices[row]) << row;
  }
  EXPECT_EQ(PD.ReincarnationPointCurrentBD + PD.ReincarnationPointInvestedBD, 10'000);
  EXPECT_EQ(PD.BAUAttackAuto + PD.BADUAttackAuto + PD.AreaAuto, 3);
  EXPECT_EQ(PD.MaxInventory, 22);
  EXPECT_EQ(PD.NodeBaseStatsBonuses, 4);
  EXPECT_EQ(Node(7).Bonus(), "87.500%");
  EXPECT_EQ(Node(32).Bonus(), "^0.95");

  PD.AscensionCount = 5;
  // Set to 0 so that the 5 levels found afterwards can only come from Ascend().
  PD.BuffDurationLevel = 0;
  GM.RCS->Ascend();
  EXPECT_EQ(PD.AutoAreaLevel, 1);
  EXPECT_EQ(PD.BuffDurationLevel, 5);
  EXPECT_EQ(PD.ResidueLevel, 0);
}

TEST_F(LivesTest, BoostsAreBoughtOrRiseByThemselves) {
  PD.AscensionCount = 3;
  GivePoints(100);
  ShopTile &attack = Node(37), &poop = Node(43), &all = Node(55);
  EXPECT_FALSE(poop.Buy());
  // Ten levels add 2% each, which makes 20%, and multiply that by 1.01 ten times, which gives
  // 22.09%. Ten levels of the upgrade for all raise both parts by a tenth, to 2.2% and 1.1%: 22%
  // times 1.011 to the tenth is 24.54%.
  for (int level = 0; level < 10; ++level) attack.Buy();
  EXPECT_EQ(PD.TotalREP3RPSpentBD, 11);
  EXPECT_EQ(attack.Bonus(), "22.09%");
  PD.REP3UpgradeAllLevel = 10;
  EXPECT_EQ(attack.Bonus(), "24.54%");
  EXPECT_EQ(attack.Description(), "Increase Attack by 2.20% and multiply it by 1.10%");

  // Transcending takes the levels back, so those counted below have come by themselves. They cost
  // nothing: the 89 points left after spending 11 are still there at the end.
  GM.RCS->Transcend();
  PD.ASCReincarnationTakeAway = 1;
  for (int trigger = 0; trigger < 3; ++trigger) GM.RCS->TryToBuyReincarnationPage3();
  Wait(0.06);
  EXPECT_EQ(PD.REP3AttackLevel, 4) << "one pass is pending, however many were asked for";
  Wait(10);
  EXPECT_EQ(PD.REP3AttackLevel, 93);
  EXPECT_EQ(all.Level(), 6);
  EXPECT_EQ(PD.REP3PoopLevel, 0);
  EXPECT_EQ(PD.ReincarnationPointCurrentBD, 89);

  GM.RCS->Transcend();
  // In this phase the levels rise within the call itself, and no frame is waited for.
  GM.phase = Phase::CatchingUp;
  GM.RCS->TryToBuyReincarnationPage3();
  EXPECT_EQ(PD.REP3AttackLevel, 93) << "an absence has few frames";
}

// Challenges

TEST_F(LivesTest, EveryGoalWinsOnce) {
  struct Goal {
    int code, area, stage;  // area 0: a boss
  };
  const Goal goals[] = {{1, 10, 50}, {2, 0, 50}, {3, 10, 50}, {4, 11, 25}, {5, 10, 30},
                        {6, 0, 50},  {7, 0, 25}, {8, 11, 50}, {9, 13, 50}, {10, 14, 50}};
  for (const Goal& goal : goals) {
    Enter(goal.code);
    // One stage short of the goal must not win. The check at the start of the second round proves
    // it, as the challenge has to be still running then.
    for (const int stage : {goal.stage - 1, goal.stage}) {
      EXPECT_EQ(PD.CurrentChallenge, goal.code);
      goal.area == 0 ? GM.CHAM->BossKilled(stage) : ReachStage(goal.area, stage);
    }
    // Compared before and after a full recompute: the prize must already be in force when the
    // challenge is won, not only from the next recompute on.
    const auto prizes = [&] { return std::pair(PD.NodeBaseStatsBonuses, PD.DeathPerkBonusesBD); };
    const auto inForce = prizes();
    GM.RecomputeNow();
    EXPECT_EQ(inForce, prizes()) << goal.code;
    // A challenge that has been won can't be entered again.
    Enter(goal.code);
    EXPECT_EQ(PD.CurrentChallenge, 0) << goal.code;
  }
  EXPECT_EQ(PD.RewardTalentPoints, 80);
  EXPECT_EQ(PD.ChallengeReincarnationPointBD, 165);
  EXPECT_EQ(PD.ChallengeWormsBonus, 34);
  EXPECT_EQ(PD.FreeSoul, 13'000);

  // Three ascensions win challenge 3 by themselves but not challenge 4, which can then be played
  // again. Its second win counts as done and pays no more souls.
  PD.AscensionCount = 3;
  GM.CHAM->Ascend(false);
  GM.CHAM->WinChallengeOnAscension();
  EXPECT_EQ(PD.ChallengeReincarnationPointBD, 20);
  EXPECT_EQ(PD.Challenge3Done + PD.Challenge3Unlock + PD.ChallengePath1Unlock, 3);
  EXPECT_EQ(PD.Challenge4Done + PD.Challenge4Unlock, 0);
  Enter(4);
  ReachStage(11, 25);
  EXPECT_EQ(PD.Challenge4Done, 1);
  EXPECT_EQ(PD.FreeSoul, 13'000);
}

TEST_F(LivesTest, AnAscensionByItselfWinsTheRunningChallengeToo) {
  Enter(6);
  // Ten ascensions are enough for the running challenge 6, so it ends as won, with its box and its
  // souls, without its goal being reached.
  PD.AscensionCount = 10;
  GM.CHAM->WinChallengeOnAscension();
  EXPECT_EQ(PD.CurrentChallenge, 0);
  EXPECT_EQ(GM.CHAM->WinBox(), "Neo");
  EXPECT_EQ(PD.FreeSoul, 1000);
  EXPECT_EQ(PD.ACUChallengeDone, 10);
}

TEST_F(LivesTest, PerksPutAsideComeBackOnce) {
  PD.Challenge7Done = 1;
  PD.PerkPotatoAttackLevel = PD.PerkPotatoHPLevel = 40;
  PD.ChallengeStartingArea = 20;
  Enter(9);
  // Two ascensions don't win challenge 9, so it goes on and the perks stay put aside.
  PD.AscensionCount = 2;
  GM.CHAM->WinChallengeOnAscension();
  EXPECT_EQ(PD.PerkPotatoAttackLevel, 0);
  EXPECT_EQ(PD.AreaEasyProgress[19], 0);

  // Raised during the challenge above the 40 put aside. On return the higher level counts: this
  // perk stays at 55, the other goes from 0 back to 40. The stored copy is cleared, so it can't be
  // handed out a second time.
  PD.PerkPotatoHPLevel = 55;
  GM.CHAM->GiveUpChallenge();
  EXPECT_EQ(PD.PerkPotatoAttackLevel, 40);
  EXPECT_EQ(PD.PerkPotatoHPLevel, 55);
  EXPECT_EQ(PD.SPerkPotatoAttackLevel, 0);
  EXPECT_EQ(PD.AreaEasyProgress[19], 100);
  EXPECT_EQ(PD.AreaEasyProgress[20] + PD.AreaMediumProgress[19], 0);
  // Areas 1 to 19 at 100 stages each.
  EXPECT_EQ(PD.BestProgress, 1900) << "for the experience of the life";
}

TEST_F(LivesTest, APathIsWalkedByItsOwnClass) {
  Enter(106);
  EXPECT_EQ(PD.CurrentChallenge, 106);
  EXPECT_EQ(PD.CurrentClass, 2);
  EXPECT_LT(PD.PlayerFightingEfficiencyBD, 20);
  // Turning to another page first shows that opening the window leads back to the page and the
  // choice of the running path.
  GM.CHAM->OpenPage(0);
  GM.CHAM->Opened();
  EXPECT_EQ(std::pair(GM.CHAM->Page(), GM.CHAM->ChallengeSelected()), std::pair(1, 106));
  Playtest play(GM);
  play.Open("Challenge");
  // Giving up asks for confirmation, so the path ends only with the last click.
  for (const char* place : {"giveUp", "You keep what you have reached", "yes"}) play.Click(place);
  EXPECT_EQ(PD.PlayerFightingEfficiencyBD, 100);
  PD.GameMode = 1;
  Enter(106);
  EXPECT_EQ(PD.CurrentChallenge, 0) << "the league's paths walk themselves from the start";
  PD.GameMode = 0;
  PD.AscensionCount = 3;
  PD.EternalUnlocked = 1;
  // After three ascensions, with EternalUnlocked set, both paths refuse to start although Enter()
  // has unlocked them.
  for (const int code : {106, 104}) {
    Enter(code);
    EXPECT_EQ(PD.CurrentChallenge, 0);
  }
  EXPECT_THAT(GM.CHAM->Description().toStdString(), testing::HasSubstr("Labor Contract"));
}

// The windows

TEST_F(LivesTest, FromTheFirstPerkToTheFirstCup) {
  PD.DeathCounter = PD.TutorialPart3 = PD.ChallengeUnlocked = PD.AutoTalentSetting = 1;
  PD.AreaEasyProgress[8] = 50;
  // Just enough for three levels of Attack, which cost 1 each at the start. Holding the button
  // longer can't buy a fourth.
  PD.PerkCurrentBD = 3;
  PD.CurrentReincarnationTimer = 1000;
  Playtest play(GM);
  play.Open("BattleDeathScreen");
  play.Hold("Increase Attack", 2);
  EXPECT_EQ(PD.PerkAtkLevel, 3);

  play.Open("Reincarnation");
  play.Click("Hoer");
  EXPECT_TRUE(play.Shows("Hoer: More HP & Regen"));
  play.Click("reincarnate");
  EXPECT_TRUE(play.Shows("no Loadout to follow for Hoer"));
  play.Click("yes");
  play.Wait(1);
  EXPECT_TRUE(play.Shows("Reborn as Hoer"));
  play.Wait(3);

  play.Open("Reincarnation");
  EXPECT_GT(play.Find("+0 After reincarnation")->parentItem()->height(), 0) << "at the second opening, too";

  play.Open("ReincarnationShop");
  for (const char* place : {"icon/map", "Cost"}) play.Click(place);
  EXPECT_EQ(PD.AutoAreaLevel, 1);

  play.Open("Challenge");
  for (const char* place : {"challenge1", "class4", "start"}) play.Click(place);
  play.Wait(3);
  play.Open("Challenge");
  // Answering "no" leaves the challenge running, and only therefore can the stage reached next win
  // it.
  for (const char* place : {"giveUp", "you have to start it over", "no"}) play.Click(place);
  ReachStage(10, 50);
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("The Adventurer"));
  play.Click("yes");
  EXPECT_EQ(GM.CHAM->WinBox(), "");
}

}  // namespace
