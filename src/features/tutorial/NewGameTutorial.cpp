#include "NewGameScript.h"

void NewGameScript::Tutorial() {
#define FIELD(name, ...) PD.name = old->name;
#include "tutorial.fields"
#undef FIELD
  PD.TutorialOn = 0;
  if (!League()) return;
  PD.TutorialPart1 = PD.TutorialPart2 = PD.TutorialPart3 = PD.TutorialPart4 = PD.TutorialPart5 = 1;
  PD.TutorialPart6 = PD.TutorialPart7 = PD.TutorialPart8 = PD.TutorialPart9 = PD.TutorialPart10 = 1;
  PD.TutorialPart11 = PD.TutorialPart12 = PD.TutorialPart13 = PD.TutorialPart14 = 1;
  PD.TutorialPart15 = PD.TutorialPart16 = PD.TutorialPart17 = 1;
}
