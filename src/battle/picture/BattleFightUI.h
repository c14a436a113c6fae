#pragma once

#include "Manager.h"

// What the battle screen shows around the fight.
class BattleFightUI : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(Health, double)
  SHOWN(PlayerHPText, QString)
  SHOWN(Experience, double)
  SHOWN(PlayerExpText, QString)
  SHOWN(PlayerLevelText, QString)
  SHOWN(DayPassedText, QString)
  SHOWN(CurrentZoneText, QString)
  SHOWN(CurrentMobKillText, QString)
  SHOWN(StageProgress, double)
  SHOWN(PotatoCar, int)  // 0 to 4: how far the run has come through the area
  SHOWN(Portrait, QString)
  SHOWN(DifficultyIcon, QString)
  SHOWN(Potatoes, QString)
  SHOWN(PotatoIcon, QString)
  SHOWN(Skulls, QString)
  SHOWN(SkullIcon, QString)
  // Where the subclass gains the experience, and seeds are earned.
  SHOWN_MEMBER(InPortal, bool, PD.portalActive)
  SHOWN(AutoArea, bool)
  SHOWN(AutoAreaOwned, bool)

 public:
  using Manager::Manager;

  // Whether a cleared area leads on to the next by itself.
  Q_INVOKABLE void ClickAreaAuto();

  void Frame(float seconds) override;
  // The plate shows where the record says that the farmer is, even while the run is over.
  void ShowRun();

 private:
  // How far the farmer has come. Once the run is over, this stays until the next.
  struct {
    int floor = 0;  // of the portal
    int area = 1, stage = 1;
    int spawned = 0, spawns = 1;
  } run;
};
