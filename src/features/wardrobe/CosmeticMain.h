#pragma once

#include "Manager.h"

// The wardrobe. Not built yet.
class CosmeticMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
