/*
 * Builds the farm's shop as four pages of tiles and handles what is special to them: automatic
 * buying, what a transcendence keeps, and reports to the tutorial. Each item bundles callbacks for
 * its price, level and bonus text that read and write PD directly, so the constructor describes
 * the items once and they follow the player's data from then on. After a purchase, `bought`
 * recalculates the bonus that the level feeds. The item lists are built before PD's lists have
 * their sizes; Prepare sees to those before the base shop prepares itself.
 */
#include "FarmingShop.h"

#include "Algorithm.h"
#include "BonusesFunction.h"
#include "FarmTexts.h"
#include "FarmingMain.h"
#include "Form.h"
#include "GrasshopperMain.h"
#include "KeptShare.h"
#include "NotificationManager.h"
#include "Steps.h"

namespace {

// In fries, by the purchases so far. The first plot is kept anyway.
constexpr double AutoPlotCost[plotCount] = {0, 15, 75, 250, 1e5, 1e9, 1e16, 1e35, 1e65, 1e130, 1e200, 1e265};
// One entry shorter than AutoPlotCost, because the first plot isn't for sale here.
constexpr double KeepPlotCost[plotCount - 1] = {2, 25, 100, 5e4, 1e8, 1e14, 1e22, 1e55, 1e115, 1e175, 1e225};

constexpr const char* crops[plantCount] = {"plant/1-3", "plant/2-3", "plant/3-3", "plant/4-3", "plant/5-3",
                                           "plant/6-3", "plant/7-3", "plant/8-3", "plant/9-3"};

// start + (base + slope × level) × (growth + step × level)^level, in whole fries
Cell<LargeNumber> FriesPrice(double start, double base, double slope, double growth, double step) {
  // Copies the numbers, since the lambda outlives this call. With 2, 0, 2, 1.025, 0.00125, level 0
  // costs 2, and level 10 costs 2 + 20 * 1.0375^10, about 30.9, so 31.
  return [=](double level) {
    return Round(start + (base + slope * level) * Pow(BD(growth + step * level), level));
  };
}

// For upgrades that shrink something: the text is the divisor, compounded per level.
Phrase Dividing(double growth) {
  return [=](double level) -> QString { return '/' + Form::Numb(Pow(BD(growth), ToInt(level)), Form::fine); };
}

// A count of purchases, each of which switches the next plot on.
ShopLevel Plots(int32_t& count, std::vector<int32_t>& plots, int given) {
  // Reads and writes the player's own count and flags by reference, so these have to outlive the
  // shop.
  return {[&count] { return count; },
          [&count, &plots, given](double level) {
            count = ToInt(level);
            // Sets every flag anew, so a lower count also switches plots off. With 1 given and a
            // count of 2, plots 0 to 2 are on. The list must already hold plotCount entries.
            for (int plot = 0; plot < plotCount; ++plot) plots[plot] = plot < given + count;
          }};
}

Phrase PlotsSoFar(const char* description, int given) {
  return [=](double level) -> QString {
    return Text(description) + "\n\n" + Text("TranslationOneTime.Current") + '\n' + Form::Full(given + level);
  };
}

}  // namespace

// The order of these calls fixes the page numbers, which the page constants and the tutorial's aim
// "page2", the fries page, rely on.
FarmingShop::FarmingShop(GameManager& gm)
    : Shop(gm, {.currency = {"icon/fries", gm.PD.FrenchFriesCurrent}, .silent = true}) {
  AddProduction();
  AddImprovements();
  AddFriesUpgrades();
  AddUniques();
}

