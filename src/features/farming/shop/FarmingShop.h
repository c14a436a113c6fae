#pragma once

#include "Shop.h"

// The farm's shop: production for healthy potatoes, improvements for harvested plants, and two pages for
// fries.
class FarmingShop : public Shop {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(HidesMaxed, bool)
  SHOWN(OffersBuyAll, bool)

 public:
  enum ShopPage { ProductionPage, ImprovementPage, FriesPage, UniquePage };
  Q_ENUM(ShopPage)
  // The farm's own bonuses that have one-time upgrades.
  enum Family { Healthy, Fries, GrasshopperDamage, ContagionHP, Protein };

  explicit FarmingShop(GameManager& gm);
  void Prepare() override;
  void CreateFarmingShopUpgrade();
  // `before`: the transcendences before this one.
  void Transcend(int before);

  void OpenPage(int page) override;
  void Select(ShopTile* tile) override;
  Q_INVOKABLE void ClickShowHideMaxed() { PD.FarmingShopShowHideMaxed = !HidesMaxed(); }
  // The one-time upgrades from the cheapest on, up to the first that is too dear.
  Q_INVOKABLE void AutoBuyAll();
  void TryToAutoBuyPage1();

  // The power to which the family's result is raised.
  double Exponent(Family family) const;
  void RecomputePlantBonuses();

  ShopTile* autoPlot;

 private:
  void AddProduction();
  void AddImprovements();
  void AddFriesUpgrades();
  void AddUniques();
  QList<ShopItem> FarmUniques();
  QList<ShopItem> MainGameUniques();
  void ResetUniqueFactors();

  ShopTile* keepPlot;
};
