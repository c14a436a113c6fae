/*
 * Builds the shop where residue buys upgrades: a first page of capped rows, each written out, and
 * a second page made from the `endless` table. Levels and best levels live in the player's record,
 * and the rows reach them by reference or by pointer to member. A purchase runs the row's
 * `bought`, where it has one, so that what depends on the level follows. Endless rows also go
 * round in a circle: `Ascend` notes their levels and clears them, `TryToBuyMaxUpgradeFree` brings
 * them back as the total of residue grows, and `Transcend` forgets what was noted.
 */
#include "CowFactoryShop.h"

#include "CowFactoryMain.h"
#include "Form.h"
#include "LevelCost.h"
#include "MaterialConversion.h"
#include "Recomputes.h"
#include "Steps.h"

// A row of the second page: levels without end, until the next ascension.
struct EndlessUpgrade {
  // Pointers to members rather than values: the table itself stays constant, and `PD.*level` reads
  // and writes the number in the record.
  double PlayerData::*level;
  double PlayerData::*best;
  const char* text;  // how the ids of its title and description begin
  const char* icon;
  double base, growth;
  // Held against `TotalResidueBD`, while the shop's currency is `CurrentResidueBD`; what a player
  // has left to spend doesn't count for this.
  double residue;  // created in this ascension
  int ascensions;
  // To be called after each change of the level, or the bonus keeps its old value. A purchase
  // passes true for `important`, a free raise false.
  void (*recompute)(GameManager& GM, bool important);
  int raises = 0;  // by `BonusID`, where an evolution may end it

  // The growth creeps up with the level, so the price outruns a plain power. With base 10 and
  // growth 1.05, level 0 costs 10, and level 100 costs 10 * 1.07^100, about 8,677, where a fixed
  // 1.05 would give about 1,315.
  LargeNumber Price(double atLevel) const { return base * Pow(BD(growth + 0.0002 * atLevel), atLevel); }
};

