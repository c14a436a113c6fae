#pragma once

#include "Manager.h"

// The first day of a new game.
class NewGameScript : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // Until a game is started or loaded nobody fights.
  void Start() override { PD.GameOver = 1; }

  // Puts the record into the state of a first game. What belongs to the player and not to the game stays.
  void Step1();
  // The record is ready, new or loaded: play begins.
  void StartGame();
};
