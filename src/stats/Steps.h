#pragma once

#include "PlayerData.h"
#include "UniqueUpgrades.h"

// What a level of something bought gives. The formulas and the windows both read it here.

// Where a shop's table has a column for it, the row is found by the field of the level.
double UpgradeStep(double PlayerData::*level);
double UpgradeBoost(const PlayerData& PD, double PlayerData::*level);  // by its death perk
double PerkStep(double PlayerData::*level);
double EvolutionStep(const PlayerData& PD, int32_t PlayerData::*sweetPotatoLevel);   // with its skull powder
double EvolutionShare(const PlayerData& PD, int32_t PlayerData::*sweetPotatoLevel);  // where levels add up
double ConfectionStep(const PlayerData& PD, LargeNumber PlayerData::*level);
double EventPointFactor(const class GameManager& GM, int32_t bonusID);
struct SoulStep {
  double share;
  bool linear;  // its levels add up, and count above the cap too
};
SoulStep SoulStepOf(const PlayerData& PD, int32_t PlayerData::*level);

const auto& RowWith(const auto& table, auto level, auto levelOfRow) {
  const auto row = std::ranges::find(table, level, levelOfRow);
  if (row == std::end(table)) qFatal("A formula names a row that its table lacks");
  return *row;
}

// The other shops.
template <class Number>
struct LevelStep {
  constexpr LevelStep(int (*level)(const PlayerData&), Number each) : level(level), each(each) {}

  // Of all levels, where they add up.
  Number operator()(const PlayerData& PD) const { return each * level(PD); }
  // Of one level, where they multiply.
  double Factor() const { return 1 + each; }
  double Percent() const { return std::abs(100 * each); }
  // "5%". A step that counts in percent itself has the scale 1.
  QString Text(int scale = 100) const { return QString::number(std::abs(scale * each)) + '%'; }

  int (*level)(const PlayerData&);
  Number each;  // a share, or so many
};