namespace {

// Below this count of ascensions `Ascend` stores no best level and `BestLevel` shows none.
constexpr int ascensionsToRemember = 10;

// Both fields must share one suffix: LEVELS(BrewExp) stands for CowShopBrewExp and
// CowShopHighestBrewExp. It fills the first two members of a row, so the order here has to match
// the struct.
#define LEVELS(field) &PlayerData::CowShop##field, &PlayerData::CowShopHighest##field

// clang-format off
const EndlessUpgrade endless[] = {
    {LEVELS(AttackBonus), "MAttackBonus", "icon/attack", 10, 1.05, 0, 0,
     RecomputeAttack},
    {LEVELS(HPBonus), "MHPBonus", "icon/health", 10, 1.05, 0, 0,
     RecomputeHealth},
    {LEVELS(PotatoBonus), "MPotatoBonus", "icon/potato", 20, 1.0525, 500, 0,
     Recompute<&BonusesFunction::DediradiBonusesCalc>, SharedBonusID::POTATO},
    {LEVELS(ClassExpBonus), "MClassExpBonus", "icon/experience", 30, 1.055, 1000, 0,
     Recompute<&BonusesFunction::PlayerExpBonusesCalc>},
    {LEVELS(ConfectionBonus), "MConfExpBonus", "icon/confection", 50, 1.0575, 2000, 0,
     Recompute<&BonusesFunction::ConfeptionExpBonusCalc>},
    {LEVELS(PerkBonus), "MPerkBonus", "icon/skull", 75, 1.06, 3500, 0,
     Recompute<&BonusesFunction::DeathPerkBonusCalc>, SharedBonusID::SKULL},
    {LEVELS(ReincarnationBonus), "MReincarnationExpBonus", "icon/reincarnation-exp", 100, 1.065, 5000, 0,
     Recompute<&BonusesFunction::ReincarnationBonusCalc>},
    {LEVELS(ItemRatingBonus), "MItemRatingBonus", "icon/item-rating", 150, 1.07, 7500, 0,
     Recompute<&BonusesFunction::ItemRatingBonusCalc>},
    {LEVELS(MilkBonus), "MMilkBonus", "icon/milk", 200, 1.075, 15'000, 1,
     Recompute<&BonusesFunction::MilkBonusCalc>},
    {LEVELS(WormQtyBonus), "MWormQtyBonus", "icon/worm", 300, 1.08, 30'000, 2,
     Recompute<&BonusesFunction::WormQtyCalc>},
    {LEVELS(BrewExp), "MBrewExpBonus", "icon/brewing", 500, 1.085, 50'000, 3,
     Recompute<&BonusesFunction::BrewExpCalc>},
    {LEVELS(PoopBonus), "MPoopBonus", "icon/poop", 600, 1.09, 75'000, 4,
     Recompute<&BonusesFunction::PoopBonusCalc>},
    {LEVELS(PetLevelExp), "MPetLevelExpBonus", "icon/pet-level", 2500, 1.095, 1e5, 5,
     Recompute<&BonusesFunction::PetLevelExpCalc>},
    {LEVELS(CalciumBonus), "MCalciumBonus", "icon/calcium", 5000, 1.1, 1.5e5, 6,
     Recompute<&BonusesFunction::CalciumBonusCalc>},
    {LEVELS(FermentingExp), "MFermentingBonus", "icon/fermenting", 1e4, 1.125, 2.5e5, 7,
     Recompute<&BonusesFunction::FermentingBonusCalc>},
    {LEVELS(CardPowerBonus), "MCardPowerBonus", "icon/card-power", 1e5, 1.15, 1e6, 8,
     Recompute<&BonusesFunction::CardPowerCalc>},
    {LEVELS(PetRankExp), "MPetRankExpBonus", "icon/pet-rank", 1e6, 1.175, 1e7, 9,
     Recompute<&BonusesFunction::PetRankExpCalc>},
    {LEVELS(CardExp), "MCardExpBonus", "icon/card-exp", 1e7, 1.2, 1e8, 10,
     Recompute<&BonusesFunction::CardExpCalc>},
    {LEVELS(ReincPtsBonus), "MReincPtsBonus", "icon/reincarnation-point", 1e9, 1.25, 1e10, 12,
     Recompute<&BonusesFunction::ReincarnationPtsBonusCalc>},
    {LEVELS(PetDamageBonus), "MPetDmgBonus", "icon/pet-damage", 1e11, 1.3, 1e12, 14,
     Recompute<&BonusesFunction::PetDamageCalc>},
};
// clang-format on

Cell<LargeNumber> Climbing(double base, double growth) {
  // A factor that rises by one base a level, times a power. Climbing(2000, 1.25) asks 2000 at
  // level 0, 2000 * 2 * 1.25 = 5000 at level 1 and 2000 * 3 * 1.5625 = 9375 at level 2. The
  // numbers are captured by value because the function outlives this call.
  return [=](double level) { return base * (level + 1) * Pow(BD(growth), ToInt(level)); };
}

// `ByResidue` gives the share of the cost that remains, so a share of 0.85 reads as 15 percent
// off. The row's level isn't looked at: the text is the same before and after the purchase.
QString ReincarnationDiscount(const PlayerData& PD) {
  return Form::Percent((1 - LevelCost::ByResidue(PD.TotalResidueBD, 1)) * 100, Form::usual.Decimals(1));
}

}  // namespace

// The greeting is a function and not a finished text: `Overview` reads figures that change, and it
// goes through `GM.COFM`, which need not exist yet while this shop is being built.
CowFactoryShop::CowFactoryShop(GameManager& gm)
    : Shop(gm, {.currency = {"icon/residue", gm.PD.CurrentResidueBD},
                .greeting = [this] { return Overview(); },
                .wholeNumbers = true}) {
  // Rows join the page opened last, so each `Page` call has to stand before the rows that belong
  // to it.
  Page({.title = "CowFactoryShop.CowFacShopTitle"});
  AddCapped();
  Page({.title = "CowFactoryShop.CowFacShopTitle"});
  for (const EndlessUpgrade& row : endless) AddEndless(row);
}

