/*
 * Holds the table from which the rest of the challenge code takes codes, unlock terms, prizes,
 * goals and lasting effects. The kinds of challenge differ in which members their rows fill in,
 * and readers go by those that stay null or zero. A row's feeds names the calculations to be done
 * again when its lasting effect changes. The table is reached through the span, to walk all rows
 * in window order of codes, or through FindChallenge, to get one.
 */
#include "Challenges.h"

#include "Feeds.h"
#include "PlayerStats.h"
#include "Steps.h"

namespace {

using P = PlayerData;
using Bonuses = BonusesFunction;

// The first challenge touches three values, so all three are worked out again together.
void MoreFinds(GameManager& GM) {
  GM.BOF->InventorySlotCount();
  GM.PS->PlayerDropChance();
  GM.PS->PlayerBonusesChance();
}

// For the path of class 6, whose bonus bears on item rating and luck.
void BetterFinds(GameManager& GM) {
  GM.BOF->ItemRatingBonusCalc();
  GM.PS->PlayerLCK(true);
}

// The six paths differ only in what is passed in; they share one unlock flag, so they open
// together. The empty braces and the 0 skip prize, goals and bossFrom. Values go by position, so a
// new member of ChallengeRow placed before level must be added here too.
ChallengeRow Path(int code, const char* icon, const char* special, int32_t P::*level, double percent,
                  void (*feeds)(GameManager&)) {
  // The row keeps a whole percent. Rounding guards against a product such as 4.9999999 being cut
  // down to 4.
  const int step = ToInt(Round(percent));
  return {code, icon, special, {&P::ChallengePath5to10Unlock, 20, 0, 7}, feeds, {}, {}, 0, level, step};
}

// clang-format off
const ChallengeRow rows[] = {
    {1, "icon/inventory", "ChallengeMain.C1InventorySlots", {&P::ChallengeUnlocked, 11, 0, 5}, MoreFinds,
     {&P::Challenge1Done, &P::Challenge1PermaDone, 5, 5, 1, 1000}, {{{10, 50}}}},
    {2, "icon/strong", "ChallengeMain.C2WhackPoopBonus", {&P::Challenge2Unlock, 11, 0, 5},
     Feeds<&Bonuses::WhackScoreCalc>, {&P::Challenge2Done, &P::Challenge2PermaDone, 5, 5, 1, 1000}, {}, 50},
    {3, "icon/potato", "ChallengeMain.C3UpgradeReincItemNotReset", {&P::Challenge3Unlock, 11, 0, 5}, Feeds<>,
     {&P::Challenge3Done, &P::Challenge3PermaDone, 5, 5, 1, 1000}, {{{10, 50}}}},
    {4, "icon/death-perks", "ChallengeMain.C4SpawnMoreDediradiFree", {&P::Challenge4Unlock, 11, 0, 5},
     Feeds<&Bonuses::SpawnMoreDediradiCalc>,
     {&P::Challenge4Done, &P::Challenge4PermaDone, 5, 5, 1, 1000}, {{{11, 25}}}},
    {5, "icon/crit", "ChallengeMain.C5StunAfterCrit", {&P::Challenge5Unlock, 15, 0, 5}, Feeds<>,
     {&P::Challenge5Done, &P::Challenge5PermaDone, 10, 10, 2, 1000}, {{{10, 30}}}, 50},
    {6, "icon/evade", "ChallengeMain.C6RegenAfterEvade", {&P::Challenge6Unlock, 15, 0, 5}, Feeds<>,
     {&P::Challenge6Done, &P::Challenge6PermaDone, 10, 10, 2, 1000}, {{{10, 30}}}, 50},
    {7, "icon/worm", "ChallengeMain.C7CowPriceWorms", {&P::Challenge7Unlock, 18, 0, 5}, Feeds<>,
     {&P::Challenge7Done, &P::Challenge7PermaDone, 20, 20, 3, 1500}, {{{9, 35}, {10, 10}, {11, 10}}}, 25},
    {8, "icon/talents", "ChallengeMain.C8BaseNodeReincNode", {&P::Challenge8Unlock, 24, 0, 7}, Feeds<>,
     {&P::Challenge8Done, &P::Challenge8PermaDone, 20, 20, 3, 1500}, {{{11, 50}}}},
    {9, "icon/drop", "ChallengeMain.C9RaritySkulls", {&P::Challenge9Unlock, 30, 2, 9}, Feeds<>,
     {&P::Challenge9Done, &P::Challenge9PermaDone, 0, 30, 10, 2000}, {{{13, 50}}}},
    {10, "icon/skull", "ChallengeMain.C10WhackResidueLarvaEff", {&P::Challenge10Unlock, 35, 5, 9}, Feeds<>,
     {&P::Challenge10Done, &P::Challenge10PermaDone, 0, 50, 10, 2000}, {{{14, 50}}}},

    {101, "icon/easy", "ChallengeMain.Path1StartingArea", {&P::ChallengePath1Unlock, 8, 0, 3}},
    {102, "icon/medium", "ChallengeMain.Path2MediumArea", {&P::ChallengePath2Unlock, 17, 0, 5}},
    {103, "icon/hard", "ChallengeMain.Path3HardArea", {&P::ChallengePath3Unlock, 30, 7, 9}},
    {104, "icon/eternal", "", {&P::ChallengePath4Unlock}},

    Path(105, "class/1", "ChallengeMain.Path5LarvaResidue", &P::PathLarvaResidueBonus,
         Steps::PathLarvaResidueBonus.Percent(), Feeds<&Bonuses::LarvaQtyCalc, &Bonuses::ResidueBonusCalc>),
    Path(106, "class/2", "ChallengeMain.Path6WormPoop", &P::PathWormPoopBonus,
         Steps::PathWormPoopBonus.Percent(), Feeds<&Bonuses::WormQtyCalc, &Bonuses::PoopBonusCalc>),
    Path(107, "class/3", "ChallengeMain.Path7MilkBrewing", &P::PathMilkBrewingBonus,
         Steps::PathMilkBrewingBonus.Percent(), Feeds<&Bonuses::MilkBonusCalc, &Bonuses::BrewExpCalc>),
    Path(108, "class/4", "ChallengeMain.Path8DediradiUpgrade", &P::PathDediradiUpgradeBonus,
         Steps::PathDediradiUpgradeBonus.Percent(), Feeds<&Bonuses::DediradiUpgradeBonus>),
    Path(109, "class/5", "ChallengeMain.Path9SkullsUpgrade", &P::PathSkullsUpgradeBonus,
         Steps::PathSkullsUpgradeBonus.Percent(), Feeds<&Bonuses::SkullsUpgradeBonus>),
    Path(110, "class/6", "ChallengeMain.Path10DropItemRating", &P::PathDropItemRatingBonus,
         Steps::PathDropItemRatingBonus.Percent(), BetterFinds),
};
// clang-format on

}  // namespace

// A view of the static table, so pointers and references to its rows stay valid while the program
// runs.
const std::span<const ChallengeRow> challenges = rows;

// Callers rely on null for code 0, which stands for nothing selected or nothing running.
const ChallengeRow* FindChallenge(int code) {
  // Codes jump from 10 to 101, so they can't serve as indexes.
  const auto row = std::ranges::find(rows, code, &ChallengeRow::code);
  return row == std::end(rows) ? nullptr : row;
}
