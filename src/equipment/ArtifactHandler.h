#pragma once

#include <map>

#include "BonusID.h"
#include "Manager.h"

// Gems and jewels. Not built yet: no gem gives anything.
class ArtifactHandler : public Manager {
  Q_OBJECT

 public:
  explicit ArtifactHandler(GameManager& gm) : Manager(gm) { BonusList.fill(1); }

  // After a kill in this area, or on this floor of the portal.
  void DropWorldGem(int /*area*/) {}
  void DropPortalGem(int /*floor*/) {}
  void DropPlantGem(int /*plant*/) {}
  void DropGems(const std::map<int, double>& /*killsByAreaOrFloor*/, bool /*portal*/) {}

  std::array<LargeNumber, BonusIDEnum::FREELOADERSPECIAL + 1> BonusList;  // factors by bonus id
};
