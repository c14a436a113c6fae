/*
 * Prepares the pet state of a new game: some fields are kept from the old one, others get starting
 * values, and outside the league the event pets already owned are opened again.
 */
#include "NewGameScript.h"
#include "PetMain.h"

void NewGameScript::Pets() {
  Keep(&PlayerData::Anniversary1Pet, &PlayerData::Anniversary2Pet, &PlayerData::PetAnimationSetting,
       &PlayerData::dropdownPositions, &PlayerData::FirstTimePetArrow);
  PD.SlotGround = 1;
  PD.PotatoSkinCap = 1e8;
  GM.PETM->CreatePet();
  GM.PETM->Promotion.CheckAndAddFreePromotionLevel();

  // A league game stops here, without starting tokens or event pets.
  if (League()) {
    PD.FirstTimePetArrow = 1;
    return;
  }
  PD.PetTokenCurrent = PD.SoulPetToken + (PD.CouponReward[24] > 0);
  // The pets of past events can't be found again.
  for (const size_t pet : {Pet::firstAnniversary, Pet::league, Pet::secondAnniversary})
    if (pet < old->PetsCollection.size() && Pet::Owned(old->PetsCollection[pet]))
      SetOpen(PD.PetsCollection[pet]);
}
