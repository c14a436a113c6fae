#include "Product.h"

// Pets, the expeditions they go on, and the cards they bring back.

// A divisor: the smaller, the easier a pet is caught.
void BonusesFunction::PetCaptureChanceCalc() {
  PD.PetCaptureChanceBonuses = 1 / Product<double>(GM)
                                       .Levels(0.25, PD.SoulCaptureBall)
                                       .Levels(0.1, PD.AscensionCount)
                                       .Levels(0.05, PD.ExpeShopPetDropChanceLevel)
                                       .Levels(0.05, PD.WAPPetDropChance)
                                       .Levels(0.05, PD.CowShopPetCaptureChance)
                                       .Levels(0.2, Bought(PD, Unique::PetDropChance))
                                       .Levels(0.01 * PD.SPCaptureChance, 1 + 0.01 * PD.SKPOCaptureChance)
                                       .PortalShopLine(PortalShop::PetChance)
                                       .SubClassTalent(BonusIDEnum::PETCAPTURECHANCE);
}

void BonusesFunction::PetLevelExpCalc() {
  PD.PetLevelExpBonusesBD = Product(GM, Product<double>(GM)
                                            .Potion(PD.SoulPotionPetExpBonus)
                                            .Levels(0.25, PD.AscensionCount)
                                            .SoulItem(PD.SoulPetTreat)
                                            .Nodes(0.25, Talents::PetLevelExp))
                                .Equipment(EquipmentBonus::PET_LEVEL_EXP)
                                .Page3(PD.REP3PetLevelExpLevel)
                                .Reincarnation(8000, 0.0001, 0.000005, 1.0002)
                                .Expedition(Expedition::PetLevelExp)
                                .Card(BonusIDEnum::PETLEVELEXP)
                                .Power(1.01, PD.CowShopPetLevelExp)
                                .Assembler(BonusIDEnum::PETLEVELEXP)
                                .Event(10, 1.01)
                                .Evolution(0.5, PD.SPPetLevelExp, PD.SKPOPetLevelExp)
                                .SubClassTalent(BonusIDEnum::PETLEVELEXP)
                                .SubClass(PortalBonus::PetExp)
                                .Gem(BonusIDEnum::PETLEVELEXP)
                                .ToTheSubClass(PortalBonus::PetExp);
}

void BonusesFunction::PetRankExpCalc() {
  PD.PetRankExpBonusesBD = Product(GM, Product<double>(GM)
                                           .SoulItem(PD.SoulExpForBeginners)
                                           .AscensionPower(8, 1.05)
                                           .Reincarnation(11000, 0.0001, 0.000005, 1.0002)
                                           .AscensionLevels(8, 0.25))
                               .Equipment(EquipmentBonus::PET_RANK_EXP)
                               .Card(BonusIDEnum::PETRANKEXP)
                               .Power(1.01, PD.CowShopPetRankExp)
                               .Assembler(BonusIDEnum::PETRANKEXP)
                               .Expedition(Expedition::PetRankExp)
                               .Event(15, 1.01)
                               .Milk(BoostID::PetRankExp)
                               .SubClassTalent(BonusIDEnum::PETRANKEXP)
                               .SubClass(PortalBonus::PetRank)
                               .Gem(BonusIDEnum::PETRANKEXP)
                               .ToTheSubClass(PortalBonus::PetRank);
}

void BonusesFunction::PetDamageCalc() {
  PD.PetDamageBonusesBD = Product(GM)
                              .Page3(PD.REP3PetDmgLevel)
                              .SoulItem(PD.SoulProteinShake)
                              .AscensionPower(8, 1.05)
                              .Reincarnation(9500, 0.0001, 0.000005, 1.0002)
                              .AscensionLevels(8, 0.25)
                              .Levels(0.05, PD.ExpeShopPetDamageLevel)
                              .Equipment(EquipmentBonus::PET_DMG)
                              .Combos(Pet::Combo::PetDamage)
                              .Card(BonusIDEnum::PETDMG)
                              .Power(1.01, PD.CowShopPetDamageBonus)
                              .Assembler(BonusIDEnum::PETDMG)
                              .Event(25, 1.002)
                              .Milk(BoostID::PetDmg)
                              .Building(Building::PetDamage)
                              .Evolution(0.1, PD.SPPetDmg, PD.SKPOPetDmg)
                              .SubClass(PortalBonus::PetExpDmg)
                              .Gem(BonusIDEnum::PETDMG)
                              .ToTheSubClass(PortalBonus::PetExpDmg);
}

