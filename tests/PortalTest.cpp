/*
 * Checks the portal: the subclass that levels by kills on its floors, the shop that is paid in
 * mega seeds, and the talent trees that get their points from subclass levels. Most tests call
 * PortalMain, PortalShop and TalentHandler directly and compare PD and their lists of boni, which
 * are derived from PD. A test that writes a level or a count itself must have the boni worked out
 * again, which Become() does through SetSubclass. RiseTo() goes level by level instead, because
 * talent points are handed out on the way.
 */
#include <gtest/gtest.h>

#include "NewGame.h"
#include "Playtest.h"
#include "SaveText.h"

namespace {

using B = PortalBonus;

// NewGame is a base, so GM and PD exist before the references at the end are bound to its parts.
struct PortalTest : testing::Test, NewGame {
  PortalTest() {
    PD.AscensionCount = 20;
    PD.TutorialPart3 = 1;
  }

  // CurrentClass is one higher than the subclass's index. SetSubclass must come last, as it reads
  // both values. The level is reached in one jump, without any talent points.
  void Become(int subclass, double level) {
    PD.CurrentClass = subclass + 1;
    PD.SubClassLevel[subclass] = level;
    portal.SetSubclass();
  }
  // Gives exactly the experience that the next level needs, so nothing is left over and LevelUp
  // runs once for each level.
  void RiseTo(double level) {
    while (PD.SubClassLevel[portal.SC()] < level) {
      PD.SubClassCurrentExp[portal.SC()] = portal.ExpNeeded;
      portal.LevelUp();
    }
  }
  // Sets the conditions under which one click spends a point. With an empty list it does just that
  // and clicks nothing.
  void Spend(std::initializer_list<int> nodes) {
    PD.AscensionCount = 50;
    PD.OneClickSetting = true;
    for (const int node : nodes) talents.Nodes[node]->Click();
  }
  // Several tiles share a title, one for each tier. The tier is counted down at matching titles
  // alone, because && doesn't reach it otherwise, so tier 1 is the second tile of that name.
  ShopTile& Tile(const QString& title, int tier = 0) {
    for (ShopTile* tile : shop.Tiles)
      if (tile->Title() == title && tier-- == 0) return *tile;
    throw std::out_of_range("no such tile");
  }

