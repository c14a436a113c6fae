/*
 * Turns the levels of the subclasses into the bonuses they give. BonusSlot::Of says which bonus
 * stands in a place of a list and when it opens; CalcFlatBoni then gives the factor and CalcBoni
 * the exponent. Both first ask EffectiveLevel and return the neutral 1 if nothing is left of the
 * level. Both read their numbers from one row of a table, which RowOf picks by id and by whether
 * the bonus has evolved. Neither looks at opensAt, so comparing it with Level is left to the
 * caller.
 */
#include "Subclasses.h"

#include <numeric>

#include "BonusID.h"
#include "PortalShop.h"

namespace {

using B = PortalBonus;
using ID = BonusIDEnum;

// The ascension terms count from here: at ascension 20 they change nothing, and below it they
// weaken the bonuses.
constexpr int firstAscension = 20;  // of the portal
// Spaces the opening levels and also measures the malus, so the two stay in step.
constexpr int levelsASlot = 150;

// The column sets the opening level and the malus, so moving an entry changes its strength. Each
// of the 18 bonuses stands in exactly two rows.
const int AvailableBoni[Subclass::count][6] = {
    {B::Dediradi, B::HDediradi, B::PetRank, B::WormQty, B::MinerExp, B::Fries},
    {B::Skull, B::Poop, B::GHDmg, B::Brewing, B::CardExp, B::Milk},
    {B::PetExp, B::LarvaEff, B::MinerPow, B::Calcium, B::HDediradi, B::Poop},
    {B::WormQty, B::Confection, B::Fries, B::PetRank, B::Protein, B::Dediradi},
    {B::Brewing, B::MinerExp, B::Milk, B::GHDmg, B::LarvaEff, B::Skull},
    {B::Calcium, B::CardExp, B::Protein, B::PetExp, B::Confection, B::MinerPow},
};

// The shapes of a factor over the level.
enum Curve { Growth, Power, Replacement, AllLevels };

// The rows of `bonuses` must stand in the order of PortalBonus, because the id is the index.
struct Bonus {
  int32_t raises;
  struct {
    // The exponent is `start` plus a tenth of the logarithm of the level to `logBase`;
    // `perAscension` enlarges the level before that.
    double start, logBase, perAscension;
  } exponent;
  Curve curve;
  // `headStart` is a linear gain per level that stops growing early, so that the first levels are
  // felt before the curve takes over.
  double base, slope, headStart;
};

// clang-format off
const Bonus bonuses[B::Count] = {
    {ID::POTATO,            {1.0125,  500,  0.09},    Growth,    1.05,     0.04,   1.15},
    {ID::SKULL,             {1.0055,  750,  0.0675},  Growth,    1.025,    0.04,   1.05},
    {ID::MILKBONUS,         {1.0065,  1500, 0.0145},  Growth,    1.1,      0.075,  5},
    {ID::BREWINGEXP,        {1.0065,  1500, 0.0145},  Growth,    1.1,      0.075,  5},
    {ID::CALCIUMEXP,        {1.0055,  2500, 0.0675},  Growth,    1.095,    0.055,  1.25},
    {ID::CONFECTIONEXP,     {1.0025,  2000, 0.0225},  Growth,    1.055,    0.05,   0.75},
    {ID::POOPBONUS,         {1.0025,  2000, 0.0225},  Growth,    1.055,    0.05,   0.75},
    {ID::WORMQTY,           {1.0065,  1500, 0.0145},  Growth,    1.1,      0.075,  5},
    {ID::LARVAEFF,          {1.0055,  2500, 0.0675},  Growth,    1.095,    0.055,  1.25},
    {ID::PETLEVELEXP,       {1.002,   3650, 0.0085},  Growth,    1.02,     0.045,  0.5},
    {ID::PETRANKEXP,        {1.002,   3650, 0.0085},  Growth,    1.02,     0.045,  0.5},
    {ID::MININGPOWER,       {1.0,     2250, 0.07},    Power,     9,        0.005,  0.8},
    {ID::MININGEXP,         {1.0025,  2500, 0.0855},  Power,     9,        0.025,  3},
    {ID::HEALTHYPOTATO,     {1.001,   1750, 0.0145},  Power,     24,       0.01,   4},
    {ID::FRIESBONUS,        {1.0,     2250, 0.07},    Power,     9,        0.005,  0.8},
    {ID::GRASSHOPPERDAMAGE, {1.0015,  3500, 0.01075}, Power,     24,       0.0125, 2},
    {ID::PROTEINBONUS,      {1.0025,  2500, 0.01275}, Power,     24,       0.02,   1.05},
    {ID::CARDEXPB,          {1.001,   1750, 0.0225},  Growth,    1.05,     0.02,   1.5},
    {ID::PETDMG,            {1.0005,  3750, 0.0425},  AllLevels, 1.00088,  0.039,  1.03},
    {ID::RESIDUEBONUS,      {1.00022, 4250, 0.0325},  AllLevels, 1.000835, 0.039,  1.015},
    {ID::ITEMRATING,        {1.00012, 5750, 0.02225}, AllLevels, 1.000735, 0.039,  0},
    {ID::CARDPOWERB,        {1.00003, 7000, 0.00075}, AllLevels, 1.0006,   0.039,  0},
};

// What takes the place of the first two after their evolutions.
const Bonus replacements[] = {
    {ID::SWEETPOTATO,       {1.0,     2500, 0.0045},  Replacement, 1.00035,  0,    0.01},
    {ID::SKULLPOWDER,       {1.0,     5000, 0.00225}, Replacement, 1.000275, 0,    0.0075},
};
// clang-format on

const Bonus& RowOf(int id, bool evolved) {
  // `replacements` has two rows, for ids 0 and 1. Evolved is true for no other id, which keeps the
  // index in range.
  return evolved ? replacements[id] : bonuses[id];
}

}  // namespace

