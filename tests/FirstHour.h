#pragma once

#include "BattleMap.h"
#include "BattleUpgradeMain.h"

// Who buys what he can, and goes on to the next area as soon as it opens.
inline void PlayAnHour(GameManager& GM) {
  PlayerData& PD = GM.PD;
  GM.BUM->ClickQuantity(0);
  for (int second = 0; second < 3600; ++second) {
    for (int frame = 0; frame < 30; ++frame) GM.Advance(1 / 30.0f);
    if (second % 10 != 0) continue;
    for (int upgrade = 0; upgrade < 19; ++upgrade)
      for (int i = 0; i < 10 && GM.BUM->Unlocked(upgrade) && GM.BUM->CanBuy(upgrade); ++i)
        GM.BUM->Buy(upgrade);
    if (PD.GameOver == 0 && PD.AreaEasyProgress[PD.CurrentArea] >= 50) {
      GM.BTM->ClickArea(PD.CurrentArea + 1);
      GM.BTM->ClickDifficulty(1);
      GM.BTM->ClickEnterArea();
    }
  }
}
