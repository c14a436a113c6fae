#include "ArtProvider.h"

#include "Art.h"

ArtProvider::ArtProvider()
    : QQuickImageProvider(QQuickImageProvider::Image, QQmlImageProviderBase::ForceAsynchronousImageLoading) {}

QImage ArtProvider::requestImage(const QString& id, QSize* size, const QSize& requestedSize) {
  const QImage image = PaintArt(id, requestedSize);
  if (size) *size = image.size();
  return image;
}
