#pragma once

#include "Manager.h"

// Items that enemies leave behind. Not built yet: they leave none.
class EquipmentDrop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  bool ItemDrop() { return false; }  // whether an item was made
  void QuantityDropped(double /*drops*/) {}
};
