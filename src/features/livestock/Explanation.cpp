#include "Explanation.h"

#include "Areas.h"
#include "Form.h"
#include "Text.h"

QVariantMap Explanation(const QString& title, const QString& text, const QStringList& facts) {
  return {{"title", title}, {"text", text}, {"facts", facts}};
}

QString Amount(LargeNumber amount, int decimals, int shorten) {
  return Form::Numb(amount, 6, 2, decimals, 3, shorten);
}

QStringList TimeToLevel(LargeNumber missing, LargeNumber perSecond, bool padded) {
  constexpr double minute = 60, hour = 3600, day = 86'400;
  const QString days = Text("TranslationOneTime.Days");
  const double seconds = ToDouble(Max(0, missing) / perSecond);
  if (!(perSecond > 0 && seconds < 100 * day)) return {"", "99+ " + days};

  const bool twoDigits = seconds >= hour ? padded : seconds >= minute;
  QString time =
      Form::Timespan(std::fmod(seconds, day), Form::ShowTimeUpTo::Hours, seconds >= day, twoDigits);
  if (seconds >= day)
    time.prepend(QString::number(ToInt(seconds / day)).rightJustified(padded ? 2 : 1, '0') + ' ' + days +
                 ' ');
  return {Text("TranslationOneTime.Timeleft"), time};
}

QString Requirement(int area, int ascensions, int ascensionCount) {
  if (ascensionCount < ascensions) return Text("TranslationOneTime.AscensionUnlock", ascensions);
  return Text("TranslationOneTime.AreaUnlock", AreaName(area, 50));
}
