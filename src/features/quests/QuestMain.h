#pragma once

#include "Manager.h"

// The daily quests. Not built yet.
class QuestMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
