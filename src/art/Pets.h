#pragma once

#include <QStringList>

#include "Drawing.h"

// Pictures of pets. They look to the right, and those that walk stand on y = 236 of a box of 256 x 256.
//
//   "41"      the pet with this number
//   "56-2"    the dragon in the colour of a crystal: 1 red, 2 blue, 3 yellow, 4 green
//   "41/3"    a frame of its movement (0 to petFrames - 1), without the light that shines round the rarest
//   "41/shadow"  only its outline, filled
Drawing DrawPet(const QString& id);
QStringList PetIds();

constexpr int petFrames = 6;
