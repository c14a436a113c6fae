#pragma once

#include <QStringList>

#include "Drawing.h"

// The cards, by the number of their bonus; "back" is what they all look like from behind.
Drawing DrawCard(const QString& id);
QStringList CardIds();
