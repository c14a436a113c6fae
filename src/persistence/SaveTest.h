#pragma once

#include "Manager.h"

// Loading a save. Not built yet.
class SaveTest : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
