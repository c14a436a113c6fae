/*
 * Composes growing plants and contagions from shared svg parts. A plant's id is its number, from
 * 1, and its stage, from 0 to 3; a contagion's id is a number from 1. Both draw functions check
 * the id against their list before they index a table.
 */
#include "Crops.h"

namespace {

// "7-2" is plants[6] at stage 2, an unripe pumpkin.
const char* const plants[] = {"potato",    "carrot",  "tomato", "corn", "eggplant",
                              "sunflower", "pumpkin", "grapes", "tree"};
enum Stage { Sprout, Young, Unripe, Ripe };

const char* const bodies[] = {"knobs", "slime", "burr", "toadstool"};
const char* const faces[] = {"grumpy", "cyclops", "sly"};
const char* const skins[] = {"#a4c64e", "#f2b544", "#6db3c6", "#d9604f", "#a985cf", "#ee8fae",
                             "#ee8434", "#4fa39a", "#c9975a", "#aab2ba", "#d05f9b", "#7482d6"};

// All sprouts look alike, so a marker shows what this one will be.
const char* const onMarker = "translate(17 43) scale(0.3)";

// Around the point where a plant leaves the ground.
QString Scaled(double size) {
  // The foot at (64, 116) stays in place while the rest shrinks towards it: at 0.5 the point (64,
  // 16) moves to (64, 66).
  return QString("translate(64 116) scale(%1) translate(-64 -116)").arg(size);
}

}  // namespace

Drawing DrawPlant(const QString& id) {
  if (!PlantIds().contains(id)) return Drawing();

  Drawing drawing({128, 128});
  const QString part = QString("plant/") + plants[id.section('-', 0, 0).toInt() - 1];
  switch (id.section('-', 1).toInt()) {
    case Sprout:
      return drawing.Add("plant/marker")
          .Add(part, {}, onMarker)
          .Add(part + "-fruit", {}, onMarker)
          .Add("plant/sprout", {}, "translate(12 0)");
    case Young:
      return drawing.Add(part, {}, Scaled(0.62));
    case Unripe:
      // The fruit gets its own colour here and is scaled a little smaller than its plant.
      return drawing.Add(part, {}, Scaled(0.82)).Add(part + "-fruit", {{"fruit", "#c2d67a"}}, Scaled(0.76));
    // Only Ripe gets here, since other stages were turned away above.
    default:
      return drawing.Add(part).Add(part + "-fruit");
  }
}

QStringList PlantIds() {
  QStringList ids;
  for (size_t plant = 1; plant <= std::size(plants); ++plant)
    for (int stage = Sprout; stage <= Ripe; ++stage) ids << QString("%1-%2").arg(plant).arg(stage);
  return ids;
}

Drawing DrawContagion(const QString& id) {
  Drawing drawing({96, 96});
  const qsizetype index = ContagionIds().indexOf(id);
  if (index < 0) return drawing;
  // With 4 bodies and 3 faces the pairs repeat after 12, so the 12 skins each get a different
  // pair. "6" has index 5: slime, sly and #ee8fae.
  return drawing
      .Add(QString("contagion/") + bodies[index % std::size(bodies)], Shaded({{"skin", skins[index]}}))
      .Add(QString("contagion/") + faces[index % std::size(faces)]);
}

QStringList ContagionIds() {
  QStringList ids;
  for (size_t contagion = 1; contagion <= std::size(skins); ++contagion) ids << QString::number(contagion);
  return ids;
}
