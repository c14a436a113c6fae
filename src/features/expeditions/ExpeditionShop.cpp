/*
 * Lists what expedition tokens can buy, on three pages that the constructor builds once. A row
 * ties a level in the player record to its price, its bonus text and its lock, and may carry a
 * `bought` callback that puts the purchase into effect. Some callbacks change a counter directly,
 * others have a total worked out again from the levels, and rows without one leave just their
 * level behind. Page and Group come before the rows that they head. Transcend empties the purse
 * and passes on the share of levels that survives.
 */
#include "ExpeditionShop.h"

#include "Algorithm.h"
#include "BonusesFunction.h"
#include "ExpeditionMain.h"
#include "Form.h"
#include "Inventory2Main.h"
#include "LevelCost.h"
#include "PetCatalogue.h"
#include "PlayerStats.h"
#include "Steps.h"
#include "TownMain.h"
#include "TradeCenter.h"

namespace {

// base × (growth + step × level)^level, in whole tokens
Cell<LargeNumber> Tokens(double base, double growth, double step = 0) {
  // At level 0 the price is the base. Tokens(50, 5) asks 50, 250 and then 1250. With a step the
  // growth rises too: Tokens(350, 1.25, 0.05) at level 2 is 350 × 1.35², rounded to 638. The
  // numbers are captured by value, because the function outlives this call.
  return [=](double level) { return Round(base * std::pow(growth + step * level, level)); };
}

// How far factor^level is from 1.
Phrase Compounding(double factor, int decimals) {
  // A factor of 1.05 at level 2 gives 10.25%. Taking the absolute value lets reductions read as
  // positive amounts: 0.9 at level 2 is 0.81, shown as 19%.
  return [=](double level) {
    return Form::Percent(std::abs(std::pow(factor, level) - 1) * 100, Form::usual.Decimals(decimals));
  };
}

}  // namespace

// Runs pay fractions of tokens, so the purse is shown floored: 12.9 reads as 12, and the player
// isn't told of a token that isn't whole yet.
ExpeditionShop::ExpeditionShop(GameManager& gm)
    : Shop(gm, {.currency = {"icon/expedition-token", gm.PD.ExpeditionToken},
                .amount = [](LargeNumber tokens) { return Form::Numb(Floor(tokens), Form::precise); },
                .silent = true}) {
  TravelPage();
  FarmerPage();
  TownPage();
}

void ExpeditionShop::Transcend(double share) {
  PD.ExpeditionToken = 0;
  KeepOnTranscendence(share);
  // The level on rarity is passed separately and as stored, since its row shows the shop at most 5
  // of it.
  Algorithm::KeepOnTranscendence(PD.ExpeShopEquipmentBonusOnRarityLevel, share);
}

