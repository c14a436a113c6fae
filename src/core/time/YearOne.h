#pragma once

#include <QDateTime>
#include <QTimeZone>

// The moment from which the hub and the saves count their seconds.
inline QDateTime YearOne() {
  return QDate(1, 1, 1).startOfDay(QTimeZone::utc()).toUTC();
}
