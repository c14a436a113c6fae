/*
 * Draws the battle's backgrounds, the garden maps, the title picture, single things and expedition
 * places, each chosen by a string id. The public functions parse the id, check its number and pick
 * rows from the scenery tables. Colours then makes a palette for each distance, and the Add
 * helpers put named parts into the drawing from the back forward. Because the order of the Add
 * calls is the depth of the picture, moving one changes what covers what. An area number must pass
 * IsArea before RowOf or WorldOf turns it into a table index.
 */
#include "Scenery.h"

#include <QMutex>
#include <QRegularExpression>
#include <QUrlQuery>
#include <algorithm>
#include <cmath>

namespace {

constexpr QSizeF strip(1920, 720);
// The front layer alone is only this high. AddFront measures from the bottom of the box, so it
// serves this strip and the full one alike.
constexpr QSizeF lowerEdge(1920, 80);

constexpr int portalArea = 1000;  // and what follows, in another light each

// The nine places on the maps: three ways through the garden, one for every third world.
// clang-format off
const QPointF spots[][9] = {
    {{140, 600}, {490, 560}, {850, 610}, {1040, 410}, {690, 375}, {330, 400}, {130, 210}, {510, 195}, {900, 200}},
    {{130, 205}, {170, 405}, {130, 600}, {500, 610}, {530, 400}, {490, 200}, {870, 190}, {900, 395}, {1010, 590}},
    {{140, 600}, {500, 585}, {870, 610}, {1050, 405}, {900, 200}, {510, 190}, {140, 205}, {190, 405}, {620, 390}},
};

const QList<Thing> titleThings = {
    {"house", 470, 0, 1.2}, {"mill", 1480, .1}, {"apple-tree", 240}, {"fence", 760}, {"fence", 976},
    {"fence", 1192}, {"tree", 1720}, {"sunflowers", 640},
};
// clang-format on

// A world's colours at some distance, each with the tones that its light makes of it.
Palette Colours(const World& world, double far) {
  // The world's entries replace those of the home garden under the same name, so a world needs to
  // list only its differences.
  Palette base = homeColours;
  base.insert(world.colours);
  // The tones go into a second palette, because adding names to `base` would disturb the loop over
  // it.
  Palette colours;
  for (auto [name, colour] : base.asKeyValueRange()) {
    // The haze gets a weight of 0.8 × far: none beside the viewer, 0.68 for hills at 0.85. The
    // three tones below start from this faded colour, so they fade with it.
    const QString seen = Mix(colour, base["haze"], 0.8 * far);
    colours[name] = seen;
    colours[name + "-light"] = Mix(seen, base["light"], 0.38);
    colours[name + "-soft"] = Mix(seen, base["shadow"], 0.09);
    // Shade weakens with distance, from 0.26 at far 0 to 0.13 at far 1.
    colours[name + "-shade"] = Mix(seen, base["shadow"], 0.26 * (1 - far / 2));
  }
  return colours;
}

// The scale applies before the shift, so x and y are where the part's own origin lands. Mirroring
// flips around that origin: a full strip has to be moved by its width to come back into view.
QString At(double x, double y, double size = 1, bool mirrored = false) {
  return QString("translate(%1 %2) scale(%3 %4)").arg(x).arg(y).arg(mirrored ? -size : size).arg(size);
}

QString Part(const char* name) {
  return QString("scenery/") + name;
}

// Place 5 has its sky centred. The others shift by 30 for each step, from -120 at place 1 to 120
// at place 9.
void AddBack(Drawing& drawing, const World& world, int place) {
  const Palette near = Colours(world, 0);
  drawing.Add("scenery/sky", near);
  for (const char* sky : world.sky) drawing.Add(Part(sky), near, At((place - 5) * 30, 0));

  const bool mirrored = place % 2 == 0;
  const double nearness = place / 9.0;
  for (qsizetype i = 0; i < world.hills.size(); ++i) {
    // The first hills get 0.85, the next 0.45, then 0.05.
    const double far = 0.85 - 0.4 * i;
    drawing.Add(Part(world.hills[i]), Colours(world, far), At(mirrored ? strip.width() : 0, 0, 1, mirrored));
    // The landmark goes in right after the farthest hills, so that nearer ones can cover its foot.
    // Place 9 is the landmark's own place and has none in the distance.
    if (i == 0 && place < 9) {
      // On a mirrored strip the foot moves to the other side with its hill, but the landmark
      // itself isn't flipped.
      const double x = mirrored ? strip.width() - world.landmarkFoot.x() : world.landmarkFoot.x();
      // At place 1 it has far 0.76 and size 0.40, at place 8 far 0.44 and size 0.64.
      drawing.Add(Part(world.landmark), Colours(world, 0.8 - 0.4 * nearness),
                  At(x, world.landmarkFoot.y() + 20 * nearness, 0.36 + 0.32 * nearness));
    }
  }
}

// Works on its own copy, as the tables are constant. Things equally far away keep their order from
// the table.
QList<Thing> BackToFront(QList<Thing> things) {
  std::stable_sort(things.begin(), things.end(),
                   [](const Thing& a, const Thing& b) { return a.far > b.far; });
  return things;
}

// AddGround and DrawThing both take their colours from here, so a thing drawn alone matches the
// one in the whole picture. The range is 0.2 beside the path to 0.7 at the horizon.
Palette ThingColours(const World& world, double far) {
  return Colours(world, 0.2 + 0.5 * far);
}

// On bare ground the things leave only their shade.
void AddGround(Drawing& drawing, const World& world, const QList<Thing>& things, bool bare = false) {
  drawing.Add(Part(world.ground), Colours(world, 0));
  for (const Thing& thing : BackToFront(things)) {
    const Palette colours = ThingColours(world, thing.far);
    const QString place = At(thing.x, thing.Foot().y(), thing.Scale());
    drawing.Add("scenery/ground-shade", colours, place);
    if (!bare) drawing.Add(Part(thing.part), colours, place);
  }
}

// Areas are 1 to 81 and, for the portal, 1000 to 1009.
bool IsArea(int area) {
  return (area >= 1 && area <= 81) || (area >= portalArea && area < portalArea + std::ssize(portalLights));
}

// All portal areas share the last row, 81. Divided by 9 that gives world index 9, and its
// remainder makes it place 1. Area 12 has row 11: world index 1, place 3.
int RowOf(int area) {
  return area >= portalArea ? 81 : area - 1;
}

// Returns a copy, so the portal's light and a caller's changes don't touch the table.
World WorldOf(int area) {
  World world = sceneryWorlds[RowOf(area) / 9];
  if (area >= portalArea) world.colours.insert(portalLights[area - portalArea]);
  return world;
}

// Five plants, about 450 apart, each pushed right by 0 to 179. The push comes from place and
// index, so an area looks the same every time: at place 1 the first two stand at 127 and 528.
void AddFront(Drawing& drawing, const World& world, int place) {
  for (int i = 0; i < 5; ++i)
    drawing.Add(
        Part(world.edge[(place + i) % world.edge.size()]), Colours(world, 0),
        At(60 + i * 450 + (place * 67 + i * 131) % 180, drawing.Box().height() + 18, 1, (place + i) % 2));
}

// The garden map: stepping stones from place to place, beside each place what stands there, and trees and
// houses of the world in the gaps.
Drawing DrawMap(int number) {
  // `number` has to be 1 to 9, which the pattern in DrawScenery ensures.
  const World& world = sceneryWorlds[number - 1];
  const Palette colours = Colours(world, 0.1);
  const QList<Thing>* there = &sceneryPlaces[(number - 1) * 9];
  Drawing drawing({1280, 720});
  const bool mirrored = number % 2 == 0;
  drawing.Add("scenery/map-land", colours, At(mirrored ? 1280 : 0, 0, 1, mirrored));

  // Points that are already used. The growth in the gaps keeps clear of them.
  QList<QPointF> taken;
  for (int place = 1; place < 9; ++place) {
    const QPointF from = AreaSpot(number, place), way = AreaSpot(number, place + 1) - from;
    // About one step per 34 units: from (140, 600) to (490, 560) it is 352, so 10 steps and 9
    // stones between the ends.
    const int steps = std::hypot(way.x(), way.y()) / 34;
    for (int i = 1; i < steps; ++i) {
      // A full sine wave across the way bends the path into an S. It is zero at both ends, so the
      // path still meets the places, and at a quarter of the way it reaches 9% of the distance.
      const double t = double(i) / steps, bend = 0.09 * std::sin(t * 2 * M_PI);
      taken += from + way * t + QPointF(-way.y(), way.x()) * bend;
      drawing.Add("scenery/map-step", colours, At(taken.last().x(), taken.last().y()));
    }
  }

  struct Mark {
    const char* part;
    QPointF foot;
    double size;
  };
  // Collected first and drawn only after sorting, because places and growth overlap.
  QList<Mark> marks;
  for (int place = 1; place <= 9; ++place) {
    const QPointF spot = AreaSpot(number, place);
    // The first thing in a place's list represents it on the map, so no list may be empty.
    const Thing& thing = there[place - 1][0];
    marks += {"map-spot", spot, 1};
    marks += {thing.part, spot + QPointF(112, 34), 0.38 * thing.size};
    // Keeps free the spot itself and the room of the thing beside it.
    taken += {spot, spot + QPointF(60, 0), spot + QPointF(112, 0), spot + QPointF(112, -80)};
  }
  // A grid of 11 columns and 6 rows, with offsets that hide its regularity. Number 13 is in column
  // 2, row 1, and lands at (309, 263).
  for (int i = 0; i < 66; ++i) {
    const QPointF gap(100 + i % 11 * 104 + i * 37 % 40, 140 + i / 11 * 94 + i * 53 % 30);
    // The fourth powers make a rounded rectangle around (640, 375), which keeps growth off the
    // map's rim.
    const bool onLand = std::pow((gap.x() - 640) / 570, 4) + std::pow((gap.y() - 375) / 300, 4) < 1;
    const bool free = onLand && std::none_of(taken.begin(), taken.end(), [gap](QPointF other) {
                        return std::hypot(gap.x() - other.x(), gap.y() - 26 - other.y()) < 74;
                      });
    if (free) marks += {world.growth[i % world.growth.size()], gap, 0.26};
  }
  // A lower foot is nearer to the viewer and is drawn later.
  std::stable_sort(marks.begin(), marks.end(),
                   [](const Mark& a, const Mark& b) { return a.foot.y() < b.foot.y(); });
  for (const Mark& mark : marks)
    drawing.Add(Part(mark.part), colours, At(mark.foot.x(), mark.foot.y(), mark.size));
  return drawing;
}

// Sunrise over the garden, and on the hill they are coming.
Drawing DrawTitle() {
  World world = sceneryWorlds[0];
  // This replaces the world's colours altogether. Names not listed here fall back to the home
  // garden's in Colours.
  world.colours = {{"sky-top", "#f4a97f"}, {"sky-low", "#fff0c2"}, {"haze", "#fbd3a2"}, {"light", "#fff0b8"},
                   {"shadow", "#5a3f62"},  {"earth", "#b98a62"},   {"dark", "#7a4a48"}};
  const Palette near = Colours(world, 0);
  Drawing drawing(strip);
  drawing.Add("scenery/sky", near).Add("scenery/sky-sun", near, At(195, -70, 1.63));
  drawing.Add("scenery/sky-clouds", near).Add("scenery/hills-soft", Colours(world, 0.8));
  // The host comes between two layers of hills, so the garden's hills can cover its lower part.
  drawing.Add("scenery/potato-host", Colours(world, 0.2))
      .Add("scenery/hills-garden", Colours(world, 0.4), At(0, 24));
  AddGround(drawing, world, titleThings);
  // The nearer row is lower, larger and shifted by 60. Pumpkins are at 1 and 4 in the first row,
  // at 0, 3 and 6 in the second.
  for (int row = 0; row < 2; ++row)
    for (int i = 0; i < 7; ++i)
      drawing.Add((i + row) % 3 == 1 ? "scenery/pumpkins" : "scenery/cabbages", near,
                  At(150 + i * 270 + row * 60, 520 + row * 104, 1.05 + 0.2 * row));
  drawing.Add("scenery/scarecrow", near, At(1130, 590, 1.5));
  AddFront(drawing, world, 1);
  return drawing;
}

}  // namespace

