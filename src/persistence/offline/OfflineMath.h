#pragma once

#include "Cells.h"
#include "Manager.h"
#include "SavePause.h"

class OfflineBattle;

// Pays the player for the time away. The farmer fights its first day; all of it goes through the clock's
// bank, so a feature that the clock ticks needs no line here.
class OfflineMath : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN_MEMBER(OfflineCompletion, double, completion)  // 0 to 1
  SHOWN(Scenery, QString)
  SHOWN(TimeOfflineTitle, QString)
  SHOWN_MEMBER(TimeOffline, QList<FactRow>, gains)  // each gain's name is a whole sentence

 public:
  using Manager::Manager;

  void Prepare() override;

  void OfflineResult1(double secondsAway);
  void BackToPlay();

  int PotionOffline = 0;  // 1 from the start of a pass until 2 s after its result has been shown

 private:
  Routine Pass(double seconds, SavePause pause);
  void OfflineMathDone(const OfflineBattle& battle, double seconds, int startFloor);
  void TellGains(const OfflineBattle& battle);
  void PaySubClass(double kills, int floor);
  void TellSubClass();
  void PaySeeds(double seeds);
  void RollGems(const OfflineBattle& battle);
  void PotionOfflineBack() { PotionOffline = 0; }

  double away = 0;
  double completion = 0;
  double KillForDrop = 0;
  LargeNumber subClassExp;  // of this pass, for its report
  double subClassLevels = 0;
  QList<FactRow> gains;
};
