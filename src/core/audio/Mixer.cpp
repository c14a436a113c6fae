#include "Mixer.h"

#include <algorithm>
#include <cmath>

#include "Instrument.h"
#include "Tune.h"

namespace {

constexpr int blockSize = 128;
constexpr float blockSeconds = 1.f * blockSize / samplesPerSecond;
// Between silence and full volume, so that nothing clicks.
constexpr float fadeSeconds = 0.05f;
// A sound begun again before this many seconds would only rattle. A mere knock may follow sooner.
constexpr float shortestRepeat = 0.24f;
// In samples: what is on its way through the room is heard after this time at the latest.
constexpr int longestEcho = 4000;

}  // namespace

struct Mixer::Stereo {
  std::array<float, blockSize> left{}, right{};

  bool Silent() const {
    const auto none = [](float sample) { return std::abs(sample) < 1e-6f; };
    return std::ranges::all_of(left, none) && std::ranges::all_of(right, none);
  }
};

// One tune being played.
class Mixer::Player {
 public:
  Player(Channel channel, const Tune& tune, float volume) : channel(channel), tune(tune), volume(volume) {}

  // Adds its next samples; false once it is over.
  bool Add(Stereo& out, float target) {
    if (target == 0 && volume == 0) {
      // Muted: the time passes, the notes don't sound.
      voices.clear();
      Begin(false);
      return !Over();
    }
    Begin(true);
    Stereo sum;
    std::array<float, blockSize> samples;
    std::erase_if(voices, [&](Playing& playing) {
      if (playing.end <= now && !playing.ended) {
        playing.voice->Damp(playing.release);
        playing.ended = true;
      }
      const bool sounds = playing.voice->Read(samples.data(), blockSize);
      for (int i = 0; i < blockSize; ++i) {
        sum.left[i] += playing.left * samples[i];
        sum.right[i] += playing.right * samples[i];
      }
      return !sounds;
    });
    const float most = blockSeconds / fadeSeconds;
    const float step = std::clamp(target - volume, -most, most) / blockSize;
    for (int i = 0; i < blockSize; ++i) {
      volume += step;
      out.left[i] += volume * sum.left[i];
      out.right[i] += volume * sum.right[i];
    }
    if (std::abs(target - volume) < 1e-4f) volume = target;
    return !Over();
  }

  float Played() const { return now; }
  bool Silent() const { return volume == 0; }

  const Channel channel;
  const Tune& tune;
  bool leaving = false;

 private:
  struct Playing {
    std::unique_ptr<Voice> voice;
    float left, right;
    float end;
    float release;
    bool ended = false;
  };

  void Begin(bool sounding) {
    for (; next < tune.notes.size() && tune.notes[next].at <= now; ++next) {
      if (!sounding) continue;
      const Note& note = tune.notes[next];
      voices.push_back(
          {note.instrument->Sound(note.pitch, note.touch), note.level * std::sqrt((1 - note.side) / 2),
           note.level * std::sqrt((1 + note.side) / 2), note.at + note.length, note.instrument->release});
    }
    now += blockSeconds;
    if (tune.loops && now >= tune.length) {
      now -= tune.length;
      next = 0;
      for (Playing& playing : voices) playing.end -= tune.length;
    }
  }

  bool Over() const { return next == tune.notes.size() && voices.empty(); }

  float volume;
  float now = 0;
  size_t next = 0;
  std::vector<Playing> voices;
};

