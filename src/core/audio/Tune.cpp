/*
 * Turns score text into lists of notes timed in seconds. The first call of FindTune reads the
 * whole folder: a line that begins with "tune " starts a fresh Score, and the lines after it go to
 * Score::Read one by one. Keys, parts, chords and melodies are kept for later lines, while "play"
 * and "notes" lines write notes at once, in eighths. So whatever such a line uses must stand above
 * it, the key and the bar included. Tempo, length, swing and looping count only in Finish, which
 * turns eighths into seconds and sorts the notes.
 */
#include "Tune.h"

#include <QDir>
#include <algorithm>
#include <cmath>
#include <map>
#include <random>
#include <sstream>

#include "Instrument.h"

namespace {

using std::string;

// Time in a score is counted in eighths, tones in half-tones above middle C.

int HalfTones(char letter) {
  // The spaces stand for the black keys, so the place in the string is the half-tone: E is found
  // at 4, g at 7.
  const size_t aboveC = std::string_view("C D EF G A B").find(static_cast<char>(std::toupper(letter)));
  if (aboveC == string::npos) throw std::invalid_argument({letter});
  return static_cast<int>(aboveC);
}

// Twelve half-tones double the frequency. Tone 9, the A above middle C, gives 261.63 · 2^0.75,
// about 440 Hz.
float Frequency(int tone) {
  return 261.63f * std::exp2(tone / 12.f);
}

// Half-tones above the root.
const std::map<string, std::vector<int>> chordKinds = {
    {"", {0, 4, 7}},         {"m", {0, 3, 7}},         {"7", {0, 4, 7, 10}},    {"m7", {0, 3, 7, 10}},
    {"maj7", {0, 4, 7, 11}}, {"6", {0, 4, 7, 9}},      {"m6", {0, 3, 7, 9}},    {"add9", {0, 2, 4, 7}},
    {"9", {0, 2, 4, 10}},    {"m9", {0, 2, 3, 10}},    {"maj9", {0, 2, 4, 11}}, {"sus2", {0, 2, 7}},
    {"sus4", {0, 5, 7}},     {"7sus4", {0, 5, 7, 10}}, {"dim", {0, 3, 6}},      {"m7b5", {0, 3, 6, 10}},
};

// How many fifths a key lies above C major.
const std::map<string, int> keys = {
    {"C", 0},  {"G", 1},  {"D", 2},  {"A", 3},   {"E", 4},   {"F", -1},  {"Bb", -2}, {"Eb", -3}, {"Ab", -4},
    {"Am", 0}, {"Em", 1}, {"Bm", 2}, {"F#m", 3}, {"C#m", 4}, {"Dm", -1}, {"Gm", -2}, {"Cm", -3}, {"Fm", -4},
};

// Its times count from the beginning of its section, so that a section can be played several
// times; PlaySteps adds `now`.
struct Chord {
  float at;
  float length;
  std::vector<int> tones;  // 0 … 11, the root first
  // The root, or the tone after a slash. From brings it into the range of the part.
  int bass;
};

struct Part {
  const Instrument* instrument;
  float loudness;
  float side;
  int lowest = 0;
  std::vector<string> bars;  // its steps; empty if it plays melodies
};

// Still in eighths and tied to its part by pointer. Finish reads the part's instrument, loudness
// and side, so these count as they are at the end of the score.
struct WrittenNote {
  const Part* part;
  float at;
  float length;
  int tone;
  float touch;
  float late = 0;  // seconds
};

// The lowest tone of this name from `lowest` on.
int From(int lowest, int tone) {
  // The remainder of a negative number is negative, hence the second round: from 7 on, tone 0
  // gives -7, then 5, and so 12.
  return lowest + ((tone - lowest) % 12 + 12) % 12;
}

// The chord's tones counted from the lowest that the part plays.
int ChordTone(const Chord& chord, int lowest, int count) {
  // Sorting makes 1 the lowest tone in the part's range, not the root. G major (7, 11, 2) from 0
  // on becomes 2, 7, 11; count 4 begins again an octave higher, at 14.
  std::vector<int> tones;
  for (int tone : chord.tones) tones.push_back(From(lowest, tone));
  std::ranges::sort(tones);
  const int size = static_cast<int>(tones.size());
  return tones[(count - 1) % size] + 12 * ((count - 1) / size);
}

class Score {
 public:
  // Takes one line; its first word decides who reads the rest. Blank lines and those that begin
  // with # do nothing, an unknown word throws.
  void Read(const string& line) {
    std::istringstream words(line);
    string word;
    if (!(words >> word) || word[0] == '#') return;
    if (word == "length")
      words >> length;
    else if (word == "tempo")
      words >> tempo;
    else if (word == "bar")
      words >> bar;
    else if (word == "swing")
      words >> swing;
    else if (word == "loops")
      loops = true;
    else if (word == "key")
      ReadKey(words);
    else if (word == "part")
      ReadPart(words);
    else if (word == "notes")
      ReadNotes(words);
    else if (word == "chords")
      ReadChords(words);
    else if (word == "melody") {
      words >> word;
      // Kept as text and parsed at each playing, since pitch, accent and loudness depend on the
      // part, the key and the place. A mistake in it therefore shows only at the line that plays
      // it.
      std::getline(words, melodies[word]);
    } else if (word == "play")
      Play(words);
    else
      throw std::invalid_argument(word);
  }

