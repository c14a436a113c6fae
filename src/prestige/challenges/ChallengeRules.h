#pragma once

#include "League.h"
#include "PlayerData.h"

// What the challenge that runs makes of the game's rules. Codes 1 to 10 have a goal; 101 to 104 are labor
// begone on the four difficulties, and 105 to 110 the paths of the six classes.
namespace Challenge {

// Of a code: 1 to 4 for labor begone, 1 to 6 for a path, and 0 for any other.
constexpr int LaborDifficulty(int code) {
  return code >= 101 && code <= 104 ? code - 100 : 0;
}
constexpr int PathClass(int code) {
  return code >= 105 && code <= 110 ? code - 104 : 0;
}

inline bool Running(const PlayerData& PD) {
  return PD.CurrentChallenge != 0;
}
inline bool InLabor(const PlayerData& PD) {
  return LaborDifficulty(PD.CurrentChallenge) != 0;
}

inline bool EquipmentCounts(const PlayerData& PD) {
  return PD.CurrentChallenge != 1 && PD.CurrentChallenge != 9;
}
inline bool PotatoesPaid(const PlayerData& PD) {
  return PD.CurrentChallenge != 3 && PD.CurrentChallenge != 9 && !InLabor(PD);
}
inline bool WhackOffersPotatoes(const PlayerData& PD) {
  return PD.CurrentChallenge != 3;
}
inline bool ClassExpPaid(const PlayerData& PD) {
  return !InLabor(PD);
}
inline bool SkullsPaid(const PlayerData& PD) {
  return !InLabor(PD);
}
// The perks that change the potatoes are sold in any case.
inline bool FarmerPerksSold(const PlayerData& PD) {
  return PD.CurrentChallenge != 4 && PD.CurrentChallenge != 10;
}
// Whether the perks that weaken the potatoes, which outlast a life by then, are put aside for the run.
inline bool PerksPutAside(const PlayerData& PD) {
  return PD.CurrentChallenge >= 8 && (PD.Challenge7Done >= 1 || InLeague(PD));
}
inline bool OnlyCritsHurt(const PlayerData& PD) {
  return PD.CurrentChallenge == 5;
}
inline bool StrikesOnlyAfterEvade(const PlayerData& PD) {
  return PD.CurrentChallenge == 6;
}
inline bool WormBreedingOpen(const PlayerData& PD) {
  return PD.CurrentChallenge != 7;
}
inline bool ConfectionsGrow(const PlayerData& PD) {
  return WormBreedingOpen(PD) && !InLabor(PD);
}
inline bool TalentsOpen(const PlayerData& PD) {
  return PD.CurrentChallenge != 8;
}
inline bool FarmerWeakened(const PlayerData& PD) {
  return PathClass(PD.CurrentChallenge) != 0;
}
inline bool DifficultyOffered(const PlayerData& PD, int difficulty) {
  const int only = LaborDifficulty(PD.CurrentChallenge);
  return only == 0 || only == 4 || only == difficulty;
}

// From Easy to Eternal: how far labor begone has come.
inline constexpr int32_t PlayerData::*laborAreas[] = {
    &PlayerData::ChallengeStartingArea, &PlayerData::ChallengeMediumArea, &PlayerData::ChallengeHardArea,
    &PlayerData::ChallengeEternalArea};

// Where a life begins on a difficulty (1 to 4). What was reached on a harder one counts, too.
inline int StartArea(const PlayerData& PD, int difficulty) {
  int area = 1;
  for (; difficulty <= 4; ++difficulty) area = std::max(area, PD.*laborAreas[difficulty - 1]);
  return area;
}

}  // namespace Challenge
