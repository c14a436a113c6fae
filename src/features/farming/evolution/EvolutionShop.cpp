/*
 * Builds two shops from one table of upgrades, one paid in sweet potatoes and one in skull powder.
 * Sweet-potato levels bring the effect itself, while skull-powder levels enlarge the step of the
 * same row's sweet-potato levels. The constructor turns each row into a ware whose functions read
 * the current levels whenever they are called, and a purchase recomputes the bonus concerned.
 * EvolutionStep and EvolutionShare give the same steps to other code, which names a row by its
 * sweet-potato level.
 */
#include "EvolutionShop.h"

#include "AscendMain.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "Steps.h"

namespace {

using B = BonusesFunction;
using P = PlayerData;

// How levels add up: Multiplies compounds the step, Adds and AddsLevels sum it in percent or in
// whole levels, and Shrinks compounds it downwards.
enum Effect { Multiplies, Adds, AddsLevels, Shrinks };

struct Upgrade {
  struct Offer {
    // Points to a member, not to one player's value, so the constant table serves whatever
    // PlayerData it is applied to.
    int32_t P::*level;
    // Of the first level, before any growth.
    double price;
    int ascensions;  // that open it
  };

  const char* icon;
  const char* title;
  const char* description;
  const char* unit;  // where the description has none of its own
  Effect effect;
  double step;      // of a level, in percent or levels
  Offer offers[2];  // by EvolutionShop::Ware
  // The price grows by the share growth per level, and growthStep adds to that share with each
  // level bought.
  double growthStep, growth;
  void (B::*recompute)();  // none for the ascension's requirement

