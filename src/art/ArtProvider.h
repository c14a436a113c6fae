#pragma once

#include <QQuickImageProvider>

// `image://art/potato/41` in QML. Paints beside the window's own thread.
class ArtProvider : public QQuickImageProvider {
 public:
  ArtProvider();
  QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;
};
