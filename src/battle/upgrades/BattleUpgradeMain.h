#pragma once

#include "CardShop.h"

// The potato shop: nineteen upgrades that last until the next reincarnation. Potatoes buy them until the
// thirtieth ascension, when there are only sweet ones left.
class BattleUpgradeMain : public CardShop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit BattleUpgradeMain(GameManager& gm);

  LargeNumber GetCost(int upgrade, double level) const override;
  // A new life begins without upgrades.
  void ResetUpgrade();

 private:
  const Card& CardAt(int upgrade) const override;
  QString Requirement(int upgrade) const override;
  QString PageRequirement(int page) const override;
  bool PageInSight(int page) const override;
  bool BoughtByItself(int upgrade) const override;
  QString Effect(int upgrade, double level, int count) const override;
  void Feed(int upgrade, bool important) override;
  void CountForQuest(double levels) override;
  bool Sweep() override;
};
