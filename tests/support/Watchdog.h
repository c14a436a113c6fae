#pragma once

#include <QString>

// While it lives, a crash or a hang ends the program with what the test was doing, and where in the code.
class Watchdog {
 public:
  Watchdog();
  ~Watchdog();

  // Each is a sign of life. `Begin` forgets the earlier notes.
  static void Begin(const QString& game);
  static void Note(const QString& step);

  static const std::string& Doing();
};
