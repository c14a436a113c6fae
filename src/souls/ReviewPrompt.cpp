#include "ReviewPrompt.h"

bool ReviewPrompt::Asking() const {
  return !answered && !Store.isEmpty() && GM.InPlay() && PD.AscensionCount >= 1 && PD.GameReviewed == 0;
}

void ReviewPrompt::Answer(bool forGood) {
  if (!Asking()) return;
  answered = true;
  if (forGood) PD.GameReviewed = 1;
}
