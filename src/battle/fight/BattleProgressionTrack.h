#pragma once

#include "Manager.h"

// Lasting records of the battle's progress, and what they open.
class BattleProgressionTrack : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void Prepare() override { GiveWorlds(); }

  // A new stage has begun.
  void CurrentProgression();
  // Sums up the best stages of all areas. After the records have been rewritten.
  void CurrentProgress();
  // The last stage of the area has been beaten.
  void AreaCleared();
  // The farmer's best areas in the labor-begone challenges grow by themselves, if the player owns that.
  void TryToAutoLabor();
  // All is forgotten but the worlds that the ascensions keep, and the difficulties that they open.
  void Ascend();
  void AscendWithoutReset();

 private:
  void StageRecords();
  void FirstHints();
  void AllEvent();
  void FirstWorms();
  void GiveWorlds();
};
