#pragma once

#include "Manager.h"

// Worm breeding and confections. Not built yet: time passes without effect.
class WormsBreedingMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void TickConfections(int /*steps*/) {}
  void Reincarnate() {}
};
