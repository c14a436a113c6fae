/*
 * Finds the icon for a bonus by its number, in either of two numberings. Each table pairs numbers
 * with icon names and is searched from the top until a number fits. BonusIcon searches the first
 * table; GainIcon hands the numbers below POTATOGAIN to BonusIcon and looks up the others in the
 * second. A number without a row gets a star, so a caller need not handle a missing icon.
 */
#include "BonusIcon.h"

#include <span>

#include "BonusID.h"

namespace {

// The number is a plain int32_t, so that both numberings fit one row type and one search.
struct Row {
  int32_t bonus;
  const char* icon;
};

// The order of the rows is free, but of two rows with the same number the upper one wins. Several
// numbers may share an icon, as STR and STR2 do. An icon need not bear the name of its bonus:
// COPPER gives "icon/gold".
const Row bonuses[] = {
    {BonusIDEnum::POTATO, "icon/potato"},
    {BonusIDEnum::CLASSEXP, "icon/experience"},
    {BonusIDEnum::SKULL, "icon/skull"},
    {BonusIDEnum::CONFECTIONEXP, "icon/confection"},
    {BonusIDEnum::REINCARNATIONEXP, "icon/reincarnation-exp"},
    {BonusIDEnum::ITEMRATING, "icon/item-rating"},
    {BonusIDEnum::POOPBONUS, "icon/poop"},
    {BonusIDEnum::MILKBONUS, "icon/milk"},
    {BonusIDEnum::WHACKSCORE, "icon/whack-point"},
    {BonusIDEnum::BREWINGEXP, "icon/brewing"},
    {BonusIDEnum::CALCIUMEXP, "icon/calcium"},
    {BonusIDEnum::FERMENTINGEXP, "icon/fermenting"},
    {BonusIDEnum::RESIDUEBONUS, "icon/residue"},
    {BonusIDEnum::WORMQTY, "icon/worm"},
    {BonusIDEnum::LARVAQTY, "icon/larva"},
    {BonusIDEnum::LARVAEFF, "icon/larva-efficiency"},
    {BonusIDEnum::ATTACKHP, "icon/attack-health"},
    {BonusIDEnum::PETDMG, "icon/pet-damage"},
    {BonusIDEnum::PETLEVELEXP, "icon/pet-level"},
    {BonusIDEnum::PETRANKEXP, "icon/pet-rank"},
    {BonusIDEnum::CARDPOWERB, "icon/card-power"},
    {BonusIDEnum::CARDEXPB, "icon/card-exp"},
    {BonusIDEnum::HEALTHYPOTATO, "icon/healthy-potato"},
    {BonusIDEnum::PLANTRANKEXP, "icon/plant-rank"},
    {BonusIDEnum::PLANTMANUALHARVEST, "icon/plant-harvest"},
    {BonusIDEnum::PLANTFINALPRODUCTION, "icon/plant-production"},
    {BonusIDEnum::FRIESBONUS, "icon/fries"},
    {BonusIDEnum::PROTEINBONUS, "icon/protein"},
    {BonusIDEnum::GRASSHOPPERDAMAGE, "icon/grasshopper"},
    {BonusIDEnum::CONTAGIONHP, "icon/contagion"},
    {BonusIDEnum::REINCPOINT, "icon/reincarnation-point"},
    {BonusIDEnum::PLANTGROWTH, "icon/plant-growth"},
    {BonusIDEnum::EXPETOKEN, "icon/expedition-token"},
    {BonusIDEnum::MININGEXP, "icon/mining-exp"},
    {BonusIDEnum::MININGPOWER, "icon/mining"},
    {BonusIDEnum::BUILDINGSPEED, "icon/building-speed"},
    {BonusIDEnum::RENOWNBONUS, "icon/renown"},
    {BonusIDEnum::SWEETPOTATO, "icon/sweet-potato"},
    {BonusIDEnum::SKULLPOWDER, "icon/skull-powder"},
    {BonusIDEnum::SUBCLASSEXP, "icon/subclass-exp"},
    {BonusIDEnum::SEEDCHUNKS, "icon/seed-chunk"},
    {BonusIDEnum::ATTACK, "icon/attack"},
    {BonusIDEnum::HITPOINTS, "icon/health"},
    {BonusIDEnum::STR, "icon/strength"},
    {BonusIDEnum::STR2, "icon/strength"},
    {BonusIDEnum::CON, "icon/constitution"},
    {BonusIDEnum::CON2, "icon/constitution"},
    {BonusIDEnum::DEX, "icon/dexterity"},
    {BonusIDEnum::DEX2, "icon/dexterity"},
    {BonusIDEnum::AGI, "icon/agility"},
    {BonusIDEnum::AGI2, "icon/agility"},
    {BonusIDEnum::LCK, "icon/luck"},
    {BonusIDEnum::LCK2, "icon/luck"},
    {BonusIDEnum::PETCAPTURECHANCE, "icon/pet-capture"},
    {BonusIDEnum::RUZOZASPECIAL, "icon/skill-ruzoza"},
    {BonusIDEnum::SMASHERSPECIAL, "icon/skill-smasher"},
    {BonusIDEnum::HOERSPECIAL, "icon/skill-hoer"},
    {BonusIDEnum::HARVESTERSPECIAL, "icon/skill-harvester"},
    {BonusIDEnum::RANCHERSPECIAL, "icon/skill-rancher"},
    {BonusIDEnum::FREELOADERSPECIAL, "icon/skill-freeloader"},
    {BonusIDEnum::BRASS, "icon/brass"},
    {BonusIDEnum::STONE, "icon/stone"},
    {BonusIDEnum::IRON, "icon/iron"},
    {BonusIDEnum::COPPER, "icon/gold"},
    {BonusIDEnum::PLATINUM, "icon/platinum"},
};

// A row with a number below POTATOGAIN would not be reached, because GainIcon sends such numbers
// to the other table. Some kinds stand in both tables, such as POTATO and POTATOGAIN, so a new
// icon for them has to be entered twice.
const Row gains[] = {
    {BonusID::POTATOGAIN, "icon/potato"},
    {BonusID::CLASSEXPGAIN, "icon/experience"},
    {BonusID::SKULLGAIN, "icon/skull"},
    {BonusID::WORMQTYGAIN, "icon/worm"},
    {BonusID::POOPGAIN, "icon/poop"},
    {BonusID::LARVAQTYGAIN, "icon/larva"},
    {BonusID::WHACKGAIN, "icon/whack-point"},
    {BonusID::MILKGAIN, "icon/milk"},
    {BonusID::RESIDUEGAIN, "icon/residue"},
    {BonusID::CARDPOWERGAIN, "icon/card-power"},
    {BonusID::DUNGEONEFF, "icon/expedition"},
    {BonusID::DUNGEONTIMEGAIN, "icon/expedition-time"},
    {BonusID::DUNGEONDMG, "icon/expedition-damage"},
    {BonusID::CARDEXP, "icon/card-exp"},
    {BonusID::REINCPTSGAIN, "icon/reincarnation-point"},
    {BonusID::EXPETOKENGAIN, "icon/expedition-token"},
    {BonusID::SWEETPOTATOGAIN, "icon/sweet-potato"},
    {BonusID::SKULLPOWDERGAIN, "icon/skull-powder"},
};

// The span lets one search serve two tables of different lengths. The result points to a string
// literal, which lasts as long as the program: a caller may keep it and must not free it.
const char* Find(std::span<const Row> rows, int32_t bonus) {
  for (const Row& row : rows)
    if (row.bonus == bonus) return row.icon;
  // A bonus added to the enum without a row here ends up with the star, and nothing reports it.
  return "icon/star";
}

}  // namespace

const char* BonusIcon(int32_t bonus) {
  return Find(bonuses, bonus);
}

// Relies on POTATOGAIN being the smallest number in `gains`. The number just below it is looked up
// among the bonuses, while POTATOGAIN itself finds "icon/potato" among the gains.
const char* GainIcon(int32_t gain) {
  return gain < BonusID::POTATOGAIN ? BonusIcon(gain) : Find(gains, gain);
}
