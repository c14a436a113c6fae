/*
 * Copies the fields of milestones.fields from `old`, then restores the mountain's height.
 */
#include "NewGameScript.h"

void NewGameScript::Achievements() {
#define FIELD(name, ...) PD.name = old->name;
#include "milestones.fields"
#undef FIELD
  PD.ACUW3A8MoutainValue = 1;
}
