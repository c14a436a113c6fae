#pragma once

#include <span>

#include "Manager.h"

class CardShop;

class ShopCard : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Title, QString)
  SHOWN(Icon, QString)
  SHOWN(InSight, bool)
  SHOWN(Requirement, QString)  // empty once it can be bought
  SHOWN(Level, QString)
  SHOWN(Effect, QString)  // now, and after the purchase that is prepared
  SHOWN(Count, QString)   // how many levels that would buy
  SHOWN(Price, QString)
  SHOWN(Affordable, bool)
  SHOWN(Auto, bool)

 public:
  ShopCard(int card, CardShop& shop);

  Q_INVOKABLE void Buy();
  Q_INVOKABLE void ClickAuto();

 private:
  const int card;
  CardShop& shop;
};

class CardPage : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Cards, ShopCard)
  SHOWN(Title, QString)
  SHOWN(InSight, bool)
  SHOWN(Locked, bool)

 public:
  CardPage(int page, CardShop& shop);

 private:
  const int page;
  CardShop& shop;
};

// A shop of levelled cards on pages: one buys 1, 10, 100 or as many levels as the stock pays for, and later
// the marked cards are bought by themselves. A shop brings its table and says what a level costs and does;
// `CardShopFrame.qml` is its window.
class CardShop : public Manager {
  Q_OBJECT
  MADE_BY_GAME
  ROWS(Pages, CardPage)
  SHOWN_MEMBER(Page, int, page)
  SHOWN_MEMBER(Currency, QString, terms.currency)
  SHOWN(Quantity, int)    // 0 buys one level, 1 ten, 2 a hundred, 3 as many as possible
  SHOWN(Free, bool)       // the stock has to reach a price, but nothing is taken, and all is bought by itself
  SHOWN(AutoOwned, bool)  // cards can be marked

 public:
  struct Card {
    const char* text;
    const char* icon;
    double PlayerData::*level;
    int32_t PlayerData::*automatic;
    double cap = std::numeric_limits<double>::infinity();
    int slice = 999;  // so many levels are counted in one go
  };
  struct Tab {
    const char* text;
    int first, end;  // its cards
  };
  struct Terms {
    const char* window;
    const char* currency;  // its icon
    LargeNumber PlayerData::*stock;
    int32_t PlayerData::*quantity;
    int32_t PlayerData::*autoOwned;
    int32_t PlayerData::*free;
    int32_t PlayerData::*extraSweeps;
    int sweepUnits;  // of the game clock, from one automatic purchase to the next
    int evolution;   // the ascension with which the shop closes for good
    std::span<const Tab> tabs;
    std::span<const int> countOrder = {};  // in which purchases are prepared, if not in the table's
  };
  struct Bulk {
    int count = 0;
    LargeNumber price;
  };

  void Prepare() override;
  void Frame(float seconds) override;

  virtual LargeNumber GetCost(int card, double level) const = 0;
  bool Unlocked(int card) const { return Requirement(card).isEmpty(); }

  // What a purchase would buy now, and its price. Both are prepared ahead, in slices that no frame feels.
  const Bulk& Prepared(int card) const { return bulks[card]; }
  void ResetAllCost();
  bool CanBuy(int card) const;
  void Buy(int card);

  void Opened();
  Q_INVOKABLE void OpenPage(int page);
  Q_INVOKABLE void ClickQuantity(int quantity);
  Q_INVOKABLE void AllAutoOnOff();

  // The game clock feeds it 50 units a second.
  void AutoBuyCheapest(int units);
  void StopAutoBuy() { freePage = none; }

 protected:
  CardShop(GameManager& gm, const Terms& terms);

  virtual const Card& CardAt(int card) const = 0;
  // What opens a card; empty once it is open. A page opens with its first card, unless the shop says more.
  virtual QString Requirement(int card) const = 0;
  virtual QString PageRequirement(int page) const { return Requirement(terms.tabs[page].first); }
  virtual bool PageInSight(int page) const { return page == 0 || PageRequirement(page - 1).isEmpty(); }
  virtual QString PageTitle(int page) const;
  // Why an open card can't be bought for now.
  virtual QString Refusal(int) const { return {}; }
  virtual bool BoughtByItself(int card) const = 0;
  virtual double ShownLevel(int card) const { return LevelOf(card); }
  virtual QString Effect(int card, double level, int count) const = 0;
  // Recomputes what the card's level feeds.
  virtual void Feed(int card, bool important) = 0;
  virtual void CountForQuest(double levels) = 0;
  // Calls `BuyOne` for every card, in the shop's order; false if that bought nothing.
  virtual bool Sweep() = 0;

  // One level of a marked card, if this share of the stock covers it.
  bool BuyOne(int card, double share = 1);
  // After the levels have been reset.
  void StartOver();
  double& LevelOf(int card) const { return PD.*CardAt(card).level; }
  static QString Arrow(const QString& now, const QString& next) { return now + " → " + next; }

 private:
  friend ShopCard;
  friend CardPage;
  static constexpr int none = -1;

  bool Evolved() const { return PD.AscensionCount >= terms.evolution; }
  bool InSight(int card) const;
  void TryToGetCost();
  bool CountLevels(int card);
  void Pay(int card, Bulk bulk, bool important);
  void ClickAuto(int card);
  void CurrentlyAutoBuying();
  void BuyMaxOfPage();

  const Terms& terms;
  int page = 0;

  std::vector<Bulk> bulks;
  size_t counted = 0;  // cards whose purchase is prepared
  float sinceCounted = 0;
  bool outdated = false;  // something was bought by itself

  int autoTimer = 0;
  int sweepsOwed = 0;
  int freePage = none;  // the page whose cards are bought for free with the next frame
  bool boughtFree = false;
};
