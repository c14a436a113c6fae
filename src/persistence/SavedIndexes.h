#pragma once

#include "PlayerData.h"

// Makes every stored number that the game uses as a place in a table point to one that exists.
void CheckIndexes(PlayerData& record);
