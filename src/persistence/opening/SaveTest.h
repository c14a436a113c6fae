#pragma once

#include "Manager.h"

// From a record that has been read to the game that goes on with it.
class SaveTest : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // A later version's save would lose all that this one doesn't know.
  static constexpr int newestVersion = 10539;

  // Brings the live record from its `GameVersion` to today's, before any feature prepares itself from it. Not
  // built yet: an older save is taken as it is.
  void ChangeOnNewBuild() {}
  // A save has become the live record: its run ends, and the time since is paid.
  void LoadDataFound();
};
