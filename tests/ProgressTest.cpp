#include <gmock/gmock.h>

#include "CellTexts.h"
#include "Durations.h"
#include "NewGame.h"

namespace {

class ProgressTest : public testing::Test, protected NewGame {
 protected:
  void ReachStage(int area, int stage, int difficulty = 1) {
    PD.CurrentArea = area;
    PD.CurrentStage = stage;
    PD.CurrentDifficulty = difficulty;
    GM.BPT->CurrentProgression();
  }

  void Reach(std::initializer_list<int> areas) {
    for (const int area : areas) PD.AreaEasyProgress[area] = 50;
  }

  ShopCard& Row(int page, int row) { return *GM.BUM->Pages[page]->Cards[row]; }
};

// The potato shop

TEST_F(ProgressTest, UpgradePrices) {
  const LargeNumber first[] = {100,  100,  500,  1000, 2500, 25'000, 1e6,  1e6,  2e9, 2.5e11,
                               1e14, 1e17, 1e21, 1e40, 1e27, 1e30,   1e35, 1e40, 1e46};
  for (int upgrade = 0; upgrade < 19; ++upgrade)
    EXPECT_EQ(GM.BUM->GetCost(upgrade, 0), first[upgrade]) << upgrade;
  const double attack[] = {100, 111, 122, 134, 146, 158, 170, 183, 196, 209};
  for (int level = 0; level < 10; ++level) EXPECT_EQ(GM.BUM->GetCost(0, level), attack[level]);

  PD.TownCollection.resize(1);
  PD.TownCollection[0].Level = 10;
  EXPECT_EQ(GM.BUM->GetCost(0, 0), 64);
  PD.TownCollection.clear();
  PD.UpgradePriceReductionLevel = 3;
  PD.Challenge3Done = 1;
  EXPECT_EQ(GM.BUM->GetCost(0, 0), 9);
  EXPECT_EQ(GM.BUM->GetCost(2, 0), 375);
}

TEST_F(ProgressTest, BuyingInBulk) {
  enum { One, Ten, Hundred, Max };
  struct Case {
    int quantity;
    double stock;
    int count;
    double price, levels, left;
  };
  const Case cases[] = {
      {One, 100, 1, 100, 1, 0},     {One, 99, 1, 100, 0, 99},       {Ten, 333, 10, 1529, 0, 333},
      {Ten, 1530, 10, 1529, 10, 1}, {Max, 99, 1, 100, 0, 99},       {Max, 333, 3, 333, 3, 0},
      {Max, 332, 2, 211, 2, 121},   {Max, 332.9, 2, 211, 2, 121.9}, {One, 99.6, 1, 100, 1, 0},
  };
  for (const Case& purchase : cases) {
    SCOPED_TRACE(testing::Message() << "quantity " << purchase.quantity << ", stock " << purchase.stock);
    PD.BattleUpgradeAttackLevel = 0;
    PD.PotatoCurrentBD = purchase.stock;
    GM.BUM->ClickQuantity(purchase.quantity);
    EXPECT_EQ(GM.BUM->Prepared(0).count, purchase.count);
    EXPECT_EQ(GM.BUM->Prepared(0).price, purchase.price);
    GM.BUM->Buy(0);
    EXPECT_EQ(PD.BattleUpgradeAttackLevel, purchase.levels);
    EXPECT_NEAR(ToDouble(PD.PotatoCurrentBD), purchase.left, 1e-9);
  }

  PD.PotatoCurrentBD = 1e6;
  GM.BUM->Buy(1);
  EXPECT_EQ(PD.BattleUpgradeHPLevel, 0) << "it is locked";

  // A great stock is counted in slices, and what comes in meanwhile counts, too.
  PD.PotatoCurrentBD = {1, 300};
  GM.BUM->ClickQuantity(Max);
  const int firstSlice = GM.BUM->Prepared(0).count;
  GM.OCF->Open("BattleUpgrade");
  Wait(1);
  const int all = GM.BUM->Prepared(0).count;
  EXPECT_GT(all, firstSlice);
  PD.PotatoCurrentBD = {1, 310};
  Wait(1.5);
  EXPECT_GT(GM.BUM->Prepared(0).count, all);
}

TEST_F(ProgressTest, UpgradesBoughtByThemselves) {
  const auto bought = [this](int units) {
    PD.BattleUpgradeAttackLevel = 0;
    GM.BUM->AutoBuyCheapest(units);
    return PD.BattleUpgradeAttackLevel;
  };
  PD.PotatoCurrentBD = 1e9;
  PD.BAUAttackAuto = 1;
  EXPECT_EQ(bought(1000), 0);
  PD.AutoUpgradeLevel = 1;
  EXPECT_EQ(bought(49), 0);
  EXPECT_EQ(bought(1), 1);
  PD.CowShopAutoUpgradeQty = 1;
  EXPECT_EQ(bought(50), 2);
  EXPECT_EQ(bought(5000), 100);
  EXPECT_EQ(bought(0), 100);
  PD.PotatoCurrentBD = 0;
  EXPECT_EQ(bought(5000), 0);
  PD.PotatoCurrentBD = 1e9;
  EXPECT_EQ(bought(0), 0) << "nothing is made up for later";

  PD.PotatoCurrentBD = std::nan("");
  EXPECT_EQ(bought(0), 0);

  PD.PotatoCurrentBD = {1, 100};
  PD.BAUWormQtyBonusAuto = 1;
  Reach({26});
  bought(50);
  EXPECT_EQ(PD.BattleWormQtyBonusLevel, 0);
  PD.AscensionCount = 1;
  bought(50);
  EXPECT_GT(PD.BattleWormQtyBonusLevel, 0);
  PD.AscensionCount = 30;
  EXPECT_EQ(bought(1000), 0);
}

TEST_F(ProgressTest, OneButtonMarksAPageOrUnmarksItWhenAllAreMarked) {
  PD.AutoUpgradeLevel = 1;
  PD.BAUAttackAuto = 1;
  for (const bool marked : {true, false, true}) {
    GM.BUM->AllAutoOnOff();
    for (const ShopCard* card : GM.BUM->Pages[0]->Cards) EXPECT_EQ(card->Auto(), marked);
  }
}

TEST_F(ProgressTest, FreeUpgrades) {
  PD.AutoUpgradeLevel = PD.ASCPotatoUp = 1;
  PD.PotatoCurrentBD = 170;
  Reach({1, 2});
  GM.BUM->AutoBuyCheapest(450);
  Wait(0.1);
  EXPECT_EQ(PD.BattleUpgradeAttackLevel, 0);
  GM.BUM->AutoBuyCheapest(100);
  Wait(0.1);
  // Each level whose own price the stock covers, and no potato less.
  EXPECT_EQ(PD.BattleUpgradeAttackLevel, 7);
  EXPECT_EQ(PD.BattleUpgradeHPLevel, 7);
  EXPECT_EQ(PD.BattleUpgradePotatoLevel, 0);
  EXPECT_EQ(PD.PotatoCurrentBD, 170);
  Row(0, 0).ClickAuto();
  Row(0, 0).ClickAuto();
  EXPECT_TRUE(Row(0, 0).Auto() && Row(2, 4).Auto());

  PD.PotatoCurrentBD = 1e9;
  GM.BUM->AutoBuyCheapest(500);
  GM.BUM->StopAutoBuy();
  GM.BUM->ResetUpgrade();
  Wait(0.1);
  EXPECT_EQ(PD.BattleUpgradeAttackLevel, 0);
}

TEST_F(ProgressTest, EveryCardHasASwitchOfItsOwn) {
  PD.AutoUpgradeLevel = PD.AutoDeathPerkLevel = 1;
  for (const CardShop* shop : std::initializer_list<const CardShop*>{GM.BUM, GM.BDU}) {
    QList<ShopCard*> cards;
    for (const CardPage* page : shop->Pages) cards << page->Cards;
    for (ShopCard* card : cards) card->ClickAuto();
    for (const ShopCard* card : cards) EXPECT_TRUE(card->Auto()) << qPrintable(card->Title());
  }
}

TEST_F(ProgressTest, UpgradesComeIntoSightOneByOne) {
  const auto inSight = [this](int page) {
    QStringList rows;
    for (const ShopCard* row : GM.BUM->Pages[page]->Cards)
      if (row->InSight()) rows << row->Requirement();
    return rows;
  };
  EXPECT_EQ(inSight(0), QStringList({"", "Reach 1-1-5"}));
  EXPECT_TRUE(GM.BUM->Pages[1]->Locked());
  EXPECT_FALSE(GM.BUM->Pages[2]->InSight());
  GM.BUM->OpenPage(1);
  EXPECT_EQ(GM.BUM->Page(), 0);

  PD.AreaEasyProgress[1] = 5;
  EXPECT_EQ(inSight(0), QStringList({"", "", "Reach 1-1-25"}));
  GM.BUM->ResetAllCost();
  EXPECT_EQ(Row(0, 0).Effect(), "0.00% → 2.00%");

  Reach({26});
  EXPECT_EQ(inSight(2), QStringList("Reach\nAscension #1"));
  PD.AscensionCount = 1;
  EXPECT_EQ(inSight(2), QStringList({"", "Reach\nAscension #2"}));
  PD.AscensionCount = 2;
  EXPECT_EQ(inSight(2), QStringList({"", "Reach 4-1-50"}));
}

// Progress

TEST_F(ProgressTest, AHarderDifficultyCountsForTheEasierOnes) {
  ReachStage(12, 150, 3);
  EXPECT_EQ(PD.AreaHardProgress[12], 150);
  EXPECT_EQ(PD.AreaMediumProgress[12], 150);
  EXPECT_EQ(PD.AreaEasyProgress[12], 100);
  EXPECT_EQ(PD.AreaEndlessProgress[12], 0);
  ReachStage(12, 40);
  EXPECT_EQ(PD.AreaEasyProgress[12], 100);
  ReachStage(13, 49);
  EXPECT_EQ(PD.BestProgress, 199);
  ReachStage(11, 50);
  EXPECT_EQ(PD.BestArea, 12);
}

TEST_F(ProgressTest, WhatAreasOpen) {
  PD.PoopBonusesBD = 1.25;
  ReachStage(4, 49);
  EXPECT_EQ(PD.TotalWormBD, 0);
  ReachStage(4, 50);
  ReachStage(4, 51);
  EXPECT_EQ(PD.TotalWormBD, 5);
  EXPECT_EQ(PD.CurrentWormPoopBD, 125);

  ReachStage(14, 50);
  ReachStage(14, 51);
  EXPECT_EQ(PD.CurrentCowDouble, 1);

  struct Case {
    int area, ascensions;
    int32_t PlayerData::*opened;
    bool opens;
  };
  const Case cases[] = {
      {17, 0, &PlayerData::MediumUnlocked, true},   {30, 1, &PlayerData::Challenge9Unlock, false},
      {30, 6, &PlayerData::Challenge9Unlock, true}, {30, 6, &PlayerData::HardUnlocked, false},
      {30, 7, &PlayerData::HardUnlocked, true},     {35, 5, &PlayerData::Challenge10Unlock, true},
  };
  for (const Case& opening : cases) {
    PD.*opening.opened = 0;
    PD.AscensionCount = opening.ascensions;
    ReachStage(opening.area, 49);
    EXPECT_EQ(PD.*opening.opened, 0);
    ReachStage(opening.area, 50);
    EXPECT_EQ(PD.*opening.opened, opening.opens) << opening.area << " with " << opening.ascensions;
  }
}

TEST_F(ProgressTest, ChallengeRewardsGrowHalfWayThroughAnArea) {
  PD.CurrentChallenge = 105;
  ReachStage(30, 25);
  EXPECT_EQ(PD.PathLarvaResidueBonus, 21);
  EXPECT_EQ(PD.PathDropItemRatingBonus, 0);
  PD.CurrentChallenge = 0;
  PD.AscensionCount = 3;
  PD.ChallengePath5to10Unlock = 1;
  ReachStage(30, 24);
  EXPECT_EQ(PD.PathDropItemRatingBonus, 0);
  ReachStage(30, 25);
  EXPECT_EQ(PD.PathDropItemRatingBonus, 12);
  EXPECT_EQ(PD.PathMilkBrewingBonus, 12);

  PD.CurrentChallenge = 103;
  PD.ChallengeStartingArea = 40;
  ReachStage(30, 25);
  EXPECT_EQ(PD.ChallengeStartingArea, 40);
  EXPECT_EQ(PD.ChallengeMediumArea, 30);
  EXPECT_EQ(PD.ChallengeHardArea, 30);
  EXPECT_EQ(PD.ChallengeEternalArea, 1);
}

TEST_F(ProgressTest, AStrongFarmerNeedsNoLaborChallenge) {
  PD.SoulAutoLaborChallenge = 1;
  PD.CurrentArea = 3;
  GM.BPT->TryToAutoLabor();
  EXPECT_EQ(PD.ChallengeStartingArea, 1);
  PD.Class2Talent1 = 1'000'000;
  PD.PlayerFinalCritChanceBD = 1e12;
  for (int call = 0; call < 5; ++call) GM.BPT->TryToAutoLabor();
  EXPECT_EQ(PD.ChallengeStartingArea, 3);
  EXPECT_EQ(PD.ChallengeMediumArea, 1);

  PD.CurrentArea = PD.AreaSelected = OfflineMobStats::Portal;
  PD.portalActive = true;
  GM.BTM->GoTo(3, 1);
  EXPECT_EQ(PD.ChallengeStartingArea, 3) << "the portal is no area";
}

// The map

TEST_F(ProgressTest, PlacesOnTheMap) {
  const auto area = [this](int area) { return GM.BTM->Worlds[(area - 1) / 9]->Areas[(area - 1) % 9]; };
  Reach({1, 2, 3});
  EXPECT_FALSE(area(3)->Locked());
  EXPECT_FALSE(area(4)->Locked());
  EXPECT_TRUE(area(5)->Locked() && !area(5)->FarOff());
  EXPECT_TRUE(area(6)->Locked() && area(6)->FarOff());
  EXPECT_TRUE(GM.BTM->Worlds[1]->Locked() && GM.BTM->Worlds[1]->InSight());
  EXPECT_FALSE(GM.BTM->Worlds[2]->InSight());
  GM.BTM->Opened();
  area(5)->Click();
  EXPECT_EQ(GM.NTM->Notice(), "Beat 1-4-50");
  EXPECT_EQ(PD.AreaPreSelected, 1);
  area(4)->Click();
  EXPECT_EQ(GM.BTM->Area(), "Area 1-4");

  Reach({4, 5, 6, 7, 8, 9});
  EXPECT_FALSE(GM.BTM->Worlds[1]->Locked());
  EXPECT_EQ(GM.BTM->Worlds[2]->Requirement(), "Beat 2-9-50");
}

TEST_F(ProgressTest, WhatAnAreaOffers) {
  const auto details = [this](int area, int difficulty, int ascensions) {
    PD.AscensionCount = ascensions;
    GM.BTM->ClickArea(area);
    GM.BTM->ClickDifficulty(difficulty);
    QStringList values;
    for (const FactRow& detail : GM.BTM->Details()) values << detail.value;
    return values;
  };
  EXPECT_EQ(details(1, 1, 0), QStringList({"50", "1"}));
  EXPECT_EQ(details(54, 1, 0), QStringList({"2.60M", "19"}));
  EXPECT_EQ(details(55, 1, 0), QStringList({"10.0M", "19"}));
  EXPECT_EQ(details(1, 1, 40), QStringList({"25", "0"}));
  EXPECT_EQ(details(81, 4, 40), QStringList({"270B", "26", "x1"}));
  PD.AreaEndlessProgress[81] = 325;
  EXPECT_EQ(details(81, 4, 40), QStringList({"2.16T", "26", "x4"}));
  PD.WormDropInMediumLevel = 1;
  EXPECT_EQ(details(17, 3, 0), QStringList({"35,000", "6", "x6"}));

  const auto offered = [this](int challenge) {
    PD.CurrentChallenge = challenge;
    int count = 0;
    for (const MapDifficulty* difficulty : GM.BTM->Difficulties) count += difficulty->Offered();
    return count;
  };
  EXPECT_EQ(offered(102), 1);
  EXPECT_EQ(offered(104), 4);
}

TEST_F(ProgressTest, EnteringAnArea) {
  Wait(1);
  PD.CurrentStage = 20;
  GM.BSUI->PotatoEarned = 100;
  PD.MediumUnlocked = 1;
  GM.BTM->ClickArea(3);
  GM.BTM->Difficulties[1]->Click();
  GM.BTM->ClickEnterArea();
  EXPECT_EQ(PD.CurrentArea, 3);
  EXPECT_EQ(PD.CurrentDifficulty, 2);
  EXPECT_EQ(PD.StageKillRequired, 10);
  EXPECT_GT(PD.PerkCurrentBD, 0);

  // Who comes out of the portal has earned no skulls.
  PD.portalActive = true;
  PD.CurrentStage = 20;
  const LargeNumber skulls = PD.PerkCurrentBD;
  GM.BTM->Opened();
  GM.BTM->ClickEnterArea();
  EXPECT_FALSE(PD.portalActive);
  EXPECT_EQ(PD.PerkCurrentBD, skulls);

  // He goes on by himself, and the player goes on reading the map.
  PD.TutorialDisplay = 1;
  PD.BestProgress = 100;
  GM.OCF->Open("BattleMap");
  GM.BTM->ClickArea(7);
  GM.BTM->GoTo(4, 1);
  EXPECT_EQ(PD.StageKillRequired, 10);
  EXPECT_EQ(GM.BTM->Area(), "Area 1-7");
  EXPECT_TRUE(GM.OCF->IsOpen("BattleMap"));
}

// The statistics

TEST_F(ProgressTest, Durations) {
  const std::pair<double, const char*> cases[] = {
      {-1, "--:--"},           {3725, "01:02:05"}, {90'061, "01 Day 01:01:01"}, {172'800, "02 Days 00:00:00"},
      {9'000'000, "99+ Days"}, {NAN, "--:--"},
  };
  for (const auto& [seconds, text] : cases) EXPECT_EQ(Form::DaysInColumn(seconds), text);
}

TEST_F(ProgressTest, TheNewestRunComesFirst) {
  BattleStats run;
  run.Area = 10;
  run.Dif = 2;
  run.PotatoEarnedBD = 5000;
  run.SkullEarnedBD = 0.1;
  run.Timer = 300;
  PD.AverageRunGain = {run, run};
  PD.AverageRunGain[1].Area = 81;
  PD.AverageRunGain[1].Timer = 3720;
  const QStringList cells = GM.BSUI->AverageRunStats();
  EXPECT_EQ(cells.mid(0, 6), QStringList({"", "Area", "Potato/s", "Class Exp/s", "Skull/s", "Timer"}));
  EXPECT_EQ(cells.mid(6, 2), QStringList({"art:icon/medium", "9-9"}));
  EXPECT_EQ(cells[11], "62:00");
  EXPECT_EQ(cells.mid(12), QStringList({"art:icon/medium", "2-1", "5,000", "0", "0", "05:00"}));
}

TEST_F(ProgressTest, TheTotalsShowAllTheirLinesFromTheStartAndTwoMoreLater) {
  PD.BestArea = 18;
  EXPECT_EQ(GM.BSUI->GameStats().size(), 17);
  EXPECT_EQ(Cells(GM.BSUI->GameStats().mid(2, 2)), "Best World-Area 2-9 Pets Captured 0");
  PD.AscensionCount = PD.Transcendence = 1;
  EXPECT_EQ(GM.BSUI->GameStats().size(), 19);
}

}  // namespace
