/*
 * Keeps notes of the current step and a countdown that each note starts afresh. A crash signal and
 * the end of the countdown lead to the same handler, which prints the notes and the call stack.
 */
#include "Watchdog.h"

#include <execinfo.h>
#include <sys/time.h>
#include <unistd.h>

#include <csignal>

namespace {

constexpr int patience = 10;  // seconds of processor time for one step, however busy the machine is

std::string doing;

// Fires once, as the interval is zero; 0 seconds disarms it. A new call replaces the countdown
// that is running.
void BarkAfter(int seconds) {
  const itimerval timer{{}, {seconds, 0}};
  setitimer(ITIMER_VIRTUAL, &timer, nullptr);
}

void LastWords(int signal) {
  for (const std::string_view words :
       {signal == SIGVTALRM ? "\nThe game hangs: " : "\nThe game crashed: ", doing.c_str(), "\n"})
    std::ignore = write(STDERR_FILENO, words.data(), words.size());
  void* calls[20];
  backtrace_symbols_fd(calls, backtrace(calls, std::size(calls)), STDERR_FILENO);
  // With the default action back in place, the raised signal ends the program instead of returning
  // here.
  std::signal(signal, SIG_DFL);
  std::raise(signal);
}

}  // namespace

Watchdog::Watchdog() {
  for (const int signal : {SIGSEGV, SIGABRT, SIGFPE, SIGBUS, SIGILL, SIGVTALRM})
    std::signal(signal, LastWords);
}

Watchdog::~Watchdog() {
  BarkAfter(0);
}

void Watchdog::Begin(const QString& game) {
  doing = game.toStdString();
  BarkAfter(patience);
}

void Watchdog::Note(const QString& step) {
  doing += "\n  " + step.toStdString();
  BarkAfter(patience);
}

const std::string& Watchdog::Doing() {
  return doing;
}
