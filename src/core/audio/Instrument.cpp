/*
 * Computes the sound of single notes, sample by sample, without any recordings. FindInstrument
 * looks a name up in a constant table, and the entry's Sound function builds a Voice for one note
 * from its pitch and touch. The caller then fetches block after block with Voice::Read, which lets
 * the subclass Render and lays the damper over the result. Each voice carries its state from block
 * to block, so its samples must be read in order and without gaps.
 */
#include "Instrument.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <complex>
#include <map>
#include <numbers>
#include <vector>

namespace {

constexpr float pi = std::numbers::pi_v<float>;

// The factor a sample by which something falls by 60 dB within `seconds`.
float Fall(float seconds) {
  // 60 dB is a factor of 1000, and e^-6.9 is about 1/1000. For 0.025 seconds, or 1200 samples, the
  // factor is about 0.9943.
  return std::exp(-6.9f / (seconds * samplesPerSecond));
}

class Noise {
 public:
  // No two strokes are equally strong, and so none sound the same.
  explicit Noise(float touch) : state(std::bit_cast<uint32_t>(touch)) {}

  // Steps a linear congruential generator. The state is unsigned, so its overflow wraps as
  // intended; read as signed and scaled it lies between -1 and 1, for example 0x40000000 gives
  // 0.5.
  float Next() {
    state = state * 1664525 + 1013904223;
    return static_cast<float>(static_cast<int32_t>(state)) * 0x1p-31f;
  }

 private:
  uint32_t state;
};

// The short, dull tap with which a finger or mallet meets its instrument.
class Tap {
 public:
  Tap(float touch, float brightness) : level(touch), softness(brightness), noise(touch) {}
  float Next() {
    level *= fall;
    // A one-pole low-pass: a softness of 0.15 goes 15% of the way to the new noise each sample,
    // and a smaller one sounds duller.
    dull += softness * (level * noise.Next() - dull);
    return dull;
  }

 private:
  float level;
  const float softness;
  const float fall = Fall(0.025f);
  float dull = 0;
  Noise noise;
};

// A plucked string: one period of its wave runs round a loop that takes the high tones away first.
struct StringShape {
  float place = 0.2f;       // where it is plucked, as a part of its length
  float brightness = 1500;  // Hz above which the pluck holds little
  float ring = 4;           // seconds that the ground tone lasts
  float shine = 0.5f;       // seconds that 2000 Hz last
  float tap = 0.15f;
};

// The constructor fills `line` with one period of the plucked wave and works out the loop's
// filters; Render then plays the line round and round, changing it a little each time.
class PluckedString : public Voice {
 public:
  PluckedString(const StringShape& shape, float pitch, float touch) : tap(shape.tap * touch, 0.15f) {
    // A one-pole low-pass that leaves 2000 Hz their `shine`.
    const float step = 2 * pi * 2000 / samplesPerSecond;
    // The low-pass is passed once a period, so `shine * pitch` times while 2000 Hz fall by 60 dB.
    // That needs damp / (1 - damp)² = q, by an approximation for low frequencies. The next line
    // solves it for the root below 1: q = 2 gives 0.5.
    const float q = 2 * 6.9f / (shape.shine * pitch * step * step);
    damp = (2 * q + 1 - std::sqrt(4 * q + 1)) / (2 * q);
    const float turn = 2 * pi * pitch / samplesPerSecond;
    // The low-pass's effect on the ground tone: its size is the loss each round, its angle the
    // delay.
    const auto filter = (1 - damp) / (1.f - damp * std::polar(1.f, -turn));
    // The ground tone's own fall each round, less what the low-pass already takes. At 100 Hz and a
    // ring of 6 there are 600 rounds, each keeping 10^-0.005, about 0.989. The limit keeps the
    // loop's gain below 1, or the note would grow instead of fading.
    keep = std::min(0.9999f, std::pow(10.f, -3 / (pitch * shape.ring)) / std::abs(filter));

    // What the period needs beyond whole samples comes from an all-pass.
    const float period = samplesPerSecond / pitch + std::arg(filter) / turn;
    // Taking off 0.3 first leaves a rest between 0.3 and 1.3, and `tune` between about 0.54 and
    // -0.13. With a rest near 0 it would approach 1 and the all-pass itself would ring. A period
    // of 109.1 gives 108 whole samples and a rest of 1.1.
    const int whole = static_cast<int>(period - 0.3f);
    const float rest = period - whole;
    tune = (1 - rest) / (1 + rest);

    line.resize(whole);
    float highest = 0;
    const float bright = shape.brightness * (0.6f + 0.6f * touch);
    for (int tone = 1; tone * pitch < 4 * bright && tone * pitch < 9000; ++tone) {
      const float over = tone * pitch / bright;
      // A tone that has a node where the string is plucked stays silent: at a place of 0.2 that is
      // the fifth. The last factor halves a tone that lies at `bright`.
      const float level = std::sin(pi * tone * shape.place) / tone / (1 + over * over);
      for (int i = 0; i < whole; ++i) line[i] += level * std::sin(2 * pi * tone * i / whole);
    }
    for (float sample : line) highest = std::max(highest, std::abs(sample));
    // Whatever tones went in, the loudest sample now equals the touch.
    for (float& sample : line) sample *= touch / highest;
  }

