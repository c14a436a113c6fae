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

enum { Welcome = 1, Upgrades, Skulls, Talents, Whack = 8, Cards = 15, Count = 19 };

const TutorialLesson& Numbered(int part);
std::span<const TutorialStep> EventPages();
const TutorialStep& EvolutionHint();

}  // namespace TutorialParts
