#include "Gear.h"

#include "Farmer.h"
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
     {"translate(160 160) rotate(32) scale(1.6) translate(-160 -132)"}},
    {"hat", "hat", &FarmerGear::hat, {"translate(160 160) scale(1.6) translate(-156 -92)"}},
    {"shield", "shield", &FarmerGear::shield, {"translate(160 160) scale(2.5) translate(-166 -161)"}},
    {"gloves",
     "hand",
     &FarmerGear::gloves,
     {"translate(6 8) scale(1.2)", "translate(314 112) scale(-1.2 1.2)"}},
    {"chest", "torso", &FarmerGear::suit, {"translate(160 160) scale(1.9) translate(-151 -216)"}},
    {"shoes",
     "foot",
     &FarmerGear::shoes,
     {"translate(122 122) scale(2.9) translate(-170 -156)",
      "translate(196 204) scale(2.9) translate(-170 -156)"}},
};

// A fist is round; what can be told from a shield is an empty glove.
void AddGlove(Drawing& drawing, int look, const QString& place) {
  const FarmerGear& gear = GearOf(look);
  const QString kind = gear.gloves;
  Palette colours = GearColours(look);
  colours["hand"] = kind == "gauntlet" ? gear.metal : kind == "bones" ? gear.skin : gear.main;
  colours["cuff"] = kind == "mitten" ? gear.second : gear.trim;
  drawing.Add("gear/glove:", colours, place);
  if (QStringList{"claws", "bones", "gauntlet", "energy"}.contains(kind))
    drawing.Add("gear/glove:" + kind, colours, place);
}

// Sleeves and a neck tell a suit from a helmet.
void AddSuit(Drawing& drawing, int look, const QString& place) {
  const Palette colours = GearColours(look);
  const QString arm = ArmOf(look);
  const QString sleeve = arm == "rolled" ? "farmer/arm-rolled:sleeve" : "farmer/arm-" + arm;
  if (arm != "bare")
    for (const char* shoulder : {"translate(118 194)", "translate(184 194) scale(-1 1)"})
      drawing.Add(sleeve, colours, place + shoulder + "rotate(32) translate(-160 -160)");
  drawing.Add(QString("farmer/torso-") + GearOf(look).suit, colours, place).Add("gear/neck", {}, place);
}

// Through a helmet's front one looks into it.
bool IsHollow(const QString& hat) {
  return QStringList{"beak",   "dragon",  "ears",      "goggles", "hood",  "insect",
                     "kabuto", "knight",  "metal",     "plume",   "snake", "spiked",
                     "spikes", "ushanka", "visorhelm", "wig",     "winged"}
      .contains(hat);
}

}  // namespace

Drawing DrawGear(const QString& id) {
  Drawing drawing({320, 320});
  bool isNumber;
  const int look = id.section('-', 1).toInt(&isNumber);
  if (!isNumber || look < 1 || look > farmerLooks) return drawing;
  for (const Piece& piece : pieces) {
    if (id.section('-', 0, 0) != QLatin1String(piece.kind)) continue;
    const char* name = GearOf(look).*piece.name;
    if (!*name) continue;
    for (const char* place : piece.places) {
      if (piece.name == &FarmerGear::gloves)
        AddGlove(drawing, look, place);
      else if (piece.name == &FarmerGear::suit)
        AddSuit(drawing, look, place);
      else {
        if (piece.name == &FarmerGear::hat && IsHollow(name)) drawing.Add("gear/inside", {}, place);
        drawing.Add(QString("farmer/%1-%2").arg(piece.part).arg(name), GearColours(look), place);
      }
    }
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
