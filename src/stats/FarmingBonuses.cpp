/*
 * Computes the farm's bonuses, from healthy potatoes and plant growth to fries, protein,
 * grasshoppers and contagion, and stores them in PD. Nearly all are chains of steps on a Product,
 * one step for each source; the fries timer is a curve over the time passed, and PlantImprovement
 * returns its value without storing it. The healthy potatoes also read the current total of fries,
 * so their bonus ages as that total moves. A new growing speed is followed by a refresh of the
 * plots.
 */
#include "Durations.h"
#include "FarmingMain.h"
#include "Product.h"

void BonusesFunction::HealthyPotatoBonusCalc() {
  // Three factors make the share that the fries add: 1000 fries, a sum of 0.02 from base and shop,
  // and a contagion bonus of 1.5 give 30.
  const LargeNumber fries = PD.FrenchFriesTotal *
                            (Steps::friesBase + Steps::FarmingShopFriesHealthyBonus(PD)) *
                            GM.GHLM->GetBonus(Contagion::FriesShare);
  // The 1 + fries keeps a player without fries at a neutral factor instead of 0; the 30 above
  // would make it 31. HealthyPotatoBonusUniqueShop goes in as a factor without such a 1, so it has
  // to hold 1 while nothing is bought, or it would wipe out the product. The same holds for the
  // other UniqueShop fields in these chains.
  PD.HealthyPotatoBonus = Product(GM)
                              .Times(1 + fries)
                              .Power(Steps::FarmingShopPlantHealthyPotatoEarning)
                              .Power(Steps::CowShopHealthyPotato)
                              .Assembler(BonusIDEnum::HEALTHYPOTATO)
                              .Contagion(Contagion::HealthyPotatoes)
                              .Expedition(Expedition::HealthyPotatoes)
                              .Pets(BonusIDEnum::HEALTHYPOTATO)
                              .Event(BonusIDEnum::HEALTHYPOTATO)
                              .Potion(PD.SoulPotionHealthyRankBonus)
                              .SoulItem(&PlayerData::SoulFertilizer)
                              .Times(PD.HealthyPotatoBonusUniqueShop)
                              .Card(BonusIDEnum::HEALTHYPOTATO)
                              .Ascension(2)
                              .Milk(BoostID::HealthyPotato)
                              .SubClassTalent(BonusIDEnum::HEALTHYPOTATO)
                              .SubClass(PortalBonus::HDediradi)
                              .Gem(BonusIDEnum::HEALTHYPOTATO)
                              .ToTheSubClass(PortalBonus::HDediradi)
                              .ToTheBuilding(Building::HealthyPotatoes);
}

void BonusesFunction::PlantTotalProductionCalc() {
  PD.PlantTotalProductionBonus = Product(GM)
                                     .Power(Steps::FarmingShopPlantTotalProduction)
                                     .Assembler(BonusIDEnum::PLANTFINALPRODUCTION)
                                     .Contagion(Contagion::Production)
                                     .Event(BonusIDEnum::PLANTFINALPRODUCTION);
}

void BonusesFunction::PlantManualProductionCalc() {
  // Kept apart from the total production: a source put here does not change
  // PlantTotalProductionBonus, and the assembler, contagion and event steps of the two chains use
  // different ids.
  PD.PlantManualHarvestBonus = Product(GM)
                                   .Assembler(BonusIDEnum::PLANTMANUALHARVEST)
                                   .Contagion(Contagion::ManualHarvest)
                                   .Event(BonusIDEnum::PLANTMANUALHARVEST);
}

void BonusesFunction::PlantGrowingSpeedCalc() {
  PD.PlantGrowingSpeedBonus = Product(GM)
                                  .Levels(Steps::FarmingShopPlantGrowingSpeed)
                                  .Contagion(Contagion::Growth)
                                  .Combos(Pet::Combo::PlantGrowth)
                                  .Generator(Transcendence::FARGROWTH);
  // Must follow the assignment, so that the plots are refreshed with the new speed in PD and not
  // the old one. Whoever sets PlantGrowingSpeedBonus elsewhere has to make this call too.
  GM.FAMA->RefreshPlotTimeNeeded();
}

void BonusesFunction::PlantRankExpCalc() {
  // Shares SoulPotionHealthyRankBonus with HealthyPotatoBonusCalc, so when that potion starts or
  // ends both methods have to run.
  PD.PlantRankExpBonus = Product(GM)
                             .Levels(Steps::FarmingShopPlantRankExpEarned)
                             .Assembler(BonusIDEnum::PLANTRANKEXP)
                             .Contagion(Contagion::PlantRankExp)
                             .SoulItem(&PlayerData::SoulLeafTreatment)
                             .Potion(PD.SoulPotionHealthyRankBonus)
                             .Event(BonusIDEnum::PLANTRANKEXP);
}

// Compounds one fixed step per level: level 0 gives 1, and a step of 0.05 would give 1.05 * 1.05 =
// 1.1025 at level 2. The base becomes a BD before the power, so that high levels are not worked
// out in a double.
LargeNumber BonusesFunction::PlantImprovement(int level) const {
  return Pow(BD(1 + Steps::plantImprovement), level);
}

