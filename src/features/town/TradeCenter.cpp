/*
 * Offers deals that swap one resource for another, in slots that open with the building's level.
 * Deals are rolled ahead of time into DealQueue, and TakeFromQueue moves the oldest into a slot
 * when the slot opens or when NewTrade spends a charge. ClickTradeDeal pays through Wallet, hands
 * over the goods, seals the slot and adds renown to the town. Tick opens slots and earns charges
 * over time, so it has to be called regularly.
 */
#include "TradeCenter.h"

#include "Achievements.h"
#include "BonusesFunction.h"
#include "Durations.h"
#include "EquipmentDrop.h"
#include "FarmingMain.h"
#include "Form.h"
#include "Minerals.h"
#include "Outpost.h"
#include "ReincarnationMain.h"
#include "SoulMain.h"
#include "Steps.h"
#include "TownMain.h"
#include "Treasures.h"

namespace {

constexpr Form::Digits onStall{.limit = 5, .dec = 1, .shorten = 1};
constexpr size_t queueLength = 18;
// In seconds: a short queue grows quickly, a full one swaps its oldest deal every ten minutes.
constexpr double refillPause = 0.1, turnOverPause = 600;
// Indexed by slot. The levels must rise, because NewTrade stops at the first closed slot.
constexpr int slotOpensAt[] = {1, 3, 7};
constexpr int soulDealsADay = 5, chargesADay = 3;

// Its place in the minerals' stocks, or -1.
int MineralOf(int resource) {
  using enum TradeCenter::Resource;
  return int(QList<int>{Stone, Brass, Iron, Gold, Platinum}.indexOf(resource));
}

}  // namespace

void TradeCenter::Prepare() {
  CloseTradeCenter();
  FillQueueIn(PD.DealQueue.size() < queueLength ? refillPause : turnOverPause);
}

void TradeCenter::Transcend() {
  PD.DealQueue.clear();
  PD.Deal = {};
  Prepare();
}

// Gives 0 while the town's collection has not been filled yet, so callers need no check of their
// own.
int TradeCenter::Level() const {
  return PD.TownCollection.size() > Building::TradeCenter ? PD.TownCollection[Building::TradeCenter].Level
                                                          : 0;
}

void TradeCenter::FillQueueIn(double seconds) {
  // FillDealQueue is also called directly, so a waiting call is dropped first; otherwise several
  // chains of refills would run side by side.
  CancelInvoke(&TradeCenter::FillDealQueue);
  Invoke(&TradeCenter::FillDealQueue, seconds);
}

void TradeCenter::FillDealQueue() {
  GM.BOF->OutpostMineralQuantityCalc();
  const bool full = PD.DealQueue.size() >= queueLength;
  // Dropping the oldest deal before adding one holds the queue at its length and lets its amounts
  // follow the player's progress.
  if (full) PD.DealQueue.erase(PD.DealQueue.begin());
  PD.DealQueue.push_back(GetTradeCenterDeal());
  FillQueueIn(full ? turnOverPause : refillPause);
}

void TradeCenter::TakeFromQueue(TradeData& slot) {
  // Makes sure that there is a front element to take.
  if (PD.DealQueue.empty()) FillDealQueue();
  slot = PD.DealQueue.front();
  PD.DealQueue.erase(PD.DealQueue.begin());
  slot.Sealed = 0;
  // The queued deal has overwritten the whole slot, its open flag included, so the slot must be
  // opened again.
  SetOpen(slot);
}

