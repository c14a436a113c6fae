/*
 * Works out an enemy's health, damage, rewards and strike times from area, stage and difficulty.
 * MonsterStats finds the table row for the area, or for the place between areas that a portal
 * floor stands for, and multiplies the row's base by powers of areas, stages and difficulty steps
 * and by a random spread. Perks and ascensions go in as factors there; the exponents of the portal
 * shop, of REDediradiAtkHPLevel and of the challenge follow. The order matters, because a power
 * taken later also bends the factors already in the value.
 */
#include "OfflineMobStats.h"

#include "Areas.h"
#include "AscensionMilestones.h"
#include "ChallengeRules.h"
#include "PortalShop.h"
#include "Steps.h"

namespace {

// base × perArea^areas × perStage^stage × perStep^(steps of difficulty) × further^(those after the first)
struct Growth {
  LargeNumber base;
  LargeNumber perArea;
  LargeNumber perStage;
  LargeNumber perStep;
  // Left at 1 where a row names four values, so those rows have no extra jump after the first step
  // of difficulty.
  double further = 1;
};

struct Spread {
  double low = 1;
  double high = 1;
};
struct Spreads {
  Spread health, damage, potato, exp;
};
constexpr Spreads wide = {{0.75, 1.25}, {0.5, 1.5}, {0.5, 2}, {0.75, 1.25}};
constexpr Spreads narrow = {{0.9, 1.1}, {0.8, 1.2}, {0.8, 1.2}, {0.9, 1.1}};
// Low equals high, so the draw gives 1 without rolling the dice.
constexpr Spreads none;

struct Reward {
  double potato, exp, perArea, perStage, perStep, further;
};

// One row serves its first area and those after it, up to the next row's first. The spreads are
// held by reference, so they have to be constants that live as long as the table.
struct Areas {
  int first;
  Growth health, damage;
  Reward reward;
  const Spreads& spreads;
};

// A mantissa of 1 with this exponent. The table needs it where values leave the range of a double,
// which ends near 1.8e308.
constexpr LargeNumber E(int64_t exponent) {
  return {1, exponent};
}

// Rows must stay in rising order of their first area, since RowOf searches from the end. Area 12
// uses the row of 10, two areas on: its health starts from 2e6 × 3.9² = 3.042e7, before stage,
// difficulty and spread.
const Areas table[] = {
    {1, {250, 1, 1.02, 12, 2.5}, {250, 1, 1.03, 75, 6}, {100, 10, 1, 1.01, 1.5, 1.5}, wide},
    {2, {1000, 1, 1.015, 12, 2.5}, {100, 1, 1.02, 75, 6}, {150, 20, 1, 1.01, 1.5, 1.5}, wide},
    {3, {2500, 1, 1.015, 12, 2.5}, {650, 1, 1.015, 75, 6}, {200, 35, 1, 1.01, 1.5, 1.5}, wide},
    {4, {6500, 1, 1.01, 12, 2.5}, {2000, 1, 1.01, 75, 3.5}, {250, 50, 1, 1.01, 1.5, 1.5}, wide},
    {5, {14000, 1, 1.01, 12, 2.5}, {9000, 1, 1.01, 75, 6}, {300, 75, 1, 1.01, 1.5, 1.5}, wide},
    {6, {35000, 1, 1.01, 12, 2.5}, {35000, 1, 1.01, 75, 6}, {350, 125, 1, 1.01, 1.5, 1.5}, wide},
    {7, {80000, 1, 1.01, 12, 2.5}, {1.2e5, 1, 1.01, 75, 6}, {400, 200, 1, 1.01, 1.5, 1.5}, wide},
    {8, {1.75e5, 1, 1.01, 12, 2.5}, {3.5e5, 1, 1.01, 75, 6}, {600, 300, 1, 1.01, 1.5, 1.5}, wide},
    {9, {4e5, 1, 1.03, 30, 2.5}, {1.5e6, 1, 1.045, 250, 6}, {1000, 500, 1, 1.01, 1.5, 1.5}, wide},
    {10, {2e6, 3.9, 1.015, 12, 2.5}, {1.5e7, 9.4, 1.03, 60, 6}, {1500, 750, 1.5, 1.01, 1.5, 1.5}, wide},
    {18, {9e10, 1, 1.03, 30, 2.5}, {1e15, 1, 1.045, 150, 6}, {50000, 25000, 1, 1.01, 1.5, 1.5}, wide},
    {19, {5e11, 3.17, 1.0145, 12, 2.5}, {1e16, 6.4, 1.0235, 60, 6}, {1e5, 50000, 1.5, 1.01, 1.5, 1.5}, wide},
    {27, {5e15, 1, 1.04, 30, 2.5}, {2.8e22, 1, 1.06, 150, 6}, {5e6, 2.5e6, 1, 1.01, 1.5, 1.5}, wide},
    {28, {5e16, 7, 1.025, 49}, {1e23, 40, 1.047, 1600}, {1e7, 5e6, 1.5, 1.01, 1.5, 1}, wide},
    {37, {2e24, 7, 1.025, 49}, {3.25e37, 49, 1.05, 2401}, {1e9, 5e8, 1.5, 1.01, 1.5, 1}, wide},
    {46, {2.5e32, 21, 1.039, 441}, {5e53, 441, 1.079, 194481}, {1e11, 5e10, 1.5, 1.01, 1.5, 1}, wide},
    {55, {1e51, 1e8, 1.28, 1e12}, {8e90, 1e16, 1.64, 1e24}, {1e14, 5e13, 5, 1.02, 25, 1}, narrow},
    {64, {E(160), E(24), 2, E(36)}, {E(320), E(48), 4, E(72)}, {1e21, 5e20, 25, 1.02, 125, 1}, none},
    {73, {E(400), E(200), 300, E(300)}, {E(800), E(400), 9e4, E(600)}, {1e35, 1e35, 100, 1.02, 500, 1}, none},
    {76,
     {E(1000), E(500), 2e6, E(750)},
     {E(2000), E(1000), 2e12, E(1500)},
     {1e41, 1e41, 100, 1.02, 500, 1},
     none},
    {79,
     {E(2500), E(1250), 1e16, E(1750)},
     {E(5000), E(2500), E(32), E(3500)},
     {1e47, 1e47, 100, 1.02, 500, 1},
     none},
};

// The search has no lower bound of its own: the area must be at least 1, where the first row stops
// it.
const Areas& RowOf(int area) {
  const Areas* row = std::end(table) - 1;
  while (row->first > area) --row;
  return *row;
}

// Floors lie between the areas. Where the row changes, their enemies jump.
struct FloorPlace {
  double area;
  int row;
};
// The row is named here and not looked up by the area: floor 100 lies at 47.5 and still grows from
// row 37, 10.5 areas on, while floor 101 lies at 47.1 and grows from row 46, 1.1 areas on.
FloorPlace PlaceOf(int floor) {
  if (floor <= 100) return {40 + 0.075 * floor, 37};
  if (floor <= 200) return {47 + 0.1 * (floor - 100), 46};
  if (floor <= 300) return {53 + 0.145 * (floor - 200), 55};
  if (floor <= 400) return {62 + 0.1 * (floor - 300), 64};
  if (floor <= 500) return {71.7 + 0.092 * (floor - 400), 73};
  if (floor <= 600) return {78.8 + 0.091 * (floor - 500), 76};
  return {88.8 + 0.1925 * (floor - 600), 79};
}

// Up to world 6 the values are plain numbers; from there on they outgrow them.
constexpr int lastPlainRow = 46;

template <class Number>
Number As(LargeNumber value) {
  // The choice falls at compile time, so one formula serves both number types.
  if constexpr (std::is_same_v<Number, double>) {
    return ToDouble(value);
  } else {
    return value;
  }
}

struct Place {
  double areas;  // since the row's first
  int stage;
  double steps;  // of difficulty above Easy
  double further;
};

// What the difficulty makes of it.
template <class Number>
Number Harder(Number perStep, double further, const Place& place) {
  // For tier 3 in area 1 the steps are 2 and further is 1, so health grows by 12² × 2.5 = 360.
  return Pow(perStep, place.steps) * Pow(Number(further), place.further);
}

template <class Number>
Number Grow(double factor, const Growth& growth, const Place& place, double spread) {
  return factor * As<Number>(growth.base) * Pow(As<Number>(growth.perArea), place.areas) *
         Pow(As<Number>(growth.perStage), place.stage) * spread *
         Harder(As<Number>(growth.perStep), growth.further, place);
}

template <class Number>
Number Pay(double factor, double base, const Reward& reward, const Place& place, double spread,
           bool roundFirst) {
  const Number plain = factor * base * Pow(Number(reward.perArea), place.areas) *
                       Pow(Number(reward.perStage), place.stage) * spread;
  const Number difficulty = Harder(Number(reward.perStep), reward.further, place);
  // The order of rounding shows in small rewards: a plain 10.4 at difficulty 1.5 pays 10 × 1.5 =
  // 15 when rounded first, else Round(15.6) = 16.
  return roundFirst ? Round(plain) * difficulty : Round(plain * difficulty);
}

}  // namespace

