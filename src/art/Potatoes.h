#pragma once

#include <QStringList>

#include "Drawing.h"

// The potatoes are numbered through, 41 to a world: ten for each tier (0 to 3, ever more dangerous), then its
// boss. World 1 has 1 to 41, world 9 ends with 369.
constexpr int PotatoKind(int world, int tier, int place) {
  return 41 * (world - 1) + 10 * tier + place + 1;
}
constexpr int PotatoBoss(int world) {
  return 41 * world;
}

constexpr int portalPotatoes = 10;

// Pictures of potatoes. They walk to the left and stand on y = 236 of a box of 256 x 256.
//   "41"                 the kind with this number
//   "portal-3"           the one that comes out of the portal's scenery 3 (0 to 9)
//   "41+fast+poison"     with the marks of its special kinds: fast, strong, shield, poison, slow, stun, crit,
//   evade "41/peel-2"          a bit of its peel (1 to 3) or of its inside (4), to fly about; it fills the
//   box
Drawing DrawPotato(const QString& id);
QStringList PotatoIds();
