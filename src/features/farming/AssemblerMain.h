#pragma once

#include "Manager.h"

// Assembly lines. Not built yet: they give nothing.
class AssemblerMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  LargeNumber GetAssemblerBonus(int /*bonusID*/) const { return 1; }
};
