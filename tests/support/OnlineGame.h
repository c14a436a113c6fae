#pragma once

#include <QTemporaryDir>

#include "../server/StandInServer.h"
#include "LateGame.h"

// A signed-in game on a real socket to the stand-in server. Each of its frames waits until the line is at
// rest, so an answer is there two frames after its request, however slow the machine.
struct OnlineGame {
  // In play, and connected.
  explicit OnlineGame(Age age, StandInServer::Line line = StandInServer::Plain);
  // Not begun and not connected yet, on a server that outlives it.
  explicit OnlineGame(StandInServer& server, PlayerUtil player = Tester());

  static PlayerUtil Tester() { return {"g-1001", "Tilly"}; }

  void Wait(double seconds = 0.1);
  // Tells a new hub of the server.
  void Join();

  const std::unique_ptr<StandInServer> ownServer;
  StandInServer& server;
  const QTemporaryDir saves;
  double now = 6.4e10;  // the device's clock; it gains 0.02 s with every frame
  GameManager GM;
  PlayerData& PD = GM.PD;

 private:
  Machine Device(PlayerUtil player);
};
