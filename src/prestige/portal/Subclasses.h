#pragma once

#include "PlayerData.h"

// Each class has one subclass, whose levels are earned in the portal. Only the current class's is in force.
struct SubclassEnum {
  enum : int { Global = -1, Agronomist, Demolisher, Digger, Reaper, Cowboy, Scrounger };
};

namespace Subclass {

constexpr int count = 6;

inline int Active(const PlayerData& PD) {
  return std::clamp(PD.CurrentClass - 1, 0, count - 1);
}
double TotalLevel(const PlayerData& PD);
LargeNumber ExpToLeave(double level);

}  // namespace Subclass

// What the levels give. Each bonus multiplies its value and then raises it to a power.
struct PortalBonus {
  // clang-format off
  enum : int {
    Dediradi, Skull, Milk, Brewing, Calcium, Confection, Poop, WormQty, LarvaEff, PetExp, PetRank, MinerPow,
    MinerExp, HDediradi, Fries, GHDmg, Protein, CardExp,
    PetExpDmg, Residue, ItemRat, CardPow,  // from the sum of all levels
    Count
  };
  // clang-format on
};

// A place in the list of a subclass, or in the global one.
struct BonusSlot {
  int id;
  int opensAt;  // level
  int malus;    // a later slot counts 150 or 300 levels less

  static int CountOf(int list) { return list == SubclassEnum::Global ? 4 : 6; }
  static BonusSlot Of(int list, int place);
};

// The size of the bonuses, for a record and what has been bought in the portal's shop.
class SubclassBonuses {
 public:
  SubclassBonuses(const PlayerData& PD, const std::array<double, 27>& shop) : PD(PD), shop(shop) {}

  // What opens the slots of a list.
  double Level(int list) const;
  LargeNumber CalcBoni(BonusSlot slot, int list) const;      // the exponent
  LargeNumber CalcFlatBoni(BonusSlot slot, int list) const;  // the factor
  int32_t Raises(int id) const;                              // as a BonusIDEnum

 private:
  double EffectiveLevel(BonusSlot slot, int list) const;
  bool Evolved(int id) const;
  LargeNumber BaseFactor(int id, double level) const;

  const PlayerData& PD;
  const std::array<double, 27>& shop;
};