// Both numbers count from 1 and aren't checked. Worlds 1, 4 and 7 share the first way.
QPointF AreaSpot(int world, int place) {
  return spots[(world - 1) % std::size(spots)][place - 1];
}

QStringList SceneryIds() {
  QStringList ids;
  for (int area = 1; area <= 81; ++area) ids += QString::number(area);
  for (size_t light = 0; light < std::size(portalLights); ++light) ids += QString::number(portalArea + light);
  for (int world = 1; world <= 9; ++world) ids += QString("map-%1").arg(world);
  return ids += "title";
}

Drawing DrawScenery(const QString& id) {
  static const QRegularExpression parts("^(\\d+)(-(back|ground|front))?$");
  static const QRegularExpression map("^map-([1-9])$");
  if (id == "title") return DrawTitle();
  if (const auto match = map.match(id); match.hasMatch()) return DrawMap(match.captured(1).toInt());

  // Without a match the captured text is empty and toInt gives 0, which IsArea turns down. The
  // result is then an empty box.
  const auto match = parts.match(id);
  const int area = match.captured(1).toInt();
  const QString layer = match.captured(3);
  Drawing drawing(layer == "front" ? lowerEdge : strip);
  if (!IsArea(area)) return drawing;

  const World world = WorldOf(area);
  const int row = RowOf(area), place = row % 9 + 1;
  if (layer.isEmpty() || layer == "back") AddBack(drawing, world, place);
  // Asked for alone, the ground is bare, so that the things from ThingsOf can be drawn separately
  // over their shades.
  if (layer.isEmpty() || layer == "ground") AddGround(drawing, world, sceneryPlaces[row], !layer.isEmpty());
  if (layer.isEmpty() || layer == "front") AddFront(drawing, world, place);
  return drawing;
}

