#pragma once

#include <QPointF>
#include <QStringList>

#include "SceneryWorlds.h"

// The worlds behind the fight. An area's picture comes whole ("12") or in the three layers that the
// battlefield moves a little against each other: "12-back", the bare "12-ground" and the low "12-front".
// "1000" to "1009" lie behind the portal, "map-2" is the garden map of world 2, "title" the picture for the
// loading moment.
Drawing DrawScenery(const QString& id);
QStringList SceneryIds();

// The places that expeditions lead to, "1" to "30".
Drawing DrawPlace(const QString& id);
QStringList PlaceIds();

// What stands on an area's ground, from the back forward.
QList<Thing> ThingsOf(int area);
// One thing alone in an area's light, cut to its `ThingBox`: "12/mill", "12/mill:sails?far=0.5". `gem=1` to 4
// is the colour of the dragon's crystal.
Drawing DrawThing(const QString& id);
QStringList ThingIds();
// The room that a part takes around its foot.
QRectF ThingBox(const QString& part);

// Where a world's place (1 to 9) lies on its map of 1280 x 720.
QPointF AreaSpot(int world, int place);
