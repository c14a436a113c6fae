#pragma once

#include "SaveManager.h"

struct SaveSummary;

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
  // A file has given way; the text says under which name it is kept.
  void TellDisplaced(const QString& text) { displaced = text; }
  Q_INVOKABLE void CloseDisplacedBox() { displaced.clear(); }
  // A link request is out: until saves come, the server may hold another farm than the one we know.
  void AccountMayChange(bool isNew);

  // Another device may have saved since the server's last word, so an old one is asked for again. True while
  // the answer may come soon.
  bool AnswerComes();
  // False if there is a server whose word is missing.
  bool Known() const;

  Q_INVOKABLE void ManualSaveOnline();
  void AutoSaveOnline();
  // The player has chosen this farm: the cloud takes it as soon as it can.
  void GoOnHere();
  // The only way to save online in play. It waits until the record is whole and the server, asked anew, has
  // told what it holds, but the player's press for two seconds at most. Only that replaces what the farm
  // doesn't follow.
  void Save(SaveManager::Source source);
  bool Saving() const { return GM.Running(saving); }
  // The last save has been sent.
  bool Saved() const { return saved; }
  // No frame may follow, so this waits itself.
  void SaveBeforeLeaving();

 private:
  // What this connection has told us. Between two connections another device may have saved.
  enum State {
    Unasked,
    Asked,
    Linking,  // the next saves to come are the link's answer, so none are asked for
    Told,
  };
  struct Copy {
    QByteArray bytes;    // the last that we know of
    bool blind = false;  // we have sent without the server's word, which will be about the copy before
  };

  // By slot, what the server holds and what could be read of it.
  using Answer = std::array<std::pair<QByteArray, std::optional<PlayerData>>, 2>;

  void Watch();
  void Await(State answer);
  void AskAnew();
  bool Online() const;  // signed in, too
  double Since(double time) const;
  void TakeIn(const Answer& answer);
  void Overwritten(SaveManager::Slot slot);
  void Keep(SaveManager::Slot slot, const QByteArray& bytes, const std::optional<SaveSummary>& summary);
  // Puts it beside the slot's file.
  bool KeepCopy(SaveManager::Slot slot) const;
  // The same if the winner lacks what was done in it. False if it must stay in the cloud.
  bool KeepWhatGivesWay(SaveManager::Slot slot, const Chapters& winner) const;

  // What lies here and the answer lacks, for the next device that logs in. False if that is nothing.
  bool SendFarms(const Answer& answer);
  Routine SaveOnceTold(SaveManager::Source source);
  bool Send(SaveManager::Slot slot, const QByteArray& bytes, const SaveSummary& summary);
  void TellWhyNot(SaveManager::Source source);
  // Gives the farm the chapters of the cloud's copy, and keeps that copy here if they were missing. False if
  // it must stay in the cloud.
  bool TakeOver(SaveManager::Source source);
  void Tell(const QString& text, SaveManager::Source source);

  State state = Unasked;
  double asked = 0;                         // UTC
  std::deque<std::future<Answer>> answers;  // that are being read
  std::array<Copy, 2> copies;
  bool newAccount = false;  // and may lack a farm
  RoutineID saving{};
  SaveManager::Source savingFor = SaveManager::Silent;
  bool saved = false;
  QString displaced;
};
