/*
 * Holds the whole talent tree as one compile-time table and answers where a node lies, when it
 * opens and what the bought levels add up to. A row's position in the table decides the node's
 * class and its place on screen, so the order of the rows is data too. At startup the table is
 * sorted into lists by ID, by stat and by class, and the sums walk those lists instead of all the
 * nodes. No player state is kept here: levels are read from the PlayerData that is passed in. A
 * stat's total starts with Levels, becomes an amount in TalentSteps.h and is then scaled by
 * Strengthened.
 */
#include "TalentTree.h"

#include <QTransform>
#include <algorithm>
#include <set>

namespace Talents {
namespace {

// The shape of a section, growing upwards: its middle, and its right side, which the left one mirrors.
constexpr QPointF middle[] = {{0, 5.6},    {0, 6.6},      {0, 7.6},    {0, 8.9},   {0, 10},     {-0.9, 10.9},
                              {-1.15, 12}, {-1.1, 13.35}, {0.9, 10.9}, {1.15, 12}, {0.8, 13.2}, {6.93, 12},
                              {0, 16.4},   {0, 22.4},     {0, 21.05},  {0, 19.95}, {0, 18.5}};
// These thirty points serve twice in each section. The first, {1.15, 4}, is used as it stands on
// the right and as {-1.15, 4} on the left, so both halves of a section must list their rows in
// this same order.
constexpr QPointF side[] = {{1.15, 4},    {0.85, 5},   {2, 5.5},    {2.1, 7.2},   {1, 8.2},
                            {3.15, 7.9},  {2.4, 8.85}, {2.1, 9.9},  {2.4, 11.2},  {4.2, 8.5},
                            {4.8, 9.5},   {5.5, 10.8}, {3.8, 10},   {3.65, 11.5}, {3.35, 12.8},
                            {2.9, 14.35}, {4.95, 12},  {5.1, 13.1}, {5.2, 14.2},  {6.1, 14.85},
                            {7.35, 14.4}, {1.1, 16.9}, {2.1, 17.6}, {2.7, 18.65}, {2.7, 19.85},
                            {2.2, 20.9},  {1.3, 21.7}, {3.4, 17.1}, {3.5, 21.4},  {2.25, 22.95}};
// 17 points in the middle and twice 30 at the sides make 77 rows for a class. A point added to the
// middle needs one more row in each class, a point added to the side needs two, all at the
// matching position; otherwise the later rows slide into wrong places and, past a section's end,
// into the wrong class.
constexpr int sectionSize = std::size(middle) + 2 * std::size(side);
// By class, in degrees clockwise.
constexpr int directions[classCount] = {0, 300, 60, 120, 240, 180};

// A section's rows stand in the order of its shape: the middle, the left side, the right side.
constexpr Node rows[] = {
    // Ruzoza
    {Small, 5, {LCK}, {S(3), S(4), S(6)}},
    {Small, 6, {FightingEfficiency}, {S(5), S(9)}},
    {Small, 9, {DeathPerk}, {S(6), S(12), S(13)}},
    {Small, 14, {LCK}, {S(12), S(13), S(21)}},
    {Small, 21, {DeathPerk}, {S(14), S(24)}},
    {Small, 22, {ConfectionExp}, {S(21)}},
    {Small, 23, {Potato}, {S(22)}},
    {Big, 3, {CritDmg}, {S(23)}},
    {Small, 24, {WormChance}, {S(21), S(25)}},
    {Small, 25, {Exp}, {S(24), S(26)}},
    {Small, 26, {FightingEfficiency}, {S(25)}},
    {Giant, 3, {ClassAttribute}, {S(36), B(7), S(145), B(32)}},
    {SmallT2, 43, {LCK, DeathPerk}, {S(26), S(44), S(50)}},
    {BigT2, 14, {Residue}, {S(49), S(55), S(56)}},
    {SmallT2, 56, {STR, CON}, {S(57), B(14)}},
    {SmallT2, 57, {Potato, Exp}, {S(56), G(6)}},
    {GiantT2, 6, {AllStatsBonuses}, {S(57)}},
    {Small, 2, {CON}, {Start, S(3), S(7)}},
    {Small, 3, {DEX}, {S(2), S(5)}},
    {Small, 7, {Potato}, {S(2), S(10)}},
    {Small, 10, {STR}, {S(7), S(12), S(15)}},
    {Small, 12, {AGI}, {S(9), S(10), S(14)}},
    {Small, 15, {WormChance}, {S(10), S(27), S(29)}},
    {Small, 16, {Exp}, {S(15)}},
    {Small, 17, {FightingEfficiency}, {S(16)}},
    {Big, 1, {WormPlus}, {S(17)}},
    {Small, 27, {CON}, {S(15), S(28)}},
    {Small, 28, {DEX}, {S(27), B(4)}},
    {Big, 4, {Skill}, {S(28), G(9)}},
    {Small, 29, {LCK}, {S(15), S(31)}},
    {Small, 30, {AGI}, {S(29)}},
    {Big, 6, {DropBonusesChance}, {S(30)}},
    {Giant, 1, {ReincarnationBonus}, {B(6)}},
    {Small, 31, {STR}, {S(29), G(9)}},
    {Small, 37, {DeathPerk}, {S(31)}},
    {Small, 38, {Potato}, {S(37)}},
    {Small, 39, {ConfectionExp}, {S(38)}},
    {Big, 5, {LarvaPlus}, {S(39)}},
    {SmallT2, 44, {STR, Potato}, {S(43), S(45)}},
    {SmallT2, 45, {AGI, WormLarva}, {S(44), S(46)}},
    {SmallT2, 46, {STR, AGI}, {S(45), S(47)}},
    {SmallT2, 47, {CON, DEX}, {S(46), S(48)}},
    {SmallT2, 48, {Potato, WormLarva}, {S(47), S(49)}},
    {SmallT2, 49, {Exp, ConfectionExp}, {S(48), B(14)}},
    {BigT2, 10, {MilkBonus}, {S(45)}},
    {BigT2, 11, {PetLevelExp}, {S(48)}},
    {GiantT2, 4, {AllStats}, {S(49)}},
    {Small, 1, {STR}, {Start, S(4), S(8)}},
    {Small, 4, {AGI}, {S(1), S(5)}},
    {Small, 8, {Exp}, {S(1), S(11)}},
    {Small, 11, {CON}, {S(8), S(13), S(18)}},
    {Small, 13, {DEX}, {S(9), S(11), S(14)}},
    {Small, 18, {ConfectionExp}, {S(11), S(32), S(34)}},
    {Small, 19, {Potato}, {S(18)}},
    {Small, 20, {DeathPerk}, {S(19)}},
    {Big, 2, {LarvaPlus}, {S(20)}},
    {Small, 32, {STR}, {S(18), S(33)}},
    {Small, 33, {AGI}, {S(32), B(7)}},
    {Big, 7, {Skill}, {S(33), G(3)}},
    {Small, 34, {LCK}, {S(18), S(36)}},
    {Small, 35, {DEX}, {S(34)}},
    {Big, 9, {DropBonusesChance}, {S(35)}},
    {Giant, 2, {ReincarnationBonus}, {B(9)}},
    {Small, 36, {CON}, {S(34), G(3)}},
    {Small, 40, {FightingEfficiency}, {S(36)}},
    {Small, 41, {Exp}, {S(40)}},
    {Small, 42, {WormChance}, {S(41)}},
    {Big, 8, {WormPlus}, {S(42)}},
    {SmallT2, 50, {CON, Exp}, {S(43), S(51)}},
    {SmallT2, 51, {DEX, ConfectionExp}, {S(50), S(52)}},
    {SmallT2, 52, {DEX, LCK}, {S(51), S(53)}},
    {SmallT2, 53, {AGI, LCK}, {S(52), S(54)}},
    {SmallT2, 54, {ConfectionExp, DeathPerk}, {S(53), S(55)}},
    {SmallT2, 55, {WormLarva, DeathPerk}, {S(54), B(14)}},
    {BigT2, 12, {MilkBonus}, {S(51)}},
    {BigT2, 13, {PetLevelExp}, {S(54)}},
    {GiantT2, 5, {AllBonuses}, {S(55)}},

    // Smasher
    {Small, 60, {LCK}, {S(59), S(61), S(63)}},
    {Small, 63, {Exp}, {S(60), S(66)}},
    {Small, 66, {Potato}, {S(63), S(69), S(70)}},
    {Small, 71, {LCK}, {S(69), S(70), S(78)}},
    {Small, 78, {Exp}, {S(71), S(81)}},
    {Small, 79, {WormChance}, {S(78)}},
    {Small, 80, {FightingEfficiency}, {S(79)}},
    {Big, 17, {CritDmg}, {S(80)}},
    {Small, 81, {ConfectionExp}, {S(78), S(82)}},
    {Small, 82, {DeathPerk}, {S(81), S(83)}},
    {Small, 83, {Potato}, {S(82)}},
    {Giant, 9, {ClassAttribute}, {S(93), B(21), S(31), B(4)}},
    {SmallT2, 100, {STR, Potato}, {S(83), S(101), S(107)}},
    {BigT2, 28, {Residue}, {S(106), S(112), S(113)}},
    {SmallT2, 113, {STR, Potato}, {S(114), B(28)}},
    {SmallT2, 114, {STR, Potato}, {S(113), G(12)}},
    {GiantT2, 12, {STR, Potato}, {S(114)}},
    {Small, 58, {DEX}, {Start, S(59), S(64)}},
    {Small, 59, {AGI}, {S(58), S(60)}},
    {Small, 64, {DeathPerk}, {S(58), S(67)}},
    {Small, 67, {STR}, {S(64), S(69), S(72)}},
    {Small, 69, {CON}, {S(66), S(67), S(71)}},
    {Small, 72, {ConfectionExp}, {S(67), S(84), S(86)}},
    {Small, 73, {DeathPerk}, {S(72)}},
    {Small, 74, {Potato}, {S(73)}},
    {Big, 15, {LarvaPlus}, {S(74)}},
    {Small, 84, {DEX}, {S(72), S(85)}},
    {Small, 85, {AGI}, {S(84), B(18)}},
    {Big, 18, {Skill}, {S(85), G(27)}},
    {Small, 86, {LCK}, {S(72), S(88)}},
    {Small, 87, {CON}, {S(86)}},
    {Big, 20, {DropBonusesChance}, {S(87)}},
    {Giant, 7, {ReincarnationBonus}, {B(20)}},
    {Small, 88, {STR}, {S(86), G(27)}},
    {Small, 94, {Exp}, {S(88)}},
    {Small, 95, {FightingEfficiency}, {S(94)}},
    {Small, 96, {WormChance}, {S(95)}},
    {Big, 19, {WormPlus}, {S(96)}},
    {SmallT2, 101, {STR}, {S(100), S(102)}},
    {SmallT2, 102, {STR}, {S(101), S(103)}},
    {SmallT2, 103, {STR}, {S(102), S(104)}},
    {SmallT2, 104, {STR, Potato}, {S(103), S(105)}},
    {SmallT2, 105, {STR}, {S(104), S(106)}},
    {SmallT2, 106, {STR}, {S(105), B(28)}},
    {BigT2, 24, {BrewExp}, {S(102)}},
    {BigT2, 25, {PetLevelExp}, {S(105)}},
    {GiantT2, 10, {STR}, {S(106)}},
    {Small, 62, {STR}, {Start, S(61), S(65)}},
    {Small, 61, {CON}, {S(60), S(62)}},
    {Small, 65, {FightingEfficiency}, {S(62), S(68)}},
    {Small, 68, {DEX}, {S(65), S(70), S(75)}},
    {Small, 70, {AGI}, {S(66), S(68), S(71)}},
    {Small, 75, {WormChance}, {S(68), S(89), S(91)}},
    {Small, 76, {FightingEfficiency}, {S(75)}},
    {Small, 77, {Exp}, {S(76)}},
    {Big, 16, {WormPlus}, {S(77)}},
    {Small, 89, {STR}, {S(75), S(90)}},
    {Small, 90, {CON}, {S(89), B(21)}},
    {Big, 21, {Skill}, {S(90), G(9)}},
    {Small, 91, {LCK}, {S(75), S(93)}},
    {Small, 92, {AGI}, {S(91)}},
    {Big, 23, {DropBonusesChance}, {S(92)}},
    {Giant, 8, {ReincarnationBonus}, {B(23)}},
    {Small, 93, {DEX}, {S(91), G(9)}},
    {Small, 97, {Potato}, {S(93)}},
    {Small, 98, {DeathPerk}, {S(97)}},
    {Small, 99, {ConfectionExp}, {S(98)}},
    {Big, 22, {LarvaPlus}, {S(99)}},
    {SmallT2, 107, {Potato}, {S(100), S(108)}},
    {SmallT2, 108, {Potato}, {S(107), S(109)}},
    {SmallT2, 109, {Potato}, {S(108), S(110)}},
    {SmallT2, 110, {STR, Potato}, {S(109), S(111)}},
    {SmallT2, 111, {Potato}, {S(110), S(112)}},
    {SmallT2, 112, {Potato}, {S(111), B(28)}},
    {BigT2, 26, {BrewExp}, {S(108)}},
    {BigT2, 27, {PetLevelExp}, {S(111)}},
    {GiantT2, 11, {Potato}, {S(112)}},

    // Hoer
    {Small, 117, {LCK}, {S(116), S(118), S(121)}},
    {Small, 121, {Potato}, {S(117), S(123)}},
    {Small, 123, {Exp}, {S(121), S(125), S(127)}},
    {Small, 126, {LCK}, {S(125), S(127), S(135)}},
    {Small, 135, {Potato}, {S(126), S(138)}},
    {Small, 136, {DeathPerk}, {S(135)}},
    {Small, 137, {ConfectionExp}, {S(136)}},
    {Big, 31, {CritDmg}, {S(137)}},
    {Small, 138, {FightingEfficiency}, {S(135), S(139)}},
    {Small, 139, {WormChance}, {S(138), S(140)}},
    {Small, 140, {Exp}, {S(139)}},
    {Giant, 15, {ClassAttribute}, {S(150), B(35), S(202), B(46)}},
    {SmallT2, 157, {CON, Exp}, {S(140), S(158), S(164)}},
    {BigT2, 42, {Residue}, {S(163), S(169), S(170)}},
    {SmallT2, 170, {CON, Exp}, {B(42), S(171)}},
    {SmallT2, 171, {CON, Exp}, {S(170), G(18)}},
    {GiantT2, 18, {CON, Exp}, {S(171)}},
    {Small, 119, {AGI}, {Start, S(118), S(122)}},
    {Small, 118, {DEX}, {S(117), S(119)}},
    {Small, 122, {DeathPerk}, {S(119), S(128)}},
    {Small, 128, {CON}, {S(122), S(127), S(132)}},
    {Small, 127, {STR}, {S(123), S(126), S(128)}},
    {Small, 132, {FightingEfficiency}, {S(128), S(141), S(143)}},
    {Small, 133, {WormChance}, {S(132)}},
    {Small, 134, {Exp}, {S(133)}},
    {Big, 30, {LarvaPlus}, {S(134)}},
    {Small, 141, {AGI}, {S(132), S(142)}},
    {Small, 142, {DEX}, {S(141), B(32)}},
    {Big, 32, {Skill}, {S(142), G(3)}},
    {Small, 143, {LCK}, {S(132), S(145)}},
    {Small, 144, {STR}, {S(143)}},
    {Big, 34, {DropBonusesChance}, {S(144)}},
    {Giant, 13, {ReincarnationBonus}, {B(34)}},
    {Small, 145, {CON}, {S(143), G(3)}},
    {Small, 151, {Potato}, {S(145)}},
    {Small, 152, {ConfectionExp}, {S(151)}},
    {Small, 153, {DeathPerk}, {S(152)}},
    {Big, 33, {WormPlus}, {S(153)}},
    {SmallT2, 158, {CON}, {S(157), S(159)}},
    {SmallT2, 159, {CON}, {S(158), S(160)}},
    {SmallT2, 160, {CON}, {S(159), S(161)}},
    {SmallT2, 161, {CON, Exp}, {S(160), S(162)}},
    {SmallT2, 162, {CON}, {S(161), S(163)}},
    {SmallT2, 163, {CON}, {S(162), B(42)}},
    {BigT2, 38, {BrewExp}, {S(159)}},
    {BigT2, 39, {PetLevelExp}, {S(162)}},
    {GiantT2, 16, {CON}, {S(163)}},
    {Small, 115, {CON}, {Start, S(116), S(120)}},
    {Small, 116, {STR}, {S(115), S(117)}},
    {Small, 120, {FightingEfficiency}, {S(115), S(124)}},
    {Small, 124, {AGI}, {S(120), S(125), S(129)}},
    {Small, 125, {DEX}, {S(123), S(124), S(126)}},
    {Small, 129, {DeathPerk}, {S(124), S(146), S(148)}},
    {Small, 130, {ConfectionExp}, {S(129)}},
    {Small, 131, {Potato}, {S(130)}},
    {Big, 29, {WormPlus}, {S(131)}},
    {Small, 146, {CON}, {S(129), S(147)}},
    {Small, 147, {STR}, {S(146), B(35)}},
    {Big, 35, {Skill}, {S(147), G(15)}},
    {Small, 148, {LCK}, {S(129), S(150)}},
    {Small, 149, {DEX}, {S(148)}},
    {Big, 37, {DropBonusesChance}, {S(149)}},
    {Giant, 14, {ReincarnationBonus}, {B(37)}},
    {Small, 150, {AGI}, {S(148), G(15)}},
    {Small, 154, {Exp}, {S(150)}},
    {Small, 155, {WormChance}, {S(154)}},
    {Small, 156, {FightingEfficiency}, {S(155)}},
    {Big, 36, {LarvaPlus}, {S(156)}},
    {SmallT2, 164, {Exp}, {S(157), S(165)}},
    {SmallT2, 165, {Exp}, {S(164), S(166)}},
    {SmallT2, 166, {Exp}, {S(165), S(167)}},
    {SmallT2, 167, {CON, Exp}, {S(166), S(168)}},
    {SmallT2, 168, {Exp}, {S(167), S(169)}},
    {SmallT2, 169, {Exp}, {S(168), B(42)}},
    {BigT2, 40, {BrewExp}, {S(165)}},
    {BigT2, 41, {PetLevelExp}, {S(168)}},
    {GiantT2, 17, {Exp}, {S(169)}},

    // Harvester
    {Small, 174, {LCK}, {S(173), S(175), S(178)}},
    {Small, 178, {DeathPerk}, {S(174), S(180)}},
    {Small, 180, {Potato}, {S(178), S(182), S(184)}},
    {Small, 183, {LCK}, {S(182), S(184), S(192)}},
    {Small, 192, {Potato}, {S(183), S(195)}},
    {Small, 193, {ConfectionExp}, {S(192)}},
    {Small, 194, {FightingEfficiency}, {S(193)}},
    {Big, 45, {CritDmg}, {S(194)}},
    {Small, 195, {WormChance}, {S(192), S(196)}},
    {Small, 196, {DeathPerk}, {S(195), S(197)}},
    {Small, 197, {Exp}, {S(196)}},
    {Giant, 21, {ClassAttribute}, {S(207), B(49), S(316), B(74)}},
    {SmallT2, 214, {DEX, ConfectionExp}, {S(197), S(215), S(221)}},
    {BigT2, 56, {Residue}, {S(220), S(226), S(227)}},
    {SmallT2, 227, {DEX, ConfectionExp}, {S(228), B(56)}},
    {SmallT2, 228, {DEX, ConfectionExp}, {S(227), G(24)}},
    {GiantT2, 24, {DEX, ConfectionExp}, {S(228)}},
    {Small, 176, {STR}, {Start, S(175), S(179)}},
    {Small, 175, {AGI}, {S(174), S(176)}},
    {Small, 179, {Exp}, {S(176), S(185)}},
    {Small, 185, {DEX}, {S(179), S(184), S(189)}},
    {Small, 184, {CON}, {S(180), S(183), S(185)}},
    {Small, 189, {WormChance}, {S(185), S(198), S(200)}},
    {Small, 190, {DeathPerk}, {S(189)}},
    {Small, 191, {Exp}, {S(190)}},
    {Big, 44, {WormPlus}, {S(191)}},
    {Small, 198, {STR}, {S(189), S(199)}},
    {Small, 199, {AGI}, {S(198), B(46)}},
    {Big, 46, {Skill}, {S(199), G(15)}},
    {Small, 200, {LCK}, {S(189), S(202)}},
    {Small, 201, {CON}, {S(200)}},
    {Big, 48, {DropBonusesChance}, {S(201)}},
    {Giant, 19, {ReincarnationBonus}, {B(48)}},
    {Small, 202, {DEX}, {S(200), G(15)}},
    {Small, 208, {Potato}, {S(202)}},
    {Small, 209, {FightingEfficiency}, {S(208)}},
    {Small, 210, {ConfectionExp}, {S(209)}},
    {Big, 47, {LarvaPlus}, {S(210)}},
    {SmallT2, 215, {DEX}, {S(214), S(216)}},
    {SmallT2, 216, {DEX}, {S(215), S(217)}},
    {SmallT2, 217, {DEX}, {S(216), S(218)}},
    {SmallT2, 218, {DEX, ConfectionExp}, {S(217), S(219)}},
    {SmallT2, 219, {DEX}, {S(218), S(220)}},
    {SmallT2, 220, {DEX}, {S(219), B(56)}},
    {BigT2, 52, {MilkBonus}, {S(216)}},
    {BigT2, 53, {PetLevelExp}, {S(219)}},
    {GiantT2, 22, {DEX}, {S(220)}},
    {Small, 172, {DEX}, {Start, S(173), S(177)}},
    {Small, 173, {CON}, {S(172), S(174)}},
    {Small, 177, {FightingEfficiency}, {S(172), S(181)}},
    {Small, 181, {STR}, {S(177), S(182), S(186)}},
    {Small, 182, {AGI}, {S(180), S(181), S(183)}},
    {Small, 186, {ConfectionExp}, {S(181), S(203), S(205)}},
    {Small, 187, {FightingEfficiency}, {S(186)}},
    {Small, 188, {Potato}, {S(187)}},
    {Big, 43, {LarvaPlus}, {S(188)}},
    {Small, 203, {DEX}, {S(186), S(204)}},
    {Small, 204, {CON}, {S(203), B(49)}},
    {Big, 49, {Skill}, {S(204), G(21)}},
    {Small, 205, {LCK}, {S(186), S(207)}},
    {Small, 206, {AGI}, {S(205)}},
    {Big, 51, {DropBonusesChance}, {S(206)}},
    {Giant, 20, {ReincarnationBonus}, {B(51)}},
    {Small, 207, {STR}, {S(205), G(21)}},
    {Small, 211, {Exp}, {S(207)}},
    {Small, 212, {DeathPerk}, {S(211)}},
    {Small, 213, {WormChance}, {S(212)}},
    {Big, 50, {WormPlus}, {S(213)}},
    {SmallT2, 221, {ConfectionExp}, {S(214), S(222)}},
    {SmallT2, 222, {ConfectionExp}, {S(221), S(223)}},
    {SmallT2, 223, {ConfectionExp}, {S(222), S(224)}},
    {SmallT2, 224, {DEX, ConfectionExp}, {S(223), S(225)}},
    {SmallT2, 225, {ConfectionExp}, {S(224), S(226)}},
    {SmallT2, 226, {ConfectionExp}, {S(225), B(56)}},
    {BigT2, 54, {MilkBonus}, {S(222)}},
    {BigT2, 55, {PetLevelExp}, {S(225)}},
    {GiantT2, 23, {ConfectionExp}, {S(226)}},

    // Rancher
    {Small, 231, {LCK}, {S(230), S(232), S(235)}},
    {Small, 235, {DeathPerk}, {S(231), S(237)}},
    {Small, 237, {Exp}, {S(235), S(239), S(241)}},
    {Small, 240, {LCK}, {S(239), S(241), S(249)}},
    {Small, 249, {FightingEfficiency}, {S(240), S(252)}},
    {Small, 250, {Exp}, {S(249)}},
    {Small, 251, {WormChance}, {S(250)}},
    {Big, 59, {CritDmg}, {S(251)}},
    {Small, 252, {DeathPerk}, {S(249), S(253)}},
    {Small, 253, {Potato}, {S(252), S(254)}},
    {Small, 254, {ConfectionExp}, {S(253)}},
    {Giant, 27, {ClassAttribute}, {S(264), B(63), S(88), B(18)}},
    {SmallT2, 271, {AGI, WormLarva}, {S(254), S(272), S(278)}},
    {BigT2, 70, {Residue}, {S(277), S(283), S(284)}},
    {SmallT2, 284, {AGI, WormLarva}, {S(285), B(70)}},
    {SmallT2, 285, {AGI, WormLarva}, {S(284), G(30)}},
    {GiantT2, 30, {AGI, WormLarva}, {S(285)}},
    {Small, 233, {CON}, {Start, S(232), S(236)}},
    {Small, 232, {STR}, {S(231), S(233)}},
    {Small, 236, {FightingEfficiency}, {S(233), S(242)}},
    {Small, 242, {AGI}, {S(236), S(241), S(246)}},
    {Small, 241, {DEX}, {S(237), S(240), S(242)}},
    {Small, 246, {DeathPerk}, {S(242), S(255), S(257)}},
    {Small, 247, {Potato}, {S(246)}},
    {Small, 248, {ConfectionExp}, {S(247)}},
    {Big, 58, {WormPlus}, {S(248)}},
    {Small, 255, {CON}, {S(246), S(256)}},
    {Small, 256, {STR}, {S(255), B(60)}},
    {Big, 60, {Skill}, {S(256), G(33)}},
    {Small, 257, {LCK}, {S(246), S(259)}},
    {Small, 258, {DEX}, {S(257)}},
    {Big, 62, {DropBonusesChance}, {S(258)}},
    {Giant, 25, {ReincarnationBonus}, {B(62)}},
    {Small, 259, {AGI}, {S(257), G(33)}},
    {Small, 265, {FightingEfficiency}, {S(259)}},
    {Small, 266, {WormChance}, {S(265)}},
    {Small, 267, {Exp}, {S(266)}},
    {Big, 61, {LarvaPlus}, {S(267)}},
    {SmallT2, 272, {AGI}, {S(271), S(273)}},
    {SmallT2, 273, {AGI}, {S(272), S(274)}},
    {SmallT2, 274, {AGI}, {S(273), S(275)}},
    {SmallT2, 275, {AGI, WormLarva}, {S(274), S(276)}},
    {SmallT2, 276, {AGI}, {S(275), S(277)}},
    {SmallT2, 277, {AGI}, {S(276), B(70)}},
    {BigT2, 66, {MilkBonus}, {S(273)}},
    {BigT2, 67, {PetLevelExp}, {S(276)}},
    {GiantT2, 28, {AGI}, {S(277)}},
    {Small, 229, {AGI}, {Start, S(230), S(234)}},
    {Small, 230, {DEX}, {S(229), S(231)}},
    {Small, 234, {Potato}, {S(229), S(238)}},
    {Small, 238, {CON}, {S(234), S(239), S(243)}},
    {Small, 239, {STR}, {S(237), S(238), S(240)}},
    {Small, 243, {Exp}, {S(238), S(260), S(262)}},
    {Small, 244, {WormChance}, {S(243)}},
    {Small, 245, {FightingEfficiency}, {S(244)}},
    {Big, 57, {LarvaPlus}, {S(245)}},
    {Small, 260, {AGI}, {S(243), S(261)}},
    {Small, 261, {DEX}, {S(260), B(63)}},
    {Big, 63, {Skill}, {S(261), G(27)}},
    {Small, 262, {LCK}, {S(243), S(264)}},
    {Small, 263, {STR}, {S(262)}},
    {Big, 65, {DropBonusesChance}, {S(263)}},
    {Giant, 26, {ReincarnationBonus}, {B(65)}},
    {Small, 264, {CON}, {S(262), G(27)}},
    {Small, 268, {ConfectionExp}, {S(264)}},
    {Small, 269, {Potato}, {S(268)}},
    {Small, 270, {DeathPerk}, {S(269)}},
    {Big, 64, {WormPlus}, {S(270)}},
    {SmallT2, 278, {WormLarva}, {S(271), S(279)}},
    {SmallT2, 279, {WormLarva}, {S(278), S(280)}},
    {SmallT2, 280, {WormLarva}, {S(279), S(281)}},
    {SmallT2, 281, {AGI, WormLarva}, {S(280), S(282)}},
    {SmallT2, 282, {WormLarva}, {S(281), S(283)}},
    {SmallT2, 283, {WormLarva}, {S(282), B(70)}},
    {BigT2, 68, {MilkBonus}, {S(279)}},
    {BigT2, 69, {PetLevelExp}, {S(282)}},
    {GiantT2, 29, {WormLarva}, {S(283)}},

    // Freeloader
    {Small, 288, {LCK}, {S(287), S(289), S(292)}},
    {Small, 292, {FightingEfficiency}, {S(288), S(294)}},
    {Small, 294, {DeathPerk}, {S(292), S(296), S(298)}},
    {Small, 297, {LCK}, {S(296), S(298), S(306)}},
    {Small, 306, {DeathPerk}, {S(297), S(309)}},
    {Small, 307, {ConfectionExp}, {S(306)}},
    {Small, 308, {Potato}, {S(307)}},
    {Big, 73, {CritDmg}, {S(308)}},
    {Small, 309, {WormChance}, {S(306), S(310)}},
    {Small, 310, {Exp}, {S(309), S(311)}},
    {Small, 311, {FightingEfficiency}, {S(310)}},
    {Giant, 33, {ClassAttribute}, {S(321), B(77), S(259), B(60)}},
    {SmallT2, 328, {LCK, DeathPerk}, {S(311), S(329), S(335)}},
    {BigT2, 84, {Residue}, {S(334), S(340), S(341)}},
    {SmallT2, 341, {LCK, DeathPerk}, {S(342), B(84)}},
    {SmallT2, 342, {LCK, DeathPerk}, {S(341), G(36)}},
    {GiantT2, 36, {LCK, DeathPerk}, {S(342)}},
    {Small, 290, {CON}, {Start, S(289), S(293)}},
    {Small, 289, {DEX}, {S(288), S(290)}},
    {Small, 293, {Potato}, {S(290), S(299)}},
    {Small, 299, {STR}, {S(293), S(298), S(303)}},
    {Small, 298, {AGI}, {S(294), S(297), S(299)}},
    {Small, 303, {WormChance}, {S(299), S(312), S(314)}},
    {Small, 304, {Exp}, {S(303)}},
    {Small, 305, {FightingEfficiency}, {S(304)}},
    {Big, 72, {LarvaPlus}, {S(305)}},
    {Small, 312, {CON}, {S(303), S(313)}},
    {Small, 313, {DEX}, {S(312), B(74)}},
    {Big, 74, {Skill}, {S(313), G(21)}},
    {Small, 314, {LCK}, {S(303), S(316)}},
    {Small, 315, {AGI}, {S(314)}},
    {Big, 76, {DropBonusesChance}, {S(315)}},
    {Giant, 31, {ReincarnationBonus}, {B(76)}},
    {Small, 316, {STR}, {S(314), G(21)}},
    {Small, 322, {DeathPerk}, {S(316)}},
    {Small, 323, {Potato}, {S(322)}},
    {Small, 324, {ConfectionExp}, {S(323)}},
    {Big, 75, {LarvaPlus}, {S(324)}},
    {SmallT2, 329, {LCK}, {S(328), S(330)}},
    {SmallT2, 330, {LCK}, {S(329), S(331)}},
    {SmallT2, 331, {LCK}, {S(330), S(332)}},
    {SmallT2, 332, {LCK, DeathPerk}, {S(331), S(333)}},
    {SmallT2, 333, {LCK}, {S(332), S(334)}},
    {SmallT2, 334, {LCK}, {S(333), B(84)}},
    {BigT2, 80, {BrewExp}, {S(330)}},
    {BigT2, 81, {PetLevelExp}, {S(333)}},
    {GiantT2, 34, {LCK}, {S(334)}},
    {Small, 286, {STR}, {Start, S(287), S(291)}},
    {Small, 287, {AGI}, {S(286), S(288)}},
    {Small, 291, {Exp}, {S(286), S(295)}},
    {Small, 295, {CON}, {S(291), S(296), S(300)}},
    {Small, 296, {DEX}, {S(294), S(295), S(297)}},
    {Small, 300, {ConfectionExp}, {S(295), S(317), S(319)}},
    {Small, 301, {Potato}, {S(300)}},
    {Small, 302, {DeathPerk}, {S(301)}},
    {Big, 71, {WormPlus}, {S(302)}},
    {Small, 317, {STR}, {S(300), S(318)}},
    {Small, 318, {AGI}, {S(317), B(77)}},
    {Big, 77, {Skill}, {S(318), G(33)}},
    {Small, 319, {LCK}, {S(300), S(321)}},
    {Small, 320, {DEX}, {S(319)}},
    {Big, 79, {DropBonusesChance}, {S(320)}},
    {Giant, 32, {ReincarnationBonus}, {B(79)}},
    {Small, 321, {CON}, {S(319), G(33)}},
    {Small, 325, {FightingEfficiency}, {S(321)}},
    {Small, 326, {Exp}, {S(325)}},
    {Small, 327, {WormChance}, {S(326)}},
    {Big, 78, {WormPlus}, {S(327)}},
    {SmallT2, 335, {DeathPerk}, {S(328), S(336)}},
    {SmallT2, 336, {DeathPerk}, {S(335), S(337)}},
    {SmallT2, 337, {DeathPerk}, {S(336), S(338)}},
    {SmallT2, 338, {LCK, DeathPerk}, {S(337), S(339)}},
    {SmallT2, 339, {DeathPerk}, {S(338), S(340)}},
    {SmallT2, 340, {DeathPerk}, {S(339), B(84)}},
    {BigT2, 82, {BrewExp}, {S(336)}},
    {BigT2, 83, {PetLevelExp}, {S(339)}},
    {GiantT2, 35, {DeathPerk}, {S(340)}},
};
// The rows above leave out their own index, and this fills it in. It works on a copy because the
// rows themselves are constant, and it runs at compile time, so the finished table needs no set-up
// at startup and can be read by the constructor of Index.
constexpr auto nodes = [] {
  std::array numbered = std::to_array(rows);
  // Class and Place are both worked out from this number, so moving a row moves its node on the
  // screen, whatever its ID is. Counting starts at 0, which makes row 77 the first of the second
  // class.
  for (int row = 0; Node & node : numbered) node.row = row++;
  return numbered;
}();
// With 77 rows for each of 6 classes the table must hold 462 nodes, and that must also be the
// highest ID, since byID is sized by it. The check sees only the number of rows; their order and
// the uniqueness of their IDs have to be kept by hand.
static_assert(std::size(nodes) == lastID && lastID == classCount * sectionSize);

// Indexed by a node's kind, so the entries must stay in the order of that enumeration. The price
// is per level in talent points, and the cap is the number of levels a node can take. A gate of 0
// leaves the second tier's requirement as it is.
constexpr struct {
  int price, cap;
  int gate;  // by how much a level raises it
} kinds[] = {{1, 5, 0}, {5, 1, 15}, {5, 3, 0}, {15, 1, 30}, {25, 1, 0}, {25, 1, 50}};

// Tells whether a node that names word acts on stat. Some words stand for a group of stats, and
// this is the one place that spells the groups out; Raises and through it the whole index follow
// from it. A new group needs a case here, or it would match nothing but itself.
bool Includes(Stat word, Stat stat) {
  switch (word) {
    case WormLarva:
      return stat == WormPlus || stat == LarvaPlus;
    case AllStats:
      // Relies on the five attributes being the first values of Stat, up to LCK. A stat inserted
      // among them would count as an attribute here and in Worth as well.
      return stat <= LCK;
    case AllBonuses:
      // The worm and larva stats come in through the WormLarva group, so a change to that group
      // carries over to this one and to AllStatsBonuses.
      return stat == Potato || stat == Exp || stat == DeathPerk || stat == ConfectionExp ||
             Includes(WormLarva, stat);
    case AllStatsBonuses:
      return Includes(AllStats, stat) || Includes(AllBonuses, stat);
    // A plain stat stands for itself alone. A node without a second stat holds Nothing there,
    // which equals none of the real stats, so the empty half of a pair adds no match.
    default:
      return word == stat;
  }
}

// The table, sorted for the formulas, which ask often.
struct Index {
  // The IDs of the nodes that act on one stat, split by how they act. Those in giving add levels
  // to the stat, while the other three lists strengthen the total by 5, 10 or 50 percent a level.
  // The lists are kept apart because Strengthened raises a different factor to the power of each
  // sum.
  struct OfStat {
    std::vector<int> giving, by5, by10, by50;
  };

