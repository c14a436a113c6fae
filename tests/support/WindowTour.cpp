#include "WindowTour.h"

#include <QPointer>
#include <QQuickImageProvider>

#include "Art.h"
#include "OpenCloseFeature.h"

namespace {

class Blanks : public QQuickImageProvider {
 public:
  Blanks() : QQuickImageProvider(Image) {}
  QImage requestImage(const QString&, QSize*, const QSize&) override { return {1, 1, QImage::Format_RGB32}; }
};

bool IsTab(const QMetaObject* type) {
  return type && (QByteArrayView(type->className()).startsWith("Tab_") || IsTab(type->superClass()));
}

QList<QQuickItem*> TabsOf(const Playtest& play) {
  QList<QQuickItem*> tabs = play.Items();
  tabs.removeIf(
      [](const QQuickItem* item) { return !IsTab(item->metaObject()) || item->property("locked").toBool(); });
  return tabs;
}

}  // namespace

void PaintNoDrawings(Playtest& play) {
  play.screens.removeImageProvider("art");
  play.screens.addImageProvider("art", new Blanks);
}

bool PictureExists(const QQuickItem* item) {
  const QUrl source = item->inherits("QQuickImageBase") ? item->property("source").toUrl() : QUrl();
  if (source.host() != "art") return true;
  const QString picture = source.path().mid(1);
  static QHash<QString, bool> known;
  if (!known.contains(picture)) {
    const auto family = std::ranges::find(ArtFamilies(), picture.section('/', 0, 0), &ArtFamily::name);
    known[picture] = family != ArtFamilies().end() && !family->draw(picture.section('/', 1)).IsEmpty();
  }
  return known[picture];
}

void VisitEveryTab(Playtest& play, const QString& window, const std::function<void(const QString&)>& look) {
  QList<QPointer<QQuickItem>> visited;
  for (QQuickItem* tab : TabsOf(play)) visited << tab;  // of the stage
  play.GM.OCF->Open(window);
  play.Wait(0.25);
  look(window);
  // The tabs inside a page come before the next page. Some are made anew with each page.
  for (int count = 0; count < 40 && play.GM.OCF->Current() == window; ++count) {
    const QList<QQuickItem*> tabs = TabsOf(play);
    const auto tab =
        std::find_if(tabs.rbegin(), tabs.rend(), [&](auto* tab) { return !visited.contains(tab); });
    if (tab == tabs.rend()) break;
    visited << *tab;
    const QString name = QString("%1, tab %2 %3")
                             .arg(window)
                             .arg(tabs.indexOf(*tab) + 1)
                             .arg((*tab)->property("text").toString());
    QMetaObject::invokeMethod(*tab, "clicked");
    play.Wait(0);
    look(name);
  }
  play.GM.OCF->CloseAll();
  play.Wait(0);
}
