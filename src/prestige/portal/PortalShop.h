#pragma once

#include "Shop.h"

// Lasting upgrades for mega seeds. Up to three tiers of an upgrade add up to the value of their line.
class PortalShop : public Shop {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(MegaSeedText, QString)
  SHOWN(Chunks, QString)  // that aren't a mega seed yet
  SHOWN(SeedText, QString)
  SHOWN(SeedShare, double)
  SHOWN(PassiveSeedIncomeText, QString)  // empty without one
  SHOWN_MEMBER(HidesMaxed, bool, PD.hidePortalShopMaxUpgrade)

 public:
  // clang-format off
  enum Line {
    PortalPoints, SubClassExp, BoniSubClass, ExpoHPReduction, AscensionPoint, PEnemyHPDMGReduction,
    ReincEXPReduction, SWPSkullPowder, BoniSubclassMalusReduction, ExpoCoins, OutpostPityReduction,
    OutpostRarity, OutpostResourceAmount, TownBuildingTime, TownBuildingCostReduction, TownBuilder,
    ItemMinRarity, PetPromotionMax, PetChance, PeelMax, PeelRate, SpaceCandyMax, SpaceCandyRate, WhackScore,
    GlobalBoni, PassiveSeedIncome, UpgradePassiveSeedIncome,
    LineCount
  };
  // clang-format on

  explicit PortalShop(GameManager& gm);

  void Prepare() override;
  void Frame(float seconds) override;
  void Transcend(double share);

  Q_INVOKABLE void ShowHideMaxUpgrade() { PD.hidePortalShopMaxUpgrade = !PD.hidePortalShopMaxUpgrade; }

  std::array<double, LineCount> boniList;

 private:
  void AddTiers(Line line);
  void CountLines();
  void Bought(Line line);
  double PassiveIncome() const;

  float timer = 0;  // seconds towards the next payment
};