void BonusesFunction::PlantFriesEarningCalc() {
  PD.FrenchFriesBonus = Product(GM)
                            .Power(Steps::FarmingShopFriesEarning)
                            .Levels(Steps::CowShopFries)
                            .Assembler(BonusIDEnum::FRIESBONUS)
                            .Contagion(Contagion::Fries)
                            .Times(PD.FriesBonusUniqueShop)
                            .Card(BonusIDEnum::FRIESBONUS)
                            .Expedition(Expedition::Fries)
                            .Event(BonusIDEnum::FRIESBONUS)
                            .Ascension(17)
                            .SubClassTalent(BonusIDEnum::FRIESBONUS)
                            .SubClass(PortalBonus::Fries)
                            .Gem(BonusIDEnum::FRIESBONUS)
                            .ToTheSubClass(PortalBonus::Fries);
}

void BonusesFunction::PlantFriesEarningSCCalc() {
  // The evolution's fries have a field of their own and are not part of FrenchFriesBonus, while
  // protein and grasshopper damage take their Evolution step inside the main chain. Code that
  // wants both fries bonuses must read both fields.
  PD.FrenchFriesSCBonus = Product(GM).Evolution(&PlayerData::SPFries);
}

// Grows for a day, and ever more slowly after that.
void BonusesFunction::TimerFriesPrestigeBonusCalc() {
  const double time = PD.TimePassedFarming;
  // A timer that has only just started gives nothing at all; from 1800 on the full time counts,
  // including those first 1800.
  if (time < 1800) {
    PD.TimerFriesPrestigeBonuses = 0;
  } else if (time < aDay) {
    // Linear: half a day gives 0.5.
    PD.TimerFriesPrestigeBonuses = time / aDay;
  } else {
    // Starts at exactly 1, so there is no jump when the day is over. One more day gives 1 + 1 /
    // (0.5 + 2) = 1.4, four more give 1 + 4 / (2 + 2) = 2. Since the extra time also stands in the
    // divisor, with half its weight, the bonus nears 3 but does not reach it.
    PD.TimerFriesPrestigeBonuses = 1 + (time - aDay) / (0.5 * (time - aDay) + 2 * aDay);
  }
}

void BonusesFunction::PlantProteinEarningCalc() {
  // The two SubClassTalent steps are no repetition: one passes PROTEINBONUS, the other
  // HARVESTERSPECIAL, so a change in either talent calls for a new run.
  PD.ProteinBonus = Product(GM)
                        .Assembler(BonusIDEnum::PROTEINBONUS)
                        .Contagion(Contagion::Protein)
                        .Levels(Steps::CowShopProtein)
                        .Power(Steps::FarmingShopFriesProtein)
                        .Expedition(Expedition::Protein)
                        .Pets(BonusIDEnum::PROTEINBONUS)
                        .Event(BonusIDEnum::PROTEINBONUS)
                        .Times(PD.ProteinBonusUniqueShop)
                        .SoulItem(&PlayerData::SoulMolecularDivision)
                        .Potion(PD.SoulPotionProteinBonus)
                        .Card(BonusIDEnum::PROTEINBONUS)
                        .Ascension(9)
                        .Equipment(EquipmentBonus::PROTEIN)
                        .Building(Building::Protein)
                        .Evolution(&PlayerData::SPProtein)
                        .SubClassTalent(BonusIDEnum::PROTEINBONUS)
                        .SubClass(PortalBonus::Protein)
                        .SubClassTalent(BonusIDEnum::HARVESTERSPECIAL)
                        .Gem(BonusIDEnum::PROTEINBONUS)
                        .ToTheSubClass(PortalBonus::Protein)
                        .Generator(Transcendence::PROTEIN);
}

void BonusesFunction::AssemblyCostReductionCalc() {
  // A single source, still run through a Product like the other bonuses, so that another one can
  // be added as a further step.
  PD.AssemblyCostReductionBonus = Product(GM).Power(Steps::FarmingShopFriesAssemblyCost);
}

void BonusesFunction::GrasshopperDamageCalc() {
  // Pets appear twice on purpose: Pets takes the bonus id, Combos the pet combo, and the two are
  // separate sources. There is a SubClass step but no SubClassTalent.
  PD.GrasshopperDamageBonus = Product(GM)
                                  .Assembler(BonusIDEnum::GRASSHOPPERDAMAGE)
                                  .Power(Steps::FarmingShopFriesGrasshopperDamage)
                                  .Levels(Steps::CowShopGrasshopperDmg)
                                  .Expedition(Expedition::GrasshopperDamage)
                                  .Pets(BonusIDEnum::GRASSHOPPERDAMAGE)
                                  .Combos(Pet::Combo::GrasshopperDamage)
                                  .Event(BonusIDEnum::GRASSHOPPERDAMAGE)
                                  .SoulItem(&PlayerData::SoulGrasshopperScythe)
                                  .Times(PD.GHDmgBonusUniqueShop)
                                  .Potion(PD.SoulPotionGrasshopperDmgBonus)
                                  .Card(BonusIDEnum::GRASSHOPPERDAMAGE)
                                  .Ascension(6)
                                  .Milk(BoostID::GrasshopperDmg)
                                  .Evolution(&PlayerData::SPGHDmg)
                                  .SubClass(PortalBonus::GHDmg)
                                  .Gem(BonusIDEnum::GRASSHOPPERDAMAGE)
                                  .ToTheSubClass(PortalBonus::GHDmg);
}

void BonusesFunction::ContagionHPCalc() {
  // The result is stored as a reduction, so a larger product means less contagion HP, unlike the
  // gains above.
  PD.ContagionHPReductionBonus = Product(GM)
                                     .Assembler(BonusIDEnum::CONTAGIONHP)
                                     .Power(Steps::FarmingShopFriesContagionHP)
                                     .Times(PD.ContagionBonusUniqueShop);
}
