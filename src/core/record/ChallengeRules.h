#pragma once

#include <optional>

#include "PlayerData.h"

// What the challenge that runs makes of the game's rules. Codes 1 to 10 have a goal; 101 to 104 are labor
// begone on the four difficulties, and 105 to 110 the paths of the six classes.
namespace Challenge {

// clang-format off
enum Code { Adventurer = 1, ToughSkins, Greedy, NoBones, Bullseye, Neo, Wormless, NoTalent, PoorNakedOne,
            LastStand };
// clang-format on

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
inline bool Runs(const PlayerData& PD, Code code) {
  return PD.CurrentChallenge == code;
}
inline bool InLabor(const PlayerData& PD) {
  return LaborDifficulty(PD.CurrentChallenge) != 0;
}

inline bool EquipmentCounts(const PlayerData& PD) {
  return !Runs(PD, Adventurer) && !Runs(PD, PoorNakedOne);
}
inline bool PotatoesPaid(const PlayerData& PD) {
  return !Runs(PD, Greedy) && !Runs(PD, PoorNakedOne) && !InLabor(PD);
}
inline bool WhackOffersPotatoes(const PlayerData& PD) {
  return !Runs(PD, Greedy);
}
inline bool ClassExpPaid(const PlayerData& PD) {
  return !InLabor(PD);
}
inline bool SkullsPaid(const PlayerData& PD) {
  return !InLabor(PD);
}
// The perks that change the potatoes are sold in any case.
inline bool FarmerPerksSold(const PlayerData& PD) {
  return !Runs(PD, NoBones) && !Runs(PD, LastStand);
}
// The perks that weaken the potatoes come to outlast a life, but the later challenges put them aside.
inline bool PotatoPerksStay(const PlayerData& PD) {
  return PD.Challenge7Done >= 1 || InLeague(PD);
}
inline bool PerksPutAside(const PlayerData& PD) {
  return PD.CurrentChallenge >= NoTalent && PotatoPerksStay(PD);
}
inline bool OnlyCritsHurt(const PlayerData& PD) {
  return Runs(PD, Bullseye);
}
inline bool StrikesOnlyAfterEvade(const PlayerData& PD) {
  return Runs(PD, Neo);
}
inline bool WormBreedingOpen(const PlayerData& PD) {
  return !Runs(PD, Wormless);
}
inline bool ConfectionsGrow(const PlayerData& PD) {
  return WormBreedingOpen(PD) && !InLabor(PD);
}
inline bool TalentsOpen(const PlayerData& PD) {
  return !Runs(PD, NoTalent);
}
// Then they grow in any life, and it would be in vain to walk one.
inline bool PathsWalkThemselves(const PlayerData& PD) {
  return PD.AscensionCount > 2 || InLeague(PD);
}
inline bool FarmerWeakened(const PlayerData& PD) {
  return PathClass(PD.CurrentChallenge) != 0;
}
inline bool DifficultyOffered(const PlayerData& PD, int difficulty) {
  const int only = LaborDifficulty(PD.CurrentChallenge);
  return only == 0 || only == 4 || only == difficulty;
}

// The powers to which the potatoes' health and damage are raised.
struct Hardening {
  double health, damage;
};
inline std::optional<Hardening> PotatoesHardened(const PlayerData& PD) {
  if (Runs(PD, ToughSkins)) return {{1.25, 1.425}};
  if (Runs(PD, Bullseye) || Runs(PD, Neo)) return {{1.4, 1.7}};
  if (Runs(PD, Wormless) || Runs(PD, NoTalent)) return {{1.8, 2.3}};
  return {};
}
// Factors that grow with the ascensions: the later ones find the challenge as hard as the first ones did.
struct Scaling {
  double health, damage, since, slope, growth;
};
inline std::optional<Scaling> PotatoesScaled(const PlayerData& PD) {
  if (Runs(PD, PoorNakedOne)) return {{1.8e8, 2e15, 2.5, 0.8, 1.14}};
  if (Runs(PD, LastStand)) return {{5.8e9, 7.5e16, 2, 1.2, 1.12}};
  return {};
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
