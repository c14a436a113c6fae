#include "MinerMain.h"
#include "Product.h"

// Outposts and their miners, the town, the portal.

void BonusesFunction::MiningPowerCalc() {
  PD.MiningPowerBonuses = Product(GM)
                              .Power(1.02, PD.GlobalMinerUpgradeLevel[0])
                              .AscensionPower(15, 1.02)
                              .AscensionLevels(15, 0.1)
                              .Expedition(21)
                              .Equipment(EquipmentBonus::MINING_POWER)
                              .Card(25)
                              .SoulItem(PD.SoulDriller)
                              .Potion(PD.SoulPotionMineralMinerBonus)
                              .Pets(BonusIDEnum::MININGPOWER)
                              .Assembler(BonusIDEnum::MININGPOWER)
                              .Evolution(0.25, PD.SPMiningPow, PD.SKPOMiningPow)
                              .SubClass(PortalBonus::MinerPow)
                              .Gem(BonusIDEnum::MININGPOWER)
                              .ToTheSubClass(PortalBonus::MinerPow);
  GM.MIMA->RefreshPowers();
}

void BonusesFunction::MiningExpCalc() {
  PD.MiningExpBonuses = Product(GM)
                            .Power(1.02, PD.GlobalMinerUpgradeLevel[1])
                            .AscensionPower(13, 1.02)
                            .AscensionLevels(13, 0.1)
                            .Expedition(19)
                            .Equipment(EquipmentBonus::MINING_EXP)
                            .Card(24)
                            .SoulItem(PD.SoulMiningGloves)
                            .Pets(BonusIDEnum::MININGEXP)
                            .Assembler(BonusIDEnum::MININGEXP)
                            .SubClass(PortalBonus::MinerExp)
                            .Gem(BonusIDEnum::MININGEXP)
                            .ToTheSubClass(PortalBonus::MinerExp);
}

void BonusesFunction::OutpostMineralQuantityCalc() {
  PD.OutpostMineralQuantityBonuses = Product(GM)
                                         .Power(1.02, PD.GlobalMinerUpgradeLevel[2])
                                         .Equipment(EquipmentBonus::OUTPOST_MINERAL_QTY)
                                         .AscensionLevels(18, 0.05)
                                         .PortalShopLine(PortalShop::OutpostResourceAmount)
                                         .Expedition(27);
  // Trade follows the best there ever was.
  PD.OutpostMineralQtyBonusTrade = Max(PD.OutpostMineralQtyBonusTrade, PD.OutpostMineralQuantityBonuses);
}

void BonusesFunction::OutpostDropChance() {
  PD.OutpostDropChanceR = 1 + 0.01f * PD.WAPOutpostChance + 0.01f * PD.ExpeShopOutpostChanceLevel +
                          0.05f * SumFromTo(PD.FarmingShopUniqueMainGame, 76, 80);
}

void BonusesFunction::MinerUpgradePriceReductionCalc() {
  PD.MinerUpgradePriceReductionBonuses =
      Product(GM).AscensionPower(17, 0.9).Power(0.98, PD.GlobalMinerUpgradeLevel[3]);
}

void BonusesFunction::MineralTypeChanceCalc() {
  PD.MineralTypeChanceBonuses = Product<double>(GM)
                                    .Combos(0.25, {95, 96, 97})
                                    .Power(1.05, SumFromTo(PD.FarmingShopUniqueMainGame, 45, 54))
                                    .Levels(0.05, PD.WAPOutpostMineralChance)
                                    .SoulItem(PD.SoulMagnifyingGlass, 1.1)
                                    .Levels(0.05, PD.ExpeShopOutpostMineralChanceLevel)
                                    .PortalShopLine(PortalShop::OutpostRarity);
}

void BonusesFunction::TownBuildFasterCalc() {
  const int uniques =
      SumFromTo(PD.FarmingShopUniqueMainGame, 58, 67) + SumFromTo(PD.FarmingShopUniqueMainGame, 71, 75);
  PD.TownBuildFasterBonuses = Product<double>(GM)
                                  .Combos(0.25, {98, 99, 113, 100})
                                  .Power(1.1, uniques)
                                  .Levels(0.02, PD.WAPBuildingTimeReduction)
                                  .Levels(0.02, PD.ExpeShopBuildingTimeReductionLevel)
                                  .SoulItem(PD.SoulCrane, 1.1)
                                  .Potion(PD.SoulPotionBuildingRenownBonus)
                                  .Assembler(BonusIDEnum::BUILDINGSPEED)
                                  .PortalShopLine(PortalShop::TownBuildingTime)
                                  .Generator(4);
}

void BonusesFunction::OutpostLevelCalc() {
  PD.OutpostLevelBonuses = PD.GlobalMinerUpgradeLevel[4] + ToInt(GM.EXPM->GetExpeditionBonus(24)) +
                           2 * PD.ExpeShopOutpostLevelLevel +
                           ToInt((1 + 0.01 * PD.SKPOOutpostLevel) * 5 * PD.SPOutpostLevel);
}

void BonusesFunction::TownRenownBonusCalc() {
  PD.TownRenownBonuses = Product<double>(GM)
                             .Levels(0.05, PD.WAPTownRenownBonus)
                             .Power(1.05, PD.ExpeShopTownRenownBonusLevel)
                             .SoulItem(PD.SoulAdsBanner)
                             .Potion(PD.SoulPotionBuildingRenownBonus)
                             .Assembler(BonusIDEnum::RENOWNBONUS)
                             .Equipment(EquipmentBonus::RENOWN_BONUS)
                             .Evolution(0.02, PD.SPRenownExp, PD.SKPORenownExp)
                             .Pets(BonusIDEnum::RENOWNBONUS)
                             .Expedition(30)
                             .SubClassTalent(BonusIDEnum::RENOWNBONUS)
                             .Gem(BonusIDEnum::RENOWNBONUS);
}

void BonusesFunction::SubClassExpCalc() {
  GM.POMA->EXPBoni = Product(GM)
                         .Pets(BonusIDEnum::SUBCLASSEXP)
                         .Combos(0.25, {101, 102, 103, 104, 105})
                         .PortalShopLine(PortalShop::SubClassExp)
                         .Expedition(25)
                         .Building(15)
                         .Card(28)
                         .Assembler(BonusIDEnum::SUBCLASSEXP)
                         .SoulItem(PD.SoulOldTablette)
                         .Potion(PD.SoulPotionSubClassSeedBonus)
                         .Equipment(EquipmentBonus::SUBCLASSEXP)
                         .SubClassTalent(BonusIDEnum::SUBCLASSEXP)
                         .Generator(5)
                         .Gem(BonusIDEnum::SUBCLASSEXP);
}

void BonusesFunction::SeedChunksCalc() {
  GM.POMA->SeedBoni = Product<double>(GM)
                          .Pets(BonusIDEnum::SEEDCHUNKS)
                          .Combos(0.2, {106, 107, 108, 109, 110})
                          .PortalShopLine(PortalShop::PortalPoints)
                          .Expedition(28)
                          .Building(16)
                          .Card(29)
                          .Assembler(BonusIDEnum::SEEDCHUNKS)
                          .SoulItem(PD.SoulSeedDetector, 1.1)
                          .Potion(PD.SoulPotionSubClassSeedBonus)
                          .SubClassTalent(BonusIDEnum::SEEDCHUNKS)
                          .SubClassTalent(BonusIDEnum::HOERSPECIAL)
                          .Generator(6)
                          .Gem(BonusIDEnum::SEEDCHUNKS);
}
