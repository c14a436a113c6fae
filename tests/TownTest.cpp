/*
 * Follows the town's economy from the first outpost to a transcendence: miners dig minerals out of
 * outposts, minerals and time raise buildings, and a trade centre turns one resource into another.
 * The tests call the parts of the game directly with chosen rolls and seconds, and the ones with a
 * Playtest click through the windows instead. What they share is PD, which they change by hand to
 * reach a late state. Many values derived from it are brought up to date only by a tick or a
 * click, so such a step often stands between a change and its check.
 */
#include <gmock/gmock.h>

#include "LateGame.h"
#include "MinerMain.h"
#include "Outpost.h"
#include "OutpostMain.h"
#include "Playtest.h"
#include "ReincarnationMain.h"
#include "ShowUnlock.h"
#include "SoulMain.h"
#include "StillMachine.h"
#include "TownMain.h"
#include "TradeCenter.h"
#include "Windows.h"

namespace {

using testing::ElementsAre;

// Compares by ratio, to one part in ten thousand, because the values range from single digits to
// 1e76. The expected value mustn't be 0.
#define EXPECT_ABOUT(value, expected) EXPECT_NEAR(ToDouble(value) / (expected), 1, 1e-4)

// A new game at 12 ascensions whose town is already unlocked, with the starter outpost in place.
// In this record Locked = 1 means that a miner or a deal is open, not closed.
class TownTest : public testing::Test {
 protected:
  TownTest() {
    BeginGame(GM, Age::New);
    PD.AscensionCount = 12;
    GM.SHU->CurrentUnlock();
  }

  // Outposts are counted from 0 and miners from 1, so miner 1 is MinersCollection[0]. A miner who
  // isn't open is refused without an error.
  void Assign(int outpost, int miner) {
    GM.OTPM->ClickOutpost(outpost);
    GM.OTPM->ClickMinerInList(miner);
    GM.OTPM->ClickAssignMiner();
  }
  // Plays in frames of a tenth of a second. The machine's clock stands still, so only these frames
  // pass time.
  void Wait(int seconds) {
    for (int frame = 0; frame < 10 * seconds; ++frame) GM.Advance(0.1f);
  }
  // The level is written directly, and the tick then opens the deals that it allows.
  void BuildTradeCenter(int level) {
    PD.TownCollection[Building::TradeCenter].Level = level;
    GM.TOMA->BuildTick(1);
  }

