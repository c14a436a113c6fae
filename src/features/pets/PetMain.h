#pragma once

#include <map>

#include "Manager.h"
#include "PetCapture.h"
#include "PetCatalogue.h"
#include "PetPromotion.h"

class PetScreen;
Q_MOC_INCLUDE("PetScreen.h")

// Pets: how they grow, and what the farmer's team gives him.
class PetMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(PetCapture* Capture MEMBER Capture CONSTANT)
  Q_PROPERTY(PetScreen* Screen MEMBER Screen CONSTANT)

 public:
  explicit PetMain(GameManager& gm);
  PetCapture* Capture;
  PetPromotion Promotion;
  PetScreen* Screen;

  void Start() override { Prepare(); }
  void Prepare() override;

  // Adds the pets, combos and loadouts that the record lacks; what it holds stays as it is.
  void CreatePet();
  // Lists the record's pets by where they are caught.
  void PopulateDictionaryNew();
  std::map<int, std::vector<int32_t>> worldPetCaptureDictionary;  // by area, and the portal
  std::map<int, std::vector<int32_t>> expeditionPetCaptureDictionary;

  QString Name(int ID) const;
  QString Picture(int ID) const;  // "pet/41"

  // What the resets do to pets. A transcendence takes them away, and later gives back those of the areas
  // reached.
  void Ascend();
  void Transcend();
  void UnlockPetsOfReachedAreas();

  // Growth. Of a long absence's rounds only every tenth renews the bonuses.
  void GainExp(double seconds, int round);
  void GainRankExp(LargeNumber exp, int team);
  LargeNumber ExpRequired(const PetData& pet, int level) const;
  static LargeNumber ExpRequiredRank(int rank);

  // What the farmer gets: a share to add to 1.
  LargeNumber GetPetBonus(int bonus) const { return TeamBonus(PD.EquipedPetID, bonus); }
  LargeNumber TeamBonus(Pet::Team team, int bonus) const;
  static LargeNumber GetDisplayPetBonus(const PetData& pet, const PetDataBonus& bonus);
  static bool GrowsSlowly(int bonus);
  void RenewBonuses();

  // The farmer's team and loadouts (PetTeams.cpp)
  bool SlotOpen(int slot) const;
  // Whether the pet may go there: it isn't in the team yet, and in a farmer's team the slot is of its kind.
  bool Fits(int ID, Pet::Team team, int slot, bool forExpeditions = false) const;
  bool EquipPet(int ID, int slot);
  void RemovePet(int slot);
  void EquipLoadout(int loadout);
  // Judges which combos these pets make; who looks at a loadout discovers its combos too.
  void JudgeCombos(Pet::Team team, int32_t PetSpecialBonus::*active);
  // Pads both lists of loadouts, and opens as many as the shops have sold.
  void CreateLoadoutList();

 private:
  void TeamChanged();
};
