/*
 * Keeps a list of scene graph nodes and hands them out again in order, frame by frame. Begin
 * starts the count anew, Put fills the next place or adds one, and End hides the places left over
 * and drops idle textures, so Put and Gather belong between the two.
 */
#include "Canvas.h"

namespace {
constexpr uint64_t keptFor = 120;  // frames that a texture may be idle
}

void Canvas::Begin(QQuickWindow& target, double pixels) {
  window = &target;
  scale = pixels;
  filled = 0;
  taken = {};
  ++frame;
}

void Canvas::Put(const Sprite& sprite, double x, double y, double opacity) {
  if (sprite.image.isNull() || opacity <= 0) return;
  Texture& known = textures[sprite.image.cacheKey()];
  known.used = frame;
  if (!known.texture)
    known.texture.reset(window->createTextureFromImage(sprite.image, QQuickWindow::TextureCanUseAtlas));

  const bool isNew = filled == places.size();
  if (isNew) places.push_back({new QSGOpacityNode, window->createImageNode()});
  Place& place = places[filled++];
  if (place.fade->opacity() != opacity) place.fade->setOpacity(opacity);
  if (place.texture != known.texture) {
    place.picture->setTexture(known.texture.get());
    place.picture->setSourceRect(QRectF({}, known.texture->textureSize()));
    place.texture = known.texture;
  }
  const double zoom = scale / sprite.scale;
  // The corner and the size are in the sprite's own pixels, so both are zoomed; the place is in
  // units.
  const QRectF box(QPointF(x, y) * scale + sprite.corner * zoom, QSizeF(sprite.image.size()) * zoom);
  if (place.picture->rect() != box) place.picture->setRect(box);
  taken |= box;

  if (isNew) {  // a picture has to be complete when it joins
    place.picture->setFiltering(QSGTexture::Linear);
    place.fade->appendChildNode(place.picture);
    gathered ? insertChildNodeBefore(place.fade, gathered) : appendChildNode(place.fade);
  }
}

void Canvas::Gather() {
  if (window->rendererInterface()->graphicsApi() != QSGRendererInterface::Software) return;
  if (!gathered) {
    gathered = window->createRectangleNode();
    gathered->setColor(Qt::transparent);
    appendChildNode(gathered);
  }
  // On a grid, so that it mostly stays where it was.
  constexpr double grid = 16;
  // The edges keep 8 to 24 pixels of margin: 100 goes down to 80 and up to 112.
  const auto down = [](double x) { return grid * std::floor(x / grid - 0.5); };
  const auto up = [](double x) { return grid * std::ceil(x / grid + 0.5); };
  gathered->setRect(
      {QPointF(down(taken.left()), down(taken.top())), QPointF(up(taken.right()), up(taken.bottom()))});
  gathered->markDirty(QSGNode::DirtyMaterial);
}

void Canvas::End() {
  // Put skips what has no opacity, so the visible places come first and the loop may stop at the
  // first hidden one.
  for (size_t i = filled; i < places.size() && places[i].fade->opacity() > 0; ++i)
    places[i].fade->setOpacity(0);
  if (frame % 32 == 0)
    std::erase_if(textures, [this](const auto& entry) { return frame - entry.second.used > keptFor; });
}