void FarmingShop::AddProduction() {
  Page({.title = "FarmingShop.CTProductionTitle",
        .icon = "icon/healthy-potato",
        .currency = {"icon/healthy-potato", PD.HealthyPotatoCurrent}});
  Add({.icon = "icon/plant-production",
       .title = "TranslationOneTime.FinalProductionTitle",
       .description = {"TranslationOneTime.MFinalProductionDesc",
                       Steps::FarmingShopPlantTotalProduction.Percent()},
       .level = PD.FarmingShopPlantTotalProduction,
       .price =
           [](double level) {
             // Each level costs 100 times the last up to level 50: 1e8, 1e10, 1e12. Beyond that
             // the factor itself grows by 5 percent a level and applies to the whole power, so
             // level 51 costs 1e8 * 105^51.
             return 1e8 * Pow(100 * Pow(BD(1.05), ToInt(Max(0, level - 50))), ToInt(level));
           },
       .bonus = Compounded(Steps::FarmingShopPlantTotalProduction.Factor(), 2),
       .bought = [this] { GM.BOF->PlantTotalProductionCalc(); }});
  Add({.icon = "icon/plant-growth",
       .title = "TranslationOneTime.PlantGrowthSpeedTitle",
       .description = {"TranslationOneTime.PlantGrowthSpeedDesc",
                       Steps::FarmingShopPlantGrowingSpeed.Percent()},
       .level = PD.FarmingShopPlantGrowingSpeed,
       .price = Growing(1e10, 500),
       .bonus = [](double level) -> QString {
         // This divisor grows linearly, by the same amount each level, so Dividing, which
         // compounds, doesn't fit.
         return '/' + Form::Numb(BD(1 + Steps::FarmingShopPlantGrowingSpeed.each * level), Form::fine);
       },
       .bought = [this] { GM.BOF->PlantGrowingSpeedCalc(); }});
  Add({.icon = "icon/plant-rank",
       .title = "TranslationOneTime.PlantRankExpTitle",
       .description = {"TranslationOneTime.IPlantRankExpDesc",
                       Steps::FarmingShopPlantRankExpEarned.Percent()},
       .level = PD.FarmingShopPlantRankExpEarned,
       .price = Growing(1e15, 250),
       .bonus = PerLevel(Steps::FarmingShopPlantRankExpEarned.Percent(), 0, "%"),
       .bought = [this] { GM.BOF->PlantRankExpCalc(); }});
}

void FarmingShop::AddImprovements() {
  Page({.title = "FarmingShop.CTImprovementTitle", .icon = "icon/plant-harvest"});
  for (int plant = 0; plant < plantCount; ++plant) {
    // Looks the plant up at each call and returns a reference, so the price is taken from the
    // player's own count. Holding the reference itself would fail once the collection is resized.
    const auto harvested = [this, plant]() -> LargeNumber& {
      return PD.PlantCollection[plant].ManuallyCreated;
    };
    // Each plant's improvement is paid for with that plant's own manual harvest, not with the
    // page's currency. The callbacks copy `plant`, as they run long after the loop has ended. The
    // level is given as list and index, because the list may still be empty here and grows in
    // CreateFarmingShopUpgrade.
    Add({.icon = crops[plant],
         .title = {"FarmingShop.ImprovementTitle", PlantTier(plant + 1)},
         .description = [=, this](double level) -> QString {
           const QString improves = Text("FarmingShop.ImprovementDesc", 100 * Steps::plantImprovement);
           // At the cap there is no next price to compare with the harvest, so only the plain
           // description is left.
           if (level >= Plant::MaxImprovement) return improves;
           const Plant paysFor(GM, plant);
           const LargeNumber price = Plant::ImprovementCost(ToInt(level));
           return improves + "\n\n" +
                  Text(harvested() < price ? "FarmingShop.ManualCreatedPlantNow"
                                           : "FarmingShop.ManualCreatedPlant",
                       Form::Numb(harvested(), Form::usual.Decimals(1)),
                       Farm::Factor(paysFor.ManuallyCreatedBonus()),
                       Farm::Factor(paysFor.ManuallyCreatedBonus(price)));
         },
         .level = {PD.FarmingShopPlantImprovement, size_t(plant)},
         .cap = Plant::MaxImprovement,
         .price = [](double level) { return Plant::ImprovementCost(ToInt(level)); },
         .bonus = Compounded(1 + Steps::plantImprovement, 2),
         .bought = [this] { RecomputePlantBonuses(); },
         .currency = {crops[plant], harvested, [=](LargeNumber price) { harvested() -= price; }}});
  }
}

