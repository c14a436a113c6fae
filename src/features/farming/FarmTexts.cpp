#include "FarmTexts.h"

#include "Form.h"
#include "Text.h"

namespace {

constexpr int minute = 60, hour = 3600, day = 86'400;

QString Timeleft(LargeNumber time, const char* oneDay) {
  // Also what is no number at all: the time that no damage takes.
  if (!(time < 100 * day)) return "99+ " + Text("TranslationOneTime.Days");
  if (time <= 0) return {};
  const int s = ToInt(time);
  if (s < minute) return QString::number(s);
  if (s < hour) return QString::asprintf("%02d:%02d", s / minute, s % minute);
  const QString clock = QString::asprintf("%d:%02d:%02d", s % day / hour, s % hour / minute, s % minute);
  if (s < day) return clock;
  return QString::number(s / day) + ' ' + Text(s < 2 * day ? oneDay : "TranslationOneTime.Days") + ' ' +
         clock;
}

}  // namespace

QString Farm::Amount(LargeNumber amount, int decimals) {
  return Form::Numb(amount, 6, 2, decimals, 3);
}
QString Farm::FriesNeeded(LargeNumber fries) {
  return Form::Numb(fries, 6, 1, 0, 3) + " <sprite=1>";
}
QString Farm::PotatoesNeeded(LargeNumber potatoes) {
  return Form::Numb(potatoes, 6, 1, 0, 3) + " <sprite=2>";
}

QString Farm::PlotTimeleft(LargeNumber seconds) {
  return Timeleft(seconds, "TranslationOneTime.Day");
}
QString Farm::ContagionTimeleft(LargeNumber seconds) {
  return Timeleft(seconds, "TranslationOneTime.Days");
}

QString Farm::ShortTimeleft(LargeNumber seconds) {
  const int s = ToInt(seconds);
  if (s < hour || s >= 100 * day) return PlotTimeleft(seconds);
  if (s >= day) return QString::asprintf("<color=red>%02d:%02d</color>", s / day, s % day / hour);
  return QString::asprintf("<color=green>%02d:%02d</color>", s / hour, s % hour / minute);
}

QString Farm::ShortTimeWithUnit(LargeNumber seconds) {
  if (seconds >= 100 * day) return ShortTimeleft(seconds);
  const char* unit = seconds >= day      ? "FarmingMain.DaySmall"
                     : seconds >= hour   ? "FarmingMain.HourSmall"
                     : seconds >= minute ? "TranslationOneTime.minuteShort"
                                         : "TranslationOneTime.SecondSmall";
  return ShortTimeleft(seconds) + ' ' + Text(unit);
}
