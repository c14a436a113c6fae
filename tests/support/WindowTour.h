#pragma once

#include "Playtest.h"

// Puts blanks in the place of the drawings, which take long to paint.
void PaintNoDrawings(Playtest& play);
// Composes the item's drawing, if it shows one; false if the game has none of that name.
bool PictureExists(const QQuickItem* item);

// Opens the window, turns to each of its tabs and closes it. `look` is told the name of each place.
void VisitEveryTab(Playtest& play, const QString& window, const std::function<void(const QString&)>& look);
