#include "QuitSignals.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <csignal>

namespace {

// A handler interrupts any thread at any place, so all it does is to put a byte into this pipe.
int ends[2];

void Handle(int) {
  const int interrupted = errno;
  [[maybe_unused]] const auto written = write(ends[1], "", 1);
  errno = interrupted;
}

}  // namespace

QuitSignals::QuitSignals(std::function<void()> quit) {
  if (pipe2(ends, O_CLOEXEC | O_NONBLOCK) != 0) return;
  notifier.setSocket(ends[0]);
  notifier.setEnabled(true);
  QObject::connect(&notifier, &QSocketNotifier::activated, [this, quit = std::move(quit)] {
    notifier.setEnabled(false);
    quit();
  });
  std::signal(SIGTERM, Handle);
  std::signal(SIGINT, Handle);
  if (std::signal(SIGHUP, Handle) == SIG_IGN) std::signal(SIGHUP, SIG_IGN);  // under `nohup`
}
