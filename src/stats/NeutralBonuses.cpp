/*
 * Puts bonus fields of PlayerData at the value that changes nothing: 1 for a factor, 0 for an
 * amount to add. The subset for an ascension has its own function, which the full reset calls
 * before it sets the rest, so a field belongs in just one of the two lists. What was computed
 * before is overwritten.
 */
#include "NeutralBonuses.h"

void NeutralBonusesOfAscension(PlayerData& PD) {
  PD.DediradiBonusesBD = PD.SweetDediradiBonusesBD = PD.PlayerExpBonusesBD = 1;
  PD.DeathPerkBonusesBD = PD.ReincarnationBonusesBD = PD.ReincPtsBonusesBD = 1;
  PD.PoopBonusesBD = PD.PetDamageBonusesBD = PD.ItemRatingBonusesBD = 1;
  PD.MilkBonusesBD = PD.BrewingExpBonusesBD = PD.CalciumBonusesBD = 1;
  PD.LarvaQtyBonusBD = PD.LarvaEfficiencyBonusBD = PD.WormQtyBonusBD = 1;
  PD.ResidueBonusesBD = PD.DediradiUpgradeBonusesBD = PD.SkullsUpgradeBonusesBD = 1;
  PD.PetLevelExpBonusesBD = PD.PetRankExpBonusesBD = PD.WhackScoreBonusesBD = 1;
  PD.CardPowerBonusesBD = PD.CardExpBonusesBD = 1;
  PD.DungeonDamageBonuses = PD.DungeonRewardBonuses = PD.ExpeditionResourceBonuses = 1;
  PD.ExpeditionTokenBonuses = PD.WhackTimerBonuses = PD.NodeBaseStatsBonuses = 1;
  PD.PetCaptureChanceBonuses = 1;
  // Zero, because a 1 would already count as something gained.
  PD.SpawnMoreDediradiBonuses = PD.FewerDediradiBonuses = PD.DediradiSpawnSpeedBonuses = 0;
  PD.ClassAttributeBonuses = 0;
}

void NeutralBonuses(PlayerData& PD) {
  NeutralBonusesOfAscension(PD);
  // From here on come the fields that NeutralBonusesOfAscension leaves standing; moving one up
  // there would make an ascension clear it too.
  PD.SkullPowderBonusesBD = PD.FermentingBonusesBD = PD.MinerUpgradePriceReductionBonuses = 1;
  PD.MiningPowerBonuses = PD.MiningExpBonuses = PD.OutpostMineralQuantityBonuses = 1;
  PD.PlantTotalProductionBonus = PD.PlantManualHarvestBonus = PD.PlantGrowingSpeedBonus = 1;
  PD.PlantRankExpBonus = PD.HealthyPotatoBonus = PD.OutpostMineralQtyBonusTrade = 1;
  PD.FrenchFriesBonus = PD.FrenchFriesSCBonus = PD.GrasshopperDamageBonus = 1;
  PD.ContagionHPReductionBonus = PD.ProteinBonus = PD.AssemblyCostReductionBonus = 1;
  PD.HealthyPotatoBonusUniqueShop = PD.FriesBonusUniqueShop = PD.GHDmgBonusUniqueShop = 1;
  PD.ContagionBonusUniqueShop = PD.ProteinBonusUniqueShop = 1;
  PD.MineralTypeChanceBonuses = PD.TownBuildFasterBonuses = PD.TownRenownBonuses = 1;
  PD.OutpostDropChanceR = 1;
  PD.OutpostLevelBonuses = 0;
}
