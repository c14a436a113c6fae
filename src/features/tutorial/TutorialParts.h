#pragma once

#include <span>
#include <vector>

#include "GameManager.h"
#include "ShowUnlock.h"

struct TutorialStep {
  std::vector<const char*> texts;
  const char* window = nullptr;  // a hint: it waits until this one opens
  const char* aim = nullptr;     // the objectName of what the words are about; of "a|b", the first in sight
  bool handsOn = false;          // the words ask for something that is done while they stand
  // What is said instead, once it is done.
  const char* (*fulfilled)(const PlayerData& PD) = [](const PlayerData&) -> const char* { return nullptr; };
  void (*reached)(GameManager& GM) = [](GameManager&) {};
};

struct TutorialLesson {
  int32_t PlayerData::*done;
  std::vector<TutorialStep> steps;
  // What its hint needs, besides a quiet moment.
  bool (*ready)(const GameManager& GM) = [](const GameManager&) { return true; };
  ShowUnlock::Feature within = ShowUnlock::Always;  // what it is about, if that opens later than its window
  // Turns the open window to the page that it is about.
  void (*shows)(GameManager& GM) = [](GameManager&) {};
};

namespace TutorialParts {

// clang-format off
enum Part {
  None, Welcome, Upgrades, Skulls, Talents, Map, Worms, Reincarnation, Whack, Quests, Challenges, Cows,
  Coupon, Pets, Expeditions, Cards, Farming, Outposts, Portal, SubclassTalents, Count = SubclassTalents,
};
// clang-format on

const TutorialLesson& Numbered(int part);
inline bool Done(const PlayerData& PD, Part part) {
  return PD.*Numbered(part).done > 0;
}
std::span<const TutorialStep> EventPages();
const TutorialStep& EvolutionHint();

}  // namespace TutorialParts
