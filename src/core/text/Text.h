#pragma once

#include <QString>

// The sentence with this id ("BattleMap.Title") in the chosen language, in English where it is missing.
QString Text(const char* id);

// The same with {0}, {1} … filled in.
template <class... Values>
QString Text(const char* id, const Values&... values) {
  QString text = Text(id);
  int place = 0;
  (text.replace(QStringLiteral("{%1}").arg(place++), QString(values)), ...);
  return text;
}
