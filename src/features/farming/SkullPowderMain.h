#pragma once

#include "Manager.h"

// The skull-powder shop. Not built yet.
class SkullPowderMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
