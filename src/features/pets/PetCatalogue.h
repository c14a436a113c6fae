#pragma once

#include <span>

#include "PlayerData.h"

// What pets there are. A pet's number is its place in `PetsCollection`; 0 is nobody, and stands in empty
// slots.
namespace Pet {

constexpr int count = 144, comboCount = 115;
// What a combo gives. Saves hold these numbers.
// clang-format off
enum class Combo : int32_t {
  MorePotatoes = 5001, FewerPotatoes, SpawnSpeed, MinRarity, BaseResidue, DropLimits, ExpeditionRewards,
  PetDamage, BreedingSpeed, MilkingSpeed, AttackSpeed, WhackBuffs, BreedingAndMilking, CardCharges,
  PlantGrowth, GrasshopperDamage, RareMinerals, BuildingSpeed, SubclassExp, SeedChunks, PortalSpawnSpeed,
};
// clang-format on
constexpr int firstComboKind = int(Combo::MorePotatoes), comboKinds = 21;
constexpr int portal = 1000;  // as an area
enum Type : int32_t { Ground = 1, Air };

// A team is a list of slots. The farmer's are counted from 1: six on the ground, then six in the air.
using Team = std::span<const int32_t>;
constexpr int farmerSlots = 13, firstAirSlot = 7, expeditionSlots = 5;

constexpr int first = 1, dragon = 56, firstAnniversary = 82, league = 104, secondAnniversary = 105;

// Events give these, and a transcendence doesn't take them away.
constexpr bool IsSpecial(int ID) {
  return ID == firstAnniversary || ID == league || ID == secondAnniversary;
}
// The world whose hidden achievements give this pet; 0 for most.
constexpr int AchievementWorld(int ID) {
  return ID == dragon ? 6 : ID == 81 ? 7 : ID == 103 ? 8 : ID == 139 ? 9 : 0;
}
constexpr bool ForExpeditions(int bonus) {
  return bonus > 1000;
}

inline bool Owned(const PetData& pet) {
  return IsOpen(pet);
}
// Owned, and not waiting to be found again after a transcendence.
inline bool Available(const PetData& pet) {
  return Owned(pet) && !pet.NGLocked;
}
// The team with empty places for those who wait to be found again.
std::vector<int32_t> Present(const PlayerData& PD, Team team);
inline double TotalDungeonDamage(const PetData& pet) {
  return pet.BaseDungeonDamage * 5 * (1 + 0.05 * pet.Rank);
}

// The loadouts that one can have, once all shops have sold theirs.
constexpr int mostLoadouts = 12, mostExpeditionLoadouts = 16;
// What a shop's loadout upgrade does, to either list.
void OpenNext(auto& loadouts) {
  const auto next = std::ranges::find_if(loadouts, [](const auto& loadout) { return !IsOpen(loadout); });
  if (next != loadouts.end()) SetOpen(*next);
}

PetData FromCatalogue(int ID);
std::vector<PetSpecialBonus> Combos();
// What one combo of this kind gives: a share, or so many.
double StepOf(Combo kind);
int CountActive(const PlayerData& PD, Combo kind);
inline double ComboBonus(const PlayerData& PD, Combo kind) {
  return StepOf(kind) * CountActive(PD, kind);
}
// Each of these bonuses once, in its usual size and in the order of their numbers.
std::vector<PetDataBonus> GenerateBonusList(const std::vector<int32_t>& bonuses);

}  // namespace Pet
