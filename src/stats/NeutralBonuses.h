#pragma once

#include "PlayerData.h"

// What all bonuses together multiply is set to where it does nothing. The recompute that follows reads some
// of these before it writes them, and leaves those of an evolved currency alone.
void NeutralBonuses(PlayerData& PD);
// Only those that an ascension takes.
void NeutralBonusesOfAscension(PlayerData& PD);
