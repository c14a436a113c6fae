#pragma once

#include "PlayerData.h"

// The nine worlds have nine areas each: area 10 is 2-1. Each can be played on four difficulties.
constexpr int lastArea = 81;
constexpr int areasOfWorld = 9;

struct Difficulty {
  const char* text;
  const char* icon;
  int stages;
  std::array<int32_t, 180> PlayerData::*progress;  // by area: the best stage reached
  std::array<int32_t, 180> PlayerData::*clear;     // by area: 1 once the last stage was beaten
};

// From Easy, which is 1 in the record, to Eternal, which is 4.
inline constexpr Difficulty difficulties[] = {
    {"BattleMap.Easy", "icon/easy", 100, &PlayerData::AreaEasyProgress, &PlayerData::AreaEasyClear},
    {"BattleMap.Medium", "icon/medium", 200, &PlayerData::AreaMediumProgress, &PlayerData::AreaMediumClear},
    {"BattleMap.Hard", "icon/hard", 300, &PlayerData::AreaHardProgress, &PlayerData::AreaHardClear},
    {"BattleMap.Eternal", "icon/eternal", 400, &PlayerData::AreaEndlessProgress,
     &PlayerData::AreaEndlessClear},
};

// Eternal is like the difficulty that its best stage in the area has left behind: 0 for Easy, up to 3.
inline int EternalTier(const PlayerData& PD, int area) {
  if (area < 0 || area >= std::ssize(PD.AreaEndlessProgress)) return 0;  // the portal
  const int progress = PD.AreaEndlessProgress[area];
  return (progress >= 125) + (progress >= 225) + (progress >= 325);
}
// The same for any difficulty.
inline int TierOf(const PlayerData& PD, int difficulty, int area) {
  return difficulty < 4 ? difficulty - 1 : EternalTier(PD, area);
}

inline int BestStage(const PlayerData& PD, int area) {
  int best = 0;
  for (const Difficulty& difficulty : difficulties) best = std::max(best, (PD.*difficulty.progress)[area]);
  return best;
}

constexpr int WorldOf(int area) {
  return (area - 1) / areasOfWorld + 1;
}

// Ascensions keep whole worlds through every reset: the first area that they don't.
inline int FirstAreaLost(int ascensions) {
  int area = 1;
  for (const int keepsWorld : {3, 5, 7, 9, 15}) area += ascensions >= keepsWorld ? areasOfWorld : 0;
  return area;
}

// "2-8", and with a stage "2-8-50".
inline QString AreaName(int area, int stage = 0) {
  const QString name = QStringLiteral("%1-%2").arg(WorldOf(area)).arg((area - 1) % areasOfWorld + 1);
  return stage == 0 ? name : name + '-' + QString::number(stage);
}
