/*
 * Sells levels of cards for a stock, by hand or automatically, and has a mode in which levels cost
 * nothing; the Terms say which record fields, tabs and limits a shop uses. For the window,
 * TryToGetCost counts ahead how many levels the chosen quantity buys and at what price, in slices
 * spread over delayed calls, and keeps the results in `bulks`. Buy pays for what was counted there
 * and has it counted anew. Automatic buying works out its own prices and marks the counts as
 * outdated, which Frame picks up.
 */
#include "CardShop.h"

#include "Algorithm.h"
#include "AudioManager.h"
#include "Form.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "Text.h"

namespace {

constexpr int maxQuantity = 3;
// Stands for as many levels as the stock covers; CountLevels recognises that choice by this
// number.
constexpr int mostLevels = 1'000'000'000;
constexpr int freeSweepUnits = 500;
constexpr int sweepsPerCall = 100;

}  // namespace

// The end of the last tab gives the number of cards, so there must be at least one tab, and the
// last must reach furthest.
CardShop::CardShop(GameManager& gm, const Terms& terms)
    : Manager(gm), terms(terms), bulks(terms.tabs.back().end) {
  counted = bulks.size();
  for (size_t page = 0; page < terms.tabs.size(); ++page) Pages << new CardPage(page, *this);
}

void CardShop::Prepare() {
  autoTimer = sweepsOwed = 0;
  if (Free()) PD.*terms.quantity = 0;
  StartOver();
}

// Preparing the next purchase

void CardShop::Frame(float seconds) {
  if (freePage != none) BuyMaxOfPage();
  const bool open = GM.OCF->IsOpen(terms.window);
  // The flag is cleared even while the window is closed, as Opened has everything counted anew.
  if (std::exchange(outdated, false) && open) ResetAllCost();

  if (Evolved() || Free()) return;
  sinceCounted += seconds;
  if (sinceCounted <= 1 || counted < bulks.size()) return;
  // The stock may cover more levels by now.
  sinceCounted = 0;
  if (!open) return;
  // The bulks are kept, so counting goes on from the levels already found.
  counted = 0;
  TryToGetCost();
}

void CardShop::ResetAllCost() {
  // A slice still pending must go, or two chains of calls would count side by side.
  CancelInvoke(&CardShop::TryToGetCost);
  counted = 0;
  std::ranges::fill(bulks, Bulk{});
  TryToGetCost();
}

void CardShop::TryToGetCost() {
  if (Evolved()) return;
  // Finishes card after card within this call and stops at the first that needs another slice; the
  // delayed call resumes with that same card.
  while (counted < bulks.size() &&
         CountLevels(terms.countOrder.empty() ? counted : terms.countOrder[counted]))
    ++counted;
  if (counted < bulks.size()) Invoke(&CardShop::TryToGetCost, 0.01);
}

// Goes on with one purchase; false when there is more to count than a slice allows.
bool CardShop::CountLevels(int card) {
  const int wanted = std::array{1, 10, 100, mostLevels}[Quantity()];
  const Card& row = CardAt(card);
  Bulk& bulk = bulks[card];
  // A count left from a larger quantity is of no use: 40 levels are dropped when 10 are wanted.
  if (bulk.count > wanted) bulk = {};
  for (int step = 0; step < row.slice; ++step) {
    const double level = PD.*row.level + bulk.count;
    if (bulk.count == wanted || level >= row.cap) return true;
    const LargeNumber price = bulk.price + GetCost(card, level);
    // The first level is shown in any case.
    if (wanted == mostLevels && bulk.count > 0 && !(PD.*terms.stock >= price)) return true;
    // The price is a running sum: levels that cost 5, 6 and 7 make a bulk of 3 at 18.
    bulk = {bulk.count + 1, price};
  }
  return false;
}

void CardShop::StartOver() {
  StopAutoBuy();
  page = 0;
  ResetAllCost();
}

// Buying

bool CardShop::CanBuy(int card) const {
  // Stock and price are compared rounded, as Pay takes the rounded price. The Floor test refuses a
  // bulk that is not counted yet, as well as a price below 1.
  const LargeNumber price = bulks[card].price;
  return Round(PD.*terms.stock) >= Round(price) && Floor(price) > 0 && Unlocked(card) &&
         Refusal(card).isEmpty();
}