QList<Thing> ThingsOf(int area) {
  return IsArea(area) ? BackToFront(sceneryPlaces[RowOf(area)]) : QList<Thing>();
}

// Measures a part once by drawing it, with 2 units to spare on each side, and remembers the
// result. The lock covers the lookup and the measuring, since all callers share the cache.
QRectF ThingBox(const QString& part) {
  static QMutex mutex;
  static QHash<QString, QRectF> boxes;
  const QMutexLocker lock(&mutex);
  if (!boxes.contains(part)) boxes[part] = Drawing().Add("scenery/" + part).Bounds().adjusted(-2, -2, 2, 2);
  return boxes[part];
}

Drawing DrawThing(const QString& id) {
  static const QStringList gems = {"#d9483b", "#4f93d8", "#f6c945", "#62b04a"};
  const int area = id.section('/', 0, 0).toInt();
  if (!IsArea(area)) return Drawing();
  // "12/mill:sails?far=0.5" gives area 12, part "mill:sails" and query "far=0.5".
  const QString part = id.section('/', 1).section('?', 0, 0);
  const QUrlQuery query(id.section('?', 1));
  World world = WorldOf(area);
  // A missing or unknown gem number falls back to the first colour.
  world.colours["gem"] = gems.value(query.queryItemValue("gem").toInt() - 1, gems[0]);
  const QRectF box = ThingBox(part);
  // The box begins left of and above the foot, so the part is moved back by that much to fit.
  // `far` changes only the colours here, not the size.
  return Drawing(box.size())
      .Add("scenery/" + part, ThingColours(world, query.queryItemValue("far").toDouble()),
           At(-box.x(), -box.y()));
}