  Tune Finish() const {
    // A tune that ends takes its time over the last section.
    const auto slowed = [&](float at) {
      // Eighths since the last section began. The delay grows with their square: a last section of
      // 48 eighths ends 48 · 48 / (6 · 48) = 8 eighths late. Tunes that loop or have no sections
      // keep an even pace.
      const float in = loops || sections.empty() ? 0 : std::max(0.f, at - lastSection);
      return at + in * in / (6 * (now - lastSection));
    };
    // A given length is shared out over all eighths, those added by slowing down included.
    // Otherwise the tempo counts pairs of eighths in a minute: 90 makes an eighth 30 / 90 = 0.33
    // s.
    const float eighth = length > 0 ? length / slowed(now) : 30 / tempo;
    // Every second eighth of a swinging tune comes a little late.
    const auto seconds = [&](float at) {
      // Eighths go in pairs, and only the middle of a pair moves. With swing 20, place 3 lies 1
      // into the pair at 2 and comes at 3.2, while 2 and 4 stay.
      const float pair = 2 * std::floor(at / 2);
      const float in = at - pair, late = swing / 100;
      return eighth * slowed(pair + (in < 1 ? in * (1 + late) : 1 + late + (in - 1) * (1 - late)));
    };
    // Nobody plays like a clock.
    std::minstd_rand dice;
    // Between -range and range. The dice start from the same default seed for each tune, so a
    // score sounds alike on every run.
    const auto about = [&](float range) { return range * (2.f * dice() / float(dice.max()) - 1); };

    Tune tune{.notes = {}, .length = seconds(now), .loops = loops};
    for (const auto& [part, at, length, tone, touch, late] : notes) {
      // The shift may not put a note before the tune begins.
      const float begin = std::max(0.f, seconds(at) + late + about(0.006f));
      // The length is measured between the unshifted times, so swing and slowing change it but the
      // small shifts don't.
      tune.notes.push_back({part->instrument, begin, seconds(at + length) - seconds(at), Frequency(tone),
                            touch * (1 + about(0.08f)), part->loudness * part->instrument->level,
                            part->side});
    }
    // Parts are written one after another, and the shifts can swap neighbours, but a Tune promises
    // its notes by their beginning. Notes that begin together stay as they were written.
    std::ranges::stable_sort(tune.notes, {}, &Note::at);
    return tune;
  }

 private:
  void ReadKey(std::istream& words) {
    string name;
    words >> name;
    // An unknown key throws here.
    const int fifths = keys.at(name);
    const string sharps = "FCGDAEB", flats = "BEADGCF";
    // Each fifth up adds one sharp, each fifth down one flat, in the fixed order of the letters. D
    // is 2 and raises F and C; Eb is -3 and lowers B, E and A. Just one of the two loops runs.
    for (int i = 0; i < fifths; ++i) signature[sharps[i]] = 1;
    for (int i = 0; i < -fifths; ++i) signature[flats[i]] = -1;
  }

