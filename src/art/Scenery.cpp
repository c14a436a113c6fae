#include "Scenery.h"

#include <QColor>
#include <QRegularExpression>
#include <algorithm>
#include <cmath>

namespace {

constexpr QSizeF strip(1920, 720);

// Something that stands in the scenery, by its foot. `far` 0 is beside the path and 1 at the horizon: what is
// farther away is smaller, higher up and paler.
struct Thing {
  const char* part;
  double x;
  double far = 0;
  double size = 1;
};

struct World {
  QList<const char*> sky;    // from the back forward
  QList<const char*> hills;  // from the horizon forward
  const char* ground;
  const char* landmark;  // where the world's last place is: seen from afar, nearer from place to place
  QPointF landmarkFoot;
  QList<const char*> edge;  // what grows at the lower edge
  Palette colours;          // what differs from the home garden
};

// clang-format off
const Palette home = {
    // the light: what it falls from, what it leaves dark, and the air that lies over the distance
    {"sky-top", "#8fcbdc"},
    {"sky-low", "#fdf0cf"},
    {"sun", "#fff3b8"},
    {"cloud", "#fffaf0"},
    {"light", "#fff6d0"},
    {"shadow", "#4a4a6a"},
    {"haze", "#d5e6d3"},
    // the land
    {"hill", "#8fb866"},
    {"grass", "#a3bf5e"},
    {"earth", "#dcc797"},
    {"water", "#7fbccb"},
    // what stands on it
    {"ink", "#3b2a20"},
    {"dark", "#5a4030"},
    {"leaf", "#7fa944"},
    {"trunk", "#8a5a3a"},
    {"wall", "#fbeccb"},
    {"roof", "#cf5f41"},
    {"wood", "#b98450"},
    {"stone", "#b9b2a0"},
    {"metal", "#9aa7a8"},
    {"cloth", "#f7e3b5"},
    {"glow", "#f6c945"},
    {"bloom", "#d9483b"},
    {"fruit", "#ee8434"},
    {"reed", "#83ab4a"},
    {"snow", "#fbfdff"},
};

// Nine worlds, and last what lies behind the dimensional portal.
const World worlds[] = {
    // the home garden on a spring morning
    {{"sky-sun", "sky-clouds"}, {"hills-soft", "hills-garden"}, "ground-meadow", "mill", {1190, 262},
     {"bush", "grass-tall", "flowers"}, {}},
    // the old town in the evening light of the harvest
    {{"sky-sun", "sky-petals"}, {"hills-soft", "hills-town"}, "ground-cobbles", "castle", {1150, 250},
     {"grass-tall", "pumpkins", "bush"}, {{"sky-top", "#eba75a"}, {"sky-low", "#fdeab8"},
     {"sun", "#fff6d6"}, {"light", "#ffeeb0"}, {"shadow", "#6d4058"}, {"haze", "#f6cf94"},
     {"hill", "#d8a24c"}, {"grass", "#cfae52"}, {"earth", "#dfc5a0"}, {"leaf", "#d9822f"},
     {"reed", "#a3a047"}, {"roof", "#a9473c"}, {"stone", "#c3ad94"}, {"bloom", "#b93a3a"},
     {"water", "#6fa9ad"}}},
    // the red canyon under a turquoise sky
    {{"sky-sun"}, {"hills-mesa", "hills-dunes"}, "ground-sand", "stone-head", {900, 306},
     {"cactus-pears", "rock", "grass-tall"}, {{"sky-top", "#49b1b5"}, {"sky-low", "#fce7bd"},
     {"light", "#ffe3a6"}, {"shadow", "#7d2f45"}, {"haze", "#f2c79d"}, {"hill", "#cf6a41"},
     {"grass", "#d98f54"}, {"earth", "#edc996"}, {"stone", "#cd683f"}, {"leaf", "#6e9c5b"},
     {"wall", "#eec08a"}, {"cloth", "#fbe9c6"}, {"bloom", "#d23f5b"}}},
    // the winter wood at dusk
    {{"sky-stars", "sky-aurora", "sky-moon"},
     {"hills-peaks", "hills-pines"}, "ground-snow", "observatory", {1190, 304}, {"snow-heap", "rock"},
     {{"sky-top", "#3d5c92"}, {"sky-low", "#e9cdd6"}, {"sun", "#fff8e2"}, {"light", "#ffffff"},
     {"shadow", "#4a5f9c"}, {"haze", "#b4c6e2"}, {"hill", "#8fa9cf"}, {"grass", "#eef4fa"},
     {"earth", "#d5e2ee"}, {"leaf", "#4d857c"}, {"wood", "#a06f4c"}, {"water", "#8ec6dd"},
     {"stone", "#a9b4c6"}, {"glow", "#ffd071"}}},
    // the ember marsh, where it never gets day
    {{"sky-embers"}, {"hills-thorns", "hills-marsh"}, "ground-marsh", "ember-gate", {1190, 282},
     {"grass-tall", "lantern-pumpkin", "rock"}, {{"sky-top", "#33233f"}, {"sky-low", "#dd6a3f"},
     {"cloud", "#f3cfae"}, {"light", "#ffb37a"}, {"shadow", "#2a1838"}, {"haze", "#8c4550"},
     {"hill", "#5b3350"}, {"grass", "#6b5560"}, {"earth", "#a08683"}, {"leaf", "#6f7a4a"},
     {"trunk", "#5b4048"}, {"wall", "#b59aa0"}, {"roof", "#65406e"}, {"wood", "#8a6258"},
     {"stone", "#857a8a"}, {"metal", "#6a6a7c"}, {"reed", "#76804a"}, {"glow", "#ffb93d"},
     {"ink", "#2e1d26"}}},
    // the lotus terraces in the mist
    {{"sky-petals"}, {"hills-karst", "hills-terraces"}, "ground-slabs", "pagoda", {1250, 304},
     {"grass-tall", "bush", "rock"}, {{"sky-top", "#a8dccd"}, {"sky-low", "#fde3de"}, {"light", "#fffbe8"},
     {"shadow", "#6a5f9a"}, {"haze", "#dfeee2"}, {"hill", "#7fb5a2"}, {"grass", "#9fca9c"},
     {"earth", "#e8dfd0"}, {"leaf", "#f09db3"}, {"reed", "#6fb487"}, {"roof", "#3f8f88"},
     {"wall", "#fdf2e2"}, {"bloom", "#e0566f"}, {"stone", "#b4b9b8"}, {"water", "#8bcfcf"}}},
    // the coconut coast
    {{"sky-sun", "sky-clouds"}, {"hills-sea"}, "ground-beach", "volcano", {1190, 300},
     {"shells", "rock", "grass-tall"}, {{"sky-top", "#38afdb"}, {"sky-low", "#dcf6ee"},
     {"light", "#fff8cf"}, {"shadow", "#41679a"}, {"haze", "#bfeaea"}, {"hill", "#5fb07a"},
     {"grass", "#f2d596"}, {"earth", "#f6e3b8"}, {"leaf", "#4fae57"}, {"water", "#2fb4bf"},
     {"stone", "#a79c94"}, {"bloom", "#ea5a4f"}}},
    // the iron works in their own smoke
    {{"sky-sun", "sky-smoke"}, {"hills-chimneys", "hills-heaps"}, "ground-plates", "rocket", {1180, 300},
     {"scrap", "rock"}, {{"sky-top", "#7a8f8b"}, {"sky-low", "#f0d79a"}, {"sun", "#fbe9b0"},
     {"cloud", "#e8e0cc"}, {"light", "#ffe7ac"}, {"shadow", "#413a52"}, {"haze", "#d3c094"},
     {"hill", "#8f8a74"}, {"grass", "#a3977f"}, {"earth", "#c2b8a4"}, {"leaf", "#6f8a4f"},
     {"roof", "#b2553c"}, {"metal", "#8195a0"}, {"wall", "#dccaa4"}}},
    // a planet far away
    {{"sky-stars", "sky-planets"}, {"hills-moon", "hills-craters"}, "ground-crater", "breach", {980, 300},
     {"rock", "grass-tall"}, {{"sky-top", "#12163a"}, {"sky-low", "#3fa39b"}, {"light", "#e2fff0"},
     {"shadow", "#1f2f5c"}, {"haze", "#4a8f98"}, {"hill", "#2f6f80"}, {"grass", "#5f9f96"},
     {"earth", "#b4d0c4"}, {"leaf", "#8b62bd"}, {"reed", "#8b62bd"}, {"trunk", "#5f5a8f"},
     {"stone", "#7f94a6"}, {"metal", "#c6d2dc"}, {"glow", "#ffe07a"}, {"bloom", "#ef5f8e"},
     {"water", "#7fc8ea"}, {"ink", "#23243c"}}},
    // behind the portal
    {{"sky-stars", "sky-vortex"}, {"hills-moon"}, "ground-void", "island", {1300, 250},
     {"rock", "grass-tall"}, {{"sky-top", "#24114d"}, {"sky-low", "#e27bb5"}, {"light", "#ffe0f2"},
     {"shadow", "#2a1450"}, {"haze", "#b15fb0"}, {"hill", "#7a3f96"}, {"grass", "#8a59a8"},
     {"earth", "#cba9cc"}, {"leaf", "#49b9b0"}, {"stone", "#8f79b5"}, {"glow", "#ffe07a"},
     {"fruit", "#f08a5a"}, {"bloom", "#d9508f"}, {"ink", "#2b1d3a"}}},
};

// What stands in each of the 81 areas. The first thing gives the place its face, on the map too.
const QList<Thing> places[] = {
    // the home garden
    {{"house", 980}, {"apple-tree", 1330}, {"fence", 690}, {"flowers", 800}, {"tree", 420, .5},
     {"tree", 1600, .6}, {"fence", 470}, {"sunflowers", 230}},
    {{"scarecrow", 960}, {"cabbages", 760}, {"cabbages", 1160}, {"bean-poles", 1420}, {"cabbages", 860, .5},
     {"cabbages", 1090, .5}, {"tree", 500, .5}, {"bush", 340}, {"tree", 1700, .4}},
    {{"apple-tree", 880}, {"apple-tree", 1230}, {"beehive", 1060}, {"beehive", 560},
     {"apple-tree", 680, .6}, {"apple-tree", 1060, .7}, {"apple-tree", 1430, .6}, {"apple-tree", 300, .3},
     {"cart", 1480}},
    {{"pond", 1010, 0, 1.3}, {"tree", 1330}, {"bush", 640}, {"tree", 460, .5}, {"flowers", 740},
     {"fence", 1560, .3}, {"tree", 1080, .8}, {"flowers", 1480}},
    {{"greenhouse", 960}, {"cabbages", 650}, {"bean-poles", 1270}, {"well", 460}, {"tree", 1500, .5},
     {"tree", 760, .7}, {"cabbages", 1490}, {"bush", 240}},
    {{"barn", 960}, {"hay", 1230}, {"hay", 700, .2}, {"cart", 520}, {"tree", 1480, .5}, {"fence", 1460, .1},
     {"fence", 1670, .1}, {"tree", 300, .6}},
    {{"water-tower", 1100}, {"sunflowers", 860}, {"sunflowers", 1330}, {"sunflowers", 980, .5},
     {"sunflowers", 720, .4}, {"fence", 560}, {"barn", 1560, .7}, {"sunflowers", 1500, .3},
     {"tree", 330, .4}},
    {{"pumpkins", 960, 0, 1.2}, {"scarecrow", 1180}, {"pumpkins", 680}, {"cart", 1420},
     {"pumpkins", 820, .6}, {"pumpkins", 1080, .6}, {"pumpkins", 1320, .5}, {"tree", 480, .5},
     {"tree", 1620, .3}},
    {{"mill", 1060, 0, .98}, {"house", 640, .5}, {"hay", 1310}, {"wheat", 860, .1}, {"wheat", 1460, .3},
     {"fence", 470}, {"tree", 330, .6}, {"tree", 1640, .5}},
    // the old town
    {{"townhouse", 860}, {"townhouse-blue", 1060}, {"lamp", 720}, {"barrels", 1220}, {"tree", 1400},
     {"townhouse", 520, .4}, {"townhouse-blue", 1580, .5}, {"tree", 340, .3}},
    {{"market-stall", 840}, {"market-stall", 1120}, {"barrels", 980, .3}, {"bell-tower", 1390, .4},
     {"lamp", 1290}, {"cart", 560}, {"townhouse", 660, .7}, {"townhouse-blue", 1570, .5},
     {"tree", 360, .2}},
    {{"wheel-house", 980}, {"tree", 1290}, {"barrels", 690}, {"fence", 520, .2}, {"tree", 760, .6},
     {"wheat", 1500, .3}, {"tree", 330, .5}},
    {{"waterfall", 1020}, {"rock", 1240}, {"tree", 740}, {"rock", 820, .2}, {"tree", 1420, .4},
     {"tree", 520, .5}, {"bush", 1520}, {"tree", 1660, .2}},
    {{"wheat", 960}, {"cart", 1200}, {"wheat", 680}, {"wheat", 800, .5}, {"wheat", 1080, .6},
     {"wheat", 1340, .4}, {"scarecrow", 1430}, {"tree", 420, .5}, {"hay", 1640, .2}},
    {{"vines", 900}, {"vines", 1150}, {"barrels", 1380}, {"vines", 780, .5}, {"vines", 1000, .5},
     {"vines", 1220, .5}, {"house", 1560, .6}, {"tree", 560}, {"vines", 300, .2}},
    {{"townhouse-blue", 960}, {"townhouse", 760, .15}, {"townhouse", 1160, .15}, {"lamp", 1290},
     {"townhouse-blue", 560, .35}, {"townhouse-blue", 1370, .35}, {"flowers", 850}, {"lamp", 440},
     {"townhouse", 1600, .5}},
    {{"town-wall", 960}, {"rock", 1190}, {"tree", 1380}, {"town-wall", 620, .5}, {"barrels", 730},
     {"tree", 400, .3}, {"town-wall", 1600, .6}},
    {{"castle", 1020, 0, .96}, {"lamp", 760}, {"lamp", 1290}, {"tree", 560, .4}, {"tree", 1480, .4},
     {"bush", 660}, {"bush", 1390}, {"town-wall", 300, .3}},
    // the red canyon
    {{"adobe", 960}, {"cactus", 1230}, {"cactus-pears", 740}, {"mesa", 440, .6}, {"cactus", 1500, .5},
     {"signpost", 590}, {"rock", 1380}},
    {{"mesa", 1020}, {"cactus", 1300}, {"rock", 770}, {"mesa", 1560, .6}, {"cactus-pears", 590},
     {"cactus", 420, .5}},
    {{"rock-arch", 980}, {"cactus-pears", 1250}, {"dry-tree", 660}, {"mesa", 1500, .6}, {"rock", 440},
     {"cactus", 960, .8}, {"cactus", 1620, .2}},
    {{"wagon", 940}, {"bones", 1230}, {"cactus", 700}, {"mesa", 460, .7}, {"dry-tree", 1480, .2},
     {"cactus-pears", 1090, .4}},
    {{"sapling", 1000, 0, 1.3}, {"pond", 760}, {"cactus-pears", 1200}, {"rock", 560}, {"mesa", 1460, .4},
     {"cactus", 430, .3}, {"palm", 640, .5}, {"flowers", 1100}},
    {{"adobe", 820}, {"adobe", 1160, .25}, {"adobe", 560, .5}, {"cactus", 1000}, {"cactus-pears", 1360},
     {"well", 660}, {"adobe", 1480, .6}},
    {{"mine", 1000}, {"cart", 720}, {"signpost", 1200}, {"barrels", 1350}, {"mesa", 540, .6},
     {"dry-tree", 1530, .3}, {"rock", 860, .3}},
    {{"mesa", 960, .12, 1.1}, {"mesa", 1230, .4}, {"mesa", 690, .4}, {"cactus", 1380}, {"bones", 620},
     {"cactus-pears", 1540}, {"rock", 440}},
    {{"teepee", 860}, {"stone-head", 1200, .1, .96}, {"teepee", 640, .4}, {"cactus", 1460},
     {"signpost", 1010}, {"teepee", 420, .1}, {"cactus-pears", 1600, .2}},
    // the winter wood
    {{"cabin", 980}, {"pine", 1260}, {"stump", 740}, {"pine", 620, .4}, {"pine", 1430, .5}, {"logs", 1400},
     {"pine", 420, .2}, {"pine", 1600, .3}},
    {{"snowman", 960, 0, 1.1}, {"sled", 1160}, {"pine", 740}, {"lamp", 1340}, {"pine", 1480, .3},
     {"pine", 560, .5}, {"pine", 1060, .7}, {"snowman", 420, .5}},
    {{"frozen-pond", 980, 0, 1.35}, {"pine", 1300}, {"sled", 700}, {"pine", 560, .3}, {"pine", 880, .8},
     {"pine", 1100, .8}, {"ice", 1480}, {"pine", 340, .1}},
    {{"pine", 980, 0, 1.12}, {"stump", 1160}, {"logs", 760}, {"pine", 1360, .4}, {"pine", 600, .5},
     {"stump", 1300, .3}, {"pine", 1540, .2}, {"pine", 400, .2}},
    {{"cabin", 820}, {"cabin", 1200, .2}, {"lamp", 1010}, {"snowman", 600}, {"pine", 1440, .3},
     {"pine", 440, .3}, {"pine", 1010, .7}},
    {{"pine", 700}, {"pine", 860, .1}, {"pine", 1020}, {"pine", 1180, .1}, {"pine", 1340}, {"stump", 940},
     {"logs", 1510}, {"pine", 540, .4}, {"stump", 590}},
    {{"long-house", 980}, {"lamp", 720}, {"snowman", 1260}, {"pine", 1420, .3}, {"pine", 600, .4},
     {"sled", 480}, {"pine", 1560, .2}},
    {{"ice", 980, 0, 1.45}, {"ice", 1200}, {"ice", 760}, {"ice", 620, .5}, {"ice", 1360, .5},
     {"frozen-pond", 1480}, {"pine", 460, .4}, {"ice", 1060, .7}},
    {{"observatory", 1020}, {"pine", 740}, {"pine", 1290, .2}, {"lamp", 860}, {"logs", 1440},
     {"pine", 560, .5}, {"pine", 1560, .5}, {"snowman", 480}},
    // the ember marsh
    {{"mill", 1020, .05, .95}, {"iron-fence", 760}, {"lantern-pumpkin", 1220}, {"dry-tree", 560},
     {"iron-fence", 1420}, {"dry-tree", 1580, .4}, {"graves", 380, .3}},
    {{"crooked-house", 1000}, {"iron-fence", 780}, {"lantern-pumpkin", 1150}, {"dry-tree", 1310},
     {"dry-tree", 580, .4}, {"iron-fence", 1500}, {"graves", 440}},
    {{"toadstools", 960, 0, 1.3}, {"toadstools", 1210}, {"cage", 740}, {"toadstools", 600, .4},
     {"toadstools", 1380, .5}, {"dry-tree", 440, .2}, {"dry-tree", 1540}},
    {{"cloud-ladder", 1000}, {"graves", 780}, {"lantern-pumpkin", 1120}, {"dry-tree", 1290},
     {"iron-fence", 560}, {"toadstools", 1500}, {"dry-tree", 380, .4}},
    {{"graves", 920}, {"graves", 1140, .2}, {"cage", 1320}, {"iron-fence", 700}, {"dry-tree", 560},
     {"graves", 800, .6}, {"graves", 1020, .7}, {"dry-tree", 1500, .2}, {"lantern-pumpkin", 1040}},
    {{"cauldron", 980, 0, 1.3}, {"toadstools", 1200}, {"crooked-house", 680, .4}, {"barrels", 1380},
     {"dry-tree", 480}, {"lantern-pumpkin", 820}, {"dry-tree", 1560, .4}},
    {{"lantern-pumpkin", 960, 0, 1.5}, {"lantern-pumpkin", 1130}, {"cage", 760}, {"cage", 1320},
     {"lantern-pumpkin", 840, .5}, {"lantern-pumpkin", 1220, .4}, {"dry-tree", 560},
     {"lantern-pumpkin", 620}, {"dry-tree", 1520, .3}},
    {{"dry-tree", 980, 0, 1.25}, {"bones", 1190}, {"dry-tree", 720, .2}, {"rock", 840}, {"bones", 580},
     {"dry-tree", 1360, .3}, {"brazier", 1460}, {"graves", 420, .4}},
    {{"ember-gate", 1010}, {"brazier", 700}, {"brazier", 1320}, {"iron-fence", 540}, {"iron-fence", 1480},
     {"dry-tree", 380, .3}, {"dry-tree", 1630, .3}},
    // the lotus terraces
    {{"red-gate", 980}, {"blossom-tree", 1270}, {"stone-lantern", 820}, {"blossom-tree", 620, .3},
     {"stone-lantern", 1130}, {"bamboo", 1500, .3}, {"blossom-tree", 360}},
    {{"lotus-pond", 980, 0, 1.35}, {"blossom-tree", 1310}, {"stone-lantern", 700}, {"bamboo", 540},
     {"blossom-tree", 1020, .8}, {"rock", 1500}, {"blossom-tree", 380, .4}},
    {{"bamboo", 900}, {"bamboo", 1110, .1}, {"stone-lantern", 1260}, {"bamboo", 700, .3},
     {"bamboo", 1400, .3}, {"bamboo", 520}, {"bamboo", 1560}, {"bamboo", 1010, .6}, {"rock", 770}},
    {{"monk", 900}, {"crystals", 1130}, {"blossom-tree", 1360}, {"stone-lantern", 720}, {"bamboo", 560, .2},
     {"blossom-tree", 1000, .7}, {"blossom-tree", 380}},
    {{"red-bridge", 980}, {"blossom-tree", 1300}, {"blossom-tree", 640, .2}, {"stone-lantern", 760},
     {"lotus-pond", 1520, .2}, {"bamboo", 460}, {"bamboo", 1000, .8}},
    {{"obelisk", 1000}, {"stone-lantern", 860}, {"stone-lantern", 1140}, {"blossom-tree", 1340},
     {"blossom-tree", 660}, {"rock", 1500}, {"bamboo", 460, .3}},
    {{"stone-lantern", 980, 0, 1.3}, {"stone-lantern", 800, .2}, {"stone-lantern", 1160, .2},
     {"blossom-tree", 640}, {"blossom-tree", 1330}, {"stone-lantern", 880, .7}, {"stone-lantern", 1080, .7},
     {"red-gate", 980, .8}, {"bamboo", 1540, .2}, {"bamboo", 400, .2}},
    {{"nest-cave", 1000}, {"crystals", 1290}, {"bamboo", 720}, {"blossom-tree", 540, .3},
     {"blossom-tree", 1480, .2}, {"rock", 800}},
    {{"pagoda", 1000, 0, .97}, {"red-gate", 680, .2}, {"blossom-tree", 1290}, {"stone-lantern", 830},
     {"stone-lantern", 1160}, {"blossom-tree", 470}, {"bamboo", 1540, .2}},
    // the coconut coast
    {{"parasol", 960, 0, 1.1}, {"shells", 1160}, {"palm", 740}, {"sand-castle", 1330}, {"palm", 540, .3},
     {"boat", 1480, .7}, {"palm", 380}},
    {{"stilt-hut", 980}, {"palm", 1240}, {"shells", 780}, {"palm", 640, .2}, {"barrels", 1380},
     {"boat", 460, .6}, {"palm", 1560, .2}},
    {{"palm", 900}, {"palm", 1080, .2}, {"palm", 1250}, {"palm", 700, .4}, {"rock", 990},
     {"palm", 1440, .4}, {"shells", 1390}, {"palm", 520}, {"shells", 600}},
    {{"pier", 980}, {"boat", 1080, .75}, {"palm", 1290}, {"barrels", 720}, {"palm", 560, .3},
     {"parasol", 1470}, {"palm", 400}},
    {{"boat", 1000}, {"palm", 1300}, {"shells", 780}, {"parasol", 600}, {"boat", 700, .9},
     {"palm", 1500, .3}, {"rock", 1190}, {"palm", 400, .2}},
    {{"lighthouse", 1020, 0, .98}, {"rock", 1200}, {"palm", 760}, {"boat", 1380, .7},
     {"stilt-hut", 560, .4}, {"palm", 1520}},
    {{"volcano", 1040, .12, 1.05}, {"palm", 720}, {"palm", 1370}, {"rock", 860}, {"shells", 1230},
     {"stilt-hut", 520, .4}, {"palm", 1540, .3}},
    {{"sea-fort", 980, .05}, {"cannon", 720}, {"cannon", 1260}, {"palm", 560, .2}, {"palm", 1420},
     {"barrels", 480}, {"boat", 1580, .7}},
    {{"warship", 1010, .05, .98}, {"cannon", 1350}, {"cannon", 660}, {"palm", 500, .2}, {"palm", 1540, .2},
     {"barrels", 1480}},
    // the iron works
    {{"factory", 980}, {"lamp", 740}, {"barrels", 1240}, {"power-pole", 600, .3}, {"power-pole", 1400, .3},
     {"pipes", 1520}, {"tanks", 420, .4}},
    {{"fan", 1000}, {"pipes", 780}, {"fan", 1250, .4}, {"fan", 660, .4}, {"barrels", 1160},
     {"tanks", 1480, .2}, {"lamp", 500}},
    {{"gears", 980, 0, 1.3}, {"pipes", 1240}, {"gears", 740}, {"factory", 1460, .6}, {"barrels", 590},
     {"tanks", 440, .5}},
    {{"power-pole", 860}, {"power-pole", 1160}, {"power-pole", 560}, {"power-pole", 1460},
     {"factory", 1010, .6}, {"gears", 1010}, {"barrels", 1300}, {"tanks", 700, .6}},
    {{"conveyor", 980, 0, 1.1}, {"factory", 1360, .4}, {"tanks", 620, .2}, {"conveyor", 1000, .7},
     {"barrels", 1540}, {"lamp", 460}},
    {{"crane", 980}, {"barrels", 1140}, {"pipes", 740}, {"factory", 540, .6}, {"crane", 1460, .5},
     {"gears", 1320}},
    {{"train", 980, 0, 1.15}, {"lamp", 660}, {"power-pole", 1320}, {"tanks", 1500, .3},
     {"factory", 540, .5}, {"power-pole", 1100, .6}, {"power-pole", 800, .7}},
    {{"tanks", 920}, {"tanks", 1240, .2}, {"pipes", 1080}, {"pipes", 680}, {"factory", 540, .5},
     {"fan", 1460, .3}, {"barrels", 1420}},
    {{"rocket", 1020, 0, .97}, {"crane", 1330, .3}, {"tanks", 740}, {"barrels", 1180}, {"factory", 500, .5},
     {"lamp", 580}, {"pipes", 1500}},
    // a planet far away
    {{"lander", 980}, {"star-plant", 1220}, {"rock", 760}, {"dish", 1420, .2}, {"star-plant", 600, .4},
     {"rock", 1340}, {"star-plant", 420}},
    {{"missiles", 980, 0, 1.1}, {"star-plant", 740}, {"dish", 1240}, {"missiles", 1440, .4}, {"rock", 590},
     {"star-plant", 420, .3}},
    {{"beacon", 1000}, {"rock", 860}, {"star-plant", 1180}, {"dome", 620, .5}, {"rock", 1320, .2},
     {"star-plant", 1480, .2}, {"star-plant", 440}},
    {{"silo", 980}, {"dish", 1240}, {"barrels", 780}, {"lander", 560, .5}, {"star-plant", 1420},
     {"rock", 660}, {"beacon", 1560, .6}},
    {{"star-plant", 880, 0, 1.3}, {"beacon", 1130}, {"star-plant", 680, .3}, {"star-plant", 1310},
     {"star-plant", 1020, .6}, {"star-plant", 1460, .4}, {"rock", 760}, {"star-plant", 500}},
    {{"terraformer", 980}, {"terraformer", 1260, .1}, {"terraformer", 700, .1}, {"dome", 480, .6},
     {"star-plant", 1120}, {"star-plant", 840}, {"rock", 1450}},
    {{"wreck", 900}, {"beacon", 1230}, {"rock", 1110}, {"star-plant", 640}, {"rock", 1360, .2},
     {"star-plant", 1500, .3}, {"wreck", 460, .7}},
    {{"dome", 980, 0, 1.1}, {"dome", 1360, .4}, {"dish", 700}, {"lander", 560, .5}, {"star-plant", 1240},
     {"beacon", 1560, .5}},
    {{"breach", 1010, 0, .97}, {"rock", 760}, {"rock", 1270, .2}, {"missiles", 600, .4},
     {"star-plant", 1400}, {"wreck", 1540, .6}, {"beacon", 420, .4}},
    // behind the portal
    {{"portal", 1000}, {"crystals", 1260}, {"star-plant", 740}, {"rock", 860}, {"crystals", 560, .4},
     {"star-plant", 1440, .3}, {"rock", 1560}},
};
// clang-format on

constexpr int portalArea = 1000;

// The nine places on the maps: three ways through the garden, one for every third world.
const QPointF spots[][9] = {
    {{140, 600},
     {490, 560},
     {850, 610},
     {1040, 410},
     {690, 375},
     {330, 400},
     {130, 210},
     {510, 195},
     {900, 200}},
    {{130, 205},
     {170, 405},
     {130, 600},
     {500, 610},
     {530, 400},
     {490, 200},
     {870, 190},
     {900, 395},
     {1010, 590}},
    {{140, 600},
     {500, 585},
     {870, 610},
     {1050, 405},
     {900, 200},
     {510, 190},
     {140, 205},
     {190, 405},
     {620, 390}},
};

QString Mix(const QString& colour, const QString& other, double part) {
  const QColor a(colour), b(other);
  const auto mixed = [part](int x, int y) { return qRound(x + (y - x) * part); };
  return QColor(mixed(a.red(), b.red()), mixed(a.green(), b.green()), mixed(a.blue(), b.blue())).name();
}

// A world's colours at some distance, each with the tones that its light makes of it.
Palette Colours(const World& world, double far) {
  Palette base = home;
  base.insert(world.colours);
  Palette colours;
  for (auto [name, colour] : base.asKeyValueRange()) {
    const QString seen = Mix(colour, base["haze"], 0.8 * far);
    colours[name] = seen;
    colours[name + "-light"] = Mix(seen, base["light"], 0.38);
    colours[name + "-soft"] = Mix(seen, base["shadow"], 0.09);
    colours[name + "-shade"] = Mix(seen, base["shadow"], 0.26 * (1 - far / 2));
  }
  return colours;
}

QString At(double x, double y, double size = 1, bool mirrored = false) {
  return QString("translate(%1 %2) scale(%3 %4)").arg(x).arg(y).arg(mirrored ? -size : size).arg(size);
}

QString Part(const char* name) {
  return QString("scenery/") + name;
}

void AddBack(Drawing& drawing, const World& world, int place) {
  const Palette near = Colours(world, 0);
  drawing.Add("scenery/sky", near);
  for (const char* sky : world.sky) drawing.Add(Part(sky), near, At((place - 5) * 30, 0));

  const bool mirrored = place % 2 == 0;
  const double nearness = place / 9.0;
  for (qsizetype i = 0; i < world.hills.size(); ++i) {
    const double far = 0.85 - 0.4 * i;
    drawing.Add(Part(world.hills[i]), Colours(world, far), At(mirrored ? strip.width() : 0, 0, 1, mirrored));
    if (i == 0 && place < 9) {
      const double x = mirrored ? strip.width() - world.landmarkFoot.x() : world.landmarkFoot.x();
      drawing.Add(Part(world.landmark), Colours(world, 0.8 - 0.4 * nearness),
                  At(x, world.landmarkFoot.y() + 20 * nearness, 0.36 + 0.32 * nearness));
    }
  }
}

void AddGround(Drawing& drawing, const World& world, QList<Thing> things) {
  drawing.Add(Part(world.ground), Colours(world, 0));
  std::stable_sort(things.begin(), things.end(),
                   [](const Thing& a, const Thing& b) { return a.far > b.far; });
  for (const Thing& thing : things)
    drawing.Add(Part(thing.part), Colours(world, 0.1 + 0.6 * thing.far),
                At(thing.x, 428 - 50 * thing.far, thing.size * (1 - 0.5 * thing.far)));
}

void AddFront(Drawing& drawing, const World& world, int place) {
  for (int i = 0; i < 5; ++i)
    drawing.Add(Part(world.edge[(place + i) % world.edge.size()]), Colours(world, 0),
                At(60 + i * 450 + (place * 67 + i * 131) % 180, 738, 1, (place + i) % 2));
}

// The path's stepping stones from place to place, and beside each place what stands there.
Drawing DrawMap(int number) {
  const World& world = worlds[number - 1];
  const Palette near = Colours(world, 0.1);
  Drawing drawing({1280, 720});
  drawing.Add("scenery/map-land", near);
  for (int place = 1; place < 9; ++place) {
    const QPointF from = AreaSpot(number, place), way = AreaSpot(number, place + 1) - from;
    const int steps = std::hypot(way.x(), way.y()) / 34;
    for (int i = 1; i < steps; ++i) {
      const double t = double(i) / steps, bend = 0.09 * std::sin(t * 2 * M_PI);
      const QPointF at = from + way * t + QPointF(-way.y(), way.x()) * bend;
      drawing.Add("scenery/map-step", near, At(at.x(), at.y()));
    }
  }
  for (int place = 1; place <= 9; ++place) {
    const QPointF spot = AreaSpot(number, place);
    const Thing& thing = places[(number - 1) * 9 + place - 1][0];
    drawing.Add(Part(thing.part), near, At(spot.x() + 112, spot.y() + 34, 0.38 * thing.size));
    drawing.Add("scenery/map-spot", near, At(spot.x(), spot.y()));
  }
  return drawing;
}

// Sunrise over the garden, and on the hill they are coming.
Drawing DrawTitle() {
  World world = worlds[0];
  world.colours = {{"sky-top", "#7fb6c9"}, {"sky-low", "#ffd9a0"}, {"haze", "#f7cf9f"}, {"light", "#fff0b8"},
                   {"shadow", "#5a3f62"},  {"hill", "#9fb565"},    {"dark", "#6d4a4c"}};
  const Palette near = Colours(world, 0);
  Drawing drawing(strip);
  drawing.Add("scenery/sky", near).Add("scenery/sky-sun", near, At(195, -70, 1.63));
  drawing.Add("scenery/sky-clouds", near).Add("scenery/hills-soft", Colours(world, 0.8));
  drawing.Add("scenery/potato-host", Colours(world, 0.25))
      .Add("scenery/hills-garden", Colours(world, 0.4), At(0, 24));
  AddGround(drawing, world,
            {{"house", 470, 0, 1.2},
             {"mill", 1480, 0.1},
             {"apple-tree", 240},
             {"fence", 760},
             {"fence", 976},
             {"fence", 1192},
             {"tree", 1720},
             {"sunflowers", 640}});
  const Thing beds[] = {
      {"cabbages", 620}, {"pumpkins", 1000}, {"cabbages", 1340}, {"scarecrow", 1180}, {"cart", 330}};
  for (const Thing& thing : beds) drawing.Add(Part(thing.part), near, At(thing.x, 560, 1.4));
  AddFront(drawing, world, 1);
  return drawing;
}

}  // namespace

