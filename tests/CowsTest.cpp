/*
 * Checks the cow economy by setting game fields, making a call or running some frames, and
 * comparing the outcome with worked numbers. Worms buy cows, cows give milk and residue, milk in a
 * boost drives brewing, calcium and fermenting, and residue pays for shop levels. The fixture is
 * itself the game and is built anew for each test, so tests share no progress. Within a test the
 * order counts, because later steps start from the balances that earlier ones left.
 */
#include <gmock/gmock.h>

#include "CowFactoryMain.h"
#include "CowFactoryShop.h"
#include "MilkBoosts.h"
#include "NewGame.h"
#include "Playtest.h"
#include "WormsBreedingMain.h"

namespace {

struct CowsTest : testing::Test, NewGame {
  CowsTest() {
    Wait(0.5);
    PD.CowFactoryUnlock = 1;
    // With the five multipliers at 1 the yields below are plain counts: a boost stage that works
    // for 100 must give 100, with no bonus to divide out.
    PD.MilkBonusesBD = PD.ResidueBonusesBD = PD.BrewingExpBonusesBD = PD.CalciumBonusesBD =
        PD.FermentingBonusesBD = 1;
  }

  ShopTile& Tile(const QString& title, int page = 0) {
    for (ShopTile* tile : shop.Pages[page]->Tiles)
      if (tile->Title() == title) return *tile;
    // A title that isn't on the page throws, and the test fails with that title as its message, so
    // callers use the reference without a check.
    throw std::runtime_error(title.toStdString());
  }

