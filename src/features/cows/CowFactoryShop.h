#pragma once

#include "Manager.h"

// The residue shop. Not built yet.
class CowFactoryShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
