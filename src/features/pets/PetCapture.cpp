/*
 * Decides when pets are caught, by kills, by event kills or by expedition hours, and records the
 * result. The three TryToCapture methods combine a random chance with a count that guarantees the
 * first capture, and hand successes to PetCaptured. That opens a new pet or promotes an owned one,
 * then queues a notice, which the interface reads and closes from the front. Pets locked by a
 * transcendence first have to pass FoundAgain.
 */
#include "PetCapture.h"

#include "Achievements.h"
#include "AudioManager.h"
#include "ExpeditionMain.h"
#include "PetMain.h"

namespace {

constexpr int floorsAPet = 50;

}  // namespace

PetCapture::PetCapture(PetMain& pets, GameManager& gm) : Shown(&pets), PETM(pets), GM(gm), PD(gm.PD) {}

// Where a pet is found

int PetCapture::PortalPosition(int ID) const {
  const std::vector<int32_t>& pets = PETM.worldPetCaptureDictionary.at(Pet::portal);
  const auto found = std::ranges::find(pets, ID);
  return found == pets.end() ? -1 : int(found - pets.begin());
}

// The league catches its pets one world earlier.
int PetCapture::AreaOf(const PetData& pet) const {
  return pet.areaToCapture - (InLeague(PD) ? 9 : 0);
}

// Deeper portal floors lower the factor, and with it both the odds and the guarantee. With the
// portal active, the pet at position 2 on floor 210 gets (210 - 100) / 50 = 2 steps, so the
// bonuses are divided by 2. Three steps are the limit, a division by 2.5. Pets from elsewhere have
// no steps.
double PetCapture::OddsFactor(const PetData& pet, int floor) const {
  const int position = PD.portalActive ? PortalPosition(pet.ID) : -1;
  const int steps = position < 0 ? 0 : std::clamp((floor - floorsAPet * position) / floorsAPet, 0, 3);
  return PD.PetCaptureChanceBonuses / (1 + 0.5 * steps);
}

int PetCapture::FloorToUnlock(const PetData& pet) const {
  return floorsAPet * PortalPosition(pet.ID) + 1;
}

int PetCapture::StageToUnlock(const PetData& pet) const {
  return Pet::AchievementWorld(pet.ID) ? 100 : 50;
}

int PetCapture::RoomToUnlock(const PetData& pet) const {
  const auto place = PETM.expeditionPetCaptureDictionary.find(pet.CaptureDungeon);
  // With 0 any room reached is enough.
  if (place == PETM.expeditionPetCaptureDictionary.end()) return 0;
  constexpr int fewRooms[] = {16, 17, 18, 23, 29};
  const int position = int(std::ranges::find(place->second, pet.ID) - place->second.begin());
  // The third pet in the list needs room 12 in one of the dungeons above, and room 30 in the
  // others.
  return (std::ranges::count(fewRooms, pet.CaptureDungeon) ? 4 : 10) * (position + 1);
}

bool PetCapture::FoundAgain(const PetData& pet) const {
  if (pet.areaToCapture == Pet::portal) return PD.currentFloor >= FloorToUnlock(pet);
  if (pet.areaToCapture != 0) {
    // Achievement pets need exactly stage 100; for others any stage from 50 on will do, in the
    // same area.
    const bool exactly = Pet::AchievementWorld(pet.ID);
    return PD.CurrentArea == AreaOf(pet) &&
           (exactly ? PD.CurrentStage == StageToUnlock(pet) : PD.CurrentStage >= StageToUnlock(pet));
  }
  // The cast turns a negative dungeon number into a huge one, so it fails the bounds check too.
  return size_t(pet.CaptureDungeon) < PD.ExpeditionsCollection.size() &&
         PD.ExpeditionsCollection[pet.CaptureDungeon].Room >= RoomToUnlock(pet);
}

// Capture

// One roll stands for all the kills.
bool PetCapture::Roll(double odds, int kills) {
  // Higher odds make a capture rarer. With odds of 100, one kill compares 1.0 with a draw from 0
  // to 100, and ten kills compare 9.55.
  return 0.95 * kills + 0.05 > float(GM.Dice.Range(0.0, double(float(odds))));
}

void PetCapture::TryToCapture(int kills) {
  if (PD.GameVersion < 2600) return;
  for (const int32_t ID : PD.PetToCapture) {
    // The first 0 ends the list.
    if (ID == 0) return;
    PetData& pet = PD.PetsCollection[ID];
    if (Pet::Available(pet) && PETM.Promotion.AtMaximum(pet)) continue;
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
      // The count helps unowned pets alone. A pity of 1000 with a factor of 0.5 guarantees the
      // capture at 500 kills.
      caught |= pet.CaptureCurrent >= pet.CapturePity * factor;
    }
    if (caught) PetCaptured(ID);
  }
}

// At most one pet is caught in a call, and the second anniversary's has the first try. Odds and
// guarantee are used without OddsFactor.
void PetCapture::TryToCaptureSpecialPet(int kills) {
  if (PD.GameVersion < 6300 || PD.BestArea < 20 || !GM.isEventActive()) return;
  for (const auto& [ID, caughtOnce] : {std::pair(Pet::secondAnniversary, &PD.Anniversary2Pet),
                                       std::pair(Pet::firstAnniversary, &PD.Anniversary1Pet)}) {
    PetData& pet = PD.PetsCollection[ID];
    if (Pet::Owned(pet) && PETM.Promotion.AtMaximum(pet)) continue;
    if (!Pet::Owned(pet)) pet.CaptureCurrent += kills;
    const bool lucky = Roll(pet.CaptureChance, kills);
    // The guarantee is for the first capture: its count stands still from then on.
    if (!lucky && (Pet::Owned(pet) || pet.CaptureCurrent < pet.CapturePity)) continue;
    PetCaptured(ID);
    *caughtOnce = 1;
    return;
  }
}

void PetCapture::TryToCaptureDungeon(int team, const std::vector<int32_t>& pets, int hours) {
  const auto& thresholds = PD.ExpeditionTeam[team].CaptureRandom;
  for (size_t place = 0; place < std::min(pets.size(), thresholds.size()); ++place) {
    PetData& pet = PD.PetsCollection[pets[place]];
    if (Pet::Available(pet) && PETM.Promotion.AtMaximum(pet)) continue;
    // The thresholds were stored with the team beforehand, one for each place in the list. A
    // threshold of 5 fails after 5 hours and succeeds after 6.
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

void PetCapture::PetCaptured(int ID) {
  PetData& pet = PD.PetsCollection[ID];
  if (Pet::Owned(pet)) {
    // A refused promotion gives no notice either.
    if (!PETM.Promotion.TakesPromotion(pet)) return;
    PetPromotion::Promote(pet);
  } else {
    SetOpen(pet);
    GM.ACM->PetCaptured();
    // FirstAir makes sure that the extra air slot is given once.
    if (PD.FirstAir == 0 && pet.Type == Pet::Air) {
      PD.FirstAir = 1;
      PD.SlotAir += 1;
    }
  }
  UniquePetCapturedNotif(ID);
}

void PetCapture::UniquePetCapturedNotif(int ID) {
  // A pet already waiting in the queue isn't added again, but the sound still plays.
  if (std::ranges::count(captured, ID) == 0) captured.push_back(ID);
  GM.ADM->PlaySound("UniqueAchievement");
}

int PetCapture::Captured() const {
  return captured.empty() ? 0 : captured.front();
}
void PetCapture::CloseCaptureNotif() {
  if (!captured.empty()) captured.erase(captured.begin());
}

bool PetCapture::EventActive() const {
  return GM.isEventActive();
}
