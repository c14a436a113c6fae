// The farming shop's last page: 251 things that fries buy once.
#include "UniqueUpgrades.h"

#include <map>
#include <numeric>

#include "AscendMain.h"
#include "BonusID.h"
#include "BonusIcon.h"
#include "BonusesFunction.h"
#include "FarmingShop.h"
#include "Form.h"
#include "GrasshopperMain.h"
#include "PetCatalogue.h"
#include "Steps.h"

namespace {

using B = BonusesFunction;
using ID = BonusIDEnum;

// Builds a power of ten straight from its exponent, for prices beyond the reach of a double
// literal: 1e300 can still be written out, 1e420 can't and is given as E(420).
constexpr LargeNumber E(int exponent) {
  return {1, exponent};
}

// The upgrades of one of the farm's own bonuses: multipliers, and after them a few that raise an exponent.
struct FarmUpgrades {
  // Position in `multipliers` is also position in the record's list, so a new one put before
  // others would hand their stored purchases to the wrong upgrades.
  struct Multiplier {
    LargeNumber price;
    // Multiplied into the family's product when bought: the first two Healthy entries, 2 and 2,
    // make 4 together.
    double factor;
  };

  // Picks the icon, and tells the purchase callback whether this is the contagion family.
  int32_t bonus;
  const char* title;
  const char* description;
  // Holds the multipliers' entries first and the exponent upgrades' entries straight after them.
  // Adding a multiplier therefore shifts where the exponent entries begin, and purchases already
  // recorded there would be read as something else.
  std::vector<int32_t> PlayerData::*list;
  LargeNumber PlayerData::*product;  // of the multipliers bought
  // Run after each purchase in the family, once the product holds the new factor.
  void (B::*recompute)();
  // The list holds whole numbers, so a family with a factor such as 1.5 has to leave this false:
  // its gain of 0.5 can't be kept as an entry.
  bool keepsGain;  // a bought multiplier's entry is its factor less 1, not just 1
  std::vector<Multiplier> multipliers;
  // Added to the exponent for each exponent upgrade bought. It may be negative: three steps of
  // -0.01 bring contagion HP to the power 0.97.
  double exponentStep;
  // Their number also bounds how many entries Exponent counts after the multipliers.
  std::vector<LargeNumber> exponentPrices;
};

// In the order of FarmingShop::Family.
// clang-format off
const FarmUpgrades families[] = {
    {ID::HEALTHYPOTATO, "TranslationOneTime.HealthyPotatoTitle", "TranslationOneTime.MHealthyPotatoDesc",
     &PlayerData::FarmingShopUniqueHealthy, &PlayerData::HealthyPotatoBonusUniqueShop, &B::HealthyPotatoBonusCalc, true,
     {{100, 2}, {1500, 2}, {25000, 2}, {175000, 3}, {5e6, 3}, {5e8, 3}, {2.5e9, 3}, {5e10, 5}, {5e11, 5},
      {5e12, 5}, {1e14, 5}, {1e16, 5}, {5e17, 6}, {1e18, 6}, {5e19, 6}, {1e21, 6}, {2.5e22, 8}, {5e23, 8},
      {1e25, 8}, {5e27, 8}, {2.5e29, 10}, {5e31, 10}, {1e33, 10}, {2.5e35, 10}, {1e37, 15}, {5e39, 15},
      {2.5e51, 15}, {1e56, 15}, {2.5e62, 20}, {1e69, 20}, {1e76, 20}, {1e85, 20}},
     0.01, {1e110, 1e180, 1e260, E(420)}},

    {ID::FRIESBONUS, "TranslationOneTime.FriesEarningTitle", "TranslationOneTime.MFriesEarningDesc",
     &PlayerData::FarmingShopUniqueFries, &PlayerData::FriesBonusUniqueShop, &B::PlantFriesEarningCalc, true,
     {{20000, 2}, {500000, 2}, {2.5e7, 2}, {1e10, 2}, {2.5e12, 2}, {2.5e15, 2}, {5e18, 2}, {2.5e21, 3},
      {5e24, 3}, {1e28, 3}, {5e31, 3}, {2.5e34, 3}, {1e38, 3}, {5e52, 3}, {2.5e63, 4}, {5e77, 4}},
     0.01, {1e120, 1e190, 1e280}},

    {ID::GRASSHOPPERDAMAGE, "TranslationOneTime.GrasshopperDamageTitle", "TranslationOneTime.MGrasshopperDamageDesc",
     &PlayerData::FarmingShopUniqueGrasshopperDmg, &PlayerData::GHDmgBonusUniqueShop, &B::GrasshopperDamageCalc, true,
     {{5000, 2}, {20000, 2}, {2.5e6, 3}, {1e8, 3}, {5e9, 3}, {1e11, 3}, {2.5e12, 3}, {5e14, 3}, {1e17, 4},
      {1e20, 4}, {1e22, 4}, {5e24, 4}, {2.5e27, 4}, {1e30, 5}, {2.5e32, 5}, {1e35, 5}, {5e38, 5}, {5e49, 5},
      {1e59, 6}, {2.5e72, 6}, {1e88, 6}},
     0.05, {1e130, 1e200, 1e300, E(460)}},

    {ID::CONTAGIONHP, "TranslationOneTime.ContagionHPTitle", "TranslationOneTime.MContagionHPDesc",
     &PlayerData::FarmingShopUniqueContagionHP, &PlayerData::ContagionBonusUniqueShop, &B::ContagionHPCalc, false,
     {{2.5e10, 2}, {1e13, 2}, {2.5e16, 2}, {2.5e19, 2}, {1e23, 2}, {1e26, 3}, {2.5e30, 3}, {1e34, 3},
      {2.5e38, 3}, {1e54, 3}, {1e66, 4}, {2.5e81, 4}},
     -0.01, {1e150, 1e220, E(340)}},

    {ID::PROTEINBONUS, "TranslationOneTime.ProteinEarningTitle", "TranslationOneTime.MProteinEarningDesc",
     &PlayerData::FarmingShopUniqueProtein, &PlayerData::ProteinBonusUniqueShop, &B::PlantProteinEarningCalc, false,
     {{2.5e11, 1.5}, {5e13, 1.5}, {5e16, 1.5}, {5e20, 1.5}, {2.5e23, 2}, {5e25, 2}, {1e27, 2}, {2.5e29, 2},
      {5e31, 3}, {1e34, 3}, {2.5e36, 3}, {1e39, 3}, {2.5e55, 4}, {1e60, 4}, {2.5e65, 4}, {1e71, 4}, {5e78, 5},
      {1e87, 5}},
     0.03, {1e160, 1e240, E(380), E(500)}},
};
// clang-format on

// Upgrades for the rest of the game that differ in nothing but their prices.
struct Kind {
  const char* icon;
  const char* mark;
  const char* title;
  // Either a text key with arguments, worked out once when the kinds are listed, or a function
  // that builds the text, needed where it depends on the state of the game.
  Phrase description;
  // Stays empty for kinds that do nothing at the moment of purchase beyond marking their entry in
  // the list.
  std::function<void()> bought = {};
  bool kept = false;  // through a transcendence
};

// In the order of the record's list.
const struct {
  // A kind may come back in a later run, as ExpeditionSlot, MinimumRarity and BuildingTime do. Its
  // runs share one Kind, and Bought adds them up.
  Unique kind;
  // Each price takes one entry of FarmingShopUniqueMainGame, counted through all runs:
  // PetDropChance has entries 0 to 4, the first MinimumRarity run 5 and 6. New prices can only go
  // at the very end, or every later entry changes its meaning.
  std::vector<LargeNumber> prices;
} runs[] = {
    {Unique::PetDropChance, {2.5e8, 1e12, 2.5e14, 5e16, 1e19}},
    {Unique::MinimumRarity, {1e10, 1e18}},
    {Unique::MinimumRating, {1e9, 5e10, 2.5e12, 1e15, 5e18}},
    {Unique::FreeEnhancing, {1e11, 5e13, 2.5e16, 5e19}},
    {Unique::AscensionPoint, {100000, 5e9}},
    {Unique::ExpeditionSlot, {1e16}},
    {Unique::MaterialConversion, {1e7, 1e10, 2.5e12, 5e15, 2.5e20}},
    {Unique::ExpeditionTokens, {5e14, 1e17, 2.5e20, 5e22, 1e25}},
    {Unique::PetLoadout, {1e12, 5e18}},
    {Unique::ExpeditionLoadout, {2.5e16, 1e21}},
    {Unique::ReincarnationPoints, {1e8, 2.5e13, 5e18, 1e23, 2.5e28}},
    {Unique::CardPowerTransfer, {5e30, 5e35, 5e45, 5e55, 5e65, 5e75, 5e85}},
    {Unique::MineralChance, {2.5e26, 5e28, 1e31, 5e34, 2.5e39, 1e65, 1e72, 1e79, 1e86, 1e93}},
    {Unique::OutpostLimit, {5e26, 5e32, 1e40}},
    {Unique::BuildingTime, {1e27, 1e29, 5e33, 5e37, 5e46, 1e68, 1e75, 1e82, 1e89, 1e96}},
    {Unique::ExpeditionSlot, {1e36}},
    {Unique::MinimumRarity, {1e100, 1e140}},
    {Unique::BuildingTime, {1e105, 1e115, 1e128, 1e145, 1e175}},
    {Unique::OutpostChance, {1e135, 1e145, 1e155, 1e165, 1e175}},
    {Unique::TownBuilder, {1e210}},
    {Unique::ImprovedMining, {1e140, 1e150, 1e160, 1e170, 1e185, 1e195, 1e230, 1e250, 1e270, 1e290}},
    {Unique::MinimumRarity, {E(320)}},
    {Unique::SweetPotato,
     {E(400), E(500), E(600), E(700), E(800), E(900), E(1000), E(1250), E(1500), E(2000)}},
    {Unique::SweetPotatoReduction,
     {E(450), E(550), E(650), E(750), E(850), E(950), E(1125), E(1375), E(1750), E(2500)}},
    {Unique::SkullPowder,
     {E(775), E(875), E(975), E(1050), E(1300), E(1550), E(1800), E(2125), E(2375), E(2750)}},
    {Unique::SkullPowderReduction,
     {E(825), E(925), E(1200), E(1450), E(1700), E(1950), E(2250), E(2625), E(2875), E(3125)}},
};

// Wraps a list entry as a level that is either 0 or 1, whatever number is stored. With `stored` 7,
// buying writes 7 and the level still reads 1; writing level 0 stores 0.
ShopLevel Once(std::vector<int32_t>& list, size_t entry, int32_t stored = 1) {
  const ShopLevel level(list, entry);
  return {[level] { return level.read() > 0; },
          [level, stored](double bought) { level.write(bought * stored); }};
}

}  // namespace

