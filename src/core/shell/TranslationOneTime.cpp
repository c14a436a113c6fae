/*
 * Checks a chosen language, stores it in the record and announces it by signal.
 */
#include "TranslationOneTime.h"

#include "Language.h"

QStringList TranslationOneTime::Names() const {
  return Language::Names();
}

void TranslationOneTime::Choose(int language) {
  if (language < 0 || language >= Names().size()) return;
  PD.Language = language;
  RefreshText();
}
