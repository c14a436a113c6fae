/*
 * Sells perks for skulls, with one table row for each perk and CardShop as the base that does the
 * general shop work. The methods here give that base what is special to skulls: prices, refusals,
 * the stats to recalculate after a change, and the texts of the window. Levels and skulls live in
 * PlayerData, reached through the member pointers in the table. Reincarnate and Ascend clear them
 * at the end of a life. For some challenges Reincarnate also puts two potato perks aside, and
 * SkullPage3 brings them back, which works only while PlayerData still names that challenge.
 */
#include "BattleDeathUpgrade.h"

#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "Form.h"
#include "PlayerStats.h"
#include "QuestGoal.h"
#include "Steps.h"
#include "Text.h"
#include "TownMain.h"
#include "Waves.h"

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;
using enum BattleDeathUpgrade::Perk;

// Dividing by infinity gives 0, so a step or slower of never drops its term from the price. Attack
// speed with {2, never, 2} costs 2 × 2^level, which is 16 at level 3.
constexpr double never = std::numeric_limits<double>::infinity();

// The perk number is the index into the table, so the rows must stand in the order of the Perk
// enum. The tabs and ChangesPotatoes also rely on related perks being neighbours.
struct DeathPerk {
  CardShop::Card card;
  // A level costs base × (1 + level / step) × (growth + level / slower)^level.
  struct {
    // The growth factor itself rises with the level. For critical chance, {10, 1, 1.02, 1000}, it
    // is 1.12 at level 100, so that level costs 10 × 101 × 1.12^100. A larger slower makes the
    // factor rise more slowly.
    double base, step, growth, slower = never;
  } price;
  // The farmer's level that opens it in the window, and that from which it is bought by itself.
  struct {
    // Unless a row says otherwise, both levels are the same. They may differ either way: spawn
    // speed opens at 75 but is bought by itself from 225, while the quantity perk has 150 and 75.
    int level, ascensions = 0, autoLevel = level;
  } unlock;
  // Left at 0 for the perks whose effect Effect works out in a case of its own; the others need it
  // there.
  double percent = 0;  // of a level, where its effect is that plain
  // Left null where Feed has a case for the perk, and for the perks that change the potatoes,
  // which recalculate nothing here.
  void (BonusesFunction::*feeds)() = nullptr;
};

