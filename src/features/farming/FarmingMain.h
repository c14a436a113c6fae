#pragma once

#include "Manager.h"

// Plots, plants and fries. Not built yet: time passes without effect.
class FarmingMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void TickPlantProduction(double /*seconds*/) {}
  void RefreshPlotTimeNeeded() {}
};
