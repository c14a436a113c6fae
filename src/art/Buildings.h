#pragma once

#include <QStringList>

#include "Drawing.h"

// "7-2" is the town's building 7 at stage 2. From stage 0 to 4 it grows, and gains a garden, a wing, a tower
// and flags.
Drawing DrawBuilding(const QString& id);
QStringList BuildingIds();
