#pragma once

#include "Manager.h"

// The first day of a new game. It begins with a blank record; each feature's step, in that feature's folder,
// keeps what belongs to the player and sets what isn't 0. Catalogues are filled by `Prepare` afterwards.
class NewGameScript : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  enum GameMode {
    FreshGame,   // the first game on this device
    NewGame,     // over the main slot's game
    NewGamePlus  // in the league slot, with what the player has in the main slot
  };

  // Until a game is started or loaded nobody fights.
  void Start() override { PD.GameOver = 1; }

  // Puts a new game in the place of the live record, and starts it.
  void Step1(GameMode mode = FreshGame);

 private:
  void Settings();
  void Wardrobe();
  void Souls();
  void Battle();
  void Farmer();
  void Talents();
  void Worms();
  void Cows();
  void Quests();
  void Achievements();
  void Reincarnation();
  void Whack();
  void Ascension();
  void Bonuses();
  void Equipment();
  void Portal();
  void Pets();
  void Expeditions();
  void Cards();
  void Outposts();
  void Town();
  void Farming();
  void Tutorial();
  void Season();
  void Gems();

  bool League() const { return NGSGameMode == NewGamePlus; }
  void Keep(auto... fields) { ((PD.*fields = old->*fields), ...); }

  GameMode NGSGameMode = FreshGame;
  const PlayerData* old = nullptr;  // the record that was replaced, while the steps run
};
