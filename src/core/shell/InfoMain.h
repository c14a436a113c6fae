#pragma once

#include "Manager.h"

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
  SHOWN(Selected, int)

 public:
  explicit InfoMain(GameManager& gm);

  // Opens the page of the window that help was called from.
  void OpenInfo(const QString& window);
  Q_INVOKABLE void ClickCategory(int place);

 private:
  int selected = 0;
};
