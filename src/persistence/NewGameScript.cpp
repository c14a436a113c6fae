/*
 * Turns the live record into that of a new game. Step1 keeps the present record as a copy, has an
 * empty one put in its place and filled by a chain of steps, then prepares the leaderboard value
 * and starts play. During the steps `old` leads to that copy, from which Settings takes over the
 * listed fields.
 */
#include "NewGameScript.h"

#include "LeaderboardValues.h"
#include "OpeningMain.h"
#include "SaveManager.h"
#include "StartingScreen.h"

void NewGameScript::Step1(GameMode mode) {
  const PlayerData replaced = PD;
  old = &replaced;
  NGSGameMode = mode;
  GM.ReplaceRecord({}, [this] {
    Settings();
    Wardrobe();
    Souls();
    Battle();
    Farmer();
    Talents();
    Worms();
    Cows();
    Quests();
    Achievements();
    Reincarnation();
    Whack();
    Ascension();
    Bonuses();
    Equipment();
    Portal();  // before all that its shop gives to
    Pets();
    Expeditions();
    Cards();
    Outposts();
    Town();
    Farming();
    Tutorial();
    Season();
    Gems();
  });
  old = nullptr;
  PrepareLeaderboardValue(PD);
  GM.OPM->StartGame();
}

void NewGameScript::Settings() {
#define FIELD(name, ...) PD.name = old->name;
#include "settings.fields"
#undef FIELD
  PD.NewGame = 2;
  PD.GameMode = League();
  PD.GameVersion = SaveManager::gameVersion;
  PD.AutoSave = PD.CurrentFPS = 1;
  PD.TimePlayed = PD.Delta2ms = PD.Delta100ms = 0;
  PD.TutoSpeed = PD.BattlefieldDisplay = 0;
  PD.NextAdReward = 3540;
  GM.SVM->GetTimeAndSeed();
  PD.Chapters.clear();
  // Goes by the game mode set above, so these are the copies in the slot that the new game will
  // take.
  const SaveSlot& slot = GM.STS->Slot(SaveManager::SlotOf(PD));
  for (const auto& copy : {slot.local, slot.online})
    if (copy) Chapters::Replace(PD, copy->chapters);
  if (slot.local || slot.online) Chapters::Begin(PD);
  // Who begins with the league hasn't turned the sound down either.
  if (NGSGameMode != FreshGame && old->NewGame != 0) return;
  PD.TimeSaved = PD.TrashAllConfirmation = 0;
  // Volume 0 without a mute becomes 25; a muted one keeps its 0.
  if (PD.MusicMuted == 0 && PD.CurrentMusicVolume == 0) PD.CurrentMusicVolume = 25;
  if (PD.SoundMuted == 0 && PD.CurrentSoundVolume == 0) PD.CurrentSoundVolume = 25;
}
