#pragma once

#include <QString>
#include <array>
#include <cstdint>
#include <vector>

#include "BonusID.h"
#include "LargeNumber.h"

// The type of a field: arrays are written int32_t[180] in the lists, and are std::array in the record.
template <class T>
struct FieldType {
  using Type = T;
};
template <class T, size_t count>
struct FieldType<T[count]> {
  using Type = std::array<T, count>;
};

// A field's name is its key in the save file, so an odd spelling stays.
// clang-format off
#define RECORD(name) struct name {
#define FIELD(name, type, ...) FieldType<type>::Type name{__VA_ARGS__};
#define UNSAVED FIELD
#define END };
// Making and copying two thousand fields is much code: it stands in PlayerData.cpp, not in every file.
#define COMPILED_ONCE(name) \
  name(); name(const name&); name(name&&); name& operator=(const name&); name& operator=(name&&); ~name();
// clang-format on
#include "Player.fields"
#undef RECORD
#undef FIELD
#undef UNSAVED
#undef END
#undef COMPILED_ONCE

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

// Whether this is the league's game, which has a slot and some rules of its own.
inline bool InLeague(const PlayerData& PD) {
  return PD.GameMode != 0;
}

// With two ascensions a currency evolves, until the next transcendence: kills pay sweet potatoes in place of
// potatoes, and deaths pay skull powder in place of skulls.
namespace Evolution {

constexpr int sweetPotatoesAt = 30, skullPowderAt = 40;

inline bool SweetPotatoes(const PlayerData& PD) {
  return PD.AscensionCount >= sweetPotatoesAt;
}
inline bool SkullPowder(const PlayerData& PD) {
  return PD.AscensionCount >= skullPowderAt;
}
// Whether this bonus raises a currency that is no more.
inline bool Ended(const PlayerData& PD, int bonus) {
  return bonus == SharedBonusID::POTATO ? SweetPotatoes(PD)
                                        : bonus == SharedBonusID::SKULL && SkullPowder(PD);
}

}  // namespace Evolution
