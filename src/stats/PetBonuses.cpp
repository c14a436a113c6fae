/*
 * Recomputes the pet, expedition and card bonuses from the player's levels and from what other
 * managers report. Each method but the last writes one field of PD by running a Product chain that
 * starts from 1 and multiplies in one source per call; the last writes a pair of fields without a
 * chain. Several chains gather their first factors in a Product<double> and carry on in
 * LargeNumber. Where a chain ends in ToTheSubClass, that call must stay last, because it is an
 * exponent on everything before it.
 */
#include "Product.h"

// Pets, the expeditions they go on, and the cards they bring back.

// A divisor: the smaller, the easier a pet is caught.
void BonusesFunction::PetCaptureChanceCalc() {
  // The chain is multiplied up as usual and then inverted, so a new source belongs inside it as a
  // factor above 1. Five ascensions alone give 1 / (1 + 0.1 * 5), about 0.67.
  PD.PetCaptureChanceBonuses = 1 / Product<double>(GM)
                                       .SoulItem(&PlayerData::SoulCaptureBall)
                                       .Levels(0.1, PD.AscensionCount)
                                       .Levels(Steps::ExpeShopPetDropChance)
                                       .Levels(Steps::WAPPetDropChance)
                                       .Levels(Steps::CowShopPetCaptureChance)
                                       .Levels(Steps::UniquePetDropChance)
                                       .Times(1 + EvolutionShare(PD, &PlayerData::SPCaptureChance))
                                       .PortalShopLine(PortalShop::PetChance)
                                       .SubClassTalent(BonusIDEnum::PETCAPTURECHANCE);
}

void BonusesFunction::PetLevelExpCalc() {
  // The inner product is worked out in plain doubles and becomes the starting value of the outer
  // one. Keep to it factors that stay well within a double; those that may grow without end belong
  // in the outer chain.
  PD.PetLevelExpBonusesBD = Product(GM, Product<double>(GM)
                                            .Potion(PD.SoulPotionPetExpBonus)
                                            .Levels(0.25, PD.AscensionCount)
                                            .SoulItem(&PlayerData::SoulPetTreat)
                                            .Nodes(Talents::PetLevelExp))
                                .Equipment(EquipmentBonus::PET_LEVEL_EXP)
                                .Page3(PD.REP3PetLevelExpLevel)
                                .Reincarnation(LevelBonuses::PetLevelExp)
                                .Expedition(Expedition::PetLevelExp)
                                .Card(BonusIDEnum::PETLEVELEXP)
                                .ResidueShop(PD.CowShopPetLevelExp)
                                .Assembler(BonusIDEnum::PETLEVELEXP)
                                .Event(BonusIDEnum::PETLEVELEXP)
                                .Evolution(&PlayerData::SPPetLevelExp)
                                .SubClassTalent(BonusIDEnum::PETLEVELEXP)
                                .SubClass(PortalBonus::PetExp)
                                .Gem(BonusIDEnum::PETLEVELEXP)
                                .ToTheSubClass(PortalBonus::PetExp);
}

void BonusesFunction::PetRankExpCalc() {
  // The two ascension calls stand apart, yet together they amount to Ascension(9): one compounds
  // per ascension, the other adds a share per ascension. Both give 1 until the ninth ascension.
  // Their place among the factors does not matter, as long as they come before the closing
  // exponent.
  PD.PetRankExpBonusesBD = Product(GM, Product<double>(GM)
                                           .SoulItem(&PlayerData::SoulExpForBeginners)
                                           .AscensionPower(9)
                                           .Reincarnation(LevelBonuses::PetRankExp)
                                           .AscensionLevels(9))
                               .Equipment(EquipmentBonus::PET_RANK_EXP)
                               .Card(BonusIDEnum::PETRANKEXP)
                               .ResidueShop(PD.CowShopPetRankExp)
                               .Assembler(BonusIDEnum::PETRANKEXP)
                               .Expedition(Expedition::PetRankExp)
                               .Event(BonusIDEnum::PETRANKEXP)
                               .Milk(BoostID::PetRankExp)
                               .SubClassTalent(BonusIDEnum::PETRANKEXP)
                               .SubClass(PortalBonus::PetRank)
                               .Gem(BonusIDEnum::PETRANKEXP)
                               .ToTheSubClass(PortalBonus::PetRank);
}

void BonusesFunction::PetDamageCalc() {
  // This chain has no inner product, so it runs in LargeNumber from the first factor.
  // ExpeShopPetDamage goes through Levels and therefore adds the same share per level, while
  // ResidueShop compounds.
  PD.PetDamageBonusesBD = Product(GM)
                              .Page3(PD.REP3PetDmgLevel)
                              .SoulItem(&PlayerData::SoulProteinShake)
                              .AscensionPower(9)
                              .Reincarnation(LevelBonuses::PetDamage)
                              .AscensionLevels(9)
                              .Levels(Steps::ExpeShopPetDamage)
                              .Equipment(EquipmentBonus::PET_DMG)
                              .Combos(Pet::Combo::PetDamage)
                              .Card(BonusIDEnum::PETDMG)
                              .ResidueShop(PD.CowShopPetDamageBonus)
                              .Assembler(BonusIDEnum::PETDMG)
                              .Event(BonusIDEnum::PETDMG)
                              .Milk(BoostID::PetDmg)
                              .Building(Building::PetDamage)
                              .Evolution(&PlayerData::SPPetDmg)
                              .SubClass(PortalBonus::PetExpDmg)
                              .Gem(BonusIDEnum::PETDMG)
                              .ToTheSubClass(PortalBonus::PetExpDmg);
}

