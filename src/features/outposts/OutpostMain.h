#pragma once

#include "Manager.h"

// The outposts. Not built yet.
class OutpostMain : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
