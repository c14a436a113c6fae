#pragma once

#include "Text.h"

// What a loadout is called: its own name, or else its number in the language of the moment.
inline QString LoadoutName(const QString& own, int number) {
  return own.isEmpty() ? Text("TranslationOneTime.LoadoutNumber", number) : own;
}

// Blanks are no name, nor is that number.
inline void NameLoadout(QString& own, const QString& typed, int number) {
  own = typed.trimmed();
  if (own == LoadoutName({}, number)) own.clear();
}

// Older saves hold that number as a name.
inline void ForgetDefaultName(QString& name, int number) {
  NameLoadout(name, name, number);
}