// Counts the purchases of a kind by walking the runs in the order in which MainGameUniques numbers
// its items. ExpeditionSlot, for example, adds up entries 18 and 68. Main game entries are stored
// as 1, so their sum is the number bought.
int Bought(const PlayerData& PD, Unique kind) {
  const std::vector<int32_t>& list = PD.FarmingShopUniqueMainGame;
  int bought = 0;
  size_t first = 0;
  for (const auto& run : runs) {
    // A list shorter than the table ends the run early, and runs wholly beyond it become empty, so
    // entries that don't exist count as not bought.
    const size_t end = std::min(first + run.prices.size(), list.size());
    // The sum starts from the count so far, so that a second run of the same kind adds to the
    // first instead of replacing it.
    if (run.kind == kind) bought = std::accumulate(list.begin() + first, list.begin() + end, bought);
    // Moves on even when the kind doesn't match, since the position depends on the length of all
    // runs before.
    first = end;
  }
  return bought;
}

// Counts the family's exponent upgrades and turns them into a power; 1 means none is bought. Two
// for grasshopper damage give 1 + 0.05 * 2 = 1.1.
double FarmingShop::Exponent(Family which) const {
  // The enum value is used as an index, so Family and `families` must be kept in the same order
  // and of the same length.
  const FarmUpgrades& family = families[which];
  const std::vector<int32_t>& list = PD.*family.list;
  // Skips the multipliers, whose entries may hold gains such as 7 and would spoil the count. If
  // the list ends before the exponent entries, `end` isn't above `first` and the loop doesn't run.
  const size_t first = family.multipliers.size(),
               end = std::min(list.size(), first + family.exponentPrices.size());
  int bought = 0;
  for (size_t entry = first; entry < end; ++entry) bought += list[entry];
  return 1 + family.exponentStep * bought;
}

