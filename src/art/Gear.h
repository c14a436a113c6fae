#pragma once

#include <QStringList>

#include "Drawing.h"

// The farmer's things as the inventory shows them: "weapon-12", "hat-12", "shield-12", "gloves-12",
// "chest-12", "shoes-12", by look.
Drawing DrawGear(const QString& id);
QStringList GearIds();
// The picture of an item of a type, 0 weapon to 5 shoes; none if the look has no such piece.
QString GearPicture(int type, int look);
