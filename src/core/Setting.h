#pragma once

#include <QJsonValue>
#include <QString>

// A value of settings.json, which is built into the game: Setting("event.start").
QString Setting(const QString& path);
// The same for what is not a text.
QJsonValue SettingValue(const QString& path);

// From "<name>.start" to "<name>.end", both included, in the hub's seconds since the year 1.
struct Period {
  double start, end;
  bool Holds(double time) const { return start <= time && time <= end; }
};
Period PeriodSetting(const QString& name);
