#pragma once

#include "Manager.h"

// Pets and what they give. Not built yet: time passes without effect.
class PetMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void GainExp(double /*seconds*/, int /*round*/) {}
};
