#pragma once

#include "Cells.h"
#include "Manager.h"
#include "ShopItem.h"

struct DealSight {
  CELLS(DealSight, dealSight)
  CELL(lock, QString)  // what opens it
  CELL(sealed, bool)
  CELL(possible, bool)
  CELL(paidIcon, QString)
  CELL(paid, QString)
  CELL(stock, QString)
  CELL(boughtIcon, QString)
  CELL(bought, QString)
  CELL(renown, QString)
};

// Up to three deals at a time, taken from a queue that slowly turns over. A deal that is done brings renown
// and stays sealed until a charge brings new ones.
class TradeCenter : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Built, bool)
  SHOWN_MEMBER(Open, bool, open)
  SHOWN(Deals, QList<DealSight>)
  SHOWN(ChargesText, QString)
  SHOWN(ChargeProgress, double)
  SHOWN(DealTimeleft, QString)
  SHOWN(CanRenew, bool)
  SHOWN(ChargesFull, bool)
  SHOWN(ChargeRefusal, QString)  // why none can be bought
  SHOWN(BuyChargeInfo, QString)

 public:
  // Saved by their numbers. The later ones are traded only in a larger trade center.
  enum Resource { Stone, Brass, Protein, Iron, Souls, Gold, Material, Platinum, ReincarnationPoints, Tokens };

  using Manager::Manager;

  void Prepare() override;
  void Transcend();
  void Tick(int seconds);
  void FillDealQueue();
  // Room for one more charge, which comes filled.
  void RaiseMaxCharge();

  Q_INVOKABLE void ClickTradeCenter() { open = Built(); }
  Q_INVOKABLE void CloseTradeCenter() { open = false; }
  Q_INVOKABLE void ClickTradeDeal(int slot);
  Q_INVOKABLE void NewTrade();
  Q_INVOKABLE void BuyCharge();

 private:
  int Level() const;
  double ChargePeriod() const;
  int ChargePrice() const;
  void FillQueueIn(double seconds);
  void UnlockTradeCenter();
  void TakeFromQueue(TradeData& slot);

  TradeData GetTradeCenterDeal();
  LargeNumber BaseAmount(int resource) const;
  LargeNumber Gain(int resource, bool paidInSouls);

  int Tier(int ofDeal) const;
  QString Icon(int resource, int tier) const;
  Currency Wallet(int resource, int tier) const;
  void GetDealResource(const TradeData& deal);
  bool CanDoDeal(const TradeData& deal) const;

  bool open = false;
};
