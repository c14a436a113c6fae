/*
 * Draws single pieces of an outfit for the inventory, mostly from the same files that dress the
 * farmer. A table says for each kind of piece where its files are, which field of FarmerGear names
 * the part, and how to move it into view. DrawGear, GearPicture and GearIds all work from that
 * table, so a new kind needs a row there. An outfit whose field is empty has no such piece, and
 * the three agree on that.
 */
#include "Gear.h"

#include "Farmer.h"
#include "FarmerGear.h"

namespace {

// How the inventory shows a piece: a part close up. Gloves and shoes come in pairs.
struct Piece {
  const char* kind;
  const char* part;  // what its files' names begin with
  // Points to a field of FarmerGear, so that one loop can read the right name from whichever
  // outfit is asked for.
  const char* FarmerGear::*name;
  // The part is drawn once for each place, which is how a pair comes about.
  QList<const char*> places;
};

// GearPicture uses the item's type as an index here, so the order must stay: 0 weapon, 1 hat, up
// to 5 shoes. The second glove has a negative x scale, which mirrors it.
const Piece pieces[] = {
    {"weapon",
     "farmer/weapon-",
     &FarmerGear::weapon,
     {"translate(160 160) rotate(32) scale(1.6) translate(-160 -132)"}},
    {"hat", "farmer/hat-", &FarmerGear::hat, {"translate(160 160) scale(1.58) translate(-156 -94)"}},
    {"shield", "farmer/shield-", &FarmerGear::shield, {"translate(160 160) scale(2.5) translate(-166 -161)"}},
    {"gloves",
     "gear/glove-",
     &FarmerGear::gloves,
     {"translate(20 18) scale(1.15)", "translate(300 106) scale(-1.15 1.15)"}},
    {"chest", "farmer/torso-", &FarmerGear::suit, {"translate(160 160) scale(1.9 2.2) translate(-151 -221)"}},
    {"shoes",
     "farmer/foot-",
     &FarmerGear::shoes,
     {"translate(122 122) scale(2.8) translate(-170 -156)",
      "translate(196 204) scale(2.8) translate(-170 -156)"}},
};

}  // namespace

// For "chest-12" the kind is "chest" and the look 12. A bad number, an unknown kind or an outfit
// without the piece gives an empty drawing.
Drawing DrawGear(const QString& id) {
  Drawing drawing({320, 320});
  bool isNumber;
  const int look = id.section('-', 1).toInt(&isNumber);
  if (!isNumber || look < 1 || look > farmerLooks) return drawing;
  Palette colours = GearColours(look);
  // These two switch the parts from worn to lying in the bag: skin off, insides on. DrawFarmer
  // doesn't set them there, so the files' own defaults hold.
  colours.insert({{"worn", "none"}, {"empty", "inline"}});
  for (const Piece& piece : pieces) {
    if (id.section('-', 0, 0) != QLatin1String(piece.kind)) continue;
    const char* name = GearOf(look).*piece.name;
    if (!*name) continue;
    const bool isSuit = piece.name == &FarmerGear::suit;  // sleeves and a neck tell it from a helmet
    // The places are plain const char*; as a QString, one can be joined to other text with +
    // below.
    for (const QString place : piece.places) {
      // Sleeves go in before the torso so that it covers their tops, and the neck goes over both.
      // The second sleeve is the first one mirrored. Since `place` stands in front, they are
      // scaled along with the suit.
      if (isSuit)
        for (const char* shoulder : {"translate(118 194)", "translate(184 194) scale(-1 1)"})
          drawing.Add(QString("farmer/arm-") + ArmOf(look), colours,
                      place + shoulder + "rotate(32) translate(-160 -160)");
      drawing.Add(QString(piece.part) + name, colours, place);
      if (isSuit) drawing.Add("gear/neck", {}, place);
    }
  }
  return drawing;
}

// `type` must be 0 to 5, as it isn't checked; the look is. Type 1 with look 12 gives
// "gear/hat-12", and what follows "gear/" is an id for DrawGear.
QString GearPicture(int type, int look) {
  const Piece& piece = pieces[type];
  if (look < 1 || look > farmerLooks || !*(GearOf(look).*piece.name)) return {};
  return QString("gear/%1-%2").arg(piece.kind).arg(look);
}

// Leaves out the pieces an outfit lacks, such as the shield beside a two-handed weapon, by the
// same test as GearPicture.
QStringList GearIds() {
  QStringList ids;
  for (int look = 1; look <= farmerLooks; ++look)
    for (const Piece& piece : pieces)
      if (*(GearOf(look).*piece.name)) ids << QString("%1-%2").arg(piece.kind).arg(look);
  return ids;
}
