#pragma once

#include <span>

#include "ShowUnlock.h"

// A page of the help has the text "InfoMain.CategoryDescription[<id>]".
struct HelpTopic {
  int id;
  ShowUnlock::Feature feature = ShowUnlock::Always;
  QStringList windows = {};  // whose help it is; of several pages the last holds
  // Where only one tab of that window is meant.
  bool (*onTab)(const GameManager& GM) = [](const GameManager&) { return true; };
  bool (*present)(const GameManager& GM) = [](const GameManager&) { return true; };
  // The text's {0}.
  QString (*value)(const GameManager& GM) = [](const GameManager&) { return QString(); };
};

// In app/wiring/HelpTopics.cpp.
std::span<const HelpTopic> HelpTopics();
// Who has ascended has met these, though a new life locks them again.
bool KnownAfterAscension(ShowUnlock::Feature feature);

class InfoMain;

// One page of the help.
class HelpPage : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Name, QString)
  SHOWN(Description, QString)
  SHOWN(InSight, bool)
  SHOWN(Selected, bool)
  SHOWN(Locked, bool)
  SHOWN(Requirement, QString)

 public:
  HelpPage(int place, InfoMain& help, GameManager& gm);

 private:
  const int place;
  InfoMain& help;
  GameManager& GM;
};

// The help: a page for every part of the game.
class InfoMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Pages, HelpPage)
  SHOWN_MEMBER(Selected, int, selected)

 public:
  explicit InfoMain(GameManager& gm);

  // Opens the page of the window that help was called from.
  void OpenInfo(const QString& window);
  Q_INVOKABLE void ClickCategory(int place);

 private:
  int selected = 0;
};
