/*
 * Draws a potato from an id made of a number or "portal-" and a place, with marks added after "+"
 * or a single part named after "/". Find turns the first piece into a world, a character and a
 * tier, from which Colours makes the palette. AddPotato then stacks the parts from back to front,
 * each moved by the Fit that its body asks for, while bosses are one picture each. DrawPotato lays
 * the marks behind and in front of the result. Everything is read from constant tables, whose
 * order gives the numbers their meaning.
 */
#include "Potatoes.h"

#include <QMap>
#include <optional>

namespace {

// Where things sit on a body, compared with the round one for which all parts are drawn.
struct Fit {
  // Added to the part's place on the round body; a negative y lifts it.
  double x = 0;
  double y = 0;
  // Scales about the centre that is passed to At, so a change of size does not shift the part from
  // its place.
  double size = 1;
};
struct Body {
  const char* name;
  Fit hat, face, waist;
  // The near hand and the weapon share one Fit, which keeps the weapon in the grip.
  Fit hand, farHand;
  // Scales the feet as a whole about their middle on the ground, so they grow taller as well as
  // wider apart.
  double feet = 1;  // how far apart
  // Multiplied by the growth that comes with the tier, see AddPotato.
  double size = 1;  // of the whole potato, so that all have room
};

// The round body has to stay first, as BodyOf falls back on the first entry. Each row gives hat,
// face, waist, hand and far hand, then feet and size; what is left out keeps the values of the
// round body's drawing, no shift and size 1.
const Body bodies[] = {
    {"round", {}, {7, 1}, {}, {-6, 0}, {}},
    {"peeled", {}, {7, 4}, {}, {-6, 0}, {}},
    {"sprouted", {}, {7, 1}, {}, {-6, 0}, {}},
    {"ghost", {}, {7, 1}, {}, {-6, 0}, {}},
    {"tin", {}, {7, 1}, {}, {-6, 0}, {}},
    {"half", {4, -6}, {17, 4, .92}, {4, 2}, {-6, 0}, {8, 0}},
    {"russet", {2, -21, .92}, {13, -8, .9}, {1, 0, .84}, {4, 0}, {-10, 0}, .9, .93},
    {"pear", {-3, -12, .76}, {6, 6, .86}, {4, 2, 1.05}, {-10, 6}, {6, 6}, 1.1, .95},
    {"squat", {-2, 23, 1.08}, {-6, 20, .92}, {0, 5, 1.26}, {-21, 2}, {16, 0}, 1.3, .9},
    {"lumpy", {-1, -2, .96}, {7, -1, .96}, {0, 2, .86}, {-4, -2}, {2, -4}},
    {"bean", {-6, -20, .9}, {11, -18, .88}, {15, 2, .68}, {4, 0}, {-4, 0}, .8, .93},
    {"heart", {0, 0, 1.06}, {8, -10}, {-2, 0, .66}, {-6, -14}, {2, -14}, .75},
    {"baby", {0, 31, .8}, {9, 26, .78}, {0, 2, .76}, {5, 10, .86}, {-18, 8}, .85},
    {"spindle", {4, -4, .84}, {9, 8, .94}, {3, -4, .84}, {-2, 0}, {2, 0}, .8, .96},
    {"brute", {-2, -10, 1.04}, {4, -14, 1.06}, {0, 0, .82}, {-16, -14}, {12, -14}, .85, .97},
    {"block", {0, -8, 1.02}, {8, -4, 1.02}, {0, 0, .93}, {-4, 0}, {-6, 0}},
};

// What the years of war make of a character: its face on each tier.
const QMap<QString, QStringList> tempers = {
    {"jolly", {"happy", "cheeky", "mad", "fiend"}},       {"sunny", {"merry", "smug", "snarl", "fangs"}},
    {"dreamy", {"sleepy", "grumpy", "angry", "berserk"}}, {"shy", {"shy", "resolute", "scar", "hollow"}},
    {"nosy", {"curious", "grumpy", "snarl", "cyclops"}},  {"silly", {"goofy", "cheeky", "mad", "berserk"}},
    {"sly", {"cheeky", "bandit", "patch", "fiend"}},      {"old", {"gentle", "resolute", "scar", "fangs"}},
    {"calm", {"serene", "resolute", "angry", "fiend"}},   {"eerie", {"spook", "hollow", "snarl", "hollow"}},
    {"clockwork", {"gauge", "visor", "gauge", "visor"}},  {"strange", {"alien", "alien", "cyclops", "alien"}},
};

// Names of parts without their kind: the hat "straw" is drawn from "potato/hat-straw".
struct Character {
  // A name from the table of bodies, and also that of the body's own picture.
  const char* body;
  const char* hat;
  // Must be a key of tempers with a face for each of the four tiers, since AddPotato indexes the
  // list without a check.
  const char* temper;
  // Three words with single spaces between them. With "spoon fork scythe", tier 1 holds the spoon,
  // tier 2 the fork and tier 3 the scythe; tier 0 has empty hands.
  const char* tools;  // one for each tier from the second on
  const char* wear;   // round the middle, from the second tier on
  const char* back;   // behind it, from the third on
  const char* cloth;
  const char* trim;
};

// What the ten characters of a world have in common. The skin and glow go into the palette, the
// feet into the name of a part.
struct World {
  QStringList skins;  // one a tier
  const char* glow;
  // Worn from the second tier on; on the first all feet are bare.
  const char* feet;
  Character characters[10];
};

constexpr auto red = "#d9483b", orange = "#ee8434", butter = "#f6c945", green = "#6f9d3c", moss = "#4c6f33",
               blue = "#4f83a8", teal = "#3f9a94", plum = "#7a4b7c", pink = "#e58a9a", cream = "#f7e3b5",
               brown = "#8a5a3a", grey = "#8793a0", night = "#3f4468";

// The order is part of the ids: the first world has the numbers 1 to 41, the second 42 to 82, and
// so on. Moving a world or a character gives existing numbers another picture. A world added at
// the end raises kinds by 41 and needs a picture for its boss.
const World worlds[] = {
    // the farm
    {{"#ecc377", "#dca55c", "#bf7b40", "#8c4c3c"},
     "#ffd84a",
     "boots",
     {
         {"round", "straw", "jolly", "spoon fork scythe", "trousers", "sack", blue, red},
         {"baby", "sprout", "nosy", "stick slingshot fork", "rope", "quiver", green, butter},
         {"russet", "bucket", "dreamy", "spoon spade mace", "belt", "sack", grey, orange},
         {"pear", "kerchief", "sunny", "spoon fork axe", "trousers", "cape", red, cream},
         {"squat", "hen", "silly", "stick spade scythe", "scarf", "wings", orange, cream},
         {"block", "flowerpot", "shy", "slingshot spade pickaxe", "rope", "spikes", pink, moss},
         {"heart", "carrots", "jolly", "spoon fork chainsaw", "trousers", "cape", green, butter},
         {"bean", "straw", "old", "stick fork scythe", "belt", "sack", moss, red},
         {"lumpy", "kerchief", "sly", "slingshot axe mace", "scarf", "quiver", plum, butter},
         {"peeled", "bucket", "silly", "stick spade fork", "trousers", "spikes", teal, red},
     }},
    // the old kingdom
    {{"#f0cba2", "#df9f78", "#b8664f", "#8a4354"},
     "#ffb03a",
     "iron",
     {
         {"round", "helm", "nosy", "woodsword sword halberd", "plate", "cape", red, butter},
         {"pear", "jester", "silly", "stick mace claymace", "scarf", "wings", plum, butter},
         {"squat", "crown", "jolly", "woodsword sword staff", "sash", "cape", red, cream},
         {"russet", "wizard", "old", "stick staff staff", "rope", "halo", night, butter},
         {"block", "coif", "dreamy", "woodsword mace halberd", "plate", "banner", blue, cream},
         {"spindle", "feather", "sly", "slingshot sword sword", "belt", "quiver", green, orange},
         {"baby", "helm", "shy", "woodsword sword mace", "plate", "banner", blue, butter},
         {"brute", "coif", "sunny", "stick axe claymace", "belt", "spikes", brown, grey},
         {"heart", "feather", "jolly", "woodsword sword halberd", "sash", "cape", pink, cream},
         {"lumpy", "jester", "sly", "slingshot mace dynamite", "scarf", "spikes", teal, orange},
     }},
    // the frontier
    {{"#f2c682", "#e3994f", "#c4653a", "#93432f"},
     "#ffe04a",
     "boots",
     {
         {"round", "cowboy", "sly", "slingshot pickaxe dynamite", "belt", "sack", red, butter},
         {"squat", "sombrero", "dreamy", "stick axe dynamite", "scarf", "spikes", teal, orange},
         {"block", "miner", "jolly", "spoon pickaxe drill", "trousers", "sack", blue, butter},
         {"pear", "coonskin", "old", "stick axe claymace", "rope", "quiver", moss, orange},
         {"russet", "cactus", "silly", "stick spade mace", "scarf", "spikes", pink, green},
         {"heart", "bowler", "sunny", "slingshot sword dynamite", "sash", "cape", plum, butter},
         {"baby", "cowboy", "shy", "slingshot slingshot dynamite", "belt", "banner", orange, cream},
         {"bean", "miner", "nosy", "spoon pickaxe drill", "rope", "sack", grey, orange},
         {"half", "bowler", "sly", "bone mace claymace", "trousers", "spikes", night, cream},
         {"peeled", "sombrero", "jolly", "stick axe scythe", "sash", "cape", red, green},
     }},
    // the winter wood
    {{"#efe6d6", "#bccbdc", "#7f9ac2", "#4a6394"},
     "#a8f4ff",
     "boots",
     {
         {"round", "beanie", "jolly", "stick axe chainsaw", "trousers", "sack", red, cream},
         {"squat", "mushroom", "dreamy", "stick mace staff", "rope", "tentacles", red, green},
         {"russet", "antlers", "shy", "stick axe halberd", "scarf", "quiver", moss, orange},
         {"block", "furcap", "old", "bone axe chainsaw", "belt", "sack", brown, red},
         {"sprouted", "nest", "silly", "slingshot fork scythe", "scarf", "wings", teal, butter},
         {"pear", "foil", "nosy", "spoon probe raygun", "rope", "tank", orange, grey},
         {"baby", "snowman", "sunny", "stick slingshot staff", "scarf", "spikes", red, cream},
         {"brute", "antlers", "sly", "bone axe claymace", "skulls", "cape", moss, cream},
         {"lumpy", "beanie", "nosy", "stick sawblade chainsaw", "trousers", "shell", blue, butter},
         {"heart", "ice", "sunny", "torch axe halberd", "scarf", "spikes", blue, cream},
     }},
    // the ember lands
    {{"#d9b3c4", "#b07cae", "#7f4a84", "#5e4280"},
     "#ff9a2e",
     "claws",
     {
         {"round", "horns", "sly", "torch trident trident", "skulls", "wings", red, orange},
         {"ghost", "witch", "eerie", "bone staff scythe", "rope", "wings", plum, butter},
         {"squat", "pumpkin", "jolly", "bone scythe claymace", "scarf", "cape", green, orange},
         {"russet", "candle", "dreamy", "torch torch staff", "rope", "halo", cream, orange},
         {"spindle", "flames", "silly", "torch trident claymace", "skulls", "spikes", red, orange},
         {"block", "skullhat", "old", "bone mace scythe", "sash", "cape", plum, red},
         {"ghost", "candle", "shy", "bone torch scythe", "skulls", "wings", night, cream},
         {"brute", "horns", "sunny", "torch mace claymace", "skulls", "spikes", orange, red},
         {"baby", "witch", "nosy", "torch staff staff", "scarf", "wings", teal, orange},
         {"half", "skullhat", "eerie", "bone trident dynamite", "sash", "wings", pink, plum},
     }},
    // the temple mountains
    {{"#f7d9b8", "#eab48c", "#d17e62", "#93403f"},
     "#fff07a",
     "sandals",
     {
         {"round", "conical", "calm", "bamboo katana naginata", "sash", "banner", red, butter},
         {"block", "kabuto", "dreamy", "bamboo katana naginata", "plate", "banner", blue, butter},
         {"bean", "ninja", "sly", "shuriken katana shuriken", "sash", "cape", red, grey},
         {"squat", "topknot", "jolly", "fan bamboo claymace", "sash", "shell", plum, butter},
         {"heart", "lotus", "calm", "fan staff staff", "scarf", "halo", pink, green},
         {"pear", "lion", "silly", "fan mace naginata", "scarf", "spikes", red, butter},
         {"baby", "ninja", "nosy", "shuriken shuriken katana", "sash", "banner", teal, butter},
         {"russet", "conical", "old", "bamboo bamboo staff", "rope", "sack", moss, cream},
         {"spindle", "topknot", "shy", "bamboo katana katana", "sash", "cape", blue, cream},
         {"brute", "kabuto", "sunny", "bamboo naginata halberd", "plate", "spikes", orange, red},
     }},
    // the pirate bay
    {{"#ecdda6", "#a9cbb0", "#62a19f", "#3d6f8a"},
     "#9ffbe0",
     "boots",
     {
         {"round", "bandana", "sly", "woodsword cutlass cutlass", "stripes", "sack", red, butter},
         {"pear", "tricorn", "jolly", "woodsword cutlass cannon", "belt", "cape", plum, butter},
         {"squat", "octopus", "silly", "fish trident anchor", "rope", "tentacles", blue, pink},
         {"block", "captain", "old", "net cutlass cannon", "stripes", "cape", blue, butter},
         {"heart", "shell", "shy", "fish trident trident", "scarf", "shell", teal, pink},
         {"round", "diver", "nosy", "net trident anchor", "rope", "tank", orange, butter},
         {"baby", "bandana", "sunny", "fish cutlass cannon", "stripes", "quiver", blue, cream},
         {"russet", "captain", "dreamy", "net mace anchor", "stripes", "banner", red, cream},
         {"lumpy", "octopus", "nosy", "net fish anchor", "skulls", "tentacles", green, teal},
         {"brute", "tricorn", "sunny", "bone cutlass cannon", "skulls", "spikes", night, red},
     }},
    // the factory
    {{"#e0c9a8", "#c39a78", "#94705f", "#6a5f70"},
     "#ffb62e",
     "iron",
     {
         {"round", "hardhat", "jolly", "wrench hammer drill", "trousers", "sack", blue, butter},
         {"tin", "gear", "clockwork", "wrench sawblade drill", "lights", "tank", orange, butter},
         {"russet", "chimney", "dreamy", "wrench hammer sawblade", "belt", "tank", red, grey},
         {"squat", "goggles", "silly", "wrench drill dynamite", "scarf", "rocket", red, cream},
         {"block", "welder", "sly", "torch sawblade chainsaw", "plate", "tank", teal, orange},
         {"pear", "bulb", "nosy", "probe staff staff", "lights", "halo", plum, butter},
         {"tin", "chimney", "clockwork", "hammer drill cannon", "plate", "spikes", red, grey},
         {"baby", "hardhat", "shy", "wrench wrench drill", "trousers", "sack", green, orange},
         {"brute", "gear", "old", "hammer hammer sawblade", "belt", "spikes", brown, orange},
         {"half", "goggles", "jolly", "wrench torch dynamite", "lights", "wings", night, teal},
     }},
    // among the stars
    {{"#cbe6a4", "#8ccfa6", "#8a74cc", "#6650ac"},
     "#7af5ff",
     "jet",
     {
         {"round", "dome", "jolly", "probe raygun blaster", "lights", "rocket", red, cream},
         {"pear", "antennae", "strange", "probe raygun beamblade", "lights", "tentacles", plum, green},
         {"squat", "saucer", "silly", "probe raygun blaster", "scarf", "rocket", orange, pink},
         {"tin", "dish", "clockwork", "probe sawblade blaster", "lights", "tank", blue, grey},
         {"block", "officer", "dreamy", "raygun beamblade blaster", "belt", "cape", night, butter},
         {"heart", "brain", "strange", "probe staff staff", "lights", "halo", pink, plum},
         {"baby", "antennae", "nosy", "raygun raygun beamblade", "lights", "wings", teal, orange},
         {"bean", "dome", "shy", "probe raygun beamblade", "plate", "rocket", blue, orange},
         {"lumpy", "brain", "sly", "probe blaster beamblade", "plate", "tentacles", green, pink},
         {"brute", "officer", "old", "raygun blaster beamblade", "plate", "spikes", red, grey},
     }},
};

// What waits in the portal: strays of all worlds, burnt out and lit from within.
const World portal = {
    {"#5b4a86", "#4a5a8c", "#6a3f74", "#4d4b7a"},
    "#8affd8",
    "claws",
    {
        {"round", "straw", "sunny", "fork fork scythe", "rope", "spikes", plum, teal},
        {"brute", "helm", "jolly", "sword sword halberd", "plate", "cape", night, teal},
        {"block", "cowboy", "shy", "axe axe dynamite", "belt", "spikes", plum, pink},
        {"sprouted", "mushroom", "nosy", "staff staff staff", "rope", "tentacles", teal, plum},
        {"ghost", "horns", "eerie", "scythe scythe scythe", "skulls", "wings", plum, teal},
        {"squat", "lion", "dreamy", "katana katana naginata", "sash", "banner", night, pink},
        {"pear", "octopus", "silly", "anchor anchor anchor", "skulls", "tentacles", plum, teal},
        {"tin", "gear", "clockwork", "drill drill sawblade", "lights", "tank", teal, plum},
        {"heart", "brain", "strange", "blaster blaster beamblade", "lights", "halo", pink, teal},
        {"spindle", "flames", "sly", "trident trident claymace", "skulls", "wings", teal, night},
    }};

// Ten characters on four tiers make 40, and the boss is the last.
constexpr int kindsOfWorld = 41;
// Follows the table: nine worlds give 369 numbers.
constexpr int kinds = kindsOfWorld * std::size(worlds);

// These lists, and not the order in the id, decide which mark lies over which.
const QStringList marksBehind = {"fast", "strong", "stun"};
// "fast-front" belongs to the mark "fast", which so has one part behind the potato and another
// before it.
const QStringList marksInFront = {"poison", "slow", "evade", "crit", "fast-front", "shield"};

// A part drawn round this point, moved and sized to fit a body.
QString At(const Fit& fit, QPointF centre) {
  // Read from right to left: the centre is moved to the origin, the part is sized there, and the
  // centre is put back with the shift added. With centre (136, 100) and the baby's hat {0, 31,
  // .8}, the point (136, 100) lands on (136, 131) and all else draws in towards it.
  return QString("translate(%1 %2) scale(%3) translate(%4 %5)")
      .arg(centre.x() + fit.x)
      .arg(centre.y() + fit.y)
      .arg(fit.size)
      .arg(-centre.x())
      .arg(-centre.y());
}

const Body& BodyOf(const Character& character) {
  for (const Body& body : bodies)
    if (character.body == QLatin1String(body.name)) return body;
  // A name that is not in the table gets the fit of the round body, though AddPotato still asks
  // for a picture by the character's own name.
  return bodies[0];
}

// Refers into the tables instead of copying from them, so it must be made from entries that
// outlive it, as Find does.
struct Potato {
  const World& world;
  const Character& character;
  // From 0 to 3. It indexes the skins and the faces directly, so a value outside would read past
  // their ends.
  int tier;
};

Palette Colours(const Potato& potato) {
  return Shaded({{"skin", potato.world.skins[potato.tier]},
                 {"cloth", potato.character.cloth},
                 {"trim", potato.character.trim},
                 {"glow", potato.world.glow}});
}

// The order of the calls is the depth of the picture. With each tier more is put on: from 1 shoes,
// a belt or the like and a weapon, from 2 something on the back, on 3 cracks in the skin.
void AddPotato(Drawing& drawing, const Potato& potato) {
  const auto& [world, character, tier] = potato;
  const Palette colours = Colours(potato);
  const Body& body = BodyOf(character);
  // Grows from the ground point (136, 236), so that the soles stay put. The tiers give .86, .90,
  // .94 and .98; a brute, with its size of .97, reaches about .95 on the last.
  const QString whole = At({0, 0, body.size * (0.86 + 0.04 * tier)}, {136, 236});
  // Kinds that end in a dash take a name after it, the others an empty one. Each part is lifted by
  // 6, which leaves room for the feet below the body. A Fit with a size other than 1 needs a
  // centre as well, or it would scale about the corner of the picture.
  const auto add = [&](const char* kind, const QString& name, const Fit& fit = {}, QPointF centre = {}) {
    drawing.Add(QString("potato/%1%2").arg(kind, name), colours,
                whole + At({fit.x, fit.y - 6, fit.size}, centre));
  };

  // The point where the near hand closes. Hand and weapon are both sized about it, so they stay
  // together on each body.
  const QPointF grip(68, 182);
  // Ghosts have no feet at all, neither bare nor shod.
  const bool walks = character.body != QLatin1String("ghost");
  if (tier >= 2) add("back-", character.back);
  // Passed without a centre, which works because each far hand in the table has size 1.
  add("hand-far", {}, body.farHand);
  // The 6 cancels the lift in add, so that the feet alone stand on y = 236.
  if (walks) add("feet-", tier == 0 ? "bare" : world.feet, {0, 6, body.feet}, {136, 236});
  add("body-", character.body);
  // After the body, to show on its skin, but before clothes and face, which cover it.
  if (tier == 3) add("cracks", {});
  if (tier >= 1) add("wear-", character.wear, body.waist, {136, 206});
  add("face-", tempers[character.temper][tier], body.face, {112, 150});
  // DrawPet takes the same point (136, 100) as the origin of the hats it borrows for pets, so both
  // have to change together.
  add("hat-", character.hat, body.hat, {136, 100});
  // Tier 1 takes the first word, hence the tier less one.
  if (tier >= 1) add("weapon-", QString(character.tools).section(' ', tier - 1, tier - 1), body.hand, grip);
  // Last of all, so that the hand closes over the weapon.
  add("hand", {}, body.hand, grip);
}

// The potato with this number. A boss has a picture of its own, in the colours of its world's third tier.
std::optional<Potato> Find(const QString& id) {
  if (id.startsWith("portal-")) {
    bool isNumber;
    // The flag is needed because a failed reading gives 0, which is a real place here. Among the
    // plain numbers below 0 is not valid, so there the range check is enough.
    const int place = id.mid(7).toInt(&isNumber);
    if (!isNumber || place < 0 || place >= int{std::size(portal.characters)}) return {};
    // Strays are all of the last tier and take its skin, face and weapon.
    return Potato{portal, portal.characters[place], 3};
  }
  const int kind = id.toInt();
  if (kind < 1 || kind > kinds) return {};
  // Numbers start at 1, hence the less one: 41 is still in the first world, 42 opens the second.
  const World& world = worlds[(kind - 1) / kindsOfWorld];
  const int place = (kind - 1) % kindsOfWorld;
  // The tens are the tier and the ones the character. Number 25 has place 24: the fifth character
  // of the farm on tier 2. Place 40 is the boss, which would come out as tier 4 and is set to 2
  // instead.
  return Potato{world, world.characters[place % 10], place == 40 ? 2 : place / 10};
}

}  // namespace