void FarmingShop::AddFriesUpgrades() {
  // Locks an upgrade until the total of fries earned reaches the threshold. Spending fries doesn't
  // lock it again, as the current amount plays no part.
  const auto earned = [this](double fries) {
    return ShopLock{[this, fries] { return PD.FrenchFriesTotal >= fries; },
                    [fries] { return Farm::FriesNeeded(fries); }};
  };
  Page({.title = "FarmingShop.CTFrenchFriesCornerTitle",
        .icon = "icon/fries",
        .lock = {[this] { return PD.FriesUnlocked >= 1; },
                 [this] {
                   return Farm::MakeInTotal(Farm::PotatoesNeeded(FarmingMain::potatoesForFries),
                                            PD.HealthyPotatoTotal);
                 }}});
  // The tile is remembered because the tutorial selects it and Transcend writes its level. Being
  // added first makes it the "tile0" that the tutorial aims at. The price index is clamped, since
  // at the cap the level is one past the end of the table.
  autoPlot = Add({.icon = "icon/sprinkler",
                  .title = "FarmingShop.PlotAutoTitle",
                  .description = PlotsSoFar("FarmingShop.PlotAutoDesc", 0),
                  .level = Plots(PD.FarmingShopAutoPlotBought, PD.FarmingShopFriesAutoPlot, 0),
                  .cap = plotCount,
                  .price = [](double level) { return AutoPlotCost[std::min(ToInt(level), plotCount - 1)]; },
                  .bought = [this] { GM.FAMA->guide->Followed(FarmTutorial::BuyAutoPlot); }});
  // Counts bought plots only. The one plot given free is why the cap is plotCount - 1, and why the
  // price index stops at plotCount - 2.
  keepPlot = Add({.icon = "icon/fence",
                  .title = "FarmingShop.KeepPlotTitle",
                  .description = PlotsSoFar("FarmingShop.KeepPlotDesc", 1),
                  .level = Plots(PD.FarmingShopKeepPlotBought, PD.FarmingShopFriesKeepPlot, 1),
                  .cap = plotCount - 1,
                  .price = [](double level) { return KeepPlotCost[std::min(ToInt(level), plotCount - 2)]; }});
  Add({.icon = "icon/plant-harvest",
       .title = "FarmingShop.ManualHarvestFormulaTitle",
       .description = {"FarmingShop.ManualHarvestFormulaDesc",
                       Steps::FarmingShopPlantManualHarvestFormula.Percent()},
       .level = PD.FarmingShopPlantManualHarvestFormula,
       .cap = 3500,
       .price = FriesPrice(2, 0, 2, 1.025, 0.00125),
       .bonus = PerLevel(Steps::FarmingShopPlantManualHarvestFormula.Percent(), 0, "%")});
  Add({.icon = "icon/healthy-potato",
       .title = "TranslationOneTime.HealthyPotatoTitle",
       .description = {"TranslationOneTime.MHealthyPotatoDesc",
                       Steps::FarmingShopPlantHealthyPotatoEarning.Text()},
       .level = PD.FarmingShopPlantHealthyPotatoEarning,
       .cap = 4000,
       .price = FriesPrice(1, 0, 1, 1.015, 0.00075),
       .bonus = Compounded(Steps::FarmingShopPlantHealthyPotatoEarning.Factor()),
       .bought = [this] { GM.BOF->HealthyPotatoBonusCalc(); }});
  Add({.icon = "icon/fries",
       .title = "TranslationOneTime.FriesEarningTitle",
       .description = {"TranslationOneTime.MFriesEarningDesc", Steps::FarmingShopFriesEarning.Text()},
       .level = PD.FarmingShopFriesEarning,
       .cap = 2500,
       .price = FriesPrice(0, 5, 1, 1.075, 0.00375),
       .bonus = Compounded(Steps::FarmingShopFriesEarning.Factor()),
       .bought = [this] { GM.BOF->PlantFriesEarningCalc(); }});
  Add({.icon = "icon/healthy-potato",
       .mark = "icon/fries",
       .title = "TranslationOneTime.FriesHealthyBonusTitle",
       .description = {"TranslationOneTime.IFriesHealthyBonusDesc",
                       Steps::FarmingShopFriesHealthyBonus.Percent()},
       .level = PD.FarmingShopFriesHealthyBonus,
       .cap = 3500,
       .price = FriesPrice(0, 10, 2, 1.025, 0.00125),
       .bonus = PerLevel(Steps::FarmingShopFriesHealthyBonus.Percent(), 0, "%"),
       .bought = [this] { GM.BOF->HealthyPotatoBonusCalc(); }});
  Add({.icon = "icon/grasshopper",
       .title = "TranslationOneTime.GrasshopperDamageTitle",
       .description = {"TranslationOneTime.MGrasshopperDamageDesc",
                       Steps::FarmingShopFriesGrasshopperDamage.Text()},
       .level = PD.FarmingShopFriesGrasshopperDamage,
       .cap = 2000,
       .price = FriesPrice(0, 150, 25, 1.5, 0.02),
       .bonus = Compounded(Steps::FarmingShopFriesGrasshopperDamage.Factor()),
       .lock = earned(FarmingMain::friesForGrasshoppers),
       .bought = [this] { GM.BOF->GrasshopperDamageCalc(); }});
  Add({.icon = "icon/contagion",
       .title = "TranslationOneTime.ContagionHPTitle",
       .description = {"TranslationOneTime.ContagionHPDesc", Steps::FarmingShopFriesContagionHP.Percent()},
       .level = PD.FarmingShopFriesContagionHP,
       .cap = 300,
       .price = FriesPrice(0, 500, 100, 2, 0.04),
       .bonus = Dividing(Steps::FarmingShopFriesContagionHP.Factor()),
       .lock = earned(FarmingMain::friesForGrasshoppers),
       .bought = [this] {
         // The health has to fall first: damage already done may now be enough, and
         // CheckContagionLevel then cleans the contagion at once instead of waiting for the next
         // fight.
         GM.BOF->ContagionHPCalc();
         GM.GHLM->CheckContagionLevel();
       }});
  Add({.icon = "icon/protein",
       .title = "TranslationOneTime.ProteinEarningTitle",
       .description = {"TranslationOneTime.MProteinEarningDesc", Steps::FarmingShopFriesProtein.Text()},
       .level = PD.FarmingShopFriesProtein,
       .cap = 1500,
       .price = FriesPrice(0, 1e9, 2e8, 1.75, 0.03),
       .bonus = Compounded(Steps::FarmingShopFriesProtein.Factor()),
       .lock = earned(FarmingMain::friesForProtein),
       .bought = [this] { GM.BOF->PlantProteinEarningCalc(); }});
  Add({.icon = "icon/assembly",
       .title = "TranslationOneTime.AssemblyCostTitle",
       .description = {"TranslationOneTime.MAssemblyCostDesc", Steps::FarmingShopFriesAssemblyCost.Percent()},
       .level = PD.FarmingShopFriesAssemblyCost,
       .cap = 250,
       .price = FriesPrice(0, 2.5e9, 5e8, 2.25, 0.05),
       .bonus = Dividing(Steps::FarmingShopFriesAssemblyCost.Factor()),
       .lock = earned(FarmingMain::friesForProtein),
       .bought = [this] { GM.BOF->AssemblyCostReductionCalc(); }});
}

