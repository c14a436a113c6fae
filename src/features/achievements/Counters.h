/*
 * Describes the counted achievements as constant data. Each row of `all` joins the place of a
 * running total in PlayerData to three goals and to the three fields that record them as won.
 * These places are pointers to members, so the table holds no progress of its own: code that walks
 * it must bring a PlayerData and apply the pointers to that. A Tier is the common index into
 * tokens, tiersWon and tiers, which keeps the numbers of one tier together.
 */
#pragma once

#include <variant>

#include "PlayerData.h"

// A counted achievement: one running total in the record, and three goals for it.
struct Counter {
  // The values 0, 1 and 2 serve as array indices, so their order is part of the data. Silver picks
  // tokens[1], which is 6, tiersWon[1], which is ACUTotalSilver, and tiers[1], which is the goal
  // 1e6 in the first row.
  enum Tier { Bronze, Silver, Gold };
  // Indexed by Tier and the same for all counters. One counter taken through its three tiers comes
  // to 3 + 6 + 12 = 21, against the flat 3 of a Secret.
  static constexpr int tokens[] = {3, 6, 12};
  // Being static, these three fields are shared by all counters, whereas `won` below is one field
  // for one counter and tier. An entry is used as `record.*Counter::tiersWon[tier]`.
  static constexpr int32_t PlayerData::*tiersWon[] = {&PlayerData::ACUTotalBronze,
                                                      &PlayerData::ACUTotalSilver, &PlayerData::ACUTotalGold};

  // Ties the row to its texts and not to its field: IKeepDying reads ACUKnockDown. A new name here
  // needs both of its texts.
  const char* name;  // of its texts, "AchievementsInfo.<name>" and "AchievementsInfo.<name>Title"
  const char* icon;
  // The number after the key is one more than the Tier: MOOMOO1 is Bronze, with index 0, and
  // MOOMOO3 is Gold, with index 2. The key may differ wholly from the name, as ASCENDED does for
  // IGotKidnaped, so neither can be derived from the other.
  const char* key;  // the store knows its tiers as <key>1 to <key>3
  // The type of a field is part of its member pointer, so totals of three number types need a
  // variant, and a reader has to visit it to get at the value. The alternative follows from the
  // field named in the row; a field of a fourth type won't compile until it is added here and to
  // whatever visits the variant.
  std::variant<double PlayerData::*, LargeNumber PlayerData::*, int32_t PlayerData::*> total;
  // Filled by position: Bronze, Silver, Gold, with goals that rise from one to the next in every
  // row. A row with only two entries would still compile, but its Gold would have the goal 0 and a
  // null `won`, which must not be applied to a record.
  struct {
    // In the unit of the total. It is a double because the goals go up to 1e70, far past the range
    // of an int32_t.
    double goal;
    // A goal can therefore change while the field keeps its name: ACUDediradiKilled1e9 goes with
    // the goal 1e7, and ACUCowQty300 with 50. Take the threshold from `goal`, never from this
    // name.
    int32_t PlayerData::*won;  // the number in its name is only a label
  } tiers[3];

  // Takes no tier, so the three tiers of a counter share one title, and a caller that shows a
  // single tier has to tell them apart by itself.
  QString Title() const;
};