QStringList ThingIds() {
  return {"9/mill", "9/mill:", "9/mill:sails", "37/mill?far=1", "51/gem?gem=1", "51/gem?gem=2"};
}

QStringList PlaceIds() {
  QStringList ids;
  for (size_t place = 1; place <= std::size(sceneryJourneys); ++place) ids += QString::number(place);
  return ids;
}

Drawing DrawPlace(const QString& id) {
  Drawing drawing({1000, 460});
  const int place = id.toInt();
  // Text that isn't a number becomes 0 and ends here too.
  if (place < 1 || place > int{std::size(sceneryJourneys)}) return drawing;
  const Journey& journey = sceneryJourneys[place - 1];
  World world = sceneryWorlds[journey.world];
  world.colours.insert(journey.colours);

  // Each place is another cut from its world's wide strip.
  const QString cut = At(-(place * 310 % 900), -60);
  const Palette near = Colours(world, 0);
  // The shift is at most 890, so a window 1000 wide stays within the strip's 1920. Place 4 is
  // shifted by 340.
  drawing.Add("scenery/sky", near, cut);
  for (const char* sky : world.sky) drawing.Add(Part(sky), near, cut);
  for (qsizetype i = 0; i < world.hills.size(); ++i)
    drawing.Add(Part(world.hills[i]), Colours(world, 0.85 - 0.4 * i), cut);
  // The middle thing comes last because it stands in front. The treat gets no colours from the
  // world.
  return drawing.Add(Part(world.ground), near, cut)
      .Add(Part(journey.things[0]), Colours(world, 0.25), At(110, 366, 0.9))
      .Add(Part(journey.things[2]), Colours(world, 0.25), At(900, 360, 0.85))
      .Add("scenery/ground-shade", near, At(510, 400, 1.8))
      .Add(QString("place/") + journey.treat, {}, At(510, 400, 1.08))
      .Add(Part(journey.things[1]), near, At(190, 430, 0.6));
}
