#pragma once

#include "Manager.h"
#include "ShopItem.h"

class Shop;
class ShopSection;

// An item of a shop: how it is bought, and what its tile shows.
class ShopTile : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Icon, QString)
  SHOWN_MEMBER(Mark, QString, item.mark)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(LevelText, QString)  // "3/10"
  SHOWN(LevelNote, QString)
  SHOWN(Bonus, QString)
  SHOWN(NextBonus, QString)  // empty where the next level tells nothing new
  SHOWN(PriceText, QString)
  SHOWN(CurrencyIcon, QString)
  SHOWN(Requirement, QString)
  SHOWN(InSight, bool)
  SHOWN(Locked, bool)
  SHOWN(Maxed, bool)
  SHOWN(Automatic, bool)
  SHOWN(ForSale, bool)
  SHOWN(Affordable, bool)
  Q_PROPERTY(double Level READ Level NOTIFY changed)

 public:
  ShopTile(ShopItem item, ShopSection& group, Shop& shop);

  double Level() const { return item.level.read(); }
  LargeNumber Price() const;
  const Currency& PaidWith() const;

  // One level, if it is for sale and the stock is enough.
  bool Buy();
  // One level for free, whatever locks it.
  void Raise();

  const ShopItem item;

 private:
  const ShopLock* ClosedLock() const;
  QString BonusAt(double level) const;

  const ShopSection& group;
  const Shop& shop;
};

// A page with its groups, or a group with its tiles.
class ShopSection : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN_MEMBER(Icon, QString, heading.icon)
  SHOWN(Locked, bool)
  SHOWN(News, bool)
  SHOWN(Requirement, QString)
  ROWS(Groups, ShopSection)
  ROWS(Tiles, ShopTile)  // of a page: those of all its groups

 public:
  ShopSection(ShopHeading heading, Shop& shop, const ShopSection* page = nullptr);

  const ShopHeading heading;
  const ShopSection* const page;
};

// A shop of tiles with a description and one buy button. A feature's shop derives from it and writes its
// table in the constructor, with `Page`, `Group` and `Add`; `ShopView` shows it.
class Shop : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Pages, ShopSection)
  ROWS(Tiles, ShopTile)  // all, in the table's order
  SHOWN_MEMBER(CurrentPage, int, currentPage)
  SHOWN_MEMBER(Selected, ShopTile*, selected)
  SHOWN(Greeting, QString)
  SHOWN(BonusName, QString)
  SHOWN(Stock, QString)  // of what the selection, or else the page, is paid with
  SHOWN(StockIcon, QString)

 public:
  Shop(GameManager& gm, ShopTerms terms) : Manager(gm), terms(std::move(terms)) {}

  void Prepare() override { OpenPage(0); }

  Q_INVOKABLE virtual void OpenPage(int page);
  Q_INVOKABLE virtual void Select(ShopTile* tile);
  Q_INVOKABLE void Unselect() { Select(nullptr); }
  Q_INVOKABLE virtual bool ClickBuy();

  // Every level but the `kept` ones shrinks to this share of itself.
  void KeepOnTranscendence(double share);

  const ShopTerms terms;

 protected:
  void Page(ShopHeading heading = {});
  void Group(ShopHeading heading = {});
  ShopTile* Add(ShopItem item);

  ShopLock Ascended(int count) const;
  // Stage 50 of the area, 1 to 81.
  ShopLock Reached(int area) const;

 private:
  const Currency& Wallet() const;

  int currentPage = 0;
  ShopTile* selected = nullptr;
};
