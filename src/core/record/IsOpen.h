#pragma once

#include "PlayerData.h"

// A save calls it `Locked`, yet 1 means that a pet, loadout, expedition, miner, deal, plant, plot, contagion
// or assembly line is open. Only a building's means what it says, and an item's protects it from being
// scrapped.
bool IsOpen(const auto& record) {
  return record.Locked >= 1;
}
void SetOpen(auto& record, bool open = true) {
  record.Locked = open;
}
inline bool IsOpen(const TownData& building) {
  return building.Locked == 0;
}
inline void SetOpen(TownData& building, bool open = true) {
  building.Locked = !open;
}
inline bool ShutForGood(const PlantData& plant) {
  return plant.Locked < 0;
}
bool IsOpen(const ItemData&) = delete;
void SetOpen(ItemData&, bool = true) = delete;
