/*
 * Decides which pets may stand in which slot, changes the farming team and prepares the saved
 * loadouts. Changes to the team end in TeamChanged, which judges the combos and then renews the
 * bonuses. An id of 0 in a team is an empty slot.
 */
#include "Achievements.h"
#include "LoadoutName.h"
#include "NotificationManager.h"
#include "PetMain.h"
#include "Text.h"

namespace {

constexpr int farmerLoadouts = 21, expeditionLoadouts = 31;

// Brings a list up to `count` entries and gives each entry exactly `places` ids. Entries up to
// `lastOpen` are opened, and entry 0 is opened even if that number is negative.
template <class Loadout>
void Pad(std::vector<Loadout>& loadouts, int count, int places, int lastOpen) {
  for (int index = 0; index < count; ++index) {
    if (index == std::ssize(loadouts)) loadouts.emplace_back();
    ForgetDefaultName(loadouts[index].Name, index);
    if (index <= std::max(0, lastOpen)) SetOpen(loadouts[index]);
  }
  for (Loadout& loadout : loadouts) loadout.IDs.resize(places);
}

}  // namespace

bool PetMain::SlotOpen(int slot) const {
  if (slot < 1 || slot >= Pet::farmerSlots) return false;
  // Ground slots count from 1 and air slots from firstAirSlot: a SlotGround of 3 opens slots 1 to
  // 3, a SlotAir of 2 opens the first two air slots.
  return slot < Pet::firstAirSlot ? slot <= PD.SlotGround : slot - Pet::firstAirSlot < PD.SlotAir;
}

bool PetMain::Fits(int ID, Pet::Team team, int slot, bool forExpeditions) const {
  const PetData& pet = PD.PetsCollection[ID];
  if (!Pet::Available(pet) || std::ranges::count(team, ID) > 0) return false;
  if (forExpeditions) return slot >= 0 && slot < Pet::expeditionSlots;
  // Only the opposite type is refused, so a pet that is neither Air nor Ground fits both kinds of
  // slot.
  return SlotOpen(slot) && pet.Type != (slot < Pet::firstAirSlot ? Pet::Air : Pet::Ground);
}

bool PetMain::EquipPet(int ID, int slot) {
  if (!Fits(ID, PD.EquipedPetID, slot)) return false;
  PD.EquipedPetID[slot] = ID;
  TeamChanged();
  return true;
}

void PetMain::RemovePet(int slot) {
  PD.EquipedPetID[slot] = 0;
  TeamChanged();
}

void PetMain::EquipLoadout(int index) {
  const PetLoadout& loadout = PD.PetsLoadout[index];
  const std::vector<int32_t> team = Pet::Present(PD, loadout.IDs);
  if (std::ranges::max(team) == 0) return;
  PD.EquipedPetID = team;
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Equipped, LoadoutName(loadout.Name, index));
  TeamChanged();
}

void PetMain::TeamChanged() {
  if (std::ranges::count(PD.EquipedPetID, Pet::first) > 0) PD.FirstTimePetArrow = 1;
  JudgeCombos(PD.EquipedPetID, &PetSpecialBonus::Active);
  RenewBonuses();
}

// The member pointer picks the flag to write, so different teams can be judged without overwriting
// each other's result.
void PetMain::JudgeCombos(Pet::Team team, int32_t PetSpecialBonus::*active) {
  const auto inTeam = [=](int32_t ID) { return std::ranges::count(team, ID) > 0; };
  for (PetSpecialBonus& combo : PD.PetsSpecial) {
    combo.*active = combo.BonusID >= Pet::firstComboKind && std::ranges::all_of(combo.PetID, inTeam);
    if (!(combo.*active) || combo.Found != 0) continue;
    // Found stays set after the combo breaks up, so the notification and the achievement come once
    // per combo.
    combo.Found = 1;
    GM.NTM->UniquePetSpecialNotif();
    GM.ACM->PetComboFound(1);
  }
}

// Entry 0 of each list is the copy that the player works on.
void PetMain::CreateLoadoutList() {
  Pad(PD.PetsLoadout, farmerLoadouts, Pet::farmerSlots,
      PD.SoulPetLoadout + PD.ExpeShopPetLoadoutLevel + PD.WAPPetLoadout);
  PD.PetsLoadout[0].Name = Text("PetMain.CurrentTeam");
  Pad(PD.PetsExpeditionLoadout, expeditionLoadouts, Pet::expeditionSlots,
      1 + PD.SoulExpeditionLoadout + PD.ExpeShopExpeditionLoadoutLevel + PD.WAPExpeditionLoadout);
}
