/*
 * Writes a day or more as whole days with hours and minutes, anything shorter as a clock.
 */
#include "ClockText.h"

#include "Form.h"
#include "Text.h"

QString DaysAndClock(double seconds) {
  const double days = std::floor(seconds / 86'400);
  if (days < 1) return ClockText(seconds);
  return Form::Full(days) + ' ' + Text(days < 2 ? "TranslationOneTime.Day" : "TranslationOneTime.Days") +
         ' ' + ClockText(seconds).left(5);
}
