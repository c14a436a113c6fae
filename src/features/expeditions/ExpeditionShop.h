/*
 * Extends the common shop with a Transcend that takes a share, and three private pages.
 */
#pragma once

#include "Shop.h"

// What expedition tokens buy.
class ExpeditionShop : public Shop {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  explicit ExpeditionShop(GameManager& gm);

  void Transcend(double share);

 private:
  void TravelPage();
  void FarmerPage();
  void TownPage();
};
