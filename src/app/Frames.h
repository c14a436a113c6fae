#pragma once

#include <QElapsedTimer>
#include <QTimer>

class GameManager;

// Lets the real time pass in a game, for as long as it exists.
class Frames {
 public:
  explicit Frames(GameManager& gm);

 private:
  QElapsedTimer clock;
  qint64 lastFrame = 0;
  QTimer timer;
};
