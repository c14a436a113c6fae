#pragma once

#include "PetCatalogue.h"

class GameManager;
class PetMain;

// Each promotion adds a hundredth to a pet's bonuses. It comes with a further capture, or is bought.
class PetPromotion {
 public:
  PetPromotion(PetMain& pets, GameManager& gm);

  int maxPromotion() const;
  bool AtMaximum(const PetData& pet) const { return pet.promotion >= maxPromotion(); }
  bool TakesToken(const PetData& pet) const;
  bool TakesPromotion(const PetData& pet) const { return Pet::Available(pet) && !AtMaximum(pet); }
  // In space candy for the pets of expeditions, in potato skin for all others.
  double PromotionPrice(const PetData& pet) const;
  bool BuyWithToken(int ID);
  bool BuyPromotion(int ID);
  void CheckAndAddFreePromotionLevel();
  static void AddPrestigeBoni(PetData& pet);
  static void Promote(PetData& pet);

 private:
  PetMain& PETM;
  GameManager& GM;
  PlayerData& PD;
};
