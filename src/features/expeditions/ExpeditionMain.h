#pragma once

#include "Manager.h"

// Timed pet expeditions. Not built yet: time passes without effect.
class ExpeditionMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void TimePassInExpedition(int /*seconds*/) {}
};
