#pragma once

#include <QString>
#include <optional>

#include "LargeNumber.h"

// What a player has typed or pasted, without blanks and what nobody sees, in plain characters: "１２\u200b 3"
// is "123".
QString Tidy(const QString& typed);

// "12.5" or "1.25e400", without the game's endings; nothing for a text that is no number.
std::optional<LargeNumber> ParseLargeNumber(QStringView text);
// The number that he means, written as the game or as his country does: "2.5K", "1.234,5". Nothing for a text
// that is no number.
std::optional<LargeNumber> ReadNumber(const QString& typed);
// The same where only whole numbers make sense: there "1.000" is a thousand.
std::optional<LargeNumber> ReadWholeNumber(const QString& typed);