// An id that Find does not know gives an empty picture of 256 x 256.
Drawing DrawPotato(const QString& id) {
  Drawing drawing({256, 256});
  // Cut off before the marks are split, so the last mark does not carry it along.
  const QString bit = id.section('/', 1);
  const QStringList marks = id.section('/', 0, 0).split('+');
  const std::optional<Potato> potato = Find(marks[0]);
  if (!potato) return drawing;

  const Palette colours = Colours(*potato);
  // The part alone, in the potato's colours and where it was drawn, without fit, resizing or
  // marks.
  if (!bit.isEmpty()) return drawing.Add("potato/" + bit, colours);

  // Goes through the given list and draws what the id asks for, so a mark named twice is drawn
  // once and an unknown one is passed over. The first piece of the id is skipped, being the potato
  // itself.
  const auto addMarks = [&](const QStringList& all) {
    for (const QString& mark : all)
      if (marks.mid(1).contains(mark.section('-', 0, 0))) drawing.Add("potato/trait-" + mark, colours);
  };
  addMarks(marksBehind);
  const int kind = marks[0].toInt();
  // A stray's id does not read as a number and gives 0, which 41 also divides; the test for more
  // than 0 keeps it from being taken for a boss.
  if (kind > 0 && kind % kindsOfWorld == 0) {
    // Number 41 gives boss 1, 82 gives boss 2. Its palette comes from the first character of its
    // world, as place 40 ends in 0.
    drawing.Add(QString("potato/boss-%1").arg(kind / kindsOfWorld), colours, At({0, -2, 0.94}, {130, 238}));
  } else {
    AddPotato(drawing, *potato);
  }
  addMarks(marksInFront);
  return drawing;
}

// Lists each potato plain, but only samples of the marks and single parts; DrawPotato takes other
// combinations too.
QStringList PotatoIds() {
  QStringList ids;
  for (int kind = 1; kind <= kinds; ++kind) ids << QString::number(kind);
  for (size_t place = 0; place < std::size(portal.characters); ++place)
    ids << QString("portal-%1").arg(place);
  for (const char* mark : {"fast", "strong", "shield", "poison", "slow", "stun", "crit", "evade"})
    ids << QString("1+%1").arg(mark);
  // All eight marks at once, on a potato of tier 1, so that they can be seen together with a
  // weapon and clothes.
  ids << "19+fast+strong+shield+poison+slow+stun+crit+evade";
  for (int bit = 1; bit <= 4; ++bit) ids << QString("1/peel-%1").arg(bit);
  return ids;
}
