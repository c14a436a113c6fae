/*
 * Holds the balance tables of the gems and of the jewel's tiers, and computes from them what a
 * number of gems is worth and what an upgrade costs. A gem's bonus and drop chance both start from
 * Reached, which turns an amount of gems into the milestones that already count. Prices go through
 * WithStock, which maps a resource to its field in the player's record, so reading and paying use
 * the same field. Apart from Pay, nothing here changes any state.
 */
#include "GemKinds.h"

#include "BonusID.h"
#include "Text.h"

namespace {

using ID = BonusIDEnum;
using enum GemKind::Source;
using enum GemColour;
using enum Milestone::Type;

// Row by rarity, column by milestone. Each row must ascend, because Reached counts the thresholds
// that are met and takes that many milestones from the front.
constexpr int thresholds[5][5] = {{250, 500, 1000, 2000, 4000},
                                  {200, 400, 800, 1600, 3200},
                                  {150, 300, 600, 1200, 2400},
                                  {100, 250, 500, 1000, 2500},
                                  {50, 100, 250, 500, 1000}};

using Milestones = std::array<Milestone, 5>;
// The order pairs each entry with a threshold column: a steep kind of rarity 0 gets its factor 3
// at 250 gems and the power at 4,000.
constexpr Milestones steep = {
    {{BonusMultiplier, 3}, {DropChance, 1.5}, {GainPower, 1.1}, {BonusMultiplier, 10}, {BonusPower, 0.1}}};
constexpr Milestones steady = {
    {{DropChance, 1.25}, {BonusMultiplier, 2}, {GainPower, 1.05}, {DropChance, 1.5}, {BonusPower, 0.05}}};
constexpr Milestones gentle = {{{BonusMultiplier, 1.1},
                                {DropChance, 1.25},
                                {BonusMultiplier, 1.25},
                                {GainPower, 1.1},
                                {BonusMultiplier, 1.5}}};

// The further the rest of the game multiplies a bonus, the commoner and steeper its gem. The curve's damping
// fades as gems come in: a common kind needs a gain of 1.007 or more for every gem to be worth having, rarity
// 3 of 1.003.
// clang-format off
const GemKind kinds[] = {
    // bonus         rarity colour   unlock  source  from  chance  first  gain
    {ID::ATTACKHP,          0, Red,     1, World,      1,  1800, 2,    1.02,   steep},
    {ID::POTATO,            0, Yellow,  1, World,      1,  1800, 2,    1.02,   steep},
    {ID::CLASSEXP,          0, Blue,    1, World,     10,  1600, 2,    1.018,  steep},
    {ID::SKULL,             0, Grey,    1, World,     19,  1600, 2,    1.018,  steep},
    {ID::CONFECTIONEXP,     0, Rose,    1, Expedition, 0,  3000, 2,    1.016,  steep},
    {ID::POOPBONUS,         1, Orange,  1, World,     28,  1200, 1.5,  1.012,  steady},
    {ID::MILKBONUS,         1, White,   1, Farm,       1, 16000, 1.5,  1.012,  steady},
    {ID::HEALTHYPOTATO,     1, Green,   1, Farm,       1, 16000, 1.5,  1.01,   steady},
    {ID::WHACKSCORE,        1, Purple,  1, Portal,     1,  1200, 1.5,  1.01,   steady},
    {ID::BREWINGEXP,        1, Cyan,    1, Expedition, 0,  2400, 1.5,  1.012,  steady},
    {ID::PETLEVELEXP,       3, Orange,  1, Expedition, 0,  1200, 1.2,  1.004,  gentle},
    {ID::SEEDCHUNKS,        2, Emerald, 1, Portal,    25,   800, 1.1,  0.002,  gentle},
    {ID::CALCIUMEXP,        2, White,   2, World,     37,   800, 1.4,  1.008,  steady},
    {ID::WORMQTY,           2, Rose,    2, Farm,       3, 10000, 1.4,  1.007,  steady},
    {ID::FERMENTINGEXP,     2, Purple,  2, Portal,    50,   800, 1.4,  1.007,  steady},
    {ID::RESIDUEBONUS,      1, Black,   2, World,     46,  1200, 1.5,  0.05,   steady},
    {ID::GRASSHOPPERDAMAGE, 2, Green,   2, Farm,       5, 10000, 1.3,  1.006,  steady},
    {ID::EXPETOKEN,         2, Yellow,  2, Expedition, 0,  1800, 1.1,  0.002,  gentle},
    {ID::LARVAEFF,          2, Cyan,    3, World,     55,   800, 1.4,  1.008,  steady},
    {ID::PETRANKEXP,        3, Blue,    3, Portal,   100,   500, 1.2,  1.003,  gentle},
    {ID::CARDEXPB,          3, Cyan,    3, Expedition, 0,  1200, 1.2,  1.0035, gentle},
    {ID::PROTEINBONUS,      2, Red,     3, Farm,       6, 10000, 1.25, 0.02,   steady},
    {ID::MININGEXP,         3, Grey,    3, World,     64,   500, 1.15, 1.003,  gentle},
    {ID::PETDMG,            4, Red,     4, Portal,   150,   300, 1.15, 1.003,  gentle},
    {ID::SWEETPOTATO,       3, Rose,    4, World,     73,   500, 1.25, 0.02,   steady},
    {ID::MININGPOWER,       4, Black,   4, Expedition, 0,   700, 1.1,  1.002,  gentle},
    {ID::FRIESBONUS,        4, Yellow,  5, Farm,       8,  4000, 1.15, 1.003,  gentle},
    {ID::CARDPOWERB,        4, Purple,  5, Expedition, 0,   700, 1.1,  1.002,  gentle},
    {ID::SKULLPOWDER,       3, White,   5, World,     78,   500, 1.25, 0.015,  steady},
    {ID::RENOWNBONUS,       4, Emerald, 5, Expedition, 0,   700, 1.05, 0.0005, gentle},
    {ID::SUBCLASSEXP,       4, Blue,    5, Portal,   250,   300, 1.05, 1.0006, gentle},
};
// clang-format on

constexpr int32_t proportional[] = {ID::RESIDUEBONUS, ID::PROTEINBONUS, ID::EXPETOKEN, ID::RENOWNBONUS,
                                    ID::SWEETPOTATO,  ID::SKULLPOWDER,  ID::SEEDCHUNKS};

// clang-format off
const JewelUpgrade upgrades[] = {
    {1, {{ID::RESIDUEBONUS, 2.5e50}, {ID::PROTEINBONUS, 1e25}, {ID::BRASS, 5000}, {ID::IRON, 2500}}},
    {2, {{ID::SWEETPOTATO, 5e10}, {ID::SKULLPOWDER, 5e5}, {ID::RESIDUEBONUS, 2.5e100}, {ID::PROTEINBONUS, 1e50},
         {ID::BRASS, 1e50}, {ID::IRON, 5e25}, {ID::COPPER, 2.5e15}}},
    {3, {{ID::SWEETPOTATO, 5e15}, {ID::SKULLPOWDER, 5e10}, {ID::RESIDUEBONUS, 2.5e150}, {ID::PROTEINBONUS, 1e75},
         {ID::BRASS, 1e50}, {ID::IRON, 5e25}, {ID::COPPER, 2.5e15}, {ID::PLATINUM, 5e10}, {ID::SEEDCHUNKS, 5e6}}},
    {5, {{ID::SWEETPOTATO, 5e25}, {ID::SKULLPOWDER, 5e20}, {ID::RESIDUEBONUS, 2.5e300}, {ID::PROTEINBONUS, 1e100},
         {ID::EXPETOKEN, 1e5}, {ID::BRASS, 1e250}, {ID::IRON, 5e250}, {ID::COPPER, 2.5e250}, {ID::PLATINUM, 5e250},
         {ID::SEEDCHUNKS, 5e7}}},
    {7, {{ID::SWEETPOTATO, 5e40}, {ID::SKULLPOWDER, 5e30}, {ID::RESIDUEBONUS, {2.5, 500}}, {ID::PROTEINBONUS, 1e150},
         {ID::EXPETOKEN, 1e8}, {ID::BRASS, {1, 500}}, {ID::IRON, {5, 500}}, {ID::COPPER, {2.5, 500}},
         {ID::PLATINUM, {5, 500}}, {ID::SEEDCHUNKS, 2e8}}},
};

// Calls `use` with the record's stock of a resource.
void WithStock(auto& PD, int resource, auto use) {
  // PD may be const or not, and `use` must cope with both double and LargeNumber fields. A
  // resource without a case never reaches `use`, so a new one in the price table needs its line
  // here.
  switch (resource) {
    case ID::RESIDUEBONUS: return use(PD.CurrentResidueBD);
    case ID::PROTEINBONUS: return use(PD.ProteinCurrent);
    case ID::EXPETOKEN:    return use(PD.ExpeditionToken);
    case ID::SWEETPOTATO:  return use(PD.SweetDediradi);
    case ID::SKULLPOWDER:  return use(PD.SkullPowder);
    case ID::SEEDCHUNKS:   return use(PD.megaSeeds);
    case ID::BRASS:        return use(PD.CurrentMinerals[1]);
    case ID::IRON:         return use(PD.CurrentMinerals[2]);
    case ID::COPPER:       return use(PD.CurrentMinerals[3]);
    case ID::PLATINUM:     return use(PD.CurrentMinerals[4]);
  }
}
// clang-format on

// Beyond 1,500 a hundred gems count as one, and beyond 2,000 it takes 250.
double Slowed(double amount) {
  // 2,250 gems count as 1,500 + 500 / 100 + 250 / 250 = 1,506.
  return std::min(amount, 1500.0) + std::clamp(amount - 1500, 0.0, 500.0) / 100 +
         std::max(amount - 2000, 0.0) / 250;
}

void Subtract(LargeNumber& stock, LargeNumber amount) {
  stock -= amount;
}
// Only this overload stops at zero, so a price that comes out slightly above the stock after the
// conversion leaves nothing instead of a negative amount.
void Subtract(double& stock, LargeNumber amount) {
  stock = std::max(0.0, stock - ToDouble(amount));
}

}  // namespace

