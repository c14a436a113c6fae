#pragma once

#include <QQmlApplicationEngine>

#include "GameManager.h"
#include "Language.h"

// The engine in which all windows live, with the game's fonts, pictures and language.
class Screens : public QQmlApplicationEngine {
  Q_OBJECT

 public:
  explicit Screens(GameManager& gm);
  ~Screens() override;

 private:
  Language language;
};
