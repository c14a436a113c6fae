#pragma once

#include "PlayerData.h"

// The rule for several devices that share an account, where each can hold another copy of a farm:
//
// - The first thing that the player does after a farm was loaded or sent begins a chapter of it, and so does
//   a new game.
// - A copy that has another's last chapter follows it, and takes its place unasked. If each has the other's,
//   the one played longer does; if neither, the player chooses.
// - What goes on takes over the chapters of what it replaces, so that nobody asks him about them again.
class Chapters {
 public:
  Chapters() = default;
  explicit Chapters(const PlayerData& copy) : list(copy.Chapters), played(copy.TimePlayed) {}

  bool Follow(const Chapters& other) const;
  // All that was done in the other was done here too: no need to keep it.
  bool Hold(const Chapters& other) const;

  static void Begin(PlayerData& farm);
  // The farm takes the other's place, whatever was done there.
  static void Replace(PlayerData& farm, const Chapters& other);
  // Makes a copy a farm of its own, which follows none and is followed by none.
  static void Part(PlayerData& copy);
  // A copy that has been read may be of an earlier version, or damaged.
  static void Check(PlayerData& copy);

 private:
  int32_t Last() const;  // 0 while nothing was done
  bool Have(int32_t chapter) const;

  std::vector<int32_t> list;  // as in the record
  double played = 0;
};
