#pragma once

#include "PlayerData.h"

// What fries buy once for the rest of the game. Most kinds are sold several times, at rising prices.
// clang-format off
enum class Unique {
  PetDropChance, MinimumRarity, MinimumRating, FreeEnhancing, AscensionPoint, ExpeditionSlot,
  MaterialConversion, ExpeditionTokens, PetLoadout, ExpeditionLoadout, ReincarnationPoints,
  CardPowerTransfer, MineralChance, OutpostLimit, BuildingTime, OutpostChance, TownBuilder,
  ImprovedMining, SweetPotato, SweetPotatoReduction, SkullPowder, SkullPowderReduction,
};
// clang-format on

int Bought(const PlayerData& PD, Unique kind);