 protected:
  void Render(float* samples, int count) override {
    for (int i = 0; i < count; ++i) {
      const float sample = line[at];
      dull = sample + damp * (dull - sample);
      // The all-pass needs its previous input, `before`, and its previous output, `last`; both are
      // replaced only after this.
      const float tuned = tune * (dull - last) + before;
      before = dull;
      last = tuned;
      // Overwrites the sample just played, so that it is heard again, filtered, one round later.
      line[at] = keep * tuned;
      if (++at == line.size()) at = 0;
      samples[i] = sample + tap.Next();
    }
  }

 private:
  std::vector<float> line;
  size_t at = 0;
  float damp, keep, tune;
  float dull = 0, before = 0, last = 0;
  Tap tap;
};

// Something struck: a few tones, each with its own level and length.
struct Tone {
  float ratio;
  float level;
  float ring;  // seconds at middle C
};
struct BarShape {
  std::array<Tone, 4> tones;
  float tap = 0.1f;
  float attack = 0.002f;
};

// Each tone is a point circling zero: every sample multiplies it by `turn`, whose angle sets the
// pitch and whose length, just under 1, the fading. The tone is the point's real part.
class StruckBar : public Voice {
 public:
  StruckBar(const BarShape& shape, float pitch, float touch) : tap(shape.tap * touch, 0.2f) {
    // Fall reckons to 60 dB, so three times the attack means that 90% of the level is reached
    // within the attack itself.
    rise = 1 - Fall(3 * shape.attack);
    // Higher notes ring shorter: at 1048 Hz, four times middle C, half as long.
    const float shorter = std::pow(262 / pitch, 0.5f);
    for (size_t i = 0; i < tones.size(); ++i) {
      const Tone& tone = shape.tones[i];
      // A skipped tone stays at zero, which Render takes as silent.
      if (tone.level == 0 || tone.ratio * pitch > 9000) continue;
      // A harder stroke wakes more of the high tones.
      const float level = tone.level * touch * (i == 0 ? 1 : 0.3f + 0.9f * touch);
      // Starting at the bottom of the circle makes the real part a sine that begins at 0, so the
      // stroke doesn't click.
      tones[i] = {{0, -level},
                  std::polar(Fall(tone.ring * shorter), 2 * pi * tone.ratio * pitch / samplesPerSecond)};
    }
  }