TradeData TradeCenter::GetTradeCenterDeal() {
  // Three resources are on offer at first and one more for each threshold reached: level 5 has
  // passed 2, 4 and 5 and draws among six.
  const int offered = 3 + std::ranges::count_if(std::array{2, 4, 5, 6, 8, 10, 12},
                                                [this](int from) { return Level() >= from; });
  const auto before = [this](int resource) { return GM.Dice.Range(0, resource); };
  TradeData deal;
  // `paid` and `bought` are references into the deal, so the later redraws change the deal itself.
  int& paid = deal.CostResourceID = before(offered);
  int& bought = deal.BoughtResourceID = before(offered);
  if (paid == Material) deal.CostResourceIDSub = GM.EQD->MaterialTierTrade(false);
  if (bought == Material) deal.BoughtResourceIDSub = GM.EQD->MaterialTierTrade(false);
  if (paid == Souls && PD.TradeCenterSoulCostLimit >= soulDealsADay) paid = before(Souls);
  if (bought == Souls && PD.TradeCenterSoulBoughtLimit >= soulDealsADay) bought = before(Souls);
  // Souls are not traded for souls, so the paid side is drawn again.
  if (paid == Souls && bought == Souls) paid = before(Souls);
  // After a transcendence protein, say, is worth nothing until it flows again.
  for (int* resource : {&paid, &bought})
    if (BaseAmount(*resource) <= 0) *resource = before(Protein);

  const float share = GM.Dice.Range(0.75, 1.0);
  // The random share lowers only the price, not what is bought. A price in souls is fixed at 750.
  deal.CostValue = paid == Souls ? 750 : BaseAmount(paid) * share;
  deal.BoughtValue = Gain(bought, paid == Souls);
  deal.RenownGained = float(GM.Dice.Range(0.7, 1.3)) * 10;
  return deal;
}

// The usual size of one side of a deal, before any haggling. Protein is worth 21,600 seconds, or
// six hours, of its income, and souls 250 plus one percent per ascension, so 300 at 20 ascensions.
// Resources without a case are minerals and use the formula at the end.
LargeNumber TradeCenter::BaseAmount(int resource) const {
  switch (resource) {
    case Protein:
      return GM.FAMA->CalcProteinPerSec() * 21'600;
    case Souls:
      return 250 * (1 + 0.01 * PD.AscensionCount);
    case Material:
      return GM.EQD->RecycleRate() * 7.5 * 720;
    case ReincarnationPoints:
      return PD.ReincarnationPointHighestBD * 0.005 * PD.ExpeditionLimit;
    case Tokens:
      return PD.ExpeditionTokenBonuses * 2 * PD.ExpeditionLimit * 12;
  }
  // About half of what a middling outpost holds.
  const int kind = MineralOf(resource), level = PD.OutpostLevelBonuses + 5;
  // The power of 0.8 shrinks the amount along the list of minerals: Platinum, at place 4, keeps
  // about 0.41.
  return Outpost::Richness(kind, 50, level) * PD.OutpostMineralQtyBonusTrade * Pow(BD(0.8), kind) * 0.5;
}

LargeNumber TradeCenter::Gain(int resource, bool paidInSouls) {
  const float whack = Steps::WAPTradeCenterBetterDeal(PD), shop = Steps::ExpeShopTradeCenterBetterDeal(PD);
  // At level 10 without the two upgrades the factor lies between 1.1 and 1.35.
  const float bargain = float(GM.Dice.Range(1.0, 1.25)) + 0.01f * Level() + whack + shop;
  const LargeNumber amount = BaseAmount(resource);
  // Paying in souls adds a second factor on top, 1.9 at level 10 without upgrades, for about 2.1
  // to 2.6 times the base amount in all. Bought souls get no bargain when paid for with anything
  // else.
  if (paidInSouls) return amount * (1.5 + 0.04f * Level() + 4 * whack + 4 * shop) * bargain;
  return resource == Souls ? amount : amount * bargain;
}

void TradeCenter::UnlockTradeCenter() {
  for (size_t slot = 0; slot < PD.Deal.size(); ++slot) {
    if (IsOpen(PD.Deal[slot]) || Level() < slotOpensAt[slot]) continue;
    TakeFromQueue(PD.Deal[slot]);
    // Replaces the deal just taken and, while the queue is short, sets the quick refill going.
    FillDealQueue();
  }
}

double TradeCenter::ChargePeriod() const {
  return 10'800 * (1 - Steps::ExpeShopTradeCenterFasterCharge(PD));
}

void TradeCenter::Tick(int seconds) {
  if (!Built()) return;
  UnlockTradeCenter();
  PD.TradeCenterDealTime -= seconds;
  const bool full = ChargesFull();
  // While the charges are full the timer is reset on each tick, so the wait after spending one
  // starts from a whole period. Otherwise one tick earns at most one charge, and seconds past zero
  // are not carried over.
  if (!full && PD.TradeCenterDealTime > 0) return;
  PD.TradeCenterDealTime = ChargePeriod();
  if (!full) PD.TradeCenterCurrentCharge += 1;
}

