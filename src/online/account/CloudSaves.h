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
  // Puts it beside the slot's file, since another farm may soon replace it on the server.
  bool KeepCopy(SaveManager::Slot slot) const { return GM.SVM->KeepCopy(slot, copies[slot].bytes); }
  // A copy has been loaded in the place of the slot's file, which is kept under this name.
  void TellDisplaced(const QString& keptAs) { displaced = keptAs; }
  Q_INVOKABLE void CloseDisplacedBox() { displaced.clear(); }
  // A link request is out: until saves come, the server may hold another farm than the one we know.
  void AccountMayChange() { Await(Linking); }
  // Another device may have saved since the server's last word. True if that was old, and is asked for again.
  bool AskAnew();
  bool Awaited() const { return state == Asked; }

  Q_INVOKABLE void ManualSaveOnline();
  void AutoSaveOnline();
  // The player has given the old game up: its copy mustn't win at the next start.
  void NewGameStarted();
  enum Kept { NotSaved, SavedHere, Uploaded };
  Kept SwitchSaveSave();
  // A save waits for the server's word.
  bool Saving() const { return GM.Running(nextSave); }
  // No frame may follow, so this waits for the server's word itself, a second at most.
  void SaveBeforeLeaving();

 private:
  // What this connection has told us. Between two connections another device may have saved.
  enum State {
    Unasked,
    Asked,
    Linking,  // the next saves to come are the link's answer, so none are asked for
    Known,
  };
  struct Copy {
    QByteArray bytes;        // the last that we know of
    bool ours = false;       // this game has put it there
    bool overtaken = false;  // we have sent since the server was asked, and its answer is about an older one
  };

  // By slot, what the server holds and what could be read of it.
  using Answer = std::array<std::pair<QByteArray, std::optional<PlayerData>>, 2>;

  void Watch();
  void Await(State answer);
  void TakeIn(const Answer& answer);
  void SetOnlineSaveInfoForStartingScreen(const Answer& answer);
  void Keep(SaveManager::Slot slot, const QByteArray& bytes, const PlayerData& record);

  void SaveSoon(SaveManager::Source source);
  Routine SaveOnceFree(SaveManager::Source source);
  Routine SaveAside();
  // Sends the slot being played. Only the player's own press replaces another farm, or another device's
  // progress; and even then a copy is kept here.
  bool SaveOnline(SaveManager::Source source);
  bool MaySend(SaveManager::Source source);
  void Stamp();
  void Send(const PlayerData& record, const QByteArray& bytes, SaveManager::Source source);
  void Tell(const QString& text, SaveManager::Source source);

  State state = Unasked;
  double answered = 0;                      // UTC
  std::deque<std::future<Answer>> answers;  // that are being read
  std::array<Copy, 2> copies;
  RoutineID nextSave{};  // one that the player hasn't asked for
  QString displaced;
};
