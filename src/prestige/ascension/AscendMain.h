#pragma once

#include "Manager.h"

// Ascension. Not built yet.
class AscendMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void AscensionNoReset() {}
  void CalculateAscPoint() {}
  void CalculateAscExpRequired() {}
};