void BonusesFunction::ExpeditionResourceRewardCalc() {
  // Stays in double throughout; the finished chain turns into its number when it is assigned.
  PD.ExpeditionResourceBonuses =
      Product<double>(GM).SoulItem(&PlayerData::SoulGoldenClover).Combos(Pet::Combo::ExpeditionRewards);
}

void BonusesFunction::ExpeditionTokenBonusesCalc() {
  // The chain has no exponent, so the order of its calls is free apart from rounding.
  // EvolutionShare is a share and needs the 1 added, whereas the generator and gem entries are
  // multiplied in as whole factors.
  PD.ExpeditionTokenBonuses = Product<double>(GM)
                                  .Levels(Steps::CowShopExpeditionToken)
                                  .Levels(Steps::UniqueExpeditionTokens)
                                  .Assembler(BonusIDEnum::EXPETOKEN)
                                  .Levels(Steps::WAPExpeditionToken)
                                  .Building(Building::Tokens)
                                  .Times(1 + EvolutionShare(PD, &PlayerData::SPExpeToken))
                                  .PortalShopLine(PortalShop::ExpoCoins)
                                  .Generator(Transcendence::EXPOTOKEN)
                                  .Gem(BonusIDEnum::EXPETOKEN);
}

void BonusesFunction::CardPowerCalc() {
  // SubClassTalent is called for two different entries, CARDPOWERB and RANCHERSPECIAL. Each is a
  // factor of its own, so they multiply rather than add, and both are raised by the closing
  // exponent.
  PD.CardPowerBonusesBD = Product(GM, Product<double>(GM)
                                          .SoulItem(&PlayerData::SoulPremiumBooster)
                                          .Reincarnation(LevelBonuses::CardPower))
                              .Page3(PD.REP3CardPowerLevel)
                              .Ascension(12)
                              .Pets(BonusIDEnum::CARDPOWERB)
                              .Expedition(Expedition::CardPower)
                              .Equipment(EquipmentBonus::CARD_POWER)
                              .ResidueShop(PD.CowShopCardPowerBonus)
                              .Assembler(BonusIDEnum::CARDPOWERB)
                              .Event(BonusIDEnum::CARDPOWERB)
                              .Evolution(&PlayerData::SPCardPow)
                              .SubClassTalent(BonusIDEnum::CARDPOWERB)
                              .SubClass(PortalBonus::CardPow)
                              .SubClassTalent(BonusIDEnum::RANCHERSPECIAL)
                              .Gem(BonusIDEnum::CARDPOWERB)
                              .ToTheSubClass(PortalBonus::CardPow);
}

void BonusesFunction::CardExpCalc() {
  // Ascension(12) sits in the plain-number part here and in the large one in CardPowerCalc. That
  // changes only the type in which it is computed: with 13 ascensions both count two steps, the
  // twelfth and the thirteenth.
  PD.CardExpBonusesBD = Product(GM, Product<double>(GM).SoulItem(&PlayerData::SoulCardProGuide).Ascension(12))
                            .Pets(BonusIDEnum::CARDEXPB)
                            .Equipment(EquipmentBonus::CARD_EXP)
                            .Expedition(Expedition::CardExp)
                            .ResidueShop(PD.CowShopCardExp)
                            .Assembler(BonusIDEnum::CARDEXPB)
                            .Event(BonusIDEnum::CARDEXPB)
                            .SubClassTalent(BonusIDEnum::CARDEXPB)
                            .SubClass(PortalBonus::CardExp)
                            .Gem(BonusIDEnum::CARDEXPB)
                            .ToTheSubClass(PortalBonus::CardExp);
}

// Two of the levels make a charge keep more of a card's power for good, and less for now.
void BonusesFunction::ChargeTransfertPowerCalc() {
  // Levels from three shops are summed before the step is applied, so they are worth the same and
  // do not multiply each other. Without levels the power is 0.025.
  const double power =
      0.025 + Steps::chargePower * (PD.ExpeShopChargeTransfertPowerLevel + PD.CowShopChargeTransfertPower +
                                    PD.WAPChargeTransfertPower);
  // These levels do not change the power itself, only how it is split between the two results
  // below.
  const int levels = Bought(PD, Unique::CardPowerTransfer) + PD.ExpeShopCardPowerTransferReductionLevel;
  // Each level multiplies the temporary part by 1 - chargeKept and the permanent part by 1 +
  // chargeKept. With a chargeKept of 0.1, two levels would give 0.81 and 1.21 times the power;
  // with no levels both equal it. The temporary part shrinks by a ratio, so for a chargeKept below
  // 1 it approaches zero without reaching it.
  PD.ChargeTransfertPowerTemp = power * Pow(1 - Steps::chargeKept, levels);
  PD.ChargeTransfertPowerPerma = power * Pow(1 + Steps::chargeKept, levels);
}
