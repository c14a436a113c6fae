#pragma once

#include "Manager.h"

// The language of the slot being played.
class TranslationOneTime : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(Language, int, PD.Language)
  SHOWN(Names, QStringList)

 public:
  using Manager::Manager;

  void Prepare() override { RefreshText(); }

  // By the place in the list of languages, 0 to 10: see Language.
  Q_INVOKABLE void Choose(int language);
  // After a record has been loaded.
  void RefreshText() { emit chosen(PD.Language); }

 signals:
  void chosen(int language);
};
