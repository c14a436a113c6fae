#include "NewGameScript.h"

void NewGameScript::Quests() {
  PD.DailyQuestTimer = 86'400;
  if (NGSGameMode != NewGame) return;
#define FIELD(name, ...) PD.name = old->name;
#include "quests.fields"
#undef FIELD
}
