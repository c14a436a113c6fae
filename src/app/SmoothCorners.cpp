#include "SmoothCorners.h"

#include <QPainter>
#include <QQuickWindow>
#include <QSGRenderNode>

namespace {

class SmoothingNode : public QObject, public QSGRenderNode {
 public:
  explicit SmoothingNode(QQuickWindow* window) : window(window) {
    // Every frame has a new painter, and only what has changed gets to see it.
    connect(window, &QQuickWindow::beforeRendering, this, [this] { markDirty(DirtyMaterial); });
  }

  RenderingFlags flags() const override { return BoundedRectRendering; }

  void render(const RenderState*) override {
    auto* painter = static_cast<QPainter*>(
        window->rendererInterface()->getResource(window, QSGRendererInterface::PainterResource));
    // Qt has saved the painter's state for this node, and goes back to it afterwards.
    painter->restore();
    painter->setRenderHint(QPainter::SmoothPixmapTransform);
    painter->save();
  }

 private:
  QQuickWindow* const window;
};

}  // namespace

QSGNode* SmoothCorners::updatePaintNode(QSGNode* node, UpdatePaintNodeData*) {
  if (node || window()->rendererInterface()->graphicsApi() != QSGRendererInterface::Software) return node;
  return new SmoothingNode(window());
}
