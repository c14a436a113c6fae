/*
 * Brings the pet record up to date, grows pets by level and rank, and turns the farmer's team into
 * bonuses. Prepare fills the record from the catalogue, and the other methods index it by pet ID,
 * so it has to run before them. Gained levels schedule a recomputation of the game's bonuses. The
 * resets also renew the stored cost of the next level or rank, because the level-up helper works
 * on that stored value.
 */
#include "PetMain.h"

#include <QDebug>

#include "Algorithm.h"
#include "Areas.h"
#include "BonusID.h"
#include "ExpeditionCatalogue.h"
#include "PetScreen.h"
#include "Steps.h"
#include "Text.h"

namespace {

constexpr int firstArea = 20;

// The late bonuses grow with the logarithm of level and rank.
struct SlowGrowth {
  int32_t bonus;
  double levelStart, levelBase, levelWeight;
  double rankBase, rankStep, rankWeight;
};
constexpr SlowGrowth slowGrowths[] = {
    {BonusID::HEALTHYPOTATO, 24, 1.15, 0.01, 1.15, 1.1, 0.01},
    {BonusID::PROTEINBONUS, 24, 1.15, 0.001, 1.15, 1.1, 0.01},
    {BonusID::GRASSHOPPERDAMAGE, 24, 1.15, 0.0025, 1.15, 1.1, 0.01},
    {BonusID::MININGEXP, 9, 1.125, 0.00025, 1.15, 1.1, 0.001},
    {BonusID::MININGPOWER, 9, 1.125, 0.00005, 1.15, 1.1, 0.001},
    {BonusID::RENOWNBONUS, 7, 1.085, 0.0005, 1.05, 1.115, 0.0075},
    {BonusID::SUBCLASSEXP, 9, 1.075, 0.0007, 1.075, 1.1, 0.006},
    {BonusID::SEEDCHUNKS, 9, 1.055, 0.00075, 1.05, 1.1, 0.005},
};

const SlowGrowth* SlowGrowthOf(int bonus) {
  const auto found = std::ranges::find(slowGrowths, bonus, &SlowGrowth::bonus);
  return found == std::end(slowGrowths) ? nullptr : found;
}

// How often `step` has to be multiplied beyond 45 times to reach `value`.
double StepsBeyond(int value, double step) {
  // A value below 1 has no usable logarithm. With a step of 1.1, level 72 still gives 0, since
  // 1.1^45 is about 72.9, and level 100 gives about 48.3 - 45 = 3.3.
  return value < 1 ? 0 : Max(0, Log(value, step) - 45);
}

}  // namespace

PetMain::PetMain(GameManager& gm)
    : Manager(gm),
      Capture(new PetCapture(*this, gm)),
      Promotion(*this, gm),
      Screen(new PetScreen(*this, gm)) {}

void PetMain::Prepare() {
  Capture->ForgetCaptured();
  // This has to be read before CreatePet fills the list; it limits the free promotions to a record
  // that had no pets.
  const bool withoutPets = PD.PetsCollection.empty();
  CreatePet();
  if (withoutPets) Promotion.CheckAndAddFreePromotionLevel();
  JudgeCombos(PD.EquipedPetID, &PetSpecialBonus::Active);
  Screen->Forget();
}

void PetMain::CreatePet() {
  PD.EquipedPetID.resize(Pet::farmerSlots);
  if (PD.PetToCapture.empty()) PD.PetToCapture = {0};
  CreateLoadoutList();

  PD.PetsCollection.resize(Pet::count);
  for (int ID = 0; ID < Pet::count; ++ID) {
    PetData& pet = PD.PetsCollection[ID];
    // An entry whose ID matches its index keeps its progress; a new or misplaced one is taken from
    // the catalogue. Entry 0, which stands for an empty slot, is rebuilt on each run.
    if (pet.ID != ID || ID == 0) {
      pet = Pet::FromCatalogue(ID);
      pet.LevelExpRequiredBD = ExpRequired(pet, 0);
    }
    // TeamBonus takes the first entry with a given ID, so a stable sort keeps that choice the same
    // when an ID occurs twice.
    std::ranges::stable_sort(pet.BonusList, {}, &PetDataBonus::ID);
  }
  if (!InLeague(PD)) SetOpen(PD.PetsCollection[Pet::first]);  // the league begins with another
  PopulateDictionaryNew();

  PD.PetsSpecial.resize(Pet::comboCount);
  for (const PetSpecialBonus& combo : Pet::Combos()) {
    if (PD.PetsSpecial[combo.ID].ID != combo.ID) PD.PetsSpecial[combo.ID] = combo;
    PD.PetsSpecial[combo.ID].BonusPower = combo.BonusPower;  // windows read this, formulas the catalogue
  }
}

