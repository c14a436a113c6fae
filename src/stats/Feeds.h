#pragma once

#include "BonusesFunction.h"

// For a table's row that says what its level feeds: `Feeds<&BonusesFunction::MilkBonusCalc>`.
template <auto... calcs>
void Feeds([[maybe_unused]] GameManager& GM) {
  ((GM.BOF->*calcs)(), ...);
}
