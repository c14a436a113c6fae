#include "Achievements.h"
#include "AudioManager.h"
#include "ExpeditionMain.h"
#include "IsOpen.h"
#include "League.h"
#include "PetMain.h"
#include "PortalShop.h"

namespace {

constexpr int floorsAPet = 50;
constexpr int basePromotions = 10;
constexpr int promotionUpgrade = 3 * PortalShop::PetPromotionMax;  // its first tier in the record
constexpr double specialPrice = 2'000'000;

}  // namespace

// Where a pet is found

int PetMain::PortalPosition(int ID) const {
  const std::vector<int32_t>& pets = worldPetCaptureDictionary.at(Pet::portal);
  const auto found = std::ranges::find(pets, ID);
  return found == pets.end() ? -1 : int(found - pets.begin());
}

// The league catches its pets one world earlier.
int PetMain::AreaOf(const PetData& pet) const {
  return pet.areaToCapture - (InLeague(PD) ? 9 : 0);
}

double PetMain::OddsFactor(const PetData& pet, int floor) const {
  const int position = PD.portalActive ? PortalPosition(pet.ID) : -1;
  const int steps = position < 0 ? 0 : std::clamp((floor - floorsAPet * position) / floorsAPet, 0, 3);
  return PD.PetCaptureChanceBonuses / (1 + 0.5 * steps);
}

int PetMain::FloorToUnlock(const PetData& pet) const {
  return floorsAPet * PortalPosition(pet.ID) + 1;
}

int PetMain::StageToUnlock(const PetData& pet) const {
  return Pet::AchievementWorld(pet.ID) ? 100 : 50;
}

int PetMain::RoomToUnlock(const PetData& pet) const {
  const auto place = expeditionPetCaptureDictionary.find(pet.CaptureDungeon);
  if (place == expeditionPetCaptureDictionary.end()) return 0;
  constexpr int fewRooms[] = {16, 17, 18, 23, 29};
  const int position = int(std::ranges::find(place->second, pet.ID) - place->second.begin());
  return (std::ranges::count(fewRooms, pet.CaptureDungeon) ? 4 : 10) * (position + 1);
}

bool PetMain::FoundAgain(const PetData& pet) const {
  if (pet.areaToCapture == Pet::portal) return PD.currentFloor >= FloorToUnlock(pet);
  if (pet.areaToCapture != 0) {
    const bool exactly = Pet::AchievementWorld(pet.ID);
    return PD.CurrentArea == AreaOf(pet) &&
           (exactly ? PD.CurrentStage == StageToUnlock(pet) : PD.CurrentStage >= StageToUnlock(pet));
  }
  return size_t(pet.CaptureDungeon) < PD.ExpeditionsCollection.size() &&
         PD.ExpeditionsCollection[pet.CaptureDungeon].Room >= RoomToUnlock(pet);
}

// Capture

// One roll stands for all the kills.
bool PetMain::Roll(double odds, int kills) {
  return 0.95 * kills + 0.05 > float(GM.Dice.Range(0.0, double(float(odds))));
}

void PetMain::TryToCapture(int kills) {
  if (PD.GameVersion < 2600) return;
  for (const int32_t ID : PD.PetToCapture) {
    if (ID == 0) return;
    PetData& pet = PD.PetsCollection[ID];
    if (Pet::Available(pet) && AtMaximum(pet)) continue;
    if (!InLeague(PD) && Pet::AchievementWorld(ID) && !Pet::Owned(pet)) continue;
    if (pet.NGLocked) {
      if (!FoundAgain(pet)) return;
      pet.NGLocked = false;
      PetCaptured(ID);
      return;
    }
    const double factor = OddsFactor(pet, PD.currentFloor);
    bool caught = Roll(pet.CaptureChance * factor, kills);
    if (!Pet::Owned(pet)) {
      pet.CaptureCurrent += kills;
      caught |= pet.CaptureCurrent >= pet.CapturePity * factor;
    }
    if (caught) PetCaptured(ID);
  }
}

void PetMain::TryToCaptureSpecialPet(int kills) {
  if (PD.GameVersion < 6300 || PD.BestArea < 20 || !GM.isEventActive()) return;
  for (const auto& [ID, caughtOnce] : {std::pair(Pet::secondAnniversary, &PD.Anniversary2Pet),
                                       std::pair(Pet::firstAnniversary, &PD.Anniversary1Pet)}) {
    PetData& pet = PD.PetsCollection[ID];
    if (Pet::Owned(pet) && AtMaximum(pet)) continue;
    if (!Pet::Owned(pet)) pet.CaptureCurrent += kills;
    const bool lucky = Roll(pet.CaptureChance, kills);
    // The guarantee is for the first capture: its count stands still from then on.
    if (!lucky && (Pet::Owned(pet) || pet.CaptureCurrent < pet.CapturePity)) continue;
    PetCaptured(ID);
    *caughtOnce = 1;
    return;
  }
}

