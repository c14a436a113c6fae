/*
 * Formats the farm's costs, factors and times. The time functions build on each other:
 * ShortTimeWithUnit() adds a unit to ShortTimeleft(), which hands what it does not shorten to
 * PlotTimeleft().
 */
#include "FarmTexts.h"

#include "Durations.h"
#include "Form.h"
#include "Text.h"

QString Farm::FriesNeeded(LargeNumber fries) {
  return Form::Numb(fries, Form::rough) + " <sprite=1>";
}
QString Farm::PotatoesNeeded(LargeNumber potatoes) {
  return Form::Numb(potatoes, Form::rough) + " <sprite=2>";
}
QString Farm::MakeInTotal(const QString& needed, LargeNumber made) {
  return Text("FarmingMain.MakeInTotal", needed, Form::Numb(made, Form::rough));
}

QString Farm::Factor(LargeNumber factor) {
  return 'x' + Form::Numb(factor, Form::tight.Decimals(2, 2));
}

QString Farm::PlotTimeleft(LargeNumber seconds) {
  return seconds <= 0 ? QString() : Form::Timeleft(ToDouble(seconds));
}

// Two hours come out in two units; 90 seconds, or 100 days and more, take the PlotTimeleft() form.
QString Farm::ShortTimeleft(LargeNumber seconds) {
  const double secs = ToDouble(seconds);
  return secs >= anHour && secs < 100 * aDay ? Form::TwoUnits(secs) : PlotTimeleft(seconds);
}

// From 100 days on the text returns without a unit. Below that the largest unit that fits is
// named: 7200 seconds get the hour's.
QString Farm::ShortTimeWithUnit(LargeNumber seconds) {
  if (seconds >= 100 * aDay) return ShortTimeleft(seconds);
  const char* unit = seconds >= aDay      ? "FarmingMain.DaySmall"
                     : seconds >= anHour  ? "FarmingMain.HourSmall"
                     : seconds >= aMinute ? "TranslationOneTime.minuteShort"
                                          : "TranslationOneTime.SecondSmall";
  return ShortTimeleft(seconds) + ' ' + Text(unit);
}
