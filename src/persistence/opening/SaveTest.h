#pragma once

#include "Manager.h"

// From a record that has been read to the game that goes on with it.
class SaveTest : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // A later version's save would lose all that this one doesn't know.
  static constexpr int newestVersion = 10539;

  // A save has become the live record: its run ends, and the time since is paid.
  void LoadDataFound();
};
