/*
 * Turns the things of an area's picture into props, then lets one world function add what hides
 * among them. On and At set a cursor of three parts: taken, from which Place measures, body, to
 * which Insert ties new props, and next, where they go in the scene's list. The world functions
 * therefore call On or At before they add anything. The props are children of the scene, so the
 * references handed out outlive the builder.
 */
#include "SceneBuilder.h"

#include "PetCatalogue.h"
#include "PetMain.h"
#include "Scenery.h"

SceneBuilder::SceneBuilder(AreaScene& scene) : scene(scene), PD(scene.game->PD), rules(*scene.game->SEC) {}

void SceneBuilder::Dress() {
  for (const Thing& thing : ThingsOf(scene.area)) {
    taken = thing;
    things.append({thing, &Add(thing.part)});
  }
  // Sorts just the list that On counts through. scene.props keeps the order of ThingsOf, from back
  // to front.
  std::ranges::sort(things, {}, [](const auto& thing) { return thing.first.x; });

  static constexpr void (SceneBuilder::*worlds[])(int) = {
      &SceneBuilder::HomeGarden,   &SceneBuilder::OldTown,    &SceneBuilder::RedCanyon,
      &SceneBuilder::WinterWood,   &SceneBuilder::EmberMarsh, &SceneBuilder::LotusTerraces,
      &SceneBuilder::CoconutCoast, &SceneBuilder::IronWorks,  &SceneBuilder::FarPlanet};
  // Nine areas a world: area 15 gives 14 / 9 = 1, OldTown, and 14 % 9 + 1 = 6. An area outside 1
  // to 81 keeps only its picture's things.
  if (scene.area >= 1 && scene.area <= 81) (this->*worlds[(scene.area - 1) / 9])((scene.area - 1) % 9 + 1);
}

AreaProp& SceneBuilder::On(const QString& kind, int which) {
  for (const auto& [thing, prop] : things) {
    // which is lowered only for things of the right kind, as the first test cuts the second short.
    if (kind.section(':', 0, 0) != thing.part || which-- > 0) continue;
    taken = thing;
    body = prop;
    // Looked up each time, because props added earlier have moved the later ones along.
    next = scene.props.indexOf(prop) + 1;
    Paint(*prop, kind, {}, 1);
    return *prop;
  }
  qFatal("Area %d has too few of %s", scene.area, qPrintable(kind));
}

void SceneBuilder::At(double x) {
  taken = {"", x};
  // Without a body, new props don't answer for any thing; they go in front of all that stands
  // there so far.
  body = nullptr;
  next = scene.props.size();
}

void SceneBuilder::Paint(AreaProp& prop, const QString& part, QPointF offset, double size) const {
  const QRectF box = ThingBox(part);
  const double scale = taken.Scale() * size;
  prop.setObjectName(part);
  // The crystal's colour is fixed into the picture here, at building time.
  prop.art = QString("thing/%1/%2?far=%3&gem=%4")
                 .arg(scene.area)
                 .arg(part)
                 .arg(taken.far)
                 .arg(PD.ACUCrystalColorChoice);
  prop.pivot = Place(offset);
  prop.box = {prop.pivot + box.topLeft() * scale, box.size() * scale};
}

AreaProp& SceneBuilder::Insert() {
  auto* prop = new AreaProp(&scene);
  // Touch restarts sinceTouch on the body, so a touch on a piece is felt by the whole thing.
  if (body) prop->body = body;
  scene.props.insert(next++, prop);
  return *prop;
}

AreaProp& SceneBuilder::Add(const QString& part, QPointF offset, double size) {
  AreaProp& prop = Insert();
  Paint(prop, part, offset, size);
  return prop;
}

AreaProp& SceneBuilder::Piece(const QString& name, QPointF pivot) {
  AreaProp& prop = Add(taken.part + (':' + name));
  prop.pivot = Place(pivot);
  return prop;
}

AreaProp& SceneBuilder::Dragon(QPointF offset, double size) {
  AreaProp& prop = Spot({offset - QPointF(size / 2, size), QSizeF(size, size)});
  prop.art = scene.game->PETM->Picture(Pet::dragon);
  prop.pivot = Place(offset);
  return prop;
}

AreaProp& SceneBuilder::Spot(const QRectF& place) {
  AreaProp& prop = Insert();
  prop.box = {Place(place.topLeft()), Place(place.bottomRight())};
  return prop;
}

AreaProp& SceneBuilder::Mark(const QString& part, QPointF offset, int32_t& flag, double size) {
  AreaProp& prop = Add(part, offset, size);
  prop.alwaysInReach = true;
  // Succeeds only for the touch that sets the flag; later ones find 1 and return false.
  return prop.While([&flag] { return flag != 0; }).OnTouch([&flag] { return std::exchange(flag, 1) == 0; });
}

AreaProp& SceneBuilder::Loose(AreaProp& prop, int32_t& flag) {
  return prop.While([&flag] { return flag == 0; })
      .OnTouch([&flag] { return std::exchange(flag, 1) == 0; })
      .Moves({.until = 0.7, .by = {0, -130}, .last = 1.4}, prop.Shows());
}

AreaProp& SceneBuilder::Effect(const QString& part, QPointF offset, const PropMove& way,
                               const AreaProp::Value& cue, double size) {
  return Add(part, offset, size).Briefly().Moves(way, cue);
}

void SceneBuilder::Dust(QPointF offset, const AreaProp::Value& cue, double size) {
  for (const QPointF way : {QPointF(-60, -20), QPointF(0, -60), QPointF(60, -25)})
    Effect("puff", offset, {.until = 0.9, .by = way * size, .first = 0.4, .last = 1.1}, cue, size);
}

void SceneBuilder::Smoke(QPointF offset, const AreaProp::Test& burning) {
  // Starts a third of the 3-second round apart keep the smoke unbroken.
  for (const double ahead : {0.0, 1.0, 2.0})
    Add("puff", offset)
        .While(burning)
        .Moves({.from = ahead, .until = 3, .by = {40, -95}, .first = 0.25, .loops = true});
}
