#pragma once

#include "PlayerData.h"

// The figures by which leaderboards rank, from the record's large numbers. The server reads them in the
// saves.
void PrepareLeaderboardValue(PlayerData& PD);
