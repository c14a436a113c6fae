#include "Wiring.h"

#include "BonusesFunction.h"
#include "OutpostMain.h"
#include "ReincarnationMain.h"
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

bool Wiring::NewsWaits(const GameManager& GM) {
  return GM.WAP->Playing() || GM.phase != Phase::Playing || !GM.RCM->Birth().isEmpty();
}
