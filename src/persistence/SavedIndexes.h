#pragma once

#include <functional>

#include "PlayerData.h"

// Makes every stored number that the game uses as a place in a table point to one that exists.
void CheckIndexes(PlayerData& record);

// The bag's items, those that are worn, and the one on the anvil.
void ForEachItem(PlayerData& record, const std::function<void(ItemData&)>& visit);
// The lists of subclass talents, in the order in which points were spent.
std::vector<std::vector<int32_t>*> SubclassTalentOrders(PlayerData& record);
