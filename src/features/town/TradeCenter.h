#pragma once

#include "Manager.h"

// The trade center. Not built yet.
class TradeCenter : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
