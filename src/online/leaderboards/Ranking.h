#pragma once

#include <QVariantMap>

// What all rankings share: their lines, as RankedList.qml draws them.

QVariantMap RankedPlayer(const QString& rank, const QString& name, const QString& value);
QString RankText(qint64 rank);
// Of a name of `tooLong` characters or more, the first `kept` and the ending.
QString CutName(const QString& name, int kept, const QString& ending = "...", int tooLong = 19);
