#pragma once

#include <QPointF>
#include <span>

#include "Classes.h"

// The 462 nodes of the talent tree, and all that follows from their table. Each of the six classes has a
// section of the same shape.
namespace Talents {

// What nodes raise. A loadout keeps its summary in this order.
enum Stat {
  STR,
  CON,
  DEX,
  AGI,
  LCK,
  Potato,
  Exp,
  FightingEfficiency,
  DeathPerk,
  ConfectionExp,
  WormChance,
  WormPlus,
  LarvaPlus,
  ReincarnationBonus,
  ClassAttribute,
  DropBonusesChance,
  CritDmg,
  MilkBonus,
  BrewExp,
  Residue,
  PetLevelExp,
  Skill,  // of the section's class, and only for that class
  // Several of those, which one node strengthens together.
  WormLarva,
  AllStats,
  AllBonuses,
  AllStatsBonuses,
  Nothing,
};
constexpr int statCount = Skill + 1;
constexpr int wholeTree = 3720;  // points for all that one class can have

// The second tier lies at the outer end of a section, behind a gate.
enum Kind { Small, SmallT2, Big, BigT2, Giant, GiantT2 };

// One number for a node of any size. The record counts each size from 1.
constexpr int S(int index) {
  return index;
}
constexpr int B(int index) {
  return 342 + index;
}
constexpr int G(int index) {
  return 426 + index;
}
constexpr int lastID = G(36);
constexpr int Start = -1;  // as an opener: the section's class is being played

// A number for each node, as the record keeps them: levels, or the order of purchase.
struct PerNode {
  std::array<int32_t, 343> PlayerData::*small;
  std::array<int32_t, 85> PlayerData::*big;
  std::array<int32_t, 37> PlayerData::*giant;

  auto& operator()(auto& PD, int id) const {
    return id > G(0) ? (PD.*giant)[id - G(0)] : id > B(0) ? (PD.*big)[id - B(0)] : (PD.*small)[id];
  }
};
constexpr PerNode Level{&PlayerData::Node, &PlayerData::BigNode, &PlayerData::GiantNode};
constexpr PerNode Stamp{&PlayerData::NodeOrder, &PlayerData::BigNodeOrder, &PlayerData::GiantNodeOrder};

struct Node {
  Kind kind;
  int index;
  struct {
    Stat first, second = Nothing;
  } stats;
  std::array<int, 4> openers;  // any one of them at its cap
  int row = 0;                 // in the table, which gives it its class and place

  int ID() const { return kind >= Giant ? G(index) : kind >= Big ? B(index) : S(index); }
  bool IsTier2() const { return kind % 2; }
  int Price() const;
  int Cap() const;
  int Class() const;
  // From the middle of the tree, in steps: two neighbours are at least one apart.
  QPointF Place() const;

  bool Raises(Stat stat) const;
  // The percent by which it multiplies what other nodes give; 0 for a node that gives something itself.
  int Strength() const;

  bool Maxed(const PlayerData& PD) const { return Level(PD, ID()) >= Cap(); }
  // By its neighbours, its class and the gate.
  bool Open(const PlayerData& PD) const;
  // Under a cloud, until its class has come far enough.
  bool Covered(const PlayerData& PD) const;
};

std::span<const Node> Nodes();
const Node& NodeOf(int id);

// A place in the Ruzoza's section, as it lies in the section of this class.
QPointF InSection(int job, QPointF place);

// Between two nodes of which one opens the other, or from a class (`Start`) to where it begins.
struct Line {
  int from, to;

  bool Lit(const PlayerData& PD) const;
};
const std::vector<Line>& Lines();

// The points that have to be invested before the next node of the second tier.
int PointSpentRequired(const PlayerData& PD);

// Of all nodes that give this stat.
int Levels(const PlayerData& PD, Stat stat);
// What the second tier makes of such an amount.
double Strengthened(const PlayerData& PD, Stat stat, double amount);
int SkillLevel(const PlayerData& PD, int job);

}  // namespace Talents
