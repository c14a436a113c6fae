#pragma once

#include <QThreadPool>
#include <deque>
#include <future>
#include <optional>

#include "Chapters.h"
#include "Manager.h"
#include "SavePause.h"

// The only writer and reader of saved games. It alone decides when a save may be made.
class SaveManager : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(GameSavedText, QString)
  SHOWN(GameSavedPopupBox, bool)

 public:
  explicit SaveManager(GameManager& gm);

  static constexpr int gameVersion = 10530;

  enum Slot { MainSlot, LeagueSlot };         // by the record's GameMode
  enum Source { Silent, Automatic, Manual };  // ever more is shown

  static Slot SlotOf(const PlayerData& record) { return InLeague(record) ? LeagueSlot : MainSlot; }
  static std::optional<PlayerData> getPlayerDataFromCompressedSave(const QByteArray& bytes);

  void Prepare() override;
  void Frame(float seconds) override;
  // What became of a save, in a corner or in a pop-up.
  void Show(const QString& text, bool popup, double seconds);
  void ShowFailure();

  // There is a game, and no work on it is half done. For the cloud too.
  bool MaySave() const { return GM.HasGame() && savePause.expired(); }
  // For work that leaves the record half done between frames. No save is made until all pauses have been let
  // go of, and one follows then. A routine takes it as an argument: `Run(Reset(GM.SVM->PauseSaving()))`.
  [[nodiscard]] SavePause PauseSaving();
  // What every save begins with: `TimeSaved`, and new dice.
  void GetTimeAndSeed();

  // Writes the slot being played as soon as it may, off the frame's way; what became of it is shown to the
  // player by `source`.
  void writeFile(Source source);
  Q_INVOKABLE void ManualSaveOffline() { writeFile(Manual); }
  // The same in two steps: stamps the record, if a save may be made now, and writes it.
  bool BeginSave();
  struct Written {
    QByteArray bytes;  // for the cloud
    bool saved;
  };
  std::future<Written> Write();
  void FinishWriting() { writer.waitForDone(); }
  // Returns when the file is safe on the disk; false if it may not or could not be written.
  bool WriteNow();
  // The same, after finishing what is half done. True also if there is no game to lose.
  bool SaveBeforeLeaving();

  struct Found {
    std::optional<PlayerData> record;
    const char* trouble = nullptr;  // the text for a file that is there but gave no record
    QByteArray bytes = {};          // of a file that gave one
  };
  Found Read(Slot slot);
  // The file, or the cloud copy if that one goes on.
  std::optional<PlayerData> Newest(Slot slot);
  // Keeps a cloud copy that is about to be replaced.
  bool KeepCopy(Slot slot, const QByteArray& bytes);

  // A press in play. What the player does in a window begins a chapter, but not in the menu in which he saves
  // or leaves, nor in that of his account.
  Q_INVOKABLE void Pressed();
  // Once after each load and each upload.
  void BeginChapter();
  void EndChapter() { chapterBegun = false; }

  // Straight into play, for tests and tools: the main slot's game goes on where it stood, or a first one
  // begins.
  void GoOn();
  // Puts a slot's newest copy in the place of the live record; false if there is none that can be read.
  bool readFile(Slot slot);
  // They go with the player: from the other farm, if he has played that one since.
  void TakeLanguageAndVolume(PlayerData& farm);

  // The save as text, whole or in parts that together give the whole.
  void CopySaveToClipboard();
  static constexpr int SaveStringSplitMax = 1000;
  int SplitCount() const { return saveStringSplitCount; }
  bool SplitSave(int parts);
  bool CopySaveToClipboardSplit(int part);

 private:
  struct Writing {
    Source source;
    std::future<Written> file;
  };

  void AutoSaveTime();
  QString PathOf(Slot slot) const;
  // Copies the slot's file aside if the winner lacks what was done in it. False if the file must stay.
  bool KeepWhatGivesWay(Slot slot, const Chapters& winner);
  // Writes the slot's file. What somebody else has put there since it was last read or written is kept, and
  // the player is told.
  bool Replace(Slot slot, const QByteArray& bytes);
  bool KeepForeign(const QString& path, const QByteArray& bytes);
  void PrepareSaveString();

  std::weak_ptr<const void> savePause;
  std::optional<Source> owed;  // a save that waits until it may be made
  int AutoSaveCount = 0;       // seconds since the last save

  std::deque<Writing> writings;
  QString shown;
  bool popup = false;
  double shownFor = 0;  // seconds left
  // By slot: it may hold a game that couldn't be read, and isn't replaced.
  std::array<bool, 2> outOfReach = {};
  std::array<QByteArray, 2> known;  // the file's bytes, as this game has last read, written or kept them
  bool chapterBegun = false;

  QByteArray saveString;
  int saveStringSplitCount = 2;

  // One thread, so that saves reach the disk in the order in which they were made.
  QThreadPool writer;
};
