/*
 * Computes the milking time and the bonuses for milk, residue, brewing, calcium and fermenting,
 * and stores each in PD. The time comes from a curve over the reincarnation level; each bonus is a
 * chain of steps on a Product, one step for each source, which is stored when the chain ends.
 * Sources are read when the method runs, so a change in one of them shows only after the next
 * call. Some sources feed several chains, and then each of those methods has to run again.
 */
#include "BattleMain.h"
#include "Product.h"

// Starts from 30 and takes off more as the reincarnation level grows, but only once
// ASCMilkingTimer is bought; without it the level has no effect. The pet combos shorten the time
// in either case.
void BonusesFunction::MilkingTimer() {
  double time = 30;
  if (PD.ASCMilkingTimer >= 1) {
    const double level = PD.ReincarnationLevel;
    if (level < 5001) {
      // Max keeps the reduction from turning negative, which would lengthen the time: up to about
      // level 495 the logarithm has not made up for the 40.3. The + 1 keeps level 0 away from the
      // logarithm of 0. Level 5000 takes off about 15, which leaves 15.
      time -= Max(0, 4.5 * Log(level + 1, 2) - 40.3);
    } else if (level < 25001) {
      // Goes on from the 15 reached before. At level 5001 the logarithmic part is still about
      // -3.5, so the linear part, just above 0, carries the curve until the logarithm overtakes it
      // near level 9,600. At level 25,000 about 7.5 is left.
      time -= Max(5.06 * Log(level, 2.09) - 62, 0.0002 * level - 1) + 15;
    } else if (level < 5'000'001) {
      // At level 1,000,000 the logarithmic part is about 54.3, so 5.43 + 21.51 = 26.94 comes off
      // and 3.06 is left.
      time -= Max(7 * Log(level, 2.25) - 65, 0.1) / 10 + 21.51;
    } else {
      // The same value as the floor below, which the branch above already reaches at about 1.08
      // million levels.
      time = 3;
    }
    // Needed for the third branch, whose formula would leave only about 1.7 at level 5,000,000.
    time = Max(3, time);
  }
  // Divides after the floor, so the combos can bring the timer below 3: with 0.2 and 0.25 it
  // becomes 3 / 1.2 / 1.25 = 2.
  PD.MilkTimer = time / (1 + Pet::ComboBonus(PD, Pet::Combo::MilkingSpeed)) /
                 (1 + Pet::ComboBonus(PD, Pet::Combo::BreedingAndMilking));
}

void BonusesFunction::MilkBonusCalc() {
  // The steps that take a BonusIDEnum must all name the same bonus; a wrong one still compiles and
  // mixes in another gain. The class skill depends on RancherSkillOn, so switching the skill on or
  // off calls for a new run. The potion, the brewing path and Ascension(8) also feed BrewExpCalc.
  PD.MilkBonusesBD = Product(GM)
                         .Equipment(EquipmentBonus::MILK_BONUS)
                         .SoulItem(&PlayerData::SoulMilking)
                         .Potion(PD.SoulPotionMilkBrewExpBonus)
                         .Worm(&PlayerData::WormMilkBonusLevelBD)
                         .WhackBuff(PD.WAPMilkBonus)
                         .Upgrade(&PlayerData::BattleMilkBonusLevel, 2'500'000)
                         .Power(Steps::REMilkBonus)
                         .Reincarnation(LevelBonuses::Milk)
                         .Nodes(Talents::MilkBonus)
                         .Levels(Steps::PathMilkBrewingBonus)
                         .ClassSkill(BattleMain::Rancher, GM.BAMA->RancherSkillOn)
                         .Ascension(8)
                         .Page3(PD.REP3MilkLevel)
                         .ResidueShop(PD.CowShopMilkBonus)
                         .Pets(BonusIDEnum::MILKBONUS)
                         .Expedition(Expedition::Milk)
                         .Card(BonusIDEnum::MILKBONUS)
                         .Assembler(BonusIDEnum::MILKBONUS)
                         .Event(BonusIDEnum::MILKBONUS)
                         .Contagion(Contagion::PoopMilk)
                         .SubClassTalent(BonusIDEnum::MILKBONUS)
                         .SubClass(PortalBonus::Milk)
                         .Gem(BonusIDEnum::MILKBONUS)
                         .ToTheSubClass(PortalBonus::Milk)
                         .ToTheBuilding(Building::Milk);
}

void BonusesFunction::ResidueBonusCalc() {
  // The 1 keeps the base alive without talent or combo. With both at 0.5 and ResidueLevel 4, the
  // step below gets (4 + 1) * 2 = 10.
  const double residue =
      Talents::Given(PD, Talents::Residue) + Pet::ComboBonus(PD, Pet::Combo::BaseResidue) + 1;
  // The first three sources are gathered in a Product of plain doubles, which is then handed to
  // the outer one; the remaining steps run on the outer Product. A source that can outgrow a
  // double therefore belongs in the outer chain.
  PD.ResidueBonusesBD = Product(GM, Product<double>(GM)
                                        .Levels(Steps::PathLarvaResidueBonus)
                                        .Times((PD.ResidueLevel + 1) * residue)
                                        .AscensionLevels(10))
                            .Upgrade(&PlayerData::BattleResidueBonusLevel, 230)
                            .Levels(Steps::CowShopResidueBonus)
                            .Worm(&PlayerData::WormResidueBonusLevelBD)
                            .Page3(PD.REP3ResidueBonusLevel)
                            .Levels(Steps::WAPResidueBonus)
                            .Equipment(EquipmentBonus::RESIDUE_BONUS)
                            .Reincarnation(LevelBonuses::Residue)
                            .WhackBuff(PD.WAPResidueBonus2)
                            .Pets(BonusIDEnum::RESIDUEBONUS)
                            .Card(BonusIDEnum::RESIDUEBONUS)
                            .Expedition(Expedition::Residue)
                            .Assembler(BonusIDEnum::RESIDUEBONUS)
                            .Event(BonusIDEnum::RESIDUEBONUS)
                            .Building(Building::Residue)
                            .SubClassTalent(BonusIDEnum::RESIDUEBONUS)
                            .SubClass(PortalBonus::Residue)
                            .Gem(BonusIDEnum::RESIDUEBONUS)
                            .ToTheSubClass(PortalBonus::Residue);
}

