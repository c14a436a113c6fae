/*
 * A manager with Manager's constructors, whose ClickEnterArea does nothing.
 */
#pragma once

#include "Manager.h"

class BattleMap : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void ClickEnterArea() {}
};