// Sets the products back to 1, the neutral start for multiplying. The lists of purchases stay as
// they are and no bonus is recomputed here, so both are left to the caller.
void FarmingShop::ResetUniqueFactors() {
  for (const FarmUpgrades& family : families) PD.*family.product = 1;
}

// Makes one item for each multiplier and exponent upgrade, family by family. The callbacks keep a
// reference to their family, which is sound because `families` lives as long as the program.
QList<ShopItem> FarmingShop::FarmUniques() {
  QList<ShopItem> items;
  for (const FarmUpgrades& family : families) {
    // Restarts for each family, as each has a list of its own, and runs on from the multipliers
    // into the exponent upgrades.
    size_t entry = 0;
    // Used only inside this round of the loop, so it may capture by reference. What outlives the
    // round, the title and the purchase callback, copies `entry` and `factor` instead.
    const auto add = [&](LargeNumber price, double factor, int32_t stored, const QString& shown,
                         const char* mark) {
      // Takes the value of `entry` before the item below raises it. The tier shown is one higher
      // than the position, and exponent upgrades continue the count: Healthy has 32 multipliers,
      // so its first exponent upgrade is T33.
      const auto title = [&family, entry] {
        return Text(family.title) + QStringLiteral(" (T%1)").arg(entry + 1);
      };
      items << ShopItem{.icon = BonusIcon(family.bonus),
                        .mark = mark,
                        .title = title,
                        .description = {family.description, shown},
                        .level = Once(PD.*family.list, entry++, stored),
                        .price = price,
                        .bought = [this, &family, factor] {
                          // Exponent upgrades come with factor 1 and leave the product alone;
                          // their effect comes from the list entry that Exponent counts. The
                          // recompute is needed in both cases.
                          PD.*family.product *= factor;
                          (GM.BOF->*family.recompute)();
                          // Contagion HP is the one family with a further step, which has to come
                          // after the recompute.
                          if (family.bonus == ID::CONTAGIONHP) GM.GHLM->CheckContagionLevel();
                        }};
    };
    // With `keepsGain` a factor of 8 is stored as 7, otherwise the entry is just 1. Once needs a
    // stored value above 0, so such a family can't have a factor below 2.
    for (const auto [price, factor] : family.multipliers)
      add(price, factor, family.keepsGain ? ToInt(factor) - 1 : 1, QString::number(factor), "");
    // The text shows what a single upgrade does, such as ^1.01 or ^0.99, not the power reached
    // with all those bought before.
    for (const LargeNumber price : family.exponentPrices)
      add(price, 1, 1, '^' + QString::number(1 + family.exponentStep), "icon/star");
  }
  // The order is that of `families`, with the exponent upgrades closing each family.
  return items;
}

