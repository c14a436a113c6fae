/*
 * Defines the upgrades bought with potatoes: a table with a row for each, and the rules that
 * CardShop asks for, such as price, requirement, effect and what to recalculate. An upgrade is
 * known by its place in the table, on which the tabs, the special cases and the order of sweeping
 * rely, so a row can't be moved or inserted without adjusting them. Code elsewhere names an
 * upgrade by the PlayerData member that holds its level; UpgradeStep and UpgradeBoost find the row
 * from that.
 */
#include "BattleUpgradeMain.h"

#include "Areas.h"
#include "BonusesFunction.h"
#include "Form.h"
#include "PlayerStats.h"
#include "QuestGoal.h"
#include "Steps.h"
#include "Text.h"
#include "TownMain.h"

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;

// Everything that differs between the upgrades stands in their rows.
struct BattleUpgrade {
  // Its `level` points at the member of PlayerData that holds the level. RowOf finds a row by it,
  // so no two rows may share one.
  CardShop::Card card;
  // A level costs (a × level + b) × (growth + level / slower)^level.
  struct {
    // The base of the power rises with the level too. Attack costs 100 at level 0; at level 100
    // it's (10 * 100 + 100) * 1.02^100, about 7969, before reductions.
    double a, b, growth, slower;
  } price;
  struct {
    // The stage to be reached in an area on easy, and the ascensions needed, which are 0 unless
    // the row gives a third number.
    int area, stage, ascensions = 0;
  } unlock;
  double percent;  // of a level
  // Recalculates the bonus after a change. Only Attack and HP may leave it null, since Feed
  // handles them itself; another row without it would call through a null pointer.
  void (BonusesFunction::*feeds)() = nullptr;
  // Null where no perk strengthens the upgrade; UpgradeBoost then gives 0.
  double PlayerData::*perk = nullptr;  // the death perk that strengthens it
};

