#pragma once

#include <span>

#include "PlayerData.h"

// What expeditions there are, and how strong their rooms are. An expedition's number is its place in
// `ExpeditionsCollection`; 0 is none.
namespace Expedition {

constexpr int count = 31, teams = 11, longestHours = 24;
// Their numbers, by what their rooms raise.
// clang-format off
enum Number {
  AttackHP = 1, ClassExp, Milk, WhackScore, ItemRating, WormQty, Skulls, Fermenting, PetLevelExp,
  ReincarnationExp, ConfectionExp, Calcium, Residue, CardExp, CardPower, HealthyPotatoes,
  GrasshopperDamage, Protein, MiningExp, PetRankExp, MiningPower, ReincarnationPoints, Fries,
  OutpostLevels, SubclassExp, SweetPotatoes, Minerals, SeedChunks, SkullPowder, Renown,
};
// clang-format on
enum State : int32_t { AtHome, Running, Waiting };

struct Place {
  int ID;
  LargeNumber baseHP;
  double growth;
  double bonusPower;
  std::array<int32_t, 3> resources;
  std::array<int32_t, 3> cards;
  const char* icon;  // of its bonus
  // It opens at this room of the place before it in the chain, or with this many ascensions.
  int room = 0;
  int ascensions = 0;
};
// In the order in which they open.
std::span<const Place> Chain();

// The full health of a room; `scaling` is 1 until upgrades tame the growth.
LargeNumber CalculateHP(const ExpeditionData& expedition, int room, double scaling);

// Potatoes and skulls give way to sweet potatoes and skull powder.
int32_t EvolvedResource(int32_t resource, int ascensions);
int32_t EvolvedCard(int32_t card, int ascensions);

inline bool Out(const ExpeditionTeamData& team) {
  return team.InExpedition > AtHome;
}
inline double TimeRemaining(const ExpeditionTeamData& team) {
  return std::max(team.ExpeditionLenght - team.TimePassed, 0.0);
}
inline double RewardTime(const ExpeditionTeamData& team) {
  return std::min(team.TimePassed, team.ExpeditionLenght) + 1;
}
inline bool Finished(const ExpeditionTeamData& team) {
  return Out(team) && TimeRemaining(team) <= 0;
}

// What a collected run has brought.
struct Report {
  struct Find {
    int32_t ID;
    LargeNumber amount;
  };
  int expedition = 0;
  int firstRoom = 0, lastRoom = 0;
  std::vector<Find> resources = {};
  LargeNumber reincarnationPoints = {};
  double tokens = 0;
  std::vector<Find> cards = {};
};

}  // namespace Expedition
