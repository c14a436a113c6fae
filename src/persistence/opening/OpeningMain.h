#pragma once

#include "Manager.h"

// The opening and the steps of the start. Not built yet.
class OpeningMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