// clang-format off
const DeathPerk perks[] = {
    {{"BattleDeathUI.AttackDeathUpgrade", "icon/attack", &P::PerkAtkLevel, &P::BADUAttackAuto, never, 4999},
     {1, 10, 1.003}, {0}, 2},
    {{"BattleDeathUI.HPDeathUpgrade", "icon/health", &P::PerkHPRegenLevel, &P::BADUHPAuto, never, 4999},
     {1, 10, 1.003}, {5}, 2},
    {{"BattleDeathUI.AttackSpeedDeathUpgrade", "icon/attack-speed", &P::PerkAttackSpeedLevel,
     &P::BADUAttackSpeedAuto}, {2, never, 2}, {10}},
    {{"BattleDeathUI.CriticalChanceDeathUpgrade", "icon/crit", &P::PerkCriticalChanceLevel,
     &P::BADUCriticalAuto}, {10, 1, 1.02, 1000}, {250}},
    {{"BattleDeathUI.EvadeChanceDeathUpgrade", "icon/evade", &P::PerkEvadeChanceLevel, &P::BADUEvadeAuto},
     {10, 1, 1.02, 1000}, {250}},
    {{"BattleDeathUI.DropChanceDeathUpgrade", "icon/drop", &P::PerkDropChanceLevel, &P::BADUDropAuto},
     {25, 1, 1.75}, {750}},

    {{"BattleDeathUI.UpgradeAttackDeathUpgrade", "icon/attack", &P::PerkUpgradeAttackUpgradeLevel,
     &P::BADUUpgradeAttackAuto}, {5, 1, 1.02}, {10}, 5},
    {{"BattleDeathUI.UpgradeHPDeathUpgrade", "icon/health", &P::PerkUpgradeHPRegenUpgradeLevel,
     &P::BADUUpgradeHPAuto}, {5, 1, 1.02}, {20}, 5},
    {{"BattleDeathUI.UpgradePotatoDeathUpgrade", "icon/potato", &P::PerkUpgradePotatoUpgradeLevel,
     &P::BADUUpgradePotatoAuto}, {10, 1, 1.02}, {60}, 5, &Bonuses::DediradiBonusesCalc},
    {{"BattleDeathUI.UpgradeClassExpDeathUpgrade", "icon/experience", &P::PerkUpgradeExpUpgradeLevel,
     &P::BADUUpgradeExpAuto}, {25, 1, 1.02}, {200}, 5, &Bonuses::PlayerExpBonusesCalc},
    {{"BattleDeathUI.UpgradeFightingEfficiencyDeathUpgrade", "icon/level",
     &P::PerkUpgradeFightingEfficiencyUpgradeLevel, &P::BADUUpgradeFightingEfficiencyAuto},
     {250, 1, 1.02, 10'000}, {500}, 5, &Bonuses::FightingEfficiencyCalc},
    {{"BattleDeathUI.UpgradeDeathPerkDeathUpgrade", "icon/skull", &P::PerkUpgradeDeathPerkBonusUpgradeLevel,
     &P::BADUUpgradeDeathPerkAuto}, {2500, 1, 1.05, 2500}, {850}, 5, &Bonuses::DeathPerkBonusCalc},
    {{"BattleDeathUI.UpgradeConfectionExpDeathUpgrade", "icon/confection",
     &P::PerkUpgradeConfectionExpUpgradeLevel, &P::BADUUpgradeConfectionExpAuto}, {1e7, 1, 1.08, 2500},
     {1500}, 5, &Bonuses::ConfeptionExpBonusCalc},
    {{"BattleDeathUI.UpgradeMilkBonusDeathUpgrade", "icon/milk", &P::PerkUpgradeMilkBonusUpgradeLevel,
     &P::BADUUpgradeMilkBonusAuto}, {1e28, 1, 1.1, 2000}, {8000, 3}, 2, &Bonuses::MilkBonusCalc},
    {{"BattleDeathUI.UpgradeCalciumBonusDeathUpgrade", "icon/calcium",
     &P::PerkUpgradeCalciumBonusUpgradeLevel, &P::BADUUpgradeCalciumBonusAuto}, {1e30, 1, 1.12, 1750},
     {9000, 5}, 2, &Bonuses::CalciumBonusCalc},
    {{"BattleDeathUI.UpgradeFermentingExpDeathUpgrade", "icon/fermenting",
     &P::PerkUpgradeFermentingExpUpgradeLevel, &P::BADUUpgradeFermentingExpAuto}, {1e36, 1, 1.15, 1500},
     {11'000, 10}, 2, &Bonuses::FermentingBonusCalc},

    {{"BattleDeathUI.PotatoSpawnSpeedDeathUpgrade", "icon/spawn-speed", &P::PerkPotatoSpawnSpeedLevel,
     &P::BADUPotatoSpawnSpeedAuto}, {250, never, 1.5}, {75, 0, 225}},
    {{"BattleDeathUI.PotatoQtyDeathUpgrade", "icon/spawn-more", &P::PerkPotatoQtyLevel,
     &P::BADUPotatoSpawnQtyAuto}, {500, never, 100}, {150, 0, 75}},
    {{"BattleDeathUI.PotatoRequiredDeathUpgrade", "icon/spawn-fewer", &P::PerkPotatoRequiredLevel,
     &P::BADUPotatoRequiredAuto}, {500, 1, 1.5}, {225, 0, 150}},
    {{"BattleDeathUI.PotatoMaxDeathUpgrade", "icon/spawn-crowd", &P::PerkPotatoMaxLevel,
     &P::BADUPotatoMaxAuto}, {1000, never, 2.2}, {300}},
    {{"BattleDeathUI.PotatoAttackDeathUpgrade", "icon/weaker-attack", &P::PerkPotatoAttackLevel,
     &P::BADUPotatoAttackAuto, 150}, {500, never, 1.25}, {450}},
    {{"BattleDeathUI.PotatoHPDeathUpgrade", "icon/weaker-health", &P::PerkPotatoHPLevel,
     &P::BADUPotatoHPAuto, 150}, {500, never, 1.25}, {450}},

    {{"BattleDeathUI.ConfectionExpDeathUpgrade", "icon/confection", &P::PerkConfectionExpLevel,
     &P::BADUConfectionAuto}, {100, 1, 1.02}, {350}, 2, &Bonuses::ConfeptionExpBonusCalc},
    {{"BattleDeathUI.ReincarnationExpDeathUpgrade", "icon/reincarnation-exp", &P::PerkReincarnationExpLevel,
     &P::BADUReincarnationAuto}, {1e10, 1, 1.12}, {2000}, 1, &Bonuses::ReincarnationBonusCalc},
    {{"BattleDeathUI.BrewExpDeathUpgrade", "icon/brewing", &P::PerkBrewExpLevel, &P::BADUBrewAuto},
     {5e11, 1, 1.04}, {3500}, 1, &Bonuses::BrewExpCalc},
    {{"BattleDeathUI.WhackScoreDeathUpgrade", "icon/whack", &P::PerkWhackScoreLevel, &P::BADUWhackScoreAuto},
     {1e25, 1, 1.09}, {7000, 1}, 1, &Bonuses::WhackScoreCalc},
    {{"BattleDeathUI.ItemRatingDeathUpgrade", "icon/item-rating", &P::PerkItemRatingLevel,
     &P::BADUItemRatingAuto}, {1e32, 1, 1.13, 5000}, {10'000, 7}, 1, &Bonuses::ItemRatingBonusCalc},
    {{"BattleDeathUI.WormQtyDeathUpgrade", "icon/worms", &P::PerkWormQtyLevel, &P::BADUWormQtyAuto},
     {1e42, 1, 1.15, 3000}, {12'500, 15}, 1, &Bonuses::WormQtyCalc},
};

constexpr int countOrder[] = {
    Attack, HP, AttackSpeed, Critical, Evade, Drop, ConfectionExp, ReincarnationExp, BrewExp,
    BoostAttack, BoostHP, BoostPotato, BoostClassExp, BoostEfficiency, BoostSkulls, BoostConfection,
    SpawnSpeed, SpawnMore, FewerPerWave, MostAlive, PotatoAttack, PotatoHP,
    WhackScore, BoostMilk, BoostCalcium, ItemRating, BoostFermenting, WormQty};
// Only the lengths are compared, so when adding a perk make sure that it stands in the list
// exactly once.
static_assert(std::size(countOrder) == std::size(perks));

// Perks further up get the first chance at the skulls. The potatoes come first, attack and health
// last.
constexpr int sweepOrder[] = {
    PotatoHP, PotatoAttack, MostAlive, FewerPerWave, SpawnSpeed, SpawnMore,
    BoostSkulls, BoostConfection, BoostEfficiency, BoostClassExp, BoostPotato, BoostAttack, BoostHP,
    BoostMilk, BoostCalcium, BoostFermenting,
    BrewExp, ConfectionExp, ReincarnationExp, WhackScore, ItemRating, WormQty,
    Drop, Critical, Evade, AttackSpeed, Attack, HP};
static_assert(std::size(sweepOrder) == std::size(perks));
// clang-format on

const CardShop::Tab tabs[] = {{"BattleDeathUI.Page", Attack, BoostAttack},
                              {"BattleDeathUI.Page", BoostAttack, SpawnSpeed},
                              {"BattleDeathUI.Page", SpawnSpeed, ConfectionExp},
                              {"BattleDeathUI.Page", ConfectionExp, std::size(perks)}};

// The base gets pointers to members rather than values, so stock is the very field that Sweep
// compares and that Reincarnate and Ascend empty.
const CardShop::Terms skullTerms = {.window = "BattleDeathScreen",
                                    .currency = "icon/skull",
                                    .stock = &P::PerkCurrentBD,
                                    .quantity = &P::PerkQtySelected,
                                    .autoOwned = &P::AutoDeathPerkLevel,
                                    .free = &P::ASCSkullUp,
                                    .extraSweeps = &P::CowShopAutoPerkQty,
                                    .sweepUnits = 25,
                                    .evolution = Evolution::skullPowderAt,
                                    .tabs = tabs,
                                    .countOrder = countOrder};

// Tests a range, so a perk put between SpawnSpeed and PotatoHP in the enum becomes a potato perk
// everywhere: in its price, its sale during challenges, its share in Sweep and its fate in
// Reincarnate.
bool ChangesPotatoes(int perk) {
  return perk >= SpawnSpeed && perk <= PotatoHP;
}

// Challenges 4 and 10 stop the sale of the farmer's own perks. Both Refusal and BoughtByItself ask
// here, so buying by hand and by itself follow one rule.
bool Sold(const PlayerData& PD, int perk) {
  return ChangesPotatoes(perk) || Challenge::FarmerPerksSold(PD);
}

}  // namespace

// Finds the row by its level field and turns the percent of a level into a fraction: 2 becomes
// 0.02. Perks without a plain percent give 0.
double PerkStep(double P::*level) {
  return RowWith(perks, level, [](const DeathPerk& row) { return row.card.level; }).percent / 100;
}

BattleDeathUpgrade::BattleDeathUpgrade(GameManager& gm) : CardShop(gm, skullTerms) {}

const CardShop::Card& BattleDeathUpgrade::CardAt(int perk) const {
  return perks[perk].card;
}

// Buying

LargeNumber BattleDeathUpgrade::GetCost(int perk, double level) const {
  const auto& [base, step, growth, slower] = perks[perk].price;
  LargeNumber price = base * (1 + level / step) * Pow(BD(growth + level / slower), level);
  // Past level 50 these two are multiplied by the growth a second time. At level 60 the price
  // holds 1.25^60 × 1.25^10, so ten levels more cost far more than ten times the growth.
  if (perk == PotatoAttack || perk == PotatoHP) price *= Pow(BD(growth), Max(0, level - 50));
  // The comparison with HP picks out attack and health, the first two of the enum; only they get
  // the bought reduction. With Challenge9Done at 1, every perk costs three quarters.
  price *= (perk <= HP ? Pow(Steps::DeathPerkPriceReduction.Factor(), PD.DeathPerkPriceReductionLevel) : 1) *
           (1 - 0.25 * PD.Challenge9Done);
  // The potato perks leave here, so neither the town's building nor the minimum of 1 applies to
  // them.
  if (ChangesPotatoes(perk)) return Round(price);

  // The collection may still be too short to hold this building, so its size is checked before the
  // index is used.
  const int building =
      PD.TownCollection.size() > Building::Skulls ? PD.TownCollection[Building::Skulls].Level : 0;
  // The building lowers the exponent rather than the price, which helps most with high prices: at
  // building level 10 the exponent is about 0.904, and 1e10 skulls become about 1.1e9.
  if (building > 0) price = Pow(price, Pow(0.99, building));
  // The reductions can push a cheap level below one skull: attack at level 0 starts from 1 and
  // falls to 0.75 with Challenge9Done at 1. The minimum comes after all of them.
  return Round(Max(price, 1));
}

// Goes by autoLevel, not by the level that opens the perk in the window, and needs the ascensions
// as well.
bool BattleDeathUpgrade::BoughtByItself(int perk) const {
  const auto& unlock = perks[perk].unlock;
  return PD.CurrentLevel >= unlock.autoLevel && PD.AscensionCount >= unlock.ascensions && Sold(PD, perk);
}

// While attack or health are cheap, the others leave most of the skulls to them.
bool BattleDeathUpgrade::Sweep() {
  double share = 1;
  // Cheap means at most a tenth of the skulls. With 1000 skulls and health bought by itself, a
  // health price of 40 gives a share of 0.1, and a price of 150 gives 1.
  for (const int perk : {Attack, HP})
    if (PD.*perks[perk].card.automatic >= 1)
      share = 0.1 * PD.PerkCurrentBD < GetCost(perk, LevelOf(perk)) ? 1 : 0.1;
  bool bought = false;
  // The |= makes BuyOne run for every perk, even after one was bought; a short-circuiting || would
  // end the sweep at the first success. The potato perks may draw on the full share regardless.
  for (const int perk : sweepOrder) bought |= BuyOne(perk, ChangesPotatoes(perk) ? 1 : share);
  return bought;
}

// Recalculates the stats that rest on a perk's level. A perk and the boost of the same stat lead
// to the same calculation, and important matters just to attack and health.
void BattleDeathUpgrade::Feed(int perk, bool important) {
  switch (perk) {
    case Attack:
    case BoostAttack:
      return GM.PS->PlayerSTR(important);
    case HP:
    case BoostHP:
      return GM.PS->PlayerCON(important);
    case AttackSpeed:
      return GM.PS->PlayerAttackSpeed();
    case Critical:
      return GM.PS->PlayerDEX();
    case Evade:
      return GM.PS->PlayerAGI();
    case Drop:
      GM.PS->PlayerDropChance();
      return GM.PS->PlayerBonusesChance();
  }
  // Reached by perks without a case above. The potato perks have no function in their row either,
  // so for them nothing happens.
  if (const auto feeds = perks[perk].feeds) (GM.BOF->*feeds)();
}

void BattleDeathUpgrade::CountForQuest(double levels) {
  GM.QUG->IncreaseHealthUpgrade(levels);
}

// The end of a life

void BattleDeathUpgrade::Reincarnate() {
  for (int perk = Attack; perk < std::ssize(perks); ++perk) {
    // Skips the reset altogether, so the bought attack speed carries over into the next life.
    if (perk == AttackSpeed && PD.ExpeShopSkullAttackSpeedDoesntResetLevel != 0) continue;
    if (!ChangesPotatoes(perk) || !Challenge::PotatoPerksStay(PD)) LevelOf(perk) = 0;
  }
  // Comes after the loop, so that what is put aside is what outlasted the life. It depends on
  // CurrentChallenge, which must already name the challenge that begins. The exchange saves each
  // level and clears it in one step, and the run starts with both at 0.
  if (Challenge::PerksPutAside(PD)) {
    PD.SPerkPotatoAttackLevel = std::exchange(PD.PerkPotatoAttackLevel, 0);
    PD.SPerkPotatoHPLevel = std::exchange(PD.PerkPotatoHPLevel, 0);
  }
  PD.PerkCurrentBD = 0;
  StartOver();
}

// Unlike a reincarnation, this spares no perk, neither attack speed nor those that change the
// potatoes.
void BattleDeathUpgrade::Ascend() {
  for (const DeathPerk& perk : perks) PD.*perk.card.level = 0;
  PD.PerkCurrentBD = 0;
  StartOver();
}

// Brings back the two levels that Reincarnate put aside. Call it before CurrentChallenge is
// cleared, or the test fails and the levels stay where they are.
void BattleDeathUpgrade::SkullPage3() {
  if (!Challenge::PerksPutAside(PD)) return;
  // The higher level wins and they aren't added: 12 bought during the run and 40 put aside give
  // 40. As the exchange empties the store, a second call changes nothing.
  PD.PerkPotatoAttackLevel = Max(PD.PerkPotatoAttackLevel, std::exchange(PD.SPerkPotatoAttackLevel, 0));
  PD.PerkPotatoHPLevel = Max(PD.PerkPotatoHPLevel, std::exchange(PD.SPerkPotatoHPLevel, 0));
  // Prices follow from the levels, so they must be worked out again after these were replaced.
  ResetAllCost();
}

// What the window shows

QString BattleDeathUpgrade::Requirement(int perk) const {
  // An empty answer means that the perk is open. Missing ascensions are named before a missing
  // level: the milk boost at 2 ascensions asks for 3 and doesn't yet mention level 8000.
  const auto& unlock = perks[perk].unlock;
  if (PD.AscensionCount < unlock.ascensions)
    return Text("TranslationOneTime.AscensionUnlock", QString::number(unlock.ascensions));
  if (PD.CurrentLevel < unlock.level)
    return Text("TranslationOneTime.LevelUnlock", QString::number(unlock.level));
  return {};
}

// The boosts go with the upgrades that they strengthen.
bool BattleDeathUpgrade::PageInSight(int page) const {
  return tabs[page].first == BoostAttack ? !Evolution::SweetPotatoes(PD) : CardShop::PageInSight(page);
}

QString BattleDeathUpgrade::PageTitle(int page) const {
  if (PageRequirement(page).isEmpty()) return CardShop::PageTitle(page);
  // A page opens with its first perk, so that row supplies the level: 75 for the page that begins
  // with SpawnSpeed.
  return Text("BattleDeathUI.PageLocked", perks[tabs[page].first].unlock.level);
}

QString BattleDeathUpgrade::Refusal(int perk) const {
  return Sold(PD, perk) ? QString() : Text("BattleDeathUI.NotInChallenge");
}

// Adds the levels that bonuses grant to three of the potato perks. 4 bought and 2 granted show as
// 6, while GetCost and the resets go by bought levels alone.
double BattleDeathUpgrade::ShownLevel(int perk) const {
  const int granted = perk == SpawnSpeed     ? PD.DediradiSpawnSpeedBonuses
                      : perk == SpawnMore    ? PD.SpawnMoreDediradiBonuses
                      : perk == FewerPerWave ? PD.FewerDediradiBonuses
                                             : 0;
  return LevelOf(perk) + granted;
}

// Shows what a perk does now and what it would do after count more levels, with the limit where
// there is one.
QString BattleDeathUpgrade::Effect(int perk, double level, int count) const {
  const auto change = [&](const auto& text) { return Arrow(text(level), text(level + count)); };
  const auto most = [](const QString& limit) { return ' ' + Text("BattleDeathUI.AtMost", limit); };
  const auto least = [](const QString& limit) { return ' ' + Text("BattleDeathUI.AtLeast", limit); };
  // These three chances depend on more than the perk, so the finished value is compared with what
  // PlayerStats works out for count more levels, instead of computing both from the level.
  const auto chance = [](LargeNumber now, LargeNumber next) {
    return Arrow(Form::Percent(now, Form::fine), Form::Percent(next, Form::fine));
  };

  switch (perk) {
    case AttackSpeed:
      return change([&](double at) {
               // The area slows the farmer first and limits him afterwards: a speed of 6 with a
               // modifier of 2 is 3, and shows as 2.5 if that is the limit.
               return Form::Numb(
                   BD(Min(GM.PS->AttackSpeedAt(at) / PD.AreaAttackSpdModifier, PD.AreaAttackSpdLimit)),
                   Form::fine);
             }) +
             most(Form::Numb(PD.AreaAttackSpdLimit));
    case Critical:
      return chance(PD.PlayerFinalCritChanceBD, GM.PS->CriticalChanceAfter(count)) +
             most(Form::Numb(BD(PD.AreaCritLimit)));
    case Evade:
      return chance(PD.PlayerFinalEvadeChanceBD, GM.PS->EvadeChanceAfter(count)) +
             most(Form::Numb(BD(PD.AreaEvadeLimit)));
    case Drop: {
      // The buff multiplies both chances and the limit alike: with a bonus of 0.25, a limit of 80
      // is shown as 100.
      const double buff = 1 + PD.WAPDropBonus;
      return chance(PD.PlayerFinalDropChanceBD * buff, GM.PS->DropChanceAfter(count) * buff) +
             most(Form::Numb(PD.AreaDropLimit * buff, Form::brief.Decimals(1)));
    }
    case SpawnSpeed:
      return change([&](double at) {
               return Text("TranslationOneTime.Seconds", Form::Numb(BD(Waves::Pause(PD, at)), Form::fine));
             }) +
             least(Text("TranslationOneTime.Seconds", Form::Numb(BD(PD.AreaSpawnSpeedLimit), Form::fine)));
    case SpawnMore:
      return change([&](double at) { return Form::Numb(Waves::Size(PD, at)); }) +
             most(Form::Numb(PD.AreaMobSpawnCountLimit));
    case FewerPerWave:
      return change([&](double at) { return Form::Numb(Waves::PerStage(PD, at)); }) +
             least(Form::Numb(PD.StageKillMinimum));
    case MostAlive:
      return change([&](double at) { return Form::Numb(Waves::MostAlive(PD, at)); }) +
             most(Form::Numb(PD.MaxMobCount));
    case PotatoAttack:
    case PotatoHP: {
      // Each level weakens what the former ones left, so the total approaches 100% without
      // reaching it. A factor of 0.99 would give 1% at level 1 and 1.99% at level 2.
      const auto weaker = [](double at) {
        return Form::Percent((1 - Pow(BD(Steps::weakerPotatoes), at)) * 100, Form::fine);
      };
      // At the cap there is no next level to compare with, so the present value stands alone.
      if (level < perks[perk].card.cap) return change(weaker);
      return weaker(level) + " (" + Text("TranslationOneTime.Max") + ')';
    }
  }
  // The remaining perks grow evenly, times the skull bonus: level 10 at 5 percent is 50%, or 100%
  // with a bonus of 2.
  return change(
      [&](double at) { return Form::Percent(at * perks[perk].percent * PD.SkullsUpgradeBonusesBD); });
}
