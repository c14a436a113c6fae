#pragma once

#include <QPointF>

#include "Drawing.h"

// Something that stands in the scenery, by its foot. `far` 0 is beside the path and 1 at the horizon: what is
// farther away is smaller, higher up and paler.
struct Thing {
  const char* part;
  double x;
  double far = 0;
  double size = 1;
};

struct World {
  QList<const char*> sky;    // from the back forward
  QList<const char*> hills;  // from the horizon forward
  const char* ground;
  const char* landmark;  // where the world's last place is: seen from afar, nearer from place to place
  QPointF landmarkFoot;
  QList<const char*> edge;    // what grows at the lower edge
  QList<const char*> growth;  // and on the map, between the places
  Palette colours;            // what differs from the home garden
};

extern const Palette homeColours;
extern const World sceneryWorlds[10];         // the tenth lies behind the dimensional portal
extern const Palette portalLights[10];        // it looks different every time one has come far
extern const QList<Thing> sceneryPlaces[82];  // by area, from 0; the last is the portal's
