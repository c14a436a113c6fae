/*
 * Follows an item through its life: the drop, the bag, being worn, enhanced, sorted, scrapped or
 * taken by an ascension. The first half calls the managers and reads the saved lists; the second
 * repeats the handling with clicks, drags and touches in the bag window. Worn and bag slots share
 * one numbering, with the worn ones first, so a bag slot n is addressed as 6 + n in Swap and
 * ToggleLock. Several tests depend on newness wearing off, which is why they let a little more
 * than a second pass.
 */
#include <gmock/gmock.h>

#include "Bag.h"
#include "BonusesFunction.h"
#include "CellTexts.h"
#include "DropTable.h"
#include "EnhancingItemController.h"
#include "EquipmentDrop.h"
#include "Gear.h"
#include "ItemTexts.h"
#include "NewGame.h"
#include "Playtest.h"

namespace {

using E = EquipmentBonus;
using testing::ElementsAre;
using testing::HasSubstr;

// An item with a single bonus, whose rating is therefore its power as long as it has no levels.
// The defaults make it STR 100.
ItemData Made(ItemType type, int tier, double power = 100, int kind = E::STR) {
  return {.ItemType = type,
          .ItemRarity = tier,
          .BonusList = {{kind, 0, power}},
          .ItemImage = 1,
          .PrimaryPower = kind};
}

class EquipmentTest : public testing::Test, protected NewGame {
 protected:
  EquipmentTest() {
    Wait(0.3);
    PD.CurrentArea = PD.CurrentDifficulty = 1;
  }

  void Resize(int size) {
    // Ten slots come with the game and the rest are bought, so 35 slots mean a value of 25. The
    // call after it makes the bag take the new size.
    PD.SoulInventorySlot = size - 10;
    GM.BOF->InventorySlotCount();
  }
  void Give(std::initializer_list<ItemData> items) {
    for (const ItemData& item : items) inventory.AddItem(item);
  }
  // The bag by rarities, "." where it is empty and without its empty end.
  std::string Tiers() const {
    std::string tiers;
    // One character per slot, which holds for rarities 0 to 9; a 10 would come out as ':'.
    for (const ItemData& item : PD.InventoryItems) tiers += IsItem(item) ? '0' + item.ItemRarity : '.';
    // In an empty bag find_last_not_of gives npos, and npos + 1 wraps to 0, so the result is an
    // empty string.
    return tiers.substr(0, tiers.find_last_not_of('.') + 1);
  }

