/*
 * Works out a team's expedition damage as a product: the summed dungeon damage of its pets, times
 * synergy, times two pet bonuses, times a bonus held by the player. The functions only read the
 * record and share no state, and an empty team yields 0 from each sum.
 */
#include "PetExpedition.h"

#include "BonusID.h"

std::vector<int32_t> Pet::ExpeditionLoadout(const PlayerData& PD, int loadout) {
  return Present(PD, PD.PetsExpeditionLoadout[loadout].IDs);
}

float Pet::GetSynergyBonus(const PlayerData& PD, Team team) {
  int ground = 0, air = 0;
  for (const int32_t ID : team)
    if (ID >= 1) ++(PD.PetsCollection[ID].Type == Ground ? ground : air);
  // Each pet counts a quarter, and each pair of ground and air adds another, for at most two
  // pairs: four ground pets give 1, two of each give 0.25 * (4 + 2) = 1.5.
  return 0.25f * float(ground + air + std::min({ground, air, 2}));
}

double Pet::GetPetGainBonus(const PlayerData& PD, int bonus, Team team) {
  double sum = 0;
  for (const int32_t ID : team)
    for (const PetDataBonus& held : PD.PetsCollection[ID].BonusList)
      if (held.ID == bonus && ForExpeditions(bonus)) sum += held.Power;
  return sum;
}

double Pet::GetLoadoutExpeditionDamageDouble(const PlayerData& PD, int loadout) {
  double sum = 0;
  for (const int32_t ID : ExpeditionLoadout(PD, loadout)) sum += TotalDungeonDamage(PD.PetsCollection[ID]);
  return sum;
}

double Pet::GetExpeditionDamageDoubleRestart(const PlayerData& PD, int team) {
  double sum = 0;
  for (const int32_t ID : PD.ExpeditionTeam[team].ExpeditionTeamID)
    sum += TotalDungeonDamage(PD.PetsCollection[ID]);
  return sum;
}

LargeNumber Pet::GetLoadoutExpeditionDamage(const PlayerData& PD, int loadout) {
  const std::vector<int32_t> team = ExpeditionLoadout(PD, loadout);
  return GetLoadoutExpeditionDamageDouble(PD, loadout) * GetSynergyBonus(PD, team) *
         (1 + GetPetGainBonus(PD, BonusID::DUNGEONDMG, team)) *
         (1 + GetPetGainBonus(PD, BonusID::DUNGEONTIMEGAIN, team)) * PD.PetDamageBonusesBD;
}
