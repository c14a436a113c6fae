/*
 * Turns an id such as "56-2/3" into a picture built up from layered parts. DrawPet reads the pet's
 * number, the colour of its coat and the frame or shadow from the id; Parts then picks one part
 * for each kind, Colours makes the palette, and the table of bodies says where each part sits.
 * What is added first lies behind, so the order of the calls in DrawPet is the depth of the
 * picture. The tables are constant, and no call leaves anything behind for the next. PetIds lists
 * ids to pass to DrawPet.
 */
#include "Pets.h"

#include <QMap>
#include <cmath>

#include "PetLooks.h"

namespace {

// Parts are drawn round their own origin; a body says where that comes to lie.
struct Spot {
  // A size of 0 makes a part vanish, which is how the seal goes without a tail.
  double x, y, size = 1;
};
struct Body {
  Spot head, tail, back, wings;
  // Decides the layers in DrawPet. Sideways pets have one wing behind the body and one before it,
  // Frontal ones a mirrored pair behind it, Headless ones a single wing before it. Headless pets
  // wear their face on the body itself: no head is drawn, ears and crest go behind the body, and
  // the face does not sway.
  enum Build {
    Sideways,
    Frontal,
    Headless
  } build = Sideways;  // frontal ones spread their wings to both sides
};

// Places are in the box of 256 x 256 before the whole pet is resized, with y growing downwards.
// DrawPet also asks for a part called "pet/body-" plus the name used here.
const QMap<QString, Body> bodies = {
    {"pup", {{160, 120}, {62, 172}, {98, 150, .9}, {98, 156}}},
    {"stout", {{170, 132, .95}, {50, 160, .85}, {92, 124}, {92, 136}}},
    {"tall", {{164, 92, .8}, {60, 152, .8}, {96, 138, .8}, {100, 146}}},
    {"sit", {{134, 110}, {80, 210}, {100, 160, .7}, {100, 160}}},
    {"woolly", {{170, 134, .9}, {48, 160}, {96, 126}, {98, 140}}},
    {"squat", {{140, 140}, {66, 210}, {90, 164, .7}, {90, 164}}},
    {"low", {{184, 166, .85}, {54, 202, .9}, {100, 164}, {100, 170}}},
    {"snail", {{180, 146, .8}, {30, 226}, {96, 166}, {96, 166}}},
    {"coil", {{150, 98, .9}, {60, 210}, {110, 180}, {110, 180}}},
    {"crab", {{126, 178}, {70, 200}, {110, 150}, {110, 150}}},
    {"bug", {{176, 166, .8}, {50, 190}, {106, 140}, {104, 146}}},
    {"upright", {{132, 104}, {82, 204}, {100, 150}, {100, 150}}},
    {"seal", {{160, 122, .95}, {40, 216, 0}, {92, 182, .85}, {96, 180}}},
    {"blob", {{126, 152, 1.1}, {60, 210}, {100, 170}, {100, 170}, Body::Headless}},
    {"octopus", {{128, 128, 1.15}, {70, 190}, {100, 150}, {100, 150}}},
    {"treads", {{128, 110}, {80, 170}, {90, 150}, {90, 160}}},
    {"biped", {{144, 100, .95}, {88, 196, 1.1}, {104, 152, .85}, {104, 150}}},
    {"bird", {{162, 110, .88}, {72, 144}, {106, 128}, {112, 158, .95}}},
    {"owl", {{128, 106, .95}, {100, 190}, {110, 140}, {92, 156}, Body::Frontal}},
    {"bee", {{174, 140, .85}, {58, 166}, {100, 124}, {116, 128}}},
    {"darter", {{176, 134, .8}, {30, 156}, {110, 130}, {126, 136, 1.1}}},
    {"moth", {{128, 108, .72}, {120, 200}, {128, 150}, {114, 150, 1.25}, Body::Frontal}},
    {"fish", {{162, 134, .9}, {58, 140}, {110, 100}, {116, 160, .85}, Body::Headless}},
    {"whale", {{170, 130, .9}, {50, 110}, {116, 112}, {112, 166, .8}, Body::Headless}},
    {"jelly", {{128, 104, 1.1}, {90, 150}, {110, 110}, {100, 120}}},
    {"ghost", {{136, 108, .95}, {60, 186}, {110, 140}, {90, 140}, Body::Headless}},
    {"drake", {{158, 98, .85}, {88, 172}, {116, 140, .8}, {114, 142, 1.05}}},
    {"serpent", {{166, 92, .85}, {40, 180}, {90, 140}, {110, 160}}},
    {"saucer", {{126, 104, .85}, {50, 160}, {100, 140}, {90, 140}}},
    {"cloud", {{134, 104, .92}, {78, 164}, {100, 140}, {100, 140}}},
    {"ball", {{128, 138, 1.1}, {72, 150}, {110, 110}, {80, 146, .85}, Body::Frontal}},
};

// Unless they say otherwise, all have a round head and bead eyes.
const QMap<QString, QString> animals = {
    {"bat", "ears-tall snout-fangs wings-bat"},
    {"bear", "ears-round snout-dog tail-puff"},
    {"bee", "ears-antennae snout-smile wings-clear"},
    {"butterfly", "ears-antennae snout-smile wings-butterfly"},
    {"cat", "head-fluffy ears-pointed snout-cat tail-cat"},
    {"cow", "ears-side crest-horns snout-cow tail-cat"},
    {"deer", "ears-side crest-antlers mark-muzzle snout-dog eyes-lashes tail-puff"},
    {"dog", "locks-floppy mark-blaze snout-dog tail-cat"},
    {"dragon", "crest-horns snout-dragon tail-spade wings-bat"},
    {"elephant", "ears-sail snout-trunk tail-curl"},
    {"finch", "snout-beak tail-fan wings-feather"},
    {"fish", "snout-pout tail-fin wings-fin"},
    {"fox", "head-fluffy mark-muzzle ears-tall snout-fox tail-brush"},
    {"frog", "head-wide eyes-bulging snout-smile"},
    {"hawk", "head-fluffy eyes-bold snout-hook tail-fan wings-feather"},
    {"horse", "ears-pointed crest-plumes snout-cow eyes-lashes"},
    {"jelly", "head-dome snout-smile"},
    {"lizard", "head-wide snout-smile tail-lizard"},
    {"moth", "head-fluffy ears-feelers snout-smile wings-moth"},
    {"mouse", "ears-mouse snout-teeth tail-thin"},
    {"owl", "ears-tufts mark-disc eyes-big snout-hook wings-feather"},
    {"pig", "ears-pointed snout-pig tail-curl"},
    {"rabbit", "ears-long snout-teeth tail-puff"},
    {"robot", "head-box eyes-visor snout-grille"},
    {"sheep", "ears-side locks-wool snout-smile tail-puff"},
    {"snail", "ears-antennae snout-smile load-spiral"},
    {"sprite", "snout-smile"},
    {"squirrel", "ears-tufts mark-muzzle snout-teeth tail-squirrel"},
    {"turtle", "snout-smile load-shell"},
};

const Palette paints = {
    {"snow", "#fbfaf4"},   {"cream", "#fbeccb"},  {"sand", "#e6c88f"},   {"peach", "#f5bf98"},
    {"honey", "#e5a94e"},  {"butter", "#f6cf55"}, {"carrot", "#ee8434"}, {"rust", "#c9662f"},
    {"tomato", "#dc5444"}, {"clay", "#c48a5c"},   {"bark", "#96643f"},   {"cocoa", "#8a5c46"},
    {"soil", "#6b4a36"},   {"rose", "#f4a9b8"},   {"berry", "#c9508a"},  {"lilac", "#b99ad9"},
    {"plum", "#84569a"},   {"night", "#575070"},  {"navy", "#4c68a8"},   {"sky", "#7db8e0"},
    {"ice", "#cfeaf5"},    {"teal", "#44a5a0"},   {"mint", "#9fe3c5"},   {"lime", "#bcdc62"},
    {"leaf", "#7fae45"},   {"olive", "#a3a852"},  {"moss", "#5f8a42"},   {"ash", "#c2bfba"},
    {"slate", "#858c9c"},
};

constexpr int dragon = 56;
// Indexed by the crystal in the id. Entry 0 only holds the place, since crystal 0 keeps the pet's
// own coat; the length of the array sets the highest crystal DrawPet accepts, 4.
const char* const dragonCoats[] = {"tomato", "tomato", "sky", "honey", "leaf"};

Palette Colours(const PetLook& look, int crystal) {
  // Paints are known by their place alone. A look that names a glow must therefore name a cloth
  // before it, and a doubled space would push the rest one place on.
  QStringList names = QString(look.paints).split(' ');
  // Only the coat changes: "56-2" has a sky coat but keeps the belly and markings of pet 56.
  if (crystal != 0) names[0] = dragonCoats[crystal];
  const auto paint = [&](int place, const char* otherwise = "") {
    return paints[names.value(place, otherwise)];
  };
  return Shaded({{"coat", paint(0)},
                 {"belly", paint(1)},
                 {"mark", paint(2)},
                 {"cloth", paint(3, "tomato")},
                 {"trim", paints["butter"]},
                 {"glow", paint(4, "butter")}});
}

// By their kind: {"ears", "ears-tall"}.
QMap<QString, QString> Parts(const PetLook& look) {
  QMap<QString, QString> parts;
  // The order matters, as a later part replaces an earlier one of its kind. For a cat with
  // "tail-puff" of its own, head-fluffy replaces head-round, and tail-puff replaces tail-cat.
  const QString all = "head-round eyes-bead " + animals[look.animal] + ' ' + look.parts;
  for (const QString& part : all.split(' ', Qt::SkipEmptyParts)) parts[part.section('-', 0, 0)] = part;
  // Has to wait until the loop is done: "wings-none" must first push out the animal's wings, and
  // then go itself, so that DrawPet finds no wings at all.
  parts.removeIf([](const auto& part) { return part.value().endsWith("-none"); });
  return parts;
}

// Read from right to left: the part is turned about its origin, then sized, then moved. Mirrored,
// x = 92 becomes 164 and the horizontal scale negative. The turn lies inside the mirror, so one
// angle moves both wings alike.
QString At(const Spot& spot, double turn = 0, bool mirrored = false) {
  return QString("translate(%1 %2) scale(%3 %4) rotate(%5)")
      .arg(mirrored ? 256 - spot.x : spot.x)
      .arg(spot.y)
      .arg(mirrored ? -spot.size : spot.size)
      .arg(spot.size)
      .arg(turn);
}

}  // namespace

