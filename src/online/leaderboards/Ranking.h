#pragma once

#include <QVariantMap>

// What all rankings share: their pages and lines, as RankedList.qml draws them.

constexpr int rankingPages = 10, ranksPerPage = 100;

QVariantMap RankedPlayer(const QString& rank, const QString& name, const QString& value);
QString RankText(qint64 rank);
// Of a name of `tooLong` characters or more, the first `kept` and the ending.
QString CutName(const QString& name, int kept, const QString& ending = "...", int tooLong = 19);
