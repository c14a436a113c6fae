/*
 * Puts the farmer together from parts, posed like a puppet. A FarmerLook says which outfit each
 * slot comes from, and a FarmerFrame where body, hands and feet are; DrawFarmer turns both into
 * part names, palettes and SVG transforms and adds the layers from back to front. The helpers at
 * the top build those transforms and look up limbs, extras and classes. The version that takes an
 * id reads it into a look, starting from a whole outfit, and passes it on to the other two drawing
 * functions.
 */
#include "Farmer.h"

#include <QUrlQuery>
#include <cmath>

#include "Carts.h"
#include "FarmerGear.h"
#include "FarmerPoses.h"

namespace {

// The pointer reaches into the list that FarmerPoses returns by reference, so it holds as long as
// that list does. Callers must expect nullptr for an unknown name.
const FarmerPose* FindPose(const QString& name) {
  for (const FarmerPose& pose : FarmerPoses())
    if (name == QLatin1String(pose.name)) return &pose;
  return nullptr;
}

// What moves at a joint is drawn with the joint in the middle of its file.
QString Placed(QPointF place, double angle, double length = 1, double width = 1) {
  // SVG applies these from right to left: the joint at (160, 160) goes to the origin, is scaled
  // and turned there, and then moves to its place. Width scales x and length scales y, so a
  // hanging limb grows along itself.
  return QString("translate(%1 %2) rotate(%3) scale(%4 %5) translate(-160 -160)")
      .arg(place.x())
      .arg(place.y())
      .arg(angle)
      .arg(width)
      .arg(length);
}

// Limbs are drawn hanging down from their joint; they stretch a little to reach the hand or foot.
QString Limb(QPointF from, QPointF to, double length) {
  const QPointF way = to - from;
  // The angle is measured from straight down, the way limbs are drawn: 0 for a hand right below
  // the joint, -90 for one to its right.
  const double angle = qRadiansToDegrees(std::atan2(-way.x(), way.y()));
  // `length` is how long the limb is as drawn. From the hip (132, 245) to the foot (134, 282) it
  // is about 37 of 38, a scale of 0.98. Beyond 1.5 the limb stops short of the hand or foot, which
  // is placed separately.
  return Placed(from, angle, qBound(0.7, std::hypot(way.x(), way.y()) / length, 1.5));
}

// The blank at the end lets another transform follow directly.
QString Turned(double angle, QPointF about) {
  return QString("rotate(%1 %2 %3) ").arg(angle).arg(about.x()).arg(about.y());
}

// What belongs to a suit's torso.
struct Limbs {
  const char* arm;
  const char* leg;
  double hem = 258;  // how far down the torso reaches
};

// A suit that isn't listed, an empty one included, gets bare arms and patched legs. Where no third
// value stands, the hem is at 258.
Limbs LimbsOf(const QString& suit) {
  static const QHash<QString, Limbs> suits = {
      {"tunic", {"long", "trousers"}},     {"overalls", {"rolled", "main"}},
      {"vest", {"rolled", "trousers"}},    {"leather", {"rolled", "trousers"}},
      {"plate", {"plate", "plate"}},       {"scale", {"plate", "plate"}},
      {"mail", {"plate", "trousers"}},     {"coat", {"coat", "trousers"}},
      {"robe", {"wide", "trousers", 288}}, {"apron", {"rolled", "trousers"}},
      {"kimono", {"wide", "baggy"}},       {"fur", {"fur", "bare"}},
      {"poncho", {"rolled", "trousers"}},  {"worker", {"rolled", "trousers"}},
      {"space", {"space", "space"}},       {"bones", {"bones", "bones"}},
      {"sailor", {"rolled", "trousers"}},  {"royal", {"wide", "trousers"}},
      {"leaf", {"bare", "trousers"}},      {"icing", {"long", "main"}},
      {"clown", {"puffy", "baggy"}},
  };
  return suits.value(suit, {"bare", "patched"});
}

// Counts from 1, so that 0 can mean none; DrawFarmer takes the 1 off again. If a look were listed
// twice, its first entry would win.
int IndexOf(std::span<const FarmerExtra> extras, int look) {
  for (size_t i = 0; i < extras.size(); ++i)
    if (extras[i].look == look) return i + 1;
  return 0;
}

struct Job {
  const char* face;
  const char* hair;
  const char* scarf;
};

// The order is that of the class numbers, 1 to 6.
const Job jobs[] = {
    {"ruzoza", "#8a4f2a", "#d9483b"},  {"smasher", "#c25a2a", "#ee8434"},
    {"hoer", "#d9a441", "#6f9d3c"},    {"harvester", "#b9b3a6", "#f6c945"},
    {"rancher", "#4a352c", "#4f93a8"}, {"freeloader", "#5d4a3c", "#7a4b7c"},
};

// Numbers outside the classes go to the nearest one: 0 gives the first, 9 the sixth. The 6 must
// follow the length of the table.
const Job& JobOf(int job) {
  return jobs[qBound(1, job, 6) - 1];
}

// A hat lets the hair show.
Palette HatColours(int look, const Job& job) {
  Palette colours = GearColours(look);
  // The class's hair and scarf replace any colours of the same names from the outfit. The face and
  // the effect are drawn with this palette too.
  colours.insert({{"hair", job.hair}, {"scarf", job.scarf}});
  return colours;
}

}  // namespace

