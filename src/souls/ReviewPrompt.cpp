/*
 * Shows the question while its conditions hold, and hides it after an answer, for this run or for
 * good.
 */
#include "ReviewPrompt.h"

#include "AscendMain.h"

bool ReviewPrompt::Asking() const {
  const bool ascended = PD.AscensionCount >= 1 && GM.ASM->Arrival().isEmpty();  // and has seen it celebrated
  return !answered && !Store.isEmpty() && GM.InPlay() && ascended && PD.GameReviewed == 0;
}

void ReviewPrompt::Answer(bool forGood) {
  if (!Asking()) return;
  answered = true;
  if (forGood) PD.GameReviewed = 1;
}
