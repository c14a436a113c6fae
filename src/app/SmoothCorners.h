#pragma once

#include <QQuickItem>

// Without a graphics card, Qt scales a rectangle's round corners pixel by pixel, and rounds their places
// otherwise than those of its sides: the corners get steps, and hairlines open beside them. Smooth scaling
// has neither fault. This item, which shows nothing, switches it on for all that is painted after it.
class SmoothCorners : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT

 public:
  SmoothCorners() { setFlag(ItemHasContents); }

 private:
  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData*) override;
};