// DrawGear needs this to put the right sleeves on a suit.
const char* ArmOf(int look) {
  return LimbsOf(GearOf(look).suit).arm;
}

int WingsOf(int look) {
  return IndexOf(farmerWings, look);
}

int AuraOf(int look) {
  return IndexOf(farmerAuras, look);
}

// An empty shield marks a two-handed weapon. Look 0 is ruled out by number, since bare hands hold
// nothing.
bool IsTwoHanded(int look) {
  return look > 0 && !*GearOf(look).shield;
}

// Wings and aura are places in their own short lists, not looks, so they are looked up. The cart
// isn't set and stays at -1, none.
FarmerLook FarmerOutfit(int look, int job) {
  return {.job = job,
          .weapon = look,
          .hat = look,
          .shield = look,
          .gloves = look,
          .chest = look,
          .shoes = look,
          .wings = WingsOf(look),
          .aura = AuraOf(look)};
}

// Counts the frames for one hand, whatever the weapon. DrawFarmer limits the number to the list it
// really uses.
int FarmerFrames(const QString& pose) {
  const FarmerPose* known = FindPose(pose);
  return known ? known->frames.size() : 0;
}

// An unknown pose gives an empty drawing of the usual size. Otherwise the frame's places are
// worked out first and the layers follow, each one covering those before it.
Drawing DrawFarmer(const FarmerLook& look, const QString& poseName, int frameNumber) {
  Drawing drawing({320, 320});
  const FarmerPose* pose = FindPose(poseName);
  if (!pose) return drawing;
  // Both the weapon and the pose must ask for it. In a pose without such frames the other hand is
  // drawn free, even with a two-handed weapon.
  const bool bothHands = IsTwoHanded(look.weapon) && !pose->withBothHands.isEmpty();
  const QList<FarmerFrame>& frames = bothHands ? pose->withBothHands : pose->frames;
  // Frame numbers outside the list show its first or last frame. The list must hold at least one.
  const FarmerFrame& frame = frames[qBound<int>(0, frameNumber, frames.size() - 1)];

  const auto add = [&](const char* kind, const char* part, const Palette& colours,
                       const QString& place = {}) {
    // An empty name means that the slot has nothing to show; without this test a file such as
    // "farmer/shield-" would be looked for.
    if (*part) drawing.Add(QString("farmer/%1-%2").arg(kind).arg(part), colours, place);
  };

  const Job& job = JobOf(look.job);
  const char* suit = GearOf(look.chest).suit;
  const Limbs limbs = LimbsOf(suit);
  const Palette chest = GearColours(look.chest), gloves = GearColours(look.gloves),
                shoes = GearColours(look.shoes);
  const Palette hat = HatColours(look.hat, job);

  // Everything above the legs leans about the hips.
  const QPointF hips(150, 246);
  // The lean comes first and the move after it, so the hips are given where they are before the
  // body moves.
  const QString upper =
      QString("translate(%1 %2) ").arg(frame.body.x()).arg(frame.body.y()) + Turned(frame.lean, hips);
  // The nod turns the head about the neck, and then it leans and moves with the rest of the body.
  const QString head = upper + Turned(frame.nod, {150, 174});
  const QPointF rest(118, 194), offShoulder(184, 192);
  // When the hand is to the right of the shoulder, the shoulder follows a quarter of the way: for
  // a hand at (198, 194) it goes from (118, 194) to (138, 194). Otherwise the factor is 0 and it
  // stays at rest.
  const QPointF shoulder = rest + (frame.hand - rest) * 0.25 * (frame.hand.x() > rest.x());  // it gives way

  const double size = bothHands ? 1.2 : 1;
  // A step of length 1 along the weapon: 0 degrees gives (0, -1), up, and 90 gives (1, 0), right.
  const QPointF along(std::sin(qDegreesToRadians(frame.weapon)), -std::cos(qDegreesToRadians(frame.weapon)));
  // The second hand grips the shaft 44 further along, so it follows the weapon however that turns,
  // and the frame's own place for it is ignored.
  const QPointF offHand = bothHands ? frame.hand + along * 44 : frame.offHand;
  const QString weapon = upper + Placed(frame.hand, frame.weapon, size, size);

  // Legs don't take `upper`: the hip moves with the body but doesn't lean, and the ankle is a
  // fixed place in the box. So the feet stay put while the body bobs or sinks.
  const auto leg = [&](QPointF hip, QPointF ankle) {
    add("leg", limbs.leg, chest, Limb(hip + frame.body, ankle, 38));
    add("foot", GearOf(look.shoes).shoes, shoes, Placed(ankle, frame.toes));
  };

  const auto extra = [&](std::span<const FarmerExtra> extras, int index, const char* part,
                         const QString& place) {
    // Leaves out 0, for none, and numbers past the list, which an id may well bring.
    if (index < 1 || index > int(extras.size())) return;
    const FarmerExtra& one = extras[index - 1];
    drawing.Add(QString(part).arg(one.part), {{"main", one.main}, {"second", one.second}, {"trim", one.trim}},
                place);
  };

  // From here on the order is from back to front: aura, cart, wings and the far limbs come before
  // the torso, the weapon and the near arm after it.
  extra(farmerAuras, look.aura, "farmer/aura-%1-back", {});
  if (look.cart >= 0) drawing.Add(CartPart(look.cart), {}, "translate(-26 118) scale(0.6)");
  extra(farmerWings, look.wings, "farmer/wings-%1", upper);
  leg({170, 244}, frame.offFoot);
  add("arm", limbs.arm, chest, upper + Limb(offShoulder, offHand, 46));
  // With both hands on the weapon this hand has to lie over the shaft, so it is drawn later.
  if (!bothHands) add("hand", GearOf(look.gloves).gloves, gloves, upper + Placed(offHand, -10));
  leg({132, 245}, frame.foot);
  // The floor is reckoned before the body's move, which `upper` adds again.
  const double floor = 294 - frame.body.y(), neck = 174;  // a long robe folds when he sits
  // With the body 20 lower, the floor is at 274, and a robe with its hem at 288 shrinks to
  // 100/114, about 0.88. A hem at 258 still fits and stays at 1.
  const double fold = qMin(1.0, (floor - neck) / (limbs.hem - neck));
  // The shift makes up for what scaling does to the neck, so it stays at 174 and only the cloth
  // below is drawn up.
  add("torso", suit, chest, upper + QString("translate(0 %1) scale(1 %2)").arg(neck * (1 - fold)).arg(fold));
  drawing.Add("farmer/kerchief", {{"scarf", job.scarf}}, upper);
  drawing.Add(QString("farmer/face-") + job.face, hat, head);
  add("hat", GearOf(look.hat).hat, hat, head);
  // The shield may come from another look than the weapon, so this test is what keeps it off when
  // both hands are taken. It turns by half the lean on top of the lean in `upper`.
  if (!bothHands)
    add("shield", GearOf(look.shield).shield, GearColours(look.shield),
        upper + Placed(offHand, frame.lean / 2));
  add("weapon", GearOf(look.weapon).weapon, GearColours(look.weapon), weapon);
  add("arm", limbs.arm, chest, upper + Limb(shoulder, frame.hand, 46));
  // The hand comes after the weapon, so that its fingers close over the grip.
  add("hand", GearOf(look.gloves).gloves, gloves, upper + Placed(frame.hand, frame.weapon));
  if (bothHands) add("hand", GearOf(look.gloves).gloves, gloves, upper + Placed(offHand, frame.weapon));
  extra(farmerAuras, look.aura, "farmer/aura-%1-front", {});
  // The effect moves with the head but lies over everything else.
  if (frame.effect) drawing.Add(QString("farmer/effect-") + frame.effect, hat, head);
  return drawing;
}

