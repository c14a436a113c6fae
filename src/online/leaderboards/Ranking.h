#pragma once

#include "Cells.h"

// What all rankings share: their pages and lines, as RankedList.qml draws them.

constexpr int rankingPages = 10, ranksPerPage = 100;

struct RankedPlayer {
  CELLS(RankedPlayer, rankedPlayer)
  CELL(rank, QString)
  CELL(name, QString)
  CELL(value, QString)
};

QString RankText(qint64 rank);
// Of a name of `tooLong` characters or more, the first `kept` and the ending.
QString CutName(const QString& name, int kept, const QString& ending = "...", int tooLong = 19);
