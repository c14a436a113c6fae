/*
 * A manager without state, whose CloseAll leaves everything as it is.
 */
#pragma once

#include "Manager.h"

class OpenCloseFeature : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void CloseAll() {}
};
