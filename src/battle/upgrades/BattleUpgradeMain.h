#pragma once

#include "Manager.h"

// An upgrade as its page shows it.
class BattleUpgradeRow : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  SHOWN(InSight, bool)
  SHOWN(Requirement, QString)  // empty once it is open
  SHOWN(Level, QString)
  SHOWN(Bonus, QString)  // now
  SHOWN(Next, QString)   // after the purchase that is prepared
  SHOWN(Count, QString)  // how many levels it would buy
  SHOWN(Price, QString)
  SHOWN(Affordable, bool)
  SHOWN(Auto, bool)

 public:
  BattleUpgradeRow(int upgrade, Manager& shop, GameManager& gm);

  Q_INVOKABLE void Buy();
  Q_INVOKABLE void ClickAuto();

 private:
  const int upgrade;
  GameManager& GM;
};

class BattleUpgradeTab : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Rows, BattleUpgradeRow)
  SHOWN(Title, QString)
  SHOWN(InSight, bool)
  SHOWN(Locked, bool)

 public:
  BattleUpgradeTab(int page, Manager& shop, GameManager& gm);

 private:
  const int page;
  GameManager& GM;
};

// The potato shop: nineteen upgrades that last until the next reincarnation. Potatoes buy them until the
// thirtieth ascension, when there are only sweet ones left.
class BattleUpgradeMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Pages, BattleUpgradeTab)
  SHOWN(Page, int)
  SHOWN(Quantity, int)    // 0 buys one level, 1 ten, 2 a hundred, 3 as many as possible
  SHOWN(Free, bool)       // everything is free, and bought by itself
  SHOWN(AutoOwned, bool)  // upgrades can be bought by themselves

 public:
  explicit BattleUpgradeMain(GameManager& gm);

  void Frame(float seconds) override;

  bool Unlocked(int upgrade) const;
  bool PageUnlocked(int page) const;
  LargeNumber GetCost(int upgrade, double level) const;

  // What a purchase would buy now, and its price. Both are prepared ahead, in slices that no frame feels.
  struct Bulk {
    int count = 0;
    LargeNumber price;
  };
  const Bulk& Prepared(int upgrade) const { return bulks[upgrade]; }
  void ResetAllCost();
  bool CanBuy(int upgrade) const;

  void Buy(int upgrade);
  void ClickAuto(int upgrade);
  Q_INVOKABLE void AllAutoOnOff();
  Q_INVOKABLE void ClickQuantity(int quantity);
  Q_INVOKABLE void OpenPage(int page);

  // The game clock feeds it 50 units a second.
  void AutoBuyCheapest(int units);
  void StopAutoBuy() { freePage = none; }
  // A new life begins without upgrades.
  void ResetUpgrade();

 private:
  static constexpr int upgradeCount = 19;
  static constexpr int none = -1;

  bool Evolved() const { return PD.AscensionCount >= 30; }
  void TryToGetCost();
  bool CountLevels(int upgrade);
  void Raise(int upgrade, double levels, bool important);
  void RemovePotato(LargeNumber cost);
  void CurrentlyAutoBuying();
  bool BuyOne(int upgrade);
  void BuyMaxOfPage();

  int page = 0;
  std::array<bool, 3> pageAuto = {};  // what the button for all of a page did last

  std::array<Bulk, upgradeCount> bulks;
  int counting = 0;  // the upgrade whose purchase is being prepared
  float sinceCounted = 0;

  float AutoUpgradeTimer = 0;
  int AutoUpgradeToBuy = 0;
  int freePage = none;  // the page whose upgrades are bought for free with the next frame
  bool boughtFree = false;
};