void PetMain::TryToCaptureDungeon(int team, const std::vector<int32_t>& pets, int hours) {
  const auto& thresholds = PD.ExpeditionTeam[team].CaptureRandom;
  for (size_t place = 0; place < std::min(pets.size(), thresholds.size()); ++place) {
    PetData& pet = PD.PetsCollection[pets[place]];
    if (Pet::Available(pet) && AtMaximum(pet)) continue;
    const bool lucky = thresholds[place] < hours;
    if (!Pet::Owned(pet)) {
      pet.CaptureCurrent += hours;
      if (lucky || pet.CaptureCurrent >= pet.CapturePity * PD.PetCaptureChanceBonuses) PetCaptured(pet.ID);
      continue;
    }
    if (pet.NGLocked && FoundAgain(pet)) {
      pet.NGLocked = false;
      PetCaptured(pet.ID);
    }
    if (lucky) {
      PetCaptured(pet.ID);
      GM.EXPM->ExpeditionRandom(team, int(place));
    }
  }
}

void PetMain::PetCaptured(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  if (Pet::Owned(pet)) {
    if (!TakesPromotion(pet)) return;
    Promote(pet);
  } else {
    SetOpen(pet);
    GM.ACM->PetCaptured();
    if (PD.FirstAir == 0 && pet.Type == Pet::Air) {
      PD.FirstAir = 1;
      PD.SlotAir += 1;
    }
  }
  UniquePetCapturedNotif(ID);
}

void PetMain::UniquePetCapturedNotif(int ID) {
  captured = ID;
  GM.ADM->PlaySound("UniqueAchievement");
}

bool PetMain::EventActive() const {
  return GM.isEventActive();
}

int PetMain::Captured() const {
  return captured;
}

// Promotion

int PetMain::maxPromotion() const {
  return basePromotions + ToInt(GM.POSH->boniList[PortalShop::PetPromotionMax]);
}

void PetMain::AddPrestigeBoni(PetData& pet) {
  const double factor = 1 + 0.01 * pet.promotion;
  for (PetDataBonus& bonus : pet.BonusList) {
    bonus.Gain = bonus.gainBase * factor;
    bonus.Power = bonus.powerBase * factor;
  }
}

void PetMain::Promote(PetData& pet) {
  pet.promotion += 1;
  AddPrestigeBoni(pet);
}

// A pet that isn't owned can be bought once the hunt for it has begun.
bool PetMain::TakesToken(const PetData& pet) const {
  return Pet::Owned(pet) ? TakesPromotion(pet) : pet.CaptureCurrent > 0 && !Pet::IsSpecial(pet.ID);
}

bool PetMain::BuyWithToken(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  if (PD.PetTokenCurrent < 1 || !TakesToken(pet)) return false;
  PD.PetTokenCurrent -= 1;
  if (Pet::Owned(pet)) {
    Promote(pet);
    pet.usedTokensForPrestige += 1;
  } else {
    PetCaptured(ID);
  }
  RenewBonuses();
  return true;
}

double PetMain::PromotionPrice(const PetData& pet) const {
  if (Pet::IsSpecial(pet.ID)) return specialPrice;
  const double odds = pet.CaptureChance * OddsFactor(pet, PD.maxFloor);
  return pet.areaToCapture == Pet::portal ? odds : Max(Ceiling(odds), 1);
}

bool PetMain::BuyPromotion(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  double& stock = pet.CaptureDungeon >= 1 ? PD.SpaceCandy : PD.PotatoSkin;
  const double price = PromotionPrice(pet);
  if (!TakesPromotion(pet) || !(stock >= price)) return false;
  stock -= price;
  Promote(pet);
  RenewBonuses();
  return true;
}

// Neither the cap nor the gift rescales a pet's bonuses: they follow at its next promotion.
void PetMain::CheckAndAddFreePromotionLevel() {
  const std::vector<int32_t>& bought = PD.portalShopLevels;
  const int cap = basePromotions + (std::ssize(bought) > promotionUpgrade ? bought[promotionUpgrade] : 0);
  bool capped = false;
  int total = 0;
  for (PetData& pet : PD.PetsCollection) {
    capped |= pet.promotion > cap;
    pet.promotion = std::min(pet.promotion, cap);
    total += pet.promotion;
    // One for each world beyond the third.
    if (pet.promotion == 0 && pet.areaToCapture >= 28 && pet.areaToCapture <= 81)
      pet.promotion = (pet.areaToCapture - 19) / 9;
  }
  if (capped) PD.TotalPetPromotion = total;
}
