#include "ArtProvider.h"

#include <algorithm>

#include "Art.h"

namespace {

bool IsOpaque(const QImage& image) {
  const auto* pixels = reinterpret_cast<const QRgb*>(image.constBits());
  return std::all_of(pixels, pixels + image.width() * image.height(),
                     [](QRgb pixel) { return qAlpha(pixel) == 255; });
}

}  // namespace

ArtProvider::ArtProvider()
    : QQuickImageProvider(QQuickImageProvider::Image, QQmlImageProviderBase::ForceAsynchronousImageLoading) {}

QImage ArtProvider::requestImage(const QString& id, QSize* size, const QSize& requestedSize) {
  QImage image = PaintArt(id, requestedSize);
  // It is then copied instead of blended, and what lies behind it isn't drawn.
  if (IsOpaque(image)) image.reinterpretAsFormat(QImage::Format_RGB32);
  if (size) *size = image.size();
  return image;
}