 protected:
  void Render(float* samples, int count) override {
    std::fill_n(samples, count, 0.f);
    for (auto& [now, turn] : tones) {
      float x = now.real(), y = now.imag();
      if (x == 0 && y == 0) continue;
      for (int i = 0; i < count; ++i) {
        const float next = x * turn.real() - y * turn.imag();
        y = x * turn.imag() + y * turn.real();
        x = next;
        samples[i] += x;
      }
      // Once too faint to hear, the tone is set to exactly zero and costs nothing in later blocks.
      now = std::abs(x) + std::abs(y) < 1e-6f ? 0 : std::complex(x, y);
    }
    for (int i = 0; i < count; ++i) {
      risen += rise * (1 - risen);
      // The attack softens the tones but not the tap, which is heard at once.
      samples[i] = risen * samples[i] + tap.Next();
    }
  }

 private:
  struct Spinning {
    std::complex<float> now;
    std::complex<float> turn;
  };
  std::array<Spinning, 4> tones;
  float rise;
  float risen = 0;
  Tap tap;
};

// Something blown or bowed: the louder it gets, the more its high tones join.
struct PipeShape {
  std::array<float, 7> tones;
  float attack = 0.07f;
  float vibrato = 0.004f;  // as a part of the pitch
  float breath = 0.02f;
  float chorus = 0;  // a second player, this much higher
};

// `push` is how hard the player blows, and `air` follows it with the attack's delay. `air` sets
// both the loudness and, in Tones, how much of the high tones is heard.
class Pipe : public Voice {
 public:
  Pipe(const PipeShape& shape, float pitch, float touch)
      : shape(shape),
        step(2 * pi * pitch / samplesPerSecond),
        push(touch),
        rise(1 - Fall(2.5f * shape.attack)),
        noise(touch) {}

 protected:
  void Render(float* samples, int count) override {
    for (int i = 0; i < count; ++i) {
      push *= tiring;
      air += rise * (push - air);
      // The vibrato comes in late: after 25000 samples, about half a second, it has reached some
      // 63%.
      vibrating += 0.00004f * (1 - vibrating);
      swing += 2 * pi * 5.1f / samplesPerSecond;
      if (swing > pi) swing -= 2 * pi;
      // A parabola is sine enough for a vibrato.
      const float wave = swing * (pi - std::abs(swing)) * 4 / (pi * pi);
      const float bend = vibrating * wave;

      phase = Turn(phase, step * (1 + shape.vibrato * bend));
      float sample = Tones(phase);
      if (shape.chorus > 0) {
        // The second player sways against the first and starts at another phase, so the two drift
        // instead of sounding as one.
        other = Turn(other, step * (1 + shape.chorus - shape.vibrato * bend));
        sample = 0.6f * (sample + Tones(other));
      }
      dull += 0.25f * (noise.Next() - dull);
      samples[i] = air * (1 + 0.08f * bend) * (sample + shape.breath * dull);
    }
  }

 private:
  // Keeps the phase between -pi and pi, where a float stays precise in a long note. One
  // subtraction is enough because a step is far less than a full turn.
  static float Turn(float phase, float step) {
    phase += step;
    return phase > pi ? phase - 2 * pi : phase;
  }

  float Tones(float phase) const {
    // sin(n·x) out of the two before it.
    const float twice = 2 * std::cos(phase);
    float before = 0;
    float tone = std::sin(phase);
    float sum = 0;
    float strength = 1;
    for (float level : shape.tones) {
      sum += level * strength * tone;
      // Each further tone is weakened once more: with `air` at 0.5 the second gets 0.7 of its
      // level and the third 0.49.
      strength *= 0.4f + 0.6f * air;
      // sin((n+1)x) = 2·cos(x)·sin(nx) - sin((n-1)x), which spares a sine for each tone. At a
      // quarter turn `twice` is 0 and the tones run 1, 0, -1.
      const float next = twice * tone - before;
      before = tone;
      tone = next;
    }
    return sum;
  }

