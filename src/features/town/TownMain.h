#pragma once

#include "Manager.h"

// Town buildings. Not built yet: time passes without effect.
class TownMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void BuildTick(int /*seconds*/) {}
};
