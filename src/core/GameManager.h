#pragma once

#include <functional>
#include <memory>

#include "DelayedCalls.h"
#include "PlayerData.h"
#include "PlayerUtil.h"
#include "Random.h"
#include "Routine.h"
#include "Shown.h"

class Manager;
#define MANAGER(tag, type) class type;
#include "managers.inc"
#undef MANAGER

// What the game asks of the machine it runs on. A test gives its own clock and folder.
struct Machine {
  std::function<double()> UtcNow;    // seconds since 0001-01-01
  std::function<double()> LocalNow;  // the same in local time
  QString folder;                    // for the save files
  bool phone = false;
  mutable PlayerUtil player = {};  // a sign-in may end at any time
};
Machine ThisMachine();

// While one of these is held, nothing is saved: see `PauseSaving`.
using SavePause = std::shared_ptr<const void>;

// The hub: the record of the slot being played, and every feature's manager by its tag.
class GameManager : public Shown {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(ExitBox, bool)
  SHOWN(GameExitingInText, QString)
  SHOWN(SaveFailed, bool)

 public:
  explicit GameManager(Machine machine = ThisMachine());
  ~GameManager() override;

  // The only thing that makes time pass.
  void Advance(float seconds);
  RoutineID Run(Routine routine) { return routines.Run(std::move(routine)); }
  void Stop(RoutineID id) { routines.Stop(id); }
  bool Running(RoutineID id) const { return routines.Running(id); }

  // Puts a loaded or new record in the place of `PD`. Pending calls and routines are dropped, `complete` does
  // what the record still needs, every manager prepares itself, and the bonuses are computed once.
  void ReplaceRecord(PlayerData record, const std::function<void()>& complete = {});

  // For work that leaves the record half done between frames. No save is made until all pauses have been let
  // go of, and one follows then. A routine takes it as an argument: `Run(Reset(GM.PauseSaving()))`.
  [[nodiscard]] SavePause PauseSaving();
  bool SavingPaused() const { return !savePause.expired(); }

  const std::vector<Manager*>& Managers() const { return managers; }

  // Whether the player has entered play; before that the hub saves nothing.
  bool InPlay() const { return WaitingForOffline == 1; }

  void LoseFocus();
  void RegainFocus();
  Q_INVOKABLE void BackKey();
  bool isEventActive() const;

  Q_INVOKABLE void ManualSaveOffline();
  Q_INVOKABLE void ClickSaveAndExit();
  Q_INVOKABLE void ClickExit() { exitBox = true; }
  Q_INVOKABLE void ClickCancel();
  // Before the window closes: true once the save is safe on the disk. If it can't be written, the exit box
  // leaves the choice to the player.
  Q_INVOKABLE bool SaveBeforeExit();

  // After a change that many bonuses depend on. A few cheap values follow at once; the rest is spread over
  // the next frames, at most every 0.1 s unless `RefreshBonus` is 1. It stands in src/stats.
  void UpdateEveryStatsBonuses();
  // The same, all of it before it returns.
  void RecomputeNow();

  void GetTimeAndSeed();
  // The figures by which leaderboards rank, from the record's large numbers.
  void PrepareLeaderboardValue();
  // Called whenever the battle moves on: a kill, a game over, a change of area.
  void UnstuckReset() { UnstuckBattle = 0; }
  void SafeUnstuck();
  // A second after a load: a farmer who stands without health enters his area anew.
  void SwitchCheckStuck();

  const Machine device;
  PlayerData PD;
  DelayedCalls Delayed;
  Random Dice;

#define MANAGER(tag, type) type* tag = nullptr;
#include "managers.inc"
#undef MANAGER

  bool AtTitle = false;       // no game has been chosen yet, and the managers get no frames
  int WaitingForOffline = 0;  // 1 once the player has entered play
  int TimeRunning = 0;        // seconds in play since the app started
  float RefreshBonus = 0;     // seconds since the last full recompute of the bonuses; 1 forces the next

 signals:
  void ExitGame();
  void Advanced();  // every frame, for what moves

 private:
  void MakeManagers();
  void Frame(float seconds);
  void TimePassing();
  void AutoSaveTime();
  void AutoSaveOffline();
  void FinishPausedWork();
  void Recompute(bool atOnce);
  void Return1();
  void Return2();
  void Return3();

  std::vector<Manager*> managers;  // owned
  Routines routines;
  bool replacing = false;
  float sinceShown = 0;

  std::weak_ptr<const void> savePause;
  SavePause returning;  // from the end of an absence until its pass has begun
  bool saveOwed = false;
  bool saveAskedFor = false;  // the player waits to be told of the one that is owed

  bool exitBox = false;
  bool saveFailed = false;
  bool GameExiting = false;
  float AutoSaveCount = 0;
  float UnstuckBattle = 0;     // seconds without a kill, a game over or a change of area
  double backTime = 0;         // when focus was lost; 0 while we have it
  double framesWhileAway = 0;  // seconds of frames that ran without focus
  double returnTime = 0;       // seconds away that haven't been paid yet
};
