#pragma once

// What can be found in an area, 1 to 81.

// The power of a bonus, before the difficulty and the player's own bonuses.
double AreaRating(int area);
int AreaLook(int area);
// The bonuses that an item can roll, less the ones that the player has outgrown or not yet reached.
std::vector<int32_t> BonusPool(int area, int ascensions);
// The one that every item of a boss's area has besides, or none.
int SpecialBonus(int area);
int MostBonuses(int area, int ascensions);