  // part <name> <instrument> <loudness> <side> [<lowest tone> <steps of a bar> | <steps> …]
  void ReadPart(std::istream& words) {
    string name, instrument, lowest, steps;
    float loudness, side;
    words >> name >> instrument >> loudness >> side;
    Part part{FindInstrument(instrument), loudness / 100, side / 100, 0, {}};
    if (!part.instrument) throw std::invalid_argument(instrument);
    if (words >> lowest) {
      // The last character is the octave, and 4 begins at middle C: G3 is 7 - 12 = -5.
      part.lowest = HalfTones(lowest[0]) + 12 * (lowest.back() - '4');
      while (words >> steps)
        if (steps != "|") part.bars.push_back(steps);
    }
    parts[name] = part;
  }

  // notes <instrument> <loudness> <melody>: a part that plays these alone, from the beginning
  void ReadNotes(std::istream& words) {
    string instrument, melody;
    float loudness;
    words >> instrument >> loudness;
    std::getline(words, melody);
    // The number of parts grows with each such line, which gives each a name of its own. The
    // reference holds while others are added, for a map doesn't move its elements.
    Part& part = parts["notes" + std::to_string(parts.size())];
    part = {FindInstrument(instrument), loudness / 100, 0, 0, {}};
    if (!part.instrument) throw std::invalid_argument(instrument);
    // Melodies of several such lines begin together at 0, and `now` ends up at the end of the
    // longest; a section played afterwards begins there.
    now = std::max(now, PlayMelody(part, melody, 0, [](float) { return 1.f; }));
  }

  // chords <section> G D/F# Em,D …: one a bar, or several that share it
  void ReadChords(std::istream& words) {
    string section, names, name;
    words >> section;
    float at = 0;
    while (words >> names) {
      if (names == "|") continue;
      // In a bar of 8, "Em,D" has one comma and gives each chord 4.
      const float length = bar / (1 + std::ranges::count(names, ','));
      std::istringstream split(names);
      while (std::getline(split, name, ',')) {
        std::vector<Chord>& chords = sections[section];
        const Chord chord = ReadChord(name, at, length);
        // A chord that stays rings on.
        if (!chords.empty() && chords.back().tones == chord.tones && chords.back().bass == chord.bass)
          chords.back().length += length;
        else
          chords.push_back(chord);
        at += length;
      }
    }
  }

  // In "F#m7/C#" the root is 6, the kind "m7" lies between the sharp and the slash, and the bass
  // is 1. The tones are 6, 9, 1 and 4. A kind that isn't in the table throws.
  static Chord ReadChord(const string& name, float at, float length) {
    const auto tone = [&](size_t from) {
      const char next = from + 1 < name.size() ? name[from + 1] : ' ';
      return HalfTones(name[from]) + (next == '#') - (next == 'b');
    };
    // Without a slash this is the end of the name, so the kind reaches that far.
    const size_t slash = std::min(name.find('/'), name.size());
    const size_t kind = name.size() > 1 && (name[1] == '#' || name[1] == 'b') ? 2 : 1;
    Chord chord{at, length, {}, slash < name.size() ? tone(slash + 1) : tone(0)};
    for (int step : chordKinds.at(name.substr(kind, slash - kind)))
      chord.tones.push_back((tone(0) + step) % 12);
    return chord;
  }

  // play <section> [<loudness> | <from>..<to>] <part> … <part>:<melody> …
  void Play(std::istream& words) {
    string word;
    words >> word;
    // Throws if the section's chords haven't been read yet.
    const std::vector<Chord>& chords = sections.at(word);
    const float length = chords.back().at + chords.back().length;
    // In percent, along a straight line over the section: 60..100 is 80 halfway. It holds for the
    // parts named after it in the line, until the next number.
    float from = 100, to = 100;
    const auto loudness = [&](float at) { return (from + (to - from) * (at - now) / length) / 100; };
    while (words >> word) {
      if (std::isdigit(word[0])) {
        from = to = std::stof(word);
        if (const size_t dots = word.find(".."); dots != string::npos) to = std::stof(word.substr(dots + 2));
      } else if (const size_t colon = word.find(':'); colon != string::npos) {
        PlayMelody(parts.at(word.substr(0, colon)), melodies.at(word.substr(colon + 1)), now, loudness);
      } else {
        PlaySteps(parts.at(word), chords, length, loudness);
      }
    }
    // All parts of the line began at `now`, so it moves only after the last of them. Finish slows
    // down from `lastSection` on.
    lastSection = now;
    now += length;
  }

