/*
 * Works out a prop's pose afresh in each Advance: presence and spin first, then the wobble of its
 * `body`, then the move on top, so the order matters. `moved` is emitted only when the result
 * differs from the last one.
 */
#include "AreaProp.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr double fadeTime = 0.25, wobbleTime = 0.5;

double Part(double value) {
  return std::clamp(value, 0.0, 1.0);
}

}  // namespace

AreaProp& AreaProp::Moves(const PropMove& way, Value on) {
  move = way;
  cue = std::move(on);
  // Takes the present value as the starting point, so that only a later rise begins the move.
  if (cue) lastCue = cue();
  if (way.loops) sinceCue = way.from;
  return *this;
}

void AreaProp::Advance(double seconds) {
  const auto before = std::tuple(shift, stretch, turn, opacity);
  sinceTouch += seconds;
  sinceCue += seconds;
  if (cue && std::exchange(lastCue, cue()) < cue()) sinceCue = 0;
  if (spin) angle = std::fmod(angle + spin() * seconds, 360);
  presence = presence ? Part(*presence + (There() ? seconds : -seconds) / fadeTime) : There();

  shift = {};
  stretch = {1, height ? height() : 1};
  turn = angle;
  opacity = *presence;

  // The prop is pressed flat and springs back.
  if (const double t = body->sinceTouch / wobbleTime; t < 1) {
    const double give = std::sin(t * 3 * M_PI) * (1 - t) * std::min(0.2, 14 / body->box.height());
    const QPointF arm = pivot - body->pivot;
    stretch = {1 + give / 2, stretch.height() * (1 - give)};
    shift = {arm.x() * give / 2, -arm.y() * give};
  }

  if (move) {
    const PropMove& way = *move;
    const double t = way.loops ? std::fmod(sinceCue, way.until) : sinceCue - way.from;
    const double length = way.loops ? way.until : way.until - way.from;
    if (t >= 0 && t < length) {
      const double part = t / length, gone = way.gathers ? part * part : part;
      // The arc is highest halfway, where 4 * 0.5 * 0.5 = 1 gives the full `arc`; it is subtracted
      // because y grows downwards.
      shift += way.by * gone - QPointF(0, 4 * way.arc * part * (1 - part));
      stretch *= std::lerp(way.first, way.last, part);
      turn += way.turn * gone + way.sway * std::sin(t * 3 * M_PI) * std::sin(part * M_PI);
      opacity = (way.loops ? opacity : 1) * (way.fades ? Part((1 - part) * 4) : 1);
    } else if (t >= length && way.back > 0) {
      // Fades in so that it is complete at `back`: 0 at a quarter of a second before, 1 from then
      // on.
      opacity *= Part((sinceCue - way.back) / fadeTime + 1);
    }
  }
  if (opacity == 0) std::tie(shift, stretch, turn, std::ignore) = before;
  if (before != std::tuple(shift, stretch, turn, opacity)) emit moved();
}
