#pragma once

#include "Manager.h"

// The portal's shop. Not built yet: nothing is bought.
class PortalShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // By line of the shop. Some multiply and start at 1, the others are added and start at 0.
  std::array<double, 27> boniList = {1, 1, 1, 0, 0, 1, 1, 1, 0, 1, 0, 1, 1, 1,
                                     1, 0, 0, 0, 1, 1, 0, 1, 1, 1, 1, 0, 0};
};
