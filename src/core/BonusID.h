#pragma once

#include <cstdint>

// What a bonus raises. Gems, talents, assembly lines and pets all name their bonuses by these numbers, and
// save files hold them: they are plain integers wherever they travel.
struct SharedBonusID {
  enum : int32_t {
    POTATO = 1,
    CLASSEXP = 2,
    SKULL = 3,
    CONFECTIONEXP = 4,
    REINCARNATIONEXP = 5,
    ITEMRATING = 6,
    POOPBONUS = 7,
    MILKBONUS = 8,
    WHACKSCORE = 9,
    BREWINGEXP = 10,
    CALCIUMEXP = 11,
    FERMENTINGEXP = 12,
    RESIDUEBONUS = 13,
    WORMQTY = 14,
    LARVAQTY = 15,
    LARVAEFF = 16,
    ATTACKHP = 17,
    PETDMG = 18,
    PETLEVELEXP = 19,
    PETRANKEXP = 20,
    CARDPOWERB = 21,
    CARDEXPB = 22,
    HEALTHYPOTATO = 23,
    PLANTRANKEXP = 24,
    PLANTMANUALHARVEST = 25,
    PLANTFINALPRODUCTION = 26,
    FRIESBONUS = 27,
    PROTEINBONUS = 28,
    GRASSHOPPERDAMAGE = 29,
    CONTAGIONHP = 30,
    REINCPOINT = 31,
    PLANTGROWTH = 32,
    EXPETOKEN = 33,
    MININGEXP = 34,
    MININGPOWER = 35,
    BUILDINGSPEED = 36,
    RENOWNBONUS = 37,
    SWEETPOTATO = 38,
    SKULLPOWDER = 39,
    SUBCLASSEXP = 40,
    SEEDCHUNKS = 41,
    ATTACK = 42,
    HITPOINTS = 43,
    STR = 44,
    STR2 = 45,
    CON = 46,
    CON2 = 47,
    DEX = 48,
    DEX2 = 49,
    AGI = 50,
    AGI2 = 51,
    LCK = 52,
    LCK2 = 53,
    PETCAPTURECHANCE = 54,
  };
};

// Above 1000 the two lists mean different things by the same number: minerals here …
struct BonusIDEnum : SharedBonusID {
  enum : int32_t {
    // The special bonuses of the six classes.
    RUZOZASPECIAL = 55,
    SMASHERSPECIAL = 56,
    HOERSPECIAL = 57,
    HARVESTERSPECIAL = 58,
    RANCHERSPECIAL = 59,
    FREELOADERSPECIAL = 60,

    BRASS = 1001,
    STONE = 1002,
    IRON = 1003,
    COPPER = 1004,
    PLATINUM = 1005,
  };
};

// … and what an expedition yields here.
struct BonusID : SharedBonusID {
  enum : int32_t {
    POTATOGAIN = 1001,
    CLASSEXPGAIN = 1002,
    SKULLGAIN = 1003,
    WORMQTYGAIN = 1004,
    POOPGAIN = 1005,
    LARVAQTYGAIN = 1006,
    WHACKGAIN = 1007,
    MILKGAIN = 1008,
    RESIDUEGAIN = 1009,
    CARDPOWERGAIN = 1010,
    DUNGEONEFF = 1011,
    DUNGEONTIMEGAIN = 1012,
    DUNGEONDMG = 1013,
    CARDEXP = 1014,
    REINCPTSGAIN = 1015,
    EXPETOKENGAIN = 1016,
    SWEETPOTATOGAIN = 1017,
    SKULLPOWDERGAIN = 1018,
  };
};
