/*
 * Computes the bonuses for miners, outposts, the town and the portal's subclasses from the levels
 * the player holds. Most are chains on Product, while the outpost drop chance and the outpost
 * level are plain sums. Results go to PD, except subclass experience and seed chunks, which are
 * stored in POMA. No function here directly reads another's result, so each can be run alone when
 * one of its sources changes.
 */
#include "MinerMain.h"
#include "Product.h"

// Outposts and their miners, the town, the portal.

void BonusesFunction::MiningPowerCalc() {
  // Power gets the factor of one level, 1.02, and the number of levels, because these levels
  // compound: ten give about 1.22, not 1.2. PortalBonus::MinerPow is used by two different links,
  // SubClass and ToTheSubClass, so changing it affects the result in both places.
  PD.MiningPowerBonuses = Product(GM)
                              .Power(1 + Steps::allMiners, PD.GlobalMinerUpgradeLevel[MinerMain::AllPower])
                              .Ascension(16)
                              .Expedition(Expedition::MiningPower)
                              .Equipment(EquipmentBonus::MINING_POWER)
                              .Card(BonusIDEnum::MININGPOWER)
                              .SoulItem(&PlayerData::SoulDriller)
                              .Potion(PD.SoulPotionMineralMinerBonus)
                              .Pets(BonusIDEnum::MININGPOWER)
                              .Assembler(BonusIDEnum::MININGPOWER)
                              .Evolution(&PlayerData::SPMiningPow)
                              .SubClass(PortalBonus::MinerPow)
                              .Gem(BonusIDEnum::MININGPOWER)
                              .ToTheSubClass(PortalBonus::MinerPow);
  // Must follow the assignment, or the miners would be refreshed while the old bonus is still
  // stored. The experience bonus below has no such follow-up.
  GM.MIMA->RefreshPowers();
}

// Built like the mining power, but with its own row of GlobalMinerUpgradeLevel. The row and the
// enum values have to be changed together when one formula is copied from the other.
void BonusesFunction::MiningExpCalc() {
  PD.MiningExpBonuses = Product(GM)
                            .Power(1 + Steps::allMiners, PD.GlobalMinerUpgradeLevel[MinerMain::AllExp])
                            .Ascension(14)
                            .Expedition(Expedition::MiningExp)
                            .Equipment(EquipmentBonus::MINING_EXP)
                            .Card(BonusIDEnum::MININGEXP)
                            .SoulItem(&PlayerData::SoulMiningGloves)
                            .Pets(BonusIDEnum::MININGEXP)
                            .Assembler(BonusIDEnum::MININGEXP)
                            .SubClass(PortalBonus::MinerExp)
                            .Gem(BonusIDEnum::MININGEXP)
                            .ToTheSubClass(PortalBonus::MinerExp);
}

// Stores two values. If the quantity goes from 40 down to 25, the current bonus becomes 25 while
// the one for trade stays at 40. The maximum is taken last because it needs the new quantity, and
// a passing peak is kept too.
void BonusesFunction::OutpostMineralQuantityCalc() {
  PD.OutpostMineralQuantityBonuses =
      Product(GM)
          .Power(1 + Steps::allMiners, PD.GlobalMinerUpgradeLevel[MinerMain::Quantity])
          .Equipment(EquipmentBonus::OUTPOST_MINERAL_QTY)
          .AscensionLevels(19)
          .PortalShopLine(PortalShop::OutpostResourceAmount)
          .Expedition(Expedition::Minerals);
  // Trade follows the best there ever was.
  PD.OutpostMineralQtyBonusTrade = Max(PD.OutpostMineralQtyBonusTrade, PD.OutpostMineralQuantityBonuses);
}

void BonusesFunction::OutpostDropChance() {
  // The shares are added before they act, so ten, five and two levels give 1 + 0.1 + 0.05 + 0.1 =
  // 1.25. As separate factors they would give about 1.27.
  PD.OutpostDropChanceR =
      1 + Steps::WAPOutpostChance(PD) + Steps::ExpeShopOutpostChance(PD) + Steps::UniqueOutpostChance(PD);
}

// The result is a factor that shrinks, not the share taken off. Each level multiplies by 0.98, so
// ten leave about 0.82, and more levels never bring it to zero or below.
void BonusesFunction::MinerUpgradePriceReductionCalc() {
  PD.MinerUpgradePriceReductionBonuses = Product(GM).AscensionPower(18).Power(
      1 - Steps::allMiners, PD.GlobalMinerUpgradeLevel[MinerMain::Prices]);
}

void BonusesFunction::MineralTypeChanceCalc() {
  // Power is for steps whose levels multiply, Levels for steps whose levels add up. With the same
  // share of 0.05, four levels make about 1.216 in the first case and 1.2 in the second.
  PD.MineralTypeChanceBonuses = Product<double>(GM)
                                    .Combos(Pet::Combo::RareMinerals)
                                    .Power(Steps::UniqueMineralChance)
                                    .Levels(Steps::WAPOutpostMineralChance)
                                    .SoulItem(&PlayerData::SoulMagnifyingGlass)
                                    .Levels(Steps::ExpeShopOutpostMineralChance)
                                    .PortalShopLine(PortalShop::OutpostRarity);
}

