/*
 * Holds one fixed row for each class and finds it by the class number. The rows contain member
 * pointers and no player's values, so a caller applies them to a PlayerData to read or change that
 * player's fields.
 */
#include "Classes.h"

namespace {

using P = PlayerData;

// clang-format off
const FarmerClass classes[classCount] = {
    {"ReincarnationMain.Ruzoza", "ReincarnationMain.AllClassTalent",
     &P::Class1Level, &P::Class1HighestLevel, &P::Class1Talent1, &P::RuzozaNodeT2Unlocked, &P::RuzozaExpBonus,
     {&P::Class1STR, &P::Class1CON, &P::Class1DEX, &P::Class1AGI, &P::Class1LCK}},
    {"ReincarnationMain.Smasher", "ReincarnationMain.AttackTalent",
     &P::Class2Level, &P::Class2HighestLevel, &P::Class2Talent1, &P::SmasherNodeT2Unlocked, &P::SmasherExpBonus,
     {&P::Class2STR, &P::Class2CON, &P::Class2DEX, &P::Class2AGI, &P::Class2LCK}},
    {"ReincarnationMain.Hoer", "ReincarnationMain.HPTalent",
     &P::Class3Level, &P::Class3HighestLevel, &P::Class3Talent1, &P::HoerNodeT2Unlocked, &P::HoerExpBonus,
     {&P::Class3STR, &P::Class3CON, &P::Class3DEX, &P::Class3AGI, &P::Class3LCK}},
    {"ReincarnationMain.Harvester", "ReincarnationMain.CriticalAndMax",
     &P::Class4Level, &P::Class4HighestLevel, &P::Class4Talent1, &P::HarvesterNodeT2Unlocked, &P::HarvesterExpBonus,
     {&P::Class4STR, &P::Class4CON, &P::Class4DEX, &P::Class4AGI, &P::Class4LCK}},
    {"ReincarnationMain.Rancher", "ReincarnationMain.EvadeAndMax",
     &P::Class5Level, &P::Class5HighestLevel, &P::Class5Talent1, &P::RancherNodeT2Unlocked, &P::RancherExpBonus,
     {&P::Class5STR, &P::Class5CON, &P::Class5DEX, &P::Class5AGI, &P::Class5LCK}},
    {"ReincarnationMain.Freeloader", "ReincarnationMain.DropAndMax",
     &P::Class6Level, &P::Class6HighestLevel, &P::Class6Talent1, &P::FreeloaderNodeT2Unlocked, &P::FreeloaderExpBonus,
     {&P::Class6STR, &P::Class6CON, &P::Class6DEX, &P::Class6AGI, &P::Class6LCK}},
};
// clang-format on

}  // namespace

// The number is the place in the table plus one, so the rows must keep their order. The reference
// points into a constant table and stays valid while the program runs.
const FarmerClass& ClassOf(int number) {
  // Numbers out of range get the nearest class instead of reading past the table: 0 gives the
  // first row, 7 the sixth.
  return classes[std::clamp(number, 1, classCount) - 1];
}
