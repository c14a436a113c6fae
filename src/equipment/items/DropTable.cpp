/*
 * Tells from fixed tables what an item found in an area can be: its strength, its look and its
 * bonuses. The pool grows with the area, ascensions swap two of its kinds for successors, and the
 * last area of a world can add a bonus of its own. MostBonuses combines pool and extra.
 */
#include "DropTable.h"

#include "Areas.h"
#include "EquipmentBonus.h"

namespace {

using E = EquipmentBonus;

// By area.
constexpr double itemRatings[] = {
    25,    50,    75,    100,   125,   150,   175,   200,   250,    // 1-9
    250,   300,   400,   500,   600,   800,   1000,  1250,  1500,   // 2-9
    1500,  1750,  2000,  2250,  2500,  3000,  3500,  4000,  5000,   // 3-9
    5000,  6000,  7000,  8000,  9000,  10000, 12500, 15000, 20000,  // 4-9
    20000, 22500, 25000, 27500, 30000, 32500, 35000, 40000, 45000,  // 5-9
    50000, 60000, 70000, 80000, 90000, 1e5,   1.1e5, 1.2e5, 1.3e5,  // 6-9
    5e5,   7.5e5, 1.1e6, 1.6e6, 2.3e6, 3.4e6, 5e6,   7.5e6, 1e7,    // 7-9
    5e7,   7.5e7, 1.1e8, 1.6e8, 2.4e8, 3.6e8, 5.4e8, 8.1e8, 1.2e9,  // 8-9
    2e9,   3e9,   4e9,   5e9,   6e9,   7e9,   8e9,   9e9,   1e10,   // 9-9
};
static_assert(std::size(itemRatings) == lastArea);

constexpr struct {
  int fromArea, kind;
} pool[] = {
    {1, E::POTATO},          {4, E::EXP},
    {7, E::DEATHPERK},       {10, E::CONFECTION_EXP},
    {13, E::POOP_BONUS},     {16, E::REINCARNATION_EXP},
    {19, E::WHACK_SCORE},    {22, E::COW_BREWING_EXP},
    {25, E::MILK_BONUS},     {28, E::LARVA_EFF},
    {31, E::WORMDROP_BONUS}, {34, E::CALCIUM_EXP},
    {37, E::FERMENTING_EXP}, {40, E::LARVA_QTY},
    {43, E::RESIDUE_BONUS},  {46, E::PET_DMG},
    {49, E::PET_RANK_EXP},   {52, E::PET_LEVEL_EXP},
    {55, E::CARD_POWER},     {58, E::PROTEIN},
    {61, E::CARD_EXP},       {64, E::OUTPOST_MINERAL_QTY},
    {66, E::MINING_EXP},     {69, E::MINING_POWER},
    {73, E::RENOWN_BONUS},   {75, E::SWEETPOTATO},
    {78, E::SKULLPOWDER},    {81, E::SUBCLASSEXP},
};

// By world: a taste of a bonus that is still to come.
constexpr int specialBonuses[] = {E::REINCARNATION_EXP,   E::MILK_BONUS,    E::CALCIUM_EXP,
                                  E::RESIDUE_BONUS,       E::PET_LEVEL_EXP, E::CARD_EXP,
                                  E::OUTPOST_MINERAL_QTY, E::RENOWN_BONUS,  E::NONE};

// The looks between these runs are the wardrobe's own.
constexpr struct {
  int fromArea, look;
} looks[] = {{79, 111}, {73, 104}, {64, 93}, {46, 68}, {37, 52}, {1, 1}};

}  // namespace

double AreaRating(int area) {
  return itemRatings[area - 1];
}

int AreaLook(int area) {
  // The runs must stand from the latest area to the earliest, because the first that fits is
  // taken: area 40 is in the run from 37 and has the look 52 + 40 - 37 = 55.
  for (const auto& run : looks)
    if (area >= run.fromArea) return run.look + area - run.fromArea;
  return 0;
}

std::vector<int32_t> BonusPool(int area, int ascensions) {
  std::vector<int32_t> kinds;
  for (const auto& entry : pool)
    if (entry.fromArea <= area) kinds.push_back(entry.kind);
  // Past the ascension the old kind goes even in areas too early for its successor, so the pool
  // there is one smaller.
  std::erase(kinds, ascensions >= Evolution::sweetPotatoesAt ? E::POTATO : E::SWEETPOTATO);
  std::erase(kinds, ascensions >= Evolution::skullPowderAt ? E::DEATHPERK : E::SKULLPOWDER);
  return kinds;
}

int SpecialBonus(int area) {
  // With nine areas to a world, area 18 takes entry 18 / 9 - 1 = 1, MILK_BONUS. Area 0 would pass
  // the test too and index before the table, so callers must start at 1.
  return area % areasOfWorld == 0 ? specialBonuses[area / areasOfWorld - 1] : E::NONE;
}

int MostBonuses(int area, int ascensions) {
  // In area 9, before either swap, the pool has three kinds and the special one makes four.
  return int(BonusPool(area, ascensions).size()) + (SpecialBonus(area) != E::NONE);
}
