#include "ClassPictures.h"

#include "Farmer.h"

namespace {

struct Sitting {
  const char* scene;
  FarmerLook look;
};

const Sitting sittings[] = {
    {"class/ruzoza", {.job = 1, .weapon = 90}},
    {"class/smasher", {.job = 2, .weapon = 6, .hat = 11, .gloves = 6, .chest = 11, .shoes = 11}},
    {"class/hoer", {.job = 3, .weapon = 87, .hat = 87, .gloves = 4, .chest = 4, .shoes = 4}},
    {"class/harvester", {.job = 4, .weapon = 88, .hat = 78, .chest = 88, .shoes = 2}},
    {"class/rancher", {.job = 5, .weapon = 21, .hat = 21, .gloves = 21, .chest = 2, .shoes = 21}},
    {"class/freeloader", {.job = 6, .weapon = 5, .hat = 45, .chest = 45, .shoes = 45}},
};

}  // namespace

Drawing DrawClass(const QString& id) {
  Drawing drawing({320, 320});
  if (!ClassIds().contains(id)) return drawing;
  const Sitting& sitting = sittings[id.toInt() - 1];
  return drawing.Add(sitting.scene).Add(DrawFarmer(sitting.look));
}

QStringList ClassIds() {
  return {"1", "2", "3", "4", "5", "6"};
}