  // The order of these three matters: members are initialised as declared, and bag and anvil are
  // reached through inventory.
  Inventory2Main& inventory = *GM.E2M;
  Bag& bag = *inventory.bag;
  EnhancingItemController& anvil = *inventory.anvil;
};

TEST(Items, EachKindOfBonusHasItsCurve) {
  const struct {
    int kind;
    LargeNumber power;
    // The tolerance is a fraction of the value, so the two rows that expect 0 must match exactly.
    // {1, 404} lies beyond the range of a double and can't be written as a plain literal.
    double value;
  } cases[] = {{E::STR, 99, 0.495},
               {E::CON2, 100, 0.50068},
               {E::EXP, 500, 0.5},
               {E::REINCARNATION_EXP, 2.25, 0.0242},
               {E::LARVA_EFF, 1000, 0.0001715},
               {E::PROTEIN, 2.58, 0.05025875},
               {E::RENOWN_BONUS, 1e150, 0.01075},
               {E::SWEETPOTATO, {1, 404}, 0.044004},
               {E::RENOWN_BONUS, 0, 0},
               {E::NUM, 5, 0}};
  for (const auto& [kind, power, value] : cases)
    EXPECT_NEAR(ToDouble(PowerMod(kind, power)), value, value * 1e-5) << kind;
}

TEST_F(EquipmentTest, LevelsTheAscensionAndRarityShapeAnItem) {
  ItemData item = Made(IT_CHEST, 20, 100, E::CON2);
  item.BonusList.push_back({E::EXP, 0, 100});
  item.RefineLevel = item.FreeRefineLevel = 10;
  // Recomputes the bonuses before reading one, so each call sees the fields as they stand at that
  // moment.
  const auto value = [&](int kind) { return FinishInit(item, PD), ToDouble(item.Bonuses[kind]); };
  PD.AscensionCount = 10;
  PD.AscensionBestItemRatingBD = 100;
  // EXP 100 is worth 0.1, and 10 + 10 levels at 5% each double it to 0.2; the rating goes from 100
  // to 200 in the same way. One ascension later the value is halved, back to what the item gives
  // without levels.
  EXPECT_DOUBLE_EQ(value(E::EXP), 0.2);
  EXPECT_EQ(item.TotalItemRating, 200);
  EXPECT_EQ(item.BaseItemRating, 100);
  PD.AscensionCount = 11;
  EXPECT_DOUBLE_EQ(value(E::EXP), 0.1);
  PD.ExpeShopEquipmentBonusOnRarityLevel = 3;
  EXPECT_NEAR(value(E::EXP), 0.11593, 1e-5);
  EXPECT_NEAR(value(E::CON2), 0.50068, 1e-5);
  item.BrokenAsc = true;
  // The mark on the item lifts the halving: 0.23185 is twice the 0.11593 above. The rarity upgrade
  // raised EXP but left CON2 at its plain value for a power of 100.
  EXPECT_NEAR(value(E::EXP), 0.23185, 1e-5);
}

TEST_F(EquipmentTest, WhatIsWornCountsExceptInTwoChallenges) {
  EXPECT_DOUBLE_EQ(ToDouble(inventory.GetEquipmentBonus(E::STR)), 0.025) << "the first weapon";
  const LargeNumber attack = PD.PlayerDmgBD;
  Give({Made(IT_WEAPON, 1, 1e6)});
  PD.InventoryItems[0].ItemImage = 7;
  // Damage and weapon look must be up to date as soon as the swap returns; no frame runs before
  // they are read.
  inventory.Swap(Inventory2Main::FirstInBag, IT_WEAPON);
  EXPECT_GT(PD.PlayerDmgBD, attack);
  EXPECT_EQ(PD.equippedWeapon, 7);
  for (const int challenge : {1, 9}) {
    PD.CurrentChallenge = challenge;
    EXPECT_EQ(inventory.GetEquipmentBonus(E::STR), 0);
  }
}

TEST_F(EquipmentTest, AnAreaGivesItsBonusesLookAndPower) {
  // At a chance of 100 each further bonus succeeds, so an item reaches the highest rarity its area
  // and difficulty allow, and the table can name one value.
  PD.PlayerFinalBonusesChanceBD = 100;
  PD.ItemRatingBonusesBD = 1;
  const struct {
    int area, ascensions, difficulty, rarity, look;
    double highest;
  } cases[] = {{1, 0, 1, 1, 1, 25},       {3, 30, 2, 0, 3, 150},     {6, 40, 3, 1, 6, 600},
               {9, 0, 1, 4, 9, 250},      {45, 40, 4, 14, 60, 9e4},  {72, 0, 1, 25, 101, 1.2e9},
               {81, 0, 1, 26, 113, 1e10}, {81, 40, 1, 26, 113, 1e10}};
  PD.AreaEndlessProgress[45] = 125;
  for (const auto& [area, ascensions, difficulty, rarity, look, highest] : cases) {
    SCOPED_TRACE(area);
    std::tie(PD.CurrentArea, PD.AscensionCount, PD.CurrentDifficulty) =
        std::tie(area, ascensions, difficulty);
    const ItemData item = GM.EQD->GenerateItem();
    EXPECT_EQ(item.ItemRarity, rarity);
    EXPECT_EQ(item.ItemImage, look);
    // Integer division groups the areas by nine: 1 to 9 give 1, 10 gives 2 and 81 gives 9.
    EXPECT_EQ(item.RefineMulti, (area + 8) / 9);
    // Rarity 0 already carries one bonus, and a chest has one more than other types.
    EXPECT_EQ(std::ssize(item.BonusList), rarity + (item.ItemType == IT_CHEST ? 2 : 1));
    for (const ItemBonusData& bonus : item.BonusList) {
      // Powers are rolled between half the highest value and just below it. The slightly lower
      // bound leaves room for rounding.
      EXPECT_THAT(ToDouble(bonus.PowerBD),
                  testing::AllOf(testing::Ge(highest * 0.4999), testing::Lt(highest)));
      EXPECT_NE(bonus.BonusID, ascensions >= 30 ? E::POTATO : E::SWEETPOTATO);
    }
  }
  EXPECT_EQ(PD.AdvCosmeticDropRequired[113], 2);
  // Rarity 26 means at least 27 bonuses, each no less than about half of 1e10. That the best
  // rating exceeds 27 * 5e9 shows that it sums them.
  EXPECT_GT(PD.BestItemRatingBD, 27 * 5e9);
  for (int area = 1; area <= 81; ++area)
    for (int type = 0; type < ItemTypes; ++type) EXPECT_NE(GearPicture(type, AreaLook(area)), "") << area;
}

TEST_F(EquipmentTest, EachFurtherBonusNeedsAnotherSuccess) {
  PD.CurrentArea = 80;
  PD.PlayerFinalBonusesChanceBD = 25;
  PD.WAPDropBonus = 1;
  PD.WAPMinRarity = 2;
  PD.Challenge10Done = 1;
  std::array<int, topRarity + 1> counts{};
  for (int i = 0; i < 4000; ++i) {
    const ItemData item = GM.EQD->GenerateItem();
    counts[item.ItemRarity] += 1;
    ASSERT_EQ(item.BonusList.front().PowerBD, item.BonusList.back().PowerBD);
  }
  EXPECT_EQ(counts[1], 0);
  // Items start at the minimum rarity 2 and each further step succeeds half the time, so 4000
  // drops split into 2000, 1000 and so on. The standard deviations are about 32 and 27, which puts
  // the tolerances near four of them.
  EXPECT_NEAR(counts[2], 2000, 120);
  EXPECT_NEAR(counts[3], 1000, 100);
}

TEST_F(EquipmentTest, ADropGoesIntoTheBagOrIntoMaterial) {
  PD.WAPMinRarity = 2;
  PD.EnhancingMaterialQtyD = 4;
  // Rarity 2 is the least worth keeping. A rarity 1 item gives 4 material when it is scrapped, be
  // it for its rarity or for lack of room, while a rarity 2 item that finds no room gives 1 with
  // recycling on and nothing with it off.
  const struct {
    bool full;
    int tier, scrapPoor, recycle;
    bool stored;
    double material;
  } cases[] = {{false, 2, 1, 0, true, 0}, {false, 1, 0, 0, true, 0}, {false, 1, 1, 0, false, 4},
               {true, 2, 0, 1, false, 1}, {true, 2, 0, 0, false, 0}, {true, 1, 0, 1, false, 4}};
  for (const auto& [full, tier, scrapPoor, recycle, stored, material] : cases) {
    PD.InventoryItems.assign(10, full ? Made(IT_HAT, 0) : ItemData());
    PD.RefineMaterials.clear();
    std::tie(PD.GiveEquipmentMaxRarity, PD.SoulAutoRecycleEquipmentFull) = std::tie(scrapPoor, recycle);
    GM.EQD->AddOrFilterItem(Made(IT_HAT, tier));
    EXPECT_EQ(PD.InventoryItems[0].ItemRarity == tier, stored);
    EXPECT_EQ(inventory.GetRefineMaterial(tier), material);
  }
  // 4 + 1 + 4 over the rows. The piles are cleared for each row, but this total runs on.
  EXPECT_EQ(PD.ACUEnhancingMaterial, 9);
  EXPECT_TRUE(GM.EQD->ItemDrop()) << "even without room";
  PD.GameOver = 1;
  EXPECT_FALSE(GM.EQD->ItemDrop());
}

TEST_F(EquipmentTest, DropsOfAnAbsenceFillTheBagAndThenBecomeMaterial) {
  GM.phase = Phase::CatchingUp;
  PD.GameOver = PD.SoulAutoRecycleEquipmentFull = 1;
  PD.PlayerFinalBonusesChanceBD = 0;
  PD.EnhancingMaterialQtyD = 8;
  // Finds are counted whole even if they end as material: the look's counter gets all 25, while
  // the six batches after the bag is full give 6 * 2.5 = 15 material. GameOver doesn't stop drops
  // while catching up, though it stops ItemDrop during play.
  GM.EQD->QuantityDropped(25);  // ten batches of 2.5; the fourth fills the bag
  EXPECT_FALSE(inventory.HasRoom());
  EXPECT_EQ(PD.AdvCosmeticDropRequired[1], 10 + 15);
  EXPECT_EQ(inventory.GetRefineMaterial(0), 6 * 2.5);

  // Puts the best rating back to 5, which a drop from area 1 beats, so a rise proves that the
  // finds were rated although none was stored.
  const auto isRated = [&](double finds) {
    PD.AscensionBestItemRatingBD = 5;
    GM.EQD->QuantityDropped(finds);
    return PD.AscensionBestItemRatingBD > 5;
  };
  EXPECT_TRUE(isRated(1)) << "without room";
  PD.WAPMinRarity = 2;
  PD.GiveEquipmentMaxRarity = 1;
  EXPECT_TRUE(isRated(1e12)) << "below what is kept";
  EXPECT_DOUBLE_EQ(inventory.GetRefineMaterial(1), 5e11);
  // 1e12 finds are more than a 32-bit integer holds, so the counter has to stay high and not wrap
  // around.
  EXPECT_GT(PD.AdvCosmeticDropRequired[1], 2e9);

  PD.BestArea = 5;
  EXPECT_EQ(GM.EQD->MaterialTierTrade(true), 15);
  PD.BestArea = 81;
  PD.AscensionCount = 40;
  std::set<int> tiers;
  for (int i = 0; i < 50; ++i) tiers.insert(GM.EQD->MaterialTierTrade(false));
  EXPECT_THAT(tiers, ElementsAre(24, 25, 26));
}

TEST_F(EquipmentTest, SortingLeavesLockedItemsAndASmallerBagKeepsWhatFits) {
  Resize(12);
  Give({Made(IT_HAT, 1), Made(IT_HAT, 9), Made(IT_HAT, 2), Made(IT_HAT, 5, 10), Made(IT_HAT, 5, 20)});
  // Moves the 9 from bag slot 1 to slot 11, the last of twelve. The lock on the next line is for
  // the 2 in bag slot 2.
  inventory.Swap(7, 17);
  inventory.ToggleLock(8);
  bag.Opened();
  EXPECT_EQ(Tiers(), "1.255......9") << "sorting isn't owned";
  Resize(10);
  // Slot 11 is gone in a bag of ten, so the 9 moves into the first gap, slot 1, and isn't lost.
  EXPECT_EQ(Tiers(), "19255");
  PD.SoulEquipmentSorting = 1;
  bag.Opened();
  // The locked 2 keeps its place and the rest is sorted around it, highest rarity first. Of the
  // two fives the one rated 20 comes before the one rated 10.
  EXPECT_EQ(Tiers(), "95251");
  EXPECT_EQ(PD.InventoryItems[1].BaseItemRating, 20);
}

TEST_F(EquipmentTest, ScrappingSparesWhatIsLockedWornOrNew) {
  Give({Made(IT_HAT, 1), Made(IT_HAT, 2)});
  inventory.ToggleLock(6);
  inventory.Frame(1.1f);
  Give({Made(IT_HAT, 3)});
  // Moving an item must not end its newness: the 3 survives the first scrapping in its new slot
  // and goes with the second, after its second has passed.
  inventory.Swap(8, 9);
  bag.TrashAll();
  EXPECT_EQ(Tiers(), "1..3");
  inventory.Frame(1.1f);
  bag.TrashAll();
  EXPECT_EQ(Tiers(), "1");
  EXPECT_THAT(PD.RefineMaterials, ElementsAre(0, 0, 1, 1));
  EXPECT_TRUE(IsItem(PD.EquippedItems[IT_WEAPON]));
}

TEST_F(EquipmentTest, EnhancingCostsWholeLevels) {
  ItemData& weapon = PD.EquippedItems[IT_WEAPON];
  weapon.FreeRefineLevel = 10;
  EXPECT_EQ(inventory.RefineCost(weapon, 10), 65);
  PD.ReincarnationCount = 1;
  PD.RefineMaterials = {1e308};
  bag.Select(IT_WEAPON);
  anvil.Click();
  // The levels add up from row to row. 1e300 levels are too dear and change nothing, 1.9 counts as
  // 1, text that isn't a number counts as 1 too, and 17 more make 19.
  for (const auto& [typed, level] : {std::pair{"1e300", 0}, {"1.9", 1}, {"x", 2}, {"17", 19}}) {
    anvil.RefineValueChanged(typed);
    anvil.RefineSelectedItem();
    EXPECT_EQ(weapon.RefineLevel, level) << typed;
  }
  // 19 bought and 10 free levels at 5% each on the first weapon's 0.025.
  EXPECT_DOUBLE_EQ(ToDouble(inventory.GetEquipmentBonus(E::STR)), 0.025 * (1 + 29 * 0.05));

  weapon.RefineMulti = 3;
  PD.WAPEquipmentMaterialCostReduction = 5;
  // The next level costs 80, times 3 for the item's RefineMulti, less a fifth for the reduction:
  // 192. With 193 the first try leaves 1 and the second must neither buy nor take anything.
  PD.RefineMaterials = {80 * 3 * 0.8 + 1};
  for (int twice = 0; twice < 2; ++twice) inventory.RefineItem(IT_WEAPON, 1);
  EXPECT_EQ(weapon.RefineLevel, 20);
  EXPECT_DOUBLE_EQ(PD.RefineMaterials[0], 1);
}

TEST_F(EquipmentTest, MaterialClimbsOneTierOrAll) {
  PD.ReincarnationCount = 1;
  PD.RefineMaterials = {0, 0, 4500, 400, 1};
  inventory.ConfirmConvertRefineMaterials(4);
  // 400 of tier 3 become 20 of tier 4. A conversion asked for by hand takes the tier right below;
  // the 4500 two tiers down stay.
  EXPECT_THAT(PD.RefineMaterials, ElementsAre(0, 0, 4500, 0, 21));
  anvil.Piles[4]->SetMaterialConversionLevel();
  EXPECT_EQ(PD.AutoConversionLevel, 0) << "not owned";

  PD.SoulAutoMaterialConversion = 1;
  anvil.Piles[4]->SetMaterialConversionLevel();
  inventory.AddRefineMaterial(3, 30);
  inventory.AddRefineMaterial(5, 7);
  // With the level set on pile 4, what lies below climbs up to it as material arrives. Tier 5 is
  // above the level and keeps its 7.
  EXPECT_THAT(PD.RefineMaterials, ElementsAre(0, 0, 0, 0, 43, 7));
  // Choosing the same pile once more switches the conversion off.
  anvil.Piles[4]->SetMaterialConversionLevel();
  EXPECT_EQ(PD.AutoConversionLevel, 0);
}

TEST_F(EquipmentTest, TheFirstTenAscensionsTakeEverything) {
  Give({Made(IT_HAT, 3)});
  PD.InventoryItems[0].BrokenAsc = true;
  PD.RefineMaterials = {5};
  PD.AscensionCount = 11;
  inventory.Ascend();
  EXPECT_EQ(Tiers(), "3");
  EXPECT_FALSE(PD.InventoryItems[0].BrokenAsc);
  // Up to the tenth ascension bag and material are emptied, from the eleventh the bag stays. The
  // check at the end shows that a weapon is worn even after a full reset.
  PD.AscensionCount = 10;
  inventory.Ascend();
  EXPECT_EQ(Tiers(), "");
  EXPECT_EQ(inventory.GetRefineMaterial(0), 0);
  EXPECT_GT(inventory.GetEquipmentBonus(E::STR), 0);
}

// The window, under a finger

class BagWindowTest : public EquipmentTest {
 protected:
  BagWindowTest() {
    PD.ReincarnationCount = 1;
    // Without drops nothing but the three items given gets into the bag while the window runs. 35
    // slots make a second page, as the first one shows 30.
    PD.PlayerFinalDropChanceBD = 0;
    Resize(35);
    Give({Made(IT_HAT, 1), Made(IT_WEAPON, 3), Made(IT_SHOES, 5)});
    play.Open("BattleStatsMenu");
    // Lets the items lose their newness, which would protect them from scrapping.
    play.Wait(1.1);
  }
  int Worn(ItemType type) const {
    return IsItem(PD.EquippedItems[type]) ? PD.EquippedItems[type].ItemRarity : -1;
  }

