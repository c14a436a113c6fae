#pragma once

#include "Manager.h"

// The sweet-potato shop. Not built yet.
class SweetDediradiMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
