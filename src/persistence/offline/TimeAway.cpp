#include "TimeAway.h"

#include "Durations.h"
#include "LargeNumber.h"

namespace {

constexpr double shortestAbsence = 60;
constexpr double longestAbsence = 10 * aDay;

}  // namespace

// What came before belongs to another record: this one has its own `TimeSaved`.
void TimeAway::Prepare() {
  returnTime = 0;
  if (!GM.device.Uptime) return;
  uptime = GM.device.Uptime();
  reached = GM.device.UtcNow();
}

// The uptime may stand still while the machine sleeps, and the date may be put back: the one that has gone
// further counts. A date that comes for the second time isn't further.
void TimeAway::Measure(double played) {
  if (!GM.device.Uptime) return;
  const double date = GM.device.UtcNow();  // first, or a sleep between the two readings would count twice
  const double before = std::exchange(uptime, GM.device.Uptime());
  const double span = Max(uptime - before, date - reached);
  reached += span;
  if (span > shortestAbsence) returnTime = Min(returnTime + span - played, longestAbsence);
}

double TimeAway::PaidUntil() {
  Measure(0);
  return GM.device.UtcNow() - returnTime;
}

double TimeAway::SinceSaved() const {
  return PD.TimeSaved < 20 ? 0 : Min(GM.device.UtcNow() - PD.TimeSaved, longestAbsence);
}
