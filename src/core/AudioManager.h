/*
 * Accepts the name of a sound, from QML too, and does nothing with it.
 */
#pragma once

#include "Manager.h"

class AudioManager : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  Q_INVOKABLE void PlaySound(const QString& name) { Q_UNUSED(name) }
};
