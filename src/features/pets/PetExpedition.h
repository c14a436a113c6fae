#pragma once

#include "PetCatalogue.h"

// What pets are worth on an expedition: `GetSynergyBonus(PD, ExpeditionLoadout(PD, 2))`.
namespace Pet {

std::vector<int32_t> ExpeditionLoadout(const PlayerData& PD, int loadout);
float GetSynergyBonus(const PlayerData& PD, Team team);
double GetPetGainBonus(const PlayerData& PD, int bonus, Team team);
double GetLoadoutExpeditionDamageDouble(const PlayerData& PD, int loadout);
double GetExpeditionDamageDoubleRestart(const PlayerData& PD, int team);
// An hour's damage, with all that multiplies it.
LargeNumber GetLoadoutExpeditionDamage(const PlayerData& PD, int loadout);

}  // namespace Pet
