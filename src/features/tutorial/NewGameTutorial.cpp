/*
 * Carries the tutorial fields over from the old data; in a league, Welcome to Outposts count as
 * done.
 */
#include "NewGameScript.h"
#include "TutorialParts.h"

void NewGameScript::Tutorial() {
#define FIELD(name, ...) PD.name = old->name;
#include "tutorial.fields"
#undef FIELD
  PD.TutorialOn = 0;
  if (!League()) return;
  for (int part = TutorialParts::Welcome; part <= TutorialParts::Outposts; ++part)
    PD.*TutorialParts::Numbered(part).done = 1;
}
