#pragma once

#include <QJsonValue>
#include <QString>

// A value of settings.json, which is built into the game: Setting("event.start").
QString Setting(const QString& path);
// The same for what is not a text.
QJsonValue SettingValue(const QString& path);
