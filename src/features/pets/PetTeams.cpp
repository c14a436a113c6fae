#include "Achievements.h"
#include "BonusID.h"
#include "FarmingMain.h"
#include "IsOpen.h"
#include "NotificationManager.h"
#include "PetMain.h"
#include "Text.h"

namespace {

constexpr int farmerLoadouts = 21, expeditionLoadouts = 31;

template <class Loadout>
void Pad(std::vector<Loadout>& loadouts, int count, int places, int lastOpen) {
  for (int index = 0; index < count; ++index) {
    if (index == std::ssize(loadouts))
      loadouts.push_back({.Name = Text("TranslationOneTime.LoadoutNumber", index)});
    if (index <= std::max(0, lastOpen)) SetOpen(loadouts[index]);
  }
  for (Loadout& loadout : loadouts) loadout.IDs.resize(places);
}

}  // namespace

// The farmer's team

bool PetMain::SlotOpen(int slot) const {
  if (slot < 1 || slot >= Pet::farmerSlots) return false;
  return slot < Pet::firstAirSlot ? slot <= PD.SlotGround : slot - Pet::firstAirSlot < PD.SlotAir;
}

bool PetMain::Fits(int ID, Pet::Team team, int slot, bool forExpeditions) const {
  const PetData& pet = PD.PetsCollection[ID];
  if (!Pet::Available(pet) || std::ranges::count(team, ID) > 0) return false;
  if (forExpeditions) return slot >= 0 && slot < Pet::expeditionSlots;
  return SlotOpen(slot) && pet.Type != (slot < Pet::firstAirSlot ? Pet::Air : Pet::Ground);
}

bool PetMain::EquipPet(int ID, int slot) {
  if (!Fits(ID, PD.EquipedPetID, slot)) return false;
  PD.EquipedPetID[slot] = ID;
  if (ID == Pet::first) PD.FirstTimePetArrow = 1;
  TeamChanged();
  return true;
}

void PetMain::RemovePet(int slot) {
  PD.EquipedPetID[slot] = 0;
  TeamChanged();
}

void PetMain::EquipLoadout(int index) {
  const PetLoadout& loadout = PD.PetsLoadout[index];
  std::ranges::transform(loadout.IDs, PD.EquipedPetID.begin(),
                         [this](int32_t ID) { return PD.PetsCollection[ID].NGLocked ? 0 : ID; });
  GM.NTM->SaveEquipPetLoadout(NotificationManager::Equipped, loadout.Name);
  TeamChanged();
}

void PetMain::TeamChanged() {
  JudgeCombos(PD.EquipedPetID, &PetSpecialBonus::Active);
  RenewBonuses();
  GM.FAMA->RefreshPlotTimeNeeded();
}

void PetMain::JudgeCombos(Pet::Team team, int32_t PetSpecialBonus::*active) {
  const auto inTeam = [=](int32_t ID) { return std::ranges::count(team, ID) > 0; };
  for (PetSpecialBonus& combo : PD.PetsSpecial) {
    combo.*active = combo.BonusID >= Pet::firstComboKind && std::ranges::all_of(combo.PetID, inTeam);
    if (!(combo.*active) || combo.Found != 0) continue;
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

// On an expedition

float PetMain::GetSynergyBonus(Pet::Team team) const {
  int ground = 0, air = 0;
  for (const int32_t ID : team)
    if (ID >= 1) ++(PD.PetsCollection[ID].Type == Pet::Ground ? ground : air);
  return 0.25f * float(ground + air + std::min({ground, air, 2}));
}

double PetMain::GetPetGainBonus(int bonus, Pet::Team team) const {
  double sum = 0;
  for (const int32_t ID : team)
    for (const PetDataBonus& held : PD.PetsCollection[ID].BonusList)
      if (held.ID == bonus && Pet::ForExpeditions(bonus)) sum += held.Power;
  return sum;
}

double PetMain::GetLoadoutExpeditionDamageDouble(int loadout) const {
  double sum = 0;
  for (const int32_t ID : ExpeditionLoadout(loadout))
    if (!PD.PetsCollection[ID].NGLocked) sum += Pet::TotalDungeonDamage(PD.PetsCollection[ID]);
  return sum;
}

double PetMain::GetExpeditionDamageDoubleRestart(int team) const {
  double sum = 0;
  for (const int32_t ID : ExpeditionTeam(team)) sum += Pet::TotalDungeonDamage(PD.PetsCollection[ID]);
  return sum;
}

LargeNumber PetMain::GetLoadoutExpeditionDamage(int loadout) const {
  const Pet::Team team = ExpeditionLoadout(loadout);
  return GetLoadoutExpeditionDamageDouble(loadout) * GetSynergyBonus(team) *
         (1 + GetPetGainBonus(BonusID::DUNGEONDMG, team)) *
         (1 + GetPetGainBonus(BonusID::DUNGEONTIMEGAIN, team)) * PD.PetDamageBonusesBD;
}
