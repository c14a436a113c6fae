#pragma once

#include <QStringList>

#include "Drawing.h"

// "3-0" to "3-3": the third plant from sprout to ripe.
Drawing DrawPlant(const QString& id);
QStringList PlantIds();

// The twelve contagions, from "1".
Drawing DrawContagion(const QString& id);
QStringList ContagionIds();
