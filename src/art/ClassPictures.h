#pragma once

#include <QStringList>

#include "Drawing.h"

// A class, "1" to "6", dressed for its trade and in its own corner of the world.
Drawing DrawClass(const QString& id);
QStringList ClassIds();
