#pragma once

#include <QString>

// A value of settings.json, which is built into the game: Setting("event.start").
QString Setting(const QString& path);
