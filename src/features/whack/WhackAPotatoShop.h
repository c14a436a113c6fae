#pragma once

#include "Shop.h"

// What whack points buy: a better game, stronger buffs, and something for nearly every other feature.
class WhackAPotatoShop : public Shop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit WhackAPotatoShop(GameManager& gm);

 private:
  void GamePage();
  void FarmPage();
  void PetPage();
};
