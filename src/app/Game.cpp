/*
 * ShowGame leaves a pointer on the QML engine, from which create builds the singleton, so it must
 * run before a screen uses Game.
 */
#include "Game.h"

#include "Managers.h"

#define MANAGER(tag, type)          \
  QObject* Game::Get##tag() const { \
    return gm.tag;                  \
  }
#include "managers.inc"
#undef MANAGER

namespace {
constexpr char key[] = "game";
}

Game* Game::create(QQmlEngine* engine, QJSEngine*) {
  return new Game(*engine->property(key).value<GameManager*>());
}

void ShowGame(QQmlEngine& engine, GameManager& gm) {
  engine.setProperty(key, QVariant::fromValue(&gm));
}
