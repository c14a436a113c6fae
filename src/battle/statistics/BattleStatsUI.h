#pragma once

#include <QStringList>

#include "Manager.h"

// The current run's earnings, and the tables of the statistics. A table is its cells, row by row with the
// titles first; "art:icon/easy" is a picture.
class BattleStatsUI : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Farmer, QString)                      // his picture
  SHOWN(PlayerStats, QStringList)             // 4 columns, without titles: icon, name, value and description
  SHOWN(GameStats, QStringList)               // 2 columns, without titles
  SHOWN(AverageRunStats, QStringList)         // 6 columns
  SHOWN(ReincarnationTimeStats, QStringList)  // 5 columns
  SHOWN(AscensionTimeStats, QStringList)      // 3 columns
  SHOWN(TranscendenceTimeStats, QStringList)  // 3 columns
  SHOWN(AscensionTimeLock, bool)
  SHOWN(TranscendenceTimeLock, bool)

 public:
  using Manager::Manager;

  LargeNumber PotatoEarned;
  LargeNumber ClassExpEarned;
};
