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

  QPointF Foot() const { return {x, 428 - 50 * far}; }
  double Scale() const { return size * (1 - 0.5 * far); }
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

// Where an expedition leads: one of the worlds in another light, around something good to eat.
struct Journey {
  const char* treat;
  int world;
  const char* things[3];  // on the left, in front, and on the right
  Palette colours = {};
};

extern const Journey sceneryJourneys[30];  // by expedition, from 0
extern const Palette homeColours;
extern const World sceneryWorlds[10];         // the tenth lies behind the dimensional portal
extern const Palette portalLights[10];        // it looks different every time one has come far
extern const QList<Thing> sceneryPlaces[82];  // by area, from 0; the last is the portal's
