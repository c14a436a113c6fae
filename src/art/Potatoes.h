#pragma once

#include <QStringList>

#include "Drawing.h"

// Pictures of potatoes. They walk to the left and stand on y = 236 of a box of 256 x 256.
//
//   "41"              the kind with this number. They are numbered through, 41 to a world: ten for each tier,
//                     ever more dangerous, then its boss
//   "portal-3"        the one that comes out of the portal's scenery 3 (0 to 9)
//   "41+fast+poison"  marked as special: fast, strong, shield, poison, slow, stun, crit, evade
//   "41/peel-2"       a bit of its peel (1 to 3) or of its inside (4), to fly about; it fills the box
Drawing DrawPotato(const QString& id);
QStringList PotatoIds();
