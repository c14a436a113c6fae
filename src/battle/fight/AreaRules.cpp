// The rules of the fight in each area and on each floor of the portal.
#include "Areas.h"
#include "BonusesFunction.h"
#include "OfflineMobStats.h"
#include "PetMain.h"
#include "PlayerStats.h"

namespace {

// step × 2^(difficulty above Easy) + base
struct Doubling {
  double step, base;
  // Difficulty counts from 0 here. {5, 5} gives 10, 15, 25 and 45, while {1, -1} starts at 0 and
  // reaches 7.
  double At(int difficulty) const { return step * Pow(2, difficulty) + base; }
};

// The rows below are filled in by position, so the order of these fields matters.
struct AreaRules {
  double skulls;
  Doubling kills;        // enemies of a stage
  double dropThreshold;  // what the farmer's chances are measured against
  // Equal to the drop threshold up to area 46. From 47 on the two go separate ways.
  double critAndEvadeThreshold;
  Doubling attackSpeed;
  Doubling mobCount;
  Doubling spawnSpeed;
};

// Area 1 is at index 0, and each world has nine rows in turn.
const AreaRules rules[] = {
    {2, {5, 0}, 1, 1, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {3, {5, 0}, 2, 2, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {4, {5, 0}, 3, 3, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {5, {5, 5}, 6, 6, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {7, {5, 5}, 12, 12, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {10, {5, 5}, 20, 20, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {15, {5, 10}, 40, 40, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {25, {5, 10}, 150, 150, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},
    {50, {10, 40}, 5000, 5000, {0.5, 0.5}, {1, -1}, {0.25, -0.25}},  // 1-9
    {100, {10, 10}, 2500, 2500, {0.5, 0.75}, {1, 0}, {0.25, 0}},
    {150, {10, 10}, 5000, 5000, {0.5, 0.75}, {1, 0}, {0.25, 0}},
    {175, {10, 10}, 10000, 10000, {0.5, 0.75}, {1, 0}, {0.25, 0}},
    {200, {10, 10}, 25000, 25000, {0.5, 0.75}, {1, 0}, {0.25, 0}},
    {225, {10, 15}, 1e5, 1e5, {0.5, 0.75}, {1, 1}, {0.25, 0.25}},
    {250, {10, 20}, 2.5e5, 2.5e5, {0.5, 0.75}, {1, 1}, {0.25, 0.25}},
    {275, {10, 25}, 5e5, 5e5, {0.5, 1}, {1, 2}, {0.25, 0.5}},
    {300, {10, 30}, 1e6, 1e6, {0.5, 1}, {1, 2}, {0.25, 0.5}},
    {350, {20, 40}, 5e6, 5e6, {0.5, 1}, {1, 3}, {0.25, 0.5}},  // 2-9
    {400, {10, 35}, 1e7, 1e7, {0.5, 1}, {1, 3}, {0.25, 0.5}},
    {450, {10, 35}, 2.5e7, 2.5e7, {0.5, 1}, {1, 3}, {0.25, 0.5}},
    {500, {10, 40}, 5e7, 5e7, {0.5, 1}, {1, 4}, {0.25, 0.75}},
    {600, {10, 40}, 1e8, 1e8, {0.5, 1}, {1, 4}, {0.25, 0.75}},
    {700, {10, 45}, 2.5e8, 2.5e8, {0.5, 1}, {1, 4}, {0.25, 0.75}},
    {800, {10, 45}, 5e8, 5e8, {0.5, 1}, {1, 4}, {0.25, 0.75}},
    {900, {10, 50}, 1e9, 1e9, {0.5, 1}, {1, 5}, {0.25, 0.75}},
    {1000, {10, 50}, 2.5e9, 2.5e9, {0.5, 1}, {1, 5}, {0.25, 1}},
    {1250, {20, 60}, 5e9, 5e9, {0.5, 1}, {1, 6}, {0.25, 1}},  // 3-9
    {1500, {20, 60}, 1e10, 1e10, {0.5, 1.25}, {1, 7}, {0.25, 1.25}},
    {1750, {20, 65}, 2.5e10, 2.5e10, {0.5, 1.25}, {1, 7}, {0.25, 1.25}},
    {2000, {20, 70}, 5e10, 5e10, {0.5, 1.25}, {1, 8}, {0.25, 1.5}},
    {2250, {20, 80}, 1e11, 1e11, {0.5, 1.25}, {1, 8}, {0.25, 1.5}},
    {2500, {20, 90}, 2.5e11, 2.5e11, {0.5, 1.25}, {1, 9}, {0.25, 1.75}},
    {2750, {20, 100}, 5e11, 5e11, {0.5, 1.25}, {1, 9}, {0.25, 1.75}},
    {3000, {20, 110}, 1e12, 1e12, {0.5, 1.25}, {1, 10}, {0.25, 2}},
    {3250, {20, 120}, 2.5e12, 2.5e12, {0.5, 1.25}, {1, 10}, {0.25, 2}},
    {3500, {20, 140}, 5e12, 5e12, {0.5, 1.25}, {2, 11}, {0.5, 2.25}},  // 4-9
    {4000, {20, 130}, 1e13, 1e13, {0.5, 1.5}, {2, 11}, {0.5, 2.25}},
    {4500, {20, 140}, 2e13, 2e13, {0.5, 1.5}, {2, 11}, {0.5, 2.25}},
    {5000, {20, 150}, 5e13, 5e13, {0.5, 1.5}, {2, 12}, {0.5, 2.5}},
    {5500, {20, 160}, 1e14, 1e14, {0.5, 1.5}, {2, 12}, {0.5, 2.5}},
    {6000, {20, 170}, 2e14, 2e14, {0.5, 1.5}, {2, 13}, {0.5, 2.75}},
    {6500, {20, 180}, 5e14, 5e14, {0.5, 1.5}, {2, 13}, {0.5, 2.75}},
    {7000, {20, 190}, 1e15, 1e15, {0.5, 1.5}, {2, 14}, {0.5, 3}},
    {7500, {20, 200}, 2.5e15, 2.5e15, {0.5, 1.5}, {2, 14}, {0.5, 3}},
    {8000, {20, 220}, 5e15, 5e15, {0.5, 1.5}, {2.5, 15}, {0.5, 3.5}},  // 5-9
    {9000, {20, 200}, 5e17, 5e17, {0.5, 1.5}, {2.5, 15}, {0.5, 3.5}},
    {10000, {20, 220}, 5e18, 1e18, {0.5, 1.5}, {2.5, 16}, {0.5, 3.5}},
    {11000, {20, 235}, 5e19, 2.5e18, {0.5, 1.75}, {2.5, 16}, {0.5, 3.75}},
    {11000, {20, 250}, 5e20, 5e18, {0.5, 1.75}, {2.5, 17}, {0.5, 3.75}},
    {12000, {20, 265}, 5e21, 1e19, {0.5, 1.75}, {2.5, 17}, {0.5, 4}},
    {13000, {20, 280}, 5e22, 3e19, {0.5, 1.75}, {2.5, 18}, {0.5, 4}},
    {14000, {20, 295}, 5e23, 1e20, {0.5, 1.75}, {2.5, 18}, {0.5, 4.25}},
    {15000, {20, 310}, 5e24, 3e20, {0.5, 1.75}, {2.5, 19}, {0.5, 4.25}},
    {16000, {20, 340}, 5e25, 1e21, {0.5, 1.75}, {2.5, 21}, {0.5, 4.75}},  // 6-9
    {17500, {25, 350}, 5e26, 3e21, {0.75, 2}, {3, 23}, {0.75, 5}},
    {20000, {25, 375}, 5e27, 1e22, {0.75, 2.25}, {3, 23}, {0.75, 5.25}},
    {25000, {25, 400}, 5e28, 3e22, {0.75, 2.25}, {3, 24}, {0.75, 5.25}},
    {30000, {25, 425}, 5e29, 1e23, {0.75, 2.5}, {3, 24}, {0.75, 5.5}},
    {40000, {25, 450}, 5e30, 3e23, {0.75, 2.5}, {3, 25}, {0.75, 5.5}},
    {50000, {25, 475}, 5e31, 1e24, {0.75, 2.75}, {3, 25}, {0.75, 5.75}},
    {75000, {25, 500}, 5e32, 3e24, {0.75, 2.75}, {3, 26}, {0.75, 5.75}},
    {1e5, {25, 525}, 5e33, 1e25, {0.75, 3}, {3, 26}, {0.75, 6}},
    {2e5, {30, 550}, 5e35, 1e26, {0.75, 3.5}, {3, 28}, {0.75, 6.5}},  // 7-9
};
// 63, the end of the seventh world. Adding a row moves the border at which RulesOf and
// ThresholdStep change over.
constexpr int listedAreas = std::size(rules);

// The area must be at least 1. Beyond the table only the skulls still grow, threefold per area:
// 1e6 at 64, 3e6 at 65. The steps of 0 make the other values the same on every difficulty.
AreaRules RulesOf(int area) {
  if (area <= listedAreas) return rules[area - 1];
  return {1e6 * Pow(3, area - 64), {0, 100}, 1e40, 1e30, {0, 5}, {0, 30}, {0, 7}};
}

// From area 64 on the difficulty no longer raises the thresholds.
double ThresholdStep(int area) {
  if (area > listedAreas) return 1;
  // The factor per difficulty: three levels up it makes 8000 in area 18, but 27,000 in area 19.
  return area <= 18 ? 20 : 30;
}

// Put in place of the kills and modifiers when no playable area is selected.
constexpr int closed = 999'999;

}  // namespace

// Works out everything that depends on the selected area or floor and stores it in PD. The portal
// has its own rules and leaves early, so nothing below applies to it.
void OfflineMobStats::PerkModifier() {
  if (PD.portalActive) {
    PortalPerkModifier();
    PortalPets();
    return;
  }

  PD.AreaStageRequired = 100;
  GM.BOF->DropLimitsCalc();
  PD.AreaAttackSpdLimit = 5;
  PD.AreaMobSpawnCountLimit = 5;
  PD.AreaSpawnSpeedLimit = 0.25;
  FarmerLimits();

  const int area = PD.AreaSelected;
  // The league catches the pets of one world further on.
  const auto& pets = GM.PETM->worldPetCaptureDictionary;
  // Looked up with find, so that an area without pets adds no entry to the dictionary.
  const auto found = pets.find(InLeague(PD) ? area + 9 : area);
  // Only keys from 20 on count, which the league reaches from area 11. Otherwise the list holds a
  // single 0 rather than being empty.
  PD.PetToCapture = found != pets.end() && found->first >= 20 ? found->second : std::vector<int32_t>{0};

  if (area < 1 || area > lastArea) {
    PD.PerkZoneModifier = 1;
    PD.StageKillMinimum = PD.StageKillRequired = closed;
    // Close to the largest double, so these thresholds are practically out of reach.
    PD.AreaDropModifier = PD.AreaCritModifier = PD.AreaEvadeModifier = 1e308;
    PD.AreaAttackSpdModifier = PD.AreaSpawnSpeedModifier = closed;
    PD.AreaMobSpawnCountModifier = closed;
  } else {
    // One less, so that Easy is 0 and both powers of the difficulty are then 1.
    const int difficulty = Tier(PD.CurrentDifficulty, PD.CurrentStage) - 1;
    const AreaRules here = RulesOf(area);
    // In area 10, two levels above Easy, this is 20² = 400, which raises the drop threshold from
    // 2500 to 1e6.
    const double threshold = Pow(ThresholdStep(area), difficulty);
    PD.PerkZoneModifier = here.skulls;
    // The last area of each world asks for at least 20 kills, the others for 5.
    PD.StageKillMinimum = area % 9 == 0 ? 20 : 5;
    PD.StageKillRequired = ToInt(here.kills.At(difficulty));
    PD.AreaDropModifier = here.dropThreshold * threshold;
    PD.AreaCritModifier = PD.AreaEvadeModifier = here.critAndEvadeThreshold * threshold;
    PD.AreaAttackSpdModifier = here.attackSpeed.At(difficulty);
    PD.AreaMobSpawnCountModifier = ToInt(here.mobCount.At(difficulty));
    PD.AreaSpawnSpeedModifier = here.spawnSpeed.At(difficulty);
  }

  // The chances are measured against the thresholds and limits, so these calls have to follow the
  // assignments above.
  GM.PS->PlayerDropChance();
  GM.PS->PlayerBonusesChance();
  GM.PS->PlayerCriticalChance();
  GM.PS->PlayerEvadeChance();
  GM.BOF->DeathPerkBonusCalc();
}

void OfflineMobStats::PortalPerkModifier() {
  const int floor = PD.currentFloor;
  // At multiples of 50 one more pet comes within reach, so the list is renewed here even if
  // PerkModifier isn't the caller.
  if (floor % 50 == 0) PortalPets();
  FarmerLimits();

  PD.PerkZoneModifier = 0;
  PD.AreaAttackSpdLimit = 10;
  PD.AreaSpawnSpeedLimit = 0.15;
  PD.AreaStageRequired = PD.StageKillMinimum = PD.StageKillRequired = 10;
  PD.AreaDropModifier = 0;
  // The exponent rises by one after every hundred floors. Floor 50 gives 5e11 × 20 = 1e13, floor
  // 150 gives (1.5e12)² × 20 = 4.5e25, and 1e300 is the cap. Dividing by 100.0 matters, since
  // whole numbers would be rounded down before ceil.
  PD.AreaCritModifier = PD.AreaEvadeModifier = Min(Pow(floor * 1e10, std::ceil(floor / 100.0)) * 20, 1e300);
  // Goes up in steps of a hundred floors: 3.5 below floor 100, 4 at 250, 5 at 699. From 700 the
  // steps are twice as large, 5.5 to 6.5, and from 1000 it stays at 7.5.
  if (floor < 700) {
    PD.AreaAttackSpdModifier = 3.5 + 0.25 * std::max(0, floor / 100);
  } else {
    PD.AreaAttackSpdModifier = floor < 1000 ? 5.5 + 0.5 * (floor / 100 - 7) : 7.5;
  }
  PD.AreaMobSpawnCountModifier = 99'999;
  PD.AreaSpawnSpeedModifier = 99'999;

  GM.PS->PlayerBonusesChance();
  GM.PS->PlayerCriticalChance();
  GM.PS->PlayerEvadeChance();
}

// Both limits start at 25 and share the first class's talent, but each has another class for its
// large bonus. With 2 points in the shared talent and 1 in Class4Talent1, the critical limit is 60
// and the evade limit 35. Both the areas and the portal call this before the chances are worked
// out.
void OfflineMobStats::FarmerLimits() {
  PD.AreaCritLimit = 25 + 5 * PD.Class1Talent1 + 25 * PD.Class4Talent1;
  PD.AreaEvadeLimit = 25 + 5 * PD.Class1Talent1 + 25 * PD.Class5Talent1;
}

// One more can be caught every 50 floors.
void OfflineMobStats::PortalPets() {
  // The brackets create an empty list if the portal has none yet, and the last line of this method
  // deals with that.
  const std::vector<int32_t>& pets = GM.PETM->worldPetCaptureDictionary[Portal];
  // Floors 0 to 49 give one pet, 50 gives two and 120 three. The cap at the list's size keeps the
  // copy below within its range.
  const size_t count = std::min<size_t>(std::max(0, PD.currentFloor) / 50 + 1, pets.size());
  PD.PetToCapture.assign(pets.begin(), pets.begin() + count);
  if (PD.PetToCapture.empty()) PD.PetToCapture = {0};
}
