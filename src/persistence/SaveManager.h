#pragma once

#include <QThreadPool>
#include <deque>
#include <future>
#include <optional>

#include "Manager.h"

// The only writer and reader of saved games.
class SaveManager : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(GameSavedText, QString)
  SHOWN(GameSavedPopupBox, bool)

 public:
  explicit SaveManager(GameManager& gm);

  static constexpr int gameVersion = 10530;

  enum Slot { MainSlot, LeagueSlot };  // by the record's GameMode
  enum Source { Silent, Automatic, Manual };

  static Slot SlotOf(const PlayerData& record) { return record.GameMode == 0 ? MainSlot : LeagueSlot; }
  static std::optional<PlayerData> getPlayerDataFromCompressedSave(const QByteArray& bytes);

  void Frame(float seconds) override;
  // What became of a save, in a corner or in a pop-up.
  void Show(const QString& text, bool popup, double seconds);

  // Writes the slot being played, off the frame's way; what became of it is shown to the player by `source`.
  void writeFile(Source source);
  // The same, but returns when the file is safe on the disk; false if it could not be written.
  bool WriteNow();

  struct Found {
    std::optional<PlayerData> record;
    const char* trouble = nullptr;  // the text for a file that is there but gave no record
    bool displacesFile = false;     // the record is the cloud's, and the file holds one too
  };
  Found Read(Slot slot);
  // The file, or the cloud copy if that was played longer.
  Found Newest(Slot slot);

  // Straight into play, for tests and tools: the main slot's game goes on where it stood, or a first one
  // begins.
  void GoOn();
  // Puts a slot's newest copy in the place of the live record; false if there is none that can be read.
  bool readFile(Slot slot);

  // The save as text, whole or in parts that together give the whole.
  void CopySaveToClipboard();
  static constexpr int SaveStringSplitMax = 1000;
  int SplitCount() const { return saveStringSplitCount; }
  bool SplitSave(int parts);
  bool CopySaveToClipboardSplit(int part);

 private:
  struct Writing {
    Source source;
    std::future<bool> saved;
  };

  QString PathOf(Slot slot) const;
  std::future<bool> Write();
  void PrepareSaveString();

  std::deque<Writing> writings;
  QString shown;
  bool popup = false;
  double shownFor = 0;  // seconds left
  std::array<bool, 2> outOfReach =
      {};  // by slot: it may hold a game that couldn't be read, and isn't replaced

  QByteArray saveString;
  int saveStringSplitCount = 2;

  // One thread, so that saves reach the disk in the order in which they were made.
  QThreadPool writer;
};