  // The percent by which a level of skull powder raises the step.
  int Boost() const { return effect == Multiplies ? 2 : 1; }
  // Ten levels of skull powder make 1.2 where the row multiplies and 1.1 elsewhere. A step of 25
  // percent then becomes 30.
  double Boosted(const PlayerData& PD) const {
    return 1 + 0.01 * Boost() * (PD.*offers[EvolutionShop::SkullPowder].level);
  }
  double Step(const PlayerData& PD) const { return step * Boosted(PD); }
};

// clang-format off
const Upgrade upgrades[] = {
  {"icon/expedition-token", "TranslationOneTime.ExpeditionTokenBonusTitle", "TranslationOneTime.ExpeditionTokenBonusDesc", "",
   Adds,       1,  {{&P::SPExpeToken, 500, 0},        {&P::SKPOExpeToken, 250, 0}},       0.008,  0.2,  &B::ExpeditionTokenBonusesCalc},
  {"icon/protein", "TranslationOneTime.ProteinEarningTitle", "TranslationOneTime.MProteinEarningDesc", "%",
   Multiplies, 25, {{&P::SPProtein, 10000, 0},        {&P::SKPOProtein, 5000, 0}},        0.0005, 0.05, &B::PlantProteinEarningCalc},
  {"icon/pet-level", "TranslationOneTime.MPetLevelExpBonusTitle", "TranslationOneTime.MPetLevelExpBonusDesc", "",
   Multiplies, 50, {{&P::SPPetLevelExp, 5000, 0},     {&P::SKPOPetLevelExp, 2500, 0}},    0.0005, 0.05, &B::PetLevelExpCalc},
  {"icon/reincarnation-point", "TranslationOneTime.MReincPtsBonusTitle", "TranslationOneTime.MReincPtsBonusDesc", "",
   Multiplies, 25, {{&P::SPReincPoint, 2500, 0},      {&P::SKPOReincPoint, 1250, 0}},     0.0008, 0.2,  &B::ReincarnationPtsBonusCalc},
  {"icon/grasshopper", "TranslationOneTime.GrasshopperDamageTitle", "TranslationOneTime.MGrasshopperDamageDesc", "%",
   Multiplies, 50, {{&P::SPGHDmg, 25000, 0},          {&P::SKPOGHDmg, 12500, 0}},         0.0005, 0.05, &B::GrasshopperDamageCalc},
  {"icon/pet-capture", "TranslationOneTime.PetDropChanceTitle", "TranslationOneTime.PetDropChanceDesc", "",
   Adds,       1,  {{&P::SPCaptureChance, 10000, 32}, {&P::SKPOCaptureChance, 5000, 0}},  0.008,  0.25, &B::PetCaptureChanceCalc},
  {"icon/mining", "TranslationOneTime.MiningPowerTitle", "TranslationOneTime.MMiningPowerDesc", "",
   Multiplies, 25, {{&P::SPMiningPow, 15000, 32},     {&P::SKPOMiningPow, 7500, 0}},      0.0005, 0.05, &B::MiningPowerCalc},
  {"icon/outpost", "TranslationOneTime.OutpostLevelTitle", "TranslationOneTime.OutpostLevelDesc", "",
   AddsLevels, 5,  {{&P::SPOutpostLevel, 75000, 34},  {&P::SKPOOutpostLevel, 37500, 42}}, 0.005,  0.15, &B::OutpostLevelCalc},
  {"icon/ascension", "TranslationOneTime.AscensionRequirementReductionTitle",
   "TranslationOneTime.PowAscensionRequirementReductionDesc", "",
   Shrinks,    1,  {{&P::SPAscReqReduc, 50000, 34},   {&P::SKPOAscReqReduc, 25000, 42}},  0.04,   0.4,  nullptr},
  {"icon/fries", "TranslationOneTime.FriesEarningTitle", "TranslationOneTime.MSCFriesEarningDesc", "",
   Multiplies, 50, {{&P::SPFries, 100000, 36},        {&P::SKPOFries, 50000, 44}},        0.0005, 0.05, &B::PlantFriesEarningSCCalc},
  {"icon/pet-damage", "TranslationOneTime.MPetDmgBonusTitle", "TranslationOneTime.MPetDmgBonusDesc", "",
   Multiplies, 10, {{&P::SPPetDmg, 150000, 38},       {&P::SKPOPetDmg, 75000, 44}},       0.0005, 0.05, &B::PetDamageCalc},
  {"icon/item-rating", "TranslationOneTime.MItemRatingBonusTitle", "TranslationOneTime.MItemRatingBonusDesc", "",
   Multiplies, 25, {{&P::SPItemRating, 200000, 40},   {&P::SKPOItemRating, 100000, 46}},  0.0005, 0.05, &B::ItemRatingBonusCalc},
  {"icon/card-power", "TranslationOneTime.MCardPowerBonusTitle", "TranslationOneTime.MCardPowerBonusDesc", "",
   Multiplies, 5,  {{&P::SPCardPow, 250000, 42},      {&P::SKPOCardPow, 250000, 46}},     0.0005, 0.05, &B::CardPowerCalc},
  {"icon/renown", "TranslationOneTime.TownRenownTitle", "TranslationOneTime.MTownRenownDesc", "%",
   Multiplies, 2,  {{&P::SPRenownExp, 300000, 44},    {&P::SKPORenownExp, 500000, 48}},   0.008,  0.25, &B::TownRenownBonusCalc},
};
// clang-format on

QString Current(const Upgrade& upgrade, double step, int level) {
  if (upgrade.effect == Adds) return Form::Percent(BD(step * level), Form::precise);
  // Skull powder can make the step a fraction: 5 levels boosted by 1.03 are 5.15, and four
  // purchases make 20.6, shown as 21.
  if (upgrade.effect == AddsLevels) return Form::Numb(Round(step * level), Form::precise);
  // Each level takes its share of what is left, so the reduction nears 100 percent without passing
  // it: ten levels of 1 percent make about 9.56.
  if (upgrade.effect == Shrinks)
    return Form::Percent((1 - Pow(BD(1 - step / 100), level)) * 100, Form::precise.Decimals(2));
  // Shows the gain beyond the plain value: three levels of 25 percent are 1.25^3, so 95.3 percent.
  return Form::Percent((Pow(BD(1 + step / 100), level) - 1) * 100, Form::precise);
}

// Tells how much the step is raised, not what the upgrade brings in all.
QString CurrentBoost(const Upgrade& upgrade, double level) {
  if (upgrade.effect == AddsLevels) return Form::Numb(level, Form::precise);
  return Form::Percent(BD(upgrade.Boost() * level),
                       Form::precise.Decimals(upgrade.effect == Shrinks ? 2 : 0));
}

QString BoostDescription(const Upgrade& upgrade) {
  QString text = Text("TranslationOneTime.SkullPowderMainDesc", Text(upgrade.title),
                      QStringLiteral("%1%").arg(upgrade.Boost()));
  if (upgrade.effect == AddsLevels) text += " (" + Text("TranslationOneTime.Rounded") + ')';
  return text;
}

// The pointer to the level serves as the key, so each sweet-potato level may stand in just one
// row.
const Upgrade& RowOf(int32_t P::*sweetPotatoLevel) {
  const auto level = [](const Upgrade& row) { return row.offers[EvolutionShop::SweetPotato].level; };
  return RowWith(upgrades, sweetPotatoLevel, level);
}

}  // namespace

