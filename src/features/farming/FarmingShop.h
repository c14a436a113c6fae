#pragma once

#include "Manager.h"

// The farming shop. Not built yet.
class FarmingShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
