#pragma once

#include "Manager.h"

// Talent loadouts. Not built yet.
class BattleTalentLoadout : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void LoadoutAutoSave() {}
};
