#pragma once

#include "SaveManager.h"

// Both slots' copies on the game server.
class CloudSaves : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(DisplacedText, QString)  // until the player has read it

 public:
  using Manager::Manager;

  void Start() override;

  // The record of the slot's copy, as far as it is known here.
  std::optional<PlayerData> Read(SaveManager::Slot slot) const;
  // A copy has been loaded in the place of the slot's file, which is kept under this name.
  void TellDisplaced(const QString& keptAs) { displaced = keptAs; }
  Q_INVOKABLE void CloseDisplacedBox() { displaced.clear(); }
  // A link request is out: until saves come, the server may hold another farm than the one we know.
  void AccountMayChange() { TurnAll(Linking); }

  Q_INVOKABLE void ManualSaveOnline();
  void AutoSaveOnline();
  // The player has given the old game up: its copy mustn't win at the next start.
  void NewGameStarted();
  enum Kept { NotSaved, SavedHere, Uploaded };
  Kept SwitchSaveSave();
  // Sends the slot being played. Only the player's own press replaces a copy that may be worth more.
  bool SaveOnline(SaveManager::Source source);

 private:
  // What this connection has told us of a slot. Between two connections another device may have saved.
  enum State {
    Unasked,
    Asked,
    Linking,  // the next saves to come are the link's answer, so none are asked for
    Known,    // the server has said what it holds, or we have put it there
  };
  struct Copy {
    State state = Unasked;
    QByteArray bytes;    // the last that we know of
    QByteArray givenUp;  // the player has seen this one, and begun anew
  };

  // By slot, what the server holds and what could be read of it.
  using Answer = std::array<std::pair<QByteArray, std::optional<PlayerData>>, 2>;

  void Watch();
  bool Any(State state) const;
  void TurnAll(State state);
  void TakeIn(const Answer& answer);
  void SetOnlineSaveInfoForStartingScreen(const Answer& answer);
  void Keep(SaveManager::Slot slot, const QByteArray& bytes, const PlayerData& record);

  Copy& Played() { return copies[SaveManager::SlotOf(PD)]; }
  Routine SaveOnceFree(SaveManager::Source source);
  Routine SaveAside();
  bool MaySend(SaveManager::Source source);
  void Stamp();
  void Send(const PlayerData& record, const QByteArray& bytes, SaveManager::Source source);
  void Tell(const QString& text, SaveManager::Source source);

  std::deque<std::future<Answer>> answers;  // that are being read
  std::array<Copy, 2> copies;
  RoutineID nextSave{};  // one that the player hasn't asked for
  QString displaced;
};
