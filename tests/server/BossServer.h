#pragma once

#include <QMap>

#include "Json.h"

// The stand-in's boss event, for a test to change: `server.Kept<BossServer>().numbers["currentEnergy"] = 9`.
struct BossServer {
  BossServer();
  Json Overview() const;

  // The overview's whole numbers by their names, and the two potions by theirs.
  QMap<QString, qint64> numbers;
  bool cheater = false, claimable = false;
  QMap<QString, Json::Array> buyers;  // by buff
};
