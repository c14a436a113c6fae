/*
 * Holds the fixed table of expedition places and computes how much health a room has. The table is
 * in opening order, not in order of ID, so a place is known by its ID field and not by its
 * position. CalculateHP multiplies several growth terms onto a base, with the ID choosing which
 * terms apply. Two further functions swap a resource or card for its successor once enough
 * ascensions are reached.
 */
#include "ExpeditionCatalogue.h"

#include "BonusID.h"

namespace Expedition {
namespace {

// clang-format off
const Place chain[] = {
    {AttackHP, 100, 0.01, 0.05, {1001, 1007, 1009}, {17, 1, 13}, "icon/attack-health"},
    {ClassExp, 250, 0.02, 0.05, {1002, 1004, 1008}, {2, 7, 9}, "icon/experience", 5},
    {Milk, 500, 0.02, 0.05, {1003, 1004, 1005}, {3, 18, 10}, "icon/milk", 10},
    {WhackScore, 1000, 0.02, 0.05, {1005, 1004, 1007}, {15, 19, 11}, "icon/whack-point", 15},
    {HealthyPotatoes, 1500, 0.025, 0.025, {1009, 1008, 1002}, {23, 8, 4}, "icon/healthy-potato", 20},
    {ItemRating, 5000, 0.05, 0.05, {1007, 1006, 1003}, {5, 16, 12}, "icon/item-rating", 6},
    {WormQty, 1500, 0.025, 0.05, {1006, 1003, 1002}, {14, 2, 1}, "icon/worm", 5},
    {Skulls, 2000, 0.025, 0.05, {1008, 1009, 1001}, {17, 8, 18}, "icon/skull", 30},
    {Fermenting, 3000, 0.025, 0.05, {1008, 1002, 1005}, {3, 10, 4}, "icon/fermenting", 40},
    {PetLevelExp, 4000, 0.03, 0.05, {1006, 1001, 1007}, {19, 11, 9}, "icon/pet-level", 50},
    {GrasshopperDamage, 5000, 0.0275, 0.025, {1003, 1005, 1001}, {7, 17, 29}, "icon/grasshopper", 60},
    {ReincarnationExp, 20000, 0.075, 0.05, {1002, 1004, 1005}, {6, 12, 16}, "icon/reincarnation-exp", 8},
    {ConfectionExp, 1e6, 0.0325, 0.05, {1006, 1008, 1009}, {4, 20, 13}, "icon/confection", 25},
    {Calcium, 1e7, 0.035, 0.05, {1001, 1003, 1007}, {15, 11, 5}, "icon/calcium", 75},
    {Residue, 1e8, 0.0375, 0.05, {1002, 1005, 1009}, {1, 14, 7}, "icon/residue", 90},
    {CardExp, 1e9, 0.04, 0.05, {1003, 1006, 1008}, {2, 10, 8}, "icon/card-exp", 105},
    {Protein, 1e10, 0.03, 0.025, {1009, 1002, 1006}, {13, 28, 18}, "icon/protein", 120},
    {CardPower, 1e11, 0.1, 0.05, {1001, 1007, 1004}, {17, 3, 6}, "icon/card-power", 10},
    {MiningExp, 1e13, 0.2, 0.01, {1005, 1008, 1002}, {2, 9, 19}, "icon/mining-exp", 50},
    {PetRankExp, 1e20, 0.2, 0.025, {1006, 1003, 1009}, {23, 34, 11}, "icon/pet-rank", 50},
    {MiningPower, 1e35, 0.2, 0.01, {1007, 1009, 1001}, {17, 20, 4}, "icon/mining", 50},
    {ReincarnationPoints, 1e48, 0.2, 0.025, {1002, 1004, 1003}, {29, 35, 6}, "icon/reincarnation-point", 50},
    {Fries, 1e60, 0.005, 0.05, {1001, 1005, 1008}, {18, 5, 27}, "icon/fries", 50},
    {OutpostLevels, 1e90, 1, 1, {1009, 1007, 1006}, {34, 35, 28}, "icon/outpost", 50},
    {SubclassExp, 1e150, 2.5, 0.002, {1005, 1004, 1007}, {15, 19, 11}, "icon/subclass-exp", 0, 30},
    {SweetPotatoes, 1e300, 0.5, 0.01, {1009, 1008, 1002}, {23, 40, 4}, "icon/sweet-potato", 0, 35},
    {Minerals, {1, 500}, 2, 0.0025, {1007, 1006, 1003}, {5, 41, 12}, "icon/ore", 0, 40},
    {SeedChunks, {1, 1000}, 4.5, 0.001, {1001, 1008, 1002}, {35, 2, 10}, "icon/seed-chunk", 0, 45},
    {SkullPowder, {1, 1750}, 0.75, 0.005, {1003, 1005, 1007}, {7, 34, 29}, "icon/skull-powder", 0, 50},
    {Renown, {1, 3000}, 3.5, 0.001, {1009, 1001, 1006}, {40, 41, 18}, "icon/renown", 0, 55},
};
// clang-format on
static_assert(std::size(chain) == count - 1);

// The room after which a place's health takes off once more.
int Wall(int ID) {
  constexpr std::pair<int, int> walls[] = {
      {Milk, 200'000},       {ItemRating, 80'000},        {PetLevelExp, 135'000},
      {CardExp, 100'000},    {CardPower, 40'000},         {MiningExp, 15'000},
      {MiningPower, 10'000}, {ReincarnationPoints, 9250}, {OutpostLevels, 2500}};
  for (const auto& [place, room] : walls)
    if (place == ID) return room;
  // No wall: a room number can't exceed this, so the last step of CalculateHP is skipped.
  return std::numeric_limits<int>::max();
}

}  // namespace

std::span<const Place> Chain() {
  return chain;
}

LargeNumber CalculateHP(const ExpeditionData& expedition, int room, double scaling) {
  const int ID = expedition.ID;
  const double growth = expedition.HPIncrease, tamed = scaling * growth;
  // Linear part first: 5% of the base for each room after the first. With base 100 and growth
  // 0.01, room 3 starts at 110, and the 1.01^2 below makes it about 112.2.
  LargeNumber health = expedition.BaseHPBD + expedition.BaseHPBD * 0.05 * (room - 1);
  const auto grow = [&](double rate, int rooms) { health *= Pow(BD(1 + rate), rooms); };

  // Here the rate itself climbs with the room, and nothing below applies. At growth 0.025 and
  // scaling 1, room 4 has the rate 0.025 * 10 = 0.25 and gains 1.25^3, about 1.95. The 64-bit
  // product keeps large room numbers from overflowing an int.
  if (ID == HealthyPotatoes || ID == GrasshopperDamage || ID == Protein || ID == Fries) {
    grow(tamed * double(int64_t{room} * (int64_t{room} + 1) / 2), room - 1);
    return health;
  }
  // Upgrades don't touch this term; scaling only enters through `tamed`.
  grow(ID >= 25 ? growth * (1 + 0.01 * room) : growth, room - 1);
  // From ID 19 the extra growth counts from room 1, so even the first room is above its base; ID
  // 19 doubles the tamed rate. Lower IDs get it from room 251 on.
  if (ID >= 19)
    grow(tamed * (ID - 17), room);
  else if (room > 250)
    grow(tamed, room - 250);
  if (room > Wall(ID)) {
    // Rate and exponent both grow with the distance: 10 rooms beyond the wall, a place below ID 19
    // gains 1.011^10.
    const int beyond = room - Wall(ID);
    grow((ID >= 19 ? 0.05 : 0.01) * (1 + 0.01 * beyond), beyond);
  }
  return health;
}

// A successor comes back unchanged, so applying this again to its own result gives the same ID.
int32_t EvolvedResource(int32_t resource, int ascensions) {
  if (resource == BonusID::POTATOGAIN && ascensions >= Evolution::sweetPotatoesAt)
    return BonusID::SWEETPOTATOGAIN;
  if (resource == BonusID::SKULLGAIN && ascensions >= Evolution::skullPowderAt)
    return BonusID::SKULLPOWDERGAIN;
  return resource;
}

int32_t EvolvedCard(int32_t card, int ascensions) {
  if (card == BonusID::POTATO && ascensions >= Evolution::sweetPotatoesAt) return BonusID::SWEETPOTATO;
  if (card == BonusID::SKULL && ascensions >= Evolution::skullPowderAt) return BonusID::SKULLPOWDER;
  return card;
}

}  // namespace Expedition
