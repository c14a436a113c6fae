/*
 * Leads a playtest through a window by clicking its tabs and turning the pages of its shops, and
 * reports each place to the caller. It finds its way by the QML types of the visible items, and
 * looks for tabs again after each click, since pages may replace them. Beside this it can swap the
 * drawings for blanks, or check that the drawing behind an item exists.
 */
#include "WindowTour.h"

#include <QPointer>
#include <QQuickImageProvider>

#include "Art.h"
#include "OpenCloseFeature.h"
#include "Shop.h"

namespace {

class Blanks : public QQuickImageProvider {
 public:
  // They come later, as the drawings do: a rich text complains of a picture that is there at once.
  Blanks() : QQuickImageProvider(Image, ForceAsynchronousImageLoading) {}
  QImage requestImage(const QString&, QSize*, const QSize&) override { return {1, 1, QImage::Format_RGB32}; }
};

QList<QQuickItem*> TabsOf(const Playtest& play) {
  QList<QQuickItem*> tabs = play.Items();
  tabs.removeIf(
      [](const QQuickItem* item) { return !IsA(item, "Tab") || item->property("locked").toBool(); });
  return tabs;
}

}  // namespace

// QML names the class of a file's type like "Tab_QMLTYPE_12". The underscore keeps "Tab" from
// matching "TabBar_QMLTYPE_7", and the climb through the base classes finds types built upon it.
bool IsA(const QQuickItem* item, const QByteArray& type) {
  const QByteArray start = type + '_';
  for (const QMetaObject* kind = item->metaObject(); kind; kind = kind->superClass())
    if (!qstrncmp(kind->className(), start, start.size())) return true;
  return false;
}

void PaintNoDrawings(Playtest& play) {
  play.screens.addImageProvider("art", new Blanks);  // in one step: another thread is asking for pictures
}

// An item that shows no picture, or one from elsewhere, counts as fine.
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

Shop* ShopInSight(const Playtest& play) {
  for (const QQuickItem* item : play.Items())
    if (IsA(item, "ShopCounter")) return item->property("shop").value<Shop*>();
  return nullptr;
}

bool VisitEveryTab(Playtest& play, const QString& window, const std::function<void(const QString&)>& look) {
  QSet<Shop*> browsed;
  const auto browse = [&](const QString& place) {
    look(place);
    Shop* shop = ShopInSight(play);
    if (!shop || browsed.contains(shop)) return;
    browsed << shop;
    // The page that was open has just been looked at under the plain name of the place, so the
    // loop passes over it.
    const int first = shop->CurrentPage();
    for (int page = 0; page < shop->Pages.size(); ++page) {
      if (page == first) continue;
      shop->OpenPage(page);
      play.Wait(0);
      look(QString("%1, page %2").arg(place).arg(page + 1));
    }
  };

  // A deleted tab turns null here. A bare pointer could match a new tab at the same address, which
  // would then be skipped.
  QList<QPointer<QQuickItem>> visited;
  // The stage's own tabs stay in sight behind the window and would otherwise be clicked as if they
  // belonged to it.
  for (QQuickItem* tab : TabsOf(play)) visited << tab;  // of the stage
  play.GM.OCF->Open(window);
  if (play.GM.OCF->Current() != window) return false;
  play.Wait(0.25);
  browse(window);
  // The tabs inside a page come before the next page. Some are made anew with each page.
  for (int count = 0; count < 40; ++count) {
    // A selected tab counts as visited because its page has already been browsed. The search ends
    // when no new tab is left, or after 40 rounds.
    const QList<QQuickItem*> tabs = TabsOf(play);
    for (QQuickItem* tab : tabs)
      if (tab->property("selected").toBool()) visited << tab;
    // From the end, as what is painted last lies deepest in the page.
    const auto tab =
        std::find_if(tabs.rbegin(), tabs.rend(), [&](auto* tab) { return !visited.contains(tab); });
    if (tab == tabs.rend()) break;
    visited << *tab;
    // The way to another window, which has its own turn.
    if ((*tab)->objectName() == "subclasses") continue;
    const QString name = QString("%1, tab %2 %3")
                             .arg(window)
                             .arg(tabs.indexOf(*tab) + 1)
                             .arg((*tab)->property("text").toString());
    QMetaObject::invokeMethod(*tab, "clicked");
    play.Wait(0);
    // The click led out of the window, or closed it.
    if (play.GM.OCF->Current() != window) return false;
    browse(name);
  }
  play.GM.OCF->CloseAll();
  play.Wait(0);
  return true;
}
