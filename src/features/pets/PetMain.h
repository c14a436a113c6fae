#pragma once

#include <map>

#include "Manager.h"

// Pets and what they give. Not built yet: time passes without effect.
class PetMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void GainExp(double /*seconds*/, int /*round*/) {}
  LargeNumber GetPetBonus(int /*bonusID*/) const { return 0; }
  int GetActiveCombo(int /*combo*/) const { return 0; }
  void CheckAndAddFreePromotionLevel() {}
  void TryToCapture(int /*kills*/) {}
  void TryToCaptureSpecialPet(int /*kills*/) {}

  // Pets by the area where they can be caught; 1000 is the portal.
  std::map<int, std::vector<int32_t>> worldPetCaptureDictionary;
};