std::span<const GemKind> GemKinds() {
  return kinds;
}

int GemKind::Threshold(int milestone) const {
  return thresholds[Rarity][milestone];
}

// Gives a view into this kind's own array, not a copy. With rarity 1 and 850 gems the thresholds
// 200, 400 and 800 are met, so it holds the first three milestones.
std::span<const Milestone> GemKind::Reached(double amount) const {
  return {Milestones.data(),
          size_t(std::ranges::count_if(thresholds[Rarity], [=](int at) { return amount >= at; }))};
}

LargeNumber GemKind::GetBonus(double amount) const {
  // 0 rather than the neutral factor 1; GemText tests for it.
  if (amount <= 0) return 0;
  LargeNumber gain = Gain;
  for (const auto [type, factor] : Reached(amount)) {
    // A gain of 1 or more is a factor and is raised as it is: 1.02 to the power 1.1 is about
    // 1.022. Raising a summand such as 0.05 directly would shrink it, so 1 is added first: 1.05 to
    // the power 1.05, less 1, is about 0.0526.
    if (type == GainPower) gain = gain >= 1 ? Pow(gain, factor) : Pow(1 + gain, factor) - 1;
    if (type == GainMultiplier) gain = gain >= 1 ? (gain - 1) * factor + 1 : gain * factor;
  }

  // Close to 5 at the first gem, about 2.47 at 80 and 1.03 at 400, so a small collection gets a
  // boost that wears off.
  double damping = 1 + 4 * std::exp(-amount / 80);
  // A single gem of a compounding kind takes neither branch below, so growth must start at zero
  // for the result to be just Bonus.
  LargeNumber growth;
  if (std::ranges::count(proportional, BonusID)) {
    growth = amount * gain;
    // Here the damping turns into a factor that climbs from 1 towards 2: at 2,500 gems it is 2,500
    // / 5,000 + 1 = 1.5.
    damping = damping * amount / (amount + 2500) + 1;
  } else if (amount > 1) {
    const double early = 3.5 - 0.5 * Rarity;  // the first 75 gems count several times
    const double counted = BonusID == ID::PETDMG || BonusID == ID::FRIESBONUS ? Slowed(amount) : amount;
    // With rarity 0 and 100 gems the exponent is 3.5 * 75 + 25 - 1 = 286.5.
    growth = Pow(gain, early * std::min(counted, 75.0) + std::max(0.0, counted - 75) - 1) - 1;
  }

  LargeNumber bonus = growth * damping;
  // BonusPower multiplies the bonus by a power of itself, so 0.1 means an exponent of 1.1.
  // Standing last in its rows, it also raises the multipliers applied before it. Bonus is added
  // after the loop and gets none of this.
  for (const auto [type, factor] : Reached(amount)) {
    if (type == BonusPower) bonus *= Pow(bonus, factor);
    if (type == BonusMultiplier) bonus *= factor;
  }
  return bonus + Bonus;
}

