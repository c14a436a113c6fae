#pragma once

#include "Manager.h"

// The line to the game server. Not built yet.
class WsClient : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;
};
