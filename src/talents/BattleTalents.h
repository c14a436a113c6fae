#pragma once

#include "Manager.h"

// The talent tree of the classes. Not built yet: levels give no points.
class BattleTalents : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void CalculateCurrentTalentPoints() {}
  void ResetTalentTree() {}
  void ResetOrderNode() {}
};
