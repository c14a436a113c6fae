#pragma once

#include "Manager.h"

// The expedition shop. Not built yet.
class ExpeditionShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
