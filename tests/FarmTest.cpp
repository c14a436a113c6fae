/*
 * Plays the farm in a fresh game: sowing, ripening and harvesting, the prestige for fries, the
 * laboratory, the assembly lines, the shops and the tutorial. Most tests write amounts into the
 * player data, move the farm by a given number of seconds with TickPlantProduction, and compare
 * what was produced, unlocked or bought. Others use Wait, which runs the game itself, where
 * something happens between steps. Plants, plots and shop levels share the same player data, so a
 * purchase shows at once in growth, prices and texts.
 */
#include <gtest/gtest.h>

#include "AssemblerMain.h"
#include "EvolutionShop.h"
#include "FarmTexts.h"
#include "FarmingMain.h"
#include "FarmingShop.h"
#include "GrasshopperMain.h"
#include "NewGame.h"
#include "Playtest.h"

namespace {

struct FarmTest : NewGame, testing::Test {
  FarmTest() {
    PD.BestArea = 2;
    // Marks the tutorial steps as done, so that the guide does not hold up the clicks of the
    // tests. The tutorial's own test sets them back to 0.
    PD.FirstTimeFarming.fill(1);
    GM.RecomputeNow();
    // Without the first assembly line's tenth.
    PD.HealthyPotatoBonus = 1;
  }

  // Plants and plots are numbered from 1 here and as IDs, while their collections start at 0. A
  // plant that is already in hand is not clicked again.
  void Sow(int plant, int plot = 1) {
    PD.PlantCollection[plant - 1].Locked = PD.PlotSetup[plot - 1].Locked = 1;
    if (farm.PlantID != plant) farm.ClickPlant(plant);
    farm.ClickPlot(plot);
  }
  // Opened makes the farm take up the new total and time, so the fields have to be set before it.
  void RunOfADay(LargeNumber potatoes) {
    PD.HealthyPotatoTotal = potatoes;
    PD.TimePassedFarming = 86'400;
    farm.Opened();
  }
  ShopTile* Tile(int page, int place) { return shop.Pages[page]->Tiles[place]; }
  const QList<ShopTile*>& Uniques() { return shop.Pages[FarmingShop::UniquePage]->Tiles; }

