#pragma once

class GameManager;

// What core tells the features and asks of them, without knowing any. app/wiring/Wiring.cpp says who is
// meant.
namespace Wiring {

void ManagersPrepared(GameManager& GM);  // for another record
void WindowOpened(GameManager& GM, const char* name);
void WindowsClosed(GameManager& GM);

bool PlaylistWaits(const GameManager& GM);
bool NewsWaits(const GameManager& GM);

}  // namespace Wiring
