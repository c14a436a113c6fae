#pragma once

#include <QTime>

#include "LargeNumber.h"

// Seconds as a clock shows them, "07:04:05": a whole day is 00:00:00 again.
inline QString ClockText(double seconds) {
  return QTime(0, 0).addSecs(ToInt(Max(0.0, seconds))).toString("hh:mm:ss");
}

// "07:04:05", and from a day on "1 Day 03:46".
QString DaysAndClock(double seconds);
