/*
 * Plays ascensions and transcendences on a new game and compares the player's record before and
 * after. Most tests put the record PD into a wanted state with Reach and Ready, confirm a reset
 * through the managers of GM and then read PD again. The long field lists go through Check, which
 * fills the named fields with one number, runs the reset and compares what is left. Order matters:
 * the requirement has to be computed for the new count before the level is raised to it, and the
 * reset has to be on offer when it is confirmed. The last tests read the results back from a save
 * file and click through the windows.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "LateGame.h"
#include "NewGame.h"
#include "Playtest.h"
#include "SaveText.h"
#include "Windows.h"

namespace {

using testing::HasSubstr;
using testing::Not;

// Fields, as `SetField` names them, and what a reset leaves of a 37 in each.
using Outcome = std::vector<std::pair<double, const char*>>;
// Check writes this into the listed fields before the reset. Expecting it means that the reset
// left the field alone; a smaller number such as 3 or 18 can be a share of it with the fraction
// cut off.
constexpr double kept = 37;

// The test framework builds a new fixture for each test, and with it a new game, so what one test
// does to PD can't reach the next.
class AscensionTest : public testing::Test, protected NewGame {
 protected:
  // Three entries give the wildcard RefineMaterials[*] in the outcomes something to fill and
  // compare.
  AscensionTest() { PD.RefineMaterials.resize(3); }

  // Sets the count without playing an ascension, so nothing is paid, recorded or taken. The
  // required level and the free points depend on the count and are computed again here; a test
  // that changes the count alone goes on with the old ones.
  void Reach(int ascensions) {
    PD.AscensionCount = ascensions;
    GM.ASM->CalculateAscExpRequired();
    GM.ASM->CalculateAscPoint();
  }

  // Call it after Reach, as it relies on the requirement computed there. A higher level stays, so
  // a test can set 3000 beforehand and find 3000 in the ascension's record. The 100 seconds are
  // past the first minute, in which a restart is offered instead.
  void Ready() {
    PD.CurrentAscensionTimer = 100;
    PD.ReincarnationLevel = std::max(PD.ReincarnationLevel, PD.AscensionReincLevelRequired);
  }

  // Jumps to the ascension before the wanted one and plays just that one. The total therefore
  // grows by one for each call: after AscendTo(1) and AscendTo(10) it is 2.
  void AscendTo(int count) {
    Reach(count - 1);
    Ready();
    GM.ASM->Confirm(AscendMain::Ascension);
    // A failed ASSERT leaves this helper but not the test that called it, so later failures in the
    // same test may merely follow from this one.
    ASSERT_EQ(PD.AscensionCount, count);
  }

  // The count is set to 63 + 2 × number, which is 65 for the first transcendence and 73 for the
  // fifth. No level is needed here, so Ready isn't called.
  void TranscendTo(int number) {
    PD.Transcendence = number - 1;
    Reach(63 + 2 * number);
    GM.TR->Confirm();
    ASSERT_EQ(PD.Transcendence, number);
  }

  // The title has to match a tile exactly, since the iterator is dereferenced straight away. The
  // first star yields the stored pointer, the second the tile itself.
  ShopTile& Perk(const QString& title) { return **std::ranges::find(GM.ASM->Tiles, title, &ShopTile::Title); }

  // The outcome pairs an expected value with field names separated by single spaces. All fields
  // are filled before the reset runs, so one that is computed from another sees the filled value
  // too.
  void Check(const Outcome& outcome, const std::function<void()>& reset) {
    for (const auto& [value, fields] : outcome)
      for (const QString& field : QString(fields).split(' ')) SetField(PD, field, QString::number(kept));
    reset();
    // FieldText gives a line for each element that a wildcard matches, in the form name = value.
    // The part behind the equals sign is compared, so a single element with another value fails
    // and is named in the message.
    for (const auto& [value, fields] : outcome)
      for (const QString& field : QString(fields).split(' '))
        for (const QString& line : FieldText(PD, field).split('\n'))
          EXPECT_EQ(line.section(" = ", 1).toDouble(), value) << line.toStdString();
  }
};

TEST_F(AscensionTest, TheTalentsAreSavedAsALoadoutBeforeTheyAreLost) {
  PD.AutoLoadoutSetting = PD.NodeOrder[2] = 1;
  PD.TalentPointsInvested = PD.Node[2] = 5;
  AscendTo(1);
  EXPECT_EQ(PD.RuzozaLoadoutPointUsed[0], 5);
  // The loadout keeps the order and not the points: this 1 comes from NodeOrder, while the 5
  // points show up in the loadout's total above.
  EXPECT_EQ(PD.RuzozaL1Node[2], 1);
  EXPECT_EQ(PD.Node[2], 0);
  EXPECT_EQ(PD.NodeOrder[2], 0);
}

TEST_F(AscensionTest, TheRequirementGrowsAndTheLateOneCanBeReduced) {
  // In each row, required and before are what CalculateAscExpRequired should leave in
  // AscensionReincLevelRequired and AscensionReincLevelMinusOne. A 0 in before means that the
  // second field stays at zero, as in the rows for the league and those below 18 ascensions.
  const struct {
    int league, count, sweet, powder;
    double required, before;
  } cases[] = {
      {0, 0, 0, 0, 2500, 0},
      {0, 1, 0, 0, 3975, 0},
      {0, 12, 0, 0, 37'662, 0},
      {0, 13, 10, 0, 46'200, 0},
      {0, 17, 10, 0, 112'500, 0},
      {0, 18, 0, 0, 130'000, 115'556},
      {0, 20, 10, 0, 148'800, 132'266},
      {0, 20, 10, 50, 141'453, 125'736},
      {0, 36, 0, 0, 1'107'220, 962'801},
      {1, 0, 0, 0, 2500, 0},
      {1, 10, 0, 0, 75'000, 0},
      {1, 20, 10, 0, 4'324'878, 0},
  };
  for (const auto& row : cases) {
    PD.GameMode = row.league, PD.SPAscReqReduc = row.sweet, PD.SKPOAscReqReduc = row.powder;
    // Cleared for each row, so that a number left by the row before can't be taken for this one's.
    PD.AscensionReincLevelMinusOne = 0;
    Reach(row.count);
    EXPECT_EQ(PD.AscensionReincLevelRequired, row.required) << row.count;
    EXPECT_EQ(PD.AscensionReincLevelMinusOne, row.before) << row.count;
  }
}

TEST_F(AscensionTest, TheButtonFollowsTheClock) {
  // Time in seconds, level and what the button offers. With level 2500 the border is a minute:
  // exactly 60 still means a restart, 60.001 an ascension. One level short, the ascension is
  // offered from a full day on, 24 × 3600 = 86,400 seconds.
  const std::tuple<double, double, AscendMain::Offer> cases[] = {{14.9, 2500, AscendMain::Nothing},
                                                                 {60, 2500, AscendMain::Restart},
                                                                 {60.001, 2500, AscendMain::Ascension},
                                                                 {86'399, 2499, AscendMain::Restart},
                                                                 {86'400, 2499, AscendMain::Ascension}};
  for (const auto& [time, level, offer] : cases) {
    PD.CurrentAscensionTimer = time, PD.ReincarnationLevel = level;
    EXPECT_EQ(GM.ASM->Offered(), offer) << time;
  }
  // The last row leaves a full day and level 2499 in PD. The button does offer the ascension then,
  // but Confirm refuses it and names the level that is missing.
  GM.ASM->Confirm(AscendMain::Ascension);
  EXPECT_THAT(GM.ASM->Refusal().toStdString(), HasSubstr("2,499/2,500"));
  EXPECT_EQ(PD.AscensionCount, 0);
}

TEST_F(AscensionTest, NoNumberOfAscensionsMakesASaveUnreadable) {
  // The record's own count is the loop variable, because RecordAscension reads it. An entry holds
  // the count after the ascension, so the last call, made at 99,999, writes the 100,000 expected
  // below.
  for (PD.AscensionCount = 0; PD.AscensionCount < 100'000; ++PD.AscensionCount) GM.ASM->RecordAscension();
  EXPECT_EQ(FromText(ToText(PD)).value().AscensionTime.back().AscensionCount, 100'000);
}

TEST_F(AscensionTest, AnAscensionPaysAndIsRecorded) {
  PD.ReincarnationLevel = 3000, PD.ReincarnationCount = 41;
  int souls = PD.FreeSoul;
  AscendTo(1);
  EXPECT_EQ(PD.FreeSoul - souls, 1000);
  // The level was 3000 where 2500 were required, and these 500 surplus levels bring 10 points. The
  // tenth ascension below starts from exactly the required level, so there the points are 0.
  EXPECT_EQ(PD.ReincPointFromAscension, 10);
  EXPECT_EQ(PD.AscensionPoint, 1);
  EXPECT_EQ(PD.AscensionReincLevelRequired, 3975);
  ASSERT_EQ(PD.AscensionTimeBackup.size(), 1u);
  // The entry holds the count, the lives, the level and the seconds; the 100 is what Ready put on
  // the clock.
  const auto [count, lives, level, time] = PD.AscensionTime.at(0);
  EXPECT_EQ(std::tuple(count, lives, level, time), std::tuple(1, 41.0, 3000.0, 100.0));
  Wait(2.5);
  EXPECT_EQ(PD.GameOver, 0);
  EXPECT_EQ(PD.DayPassed, 1);

  souls = PD.FreeSoul;
  AscendTo(10);
  // Souls grow by 10 with each ascension: 1000 + 10 × 9 = 1090 for the tenth.
  EXPECT_EQ(PD.FreeSoul - souls, 1090);
  EXPECT_EQ(PD.ReincPointFromAscension, 0);
  EXPECT_EQ(PD.AscensionCountTotal, 2);
  EXPECT_EQ(PD.ACUAscensionCount, 2);
  // Sent right behind the ascension, while its picture is still up. The message has to wait its
  // turn, so it must be visible six seconds later and not have run out unseen.
  GM.NTM->AchievementNotif("Angel");
  Wait(6);
  EXPECT_NE(GM.NTM->Toast(), "") << "it can be read after the great picture";
}

TEST_F(AscensionTest, AnAscensionTakesTheRunAndLeavesTheRest) {
  // Neighbouring string literals are joined without a gap. Each one except the last of a group
  // therefore has to end with a space, or two field names would melt into one that doesn't exist.
  Check(
      {{0,
        "ReincarnationCount ReincarnationCurrentExpBD ReincarnationPointExpeditionBD "
        "ReincarnationPointInvestedBD "
        "LastAscensionReincarnationLevel CurrentReincarnationTimer PotatoCurrentBD PerkCurrentBD EnemyCount "
        "MediumUnlocked HardUnlocked ChallengePath*Unlock Challenge9Unlock Challenge3Done Challenge10Done "
        "Path*Bonus "
        "TimeInCurrentChallenge AreaEasyProgress[1] AreaMediumClear[9] AreaHardProgress[81] "
        "AreaEndlessClear[177] "
        "CurrentExpBD RuzozaExpBonus FreeloaderExpBonus ClassCatchUpExpBonus AutoTalentSetting "
        "AutoLoadoutSetting "
        "TalentPointsInvested Class6Talent1 BattleUpgradeAttackLevel BattleReincPtsBonusLevel PerkAtkLevel "
        "PerkWormQtyLevel UpgradePriceReductionLevel BaseStatsOnLevel Worm*LevelBD Worm*CurrentWormPoopBD "
        "Worm*CurrentLarvaBD Worm*CurrentExpBD TotalWormPoopBD TotalWormLarvaBD LarvaPityCounter "
        "WormPityCounter "
        "ConfectionTotalLevel TotalCowDouble TotalMilkBD TotalResidueBD Boost*MilkBD Boost*CalciumBD "
        "Brewing*Level "
        "AtkHpFermentingLevel GrasshopperDmgPetDmgFermentingExpBD CowShopAttackBonus CowShopPetDamageBonus "
        "WAPAttackTimer WAPResidueBonus2 WAPSoulTimer RefineMaterials[*] FilterBonusesQty FilterTotalRating "
        "AutoConversionLevel PityCounterEquipmentBD PetsCollection[*].Level CurrentTotalPetLevel "
        "CardsCollection[*].PowerTempBD CardsCollection[*].Level CurrentCardLevel TotalExpeditionHours "
        "ASCBreedingTimer ASCResidueTakeAway ASCPotatoUp"},
       {1,
        "CurrentStage CurrentArea AreaSelected AreaPreSelected AscensionBestArea DayPassed "
        "ChallengeStartingArea "
        "ChallengeEternalArea CurrentLevel Class1Level Class6Level Class*HighestLevel Class1Talent1 "
        "PreviousLifeClassLevel CurrentCowDouble WreckStartMultiplier ExpeditionsCollection[*].Room "
        "CurrentNodeOrder NodeOrderToSet AutoStillRunning Challenge2Done AreaAuto"},
       {5, "BaseSTR BaseLCK AscensionBestItemRatingBD"},
       {20, "ResidueCounter"},
       {300, "NextPlay"},
       {kept,
        "BestArea DeathCounter SPerkPotatoQtyLevel REP3AttackLevel AutoAreaLevel CowShopWhackScore "
        "CowShopHighestAttackBonus CurrentWormSilk Challenge3PermaDone ChallengeUnlocked WAPProtection "
        "WreckCurrentPointBD PetsCollection[*].Rank CardsCollection[*].PowerPermaBD ExpeditionToken "
        "HealthyPotatoCurrent SweetDediradi megaSeeds maxFloor CurrentMinerals[*] TownRenownRank"}},
      [&] {
        // Set inside the callback, after Check has filled its fields and right before the reset,
        // which has to bring both the class and the difficulty back to 1.
        PD.CurrentClass = 4, PD.CurrentDifficulty = 2;
        AscendTo(2);
      });
  EXPECT_EQ(PD.CurrentClass, 1);
  EXPECT_EQ(PD.DifficultySelected, 1);
  EXPECT_EQ(PD.ReincarnationLevel, 0);
  EXPECT_TRUE(GM.ASM->Goes(AscendMain::Ascension).contains("Whack Buffs")) << "a reincarnation leaves them";
}

TEST_F(AscensionTest, LaterAscensionsKeepMore) {
  // Each entry is an ascension's number with what it leaves. Neighbouring fields mark the borders:
  // the third gives area 9 while area 10 is cleared, and the seventh spares area 27 but not 28.
  // The same field in several entries shows the change, such as RefineMaterials, lost at the tenth
  // and kept at the eleventh.
  const std::pair<int, Outcome> cases[] = {
      {3,
       {{100, "AreaEasyProgress[9]"},
        {200, "AreaMediumProgress[9]"},
        {0, "AreaEasyClear[10] BuffDurationLevel"},
        {3, "UpgradePriceReductionLevel"},
        {4, "EnhancingMatsQtyLevel"},
        {1, "ChallengePath1Unlock"}}},
      {6,
       {{1, "ASCSkullUp MediumUnlocked Challenge7Unlock"},
        {0, "ASCPotatoUp Challenge8Unlock REMilkBonusLevel"},
        {15, "ReduceCowPriceLevel"},
        {9, "MoreLarvaChanceLevel"}}},
      {7,
       {{kept, "AreaHardProgress[27]"}, {0, "AreaHardProgress[28] HardUnlocked"}, {28, "AscensionBestArea"}}},
      {8, {{300, "AreaHardProgress[27]"}, {0, "HardUnlocked"}, {10, "ReduceLevelFormulaLevel"}}},
      {9, {{1, "HardUnlocked ChallengePath3Unlock Challenge10Unlock"}, {2, "BaseStatsOnLevel"}}},
      {10, {{0, "RefineMaterials[*] CowShopAttackBonus"}}},
      {11, {{kept, "RefineMaterials[*]"}, {0, "CardsCollection[3].Level"}}},
      {15, {{kept, "CardsCollection[3].Level"}, {18, "ResidueCounter"}, {46, "AscensionBestArea"}}},
      {20, {{10, "ResidueCounter"}}},
  };
  EXPECT_THAT(GM.ASM->Milestones[2]->Description().toStdString(), HasSubstr("Keep “Thrift” of"));
  // The rounds share one record. Check refills just the fields of its own outcome, and everything
  // else carries over from the round before.
  for (const auto& [count, outcome] : cases) {
    SCOPED_TRACE(count);
    // A given perk is 1, not 37.
    Check(outcome, [&, count = count] {
      PD.ASCSkullUp = 0;
      AscendTo(count);
    });
    // The tenth ascension has just cleared the bonus. These 12 are there when the eleventh comes,
    // which has to remember them as the highest.
    if (count == 10) PD.CowShopAttackBonus = 12;
    if (count == 11) EXPECT_EQ(PD.CowShopHighestAttackBonus, 12);
  }
  EXPECT_EQ(PD.ASCPotatoUp, 1);
  EXPECT_EQ(PD.Ascension20Unlock, 1);

  PD.GameMode = 1;  // the league never takes the bag
  // In the main game the second ascension empties the bag, as the long list above expects, so the
  // difference comes from GameMode alone.
  Check({{kept, "RefineMaterials[*]"}}, [&] { AscendTo(2); });
}

TEST_F(AscensionTest, ARestartPaysNothingAndAlwaysRefunds) {
  // A 1 in RefundUpgradeOnAscension means that the perks are kept. The fourth ascension therefore
  // leaves the worm perk bought and one of the four points free. The restart further down refunds
  // regardless, which makes all 4 free again, and yet the setting stays at 1.
  PD.RefundUpgradeOnAscension = PD.ASCWormNoReset = 1;
  AscendTo(4);
  EXPECT_EQ(PD.ASCWormNoReset, 1);
  EXPECT_EQ(PD.AscensionPoint, 1);

  const int souls = PD.FreeSoul;
  // Twenty seconds lie in the time when a restart is on offer. The level and the bought buff
  // duration are there to show what it does to them: the level is noted as the last one reached,
  // the purchase stays.
  PD.ReincarnationLevel = 800, PD.CurrentAscensionTimer = 20, PD.BuffDurationLevel = 2;
  EXPECT_THAT(GM.ASM->Goes(AscendMain::Restart).toStdString(), Not(HasSubstr("Reincarnation Shop")));
  GM.ASM->Confirm(AscendMain::Restart);
  EXPECT_EQ(PD.AscensionCount, 4);
  EXPECT_EQ(PD.FreeSoul, souls);
  // The single entry is from the fourth ascension; the restart has added none.
  EXPECT_EQ(PD.AscensionTime.size(), 1u);
  EXPECT_EQ(PD.AscensionPoint, 4);
  EXPECT_EQ(PD.RefundUpgradeOnAscension, 1);
  EXPECT_EQ(PD.LastAscensionReincarnationLevel, 800);
  EXPECT_EQ(PD.ChallengeReincarnationPointBD, 0);
  EXPECT_EQ(PD.BuffDurationLevel, 2);
}

TEST_F(AscensionTest, OnlyTheFirstTakesUnspentPointsAndItSaysSo) {
  for (const int count : {1, 2}) {
    Reach(count - 1);
    Ready();
    // The unspent points have to be computed first, because both the warning and the ascension
    // itself go by them.
    GM.RCM->CalculateCurrentReincarnationPoint();
    const bool told = GM.ASM->Goes(AscendMain::Ascension).contains("Reincarnation Points");
    EXPECT_EQ(told, count == 1);
    AscendTo(count);
    // The leftover is zero exactly when the player was warned: the first ascension drops the
    // unspent points, the second carries them over.
    EXPECT_EQ(PD.ReincarnationPointLastAscensionLeftoverBD == 0, told);
  }
}

TEST_F(AscensionTest, ARestartTakesNoPointsAndPaysNoneTwice) {
  PD.ReincarnationLevel = 3000;
  AscendTo(1);
  PD.ReincarnationLevel = 800;
  GM.RCM->CalculateCurrentReincarnationPoint();
  const LargeNumber points = PD.ReincarnationPointCurrentBD;
  EXPECT_EQ(points, 320 + 20 + 10) << "for levels, a challenge and the surplus at the ascension";
  // Restarts at the same level, a much lower one and the first one again. None may change the
  // total: levels that were paid before don't pay again, and a low level takes nothing back.
  for (const int level : {800, 100, 800}) {
    // Put back to 20 seconds in each round, so that the restart is on offer again whatever the
    // previous one did to the clock.
    PD.ReincarnationLevel = level, PD.CurrentAscensionTimer = 20;
    GM.RCM->CalculateCurrentReincarnationPoint();
    GM.ASM->Confirm(AscendMain::Restart);
    EXPECT_EQ(PD.ReincarnationPointCurrentBD, points);
    EXPECT_EQ(GM.RCM->PointsText().section('\n', 0, 0), "350/350") << "what stays counts on both sides";
  }
  PD.ReincarnationLevel = 805;
  GM.RCM->CalculateCurrentReincarnationPoint();
  // Only the five levels above 800 are new. At the rate of the 800 before, 320 / 800 = 0.4 points
  // a level, they bring 2.
  EXPECT_EQ(PD.ReincarnationPointCurrentBD, points + 2);
}

TEST_F(AscensionTest, AnExpeditionThatSetsOutBehindTheQuestionStopsBothResets) {
  Ready();
  // Stands for an expedition that leaves while the question is open. The ascension was ready a
  // line earlier, so Confirm has to check again itself and can't rely on what the button offered.
  PD.ExpeditionCurrent = 1;
  GM.ASM->Confirm(AscendMain::Ascension);
  EXPECT_EQ(PD.AscensionCount, 0);
  EXPECT_THAT(GM.ASM->Refusal().toStdString(), HasSubstr("Expedition"));

  PD.ExpeditionCurrent = 0, PD.AscensionCount = 65;
  PD.ExpeditionCurrent = 1;
  GM.TR->Confirm();
  EXPECT_EQ(PD.Transcendence, 0);
  EXPECT_THAT(GM.TR->Refusal().toStdString(), HasSubstr("Expedition"));
}

TEST_F(AscensionTest, PerksCostPointsUntilTheyAreGivenOrReset) {
  Reach(3);
  EXPECT_FALSE(Perk("Pre-Enhanced").Buy());
  // A purchase sets the selected quantity back to 0, even if it was 2.
  PD.PerkQtySelected = 2;
  EXPECT_TRUE(Perk("Skulls on the House").Buy());
  EXPECT_EQ(PD.PerkQtySelected, 0);
  EXPECT_FALSE(Perk("Lasting Poop").Buy());
  EXPECT_TRUE(Perk("Potatoes on the House").Buy());
  // The three points of three ascensions are gone with these two perks; the purchase refused
  // between them has cost nothing.
  EXPECT_EQ(PD.AscensionPoint, 0);
  PD.FarmingShopUniqueMainGame[17] = 1;
  Reach(7);
  EXPECT_EQ(PD.AscensionPoint, 7);

  // Without points and without the perk, the purchase can succeed only because the perk costs
  // nothing after the sixth ascension.
  PD.AscensionPoint = PD.ASCSkullUp = 0;
  EXPECT_TRUE(Perk("Skulls on the House").Buy()) << "it is free by now";

  // A full day on the reset clock brings the perk reset into reach. Level 1000 is too low for an
  // ascension, so that one doesn't take its place on the button.
  PD.Transcendence = 1, PD.ASCResetTime = 86'400, PD.ReincarnationLevel = 1000;
  EXPECT_TRUE(Perk("Eager Worms").Buy());
  EXPECT_LT(PD.BreedingTime, 31);
  GM.ASM->Confirm(AscendMain::PerkReset);
  // The reset takes the perks that were bought and spares the one that the ascensions give for
  // free.
  EXPECT_EQ(std::tuple(PD.ASCPotatoUp, PD.ASCSkullUp, PD.ASCBreedingTimer), std::tuple(0, 1, 0));
  EXPECT_EQ(PD.AscensionPoint, 8);
  EXPECT_EQ(GM.ASM->Offered(), AscendMain::Nothing);
  // Confirm has to turn down whatever the button doesn't offer at the moment, and says so by
  // returning false.
  for (const auto offer : {AscendMain::Ascension, AscendMain::Restart, AscendMain::PerkReset})
    EXPECT_FALSE(GM.ASM->Confirm(offer)) << offer << " isn't on offer";

  Reach(40);
  EXPECT_FALSE(Perk("Potatoes on the House").Buy());
  EXPECT_EQ(Perk("Skulls on the House").Requirement(), "Expired") << "though he has it";
  for (ShopTile* perk : GM.ASM->Tiles) perk->Buy();
  EXPECT_EQ(PD.AscensionPointSpent, 40);
}

TEST_F(AscensionTest, FromTwentyOnTheyComeByThemselvesAndTakeNothing) {
  PD.ReincarnationLevel = 230'000, PD.PotatoCurrentBD = 1e9, PD.BestWhackBonusMultiBD = 4;
  Reach(19);
  // The level is high enough for an ascension, but at 19 none comes by itself. The same call at 20
  // brings one.
  GM.RCM->ReincarnationLevelUp(false);
  EXPECT_EQ(PD.AscensionCount, 19);

  Reach(20);
  const int souls = PD.FreeSoul;
  PD.CowFactoryUnlock = 1, PD.TotalCowDouble = 9, PD.CurrentCowDouble = 100;
  // Exactly the price of one more cow upgrade after nine. The ascension has to buy it by itself,
  // which makes ten purchases, each worth 21 - 5 = 16: 1 + 160 = 161.
  PD.CurrentWormBD = GM.COFM->GetCowCost(9);
  GM.RCM->ReincarnationLevelUp(false);
  EXPECT_EQ(PD.AscensionCount, 21);
  EXPECT_EQ(PD.CurrentCowDouble, 1 + 10 * (21 - 5)) << "each purchase counts for more";
  EXPECT_EQ(PD.ACUCowQty, 1);
  // One call makes one ascension. The level is enough for two more, which follow in the next
  // frames and are paid as the 22nd and the 23rd.
  Wait(0.5);
  EXPECT_EQ(PD.AscensionCount, 23);
  EXPECT_EQ(PD.FreeSoul - souls, 1200 + 1210 + 1220);
  EXPECT_EQ(PD.AscensionTime.size(), 3u);
  EXPECT_EQ(PD.ReincarnationLevel, 230'000);
  EXPECT_GE(PD.PotatoCurrentBD, 1e9);
  EXPECT_EQ(PD.AscensionWhackBonusMultiBD, 4);
  EXPECT_EQ(GM.ASM->Offered(), AscendMain::PerkReset);

  // Exactly the level for the 24th, which pays 1000 + 10 × 23 = 1230 souls. It comes together with
  // a new life, so two celebrations compete for the screen.
  PD.ReincarnationLevel = PD.AscensionReincLevelRequired;
  PD.CurrentReincarnationTimer = 7200;
  GM.RCM->SelectClass(1);
  GM.RCM->ClickReincarnation();
  Wait(6);
  EXPECT_THAT(GM.NTM->Toast().toStdString(), HasSubstr("+1,230 Souls"))
      << "it outlasts the new life's celebration";

  PD.Transcendence = 3, PD.ReincarnationLevel = 300'000, PD.FreeSoul = 0;
  Reach(25);
  GM.ASM->AscensionNoReset();
  // The 26th would pay 1000 + 10 × 25 = 1250 souls. After three transcendences 70 % are left: 1250
  // × 0.7 = 875.
  EXPECT_EQ(PD.FreeSoul, 875);
  EXPECT_THAT(GM.ASM->Milestones[0]->Description().toStdString(), HasSubstr("(700 Souls each"));

  Reach(6);
  PD.AreaMediumProgress[27] = PD.BestArea = 0;
  GM.ASM->AscensionNoReset();
  EXPECT_EQ(PD.AreaMediumProgress[27], 200) << "the third world is given";
  EXPECT_EQ(PD.BestArea, 27);
  PD.BestArea = 19;
  // The record is replaced by a copy of itself in which BestArea has fallen behind, as a save from
  // before the gift would have it. Loading has to raise it to 27 again.
  GM.ReplaceRecord(PlayerData(PD));
  EXPECT_EQ(PD.BestArea, 27) << "to an older save, too";

  const int ascensions = PD.AscensionCount;
  GM.ST->LoadDataFound();
  Wait(0.5);
  // More than one has to follow, so the catching up must not end after the first.
  EXPECT_GT(PD.AscensionCount, ascensions + 1) << "they were due when the app closed";
}

TEST_F(AscensionTest, EachCurrencyEvolvesOnceAndItsWindowIsGone) {
  PD.ReincarnationLevel = 2'000'000;
  // A building is in progress and set to continue by itself. The end of that work has to free its
  // builder, hence one more below, and switch the automatic building off.
  PD.TownCollection.at(0).InWork = PD.TownAutoBuild.at(0) = 1;
  const int builders = PD.CurrentBuilder;
  // From 29 the level carries the count to 41. On the way it passes 30, where potatoes turn into
  // sweet potatoes, and 40, where skulls turn into skull powder.
  Reach(29);
  Playtest play(GM);
  play.Open("BattleUpgrade");
  GM.ASM->AscensionNoReset();
  play.Wait(1);
  EXPECT_EQ(PD.AscensionCount, 41);
  EXPECT_EQ(PD.AssemblerCollection[21].BonusList[1].ID, 38);
  EXPECT_EQ(PD.AssemblerCollection[15].BonusList[1].ID, 39);
  EXPECT_EQ(std::tuple(PD.TownCollection[0].Level, PD.TownCollection[1].Level), std::tuple(1, 0));
  EXPECT_EQ(PD.CurrentBuilder, builders + 1);
  EXPECT_EQ(PD.TownAutoBuild[0], 0);

  // The two messages come one after the other, so each has to be answered before the next can be
  // seen. Once both are gone, no third may follow.
  for (const char* news : {"into Sweet Potatoes", "into Skull Powder"}) {
    EXPECT_TRUE(play.Shows(news));
    play.Click("yes");
  }
  EXPECT_FALSE(play.Shows("evolved"));
  // The window was open when its currency ended; now it can't even be opened by name.
  GM.OCF->Open("BattleUpgrade");
  EXPECT_EQ(GM.OCF->Current(), "");

  QStringList ended;
  // The expected text follows the order of the shops and of the tiles in each, so the same title
  // can come up more than once.
  for (const Shop* shop : std::initializer_list<const Shop*>{GM.COFS, GM.RCS, GM.WAPS})
    for (const ShopTile* tile : shop->Tiles)
      if (tile->Description().contains("The evolution has ended")) ended << tile->Title();
  EXPECT_EQ(ended.join(", "),
            "Auto Upgrade Quantity, Auto Skulls Quantity, Potato, Skulls, Potato, Skulls, Potato Buff, "
            "Skulls Buff");
}

TEST_F(AscensionTest, ATranscendenceTakesNearlyAll) {
  PD.Artifacts.at(0).Amount = 80;
  PD.PetsCollection[1].Locked = PD.PetsCollection[60].Locked = PD.PetsCollection[82].Locked = 1;
  PD.OutpostsCollection.emplace_back();
  // The player stands in the portal when the reset comes, so it also has to lead him out and back
  // to area 1.
  PD.portalActive = true, PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = 1000;
  PD.ACUPortalFloor = 160;
  // The two entries for AreaEndlessProgress mark a border: area 18 is given with 400, while area
  // 19 starts from 0.
  Check(
      {{0,
        "REP3*Level TotalREP3RPSpentBD ReincarnationPointLastAscensionLeftoverBD "
        "ReincarnationPointExpeditionBD "
        "SubClassCurrentExp[*] avaiblePoints[*] seedPoints megaSeeds portalShopLevels[11] "
        "portalShopLevels[16] "
        "HealthyPotatoTotal FrenchFriesTotal GrasshopperTotal ProteinCurrent FriesUnlocked ProteinUnlocked "
        "FarmingShopPlantImprovement[*] FarmingShopUniqueHealthy[*] FarmingShopUniqueFries[*] "
        "FarmingShopUniqueGrasshopperDmg[*] FarmingShopUniqueContagionHP[14] FarmingShopUniqueProtein[*] "
        "FarmingShopUniqueMainGame[15] FarmingShopUniqueMainGame[80] FarmingShopFriesEarning "
        "FarmingShopPlantGrowingSpeed "
        "GrasshopperCollection[*].CurrentGrasshopper GrasshopperCollection[*].Level "
        "GrasshopperCollection[*].DmgDone AssemblerCollection[*].Level ACUTotalAssemblyLine SweetDediradi "
        "SkullPowder "
        "SPExpeToken SPAscReqReduc SPRenownExp SKPO* ExpeditionToken ExpeShopMinRatingLevel "
        "ExpeShopSkullPowderLevel "
        "CardsCollection[*].PowerPermaBD CardsCollection[*].Level CurrentMinerals[*] TotalMinerals[*] "
        "GlobalMinerUpgradeLevel[*] MinersCollection[*].Level TownCollection[*].Level TownRenownRank "
        "WAPProtection "
        "WAPGoldPotato BestScoreBD WreckTotalPointBD PetsCollection[*].Rank *EvolutionDone CowShopHighest* "
        "CowShopWhackScore CowShopSweetPotato RefineMaterials[*] AreaHardProgress[1] AreaEndlessProgress[19] "
        "TimeInTranscendence ASCPotatoUp ASCSkullUp ASCHeadScratcher3 ASCOutpostPity"},
       {1,
        "SubClassLevel[*] maxFloor currentFloor EternalUnlocked RefundUpgradeOnAscension "
        "FarmingShopAutoPlotBought "
        "FarmingShopKeepPlotBought AscensionWhackBonusMultiBD OutpostMineralQtyBonusTrade CartUnlocked[3]"},
       {19, "BestArea AscensionBestArea"},
       {400, "AreaEndlessProgress[18]"},
       {86'400, "ASCResetTime"},
       {kept,
        "portalShopLevels[12] portalShopLevels[15] portalShopLevels[45] portalShopLevels[65] "
        "FarmingShopUniqueMainGame[18] FarmingShopUniqueMainGame[81] WAPInventorySlot WAPOutpostChance "
        "CowShopAreaRestart PetTokenCurrent AscensionCountTotal FreeSoul"}},
      [&] { TranscendTo(1); });
  EXPECT_EQ(PD.AscensionCount, 5);
  EXPECT_FALSE(PD.portalActive);
  EXPECT_EQ(PD.CurrentArea, 1);
  EXPECT_TRUE(PD.OutpostsCollection.empty());
  // The reset has put the floor back to 1. Looking at it again must not lower the best floor noted
  // for the achievement.
  GM.ACM->PortalFloor();
  EXPECT_EQ(PD.ACUPortalFloor, 160);
  EXPECT_EQ(PD.Artifacts[0].Amount, 0);
  EXPECT_TRUE(PD.PetsCollection[60].NGLocked);
  EXPECT_FALSE(PD.PetsCollection[82].NGLocked);
  // By now the new run has to have begun, so the reset can't leave the game stuck between two
  // runs.
  Wait(3);
  EXPECT_EQ(PD.GameOver, 0);
}

TEST_F(AscensionTest, LaterTranscendencesKeepAShare) {
  // What is left of 37 is a share without its fraction: a tenth is 3.7 and leaves 3, a fifth is
  // 7.4 and leaves 7.
  const std::pair<int, Outcome> cases[] = {
      {2, {{3, "WAPProtection WAPGoldPotato"}, {0, "FarmingShopPlantImprovement[*]"}}},
      {3,
       {{3, "WAPProtection FarmingShopPlantImprovement[*]"},
        {0, "ExpeShopMinRatingLevel"},
        {27, "BestArea"}}},
      {4, {{7, "WAPProtection"}, {3, "ExpeShopMinRatingLevel"}, {0, "FarmingShopFriesEarning"}}},
      {5,
       {{3, "FarmingShopFriesEarning"},
        {0, "portalShopLevels[0] TownCollection[*].Level CurrentMinerals[*]"}}},
  };
  PD.Artifacts.at(0).Amount = 80;
  PD.TimePlayed = 1e6;
  for (const auto& [number, outcome] : cases) {
    SCOPED_TRACE(number);
    const int souls = PD.FreeSoul;
    PD.TimeInTranscendence = 500;
    // Enough to level up within the reset, where no ascension may come of it.
    PD.ReincarnationCurrentExpBD = 1e40;
    Check(outcome, [&, number = number] { TranscendTo(number); });
    Wait(0.2);
    EXPECT_EQ(PD.AscensionCount, number + 4);
    EXPECT_EQ(PD.FreeSoul, souls);
    EXPECT_EQ(std::ssize(PD.AscensionTime), number - 1);
    // The ascension list counts the transcendence as one more ascension, the other list notes the
    // count before it: 68 and 67 for the second.
    EXPECT_EQ(PD.AscensionTime.back().AscensionCount, 64 + 2 * number);
    EXPECT_EQ(PD.TranscendenceTimeList.back().Timer, 500);
    EXPECT_EQ(PD.TranscendenceTimeList.back().AscensionCount, 63 + 2 * number);
    EXPECT_EQ(PD.ASCSkullUp, 1);
  }
  EXPECT_EQ(PD.Artifacts[0].Amount, 50);
  EXPECT_EQ(PD.ASCPotatoUp, 1);

  PD.AscensionCount = 99;
  GM.TR->Confirm();
  // Even 99 ascensions don't lead beyond the fifth; Confirm refuses with a text and leaves the
  // number as it was.
  EXPECT_EQ(PD.Transcendence, 5);
  EXPECT_EQ(GM.TR->Refusal(), "Coming soon");

  // What is to come: the town keeps a tenth from the eighth on, and never more than half.
  for (const auto& [number, level] : {std::pair{8, 3}, {40, 18}}) {
    PD.Transcendence = number - 1;
    // Calls Transcend directly, since Confirm turns these numbers down. Half of 37 is 18.5, so 18
    // is what the limit leaves.
    Check({{level, "TownCollection[2].Level"}}, [&] { GM.TR->Transcend(); });
  }
}

TEST_F(AscensionTest, TheGeneratorChargesInPlayAndAway) {
  using testing::DoubleNear, testing::ElementsAre, testing::Pointwise;
  // Before the first transcendence the clock stands still, so a second of play leaves it at 0.
  Wait(1);
  EXPECT_EQ(PD.TimeInTranscendence, 0);
  EXPECT_THAT(GM.TR->BonusList, ElementsAre(1, 1, 1, 0, 1, 1, 1));
  TranscendTo(2);
  EXPECT_THAT(GM.TR->BonusList, ElementsAre(1, 1, 1, 1.2, 1.2, 1, 1));

  // Taken before the absence, as the measure for what a day's charge does to the expedition
  // tokens.
  const double uncharged = PD.ExpeditionTokenBonuses;
  GM.OPM->OfflineTimeCalc(86'400, true);
  Wait(0.02);
  EXPECT_GT(PD.ExpeditionTokenBonuses, 1.5 * uncharged) << "the absence is paid with its own charge";
  Wait(20);
  // A day away and 20 seconds of play both count: 86,400 + 20. The tolerance covers the short wait
  // between them.
  EXPECT_NEAR(PD.TimeInTranscendence, 86'420, 1);

  // One second short of 21 days, as 21 × 86,400 = 1,814,400, which is the second that the progress
  // text still shows.
  PD.TimeInTranscendence = 1'814'399, PD.AscensionCount = 10;
  EXPECT_NEAR(GM.TR->Charge(), 0.97, 1e-4);
  EXPECT_EQ(GM.TR->ProgressText(), "00:00:01");
  Wait(61);
  EXPECT_THAT(GM.TR->BonusList,
              Pointwise(DoubleNear(1e-9), {8.125, 3.0625, 11.75, 1.3875, 1.45, 1.75, 1.375}));
  // After the third transcendence 20.5 days are already enough for a full charge, half a day less
  // than the 21 above.
  PD.Transcendence = 3, PD.TimeInTranscendence = 20.5 * 86'400;
  EXPECT_EQ(GM.TR->ProgressText(), "100%");
}

TEST_F(AscensionTest, TheReviewQuestionWaitsForTheCelebration) {
  // With a store set, the celebration is what holds the question back; four seconds later it may
  // come.
  GM.RVP->Store = "https://store.example";
  AscendTo(1);
  EXPECT_FALSE(GM.RVP->Asking());
  Wait(4.1);
  EXPECT_TRUE(GM.RVP->Asking());
}

TEST(AscensionSaveTest, EitherResetIsSavedWholeInTheNextFrame) {
  // Declared before the game that saves into it, so it is removed after the game is gone.
  const QTemporaryDir folder;
  GameManager GM(StillMachine(folder.path()));
  PlayerData& PD = GM.PD;
  BeginGame(GM, Age::New);
  // With automatic saving off, a changed file can come only from the reset itself.
  PD.AutoSave = 0;
  // Gives the game a single frame to save, then spoils the count in memory. What the expectations
  // see afterwards has to come from the file.
  const auto reload = [&] {
    GM.Advance(0.02f);
    PD.AscensionCount = -1;
    ASSERT_TRUE(GM.SVM->readFile(SaveManager::MainSlot));
  };

  PD.CurrentAscensionTimer = 100;
  PD.ReincarnationLevel = 2500;
  GM.ASM->Confirm(AscendMain::Ascension);
  reload();
  EXPECT_EQ(PD.AscensionCount, 1);
  EXPECT_EQ(PD.ReincarnationLevel, 0);

  PD.AscensionCount = 65;
  // The transcendence is confirmed inside the portal, so a file written halfway through would show
  // the portal still active or the wrong area.
  GM.POMA->EnterPortal();
  ASSERT_TRUE(PD.portalActive);
  GM.TR->Confirm();
  reload();
  EXPECT_EQ(PD.Transcendence, 1);
  EXPECT_EQ(PD.AscensionCount, 5);
  EXPECT_EQ(PD.CurrentArea, 1);
  EXPECT_FALSE(PD.portalActive);
}

TEST_F(AscensionTest, BothResetsByHand) {
  BeginGame(GM, Age::Late);
  // An expedition under way in this late game would make Confirm refuse the ascension.
  PD.ExpeditionCurrent = 0;
  Reach(10);
  Ready();
  PD.AutoTalentSetting = 1;
  Playtest play(GM);
  play.Open("Ascend");
  play.Click("offer");
  EXPECT_TRUE(play.Shows("The Adventurer")) << "its first win's souls are at stake";
  EXPECT_THAT(GM.ASM->Stays(AscendMain::Ascension).toStdString(), HasSubstr("Auto Spend"));
  EXPECT_THAT(GM.ASM->Stays(AscendMain::Ascension).toStdString(), HasSubstr("Equipment"));
  EXPECT_THAT(GM.ASM->Goes(AscendMain::Ascension).toStdString(), Not(HasSubstr("Equipment")));
  // The switch starts in the on position and this click turns it off. The record holds the
  // opposite, so the ascension stores a 1 for keeping the perks.
  play.Click("Refund my Perks");
  EXPECT_FALSE(play.Find("Refund my Perks")->parentItem()->property("on").toBool());
  play.Click("yes");
  EXPECT_EQ(PD.RefundUpgradeOnAscension, 1);
  EXPECT_TRUE(play.Shows("+1,100 Souls"));
  // Window coordinates of a button that the celebration covers. A click that reached it would open
  // a window the player can't see.
  const QPoint onTheDock(1222, 50);
  play.Click(onTheDock);
  EXPECT_EQ(GM.OCF->Current(), "") << "it can't be seen";
  play.Wait(4.5);
  EXPECT_FALSE(play.Shows("+1,100 Souls"));

  play.Open("Ascend");
  play.Click("Perks");
  play.Click("icon/worms");
  play.Click("Cost");
  EXPECT_EQ(PD.ASCBreedingTimer, 1);

  play.Open("Transcendence");
  EXPECT_TRUE(play.Shows("transcend")) << "it can be looked at long before";
  // The window opens without the ascensions needed, but the badge has to show once 65 are reached.
  Reach(65);
  EXPECT_EQ(WindowNamed("Transcendence")->badge(GM), 1);
  PD.AutoLoadoutSetting = PD.TownAutoBuild[0] = 1;
  play.Click("transcend");
  EXPECT_TRUE(play.Shows("Auto Save Loadout, Town Foreman"));
  play.Click("yes");
  EXPECT_EQ(PD.AutoLoadoutSetting, 0);
  EXPECT_TRUE(play.Shows("Transcendence 1"));
  // Nothing counts the time before the first transcendence, so its entry takes the whole time
  // played.
  EXPECT_EQ(PD.TranscendenceTimeList.at(0).Timer, PD.TimePlayed);
}

}  // namespace
