/*
 * Sets the day's timer, then in NewGame mode copies quest fields from `old`.
 */
#include "Durations.h"
#include "NewGameScript.h"

void NewGameScript::Quests() {
  PD.DailyQuestTimer = aDay;
  if (NGSGameMode != NewGame) return;
#define FIELD(name, ...) PD.name = old->name;
#include "quests.fields"
#undef FIELD
}
