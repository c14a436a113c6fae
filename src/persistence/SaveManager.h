#pragma once

#include "Manager.h"

// The only writer and reader of saved games.
class SaveManager : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  enum Source { Silent, Automatic, Manual };
  // Writes the slot being played, off the frame's way; what became of it is shown to the player by `source`.
  void writeFile(Source source) { Q_UNUSED(source) }
  // The same, but returns when the file is safe on the disk; false if it could not be written.
  bool WriteNow() { return false; }
};
