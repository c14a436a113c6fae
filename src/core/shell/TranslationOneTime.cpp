#include "TranslationOneTime.h"

int TranslationOneTime::Language() const {
  return PD.Language;
}

void TranslationOneTime::Choose(int language) {
  PD.Language = language;
  RefreshText();
}
