#pragma once

#include "Cells.h"
#include "LargeNumber.h"

// What the worm bed and the dairy tell of the thing that was tapped, as ExplanationPanel.qml shows it.
struct Explanation {
  CELLS(Explanation, explanation)
  CELL(title, QString)
  CELL(text, QString)
  CELL(facts, QList<FactRow>)
};

// The fact "Time to level". `padded` writes days and hours with two digits.
FactRow TimeToLevel(LargeNumber missing, LargeNumber perSecond, bool padded);

// What a lock asks for first: the ascensions, then stage 50 of the area.
QString Requirement(int area, int ascensions, int ascensionCount);
