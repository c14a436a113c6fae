#include "Explanation.h"

#include "Areas.h"
#include "Durations.h"
#include "Form.h"
#include "Text.h"

QVariantMap Explanation(const QString& title, const QString& text, const QStringList& facts) {
  return {{"title", title}, {"text", text}, {"facts", facts}};
}

QStringList TimeToLevel(LargeNumber missing, LargeNumber perSecond, bool padded) {
  const double seconds = perSecond > 0 ? ToDouble(Max(0, missing) / perSecond) : INFINITY;
  return {seconds < 100 * aDay ? Text("TranslationOneTime.Timeleft") : QString(),
          Form::Timeleft(seconds, {.padded = padded})};
}

QString Requirement(int area, int ascensions, int ascensionCount) {
  if (ascensionCount < ascensions) return Text("TranslationOneTime.AscensionUnlock", ascensions);
  return Text("TranslationOneTime.AreaUnlock", AreaName(area, 50));
}
