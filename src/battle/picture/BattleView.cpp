#include "BattleView.h"

#include "EnemySpawn.h"

void BattleView::Watch(GameManager* watched) {
  game = watched;
  connect(game, &GameManager::Advanced, this, [this] {
    if (isVisible()) update();
  });
  connect(game, &GameManager::changed, this, &BattleView::moved);
  emit moved();
}

QString BattleView::Scenery() const {
  if (!game) return {};
  return QString::number(game->ESP->Scenery());
}

double BattleView::Progress() const {
  if (!game) return 0;
  const double stages = game->PD.portalActive ? 25 : game->ESP->LastStage();
  return std::clamp((game->PD.CurrentStage - 1) / std::max(1.0, stages - 1), 0.0, 1.0);
}

QSGNode* BattleView::updatePaintNode(QSGNode* node, UpdatePaintNodeData*) {
  auto* canvas = static_cast<Canvas*>(node);
  if (!canvas) canvas = new Canvas;
  canvas->Begin(*window(), unit);
  fight.Draw(*game, *canvas, size() / unit, unit * window()->effectiveDevicePixelRatio(), counter / unit);
  canvas->End();
  return canvas;
}
