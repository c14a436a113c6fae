/*
 * Holds the numbers by which reincarnation levels and the reincarnation shop strengthen the
 * player, with the formulas that turn a level into a share. A LevelBonus multiplies the levels it
 * has been open by a step that grows with ascensions, and then by a compounding growth. Shares are
 * fractions unless a scale is given. Which bonus applies is up to the caller, for Share knows
 * nothing of evolutions.
 */
#pragma once

#include "PlayerData.h"

// What reincarnation levels give from a level on: a share for each, and more with every ascension.
struct LevelBonus {
  const char* name;
  // `from` is the first level that counts. In each row below `perAscension` is a twentieth of
  // `step`, so twenty ascensions double a share.
  double from, step, perAscension, growth;
  // Share doesn't look at this; by default no ascension reaches it.
  int evolution = std::numeric_limits<int>::max();  // the ascension that ends it
  // Must stay below `from`, which it reads: members are initialised in the order of their
  // declaration.
  double growsAfter = from;

  // In percent with the scale 100: scaled afterwards, 0.55% would be rounded down.
  double Share(const PlayerData& PD, double level, double scale = 1) const {
    // Potato at level 30 and ascension 10: 5 levels * (0.015 + 0.0075) = 0.1125, times 1.0005 to
    // the 4th, is about 0.1127. Below `from` the first term makes it 0. The growth compounds for
    // at most 3000 levels; after that the share rises in a straight line.
    return Max(0, level - (from - 1)) * (scale * step + scale * perAscension * PD.AscensionCount) *
           Pow(growth, Min(Max(level - growsAfter, 0), 3000));
  }
};

namespace LevelBonuses {

// With `growsAfter` at 0 the growth already works at level 1, while the others start it one level
// after they open.
constexpr LevelBonus Strength{
    .name = "", .from = 1, .step = 0.02, .perAscension = 0.001, .growth = 1.0005, .growsAfter = 0};
constexpr LevelBonus Potato{"ReincarnationMain.Potato", 26, 0.015, 0.00075, 1.0005,
                            Evolution::sweetPotatoesAt};
constexpr LevelBonus ClassExp{"ReincarnationMain.ClassExp", 26, 0.015, 0.00075, 1.0005};
constexpr LevelBonus Skulls{"ReincarnationMain.DeathPerk", 51, 0.01, 0.0005, 1.0005,
                            Evolution::skullPowderAt};
constexpr LevelBonus ConfectionExp{"ReincarnationMain.ConfectionExp", 101, 0.01, 0.0005, 1.0005};
constexpr LevelBonus FightingEfficiency{"ReincarnationMain.FightingEfficiency", 251, 0.005, 0.00025, 1.0005};
constexpr LevelBonus Poop{"ReincarnationMain.PoopBonus", 501, 0.005, 0.00025, 1.0005};
constexpr LevelBonus Milk{"ReincarnationMain.MilkBonus", 1001, 0.001, 0.00005, 1.0005};
constexpr LevelBonus Brewing{"ReincarnationMain.BrewingExpBonus", 2001, 0.001, 0.00005, 1.0005};
constexpr LevelBonus Calcium{"ReincarnationMain.CalciumExp", 3501, 0.001, 0.00005, 1.00025};
constexpr LevelBonus Fermenting{"ReincarnationMain.FermentingExp", 5001, 0.0005, 0.000025, 1.00025};
constexpr LevelBonus WhackScore{"TranslationOneTime.MWhackScoreBonusTitle", 6501, 0.0005, 0.000025, 1.00025};
constexpr LevelBonus PetLevelExp{"TranslationOneTime.MPetLevelExpBonusTitle", 8001, 0.0001, 0.000005, 1.0002};
constexpr LevelBonus PetDamage{"TranslationOneTime.MPetDmgBonusTitle", 9501, 0.0001, 0.000005, 1.0002};
constexpr LevelBonus PetRankExp{"TranslationOneTime.MPetRankExpBonusTitle", 11'001, 0.0001, 0.000005, 1.0002};
constexpr LevelBonus ItemRating{"TranslationOneTime.MItemRatingBonusTitle", 12'501, 0.00005, 0.0000025,
                                1.0002};
constexpr LevelBonus CardPower{"TranslationOneTime.MCardPowerBonusTitle", 14'001, 0.000025, 0.00000125,
                               1.0002};
// A constant added here must also go into `later`, which holds copies in rising order of `from`.
constexpr LevelBonus Residue{"TranslationOneTime.MResidueBonusTitle", 16'001, 0.000025, 0.00000125, 1.00015};

// All but `Strength`, as they open.
constexpr LevelBonus later[] = {Potato,     ClassExp,    Skulls,    ConfectionExp, FightingEfficiency,
                                Poop,       Milk,        Brewing,   Calcium,       Fermenting,
                                WhackScore, PetLevelExp, PetDamage, PetRankExp,    ItemRating,
                                CardPower,  Residue};

}  // namespace LevelBonuses

// What three nodes of the shop make of the reincarnation points above a threshold.
struct PointsBonus {
  double threshold, cap, shift;
};
constexpr PointsBonus pointsToStrength{150, 1'000'000, 344}, pointsToPotatoes{250, 500'000, 341},
    pointsToSkulls{450, 250'000, 336};

// What a boost of the shop's third page gives.
constexpr double page3Step = 0.02;
// `all` strengthens both the linear part and the base of the power. With 100 there, level 10 gives
// 0.02 * 10 * 2 * 1.02 to the 10th, about 0.49. Level 0 gives 0.
inline LargeNumber Page3Share(const PlayerData& PD, double level) {
  const int all = PD.REP3UpgradeAllLevel;
  return page3Step * level * (1 + 0.01 * all) * Pow(BD(1.01 + 0.0001 * all), level);
}
