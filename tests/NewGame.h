#pragma once

#include "Managers.h"
#include "StillMachine.h"

// A first game, at the moment when the farmer begins to fight.
struct NewGame {
  NewGame() {
    GM.NGS->Step1();
    PD.CurrentAscensionTimer = 10;
    PD.AutoSave = 0;
  }

  void Wait(double seconds) {
    for (; seconds > 0.001; seconds -= 0.02) GM.Advance(0.02f);
  }

  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
};