  // Letters as in ABC notation: C is middle C, c the one above, then c'; C, the one below. c2 lasts twice as
  // long, c/ half, z is a rest, ^ _ = before a letter raise, lower or restore it, [ce] sound together.
  template <class Loudness>
  float PlayMelody(const Part& part, const string& melody, float at, const Loudness& loudness) {
    bool together = false;
    float length = 1;
    int altered = 0;
    bool natural = false;  // the key doesn't count
    for (size_t i = 0; i < melody.size(); ++i) {
      const char sign = melody[i];
      if (sign == ' ') continue;
      if (sign == '|') {
        // A bar line checks that the bars before it are full. Lengths are whole numbers halved
        // some times, which a float holds exactly, so comparing with 0 works.
        if (std::fmod(at, bar) != 0) throw std::invalid_argument(melody.substr(0, i + 1));
        continue;
      }
      if (sign == '^' || sign == '_' || sign == '=') {
        // Counts for the next letter alone and replaces the key there: after = the change is 0.
        altered = (sign == '^') - (sign == '_');
        natural = true;
      } else if (sign == '[') {
        together = true;
      } else if (sign == ']') {
        together = false;
        // Time stands still within brackets and then moves on by the length of the last tone in
        // them. Lengths therefore belong inside, as in [c2e2]; a digit after the bracket throws.
        at += length;
      } else if (std::isalpha(sign)) {
        int tone = sign == 'z' ? 0 : HalfTones(sign) + (std::islower(sign) ? 12 : 0);
        // In D major a plain F is 5 + 1 = 6. Letters the key doesn't touch get 0 from the map.
        if (sign != 'z') tone += natural ? altered : signature[std::toupper(sign)];
        natural = false;
        for (; i + 1 < melody.size() && (melody[i + 1] == '\'' || melody[i + 1] == ','); ++i)
          tone += melody[i + 1] == '\'' ? 12 : -12;
        length = 1;
        if (i + 1 < melody.size() && std::isdigit(melody[i + 1])) {
          size_t digits;
          length = std::stoi(melody.substr(i + 1), &digits);
          // Leaves `i` on the last digit, and the loop steps past it. Slashes then halve the
          // result: c3/ lasts 1.5.
          i += digits;
        }
        for (; i + 1 < melody.size() && melody[i + 1] == '/'; ++i) length /= 2;
        if (sign != 'z') Write(part, at, length, tone, loudness(at));
        if (!together) at += length;
      } else {
        throw std::invalid_argument(melody);
      }
    }
    return at;
  }

  // Each sign is a step of the bar: 1 … 9 the chord's tones from the lowest that the part plays, b its bass,
  // f its fifth, - holds, . rests, [135] sound together. A drum's 1 … 9 say how loud.
  template <class Loudness>
  void PlaySteps(const Part& part, const std::vector<Chord>& chords, float length, const Loudness& loudness) {
    // The part's bars repeat until the section is full: two of them fill six bars by turns.
    for (int number = 0; number * bar < length; ++number) {
      std::vector<string> steps = Split(part.bars[number % part.bars.size()]);
      // The number of steps sets the grid: 16 steps in a bar of 8 last half an eighth each.
      const float step = bar / steps.size();
      for (size_t i = 0; i < steps.size(); ++i) {
        const float at = number * bar + i * step;
        const Chord& chord =
            *std::ranges::find_if(chords, [=](const Chord& c) { return at < c.at + c.length; });
        // A hold takes on the signs of the step before, so a row of holds remembers them. With
        // "1---" over Em,D in a bar of 8, the note at 0 lasts 4; the hold at 2 is skipped, and the
        // one at 4 strikes tone 1 of D anew.
        if (steps[i] == "-" && i > 0) {
          steps[i] = steps[i - 1];
          if (chord.at < at) continue;  // what is held moves with the harmony
        }
        size_t end = i + 1;
        while (end < steps.size() && steps[end] == "-") ++end;
        // No note outlasts its chord. Instruments that ring go on until the chord ends, the others
        // only through the holds that follow.
        float lasts = chord.at + chord.length - at;
        if (!part.instrument->rings) lasts = std::min(lasts, (end - i) * step);

        float late = 0;
        for (char sign : steps[i]) {
          if (sign == '.') continue;
          const bool drum = part.instrument->drum;
          Write(part, now + at, lasts, drum ? 0 : ToneOf(sign, chord, part.lowest),
                loudness(now + at) * (drum ? (sign - '0') / 9.f : 1), late);
          late += 0.014f;  // a hand rolls its chords
        }
      }
    }
  }

