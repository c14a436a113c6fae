/*
 * Composes a town building from svg parts that depend on its number and stage. The id holds both,
 * the row in looks gives the colours and the sign, and BuildingIds derives the list of valid ids
 * from the same table.
 */
#include "Buildings.h"

namespace {

// The order matters: stages are compared with >=, so each keeps what earlier ones added. The last
// name is their count, 5.
enum Stage { Small, Garden, Wing, Tower, Flags, stages };

// The sign shows what a building gives.
const struct {
  // A row's position is the building's number, so inserting one in the middle would renumber those
  // after it.
  const char *wall, *roof, *sign;
  // Where the icon's point (48, 48) lands in the 160 by 160 box, before the building is scaled.
  int signX, signY;
} looks[] = {
    {"#c8593c", "#6b4630", "potato", 80, 84},
    {"#c9c4bb", "#5d566b", "skull", 80, 86},
    {"#fff4dc", "#d9483b", "whack", 80, 80},
    {"#b98c5a", "#d9b95c", "poop", 80, 72},
    {"#ffffff", "#4f93a8", "milk", 80, 82},
    {"#d9a27a", "#6f7f86", "residue", 100, 114},
    {"#f4efe2", "#9a6bb0", "reincarnation-point", 80, 86},
    {"#e4efc8", "#5f9a4d", "healthy-potato", 80, 84},
    {"#f7e3b5", "#b8553a", "protein", 80, 102},
    {"#f7e3b5", "#3f8f86", "trade", 80, 66},
    {"#c9975c", "#4c6f33", "expedition-token", 80, 94},
    {"#e6c88f", "#35507a", "reincarnation-exp", 80, 90},
    {"#f0dcb0", "#b8402f", "pet-damage", 80, 78},
    {"#f0c890", "#f19aa5", "sweet-potato", 80, 74},
    {"#9a94a3", "#7a4b7c", "skull-powder", 80, 92},
    {"#e9e4d8", "#5877b8", "subclass-exp", 68, 117},
    {"#c9c4bb", "#6da04a", "seed-chunk", 80, 114},
};

}  // namespace

Drawing DrawBuilding(const QString& id) {
  Drawing drawing({160, 160});
  static const QStringList ids = BuildingIds();
  // Has to come before looks is indexed with a number taken from the id.
  if (!ids.contains(id)) return drawing;
  const int building = id.section('-', 0, 0).toInt(), stage = id.section('-', 1).toInt();
  const auto& look = looks[building];
  const Palette colours = Shaded({{"wall", look.wall}, {"roof", look.roof}});
  // Scales around (80, 146), which stays in place: 0.8 at stage 0, 0.9 at stage 1 and 1 from stage
  // 2 on. The wing, tower and flags start at stage 2 or later and so need no scaling.
  const QString size =
      QString("translate(80 146) scale(%1) translate(-80 -146) ").arg(std::min(1.0, 0.8 + 0.1 * stage));

  drawing.Add("town/lawn", {}, size);
  if (stage >= Flags) drawing.Add("town/flags");
  if (stage >= Tower) drawing.Add("town/tower", colours);
  if (stage >= Wing) drawing.Add("town/wing", colours);
  drawing.Add(QString("town/building-%1").arg(building), colours, size);
  drawing.Add(
      QString("icon/") + look.sign, {},
      size + QString("translate(%1 %2) scale(0.375) translate(-48 -48)").arg(look.signX).arg(look.signY));
  if (stage >= Garden) drawing.Add("town/garden");
  return drawing;
}

QStringList BuildingIds() {
  QStringList ids;
  for (size_t building = 0; building < std::size(looks); ++building)
    for (int stage = 0; stage < stages; ++stage) ids << QString("%1-%2").arg(building).arg(stage);
  return ids;
}
