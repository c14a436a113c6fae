/*
 * Turns loot's tiers and gem colours into colours, picture ids and drawings. RarityFrame,
 * MaterialPicture and GemPicture build ids with the prefix "treasure/", and DrawTreasure reads the
 * same ids without it. TreasureIds lists every valid id and is also DrawTreasure's check, so the
 * formats must stay alike in all of these.
 */
#include "Treasures.h"

#include <algorithm>

#include "Drawing.h"

namespace {

// A frame's ornament tells the rank of a tier and its pips the step within it, so none is known by colour
// alone.
const struct Rank {
  // The lowest tier of the rank. The rows go from high to low because DrawFrame takes the first
  // that fits, and the last row's 0 catches the rest.
  int first;
  const char* ornament;
  const char* rim;
} ranks[] = {{21, "stars", "#dfe8ff"},
             {16, "rays", "#fff6d6"},
             {11, "brackets", "#f6c945"},
             {6, "studs", "#c9d2d6"},
             {0, nullptr, nullptr}};

// Indexed by tier. The groups have to begin where the ranks do: 0, 6, 11, 16 and 21.
const char* const rarityColours[] = {
    "#a89a88", "#e4d9c3", "#8fc25a", "#5aa5d6", "#4fc2b0", "#a879d1",  // plain
    "#d99a5b", "#ee8fb4", "#6f7fdc", "#55505e", "#f59a2e",             // studded
    "#4467c4", "#d9508a", "#8f9a4e", "#8a3fa8", "#e2503f",             // gilded
    "#3fa8e0", "#f7e08a", "#a82430", "#b5e6ee", "#f2b21f",             // radiant
    "#3f8fc4", "#4a58b8", "#6a34a0", "#1f6f70", "#a8327e", "#221c44",  // starry
};
constexpr int tiers = std::size(rarityColours);

// In the order of GemColour, whose values are used as the index.
const char* const gemColours[] = {"#f6c945", "#e2453a", "#8fc93f", "#1fa873", "#9b55cf", "#3f7fe0",
                                  "#4fd0dc", "#f4f1ea", "#f285b0", "#9aa3a8", "#f58a2a", "#4d4658"};
constexpr int cuts = 5;

// Keeps a tier within the table: -1 becomes 0 and 40 becomes 26.
int Known(int tier) {
  return std::clamp(tier, 0, tiers - 1);
}

Palette Tones(const QString& colour) {
  return {{"main", colour}, {"light", Mix(colour, "#ffffff", 0.45)}, {"dark", Mix(colour, "#241810", 0.3)}};
}

Drawing DrawFrame(int tier) {
  // The result is used unchecked, so the tier must not be negative.
  const Rank& rank = *std::ranges::find_if(ranks, [=](const Rank& rank) { return tier >= rank.first; });
  Palette colours = Tones(rarityColours[tier]);
  // The plain rank has no rim colour of its own and takes the dark tone.
  colours["rim"] = rank.rim ? rank.rim : colours["dark"];
  Drawing drawing({96, 96});
  drawing.Add("treasure/plate", colours);
  if (rank.ornament) drawing.Add(QString("treasure/") + rank.ornament, colours);
  // Plain tiers start with no pip, higher ranks with one: tier 5 has 5, tier 6 has 1 and tier 26
  // has 6.
  const int pips = tier - rank.first + (rank.first > 0);
  // Centres the row: three pips are moved by -11, 0 and 11.
  for (int pip = 0; pip < pips; ++pip)
    drawing.Add("treasure/pip", colours, QString("translate(%1 0)").arg(11 * pip - 5.5 * (pips - 1)));
  return drawing;
}

}  // namespace

QString RarityColour(int tier) {
  return rarityColours[Known(tier)];
}
QString RarityFrame(int tier) {
  return "treasure/frame-" + QString::number(Known(tier));
}
QString MaterialPicture(int tier) {
  return "treasure/material-" + QString::number(Known(tier));
}

QString ColourOf(GemColour colour) {
  return gemColours[int(colour)];
}
QString GemPicture(int rarity, GemColour colour) {
  return QString("treasure/gem-%1-%2").arg(rarity).arg(int(colour));
}

Drawing DrawTreasure(const QString& id) {
  static const QStringList ids = TreasureIds();
  Drawing drawing({96, 96});
  // Past this check the words and numbers can serve as indices without further tests.
  if (!ids.contains(id)) return drawing;
  const QStringList words = id.split('-');
  const int number = words.last().toInt();
  if (words[0] == "frame") return DrawFrame(number);
  if (words[0] == "material") return drawing.Add("treasure/ingots", Tones(rarityColours[number]));
  // "gem-2-11" takes cut 2 and the twelfth colour.
  return drawing.Add("treasure/cut-" + words[1], Tones(gemColours[number]));
}

QStringList TreasureIds() {
  QStringList ids;
  for (const char* kind : {"frame-%1", "material-%1"})
    for (int tier = 0; tier < tiers; ++tier) ids << QString(kind).arg(tier);
  for (int cut = 0; cut < cuts; ++cut)
    for (size_t colour = 0; colour < std::size(gemColours); ++colour)
      ids << QString("gem-%1-%2").arg(cut).arg(colour);
  return ids;
}