// The steps named as time reductions hold positive shares, so this bonus rises above 1 with
// levels, unlike the miners' price factor. Five levels in each of the two shops under Levels give
// 1.1 * 1.1 = 1.21.
void BonusesFunction::TownBuildFasterCalc() {
  PD.TownBuildFasterBonuses = Product<double>(GM)
                                  .Combos(Pet::Combo::BuildingSpeed)
                                  .Power(Steps::UniqueBuildingTime)
                                  .Levels(Steps::WAPBuildingTimeReduction)
                                  .Levels(Steps::ExpeShopBuildingTimeReduction)
                                  .SoulItem(&PlayerData::SoulCrane)
                                  .Potion(PD.SoulPotionBuildingRenownBonus)
                                  .Assembler(BonusIDEnum::BUILDINGSPEED)
                                  .PortalShopLine(PortalShop::TownBuildingTime)
                                  .Generator(Transcendence::BUILDTIME);
}

void BonusesFunction::OutpostLevelCalc() {
  // A number of levels, not a factor, so it is 0 when nothing is owned. Each shop level counts as
  // 2: four from the miners, five from expeditions and three shop levels make 4 + 5 + 6 = 15.
  // Expedition and evolution are turned into whole numbers separately, so their fractions can't
  // join into an extra level.
  PD.OutpostLevelBonuses = PD.GlobalMinerUpgradeLevel[MinerMain::OutpostLevel] +
                           ToInt(GM.EXPM->GetExpeditionBonus(Expedition::OutpostLevels)) +
                           Steps::ExpeShopOutpostLevel(PD) +
                           ToInt(EvolutionStep(PD, &PlayerData::SPOutpostLevel) * PD.SPOutpostLevel);
}

void BonusesFunction::TownRenownBonusCalc() {
  // SoulPotionBuildingRenownBonus feeds this and TownBuildFasterCalc, so a change to that potion
  // calls for both.
  PD.TownRenownBonuses = Product<double>(GM)
                             .Levels(Steps::WAPTownRenownBonus)
                             .Power(Steps::ExpeShopTownRenownBonus)
                             .SoulItem(&PlayerData::SoulAdsBanner)
                             .Potion(PD.SoulPotionBuildingRenownBonus)
                             .Assembler(BonusIDEnum::RENOWNBONUS)
                             .Equipment(EquipmentBonus::RENOWN_BONUS)
                             .Evolution(&PlayerData::SPRenownExp)
                             .Pets(BonusIDEnum::RENOWNBONUS)
                             .Expedition(Expedition::Renown)
                             .SubClassTalent(BonusIDEnum::RENOWNBONUS)
                             .Gem(BonusIDEnum::RENOWNBONUS);
}

void BonusesFunction::SubClassExpCalc() {
  // Written to POMA, which must exist by now. The potion's field is shared with SeedChunksCalc, so
  // both need a new run when it changes.
  GM.POMA->EXPBoni = Product(GM)
                         .Pets(BonusIDEnum::SUBCLASSEXP)
                         .Combos(Pet::Combo::SubclassExp)
                         .PortalShopLine(PortalShop::SubClassExp)
                         .Expedition(Expedition::SubclassExp)
                         .Building(Building::SubclassExp)
                         .Card(BonusIDEnum::SUBCLASSEXP)
                         .Assembler(BonusIDEnum::SUBCLASSEXP)
                         .SoulItem(&PlayerData::SoulOldTablette)
                         .Potion(PD.SoulPotionSubClassSeedBonus)
                         .Equipment(EquipmentBonus::SUBCLASSEXP)
                         .SubClassTalent(BonusIDEnum::SUBCLASSEXP)
                         .Generator(Transcendence::SUBCLASSEXP)
                         .Gem(BonusIDEnum::SUBCLASSEXP);
}

// SubClassTalent appears twice because two talents count here, under SEEDCHUNKS and HOERSPECIAL.
// ForceUpdateBonus sends both ids to this function, so a change in either reaches the same result.
void BonusesFunction::SeedChunksCalc() {
  GM.POMA->SeedBoni = Product<double>(GM)
                          .Pets(BonusIDEnum::SEEDCHUNKS)
                          .Combos(Pet::Combo::SeedChunks)
                          .PortalShopLine(PortalShop::PortalPoints)
                          .Expedition(Expedition::SeedChunks)
                          .Building(Building::SeedChunks)
                          .Card(BonusIDEnum::SEEDCHUNKS)
                          .Assembler(BonusIDEnum::SEEDCHUNKS)
                          .SoulItem(&PlayerData::SoulSeedDetector)
                          .Potion(PD.SoulPotionSubClassSeedBonus)
                          .SubClassTalent(BonusIDEnum::SEEDCHUNKS)
                          .SubClassTalent(BonusIDEnum::HOERSPECIAL)
                          .Generator(Transcendence::SEEDS)
                          .Gem(BonusIDEnum::SEEDCHUNKS);
}
