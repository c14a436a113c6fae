#pragma once

#include "Manager.h"

// The whack shop. Not built yet.
class WhackAPotatoShop : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
