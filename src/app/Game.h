#pragma once

#include <QQmlEngine>

#ifndef Q_MOC_RUN  // it reads a file once only, and has to see managers.inc below
#include "GameManager.h"
#endif

// A running screen finds a manager's class by itself; only the linter has to be told. So this file needs none
// of their headers.
#ifdef FOR_LINTER
#define CLASS_OF(type) type
#else
#define CLASS_OF(type) QObject
#endif

// What the screens see of the game: `Game.BUM.Price`, `Game.BTM.ClickEnterArea()`.
class Game : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON
  Q_PROPERTY(GameManager* GM READ Hub CONSTANT)
#define MANAGER(tag, type)                                \
  Q_PROPERTY(CLASS_OF(type) * tag READ Get##tag CONSTANT) \
 public:                                                  \
  QObject* Get##tag() const;
#include "managers.inc"
#undef MANAGER

 public:
  explicit Game(GameManager& gm) : gm(gm) {}
  static Game* create(QQmlEngine* engine, QJSEngine*);

  GameManager* Hub() const {
    return &gm;
  }

 private:
  GameManager& gm;
};

// Shows `gm` to the screens of this engine.
void ShowGame(QQmlEngine& engine, GameManager& gm);
