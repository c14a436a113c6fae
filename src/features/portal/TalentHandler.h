#pragma once

#include "BonusID.h"
#include "Manager.h"

// The talents of the sub-classes. Not built yet: no talent gives anything.
class TalentHandler : public Manager {
  Q_OBJECT

 public:
  explicit TalentHandler(GameManager& gm) : Manager(gm) { bonusList.fill(1); }

  void UpdateBonus() {}

  std::array<double, BonusIDEnum::FREELOADERSPECIAL + 1> bonusList;  // factors by bonus id
};
