#pragma once

#include <functional>
#include <limits>
#include <vector>

#include "Form.h"
#include "LargeNumber.h"
#include "Text.h"

// A cell of a shop's table: a constant, a rule `[this] { … }`, or one of the level `[](double level) { … }`.
template <class Value>
class Cell {
 public:
  Cell() = default;
  template <class Given>
  requires(std::is_convertible_v<Given, Value> && !std::is_invocable_v<Given> &&
           !std::is_invocable_v<Given, double>) Cell(Given constant)
      : rule([constant](double) -> Value { return constant; }) {}
  template <std::invocable<> Rule>
  Cell(Rule rule) : rule([rule](double) -> Value { return rule(); }) {}
  template <std::invocable<double> Rule>
  Cell(Rule rule) : rule(rule) {}

  Value operator()(double level) const { return rule ? rule(level) : Value(); }

 private:
  std::function<Value(double)> rule;
};

// A cell that the player reads: a text's id, `{id, "2%"}` with its {0} filled in, or a rule.
struct Phrase : Cell<QString> {
  Phrase() = default;
  template <class... Values>
  Phrase(const char* id, Values... values) : Cell([=] { return Text(id, values...); }) {}
  template <class Rule>
  requires(std::is_invocable_v<Rule> || std::is_invocable_v<Rule, double>) Phrase(Rule rule) : Cell(rule) {}
};

// Where an item's level is kept: `PD.WAPProtection`, or `{PD.portalShopLevels, 7}` for an entry of a list.
struct ShopLevel {
  ShopLevel(std::function<double()> read, std::function<void(double)> write) : read(read), write(write) {}
  ShopLevel(int32_t& field) : ShopLevel([&] { return field; }, [&](double level) { field = ToInt(level); }) {}
  ShopLevel(double& field) : ShopLevel([&] { return field; }, [&](double level) { field = level; }) {}
  ShopLevel(std::vector<int32_t>& list, size_t entry);

  std::function<double()> read;
  std::function<void(double)> write;
};

// What is paid with: `{"icon/residue", PD.CurrentResidueBD}`, or a stock and a way of paying of one's own.
struct Currency {
  Currency() = default;
  Currency(const char* icon, std::function<LargeNumber()> stock, std::function<void(LargeNumber price)> pay)
      : icon(icon), stock(stock), pay(pay) {}
  Currency(const char* icon, LargeNumber& field);
  Currency(const char* icon, double& field);

  const char* icon = nullptr;
  std::function<LargeNumber()> stock;
  std::function<void(LargeNumber price)> pay;
};

struct ShopLock {
  Cell<bool> open = true;
  Phrase text = {};  // what opens it
};

// One row of a shop's table.
struct ShopItem {
  static constexpr double endless = std::numeric_limits<double>::infinity();

  Cell<QString> icon;     // of the bonus that it raises: see BonusIcon
  const char* mark = "";  // a small second icon, to tell it from its like
  Phrase title = {};
  Phrase description = {};
  ShopLevel level;
  Cell<double> cap = endless;
  Cell<LargeNumber> price;
  Phrase bonus = {};  // what a level amounts to: "15%"
  ShopLock lock = {};
  std::function<void()> bought = {};  // after the level has risen
  Currency currency = {};             // where it isn't that of its page or shop
  Cell<bool> hidden = false;
  Cell<bool> automatic = false;  // it rises by itself and can't be bought
  Cell<bool> ended = false;      // an evolution has taken what it raises
  bool kept = false;             // a transcendence leaves its level alone
  Phrase levelNote = {};         // follows the level on the counter
};

// A page of a shop, or a group of tiles on it. Its lock and currency hold for all its items.
struct ShopHeading {
  Phrase title = {};
  const char* icon = "";
  ShopLock lock = {};
  Currency currency = {};
  Cell<bool> news = false;  // a page has goods that the player hasn't seen yet
};

// What holds for a whole shop.
struct ShopTerms {
  Currency currency = {};
  Phrase greeting = "Shop.Greeting";  // stands in the panel while nothing is selected
  const char* bonusName = "TranslationOneTime.Bonus";
  QString (*amount)(LargeNumber) = [](LargeNumber amount) { return Form::Numb(amount); };
  bool wholeNumbers = false;  // stock and price are rounded for a purchase
  bool silent = false;
  Cell<bool> hidesMaxed = false;
  std::function<void()> bought = {};  // after any item's own
};

// base × growth^level
Cell<LargeNumber> Growing(LargeNumber base, LargeNumber growth);
// base × (growth × step^level)^level
Cell<LargeNumber> Soaring(LargeNumber base, LargeNumber growth, LargeNumber step);
// step × level with its decimals and unit: "7.5%"
Phrase PerLevel(double step, int decimals = 0, const char* unit = "");
// growth^level - 1, in percent.
Phrase Compounded(double growth, int decimals = 0);