void CardShop::Buy(int card) {
  if (!CanBuy(card)) return;
  Pay(card, bulks[card], true);
  ResetAllCost();
  GM.ADM->PlayClickBuy();
}

void CardShop::Pay(int card, Bulk bulk, bool important) {
  // Rounding lets a stock of 9.6 pay a price of 10.4, as both round to 10; Max then leaves 0 and
  // not -0.4.
  if (!Free()) PD.*terms.stock = Max(0, PD.*terms.stock - Round(bulk.price));
  LevelOf(card) += bulk.count;
  // The bulk was counted from the old level and no longer holds.
  bulks[card] = {};
  Feed(card, important);
  CountForQuest(bulk.count);
}

void CardShop::ClickQuantity(int quantity) {
  // A quantity of 3 or more is saved as 9, which Quantity reads back as 3, the largest choice.
  PD.*terms.quantity = Free() ? 0 : quantity < maxQuantity ? std::max(0, quantity) : 9;
  ResetAllCost();
}

// Buying by itself

void CardShop::ClickAuto(int card) {
  int32_t& automatic = PD.*CardAt(card).automatic;
  // In the free mode a click leaves the card switched on.
  if (AutoOwned()) automatic = Free() || automatic == 0;
}

void CardShop::AllAutoOnOff() {
  if (!AutoOwned() || Free()) return;
  // A single card that is off makes the click turn the whole page on.
  const bool allAreOn = std::ranges::all_of(Pages[page]->Cards, &ShopCard::Auto);
  for (int card = terms.tabs[page].first; card < terms.tabs[page].end; ++card)
    PD.*CardAt(card).automatic = !allAreOn;
}

void CardShop::AutoBuyCheapest(int units) {
  if (!AutoOwned() || Evolved()) return;
  autoTimer += units;
  const int period = Free() ? freeSweepUnits : terms.sweepUnits;
  // With a period of 10, 25 units and 2 extra sweeps, a call makes 6 sweeps and keeps 5 units,
  // provided that none comes up empty. Beyond 100 sweeps, the rest stays in autoTimer and
  // sweepsOwed for the next call.
  for (int sweep = 0; sweep < sweepsPerCall; ++sweep) {
    if (sweepsOwed > 0) {
      sweepsOwed -= 1;
    } else if (autoTimer >= period) {
      autoTimer -= period;
      sweepsOwed = PD.*terms.extraSweeps;
    } else {
      return;
    }
    CurrentlyAutoBuying();
  }
}

void CardShop::CurrentlyAutoBuying() {
  if (!Free() && Sweep()) return;
  autoTimer = sweepsOwed = 0;  // more of them would find the same stock
  // In the free mode a due sweep starts a pass over the pages, which Frame carries on; a pass
  // under way is not started again.
  if (!Free() || freePage != none) return;
  freePage = 0;
  boughtFree = false;
}

bool CardShop::BuyOne(int card, double share) {
  const Card& row = CardAt(card);
  if (PD.*row.automatic < 1 || PD.*row.level >= row.cap || !BoughtByItself(card)) return false;
  const LargeNumber price = GetCost(card, PD.*row.level);
  // The share limits what one level may cost: with 0.1 and a stock of 500, a price of up to 50
  // passes.
  if (!(Round(PD.*terms.stock * share) >= price)) return false;
  Pay(card, {1, price}, false);
  // An assignment, not a comparison: it marks the counts as outdated and returns true.
  return outdated = true;
}

// As many levels as the stock reaches, without taking anything from it. A page a frame, and then one
// recompute for all.
void CardShop::BuyMaxOfPage() {
  if (std::cmp_equal(freePage, terms.tabs.size())) {
    if (boughtFree) GM.UpdateEveryStatsBonuses();
    freePage = none;
    return;
  }
  // Moves on before the test for Evolved, so that the pass reaches its end even then.
  const Tab& tab = terms.tabs[freePage++];
  if (Evolved()) return;
  for (int card = tab.first; card < tab.end; ++card) {
    if (!BoughtByItself(card)) continue;
    double& level = LevelOf(card);
    const auto cost = [=, this](double at) { return GetCost(card, at); };
    // The cap cuts the result: at level 90 with a cap of 100, 25 affordable levels become 10.
    const double levels =
        std::min(Algorithm::CalcMaxBuyLevels(level, PD.*terms.stock, cost), CardAt(card).cap - level);
    if (!(levels > 0)) continue;
    level = Round(level + levels);
    bulks[card] = {};
    boughtFree = outdated = true;
    CountForQuest(levels);
  }
}