  GameManager GM{StillMachine()};
  // Both references look into GM, which is therefore declared before them.
  PlayerData& PD = GM.PD;
  std::vector<OutpostData>& outposts = PD.OutpostsCollection;
};

TEST_F(TownTest, TheStarterOutpostIsMinedUntilItIsGone) {
  // The constructor has made this call already. A second one mustn't add another starter outpost.
  GM.SHU->CurrentUnlock();
  ASSERT_EQ(outposts.size(), 1u);
  EXPECT_ABOUT(outposts[0].MineralsQty[0], 12'732);
  EXPECT_TRUE(GM.MIMA->MinerFree());
  Assign(0, 1);
  EXPECT_FALSE(GM.MIMA->MinerFree());

  GM.MIMA->MineOutpost(100);
  // The part of the outpost that is dug in 100 seconds. LeftToMine is a percentage and falls by
  // 100 times this, while the miner brings home the same part of the 12,732 with a bonus of 1.25.
  const double share = 100 * Pow(1.031, 100) * 0.56 * 2e-7 / 2.4354 * Pow(100, 0.42487) * Pow(0.95, 5);
  EXPECT_ABOUT(PD.CurrentMinerals[0], 12'732 * share * 1.25);
  EXPECT_ABOUT(outposts[0].LeftToMine, 100 - 100 * share);
  EXPECT_EQ(PD.MinersCollection[0].Level, 1);

  // FinalPower is a stored result and doesn't follow the level by itself. Selecting an outpost,
  // and also unselecting it, works it out anew.
  const LargeNumber power = PD.MinersCollection[0].FinalPower;
  GM.OTPM->ClickOutpost(0);
  EXPECT_ABOUT(PD.MinersCollection[0].FinalPower / power, 1.01) << "his new level counts";
  PD.MinersCollection[0].Level = 2;
  GM.OTPM->Unselect();
  EXPECT_ABOUT(PD.MinersCollection[0].FinalPower / power, 1.02);

  GM.OTPM->AddStarterOutpost();
  PD.MinersCollection[1].Locked = 1;
  Assign(1, 2);
  // Far more seconds than either outpost lasts. Both vanish from the list, and their miners have
  // to be set free.
  GM.MIMA->MineOutpost(100'000'000);
  EXPECT_TRUE(outposts.empty());
  EXPECT_EQ(PD.TotalEmptiedOutpost, 2);
  EXPECT_EQ(PD.MinersCollection[0].InOutpost + PD.MinersCollection[1].InOutpost, 0);
}

TEST_F(TownTest, TheHourlyRateIsWhatAnHourDigs) {
  const struct {
    double power;
    int upgrades;
  } cases[] = {{100, 0}, {1e5, 0}, {1e5, 15}, {1e6, 0}, {1e8, 0}, {1e8, 15}};
  for (const auto& c : cases) {
    OutpostData outpost = Outpost::Starter(GM);
    const MinerData miner{.FinalPower = c.power};
    PD.ExpeShopImprovedMiningLevel = c.upgrades;
    // Whatever the name says, the result is a fraction per second: it takes 3600 seconds and a
    // factor of 100 to make it the percentage of an hour.
    const double told = Outpost::getMiningTickPerHour(PD, outpost, miner) * 3600 * 100;
    int seconds = 0;
    for (; seconds < 3600 && outpost.LeftToMine > 0; ++seconds) Outpost::MiningGain(GM, outpost, miner, 1);
    // An outpost that is empty early is scaled up to the hour: 100% in 900 seconds counts as 400%.
    const double dug = (100 - ToDouble(outpost.LeftToMine)) * 3600 / seconds;
    EXPECT_NEAR(told / dug, 1, 0.02) << c.power << ' ' << told;
  }
}

TEST_F(TownTest, EveryMinerHasASpecial) {
  const struct {
    int miner, mineral;
    double left;
    int hardness;
    // The rows stand on both sides of a limit. Miner 1 needs at least 50% left and miner 2 less
    // than that; miners 3 and 4 divide the hardness at 50 in the same way.
    bool applies;
  } cases[] = {{0, 2, 9, 9, true},   {0, 3, 9, 9, false}, {1, 1, 50, 9, true}, {1, 1, 49, 9, false},
               {2, 1, 50, 9, false}, {2, 1, 49, 9, true}, {3, 1, 9, 50, true}, {3, 1, 9, 49, false},
               {4, 1, 9, 50, false}, {4, 1, 9, 49, true}};
  for (const auto& c : cases)
    EXPECT_EQ(
        Outpost::SpecialApplies({.ID = c.miner}, {.LeftToMine = c.left, .Hardness = c.hardness}, c.mineral),
        c.applies)
        << c.miner;
}

TEST_F(TownTest, FindsFollowPitySeedAndLimit) {
  // The largest int32, where a plain increment would overflow.
  PD.RandomSeedOutpost = std::numeric_limits<int32_t>::max();
  // A roll of 4.1 misses a chance of 4, and the miss adds that 4 to the pity. The same roll then
  // succeeds, and the pity starts again at 0.
  GM.OTPM->OutpostRoll(4.1, 4);
  EXPECT_EQ(PD.OutpostPity, 4);
  GM.OTPM->OutpostRoll(4.1, 4);
  ASSERT_EQ(outposts.size(), 2u);
  EXPECT_EQ(outposts[1].ID, 1);
  EXPECT_EQ(PD.OutpostPity, 0);
  for (int kind = 0; kind < 5; ++kind) {
    // Minerals are numbered from 1 and the pity from 0. A mineral the outpost holds loses its
    // pity; one it lacks gains a quarter of its chance, or a tenth for the first kind.
    const bool held = std::ranges::count(outposts[1].MineralsID, kind + 1);
    EXPECT_FLOAT_EQ(PD.MineralPity[kind], held ? 0 : outposts[1].MineralsChance[kind] * (kind ? 0.25 : 0.1));
  }

  GM.OTPM->OutpostRoll(0, 1);
  EXPECT_EQ(outposts[2].MineralsID.size(), 3u);
  EXPECT_EQ(outposts[2].Density, 70);
  EXPECT_EQ(PD.NextDecentOutpostPity, 15);

  // Three outposts are there and three more rolls succeed, but the list ends at five. While it is
  // full, the miss of 99 adds no pity either.
  for (const double roll : {0, 0, 0, 99}) GM.OTPM->OutpostRoll(roll, 1);
  EXPECT_EQ(outposts.size(), 5u);
  EXPECT_EQ(PD.OutpostPity, 0);
  EXPECT_NE(GM.OTPM->Found(), "");
  GM.OTPM->Transcend();
  EXPECT_EQ(GM.OTPM->Found(), "") << "told of an outpost that is gone";
}

TEST_F(TownTest, DrawnOutpostsHoldDifferentMineralsAtAnyDepth) {
  PD.ASCMineralInOutpost = 1;
  EXPECT_THAT(GM.OTPM->Rates().counts, ElementsAre("100%", "100%", "50%", "25%", "12.5%"));
  for (int draw = 0; draw < 300; ++draw) {
    // The square reaches 89,401 with few draws, so chances and pities are also tried at extreme
    // depths, where they have to stay finite.
    PD.GlobalMinerUpgradeLevel[4] = draw * draw;
    const OutpostData outpost = Outpost::Drawn(GM);
    ASSERT_TRUE(outpost.Grade >= 1 && outpost.Grade <= 4);
    // The set drops duplicates, so its size equals Grade + 1 only if no mineral was drawn twice.
    ASSERT_EQ(std::ssize(std::set(outpost.MineralsID.begin(), outpost.MineralsID.end())), outpost.Grade + 1);
    for (const float pity : PD.MineralPity) ASSERT_TRUE(std::isfinite(pity));
  }
}

TEST_F(TownTest, AMinerWorksInOnePlaceAndOnlyTheNamedOutpostIsDeleted) {
  GM.OTPM->AddStarterOutpost();
  GM.OTPM->AddStarterOutpost();
  Assign(0, 2);
  // The second miner isn't open yet, so nobody is assigned.
  EXPECT_EQ(outposts[0].MinerAssignedID, 0);
  Assign(0, 1);
  // Sending him to a second outpost takes him out of the first.
  Assign(1, 1);
  EXPECT_EQ(outposts[0].MinerAssignedID, 0);

  PD.FirstTimeOutpost.fill(1);
  GM.MIMA->MineOutpost(100'000'000);
  // The number is an ID and not a place in the list. Outpost 1 has been mined out, so two are left
  // and index 2 would lie past the end.
  GM.OTPM->ClickDeleteOutpost(2);
  ASSERT_EQ(outposts.size(), 1u);
  EXPECT_EQ(outposts[0].ID, 0);
}

TEST_F(TownTest, MinersUpgradesAreBoughtByHandOrByThemselves) {
  PD.CurrentMinerals[0] = 1100;
  EXPECT_FALSE(GM.MIMA->Pages[2]->Tiles[0]->Buy());
  EXPECT_TRUE(GM.MIMA->Pages[1]->Tiles[0]->Buy());
  EXPECT_ABOUT(PD.MinersCollection[0].FinalPower, 102);

  PD.ASCMinerUpgradeTakeAway = 1;
  // The seconds add up over the calls: 119 do nothing, and one more makes the 120 at which
  // upgrades are bought.
  GM.MIMA->AutoBuyMinerUpgrade(119);
  EXPECT_EQ(PD.MinersCollection[0].UpgradeLevel[0], 1);
  GM.MIMA->AutoBuyMinerUpgrade(1);
  EXPECT_EQ(PD.MinersCollection[0].UpgradeLevel[0], 17);
  EXPECT_EQ(PD.MinersCollection[1].UpgradeLevel[0], 0);
  // The upgrade bought by hand brought 1100 down to 1000. The 16 bought by themselves took
  // nothing.
  EXPECT_ABOUT(PD.CurrentMinerals[0], 1000);

  // The two tiles take turns: potatoes pay before the 30th ascension and sweet potatoes from then
  // on, however much of the other he has.
  ShopTile &forPotatoes = *GM.MIMA->Tiles[0], &forSweetPotatoes = *GM.MIMA->Tiles[1];
  PD.PotatoCurrentBD = PD.SweetDediradi = 1e80;
  EXPECT_FALSE(forSweetPotatoes.Buy());
  EXPECT_TRUE(forPotatoes.Buy());
  EXPECT_ABOUT(forPotatoes.Price(), 1.25e76);
  EXPECT_ABOUT(PD.MiningPowerBonuses, 1.02);
  PD.AscensionCount = 30;
  EXPECT_FALSE(forPotatoes.Buy());
  PD.SweetDediradi = 1;
  EXPECT_FALSE(forSweetPotatoes.Buy());
  // The price is shown with its decimals, since a rounded "1" would look affordable to someone who
  // has 1.
  EXPECT_EQ(forSweetPotatoes.PriceText(), "1.02") << "more than he has";
  PD.SweetDediradi = 2;
  EXPECT_TRUE(forSweetPotatoes.Buy());
}

TEST_F(TownTest, ALevelTakesMineralsABuilderAndTime) {
  PD.CurrentMinerals = {250, 99, 0, 0, 0};
  // One mineral is enough and the other is short by 1. Nothing may be taken in part.
  GM.TOMA->Buildings[0]->ClickBuild();
  EXPECT_EQ(PD.CurrentMinerals[0], 250);
  PD.CurrentMinerals.fill(1000);
  // Only building 0 begins: its price of 250 and 100 is taken once, and the one builder is then
  // busy when building 1 is clicked.
  for (const int id : {10, 0, 1}) GM.TOMA->Buildings[id]->ClickBuild();
  EXPECT_ABOUT(PD.CurrentMinerals[0], 750);
  EXPECT_ABOUT(PD.CurrentMinerals[1], 900);

  PD.ACUBuildingLevel = 24;
  PD.TownBuildFasterBonuses = 2;
  // Building twice as fast turns 3600 seconds into 1800, so 1799 are one too few.
  GM.TOMA->BuildTick(1799);
  EXPECT_EQ(PD.TownCollection[0].Level, 0);
  // The surplus is lost: a builder finishes one level and is free again, and the next has to be
  // ordered.
  GM.TOMA->BuildTick(1'000'000);
  EXPECT_EQ(PD.TownCollection[0].Level, 1);
  EXPECT_EQ(PD.CurrentBuilder, 1);
  EXPECT_EQ(PD.MinersCollection[1].Locked, 1);
  // The long number is 1.015 as a float, which the exact comparison needs.
  EXPECT_DOUBLE_EQ(GM.TOMA->Buildings[0]->TotalTimeNeeded(), 3600 * 1.25 * 1.0149999856948853);

  PD.TownCollection[9].Level = 26;
  EXPECT_ABOUT(GM.TOMA->Buildings[9]->GetCost(2),
               250 * 6.2 * 0.16 * Pow(1 + 2.5 * 0.9025, 26) * Pow(1.042, 11) * 1.6);
}

TEST_F(TownTest, AutoBuildPrefersLaterBuildingsAndDropsClosedOnes) {
  PD.SoulAutoBuildTown = 1;
  PD.AscensionCount = 30;
  PD.CurrentBuilder = 2;
  PD.CurrentMinerals.fill(1e6);
  // Building 0 is closed at 30 ascensions and loses its mark. Of the other three, 4 and 3 take
  // both builders and 2 has to wait.
  for (const int id : {0, 2, 3, 4}) GM.TOMA->Buildings[id]->HoldBuildingAutoBuild();
  for (int tick = 0; tick < 15; ++tick) GM.TOMA->BuildTick(1);
  for (const int id : {0, 2, 3, 4}) EXPECT_EQ(PD.TownCollection[id].InWork, id >= 3) << id;
  EXPECT_EQ(PD.TownAutoBuild[0], 0);
}

TEST_F(TownTest, RenownRaisesWhatBuildingsGive) {
  // The price of a rank rises up to 49 and drops at 50, from about 4.87 million to 590,000, before
  // it climbs again.
  for (const auto& [rank, required] : {std::pair{0, 50.0}, {49, 4.86843e6}, {50, 590'000}, {100, 3.6642e6}}) {
    PD.TownRenownRank = rank;
    EXPECT_NEAR(GM.TOMA->RenownExpRequired() / required, 1, 1e-3) << rank;
  }
  PD.TownRenownRank = 0;
  PD.TownRenownCurrent = 1e30;
  PD.TownCollection[10].Level = 2;
  Wait(1);
  GM.TOMA->RenownLevelUp();
  // Renown of 1e30 would pay for far more, so it is a limit that stops the rank here.
  EXPECT_EQ(PD.TownRenownRank, 50);
  Wait(1);
  EXPECT_ABOUT(GM.TOMA->GetBuildingBonus(10), PD.ExpeditionTokenBonuses) << "it counts at once";

  PD.TownRenownRank = 110;
  for (TownData& building : PD.TownCollection) building.Level = 2;
  for (const auto& [id, bonus] :
       {std::pair{0, 6.52 * 0.04}, {5, 4.26 * 4.26}, {9, 1}, {10, Pow(1.021104, 2)}, {11, Pow(1.1276, 2)}})
    EXPECT_ABOUT(GM.TOMA->GetBuildingBonus(id), bonus) << id;
}

// A record with empty lists is filled up with the full catalogues when it is taken over, and the
// added buildings stand at level 0.
TEST_F(TownTest, AnOlderSaveGetsItsCataloguesWithoutABonus) {
  PlayerData old = PD;
  old.TownCollection.clear();
  old.MinersCollection.clear();
  GM.ReplaceRecord(old);
  EXPECT_EQ(PD.TownCollection.size(), 17u);
  EXPECT_EQ(PD.MinersCollection[0].Locked, 1);
  EXPECT_EQ(GM.TOMA->GetBuildingBonus(7), 0);
}

TEST_F(TownTest, ADealIsDoneOnceAndRenewedByACharge) {
  GM.TRC->ClickTradeDeal(0);
  EXPECT_EQ(PD.ACUTradeDone, 0);
  BuildTradeCenter(4);
  EXPECT_THAT((std::array{PD.Deal[0].Locked, PD.Deal[1].Locked, PD.Deal[2].Locked}), ElementsAre(1, 1, 0));

  PD.Deal[0] = {.CostResourceID = TradeCenter::Gold,
                .CostValue = 30,
                .BoughtResourceID = TradeCenter::Souls,
                .BoughtValue = 280.5,
                .RenownGained = 55,
                .Locked = 1};
  const int souls = PD.TotalSoul;
  // With 29 the deal is 1 gold short, with the next 100 it is done, and the third click finds it
  // sealed. That leaves 29 + 200 - 30 = 199.
  for (const int gold : {29, 100, 100}) {
    PD.CurrentMinerals[3] += gold;
    GM.TRC->ClickTradeDeal(0);
  }
  EXPECT_ABOUT(PD.CurrentMinerals[3], 199);
  // Souls are whole, so 280.5 becomes 280. The 55 renown covers the 50 that the first rank costs.
  EXPECT_EQ(PD.TotalSoul, souls + 280);
  EXPECT_EQ(PD.TradeCenterSoulBoughtLimit, 1);
  EXPECT_EQ(PD.TownRenownRank, 1);

  // Without a charge the old deal stays as it is.
  GM.TRC->NewTrade();
  EXPECT_EQ(PD.Deal[0].Sealed, 1);
  GM.TOMA->BuildTick(1'000'000);
  EXPECT_EQ(PD.TradeCenterCurrentCharge, 1);
  const Window& way = *WindowNamed("Expedition");
  const int calls = way.badge(GM);
  PD.TradeCenterMaxCharge = 1;
  EXPECT_EQ(way.badge(GM), calls + 1) << "full charges are called out";
  PD.FirstTimeOutpost.fill(1);
  Playtest play(GM);
  play.Open("Expedition");
  for (const char* place : {"Town", "trade", "New Deals"}) play.Click(place);
  // The renewal has to fill an empty queue before it can take a deal from it.
  PD.DealQueue.clear();
  play.Click("yes");
  EXPECT_THAT((std::array{PD.Deal[0].Sealed, PD.Deal[0].Locked, PD.TradeCenterCurrentCharge}),
              ElementsAre(0, 1, 0));

  GM.RCM->CalculateCurrentReincarnationPoint();
  const LargeNumber points = PD.ReincarnationPointCurrentBD;
  PD.Deal[0] = {.CostResourceID = TradeCenter::ReincarnationPoints,
                .CostValue = 30,
                .BoughtResourceID = TradeCenter::ReincarnationPoints,
                .BoughtValue = 10,
                .Locked = 1};
  GM.TRC->ClickTradeDeal(0);
  GM.RCM->CalculateCurrentReincarnationPoint();
  // He pays 30 and receives 10. The loss has to survive the recalculation, which works the points
  // out again.
  EXPECT_EQ(ToInt(points - PD.ReincarnationPointCurrentBD), 20) << "also when they are counted anew";
}

TEST_F(TownTest, ThreeChargesADayAreSold) {
  PD.FreeSoul = 20'000;
  // Room for nine charges, so it is the daily count that stops the fourth purchase and not a full
  // store.
  PD.TradeCenterMaxCharge = 9;
  GM.SOM->SoulCalc();
  for (int tries = 0; tries < 4; ++tries) GM.TRC->BuyCharge();
  EXPECT_EQ(PD.TradeCenterCurrentCharge, 3);
  EXPECT_EQ(PD.SpentSoul, 7000);
}

TEST_F(TownTest, TheQueueTurnsOverByOneChainAndOffersWhatTheLevelAllows) {
  for (int chains = 0; chains < 3; ++chains) GM.TRC->FillDealQueue();
  Wait(5);
  ASSERT_EQ(PD.DealQueue.size(), 18u);
  const double second = PD.DealQueue[1].RenownGained;
  Wait(600);
  // The deal that stood second has moved to the front, which its renown shows.
  EXPECT_EQ(PD.DealQueue[0].RenownGained, second);

  PD.ReincarnationPointHighestBD = 1e6;
  // The last number counts the different resources seen on either side of the deals. Fries add
  // one, a higher level adds more, and at level 4 five soul deals take souls off the list, from 5
  // to 4.
  for (const auto& [level, soulDeals, protein, kinds] :
       {std::array{1, 0, 0, 2}, {1, 0, 1, 3}, {4, 0, 1, 5}, {4, 5, 1, 4}, {12, 0, 1, 10}}) {
    PD.FrenchFriesTotal = protein * 1e12;
    PD.TownCollection[Building::TradeCenter].Level = level;
    PD.TradeCenterSoulCostLimit = PD.TradeCenterSoulBoughtLimit = soulDeals;
    std::set<int> seen;
    // Deals are drawn at random, so there have to be many for each allowed resource to turn up.
    for (int deals = 0; deals < 300; ++deals) {
      GM.TRC->FillDealQueue();
      const TradeData& deal = PD.DealQueue.back();
      // The braces are a list of two values, so both the price and the goods are counted.
      seen.insert({deal.CostResourceID, deal.BoughtResourceID});
      if (deal.CostResourceID != TradeCenter::Souls) continue;
      EXPECT_EQ(deal.CostValue, 750);
      EXPECT_NE(deal.BoughtResourceID, TradeCenter::Souls);
    }
    EXPECT_EQ(std::ssize(seen), kinds) << level;
  }
}

TEST_F(TownTest, DealsAreWorthWhatOutpostsHoldAndSoulsBuyMore) {
  PD.TownCollection[Building::TradeCenter].Level = 5;
  PD.OutpostLevelBonuses = 46;
  const double gold = 4000 * Pow(0.16, 3) * 3.11746 * Pow(1.055, 51) * 1.01 * 0.5;
  const auto between = [](double low, double high) {
    return testing::AllOf(testing::Ge(low), testing::Le(high));
  };
  for (int deals = 0; deals < 500; ++deals) {
    GM.TRC->FillDealQueue();
    const TradeData& deal = PD.DealQueue.back();
    // Paying with souls buys 1.7 times as much, which is divided out so that one range fits all
    // deals.
    const double premium = deal.CostResourceID == TradeCenter::Souls ? 1.7 : 1;
    if (deal.CostResourceID == TradeCenter::Gold)
      ASSERT_THAT(ToDouble(deal.CostValue / gold), between(0.749, 1.001));
    if (deal.BoughtResourceID == TradeCenter::Gold)
      ASSERT_THAT(ToDouble(deal.BoughtValue / gold / premium), between(1.049, 1.301));
    if (deal.BoughtResourceID == TradeCenter::Souls) EXPECT_ABOUT(deal.BoughtValue, 280);
  }
}

TEST_F(TownTest, AFindIsToldAndCanBeGivenUp) {
  PD.FirstTimeOutpost.fill(1);
  Playtest play(GM);
  GM.OTPM->OutpostRoll(0, 1);
  play.Wait(0.5);
  play.Click("outpostNotice");
  // A click on the notice also puts it away.
  EXPECT_FALSE(play.Shows("outpostNotice"));
  play.Open("Expedition");
  for (const char* place : {"Outposts", "outpost#2", "Abandon", "yes"}) play.Click(place);
  ASSERT_EQ(outposts.size(), 1u);
  EXPECT_EQ(outposts[0].ID, 0);
}

TEST_F(TownTest, ATranscendenceKeepsAShareOfTheTown) {
  Assign(0, 1);
  BuildTradeCenter(12);
  PD.CurrentMinerals.fill(1e6);
  GM.TOMA->Buildings[0]->ClickBuild();
  GM.OTPM->Transcend();
  // Set between the two calls because the miners are opened by the levels in the record: at 80 the
  // third is open and the fourth isn't.
  PD.ACUBuildingLevel = 80;
  GM.MIMA->Transcend(1.5);
  EXPECT_THAT((std::array{PD.MinersCollection[2].Locked, PD.MinersCollection[3].Locked}), ElementsAre(1, 0));
  GM.TOMA->Transcend(0.1);
  // Work in progress ends for both, the miner's and the builder's, and the builder is given back.
  EXPECT_EQ(PD.MinersCollection[0].InOutpost + PD.TownCollection[0].InWork, 0);
  EXPECT_EQ(PD.CurrentBuilder, 1);
  EXPECT_ABOUT(PD.TotalMinerals[4], 1500);
  GM.TOMA->BuildTick(1);
  // A tenth of level 12 is 1.2, which opens the first deal but not the second.
  EXPECT_THAT((std::array{PD.Deal[0].Locked, PD.Deal[1].Locked}), ElementsAre(1, 0));
}

TEST_F(TownTest, TheTourLeadsFromTheFirstOutpostToTheFirstBuilding) {
  PD.CurrentMinerals.fill(1000);
  Playtest play(GM);
  play.Open("Expedition");
  for (const char* place :
       {"Outposts", "outpost", "miner1", "Assign", "Miners", "miner1", "Town", "OK", "building0", "build"}) {
    play.Click(place);
    play.Wait(0.2);
  }
  EXPECT_EQ(GM.OTPM->TourStep(), OutpostMain::TourOver);
  EXPECT_EQ(outposts[0].MinerAssignedID, 1);
  EXPECT_EQ(PD.TownCollection[0].InWork, 1);

  for (const char* place : {"Outposts", "outpost", "Dismiss"}) play.Click(place);
  EXPECT_EQ(outposts[0].MinerAssignedID, 0);
  for (const char* place : {"miner1", "mine"}) play.Click(place);
  EXPECT_EQ(outposts[0].MinerAssignedID, 1);
  for (const char* place : {"Dismiss", "miner1"}) play.Click(place);
  // The second click of a double click mustn't reach the "Dismiss" that follows an assignment.
  play.DoubleClick("Assign");
  EXPECT_EQ(outposts[0].MinerAssignedID, 1) << "and isn't dismissed at once";
}

TEST_F(TownTest, WhoTurnsBackOnTheTourTakesItsStepsAgain) {
  Playtest play(GM);
  play.Open("Expedition");
  // Goes through the places with a pause after each, so that the window can follow, and tells
  // which step the tour then asks for.
  const auto stepAfter = [&](std::initializer_list<const char*> places) {
    for (const char* place : places) {
      play.Click(place);
      play.Wait(0.2);
    }
    return GM.OTPM->TourStep();
  };
  EXPECT_EQ(stepAfter({"Outposts", "Miners", "Town"}), OutpostMain::VisitOutpost);
  EXPECT_EQ(stepAfter({"outpost", "miner1", "Assign", "Miners", "miner1"}), OutpostMain::OpenTown);
  EXPECT_EQ(stepAfter({"Miners", "Town"}), OutpostMain::ShowMiner);
  EXPECT_EQ(stepAfter({"Places", "Outposts"}), OutpostMain::VisitOutpost);
  // Being led to the outpost again doesn't hand out a second one.
  EXPECT_EQ(outposts.size(), 1u);
}

}  // namespace
