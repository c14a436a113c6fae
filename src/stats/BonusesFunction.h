#pragma once

#include "Manager.h"

// What every feature together makes of each gain of the game: one operation for each, which writes its
// result into the record. They can be called at any time and in any order.
class BonusesFunction : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  // Computes what a bonus of this kind feeds (BonusIDEnum).
  void ForceUpdateBonus(int bonusID);

  // The battle
  void DediradiBonusesCalc();
  void SweetDediradiBonusesCalc();
  void PlayerExpBonusesCalc();
  void FightingEfficiencyCalc();
  void DeathPerkBonusCalc();
  void SkullPowderBonusCalc();
  void ItemRatingBonusCalc();
  void DediradiUpgradeBonus();
  void SkullsUpgradeBonus();
  void SpawnMoreDediradiCalc();
  void FewerDediradiCalc();
  void DediradiSpawnSpeedCalc();

  // Items
  void EnhancingMaterialQuantityCalc();
  void InventorySlotCount();
  float MinRating() const;
  int MinRarity() const;
  int EnhancingBonus() const;
  double MaterialConvertRatio() const;
  void DropLimitsCalc();

  // Classes, reincarnation and the whack game
  void AddClassAttributeInstant();
  void NodeBaseStatsCalc();
  void ReincarnationBonusCalc();
  void ReincarnationPtsBonusCalc();
  void TimerReincarnationBonusCalc();
  void WhackScoreCalc();
  void WhackDurationCalc();

  // Worms
  void BreedingTimer();
  void WormChanceCalc();
  void WormQtyCalc();
  // What the difficulty alone makes of the worms that are found in an area.
  double WormDifficultyFactor(int difficulty, int area) const;
  void LarvaChanceCalc();
  void LarvaEfficiencyCalc();
  void LarvaQtyCalc();
  void ConfeptionExpBonusCalc();
  void PoopBonusCalc();

  // Cows
  void MilkingTimer();
  void MilkBonusCalc();
  void ResidueBonusCalc();
  void BrewExpCalc();
  void CalciumBonusCalc();
  void FermentingBonusCalc();

  // Pets, expeditions and cards
  void PetCaptureChanceCalc();
  void PetLevelExpCalc();
  void PetRankExpCalc();
  void PetDamageCalc();
  void ExpeditionResourceRewardCalc();
  void ExpeditionTokenBonusesCalc();
  void CardPowerCalc();
  void CardExpCalc();
  void ChargeTransfertPowerCalc();

  // Farming
  void HealthyPotatoBonusCalc();
  void PlantTotalProductionCalc();
  void PlantManualProductionCalc();
  void PlantGrowingSpeedCalc();
  void PlantRankExpCalc();
  void PlantFriesEarningCalc();
  void PlantFriesEarningSCCalc();
  void PlantProteinEarningCalc();
  void AssemblyCostReductionCalc();
  void GrasshopperDamageCalc();
  void ContagionHPCalc();
  void TimerFriesPrestigeBonusCalc();
  LargeNumber PlantImprovement(int level) const;

  // Outposts and the town
  void MiningPowerCalc();
  void MiningExpCalc();
  void OutpostMineralQuantityCalc();
  void OutpostDropChance();
  void MinerUpgradePriceReductionCalc();
  void MineralTypeChanceCalc();
  void TownBuildFasterCalc();
  void OutpostLevelCalc();
  void TownRenownBonusCalc();

  // The portal
  void SubClassExpCalc();
  void SeedChunksCalc();

  // Factors on the prices of two shops
  LargeNumber SweetDediradiReduction() const;
  LargeNumber SkullPowderReduction() const;

  // What event points add to a bonus that opened with this number of ascensions.
  double EventMulti(int asc, double baseExp) const;

  // How much a soul-shop item or a potion adds to a result by its exponent. Only the soul shop reads them.
  LargeNumber soulPotatoDiggerBonus;
  LargeNumber soulSweetPotatoDiggerBonus;
  LargeNumber soulClassExpLeechBonus;
  LargeNumber soulSkullsBonus;
  LargeNumber soulSkullPowderBonus;
  LargeNumber soulPotatoPotion;
  LargeNumber soulSweetPotatoPotion;
  LargeNumber soulClassExpPotion;
  LargeNumber soulSkullPotion;
  LargeNumber soulSkullPowderPotion;
  LargeNumber soulConfectionExpPotion;
};
