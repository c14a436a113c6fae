#include "MinerMain.h"
#include "Product.h"

// Outposts and their miners, the town, the portal.

void BonusesFunction::MiningPowerCalc() {
  PD.MiningPowerBonuses = Product(GM)
                              .Power(1.02, PD.GlobalMinerUpgradeLevel[MinerMain::AllPower])
                              .AscensionPower(15, 1.02)
                              .AscensionLevels(15, 0.1)
                              .Expedition(Expedition::MiningPower)
                              .Equipment(EquipmentBonus::MINING_POWER)
                              .Card(BonusIDEnum::MININGPOWER)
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
                            .Power(1.02, PD.GlobalMinerUpgradeLevel[MinerMain::AllExp])
                            .AscensionPower(13, 1.02)
                            .AscensionLevels(13, 0.1)
                            .Expedition(Expedition::MiningExp)
                            .Equipment(EquipmentBonus::MINING_EXP)
                            .Card(BonusIDEnum::MININGEXP)
                            .SoulItem(PD.SoulMiningGloves)
                            .Pets(BonusIDEnum::MININGEXP)
                            .Assembler(BonusIDEnum::MININGEXP)
                            .SubClass(PortalBonus::MinerExp)
                            .Gem(BonusIDEnum::MININGEXP)
                            .ToTheSubClass(PortalBonus::MinerExp);
}

void BonusesFunction::OutpostMineralQuantityCalc() {
  PD.OutpostMineralQuantityBonuses = Product(GM)
                                         .Power(1.02, PD.GlobalMinerUpgradeLevel[MinerMain::Quantity])
                                         .Equipment(EquipmentBonus::OUTPOST_MINERAL_QTY)
                                         .AscensionLevels(18, 0.05)
                                         .PortalShopLine(PortalShop::OutpostResourceAmount)
                                         .Expedition(Expedition::Minerals);
  // Trade follows the best there ever was.
  PD.OutpostMineralQtyBonusTrade = Max(PD.OutpostMineralQtyBonusTrade, PD.OutpostMineralQuantityBonuses);
}

void BonusesFunction::OutpostDropChance() {
  PD.OutpostDropChanceR = 1 + 0.01f * PD.WAPOutpostChance + 0.01f * PD.ExpeShopOutpostChanceLevel +
                          0.05f * Bought(PD, Unique::OutpostChance);
}

void BonusesFunction::MinerUpgradePriceReductionCalc() {
  PD.MinerUpgradePriceReductionBonuses =
      Product(GM).AscensionPower(17, 0.9).Power(0.98, PD.GlobalMinerUpgradeLevel[MinerMain::Prices]);
}

void BonusesFunction::MineralTypeChanceCalc() {
  PD.MineralTypeChanceBonuses = Product<double>(GM)
                                    .Combos(Pet::Combo::RareMinerals)
                                    .Power(1.05, Bought(PD, Unique::MineralChance))
                                    .Levels(0.05, PD.WAPOutpostMineralChance)
                                    .SoulItem(PD.SoulMagnifyingGlass, 1.1)
                                    .Levels(0.05, PD.ExpeShopOutpostMineralChanceLevel)
                                    .PortalShopLine(PortalShop::OutpostRarity);
}

void BonusesFunction::TownBuildFasterCalc() {
  PD.TownBuildFasterBonuses = Product<double>(GM)
                                  .Combos(Pet::Combo::BuildingSpeed)
                                  .Power(1.1, Bought(PD, Unique::BuildingTime))
                                  .Levels(0.02, PD.WAPBuildingTimeReduction)
                                  .Levels(0.02, PD.ExpeShopBuildingTimeReductionLevel)
                                  .SoulItem(PD.SoulCrane, 1.1)
                                  .Potion(PD.SoulPotionBuildingRenownBonus)
                                  .Assembler(BonusIDEnum::BUILDINGSPEED)
                                  .PortalShopLine(PortalShop::TownBuildingTime)
                                  .Generator(Transcendence::BUILDTIME);
}

void BonusesFunction::OutpostLevelCalc() {
  PD.OutpostLevelBonuses = PD.GlobalMinerUpgradeLevel[MinerMain::OutpostLevel] +
                           ToInt(GM.EXPM->GetExpeditionBonus(Expedition::OutpostLevels)) +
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
                             .Expedition(Expedition::Renown)
                             .SubClassTalent(BonusIDEnum::RENOWNBONUS)
                             .Gem(BonusIDEnum::RENOWNBONUS);
}

void BonusesFunction::SubClassExpCalc() {
  GM.POMA->EXPBoni = Product(GM)
                         .Pets(BonusIDEnum::SUBCLASSEXP)
                         .Combos(Pet::Combo::SubclassExp)
                         .PortalShopLine(PortalShop::SubClassExp)
                         .Expedition(Expedition::SubclassExp)
                         .Building(Building::SubclassExp)
                         .Card(BonusIDEnum::SUBCLASSEXP)
                         .Assembler(BonusIDEnum::SUBCLASSEXP)
                         .SoulItem(PD.SoulOldTablette)
                         .Potion(PD.SoulPotionSubClassSeedBonus)
                         .Equipment(EquipmentBonus::SUBCLASSEXP)
                         .SubClassTalent(BonusIDEnum::SUBCLASSEXP)
                         .Generator(Transcendence::SUBCLASSEXP)
                         .Gem(BonusIDEnum::SUBCLASSEXP);
}

void BonusesFunction::SeedChunksCalc() {
  GM.POMA->SeedBoni = Product<double>(GM)
                          .Pets(BonusIDEnum::SEEDCHUNKS)
                          .Combos(Pet::Combo::SeedChunks)
                          .PortalShopLine(PortalShop::PortalPoints)
                          .Expedition(Expedition::SeedChunks)
                          .Building(Building::SeedChunks)
                          .Card(BonusIDEnum::SEEDCHUNKS)
                          .Assembler(BonusIDEnum::SEEDCHUNKS)
                          .SoulItem(PD.SoulSeedDetector, 1.1)
                          .Potion(PD.SoulPotionSubClassSeedBonus)
                          .SubClassTalent(BonusIDEnum::SEEDCHUNKS)
                          .SubClassTalent(BonusIDEnum::HOERSPECIAL)
                          .Generator(Transcendence::SEEDS)
                          .Gem(BonusIDEnum::SEEDCHUNKS);
}