void BonusesFunction::ExpeditionResourceRewardCalc() {
  PD.ExpeditionResourceBonuses =
      Product<double>(GM).SoulItem(PD.SoulGoldenClover).Combos(Pet::Combo::ExpeditionRewards);
}

void BonusesFunction::ExpeditionTokenBonusesCalc() {
  PD.ExpeditionTokenBonuses = Product<double>(GM)
                                  .Levels(0.05, PD.CowShopExpeditionToken)
                                  .Levels(0.05, Bought(PD, Unique::ExpeditionTokens))
                                  .Assembler(BonusIDEnum::EXPETOKEN)
                                  .Levels(0.02, PD.WAPExpeditionToken)
                                  .Building(Building::Tokens)
                                  .Levels(0.01 * PD.SPExpeToken, 1 + 0.01 * PD.SKPOExpeToken)
                                  .PortalShopLine(PortalShop::ExpoCoins)
                                  .Generator(Transcendence::EXPOTOKEN)
                                  .Gem(BonusIDEnum::EXPETOKEN);
}

void BonusesFunction::CardPowerCalc() {
  PD.CardPowerBonusesBD = Product(GM, Product<double>(GM)
                                          .SoulItem(PD.SoulPremiumBooster)
                                          .Reincarnation(14000, 0.000025, 0.00000125, 1.0002))
                              .Page3(PD.REP3CardPowerLevel)
                              .Ascension(11, 0.25)
                              .Pets(BonusIDEnum::CARDPOWERB)
                              .Expedition(Expedition::CardPower)
                              .Equipment(EquipmentBonus::CARD_POWER)
                              .Power(1.01, PD.CowShopCardPowerBonus)
                              .Assembler(BonusIDEnum::CARDPOWERB)
                              .Event(20, 1.0005)
                              .Evolution(0.05, PD.SPCardPow, PD.SKPOCardPow)
                              .SubClassTalent(BonusIDEnum::CARDPOWERB)
                              .SubClass(PortalBonus::CardPow)
                              .SubClassTalent(BonusIDEnum::RANCHERSPECIAL)
                              .Gem(BonusIDEnum::CARDPOWERB)
                              .ToTheSubClass(PortalBonus::CardPow);
}

void BonusesFunction::CardExpCalc() {
  PD.CardExpBonusesBD = Product(GM, Product<double>(GM).SoulItem(PD.SoulCardProGuide).Ascension(11, 0.25))
                            .Pets(BonusIDEnum::CARDEXPB)
                            .Equipment(EquipmentBonus::CARD_EXP)
                            .Expedition(Expedition::CardExp)
                            .Power(1.01, PD.CowShopCardExp)
                            .Assembler(BonusIDEnum::CARDEXPB)
                            .Event(15, 1.005)
                            .SubClassTalent(BonusIDEnum::CARDEXPB)
                            .SubClass(PortalBonus::CardExp)
                            .Gem(BonusIDEnum::CARDEXPB)
                            .ToTheSubClass(PortalBonus::CardExp);
}

// Two of the levels make a charge keep more of a card's power for good, and less for now.
void BonusesFunction::ChargeTransfertPowerCalc() {
  const double power = 0.025 + 0.0025 * (PD.ExpeShopChargeTransfertPowerLevel +
                                         PD.CowShopChargeTransfertPower + PD.WAPChargeTransfertPower);
  const int levels = Bought(PD, Unique::CardPowerTransfer) + PD.ExpeShopCardPowerTransferReductionLevel;
  PD.ChargeTransfertPowerTemp = power * Pow(0.9, levels);
  PD.ChargeTransfertPowerPerma = power * Pow(1.1, levels);
}
