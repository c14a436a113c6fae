#pragma once

#include "Manager.h"

// The bag and the worn gear. Not built yet: what is worn gives nothing.
class Inventory2Main : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  LargeNumber GetEquipmentBonus(int /*kind*/) const { return 0; }
  void UpdateInventorySize(int /*slots*/) {}
};
