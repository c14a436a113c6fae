/*
 * Decides for each left press whether it may pass to what lies below. The press handler remembers
 * where a passed press fell and which item would take it; the event filter then stamps the time of
 * its release, and the next press is measured against all three. A swallowed press changes none of
 * them, so a third one is still compared with the click that went through.
 */
#include "DoubleClickGuard.h"

#include <QCoreApplication>
#include <QQuickWindow>
#include <algorithm>

DoubleClickGuard::DoubleClickGuard() {
  setAcceptedMouseButtons(Qt::LeftButton);
  QCoreApplication::instance()->installEventFilter(this);
}

bool DoubleClickGuard::eventFilter(QObject* receiver, QEvent* event) {
  const bool release = event->type() == QEvent::MouseButtonRelease || event->type() == QEvent::TouchEnd;
  if (release && receiver == window() && !swallowing) {
    // Who has pulled a list didn't click.
    const QQuickItem* holder = window()->mouseGrabberItem();
    clickedAt = !holder || holder == taker ? static_cast<const QInputEvent*>(event)->timestamp() : 0;
  }
  // Left to itself, a MouseArea loses every second of a finger's quick taps.
  const bool lost = event->type() == QEvent::MouseButtonDblClick && receiver->inherits("QQuickMouseArea");
  if (lost) event->accept();
  return lost;
}

void DoubleClickGuard::mousePressEvent(QMouseEvent* event) {
  constexpr quint64 soon = 300;
  const QPointF point = event->scenePosition();
  // Searches the place of the earlier press, not of this one, to see whether that click has
  // changed what lies there.
  QQuickItem* const now = TakerAt(place, window()->contentItem());
  const auto stopsList = [](const QQuickItem* item) { return item && item->property("stopsList").toBool(); };
  // Time runs from the release. The subtraction is unsigned, so a timestamp smaller than clickedAt
  // wraps to a huge number and counts as late.
  const bool secondHalf = event->timestamp() - clickedAt < soon && QLineF(place, point).length() <= reach &&
                          !stopsList(taker) && !stopsList(now);
  const bool once = taker && taker->property("navigates").toBool() && !taker->property("steps").toBool();
  swallowing = secondHalf && (now != taker || once);
  event->setAccepted(swallowing);
  if (!swallowing) {
    place = point;
    taker = TakerAt(point, window()->contentItem());
  }
  emit pressed(swallowing ? nullptr : taker);
}

// What would get a press there if this item let it through.
QQuickItem* DoubleClickGuard::TakerAt(QPointF point, QQuickItem* within) const {
  if (within == this || !within->isVisible() || !within->isEnabled()) return nullptr;
  const bool hit = within->contains(within->mapFromScene(point));
  // Without clipping, children may stick out of their parent, so a miss ends the search only if
  // the item clips.
  if (within->clip() && !hit) return nullptr;
  QList<QQuickItem*> children = within->childItems();
  std::ranges::stable_sort(children, {}, &QQuickItem::z);
  for (auto child = children.rbegin(); child != children.rend(); ++child)
    if (QQuickItem* found = TakerAt(point, *child)) return found;
  // An item that only watches says that it takes them, too.
  const auto is = [=](auto... types) { return (within->inherits(types) || ...); };
  // A MouseArea has an enabled property of its own, which isEnabled() above doesn't see.
  const bool takes = is("QQuickMouseArea", "QQuickMultiPointTouchArea", "QQuickTextInput") &&
                     within->acceptedMouseButtons() & Qt::LeftButton && within->property("enabled").toBool();
  return hit && takes ? within : nullptr;
}