double Subclass::TotalLevel(const PlayerData& PD) {
  return std::accumulate(PD.SubClassLevel.begin(), PD.SubClassLevel.end(), 0.0);
}

LargeNumber Subclass::ExpToLeave(double level) {
  // The pieces meet at 750 (3.75) and at 2000 (191.25), but jump at 300 and 500. Past 3500 the
  // surcharge is a wall; the product still fits a double before BD takes it.
  const double surcharge = level < 300     ? 0
                           : level < 500   ? level / 350
                           : level < 750   ? level / 200
                           : level <= 2000 ? (level - 750) * 0.15 + 3.75
                           : level <= 3500 ? (level - 2000) * 0.03 + 191.25
                                           : 1e150;
  // Makes the divisor below smaller and so the power larger: 750 at level 1, 740 at level 500,
  // 738.5 from level 750 on.
  const double steeper = level < 500 ? Floor(level / 50) : level < 750 ? (level - 500) / 250 + 10 : 11.5;
  // Beyond 2000 a level counts for 0.35 in the power: level 3000 counts as 2350.
  const double counted = level <= 2000 ? level : (level - 2000) * 0.35 + 2000;
  // Level 1: 1 * 2 * 0.5 * 150 = 150, to the power 1 + 1/750, is just over 151 and rounds up to
  // 152.
  return Ceiling(Pow(BD(level * (level + 1) * 0.5 * (surcharge + 150)), counted / (750 - steeper) + 1));
}

// `place` must be below CountOf(list). Place 4 of the Demolisher is CardExp, opens at 4 * 150 =
// 600 and has malus 4 % 3 = 1.
BonusSlot BonusSlot::Of(int list, int place) {
  constexpr int totals[] = {500, 1250, 2500, 4250};
  if (list == SubclassEnum::Global) return {B::PetExpDmg + place, totals[place], 0};
  return {AvailableBoni[list][place], levelsASlot * place, place % 3};
}

double SubclassBonuses::Level(int list) const {
  return list == SubclassEnum::Global ? Subclass::TotalLevel(PD) : PD.SubClassLevel[list];
}

// A subclass that has never gained a level gives nothing, not even the global bonuses.
double SubclassBonuses::EffectiveLevel(BonusSlot slot, int list) const {
  // The global list has no level of its own here: the active subclass only decides whether it
  // gives anything.
  const double level = PD.SubClassLevel[list == SubclassEnum::Global ? Subclass::Active(PD) : list];
  if (level == 1) return 0;
  // The 1 makes a slot start at level 1 where it opens: place 2 opens at 300, and 300 - (2 * 150 -
  // 1) = 1. The shop can take away the malus but not turn it into extra levels.
  return level - Max(slot.malus * levelsASlot - shop[PortalShop::BoniSubclassMalusReduction] - 1, 0);
}