// Rows for the expeditions themselves, for pets and for cards.
void ExpeditionShop::TravelPage() {
  Page({"ExpeditionShop.ExpeditionShopTitle", "icon/expedition"});
  Group({"ExpeditionShop.Expeditions"});
  // Asks 50, 250 and 1250 tokens. The limit is raised by the purchase and not worked out from the
  // level, so the two must change together; this holds for the other rows that add to a counter.
  Add({.icon = "icon/expedition",
       .mark = "icon/plus",
       .title = "ExpeditionShop.ExpeSlotTitle",
       .description = "ExpeditionShop.ExpeSlotDesc",
       .level = PD.ExpeShopSlotLevel,
       .cap = 3,
       .price = Tokens(50, 5),
       .bought = [this] { PD.ExpeditionLimit += 1; },
       .kept = true});
  Add({.icon = "icon/expedition",
       .mark = "icon/auto",
       .title = "ExpeditionShop.ExpeAutoRestartTitle",
       .description = "ExpeditionShop.ExpeAutoRestartDesc",
       .level = PD.ExpeShopAutoRestartLevel,
       .cap = 1,
       .price = 500,
       .bought =
           [this] {
             // Buying it switches auto-restart on for the teams that are out, provided that
             // ExpeditionAutoRestart is 0, and off for those at home. From then on
             // ExpeditionScreen offers the switch for each run.
             for (ExpeditionTeamData& team : PD.ExpeditionTeam)
               team.AutoRestart = Expedition::Out(team) && PD.ExpeditionAutoRestart == 0;
           },
       .kept = true});
  // A single purchase that raises the number of resource rewards by one.
  Add({.icon = "icon/inventory",
       .mark = "icon/plus",
       .title = "ExpeditionShop.ExpeAdditionalResourceTitle",
       .description = "ExpeditionShop.ExpeAdditionalResourceDesc",
       .level = PD.ExpeShopAdditionalResourceLevel,
       .cap = 1,
       .price = 500,
       .bought = [this] { PD.ExpeditionResourceReward += 1; },
       .kept = true});
  // Asks 25, 100, 400 and 1600 tokens. Loadouts are opened one after the other, and
  // ExpeditionScreen relies on that: its list ends at the first locked one.
  Add({.icon = "icon/loadout",
       .mark = "icon/expedition",
       .title = "SoulMain.ExpeditionLoadoutTitle",
       .description = "TranslationOneTime.ExpeditionLoadoutSlot",
       .level = PD.ExpeShopExpeditionLoadoutLevel,
       .cap = 4,
       .price = Tokens(25, 4),
       .bought = [this] { Pet::OpenNext(PD.PetsExpeditionLoadout); },
       .kept = true});
  // Description and bonus use the same product of two steps, so the promise and the shown total
  // can't drift apart. The price begins at 500 and rises by 5% a level.
  Add({.icon = "icon/expedition-damage",
       .mark = "icon/minus",
       .title = "TranslationOneTime.ExpeditionScalingReducedTitle",
       .description = {"TranslationOneTime.ExpeditionScalingReducedDesc",
                       Fill("~{0}%", {100 * Steps::scalingByTokens * Steps::expeditionScaling})},
       .level = PD.ExpeShopExpeditionScalingReductionLevel,
       .cap = 40,
       .price = Tokens(500, 1.05),
       .bonus = PerLevel(100 * Steps::scalingByTokens * Steps::expeditionScaling, 1, "%"),
       .lock = Ascended(14),
       .bought = [this] { GM.EXPM->LowerHPToBase(); }});
  Group({"ExpeditionShop.Pets"});
  // The slots on the ground and in the air are separate counters, with a single purchase for each.
  Add({.icon = "icon/pet",
       .mark = "icon/plus",
       .title = "ExpeditionShop.PetGroundTitle",
       .description = "ExpeditionShop.PetGroundDesc",
       .level = PD.ExpeShopGroundSlotLevel,
       .cap = 1,
       .price = 75,
       .bought = [this] { PD.SlotGround += 1; },
       .kept = true});
  Add({.icon = "icon/wing",
       .mark = "icon/plus",
       .title = "ExpeditionShop.PetAirTitle",
       .description = "ExpeditionShop.PetAirDesc",
       .level = PD.ExpeShopAirSlotLevel,
       .cap = 1,
       .price = 300,
       .bought = [this] { PD.SlotAir += 1; },
       .kept = true});
  // The price goes 25, 38, 56, rounded from 37.5 and 56.25. The capture chance is then worked out
  // again, since the level alone doesn't change the stored result.
  Add({.icon = "icon/pet-capture",
       .title = "ExpeditionShop.PetDropChanceTitle",
       .description = {"ExpeditionShop.PetDropChanceDesc", Steps::ExpeShopPetDropChance.Percent()},
       .level = PD.ExpeShopPetDropChanceLevel,
       .cap = 10,
       .price = Tokens(25, 1.5),
       .bonus = PerLevel(Steps::ExpeShopPetDropChance.Percent(), 0, "%"),
       .bought = [this] { GM.BOF->PetCaptureChanceCalc(); }});
  // Same start as the capture chance but slower growth: 25, 31, 39. The pet damage must be worked
  // out again after the purchase.
  Add({.icon = "icon/pet-damage",
       .title = "ExpeditionShop.PetDamageTitle",
       .description = {"ExpeditionShop.PetDamageDesc", Steps::ExpeShopPetDamage.Percent()},
       .level = PD.ExpeShopPetDamageLevel,
       .cap = 20,
       .price = Tokens(25, 1.25),
       .bonus = PerLevel(Steps::ExpeShopPetDamage.Percent(), 0, "%"),
       .bought = [this] { GM.BOF->PetDamageCalc(); }});
  // These are the loadouts of PetsLoadout, which are opened apart from those for expeditions
  // above. They ask 50 and then 500 tokens.
  Add({.icon = "icon/loadout",
       .mark = "icon/pet",
       .title = "SoulMain.PetLoadoutTitle",
       .description = "TranslationOneTime.PetLoadoutSlot",
       .level = PD.ExpeShopPetLoadoutLevel,
       .cap = 2,
       .price = Tokens(50, 10),
       .bought = [this] { Pet::OpenNext(PD.PetsLoadout); },
       .kept = true});
  // No callback here: the purchase leaves a new level and no total to renew. The tilde marks the
  // step in the description as approximate.
  Add({.icon = "icon/pet-level",
       .mark = "icon/minus",
       .title = "TranslationOneTime.PetLevelScalingReducedTitle",
       .description = {"TranslationOneTime.PetLevelScalingReducedDesc",
                       Steps::ExpeShopPetLevelScalingReduction.Text().prepend('~')},
       .level = PD.ExpeShopPetLevelScalingReductionLevel,
       .cap = 20,
       .price = Tokens(750, 1.1),
       .bonus = PerLevel(Steps::ExpeShopPetLevelScalingReduction.Percent(), 0, "%"),
       .lock = Ascended(14)});
  Group({"ExpeditionShop.Cards"});
  // The price is linear, 250 and then 500. The purchase raises the maximum itself.
  Add({.icon = "icon/card",
       .mark = "icon/plus",
       .title = "ExpeditionShop.CardChargeTitle",
       .description = "ExpeditionShop.CardChargeDesc",
       .level = PD.ExpeShopCardChargeLevel,
       .cap = 2,
       .price = [](double level) { return 250 * level + 250; },
       .lock = Ascended(6),
       .bought = [this] { PD.MaxCardCharge += 1; },
       .kept = true});
  // The step is small, so the bonus is shown with two decimals. A purchase renews the stored
  // transfer power.
  Add({.icon = "icon/card-power",
       .title = "TranslationOneTime.ChargeTransfertPowerTitle",
       .description = "TranslationOneTime.ChargeTransfertPowerDesc",
       .level = PD.ExpeShopChargeTransfertPowerLevel,
       .cap = 10,
       .price = Tokens(250, 1.5),
       .bonus = PerLevel(100 * Steps::chargePower, 2, "%"),
       .lock = Ascended(8),
       .bought = [this] { GM.BOF->ChargeTransfertPowerCalc(); }});
  // The growth itself rises with the level: 350, then 350 × 1.30 = 455, then 638. The bonus
  // compounds, so ten levels show more than ten times one step.
  Add({.icon = "icon/card-power",
       .mark = "icon/permanent",
       .title = "TranslationOneTime.CardTransferPowerReductionTitle",
       .description = {"TranslationOneTime.CardTransferPowerReductionDesc",
                       Fill("{0}%", {100 * Steps::chargeKept})},
       .level = PD.ExpeShopCardPowerTransferReductionLevel,
       .cap = 10,
       .price = Tokens(350, 1.25, 0.05),
       .bonus = Compounding(1 + Steps::chargeKept, 0),
       .lock = Ascended(12)});
}