void FarmingShop::AddUniques() {
  Page({.title = "FarmingShop.CTFrenchFriesUniqueCornerTitle",
        .icon = "icon/star",
        .lock = {[this] { return PD.FriesUniqueShopUnlocked >= 1; },
                 [this] {
                   return Farm::MakeInTotal(Farm::FriesNeeded(FarmingMain::friesForUniques),
                                            PD.FrenchFriesTotal);
                 }}});
  QList<ShopItem> items = FarmUniques() + MainGameUniques();
  items << ShopItem{.icon = "icon/plant-harvest",
                    .mark = "icon/auto",
                    .title = "FarmingShop.AutoBuyImprovementTitle",
                    .description = "FarmingShop.AutoBuyImprovementDesc",
                    .level = PD.FarmingShopAutoBuyImprovementOnPrestige,
                    .price = 200,
                    .kept = true};
  // Cheapest first, by the price at level 0; items of equal price keep their order. AutoBuyAll
  // depends on this, as it stops at the first tile it can't buy.
  std::ranges::stable_sort(items, std::less(), [](const ShopItem& item) { return item.price(0); });
  for (ShopItem& item : items) {
    // Overrides whatever the item lists say: each unique is bought once.
    item.cap = 1;
    // Asks HidesMaxed at each call, so switching the setting works without rebuilding the page.
    item.hidden = [this](double level) { return level >= 1 && HidesMaxed(); };
    Add(std::move(item));
  }
}

