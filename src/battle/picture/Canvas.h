#pragma once

#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGRectangleNode>
#include <memory>
#include <unordered_map>
#include <vector>

#include "Sprites.h"

// Puts sprites on the screen, each above those before. The nodes and textures of the last frame serve again.
// Below a plain node, the software renderer forgets where the item stands whenever a sprite joins or fades.
class Canvas : public QSGTransformNode {
 public:
  void Begin(QQuickWindow& window, double scale);  // pixels a unit
  void Put(const Sprite& sprite, double x, double y, double opacity = 1);
  // What has been put so far is drawn anew as one rectangle. The software renderer would otherwise cut every
  // picture to the outline of all that has moved, which takes longer than to draw what hasn't.
  void Gather();
  void End();

 private:
  struct Place {
    QSGOpacityNode* fade;
    QSGImageNode* picture;
    // A hidden place keeps it: the renderer looks at that too.
    std::shared_ptr<QSGTexture> texture = nullptr;
  };
  struct Texture {
    std::shared_ptr<QSGTexture> texture;
    uint64_t used = 0;
  };

  QQuickWindow* window = nullptr;
  double scale = 1;
  std::vector<Place> places;
  size_t filled = 0;
  QRectF taken;
  QSGRectangleNode* gathered = nullptr;
  std::unordered_map<qint64, Texture> textures;  // by the image's key
  uint64_t frame = 0;
};
