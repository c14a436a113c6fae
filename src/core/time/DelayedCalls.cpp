#include "DelayedCalls.h"

void DelayedCalls::Advance(double seconds) {
  now += seconds;
  const uint64_t firstNew = next;
  for (;;) {
    auto first = calls.end();
    for (auto call = calls.begin(); call != calls.end(); ++call) {
      if (call->due > now || call->id >= firstNew) continue;
      if (first == calls.end() || call->due < first->due) first = call;
    }
    if (first == calls.end()) return;

    // The call may cancel itself or others, so it leaves the list before it runs.
    const std::function<void()> run = first->run;
    if (first->every > 0) {
      first->due += first->every;
    } else {
      calls.erase(first);
    }
    run();
  }
}