// What one level brings, as a share where the table has percent: 25 becomes 0.25. AddsLevels rows
// stay in levels.
double EvolutionStep(const PlayerData& PD, int32_t P::*sweetPotatoLevel) {
  const Upgrade& row = RowOf(sweetPotatoLevel);
  return (row.effect == AddsLevels ? row.step : row.step / 100) * row.Boosted(PD);
}

// The sum over all levels bought, as a share: five levels of 1 percent give 0.05 without skull
// powder. It does not compound, so it suits rows that add.
double EvolutionShare(const PlayerData& PD, int32_t P::*sweetPotatoLevel) {
  const Upgrade& row = RowOf(sweetPotatoLevel);
  return row.step / 100 * PD.*sweetPotatoLevel * row.Boosted(PD);
}

EvolutionShop::EvolutionShop(GameManager& gm, Ware ware)
    : Shop(gm, {.bonusName = "TranslationOneTime.Current",
                .amount = [](LargeNumber amount) { return Form::Numb(amount, Form::precise.Decimals(2)); },
                .silent = true}),
      stock(ware == SweetPotato ? PD.SweetDediradi : PD.SkullPowder) {
  const bool isSweet = ware == SweetPotato;
  const char* icon = isSweet ? "icon/sweet-potato" : "icon/skull-powder";
  // Both the page and its wares are locked by ascensions; a ware may ask for more than its page
  // does.
  const auto from = [this](int ascensions) {
    return ShopLock{Ascended(ascensions).open, {"TranslationOneTime.AscensionUnlock2", ascensions}};
  };
  Page({.title = isSweet ? "TranslationOneTime.SweetPotatoTitle" : "TranslationOneTime.SkullPowderTitle",
        .icon = icon,
        .lock = from(isSweet ? 0 : Evolution::skullPowderAt),
        .currency = {icon, stock}});

  for (const Upgrade& upgrade : upgrades) {
    // Refers into the constant table, which outlives the shop, so the functions below may keep
    // references to the row and the offer.
    const Upgrade::Offer& offer = upgrade.offers[ware];
    Add({.icon = upgrade.icon,
         .mark = isSweet ? "" : "icon/sweet-potato",
         .title = upgrade.title,
         .description =
             [this, &upgrade, isSweet] {
               if (!isSweet) return BoostDescription(upgrade);
               // Twelve significant digits hide the rounding noise of the boosted step and print
               // whole numbers without decimals.
               return Text(upgrade.description,
                           QString(QString::number(upgrade.Step(PD), 'g', 12) + upgrade.unit));
             },
         .level = PD.*offer.level,
         .price =
             [this, &upgrade, &offer, isSweet](double level) {
               const LargeNumber reduction =
                   isSweet ? GM.BOF->SweetDediradiReduction() : GM.BOF->SkullPowderReduction();
               // The reduction scales the growth, not the first price. With a reduction of 1, a
               // price of 500 and growths of 0.008 and 0.2, level 10 costs 500 * 1.28^10, about
               // 5903.
               return offer.price *
                      Pow(1 + (level * upgrade.growthStep + upgrade.growth) * reduction, ToInt(level));
             },
         .bonus =
             [this, &upgrade, isSweet](double level) {
               return isSweet ? Current(upgrade, upgrade.Step(PD), ToInt(level))
                              : CurrentBoost(upgrade, level);
             },
         .lock = from(offer.ascensions),
         .bought =
             [this, &upgrade] {
               // Both shops need the same recomputation, as skull powder changes the step of the
               // same bonus. The row without a function changes the ascension's requirement, which
               // is worked out anew before the ascension is looked at.
               if (upgrade.recompute) return (GM.BOF->*upgrade.recompute)();
               GM.ASM->CalculateAscExpRequired();
               GM.ASM->AscensionNoReset();
             }});
  }
}

void EvolutionShop::Transcend() {
  stock = 0;
  KeepOnTranscendence(0);
  Unselect();
}

void SkullPowderMain::Prepare() {
  EvolutionShop::Prepare();
  // What was open before does not carry over; the page has to be opened again.
  chosen = false;
}

bool SkullPowderMain::IsOpen() const {
  // The lock is asked each time, so a page that locks again counts as closed even while it is
  // still chosen.
  return chosen && !Pages[0]->Locked();
}

void SkullPowderMain::Open(bool open) {
  // Only opening is refused while locked; closing goes through. The selections are dropped either
  // way.
  if (open && Pages[0]->Locked()) return;
  chosen = open;
  GM.SPM->Unselect();
  Unselect();
}
