/*
 * Composes portraits of the classes and subclasses by adding a dressed farmer to a scene. Tables
 * hold the scene or its colours next to the farmer's look, and DrawFarmer does the dressing. Ids
 * count from 1 and rows from 0, so a lookup first checks the id against its list and then
 * subtracts 1.
 */
#include "ClassPictures.h"

#include "Farmer.h"

namespace {

struct Sitting {
  const char* scene;
  FarmerLook look;
};

// The row order is the class number: "3" reads sittings[2], the hoer. Pieces of clothing that a
// row leaves out keep FarmerLook's defaults.
const Sitting sittings[] = {
    {"class/ruzoza", {.job = 1, .weapon = 90}},
    {"class/smasher", {.job = 2, .weapon = 6, .hat = 11, .gloves = 6, .chest = 11, .shoes = 11}},
    {"class/hoer", {.job = 3, .weapon = 87, .hat = 87, .gloves = 4, .chest = 4, .shoes = 4}},
    {"class/harvester", {.job = 4, .weapon = 88, .hat = 78, .chest = 88, .shoes = 2}},
    {"class/rancher", {.job = 5, .weapon = 21, .hat = 21, .gloves = 21, .chest = 2, .shoes = 21}},
    {"class/freeloader", {.job = 6, .weapon = 5, .hat = 45, .chest = 45, .shoes = 45}},
};

const struct {
  const char *night, *glow;
  FarmerLook look;
} subclasses[] = {
    {"#1f5a4c", "#8fe0a8", {.job = 1, .weapon = 7, .hat = 8, .gloves = 7, .chest = 7, .shoes = 2}},
    {"#6b2338", "#f7a05a", {.job = 2, .weapon = 31, .hat = 6, .gloves = 32, .chest = 24, .shoes = 32}},
    {"#45345f", "#f2cf73", {.job = 3, .weapon = 13, .hat = 13, .gloves = 13, .chest = 13, .shoes = 13}},
    {"#1d2350", "#9fc3f2", {.job = 4, .weapon = 58, .hat = 58, .gloves = 62, .chest = 42, .shoes = 58}},
    {"#7a3560", "#f9b58f", {.job = 5, .weapon = 19, .hat = 20, .gloves = 20, .chest = 21, .shoes = 20}},
    {"#20495f", "#7fd8d8", {.job = 6, .weapon = 41, .hat = 5, .gloves = 5, .chest = 5, .shoes = 5}},
};

}  // namespace

Drawing DrawClass(const QString& id) {
  Drawing drawing({320, 320});
  // Without this check "0" or "7" would read outside the table.
  if (!ClassIds().contains(id)) return drawing;
  const Sitting& sitting = sittings[id.toInt() - 1];
  return drawing.Add(sitting.scene).Add(DrawFarmer(sitting.look));
}

QStringList ClassIds() {
  return {"1", "2", "3", "4", "5", "6"};
}

Drawing DrawSubclass(const QString& id) {
  if (!SubclassIds().contains(id)) return Drawing();
  // Looks at the last character only, so "4" and "tree-4" share row 3 and its colours. This holds
  // while the numbers have a single digit.
  const auto& subclass = subclasses[id.right(1).toInt() - 1];
  const Palette colours = Shaded({{"night", subclass.night}, {"glow", subclass.glow}});
  // The tree is a wide background without a farmer, so it leaves before the portrait is put
  // together.
  if (id.startsWith("tree-")) return Drawing({800, 480}).Add("subclass/tree", colours);
  return Drawing({320, 320})
      .Add("subclass/scene", colours)
      .Add("portal/emblem-" + id, {}, "translate(214 22) scale(0.9)")
      .Add(DrawFarmer(subclass.look));
}

QStringList SubclassIds() {
  QStringList ids;
  // Derived from ClassIds, so subclasses needs a row for each class.
  for (const QString& number : ClassIds()) ids << number << "tree-" + number;
  return ids;
}
