#pragma once

#include <span>

#include "PlayerData.h"
#include "Treasures.h"

struct Milestone {
  enum Type { BonusMultiplier, BonusPower, DropChance, GainMultiplier, GainPower } type;
  double factor;
};

// One kind of gem. Its id is its place in the table, and in the record's list.
struct GemKind {
  enum Source { World, Portal, Farm, Expedition };

  int32_t BonusID;
  int Rarity;  // 0 to 4
  GemColour Colour;
  int TranscendenceUnlock;
  Source source;
  int from;           // the first area, floor or plant that drops it
  int DropchancePPM;  // of one roll, in ten millions; on expeditions only its weight among the others
  double Bonus;       // the factor that the first gem gives
  double Gain;        // a factor for each gem; for the kinds that grow in proportion, a summand
  std::array<Milestone, 5> Milestones;

  // The gems it takes to reach a milestone.
  int Threshold(int milestone) const;
  std::span<const Milestone> Reached(double amount) const;
  // The factor that so many gems give; 0 for none.
  LargeNumber GetBonus(double amount) const;
  int Dropchance(double amount, int soulLevels) const;
};

std::span<const GemKind> GemKinds();

// What all gems together do to the reincarnation experience, whether they sit in the jewel or not.
double PassiveFactor(double gems);

// What it takes to raise the jewel from a tier.
struct JewelUpgrade {
  struct Price {
    int32_t resource;  // a BonusIDEnum
    LargeNumber amount;

    LargeNumber Stock(const PlayerData& PD) const;
    void Pay(PlayerData& PD) const;
    QString Name() const;
  };

  int transcendence;
  std::vector<Price> prices;
};

std::span<const JewelUpgrade> JewelUpgrades();
