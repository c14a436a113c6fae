/*
 * Makes outposts and works out how they are mined. Starter, Drawn and Decent fix the ground's
 * qualities; the latter two then draw minerals by weight, and Filled turns the result into
 * amounts. MineralsID, MineralsQty and MineralsQtyTotal run in parallel, one entry for each vein.
 * MiningGain takes getMiningTick's share off the veins and books what Yield makes of it, while
 * getMiningTickPerHour forecasts the same digging for display.
 */
#include "Outpost.h"

#include "Achievements.h"
#include "Durations.h"
#include "MinerMain.h"
#include "Minerals.h"
#include "Product.h"
#include "Steps.h"

namespace Outpost {
namespace {

constexpr int names = 15;
constexpr int topGrade = 4;
constexpr double easePerPercent = 1.031;  // of what is left

int CalcLevel(GameManager& GM) {
  GM.BOF->OutpostLevelCalc();
  return GM.Dice.Range(1, 11) + GM.PD.OutpostLevelBonuses;
}

// Each grade is reached with half the chance of the one before: 50 percent stay at 0, 25 at 1, and
// so on. The cap matters beyond the perk: grade 4 means five picks, and there are just five
// minerals to pick from.
int CalcGrade(GameManager& GM) {
  int grade = 0;
  while (grade < topGrade && GM.Dice.Range(0.0, 100.0) < 50) ++grade;
  return std::min(grade + (GM.PD.ASCMineralInOutpost >= 1), topGrade);
}

// Draws grade + 1 different minerals, each removed once picked. With weights 100, 50, 25, 12.5 and
// 6.25, a draw of 120 passes stone at 100 and stops at brass, where the sum is 150.
void WhichMineralInOutpost(GameManager& GM, OutpostData& outpost) {
  outpost.MineralsChance = MineralWeights(GM.PD, outpost.Level);
  std::vector<int> candidates = {1, 2, 3, 4, 5};
  for (int picks = 0; picks <= outpost.Grade; ++picks) {
    float total = 0, sum = 0;
    for (const int mineral : candidates) total += outpost.MineralsChance[mineral - 1];
    const float drawn = GM.Dice.Range(0.0, double(total));
    // The last candidate takes what the others leave.
    auto pick = candidates.begin();
    while (pick + 1 != candidates.end() && (sum += outpost.MineralsChance[*pick - 1]) < drawn) ++pick;
    outpost.MineralsID.push_back(*pick);
    candidates.erase(pick);
  }
}

// On top of Richness, so each further mineral comes to 0.2 * 0.9 = 0.18 of the one before: 1000
// stone would go with 180 brass.
LargeNumber CalcMineralsQty(const PlayerData& PD, const OutpostData& outpost, int mineral) {
  return Richness(mineral - 1, outpost.Density, outpost.Level) * PD.OutpostMineralQuantityBonuses *
         Pow(BD(0.9), mineral - 1);
}

// Expects empty amounts, as it appends one for each mineral. The copy in MineralsQtyTotal stays
// fixed, since later shares are taken from it.
OutpostData Filled(GameManager& GM, OutpostData outpost) {
  GM.BOF->OutpostMineralQuantityCalc();
  for (const int mineral : outpost.MineralsID)
    outpost.MineralsQty.push_back(CalcMineralsQty(GM.PD, outpost, mineral));
  outpost.MineralsQtyTotal = outpost.MineralsQty;
  outpost.LeftToMine = 100;
  return outpost;
}

// A mineral that was missed is likelier the next time.
OutpostData WithDrawnMinerals(GameManager& GM, OutpostData outpost) {
  WhichMineralInOutpost(GM, outpost);
  for (int kind = 0; kind < Mineral::kinds; ++kind) {
    float& pity = GM.PD.MineralPity[kind];
    const bool held = std::ranges::count(outpost.MineralsID, kind + 1);
    // The weight already contains the old pity, so repeated misses add more each time. A brass
    // weight of 40 that is missed adds 10.
    pity = held ? 0 : pity + outpost.MineralsChance[kind] * (kind == 0 ? 0.1f : 0.25f);
  }
  return Filled(GM, outpost);
}

// Digging slows down below 100 percent; upgrades let it begin later.
double Reserve(const PlayerData& PD, const OutpostData& outpost) {
  return ToDouble(outpost.LeftToMine) + PD.CowShopImprovedMining + PD.ExpeShopImprovedMiningLevel +
         Steps::UniqueImprovedMining(PD);
}

double HardnessScal(const PlayerData& PD, const OutpostData& outpost) {
  return (1 - Steps::CowShopHardnessScaling(PD)) * outpost.Hardness *
         (1 - Steps::ExpeShopHardnessScaling(PD)) * (1 - Steps::WAPHardnessScaling(PD));
}

}  // namespace

OutpostData Starter(GameManager& GM) {
  return Filled(GM, {.Name = GM.Dice.Range(0, names),
                     .Level = 5,
                     .Grade = 1,
                     .MineralsID = {1},
                     .Density = 40,
                     .Hardness = 40});
}

// The dice are rolled in the order of the fields. Reordering them would change which outpost a
// given seed yields.
OutpostData Drawn(GameManager& GM) {
  return WithDrawnMinerals(GM, {.Name = GM.Dice.Range(0, names),
                                .Level = CalcLevel(GM),
                                .Grade = CalcGrade(GM),
                                .Density = GM.Dice.Range(1, 100),
                                .Hardness = GM.Dice.Range(1, 100)});
}

OutpostData Decent(GameManager& GM) {
  return WithDrawnMinerals(
      GM, {.Level = GM.PD.OutpostLevelBonuses + 6, .Grade = 2, .Density = 70, .Hardness = 30});
}

LargeNumber Richness(int kind, int density, int level) {
  return 4000 * Pow(BD(0.2), kind) * (Pow(BD(1.025), density) * 0.907) * Pow(BD(1.055), level) *
         Pow(BD(1.01), std::max(level - 50, 0));
}

std::array<float, 5> MineralWeights(const PlayerData& PD, int level) {
  // Five of them must still add up to a number, however deep the outpost.
  constexpr double heaviest = std::numeric_limits<float>::max() / 8;
  std::array<float, 5> weights;
  weights[0] =
      Min(heaviest, 100 * Pow(1.004 - Steps::CowShopStoneChanceScaling(PD), level) + PD.MineralPity[0]);
  const double depth = Pow(0.995 + Steps::ExpeShopMineralChanceScaling(PD), level);
  // Capped by stone's weight, so no mineral is likelier than stone. At level 0, without pity or
  // bonuses, the weights are 100, 50, 25, 12.5 and 6.25.
  for (int kind = 1; kind < Mineral::kinds; ++kind)
    weights[kind] =
        Min(weights[0], 100 * Pow(0.5, kind) * depth * PD.MineralTypeChanceBonuses + PD.MineralPity[kind]);
  return weights;
}

double getMiningTick(const PlayerData& PD, const OutpostData& outpost, const MinerData& miner) {
  // Keeps zero and anything that is not a number away from the logarithm below.
  if (!(miner.FinalPower > 0)) return 0;
  // Full speed lasts while the reserve is 100 or more. Each percent below divides the speed by
  // 1.031, so at 50 about 22 percent of it is left.
  const double reserve = Min(100.0, Reserve(PD, outpost));
  const double ease = reserve <= 0 ? 2e-7 : Pow(easePerPercent, reserve) * 0.56 * 2e-7;
  const LargeNumber rate = BD(ease / (Pow(1.025, HardnessScal(PD, outpost)) * 0.907)) *
                           Pow(BD(1.65), Log(miner.FinalPower, 3.25)) * Pow(BD(0.95), outpost.Level) *
                           Pow(BD(0.975), std::max(outpost.Level - 50, 0));
  // At most a tenth in a second, so emptying an outpost takes ten seconds or longer.
  return Min(0.1, ToDouble(rate));
}

double getMiningTickPerHour(const PlayerData& PD, const OutpostData& outpost, const MinerData& miner) {
  constexpr double anHourInPercent = 100 * anHour;
  const double left = ToDouble(outpost.LeftToMine), slope = std::log(easePerPercent);
  const double unslowed = getMiningTick(PD, outpost, miner) * anHourInPercent;
  // All amounts here are in percent of the outpost. `even` is the part dug before the slowdown
  // sets in; after it the speed falls exponentially, so time grows with expm1 and the amount with
  // log1p. With 100 left, a reserve of 100 and 60 unslowed, `even` is 0 and the hour yields about
  // 34. If the outpost empties sooner, the mean covers just that shorter time.
  const double even = Max(0, Min(Reserve(PD, outpost) - 100, Min(left, unslowed)));
  // What an unslowed miner would dig in the time that it takes to empty the outpost.
  const double toTheEnd = even + std::expm1(slope * (left - even)) / slope;
  const double dug = left > 0 && toTheEnd < unslowed ? left * unslowed / toTheEnd
                                                     : even + std::log1p(slope * (unslowed - even)) / slope;
  return dug / anHourInPercent;
}

// By miner ID. The second and third miner complement each other at half the outpost, the fourth
// and fifth at hardness 50.
bool SpecialApplies(const MinerData& miner, const OutpostData& outpost, int mineral) {
  const bool specials[] = {mineral <= 2, outpost.LeftToMine >= 50, (outpost.LeftToMine < 50),
                           outpost.Hardness >= 50, outpost.Hardness < 50};
  return specials[miner.ID];
}

// The bonuses raise what is gained, not what leaves the ground, so they don't empty an outpost
// sooner.
LargeNumber Yield(const PlayerData& PD, const MinerData& miner, LargeNumber dug, bool special) {
  if (special)
    dug *= 1 + Steps::minerSpecialBase + Steps::minerSpecial * miner.UpgradeLevel[MinerMain::Special];
  return dug * ((1 + PD.SoulPotionMineralMinerBonus) * (1 + 0.005 * miner.Level));
}

void MiningGain(GameManager& GM, OutpostData& outpost, const MinerData& miner, int seconds) {
  PlayerData& PD = GM.PD;
  // One speed for the whole call, however long, taken from LeftToMine before it is updated at the
  // end. Updating it inside the loop would let the veins of one call differ in their special.
  const double share = getMiningTick(PD, outpost, miner) * seconds;
  for (size_t vein = 0; vein < outpost.MineralsQty.size() && outpost.MineralsQty[vein] > 0; ++vein) {
    const LargeNumber dug = Min(outpost.MineralsQtyTotal[vein] * share, outpost.MineralsQty[vein]);
    outpost.MineralsQty[vein] -= dug;
    const int mineral = outpost.MineralsID[vein];
    const LargeNumber gain = Yield(PD, miner, dug, SpecialApplies(miner, outpost, mineral));
    PD.CurrentMinerals[mineral - 1] += gain;
    GM.ACM->MineralMined(gain);
    PD.TotalMinerals[mineral - 1] += gain;
  }
  outpost.LeftToMine = outpost.MineralsQty[0] / outpost.MineralsQtyTotal[0] * 100;
}

}  // namespace Outpost