int OfflineMobStats::Tier(int difficulty, int stage) {
  // On Eternal stages 1 to 100 give tier 1, 101 to 200 tier 2, and from 301 on it stays at 4:
  // stage 250 gives 349 / 100 = 3. The other difficulties are their own tier.
  return difficulty < 4 ? difficulty : std::clamp((stage + 99) / 100, 1, 4);
}

MobStats OfflineMobStats::MonsterStats(int area, int stage, int difficulty, const MobModifiers& mob) {
  // Skull powder counts as 150 levels of both weakening perks, in place of the levels owned.
  const bool strong = Evolution::SkullPowder(PD);
  const double ascended = 1 - FromAscensions(PD, &AscensionMilestone::Waves::weaker) / 100.0;
  const double healthFactor =
      Pow(Steps::weakerPotatoes, strong ? 150 : PD.PerkPotatoHPLevel) * ascended * mob.Stats;
  const double damageFactor =
      Pow(Steps::weakerPotatoes, strong ? 150 : PD.PerkPotatoAttackLevel) * ascended * mob.Stats;
  const int tier = Tier(difficulty, stage);
  // Two calls with the same arguments can differ where a spread has width, so estimates made from
  // this vary as the battle does.
  const auto draw = [this](const Spread& spread) {
    return spread.low == spread.high ? 1 : static_cast<float>(GM.Dice.Range(spread.low, spread.high));
  };

  MobStats stats;
  stats.DropChance = ToDouble(PD.PlayerFinalDropChanceBD) * (1 + PD.WAPDropBonus);

  const bool portal = area == Portal;
  const bool bossArea = area == 9 || area == 18 || area == 27;
  if (portal || (area >= 1 && area <= lastArea)) {
    const FloorPlace floor = portal ? PlaceOf(PD.currentFloor) : FloorPlace{double(area), area};
    const Areas& row = RowOf(floor.row);
    // The portal ignores the tier here: its enemies stand 1.25 steps above Easy, without the
    // further factor.
    const Place place = {floor.area - row.first, stage, portal ? 1.25 : Max(0, tier - 1),
                         portal ? 0 : Max(0, tier - 2)};
    const double bossStats = bossArea ? mob.BossStats : 1;

    // The argument is unnamed and only picks the number type. A portal enemy leaves before the
    // rewards, which keep their defaults.
    const auto fill = [&]<class Number>(Number) {
      stats.EnemyMHP = Grow<Number>(healthFactor * bossStats, row.health, place, draw(row.spreads.health));
      const double damageSpread = draw(row.spreads.damage);
      // The first area on Easy has its own gentle curve in place of the table's 250: stage 10
      // gives 1.25 × 10 × 1.02^10, about 15.2, before the spread and the damage factor.
      if (area == 1 && tier == 1) {
        stats.EnemyDmg = damageFactor * 1.25 * stage * Pow(1.02, stage) * damageSpread;
      } else {
        stats.EnemyDmg = Grow<Number>(damageFactor * bossStats, row.damage, place, damageSpread);
      }
      if (portal) return;
      const double reward = bossArea ? double{mob.Reward} * mob.Boss : mob.Reward;
      const bool roundFirst = area >= 19 && area != 27;
      // Sweet potatoes have their own reward, set after the challenge, so none is drawn here.
      if (!Evolution::SweetPotatoes(PD))
        stats.PotatoReward =
            Pay<Number>(reward, row.reward.potato, row.reward, place, draw(row.spreads.potato), roundFirst);
      stats.ExpReward =
          Pay<Number>(reward, row.reward.exp, row.reward, place, draw(row.spreads.exp), roundFirst);
    };
    // The test is on the row, not the area, so portal floors up to 200 are reckoned in doubles as
    // well.
    if (row.first <= lastPlainRow) {
      fill(double());
    } else {
      fill(LargeNumber());
    }
    if (portal) {
      // The bonus is an exponent, so it bites harder the larger the value: 0.9 turns 1e10 into
      // 1e9.
      stats.EnemyMHP = Pow(stats.EnemyMHP, GM.POSH->boniList[PortalShop::PEnemyHPDMGReduction]);
      stats.EnemyDmg = Pow(stats.EnemyDmg, GM.POSH->boniList[PortalShop::PEnemyHPDMGReduction]);
    }
  } else {
    // An area number that is neither the portal's nor on the map gets these values and no reward.
    stats.EnemyMHP = E(8'388'607);
    stats.EnemyDmg = E(16'777'215);
  }

  // Beyond the first world they strike faster with every difficulty; where bosses rule, those do.
  const bool steady = bossArea || (area >= 1 && area < 9);
  const float slowest = area >= 10 && area < 18 ? 1.2f : 1;
  const float faster = steady ? 0 : 0.2f * tier;
  // Area 12 on tier 4 strikes every 1.2 - 0.8 = 0.4 seconds. The timer starts 0.2 below that, so
  // with plain modifiers the first strike comes after 0.2 seconds. In boss areas only the interval
  // is divided by the boss factor, not the start.
  stats.AutoAtk = (slowest - faster) * mob.Stats / (bossArea ? mob.Boss : 1);
  stats.DeltaAutoAtk = (slowest - 0.2f - faster) * mob.Stats;

  if (PD.REDediradiAtkHPLevel > 0) {
    stats.EnemyMHP = Pow(stats.EnemyMHP, 1 - Steps::potatoExponent * PD.REDediradiAtkHPLevel);
    stats.EnemyDmg = Pow(stats.EnemyDmg, 1 - Steps::potatoExponent * PD.REDediradiAtkHPLevel);
  }

  // Comes before the boss factor, so the challenge's exponents work on the ordinary health.
  ApplyChallenge(stats, area);

  // From here on potatoes are sweet ones.
  if (!PD.portalActive && Evolution::SweetPotatoes(PD))
    stats.PotatoReward = 0.1 * Pow(1.1, std::max(0, PD.BestArea - 72));

  // EnemyMHP stays without the boss factor; HealthShare in Battlefield.h divides a boss's health
  // by 5 for that reason. Later changes to EnemyMHP would not reach the current health.
  stats.EnemyCHP = stats.EnemyMHP * mob.Boss;
  return stats;
}

