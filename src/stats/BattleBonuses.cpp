#include "BattleMain.h"
#include "ChallengeRules.h"
#include "Evolution.h"
#include "Product.h"

// Potatoes, experience and skulls. From 30 ascensions on a kill pays sweet potatoes instead, from 40 on a
// death pays skull powder.

void BonusesFunction::DediradiBonusesCalc() {
  if (Evolution::SweetPotatoes(PD)) {
    PD.DediradiBonusesBD = 1;
    return;
  }
  PD.DediradiBonusesBD =
      Product(GM)
          .Upgrade(PD.BattleUpgradePotatoLevel, 0.02, PD.PerkUpgradePotatoUpgradeLevel, 0.05)
          .Nodes(0.2, Talents::Potato)
          .Equipment(EquipmentBonus::POTATO)
          .Worm(PD.WormDediradiBonusLevelBD, 0.0025)
          .Reincarnation(25, 0.015, 0.00075, 1.0005)
          .WhackBuff(PD.WAPPotatoBonus)
          .Levels(0.5, PD.Challenge3Done)
          .Milk(BoostID::Potato)
          .Power(1.01, PD.CowShopPotatoBonus)
          .SoulItem(PD.SoulPotatoDigger)
          .Potion(PD.SoulPotionPotatoClassExpBonus)
          .ReincarnationPoints(PD.ReinPtsUpPotatoExpLevel, 500'000, 250, 341)
          .Ascension(1, 0.25)
          .Page3(PD.REP3PotatoLevel)
          .Pets(BonusIDEnum::POTATO)
          .Card(BonusIDEnum::POTATO)
          .Assembler(BonusIDEnum::POTATO)
          .Event(0, 1.01)
          .Contagion(Contagion::PotatoesClassExp)
          .SubClass(PortalBonus::Dediradi)
          .Gem(BonusIDEnum::POTATO)
          .ToTheSubClass(PortalBonus::Dediradi)
          .ToTheBuilding(Building::Potatoes)
          .Show(soulPotatoPotion, 1.01)
          .ToThePotion(PD.SoulPotionPotatoClassExpBonus, 0.02)
          .ShowSoulItem(soulPotatoDiggerBonus, PD.SoulPotatoDigger)
          .ToTheSoulItem(PD.SoulPotatoDigger);
}

void BonusesFunction::SweetDediradiBonusesCalc() {
  if (!Evolution::SweetPotatoes(PD)) {
    PD.SweetDediradiBonusesBD = 1;
    return;
  }
  PD.SweetDediradiBonusesBD = Product(GM)
                                  .Card(BonusIDEnum::SWEETPOTATO)
                                  .Building(Building::SweetPotatoes)
                                  .Assembler(BonusIDEnum::SWEETPOTATO)
                                  .Expedition(Expedition::SweetPotatoes)
                                  .SoulItem(PD.SoulPotatoDigger, 1.1)
                                  .Power(1.05, PD.ExpeShopSweetPotatoLevel)
                                  .Levels(0.05, PD.CowShopSweetPotato)
                                  .Potion(PD.SoulPotionPotatoClassExpBonus)
                                  .Levels(0.1, Bought(PD, Unique::SweetPotato))
                                  .Event(30, 1.001)
                                  .Equipment(EquipmentBonus::SWEETPOTATO)
                                  .PortalShopLine(PortalShop::SWPSkullPowder)
                                  .SubClassTalent(BonusIDEnum::SWEETPOTATO)
                                  .SubClass(PortalBonus::Dediradi)
                                  .SubClassTalent(BonusIDEnum::RUZOZASPECIAL)
                                  .Gem(BonusIDEnum::SWEETPOTATO)
                                  .Show(soulSweetPotatoPotion, 1.005)
                                  .ShowSoulItem(soulSweetPotatoDiggerBonus, PD.SoulPotatoDigger)
                                  .ToTheSubClass(PortalBonus::Dediradi)
                                  .ToThePotion(PD.SoulPotionPotatoClassExpBonus, 0.01)
                                  .ToTheSoulItem(PD.SoulPotatoDigger);
}

LargeNumber BonusesFunction::SweetDediradiReduction() const {
  return Product(GM)
      .Power(0.97, Bought(PD, Unique::SweetPotatoReduction))
      .Power(0.99, PD.ExpeShopSweetPotatoReductionLevel);
}

void BonusesFunction::PlayerExpBonusesCalc() {
  PD.PlayerExpBonusesBD =
      Product(GM)
          .Upgrade(PD.BattleUpgradeExpLevel, 0.02, PD.PerkUpgradeExpUpgradeLevel, 0.05, 2.5e9)
          .Nodes(0.1, Talents::Exp)
          .Equipment(EquipmentBonus::EXP)
          .Worm(PD.WormExpBonusLevelBD, 0.0025)
          .Reincarnation(25, 0.015, 0.00075, 1.0005)
          .WhackBuff(PD.WAPExpBonus)
          .Milk(BoostID::ClassExp)
          .Power(1.01, PD.CowShopClassExpBonus)
          .Power(1.2, PD.ClassExpLevel)
          .SoulItem(PD.SoulClassExpLeech)
          .Potion(PD.SoulPotionPotatoClassExpBonus)
          .ReincarnationPoints(PD.ReinPtsUpPotatoExpLevel, 500'000, 250, 341)
          .Ascension(1, 0.25)
          .Page3(PD.REP3ClassExpLevel)
          .Pets(BonusIDEnum::CLASSEXP)
          .Expedition(Expedition::ClassExp)
          .Card(BonusIDEnum::CLASSEXP)
          .Assembler(BonusIDEnum::CLASSEXP)
          .Event(0, 1.01)
          .Contagion(Contagion::PotatoesClassExp)
          .SubClassTalent(BonusIDEnum::CLASSEXP)
          .Gem(BonusIDEnum::CLASSEXP)
          .Show(soulClassExpPotion, 1.01)
          .ToThePotion(PD.SoulPotionPotatoClassExpBonus, 0.02)
          .ShowSoulItem(soulClassExpLeechBonus, PD.SoulClassExpLeech)
          .ToTheSoulItem(PD.SoulClassExpLeech);
}

void BonusesFunction::FightingEfficiencyCalc() {
  Product efficiency(GM, 100);
  efficiency
      .Upgrade(PD.BattleFightingUpgradeEfficiencyLevel, 0.02, PD.PerkUpgradeFightingEfficiencyUpgradeLevel,
               0.05, 5'000'000)
      .Nodes(0.1, Talents::FightingEfficiency)
      .Reincarnation(250, 0.005, 0.00025, 1.0005);
  if (Challenge::FarmerWeakened(PD)) efficiency.ToThe(0.6);
  PD.PlayerFightingEfficiencyBD = Min(efficiency, 1e8);
}

void BonusesFunction::DeathPerkBonusCalc() {
  if (Evolution::SkullPowder(PD)) {
    PD.DeathPerkBonusesBD = 1;
    return;
  }
  PD.DeathPerkBonusesBD = Product(GM, 1.5 * PD.PerkZoneModifier)
                              .Upgrade(PD.BattleDeathPerkBonusLevel, 0.02,
                                       PD.PerkUpgradeDeathPerkBonusUpgradeLevel, 0.05, 15'000'000)
                              .Nodes(0.1, Talents::DeathPerk)
                              .Equipment(EquipmentBonus::DEATHPERK)
                              .Worm(PD.WormDeathPerkBonusLevelBD, 0.001)
                              .Reincarnation(50, 0.01, 0.0005, 1.0005)
                              .WhackBuff(PD.WAPDeathPerkBonus)
                              .Power(1.01, PD.CowShopPerkBonus)
                              .Milk(BoostID::Perk)
                              .SoulItem(PD.SoulPerking)
                              .Potion(PD.SoulPotionPerkConfectionBonus)
                              .ReincarnationPoints(PD.ReinPtsUpSkullConfExpLevel, 250'000, 450, 336)
                              .Ascension(3, 0.25)
                              .Page3(PD.REP3SkullLevel)
                              .Levels(0.25, PD.Challenge9Done)
                              .Pets(BonusIDEnum::SKULL)
                              .Expedition(Expedition::Skulls)
                              .Card(BonusIDEnum::SKULL)
                              .Assembler(BonusIDEnum::SKULL)
                              .Event(0, 1.01)
                              .Contagion(Contagion::SkullsConfection)
                              .SubClass(PortalBonus::Skull)
                              .Gem(BonusIDEnum::SKULL)
                              .ToTheSubClass(PortalBonus::Skull)
                              .ToTheBuilding(Building::Skulls)
                              .Show(soulSkullPotion, 1.01)
                              .ToThePotion(PD.SoulPotionPerkConfectionBonus, 0.02)
                              .ShowSoulItem(soulSkullsBonus, PD.SoulPerking)
                              .ToTheSoulItem(PD.SoulPerking);
}

void BonusesFunction::SkullPowderBonusCalc() {
  if (!Evolution::SkullPowder(PD)) {
    PD.SkullPowderBonusesBD = 1;
    return;
  }
  PD.SkullPowderBonusesBD = Product(GM)
                                .Card(BonusIDEnum::SKULLPOWDER)
                                .Building(Building::SkullPowder)
                                .Assembler(BonusIDEnum::SKULLPOWDER)
                                .Expedition(Expedition::SkullPowder)
                                .SoulItem(PD.SoulPerking, 1.1)
                                .Potion(PD.SoulPotionPerkConfectionBonus)
                                .Power(1.05, PD.ExpeShopSkullPowderLevel)
                                .Event(40, 1.001)
                                .Levels(0.1, Bought(PD, Unique::SkullPowder))
                                .Equipment(EquipmentBonus::SKULLPOWDER)
                                .PortalShopLine(PortalShop::SWPSkullPowder)
                                .SubClassTalent(BonusIDEnum::SKULLPOWDER)
                                .SubClass(PortalBonus::Skull)
                                .SubClassTalent(BonusIDEnum::SMASHERSPECIAL)
                                .Gem(BonusIDEnum::SKULLPOWDER)
                                .Show(soulSkullPowderPotion, 1.005)
                                .ShowSoulItem(soulSkullPowderBonus, PD.SoulPerking)
                                .ToTheSubClass(PortalBonus::Skull)
                                .ToThePotion(PD.SoulPotionPerkConfectionBonus, 0.01)
                                .ToTheSoulItem(PD.SoulPerking);
}

LargeNumber BonusesFunction::SkullPowderReduction() const {
  return Product(GM)
      .Power(0.97, Bought(PD, Unique::SkullPowderReduction))
      .Power(0.99, PD.ExpeShopSkullPowderReductionLevel);
}

void BonusesFunction::ItemRatingBonusCalc() {
  const int rareNodes = Talents::Levels(PD, Talents::DropBonusesChance);
  PD.ItemRatingBonusesBD =
      Product(GM)
          .Upgrade(PD.BattleItemRatingBonusLevel, 0.01, 1200)
          .Worm(PD.WormItemRatingBonusLevelBD, 0.0005)
          .Power(1.01, PD.CowShopItemRatingBonus)
          .Levels(0.1, PD.ItemRatingLevel)
          .Levels(0.1, PD.PathDropItemRatingBonus)
          .ClassSkill(0.025, Talents::SkillLevel(PD, BattleMain::Freeloader), GM.BAMA->FreeloaderSkillOn)
          .AscensionLevels(9, 0.25)
          .Page3(PD.REP3ItemRatingLevel)
          .SoulItem(PD.SoulCollector)
          .Potion(PD.SoulPotionPoopItemRatingBonus)
          .Perk(PD.PerkItemRatingLevel, 0.01, 30'000)
          .Levels(0.05, PD.AscensionCount >= 5 ? rareNodes : 0)
          .Levels(0.02, PD.WAPItemRating)
          .Pets(BonusIDEnum::ITEMRATING)
          .Reincarnation(12500, 0.00005, 0.0000025, 1.0002)
          .Expedition(Expedition::ItemRating)
          .Card(BonusIDEnum::ITEMRATING)
          .Assembler(BonusIDEnum::ITEMRATING)
          .Event(5, 1.002)
          .Evolution(0.25, PD.SPItemRating, PD.SKPOItemRating)
          .SubClassTalent(BonusIDEnum::ITEMRATING)
          .SubClass(PortalBonus::ItemRat)
          .SubClassTalent(BonusIDEnum::FREELOADERSPECIAL)
          .Gem(BonusIDEnum::ITEMRATING)
          .ToTheSubClass(PortalBonus::ItemRat);
}