Drawing DrawFarmerPortrait(int job, int honours) {
  // From the straw hat to the crown.
  static const int hats[] = {0,  3,  4,  6,  10, 12, 15, 21,  17,  29, 30,
                             34, 36, 42, 59, 70, 76, 85, 104, 118, 50};
  const Job& one = JobOf(job);
  // There are 21 hats for honours 0 to 20; a number outside picks the first or the last. Their
  // names go straight into a file name below, so a look in this list has to have a hat.
  const int look = hats[qBound(0, honours, int(std::size(hats)) - 1)];
  const Palette colours = HatColours(look, one);
  // The point (154, 112) of the parts goes to (160, 164), and everything around it grows by half.
  const QString place = "translate(160 164) scale(1.5) translate(-154 -112)";
  // The kerchief is moved up by 5 before the scaling, which makes 7.5 in the finished picture.
  return Drawing({320, 320})
      .Add("farmer/kerchief", colours, place + " translate(0 -5)")
      .Add(QString("farmer/face-") + one.face, colours, place)
      .Add(QString("farmer/hat-") + GearOf(look).hat, colours, place);
}

// "attack1-2?look=41&weapon=12" is frame 2 of "attack1" in outfit 41 with another weapon. Without
// a frame number it is frame 0.
Drawing DrawFarmer(const QString& id) {
  const QString picture = id.section('?', 0, 0);
  const QUrlQuery wishes(id.section('?', 1));
  const auto wish = [&](const char* name, int otherwise) {
    const QString value = wishes.queryItemValue(name);
    // A wish left out takes the other value, but one that is no number becomes 0. So "hat=0" takes
    // the hat off, while no hat at all in the id keeps the outfit's.
    return value.isEmpty() ? otherwise : value.toInt();
  };

  if (picture.startsWith("portrait"))
    return DrawFarmerPortrait(wish("job", 1), picture.section('-', 1).toInt());

  // The whole outfit has to come first, because its slots are what the single wishes below fall
  // back on.
  FarmerLook look = FarmerOutfit(wish("look", 0), wish("job", 1));
  look.weapon = wish("weapon", look.weapon);
  look.hat = wish("hat", look.hat);
  look.shield = wish("shield", look.shield);
  look.gloves = wish("gloves", look.gloves);
  look.chest = wish("chest", look.chest);
  look.shoes = wish("shoes", look.shoes);
  look.wings = wish("wings", look.wings);
  look.aura = wish("aura", look.aura);
  look.cart = wish("cart", look.cart);
  return DrawFarmer(look, picture.section('-', 0, 0), picture.section('-', 1).toInt());
}

// A selection, not every combination: the classes, the portraits, all frames for three looks, and
// each outfit at rest.
QStringList FarmerIds() {
  QStringList ids;
  for (int job = 1; job <= 6; ++job) ids << QString("rest-0?job=%1").arg(job);
  // The classes take turns: honours 0 has class 1, 5 has class 6, and 6 starts again.
  for (int honours = 0; honours <= 20; ++honours)
    ids << QString("portrait-%1?job=%2").arg(honours).arg(1 + honours % 6);
  for (const int look : {0, 15, 123})
    for (const FarmerPose& pose : FarmerPoses())
      for (int frame = 0; frame < pose.frames.size(); ++frame)
        ids << QString("%1-%2?look=%3").arg(pose.name).arg(frame).arg(look);
  for (int look = 1; look <= farmerLooks; ++look)
    ids << QString("rest-0?look=%1&job=%2").arg(look).arg(1 + look % 6);
  return ids;
}