bool TradeCenter::CanRenew() const {
  return Built() && PD.TradeCenterCurrentCharge > 0;
}

// One charge replaces the deals in all open slots, sealed or not.
void TradeCenter::NewTrade() {
  if (!CanRenew()) return;
  for (TradeData& slot : PD.Deal) {
    if (!IsOpen(slot)) break;
    TakeFromQueue(slot);
  }
  PD.TradeCenterCurrentCharge -= 1;
  FillDealQueue();
}

int TradeCenter::ChargePrice() const {
  // The day's three charges cost 1000, 2000 and 4000. The 0 after that is not a free charge, since
  // ChargeRefusal checks the daily limit before the price.
  return PD.TradeCenterChargeBought < chargesADay ? ToInt(1000 * Pow(2, PD.TradeCenterChargeBought)) : 0;
}

// An empty answer means that the charge may be bought, and BuyCharge relies on that.
QString TradeCenter::ChargeRefusal() const {
  if (ChargesFull()) return Text("TownMain.ChargesFull");
  if (PD.TradeCenterChargeBought >= chargesADay) return Text("TownMain.NoMoreToday");
  return PD.TotalSoul >= ChargePrice() ? QString() : Text("Controls.NotEnough");
}

void TradeCenter::RaiseMaxCharge() {
  PD.TradeCenterCurrentCharge += 1;
  PD.TradeCenterMaxCharge += 1;
}

void TradeCenter::BuyCharge() {
  if (!ChargeRefusal().isEmpty()) return;
  // Has to come before the count goes up, or the price of the next charge would be taken.
  GM.SOM->Spend(ChargePrice());
  PD.TradeCenterChargeBought += 1;
  PD.TradeCenterCurrentCharge += 1;
}

int TradeCenter::Tier(int ofDeal) const {
  // With the upgrade the tier fixed in the deal is ignored and asked for again at each use, so an
  // old deal follows the current tier.
  return PD.ASCTradeMaxMaterialTier != 0 ? GM.EQD->MaterialTierTrade(true) : ofDeal;
}

// Pairs a stock with the way to pay from it, so CanDoDeal and ClickTradeDeal need not know the
// resource. Any resource without a case is taken to be a mineral.
Currency TradeCenter::Wallet(int resource, int tier) const {
  switch (resource) {
    case Protein:
      return {"icon/protein", PD.ProteinCurrent};
    case Tokens:
      return {"icon/expedition-token", PD.ExpeditionToken};
    case Souls:
      return {"icon/soul", [this] { return PD.TotalSoul; },
              [this](LargeNumber price) {
                GM.SOM->Spend(ToInt(price));
                // The daily limit counts soul deals that were paid, not those merely offered.
                PD.TradeCenterSoulCostLimit += 1;
              }};
    case Material:
      if (Tier(tier) < std::ssize(PD.RefineMaterials))
        return {"icon/material", PD.RefineMaterials[Tier(tier)]};
      // A tier outside the list has an empty stock and a payment that does nothing, so the list is
      // not read past its end.
      return {"icon/material", [] { return 0; }, [](LargeNumber) {}};
    case ReincarnationPoints:
      return {"icon/reincarnation-point", [this] { return PD.ReincarnationPointCurrentBD; },
              [this](LargeNumber price) {
                PD.ReincarnationPointCurrentBD -= price;
                // Spent points are also booked as invested, not just taken from the current
                // balance.
                PD.ReincarnationPointInvestedBD += price;
              }};
  }
  return {Mineral::Icon(MineralOf(resource)), PD.CurrentMinerals[MineralOf(resource)]};
}