void BonusesFunction::BrewExpCalc() {
  // Takes a Perk where the other four bonuses here take an Upgrade, and has no Expedition or Event
  // step.
  PD.BrewingExpBonusesBD = Product(GM)
                               .Equipment(EquipmentBonus::COW_BREWING_EXP)
                               .SoulItem(&PlayerData::SoulGranMaSpoon)
                               .Potion(PD.SoulPotionMilkBrewExpBonus)
                               .WhackBuff(PD.WAPBrewBonus)
                               .Perk(&PlayerData::PerkBrewExpLevel, 5'000'000)
                               .Power(Steps::REBrewExpBonus)
                               .Worm(&PlayerData::WormBrewExpLevelBD)
                               .Reincarnation(LevelBonuses::Brewing)
                               .Nodes(Talents::BrewExp)
                               .Levels(Steps::PathMilkBrewingBonus)
                               .Ascension(8)
                               .Page3(PD.REP3BrewLevel)
                               .ResidueShop(PD.CowShopBrewExp)
                               .Pets(BonusIDEnum::BREWINGEXP)
                               .Card(BonusIDEnum::BREWINGEXP)
                               .Assembler(BonusIDEnum::BREWINGEXP)
                               .SubClassTalent(BonusIDEnum::BREWINGEXP)
                               .SubClass(PortalBonus::Brewing)
                               .Gem(BonusIDEnum::BREWINGEXP)
                               .ToTheSubClass(PortalBonus::Brewing);
}

void BonusesFunction::CalciumBonusCalc() {
  // The number beside the Upgrade field belongs to that upgrade: 2,500,000 here and for milk,
  // 1,000,000 for fermenting, 230 for residue. Take care when copying a step from one chain to
  // another.
  PD.CalciumBonusesBD = Product(GM)
                            .Upgrade(&PlayerData::BattleCalciumBonusLevel, 2'500'000)
                            .Worm(&PlayerData::WormCalciumLevelBD)
                            .SoulItem(&PlayerData::SoulStrongBones)
                            .Equipment(EquipmentBonus::CALCIUM_EXP)
                            .WhackBuff(PD.WAPCalciumBonus)
                            .Power(Steps::RECalciumBonus)
                            .Ascension(8)
                            .Page3(PD.REP3CalciumLevel)
                            .Reincarnation(LevelBonuses::Calcium)
                            .ResidueShop(PD.CowShopCalciumBonus)
                            .Pets(BonusIDEnum::CALCIUMEXP)
                            .Card(BonusIDEnum::CALCIUMEXP)
                            .Expedition(Expedition::Calcium)
                            .Assembler(BonusIDEnum::CALCIUMEXP)
                            .Event(BonusIDEnum::CALCIUMEXP)
                            .SubClassTalent(BonusIDEnum::CALCIUMEXP)
                            .SubClass(PortalBonus::Calcium)
                            .Gem(BonusIDEnum::CALCIUMEXP)
                            .ToTheSubClass(PortalBonus::Calcium);
}

void BonusesFunction::FermentingBonusCalc() {
  // Uses AscensionLevels(10), as the residue does, and not the Ascension(8) of milk, brewing and
  // calcium. It has a SubClassTalent step but no SubClass or ToTheSubClass step, so no PortalBonus
  // enters it.
  PD.FermentingBonusesBD = Product(GM)
                               .Upgrade(&PlayerData::BattleFermentingBonusLevel, 1'000'000)
                               .AscensionLevels(10)
                               .WhackBuff(PD.WAPFermentingBonus)
                               .Equipment(EquipmentBonus::FERMENTING_EXP)
                               .Page3(PD.REP3FermentingLevel)
                               .Reincarnation(LevelBonuses::Fermenting)
                               .ResidueShop(PD.CowShopFermentingExp)
                               .Worm(&PlayerData::WormFermentingExpLevelBD)
                               .SoulItem(&PlayerData::SoulFermented)
                               .Pets(BonusIDEnum::FERMENTINGEXP)
                               .Expedition(Expedition::Fermenting)
                               .Card(BonusIDEnum::FERMENTINGEXP)
                               .Assembler(BonusIDEnum::FERMENTINGEXP)
                               .Event(BonusIDEnum::FERMENTINGEXP)
                               .SubClassTalent(BonusIDEnum::FERMENTINGEXP)
                               .Gem(BonusIDEnum::FERMENTINGEXP);
}
