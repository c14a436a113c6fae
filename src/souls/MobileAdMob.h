#pragma once

#include "Manager.h"

// The ad and its reward. Not built yet.
class MobileAdMob : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
