#pragma once

#include <QQuickItem>

#include "FightPicture.h"
#include "GameManager.h"

// The fight on the screen: potatoes, the farmer, and what flies between them. Its places are pixels.
class BattleView : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(GameManager* game WRITE Watch READ Game REQUIRED)
  Q_PROPERTY(double unit MEMBER unit)         // pixels a unit of the theme
  Q_PROPERTY(QPointF counter MEMBER counter)  // where earned potatoes fly
  // The area's picture, and how far the run has come through it, from 0 to 1.
  Q_PROPERTY(QString scenery READ Scenery NOTIFY moved)
  Q_PROPERTY(double progress MEMBER progress NOTIFY travelled)

 public:
  BattleView() { setFlag(ItemHasContents); }

  GameManager* Game() const { return game; }
  void Watch(GameManager* game);
  QString Scenery() const;

 signals:
  void moved();
  void travelled();

 protected:
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;

 private:
  double Goal() const;
  void Travel();

  GameManager* game = nullptr;
  double unit = 1;
  QPointF counter;
  double progress = 0, lead = 0, travelledAt = 0;
  FightPicture fight;
};
