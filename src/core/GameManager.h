#pragma once

#include <functional>

#include "DelayedCalls.h"
#include "Phase.h"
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
  // Seconds on a clock that nobody can set. Without it, only a closed app is ever absent.
  std::function<double()> Uptime = {};
};
Machine ThisMachine();

// The hub: the record of the slot being played, and every feature's manager by its tag.
class GameManager : public Shown {
  Q_OBJECT
  QML_ANONYMOUS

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

  const std::vector<Manager*>& Managers() const { return managers; }

  // No game has been chosen yet, and the managers get no frames.
  bool AtTitle() const { return phase >= Phase::Splash && phase <= Phase::Title; }
  // The record is a game, which the player has entered or is about to.
  bool HasGame() const { return phase >= Phase::Loading; }
  bool InPlay() const { return phase >= Phase::Playing; }
  bool DoingOfflineMath() const { return phase == Phase::Loading || phase == Phase::CatchingUp; }

  bool isEventActive() const;

  // After a change that many bonuses depend on. A few cheap values follow at once; the rest is spread over
  // the next frames, at most every 0.1 s unless `RefreshBonus` is 1. It stands in src/stats.
  void UpdateEveryStatsBonuses();
  // The same, all of it before it returns.
  void RecomputeNow();

  const Machine device;
  PlayerData PD;
  DelayedCalls Delayed;
  Random Dice;

#define MANAGER(tag, type) type* tag = nullptr;
#include "managers.inc"
#undef MANAGER

  Phase phase = Phase::Blank;
  int TimeRunning = 0;     // seconds in play since the app started
  float RefreshBonus = 0;  // seconds since the last full recompute of the bonuses; 1 forces the next

 signals:
  void Advanced();  // every frame, for what moves

 private:
  void MakeManagers();  // in app/wiring
  void TimePassing();
  void Recompute(bool atOnce);

  std::vector<Manager*> managers;  // owned
  Routines routines;
  bool replacing = false;
  float sinceShown = 0;
};
