#pragma once

#include "TalentTree.h"

// What a level of a node gives, for the formulas and the texts alike.
namespace Talents {

constexpr int never = std::numeric_limits<int>::max();

struct StatRow {
  const char* key;  // of its texts, BattleTalents.<key>Title and <key>Node
  const char* icon;
  int step = 1;  // what a level gives
  const char* unit = "";
  const char* word = "";  // BattleTalents.<word>T2 names it in the second tier
  int expires = never;    // with this ascension
  // With this ascension a level gives so many percent of something else too: BattleTalents.<key>Nodev2.
  int extends = never, extension = 0;
};

inline constexpr StatRow stats[] = {
    {"STR", "strength", 2, "", "STR"},
    {"CON", "constitution", 2, "", "CON"},
    {"DEX", "dexterity", 2, "", "DEX"},
    {"AGI", "agility", 2, "", "AGI"},
    {"LCK", "luck", 2, "", "LCK"},
    {"Potato", "potato", 20, "%", "Potato", Evolution::sweetPotatoesAt},
    {"Exp", "experience", 10, "%", "ClassExp"},
    {"FightingEfficiency", "attack", 10, "%"},
    {"DeathPerk", "skull", 10, "%", "Perk", Evolution::skullPowderAt},
    {"ConfectionExp", "confection", 10, "%", "ConfExp"},
    {"WormChance", "worm", 10, "%"},
    {"WormPlus", "worms"},
    {.key = "LarvaPlus", .icon = "larva", .extends = 7, .extension = 10},
    {"ReincarnationBonus", "reincarnation", 25, "%"},
    {"ClassAttribute", "class-level"},
    {.key = "DropBonusesChance", .icon = "drop", .step = 25, .unit = "%", .extends = 5, .extension = 5},
    {"CritDmg", "crit-damage"},
    {"MilkBonus", "milk", 25, "%"},
    {"BrewExp", "brewing", 25, "%"},
    {"Residue", "residue"},
    {"PetLevelExp", "pet-level", 25, "%"},
    {"Skill", ""},
    {.key = "", .icon = "worms", .word = "FE"},
    {"AllStats", "stats"},
    {"AllBonuses", "bonus-chance"},
    {"AllStatsBonuses", "star"},
};
static_assert(std::size(stats) == Nothing);

enum Lasts { NextAttack, Seconds, Kills };

// By class: what a level of its skill gives, and for how many seconds or kills.
inline constexpr struct {
  const char* name;
  double percent, length;
  Lasts lasts;
} skills[] = {
    {"Ruzoza", 10, 0.5, Seconds}, {"Smasher", 5, 0, NextAttack}, {"Hoer", 10, 0.5, Seconds},
    {"Harvester", 5, 1, Kills},   {"Rancher", 5, 1, Seconds},    {"Freeloader", 2.5, 10, Seconds},
};
constexpr double critDamage = 0.3, healthPerCON = 5;

// A share, or so many.
inline double Step(Stat stat) {
  return *stats[stat].unit ? stats[stat].step / 100.0 : stats[stat].step;
}
inline double Given(const PlayerData& PD, Stat stat) {
  return Step(stat) * Levels(PD, stat);
}
inline double Extension(const PlayerData& PD, Stat stat) {
  return PD.AscensionCount < stats[stat].extends ? 0 : stats[stat].extension / 100.0 * Levels(PD, stat);
}
inline double SkillBonus(const PlayerData& PD, int job) {
  return skills[job - 1].percent / 100 * SkillLevel(PD, job);
}
inline double SkillLength(const PlayerData& PD, int job) {
  return skills[job - 1].length * SkillLevel(PD, job);
}

}  // namespace Talents
