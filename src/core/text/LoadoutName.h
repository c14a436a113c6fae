#pragma once

#include "Text.h"

// What a loadout is called: its own name, or else its number in the language of the moment.
inline QString LoadoutName(const QString& own, int number) {
  return own.isEmpty() ? Text("TranslationOneTime.LoadoutNumber", number) : own;
}

// Older saves hold that number as a name.
inline void ForgetDefaultName(QString& name, int number) {
  if (name == LoadoutName({}, number)) name.clear();
}
