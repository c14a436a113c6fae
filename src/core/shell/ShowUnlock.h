#pragma once

#include "Manager.h"

// The feature gate: what is open follows from the record alone, each time it is asked.
class ShowUnlock : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(CheckUnlockText, QString)

 public:
  using Manager::Manager;

  enum Feature {
    Always,
#include "gates.inc"
  };

  bool Unlocked(Feature feature) const;
  // Open, or one of the next few to open.
  bool InSight(Feature feature) const;
  QString Requirement(Feature feature) const;

  // What happens once when a feature opens: its first hint and its mark in the record. Called after progress.
  void CurrentUnlock();

  // Shows for a while what opens a locked feature.
  void CheckUnlock(Feature feature);
  Q_INVOKABLE void CloseCheckUnlockBox();

 private:
  // These and `CurrentUnlock` stand with the table, in app/wiring/Gates.cpp.
  bool Earned(Feature feature) const;
  bool HasCondition(Feature feature) const;
  QString Condition(Feature feature) const;  // in words, how it is earned
  // What keeps a feature locked though it is earned: a challenge, or the guide's part that is still to come.
  bool Barred(Feature feature) const;
  bool Withheld(Feature feature) const;

  Feature checked = Always;
};
