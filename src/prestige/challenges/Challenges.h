#pragma once

#include <span>

#include "PlayerData.h"

class GameManager;

// Everything that differs between the challenges stands in their rows; what they change while they run is in
// ChallengeRules.h. The texts of code N are "ChallengeMain.Challenge<N>", from 101 on "ChallengePath<N -
// 100>".
struct ChallengeRow {
  int code;
  const char* icon;
  const char* special;  // the text of its lasting effect
  struct {
    int32_t PlayerData::*flag;
    int area = 0;        // whose stage 50 opens it …
    int ascensions = 0;  // … with so many ascensions
    int givenAt = 0;     // the ascension that opens it in any case
  } unlock;
  void (*feeds)(GameManager&) = [](GameManager&) {};

  // Of the ten with a goal
  struct {
    int32_t PlayerData::*done = nullptr;  // until the next ascension
    int32_t PlayerData::*permaDone = nullptr;
    int talentPoints = 0, reincarnationPoints = 0, worms = 0, souls = 0;
  } prize = {};
  struct Stage {
    int area = 0, stage = 0;
  };
  std::array<Stage, 3> goals = {};  // any of them wins
  int bossFrom = 0;                 // the stage from which a beaten boss wins

  // Of the class paths
  int32_t PlayerData::*level = nullptr;
  int percent = 0;  // a level

  bool Open(const PlayerData& PD) const { return unlock.area != 0 && PD.*unlock.flag >= 1; }
  bool Won(const PlayerData& PD) const { return prize.done && PD.*prize.done > 0; }
};

extern const std::span<const ChallengeRow> challenges;

// Nothing for a code that is none.
const ChallengeRow* FindChallenge(int code);
