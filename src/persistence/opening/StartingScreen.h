#pragma once

#include <optional>

#include "Cells.h"
#include "Manager.h"
#include "NewGameScript.h"
#include "SaveManager.h"

// What the title screen knows of one copy of a slot.
struct SaveSummary {
  SaveSummary() = default;
  explicit SaveSummary(const PlayerData& record);

  int AscensionCount = 0;
  double ReincarnationLevel = 0;
  double TimePlayed = 0;
  double TimeSaved = 0;
  int Language = 0;
  int Version = 0;
  int LeagueReward = 0;  // claimed in the main slot, reached in the league's
  int CurrentLeague = 0;
  Chapters chapters;
};

class SaveSlot : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Summary, QList<FactRow>)
  SHOWN(FileSummary, QList<FactRow>)
  SHOWN(CloudSummary, QList<FactRow>)
  SHOWN(Played, bool)
  SHOWN(CanLoad, bool)
  SHOWN(CanStart, bool)
  SHOWN(PrizesWait, bool)  // of a league that is over, for the main farm

 public:
  SaveSlot(SaveManager::Slot slot, Manager& screen, GameManager& gm) : Shown(&screen), slot(slot), GM(gm) {}

  Q_INVOKABLE void Load();
  Q_INVOKABLE void StartNewGame();

  // The copy that would be loaded; all 0 if there is none.
  SaveSummary Newest() const;
  bool InTheCloud() const;  // it is the server's
  // Neither copy follows the other, and the player hasn't chosen yet which farm goes on here.
  bool Undecided() const { return Rivals() && !choice; }
  bool FromALaterVersion() const;

  const SaveManager::Slot slot;
  std::optional<SaveSummary> local, online;
  enum Side { Device, Cloud };
  std::optional<Side> choice;  // until the farm is loaded, or another copy comes

 private:
  bool Rivals() const;
  bool RunningLeague() const;
  QList<FactRow> Facts(const SaveSummary& save, bool cloud) const;

  GameManager& GM;
};

// The title screen: both slots, the language, and the ways to a new game.
class StartingScreen : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(SaveSlot* Main MEMBER Main CONSTANT)
  Q_PROPERTY(SaveSlot* League MEMBER League CONSTANT)
  SHOWN(Choice, SaveSlot*)  // the slot for which the player has to choose between two farms
  SHOWN(WarningWindow, bool)
  SHOWN(NewGameCountLeft, int)  // confirmations
  SHOWN(UpdateInfoBoxText, QString)
  SHOWN(SeasonKnown, bool)  // the player has come far enough to read about the league
  SHOWN(EventActive, bool)
  SHOWN(EventNotice, QString)
  SHOWN_MEMBER(Muted, bool, muted)
  SHOWN(PlatformID, QString)
  SHOWN(SignInWarning, bool)

 public:
  explicit StartingScreen(GameManager& gm);

  void Prepare() override { ClickNoNewGame(); }

  // Reads both slots' files.
  void GetSaveInfo();
  // After the summaries have changed.
  void DisplaySaveInformation();

  Q_INVOKABLE void ClickLanguage(int language);
  Q_INVOKABLE void ClickMuted() { muted = !muted; }
  Q_INVOKABLE void ClickYesNewGame();
  Q_INVOKABLE void ClickNoNewGame();
  Q_INVOKABLE void Choose(bool cloud);
  Q_INVOKABLE void CloseChoice() { choice = nullptr; }
  Q_INVOKABLE void CloseUpdateInfoBox() { info = nullptr; }
  Q_INVOKABLE void CloseSignInWarning() { signInWarningRead = true; }

  void LoadData(SaveSlot& slot);
  void StartNewGame(SaveSlot& slot);

  // False if the press comes `again` later: when the server has answered, or the player chosen.
  bool Decided(SaveSlot& slot, const std::function<void()>& again);

  SaveSlot& Slot(SaveManager::Slot slot) const { return slot == SaveManager::MainSlot ? *Main : *League; }

  SaveSlot* Main;
  SaveSlot* League;

 private:
  bool Waiting() const;
  void Begin(NewGameScript::GameMode mode);
  void MuteIfAsked();

  SaveSlot* choice = nullptr;
  std::function<void()> chosen;
  bool warning = false;
  int NewGameCount = 0;
  const char* info = nullptr;
  bool languageChosen = false;
  bool muted = false;
  bool signInWarningRead = false;
};
