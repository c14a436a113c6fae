/*
 * Keeps the selected tile and answers each question about it from a fresh OnCounter, so the texts
 * follow the current overview.
 */
#include "EventShelves.h"

#include "EventDisplay.h"

EventShelf::EventShelf(EventDisplay& event, GameManager& gm)
    : Shown(&event), event(event), GM(gm), overview(event.Overview) {}

void EventShelf::Select(int tile) {
  // A tile number outside the stock clears the selection.
  selected = tile >= 0 && tile < Stock().size() ? tile : -1;
}

QString EventShelf::Title() const {
  return OnCounter().title;
}
QString EventShelf::Description() const {
  return OnCounter().description;
}
QString EventShelf::Price() const {
  return OnCounter().price;
}
bool EventShelf::Affordable() const {
  return OnCounter().affordable;
}
bool EventShelf::ForSale() const {
  return OnCounter().forSale;
}
