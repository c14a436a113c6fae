#pragma once

#include "PlayerData.h"

// Whether this is the league's game, which has a slot and some rules of its own.
inline bool InLeague(const PlayerData& PD) {
  return PD.GameMode != 0;
}