  CowFactoryMain& dairy = *GM.COFM;
  CowFactoryShop& shop = *GM.COFS;
};

TEST_F(CowsTest, Prices) {
  int cows = 0;
  for (const int price : {100, 400, 1200, 3200, 8000, 12'068}) EXPECT_EQ(dairy.GetCowCost(cows++), price);
  PD.Challenge7Done = 1;
  PD.ReduceCowPriceLevel = 2;
  EXPECT_EQ(dairy.GetCowCost(1), 162);

  PD.AscensionCount = 10;
  // A purchase 0.4 worms short still goes through, and the balance must end at 0, not at -0.4. In
  // this state it brings five cows, not one.
  PD.CurrentWormBD = ToDouble(dairy.GetCowCost(0)) - 0.4;
  EXPECT_TRUE(dairy.BuyACow());
  EXPECT_EQ(PD.CurrentWormBD, 0);
  EXPECT_EQ(PD.CurrentCowDouble, 5);
  PD.ASCBuyCowNoWorms = 1;
  EXPECT_FALSE(dairy.BuyACow()) << "free, but the worms must be there";
}

TEST_F(CowsTest, BuyingAllThatTheWormsPayFor) {
  // From 3300 worms the first three cows cost 100 + 400 + 1200 = 1700, which leaves 1600, too
  // little for the fourth at 3200. In the last two rows nothing is taken, so each price is held
  // against the full 3300: 3200 passes, 8000 doesn't, hence four cows. With ASCWormNoReset set,
  // buying stops after 100 + 400, although 2800 would still cover the third.
  const struct {
    int noReset, free;
    bool ascend;
    double cows, worms;
  } cases[] = {{0, 0, false, 3, 1600}, {1, 0, false, 2, 2800}, {0, 1, false, 4, 3300}, {0, 0, true, 4, 3300}};
  for (const auto& row : cases) {
    PD.TotalCowDouble = PD.CurrentCowDouble = 0;
    PD.CurrentWormBD = 3300;
    PD.ASCWormNoReset = row.noReset, PD.ASCBuyCowNoWorms = row.free;
    dairy.ReincarnationBuyACow(row.ascend);
    EXPECT_EQ(PD.CurrentCowDouble, row.cows);
    EXPECT_NEAR(ToDouble(PD.CurrentWormBD), row.worms, 1e-6);
  }
}

TEST_F(CowsTest, ACallMilksOneBatchAndKeepsTheRest) {
  PD.CurrentCowDouble = 2;
  PD.MilkTimer = 3;
  // The call credits the finished rounds and leaves the unfinished rest in the timer, here 70.
  dairy.MilkCreation(5000);
  EXPECT_EQ(PD.CurrentMilkBD, 20);
  EXPECT_NEAR(PD.CurrentMilkTimer, 70, 1e-9);

  PD.ASCMilkActiveInAll = 1;
  PD.AscensionBestArea = 25;
  PD.CurrentResidueCounter = 190;
  dairy.MilkCreation(500'000);
  EXPECT_EQ(PD.TotalMilkBD, 220);
  EXPECT_EQ(PD.TotalResidueBD, 10);
  EXPECT_EQ(PD.CurrentResidueCounter, 90);
  EXPECT_EQ(PD.BoostClassExpMilkBD, 220);
  EXPECT_EQ(PD.BoostPerkMilkBD, 0);
}

TEST_F(CowsTest, EveryStageBeginsAtItsThresholdWithARateOfOne) {
  const double thresholds[][3] = {{25'000, 250, 1e11}, {1e5, 250, 1e11},  {1e6, 250, 1e12},  {1e7, 500, 1e12},
                                  {1e11, 500, 1e13},   {1e25, 100, 1e30}, {1e70, 100, 1e100}};
  PD.TotalMilkBD = 1e99;
  for (int row = 0; row < 7; ++row) {
    SCOPED_TRACE(row);
    const BoostPair& pair = BoostPairs()[row];
    const auto [milk, level, calcium] = thresholds[row];
    const auto& [first, second] = pair.boosts;
    // The first boost stands exactly on its threshold, the second 1% or one level below its own,
    // so a comparison with > in place of >= or a shifted threshold shows at once.
    PD.*first.milk = milk, PD.*second.milk = milk * 0.99;
    PD.*first.brewingLevel = level, PD.*second.brewingLevel = level - 1;
    pair.Work(GM, 100);
    EXPECT_NEAR(ToDouble(PD.*first.brewingExp), 100, 1e-3);
    EXPECT_EQ(PD.*first.calcium, 100);
    EXPECT_EQ(PD.*second.brewingExp + PD.*second.calcium + PD.*pair.fermenting.exp, 0);

    // At level 0 brewing adds no calcium, so fermenting is measured with the calcium exactly at
    // its threshold.
    PD.*first.brewingLevel = 0;
    PD.*first.calcium = calcium;
    pair.Work(GM, 100);
    EXPECT_NEAR(ToDouble(PD.*pair.fermenting.exp), 100, 1e-6);
  }
}

TEST_F(CowsTest, WhatRaisedPotatoesExpiresWithThem) {
  PD.AscensionCount = 30;
  EXPECT_EQ(dairy.Station(BoostPairs()[1].boosts[0], DairyStation::Milk)->BonusText(), "Expired");
  EXPECT_NE(dairy.Station(BoostPairs()[2].boosts[0], DairyStation::Milk)->BonusText(), "Expired") << "skulls";
  EXPECT_EQ(GM.WBM->Confections[4]->BonusText(), "Expired");
}

TEST_F(CowsTest, TheBoostsWorkOverFourFrames) {
  PD.Delta100ms = 0;
  PD.BrewingAtkLevel = PD.BrewingPerkLevel = PD.BrewingWormsQtyLevel = PD.BrewingPetDmgLevel = 500;
  const auto working = [&] {
    return (PD.BoostAtkCalciumBD > 0) + (PD.BoostPerkCalciumBD > 0) + (PD.BoostWormsQtyCalciumBD > 0) +
           (PD.BoostPetDmgCalciumBD > 0);
  };
  // The long step makes the work due, yet it serves just one boost. Each of the tiny frames after
  // it must serve one more, which spreads the load over four frames.
  GM.Advance(1.f);
  for (int frame = 1; frame <= 4; ++frame) {
    EXPECT_EQ(working(), frame);
    GM.Advance(0.001f);
  }
}

TEST_F(CowsTest, ShopPricesAndWhatAPurchaseSetsOff) {
  PD.AscensionCount = 35;
  PD.TotalResidueBD = 1e12;
  const struct {
    const char* title;
    int page, level;
    double price;
  } cases[] = {{"Attack", 1, 1, 11},
               {"Attack", 1, 10, 17},
               {"Fries", 0, 10, 18'112},
               {"Area Restart", 0, 3, 8e6},
               {"Residue Bonus", 0, 9, 149'012},
               {"Guaranteed Outpost", 0, 2, 1e45}};
  for (const auto& row : cases) {
    ShopTile& tile = Tile(row.title, row.page);
    tile.item.level.write(row.level);
    // Compared as a ratio, since the prices run from 11 to 1e45 and no absolute tolerance would
    // fit them both.
    EXPECT_NEAR(ToDouble(tile.Price()) / row.price, 1, 1e-12) << row.title;
  }
  EXPECT_EQ(shop.Pages[0]->Tiles.size(), 28);
  EXPECT_EQ(shop.Pages[1]->Tiles.size(), 20);

  PD.CurrentResidueBD = 1e50;
  PD.NextDecentOutpostPity = 5;
  const int before = PD.SlotAir;
  EXPECT_TRUE(Tile("Guaranteed Outpost").Buy() && Tile("Slot 'Air'").Buy());
  EXPECT_EQ(PD.NextDecentOutpostPity, 4);
  EXPECT_EQ(PD.SlotAir, before + 1);
  PD.ASCResidueTakeAway = 1;
  EXPECT_FALSE(Tile("Attack", 1).Buy());
}

TEST_F(CowsTest, TheReincarnationDiscountBeginsAboveAHundredResidue) {
  ShopTile& tile = Tile(Text("CowFactoryShop.ReincExpReducTitle"));
  // The first entry spells out std::pair and so fixes the element type for the plain braces after
  // it. At exactly 100 residue there is still no discount.
  for (const auto& [residue, shown] :
       {std::pair{0.0, "0.0%"}, {100, "0.0%"}, {1000, "51.0%"}, {1e9, "99.0%"}}) {
    PD.TotalResidueBD = residue;
    EXPECT_EQ(tile.Bonus(), shown) << residue;
  }
}

TEST_F(CowsTest, EndlessLevelsComeBackForFreeAfterAnAscension) {
  // Three levels per ascension go into both bonuses before the reset. Nine ascensions leave no
  // record, ten leave 30, and the sixteenth, worth 48, is passed as not counted, so the record
  // stays at 30.
  const auto ascend = [&](int count, bool counted) {
    PD.CowShopAttackBonus = PD.CowShopPotatoBonus = count * 3;
    PD.AscensionCount = count;
    dairy.Ascend();
    shop.Ascend(counted);
  };
  ascend(9, true);
  EXPECT_EQ(PD.CowShopHighestAttackBonus, 0);
  ascend(10, true);
  ascend(16, false);
  EXPECT_EQ(PD.CowShopHighestAttackBonus, 30);
  EXPECT_EQ(PD.ResidueCounter, 16);

  // Catching up earns one residue, so the total stops at 499, just under what the potato bonus
  // asks for. Attack gets its levels back from 0, first to 20 and then to the recorded 30.
  PD.TotalResidueBD = 498;
  PD.CurrentResidueCounter = 15;
  GM.phase = Phase::CatchingUp;
  dairy.MilkCreation(1500);
  GM.phase = Phase::Playing;
  Wait(0.2);
  EXPECT_EQ(PD.CowShopAttackBonus, 20) << "twenty rounds while away, and no repeat";
  shop.TryToBuyMaxUpgradeFree();
  Wait(1);
  EXPECT_EQ(PD.CowShopAttackBonus, 30);
  EXPECT_EQ(PD.CowShopPotatoBonus, 0) << "it asks for 500 residue";
  // The one residue earned is still there, so the returned levels cost nothing.
  EXPECT_EQ(PD.CurrentResidueBD, 1);

  PD.CowShopFries = PD.CowShopProtein = 7;
  shop.Transcend();
  EXPECT_EQ(PD.CowShopFries, 7);
  EXPECT_EQ(PD.CowShopProtein + PD.CowShopHighestAttackBonus, 0);
}

TEST_F(CowsTest, APlayerBuysACowPoursMilkAndShops) {
  PD.CurrentWormBD = 150;
  PD.CurrentMilkBD = PD.TotalMilkBD = 12;
  PD.CowInputBD = 8;
  PD.CurrentResidueBD = 1e6;
  Playtest play(GM);
  play.Open("CowFactory");
  play.Click("buy a cow");
  EXPECT_EQ(PD.CurrentCowDouble, 1);

  const LargeNumber health = PD.PlayerMaxHPBD;
  play.Click("icon/health");
  play.Click("add milk");
  EXPECT_TRUE(play.Shows("12.50%"));
  EXPECT_NEAR(ToDouble(PD.PlayerMaxHPBD / health), 1.125, 0.01);
  // With an input of 8 and 12 milk in hand, the first click pours 8 and the second the remaining
  // 4. Taking 8 back leaves 4 in the boost and 8 in hand.
  play.Click("add milk");
  play.Click("remove milk");
  EXPECT_EQ(PD.BoostHPMilkBD, 4);
  EXPECT_EQ(PD.CurrentMilkBD, 8);

  play.Click("Shop");
  play.Click("icon/whack-point");
  play.Hold("Cost", 4);
  EXPECT_EQ(PD.CowShopWhackScore, 25);

  PD.ASCResidueTakeAway = 1;
  play.Click("page1");
  play.Click("icon/health");
  EXPECT_FALSE(play.Shows("buy"));
  EXPECT_TRUE(play.Shows("Cost")) << "what rises by itself still has its price";
}

}  // namespace
