#include "Gear.h"

#include "FarmerGear.h"

namespace {

// How the inventory shows a piece: the layer's part, close up. Gloves and shoes come in pairs.
struct Piece {
  const char* kind;
  const char* part;
  const char* FarmerGear::*name;
  QList<const char*> places;
};

const Piece pieces[] = {
    {"weapon",
     "weapon",
     &FarmerGear::weapon,
     {"translate(160 160) rotate(32) scale(1.75) translate(-160 -132)"}},
    {"hat", "hat", &FarmerGear::hat, {"translate(160 160) scale(1.75) translate(-156 -92)"}},
    {"shield", "shield", &FarmerGear::shield, {"translate(160 160) scale(2.5) translate(-166 -161)"}},
    {"gloves",
     "hand",
     &FarmerGear::gloves,
     {"translate(104 132) scale(-3.2 3.2) translate(-164 -158)",
      "translate(212 188) scale(3.2) translate(-164 -158)"}},
    {"chest", "torso", &FarmerGear::suit, {"translate(160 160) scale(2.4) translate(-151 -222)"}},
    {"shoes",
     "foot",
     &FarmerGear::shoes,
     {"translate(122 122) scale(2.9) translate(-170 -156)",
      "translate(196 204) scale(2.9) translate(-170 -156)"}},
};

}  // namespace

Drawing DrawGear(const QString& id) {
  Drawing drawing({320, 320});
  bool isNumber;
  const int look = id.section('-', 1).toInt(&isNumber);
  if (!isNumber || look < 1 || look > farmerLooks) return drawing;
  for (const Piece& piece : pieces) {
    if (id.section('-', 0, 0) != QLatin1String(piece.kind)) continue;
    const char* name = GearOf(look).*piece.name;
    if (*name)
      for (const char* place : piece.places)
        drawing.Add(QString("farmer/%1-%2").arg(piece.part).arg(name), GearColours(look), place);
  }
  return drawing;
}

QString GearPicture(int type, int look) {
  const Piece& piece = pieces[type];
  if (look < 1 || look > farmerLooks || !*(GearOf(look).*piece.name)) return {};
  return QString("gear/%1-%2").arg(piece.kind).arg(look);
}

QStringList GearIds() {
  QStringList ids;
  for (int look = 1; look <= farmerLooks; ++look)
    for (const Piece& piece : pieces)
      if (*(GearOf(look).*piece.name)) ids << QString("%1-%2").arg(piece.kind).arg(look);
  return ids;
}