namespace Steps {

#define LEVEL(field) [](const PlayerData& PD) { return ToInt(PD.field); }
#define BOUGHT(kind) [](const PlayerData& PD) { return Bought(PD, Unique::kind); }

// Of the reincarnation shop
constexpr LevelStep UpgradePriceReduction{LEVEL(UpgradePriceReductionLevel), -0.5};
constexpr LevelStep DeathPerkPriceReduction{LEVEL(DeathPerkPriceReductionLevel), -0.5};
constexpr LevelStep BuffDuration{LEVEL(BuffDurationLevel), 0.2f};
constexpr LevelStep MinDropRating{LEVEL(MinDropRatingLevel), 0.01f};
constexpr LevelStep MoreLarvaChance{LEVEL(MoreLarvaChanceLevel), 0.1};
constexpr LevelStep ReduceCowPrice{LEVEL(ReduceCowPriceLevel), -0.1};
constexpr LevelStep ClassExp{LEVEL(ClassExpLevel), 0.2};
constexpr LevelStep ItemRating{LEVEL(ItemRatingLevel), 0.1};
constexpr LevelStep REMilkBonus{LEVEL(REMilkBonusLevel), 0.1};
constexpr LevelStep REBrewExpBonus{LEVEL(REBrewExpBonusLevel), 0.1};
constexpr LevelStep RECalciumBonus{LEVEL(RECalciumBonusLevel), 0.05};
constexpr LevelStep ReincNodeBonus{LEVEL(ReincNodeBonusLevel), 0.1};

// Of the whack shop
constexpr LevelStep WAPGameLenghtBonus{LEVEL(WAPGameLenghtBonus), 3};
constexpr LevelStep WAPPointEarnedBonus{LEVEL(WAPPointEarnedBonus), 2};
constexpr LevelStep WAPComboMax{LEVEL(WAPComboMax), 10};
constexpr LevelStep WAPGreenPotato{LEVEL(WAPGreenPotato), 0.5};
constexpr LevelStep WAPAutoPlaySpeed{LEVEL(WAPAutoPlaySpeed), 0.05};
constexpr LevelStep WAPAutoWhackMinimum{LEVEL(WAPAutoWhackMinimum), 0.05};
constexpr LevelStep WAPCowPriceReduction{LEVEL(WAPCowPriceReduction), -0.05};
constexpr LevelStep WAPClickSpeedDecreaseSlower{LEVEL(WAPClickSpeedDecreaseSlower), 0.2f};
constexpr LevelStep WAPLarvaEff{LEVEL(WAPLarvaEff), 0.02};
constexpr LevelStep WAPAutoScrapperMaterial{LEVEL(WAPAutoScrapperMaterial), 0.05};
constexpr LevelStep WAPItemRating{LEVEL(WAPItemRating), 0.02};
constexpr LevelStep WAPResidueBonus{LEVEL(WAPResidueBonus), 0.02};
constexpr LevelStep WAPReincPtsBonus{LEVEL(WAPReincPtsBonus), 0.01};
constexpr LevelStep WAPEquipmentMaterialCostReduction{LEVEL(WAPEquipmentMaterialCostReduction), 0.04};
constexpr LevelStep WAPPotatoBossWalkSpeed{LEVEL(WAPPotatoBossWalkSpeed), 0.25};
constexpr LevelStep WAPPetDropChance{LEVEL(WAPPetDropChance), 0.05};
constexpr LevelStep WAPExpeditionToken{LEVEL(WAPExpeditionToken), 0.02};
constexpr LevelStep WAPCardChargeTimer{LEVEL(WAPCardChargeTimer), 0.01};
constexpr LevelStep WAPOutpostMineralChance{LEVEL(WAPOutpostMineralChance), 0.05};
constexpr LevelStep WAPBuildingTimeReduction{LEVEL(WAPBuildingTimeReduction), 0.02};
constexpr LevelStep WAPTradeCenterBetterDeal{LEVEL(WAPTradeCenterBetterDeal), 0.01f};
constexpr LevelStep WAPTownRenownBonus{LEVEL(WAPTownRenownBonus), 0.05};
constexpr LevelStep WAPOutpostChance{LEVEL(WAPOutpostChance), 0.01f};
constexpr LevelStep WAPHardnessScaling{LEVEL(WAPHardnessScaling), 0.01};

// Of the residue shop
constexpr LevelStep CowShopWhackScore{LEVEL(CowShopWhackScore), 0.05};
constexpr LevelStep CowShopHealthyPotato{LEVEL(CowShopHealthyPotato), 0.05};
constexpr LevelStep CowShopResidueBonus{LEVEL(CowShopResidueBonus), 0.25};
constexpr LevelStep CowShopFries{LEVEL(CowShopFries), 0.02};
constexpr LevelStep CowShopLarvaEff{LEVEL(CowShopLarvaEff), 0.25};
constexpr LevelStep CowShopGrasshopperDmg{LEVEL(CowShopGrasshopperDmg), 0.1};
constexpr LevelStep CowShopProtein{LEVEL(CowShopProtein), 0.05};
constexpr LevelStep CowShopLarvaQty{LEVEL(CowShopLarvaQty), 0.25};
constexpr LevelStep CowShopExpeditionToken{LEVEL(CowShopExpeditionToken), 0.05};
constexpr LevelStep CowShopPetCaptureChance{LEVEL(CowShopPetCaptureChance), 0.05};
constexpr LevelStep CowShopHardnessScaling{LEVEL(CowShopHardnessScaling), 0.01};
constexpr LevelStep CowShopStoneChanceScaling{LEVEL(CowShopStoneChanceScaling), 0.0002};
constexpr LevelStep CowShopSweetPotato{LEVEL(CowShopSweetPotato), 0.05};

// Of the expedition shop
constexpr LevelStep ExpeShopPetDropChance{LEVEL(ExpeShopPetDropChanceLevel), 0.05};
constexpr LevelStep ExpeShopPetDamage{LEVEL(ExpeShopPetDamageLevel), 0.05};
constexpr LevelStep ExpeShopPetLevelScalingReduction{LEVEL(ExpeShopPetLevelScalingReductionLevel), 0.02};
constexpr LevelStep ExpeShopAttackHP{LEVEL(ExpeShopAttackHPLevel), 0.05};
constexpr LevelStep ExpeShopEnhancingCostReduction{LEVEL(ExpeShopEnhancingCostReductionLevel), 0.04};
constexpr LevelStep ExpeShopSweetPotato{LEVEL(ExpeShopSweetPotatoLevel), 0.05};
constexpr LevelStep ExpeShopSweetPotatoReduction{LEVEL(ExpeShopSweetPotatoReductionLevel), -0.01};
constexpr LevelStep ExpeShopSkullPowder{LEVEL(ExpeShopSkullPowderLevel), 0.05};
constexpr LevelStep ExpeShopSkullPowderReduction{LEVEL(ExpeShopSkullPowderReductionLevel), -0.01};
constexpr LevelStep ExpeShopOutpostMineralChance{LEVEL(ExpeShopOutpostMineralChanceLevel), 0.05};
constexpr LevelStep ExpeShopHardnessScaling{LEVEL(ExpeShopHardnessScalingLevel), 0.01};
constexpr LevelStep ExpeShopOutpostChance{LEVEL(ExpeShopOutpostChanceLevel), 0.01f};
constexpr LevelStep ExpeShopOutpostLevel{LEVEL(ExpeShopOutpostLevelLevel), 2};
constexpr LevelStep ExpeShopMineralChanceScaling{LEVEL(ExpeShopMineralChanceScalingLevel), 0.0002};
constexpr LevelStep ExpeShopBuildingTimeReduction{LEVEL(ExpeShopBuildingTimeReductionLevel), 0.02};
constexpr LevelStep ExpeShopTradeCenterFasterCharge{LEVEL(ExpeShopTradeCenterFasterChargeLevel), 0.02};
constexpr LevelStep ExpeShopTradeCenterBetterDeal{LEVEL(ExpeShopTradeCenterBetterDealLevel), 0.02f};
constexpr LevelStep ExpeShopTownRenownBonus{LEVEL(ExpeShopTownRenownBonusLevel), 0.05};

// Of the farm's shop
constexpr LevelStep FarmingShopPlantTotalProduction{LEVEL(FarmingShopPlantTotalProduction), 0.25};
constexpr LevelStep FarmingShopPlantGrowingSpeed{LEVEL(FarmingShopPlantGrowingSpeed), 0.05};
constexpr LevelStep FarmingShopPlantRankExpEarned{LEVEL(FarmingShopPlantRankExpEarned), 0.1};
constexpr LevelStep FarmingShopPlantManualHarvestFormula{LEVEL(FarmingShopPlantManualHarvestFormula), 0.02};
constexpr LevelStep FarmingShopPlantHealthyPotatoEarning{LEVEL(FarmingShopPlantHealthyPotatoEarning), 0.1};
constexpr LevelStep FarmingShopFriesEarning{LEVEL(FarmingShopFriesEarning), 0.05};
constexpr LevelStep FarmingShopFriesHealthyBonus{LEVEL(FarmingShopFriesHealthyBonus), 0.01};
constexpr LevelStep FarmingShopFriesGrasshopperDamage{LEVEL(FarmingShopFriesGrasshopperDamage), 0.1};
constexpr LevelStep FarmingShopFriesContagionHP{LEVEL(FarmingShopFriesContagionHP), 0.25};
constexpr LevelStep FarmingShopFriesProtein{LEVEL(FarmingShopFriesProtein), 0.1};
constexpr LevelStep FarmingShopFriesAssemblyCost{LEVEL(FarmingShopFriesAssemblyCost), 0.25};

// Of the farm's unique upgrades
constexpr LevelStep UniquePetDropChance{BOUGHT(PetDropChance), 0.2};
constexpr LevelStep UniqueMinimumRating{BOUGHT(MinimumRating), 0.02f};
constexpr LevelStep UniqueFreeEnhancing{BOUGHT(FreeEnhancing), 4};
constexpr LevelStep UniqueMaterialConversion{BOUGHT(MaterialConversion), 0.05};
constexpr LevelStep UniqueExpeditionTokens{BOUGHT(ExpeditionTokens), 0.05};
constexpr LevelStep UniqueReincarnationPoints{BOUGHT(ReincarnationPoints), 0.1};
constexpr LevelStep UniqueMineralChance{BOUGHT(MineralChance), 0.05};
constexpr LevelStep UniqueBuildingTime{BOUGHT(BuildingTime), 0.1};
constexpr LevelStep UniqueOutpostChance{BOUGHT(OutpostChance), 0.05f};
constexpr LevelStep UniqueImprovedMining{BOUGHT(ImprovedMining), 2};
constexpr LevelStep UniqueSweetPotato{BOUGHT(SweetPotato), 0.1};
constexpr LevelStep UniqueSweetPotatoReduction{BOUGHT(SweetPotatoReduction), -0.03};
constexpr LevelStep UniqueSkullPowder{BOUGHT(SkullPowder), 0.1};
constexpr LevelStep UniqueSkullPowderReduction{BOUGHT(SkullPowderReduction), -0.03};

// Of the challenges' paths
constexpr LevelStep PathLarvaResidueBonus{LEVEL(PathLarvaResidueBonus), 0.15};
constexpr LevelStep PathWormPoopBonus{LEVEL(PathWormPoopBonus), 0.15};
constexpr LevelStep PathMilkBrewingBonus{LEVEL(PathMilkBrewingBonus), 0.15};
constexpr LevelStep PathDediradiUpgradeBonus{LEVEL(PathDediradiUpgradeBonus), 0.05};
constexpr LevelStep PathSkullsUpgradeBonus{LEVEL(PathSkullsUpgradeBonus), 0.05};
constexpr LevelStep PathDropItemRatingBonus{LEVEL(PathDropItemRatingBonus), 0.15};

#undef LEVEL
#undef BOUGHT

// Levels that several shops sell, or several tiles of one
constexpr double residueEndless = 0.01, allMiners = 0.02, chargePower = 0.0025, chargeKept = 0.1,
                 expeditionScaling = 0.0025, plantImprovement = 0.02;
constexpr int scalingByTokens = 2;  // so many steps of `expeditionScaling` is a level of the expedition shop
constexpr double scalingBySeeds = 1.75;  // and so many levels of the portal's shop are one step
constexpr float whackBuff = 0.05f, whackBuffBase = 0.25f;

// Of the death perks, and the reincarnation shop's exponent on potatoes
constexpr double baseAttackSpeed = 2, attackSpeed = 0.05, weakerPotatoes = 0.99, potatoExponent = 0.01;

// Added to an exponent: by a potion's strength, the same for an evolved currency, and by a soul item's level
constexpr double potionExponent = 0.02, evolvedPotion = 0.01, soulExponent = 0.01;

// Where a share begins, and what a level adds to a miner's
constexpr double friesBase = 0.1, autoWhackBase = 0.25, minerSpecialBase = 0.25, minerSpecial = 0.01;

// The percent of an expedition's throw for an outpost that each transcendence takes away
constexpr double outpostThrow = 7.5;

}  // namespace Steps
