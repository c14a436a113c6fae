#pragma once

#include "Manager.h"

// The first hints of every feature. Not built yet: every part counts as done, and nothing waits for it.
class Tutorial : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  bool PartDone(int /*part*/) const { return true; }
  void FirstHint(int /*part*/) {}
  void PointAtEvolution() {}
  void WindowOpened(const char* /*name*/) {}
};
