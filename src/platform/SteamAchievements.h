#pragma once

#include <QByteArray>
#include <functional>

// What a desktop store's achievement service gives: a place to report keys to. None is connected, so every
// key is taken and nothing happens; the game depends on no answer.
struct SteamAchievements {
  std::function<void(const QByteArray& key)> UnlockAchievement = [](const QByteArray&) {};
};
