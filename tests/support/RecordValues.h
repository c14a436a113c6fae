#pragma once

#include <functional>
#include <variant>

#include "PlayerData.h"

// One value somewhere in the record.
using RecordValue = std::variant<bool*, int32_t*, float*, double*, LargeNumber*, QString*>;

// Calls `visit` for every saved value to any depth, with its path: "PetsCollection[3].Level".
void ForEachValue(PlayerData& PD, const std::function<void(std::string_view path, RecordValue value)>& visit);

// Sets what the path names; "Node[*]" is every entry. Throws if there is no such field.
void SetField(PlayerData& PD, const QString& path, const QString& text);
// What the path names, as lines "path = value".
QString FieldText(PlayerData& PD, const QString& path);

// Nothing for a text.
std::optional<LargeNumber> NumberOf(RecordValue value);
void SetNumber(RecordValue value, LargeNumber number);
