#pragma once

#include <QPointF>
#include <QStringList>

#include "Drawing.h"

// The worlds behind the fight. An area's picture comes whole ("12") or in the three layers that the
// battlefield moves a little against each other: "12-back", "12-ground" and the low "12-front". "1000" to
// "1009" lie behind the portal, "map-2" is the garden map of world 2, "title" the picture for the loading
// moment.
Drawing DrawScenery(const QString& id);
QStringList SceneryIds();

// The places that expeditions lead to, "1" to "30".
Drawing DrawPlace(const QString& id);
QStringList PlaceIds();

// Where a world's place (1 to 9) lies on its map of 1280 x 720.
QPointF AreaSpot(int world, int place);
