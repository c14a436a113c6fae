#pragma once

#include <QStringList>

#include "Drawing.h"

// The carts that stand behind the farmer, "0" to "15", in the same box as he.
Drawing DrawCart(const QString& id);
QStringList CartIds();

QString CartPart(int cart);  // "cart/ship"; the first cart for a number that doesn't exist
