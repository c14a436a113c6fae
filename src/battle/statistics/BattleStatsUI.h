#pragma once

#include <QStringList>

#include "Cells.h"
#include "Manager.h"

// The current run's earnings, and the tables of the statistics. A table is its cells, row by row with the
// titles first; "art:icon/easy" is a picture.
class BattleStatsUI : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Farmer, QString)              // his picture
  SHOWN(PlayerStats, QList<FactRow>)  // the remark describes one
  SHOWN(GameStats, QList<FactRow>)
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
