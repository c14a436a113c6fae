#pragma once

#include "SaveManager.h"

// Both slots' copies on the game server.
class CloudSaves : public Manager {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  using Manager::Manager;

  void Start() override;
  void Prepare() override { owed.reset(); }

  // The record of the slot's copy, as far as it is known here.
  std::optional<PlayerData> Read(SaveManager::Slot slot) const;
  void SetOnlineSaveInfoForStartingScreen(const QByteArray& save, const QByteArray& save2);
  // A link request is out: until saves come, the server may hold another farm than the one we know.
  void AccountMayChange();
  void AskAgain() { asked = false; }

  Q_INVOKABLE void ManualSaveOnline();
  void AutoSaveOnline();
  // The player has given the old game up: its copy mustn't win at the next start.
  void NewGameStarted();
  enum Kept { NotSaved, SavedHere, Uploaded };
  Kept SwitchSaveSave();
  // Sends the slot being played. Only the player's own press replaces a copy that may be worth more.
  bool SaveOnline(SaveManager::Source source);

 private:
  struct Copy {
    QByteArray bytes;
    bool known = false;  // the server has said what it holds, or we have put it there
    bool shown = false;
  };

  void Watch();
  bool MaySend(SaveManager::Source source);
  void Stamp();
  void PackAside();
  void SendPacked();
  void Send(const PlayerData& record, const QByteArray& bytes, SaveManager::Source source);
  void Tell(const QString& text, SaveManager::Source source);
  bool Reachable() const;
  bool MayReplace(SaveManager::Slot slot) const;
  void Keep(SaveManager::Slot slot, const QByteArray& bytes, const PlayerData& record);

  std::array<Copy, 2> copies;
  bool asked = false;  // on this connection
  bool answered = false;
  std::optional<SaveManager::Source> owed;
  // The automatic save, while it is packed on another thread.
  std::shared_ptr<const PlayerData> packing;
  std::future<QByteArray> packed;
};
