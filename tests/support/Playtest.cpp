/*
 * Plays the QML screens as a hand and an eye would. It finds items by their text or name, sends
 * mouse, wheel and key events to the window, and reads back texts or a picture. Wait moves the hub
 * and the screens' clock together, and Settle brings the layout up to date, so items are looked
 * for after it. `pointer` carries the position from Press over MoveTo to Release, which belong in
 * that order. What can't be found or opened throws.
 */
#include "Playtest.h"

#include <QRegularExpression>
#include <QTest>
#include <stdexcept>

#include "OpenCloseFeature.h"

namespace {

[[noreturn]] void Fail(const QString& why) {
  throw std::runtime_error(why.toStdString());
}

QPointF MiddleOf(const QQuickItem* item) {
  return item->mapToScene({item->width() / 2, item->height() / 2});
}

bool InSightAt(const QQuickItem* item, QPointF point) {
  // The item itself must contain the point; its ancestors matter only where they clip, as others
  // let their children show outside.
  for (const QQuickItem* part = item; part; part = part->parentItem())
    if ((part == item || part->clip()) && !part->contains(part->mapFromScene(point))) return false;
  return true;
}

// Whether something that doesn't belong to the item would get a press on it.
bool Covered(const QQuickItem* item, const QList<QQuickItem*>& items) {
  // The list is in the order of painting, so only later items can lie above. A mouse area inside
  // the item, or one whose parent also holds the item, counts as its own: a button's label isn't
  // covered by the button's mouse area.
  return std::any_of(items.begin() + items.indexOf(item) + 1, items.end(), [=](const QQuickItem* above) {
    return (above->acceptedMouseButtons() & Qt::LeftButton) && above->inherits("QQuickMouseArea") &&
           above->isEnabled() && !item->isAncestorOf(above) && !above->parentItem()->isAncestorOf(item) &&
           InSightAt(above, MiddleOf(item));
  });
}

void ScrollTo(const QQuickItem* item) {
  for (QQuickItem* list = item->parentItem(); list; list = list->parentItem()) {
    if (!list->inherits("QQuickFlickable")) continue;
    const QPointF at = list->mapFromScene(MiddleOf(item));
    // Moves the list only if the item's middle is outside it, and then centres it: at 500 in a
    // list 300 long, the position grows by 350 and the middle comes to 150.
    const auto scroll = [=](const char* position, double place, double length) {
      if (place < 0 || place >= length)
        list->setProperty(position, list->property(position).toDouble() + place - length / 2);
    };
    scroll("contentX", at.x(), list->width());
    scroll("contentY", at.y(), list->height());
  }
}

void Gather(const QQuickItem* parent, QList<QQuickItem*>& items) {
  QList<QQuickItem*> children = parent->childItems();
  // Siblings are painted by z, and those of equal z in their given order, so the sort must be
  // stable. Covered relies on this order.
  if (!std::ranges::is_sorted(std::as_const(children), {}, &QQuickItem::z))
    std::ranges::stable_sort(children, {}, &QQuickItem::z);
  // A hidden item takes all its descendants with it. The root isn't tested, so the content item
  // can stay at opacity 0 and its contents are still found.
  for (QQuickItem* child : std::as_const(children))
    if (child->isVisible() && child->opacity() > 0) Gather(child, items << child);
}

}  // namespace

Playtest::Playtest(GameManager& gm, QSize size) : GM(gm), screens(gm) {
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  view = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
  if (!view) Fail("The stage can't be loaded");
  // Painting takes longest, and is left out until somebody looks.
  view->contentItem()->setOpacity(0);
  view->requestActivate();
  Resize(size);
}

void Playtest::Resize(QSize size) {
  view->resize(size);
  QCoreApplication::processEvents();
  Settle();
}

void Playtest::Open(const QString& window) {
  GM.OCF->CloseAll();
  if (!window.isEmpty()) GM.OCF->Open(window);
  if (GM.OCF->Current() != window) Fail("The window " + window + " is locked, or there is none of that name");
  Wait(0.3);
}

void Playtest::Wait(double seconds) {
  constexpr int frame = ScreenClock::frame;
  Settle();
  // The last step takes the rest: were a frame 20 ms, 0.05 s would pass as 20, 20 and 10.
  for (int left = qRound(1000 * seconds); left > 0; left -= frame) {
    const int milliseconds = std::min(left, frame);
    GM.Advance(milliseconds / 1000.f);
    clock.Advance(milliseconds);
  }
  emit GM.changed();
  Settle();
}

// Lays out all that has changed.
void Playtest::Settle() {
  QCoreApplication::sendPostedEvents();
  // The call above leaves deferred deletions waiting, so they are asked for by name, or removed
  // rows would still be found.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  QEvent update(QEvent::UpdateRequest);
  QCoreApplication::sendEvent(view, &update);
}

// The hand

QPoint Playtest::PointOf(const Place& place) {
  if (const auto* point = std::get_if<QPoint>(&place)) return *point;
  const QString& name = std::get<QString>(place);
  const QQuickItem* item = Find(name);
  if (!item) Fail("Nothing is called \"" + name + "\". The screen says: " + Texts().join(" | "));
  ScrollTo(item);
  return MiddleOf(item).toPoint();
}

void Playtest::Click(const Place& place, Qt::MouseButton button) {
  pointer = PointOf(place);
  QTest::mouseClick(view, button, {}, pointer);
  Wait(0.1);
}

