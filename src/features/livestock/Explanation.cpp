/*
 * Words the time until a level is reached and the condition that still keeps something locked.
 */
#include "Explanation.h"

#include "Areas.h"
#include "Durations.h"
#include "Form.h"
#include "Text.h"

FactRow TimeToLevel(LargeNumber missing, LargeNumber perSecond, bool padded) {
  // Without income the time is infinite, which avoids dividing by zero. From 100 days on the row
  // has no name.
  const double seconds = perSecond > 0 ? ToDouble(Max(0, missing) / perSecond) : INFINITY;
  return {.name = seconds < 100 * aDay ? Text("TranslationOneTime.Timeleft") : QString(),
          .value = Form::Timeleft(seconds, {.padded = padded})};
}

QString Requirement(int area, int ascensions, int ascensionCount) {
  if (ascensionCount < ascensions) return Text("TranslationOneTime.AscensionUnlock", ascensions);
  return Text("TranslationOneTime.AreaUnlock", AreaName(area, 50));
}
