#include "Game.h"

namespace {
constexpr char key[] = "game";
}

Game* Game::create(QQmlEngine* engine, QJSEngine*) {
  return new Game(*engine->property(key).value<GameManager*>());
}

void ShowGame(QQmlEngine& engine, GameManager& gm) { engine.setProperty(key, QVariant::fromValue(&gm)); }
