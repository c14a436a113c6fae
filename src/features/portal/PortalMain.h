#pragma once

#include "Manager.h"

// The dimensional portal and the sub-classes. Not built yet: no sub-class gives anything.
class PortalMain : public Manager {
  Q_OBJECT

 public:
  explicit PortalMain(GameManager& gm) : Manager(gm) {
    FlatBoni.fill(1);
    TotalBoni.fill(1);
  }

  void LevelUp() {}  // as far as the experience goes
  void GiveExp() {}
  void SetSubclass() {}

  // What the current sub-class gives, by portal number: a factor and an exponent.
  std::array<LargeNumber, 22> FlatBoni;
  std::array<LargeNumber, 22> TotalBoni;

  // Computed by the stats.
  LargeNumber EXPBoni = 1;
  double SeedBoni = 1;
};