// clang-format off
const BattleUpgrade upgrades[] = {
    {{"BattleUpgradeUI.AttackUpgradeS", "icon/attack", &P::BattleUpgradeAttackLevel, &P::BAUAttackAuto},
     {10, 100, 1.01, 10'000}, {1, 0}, 2, nullptr, &P::PerkUpgradeAttackUpgradeLevel},
    {{"BattleUpgradeUI.HPUpgradeS", "icon/health", &P::BattleUpgradeHPLevel, &P::BAUHPAuto},
     {10, 100, 1.01, 10'000}, {1, 5}, 2, nullptr, &P::PerkUpgradeHPRegenUpgradeLevel},
    {{"BattleUpgradeUI.PotatoUpgradeS", "icon/potato", &P::BattleUpgradePotatoLevel, &P::BAUPotatoAuto},
     {50, 500, 1.011, 7500}, {1, 25}, 2, &Bonuses::DediradiBonusesCalc, &P::PerkUpgradePotatoUpgradeLevel},
    {{"BattleUpgradeUI.ClassExpUpgradeS", "icon/experience", &P::BattleUpgradeExpLevel, &P::BAUExpAuto},
     {100, 1000, 1.012, 5000}, {1, 50}, 2, &Bonuses::PlayerExpBonusesCalc, &P::PerkUpgradeExpUpgradeLevel},
    {{"BattleUpgradeUI.FEUpgradeS", "icon/level", &P::BattleFightingUpgradeEfficiencyLevel,
     &P::BAUFightingEfficiencyAuto}, {250, 2500, 1.012, 5000}, {2, 25}, 2, &Bonuses::FightingEfficiencyCalc,
     &P::PerkUpgradeFightingEfficiencyUpgradeLevel},
    {{"BattleUpgradeUI.DeathPerkUpgradeS", "icon/skull", &P::BattleDeathPerkBonusLevel, &P::BAUDeathPerkAuto},
     {2500, 25'000, 1.024, 2500}, {3, 50}, 2, &Bonuses::DeathPerkBonusCalc,
     &P::PerkUpgradeDeathPerkBonusUpgradeLevel},

    {{"BattleUpgradeUI.WormBreedingUpgradeS", "icon/worm", &P::BattleWormChanceLevel, &P::BAUWormChanceAuto},
     {1e6, 1e6, 1.15, 2500}, {6, 25}, 0.5, &Bonuses::WormChanceCalc},
    {{"BattleUpgradeUI.ConfectionExpUpgradeS", "icon/confection", &P::BattleConfectionExpBonusLevel,
     &P::BAUConfectionExpAuto}, {1e6, 1e6, 1.025, 2500}, {7, 50}, 1, &Bonuses::ConfeptionExpBonusCalc,
     &P::PerkUpgradeConfectionExpUpgradeLevel},
    {{"BattleUpgradeUI.ReincarnationExpUpgradeS", "icon/reincarnation-exp", &P::BattleReincarnationExpBonusLevel,
     &P::BAUReincarnationExpAuto}, {2e9, 2e9, 1.25, 2500}, {11, 50}, 1, &Bonuses::ReincarnationBonusCalc},
    {{"BattleUpgradeUI.ItemRatingUpgradeS", "icon/item-rating", &P::BattleItemRatingBonusLevel,
     &P::BAUItemRatingAuto}, {2.5e11, 2.5e11, 1.4, 2500}, {14, 50}, 1, &Bonuses::ItemRatingBonusCalc},
    {{"BattleUpgradeUI.PoopUpgradeS", "icon/poop", &P::BattlePoopBonusLevel, &P::BAUPoopBonusAuto},
     {1e14, 1e14, 1.2, 2500}, {17, 50}, 2, &Bonuses::PoopBonusCalc},
    {{"BattleUpgradeUI.MilkUpgradeS", "icon/milk", &P::BattleMilkBonusLevel, &P::BAUMilkBonusAuto},
     {1e17, 1e17, 1.21, 2500}, {22, 50}, 1, &Bonuses::MilkBonusCalc, &P::PerkUpgradeMilkBonusUpgradeLevel},
    {{"BattleUpgradeUI.CalciumUpgradeS", "icon/calcium", &P::BattleCalciumBonusLevel, &P::BAUCalciumBonusAuto},
     {1e21, 1e21, 1.23, 2500}, {25, 50}, 1, &Bonuses::CalciumBonusCalc,
     &P::PerkUpgradeCalciumBonusUpgradeLevel},
    {{"BattleUpgradeUI.FermentingUpgradeS", "icon/fermenting", &P::BattleFermentingBonusLevel,
     &P::BAUFermentingBonusAuto}, {1e40, 1e40, 1.41, 1500}, {38, 50}, 0.5, &Bonuses::FermentingBonusCalc,
     &P::PerkUpgradeFermentingExpUpgradeLevel},

    {{"BattleUpgradeUI.WormQtyUpgradeS", "icon/worms", &P::BattleWormQtyBonusLevel, &P::BAUWormQtyBonusAuto},
     {1e27, 1e27, 1.44, 1000}, {26, 50, 1}, 0.25, &Bonuses::WormQtyCalc},
    {{"BattleUpgradeUI.LarvaEffUpgradeS", "icon/larva-efficiency", &P::BattleLarvaEffLevel, &P::BAULarvaEffAuto},
     {1e30, 1e30, 1.24, 1000}, {28, 50, 2}, 0.75, &Bonuses::LarvaEfficiencyCalc},
    {{"BattleUpgradeUI.LarvaQtyUpgradeS", "icon/larva", &P::BattleLarvaQtyLevel, &P::BAULarvaQtyAuto},
     {1e35, 1e35, 1.48, 800}, {30, 50, 4}, 0.25, &Bonuses::LarvaQtyCalc},
    {{"BattleUpgradeUI.ResidueBonusUpgradeS", "icon/residue", &P::BattleResidueBonusLevel,
     &P::BAUResidueBonusAuto}, {1e40, 1e40, 1.51, 750}, {33, 50, 6}, 0.25, &Bonuses::ResidueBonusCalc},
    {{"BattleUpgradeUI.ReincPtsBonusUpgradeS", "icon/reincarnation-point", &P::BattleReincPtsBonusLevel,
     &P::BAUReincPtsBonusAuto}, {1e46, 1e46, 1.61, 500}, {37, 50, 8}, 0.1, &Bonuses::ReincarnationPtsBonusCalc},
};
// clang-format on

const CardShop::Tab tabs[] = {{"BattleUpgradeUI.Page1", 0, 6},
                              {"BattleUpgradeUI.Page2", 6, 14},
                              {"BattleUpgradeUI.Page3", 14, std::size(upgrades)}};

// Holds pointers to members instead of values, so the terms are fixed while the amounts are read
// from the player's data.
const CardShop::Terms potatoTerms = {.window = "BattleUpgrade",
                                     .currency = "icon/potato",
                                     .stock = &P::PotatoCurrentBD,
                                     .quantity = &P::UpgradeQtySelected,
                                     .autoOwned = &P::AutoUpgradeLevel,
                                     .free = &P::ASCPotatoUp,
                                     .extraSweeps = &P::CowShopAutoUpgradeQty,
                                     .sweepUnits = 50,
                                     .evolution = Evolution::sweetPotatoesAt,
                                     .tabs = tabs};

// Places in the table above: Attack and HP must stay its first two rows, because GetCost tests for
// both with a single comparison.
enum : int { Attack, HP, WormChance = 6 };  // these differ in their rules

// All purchases draw on the same potatoes, so those named earlier have the first pick. It runs
// from 12 down to 2, then takes Attack before HP, and 13 to 18 come last.
constexpr int sweepOrder[] = {12, 11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 0, 1, 13, 14, 15, 16, 17, 18};
// Catches a row that was added without a place in the order, but compares only the counts: a
// number that stands twice would go unnoticed.
static_assert(std::size(sweepOrder) == std::size(upgrades));

// Empty once the stage is reached, which callers read as no requirement. HP, with {1, 5}, opens
// when the progress in area 1 is 5. Ascensions aren't looked at here.
QString AreaRequirement(const PlayerData& PD, int upgrade) {
  const auto& unlock = upgrades[upgrade].unlock;
  if (PD.AreaEasyProgress[unlock.area] >= unlock.stage) return {};
  return Text("TranslationOneTime.AreaUnlock", AreaName(unlock.area, unlock.stage));
}

// The member must be the level of one of the upgrades above.
const BattleUpgrade& RowOf(double P::*level) {
  return RowWith(upgrades, level, [](const BattleUpgrade& row) { return row.card.level; });
}

}  // namespace

double UpgradeStep(double P::*level) {
  // From percent to a fraction: a row with 2 gives 0.02 a level.
  return RowOf(level).percent / 100;
}

double UpgradeBoost(const PlayerData& PD, double P::*level) {
  const auto perk = RowOf(level).perk;
  // What the perk adds, as a fraction: a step of 0.1 at 5 levels gives 0.5.
  return perk ? PerkStep(perk) * PD.*perk : 0;
}

BattleUpgradeMain::BattleUpgradeMain(GameManager& gm) : CardShop(gm, potatoTerms) {}

const CardShop::Card& BattleUpgradeMain::CardAt(int upgrade) const {
  return upgrades[upgrade].card;
}

LargeNumber BattleUpgradeMain::GetCost(int upgrade, double level) const {
  const auto& [a, b, growth, slower] = upgrades[upgrade].price;
  // A quarter of the full price goes for each one done, so 1 leaves 0.75. The count must stay
  // below 4, or nothing would be left of the price.
  double reduction = 1 - 0.25 * PD.Challenge3Done;
  // This reduction holds for Attack and HP alone, and multiplies with the one above.
  if (upgrade <= HP) reduction *= Pow(Steps::UpgradePriceReduction.Factor(), PD.UpgradePriceReductionLevel);
  // The collection may still be empty, and then has no building to look up.
  const int deposit = PD.TownCollection.empty() ? 0 : PD.TownCollection[Building::Potatoes].Level;
  // The power is taken in large numbers, because at high levels it exceeds what a double can hold.
  const LargeNumber price = (a * level + b) * Pow(BD(growth + level / slower), level) * reduction;
  // The building lowers the exponent, so high prices shrink far more than low ones: at level 10
  // it's about 0.904, which turns 100 into 64 but 1e20 into about 1.2e18. Level 0 changes nothing.
  // Rounding comes last, to give a whole price.
  return Round(Pow(price, Pow(BD(0.99), deposit)));
}

bool BattleUpgradeMain::BoughtByItself(int upgrade) const {
  const auto& unlock = upgrades[upgrade].unlock;
  // The same two conditions under which Requirement is empty; keep them alike.
  return PD.AreaEasyProgress[unlock.area] >= unlock.stage && PD.AscensionCount >= unlock.ascensions;
}

QString BattleUpgradeMain::Requirement(int upgrade) const {
  const int ascensions = upgrades[upgrade].unlock.ascensions;
  // Missing ascensions are named first, and the area only once there are enough of them.
  if (PD.AscensionCount >= ascensions) return AreaRequirement(PD, upgrade);
  return Text("TranslationOneTime.AscensionUnlock", QString::number(ascensions));
}

QString BattleUpgradeMain::PageRequirement(int page) const {
  // A page opens with the area of its first upgrade: page 1 begins at upgrade 6, which needs stage
  // 25 of area 6.
  return AreaRequirement(PD, tabs[page].first);
}

bool BattleUpgradeMain::PageInSight(int page) const {
  // From the first ascension on all pages are in sight, whatever the base class says.
  return CardShop::PageInSight(page) || PD.AscensionCount >= 1;
}

QString BattleUpgradeMain::Effect(int upgrade, double level, int count) const {
  // Works out the whole bonus at a level. For Attack at level 50 that's 50 * 2 = 100; a boost of
  // 0.5 with a skull bonus of 1 makes it 150, and a potato bonus of 1.2 makes it 180. WormChance
  // skips the last factor.
  const auto percent = [&](double at) {
    const BattleUpgrade& row = upgrades[upgrade];
    LargeNumber value = at * row.percent;
    if (row.perk) value *= 1 + UpgradeBoost(PD, row.card.level) * PD.SkullsUpgradeBonusesBD;
    if (upgrade != WormChance) value *= PD.DediradiUpgradeBonusesBD;
    return Form::Percent(value, Form::fine);
  };
  // Shows the bonus now and after `count` more levels: with 10 more, the example goes from 180 to
  // 216.
  return Arrow(percent(level), percent(level + count));
}

void BattleUpgradeMain::Feed(int upgrade, bool important) {
  // Attack and HP are recalculated by the player's stats, which are also the only ones told
  // whether it's important.
  if (upgrade == Attack) {
    GM.PS->PlayerAttack(important);
  } else if (upgrade == HP) {
    GM.PS->PlayerHealth(important);
  } else {
    (GM.BOF->*upgrades[upgrade].feeds)();
  }
}

void BattleUpgradeMain::CountForQuest(double levels) {
  GM.QUG->IncreaseAttackUpgrade(levels);
}

bool BattleUpgradeMain::Sweep() {
  bool bought = false;
  // Uses |= because it doesn't stop early as || would: each upgrade gets its try even after
  // another was bought.
  for (const int upgrade : sweepOrder) bought |= BuyOne(upgrade);
  return bought;
}

void BattleUpgradeMain::ResetUpgrade() {
  // Levels are cleared before StartOver, so that it already finds them at 0.
  for (const BattleUpgrade& upgrade : upgrades) PD.*upgrade.card.level = 0;
  StartOver();
}
