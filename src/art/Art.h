#pragma once

#include <QImage>
#include <QStringList>

#include <functional>

#include "Drawing.h"

// A family of pictures: `image://art/potato/41` is what DrawPotato("41") puts together.
struct ArtFamily {
  QString name;
  std::function<Drawing(const QString& id)> draw;  // an empty drawing for an id that doesn't exist
  std::function<QStringList()> ids;                // all there are, for the contact sheets and tests
};

const QList<ArtFamily>& ArtFamilies();

Drawing DrawArt(const QString& path);

// The picture at this path ("potato/41"). Small ones are kept while there is room.
QImage PaintArt(const QString& path, QSize pixels);