  FarmingMain& farm = *GM.FAMA;
  FarmingShop& shop = *GM.FAMS;
  GrasshopperMain& lab = *GM.GHLM;
  AssemblerMain& hall = *GM.ASMA;
};

// Compares by ratio, with a relative tolerance of 1e-9, because many of these numbers are too
// large for an absolute one or for a double. The expected value must not be 0.
#define EXPECT_ABOUT(number, expected) EXPECT_NEAR(ToDouble(LargeNumber(number) / (expected)), 1, 1e-9)

// A plant of the first kind needs 30 seconds and changes its picture every ten. The click in each
// round falls on an unripe plant and must leave it standing.
TEST_F(FarmTest, APlantGrowsThroughItsPicturesAndIsHarvestedOnlyWhenRipe) {
  Sow(1);
  for (const char* picture : {"plant/1-0", "plant/1-1", "plant/1-2"}) {
    farm.ClickPlot(1);
    EXPECT_EQ(farm.Plots[0]->Picture(), picture);
    EXPECT_EQ(farm.RipePlots(), 0);
    farm.TickPlantProduction(10);
  }
  farm.TickPlantProduction(100);
  // A ripe plant waits at its full time, and the 100 extra seconds bring no second harvest.
  EXPECT_EQ(PD.PlotSetup[0].CurrentTime, 30);
  EXPECT_EQ(farm.RipePlots(), 1);
  farm.ClickPlot(1);
  EXPECT_EQ(PD.PlotSetup[0].ID, 0);
  EXPECT_EQ(farm.RipePlots(), 0);
  EXPECT_EQ(PD.PlantCollection[0].ManuallyCreated, 1);
  farm.TickPlantProduction(5);
  EXPECT_EQ(PD.HealthyPotatoCurrent, 5);
  EXPECT_EQ(PD.ACUHealthyPotato, 5);
}

// A step that is barely longer than the 30 seconds books exactly one harvest, as 31 shows. Longer
// steps book the exact share, so 100 seconds give 3.33 harvests and a long absence loses nothing
// to rounding.
TEST_F(FarmTest, AnAutomaticPlotBooksAllItsRipeningsAtOnce) {
  PD.FarmingShopFriesAutoPlot[0] = 1;
  Sow(1);
  for (const auto& [seconds, harvests] :
       {std::pair{31.0, 1.0}, {32, 32 / 30.0}, {100, 100 / 30.0}, {300, 10}}) {
    Plant(GM, 0).Reset();
    farm.TickPlantProduction(seconds);
    EXPECT_ABOUT(PD.PlantCollection[0].ManuallyCreated, harvests);
    EXPECT_EQ(PD.PlotSetup[0].CurrentTime, 0);
  }
  EXPECT_EQ(PD.PlantCollection[0].Rank, 1);
  EXPECT_EQ(PD.PlantCollection[0].ExpNeeded, 15.25);
  PD.FarmingShopPlantGrowingSpeed = 10;
  GM.BOF->PlantGrowingSpeedCalc();
  // Each level adds 5% to the speed, so ten levels make it 30 / 1.5 = 20 seconds.
  EXPECT_EQ(PD.PlotSetup[0].TimeNeeded, 20) << "whatever speeds it up, and whether the farm is open or not";
  EXPECT_EQ(Plant(GM, 0).ManuallyCreatedOutput(), 2);
  // The exponent is the logarithm of the ten harvests to base 1.25, about 10.32, which gives a
  // bonus of about 1.65.
  EXPECT_ABOUT(Plant(GM, 0).ManuallyCreatedBonus(), std::pow(1.05, std::log(10) / std::log(1.25)));
}

// One plant of the ninth kind makes ten of the eighth in ten seconds, and these must produce
// within the same step. Eight such stages give 1e8 plants of the first kind and a ninth gives 1e9
// potatoes, which the two uniques raise to the power of 1.02.
TEST_F(FarmTest, TheTopPlantFeedsTheWholeChainInOneStep) {
  PD.PlantCollection[8].TotalCreated = 1;
  PD.FarmingShopUniqueHealthy[32] = PD.FarmingShopUniqueHealthy[35] = 1;
  farm.TickPlantProduction(10);
  EXPECT_EQ(PD.PlantCollection[0].TotalCreated, 1e8);
  EXPECT_ABOUT(PD.HealthyPotatoTotal, std::pow(1e9, 1.02));

  EXPECT_EQ(PD.PlotSetup[1].Locked, 0) << "the field opens up only before the player's eyes";
  farm.Opened();
  EXPECT_EQ(PD.PlotSetup[2].Locked, 1);
  EXPECT_EQ(PD.PlotSetup[3].Locked, 0);
}

// The brief form drops the seconds from an hour upwards and the days altogether, so 61 and 90,061
// seconds both read 01:01 and the colour tells them apart. Fractions are cut off, not rounded, and
// a hundred days or a division by zero end at 99+ Days.
TEST_F(FarmTest, TimesAreWrittenInTwoWays) {
  const struct {
    double seconds;
    const char *plot, *brief;
  } times[] = {{0, "", ""},
               {59.9, "59", "59"},
               {61, "01:01", "01:01"},
               {3600, "1:00:00", "<color=green>01:00</color>"},
               {90'061, "1 Day 1:01:01", "<color=red>01:01</color>"},
               {8'640'000, "99+ Days", "99+ Days"}};
  for (const auto& time : times) {
    EXPECT_EQ(Farm::PlotTimeleft(time.seconds), time.plot);
    EXPECT_EQ(Farm::ShortTimeleft(time.seconds), time.brief);
  }
  EXPECT_EQ(Farm::PlotTimeleft(BD(5) / 0), "99+ Days");
}

// A run brings its first 5 fries at exactly 1e16 potatoes. A bonus of 2e699 would make that 1e700,
// and the cap softens it to 1e635.
TEST_F(FarmTest, FriesFollowTheRunAndMeetASoftCap) {
  RunOfADay(9.99e15);
  EXPECT_EQ(farm.FriesOnReset(), 0);
  RunOfADay(1e16);
  EXPECT_EQ(farm.FriesOnReset(), 5);

  PD.FrenchFriesBonus = {2, 699};
  EXPECT_ABOUT(farm.FriesOnReset(), LargeNumber(1, 635));
  PD.FrenchFriesBonus *= 2;
  PD.TimePassedFarming = 43'200;
  farm.Opened();
  // Half a day halves the exponent, from 635 to 317.5, which is the ^0.50 that the popup shows.
  EXPECT_ABOUT(farm.FriesOnReset(), TenTo(317.5));
  EXPECT_TRUE(farm.FriesPrestigePopupText().first().contains("^0.50"));

  PD.TimePassedFarming = 1799;
  // One second short of half an hour, the prestige is refused and nothing is counted.
  farm.PrestigeToGetFries();
  EXPECT_EQ(PD.FarmingPrestigeDone, 0);
}

TEST_F(FarmTest, APrestigeKeepsWhatFriesBoughtAndSpendsTheOldHarvests) {
  PD.FarmingShopFriesKeepPlot[1] = PD.FarmingShopAutoBuyImprovementOnPrestige =
      PD.FarmingShopPlantGrowingSpeed = 1;
  // An improvement costs 10 harvests at level 0 and twice as many at each further level, so 10 +
  // 20 + 40 + 80 + 160 + 320 = 630 pays for exactly six.
  PD.PlantCollection[1].ManuallyCreated = 630;
  PD.FarmingShopPlantImprovement[2] = -1'000'000'000;  // in a damaged save
  // The 5 fries of this run bring the total to 5000, which opens the second contagion.
  PD.FrenchFriesTotal = 4995;
  RunOfADay(1e16);
  Sow(2, 2);
  farm.PrestigeToGetFries();

  EXPECT_EQ(PD.FarmingShopPlantImprovement[2], 0);
  EXPECT_EQ(PD.FrenchFriesCurrent, 5);
  EXPECT_EQ(PD.HealthyPotatoTotal, 0);
  EXPECT_EQ(PD.FarmingShopPlantGrowingSpeed, 0);
  EXPECT_EQ(QList({PD.PlotSetup[0].Locked, PD.PlotSetup[1].Locked, PD.PlotSetup[2].Locked}),
            QList({1, 1, 0}));
  EXPECT_EQ(PD.PlotSetup[1].ID, 0);
  EXPECT_EQ(PD.PlantCollection[1].Locked, 0);
  EXPECT_EQ(PD.GrasshopperCollection[1].Locked, 1);
  EXPECT_EQ(PD.FarmingShopPlantImprovement[1], 6) << "at once, or who leaves now loses them";
}

// The same harvests as in the test before, but without the automatic purchase they are lost, and
// the popup has to warn of it beforehand.
TEST_F(FarmTest, APrestigeTakesUnspentHarvestsAndSaysSo) {
  PD.PlantCollection[1].ManuallyCreated = 630;
  RunOfADay(1e16);
  EXPECT_TRUE(farm.FriesPrestigePopupText().last().contains("no unspent harvested Plants"));
  farm.PrestigeToGetFries();
  EXPECT_EQ(PD.PlantCollection[1].ManuallyCreated, 0);
  EXPECT_EQ(PD.FarmingShopPlantImprovement[1], 0);
}

TEST_F(FarmTest, TheSamplerAveragesTheLastFiveSeconds) {
  RunOfADay(1e16);
  Wait(0.5);
  // The fries on reset jump from 5 to 55. That gain of 50 is the whole average after one second, a
  // fifth of it once five seconds are sampled, and gone when it leaves the window.
  PD.FrenchFriesBonus = 11;
  Wait(1);
  EXPECT_EQ(farm.FriesPerSecond, 50);
  Wait(4.2);
  EXPECT_EQ(farm.FriesPerSecond, 10);
  Wait(1);
  EXPECT_EQ(farm.FriesPerSecond, 0);
}

// The pairs lie on both sides of a threshold, so a wrong comparison or rounding shows up at once.
TEST_F(FarmTest, AllFriesEverEarnedBringGrasshoppersAndProtein) {
  for (const auto& [fries, grasshoppers] : {std::pair{2499, 0}, {2500, 1}, {3018, 1}, {3019, 2}, {3826, 3}}) {
    PD.FrenchFriesTotal = fries;
    farm.TickPlantProduction(1);
    EXPECT_EQ(PD.GrasshopperTotal, grasshoppers) << fries;
  }
  EXPECT_EQ(PD.ProteinCurrent, 0);
  PD.FrenchFriesTotal = 1e10;
  farm.TickPlantProduction(100);
  EXPECT_EQ(PD.ACUTotalGrasshopper125, 1);
  // Protein per second follows the logarithm of all fries to base 5. For 1e10 that is about
  // 14.307, less 13.48 and times 1.21, or roughly 1 a second over 100 seconds.
  EXPECT_ABOUT(PD.ProteinCurrent, 100 * (10 / std::log10(5) - 13.48) * 1.21);
  EXPECT_TRUE(lab.NextGrasshopperText().contains("\n+50 ("));
}

TEST_F(FarmTest, ALockTellsHowMuchHasBeenMadeNotWhatIsLeft) {
  PD.FrenchFriesTotal = 648;
  farm.OpenPage(FarmingMain::LabPage);
  EXPECT_EQ(GM.NTM->Notice(), "Make 2,500 <sprite=1> in total (648 so far)");
  PD.HealthyPotatoTotal = 70'000;
  farm.ClickPlot(2);
  EXPECT_EQ(GM.NTM->Notice(), "Make 100,000 <sprite=2> in total (70,000 so far)");
}

TEST_F(FarmTest, GrasshoppersCleanAContagionOnceAStep) {
  PD.FrenchFriesTotal = 3826;
  farm.TickPlantProduction(1);
  // Each click sends two grasshoppers, or what is left. The second click has a single one to send
  // and still succeeds, which gives 0/3.
  PD.GrasshopperInputBD = 2;
  Contagion& first = *lab.Contagions[0];
  lab.Contagions[1]->ClickAddGrasshopper();
  EXPECT_EQ(lab.GrasshopperText(), "3/3") << "it is locked";
  first.ClickAddGrasshopper();
  first.ClickAddGrasshopper();
  EXPECT_EQ(lab.GrasshopperText(), "0/3");

  farm.TickPlantProduction(33);
  EXPECT_EQ(first.HealthText(), "1.00");
  // A whole day is far more than one cleaning needs, yet a step gives one level at most, so it
  // takes two steps to reach level 2.
  farm.TickPlantProduction(86'400);
  farm.TickPlantProduction(86'400);
  EXPECT_EQ(PD.GrasshopperCollection[0].Level, 2);
  EXPECT_ABOUT(first.GetHP(), 300 * std::pow(1 + 0.05 * std::log10(2), 2));
  // Each of the 3826 fries adds a tenth, which is the 382.6. The tick works the bonus out afresh,
  // so the 1 set by the fixture no longer holds.
  EXPECT_ABOUT(PD.HealthyPotatoBonus, (1 + 382.6) * 1.1 * 1.21);

  first.ClickRemoveGrasshopper();
  first.ClickRemoveGrasshopper();
  EXPECT_EQ(lab.GrasshopperText(), "3/3");
}

TEST_F(FarmTest, TheShopsPrices) {
  // A row holds the page, the place on it, the level already reached and the price of the next.
  // The first tile costs 1e8 * 100^2 = 1e12 at level 2, but at level 51 the base has risen to 105.
  const struct {
    int page, place, level;
    LargeNumber price;
  } prices[] = {{0, 0, 2, 1e12}, {0, 0, 51, 1e8 * std::pow(105, 51)},
                {0, 1, 1, 5e12}, {0, 2, 1, 2.5e17},
                {1, 8, 3, 80},   {2, 0, 11, 1e265},
                {2, 1, 0, 2},    {2, 2, 1, 4},
                {2, 3, 1, 2},    {2, 4, 1, 6},
                {2, 5, 1, 12},   {2, 6, 1, 266},
                {2, 7, 1, 1224}, {2, 8, 1, 2.136e9},
                {2, 9, 1, 6.9e9}};
  for (const auto& row : prices) EXPECT_ABOUT(Tile(row.page, row.place)->item.price(row.level), row.price);
  PD.FarmingShopPlantImprovement[8] = 3;
  PD.PlantCollection[8].ManuallyCreated = 160;
  // The harvests themselves give a bonus, so spending them lowers it. The price is 80, and going
  // from 160 harvests to 80 takes that bonus from 3.03 to 2.61.
  EXPECT_TRUE(Tile(1, 8)->Description().endsWith("x3.03 now, x2.61 after the purchase"));
  PD.PlantCollection[8].ManuallyCreated = 79;
  EXPECT_TRUE(Tile(1, 8)->Description().endsWith(" now")) << "80 can't be paid yet";

  PD.HealthyPotatoCurrent = 1e20;
  PD.ASCFarmingShopAutoPage1 = 1;
  Sow(1);
  farm.TickPlantProduction(1);
  // The six levels cost 1e8 up to 1e18, about 1.01e18 together. The seventh would cost 1e20,
  // slightly more than what is left.
  EXPECT_EQ(PD.FarmingShopPlantTotalProduction, 6);
  EXPECT_EQ(PD.FarmingShopPlantGrowingSpeed, 4);
  // Four levels of growing speed make it 30 / 1.2 = 25 seconds.
  EXPECT_EQ(PD.PlotSetup[0].TimeNeeded, 25);
}

TEST_F(FarmTest, EachUniqueIsBoughtOnceAndBuyAllStopsAtTheFirstThatIsTooDear) {
  PD.FriesUniqueShopUnlocked = PD.Transcendence = 1;
  // The first unique costs 300 and leaves 1499, which is not enough for the second. Buying the
  // first again must fail without taking anything.
  PD.FrenchFriesCurrent = 1799;
  shop.AutoBuyAll();
  EXPECT_FALSE(Uniques()[0]->Buy());
  EXPECT_EQ(PD.FrenchFriesCurrent, 1499);
  EXPECT_EQ(PD.HealthyPotatoBonusUniqueShop, 2);

  PD.FrenchFriesCurrent = {1, 4000};
  PD.PetsLoadout = {{.Locked = 1}, {}, {}, {}};
  // Remembered before the purchases, so that the two slots they add are checked whatever the
  // number was.
  const int expeditions = PD.ExpeditionLimit;
  shop.AutoBuyAll();
  EXPECT_EQ(Uniques().size(), 251);
  EXPECT_ABOUT(PD.HealthyPotatoBonusUniqueShop, 8.0 * 81 * 3125 * 1296 * 4096 * 1e4 * 50'625 * 16e4);
  EXPECT_ABOUT(PD.FriesBonusUniqueShop, 128 * 2187 * 16);
  EXPECT_ABOUT(PD.GHDmgBonusUniqueShop, 4.0 * 729 * 1024 * 3125 * 216);
  EXPECT_ABOUT(PD.ContagionBonusUniqueShop, 32 * 243 * 16);
  EXPECT_ABOUT(PD.ProteinBonusUniqueShop, 81 * 81 * 256 * 25);
  // The families are taken in the order of their enumeration, so a new one in the middle would
  // shift these exponents.
  for (int family = 0; const double exponent : {1.04, 1.03, 1.2, 0.97, 1.12})
    EXPECT_DOUBLE_EQ(shop.Exponent(FarmingShop::Family(family++)), exponent);
  EXPECT_EQ(PD.FarmingShopUniqueHealthy[31], 19);
  EXPECT_EQ(PD.FarmingShopUniqueMainGame, std::vector(133, 1));
  EXPECT_EQ(PD.ExpeditionLimit, expeditions + 2);
  EXPECT_EQ(QList({PD.PetsLoadout[2].Locked, PD.PetsLoadout[3].Locked}), QList({1, 0}));

  PD.FarmingShopPlantImprovement[0] = PD.FarmingShopFriesEarning = 250;
  farm.Transcend(2);
  QList<int> kept;
  for (int entry = 0; entry < 133; ++entry)
    if (PD.FarmingShopUniqueMainGame[entry]) kept << entry;
  EXPECT_EQ(kept, QList({16, 17, 18, 29, 30, 31, 32, 55, 56, 57, 68, 81}));
  EXPECT_EQ(PD.ProteinBonusUniqueShop, 1);
  // A tenth of the 250 improvements survives, while the levels bought with fries are gone.
  EXPECT_EQ(PD.FarmingShopPlantImprovement[0], 25);
  EXPECT_EQ(PD.FarmingShopFriesEarning, 0);
  EXPECT_EQ(QList({PD.FarmingShopFriesAutoPlot[0], PD.FarmingShopFriesAutoPlot[1]}), QList({1, 0}));
  EXPECT_EQ(QList({PD.PlotSetup[1].Locked, PD.PlotSetup[2].Locked}), QList({1, 0}));
  // Directly after a transcendence a tick does not count towards the new run. The farm goes on
  // once the game has had a moment to run.
  farm.TickPlantProduction(1);
  EXPECT_EQ(PD.TimePassedFarming, 0);
  Wait(0.1);
  farm.TickPlantProduction(1);
  EXPECT_GE(PD.TimePassedFarming, 1);
}

TEST_F(FarmTest, LinesLevelUpWithProteinAndOpenOneAnother) {
  AssemblyLine& first = *hall.Lines[0];
  // The level costs 100 and is granted at 99.6, so the balance may end slightly below zero.
  PD.ProteinCurrent = 99.6;
  first.TryToLevelUp();
  EXPECT_ABOUT(PD.ProteinCurrent, -0.4);
  EXPECT_ABOUT(first.GetLevelCost(), 220.4);

  PD.ProteinCurrent = 1e30;
  hall.Lines[1]->TryToLevelUp();
  EXPECT_EQ(PD.AssemblerCollection[1].Level, 0) << "it is locked";
  while (PD.AssemblerCollection[0].Level < 24) first.TryToLevelUp();
  EXPECT_EQ(hall.GetAssemblerBonus(BonusIDEnum::PLANTRANKEXP), 1);
  first.TryToLevelUp();
  EXPECT_EQ(hall.GetAssemblerBonus(BonusIDEnum::PLANTRANKEXP), 1.025);
  // The line gives its 1.1 even at level 0, so level 25 has an exponent of 26. The bonus to plant
  // experience starts at level 25 and not at 24.
  EXPECT_ABOUT(hall.GetAssemblerBonus(BonusIDEnum::HEALTHYPOTATO), std::pow(1.1, 26));
  EXPECT_EQ(hall.GetAssemblerBonus(BonusIDEnum::POTATO), 1.05);

  hall.PotatoEvolution();
  hall.CreateAssemblyLine();
  EXPECT_EQ(hall.GetAssemblerBonus(BonusIDEnum::POTATO), 1);
  EXPECT_EQ(hall.GetAssemblerBonus(BonusIDEnum::SWEETPOTATO), 1.0001);
}

TEST_F(FarmTest, ALoadedFarmIsCompletedAndItsPlotsAreChecked) {
  PD.PlantCollection.resize(2);
  PD.PlantCollection[1].Rank = 7;
  // An ID of 0 is an empty plot and the plants run from 1 to 9. Both IDs here lie outside and have
  // to be cleared before they are used as an index.
  PD.PlotSetup = {{.ID = 10, .Locked = 1}, {.ID = -1}};
  farm.Prepare();
  EXPECT_EQ(PD.PlantCollection[1].Rank, 7);
  EXPECT_EQ(PD.PlantCollection[8].UnlockCost, LargeNumber(1, 600));
  EXPECT_EQ(QList({PD.PlotSetup[0].ID, PD.PlotSetup[1].ID}), QList({0, 0}));
}

TEST_F(FarmTest, SkullPowderStrengthensWhatSweetPotatoesBuy) {
  const QList<ShopTile*>&sweet = GM.SPM->Tiles, &powder = GM.SKPO->Tiles;
  EXPECT_ABOUT(powder[0]->item.price(2), 369.664);
  EXPECT_ABOUT(sweet[8]->item.price(1), 72'000);

  PD.AscensionCount = 31;
  PD.SweetDediradi = PD.SkullPowder = 10'000;
  EXPECT_EQ(sweet[5]->Requirement(), "Ascension #32");
  EXPECT_FALSE(powder[0]->Buy());
  EXPECT_TRUE(sweet[1]->Buy());
  EXPECT_EQ(PD.SweetDediradi, 0);
  EXPECT_EQ(sweet[1]->Bonus(), "25%");
  PD.SKPOProtein = PD.SKPOOutpostLevel = 10;
  PD.SPOutpostLevel = 1;
  // Ten levels of powder strengthen the purchase by 20%, so its 25% becomes 25 * 1.2 = 30%.
  EXPECT_EQ(sweet[1]->Description(), "Multiply Protein per second by 30%");
  EXPECT_EQ(powder[1]->Bonus(), "20%");
  EXPECT_EQ(sweet[7]->Bonus(), "6");

  GM.SKPO->Transcend();
  EXPECT_EQ(PD.SKPOProtein + PD.SkullPowder, 0);
}

TEST_F(FarmTest, TheTutorialLeadsFromTheFirstSeedToTheAssemblyLines) {
  PD.FirstTimeFarming.fill(0);
  PD.TutorialPart16 = 1;
  Playtest play(GM);
  play.Open("Farming");
  // Clicks what the arrow should point at and checks that this very step is then done. The double
  // click makes sure that a hasty second click spoils nothing. A failed assertion leaves this
  // function but not the test, so the lines after the call still run.
  const auto follow = [&](std::initializer_list<const char*> names) {
    for (const char* name : names) {
      const int step = farm.guide->Arrow();
      ASSERT_NE(step, FarmTutorial::NoStep) << name;
      play.DoubleClick(name);
      play.Wait(0.3);
      ASSERT_TRUE(farm.guide->IsDone(step)) << name;
    }
  };
  play.Click("deleteAll");
  EXPECT_TRUE(play.Shows("Follow the arrow first"));
  follow({"plant0", "plot0", "understood", "plot0", "understood", "understood", "understood"});
  EXPECT_EQ(PD.PlantCollection[0].ManuallyCreated, 1) << "the first harvest is free";
  EXPECT_EQ(farm.guide->Arrow(), FarmTutorial::NoStep);
  play.DoubleClick("deleteOne");
  EXPECT_TRUE(farm.property("DeleteSingle").toBool()) << "the shovel stays in his hand";
  play.Click("deleteOne");

  farm.ClickPlot(1);
  play.Open("Farming");
  for (const QQuickItem* part : play.Items(play.Find("plot0")))
    EXPECT_NE(part->property("art"), "plant/1-3") << "an old harvest lifts off again";

  PD.HealthyPotatoTotal = 1e16;
  PD.TimePassedFarming = 86'400;
  play.Wait(2.1);
  follow({"prestige", "yes", "shop", "page2", "icon/sprinkler", "buy"});
  EXPECT_EQ(PD.FarmingShopFriesAutoPlot[0], 1);

  PD.FrenchFriesTotal = 1e10;
  play.Wait(1.1);
  follow({"lab", "assembly"});

  // Takes the guide back to the shop step while the sprinkler is already owned, so the steps that
  // lead to it must be passed over.
  std::fill(PD.FirstTimeFarming.begin() + FarmTutorial::OpenShop, PD.FirstTimeFarming.end(), 0);
  follow({"shop"});
  EXPECT_EQ(farm.guide->Arrow(), FarmTutorial::OpenLab) << "he has the free sprinkler";

  farm.guide->ResetTutorial();
  EXPECT_EQ(farm.guide->Arrow(), FarmTutorial::ChoosePlant) << "the new run shows no trace yet";
  Sow(1);
  // A plant that was made is a trace of an earlier run, so the reset guide skips sowing and goes
  // straight to the prestige.
  PD.PlantCollection[0].TotalCreated = 1;
  farm.guide->ResetTutorial();
  EXPECT_EQ(farm.guide->Arrow(), FarmTutorial::OpenPrestige);

  // A new game over one that was left on the way to the free sprinkler.
  std::fill_n(PD.FirstTimeFarming.begin(), FarmTutorial::OpenFriesPage, 1);
  PD.FriesUnlocked = PD.FarmingShopAutoPlotBought = 0;
  PD.HealthyPotatoTotal = 0;
  farm.Opened();
  EXPECT_EQ(farm.page, FarmingMain::FieldPage) << "he can sow";
}

}  // namespace
