#pragma once

#include <array>
#include <list>
#include <memory>
#include <mutex>
#include <vector>

struct Tune;

// Plays tunes side by side and gives the sum to whoever listens. The game commands it on its own thread,
// a loudspeaker reads on another; without a loudspeaker nothing is computed.
class Mixer {
 public:
  enum Channel { Sounds, Music, WhackMusic, channels };

  Mixer();
  ~Mixer();

  // From the beginning, also if it is playing (unless it has only just begun). Music gives way to the next
  // music of its channel.
  void Play(Channel channel, const Tune& tune);
  void Pause(Channel channel);
  void Resume(Channel channel);
  void Stop(Channel channel);
  // 1 is as loud as the tunes are written.
  void SetVolume(Channel channel, float volume);

  // Writes `frames` samples for the left and the right ear in turn.
  void Read(float* samples, int frames);

 private:
  class Player;
  class Room;
  struct Stereo;

  void NextBlock();

  std::mutex mutex;
  std::array<float, channels> volumes{};
  std::array<bool, channels> paused{};
  std::list<Player> players;
  std::unique_ptr<Room> room;
  std::unique_ptr<Stereo> block;
  int silentBlocks = 0;
  int used = 0;  // samples of the block that were read
};
