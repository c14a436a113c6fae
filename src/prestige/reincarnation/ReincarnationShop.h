#pragma once

#include "Manager.h"

// The reincarnation shop. Not built yet.
class ReincarnationShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
