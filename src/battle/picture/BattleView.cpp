#include "BattleView.h"

#include "BattleEnemies.h"
#include "EnemySpawn.h"
#include "SettingsManager.h"

void BattleView::Watch(GameManager* watched) {
  game = watched;
  connect(game, &GameManager::Advanced, this, [this] {
    if (!isVisible() || game->STM->OutOfSight) return;
    Travel();
    update();
  });
  connect(game, &GameManager::changed, this, &BattleView::moved);
  progress = lead = Goal();
  emit moved();
  emit travelled();
}

QString BattleView::Scenery() const {
  if (!game) return {};
  return QString::number(game->ESP->Scenery());
}

double BattleView::Goal() const {
  const double stages = game->PD.portalActive ? 25 : game->ESP->LastStage();
  return std::clamp((game->PD.CurrentStage - 1) / std::max(1.0, stages - 1), 0.0, 1.0);
}

// The view follows a point that follows the run, and so starts and stops softly. It moves with the game's own
// frames: an animation would draw the whole scenery between them too.
void BattleView::Travel() {
  constexpr double pace = 4, unseen = 1e-4;
  const double now = game->ENM->Now(), goal = Goal();
  const double part = 1 - std::exp(-pace * std::max(0.0, now - std::exchange(travelledAt, now)));
  if (progress == goal) return;
  lead += (goal - lead) * part;
  progress += (lead - progress) * part;
  if (std::fabs(goal - progress) + std::fabs(goal - lead) < unseen) progress = lead = goal;
  emit travelled();
}

QSGNode* BattleView::updatePaintNode(QSGNode* node, UpdatePaintNodeData*) {
  // Qt asks a hidden item too, and the figures take long to paint.
  if (!game->STM->BattlefieldShown()) return node;
  auto* canvas = static_cast<Canvas*>(node);
  if (!canvas) canvas = new Canvas;
  canvas->Begin(*window(), unit);
  fight.Draw(*game, *canvas, size() / unit, unit * window()->effectiveDevicePixelRatio(), counter / unit);
  canvas->End();
  return canvas;
}
