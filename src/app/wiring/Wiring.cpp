/*
 * Passes game-wide moments on to the managers they concern, and works out from the managers' state
 * whether the playlist or the news has to wait.
 */
#include "Wiring.h"

#include "AscendMain.h"
#include "BonusesFunction.h"
#include "OutpostMain.h"
#include "ReincarnationMain.h"
#include "Transcendence.h"
#include "Tutorial.h"
#include "WreckAPotatoMain.h"

void Wiring::ManagersPrepared(GameManager& GM) {
  GM.BOF->InventorySlotCount();
  GM.RecomputeNow();
}

void Wiring::WindowOpened(GameManager& GM, const char* name) {
  GM.TUT->WindowOpened(name);
}

void Wiring::WindowsClosed(GameManager& GM) {
  GM.TUT->WindowsClosed();
  GM.OTPM->RebootOutpostTuto();
}

bool Wiring::PlaylistWaits(const GameManager& GM) {
  return GM.WAP->TimerGoing != 0;
}

// Any single reason is enough: an arrival or a birth, a whack game being played, or a phase other
// than Playing.
bool Wiring::NewsWaits(const GameManager& GM) {
  const bool celebrating = GM.TR->Arrival() || !GM.ASM->Arrival().isEmpty() || !GM.RCM->Birth().isEmpty();
  return celebrating || GM.WAP->Playing() || GM.phase != Phase::Playing;
}