QPointF AreaSpot(int world, int place) {
  return spots[(world - 1) % std::size(spots)][place - 1];
}

QStringList SceneryIds() {
  QStringList ids;
  for (int area = 1; area <= 81; ++area) ids += QString::number(area);
  ids += QString::number(portalArea);
  for (int world = 1; world <= 9; ++world) ids += QString("map-%1").arg(world);
  return ids += "title";
}

Drawing DrawScenery(const QString& id) {
  static const QRegularExpression area("^(\\d+)(-(back|ground|front))?$");
  static const QRegularExpression map("^map-([1-9])$");
  if (id == "title") return DrawTitle();
  if (const auto match = map.match(id); match.hasMatch()) return DrawMap(match.captured(1).toInt());

  Drawing drawing(strip);
  if (const auto match = area.match(id); match.hasMatch()) {
    const int area = match.captured(1).toInt();
    if (area < 1 || (area > 81 && area != portalArea)) return drawing;
    const int row = area == portalArea ? 81 : area - 1;
    const World& world = worlds[row / 9];
    const int place = row % 9 + 1;
    const QString layer = match.captured(3);
    if (layer.isEmpty() || layer == "back") AddBack(drawing, world, place);
    if (layer.isEmpty() || layer == "ground") AddGround(drawing, world, places[row]);
    if (layer.isEmpty() || layer == "front") AddFront(drawing, world, place);
  }
  return drawing;
}