// Base and soul levels become a whole number before the milestones multiply it: 1,800 with two
// levels gives 2,340, and a steep kind with 500 gems then gets 1.5 times as much, 3,510.
int GemKind::Dropchance(double amount, int soulLevels) const {
  float milestones = 1;
  for (const auto [type, factor] : Reached(amount))
    if (type == DropChance) milestones *= float(factor);
  return ToInt(milestones * float(ToInt((1 + 0.15 * soulLevels) * DropchancePPM)));
}

double PassiveFactor(double gems) {
  constexpr struct {
    double above, factor, each;
  } stretches[] = {
      {111'100, 650, 0.00025}, {11'100, 150, 0.005}, {1100, 60, 0.009}, {100, 10, 0.05}, {0, 1, 0.09}};
  // The highest stretch must come first, as the first match returns. Each starts at the value
  // where the one below ends: 1,100 gems give 10 + 0.05 * 1,000 = 60. Without gems none matches.
  for (const auto [above, factor, each] : stretches)
    if (gems > above) return factor + each * (gems - above);
  return 1;
}

// The index is the tier to upgrade from. The table holds vectors and is built at start-up, so
// another file's static initialiser must not rely on it.
std::span<const JewelUpgrade> JewelUpgrades() {
  return upgrades;
}

LargeNumber JewelUpgrade::Price::Stock(const PlayerData& PD) const {
  LargeNumber owned;
  WithStock(PD, resource, [&](LargeNumber stock) { owned = stock; });
  return owned;
}

void JewelUpgrade::Price::Pay(PlayerData& PD) const {
  // The reference is what makes the payment reach the record. Nothing is compared here, so check
  // Stock against amount first.
  WithStock(PD, resource, [&](auto& stock) { Subtract(stock, amount); });
}

QString JewelUpgrade::Price::Name() const {
  // clang-format off
  switch (resource) {
    case ID::RESIDUEBONUS: return Text("TranslationOneTime.Residue");
    case ID::EXPETOKEN:    return Text("PetMain.PetDungeonBonus[16]");
    case ID::SWEETPOTATO:  return Text("TranslationOneTime.SweetPotatoTitle");
    case ID::SKULLPOWDER:  return Text("TranslationOneTime.SkullPowderTitle");
    case ID::BRASS:        return Text("TranslationOneTime.brass");
    case ID::IRON:         return Text("TranslationOneTime.iron");
    case ID::COPPER:       return Text("TranslationOneTime.copper");
    case ID::PLATINUM:     return Text("TranslationOneTime.platinum");
    default:               return Text(Indexed("TalentHandler.stringDictionary", resource) + ".Second");
  }
  // clang-format on
}
