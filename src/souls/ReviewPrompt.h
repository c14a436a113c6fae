#pragma once

#include "Manager.h"
#include "Setting.h"

// Asks a player who has ascended for a review: once a start, and only where there is a store to write it in.
class ReviewPrompt : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Asking, bool)
  Q_PROPERTY(QString Store MEMBER Store CONSTANT)

 public:
  using Manager::Manager;

  // Yes and Never settle it for good.
  Q_INVOKABLE void Answer(bool forGood);

  QString Store = Setting("links.store");

 private:
  bool answered = false;
};