  // Goes through the table once and enters each node wherever a later question will look for it.
  // The pointers it stores lead into nodes, which lives as long as the program, so they stay
  // valid.
  Index() {
    for (const Node& node : nodes) {
      byID[node.ID()] = &node;
      // Kept by class because a skill belongs to one class: SkillLevel must not add up the skill
      // nodes of the others. The class counts from 1 and the array from 0.
      if (node.stats.first == Skill) skills[node.Class() - 1].push_back(node.ID());
      if (node.IsTier2()) tier2.push_back(&node);
      for (int stat = 0; stat < statCount; ++stat) {
        // A node is entered under each stat it raises, not just under the first. S(43) with LCK
        // and DeathPerk goes into by5 of both, and G(6) with AllStatsBonuses goes into by10 of
        // eleven stats: five attributes, Potato, Exp, DeathPerk, ConfectionExp, WormPlus and
        // LarvaPlus.
        if (!node.Raises(Stat(stat))) continue;
        auto& [giving, by5, by10, by50] = stats[stat];
        // The choice below knows 5, 10 and 50 and puts everything else into giving, which is meant
        // for 0. If Strength ever returns another value, it needs a list of its own here and a
        // factor in Strengthened, or its levels would be counted as plain ones.
        const int strength = node.Strength();
        (strength == 5 ? by5 : strength == 10 ? by10 : strength == 50 ? by50 : giving).push_back(node.ID());
      }
    }
  }