Drawing DrawPet(const QString& id) {
  Drawing drawing;
  const QString name = id.section('/', 0, 0);
  // Without a dash the crystal reads as 0. So does text that is no number, which makes a bad pet
  // number fail the next check.
  const int number = name.section('-', 0, 0).toInt(), crystal = name.section('-', 1).toInt();
  if (number < 1 || number > std::ssize(PetLooks())) return drawing;
  // An id like "5--2" gives crystal -2, hence the lower bound.
  if (crystal < 0 || crystal >= std::ssize(dragonCoats)) return drawing;

  const PetLook& look = PetLooks()[number - 1];
  const Body body = bodies[look.body];
  const QMap<QString, QString> parts = Parts(look);
  const Palette colours = Colours(look, crystal);
  const bool inFull = !id.contains('/'), shadow = id.endsWith("/shadow");
  // One sine wave over the six frames: 0, .87, .87, 0, -.87, -.87, so that the last leads back to
  // the first. A plain id and "shadow" both count as frame 0, at rest.
  const double sway = std::sin(2 * M_PI * id.section('/', 1).toInt() / petFrames);

  // Resizes about (128, 236), so that the feet stay on the ground: to 0.89 for splendour 1, to
  // 0.98 for 4.
  const QString whole = At({128, 236, 0.86 + 0.03 * look.splendour}) + "translate(-128 -236)";
  const auto add = [&](const char* kind, const QString& place) {
    if (parts.contains(kind)) drawing.Add("pet/" + parts[kind], colours, whole + place);
  };
  const double flap = 20 * sway;
  const QString head = At(body.head, body.build == Body::Headless ? 0 : 2.5 * sway);
  const auto addCrown = [&] {
    add("crest", head);
    add("ears", head);
  };

  if (look.splendour == 4 && inFull) drawing.Add("pet/aura-rays", colours);
  if (body.build == Body::Frontal) {
    add("wings", At(body.wings, flap - 8));
    add("wings", At(body.wings, flap - 8, true));
  } else if (body.build == Body::Sideways) {
    // The far wing is shifted, smaller and turned 26 degrees further, so that it shows beside the
    // near one.
    add("wings", At({body.wings.x + 14, body.wings.y - 8, 0.9 * body.wings.size}, 26 + flap));
  }
  add("tail", At(body.tail, 9 * sway));
  add("ridge", At(body.back));
  if (body.build == Body::Headless) addCrown();
  drawing.Add(QString("pet/body-") + look.body, colours, whole);
  add("coat", At(body.back));
  add("load", At(body.back));
  if (body.build != Body::Frontal) add("wings", At(body.wings, flap));
  if (body.build != Body::Headless) addCrown();
  add("neck", head);
  if (body.build != Body::Headless) add("head", head);
  // Comes after the head, which would otherwise cover the face, and is done for Headless pets too.
  for (const char* kind : {"mark", "eyes", "snout", "locks"}) add(kind, head);
  // The hats are taken from the potatoes, who look the other way.
  if (parts.contains("hat"))
    drawing.Add("potato/" + parts["hat"], colours,
                whole + head + "translate(0 -36) scale(-.72 .72) translate(-136 -100)");
  // Must come before the sparks, or they would be filled in as part of the outline.
  if (shadow) return drawing.Fill("#6b4630");
  if (look.splendour >= 3) drawing.Add(look.splendour == 4 ? "pet/aura-sparks" : "pet/aura-glint", colours);
  return drawing;
}

QStringList PetIds() {
  QStringList ids;
  for (int number = 1; number <= std::ssize(PetLooks()); ++number) ids << QString::number(number);
  for (int crystal = 2; crystal < std::ssize(dragonCoats); ++crystal)
    ids << QString("%1-%2").arg(dragon).arg(crystal);
  return ids;
}