namespace Counters {

using PD = PlayerData;

// In the window's order.
// clang-format off
inline constexpr Counter all[] = {
    {"DediradiKilled", "icon/potato", "POTATOKILLER", &PD::ACUDediradiKilled,
     {{1000, &PD::ACUDediradiKilled1e3}, {1e6, &PD::ACUDediradiKilled1e6}, {1e7, &PD::ACUDediradiKilled1e9}}},
    {"DediradiDediradiDediradi", "icon/golden-potato", "POTATODIGGER", &PD::ACUDediradiEarnedBD,
     {{1e6, &PD::ACUDediradiEarned1e6}, {1e12, &PD::ACUDediradiEarned1e12}, {1e24, &PD::ACUDediradiEarned1e24}}},
    {"TalentMaster", "icon/talents", "TALENTMASTER", &PD::ACUTalentsPoint,
     {{10, &PD::ACUTalentsPoint10}, {200, &PD::ACUTalentsPoint2e2}, {2000, &PD::ACUTalentsPoint5e3}}},
    {"IKeepDying", "icon/health", "KNOCKED", &PD::ACUKnockDown,
     {{50, &PD::ACUKnockDown50}, {1000, &PD::ACUKnockDown1e3}, {20000, &PD::ACUKnockDown2e4}}},
    {"LootGuru", "icon/drop", "LOOTGURU", &PD::ACUItemDrop,
     {{500, &PD::ACUItemDrop5e2}, {50000, &PD::ACUItemDrop5e4}, {1e7, &PD::ACUItemDrop1e7}}},
    {"LevelLeech", "icon/class-level", "LEVELLEECH", &PD::ACUTotalLevel,
     {{50, &PD::ACUTotalLevel50}, {2000, &PD::ACUTotalLevel2e3}, {1e6, &PD::ACUTotalLevel1e6}}},
    {"DeathFinder", "icon/skull", "SKULLFINDER", &PD::ACUDeathPerkBD,
     {{5000, &PD::ACUDeathPerk5e3}, {1e7, &PD::ACUDeathPerk1e7}, {1e15, &PD::ACUDeathPerk1e11}}},
    {"ILoveQuesting", "icon/quests", "ILOVEQUESTING", &PD::ACUQuestCompleted,
     {{10, &PD::ACUQuestCompleted10}, {50, &PD::ACUQuestCompleted150}, {250, &PD::ACUQuestCompleted1000}}},
    {"WormFamily", "icon/worm", "WORMFAMILY", &PD::ACUTotalWormBD,
     {{100, &PD::ACUTotalWorm100}, {5000, &PD::ACUTotalWorm5e3}, {1e6, &PD::ACUTotalWorm1e6}}},
    {"HandMadeForGold", "icon/poop", "HANDGOLD", &PD::ACUTotalWormPoopBD,
     {{1000, &PD::ACUTotalWormPoop1e3}, {5e6, &PD::ACUTotalWormPoop5e6}, {1e10, &PD::ACUTotalWormPoop1e10}}},
    {"IWantToBeAButterfly", "icon/larva", "BUTTERFLY", &PD::ACUTotalLarvaBD,
     {{1, &PD::ACUTotalLarva1}, {10, &PD::ACUTotalLarva10}, {1000, &PD::ACUTotalLarva1e3}}},
    {"SkyIsTheLimit", "icon/reincarnation-exp", "SKYLIMIT", &PD::ACUReincarnationLevel,
     {{50, &PD::ACUReincarnationLevel50}, {1000, &PD::ACUReincarnationLevel1e3}, {100000, &PD::ACUReincarnationLevel1e5}}},
    {"TimeLoop", "icon/reincarnation", "TIMELOOP", &PD::ACUReincarnationCount,
     {{2, &PD::ACUReincarnationCount2}, {10, &PD::ACUReincarnationCount10}, {150, &PD::ACUReincarnationCount150}}},
    {"PotatoSmashed", "icon/whack", "POTATOSMASHED", &PD::ACUPotatoWhacked,
     {{250, &PD::ACUPotatoWhacked250}, {5000, &PD::ACUPotatoWhacked5e3}, {100000, &PD::ACUPotatoWhacked1e5}}},
    {"ShinyStone", "icon/material", "SHINYSTONE", &PD::ACUEnhancingMaterial,
     {{1000, &PD::ACUEnhancingMaterial1e3}, {100000, &PD::ACUEnhancingMaterial1e5}, {5e7, &PD::ACUEnhancingMaterial5e7}}},
    {"Challenger", "icon/challenge", "CHALLENGER", &PD::ACUChallengeDone,
     {{2, &PD::ACUChallengeDone2}, {6, &PD::ACUChallengeDone6}, {10, &PD::ACUChallengeDone20}}},
    {"TheFury", "icon/stun", "THEFURY", &PD::ACUStunnedMonsterBD,
     {{50000, &PD::ACUStunnedMonster5e4}, {500000, &PD::ACUStunnedMonster5e6}, {5e6, &PD::ACUStunnedMonster5e8}}},
    {"NeoRuzoza", "icon/evade", "NEORUZOZA", &PD::ACUEvaRegen,
     {{50000, &PD::ACUEvaRegen5e4}, {200000, &PD::ACUEvaRegen5e6}, {1e6, &PD::ACUEvaRegen5e8}}},
    {"MooMoo", "icon/cow", "MOOMOO", &PD::ACUCowQty,
     {{5, &PD::ACUCowQty5}, {10, &PD::ACUCowQty25}, {50, &PD::ACUCowQty300}}},
    {"MilkThemHard", "icon/milk", "MILKTHEMHARD", &PD::ACUMilkBD,
     {{1000, &PD::ACUMilk1e3}, {200000, &PD::ACUMilk2e5}, {1e10, &PD::ACUMilk1e10}}},
    {"Leftover", "icon/residue", "LEFTOVER", &PD::ACUResidueBD,
     {{25, &PD::ACUResidue25}, {1000, &PD::ACUResidue1000}, {500000, &PD::ACUResidue5e5}}},
    {"IGotKidnaped", "icon/ascension", "ASCENDED", &PD::ACUAscensionCount,
     {{1, &PD::ACUAscensionCount1}, {5, &PD::ACUAscensionCount5}, {15, &PD::ACUAscensionCount15}}},
    {"CasinoRoyal", "icon/whack-point", "WHACKED", &PD::ACUWhackScoreBD,
     {{10000, &PD::ACUWhackScore1e4}, {1e8, &PD::ACUWhackScore1e8}, {1e14, &PD::ACUWhackScore1e14}}},
    {"IHaveStyle", "icon/item-rating", "IMPIMP", &PD::ACUBestItemRatingBD,
     {{1e6, &PD::ACUBestItemRating1e6}, {1e9, &PD::ACUBestItemRating1e9}, {1e12, &PD::ACUBestItemRating1e12}}},
    {"IFeelStrong", "icon/reincarnation-shop", "IMSTRONG", &PD::ACUReincP3Level,
     {{50, &PD::ACUReincP3Level50}, {250, &PD::ACUReincP3Level250}, {1000, &PD::ACUReincP3Level1000}}},
    {"CatchThemAll", "icon/pet-capture", "CATCHTHEM", &PD::ACUPetCaptured,
     {{1, &PD::ACUPetCaptured1}, {10, &PD::ACUPetCaptured10}, {50, &PD::ACUPetCaptured50}}},
    {"Experimentation", "icon/combo", "EXPERIMENT", &PD::ACUPetComboFound,
     {{5, &PD::ACUPetComboFound5}, {25, &PD::ACUPetComboFound25}, {100, &PD::ACUPetComboFound100}}},
    {"EndlessJourney", "icon/expedition-time", "HOUREXPE", &PD::ACUHourSpentInExpedition,
     {{25, &PD::ACUHourSpentInExpedition25}, {250, &PD::ACUHourSpentInExpedition250}, {2500, &PD::ACUHourSpentInExpedition2500}}},
    {"CleaningDay", "icon/expedition-damage", "WAVEEXPE", &PD::ACUTotalWaveExpedition,
     {{20, &PD::ACUTotalWaveExpedition20}, {150, &PD::ACUTotalWaveExpedition150}, {900, &PD::ACUTotalWaveExpedition900}}},
    {"PreciousToken", "icon/expedition-token", "TOKENEXPE", &PD::ACUExpeditionToken,
     {{50, &PD::ACUExpeditionToken50}, {600, &PD::ACUExpeditionToken600}, {7500, &PD::ACUExpeditionToken7500}}},
    {"NeverOnTime", "icon/clock", "CHARGESPENT", &PD::ACUChargeSpent,
     {{5, &PD::ACUChargeSpent5}, {15, &PD::ACUChargeSpent15}, {75, &PD::ACUChargeSpent75}}},
    {"BigCollection", "icon/card", "CARDLEVEL", &PD::ACUCardLevel,
     {{10, &PD::ACUCardLevel10}, {50, &PD::ACUCardLevel50}, {250, &PD::ACUCardLevel250}}},
    {"KingOfDediradi", "icon/healthy-potato", "HEALTHYPOTATO", &PD::ACUHealthyPotato,
     {{1e8, &PD::ACUHealthyPotato1e8}, {1e25, &PD::ACUHealthyPotato1e25}, {1e70, &PD::ACUHealthyPotato1e70}}},
    {"BestRuzozaInTown", "icon/plant-rank", "TOTALPLANT", &PD::ACUPlantTotalRank,
     {{75, &PD::ACUPlantTotalRank75}, {2000, &PD::ACUPlantTotalRank2000}, {100000, &PD::ACUPlantTotalRank1e5}}},
    {"KeepCalmAndEatFrenchFries", "icon/fries", "FRENCHFRIES", &PD::ACUFrenchFries,
     {{50, &PD::ACUFrenchFries50}, {50000, &PD::ACUFrenchFries1500}, {5e8, &PD::ACUFrenchFries50000}}},
    {"IsThatABug", "icon/grasshopper", "GRASSHOPPER", &PD::ACUGrasshopper,
     {{5, &PD::ACUTotalGrasshopper5}, {125, &PD::ACUTotalGrasshopper125}, {5000, &PD::ACUTotalGrasshopper5000}}},
    {"SpreadLikePlague", "icon/contagion", "CONTAGION", &PD::ACUContagionCleared,
     {{10, &PD::ACUContagionCleared10}, {750, &PD::ACUContagionCleared750}, {15000, &PD::ACUContagionCleared15000}}},
    {"NoWheyMate", "icon/protein", "PROTEIN", &PD::ACUProteinCreated,
     {{10000, &PD::ACUProteinCreated1e4}, {1e7, &PD::ACUProteinCreated1e7}, {1e12, &PD::ACUProteinCreated1e12}}},
    {"QualityWork", "icon/assembly", "ASSEMBLY", &PD::ACUTotalAssemblyLine,
     {{20, &PD::ACUTotalAssemblyLine20}, {350, &PD::ACUTotalAssemblyLine350}, {1800, &PD::ACUTotalAssemblyLine1800}}},
    {"DangerousProfession", "icon/mining", "MINERAL", &PD::ACUMineralMined,
     {{10000, &PD::ACUMineralMined1e4}, {1e6, &PD::ACUMineralMined1e6}, {1e8, &PD::ACUMineralMined1e8}}},
    {"AtlantisSeeker", "icon/outpost", "OUTPOST", &PD::ACUOutpostFound,
     {{5, &PD::ACUOutpostFound5}, {25, &PD::ACUOutpostFound25}, {200, &PD::ACUOutpostFound200}}},
    {"RealEstateMogul", "icon/builder", "BUILDING", &PD::ACUBuildingLevel,
     {{5, &PD::ACUBuildingLevel5}, {25, &PD::ACUBuildingLevel25}, {200, &PD::ACUBuildingLevel200}}},
    {"BarterKings", "icon/trade", "TRADE", &PD::ACUTradeDone,
     {{30, &PD::ACUTradeDone30}, {500, &PD::ACUTradeDone500}, {3500, &PD::ACUTradeDone3500}}},
    {"FamousAndClassy", "icon/renown", "RENOWN", &PD::ACUTownRenown,
     {{5, &PD::ACUTownRenown5}, {20, &PD::ACUTownRenown20}, {100, &PD::ACUTownRenown100}}},
    {"ClassPimp", "icon/subclass-exp", "SUBLEVEL", &PD::ACUSubClassLevel,
     {{50, &PD::ACUSubClassLevel50}, {750, &PD::ACUSubClassLevel1000}, {3000, &PD::ACUSubClassLevel15000}}},
    {"DungeonAndPortal", "icon/portal", "PORTALFLOOR", &PD::ACUPortalFloor,
     {{20, &PD::ACUPortalFloor20}, {150, &PD::ACUPortalFloor150}, {750, &PD::ACUPortalFloor750}}},
    {"GreenGiant", "icon/seed", "MEGASEEDQTY", &PD::ACUMegaSeedQty,
     {{10, &PD::ACUMegaSeedQty10}, {100, &PD::ACUMegaSeedQty100}, {2500, &PD::ACUMegaSeedQty2500}}},
};
// clang-format on

}  // namespace Counters
