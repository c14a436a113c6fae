#pragma once

#include "Cells.h"
#include "Manager.h"

struct Window;

// One of the buttons by which a player reaches the windows.
class WindowButton : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  // Of the locked ones a player sees only the next few.
  SHOWN(InSight, bool)
  SHOWN(Locked, bool)
  SHOWN(Open, bool)
  SHOWN(Badge, int)
  SHOWN(Line, QString)

 public:
  WindowButton(const Window& window, Manager& owner, GameManager& gm)
      : Shown(&owner), window(window), GM(gm) {}

  const Window& window;

 private:
  GameManager& GM;
};

// One place of the dock, which holds the windows that belong together.
class DockDrawer : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Buttons, WindowButton)
  SHOWN(Title, QString)
  SHOWN(InSight, bool)
  // A drawer with a single button in sight is that button.
  SHOWN(Only, WindowButton*)
  SHOWN(Icons, QStringList)
  SHOWN(Locked, bool)
  SHOWN(Open, bool)
  SHOWN(Badge, int)

 public:
  DockDrawer(const char* title, Manager& owner) : Shown(&owner), title(title) {}

 private:
  QList<WindowButton*> Seen() const;

  const char* title;
};

// The one place that switches the windows. At most one is open, over the battle; who opens the open one
// closes it. What differs between them stands in app/wiring/Windows.cpp.
class OpenCloseFeature : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Current, QString)
  // Every window that has a screen, and the same by their places.
  ROWS(Buttons, WindowButton)
  ROWS(Drawers, DockDrawer)
  ROWS(SkyButtons, WindowButton)
  Q_PROPERTY(DockDrawer* Menu MEMBER Menu CONSTANT)
  Q_PROPERTY(WindowButton* MenuButton MEMBER MenuButton CONSTANT)
  SHOWN(Signs, QList<FactRow>)  // of what runs for a while

 public:
  explicit OpenCloseFeature(GameManager& gm);
  void Start() override { PlaceButtons(); }
  // Before there is a stage. A place may depend on whether there is a server.
  void PlaceButtons();

  Q_INVOKABLE void Open(const QString& name);
  // Opens a window from within the open one, which waits as it is until the player goes `Back`.
  Q_INVOKABLE void Visit(const QString& name);
  Q_INVOKABLE void Back();
  Q_INVOKABLE void CloseAll();
  bool IsOpen(const char* name) const;
  bool IsAnyOpen(std::initializer_list<const char*> names) const;
  // The drawer or the menu that hides a window's button; null if the button is always in sight.
  const DockDrawer* DrawerOf(const char* name) const;
  // The objectNames of a window's button and of the one that brings it into sight.
  QStringList WayTo(const char* name) const;

  // The game's pages on the web: "chat", "wiki" and "patronage". A page without an address has no button.
  Q_INVOKABLE QString Link(const QString& page) const;
  Q_INVOKABLE QString LinkTitle(const QString& page) const;

  DockDrawer* Menu = nullptr;
  WindowButton* MenuButton = nullptr;

 signals:
  void closing();  // before what the window has selected is forgotten

 private:
  const Window* current = nullptr;
  const Window* waiting = nullptr;
};
