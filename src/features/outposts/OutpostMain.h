#pragma once

#include "Manager.h"

// The outposts. Not built yet.
class OutpostMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
  // After an expedition, with the roll that it set out with.
  void OutpostRoll(double /*roll*/, int /*hours*/) {}
};
