#pragma once

#include "Shop.h"

struct EndlessUpgrade;

// What residue buys: a page of upgrades that stay, and one of endless ones that every ascension takes.
class CowFactoryShop : public Shop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit CowFactoryShop(GameManager& gm);

  // Endless upgrades come back for free as residue is created again: a level each, and again soon while any
  // rises.
  void TryToBuyMaxUpgradeFree();
  bool RaiseForFree();  // one round of it; false if no level rose

  // With the new count of ascensions in the record; starting the same ascension again isn't `counted`.
  void Ascend(bool counted);
  void Transcend();

 private:
  void AddCapped();
  void AddEndless(const EndlessUpgrade& row);
  QString BestLevel(const EndlessUpgrade& row) const;
  QString Overview() const;
};
