#pragma once

#include <QByteArray>
#include <optional>

#include "PlayerData.h"

// The record as JSON, one key a field in the record's order, and back.
QByteArray ToText(const PlayerData& record);

// Fields that the text doesn't know keep their start values, keys that the record doesn't know are skipped.
// Nothing if the text is broken, or holds far more than any game does.
std::optional<PlayerData> FromText(const QByteArray& text);
