#pragma once

#include "PetCatalogue.h"
#include "Shown.h"

class GameManager;
class PetMain;

// Where pets are found, and how they are caught.
class PetCapture : public Shown {
  Q_OBJECT
  MADE_BY_GAME

 public:
  PetCapture(PetMain& pets, GameManager& gm);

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
  // The pet whose capture is being celebrated; 0 if none. Closing its notice shows the next.
  SHOWN(Captured, int)
  SHOWN_MEMBER(StillToTell, int, int(captured.size()) - 1)
  Q_INVOKABLE void CloseCaptureNotif();
  void ForgetCaptured() { captured.clear(); }

 private:
  bool Roll(double odds, int kills);
  bool FoundAgain(const PetData& pet) const;
  void UniquePetCapturedNotif(int ID);

  PetMain& PETM;
  GameManager& GM;
  PlayerData& PD;
  std::vector<int32_t> captured;
};
