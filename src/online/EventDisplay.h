#pragma once

#include "Manager.h"

// The boss event. Not built yet.
class EventDisplay : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
