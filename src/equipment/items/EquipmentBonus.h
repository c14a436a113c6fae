/*
 * Numbers the bonuses that an item can carry and declares the lookup of their icons.
 */
#pragma once

#include <cstdint>

// What a bonus on an item raises. Save files hold the numbers.
struct EquipmentBonus {
  enum : int32_t {
    // Zero, so that a bonus can be tested as a condition.
    NONE = 0,
    STR = 1,
    CON = 2,
    DEX = 3,
    AGI = 4,
    LCK = 5,
    STR2 = 6,
    CON2 = 7,
    POTATO = 8,
    EXP = 9,
    DEATHPERK = 10,
    CONFECTION_EXP = 11,
    REINCARNATION_EXP = 12,
    POOP_BONUS = 13,
    MILK_BONUS = 14,
    WHACK_SCORE = 15,
    COW_BREWING_EXP = 16,
    CALCIUM_EXP = 17,
    WORMDROP_BONUS = 18,
    FERMENTING_EXP = 19,
    LARVA_EFF = 20,
    RESIDUE_BONUS = 21,
    LARVA_QTY = 22,
    PET_LEVEL_EXP = 23,
    PET_DMG = 24,
    PET_RANK_EXP = 25,
    CARD_POWER = 26,
    CARD_EXP = 27,
    PROTEIN = 28,
    MINING_POWER = 29,
    MINING_EXP = 30,
    OUTPOST_MINERAL_QTY = 31,
    RENOWN_BONUS = 32,
    SWEETPOTATO = 33,
    SKULLPOWDER = 34,
    SUBCLASSEXP = 35,
    // One past the last: a new bonus takes 36 and this becomes 37, while the numbers above stay as
    // they are.
    NUM = 36,
  };
};

const char* EquipmentBonusIcon(int32_t bonus);
