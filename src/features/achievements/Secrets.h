#pragma once

#include <QString>
#include <span>

struct PlayerData;

// An achievement that is hidden in the scenery.
struct Secret {
  static constexpr int tokens = 3;

  const char* name;
  int area;  // where it is found, or begins
  const char* picture;
  bool (*earned)(const PlayerData&);
  const char* storeKey = nullptr;

  QString Title() const;
  QString Hint() const;
};

// All of them, in the order of their page.
std::span<const Secret> Secrets();
