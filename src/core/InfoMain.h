#pragma once

#include "Manager.h"

// The help: a page for every part of the game.
class InfoMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Selected, int)
  SHOWN(Title, QString)
  SHOWN(Description, QString)

 public:
  using Manager::Manager;

  // Opens the page of the window that help was called from.
  void OpenInfo(const QString& window);
  Q_INVOKABLE void ClickCategory(int id) { selected = id; }
  // The pages there are, in their order, and their names.
  Q_INVOKABLE QList<int> Categories() const;
  Q_INVOKABLE QString CategoryName(int id) const;
  Q_INVOKABLE bool Locked(int id) const;
  Q_INVOKABLE QString Requirement(int id) const;

 private:
  int selected = 0;
};
