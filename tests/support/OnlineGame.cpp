/*
 * Ties a game to a local server by a clock that moves only with the game's frames. The handler
 * that Join connects adds 0.02 s, lets the socket settle and waits for the background work and the
 * writing of saves, so Join has to come before the first frame.
 */
#include "OnlineGame.h"

#include <QLoggingCategory>
#include <QThreadPool>

#include "OpenCloseFeature.h"
#include "SaveManager.h"
#include "WsClient.h"

OnlineGame::OnlineGame(Age age, StandInServer::Line line)
    : ownServer(std::make_unique<StandInServer>(line)), server(*ownServer), GM(Device(Tester())) {
  Join();
  BeginGame(GM, age);
  PD.AutoSave = 0;
  GM.wsClient->StartingConnexionToServer();
  Wait();
}

OnlineGame::OnlineGame(StandInServer& server, PlayerUtil player)
    : server(server), GM(Device(std::move(player))) {
  Join();
}

Machine OnlineGame::Device(PlayerUtil player) {
  const auto clock = [this] { return now; };
  return {.UtcNow = clock, .LocalNow = clock, .folder = saves.path(), .player = std::move(player)};
}

void OnlineGame::Join() {
  QLoggingCategory::setFilterRules("default.info=false");
  GM.wsClient->serverUrl = server.Url();
  GM.OCF->PlaceButtons();
  QObject::connect(&GM, &GameManager::Advanced, [this] {
    now += 0.02;
    server.Settle(GM.wsClient->Socket());
    QThreadPool::globalInstance()->waitForDone();  // it reads cloud copies
    GM.SVM->FinishWriting();
  });
}

void OnlineGame::Wait(double seconds) {
  // The 0.001 absorbs rounding: 0.1 less five times 0.02 can leave a tiny rest, which would cost a
  // sixth frame.
  for (; seconds > 0.001; seconds -= 0.02) GM.Advance(0.02f);
}
