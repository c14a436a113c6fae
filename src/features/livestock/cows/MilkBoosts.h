#pragma once

#include <optional>
#include <span>

#include "LargeNumber.h"

class GameManager;
struct PlayerData;

// Milk in a boost raises a bonus. Plenty of it brews levels, high levels make calcium, and the calcium of a
// pair ferments: each of the three multiplies what the milk gives.
enum class BoostID {
  Attack,
  HP,
  Potato,
  ClassExp,
  Perk,
  Confection,
  Whack,
  Poop,
  WormsQty,
  LarvaQty,
  HealthyPotato,
  PetRankExp,
  GrasshopperDmg,
  PetDmg,
};

// (base + step × level) × growth^level
struct StageCost {
  double base, step, growth;
  LargeNumber operator()(double level) const { return Round((step * level + base) * Pow(BD(growth), level)); }
};

struct MilkBoost {
  const char* name;  // in the ids of its texts
  LargeNumber PlayerData::*milk;
  LargeNumber PlayerData::*brewingExp;
  double PlayerData::*brewingLevel;
  LargeNumber PlayerData::*calcium;
  const char* icon;
  void (*recompute)(GameManager& GM, bool important);
  int raises = 0;  // a currency that evolves
};

// What the two boosts of a pair share.
struct BoostPair {
  MilkBoost boosts[2];
  struct {
    int area = 0, ascensions = 0;
  } lock;
  bool late = false;  // it brews whatever the milk in all, and a huge gain is shown with all its decimals
  struct {
    LargeNumber (*strength)(LargeNumber milk);
    double needed = 0;  // before it gives anything
  } milk;
  struct {
    double threshold;  // milk
    double base, logarithm;
    StageCost cost;
    double step;  // of its factor, a level
  } brewing;
  struct {
    double threshold;  // brewing level
    LargeNumber (*factor)(LargeNumber calcium);
    std::optional<double> needed = {};  // where its text names one
  } calcium;
  struct {
    const char* name;
    const char* lockText;
    LargeNumber PlayerData::*exp;
    double PlayerData::*level;
    double threshold;  // calcium of both
    LargeNumber (*rate)(LargeNumber calcium);
    StageCost cost;
    double step;
  } fermenting;

  bool Unlocked(const PlayerData& PD) const;

  // What a boost adds to a factor of 1.
  LargeNumber Gain(const PlayerData& PD, const MilkBoost& boost) const;
  double BrewingFactor(const PlayerData& PD, const MilkBoost& boost) const;
  double FermentingFactor(const PlayerData& PD) const;

  // What drives a stage, and what it makes in a second.
  LargeNumber BrewingMilk(const PlayerData& PD, const MilkBoost& boost) const;
  LargeNumber BrewingRate(const PlayerData& PD, const MilkBoost& boost) const;
  LargeNumber CalciumRate(const PlayerData& PD, const MilkBoost& boost) const;
  LargeNumber Calcium(const PlayerData& PD) const;
  LargeNumber FermentingRate(const PlayerData& PD) const;

  // Brews, makes calcium and ferments for that long, in one step.
  void Work(GameManager& GM, int seconds) const;
};

std::span<const BoostPair> BoostPairs();
LargeNumber BoostFactor(const PlayerData& PD, BoostID boost);