  PortalMain& portal = *GM.POMA;
  PortalShop& shop = *GM.POSH;
  TalentHandler& talents = *GM.PTH;
};

TEST_F(PortalTest, KillsLevelTheSubclass) {
  EXPECT_EQ(portal.ExpNeeded, BD(152));
  for (const auto& [floor, exp] : {std::pair{1, 7}, {2, 15}, {10, 80}})
    EXPECT_EQ(portal.ExpOfAKill(floor), BD(exp));
  EXPECT_NEAR(Log10(Subclass::ExpToLeave(3501)), 693, 10);

  PD.currentFloor = 10;
  // With this little health a kill gives no experience.
  PD.PlayerHPBD = 1;
  portal.GiveExp();
  EXPECT_EQ(PD.SubClassCurrentExp[0], BD(0));
  PD.PlayerHPBD = 100;
  // Eight kills on floor 10 give 8 × 80 = 640. Levels 2 and 3 cost 152 and 458, which leaves 30.
  for (int kill = 0; kill < 8; ++kill) portal.GiveExp();
  EXPECT_EQ(PD.SubClassLevel[0], 3);
  EXPECT_NEAR(ToDouble(PD.SubClassCurrentExp[0]), 640 - 152 - 458, 1e-6);
  EXPECT_GT(portal.FlatBoni[B::Dediradi], 1);
}

TEST_F(PortalTest, TheBonusesOfTheActiveSubclass) {
  const auto expect = [](LargeNumber value, double wanted) { EXPECT_NEAR(ToDouble(value), wanted, 1e-6); };
  Become(SubclassEnum::Cowboy, 10);
  expect(portal.FlatBoni[B::Brewing], 51.605696);
  // One level before the miner's bonus opens: a factor of 1 means no bonus.
  Become(SubclassEnum::Cowboy, 149);
  expect(portal.FlatBoni[B::MinerExp], 1);
  Become(SubclassEnum::Cowboy, 150);
  expect(portal.TotalBoni[B::Brewing], 1.0825162);
  expect(portal.FlatBoni[B::MinerExp], (1 + 0.025 * std::pow(10, 1.00005)) * 1.001 - 1 + 3);
  PD.Transcendence = 1;
  portal.SetSubclass();
  expect(portal.TotalBoni[B::Brewing], 1.0453839);

  PD.Transcendence = 0;
  Become(SubclassEnum::Cowboy, 495);
  expect(portal.TotalBoni[B::PetExpDmg], 1.0675934);
  expect(portal.FlatBoni[B::PetExpDmg], 5.4439176);
  // The cowboy's boni must be gone after the change, not merely left out of the new ones.
  Become(SubclassEnum::Agronomist, 1);
  expect(portal.FlatBoni[B::PetExpDmg], 1);
  expect(portal.FlatBoni[B::Brewing], 1);

  PD.AscensionCount = 30;
  Become(SubclassEnum::Agronomist, 100);
  expect(portal.FlatBoni[B::Dediradi], std::pow(2.0356134, 1.1));
  PD.AscensionCount = 0;  // the logarithm has no value
  portal.SetSubclass();
  expect(portal.TotalBoni[B::Dediradi], 1);
}

TEST_F(PortalTest, TheFloorThatIsTyped) {
  PD.maxFloor = 1500;
  // Comma and point both pass as separators of thousands. Zero and a number too large for 32 bits
  // give the best floor.
  for (const auto& [typed, floor] :
       {std::pair{"1,234", 1234}, {"1.234", 1234}, {"0", 1500}, {"5", 5}, {"99999999999", 1500}}) {
    portal.CheckInput(typed);
    EXPECT_EQ(portal.SelectedFloor(), floor) << typed;
  }
  portal.CheckInput("500");
  EXPECT_EQ(portal.EstSeedText(), "~0.25 /min");
}

TEST_F(PortalTest, InAndOutAgain) {
  PD.CurrentChallenge = 1;
  portal.EnterPortal();
  EXPECT_FALSE(PD.portalActive);
  PD.CurrentChallenge = 0;
  portal.CheckInput("12a");
  portal.EnterPortal();
  EXPECT_FALSE(PD.portalActive) << "on no floor that he meant";
  // Takes back the unreadable input, so that the portal can be entered below.
  portal.Opened();

  PD.maxFloor = 901;
  PD.BestArea = 40;
  PD.AreaEasyProgress[1] = 100;
  Become(SubclassEnum::Agronomist, 77);
  Playtest play(GM);
  play.Open("Portal");
  play.Click("icon/minus");
  play.Click("Enter the Portal");
  play.Wait(2.5);
  EXPECT_TRUE(play.Shows("F-900-1"));
  EXPECT_EQ(GM.BFUI->PlayerLevelText(), "77");
  EXPECT_EQ(GM.BGO->classSwitchLockTimer, 0);
  play.Click("F-900-1");
  EXPECT_TRUE(PD.autoFloorActive) << "only the arrow beside it is a switch";
  play.Click("icon/arrow-right");
  EXPECT_FALSE(PD.autoFloorActive);
  EXPECT_EQ(PD.AreaAuto, 0);

  // Runs up to 3,000 × 0.02 = 60 seconds, or until the farmer falls.
  const auto fall = [this] {
    for (int step = 0; step < 3000 && PD.GameOver == 0; ++step) GM.Advance(0.02f);
  };
  fall();
  // Entering set no lock, but a fall does. The waits of 17.5 seconds below are chosen to outlast
  // it.
  EXPECT_NEAR(GM.BGO->classSwitchLockTimer, 16.5, 0.1);
  EXPECT_EQ(PD.currentFloor, 900);
  // Without the automatic the floor stayed at 900 after the fall. With it, the next fall leads one
  // floor down.
  PD.autoFloorActive = true;
  play.Wait(17.5);
  fall();
  EXPECT_EQ(PD.currentFloor, 899) << "or he would fall there for ever";
  play.Wait(17.5);
  EXPECT_EQ(GM.ENM->Enemies().back().MobType, 8) << "the potatoes are that floor's";

  GM.BTM->Opened();
  GM.BTM->ClickEnterArea();
  EXPECT_FALSE(PD.portalActive);
  EXPECT_EQ(PD.CurrentArea, 2);
}

TEST_F(PortalTest, TheTiersOfALineAddUp) {
  EXPECT_EQ(shop.Tiles.size(), 79);
  // The exact price of two levels of the first tier and one of the second. The first attempt fails
  // all the same, as 20 ascensions are too few.
  PD.megaSeeds = 15 + 30 + 550;
  EXPECT_FALSE(Tile("Subclass Exp").Buy());
  PD.AscensionCount = 35;
  for (const int tier : {0, 0, 1}) EXPECT_TRUE(Tile("Subclass Exp", tier).Buy());
  EXPECT_FALSE(Tile("Subclass Exp").Buy());
  // The tiers add: 2 × 7.5% + 7.5% = 22.5%. Multiplied, they would give more than 1.236.
  EXPECT_DOUBLE_EQ(shop.boniList[PortalShop::SubClassExp], 1.225);
  EXPECT_EQ(Tile("Subclass Exp").Description(),
            "Increase Subclass Experience gained by 7.5%\n\nCurrent: 15.00%\n\nPrice: 45");
  EXPECT_TRUE(Tile("Expedition HP").Description().contains("by 0.143%")) << "seven levels for 1%";
  EXPECT_TRUE(Tile("Whack Score").Description().contains("by 1.5%"));

  PD.AscensionCount = 100;
  PD.megaSeeds = 1e9;
  const int builders = PD.TotalBuilder;
  for (ShopTile* tile : shop.Tiles) tile->Buy();
  EXPECT_EQ(PD.TotalBuilder, builders + 1);
  EXPECT_EQ(PD.AscensionPoint, 100 + 2);
  EXPECT_DOUBLE_EQ(PD.SpaceCandyCap, 27'500);
  EXPECT_DOUBLE_EQ(shop.boniList[PortalShop::PEnemyHPDMGReduction], 0.97);

  PD.portalShopLevels[14] = 1;  // retired
  // A transcendence takes the seeds and most upgrades. Those in the list below stay, and so do
  // their effects.
  portal.Transcend(0);
  std::vector<int> kept;
  for (int upgrade = 0; upgrade < 79; ++upgrade)
    if (PD.portalShopLevels[upgrade]) kept.push_back(upgrade);
  EXPECT_EQ(kept, (std::vector{12, 13, 14, 15, 45, 51, 57, 58, 63, 64}));
  EXPECT_EQ(shop.boniList[PortalShop::AscensionPoint], 2);
  EXPECT_EQ(PD.megaSeeds, BD(0));

  const QList<ShopTile*>& shelves = shop.Pages[0]->Tiles;
  ASSERT_TRUE(PD.hidePortalShopMaxUpgrade);
  // With the whole page at its maximum, the tiles are shown in spite of the setting that hides
  // them. As soon as one of them can be bought again, the others hide.
  for (const ShopTile* tile : shelves) tile->item.level.write(tile->item.cap(0));
  EXPECT_TRUE(shelves[0]->InSight()) << "what he owns, or they would be empty";
  shelves[1]->item.level.write(0);
  EXPECT_FALSE(shelves[0]->InSight());
}

TEST_F(PortalTest, SeedsWithoutAFight) {
  // The second version yields nothing until the first is owned.
  Tile("Interdimensional Botany 2.0").Raise();
  shop.Frame(100);
  EXPECT_EQ(PD.seedPoints, 0);
  Tile("Interdimensional Botany").Raise();
  PD.seedPoints = 999'000;
  // Seeds are paid out once a minute. The minute earns 99 × 425 × 0.06 = 2,524.5 points, which
  // makes 1,001,524.5. A million of them become one seed and 1,524.5 remain.
  shop.Frame(59);
  EXPECT_EQ(PD.megaSeeds, BD(0));
  shop.Frame(1);
  EXPECT_EQ(PD.megaSeeds, BD(1));
  EXPECT_NEAR(PD.seedPoints, 99 * 425 * 0.06 - 1000, 1e-6);
}

TEST_F(PortalTest, EveryTreeCanBeFilledAndHasNoBonusTwice) {
  for (int subclass = 0; subclass < Subclass::count; ++subclass) {
    Become(subclass, 3500);
    talents.OpenTalentTree(subclass);
    // Opens the tree without spending, so that the reset starts from the conditions under which
    // the rounds click.
    Spend({});
    talents.ResetTalentPoints();
    // Nodes depend on others and need time between two points, so a single pass can't fill the
    // tree. The rounds go on until no point is left.
    for (int round = 0; round < 30; ++round)
      for (int node = 0; node < 16; ++node) Spend({node});
    EXPECT_EQ(PD.avaiblePoints[subclass], 0);
    // Sixteen nodes must raise sixteen different factors. Two nodes with the same bonus would
    // leave fewer.
    EXPECT_EQ(std::ranges::count_if(talents.bonusList, [](double factor) { return factor > 1; }), 16);
    for (const TalentPoint* node : talents.Nodes)
      EXPECT_FALSE((node->Title() + node->Description()).contains("stringD"));
  }
}

TEST_F(PortalTest, TalentsOpenCoolDownAndAreTakenBack) {
  Become(SubclassEnum::Agronomist, 734);
  // Points come every 15 levels from 750 on: none at 749, and ten by 885.
  RiseTo(749);
  EXPECT_EQ(PD.avaiblePoints[0], 0);
  RiseTo(885);
  EXPECT_EQ(PD.avaiblePoints[0], 10);
  // Nine clicks spend seven points. The first 9 comes before its node has opened, and the second 0
  // too soon after the first.
  Spend({0, 1, 9, 2, 9, 3, 0, 4, 0});
  EXPECT_EQ(PD.OrderAgroTalents, (std::vector{0, 1, 2, 9, 3, 4, 0}));
  EXPECT_DOUBLE_EQ(talents.bonusList[BonusIDEnum::STR], std::pow(1.5, 1.05));

  talents.SelectLoadoutSlot(1);
  talents.SaveLoadout();
  // Takes back the last two entries of the order, 0 and 4, so the three unspent points become
  // five.
  talents.RemovePoint();
  talents.RemovePoint();
  EXPECT_EQ(PD.AgroTalents[0].nextAt, 1);
  EXPECT_EQ(PD.AgroTalents[4].nextAt, -5);
  EXPECT_EQ(PD.avaiblePoints[0], 5);

  // Level 780 is worth three points, which pay for 0, 1 and 2 of the loadout. Node 9 is fourth and
  // has to wait for level 795.
  PD.SubClassLevel[0] = 780;
  talents.LoadLoadout();
  EXPECT_EQ(PD.AgroTalents[9].assigned, 0);
  EXPECT_EQ(talents.bonusList[BonusIDEnum::FRIESBONUS], 1);
  PD.Transcendence = 1;
  RiseTo(795);
  EXPECT_EQ(PD.AgroTalents[9].assigned, 1) << "the tree grows on along the loadout";

  talents.SelectLoadoutSlot(2);
  talents.LoadLoadout();
  EXPECT_EQ(PD.AgroTalents[9].assigned, 1) << "nothing was saved there";
  talents.ResetTalentPoints();
  talents.SelectLoadoutSlot(1);
  talents.SaveLoadout();
  EXPECT_EQ(PD.Order_Agro_Sec_Loadout.size(), 7) << "an empty tree doesn't replace a saved one";
}

TEST_F(PortalTest, AnOrderOutlivesATranscendence) {
  PD.avaiblePoints[0] = 4;
  Spend({0, 1, 2, 3});
  PD.Transcendence = 1;
  portal.Transcend(0);
  EXPECT_EQ(talents.bonusList[BonusIDEnum::STR], 1);
  // No point is assigned any more, so there is nothing to take back and the order must keep its
  // four entries.
  talents.RemovePoint();
  EXPECT_EQ(PD.OrderAgroTalents.size(), 4);

  Become(SubclassEnum::Agronomist, 749);
  RiseTo(795);
  EXPECT_EQ(PD.avaiblePoints[0], 1);
  EXPECT_EQ(PD.AgroTalents[2].assigned, 1);
  // The loadout gets the three nodes that are assigned, not the 3 that still waits in the order.
  talents.SelectLoadoutSlot(0);
  talents.SaveLoadout();
  EXPECT_EQ(PD.Order_Agro_First_Loadout, (std::vector{0, 1, 2}));

  Spend({8});  // not what the order says
  talents.RemovePoint();
  EXPECT_EQ(PD.AgroTalents[8].assigned, 0);
  EXPECT_EQ(PD.OrderAgroTalents, (std::vector{0, 1, 2}));

  portal.Transcend(0);
  PD.avaiblePoints[0] = 2;
  Spend({8, 7});  // nothing of what it says
  talents.RemovePoint();
  EXPECT_EQ(PD.avaiblePoints[0], 1);
  Spend({5});
  // Node 8 began a new order in place of the old one, 7 was taken back, and 5 follows 8.
  EXPECT_EQ(PD.OrderAgroTalents, (std::vector{8, 5}));

  portal.Transcend(0);
  PD.avaiblePoints[0] = 3;
  Spend({0, 5, 1});  // past its end
  EXPECT_EQ(PD.OrderAgroTalents, (std::vector{0, 5, 1}));
}

TEST_F(PortalTest, PointsFromBeforeTheTreesOpenedFollowTheOrderToo) {
  const std::vector order{0, 1, 2, 9, 3, 4, 0, 10, 5, 1, 6, 7, 8};
  PD.OrderAgroTalents = order;
  PD.Transcendence = 1;
  Become(SubclassEnum::Agronomist, 749);
  // The trees are still closed at 20 ascensions, so the eleven points of levels 750 to 900 pile
  // up. Once they open, the level at 915 brings the twelfth and spends them all, which is the
  // order without its last entry.
  RiseTo(900);
  PD.AscensionCount = 50;
  RiseTo(915);
  EXPECT_EQ(PD.avaiblePoints[0], 0);
  talents.SelectLoadoutSlot(0);
  talents.SaveLoadout();
  EXPECT_EQ(PD.Order_Agro_First_Loadout, std::vector(order.begin(), order.end() - 1));
}

TEST_F(PortalTest, ADamagedTreeGetsNoOrderThatIsTooLongForASave) {
  // An order with one entry for each point would have millions of them. The rebuilt one must stay
  // short enough for the record to be read back from its text.
  for (SubclassTalentPoints& node : PD.AgroTalents) node.assigned = 1'000'000;
  PD.AscensionCount = 50;
  talents.Prepare();
  talents.RemovePoint();
  EXPECT_FALSE(PD.OrderAgroTalents.empty());
  EXPECT_TRUE(FromText(ToText(PD)));
}

}  // namespace