  const PipeShape shape;
  const float step;
  float push;
  const float tiring = Fall(20);  // a long note grows softer by itself
  const float rise;
  float air = 0;
  float vibrating = 0;
  float swing = 0;
  float phase = 0;
  float other = 1;
  float dull = 0;
  Noise noise;
};

// A shaker or a brush: a breath of noise around one pitch.
struct RustleShape {
  float centre = 4000;
  float width = 0.8f;
  float rise = 0.012f;
  float fall = 0.12f;
};

class Rustle : public Voice {
 public:
  // The pitch is ignored, but must be accepted because Make passes the same arguments to every
  // kind.
  Rustle(const RustleShape& shape, float, float touch)
      : tuning(2 * std::sin(pi * shape.centre / samplesPerSecond)),
        width(shape.width),
        rising(1 - Fall(3 * shape.rise)),
        falling(Fall(shape.fall)),
        level(touch),
        noise(touch) {}

 protected:
  void Render(float* samples, int count) override {
    for (int i = 0; i < count; ++i) {
      level *= falling;
      risen += rising * (1 - risen);
      // A state-variable filter: `band` keeps the noise around the centre. `low` has to be updated
      // first, as the next line uses its new value.
      low += tuning * band;
      band += tuning * (noise.Next() - low - width * band);
      soft += tuning * (band - soft);
      // A narrower band peaks higher, by about 1 / width, and the factor `width` evens that out.
      samples[i] = 2 * level * risen * width * soft;
    }
  }

