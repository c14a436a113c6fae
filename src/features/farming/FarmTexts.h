#pragma once

#include <QString>

#include "LargeNumber.h"

// How the farm writes its amounts and times.
namespace Farm {

// What must have been earned before something opens, with the icon of fries or of healthy potatoes.
QString FriesNeeded(LargeNumber fries);
QString PotatoesNeeded(LargeNumber potatoes);
// The same in a sentence, with what has been made so far: the purse shows only what is left of it.
QString MakeInTotal(const QString& needed, LargeNumber made);

// "x1.25"
QString Factor(LargeNumber factor);

// "1 Day 2:03:04", and nothing once the time is up.
QString PlotTimeleft(LargeNumber seconds);
// The two largest units alone: days and hours in red, hours and minutes in green.
QString ShortTimeleft(LargeNumber seconds);
// The same, and what its first number counts: "02:00 min".
QString ShortTimeWithUnit(LargeNumber seconds);

}  // namespace Farm
