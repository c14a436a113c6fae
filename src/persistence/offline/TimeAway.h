#pragma once

#include "Manager.h"

// Measures the absences: the time since the save, and any span of more than a minute in which no frame ran,
// be it that the machine slept or that the app was held in the background.
class TimeAway : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Start() override { Prepare(); }
  void Prepare() override;
  void Frame(float seconds) override { Measure(seconds); }

  // Seconds, ten days at most.
  double SinceSaved() const;
  bool Owed() const { return returnTime > 0; }
  // The seconds that are owed, for the pass that pays them.
  double Take() { return std::exchange(returnTime, 0); }
  // The time up to which the record has been played or paid. Also right between a waking and its first frame.
  double PaidUntil();

 private:
  void Measure(double played);

  double returnTime = 0;  // seconds away that haven't been paid yet
  double uptime = 0;      // when last measured
  double reached = 0;     // the date by then; it doesn't follow a clock that is put back
};