// The echo of a small wooden room: eight delays that feed each other.
class Mixer::Room {
 public:
  void Add(Stereo& out) {
    for (int i = 0; i < blockSize; ++i) {
      std::array<float, 8> heard;
      for (size_t n = 0; n < 8; ++n) {
        dull[n] += 0.35f * (lines[n][at[n]] - dull[n]);
        heard[n] = dull[n];
      }
      const float left = first.Blur(out.left[i]), right = second.Blur(out.right[i]);
      out.left[i] += 0.25f * (heard[0] + heard[2] + heard[4] + heard[6]);
      out.right[i] += 0.25f * (heard[1] + heard[3] + heard[5] + heard[7]);
      // Hadamard's matrix mixes them without gain or loss.
      for (size_t span = 1; span < 8; span *= 2)
        for (size_t n = 0; n < 8; ++n)
          if (!(n & span)) {
            const float a = heard[n], b = heard[n + span];
            heard[n] = a + b;
            heard[n + span] = a - b;
          }
      for (size_t n = 0; n < 8; ++n) {
        lines[n][at[n]] = 0.2f * (n % 2 ? right : left) + 0.3f * heard[n];
        if (++at[n] == lines[n].size()) at[n] = 0;
      }
    }
  }

 private:
  // Turns one sound into a short spray of it (an all-pass).
  struct Diffuser {
    std::vector<float> line;
    size_t at = 0;

    float Blur(float sample) {
      const float before = line[at];
      line[at] = sample + 0.6f * before;
      const float blurred = before - 0.6f * line[at];
      if (++at == line.size()) at = 0;
      return blurred;
    }
  };

  Diffuser first{std::vector<float>(241)};
  Diffuser second{std::vector<float>(317)};
  std::array<std::vector<float>, 8> lines = {
      std::vector<float>(1117), std::vector<float>(1301), std::vector<float>(1493), std::vector<float>(1669),
      std::vector<float>(1871), std::vector<float>(2087), std::vector<float>(2311), std::vector<float>(2593)};
  std::array<size_t, 8> at{};
  std::array<float, 8> dull{};
};

Mixer::Mixer() : room(std::make_unique<Room>()), block(std::make_unique<Stereo>()) {}
Mixer::~Mixer() = default;

void Mixer::Play(Channel channel, const Tune& tune) {
  const std::lock_guard lock(mutex);
  for (Player& player : players) {
    if (player.channel != channel || (channel == Sounds && &player.tune != &tune)) continue;
    // A button held down buys twenty times a second.
    const float tooSoon = std::min(shortestRepeat, 2 * tune.length);
    if (channel == Sounds && !player.leaving && player.Played() < tooSoon) return;
    player.leaving = true;
  }
  paused[channel] = false;
  players.emplace_back(channel, tune, volumes[channel]);
}

void Mixer::Pause(Channel channel) {
  const std::lock_guard lock(mutex);
  paused[channel] = true;
}

void Mixer::Resume(Channel channel) {
  const std::lock_guard lock(mutex);
  paused[channel] = false;
}

void Mixer::Stop(Channel channel) {
  const std::lock_guard lock(mutex);
  for (Player& player : players)
    if (player.channel == channel) player.leaving = true;
}

void Mixer::SetVolume(Channel channel, float volume) {
  const std::lock_guard lock(mutex);
  volumes[channel] = volume;
}

void Mixer::Read(float* samples, int frames) {
  for (int i = 0; i < frames; ++i) {
    if (used == 0) NextBlock();
    for (float sample : {block->left[used], block->right[used]}) {
      // Many sounds at once are squeezed, not cut.
      const float over = std::abs(sample) - 0.7f;
      *samples++ = over > 0 ? std::copysign(0.7f + 0.3f * std::tanh(over / 0.3f), sample) : sample;
    }
    used = (used + 1) % blockSize;
  }
}

void Mixer::NextBlock() {
  *block = {};
  const std::lock_guard lock(mutex);
  std::erase_if(players, [this](Player& player) {
    const bool quiet = player.leaving || paused[player.channel];
    // What was never heard needs no time to fade.
    if (quiet && (player.Silent() || player.Played() == 0)) return player.leaving;
    return !player.Add(*block, quiet ? 0 : volumes[player.channel]);
  });
  // Silence is free once the last echo has gone.
  if (block->Silent() && silentBlocks > longestEcho / blockSize) return;
  room->Add(*block);
  silentBlocks = block->Silent() ? silentBlocks + 1 : 0;
}