  // One string for each step, brackets removed: "1[35]-." becomes 1, 35, - and a dot.
  static std::vector<string> Split(const string& bar) {
    std::vector<string> steps;
    bool together = false;
    for (char sign : bar) {
      if (sign == ']') {
        together = false;
      } else {
        if (!together) steps.emplace_back();
        if (sign == '[')
          together = true;
        else
          steps.back() += sign;
      }
    }
    return steps;
  }

  static int ToneOf(char sign, const Chord& chord, int lowest) {
    if (sign == 'b') return From(lowest, chord.bass);
    // Seven half-tones above the root whatever the kind, also for "dim", whose own fifth is 6.
    if (sign == 'f') return From(lowest, chord.tones[0] + 7);
    if (sign < '1' || sign > '9') throw std::invalid_argument({sign});
    return ChordTone(chord, lowest, sign - '0');
  }

  void Write(const Part& part, float at, float length, int tone, float loudness, float late = 0) {
    // The beat decides the accent: in a bar of 8, place 0 gets 1, place 4 gets 0.93, 2 and 6 get
    // 0.88, all others 0.8.
    const float in = std::fmod(at, bar);
    const float accent = in == 0 ? 1 : in == bar / 2 ? 0.93f : std::fmod(in, 2.f) == 0 ? 0.88f : 0.8f;
    notes.push_back({&part, at, length, tone, loudness * accent, late});
  }

  // Seconds for the whole tune; at 0 the tempo decides.
  float length = 0;
  float tempo = 90;
  // In eighths.
  float bar = 8;
  // Percent of an eighth.
  float swing = 0;
  bool loops = false;
  // By capital letter: 1 raises, -1 lowers.
  std::map<char, int> signature;
  // Notes point into this map, so it has to outlive them.
  std::map<string, Part> parts;
  std::map<string, std::vector<Chord>> sections;
  std::map<string, string> melodies;
  std::vector<WrittenNote> notes;
  // Where the next section begins, in eighths.
  float now = 0;
  float lastSection = 0;
};

std::map<QString, Tune> ReadTunes() {
  std::map<QString, Tune> tunes;
  for (const QFileInfo& entry : QDir(QStringLiteral(":/sound")).entryInfoList({QStringLiteral("*.score")})) {
    QFile file(entry.filePath());
    if (!file.open(QIODevice::ReadOnly)) continue;
    QString name;
    Score score;
    // Runs at each new tune and at the end of the file. A finished tune holds copies and pointers
    // to instruments, nothing of the Score, which can then be emptied so that no setting passes to
    // the next tune. What stands before the first name is dropped.
    const auto finish = [&] {
      if (!name.isEmpty()) tunes[name] = score.Finish();
      score = {};
    };
    for (const QByteArray& line : file.readAll().split('\n')) {
      if (line.startsWith("tune ")) {
        finish();
        name = QString::fromLatin1(line.mid(5));
        continue;
      }
      try {
        score.Read(line.toStdString());
      } catch (const std::exception& error) {
        // Ends the program, so one mistake in any score stops the game at the first search for a
        // tune.
        qFatal("%s: can't read \"%s\" in \"%s\"", qPrintable(name), error.what(), line.data());
      }
    }
    finish();
  }
  return tunes;
}

}  // namespace

const Tune* FindTune(const QString& name) {
  // Read once, at the first call, which takes the time for all scores. The map doesn't change
  // afterwards, so the pointers given out stay valid until the program ends.
  static const std::map<QString, Tune> tunes = ReadTunes();
  const auto found = tunes.find(name);
  return found == tunes.end() ? nullptr : &found->second;
}