// What the window shows

void CardShop::Opened() {
  if (Free())
    for (size_t card = 0; card < bulks.size(); ++card) PD.*CardAt(card).automatic = 1;
  // The page left open last may have been locked or gone out of sight since.
  if (!PageInSight(page) || !PageRequirement(page).isEmpty()) page = 0;
  ClickQuantity(Quantity());
}

void CardShop::OpenPage(int wanted) {
  if (wanted < 0 || wanted >= Pages.size() || !PageInSight(wanted)) return;
  if (PageRequirement(wanted).isEmpty()) {
    page = wanted;
  } else {
    GM.NTM->ShowNotice(PageRequirement(wanted));
  }
}

int CardShop::Quantity() const {
  return Free() ? 0 : std::clamp(PD.*terms.quantity, 0, maxQuantity);
}
bool CardShop::Free() const {
  return PD.*terms.free >= 1;
}
bool CardShop::AutoOwned() const {
  return PD.*terms.autoOwned >= 1;
}

QString CardShop::PageTitle(int page) const {
  return Text(terms.tabs[page].text, page + 1);
}

// One sees the cards that are open, and those that open next.
bool CardShop::InSight(int card) const {
  // The first card of a tab is in sight, which also ends the recursion below before it can leave
  // the tab.
  if (Unlocked(card) || std::ranges::count(terms.tabs, card, &Tab::first) || Unlocked(card - 1)) return true;
  // Cards with the same requirement come into sight together: if card 5 is open and the locked 6
  // and 7 share a requirement, both are seen, but a locked 8 with another one is not.
  return Requirement(card - 1) == Requirement(card) && InSight(card - 1);
}

CardPage::CardPage(int page, CardShop& shop) : Shown(&shop), page(page), shop(shop) {
  const CardShop::Tab& tab = shop.terms.tabs[page];
  for (int card = tab.first; card < tab.end; ++card) Cards << new ShopCard(card, shop);
}

QString CardPage::Title() const {
  return shop.PageTitle(page);
}
bool CardPage::Locked() const {
  return !shop.PageRequirement(page).isEmpty();
}
bool CardPage::InSight() const {
  return shop.PageInSight(page);
}

ShopCard::ShopCard(int card, CardShop& shop) : Shown(&shop), card(card), shop(shop) {}

void ShopCard::Buy() {
  shop.Buy(card);
}
void ShopCard::ClickAuto() {
  shop.ClickAuto(card);
}

QString ShopCard::Title() const {
  return Text(shop.CardAt(card).text);
}
QString ShopCard::Icon() const {
  return shop.CardAt(card).icon;
}
bool ShopCard::InSight() const {
  return shop.InSight(card);
}
QString ShopCard::Requirement() const {
  // An open card may still be refused for a reason of its own; a locked one tells what opens it.
  return shop.Unlocked(card) ? shop.Refusal(card) : shop.Requirement(card);
}
QString ShopCard::Level() const {
  return Form::Numb(shop.ShownLevel(card));
}
QString ShopCard::Effect() const {
  return shop.Effect(card, shop.LevelOf(card), shop.Prepared(card).count);
}
QString ShopCard::Count() const {
  const int count = shop.Prepared(card).count;
  return count > 0 ? '+' + Form::Numb(count, Form::wide) : QString();
}
QString ShopCard::Price() const {
  if (shop.LevelOf(card) >= shop.CardAt(card).cap) return "----";
  return Form::Numb(Round(shop.Prepared(card).price), {.dec = 1, .shorten = 1});
}
bool ShopCard::Affordable() const {
  return shop.CanBuy(card);
}
bool ShopCard::Auto() const {
  return shop.Free() || shop.PD.*shop.CardAt(card).automatic > 0;
}
