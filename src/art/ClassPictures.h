#pragma once

#include <QStringList>

#include "Drawing.h"

// A class, "1" to "6", dressed for its trade and in its own corner of the world.
Drawing DrawClass(const QString& id);
QStringList ClassIds();

// The same for their subclasses, in the portal's night; "tree-1" to "tree-6" lie behind their talents.
Drawing DrawSubclass(const QString& id);
QStringList SubclassIds();
