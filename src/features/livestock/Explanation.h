#pragma once

#include <QStringList>
#include <QVariantMap>

#include "LargeNumber.h"

// What the worm bed and the dairy tell of the thing that was tapped, as ExplanationPanel.qml shows it.
// `facts` are labels and values in turn.
QVariantMap Explanation(const QString& title, const QString& text, const QStringList& facts = {});

// The fact "Time to level". `padded` writes days and hours with two digits.
QStringList TimeToLevel(LargeNumber missing, LargeNumber perSecond, bool padded);

// What a lock asks for first: the ascensions, then stage 50 of the area.
QString Requirement(int area, int ascensions, int ascensionCount);
