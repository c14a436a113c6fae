#pragma once

#include "Manager.h"

// A run goes from the farmer's rise to his fall, or until the battle moves elsewhere. Its end pays the
// skulls.
class BattleGameOver : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(RestartButton, bool)
  SHOWN(Victory, QString)                // he hasn't fallen, but has cleared the area
  SHOWN(AutoRestartText, QString)        // the seconds until the run restarts by itself
  SHOWN_MEMBER(RestartBG, bool, rising)  // the farmer rises again, or is on his way to another area
  SHOWN(ClassSwitchLocked, QString)      // why neither class nor life can change now; empty when they can

 public:
  using Manager::Manager;

  void Prepare() override { ForgetRun(); }
  void Frame(float seconds) override;

  void GameOver();
  // The same, after the last potato of the area.
  void AreaWon();
  // Ends the run and moves to the selected area. Who comes out of the portal has earned no skulls.
  void ChangingMap(bool skipskull);
  Q_INVOKABLE void Restart();
  // Who has fallen in the portal keeps his life and class until he gets up by himself.
  void DeactivateRestartButton();

  // Another record has taken the place of the one being played: nothing of the old battle reaches it.
  void ForgetRun();

  double RunTimer = 0;             // seconds
  float classSwitchLockTimer = 0;  // seconds left

 private:
  LargeNumber GetSkull();
  void AddAverageRunStats(LargeNumber skulls);
  void PayRun();
  void BackToStart();
  void ResetEarnings();
  float RestartAfter() const;

  void KillMob();
  void RestartDone();
  void Rise();
  void CancelRise();

  float AutoRestart = 0;  // seconds that the run has been over
  bool rising = false;
  bool won = false;
};
