#pragma once

#include <map>

#include "GameManager.h"

// Every bonus and combat value by its name, as it was last computed.
std::map<QString, LargeNumber> StoredBonuses(const GameManager& GM);
