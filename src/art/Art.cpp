/*
 * Turns a path such as "potato/41" into a drawing and paints it at a given size. The part before
 * the first slash picks a family and the rest is the id its draw function gets. Families are
 * composed in code or made from a resource folder of svg files, and their list is built once, on
 * first use. PaintArt puts a cache in front, guarded by a mutex because several threads may paint.
 */
#include "Art.h"

#include <QCache>
#include <QDir>
#include <QMutex>
#include <QRegularExpression>
#include <QSet>

#include "Buildings.h"
#include "CardFaces.h"
#include "Carts.h"
#include "ClassPictures.h"
#include "Crops.h"
#include "Farmer.h"
#include "Gear.h"
#include "Pets.h"
#include "Potatoes.h"
#include "Scenery.h"
#include "Treasures.h"

namespace {

// A folder of whole pictures: "icon/skull" is art/icon/skull.svg, as large as its own viewBox.
ArtFamily Folder(const QString& name) {
  // Listed once, when the family is made; the files themselves are opened at each draw.
  const QStringList ids = QDir(":/art/" + name).entryList({"*.svg"}).replaceInStrings(".svg", "");
  const auto draw = [=](const QString& id) {
    QFile file(":/art/" + name + '/' + id + ".svg");
    if (!file.open(QIODevice::ReadOnly)) return Drawing();
    static const QRegularExpression viewBox(R"re(viewBox="0 0 (\S+) (\S+)")re");
    // The viewBox has to start at 0 0 and lie within the first 256 bytes. "0 0 96 48" gives a
    // drawing of 96 by 48; without a match both sizes would be 0.
    const auto box = viewBox.match(QString::fromUtf8(file.read(256)));
    return Drawing({box.captured(1).toDouble(), box.captured(2).toDouble()}).Add(name + '/' + id);
  };
  return {name, draw, [=] { return ids; }};
}

QList<ArtFamily> AllFamilies() {
  // A family that is composed from parts has a file with these two functions, and a row here.
  QList<ArtFamily> families = {
      {"potato", DrawPotato, PotatoIds},                             //
      {"farmer", qOverload<const QString&>(DrawFarmer), FarmerIds},  //
      {"treasure", DrawTreasure, TreasureIds},                       //
      {"gear", DrawGear, GearIds},                                   //
      {"class", DrawClass, ClassIds},                                //
      {"subclass", DrawSubclass, SubclassIds},                       //
      {"cart", DrawCart, CartIds},                                   //
      {"pet", DrawPet, PetIds},                                      //
      {"plant", DrawPlant, PlantIds},                                //
      {"contagion", DrawContagion, ContagionIds},                    //
      {"place", DrawPlace, PlaceIds},                                //
      {"card", DrawCard, CardIds},                                   //
      {"town", DrawBuilding, BuildingIds},                           //
      {"thing", DrawThing, ThingIds},                                //
      {"scenery", DrawScenery, SceneryIds},                          //
  };
  for (const QString& name : QDir(":/art").entryList(QDir::Dirs)) {
    const auto composed = [&](const ArtFamily& family) { return family.name == name; };
    // Rows above win, so a folder of parts that shares a family's name isn't offered as whole
    // pictures.
    if (std::none_of(families.begin(), families.end(), composed)) families << Folder(name);
  }
  return families;
}

}  // namespace

const QList<ArtFamily>& ArtFamilies() {
  static const QList<ArtFamily> families = AllFamilies();
  return families;
}

Drawing DrawArt(const QString& path) {
  const QString name = path.section('/', 0, 0);
  for (const ArtFamily& family : ArtFamilies())
    if (family.name == name) return family.draw(path.section('/', 1));
  return Drawing();
}

QImage PaintArt(const QString& path, QSize pixels) {
  constexpr int budget = 16 * 1024;  // KB
  constexpr int largest = 1024;      // a landscape is sooner painted again than worth its room
  static QMutex mutex;
  static QCache<QString, QImage> painted(budget);
  static QSet<QString> missing;

  const QString key = QString("%1@%2x%3").arg(path).arg(pixels.width()).arg(pixels.height());
  {
    const QMutexLocker lock(&mutex);
    // Copied while the lock is held, since a later insert may delete the cached image.
    if (const QImage* known = painted.object(key)) return *known;
  }
  // Painted without the lock, so threads don't wait for each other. Two may paint the same key;
  // the later insert then replaces an equal image.
  const Drawing drawing = DrawArt(path);
  const QImage image = drawing.Paint(pixels);
  const QMutexLocker lock(&mutex);
  // Kept by path, not by key, so a missing picture is reported once and not again for each size.
  if (drawing.IsEmpty() && !missing.contains(path)) {
    missing.insert(path);
    qWarning("There is no picture %s", qUtf8Printable(path));
  }
  // The cost in KB. At 4 bytes a pixel, 256 by 256 costs 256, so 64 of them fill the budget; 512
  // by 512 comes to 1024 and isn't kept.
  const int size = image.sizeInBytes() / 1024;
  if (size < largest) painted.insert(key, new QImage(image), qMax(1, size));
  return image;
}
