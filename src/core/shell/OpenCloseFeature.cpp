/*
 * Switches the game's windows and builds the buttons that lead to them. The constructor makes one
 * button per row of the window table, and PlaceButtons later sorts these same buttons into
 * drawers, menu and sky. Two pointers hold the state: the open window, and one that waits behind a
 * visited window. Open checks a window's conditions, closes what is open and then runs the new
 * window's hooks. CloseAll runs the closing hooks and takes down notices, while Back returns to
 * the waiting window.
 */
#include "OpenCloseFeature.h"

#include <algorithm>
#include <utility>

#include "InfoMain.h"
#include "NotificationManager.h"
#include "Setting.h"
#include "Text.h"
#include "Windows.h"
#include "Wiring.h"

const Window* WindowNamed(const QString& name) {
  for (const Window& window : Windows())
    if (name == QLatin1String(window.name)) return &window;
  return nullptr;
}

OpenCloseFeature::OpenCloseFeature(GameManager& gm) : Manager(gm) {
  // The order must follow Window::Place, whose first five values serve as indices into Drawers.
  for (const char* title :
       {"OpenCloseFeature.BattleUpgrade", "OpenCloseFeature.Drawer.Battle", "OpenCloseFeature.Drawer.Farmer",
        "OpenCloseFeature.Drawer.Farm", "OpenCloseFeature.Drawer.Rebirth"})
    Drawers << new DockDrawer(title, *this);
  Menu = new DockDrawer("OpenCloseFeature.SubMenu", *this);
  for (const Window& window : Windows()) Buttons << new WindowButton(window, *this, GM);
}

void OpenCloseFeature::PlaceButtons() {
  const auto at = [this](int place) {
    // Filters a copy of the list, so Buttons keeps the full set while the places share its
    // buttons.
    QList<WindowButton*> buttons = Buttons;
    buttons.removeIf([&](const WindowButton* button) { return PlaceOf(button->window, GM) != place; });
    return buttons;
  };
  for (int drawer = 0; drawer < Drawers.size(); ++drawer) Drawers[drawer]->Buttons = at(drawer);
  Menu->Buttons = at(Window::Menu);
  // The table needs a window at this place, since first() must not be called on an empty list.
  MenuButton = at(Window::MenuItself).first();
  SkyButtons = at(Window::Sky);
}

QString OpenCloseFeature::Current() const {
  return current ? current->name : QString();
}

bool OpenCloseFeature::IsOpen(const char* name) const {
  return current && !qstrcmp(current->name, name);
}

bool OpenCloseFeature::IsAnyOpen(std::initializer_list<const char*> names) const {
  return std::ranges::any_of(names, [this](const char* name) { return IsOpen(name); });
}

const DockDrawer* OpenCloseFeature::DrawerOf(const char* name) const {
  // The name must stand in the table, as the result of the lookup is used directly.
  const Window::Place place = PlaceOf(*WindowNamed(name), GM);
  if (place == Window::Menu) return Menu;
  // MenuItself and Sky lie past the five drawers, so the size test gives null for them before
  // Drawers is indexed.
  return place < Drawers.size() && !Drawers[place]->Only() ? Drawers[place] : nullptr;
}

QStringList OpenCloseFeature::WayTo(const char* name) const {
  // The list runs backwards: the window's own button first, then the drawer or menu to press
  // before it.
  QStringList way{QString("open ") + name};
  if (const DockDrawer* drawer = DrawerOf(name))
    way << (drawer == Menu ? QString("open SubMenu") : QString("drawer " + drawer->Title()));
  return way;
}

void OpenCloseFeature::Open(const QString& name) {
  const Window* window = WindowNamed(name);
  if (!window || !window->present(GM)) return;
  // Stands before the lock test, so an open window can be closed even if its feature has become
  // locked meanwhile.
  if (current == window) return CloseAll();
  // A locked window shows its requirement instead, and the open one stays open.
  if (!GM.SHU->Unlocked(window->feature)) return GM.SHU->CheckUnlock(window->feature);
  if (!window->opens(GM)) return;
  if (window->refreshesLocks) GM.SHU->CurrentUnlock();

  // The help lies behind the menu, and opens on the page of the window that the player comes from.
  if (!IsOpen("SubMenu")) GM.IFM->OpenInfo(Current());
  // Has to follow the call for the help above, which still needs the name of the open window.
  CloseAll();
  // Set before the hooks run, so that they find the new window open.
  current = window;
  window->opened(GM);
  Wiring::WindowOpened(GM, window->name);
  emit changed();
}

