#pragma once

#include "Shop.h"

// Fourteen upgrades, sold twice: sweet potatoes buy their levels, skull powder makes each of those levels
// stronger.
class EvolutionShop : public Shop {
  Q_OBJECT
  MADE_BY_GAME

 public:
  enum Ware { SweetPotato, SkullPowder };

  EvolutionShop(GameManager& gm, Ware ware);
  void Transcend();

 private:
  LargeNumber& stock;
};

class SweetDediradiMain : public EvolutionShop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit SweetDediradiMain(GameManager& gm) : EvolutionShop(gm, SweetPotato) {}
};

class SkullPowderMain : public EvolutionShop {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(IsOpen, bool)  // its tab of the window, in place of the sweet potatoes'

 public:
  explicit SkullPowderMain(GameManager& gm) : EvolutionShop(gm, SkullPowder) {}
  void Prepare() override;

  Q_INVOKABLE void Open(bool open);

 private:
  bool chosen = false;
};