// Rows for the farmer's own strength, for equipment and for the evolved currencies.
void ExpeditionShop::FarmerPage() {
  Page({"ExpeditionShop.Farmer", "icon/stats"});
  Group({"ExpeditionShop.Farmer"});
  // One level serves both attack and health, hence the two calls after a purchase; leaving one out
  // would keep that value at its old level. Sixty levels compound, and the price grows by 9% for
  // each.
  Add({.icon = "icon/attack-health",
       .title = "ExpeditionShop.AttackHPTitle",
       .description = {"ExpeditionShop.AttackHPDesc", Steps::ExpeShopAttackHP.Percent()},
       .level = PD.ExpeShopAttackHPLevel,
       .cap = 60,
       .price = Tokens(10, 1.09),
       .bonus = Compounding(Steps::ExpeShopAttackHP.Factor(), 0),
       .bought = [this] {
         GM.PS->PlayerAttack(true);
         GM.PS->PlayerHealth(true);
       }});
  // Ends with the evolution to skull powder, by the same test that stops expeditions from paying
  // skulls.
  Add({.icon = "icon/attack-speed",
       .mark = "icon/permanent",
       .title = "ExpeditionShop.AttackSpeedSkullNeverResetTitle",
       .description = "ExpeditionShop.AttackSpeedSkullNeverResetDesc",
       .level = PD.ExpeShopSkullAttackSpeedDoesntResetLevel,
       .cap = 1,
       .price = 60,
       .ended = [this] { return Evolution::SkullPowder(PD); }});
  // The bonus asks LevelCost for the factor at level 1, so the row tells what the purchase gives
  // whether or not it has been made. A factor of 0.9 would read as 10%.
  Add({.icon = "icon/reincarnation-exp",
       .mark = "icon/minus",
       .title = "ExpeditionShop.ReincExpReducTitle",
       .description = "ExpeditionShop.ReincExpReducDesc",
       .level = PD.ExpeShopReincExpReducLevel,
       .cap = 1,
       .price = 1500,
       .bonus =
           [this] {
             return Form::Percent((1 - LevelCost::ByExpeditions(PD, 1)) * 100, Form::usual.Decimals(1));
           },
       .lock = Ascended(6)});
  Group({"ExpeditionShop.Equipment"});
  // The price is linear, from 5 up to 75 for the last of the 15 levels. The bonus shows the rating
  // that BOF gives at present, not a figure derived from this level.
  Add({.icon = "icon/item-rating",
       .title = "ExpeditionShop.MinRatingTitle",
       .description = "ExpeditionShop.MinRatingDesc",
       .level = PD.ExpeShopMinRatingLevel,
       .cap = 15,
       .price = [](double level) { return 5 * level + 5; },
       .bonus = [this] { return Form::Numb(GM.BOF->MinRating() * 100, Form::wide); }});
  // The base of the power grows with the level but stops at 4, which gives 25, 75, 400, 1600 and
  // 6400 tokens.
  Add({.icon = "icon/star",
       .title = "ExpeditionShop.MinRarityTitle",
       .description = "ExpeditionShop.MinRarityDesc",
       .level = PD.ExpeShopMinRarityLevel,
       .cap = 5,
       .price = [](double level) { return 25 * std::pow(std::min(level + 2, 4.0), level); },
       .bonus = PerLevel(1),
       .kept = true});
  // The fifth level counts as ten. `Transcend` takes its share of the ten.
  int32_t& onRarity = PD.ExpeShopEquipmentBonusOnRarityLevel;
  // Levels 0 to 4 count as themselves and 5 counts as 10. The setter and the bonus text both use
  // this, so what is stored and what is shown agree.
  const auto counted = [](double level) { return level >= 5 ? 10 : ToInt(level); };
  // The level goes through a getter and a setter, because the stored number can be 10 while the
  // shop counts to 5. `onRarity` refers to the player's field, so capturing it by reference
  // outlives this method; `counted` is a local and must be captured by copy.
  Add({.icon = "icon/star",
       .mark = "icon/bonus-chance",
       .title = "ExpeditionShop.EquipmentBonusOnRarityTitle",
       .description = "ExpeditionShop.EquipmentBonusOnRarityDesc",
       .level = {[&onRarity] { return std::min(onRarity, 5); },
                 [&onRarity, counted](double level) { onRarity = counted(level); }},
       .cap = 5,
       .price = Tokens(250, 3),
       .bonus = [counted](double level) { return Form::Percent(counted(level) / 100.0 * 100); },
       .lock = Ascended(10),
       .bought = [this] { GM.E2M->UpdateTotals(); },
       .kept = true});
  // Has a level of its own, apart from the row of the same title above, and a flat price of 5000
  // for its one purchase.
  Add({.icon = "icon/star",
       .mark = "icon/plus",
       .title = "ExpeditionShop.MinRarityTitle",
       .description = "WhackAPotatoShop.MinRarity",
       .level = PD.ExpeShopMinRarity2Level,
       .cap = 1,
       .price = 5000,
       .bonus = PerLevel(1),
       .lock = Ascended(12)});
  // Works through its level alone, up to 20 of them. The price starts at 650 and grows by 15% a
  // level.
  Add({.icon = "icon/material",
       .mark = "icon/minus",
       .title = "TranslationOneTime.EquipmentMaterialReductionTitle",
       .description = {"TranslationOneTime.EquipmentMaterialReductionDesc",
                       Steps::ExpeShopEnhancingCostReduction.Text()},
       .level = PD.ExpeShopEnhancingCostReductionLevel,
       .cap = 20,
       .price = Tokens(650, 1.15),
       .bonus = PerLevel(Steps::ExpeShopEnhancingCostReduction.Percent(), 0, "%"),
       .lock = Ascended(16)});
  // These four rows have no cap. Their growth has a step, so prices climb faster than by a fixed
  // percentage and slow the buying down by themselves.
  Group({"ExpeditionShop.Evolution"});
  // At level 10 the growth is 1.16 and the price 22057, where a fixed 1.15 would ask 20228. The
  // lock takes its ascension from Evolution, so it moves with the evolution itself.
  Add({.icon = "icon/sweet-potato",
       .title = "TranslationOneTime.SweetPotatoTitle",
       .description = {"TranslationOneTime.MSweetPotatoDesc", Steps::ExpeShopSweetPotato.Percent()},
       .level = PD.ExpeShopSweetPotatoLevel,
       .price = Tokens(5000, 1.15, 0.001),
       .bonus = Compounding(Steps::ExpeShopSweetPotato.Factor(), 1),
       .lock = Ascended(Evolution::sweetPotatoesAt),
       .bought = [this] { GM.BOF->SweetDediradiBonusesCalc(); }});
  // Five times the step of the row above: at level 10 the growth is 1.2 and the price 30959.
  Add({.icon = "icon/sweet-potato",
       .mark = "icon/minus",
       .title = "TranslationOneTime.SweetPotatoReductionTitle",
       .description = {"TranslationOneTime.SweetPotatoReductionDesc",
                       Steps::ExpeShopSweetPotatoReduction.Percent()},
       .level = PD.ExpeShopSweetPotatoReductionLevel,
       .price = Tokens(5000, 1.15, 0.005),
       .bonus = Compounding(Steps::ExpeShopSweetPotatoReduction.Factor(), 1),
       .lock = Ascended(Evolution::sweetPotatoesAt)});
  // Twice the base of sweet potatoes and a steeper growth: level 10 asks 10,000 × 1.22^10, which
  // is 73046. The bonus is worked out again after a purchase.
  Add({.icon = "icon/skull-powder",
       .title = "TranslationOneTime.SkullPowderTitle",
       .description = {"TranslationOneTime.MSkullPowderDesc", Steps::ExpeShopSkullPowder.Percent()},
       .level = PD.ExpeShopSkullPowderLevel,
       .price = Tokens(10'000, 1.2, 0.002),
       .bonus = Compounding(Steps::ExpeShopSkullPowder.Factor(), 1),
       .lock = Ascended(Evolution::skullPowderAt),
       .bought = [this] { GM.BOF->SkullPowderBonusCalc(); }});
  // The steepest of the four. At level 10 the growth has reached 1.3, and the price is almost
  // 138,000.
  Add({.icon = "icon/skull-powder",
       .mark = "icon/minus",
       .title = "TranslationOneTime.SkullPowderReductionTitle",
       .description = {"TranslationOneTime.SkullPowderReductionDesc",
                       Steps::ExpeShopSkullPowderReduction.Percent()},
       .level = PD.ExpeShopSkullPowderReductionLevel,
       .price = Tokens(10'000, 1.2, 0.01),
       .bonus = Compounding(Steps::ExpeShopSkullPowderReduction.Factor(), 1),
       .lock = Ascended(Evolution::skullPowderAt)});
}

// Rows for outposts and mining, then for the town and its trade.
void ExpeditionShop::TownPage() {
  Page({"ExpeditionShop.Town", "icon/town"});
  Group({"ExpeditionShop.Outposts"});
  // Doubles from 1000 to 8000, so the four levels cost 15,000 together. OutpostLimit is raised by
  // the purchase itself.
  Add({.icon = "icon/outpost",
       .mark = "icon/plus",
       .title = "TranslationOneTime.OutpostLimitTitle",
       .description = "TranslationOneTime.OutpostLimitDesc",
       .level = PD.ExpeShopOutpostLimitLevel,
       .cap = 4,
       .price = Tokens(1000, 2),
       .bonus = PerLevel(1),
       .lock = Ascended(12),
       .bought = [this] { PD.OutpostLimit += 1; },
       .kept = true});
  // Asks 400, 480, 576 and so on. The chances of the mineral kinds are kept as a result, so they
  // are renewed after a purchase.
  Add({.icon = "icon/ore",
       .mark = "icon/luck",
       .title = "TranslationOneTime.OutpostMineralChanceTitle",
       .description = {"TranslationOneTime.OutpostMineralChanceDesc",
                       Steps::ExpeShopOutpostMineralChance.Text()},
       .level = PD.ExpeShopOutpostMineralChanceLevel,
       .cap = 20,
       .price = Tokens(400, 1.2),
       .bonus = PerLevel(Steps::ExpeShopOutpostMineralChance.Percent(), 0, "%"),
       .lock = Ascended(14),
       .bought = [this] { GM.BOF->MineralTypeChanceCalc(); }});
  // Nothing is worked out at the purchase; the level is the whole effect that is stored.
  Add({.icon = "icon/hardness",
       .mark = "icon/minus",
       .title = "TranslationOneTime.HardnessScalingTitle",
       .description = {"TranslationOneTime.HardnessScalingDesc", Steps::ExpeShopHardnessScaling.Text()},
       .level = PD.ExpeShopHardnessScalingLevel,
       .cap = 30,
       .price = Tokens(900, 1.15),
       .bonus = PerLevel(Steps::ExpeShopHardnessScaling.Percent(), 0, "%"),
       .lock = Ascended(20)});
  // The description rounds the step to one decimal, while the bonus adds up the raw step and shows
  // two.
  Add({.icon = "icon/outpost",
       .mark = "icon/luck",
       .title = "TranslationOneTime.OutpostChanceTitle",
       .description = {"TranslationOneTime.OutpostChanceDesc", Steps::ExpeShopOutpostChance.Text(1)},
       .level = PD.ExpeShopOutpostChanceLevel,
       .cap = 15,
       .price = Tokens(1000, 1.35),
       .bonus = PerLevel(Steps::ExpeShopOutpostChance.each, 2, "%"),
       .lock = Ascended(20),
       .bought = [this] { GM.BOF->OutpostDropChance(); }});
  // The 1% is written out twice here, in the description and in the bonus, instead of coming from
  // Steps. Both have to be changed together.
  Add({.icon = "icon/mining",
       .title = "TranslationOneTime.OutpostMiningSlowdownTitle",
       .description = {"TranslationOneTime.OutpostMiningSlowdownDesc", "1%"},
       .level = PD.ExpeShopImprovedMiningLevel,
       .cap = 15,
       .price = Tokens(1500, 1.25),
       .bonus = PerLevel(1, 0, "%"),
       .lock = Ascended(25)});
  // A step in outpost levels, not a percentage, so the raw `each` is used and no sign is added.
  // OutpostLevelCalc then renews the level.
  Add({.icon = "icon/outpost",
       .mark = "icon/level",
       .title = "TranslationOneTime.OutpostLevelTitle",
       .description = {"TranslationOneTime.OutpostLevelDesc", Steps::ExpeShopOutpostLevel.each},
       .level = PD.ExpeShopOutpostLevelLevel,
       .cap = 25,
       .price = Tokens(2500, 1.1),
       .bonus = PerLevel(Steps::ExpeShopOutpostLevel.each),
       .lock = Ascended(30),
       .bought = [this] { GM.BOF->OutpostLevelCalc(); }});
  // The raw step is shown with four decimals, so that a small change per level stays visible.
  Add({.icon = "icon/ore",
       .mark = "icon/level",
       .title = "ExpeditionShop.MineralChanceScalingTitle",
       .description = {"ExpeditionShop.MineralChanceScalingDesc", Steps::ExpeShopMineralChanceScaling.each},
       .level = PD.ExpeShopMineralChanceScalingLevel,
       .cap = 25,
       .price = Tokens(2000, 1.12),
       .bonus = PerLevel(Steps::ExpeShopMineralChanceScaling.each, 4),
       .lock = Ascended(30)});
  Group({"ExpeditionShop.Town"});
  // Asks 250, then 288 (rounded from 287.5), and renews the building speed after each purchase.
  Add({.icon = "icon/building-speed",
       .title = "TranslationOneTime.BuildingTimeReductionTitle",
       .description = {"TranslationOneTime.BuildingTimeReductionDesc",
                       Steps::ExpeShopBuildingTimeReduction.Text()},
       .level = PD.ExpeShopBuildingTimeReductionLevel,
       .cap = 25,
       .price = Tokens(250, 1.15),
       .bonus = PerLevel(Steps::ExpeShopBuildingTimeReduction.Percent(), 0, "%"),
       .lock = Ascended(12),
       .bought = [this] { GM.BOF->TownBuildFasterCalc(); }});
  Add({.icon = "icon/trade",
       .mark = "icon/clock",
       .title = "TranslationOneTime.TradeCenterFasterChargeTitle",
       .description = {"TranslationOneTime.TradeCenterFasterChargeDesc",
                       Steps::ExpeShopTradeCenterFasterCharge.Text()},
       .level = PD.ExpeShopTradeCenterFasterChargeLevel,
       .cap = 10,
       .price = Tokens(500, 1.4),
       .bonus = PerLevel(Steps::ExpeShopTradeCenterFasterCharge.Percent(), 0, "%"),
       .lock = Ascended(14),
       .bought = [this] { PD.TradeCenterDealTime -= 180; }});
  // The maximum is raised through the trade centre and not by writing to the record from here. The
  // two levels ask 1000 and 5000.
  Add({.icon = "icon/trade",
       .mark = "icon/plus",
       .title = "TranslationOneTime.TradeCenterMoreChargeTitle",
       .description = {"TranslationOneTime.TradeCenterMoreChargeDesc", "1"},
       .level = PD.ExpeShopTradeCenterMoreChargeLevel,
       .cap = 2,
       .price = Tokens(1000, 5),
       .bonus = PerLevel(1),
       .lock = Ascended(16),
       .bought = [this] { GM.TRC->RaiseMaxCharge(); },
       .kept = true});
  // Renown compounds from level to level, unlike the neighbouring trade rows, whose steps add up.
  Add({.icon = "icon/renown",
       .title = "TranslationOneTime.TownRenownTitle",
       .description = {"TranslationOneTime.MTownRenownDesc", Steps::ExpeShopTownRenownBonus.Text()},
       .level = PD.ExpeShopTownRenownBonusLevel,
       .cap = 30,
       .price = Tokens(600, 1.15),
       .bonus = Compounding(Steps::ExpeShopTownRenownBonus.Factor(), 0),
       .lock = Ascended(16),
       .bought = [this] { GM.BOF->TownRenownBonusCalc(); }});
  // Has no callback, so its purchase changes the level and leaves no total to renew.
  Add({.icon = "icon/trade",
       .mark = "icon/luck",
       .title = "TranslationOneTime.TradeCenterBetterDealTitle",
       .description = {"TranslationOneTime.TradeCenterBetterDealDesc",
                       Steps::ExpeShopTradeCenterBetterDeal.Text()},
       .level = PD.ExpeShopTradeCenterBetterDealLevel,
       .cap = 10,
       .price = Tokens(750, 1.45),
       .bonus = PerLevel(Steps::ExpeShopTradeCenterBetterDeal.Percent(), 0, "%"),
       .lock = Ascended(18)});
  // One purchase, handed to the town, which adds the builder.
  Add({.icon = "icon/builder",
       .mark = "icon/plus",
       .title = "TranslationOneTime.TownBuilderTitle",
       .description = "TranslationOneTime.TownBuilderDesc",
       .level = PD.ExpeShopTownBuilderLevel,
       .cap = 1,
       .price = 15'000,
       .bonus = PerLevel(1),
       .lock = Ascended(18),
       .bought = [this] { GM.TOMA->AddBuilder(); },
       .kept = true});
}
