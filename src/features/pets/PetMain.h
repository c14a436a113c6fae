#pragma once

#include <map>

#include "Manager.h"
#include "PetCatalogue.h"

class PetScreen;
Q_MOC_INCLUDE("PetScreen.h")

// Pets: how they are caught and grow, and what they give to the farmer and to expeditions.
class PetMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(PetScreen* Screen MEMBER Screen CONSTANT)

 public:
  explicit PetMain(GameManager& gm);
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

  // Capture (PetCapture.cpp)
  void TryToCapture(int kills);
  void TryToCaptureSpecialPet(int kills);
  void TryToCaptureDungeon(int team, const std::vector<int32_t>& pets, int hours);
  // A new pet is owned from now on, an owned one is promoted.
  void PetCaptured(int ID);
  // What its odds and its guarantee are multiplied by, for who fights on this floor.
  double OddsFactor(const PetData& pet, int floor) const;
  int PortalPosition(int ID) const;  // -1 for who isn't caught there
  int AreaOf(const PetData& pet) const;
  // Where it is found again after a transcendence.
  int FloorToUnlock(const PetData& pet) const;
  int StageToUnlock(const PetData& pet) const;
  int RoomToUnlock(const PetData& pet) const;

  SHOWN(EventActive, bool)
  // The pet whose capture is being celebrated; 0 if none.
  SHOWN(Captured, int)
  Q_INVOKABLE void CloseCaptureNotif() { captured = 0; }

  // Promotion (PetCapture.cpp)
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

  // What pets are worth on an expedition (PetTeams.cpp): `GetSynergyBonus(ExpeditionLoadout(2))`.
  Pet::Team ExpeditionTeam(int team) const { return PD.ExpeditionTeam[team].ExpeditionTeamID; }
  Pet::Team ExpeditionLoadout(int loadout) const { return PD.PetsExpeditionLoadout[loadout].IDs; }
  float GetSynergyBonus(Pet::Team team) const;
  double GetPetGainBonus(int bonus, Pet::Team team) const;
  double GetLoadoutExpeditionDamageDouble(int loadout) const;
  double GetExpeditionDamageDoubleRestart(int team) const;
  // An hour's damage, with all that multiplies it.
  LargeNumber GetLoadoutExpeditionDamage(int loadout) const;

 private:
  void RenewBonuses();
  void TeamChanged();
  bool Roll(double odds, int kills);
  bool FoundAgain(const PetData& pet) const;
  void Promote(PetData& pet);
  void UniquePetCapturedNotif(int ID);

  int captured = 0;
};
