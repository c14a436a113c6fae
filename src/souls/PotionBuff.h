#pragma once

#include <span>

#include "Manager.h"

struct Potion {
  const char* name;
  int32_t PlayerData::*stock;
  double PlayerData::*time;  // seconds left
  double PlayerData::*bonus;

  QString Picture() const { return QStringLiteral("potion/") + name; }
};

// The soul potions: which there are, how one is found, and their timers.
class PotionBuff : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  static constexpr double strength = 0.5;

  // In the order in which they come into the game.
  static std::span<const Potion> Potions();
  // How many of them the player has come to.
  int KindsOnOffer() const;
  QString Title(const Potion& potion) const;
  // What the ids of its title and description begin with.
  QByteArray Texts(const Potion& potion) const;

  void Prepare() override { RunTimers(0); }

  // With 0 no time passes, and the bonuses follow the timers.
  void PotionRunning(int seconds);
  // As many of them as there are; each adds an hour.
  bool Use(const Potion& potion, int quantity);
  // Adds one of the kinds on offer to the stock.
  const Potion& WhichPotionReward();

 private:
  // True if a bonus has come or gone.
  bool RunTimers(int seconds);
};
