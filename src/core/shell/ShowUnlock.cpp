/*
 * Decides whether a feature is open or in sight, and words the reason for a lock. The answers
 * build on three tests: earned, barred and withheld. The message about a locked feature rests on
 * one field, `checked`, which a delayed call sets back to Always.
 */
#include "ShowUnlock.h"

#include "Text.h"

bool ShowUnlock::Unlocked(Feature feature) const {
  return Earned(feature) && !Barred(feature) && !Withheld(feature);
}

bool ShowUnlock::InSight(Feature feature) const {
  constexpr int shownAhead = 3;
  if (Unlocked(feature)) return true;
  // Counts the locked features that stand earlier in the enum and have a condition. With two of
  // them a locked feature is in sight, with three it is not.
  int lockedBefore = 0;
  for (int earlier = 0; earlier < feature && lockedBefore < shownAhead; ++earlier)
    lockedBefore += HasCondition(Feature(earlier)) && !Unlocked(Feature(earlier));
  return lockedBefore < shownAhead;
}

QString ShowUnlock::Requirement(Feature feature) const {
  if (Barred(feature)) return Text("BattleDeathUI.NotInChallenge");
  if (Earned(feature) && Withheld(feature)) return Text("ShowUnlock.GuideComes", Text("Tutorial.Guide"));
  return Condition(feature);
}

void ShowUnlock::CheckUnlock(Feature feature) {
  CloseCheckUnlockBox();
  checked = feature;
  Invoke(&ShowUnlock::CloseCheckUnlockBox, 4);
}

void ShowUnlock::CloseCheckUnlockBox() {
  CancelInvoke(&ShowUnlock::CloseCheckUnlockBox);
  checked = Always;
}

QString ShowUnlock::CheckUnlockText() const {
  return Requirement(checked);
}
