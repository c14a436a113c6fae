#pragma once

#include "Cells.h"
#include "Item.h"

// What the player reads of items.

QString RarityName(int tier);
QString TierName(int tier);  // "(T3) Rare"
QString GetStatName(int kind);
QString ItemName(const ItemData& item);  // "Rare Strong Training Weapon"
// The name with the tier, and with the rating that the ascension holds the item down to.
QString ItemTitle(const ItemData& item, const PlayerData& PD);

// As the description gives it: while items are compared, perhaps without their enhancing.
LargeNumber ShownRating(const ItemData& item, bool compared, const PlayerData& PD);
// These give a line for each value. Its remark is the difference, with tags.
QList<FactRow> GetItemDescription(const ItemData& item, const ItemData* compareTo, const PlayerData& PD);
QList<FactRow> EnhancingPreview(const ItemData& item, double levels, const PlayerData& PD);
QList<FactRow> TotalsDescription(BonusValues totals, const PlayerData& PD);