// Turns `runs` into items, taking prices and order from there and all else from a table with one
// Kind for each value of Unique.
QList<ShopItem> FarmingShop::MainGameUniques() {
  // Makes a purchase callback out of a recomputing method. It copies the method pointer, so it can
  // outlive this call.
  const auto recompute = [this](void (B::*calc)()) { return [this, calc] { (GM.BOF->*calc)(); }; };

  // Needed only while the items are built, as they take copies. Each kind in `runs` must have an
  // entry, or `at` throws. The kinds marked as kept are the ones that raise a limit, open a
  // loadout or recalculate ascension points.
  const std::map<Unique, Kind> kinds = {
      {Unique::PetDropChance,
       {"icon/pet-capture", "", "TranslationOneTime.PetDropChanceTitle",
        []() -> QString {
          // A function because two texts are joined, which a single key with arguments can't do.
          return Text("TranslationOneTime.PetDropChanceDesc", Steps::UniquePetDropChance.Percent()) + '\n' +
                 Text("FarmingShop.AdditiveWithOtherUpgrade");
        },
        recompute(&B::PetCaptureChanceCalc)}},
      {Unique::MinimumRarity,
       {"icon/drop", "icon/star", "AscendMain.AscensionUpTitle[8]", "AscendMain.AscensionUpDesc[8]"}},
      {Unique::MinimumRating,
       {"icon/item-rating",
        "",
        "TranslationOneTime.MinRatingTitle",
        {"TranslationOneTime.MinRatingDesc", Steps::UniqueMinimumRating.Percent()}}},
      {Unique::FreeEnhancing,
       {"icon/upgrades",
        "",
        "TranslationOneTime.EnhancingBonusTitle",
        {"TranslationOneTime.EnhancingBonusDesc", Steps::UniqueFreeEnhancing.each}}},
      {Unique::AscensionPoint,
       {"icon/ascension-point", "", "ExpeditionShop.AscensionPointTitle", "ExpeditionShop.AscensionPointDesc",
        [this] { GM.ASM->CalculateAscPoint(); }, true}},
      {Unique::ExpeditionSlot,
       {"icon/expedition", "icon/plus", "ExpeditionShop.ExpeSlotTitle", "ExpeditionShop.ExpeSlotDesc",
        [this] { ++PD.ExpeditionLimit; }, true}},
      {Unique::MaterialConversion,
       {"icon/material", "", "FarmingShop.MaterialConversionTitle",
        [this] {
          // Read each time the text is built, so that it follows the current ratio. Before the
          // first ascension it shows no decimals, afterwards two.
          const QString ratio =
              Form::Numb(GM.BOF->MaterialConvertRatio(), Form::usual.Decimals(PD.AscensionCount > 0 ? 2 : 0));
          // The ratio is completed to a form like "5:1" and goes in as the second argument.
          return Text("FarmingShop.MaterialConversionDesc", Steps::UniqueMaterialConversion.each,
                      QString(Text("TranslationOneTime.Current") + ' ' + ratio + ":1"));
        }}},
      {Unique::ExpeditionTokens,
       {"icon/expedition-token",
        "",
        "TranslationOneTime.ExpeditionTokenBonusTitle",
        {"TranslationOneTime.ExpeditionTokenBonusDesc", Steps::UniqueExpeditionTokens.Percent()},
        recompute(&B::ExpeditionTokenBonusesCalc)}},
      {Unique::PetLoadout,
       {"icon/loadout", "icon/pet", "SoulMain.PetLoadoutTitle", "TranslationOneTime.PetLoadoutSlot",
        [this] { Pet::OpenNext(PD.PetsLoadout); }, true}},
      {Unique::ExpeditionLoadout,
       {"icon/loadout", "icon/expedition", "SoulMain.ExpeditionLoadoutTitle",
        "TranslationOneTime.ExpeditionLoadoutSlot", [this] { Pet::OpenNext(PD.PetsExpeditionLoadout); },
        true}},
      {Unique::ReincarnationPoints,
       {"icon/reincarnation-point",
        "",
        "TranslationOneTime.MReincPtsBonusTitle",
        {"WhackAPotatoShop.ReincPtsBonus", Steps::UniqueReincarnationPoints.Text()},
        recompute(&B::ReincarnationPtsBonusCalc)}},
      {Unique::CardPowerTransfer,
       {"icon/card-power",
        "",
        "TranslationOneTime.CardTransferPowerReductionTitle",
        {"TranslationOneTime.CardTransferPowerReductionDesc", Fill("{0}%", {100 * Steps::chargeKept})},
        recompute(&B::ChargeTransfertPowerCalc)}},
      {Unique::MineralChance,
       {"icon/ore",
        "icon/luck",
        "TranslationOneTime.OutpostMineralChanceTitle",
        {"TranslationOneTime.OutpostMineralChanceDesc", Steps::UniqueMineralChance.Text()},
        recompute(&B::MineralTypeChanceCalc)}},
      {Unique::OutpostLimit,
       {"icon/outpost", "icon/plus", "TranslationOneTime.OutpostLimitTitle",
        "TranslationOneTime.OutpostLimitDesc", [this] { ++PD.OutpostLimit; }, true}},
      {Unique::BuildingTime,
       {"icon/building-speed",
        "",
        "TranslationOneTime.BuildingTimeReductionTitle",
        {"TranslationOneTime.BuildingTimeReductionDesc", Steps::UniqueBuildingTime.Text()},
        recompute(&B::TownBuildFasterCalc)}},
      {Unique::OutpostChance,
       {"icon/outpost",
        "icon/luck",
        "TranslationOneTime.OutpostChanceTitle",
        {"TranslationOneTime.OutpostChanceDesc", Steps::UniqueOutpostChance.Text(1)},
        recompute(&B::OutpostDropChance)}},
      {Unique::TownBuilder,
       {"icon/builder", "icon/plus", "TranslationOneTime.TownBuilderTitle",
        "TranslationOneTime.TownBuilderDesc", [this] { ++PD.CurrentBuilder, ++PD.TotalBuilder; }, true}},
      {Unique::ImprovedMining,
       {"icon/mining",
        "",
        "TranslationOneTime.OutpostMiningSlowdownTitle",
        {"TranslationOneTime.OutpostMiningSlowdownDesc", Steps::UniqueImprovedMining.Text(1)}}},
      {Unique::SweetPotato,
       {"icon/sweet-potato",
        "",
        "TranslationOneTime.SweetPotatoTitle",
        {"TranslationOneTime.ISweetPotatoDesc", Steps::UniqueSweetPotato.Percent()}}},
      {Unique::SweetPotatoReduction,
       {"icon/sweet-potato",
        "icon/arrow-down",
        "TranslationOneTime.SweetPotatoReductionTitle",
        {"TranslationOneTime.SweetPotatoReductionDesc", Steps::UniqueSweetPotatoReduction.Percent()}}},
      {Unique::SkullPowder,
       {"icon/skull-powder",
        "",
        "TranslationOneTime.SkullPowderTitle",
        {"TranslationOneTime.ISkullPowderDesc", Steps::UniqueSkullPowder.Percent()}}},
      {Unique::SkullPowderReduction,
       {"icon/skull-powder",
        "icon/arrow-down",
        "TranslationOneTime.SkullPowderReductionTitle",
        {"TranslationOneTime.SkullPowderReductionDesc", Steps::UniqueSkullPowderReduction.Percent()}}},
  };

  // Its size serves as the next entry number: it is read before the item is appended, so the first
  // item gets entry 0.
  QList<ShopItem> items;
  // Must go through the runs in full and in order, because Bought derives the same positions from
  // the lengths of the runs.
  for (const auto& run : runs)
    for (const Kind& kind = kinds.at(run.kind); const LargeNumber price : run.prices)
      items << ShopItem{.icon = kind.icon,
                        .mark = kind.mark,
                        .title = kind.title,
                        .description = kind.description,
                        .level = Once(PD.FarmingShopUniqueMainGame, items.size()),
                        .price = price,
                        .bought = kind.bought,
                        .kept = kind.kept};
  return items;
}
