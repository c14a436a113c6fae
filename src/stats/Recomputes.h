#pragma once

#include "BonusesFunction.h"
#include "PlayerStats.h"

// For a table's column `void (*)(GameManager&, bool important)`: what a row's level feeds. Attack and health
// follow at most once a second unless it is important.
template <void (BonusesFunction::*calc)()>
void Recompute(GameManager& GM, bool) {
  (*GM.BOF.*calc)();
}
inline void RecomputeAttack(GameManager& GM, bool important) {
  GM.PS->PlayerAttack(important);
}
inline void RecomputeHealth(GameManager& GM, bool important) {
  GM.PS->PlayerHealth(important);
}
