/*
 * Supplies ready-made parts for a shop's table: levels and currencies kept in fields elsewhere,
 * price rules and bonus texts. The lambdas hold references to those fields and use them later, so
 * the fields must outlive the items.
 */
#include "ShopItem.h"

// The list of an older save may be too short.
ShopLevel::ShopLevel(std::vector<int32_t>& list, size_t entry)
    : read([&list, entry] { return entry < list.size() ? list[entry] : 0; }),
      write([&list, entry](double level) {
        // Writing entry 7 of a list of 5 makes it 8 long, with zeros between.
        if (entry >= list.size()) list.resize(entry + 1);
        list[entry] = ToInt(level);
      }) {}

// A stock that was rounded up to the price ends at 0, not below.
Currency::Currency(const char* icon, LargeNumber& field)
    : Currency(
          icon, [&field] { return field; }, [&field](LargeNumber price) { field = Max(field - price, 0); }) {}

Currency::Currency(const char* icon, double& field)
    : Currency(
          icon, [&field] { return field; },
          [&field](LargeNumber price) { field = Max(field - ToDouble(price), 0.0); }) {}

Cell<LargeNumber> Growing(LargeNumber base, LargeNumber growth) {
  return [=](double level) { return base * Pow(growth, ToInt(level)); };
}

Cell<LargeNumber> Soaring(LargeNumber base, LargeNumber growth, LargeNumber step) {
  // The level counts twice: base 10, growth 2 and step 3 give 10, 60 and 3240 for levels 0, 1 and
  // 2.
  return [=](double level) { return base * Pow(growth * Pow(step, ToInt(level)), ToInt(level)); };
}

Phrase PerLevel(double step, int decimals, const char* unit) {
  return [=](double level) -> QString { return Form::Full(step * level, decimals) + QLatin1String(unit); };
}

Phrase Compounded(double growth, int decimals) {
  return [=](double level) -> QString {
    // Growth 1.5 at level 2 gives 2.25, so 125 percent.
    return Form::Percent((Pow(BD(growth), ToInt(level)) - 1) * 100, Form::usual.Decimals(decimals));
  };
}
