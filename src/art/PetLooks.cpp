/*
 * Holds one row of looks for each of 143 pets and hands out the whole table for reading. A row has
 * a number from 1 to 4, two words, a list of three to five colours, and a list of extras that may
 * be empty. Both lists are single strings with blanks between the words. Colours are given by
 * name, such as "sand", not as #rrggbb, and extras as a kind and a variant joined by a hyphen,
 * such as "hat-crown". A pet's own number isn't stored: its place in the table is what counts, and
 * the comment behind the row repeats it.
 */
#include "PetLooks.h"

namespace {

// By the pets' numbers, from 1.
// clang-format off
const PetLook looks[] = {
    {1, "pup", "dog", "sand cream bark", ""},  // 1
    {1, "bird", "finch", "clay cream bark", ""},  // 2
    {2, "sit", "fox", "honey cream rust teal", "neck-kerchief"},  // 3
    {1, "bee", "bee", "butter cream soil", ""},  // 4
    {4, "stout", "cow", "bark sand soil teal", "locks-wool load-saddle hat-cowboy"},  // 5
    {3, "owl", "owl", "snow ice sky plum mint", "hat-beanie neck-scarf"},  // 6
    {1, "low", "mouse", "rose cream clay", "coat-bands"},  // 7
    {2, "bird", "hawk", "rust cream soil butter", "neck-kerchief"},  // 8
    {1, "low", "turtle", "olive cream moss", "load-cactus"},  // 9
    {4, "bird", "hawk", "butter cream tomato teal", "crest-plumes tail-streamers hat-sombrero"},  // 10
    {3, "pup", "fox", "slate snow night tomato", "eyes-bold hat-furcap neck-bell"},  // 11
    {2, "moth", "moth", "snow ice sky navy ice", "neck-bow"},  // 12
    {2, "upright", "finch", "navy snow night tomato", "mark-disc neck-scarf wings-none"},  // 13
    {1, "bird", "finch", "clay tomato bark", "mark-disc"},  // 14
    {4, "tall", "deer", "ice snow sky plum ice", "coat-dots neck-jewel"},  // 15
    {2, "ghost", "sprite", "snow ice sky teal", "neck-scarf eyes-happy"},  // 16
    {4, "stout", "elephant", "cocoa sand soil sky ice", "locks-wool ridge-crystals neck-jewel"},  // 17
    {2, "owl", "bat", "plum lilac night carrot", "neck-bow"},  // 18
    {2, "sit", "rabbit", "snow ice sky leaf", "neck-scarf"},  // 19
    {1, "bee", "bee", "slate sand night", "tail-lamp"},  // 20
    {1, "squat", "frog", "olive butter moss", "coat-spots"},  // 21
    {3, "ghost", "sprite", "mint snow teal plum mint", "crest-flame eyes-glow snout-fangs"},  // 22
    {3, "low", "lizard", "night carrot butter", "ridge-flames coat-spots hat-candle"},  // 23
    {2, "bird", "finch", "night slate plum carrot", "snout-needle eyes-sleepy neck-beads"},  // 24
    {3, "sit", "cat", "night slate plum plum lime", "eyes-glow hat-witch"},  // 25
    {2, "darter", "bee", "tomato butter night butter", "eyes-big neck-kerchief"},  // 26
    {3, "stout", "pig", "slate ash tomato", "snout-boar eyes-bold ridge-quills hat-skullhat"},  // 27
    {2, "fish", "fish", "snow cream carrot rose", "snout-barbels coat-spots locks-flower"},  // 28
    {4, "pup", "fox", "snow cream tomato tomato", "tail-three eyes-lashes mark-stripes neck-jewel"},  // 29
    {1, "moth", "butterfly", "plum snow rose", ""},  // 30
    {1, "sit", "squirrel", "rust cream carrot", ""},  // 31
    {4, "owl", "owl", "honey cream leaf leaf lime", "wings-leaf crest-antlers eyes-sleepy neck-jewel"},  // 32
    {1, "woolly", "sheep", "sand snow soil", ""},  // 33
    {2, "bug", "bee", "night night tomato leaf", "coat-dots wings-clear neck-bow"},  // 34
    {1, "sit", "bear", "honey cream bark", ""},  // 35
    {3, "bee", "bee", "carrot cream cocoa", "eyes-lashes hat-crown"},  // 36
    {2, "snail", "snail", "cream snow bark leaf", "load-morel neck-bow"},  // 37
    {3, "jelly", "jelly", "tomato cream sand", "mark-seeds hat-sprout"},  // 38
    {3, "sit", "mouse", "tomato butter leaf snow", "head-drop mark-seeds locks-calyx neck-bow"},  // 39
    {3, "bird", "finch", "rose cream tomato", "snout-needle tail-streamers hat-lotus"},  // 40
    {1, "darter", "bee", "cocoa cream sand", "snout-needle eyes-sleepy"},  // 41
    {3, "low", "dragon", "cocoa cream sand tomato", "ridge-plates hat-bowler wings-none"},  // 42
    {2, "bird", "finch", "cream snow honey sky", "crest-comb neck-bow"},  // 43
    {4, "low", "turtle", "leaf cream honey", "load-pancakes eyes-happy hat-crown"},  // 44
    {1, "owl", "bat", "butter cream carrot", "ears-mouse snout-teeth"},  // 45
    {3, "pup", "mouse", "ash cream slate butter", "load-cheese hat-miner"},  // 46
    {1, "owl", "finch", "mint snow rose", "head-puff eyes-happy"},  // 47
    {3, "seal", "cat", "ice cream rose navy", "load-swirl head-round ears-none snout-tusks hat-captain"},  // 48
    {2, "drake", "dragon", "tomato butter leaf butter", "locks-calyx neck-kerchief"},  // 49
    {4, "biped", "dragon", "carrot butter tomato", "ridge-flames tail-flame eyes-bold hat-horns wings-none"},  // 50
    {1, "stout", "bear", "snow cream night", "mark-patches eyes-big"},  // 51
    {3, "bird", "finch", "snow ice night tomato", "snout-needle eyes-sleepy hat-conical"},  // 52
    {2, "sit", "cat", "rust cream soil leaf", "mark-muzzle tail-ringed neck-beads"},  // 53
    {3, "cloud", "bear", "honey cream bark tomato", "mark-disc snout-smile eyes-happy hat-topknot"},  // 54
    {2, "low", "turtle", "teal cream moss tomato", "load-pagoda neck-beads"},  // 55
    {3, "serpent", "dragon", "tomato cream butter snow", "crest-antlers tail-none wings-none neck-jewel"},  // 56
    {1, "crab", "frog", "tomato cream carrot", ""},  // 57
    {2, "bird", "finch", "snow ice slate navy", "snout-bill neck-kerchief"},  // 58
    {3, "octopus", "sprite", "lilac rose plum", "snout-pout eyes-bold hat-tricorn"},  // 59
    {4, "bird", "hawk", "tomato snow sky", "eyes-big mark-disc tail-streamers hat-tricorn"},  // 60
    {1, "fish", "fish", "leaf rose moss", "coat-stripes"},  // 61
    {3, "low", "turtle", "rose cream leaf", "eyes-sleepy hat-straw"},  // 62
    {1, "coil", "lizard", "honey cream snow", "tail-none snout-fangs mark-seeds"},  // 63
    {4, "bug", "bee", "butter snow navy teal", "wings-crystal eyes-bold crest-frill neck-jewel"},  // 64
    {2, "moth", "butterfly", "leaf snow butter snow", "locks-flower eyes-happy"},  // 65
    {4, "snail", "snail", "lilac snow sky rose", "load-teacup eyes-lashes neck-jewel"},  // 66
    {2, "pup", "cat", "night snow snow rose", "mark-blaze tail-squirrel neck-bow"},  // 67
    {3, "bird", "hawk", "night slate plum navy rose", "eyes-glow hat-wizard"},  // 68
    {1, "woolly", "sheep", "cream rose plum", "wings-clear"},  // 69
    {4, "tall", "horse", "snow rose lilac sky rose", "locks-horn tail-squirrel neck-jewel"},  // 70
    {2, "sit", "mouse", "berry snow leaf snow", "ears-none crest-leaves eyes-sleepy neck-kerchief"},  // 71
    {4, "moth", "sprite", "snow rose berry berry rose", "head-drop crest-leaves wings-crystal eyes-lashes neck-jewel"},  // 72
    {2, "ghost", "sprite", "carrot butter soil plum", "snout-grin locks-calyx neck-bow"},  // 73
    {3, "snail", "snail", "lilac cream plum night", "load-pumpkin eyes-glow hat-witch"},  // 74
    {2, "darter", "frog", "moss lime lime butter", "wings-leaf mark-seeds neck-bow"},  // 75
    {4, "blob", "sprite", "lime snow moss", "eyes-one snout-fangs hat-crown"},  // 76
    {1, "snail", "snail", "peach cream rose", ""},  // 77
    {3, "ball", "fish", "butter cream carrot", "head-prickly eyes-big hat-captain"},  // 78
    {2, "seal", "cat", "ash snow slate tomato", "coat-spots neck-kerchief head-round ears-none"},  // 79
    {4, "whale", "sprite", "navy ice sky snow ice", "crest-spout eyes-happy wings-fin coat-stars"},  // 80
    {2, "sit", "bear", "cocoa peach bark rose", "mark-disc snout-grin tail-cat locks-flower"},  // 81
    {4, "sit", "dog", "cream snow honey rose", "hat-jester neck-jewel eyes-happy"},  // 82
    {2, "bird", "finch", "butter cream lime leaf", "head-drop crest-leaves neck-bow"},  // 83
    {3, "tall", "sheep", "cream snow butter leaf", "locks-curled eyes-bold hat-feather"},  // 84
    {2, "bee", "bee", "sky ice navy snow", "eyes-happy neck-beads"},  // 85
    {4, "tall", "deer", "navy ice night berry lilac", "crest-antlers eyes-bold load-saddle neck-jewel"},  // 86
    {1, "ball", "finch", "cream snow butter", "head-puff wings-feather"},  // 87
    {4, "stout", "cow", "snow cream honey tomato", "coat-spots mark-patches eyes-big hat-straw neck-bell"},  // 88
    {2, "low", "lizard", "rose cream berry teal", "ears-gills snout-grin neck-beads"},  // 89
    {3, "fish", "fish", "teal mint navy navy mint", "crest-lure snout-fangs eyes-glow"},  // 90
    {2, "drake", "dragon", "honey snow cocoa tomato", "coat-dots neck-bow"},  // 91
    {4, "biped", "bear", "clay snow cocoa tomato", "coat-dots eyes-bold hat-helm neck-jewel"},  // 92
    {3, "bird", "finch", "navy sky teal butter", "tail-wheel crest-plumes eyes-lashes neck-beads"},  // 93
    {4, "pup", "cat", "butter cream carrot berry", "crest-mane ears-none eyes-bold load-saddle neck-jewel"},  // 94
    {3, "ball", "robot", "teal cream slate tomato mint", "crest-rotor neck-bow"},  // 95
    {2, "pup", "mouse", "ash cream slate teal", "tail-key neck-bow"},  // 96
    {4, "owl", "owl", "honey cream cocoa", "wings-metal eyes-glow hat-gear"},  // 97
    {3, "treads", "robot", "carrot cream slate butter mint", "hat-hardhat"},  // 98
    {3, "cloud", "sprite", "slate ash night", "eyes-sleepy snout-pout hat-chimney"},  // 99
    {4, "stout", "pig", "ash cream rust", "ridge-chimney eyes-glow coat-bands hat-goggles"},  // 100
    {2, "bee", "robot", "butter cream slate", "ears-antennae wings-metal eyes-one"},  // 101
    {3, "pup", "dog", "sky cream navy tomato", "head-box tail-key hat-welder neck-bell"},  // 102
    {4, "drake", "dragon", "slate butter carrot tomato mint", "wings-metal eyes-visor tail-flame hat-bulb"},  // 103
    {4, "pup", "hawk", "honey snow snow navy", "wings-feather tail-cat crest-plumes neck-jewel"},  // 104
    {4, "stout", "pig", "rose butter sky teal", "wings-butterfly eyes-happy hat-candle"},  // 105
    {1, "blob", "sprite", "lilac snow plum plum mint", "ears-antennae"},  // 106
    {2, "ball", "bat", "berry rose night", "eyes-one snout-smile"},  // 107
    {3, "ball", "fish", "plum lilac night night rose", "head-wide wings-ray tail-spade snout-smile eyes-glow"},  // 108
    {4, "pup", "fox", "night lilac plum mint mint", "ridge-crystals eyes-glow neck-jewel"},  // 109
    {3, "sit", "rabbit", "plum lilac night mint mint", "eyes-glow coat-stars hat-dome"},  // 110
    {2, "moth", "moth", "night mint berry mint mint", "eyes-visor neck-beads"},  // 111
    {3, "jelly", "jelly", "night mint lilac plum lilac", "eyes-glow hat-crown"},  // 112
    {4, "coil", "dragon", "teal lilac plum rose rose", "crest-frill tail-none eyes-glow neck-jewel wings-none"},  // 113
    {3, "crab", "sprite", "plum lilac mint mint mint", "eyes-one snout-fangs crest-crystals"},  // 114
    {2, "darter", "sprite", "lilac snow plum plum ice", "head-drop wings-flame eyes-glow"},  // 115
    {3, "ghost", "cat", "lilac snow plum plum", "tail-none eyes-sleepy hat-wizard"},  // 116
    {1, "bug", "bee", "berry mint night", "eyes-one coat-dots wings-none"},  // 117
    {4, "upright", "finch", "night plum berry mint rose", "crest-comb tail-flame eyes-glow neck-jewel wings-none"},  // 118
    {2, "stout", "mouse", "slate ash night butter rose", "ridge-crystals neck-kerchief"},  // 119
    {4, "drake", "dragon", "rose snow lilac sky ice", "wings-crystal crest-crystals neck-jewel"},  // 120
    {1, "squat", "frog", "mint snow teal", "crest-leaves snout-grin"},  // 121
    {3, "bird", "finch", "teal snow mint", "snout-toucan hat-flowerpot"},  // 122
    {2, "sit", "squirrel", "cocoa cream soil tomato", "tail-paddle ears-round neck-kerchief"},  // 123
    {3, "darter", "bee", "soil cream cream", "wings-metal eyes-bold hat-goggles"},  // 124
    {2, "pup", "cat", "lilac snow night butter", "mark-mask eyes-big tail-ringed neck-bow"},  // 125
    {4, "moth", "moth", "night lilac plum rose", "wings-butterfly eyes-lashes neck-jewel"},  // 126
    {1, "pup", "pig", "peach cream cocoa", "coat-spots"},  // 127
    {3, "serpent", "dragon", "soil honey butter", "tail-none wings-none eyes-sleepy hat-crown"},  // 128
    {3, "tall", "sheep", "peach snow bark teal", "ears-long load-saddle hat-beanie"},  // 129
    {4, "ball", "sprite", "butter snow lime", "head-star wings-feather eyes-happy snout-grin"},  // 130
    {2, "biped", "rabbit", "lime snow moss plum rose", "ears-antennae eyes-big neck-beads"},  // 131
    {1, "saucer", "sprite", "mint snow slate", "ears-antennae"},  // 132
    {3, "treads", "dog", "snow ice sky carrot ice", "hat-dish"},  // 133
    {4, "whale", "sprite", "plum rose berry snow lilac", "coat-stars wings-crystal eyes-lashes locks-horn"},  // 134
    {2, "low", "lizard", "ash ice plum lime", "eyes-bulging tail-sting coat-spots neck-beads"},  // 135
    {3, "cloud", "cat", "sky snow navy", "tail-flame eyes-big hat-foil"},  // 136
    {4, "stout", "bear", "navy sky night butter", "coat-stars eyes-glow hat-dome neck-jewel"},  // 137
    {2, "jelly", "jelly", "sky snow lilac", "eyes-big ears-antennae"},  // 138
    {3, "octopus", "sprite", "lime butter plum", "eyes-one snout-grin hat-saucer"},  // 139
    {4, "bird", "hawk", "plum rose berry mint", "wings-flame crest-flame tail-streamers eyes-glow neck-jewel"},  // 140
    {3, "saucer", "bat", "night lilac berry mint mint", "wings-none eyes-glow hat-brain"},  // 141
    {2, "octopus", "sprite", "teal mint night rose rose", "head-drop eyes-glow neck-beads"},  // 142
    {4, "biped", "cow", "night plum berry butter rose", "locks-curled eyes-glow ridge-crystals snout-fangs neck-jewel"},  // 143
};
// clang-format on

}  // namespace

// The rows count from 0 but the pets from 1, so pet 5 is at index 4 and the last one, 143, at 142;
// a caller has to take 1 off and keep 0 out. A span checks no index by itself. It takes its length
// from the array, so a row added at the end is counted without a change here, while one put in or
// taken out further up would give all later pets another's look. Nothing is copied: the span
// points at the table, which lasts as long as the program, so it may be kept.
std::span<const PetLook> PetLooks() {
  return looks;
}
