#pragma once

#include <QList>
#include <span>

#include "Cells.h"
#include "ShowUnlock.h"

// Everything that differs between the windows stands in their rows. The screen of a window is the file
// <name>Window.qml; its title is the text "OpenCloseFeature.<name>".
struct Window {
  // The dock's drawers from top to bottom, and the sky over the battle.
  enum Place { Upgrades, Battle, Farmer, Farm, Rebirth, Menu, MenuItself, Sky };

  const char* name;
  const char* icon;
  Place place;
  ShowUnlock::Feature feature = ShowUnlock::Always;
  bool needsServer = false;     // without one, its place is the menu
  bool refreshesLocks = false;  // just before it opens
  // For a button that comes and goes, or that another window takes over.
  bool (*present)(const GameManager& GM) = [](const GameManager&) { return true; };
  bool (*opens)(const GameManager& GM) = [](const GameManager&) { return true; };
  void (*opened)(GameManager& GM) = [](GameManager&) {};
  void (*closed)(GameManager& GM) = [](GameManager&) {};
  // How many things wait for the player; one, or `true`, shows as "!".
  int (*badge)(const GameManager& GM) = [](const GameManager&) { return 0; };
  // A few letters on the button, such as a cooldown.
  QString (*line)(const GameManager& GM) = [](const GameManager&) { return QString(); };
};

// These two and `RunningThings` stand in app/wiring/Windows.cpp.
std::span<const Window> Windows();
Window::Place PlaceOf(const Window& window, const GameManager& GM);

const Window* WindowNamed(const QString& name);  // null if there is none

// What runs for a while, shown small over the battle: buffs, potions, a challenge. Their names are seen when
// the player unfolds them.
QList<FactRow> RunningThings(const GameManager& GM);
