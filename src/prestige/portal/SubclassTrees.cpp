/*
 * Holds the talent trees of the six subclasses as constant tables and looks entries up in them.
 * The trees share one layout of sixteen nodes: an index into places is also the column in trees,
 * so moving a node in one table means moving it in the other. Talent::Factor turns the points
 * spent on a node into a multiplier.
 */
#include "SubclassTrees.h"

#include <cmath>

#include "BonusID.h"

namespace SubclassTrees {
namespace {

using ID = BonusIDEnum;

// Nine roots, so that there is always one that has cooled down.
// clang-format off
const Place places[nodeCount] = {
    {1, 0, 0, {}}, {1, 0, 1, {}}, {1, 0, 2, {}}, {1, 0, 3, {}}, {1, 0, 4, {}},
    {1, 0, 5, {}}, {1, 0, 6, {}}, {1, 0, 7, {}}, {1, 0, 8, {}},
    {2, 1, 1, {0, 1, 2}}, {2, 1, 3, {2, 3, 4}}, {2, 1, 5, {4, 5, 6}}, {2, 1, 7, {6, 7, 8}},
    {3, 2, 2.5, {9, 10}}, {3, 2, 5.5, {11, 12}},
    {3, 3, 4, {13, 14}},
};

// What runs into huge numbers anyway grows fast, what prices are counted in slowly.
constexpr Talent Wild(int32_t id)    { return {id, 0.5,  0.05}; }
constexpr Talent Strong(int32_t id)  { return {id, 0.25, 0.025}; }
constexpr Talent Steady(int32_t id)  { return {id, 0.1,  0.01}; }
constexpr Talent Slow(int32_t id)    { return {id, 0.04, 0.005}; }
// Used for the last node of each tree alone, with a different bonus for each subclass.
constexpr Talent Special(int32_t id) { return {id, 0.15, 0.02}; }

// Each shared talent is defined once, so it grows at the same rate in whichever trees it appears.
constexpr Talent
    attack = Wild(ID::ATTACK), health = Wild(ID::HITPOINTS), classExp = Wild(ID::CLASSEXP),
    confection = Wild(ID::CONFECTIONEXP), milk = Wild(ID::MILKBONUS), brewing = Wild(ID::BREWINGEXP),
    calcium = Wild(ID::CALCIUMEXP), healthy = Wild(ID::HEALTHYPOTATO), larvae = Wild(ID::LARVAQTY),
    str2 = Wild(ID::STR2), con2 = Wild(ID::CON2), dex2 = Wild(ID::DEX2), agi2 = Wild(ID::AGI2), lck2 = Wild(ID::LCK2),
    str = Strong(ID::STR), con = Strong(ID::CON), dex = Strong(ID::DEX), agi = Strong(ID::AGI), lck = Strong(ID::LCK),
    larvaEff = Strong(ID::LARVAEFF), fermenting = Strong(ID::FERMENTINGEXP), cardExp = Strong(ID::CARDEXPB),
    petLevel = Strong(ID::PETLEVELEXP), fries = Strong(ID::FRIESBONUS), subclassExp = Strong(ID::SUBCLASSEXP),
    petRank = Steady(ID::PETRANKEXP), reincExp = Steady(ID::REINCARNATIONEXP), residue = Steady(ID::RESIDUEBONUS),
    protein = Steady(ID::PROTEINBONUS), cardPower = Steady(ID::CARDPOWERB), itemRating = Steady(ID::ITEMRATING),
    sweet = Steady(ID::SWEETPOTATO), powder = Steady(ID::SKULLPOWDER),
    seeds = Slow(ID::SEEDCHUNKS), renown = Slow(ID::RENOWNBONUS), capture = Slow(ID::PETCAPTURECHANCE);

// One row per subclass. The columns follow places: nine roots, then four nodes, two, and the
// special one at index 15.
const Talent trees[][nodeCount] = {
    {str, con, classExp, attack, healthy, health, petRank, lck, confection,
     fries, str2, subclassExp, reincExp,       sweet, seeds,        Special(ID::RUZOZASPECIAL)},
    {str, dex, brewing, attack, milk, health, cardExp, con, classExp,
     str2, fermenting, subclassExp, residue,   powder, renown,      Special(ID::SMASHERSPECIAL)},
    {con, str, petLevel, health, larvaEff, attack, calcium, agi, healthy,
     con2, larvae, subclassExp, renown,        seeds, sweet,        Special(ID::HOERSPECIAL)},
    {dex, str, confection, attack, fries, health, petRank, lck, healthy,
     dex2, reincExp, subclassExp, capture,     protein, powder,     Special(ID::HARVESTERSPECIAL)},
    {agi, con, milk, health, brewing, attack, larvaEff, dex, cardExp,
     agi2, calcium, subclassExp, residue,      cardPower, capture,  Special(ID::RANCHERSPECIAL)},
    {lck, agi, calcium, attack, cardExp, health, petLevel, classExp, fermenting,
     lck2, protein, subclassExp, renown,       itemRating, seeds,   Special(ID::FREELOADERSPECIAL)},
};
// clang-format on

}  // namespace

double Talent::Factor(int points) const {
  // Points raise base and exponent together: with a Bonus of 0.5 and an Increment of 0.05, 10
  // points give 6 to the power of 1.5, about 14.7. Without points the result is the neutral 1.
  return points > 0 ? std::pow(1 + Bonus * points, 1 + Increment * points) : 1;
}

const Place& PlaceOf(int node) {
  return places[node];
}

const Talent& TalentOf(int subclass, int node) {
  // Neither index is checked: subclass must be 0 to 5 and node 0 to 15, so the global list's -1
  // must not be passed.
  return trees[subclass][node];
}

}  // namespace SubclassTrees
