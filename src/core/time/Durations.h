#pragma once

#include <QString>

inline constexpr double aMinute = 60, anHour = 60 * aMinute, aDay = 24 * anHour;  // in seconds

// The texts of durations that the player reads.
namespace Form {

enum class ShowTimeUpTo { Years, Days, Hours, Minutes, Seconds };  // the largest unit

// "2 Days 1:02:05". Leading units that are 0 are left out, but with `showAlways`.
QString Timespan(double secs, ShowTimeUpTo showUpTo = ShowTimeUpTo::Days, bool showAlways = false,
                 bool fixedWidth = false, bool showMilliseconds = false);

// "04:05"; the minutes run on past an hour.
inline QString Countdown(double secs) {
  return Timespan(secs, ShowTimeUpTo::Minutes, true, true);
}

// "07:04:05": a whole day is 00:00:00 again.
QString Clock(double secs);
// "07:04:05", and from a day on "1 Day 03:46:40".
QString DaysAndClock(double secs);
// The same for a table's column: "01 Day 03:46:40", up to "99+ Days".
QString DaysInColumn(double secs);
// Every unit, always: "0 Days 07:04:05".
QString DaysAndSeconds(double secs);

// "59", "01:01", "1:00:00", "1 Day 1:01:01", up to "99+ Days".
struct TimeleftStyle {
  bool padded = false;  // days and hours have two digits
};
QString Timeleft(double secs, TimeleftStyle style = {});

// The two largest units of an hour or more: days and hours in red, hours and minutes in green.
QString TwoUnits(double secs);

}  // namespace Form