void Playtest::DoubleClick(const Place& place) {
  Click(place);
  // QTest sets its clock on by the double-click interval after each click, to keep clicks apart.
  // This takes it back to 100 ms, so Qt sees a pair.
  QTest::lastMouseTimestamp += 100 - QTest::mouseDoubleClickInterval;
  // The same point and not the same name, as the first click may have changed the screen.
  Click(pointer);
}

void Playtest::Press(const Place& place) {
  pointer = PointOf(place);
  QTest::mousePress(view, Qt::LeftButton, {}, pointer);
}

void Playtest::MoveTo(const Place& place) {
  constexpr int steps = 10;
  const QPoint from = pointer;
  pointer = PointOf(place);
  for (int step = 1; step <= steps; ++step) {
    QTest::mouseMove(view, from + (pointer - from) * step / steps, 20);
    Wait(0.02);
  }
}

void Playtest::Release() {
  // So long after the last move that nothing is flung.
  QTest::mouseRelease(view, Qt::LeftButton, {}, pointer, 200);
  Wait(0.1);
}

void Playtest::Hold(const Place& place, double seconds) {
  Press(place);
  // Qt tells a long press by the real time.
  const QQuickItem* held = view->mouseGrabberItem();
  const int holdTime = held ? held->property("holdTime").toInt() : 0;
  // An item without a `holdTime` gives 0 and costs no real time. A hold shorter than the item's
  // own time isn't waited for either, so it doesn't become a long press.
  if (holdTime > 0 && holdTime <= 1000 * seconds) QTest::qWait(holdTime + 50);
  Wait(seconds);
  Release();
}

void Playtest::Drag(const Place& from, const Place& to) {
  Press(from);
  MoveTo(to);
  Release();
}

void Playtest::Wheel(const Place& place, int notches) {
  pointer = PointOf(place);
  QWheelEvent turn(pointer, view->mapToGlobal(pointer), {}, {0, 120 * notches}, {}, {}, Qt::NoScrollPhase,
                   false);
  QCoreApplication::sendEvent(view, &turn);
  Wait(0.3);
}

void Playtest::Type(const QString& text) {
  for (const QChar letter : text) {
    // Qt's key codes for letters and digits are the codes of the upper-case characters.
    const int key = letter == '\n'   ? int{Qt::Key_Return}
                    : letter == '\t' ? int{Qt::Key_Tab}
                                     : letter.toUpper().unicode();
    for (const QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
      QKeyEvent event(type, key, {}, letter);
      QCoreApplication::sendEvent(view, &event);
    }
  }
  Wait(0.1);
}

// The eyes

QList<QQuickItem*> Playtest::Items(QQuickItem* root) const {
  QList<QQuickItem*> items;
  Gather(root ? root : view->contentItem(), items);
  return items;
}

QString Playtest::TextOf(const QQuickItem* item) {
  static const QRegularExpression lineBreak("<br/?>"), tag("<[^>]*>");
  if (!item->inherits("QQuickText") && !item->inherits("QQuickTextInput")) return {};
  QString text = item->property("text").toString();
  // Breaks become spaces before the other tags go, so "Gold<br>12" reads "Gold 12" and not
  // "Gold12". A text input has no such property, which reads as 0, plain text.
  if (item->property("textFormat").toInt() != Qt::PlainText) text.replace(lineBreak, " ").remove(tag);
  return text.simplified();
}

QStringList Playtest::Texts() const {
  QStringList texts;
  for (const QQuickItem* item : Items())
    if (const QString text = TextOf(item); !text.isEmpty()) texts << text;
  return texts;
}

QQuickItem* Playtest::Find(const QString& name) const {
  // A name such as "Buy#2" asks for the second match.
  static const QRegularExpression counted("^(.*\\S)#(\\d+)$");
  const QRegularExpressionMatch count = counted.match(name);
  const QString wanted = (count.hasMatch() ? count.captured(1) : name).simplified();

  const QList<QQuickItem*> items = Items();
  // Lower is better: 0 is exact and free, 1 partial and free, 2 exact but covered, 3 partial and
  // covered. Only the best rank that occurs is counted through, so "Buy#3" finds nothing where two
  // exact ones are free, even if partial matches exist.
  std::map<int, QList<QQuickItem*>> ranked;
  for (QQuickItem* item : items) {
    const QString text = TextOf(item);
    const bool exact = text == wanted || item->objectName() == wanted || item->property("art") == wanted;
    if (exact || text.contains(wanted)) ranked[2 * Covered(item, items) + !exact] << item;
  }
  if (ranked.empty()) return nullptr;
  return ranked.begin()->second.value(count.hasMatch() ? count.captured(2).toInt() - 1 : 0);
}

QImage Playtest::Picture() {
  const auto painted = [this] {
    Settle();
    const QList<QQuickItem*> items = Items();
    return std::none_of(items.begin(), items.end(), [](const QQuickItem* item) {
      constexpr int loading = 2;
      return item->inherits("QQuickImageBase") && item->property("status").toInt() == loading;
    });
  };
  // What has been painted comes in softly.
  for (int round = 0; round < 3; ++round) {
    if (!QTest::qWaitFor(painted, 20'000)) Fail("A drawing doesn't come");
    QTest::qWait(100);  // for the fight's figures
    // Only the signal goes out: its listeners can draw a frame while the game itself stands still.
    emit GM.Advanced();
    clock.Advance(200);
  }
  view->contentItem()->setOpacity(1);
  const QImage picture = view->grabWindow();
  view->contentItem()->setOpacity(0);
  return picture;
}
