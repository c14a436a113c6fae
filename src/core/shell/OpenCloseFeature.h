#pragma once

#include "Manager.h"

struct Window;

// One of the buttons by which a player reaches the windows.
class WindowButton : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  SHOWN(Locked, bool)
  SHOWN(Requirement, QString)

 public:
  WindowButton(const Window& window, Manager& owner, GameManager& gm)
      : Shown(&owner), window(window), GM(gm) {}

 private:
  const Window& window;
  GameManager& GM;
};

// The one place that switches the windows. At most one is open, over the battle; who opens the open one
// closes it.
class OpenCloseFeature : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Current, QString)
  // The features, and what lies behind the button of the menu.
  ROWS(Buttons, WindowButton)
  ROWS(MenuButtons, WindowButton)
  Q_PROPERTY(WindowButton* Menu MEMBER menu CONSTANT)

 public:
  explicit OpenCloseFeature(GameManager& gm);

  Q_INVOKABLE void Open(const QString& name);
  Q_INVOKABLE void CloseAll();
  bool IsOpen(const char* name) const;

  // The game's pages on the web: "chat", "wiki" and "patronage".
  Q_INVOKABLE QString Link(const QString& page) const;
  Q_INVOKABLE QString LinkTitle(const QString& page) const;

 private:
  void RebootOutpostTuto();

  const Window* current = nullptr;
  WindowButton* menu = nullptr;
};
