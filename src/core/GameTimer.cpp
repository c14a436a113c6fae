#include "GameTimer.h"

#include "LargeNumber.h"

namespace {

// Single precision as the banked frame time, so that whole frames leave no crumbs.
constexpr double fastStep = 0.02f;
constexpr int stepsPerFrame = 200;

}  // namespace

void GameTimer::Prepare() {
  blockTime = 0;
  // No sound save owes more than a day, and a damaged one may owe ages.
  for (double* owed : {&PD.Delta2ms, &PD.Delta100ms})
    if (!(*owed >= 0 && *owed <= 86'400)) *owed = 0;
}

void GameTimer::BlockSwitchMap() {
  blockTime = 7.5f;
}

void GameTimer::Frame(float seconds) {
  if (blockTime > 0) blockTime -= seconds;
  PD.Delta2ms += seconds;
  PD.Delta100ms += seconds;
  if (GM.DoingOfflineMath()) return;

  for (int round = 0; round < stepsPerFrame && PD.Delta2ms >= fastStep; ++round) {
    const int steps = PD.Delta2ms >= 2 ? 100 : 1;
    PD.Delta2ms -= steps == 100 ? 2 : fastStep;
    FastStep(steps);
  }
  for (int round = 0; round < stepsPerFrame && PD.Delta100ms >= 1; ++round) {
    const int step = PD.Delta100ms >= 100 ? 100 : 1;
    PD.Delta100ms -= step;
    SlowStep(step);
  }
}

void GameTimer::TriggerOffline() {
  for (int round = 0; round < 100 && PD.Delta100ms >= 1; ++round) {
    const int step = ToInt(Min(PD.Delta100ms, 100));
    PD.Delta100ms -= step;
    OfflineStep(step, round);
  }
}
