#pragma once

#include "GameManager.h"

// Where tests play: the clock stands still, and saves go nowhere unless there is a folder.
inline Machine StillMachine(const QString& folder = {}) {
  const auto now = [] { return 6.4e10; };
  return {.UtcNow = now, .LocalNow = now, .folder = folder};
}
