#pragma once

#include "Manager.h"

// The boss event's rewards. Not built yet.
class EventReward : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
