#include "BattleMain.h"
#include "Product.h"

void BonusesFunction::MilkingTimer() {
  double time = 30;
  if (PD.ASCMilkingTimer >= 1) {
    const double level = PD.ReincarnationLevel;
    if (level < 5001) {
      time -= Max(0, 4.5 * Log(level + 1, 2) - 40.3);
    } else if (level < 25001) {
      time -= Max(5.06 * Log(level, 2.09) - 62, 0.0002 * level - 1) + 15;
    } else if (level < 5'000'001) {
      time -= Max(7 * Log(level, 2.25) - 65, 0.1) / 10 + 21.51;
    } else {
      time = 3;
    }
    time = Max(3, time);
  }
  PD.MilkTimer = time / (1 + Pet::ComboBonus(PD, Pet::Combo::MilkingSpeed)) /
                 (1 + Pet::ComboBonus(PD, Pet::Combo::BreedingAndMilking));
}

void BonusesFunction::MilkBonusCalc() {
  PD.MilkBonusesBD =
      Product(GM)
          .Equipment(EquipmentBonus::MILK_BONUS)
          .SoulItem(PD.SoulMilking)
          .Potion(PD.SoulPotionMilkBrewExpBonus)
          .Worm(PD.WormMilkBonusLevelBD, 0.001)
          .WhackBuff(PD.WAPMilkBonus)
          .Upgrade(PD.BattleMilkBonusLevel, 0.01, PD.PerkUpgradeMilkBonusUpgradeLevel, 0.02, 2'500'000)
          .Power(1.1, PD.REMilkBonusLevel)
          .Reincarnation(1000, 0.001, 0.00005, 1.0005)
          .Nodes(0.25, Talents::MilkBonus)
          .Levels(0.15, PD.PathMilkBrewingBonus)
          .ClassSkill(0.05, Talents::SkillLevel(PD, BattleMain::Rancher), GM.BAMA->RancherSkillOn)
          .Ascension(7, 0.25)
          .Page3(PD.REP3MilkLevel)
          .Power(1.01, PD.CowShopMilkBonus)
          .Pets(BonusIDEnum::MILKBONUS)
          .Expedition(Expedition::Milk)
          .Card(BonusIDEnum::MILKBONUS)
          .Assembler(BonusIDEnum::MILKBONUS)
          .Event(5, 1.01)
          .Contagion(Contagion::PoopMilk)
          .SubClassTalent(BonusIDEnum::MILKBONUS)
          .SubClass(PortalBonus::Milk)
          .Gem(BonusIDEnum::MILKBONUS)
          .ToTheSubClass(PortalBonus::Milk)
          .ToTheBuilding(Building::Milk);
}

void BonusesFunction::ResidueBonusCalc() {
  const int residue =
      Talents::Levels(PD, Talents::Residue) + ToInt(Pet::ComboBonus(PD, Pet::Combo::BaseResidue)) + 1;
  PD.ResidueBonusesBD = Product(GM, Product<double>(GM)
                                        .Levels(0.15, PD.PathLarvaResidueBonus)
                                        .Times((PD.ResidueLevel + 1) * residue)
                                        .AscensionLevels(9, 0.25))
                            .Upgrade(PD.BattleResidueBonusLevel, 0.0025, 230)
                            .Levels(0.25, PD.CowShopResidueBonus)
                            .Worm(PD.WormResidueBonusLevelBD, 0.0005)
                            .Page3(PD.REP3ResidueBonusLevel)
                            .Levels(0.02, PD.WAPResidueBonus)
                            .Equipment(EquipmentBonus::RESIDUE_BONUS)
                            .Reincarnation(16000, 0.000025, 0.00000125, 1.00015)
                            .WhackBuff(PD.WAPResidueBonus2)
                            .Pets(BonusIDEnum::RESIDUEBONUS)
                            .Card(BonusIDEnum::RESIDUEBONUS)
                            .Expedition(Expedition::Residue)
                            .Assembler(BonusIDEnum::RESIDUEBONUS)
                            .Event(20, 1.01)
                            .Building(Building::Residue)
                            .SubClassTalent(BonusIDEnum::RESIDUEBONUS)
                            .SubClass(PortalBonus::Residue)
                            .Gem(BonusIDEnum::RESIDUEBONUS)
                            .ToTheSubClass(PortalBonus::Residue);
}

