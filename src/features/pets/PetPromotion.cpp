/*
 * Raises a pet's promotion by token or by currency and rescales its bonuses to match. Both
 * purchases check first, then pay, then change the pet, and finish by having the bonuses
 * recomputed; a refusal returns false and changes nothing. Promote itself checks neither cap nor
 * price.
 */
#include "PetPromotion.h"

#include "Areas.h"
#include "PetMain.h"
#include "PortalShop.h"

namespace {

constexpr int basePromotions = 10;
constexpr int promotionUpgrade = 3 * PortalShop::PetPromotionMax;  // its first tier in the record
constexpr double specialPrice = 2'000'000;

}  // namespace

PetPromotion::PetPromotion(PetMain& pets, GameManager& gm) : PETM(pets), GM(gm), PD(gm.PD) {}

int PetPromotion::maxPromotion() const {
  return basePromotions + ToInt(GM.POSH->boniList[PortalShop::PetPromotionMax]);
}

void PetPromotion::AddPrestigeBoni(PetData& pet) {
  const double factor = 1 + 0.01 * pet.promotion;
  for (PetDataBonus& bonus : pet.BonusList) {
    // The base values are scaled, so repeated calls don't compound: ten promotions give 1.1 times
    // the base.
    bonus.Gain = bonus.gainBase * factor;
    bonus.Power = bonus.powerBase * factor;
  }
}

void PetPromotion::Promote(PetData& pet) {
  pet.promotion += 1;
  AddPrestigeBoni(pet);
}

// A pet that isn't owned can be bought once the hunt for it has begun.
bool PetPromotion::TakesToken(const PetData& pet) const {
  return Pet::Owned(pet) ? TakesPromotion(pet) : pet.CaptureCurrent > 0 && !Pet::IsSpecial(pet.ID);
}

bool PetPromotion::BuyWithToken(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  if (PD.PetTokenCurrent < 1 || !TakesToken(pet)) return false;
  PD.PetTokenCurrent -= 1;
  if (Pet::Owned(pet)) {
    Promote(pet);
    pet.usedTokensForPrestige += 1;
  } else {
    PETM.Capture->PetCaptured(ID);
  }
  PETM.RenewBonuses();
  return true;
}

double PetPromotion::PromotionPrice(const PetData& pet) const {
  if (Pet::IsSpecial(pet.ID)) return specialPrice;
  const double odds = pet.CaptureChance * PETM.Capture->OddsFactor(pet, PD.maxFloor);
  // Outside the portal the price is rounded up to at least 1: 2.4 becomes 3 and 0.3 becomes 1. In
  // the portal it stays a fraction.
  return pet.areaToCapture == Pet::portal ? odds : Max(Ceiling(odds), 1);
}

bool PetPromotion::BuyPromotion(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  double& stock = pet.CaptureDungeon >= 1 ? PD.SpaceCandy : PD.PotatoSkin;
  const double price = PromotionPrice(pet);
  if (!TakesPromotion(pet) || !(stock >= price)) return false;
  stock -= price;
  Promote(pet);
  PETM.RenewBonuses();
  return true;
}

// Neither the cap nor the gift rescales a pet's bonuses: they follow at its next promotion.
void PetPromotion::CheckAndAddFreePromotionLevel() {
  const std::vector<int32_t>& bought = PD.portalShopLevels;
  // A record too short for this upgrade counts as none bought, which leaves a cap of 10.
  const int cap = basePromotions + (std::ssize(bought) > promotionUpgrade ? bought[promotionUpgrade] : 0);
  bool capped = false;
  int total = 0;
  // The gift goes to pets still at 0, so another run adds nothing. The integer division gives 1
  // for areas 28 to 36 and 2 for area 37.
  for (PetData& pet : PD.PetsCollection) {
    capped |= pet.promotion > cap;
    pet.promotion = std::min(pet.promotion, cap);
    total += pet.promotion;
    // One for each world beyond the third.
    if (pet.promotion == 0 && pet.areaToCapture >= 28 && pet.areaToCapture <= lastArea)
      pet.promotion = (pet.areaToCapture - 19) / 9;
  }
  if (capped) PD.TotalPetPromotion = total;
}
