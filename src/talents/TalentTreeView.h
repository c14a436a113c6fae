#pragma once

#include <QQuickPaintedItem>

#include "GameManager.h"

// The part of the talent tree that is in sight, as a crown seen from above. One picture for all of it: a
// thousand items would take long to open and to move. Its own size is in pixels; all other places are units
// of a sheet with the trunk in its middle.
class TalentTreeView : public QQuickPaintedItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(GameManager* game WRITE Watch READ Game REQUIRED)
  Q_PROPERTY(QSizeF sheet READ Sheet CONSTANT)
  Q_PROPERTY(QPointF corner MEMBER corner NOTIFY moved)   // of what is in sight
  Q_PROPERTY(double pixels MEMBER pixels NOTIFY moved)    // a unit
  Q_PROPERTY(int sections MEMBER sections NOTIFY moved)   // how many have appeared
  Q_PROPERTY(int clouds READ Clouds NOTIFY grown)         // a bit for each class whose second tier is covered
  Q_PROPERTY(double cloudLevel READ CloudLevel CONSTANT)  // of a class, at which it clears

 public:
  TalentTreeView();

  GameManager* Game() const { return game; }
  void Watch(GameManager* game);
  static QSizeF Sheet();
  int Clouds() const { return look.clouds; }
  static double CloudLevel();

  // The nearest within reach of a finger, or 0.
  Q_INVOKABLE int nodeAt(QPointF place, double reach) const;
  Q_INVOKABLE QRectF boxOf(int id) const;
  // In a class's section: where its picture hangs, where the view begins, and the middle of its cloud.
  Q_INVOKABLE QPointF emblemOf(int job) const;
  Q_INVOKABLE QPointF heartOf(int job) const;
  Q_INVOKABLE QPointF cloudOf(int job) const;

  void paint(QPainter* painter) override;

 signals:
  void moved();
  void grown();

 private:
  struct NodeLook {
    int level;
    bool open, affordable, marked;
    bool operator==(const NodeLook&) const = default;
  };
  // All that the picture depends on.
  struct Look {
    std::vector<NodeLook> nodes;  // in the table's order
    std::vector<bool> lit;        // the lines
    int clouds = 0;
    bool filtered = false;
    bool operator==(const Look&) const = default;
  };

  void Read();
  void PaintLines(QPainter& painter, const QRectF& sight) const;
  void PaintNodes(QPainter& painter, const QRectF& sight);

  GameManager* game = nullptr;
  QPointF corner;
  double pixels = 1;
  int sections = 0;
  Look look;
  QHash<QByteArray, QImage> sprites;
};
