#pragma once

#include <QSocketNotifier>
#include <functional>

// SIGTERM, SIGINT and SIGHUP don't end the process: the event loop calls `quit`. There is only one of these.
class QuitSignals {
 public:
  explicit QuitSignals(std::function<void()> quit);

 private:
  QSocketNotifier notifier{QSocketNotifier::Read};
};
