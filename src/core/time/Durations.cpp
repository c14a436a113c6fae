/*
 * Turns seconds into the texts of durations. Timespan splits them from the largest unit down, and
 * Timeleft puts its days before such a split. DaysAndClock and DaysInColumn build on Clock
 * instead, whose QTime wraps at midnight, so the days have to be written separately.
 */
#include "Durations.h"

#include <QTime>

#include "Form.h"
#include "Text.h"

namespace Form {
namespace {

QString Padded(int64_t count, bool twoDigits) {
  return QString::number(count).rightJustified(twoDigits ? 2 : 1, u'0');
}

QString DayWord(bool plural) {
  return Text(plural ? "TranslationOneTime.Days" : "TranslationOneTime.Day");
}

}  // namespace

QString Timespan(double secs, ShowTimeUpTo showUpTo, bool showAlways, bool fixedWidth,
                 bool showMilliseconds) {
  if (secs < 0) return QStringLiteral("--");

  QString text;
  auto rest = ToInt<int64_t>(secs);  // what the larger units have left over
  // Gives the whole units and leaves the remainder in `rest`: an hour taken from 3725 gives 1 and
  // leaves 125.
  const auto take = [&](int64_t unit) { return std::exchange(rest, rest % unit) / unit; };
  const auto addWords = [&](int64_t count, const auto& word) {
    if (count > 0 || showAlways) text += QString::number(count) + u' ' + word(count != 1) + u' ';
  };
  // An hour of 0 stands after the days: "1 Day 6:11" would read as six hours.
  const auto addDigits = [&](int64_t count) {
    const bool afterColon = text.endsWith(u':');
    if (count > 0 || showAlways || !text.isEmpty()) text += Padded(count, fixedWidth || afterColon) + u':';
  };
  const auto yearWord = [](bool plural) {
    return Text(plural ? "TranslationOneTime.Years" : "TranslationOneTime.Year");
  };

  // A unit above `showUpTo` isn't taken, so its seconds stay in the next one: 3725 up to Minutes
  // becomes 62:05.
  if (showUpTo <= ShowTimeUpTo::Years) addWords(take(365 * aDay), yearWord);
  if (showUpTo <= ShowTimeUpTo::Days) addWords(take(aDay), DayWord);
  if (showUpTo <= ShowTimeUpTo::Hours) addDigits(take(anHour));
  if (showUpTo <= ShowTimeUpTo::Minutes) addDigits(take(aMinute));
  text += Padded(rest, fixedWidth || text.endsWith(u':'));

  if (showMilliseconds) {
    const int milliseconds = ToInt(std::fmod(secs * 1000, 1000));
    if (showAlways || milliseconds > 0) text += QString::asprintf(".%03d", milliseconds);
  }
  return text;
}

QString Clock(double secs) {
  return QTime(0, 0).addSecs(ToInt(Max(0.0, secs))).toString("hh:mm:ss");
}

QString DaysAndClock(double secs) {
  return secs < aDay ? Clock(secs) : DaysAndSeconds(secs);
}

QString DaysInColumn(double secs) {
  // Negated so that NaN, which fails every comparison, also ends here.
  if (!(secs >= 0)) return QStringLiteral("--:--");
  if (secs >= 100 * aDay) return Timeleft(secs);
  return (secs >= aDay && secs < 10 * aDay ? "0" : "") + DaysAndClock(secs);
}

QString DaysAndSeconds(double secs) {
  const double days = Floor(secs / aDay);
  return Full(days) + ' ' + DayWord(days != 1) + ' ' + Clock(std::fmod(secs, aDay));
}

QString Timeleft(double secs, TimeleftStyle style) {
  // Also what is no number at all: the time that no damage takes.
  if (!(secs < 100 * aDay)) return "99+ " + DayWord(true);
  const int days = ToInt(secs / aDay);
  // Below an hour the minutes are padded whatever the style, so 61 gives 01:01 but 59 stays 59.
  const bool twoDigits = secs >= anHour ? style.padded : secs >= aMinute;
  // After a day count the zero units must stay: exactly one day reads 1 Day 0:00:00.
  const QString clock = Timespan(std::fmod(secs, aDay), ShowTimeUpTo::Hours, days > 0, twoDigits);
  if (days <= 0) return clock;
  return Padded(days, style.padded) + ' ' + DayWord(days > 1) + ' ' + clock;
}

QString TwoUnits(double secs) {
  // Counts whole units, starting again at `wrap`: 90000 seconds are 25 hours, so they show as
  // 01:01, one day and one hour.
  const auto part = [=](double unit, double wrap) { return Floor(std::fmod(secs / unit, wrap)); };
  if (secs >= aDay) return Fill("<color=red>{0:00}:{1:00}</color>", {part(aDay, 10'000), part(anHour, 24)});
  return Fill("<color=green>{0:00}:{1:00}</color>", {part(anHour, 24), part(aMinute, 60)});
}

}  // namespace Form
