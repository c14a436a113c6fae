#pragma once

#include <concepts>

#include "PlayerData.h"

// Walk(record, visit) calls visit(name, field) for every saved field, in the order of the save file.
#define RECORD(name)                                       \
  template <class Record, class Visit>                     \
  requires std::same_as<std::remove_const_t<Record>, name> \
  void Walk(Record& record, Visit&& visit) {
#define FIELD(name, type, ...) visit(#name, record.name);
#define UNSAVED(name, type, ...)
#define END }
#define COMPILED_ONCE(name)
#include "Player.fields"
#undef RECORD
#undef FIELD
#undef UNSAVED
#undef END
#undef COMPILED_ONCE
