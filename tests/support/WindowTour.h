#pragma once

#include "Playtest.h"

class Shop;

// Whether the item is made from this QML file: "Tab".
bool IsA(const QQuickItem* item, const QByteArray& type);

// Puts blanks in the place of the drawings, which take long to paint.
void PaintNoDrawings(Playtest& play);
// Composes the item's drawing, if it shows one; false if the game has none of that name.
bool PictureExists(const QQuickItem* item);

// The shop of tiles whose counter is in sight, if there is one.
Shop* ShopInSight(const Playtest& play);

// Opens the window, turns to each of its tabs and its shops' pages, and closes it. `look` is told the name of
// each place. False if the window doesn't open, or doesn't stay open.
bool VisitEveryTab(Playtest& play, const QString& window, const std::function<void(const QString&)>& look);