  Playtest play{GM};
};

TEST_F(BagWindowTest, AnItemIsNamedAndCompared) {
  PD.InventoryItems[1].RefineLevel = 20;
  play.Click("slot1");
  EXPECT_TRUE(play.Shows("Rare Strong Training Weapon (T3)"));
  EXPECT_THAT(Cells(bag.Description()), HasSubstr("Item Rating 200 <color=green>+195"));
  play.Click("compare");
  // The comparison now leaves levels out: STR 100 gives 0.5, shown as 1.50, against 0.025 for the
  // first weapon. The difference of 0.475 reads as 0.48.
  EXPECT_THAT(Cells(bag.Description()), HasSubstr("STR 1.50 <color=green>+0.48"));
  EXPECT_EQ(ItemName({.ItemRarity = 27, .ItemImage = 150}), "Unknown Rarity Rusty  Weapon");
}

TEST_F(BagWindowTest, TheBandAndTheScrappingArrowRateAsTheDescriptionDoes) {
  PD.EquipmentRatingBand = 1;
  PD.EquippedItems[IT_WEAPON] = Made(IT_WEAPON, 3, 100);
  PD.EquippedItems[IT_WEAPON].RefineLevel = 20;
  PD.InventoryItems.assign(35, Made(IT_WEAPON, 3, 150));
  // Six levels at 5% lift 150 to 195, and the worn weapon's twenty lift 100 to 200. So the found
  // one is worse by 5 with levels and better by 50 without, and the arrow has to turn with
  // CompareBase.
  PD.InventoryItems[0].RefineLevel = 6;
  ItemData armor = Made(IT_CHEST, 3, 150);
  armor.BonusList.push_back({E::CON2, 0, 150});
  PD.InventoryItems[1] = PD.EquippedItems[IT_CHEST] = armor;
  // The filter spares an item that shows exactly 195. The armor has two bonuses of 150 but shows
  // 150, not 300, and so falls below it.
  PD.FilterTotalRating = 195;
  // The items were written straight into the lists, so their ratings have to be worked out before
  // anything is shown.
  inventory.Prepare();
  const InventoryItemController& found = *bag.Slots[0];
  for (const auto& [base, rating, difference] :
       {std::tuple{0, "195", "<color=red>-5"}, {1, "150", "<color=green>+50"}}) {
    PD.CompareBase = base;
    bag.Select(Inventory2Main::FirstInBag);
    EXPECT_EQ(bag.Description()[0].value, rating);
    EXPECT_EQ(bag.Description()[0].remark, difference);
    EXPECT_EQ(found.Rating(), rating);
    EXPECT_EQ(found.Better(), base ? 1 : -1);
    EXPECT_EQ(bag.Worn[IT_WEAPON]->Rating(), base ? "100" : "200");
    EXPECT_EQ(bag.TrashAllHint(), !base);
    EXPECT_EQ(found.Filtered(), base) << "it shows 150 then";
    EXPECT_TRUE(bag.Slots[1]->Filtered()) << "armor shows the rating of one attribute";
  }
}

TEST_F(BagWindowTest, ClickDoubleClickLongPressAndDragExcludeEachOther) {
  play.Click("slot0");
  play.Hold("slot0", 0.7);
  EXPECT_EQ(PD.InventoryItems[0].Locked, 1);
  EXPECT_EQ(Worn(IT_HAT), -1) << "a long press is no second click";

  play.Press("slot1");
  play.Wait(0.7);
  play.MoveTo("slot4");
  play.Release();
  EXPECT_EQ(Tiers(), "135") << "nor does it become a drag";

  play.Click("slot2");
  play.Press("slot2");
  play.MoveTo("slot3");
  // The wait is as long as the press that locks an item. Since the pointer has already moved away,
  // it must not lock here.
  play.Wait(0.7);
  play.MoveTo("slot2");
  play.Release();
  EXPECT_EQ(Tiers(), "135") << "a drag that comes home is no click";
  EXPECT_EQ(PD.InventoryItems[2].Locked, 0);

  for (const int off : {1, 0}) {
    PD.DoubleClickEquip = off;
    // A click on an empty slot comes first, so that the two clicks on slot1 can't pair with an
    // earlier one. With the option at 0 they swap the 3 with the worn weapon of rarity 0.
    play.Click("slot9");
    play.Click("slot1");
    play.Click("slot1");
    EXPECT_EQ(Tiers(), off ? "135" : "105");
  }
}

TEST_F(BagWindowTest, ASelectedItemGoesIntoItsEmptySlotAndNowhereElse) {
  for (const char* other : {"worn0", "slot4", "slot2"}) {
    play.Click("slot0");
    play.Click(other);
    EXPECT_EQ(Tiers(), "135") << other;
  }
  for (const char* step : {"slot0", "worn1", "slot1", "worn1"}) play.Click(step);
  EXPECT_EQ(Worn(IT_HAT), 1) << "a click on what is worn selects it";
}

TEST_F(BagWindowTest, ItemsAreDraggedOnlyWhereTheyFit) {
  // The rows form a chain, each starting from the bag the one before left. Swapping the worn hat
  // with a weapon is refused, since the weapon would land in the hat's slot. A worn item can't go
  // into the bin, the anvil takes nothing out of the bag, and dragging an empty slot does nothing.
  const struct {
    const char *from, *to, *tiers;
    int hat;
  } drags[] = {
      {"slot0", "worn0", "135", -1},   {"slot0", "worn1", ".35", 1},  {"worn1", "slot1", ".35", 1},
      {"worn1", "bin", ".35", 1},      {"slot1", "slot2", ".53", 1},  {"worn1", "slot4", ".53.1", -1},
      {"slot2", "anvil", ".53.1", -1}, {"slot1", "bin", "..3.1", -1}, {"slot0", "slot2", "..3.1", -1}};
  for (const auto& [from, to, tiers, hat] : drags) {
    play.Drag(from, to);
    EXPECT_EQ(Tiers(), tiers) << from << " to " << to;
    EXPECT_EQ(Worn(IT_HAT), hat) << from << " to " << to;
  }
  EXPECT_EQ(inventory.GetRefineMaterial(5), 1);
}

TEST_F(BagWindowTest, TheBinSaysWhyItRefuses) {
  play.Click("bin");
  EXPECT_TRUE(play.Shows("Choose an item first"));
  play.Drag("slot0", "worn1");
  play.Drag("worn1", "bin");
  EXPECT_TRUE(play.Shows("An equipped item can't be scrapped"));
  play.Hold("slot1", 1);
  play.Drag("slot1", "bin");
  EXPECT_TRUE(play.Shows("A locked item can't be scrapped"));
}

TEST_F(BagWindowTest, ADragSurvivesAnotherPageAndANewItem) {
  // 6 + 29 is the last slot of the first page, so the drag has to cross to the second.
  inventory.Swap(8, 6 + 29);
  play.Wait(0.1);
  play.Press("slot29");
  play.MoveTo("page1");
  EXPECT_EQ(bag.Page(), 1);
  Give({Made(IT_HAT, 7)});
  play.MoveTo("slot1");
  play.Release();
  // The new hat takes the freed slot 2 in the middle of the drag. Slot 1 of the second page is bag
  // slot 31, so 28 empty ones lie between the 7 and the 5.
  EXPECT_EQ(Tiers(), "137" + std::string(28, '.') + "5");

  play.Drag("slot1", "slot20");
  EXPECT_EQ(inventory.InvSlotFilled(), 4) << "the page ends before that slot";
  play.Wheel("slot1", 1);
  EXPECT_EQ(bag.Page(), 0);
}

TEST_F(BagWindowTest, AThumbDragsToo) {
  // The test owns the touch device that Qt creates, hence the unique_ptr. Each touchEvent chain is
  // sent when its temporary is destroyed at the end of the statement.
  const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
  const auto middle = [&](const char* name) { return play.Find(name)->mapToScene({30, 30}).toPoint(); };
  const QPoint from = middle("slot0"), to = middle("worn1");
  QTest::touchEvent(play.view, screen.get()).press(0, from);
  for (int step = 1; step <= 5; ++step) {
    QTest::touchEvent(play.view, screen.get()).move(0, from + (to - from) * step / 5);
    play.Wait(0.02);
  }
  QTest::touchEvent(play.view, screen.get()).release(0, to);
  EXPECT_EQ(Worn(IT_HAT), 1);
}

TEST_F(BagWindowTest, TheAnvilsPriceFollowsEachKey) {
  PD.ReincarnationCount = 1;
  play.Click("slot0");
  play.DoubleClick("anvil");
  play.Click("levels");
  play.Type("20");
  EXPECT_EQ(anvil.Levels(), "20");
}

TEST_F(BagWindowTest, AFilterOnlyPalesAndScrappingAllAsksFirst) {
  bag.TotalRatingFilteringUpdate("1.50T");
  EXPECT_EQ(bag.RatingFilter(), "1.50T");
  // A rating filter of 0 takes out the one just tried, so the rest of the test sees the rarity
  // filter alone.
  bag.TotalRatingFilteringUpdate("0");
  for (const char* step : {"icon/filter", "filter#2"}) play.Click(step);
  play.Type("3");
  play.Click("yes");
  EXPECT_TRUE(bag.Slots[0]->Filtered());
  EXPECT_FALSE(bag.Slots[1]->Filtered());
  for (const char* step : {"slot1", "lock", "icon/scrap-all", "no"}) play.Click(step);
  EXPECT_EQ(Tiers(), "135");
  for (const char* step : {"icon/scrap-all", "yes"}) play.Click(step);
  // The 5 isn't filtered and is scrapped all the same, while the 3 stays for its lock. The filter
  // changes how items look, not what scrapping takes.
  EXPECT_EQ(Tiers(), ".3");
}

TEST_F(BagWindowTest, AQuestionGoesWithThePileThatItAsksAbout) {
  PD.RefineMaterials = {0, 0, 100, 1};
  for (const char* step : {"treasure/material-10", "(T3) Rare"}) play.Click(step);
  EXPECT_TRUE(play.Shows("Yes"));
  // With nothing left to convert, the open question has to go by itself, and asking again brings a
  // notice in its place.
  PD.RefineMaterials[2] = 0;
  play.Wait(0.2);
  EXPECT_FALSE(play.Shows("Yes"));
  play.Click("(T3) Rare");
  EXPECT_FALSE(play.Shows("Yes")) << "there is nothing to convert";
  EXPECT_NE(GM.NTM->Notice(), "");
}

TEST_F(BagWindowTest, TheAnvilEnhancesAndMaterialIsConverted) {
  PD.RefineMaterials = {0, 0, 100, 1};
  play.Click("treasure/material-10");
  play.Click("(T3) Rare");
  play.Click("yes");
  play.Click("page0");
  play.Drag("slot1", "anvil");
  play.Click("levels");
  play.Type("3");
  play.Click("enhance");
  EXPECT_EQ(PD.InventoryItems[1].RefineLevel, 3);
  // What the 100 turn into and the one already there pay exactly for three levels, so both piles
  // end at 0.
  EXPECT_THAT(PD.RefineMaterials, ElementsAre(0, 0, 0, 0));
  play.Click("slot0");
  EXPECT_FALSE(anvil.Busy());
}

}  // namespace