void BonusesFunction::BrewExpCalc() {
  PD.BrewingExpBonusesBD = Product(GM)
                               .Equipment(EquipmentBonus::COW_BREWING_EXP)
                               .SoulItem(PD.SoulGranMaSpoon)
                               .Potion(PD.SoulPotionMilkBrewExpBonus)
                               .WhackBuff(PD.WAPBrewBonus)
                               .Perk(PD.PerkBrewExpLevel, 0.01, 5'000'000)
                               .Power(1.1, PD.REBrewExpBonusLevel)
                               .Worm(PD.WormBrewExpLevelBD, 0.001)
                               .Reincarnation(2000, 0.001, 0.00005, 1.0005)
                               .Nodes(0.25, Talents::BrewExp)
                               .Levels(0.15, PD.PathMilkBrewingBonus)
                               .Ascension(7, 0.25)
                               .Page3(PD.REP3BrewLevel)
                               .Power(1.01, PD.CowShopBrewExp)
                               .Pets(BonusIDEnum::BREWINGEXP)
                               .Card(BonusIDEnum::BREWINGEXP)
                               .Assembler(BonusIDEnum::BREWINGEXP)
                               .SubClassTalent(BonusIDEnum::BREWINGEXP)
                               .SubClass(PortalBonus::Brewing)
                               .Gem(BonusIDEnum::BREWINGEXP)
                               .ToTheSubClass(PortalBonus::Brewing);
}

void BonusesFunction::CalciumBonusCalc() {
  PD.CalciumBonusesBD =
      Product(GM)
          .Upgrade(PD.BattleCalciumBonusLevel, 0.01, PD.PerkUpgradeCalciumBonusUpgradeLevel, 0.02, 2'500'000)
          .Worm(PD.WormCalciumLevelBD, 0.001)
          .SoulItem(PD.SoulStrongBones)
          .Equipment(EquipmentBonus::CALCIUM_EXP)
          .WhackBuff(PD.WAPCalciumBonus)
          .Power(1.05, PD.RECalciumBonusLevel)
          .Ascension(7, 0.25)
          .Page3(PD.REP3CalciumLevel)
          .Reincarnation(3500, 0.001, 0.00005, 1.00025)
          .Power(1.01, PD.CowShopCalciumBonus)
          .Pets(BonusIDEnum::CALCIUMEXP)
          .Card(BonusIDEnum::CALCIUMEXP)
          .Expedition(Expedition::Calcium)
          .Assembler(BonusIDEnum::CALCIUMEXP)
          .Event(15, 1.01)
          .SubClassTalent(BonusIDEnum::CALCIUMEXP)
          .SubClass(PortalBonus::Calcium)
          .Gem(BonusIDEnum::CALCIUMEXP)
          .ToTheSubClass(PortalBonus::Calcium);
}

void BonusesFunction::FermentingBonusCalc() {
  PD.FermentingBonusesBD = Product(GM)
                               .Upgrade(PD.BattleFermentingBonusLevel, 0.005,
                                        PD.PerkUpgradeFermentingExpUpgradeLevel, 0.02, 1'000'000)
                               .AscensionLevels(9, 0.25)
                               .WhackBuff(PD.WAPFermentingBonus)
                               .Equipment(EquipmentBonus::FERMENTING_EXP)
                               .Page3(PD.REP3FermentingLevel)
                               .Reincarnation(5000, 0.0005, 0.000025, 1.00025)
                               .Power(1.01, PD.CowShopFermentingExp)
                               .Worm(PD.WormFermentingExpLevelBD, 0.001)
                               .SoulItem(PD.SoulFermented)
                               .Pets(BonusIDEnum::FERMENTINGEXP)
                               .Expedition(Expedition::Fermenting)
                               .Card(BonusIDEnum::FERMENTINGEXP)
                               .Assembler(BonusIDEnum::FERMENTINGEXP)
                               .Event(10, 1.01)
                               .SubClassTalent(BonusIDEnum::FERMENTINGEXP)
                               .Gem(BonusIDEnum::FERMENTINGEXP);
}