// Designated initialisers leave out what a row doesn't need. Where `bought` is given, it either
// recomputes one bonus from the record or changes a field of the record itself; the second kind
// must run just once for each level.
void CowFactoryShop::AddCapped() {
  // clang-format off
  Add({.icon = "icon/whack-point", .title = "TranslationOneTime.WhackScore",
       .description = [] { return Text("CowFactoryShop.WhackScoreDesc", Steps::CowShopWhackScore.Text()); },
       .level = PD.CowShopWhackScore, .cap = 25, .price = Growing(5, 1.1),
       .bonus = Compounded(Steps::CowShopWhackScore.Factor(), 1),
       .bought = [this] { GM.BOF->WhackScoreCalc(); }});
  Add({.icon = "icon/inventory", .title = "TranslationOneTime.InventorySlotTitle",
       .description = "TranslationOneTime.InventorySlotInfo", .level = PD.CowShopInventorySlot, .cap = 5,
       .price = Growing(5, 10), .bought = [this] { GM.BOF->InventorySlotCount(); }, .kept = true});
  Add({.icon = "icon/healthy-potato", .title = "TranslationOneTime.HealthyPotatoTitle",
       .description = {"TranslationOneTime.MHealthyPotatoDesc", Steps::CowShopHealthyPotato.Text()},
       .level = PD.CowShopHealthyPotato, .cap = 25, .price = Growing(25, 1.05),
       .bonus = Compounded(Steps::CowShopHealthyPotato.Factor(), 1),
       .bought = [this] { GM.BOF->HealthyPotatoBonusCalc(); }, .kept = true});
  // The size of the discount follows the residue created so far, not the level, so the bonus is a
  // function here instead of a step for each level.
  Add({.icon = "icon/reincarnation-exp", .title = "CowFactoryShop.ReincExpReducTitle",
       .description = "CowFactoryShop.ReincExpReducDesc", .level = PD.CowShopReincExpReduc, .cap = 1,
       .price = 100, .bonus = [this] { return ReincarnationDiscount(PD); }});
  Add({.icon = "icon/larva", .mark = "icon/star", .title = "CowFactoryShop.LarvaMultiTitle",
       .description = "CowFactoryShop.LarvaMultiDesc", .level = PD.CowShopLarvaMulti, .cap = 1, .price = 150,
       .bought = [this] { GM.BOF->LarvaQtyCalc(); }});
  Add({.icon = "icon/material", .mark = "icon/trade", .title = "CowFactoryShop.MaterialConversionTitle",
       .description = [this] { return MaterialConversionText(GM); }, .level = PD.CowShopMaterialConversion,
       .cap = 4, .price = Growing(200, 1.25), .bonus = PerLevel(1), .kept = true});
  // `ended` asks the record each time it is called, so the row follows an evolution that comes
  // after the shop was built.
  Add({.icon = "icon/potato", .mark = "icon/auto", .title = "CowFactoryShop.AutoUpgradeTitle",
       .description = "CowFactoryShop.AutoUpgradeDesc", .level = PD.CowShopAutoUpgradeQty, .cap = 1,
       .price = 300, .ended = [this] { return Evolution::SweetPotatoes(PD); }, .kept = true});
  Add({.icon = "icon/skull", .mark = "icon/auto", .title = "CowFactoryShop.AutoPerkTitle",
       .description = "CowFactoryShop.AutoPerkDesc", .level = PD.CowShopAutoPerkQty, .cap = 1, .price = 300,
       .ended = [this] { return Evolution::SkullPowder(PD); }, .kept = true});
  Add({.icon = "icon/material", .title = "CowFactoryShop.EnhancingMatQtyTitle",
       .description = "CowFactoryShop.EnhancingMatQtyDesc", .level = PD.CowShopEnhancingMatQty, .cap = 1,
       .price = 500, .bought = [this] { GM.BOF->EnhancingMaterialQuantityCalc(); }});
  Add({.icon = "icon/potato", .mark = "icon/plus", .title = "CowFactoryShop.RarityMinTitle",
       .description = "CowFactoryShop.PotatoSpawnQty", .level = PD.CowShopPotatoSpawnQty, .cap = 1,
       .price = 1000, .bought = [this] { GM.BOF->SpawnMoreDediradiCalc(); }});
  Add({.icon = "icon/residue", .title = "TranslationOneTime.MResidueBonusTitle",
       .description = {"CowFactoryShop.ResidueBonusDesc", Steps::CowShopResidueBonus.Text()},
       .level = PD.CowShopResidueBonus, .cap = 10, .price = Climbing(2000, 1.25),
       .bonus = PerLevel(Steps::CowShopResidueBonus.Percent(), 0, "%"), .lock = Ascended(1),
       .bought = [this] { GM.BOF->ResidueBonusCalc(); }});
  // Adds to the field directly instead of working it out from the level. Running this again
  // without a purchase would hand out another slot.
  Add({.icon = "icon/pet", .mark = "icon/plus", .title = "CowFactoryShop.SlotAirTitle",
       .description = "CowFactoryShop.SlotAirDesc", .level = PD.CowShopSlotAir, .cap = 1, .price = 75'000,
       .lock = Ascended(2), .bought = [this] { PD.SlotAir += 1; }, .kept = true});
  Add({.icon = "icon/fries", .title = "TranslationOneTime.FriesEarningTitle",
       .description = {"TranslationOneTime.IFriesEarningDesc", Steps::CowShopFries.Percent()},
       .level = PD.CowShopFries, .cap = 100, .price = Soaring(2500, 1, 1.02),
       .bonus = PerLevel(Steps::CowShopFries.Percent(), 0, "%"), .lock = Ascended(3),
       .bought = [this] { GM.BOF->PlantFriesEarningCalc(); }, .kept = true});
  Add({.icon = "icon/larva-efficiency", .title = "TranslationOneTime.MLarvaEffTitle",
       .description = {"CowFactoryShop.LarvaEffDesc", Steps::CowShopLarvaEff.Text()},
       .level = PD.CowShopLarvaEff, .cap = 20, .price = Climbing(5000, 1.3),
       .bonus = PerLevel(Steps::CowShopLarvaEff.Percent(), 0, "%"), .lock = Ascended(4),
       .bought = [this] { GM.BOF->LarvaEfficiencyCalc(); }});
  // Base and exponent both rise with the level: 1000 * (5 * (level + 1))^level. That is 1,000 at
  // level 0, then 10,000, 225,000 and 8 million, and 390,625,000 for the fifth and last level.
  Add({.icon = "icon/clock", .title = "CowFactoryShop.AreaRestartTitle",
       .description = "WhackAPotatoShop.AreaRestart", .level = PD.CowShopAreaRestart, .cap = 5,
       .price = [](double level) { return 1000 * Pow(BD(5 * (level + 1)), ToInt(level)); },
       .bonus = PerLevel(1), .lock = Ascended(4), .kept = true});
  Add({.icon = "icon/grasshopper", .title = "TranslationOneTime.GrasshopperDamageTitle",
       .description = {"TranslationOneTime.IGrasshopperDamageDesc", Steps::CowShopGrasshopperDmg.Percent()},
       .level = PD.CowShopGrasshopperDmg, .cap = 100, .price = Soaring(50'000, 1, 1.0225),
       .bonus = PerLevel(Steps::CowShopGrasshopperDmg.Percent(), 0, "%"), .lock = Ascended(5),
       .bought = [this] { GM.BOF->GrasshopperDamageCalc(); }});
  Add({.icon = "icon/protein", .title = "TranslationOneTime.ProteinEarningTitle",
       .description = {"TranslationOneTime.IProteinEarningDesc", Steps::CowShopProtein.Percent()},
       .level = PD.CowShopProtein, .cap = 100, .price = Soaring(2.5e6, 1, 1.025),
       .bonus = PerLevel(Steps::CowShopProtein.Percent(), 0, "%"), .lock = Ascended(7),
       .bought = [this] { GM.BOF->PlantProteinEarningCalc(); }});
  // Shares `LarvaQtyCalc` with the single level of CowShopLarvaMulti above, so a change to that
  // calculation touches both rows. The last of the 20 levels costs 15,000 * 20 * 1.35^19, about 90
  // million.
  Add({.icon = "icon/larva", .title = "TranslationOneTime.MLarvaQtyTitle",
       .description = {"CowFactoryShop.LarvaQtyDesc", Steps::CowShopLarvaQty.Text()},
       .level = PD.CowShopLarvaQty, .cap = 20, .price = Climbing(15'000, 1.35),
       .bonus = PerLevel(Steps::CowShopLarvaQty.Percent(), 0, "%"), .lock = Ascended(9),
       .bought = [this] { GM.BOF->LarvaQtyCalc(); }});
  // Like the slot above, a direct addition: the two levels raise the limit by two in all, one at
  // each purchase.
  Add({.icon = "icon/expedition", .mark = "icon/plus", .title = "ExpeditionShop.ExpeSlotTitle",
       .description = "ExpeditionShop.ExpeSlotDesc", .level = PD.CowShopExpeditionSlot, .cap = 2,
       .price = Growing(1e9, 1e5), .lock = Ascended(10), .bought = [this] { PD.ExpeditionLimit += 1; },
       .kept = true});
  Add({.icon = "icon/card", .mark = "icon/plus", .title = "CowFactoryShop.AdditionalCardTitle",
       .description = "CowFactoryShop.AdditionalCardDesc", .level = PD.CowShopAdditionalCard, .cap = 1,
       .price = 1e13, .lock = Ascended(12), .bought = [this] { PD.ExpeditionCardReward += 1; },
       .kept = true});
  Add({.icon = "icon/card-power", .mark = "icon/fast",
       .title = "TranslationOneTime.ChargeTransfertPowerTitle",
       .description = "TranslationOneTime.ChargeTransfertPowerDesc", .level = PD.CowShopChargeTransfertPower,
       .cap = 10, .price = Growing(1e12, 5), .lock = Ascended(12)});
  Add({.icon = "icon/expedition-token", .title = "TranslationOneTime.ExpeditionTokenBonusTitle",
       .description = {"TranslationOneTime.ExpeditionTokenBonusDesc",
                       Steps::CowShopExpeditionToken.Percent()},
       .level = PD.CowShopExpeditionToken, .cap = 10, .price = Growing(1e20, 1e7),
       .bonus = PerLevel(Steps::CowShopExpeditionToken.Percent(), 2, "%"), .lock = Ascended(15),
       .bought = [this] { GM.BOF->ExpeditionTokenBonusesCalc(); }});
  // Takes one off the count that is already running, so the purchase is felt at once: 5 becomes 4.
  // The floor of 1 keeps it from reaching zero, so 1 stays 1.
  Add({.icon = "icon/outpost", .title = "TranslationOneTime.GuarantedOutpostTitle",
       .description = "TranslationOneTime.GuarantedOutpostDesc", .level = PD.CowShopGuarantedOutpost,
       .cap = 7, .price = Soaring(1e25, 1e6, 100), .bonus = PerLevel(1), .lock = Ascended(15),
       .bought = [this] { PD.NextDecentOutpostPity = std::max(PD.NextDecentOutpostPity - 1, 1); },
       .kept = true});
  Add({.icon = "icon/pet-capture", .title = "TranslationOneTime.PetDropChanceTitle",
       .description = {"TranslationOneTime.PetDropChanceDesc", Steps::CowShopPetCaptureChance.Percent()},
       .level = PD.CowShopPetCaptureChance, .cap = 20, .price = Soaring(1e30, 1e5, 2),
       .bonus = PerLevel(Steps::CowShopPetCaptureChance.Percent(), 0, "%"), .lock = Ascended(15),
       .bought = [this] { GM.BOF->PetCaptureChanceCalc(); }});
  // Without `bought`, a purchase here triggers no recompute. Code that uses this level has to read
  // it from the record when it needs it.
  Add({.icon = "icon/hardness", .title = "TranslationOneTime.HardnessScalingTitle",
       .description = {"TranslationOneTime.HardnessScalingDesc", Steps::CowShopHardnessScaling.Text()},
       .level = PD.CowShopHardnessScaling, .cap = 30, .price = Soaring(1e145, 100, 1.5),
       .bonus = PerLevel(Steps::CowShopHardnessScaling.Percent(), 0, "%"), .lock = Ascended(25)});
  Add({.icon = "icon/stone", .title = "CowFactoryShop.StoneChanceScalingTitle",
       .description = {"CowFactoryShop.StoneChanceScalingDesc", Steps::CowShopStoneChanceScaling.each},
       .level = PD.CowShopStoneChanceScaling, .cap = 20, .price = Soaring(1e160, 1e5, 10),
       .bonus = PerLevel(Steps::CowShopStoneChanceScaling.each, 4), .lock = Ascended(25)});
  // The step isn't taken from `Steps`: the description and the bonus each spell out 1 percent, so
  // the two must be changed together.
  Add({.icon = "icon/mining", .title = "TranslationOneTime.OutpostMiningSlowdownTitle",
       .description = {"TranslationOneTime.OutpostMiningSlowdownDesc", "1%"},
       .level = PD.CowShopImprovedMining, .cap = 15, .price = Soaring(1e250, 1e10, 100),
       .bonus = PerLevel(1, 0, "%"), .lock = Ascended(30)});
  Add({.icon = "icon/sweet-potato", .title = "TranslationOneTime.SweetPotatoTitle",
       .description = {"TranslationOneTime.ISweetPotatoDesc", Steps::CowShopSweetPotato.Percent()},
       .level = PD.CowShopSweetPotato, .cap = 10, .price = Soaring(1e300, 1e25, 1e5),
       .bonus = PerLevel(Steps::CowShopSweetPotato.Percent(), 0, "%"), .lock = Ascended(35)});
  // clang-format on
}

// The functions below keep a reference to `row`, so it must live as long as the shop; the rows of
// the static table do. The locals `text` and `ascended` are captured by value because they end
// with this call.
void CowFactoryShop::AddEndless(const EndlessUpgrade& row) {
  // A row with "MAttackBonus" gets the ids TranslationOneTime.MAttackBonusTitle and
  // TranslationOneTime.MAttackBonusDesc.
  const QByteArray text = QByteArray("TranslationOneTime.") + row.text;
  // Serves as one half of a double lock: the row opens when both the ascensions and the residue
  // suffice. The text names the ascensions first and turns to residue once they are met, so
  // CardPowerBonus asks for its 8 ascensions and after that for 1e6 residue.
  const ShopLock ascended = Ascended(row.ascensions);
  Add({.icon = row.icon,
       .title = [text] { return Text(text + "Title"); },
       .description = [text] { return Text(text + "Desc", 100 * Steps::residueEndless); },
       .level = PD.*row.level,
       .price = [&row](double level) { return row.Price(level); },
       .bonus = Compounded(1 + Steps::residueEndless, 2),
       .lock = {[=, this, &row] { return ascended.open(0) && PD.TotalResidueBD >= row.residue; },
                [=, &row]() -> QString {
                  if (!ascended.open(0)) return ascended.text(0);
                  return Form::Numb(row.residue) + '\n' + Text("TranslationOneTime.Residue");
                }},
       .bought = [this, &row] { row.recompute(GM, true); },
       .automatic = [this] { return PD.ASCResidueTakeAway != 0; },
       .ended = [this, &row] { return Evolution::Ended(PD, row.raises); },
       .kept = true,
       .levelNote = [this, &row] { return BestLevel(row); }});
}

// Grey once the level has come back.
QString CowFactoryShop::BestLevel(const EndlessUpgrade& row) const {
  if (PD.AscensionCount < ascensionsToRemember) return {};
  const QString best = '(' + Form::Numb(BD(PD.*row.best)) + ')';
  // With a best of 40, level 39 shows a plain (40) and level 40 a grey one.
  return PD.*row.best > PD.*row.level ? best : "<color=grey>" + best + "</color>";
}

// Rounds follow each other by timer until one raises nothing; then the chain ends, and it takes a
// new call to start it once more residue is there. During offline calculation a call does a single
// round and sets no timer.
void CowFactoryShop::TryToBuyMaxUpgradeFree() {
  if (RaiseForFree() && !GM.DoingOfflineMath()) Invoke(&CowFactoryShop::TryToBuyMaxUpgradeFree, 0.05);
}

// The ascensions that a row's lock asks for don't count here.
bool CowFactoryShop::RaiseForFree() {
  // Goes through the whole table even after a raise, so in one round each row gains at most one
  // level and a cheap row can't hold up the rest.
  bool raised = false;
  for (const EndlessUpgrade& row : endless) {
    double& level = PD.*row.level;
    // A level that has come back to its best stops here, unless `ASCResidueTakeAway` is at least
    // 1; then rows climb past it for free as well.
    if (level >= PD.*row.best && PD.ASCResidueTakeAway < 1) continue;
    // The price is held against all residue created and nothing is deducted. Both sides are
    // rounded, so a fraction short doesn't matter: at level 1 the attack row costs 10.502, rounded
    // 11, which a total of 10.6 meets and 10.4 doesn't.
    if (!(PD.TotalResidueBD >= row.residue && Round(PD.TotalResidueBD) >= Round(row.Price(level)))) continue;
    level += 1;
    row.recompute(GM, false);
    raised = true;
  }
  return raised;
}

// The count is already the new one, so the tenth ascension is the first to be remembered. When the
// same ascension is started again, the levels go but the best ones stay as they were. No bonus is
// recomputed here; those worked out from the old levels stand until their calculations run.
void CowFactoryShop::Ascend(bool counted) {
  for (const EndlessUpgrade& row : endless) {
    // Must come before the level is cleared, or the best would be stored as 0.
    if (counted && PD.AscensionCount >= ascensionsToRemember) PD.*row.best = PD.*row.level;
    PD.*row.level = 0;
  }
}

// With the best levels at 0, the free raises have nothing to win back, and while
// `ASCResidueTakeAway` is below 1 they skip these rows. The loop leaves the current levels alone.
void CowFactoryShop::Transcend() {
  KeepOnTranscendence(0);
  for (const EndlessUpgrade& row : endless) PD.*row.best = 0;
}

// Shows the total created, since locks and free raises go by that, and lets the factory add its
// own residue text.
QString CowFactoryShop::Overview() const {
  return QStringList{Text("CowFactoryShop.CowFacShopDesc"),
                     Text("CowFactoryShop.ResidueCreatedAsc") + '\n' + Form::Numb(PD.TotalResidueBD),
                     Text("TranslationOneTime.HoldClickToBuyFast"), GM.COFM->ResidueText()}
      .join("\n\n");
}