void PetMain::PopulateDictionaryNew() {
  worldPetCaptureDictionary = {{Pet::portal, {}}};
  expeditionPetCaptureDictionary.clear();
  // Each area gets its list before the pets are sorted in, so that one without pets is noticed by
  // the check below.
  for (int area = firstArea; area <= lastArea; ++area) worldPetCaptureDictionary[area] = {};
  for (int expedition = 1; expedition < Expedition::count; ++expedition)
    expeditionPetCaptureDictionary[expedition] = {};

  bool sound = true;
  for (const PetData& pet : PD.PetsCollection) {
    auto& places = pet.areaToCapture != 0 ? worldPetCaptureDictionary : expeditionPetCaptureDictionary;
    const auto place = places.find(pet.areaToCapture != 0 ? pet.areaToCapture : pet.CaptureDungeon);
    if (place != places.end()) place->second.push_back(pet.ID);
    sound &= pet.areaToCapture < 1 || pet.CaptureDungeon < 1;
  }
  for (const auto& [area, pets] : worldPetCaptureDictionary) sound &= !pets.empty();
  for (const auto& [expedition, pets] : expeditionPetCaptureDictionary) sound &= pets.size() == 2;
  // The league shuffles its pets.
  if (!sound && !InLeague(PD)) qCritical("Critical Error in PetList Reset DropLocation");
}

QString PetMain::Name(int ID) const {
  return ID == 0 ? QString() : Text(Indexed("EquipmentName.Pet", ID));
}

QString PetMain::Picture(int ID) const {
  if (ID == Pet::dragon) return QString("pet/%1-%2").arg(ID).arg(std::clamp(PD.ACUCrystalColorChoice, 1, 4));
  return ID == 0 ? QString() : QString("pet/%1").arg(ID);
}

// The resets

void PetMain::Ascend() {
  for (PetData& pet : PD.PetsCollection) {
    pet.Level = 0;
    pet.LevelExpBD = 0;
    pet.LevelExpRequiredBD = ExpRequired(pet, 0);
  }
  PD.CurrentTotalPetLevel = 0;
}

void PetMain::Transcend() {
  for (PetData& pet : PD.PetsCollection) {
    // Ranks go but levels stay. Special pets aren't locked here; UnlockPetsOfReachedAreas lifts
    // the lock from the others by area, which doesn't reach the pets of expeditions.
    if (Pet::Owned(pet) && !Pet::IsSpecial(pet.ID)) pet.NGLocked = true;
    pet.Rank = 0;
    pet.RankExpBD = 0;
    pet.RankExpRequiredBD = ExpRequiredRank(0);
  }
  PD.EquipedPetID.assign(Pet::farmerSlots, 0);
  JudgeCombos(PD.EquipedPetID, &PetSpecialBonus::Active);
}

void PetMain::UnlockPetsOfReachedAreas() {
  for (const auto& [area, pets] : worldPetCaptureDictionary)
    if (area <= PD.AscensionBestArea)
      for (const int32_t ID : pets) PD.PetsCollection[ID].NGLocked = false;
}

// Growth

