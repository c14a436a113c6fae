#pragma once

#include <functional>
#include <memory>
#include <string_view>

constexpr int samplesPerSecond = 48'000;

// One note that sounds.
class Voice {
 public:
  virtual ~Voice() = default;

  // Writes its next samples; false once it has faded away.
  bool Read(float* samples, int count);
  // Lets the note die away within about this time.
  void Damp(float seconds);

 protected:
  virtual void Render(float* samples, int count) = 0;

 private:
  float damper = 1;
  float damping = 1;  // by which `damper` falls each sample
};

struct Instrument {
  // So that all are about equally loud.
  float level = 1;
  // A drum's pitch is its own: the score only says how loud.
  bool drum = false;
  // A plucked or struck note rings on until the harmony changes, a blown one ends with its length.
  bool rings = false;
  // How long a note takes to fade once it has ended.
  float release = 0.1f;
  std::function<std::unique_ptr<Voice>(float pitch, float touch)> Sound;
};

// Null if there is none of that name.
const Instrument* FindInstrument(std::string_view name);