void OfflineMobStats::ApplyChallenge(MobStats& stats, int area) const {
  if (const auto power = Challenge::PotatoesHardened(PD)) {
    stats.EnemyMHP = Pow(stats.EnemyMHP, power->health);
    // The share of the farmer's health is added after the power, so it isn't bent by it: a maximum
    // of 1e6 adds 100 damage.
    stats.EnemyDmg = Pow(stats.EnemyDmg, power->damage) + PD.PlayerMaxHPBD * 0.0001;
  }
  if (const auto scale = Challenge::PotatoesScaled(PD)) {
    const double ascensions = PD.AscensionCount;
    // With since 5 and slope 0.2, 10 ascensions give 5 × 0.2 + 1 = 2. Well below since the line
    // falls to zero or less, and the scaling is left out, which also keeps the root below from a
    // negative number.
    const double line = (ascensions - scale->since) * scale->slope + 1;
    if (area > 9 && line > 0) {
      const double power = Pow(scale->growth, ascensions);
      stats.EnemyMHP = stats.EnemyMHP * scale->health * std::sqrt(line * power * (1 + 0.05 * ascensions));
      stats.EnemyDmg = stats.EnemyDmg * scale->damage * power * line;
    }
  }
  if (!Challenge::PotatoesPaid(PD)) stats.PotatoReward = 0;
  if (!Challenge::ClassExpPaid(PD)) stats.ExpReward = 0;
}