// The lists must have their sizes before the base class runs, since items read their levels from
// them.
void FarmingShop::Prepare() {
  CreateFarmingShopUpgrade();
  Shop::Prepare();
}

void FarmingShop::CreateFarmingShopUpgrade() {
  // Only ever lengthens a list: entries already there keep their values, and new ones start at 0.
  const auto grow = [](std::vector<int32_t>& list, size_t size) { list.resize(std::max(list.size(), size)); };
  grow(PD.FarmingShopPlantImprovement, plantCount);
  grow(PD.FarmingShopFriesAutoPlot, plotCount);
  grow(PD.FarmingShopFriesKeepPlot, plotCount);
  // The first plot is kept without a purchase. Plots sets this flag too, but only when a level is
  // written.
  PD.FarmingShopFriesKeepPlot[0] = 1;
  grow(PD.FarmingShopUniqueHealthy, 36);
  grow(PD.FarmingShopUniqueFries, 19);
  grow(PD.FarmingShopUniqueGrasshopperDmg, 25);
  grow(PD.FarmingShopUniqueContagionHP, 16);
  grow(PD.FarmingShopUniqueProtein, 22);
  grow(PD.FarmingShopUniqueMainGame, 133);
  // They choose a price.
  PD.FarmingShopAutoPlotBought = std::max(PD.FarmingShopAutoPlotBought, 0);
  PD.FarmingShopKeepPlotBought = std::max(PD.FarmingShopKeepPlotBought, 0);
}

// Cuts the shop back for a new transcendence. `before` is the count without the new one, hence
// before + 1 for the kept shares. Plant improvements and most fries upgrades keep a share, the
// production page and two fries upgrades fall to 0, and the plots get a count that depends on
// `before` alone.
void FarmingShop::Transcend(int before) {
  for (int32_t& level : PD.FarmingShopPlantImprovement)
    Algorithm::KeepOnTranscendence(level, Kept::plants.At(before + 1));
  for (int32_t* level :
       {&PD.FarmingShopFriesEarning, &PD.FarmingShopFriesHealthyBonus, &PD.FarmingShopFriesGrasshopperDamage,
        &PD.FarmingShopFriesContagionHP, &PD.FarmingShopFriesProtein, &PD.FarmingShopFriesAssemblyCost})
    Algorithm::KeepOnTranscendence(*level, Kept::fries.At(before + 1));
  PD.FarmingShopPlantTotalProduction = PD.FarmingShopPlantGrowingSpeed = PD.FarmingShopPlantRankExpEarned = 0;
  PD.FarmingShopPlantHealthyPotatoEarning = PD.FarmingShopPlantManualHarvestFormula = 0;

  // One plot for the first five values, then one more for every second: 5 and 6 give 2, 7 and 8
  // give 3, until plotCount is reached.
  const int plots = before < 5 ? 1 : std::min((before - 5) / 2 + 2, plotCount);
  // Goes through the item's writer, not the field, so that the flags of the single plots change
  // with the count. It replaces the bought count, even a higher one.
  autoPlot->item.level.write(plots);
  // One less at most, as the plot given free comes on top.
  keepPlot->item.level.write(std::min(plots, plotCount - 1));

  for (const ShopTile* tile : std::as_const(Pages[UniquePage]->Tiles))
    if (!tile->item.kept) tile->item.level.write(0);
  ResetUniqueFactors();
  Shop::OpenPage(ProductionPage);
}