  // One slot more than there are nodes, because IDs count from 1. Slot 0 stays null, as 0 marks an
  // unused opener and is no node.
  std::array<const Node*, lastID + 1> byID{};
  std::array<OfStat, statCount> stats;
  std::array<std::vector<int>, classCount> skills;
  // Holds nodes rather than IDs, since PointSpentRequired needs the kind as well as the level.
  std::vector<const Node*> tier2;
};
// Built once, before main in the usual case, and constant from then on. Everything below that
// looks up a node or sums levels reads it, so such functions must not be called from the
// initializer of a global in another source file, whose order relative to this one is not fixed.
const Index sorted;

// Adds up the player's levels in the listed nodes. An empty list gives 0, which Strengthened
// relies on: a factor to the power of 0 is 1 and leaves the amount alone.
int Sum(const PlayerData& PD, const std::vector<int>& ids) {
  int sum = 0;
  for (const int id : ids) sum += Level(PD, id);
  return sum;
}

}  // namespace

std::span<const Node> Nodes() {
  return nodes;
}
// The ID must be between 1 and lastID, and there is no check. Neither 0 nor Start is a node, so
// callers holding an opener or the end of a line have to rule these out first, as Open and Lit do.
const Node& NodeOf(int id) {
  return *sorted.byID[id];
}

int Node::Price() const {
  return kinds[kind].price;
}
int Node::Cap() const {
  return kinds[kind].cap;
}
// Whole-number division puts rows 0 to 76 into class 1, rows 77 to 153 into class 2 and so on up
// to row 461 in class 6. The result counts from 1, so arrays by class are read at one less.
int Node::Class() const {
  return 1 + row / sectionSize;
}

// Finds the node's point in the shape from its index within the section, then turns it into the
// direction of its class. Indexes 0 to 16 are the middle, 17 to 46 the left side and 47 to 76 the
// right side.
QPointF Node::Place() const {
  // Negative for the middle points, which the next lines test for; std::ssize keeps the arithmetic
  // signed. Index 17 gives 0, and index 47 gives 30, which the remainder by 30 brings back to the
  // same side point 0.
  const int inSection = row % sectionSize, beside = inSection - std::ssize(middle);
  const QPointF place = beside < 0 ? middle[inSection] : side[beside % std::ssize(side)];
  // Only the first thirty side rows are mirrored. Index 17 thus lies at {-1.15, 4} and index 47 at
  // {1.15, 4}.
  const bool left = beside >= 0 && beside < std::ssize(side);
  return InSection(Class(), {left ? -place.x() : place.x(), place.y()});
}

// The shapes grow upwards, while y grows downwards on a Qt surface, so y is negated before the
// turn. For class 6, turned by 180 degrees, {0, 4} first becomes {0, -4} and then about {0, 4},
// below the centre. The class counts from 1.
QPointF InSection(int job, QPointF place) {
  return QTransform().rotate(directions[job - 1]).map(QPointF(place.x(), -place.y()));
}

bool Node::Raises(Stat stat) const {
  return Includes(stats.first, stat) || Includes(stats.second, stat);
}

// By how many percent a level strengthens its stats, or 0 for a node that gives levels of its own.
// A small node of the second tier gives 10 to a single stat or 5 to each of two. A giant one gives
// 50, also to each of a pair, but 10 when it names one of the wide groups. Big nodes of the second
// tier fall through to 0 and add levels like those of the first.
int Node::Strength() const {
  if (kind == SmallT2) return stats.second == Nothing ? 10 : 5;
  // The wide groups must stay at the end of Stat for this comparison, which TitleOf and Effect
  // make too. WormLarva comes before them, so a giant node that names it gives 50.
  if (kind == GiantT2) return stats.first >= AllStats ? 10 : 50;
  return 0;
}

// Whether the player may put points into the node. One maxed opener is enough, and it may belong
// to another section: G(9) stands in the second class's rows but is also opened by S(31) and B(4)
// of the first, which is how a player crosses into a neighbouring class.
bool Node::Open(const PlayerData& PD) const {
  const bool ownClass = PD.CurrentClass == Class();
  const auto opens = [&](int opener) {
    // Start opens nodes for the player's own class only. An unused opener is 0 and must be turned
    // down before NodeOf, which has no node for it.
    return opener == Start ? ownClass : opener && NodeOf(opener).Maxed(PD);
  };
  // A skill node stays shut to other classes even when its neighbour is maxed, since the giants
  // between two sections would otherwise lead to it.
  if (std::ranges::none_of(openers, opens) || (stats.first == Skill && !ownClass)) return false;
  // A node of the second tier that has been bought stays open whatever the points say. Buying
  // raises the requirement itself: a level with a gate of 15 lifts it from 500 to 515, and without
  // the test of the level the node could close again through its own purchase.
  return !IsTier2() || Level(PD, ID()) == 1 || PD.TalentPointsInvested >= PointSpentRequired(PD);
}

// Separate from Open: this looks only at the class's own unlock of the second tier and not at
// points or openers, so a caller has to ask both.
bool Node::Covered(const PlayerData& PD) const {
  return IsTier2() && PD.*ClassOf(Class()).tier2Unlocked < 1;
}

// The connections to draw between nodes, worked out from the openers at the first call and kept
// for the rest of the run. The table is constant, so the list never needs rebuilding, and the
// reference that is returned stays valid.
const std::vector<Line>& Lines() {
  static const std::vector<Line> lines = [] {
    // Neighbours mostly name each other, as S(3) and S(5) do, which would give two lines for one
    // connection. Putting the smaller number first makes both entries equal, and the set keeps one
    // of them.
    std::set<std::pair<int, int>> pairs;
    // The braces in the call to std::minmax matter: that form returns values, while the one with
    // two arguments returns references, here to an ID that is gone after the statement. Start
    // passes the test for 0 and is kept as an end of its own; it has to sort below the IDs,
    // because Lit looks for it in from.
    for (const Node& node : nodes)
      for (const int opener : node.openers)
        if (opener) pairs.insert(std::minmax({opener, node.ID()}));
    std::vector<Line> lines;
    for (const auto& [from, to] : pairs) lines.push_back({from, to});
    return lines;
  }();
  return lines;
}

// A line lights up when both ends have at least one level, so it can be lit before the first node
// is maxed and opens the second. Start has no level, and there the player's class decides instead.
// Only from is compared with Start, so to can be looked up as a node.
bool Line::Lit(const PlayerData& PD) const {
  return Level(PD, to) >= 1 && (from == Start ? PD.CurrentClass == NodeOf(to).Class() : Level(PD, from) >= 1);
}

// The points that must have been invested before another node of the second tier opens. It begins
// at 500 and grows with each one bought: two levels with a gate of 15 and one with a gate of 30
// make 560. It is counted afresh from the levels, so giving nodes back lowers it again.
int PointSpentRequired(const PlayerData& PD) {
  int points = 500;
  for (const Node* node : sorted.tier2) points += kinds[node->kind].gate * Level(PD, node->ID());
  return points;
}

// Counts only nodes with a strength of 0, from either tier. The result is a number of levels, not
// yet an amount; Given multiplies it by the stat's step.
int Levels(const PlayerData& PD, Stat stat) {
  return Sum(PD, sorted.stats[stat].giving);
}

// Multiplies an amount by everything that strengthens the stat. The levels compound instead of
// adding up: 100 with two levels of 5 percent and one of 50 percent becomes 100 * 1.1025 * 1.5 =
// 165.375. Without such levels the amount comes back unchanged.
double Strengthened(const PlayerData& PD, Stat stat, double amount) {
  const Index::OfStat& of = sorted.stats[stat];
  return amount * Pow(1.05, Sum(PD, of.by5)) * Pow(1.1, Sum(PD, of.by10)) * Pow(1.5, Sum(PD, of.by50));
}

// The class counts from 1 to 6 and is not checked. Both skill nodes of the class count towards one
// level, which SkillBonus and SkillLength multiply by the steps of that class.
int SkillLevel(const PlayerData& PD, int job) {
  return Sum(PD, sorted.skills[job - 1]);
}

}  // namespace Talents
