#include "Art.h"

#include <QCache>
#include <QMutex>
#include <QSet>

#include "Carts.h"
#include "Farmer.h"
#include "Gear.h"
#include "Icons.h"
#include "Potatoes.h"
#include "Scenery.h"

// To add a family, write its file with the two functions and add its row.
const QList<ArtFamily>& ArtFamilies() {
  static const QList<ArtFamily> families = {
      {"potato", DrawPotato, PotatoIds}, {"farmer", DrawFarmer, FarmerIds},
      {"gear", DrawGear, GearIds},       {"cart", DrawCart, CartIds},
      {"icon", DrawIcon, IconIds},       {"scenery", DrawScenery, SceneryIds},
  };
  return families;
}

namespace {

Drawing Draw(const QString& path) {
  const QString name = path.section('/', 0, 0);
  for (const ArtFamily& family : ArtFamilies())
    if (family.name == name) return family.draw(path.section('/', 1));
  return Drawing();
}

}  // namespace

QImage PaintArt(const QString& path, QSize pixels) {
  constexpr int budget = 16 * 1024;  // KB
  constexpr int largest = 1024;      // a landscape is sooner painted again than worth its room
  static QMutex mutex;
  static QCache<QString, QImage> painted(budget);
  static QSet<QString> missing;

  const QString key = QString("%1@%2x%3").arg(path).arg(pixels.width()).arg(pixels.height());
  {
    const QMutexLocker lock(&mutex);
    if (const QImage* known = painted.object(key)) return *known;
  }
  const Drawing drawing = Draw(path);
  const QImage image = drawing.Paint(pixels);
  const QMutexLocker lock(&mutex);
  if (drawing.IsEmpty() && !missing.contains(path)) {
    missing.insert(path);
    qWarning("There is no picture %s", qUtf8Printable(path));
  }
  const int size = image.sizeInBytes() / 1024;
  if (size < largest) painted.insert(key, new QImage(image), qMax(1, size));
  return image;
}