// Turns the page before telling the guide, whose aims depend on the current page. While the fries
// are locked, nothing is reported.
void FarmingShop::OpenPage(int page) {
  Shop::OpenPage(page);
  if (page == FriesPage && PD.FriesUnlocked >= 1) GM.FAMA->guide->Followed(FarmTutorial::OpenFriesPage);
}

// The selection has to be in place before the guide hears of it, because the next step's aim moves
// to the buy button only if this tile is selected.
void FarmingShop::Select(ShopTile* tile) {
  Shop::Select(tile);
  if (tile == autoPlot) GM.FAMA->guide->Followed(FarmTutorial::ChooseAutoPlot);
}

// Buys the uniques that are left, cheapest first, until one can't be bought, and selects that one
// to show what comes next. If everything was bought, nothing stays selected.
void FarmingShop::AutoBuyAll() {
  if (!OffersBuyAll()) return;
  QList<ShopTile*> left = Pages[UniquePage]->Tiles;
  // Works on a copy of the list, so the page keeps its maxed tiles.
  left.removeIf([](const ShopTile* tile) { return tile->Maxed(); });
  // The search does the buying: Buy is the test, run on one tile after another, and the first that
  // returns false ends it.
  const auto tooDear = std::ranges::find_if_not(left, &ShopTile::Buy);
  if (tooDear == left.end()) return Unselect();
  // Told only when not a single tile could be bought; after a partial success the selection alone
  // is the answer.
  if (tooDear == left.begin()) GM.NTM->TellNotEnough();
  Select(*tooDear);
}

// Buys levels for the production page, whose items are all paid in healthy potatoes. It checks no
// cap and calls `bought` without testing it, which fits because none of the three items has a cap
// and each sets `bought`.
void FarmingShop::TryToAutoBuyPage1() {
  for (const ShopTile* tile : std::as_const(Pages[ProductionPage]->Tiles)) {
    const ShopItem& item = tile->item;
    int level = ToInt(tile->Level());
    // Works on a local copy of the level, and a result of 0 means that nothing was bought, so
    // neither the write nor the recalculation is needed.
    if (Algorithm::DoApproxBuyLevels(level, PD.HealthyPotatoCurrent, item.price) == 0) continue;
    // Must come before `bought`, which recalculates from the stored level.
    item.level.write(level);
    item.bought();
  }
}

// An improvement runs all three calculations, while each upgrade of the production page runs just
// its own.
void FarmingShop::RecomputePlantBonuses() {
  GM.BOF->PlantTotalProductionCalc();
  GM.BOF->PlantGrowingSpeedCalc();
  GM.BOF->PlantRankExpCalc();
}

bool FarmingShop::HidesMaxed() const {
  return PD.FarmingShopShowHideMaxed != 0;
}
// Offered only after a transcendence, and only while a unique is still to be had; an empty page
// counts as all maxed.
bool FarmingShop::OffersBuyAll() const {
  return PD.Transcendence > 0 && !std::ranges::all_of(Pages[UniquePage]->Tiles, &ShopTile::Maxed);
}