void OpenCloseFeature::Visit(const QString& name) {
  // One window can wait at a time. A further visit is a plain Open, which on success closes the
  // waiting window too.
  if (waiting || name == Current()) return Open(name);
  // Taking the open window out of `current` keeps Open from running its closed hook. If Open
  // succeeds, the old window becomes the waiting one; if it refuses, the old window is put back.
  const Window* from = std::exchange(current, nullptr);
  Open(name);
  (current ? waiting : current) = from;
}

void OpenCloseFeature::Back() {
  // Taken out before CloseAll, which would close the waiting window as well. Its opened hook does
  // not run again, as it was not closed. With nothing waiting, this is a plain close.
  const Window* to = std::exchange(waiting, nullptr);
  CloseAll();
  current = to;
  emit changed();
}

void OpenCloseFeature::CloseAll() {
  emit closing();
  // Both pointers are emptied before the first hook runs, so a hook finds no window open.
  for (const Window* window : {std::exchange(current, nullptr), std::exchange(waiting, nullptr)})
    if (window) window->closed(GM);
  GM.NTM->CloseInputNotif();
  GM.SHU->CloseCheckUnlockBox();
  Wiring::WindowsClosed(GM);
  emit changed();
}

QList<FactRow> OpenCloseFeature::Signs() const {
  return RunningThings(GM);
}

QString OpenCloseFeature::Link(const QString& page) const {
  return Setting("links." + page);
}

QString OpenCloseFeature::LinkTitle(const QString& page) const {
  return Text(("OpenCloseFeature.Link." + page).toUtf8());
}

// The buttons

QString WindowButton::Name() const {
  return window.name;
}
QString WindowButton::Title() const {
  return Text(QByteArray("OpenCloseFeature.") + window.name);
}
QString WindowButton::Icon() const {
  return window.icon;
}
bool WindowButton::InSight() const {
  return window.present(GM) && GM.SHU->InSight(window.feature);
}
bool WindowButton::Locked() const {
  return !GM.SHU->Unlocked(window.feature);
}
bool WindowButton::Open() const {
  return GM.OCF->IsOpen(window.name);
}
int WindowButton::Badge() const {
  return Locked() ? 0 : window.badge(GM);
}
QString WindowButton::Line() const {
  return Locked() ? QString() : window.line(GM);
}

// The drawers

QList<WindowButton*> DockDrawer::Seen() const {
  QList<WindowButton*> seen;
  std::ranges::copy_if(Buttons, std::back_inserter(seen), &WindowButton::InSight);
  return seen;
}

QString DockDrawer::Title() const {
  return Text(title);
}
bool DockDrawer::InSight() const {
  return std::ranges::any_of(Buttons, &WindowButton::InSight);
}
WindowButton* DockDrawer::Only() const {
  const auto seen = Seen();
  return seen.size() == 1 ? seen[0] : nullptr;
}
QStringList DockDrawer::Icons() const {
  QStringList icons;
  // As soon as one button in sight is open, the icons of the locked ones are left out; a wholly
  // locked drawer shows the locked icons.
  const bool locked = Locked();
  for (const WindowButton* button : Seen())
    if (button->Locked() == locked) icons << button->Icon();
  return icons;
}
bool DockDrawer::Locked() const {
  // Holds for a drawer with nothing in sight as well, as all_of is true for an empty list.
  return std::ranges::all_of(Seen(), &WindowButton::Locked);
}
bool DockDrawer::Open() const {
  return std::ranges::any_of(Buttons, &WindowButton::Open);
}
int DockDrawer::Badge() const {
  // Gives 0 or 1 and not a sum: buttons with 3 and 2 waiting things make 1.
  return std::ranges::any_of(Seen(), &WindowButton::Badge);
}
