#pragma once

#include <cstdint>
#include <vector>

// The six talent trees of the subclasses have one shape and differ in what their nodes raise.
namespace SubclassTrees {

constexpr int nodeCount = 16;

struct Place {
  int tier;
  int row;        // from the roots up
  double column;  // 0 to 8
  std::vector<int> PreviousConnected;

  // So many points go to other nodes before this one takes its next.
  int Cooldown() const { return tier == 1 ? 5 : tier == 2 ? 10 : 20; }
};

struct Talent {
  int32_t bonusID;
  double Bonus, Increment;

  double Factor(int points) const;
};

const Place& PlaceOf(int node);
const Talent& TalentOf(int subclass, int node);

}  // namespace SubclassTrees
