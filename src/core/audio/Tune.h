#pragma once

#include <QString>
#include <vector>

struct Instrument;

struct Note {
  const Instrument* instrument;
  float at;      // seconds
  float length;  // seconds
  float pitch;   // Hz
  float touch;   // how hard it is played: 1 is forte, and brighter than 0.5
  float level;   // how loud its part is in the mix
  float side;    // -1 left … 1 right
};

// Everything that the game plays, from a click to a theme, is a tune: written as a score under sound/
// (its README tells how) and played live, so that there are no recordings to keep, load or decode.
struct Tune {
  std::vector<Note> notes;  // in the order in which they begin
  float length = 0;         // seconds
  bool loops = false;
};

// Null if no score has this name.
const Tune* FindTune(const QString& name);