LargeNumber PetMain::ExpRequired(const PetData& pet, int level) const {
  // At a scaling of 0 a pet of rarity 3 starts from 15 + 5 * 3 = 30; at 2 or more it starts from
  // 20, like rarity 1.
  const int base = pet.Rarity <= PD.WAPPetLevelExpScaling + 1 ? 20 : 15 + 5 * std::clamp(pet.Rarity, 1, 4);
  LargeNumber exp = base * (level + 1.0) * Pow(BD(1.002), level);
  // The steeper factor starts from 1 at level 10,000, so the cost doesn't jump there. Without a
  // reduction each further level multiplies it by 1.008, with one of 0.5 by 1.004.
  if (level > 10'000)
    exp *= Pow(BD(1 + 0.008 * (1 - Steps::ExpeShopPetLevelScalingReduction(PD))), level - 10'000);
  return exp;
}

LargeNumber PetMain::ExpRequiredRank(int rank) {
  LargeNumber exp = (rank + 20.0) * Pow(BD(1.005), rank);
  if (rank > 300) exp *= Pow(BD(1.02), rank - 300);
  return exp;
}

void PetMain::GainExp(double seconds, int round) {
  int levels = 0;
  for (const int32_t ID : PD.EquipedPetID) {
    if (ID < 1) continue;
    PetData& pet = PD.PetsCollection[ID];
    // Rank 50 doubles the gain, and being on an expedition halves it, so a pet with both gains at
    // the plain rate.
    pet.LevelExpBD +=
        seconds * PD.PetLevelExpBonusesBD * (1 + 0.02 * pet.Rank) * (pet.InExpedition > 0 ? 0.5 : 1);
    levels += Algorithm::DoApproxLevelUp(pet.Level, pet.LevelExpBD, pet.LevelExpRequiredBD,
                                         [&](int level) { return ExpRequired(pet, level); });
  }
  if (levels <= 0) return;
  PD.CurrentTotalPetLevel += levels;
  PD.HighestTotalPetLevel = std::max(PD.HighestTotalPetLevel, PD.CurrentTotalPetLevel);
  if (round % 10 != 0) return;
  // Once in the next frame, however many seconds this one holds.
  CancelInvoke(&PetMain::RenewBonuses);
  Invoke(&PetMain::RenewBonuses, 0);
}

void PetMain::GainRankExp(LargeNumber exp, int team) {
  for (const int32_t ID : PD.ExpeditionTeam[team].ExpeditionTeamID) {
    if (ID < 1) continue;
    PetData& pet = PD.PetsCollection[ID];
    // Each pet of the team gets the full amount; it isn't divided among them.
    pet.RankExpBD += exp;
    PD.HighestTotalPetRank +=
        Algorithm::DoApproxLevelUp(pet.Rank, pet.RankExpBD, pet.RankExpRequiredBD, ExpRequiredRank);
  }
}

// What the farmer gets

void PetMain::RenewBonuses() {
  GM.RecomputeNow();
}

LargeNumber PetMain::TeamBonus(Pet::Team team, int bonus) const {
  LargeNumber total;
  for (const int32_t ID : team) {
    if (ID < 1) continue;
    const PetData& pet = PD.PetsCollection[ID];
    const auto found = std::ranges::find(pet.BonusList, bonus, &PetDataBonus::ID);
    if (found != pet.BonusList.end()) total += GetDisplayPetBonus(pet, *found);
  }
  return total;
}

LargeNumber PetMain::GetDisplayPetBonus(const PetData& pet, const PetDataBonus& bonus) {
  const SlowGrowth* slow = SlowGrowthOf(bonus.ID);
  // At level 0 the power is 1 and the bonus 0, whatever the rank. A gain of 0.01 at level 100 and
  // rank 10 gives about (2.705 - 1) * 1.2 = 2.05.
  if (!slow) return (Pow(BD(1 + bonus.Gain), pet.Level) - 1) * (1 + 0.02 * pet.Rank);
  if (pet.Level <= 1) return 0;
  // Promotion works here through the exponent, as Gain isn't used for these bonuses. For
  // HEALTHYPOTATO at level 50, with no rank or promotion, byLevel is 24 + 1 = 25 and byRank is 1,
  // so the result is 1.25 * 1.01 - 1 = 0.2625.
  const LargeNumber byLevel = Pow(slow->levelStart + Pow(BD(slow->levelBase), StepsBeyond(pet.Level, 1.1)),
                                  1 + 0.005 * pet.promotion);
  const LargeNumber byRank = Pow(BD(slow->rankBase), StepsBeyond(pet.Rank, slow->rankStep));
  return (1 + slow->levelWeight * byLevel) * (1 + slow->rankWeight * byRank) - 1;
}

bool PetMain::GrowsSlowly(int bonus) {
  return SlowGrowthOf(bonus);
}
