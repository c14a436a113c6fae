#pragma once

#include <QString>
#include <array>
#include <cstdint>
#include <vector>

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
