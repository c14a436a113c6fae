#pragma once

#include <QHash>
#include <QUuid>

#include "Json.h"

// What the stand-in server remembers of players: `server.Kept<Accounts>()`.
struct Accounts {
  struct Farm {
    Json save, saveSlot2;  // as they came
    QString email, digest;
    QString username = {};  // of the last save
    // Saves hold it and are passed on, so it tells nothing of the userId, which opens the farm.
    QString uuid = QUuid::createUuid().toString(QUuid::WithoutBraces);
  };

  // The farm that a player's saves belong to: his own, or the one that he has joined.
  Farm& Of(const QString& userId) { return farms[joined.value(userId, userId)]; }

  QHash<QString, Farm> farms;
  QHash<QString, QString> joined;
};
