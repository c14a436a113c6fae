#pragma once

#include "Manager.h"

// The title screen. Not built yet.
class StartingScreen : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