 private:
  const float tuning, width, rising, falling;
  float level;
  float risen = 0;
  float low = 0, band = 0, soft = 0;
  Noise noise;
};

using Sound = decltype(Instrument::Sound);

template <class Kind, class Shape>
Sound Make(const Shape& shape, float fixedPitch = 0) {
  // Captures the shape by value, since the one passed in is a temporary that is gone when notes
  // are played. A fixed pitch above 0 replaces the score's: Drummed(92, …) sounds at 92 Hz
  // whatever the note says.
  return [=](float pitch, float touch) {
    return std::make_unique<Kind>(shape, fixedPitch > 0 ? fixedPitch : pitch, touch);
  };
}
Sound Plucked(const StringShape& shape) {
  return Make<PluckedString>(shape);
}
Sound Struck(const BarShape& shape) {
  return Make<StruckBar>(shape);
}
Sound Drummed(float pitch, const BarShape& shape) {
  return Make<StruckBar>(shape, pitch);
}
Sound Blown(const PipeShape& shape) {
  return Make<Pipe>(shape);
}
Sound Rustled(const RustleShape& shape) {
  return Make<Rustle>(shape);
}

// Fields left out keep the defaults of their struct, and those given must stand in the order in
// which it declares them.
const std::map<std::string_view, Instrument> instruments = {
    {"guitar",
     {.rings = true,
      .release = 0.25f,
      .Sound = Plucked({.place = 0.21f, .brightness = 2000, .ring = 6, .shine = 0.8f, .tap = 0.12f})}},
    {"ukulele",
     {.rings = true,
      .release = 0.2f,
      .Sound = Plucked({.place = 0.3f, .brightness = 2200, .ring = 1.8f, .shine = 0.45f, .tap = 0.15f})}},
    {"harp",
     {.rings = true,
      .release = 0.8f,
      .Sound = Plucked({.place = 0.42f, .brightness = 1500, .ring = 7, .shine = 1, .tap = 0.04f})}},
    {"pizzicato",
     {.rings = true,
      .release = 0.4f,
      .Sound = Plucked({.place = 0.35f, .brightness = 1500, .ring = 0.8f, .shine = 0.2f, .tap = 0.08f})}},
    {"bass",
     {.level = 0.9f,
      .rings = true,
      .release = 0.2f,
      .Sound = Plucked({.place = 0.3f, .brightness = 600, .ring = 2.5f, .shine = 0.15f, .tap = 0.1f})}},

    {"marimba",
     {.rings = true,
      .release = 0.8f,
      .Sound =
          Struck({.tones = {{{1, 1, 1.3f}, {3.98f, 0.2f, 0.25f}, {9.9f, 0.04f, 0.08f}}}, .tap = 0.12f})}},
    {"kalimba",
     {.rings = true,
      .release = 1,
      .Sound = Struck({.tones = {{{1, 1, 1.9f}, {2, 0.12f, 0.9f}, {5.6f, 0.08f, 0.15f}}}, .tap = 0.08f})}},
    {"bells",
     {.level = 0.8f,
      .rings = true,
      .release = 1.5f,
      .Sound = Struck(
          {.tones = {{{1, 1, 3}, {2, 0.15f, 1.6f}, {4, 0.1f, 0.7f}}}, .tap = 0.02f, .attack = 0.003f})}},

    {"flute",
     {.level = 0.32f,
      .release = 0.2f,
      .Sound = Blown({.tones = {1, 0.45f, 0.22f, 0.1f, 0.05f, 0.02f}, .attack = 0.06f, .breath = 0.035f})}},
    {"ocarina",
     {.level = 0.35f,
      .release = 0.16f,
      .Sound = Blown({.tones = {1, 0.08f, 0.12f, 0.02f}, .attack = 0.05f, .breath = 0.03f})}},
    {"clarinet",
     {.level = 0.3f,
      .release = 0.16f,
      .Sound = Blown({.tones = {1, 0.05f, 0.4f, 0.04f, 0.18f, 0.03f, 0.05f},
                      .attack = 0.05f,
                      .vibrato = 0.0015f,
                      .breath = 0.01f})}},
    {"strings",
     {.level = 0.2f,
      .release = 1,
      .Sound = Blown({.tones = {1, 0.5f, 0.3f, 0.15f, 0.08f, 0.04f},
                      .attack = 0.35f,
                      .vibrato = 0.003f,
                      .breath = 0.01f,
                      .chorus = 0.004f})}},

    {"cowbell",
     {.rings = true,
      .release = 0.5f,
      .Sound = Struck({.tones = {{{1, 1, 0.5f}, {1.51f, 0.6f, 0.35f}, {2.7f, 0.15f, 0.2f}}}, .tap = 0.1f})}},
    {"drum",
     {.level = 2,
      .drum = true,
      .Sound = Drummed(
          92, {.tones = {{{1, 1, 0.35f}, {1.59f, 0.4f, 0.22f}, {2.3f, 0.15f, 0.12f}}}, .tap = 0.25f})}},
    {"wood",
     {.level = 5,
      .drum = true,
      .Sound = Drummed(620, {.tones = {{{1, 1, 0.12f}, {2.6f, 0.3f, 0.06f}}}, .tap = 0.1f})}},
    {"shaker",
     {.level = 5,
      .drum = true,
      .Sound = Rustled({.centre = 3800, .width = 0.8f, .rise = 0.015f, .fall = 0.11f})}},
    {"brush",
     {.level = 4,
      .drum = true,
      .Sound = Rustled({.centre = 1700, .width = 1.1f, .rise = 0.006f, .fall = 0.2f})}},
};

}  // namespace

bool Voice::Read(float* samples, int count) {
  Render(samples, count);
  float highest = 0;
  for (int i = 0; i < count; ++i) {
    // Stays at 1 until Damp is called, as `damping` is 1 until then.
    damper *= damping;
    samples[i] *= damper;
    highest = std::max(highest, std::abs(samples[i]));
  }
  // A whole block below this ends the note for the mixer, so a new kind of voice must be audible
  // within its first block.
  return highest > 1e-5f;
}

void Voice::Damp(float seconds) {
  // Changes the rate and not the damper itself, so the note fades from where it is, without a
  // jump.
  damping = Fall(seconds);
}

const Instrument* FindInstrument(std::string_view name) {
  const auto found = instruments.find(name);
  // Points into the constant table, so it stays valid while notes hold on to it.
  return found == instruments.end() ? nullptr : &found->second;
}