bool SubclassBonuses::Evolved(int id) const {
  return (id == B::Dediradi && Evolution::SweetPotatoes(PD)) ||
         (id == B::Skull && Evolution::SkullPowder(PD));
}

int32_t SubclassBonuses::Raises(int id) const {
  return RowOf(id, Evolved(id)).raises;
}

LargeNumber SubclassBonuses::CalcBoni(BonusSlot slot, int list) const {
  double level = EffectiveLevel(slot, list);
  if (level <= 0) return 1;
  const Bonus& row = RowOf(slot.id, Evolved(slot.id));
  if (row.curve == AllLevels) {
    const double total = Subclass::TotalLevel(PD);
    // The check above has done its work with the subclass's own level; from here the sum of all
    // levels counts.
    level = slot.id == B::CardPow ? total / 2.5 - 100 : total / 2;
  }
  const double grown = level * (1 + row.exponent.perAscension * (PD.AscensionCount - firstAscension));
  // The logarithm needs a positive number. CardPow has none up to a total of 250, nor has a row
  // whose ascension term outweighs the 1 far below ascension 20.
  if (grown <= 0) return 1;

  // The first row at level 500 and ascension 20: 0.1 * 1 + 1.0125 = 1.1125.
  double exponent = 0.1 * Log(grown, row.exponent.logBase) + row.exponent.start;
  // The shop acts in two ways: as a power on the global exponents, and on the part above 1 of the
  // others. With 2 in the shop 1.1125 becomes 1 + 0.1125 * 1.2 = 1.135. Replacements get neither.
  if (row.curve == AllLevels)
    exponent = Pow(exponent, shop[PortalShop::GlobalBoni]);
  else if (row.curve != Replacement && exponent > 1)
    exponent = 1 + (exponent - 1) * (1 + shop[PortalShop::BoniSubClass] / 10);
  if (PD.Transcendence >= 1) exponent = exponent > 1 ? 1 + 0.55 * (exponent - 1) : 0.55 * exponent;
  // Nearly a ceiling: 1.3 becomes 1.20001.
  return exponent > 1.2 ? 1.2 + 0.0001 * (exponent - 1.2) : exponent;
}

// `level` must be above 0 for the logarithms of Power; CalcFlatBoni sees to that. AllLevels
// ignores it and takes the total.
LargeNumber SubclassBonuses::BaseFactor(int id, double level) const {
  const auto& [raises, exponent, curve, base, slope, headStart] = RowOf(id, Evolved(id));
  switch (curve) {
    case Growth:
      return (Pow(BD(base), level) - 1) * (1 + slope * level / 100) + headStart * Min(50, level);
    case Power: {
      // Stays 1 up to about level 73, which is 1.1 to the 45th, and then grows with the level.
      // `later` does the same a hundred times higher.
      const LargeNumber late = Pow(BD(1.1), Max(0, Log(level, 1.1) - 45));
      const LargeNumber later = Pow(BD(1.15), Max(0, Log(level / 100, 1.1) - 45));
      return (1 + slope * Pow(base + late, 1 + 0.005 * level / 100)) * (1 + 0.001 * later) - 1 +
             headStart * Min(50, level);
    }
    case Replacement:
      // Unlike Growth this keeps the 1, and its head start lasts for 100 levels: SWEETPOTATO at
      // level 100 gives about 1.036 + 1.
      return Pow(BD(base), level) + headStart * Min(100, level);
    case AllLevels: {
      const double total = Subclass::TotalLevel(PD);
      // Used as 0 or 1: CardPow alone starts its curve later.
      const bool last = id == B::CardPow;
      return (Pow(BD(base), total / 2 - 75 * last) - 1) * (1 + slope * (total - 125 * last) / 100) +
             headStart * Min(total / 100, 50);
    }
  }
  return 1;
}

LargeNumber SubclassBonuses::CalcFlatBoni(BonusSlot slot, int list) const {
  const double level = EffectiveLevel(slot, list);
  if (level <= 0) return 1;
  // Ascension 30 raises the factor to the power 1.1.
  const LargeNumber factor = Pow(BaseFactor(slot.id, level), 1 + 0.01 * (PD.AscensionCount - firstAscension));
  if (list == SubclassEnum::Global) return Pow(factor, shop[PortalShop::GlobalBoni]);
  // As with the exponent, the shop leaves an evolved bonus alone.
  return Evolved(slot.id) ? factor : factor * shop[PortalShop::BoniSubClass];
}
