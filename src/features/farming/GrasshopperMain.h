#pragma once

#include "Manager.h"

// Grasshoppers against contagions. Not built yet: no contagion is beaten.
class GrasshopperMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  LargeNumber GetBonus(int /*contagion*/) const { return 1; }
  void CheckContagionLevel() {}
};
