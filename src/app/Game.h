#pragma once

#include <QQmlEngine>

#ifndef Q_MOC_RUN  // it reads a file once only, and has to see managers.inc below
#include "Managers.h"
#endif

// What the screens see of the game: `Game.BUM.Price`, `Game.BTM.ClickEnterArea()`.
class Game : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON
  Q_PROPERTY(GameManager* GM READ Hub CONSTANT)
#define MANAGER(tag, type)                    \
  Q_PROPERTY(type* tag READ Get##tag CONSTANT) \
 public:                                      \
  type* Get##tag() const { return gm.tag.get(); }
#include "managers.inc"
#undef MANAGER

 public:
  explicit Game(GameManager& gm) : gm(gm) {}
  static Game* create(QQmlEngine* engine, QJSEngine*);

  GameManager* Hub() const { return &gm; }

 private:
  GameManager& gm;
};

// Shows `gm` to the screens of this engine.
void ShowGame(QQmlEngine& engine, GameManager& gm);
