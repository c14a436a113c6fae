/*
 * Turns the milk held in a boost into a bonus, and lets that milk brew levels, make calcium and
 * ferment as time passes. The table keeps the curves, thresholds and costs of seven pairs as data,
 * and the methods of BoostPair reach the player's fields through member pointers, so one piece of
 * code serves them all. Work moves the stages on in the order brewing, calcium, fermenting and
 * calls a boost's recompute when something under its bonus has changed. BoostFactor and Gain only
 * read what Work has left in PlayerData.
 */
#include "MilkBoosts.h"

#include "Algorithm.h"
#include "Recomputes.h"

namespace {

LargeNumber FirstStrength(LargeNumber milk) {
  // The base of the logarithm stays at 3 until about 1e300 milk, where 1.001^300 × 2.2227878 comes
  // to 3; beyond that it rises and slows the growth. No milk gives 0, and 2 milk gives 1.5 × 0.1 -
  // 0.1 = 0.05.
  const LargeNumber base = Max(3, Pow(BD(1.001), Log10(milk + 1)) * 2.2227878);
  return Pow(BD(1.5), Log(milk + 1, base)) * 0.1 - 0.1;
}

LargeNumber Strength(LargeNumber milk, double base, double logarithm, double divisor) {
  // A divisor above 1 makes this negative for little milk, and Gain lifts that to 0. With 1.475,
  // 3.25 and 2, no milk gives -0.05 and the bonus begins a little above 7 milk.
  return Pow(BD(base), Log(milk + 1, logarithm)) / divisor * 0.1 - 0.1;
}

// The curve of the late pairs, for milk and calcium alike.
LargeNumber Late(LargeNumber amount, double base, double root, double less) {
  // The base of the logarithm grows with the amount itself, so the exponent rises ever more
  // slowly. For 1e20 and a root of 1.001 the base is about 46,065, the exponent about 4.29 and
  // 1.05^4.29 about 1.233. Less 0.228 that is a calcium factor just over 1, which joins on to the
  // flat 1 used below 1e20.
  const double logarithm = Max(root, Log(amount + 1, root) - 10);
  return Pow(BD(base), Log(amount + 1, logarithm)) - less;
}

// Doubles with each tenfold: 1e11 gives 2^11 = 2048, so the divisor 2048 in the table makes
// fermenting start at a rate of 1 right at its threshold. Anything below 1, such as calcium - 1e30
// at the threshold itself, counts as 1 to keep the logarithm defined.
LargeNumber Doubling(LargeNumber calcium) {
  return Pow(BD(2), Log10(Max(calcium, 1)));
}

// The order must follow the members of MilkBoost from milk to calcium, since the table fills them
// by position.
#define FIELDS(stem)                                                                                      \
  &PlayerData::Boost##stem##MilkBD, &PlayerData::Brewing##stem##ExpBD, &PlayerData::Brewing##stem##Level, \
      &PlayerData::Boost##stem##CalciumBD
// A fourth argument lands in raises; without one, the trailing comma leaves raises at 0.
#define BOOST(name, icon, calc, ...) \
  { #name, FIELDS(name), icon, Recompute < &BonusesFunction::calc>, __VA_ARGS__ }
#define FERMENTING(stem) &PlayerData::stem##FermentingExpBD, &PlayerData::stem##FermentingLevel

using Number = LargeNumber;

// clang-format off
const BoostPair pairs[] = {
    {.boosts = {{"Attack", FIELDS(Atk), "icon/attack", RecomputeAttack},
                {"HP", FIELDS(HP), "icon/health", RecomputeHealth}},
     .lock = {},
     .milk = {FirstStrength},
     .brewing = {25'000, 1.25, 2, {100, 100, 1.0015}, 0.01},
     .calcium = {250, [](Number calcium) { return BD(1 + Log(calcium + 1, 2.5) / 3); }},
     .fermenting = {"AttackHP", "CowFactoryMain.AtkHPFermentingLocked", FERMENTING(AtkHp), 1e11,
                    [](Number calcium) { return Doubling(calcium) / 2048; }, {1000, 1000, 1.01}, 0.005}},

    {.boosts = {BOOST(Potato, "icon/potato", DediradiBonusesCalc, SharedBonusID::POTATO),
                BOOST(ClassExp, "icon/experience", PlayerExpBonusesCalc)},
     .lock = {21},
     .milk = {[](Number milk) { return Strength(milk, 1.475, 3.25, 2); }},
     .brewing = {1e5, 1.25, 2, {250, 250, 1.002}, 0.01},
     .calcium = {250, [](Number calcium) { return BD(1 + Log(calcium + 1, 2.75) / 3.25); }},
     .fermenting = {"PotatoClassExp", "CowFactoryMain.PotatoClassExpFermentingLocked",
                    FERMENTING(PotatoClassExp), 1e11,
                    [](Number calcium) { return Doubling(calcium) / 2048; }, {1000, 1000, 1.0125}, 0.005}},

    {.boosts = {BOOST(Perk, "icon/skull", DeathPerkBonusCalc, SharedBonusID::SKULL),
                BOOST(Confection, "icon/confection", ConfeptionExpBonusCalc)},
     .lock = {26},
     .milk = {[](Number milk) { return Strength(milk, 1.45, 3.5, 5); }},
     .brewing = {1e6, 1.25, 2, {1000, 1000, 1.0025}, 0.01},
     .calcium = {250, [](Number calcium) { return BD(1 + Log(calcium + 1, 3) / 3.5); }},
     .fermenting = {"PerkConfection", "CowFactoryMain.SkullConfectionExpFermentingLocked",
                    FERMENTING(PerkConfection), 1e12,
                    [](Number calcium) { return Doubling(calcium) / 4096; }, {1000, 1000, 1.015}, 0.005}},

    {.boosts = {BOOST(Whack, "icon/whack-point", WhackScoreCalc), BOOST(Poop, "icon/poop", PoopBonusCalc)},
     .lock = {29, 2},
     .milk = {[](Number milk) { return Strength(milk, 1.4, 4, 10); }},
     .brewing = {1e7, 1.25, 5, {2000, 2000, 1.003}, 0.005},
     .calcium = {500, [](Number calcium) { return BD(1 + 0.25 * Log(calcium + 1, 3.5)); }},
     .fermenting = {"WhackPoop", "CowFactoryMain.WhackPoopFermentingLocked", FERMENTING(WhackPoop), 1e12,
                    [](Number calcium) { return Doubling(calcium) / 4096; }, {1000, 1000, 1.02}, 0.005}},

    {.boosts = {BOOST(WormsQty, "icon/worm", WormQtyCalc), BOOST(LarvaQty, "icon/larva", LarvaQtyCalc)},
     .lock = {33, 5},
     .milk = {[](Number milk) { return Strength(milk, 1.2, 4.5, 12); }},
     .brewing = {1e11, 1.25, 10, {1e7, 5e6, 1.01}, 0.0025},
     .calcium = {500, [](Number calcium) { return BD(Max(1, 0.25 * Log(calcium + 1, 8) - 1)); }},
     .fermenting = {"WormsLarvaQty", "CowFactoryMain.WormsLarvaQtyFermentingLocked",
                    FERMENTING(WormsLarvaQty), 1e13,
                    [](Number calcium) { return Doubling(calcium) / 8192; }, {1000, 1000, 1.03}, 0.005}},

    {.boosts = {BOOST(HealthyPotato, "icon/healthy-potato", HealthyPotatoBonusCalc),
                BOOST(PetRankExp, "icon/pet-rank", PetRankExpCalc)},
     .lock = {47, 10}, .late = true,
     .milk = {[](Number milk) { return Late(milk, 1.05, 1.001, 0.94); }, 1e20},
     .brewing = {1e25, 1.2, 10, {1e25, 0, 1.35}, 0.005},
     .calcium = {100, [](Number calcium) { return calcium < 1e20 ? 1 : Late(calcium, 1.05, 1.001, 0.228); }},
     .fermenting = {"HealthyPotatoPetRankExp", "CowFactoryMain.HealthyPotatoPetRankExpFermentingLocked",
                    FERMENTING(HealthyPotatoPetRankExp), 1e30,
                    [](Number calcium) { return Doubling(calcium - 1e30); }, {1e35, 0, 1.5}, 0.0025}},

    {.boosts = {BOOST(GrasshopperDmg, "icon/grasshopper", GrasshopperDamageCalc),
                BOOST(PetDmg, "icon/pet-damage", PetDamageCalc)},
     .lock = {55, 15}, .late = true,
     .milk = {[](Number milk) { return Late(milk, 1.045, 1.0008, 1.54); }, 1e60},
     .brewing = {1e70, 1.18, 12, {1e70, 0, 1.4}, 0.005},
     .calcium = {100, [](Number calcium) { return calcium < 1e55 ? 1 : Late(calcium, 1.04, 1.0008, 0.514); },
                 1e55},
     .fermenting = {"GrasshopperDmgPetDmg", "CowFactoryMain.GrasshopperDmgPetDmgFermentingLocked",
                    FERMENTING(GrasshopperDmgPetDmg), 1e100,
                    [](Number calcium) { return Pow(BD(1.95), Log(Max(calcium - 1e100, 1), 12)); },
                    {1e110, 0, 1.6}, 0.0025}},
};
// clang-format on

}  // namespace

std::span<const BoostPair> BoostPairs() {
  return pairs;
}

// Half the number of the boost is its pair and the remainder its place there, so the table must
// keep the order of BoostID. Poop is 7, which gives pair 3, second boost.
LargeNumber BoostFactor(const PlayerData& PD, BoostID boost) {
  const BoostPair& pair = pairs[int(boost) / 2];
  return 1 + pair.Gain(PD, pair.boosts[int(boost) % 2]);
}

// Gain and Work don't ask this; they go by milk, levels and calcium alone.
bool BoostPair::Unlocked(const PlayerData& PD) const {
  return PD.AscensionBestArea >= lock.area && PD.AscensionCount >= lock.ascensions;
}

LargeNumber BoostPair::Gain(const PlayerData& PD, const MilkBoost& boost) const {
  if (PD.*boost.milk < milk.needed) return 0;
  // The curves can fall below zero for little milk, and the factors would only enlarge that, so
  // the product is cut off at 0.
  return Max(0, milk.strength(PD.*boost.milk) * BrewingFactor(PD, boost) * calcium.factor(PD.*boost.calcium) *
                    FermentingFactor(PD));
}
double BoostPair::BrewingFactor(const PlayerData& PD, const MilkBoost& boost) const {
  return 1 + brewing.step * PD.*boost.brewingLevel;
}
double BoostPair::FermentingFactor(const PlayerData& PD) const {
  return 1 + fermenting.step * PD.*fermenting.level;
}

// The 1 added makes a stock right at the threshold count as 1, where the logarithm is 0 and the
// rate starts at its base value.
LargeNumber BoostPair::BrewingMilk(const PlayerData& PD, const MilkBoost& boost) const {
  return PD.*boost.milk - brewing.threshold + 1;
}
LargeNumber BoostPair::BrewingRate(const PlayerData& PD, const MilkBoost& boost) const {
  const LargeNumber surplus = BrewingMilk(PD, boost);
  if (!(surplus > 0)) return 0;
  // In the first pair 25,000 milk leaves a surplus of 1 and brews 1 a second before bonuses; a
  // surplus of 2 brews 1.25, and each further doubling multiplies by 1.25 again.
  return Max(0, Pow(BD(brewing.base), Log(Max(1, surplus), brewing.logarithm)) * PD.BrewingExpBonusesBD);
}
// With a threshold of 250, level 250 makes 1 a second and level 260 makes 11, before bonuses.
// Below the threshold it would still say 1, so the caller has to check the level first, as Work
// does.
LargeNumber BoostPair::CalciumRate(const PlayerData& PD, const MilkBoost& boost) const {
  return Max(1, PD.*boost.brewingLevel - (calcium.threshold - 1)) * PD.CalciumBonusesBD;
}
LargeNumber BoostPair::Calcium(const PlayerData& PD) const {
  return PD.*boosts[0].calcium + PD.*boosts[1].calcium;
}
// Doesn't look at the threshold either; Work checks it before asking.
LargeNumber BoostPair::FermentingRate(const PlayerData& PD) const {
  return Max(0, fermenting.rate(Calcium(PD)) * PD.FermentingBonusesBD);
}

// The whole span runs at the rates found when its stage begins, so a long span isn't the same as
// many short ones: levels gained here speed up nothing that came before them.
void BoostPair::Work(GameManager& GM, int seconds) const {
  PlayerData& PD = GM.PD;
  const auto levelUp = [&](double& level, LargeNumber& exp, LargeNumber rate, const StageCost& cost) {
    exp += rate * seconds;
    return Algorithm::DoApproxBuyLevels(level, exp, cost) > 0;
  };

  // This asks about the milk in all, BrewingMilk below about the milk in the single boost; an
  // early pair needs both.
  const bool brews = late || PD.TotalMilkBD >= brewing.threshold;
  for (const MilkBoost& boost : boosts) {
    double& level = PD.*boost.brewingLevel;
    // The order of the conditions matters, as levelUp adds experience and must not run for a boost
    // that lacks the milk.
    const bool levelled = brews && BrewingMilk(PD, boost) > 0 &&
                          levelUp(level, PD.*boost.brewingExp, BrewingRate(PD, boost), brewing.cost);
    // Read after brewing, through the reference, so a level gained just now can already start
    // calcium.
    const bool makesCalcium = level >= calcium.threshold;
    if (makesCalcium) PD.*boost.calcium += CalciumRate(PD, boost) * seconds;
    // Calcium is itself a factor of the gain, so the bonus has to be worked out again even when no
    // level came.
    if (levelled || makesCalcium) boost.recompute(GM, false);
  }

  // The calcium made in the loop above already counts here.
  if (Calcium(PD) < fermenting.threshold) return;
  const LargeNumber rate = FermentingRate(PD);
  // The fermenting level is shared by the pair, so both bonuses change with it.
  if (rate > 0 && levelUp(PD.*fermenting.level, PD.*fermenting.exp, rate, fermenting.cost))
    for (const MilkBoost& boost : boosts) boost.recompute(GM, false);
}
