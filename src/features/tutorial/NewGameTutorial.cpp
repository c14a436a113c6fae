#include "NewGameScript.h"
#include "TutorialParts.h"

void NewGameScript::Tutorial() {
#define FIELD(name, ...) PD.name = old->name;
#include "tutorial.fields"
#undef FIELD
  PD.TutorialOn = 0;
  if (!League()) return;
  for (int part = 1; part <= 17; ++part) PD.*TutorialParts::Numbered(part).done = 1;
}
