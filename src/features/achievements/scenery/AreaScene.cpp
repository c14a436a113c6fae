/*
 * Keeps the props of one area in step with the game. Build makes them anew when the game is set,
 * the area changes or Records differs; Advance passes on the game time gone by; Touch hands a tap
 * to the prop that PropAt picks. A step that succeeds, by touch or by holding, raises the prop's
 * shows.
 */
#include "AreaScene.h"

#include <QLineF>

#include "AudioManager.h"
#include "SceneBuilder.h"
#include "SecretsMain.h"

void AreaScene::Watch(GameManager* watched) {
  game = watched;
  connect(game, &GameManager::Advanced, this, &AreaScene::Advance);
  Build();
}

void AreaScene::Show(int shown) {
  if (std::exchange(area, shown) != shown && game) Build();
}

void AreaScene::Build() {
  const QList<AreaProp*> old = std::exchange(props, {});
  held = nullptr;
  speaker = {};
  record = game->SEC->Records;
  now = game->SEC->Now;
  SceneBuilder(*this).Dress();
  for (AreaProp* prop : std::as_const(props)) prop->Advance(0);
  emit built();
  // The old props go last: until built is out, a screen may still be reading them.
  for (AreaProp* prop : old) prop->deleteLater();
}

void AreaScene::Advance() {
  if (record != game->SEC->Records) Build();
  // now moves on even while the scene isn't live, so time spent standing still doesn't arrive in
  // one jump later.
  const double seconds = game->SEC->Now - std::exchange(now, game->SEC->Now);
  if (!live) return;
  if (held) held->shows += game->SEC->Try(held->step);
  for (AreaProp* prop : std::as_const(props)) prop->Advance(seconds);
}

// What hides something goes first and is at least as large as a thumb; of several, the nearest.
AreaProp* AreaScene::PropAt(QPointF point) const {
  constexpr double thumb = 88;
  AreaProp *nearest = nullptr, *foremost = nullptr;
  const auto distance = [point](const AreaProp* prop) { return QLineF(prop->box.center(), point).length(); };
  for (AreaProp* prop : props) {
    if (!prop->There() && !prop->alwaysInReach) continue;
    // Props run from back to front, so the last match is the foremost.
    if (prop->box.contains(point)) foremost = prop;
    QRectF reach({}, prop->box.size().expandedTo({thumb, thumb}));
    reach.moveCenter(prop->box.center());
    if (prop->step && reach.contains(point) && (!nearest || distance(prop) < distance(nearest)))
      nearest = prop;
  }
  return nearest ? nearest : foremost;
}

bool AreaScene::Touch(QPointF point) {
  AreaProp* prop = live ? PropAt(point) : nullptr;
  if (!prop) return false;
  prop->body->sinceTouch = 0;
  if (prop->held) held = prop;
  if (prop->step && game->SEC->Try(prop->step)) {
    ++prop->shows;
    game->ADM->PlaySound("AudioEffectClickEquip");
  }
  return true;
}