void TradeCenter::GetDealResource(const TradeData& deal) {
  const LargeNumber amount = deal.BoughtValue;
  switch (deal.BoughtResourceID) {
    case Protein:
      PD.ProteinCurrent += amount;
      break;
    case Tokens:
      PD.ExpeditionToken += ToDouble(amount);
      break;
    case Souls:
      GM.SOM->Grant(ToInt(amount));
      PD.TradeCenterSoulBoughtLimit += 1;
      break;
    case Material:
      GM.EQD->TradeCenterGiveMaterial(Tier(deal.BoughtResourceIDSub), ToDouble(amount));
      break;
    case ReincarnationPoints:
      PD.ReincarnationPointExpeditionBD += amount;
      // Bought points go into the expedition total, and the current balance is then recalculated
      // rather than raised here.
      GM.RCM->CalculateCurrentReincarnationPoint();
      break;
    default:
      PD.CurrentMinerals[MineralOf(deal.BoughtResourceID)] += amount;
  }
}

bool TradeCenter::CanDoDeal(const TradeData& deal) const {
  return IsOpen(deal) && deal.Sealed == 0 &&
         Wallet(deal.CostResourceID, deal.CostResourceIDSub).stock() >= deal.CostValue;
}

void TradeCenter::ClickTradeDeal(int slot) {
  // The range is checked first because CanDoDeal is given the slot itself.
  if (slot < 0 || slot >= std::ssize(PD.Deal) || !CanDoDeal(PD.Deal[slot])) return;
  TradeData& deal = PD.Deal[slot];
  Wallet(deal.CostResourceID, deal.CostResourceIDSub).pay(deal.CostValue);
  GetDealResource(deal);
  // Sealing keeps the slot from being traded again until a new deal replaces it.
  deal.Sealed = 1;
  PD.TownRenownCurrent += deal.RenownGained * PD.TownRenownBonuses;
  GM.ACM->TradeDone(1);
  // Runs after the renown is added and before the achievement reads the rank, so a rank gained by
  // this deal counts at once.
  GM.TOMA->RenownLevelUp();
  GM.ACM->TownRenownLevel(PD.TownRenownRank);
}

QString TradeCenter::Icon(int resource, int tier) const {
  return resource == Material ? MaterialPicture(Tier(tier)) : Wallet(resource, tier).icon;
}

QList<DealSight> TradeCenter::Deals() const {
  QList<DealSight> deals;
  // The list grows by one per slot, so its size while an entry is being built is that slot's
  // index, used for the lock text.
  for (const TradeData& deal : PD.Deal)
    deals << DealSight{
        .lock = IsOpen(deal) ? QString() : Text(Indexed("TownMain.DealLockInfo", deals.size())),
        .sealed = deal.Sealed != 0,
        .possible = CanDoDeal(deal),
        .paidIcon = Icon(deal.CostResourceID, deal.CostResourceIDSub),
        .paid = Form::Numb(deal.CostValue, onStall),
        .stock = Form::Numb(Wallet(deal.CostResourceID, deal.CostResourceIDSub).stock(), onStall),
        .boughtIcon = Icon(deal.BoughtResourceID, deal.BoughtResourceIDSub),
        .bought = Form::Numb(deal.BoughtValue, onStall),
        .renown = Form::Numb(BD(deal.RenownGained * PD.TownRenownBonuses), onStall)};
  return deals;
}

bool TradeCenter::Built() const {
  return Level() >= 1;
}
bool TradeCenter::ChargesFull() const {
  return Built() && PD.TradeCenterCurrentCharge >= PD.TradeCenterMaxCharge;
}
QString TradeCenter::ChargesText() const {
  return QStringLiteral("%1/%2").arg(PD.TradeCenterCurrentCharge).arg(PD.TradeCenterMaxCharge);
}
double TradeCenter::ChargeProgress() const {
  // The timer counts down, so 2700 seconds left of 10,800 gives 0.75.
  return 1 - PD.TradeCenterDealTime / ChargePeriod();
}
QString TradeCenter::DealTimeleft() const {
  if (PD.TradeCenterDealTime < 0) return QStringLiteral("--:--");
  return Form::Timespan(PD.TradeCenterDealTime, Form::ShowTimeUpTo::Days, false, true);
}
QString TradeCenter::BuyChargeInfo() const {
  return Text("TownMain.BuyChargeInfo", chargesADay - PD.TradeCenterChargeBought, ChargePrice());
}
