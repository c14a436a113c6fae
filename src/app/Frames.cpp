#include "Frames.h"

#include "SettingsManager.h"

Frames::Frames(GameManager& gm) {
  timer.setTimerType(Qt::PreciseTimer);
  timer.callOnTimeout([this, &gm] {
    const qint64 now = clock.nsecsElapsed();
    // A graphics card can hold each frame up for a second, while the window is covered or the screen is off.
    // But a machine that slept doesn't play the time in one frame: `TimeAway` sees to it.
    constexpr float longest = 2;
    gm.Advance(std::min((now - std::exchange(lastFrame, now)) / 1e9f, longest));
    constexpr int lowestRate = 15;
    const int interval = 1000 / (gm.STM->OutOfSight ? lowestRate : gm.STM->FrameRate());
    // Setting it starts the wait anew, and the frame's own work would be added to it.
    if (interval != timer.interval()) timer.setInterval(interval);
  });
  clock.start();
  timer.start();
}
