/*
 * Turns the state in PD into the multipliers for what battles yield. Each Calc method feeds a
 * Product step by step and stores the result in a PD field, which then holds until the method runs
 * again. The order of the steps is part of the formula: exponents act on what has been gathered
 * before them. The ordinary and the evolved currencies form pairs, where one method runs its chain
 * and the other stores 1. The soul shop's potion texts read the fields handed to ShowPotion.
 */
#include "BattleMain.h"
#include "ChallengeRules.h"
#include "Product.h"

// Potatoes, experience and skulls. From 30 ascensions on a kill pays sweet potatoes instead, from 40 on a
// death pays skull powder.

void BonusesFunction::DediradiBonusesCalc() {
  // Once evolved, 1 is the neutral factor for whatever still multiplies by this field. The return
  // skips ShowPotion too, which is why the shop's text switches to soulSweetPotatoPotion by the
  // same check.
  if (Evolution::SweetPotatoes(PD)) {
    PD.DediradiBonusesBD = 1;
    return;
  }
  // The plain factors stand before the first ToThe step, so the exponents act on all of them: 100
  // times 10, raised to 1.1, gives about 1995, but 100 raised to 1.1 and then times 10 only about
  // 1585. A new factor belongs before them as well. Each Show step comes right before its own
  // exponent, to see the product which that exponent will raise.
  PD.DediradiBonusesBD = Product(GM)
                             .Upgrade(&PlayerData::BattleUpgradePotatoLevel)
                             .Nodes(Talents::Potato)
                             .Equipment(EquipmentBonus::POTATO)
                             .Worm(&PlayerData::WormDediradiBonusLevelBD)
                             .Reincarnation(LevelBonuses::Potato)
                             .WhackBuff(PD.WAPPotatoBonus)
                             .Levels(0.5, PD.Challenge3Done)
                             .Milk(BoostID::Potato)
                             .ResidueShop(PD.CowShopPotatoBonus)
                             .SoulItem(&PlayerData::SoulPotatoDigger)
                             .Potion(PD.SoulPotionPotatoClassExpBonus)
                             .ReincarnationPoints(PD.ReinPtsUpPotatoExpLevel, pointsToPotatoes)
                             .Ascension(2)
                             .Page3(PD.REP3PotatoLevel)
                             .Pets(BonusIDEnum::POTATO)
                             .Card(BonusIDEnum::POTATO)
                             .Assembler(BonusIDEnum::POTATO)
                             .Event(BonusIDEnum::POTATO)
                             .Contagion(Contagion::PotatoesClassExp)
                             .SubClass(PortalBonus::Dediradi)
                             .Gem(BonusIDEnum::POTATO)
                             .ToTheSubClass(PortalBonus::Dediradi)
                             .ToTheBuilding(Building::Potatoes)
                             .ShowPotion(soulPotatoPotion)
                             .ToThePotion(PD.SoulPotionPotatoClassExpBonus)
                             .ShowSoulItem(soulPotatoDiggerBonus, PD.SoulPotatoDigger)
                             .ToTheSoulItem(PD.SoulPotatoDigger);
}

void BonusesFunction::SweetDediradiBonusesCalc() {
  // The check of DediradiBonusesCalc, negated, so just one of the two runs its chain. Both have to
  // run again when the evolution sets in, or the old currency would keep its last factor and the
  // new one stay at 1.
  if (!Evolution::SweetPotatoes(PD)) {
    PD.SweetDediradiBonusesBD = 1;
    return;
  }
  // Both Show steps stand before all three exponents here, unlike in the potato chain, so neither
  // sees what another exponent adds. The place matters: an exponent of 1.1 multiplies 1e6 by about
  // 4, but the same product already raised to 1.1 by about 4.6. ShowPotion and ToThePotion must
  // get the same Steps::evolvedPotion, or the shop would show another exponent than the one
  // applied.
  PD.SweetDediradiBonusesBD = Product(GM)
                                  .Card(BonusIDEnum::SWEETPOTATO)
                                  .Building(Building::SweetPotatoes)
                                  .Assembler(BonusIDEnum::SWEETPOTATO)
                                  .Expedition(Expedition::SweetPotatoes)
                                  .SoulItem(&PlayerData::SoulPotatoDigger)
                                  .Power(Steps::ExpeShopSweetPotato)
                                  .Levels(Steps::CowShopSweetPotato)
                                  .Potion(PD.SoulPotionPotatoClassExpBonus)
                                  .Levels(Steps::UniqueSweetPotato)
                                  .Event(BonusIDEnum::SWEETPOTATO)
                                  .Equipment(EquipmentBonus::SWEETPOTATO)
                                  .PortalShopLine(PortalShop::SWPSkullPowder)
                                  .SubClassTalent(BonusIDEnum::SWEETPOTATO)
                                  .SubClass(PortalBonus::Dediradi)
                                  .SubClassTalent(BonusIDEnum::RUZOZASPECIAL)
                                  .Gem(BonusIDEnum::SWEETPOTATO)
                                  .ShowPotion(soulSweetPotatoPotion, Steps::evolvedPotion)
                                  .ShowSoulItem(soulSweetPotatoDiggerBonus, PD.SoulPotatoDigger)
                                  .ToTheSubClass(PortalBonus::Dediradi)
                                  .ToThePotion(PD.SoulPotionPotatoClassExpBonus, Steps::evolvedPotion)
                                  .ToTheSoulItem(PD.SoulPotatoDigger);
}

// Isn't stored in PD: each call works it out from the current state. It doesn't check for the
// evolution either, so that is left to the caller.
LargeNumber BonusesFunction::SweetDediradiReduction() const {
  return Product(GM).Power(Steps::UniqueSweetPotatoReduction).Power(Steps::ExpeShopSweetPotatoReduction);
}

void BonusesFunction::PlayerExpBonusesCalc() {
  // Experience has no evolved form, so this chain runs at every ascension count. It shares
  // pointsToPotatoes, the potion and the contagion with plain potatoes, and a change to one of
  // them moves both results. The potion enters twice, as a factor through Potion and as an
  // exponent through ToThePotion.
  PD.PlayerExpBonusesBD = Product(GM)
                              .Upgrade(&PlayerData::BattleUpgradeExpLevel, 2.5e9)
                              .Nodes(Talents::Exp)
                              .Equipment(EquipmentBonus::EXP)
                              .Worm(&PlayerData::WormExpBonusLevelBD)
                              .Reincarnation(LevelBonuses::ClassExp)
                              .WhackBuff(PD.WAPExpBonus)
                              .Milk(BoostID::ClassExp)
                              .ResidueShop(PD.CowShopClassExpBonus)
                              .Power(Steps::ClassExp)
                              .SoulItem(&PlayerData::SoulClassExpLeech)
                              .Potion(PD.SoulPotionPotatoClassExpBonus)
                              .ReincarnationPoints(PD.ReinPtsUpPotatoExpLevel, pointsToPotatoes)
                              .Ascension(2)
                              .Page3(PD.REP3ClassExpLevel)
                              .Pets(BonusIDEnum::CLASSEXP)
                              .Expedition(Expedition::ClassExp)
                              .Card(BonusIDEnum::CLASSEXP)
                              .Assembler(BonusIDEnum::CLASSEXP)
                              .Event(BonusIDEnum::CLASSEXP)
                              .Contagion(Contagion::PotatoesClassExp)
                              .SubClassTalent(BonusIDEnum::CLASSEXP)
                              .Gem(BonusIDEnum::CLASSEXP)
                              .ShowPotion(soulClassExpPotion)
                              .ToThePotion(PD.SoulPotionPotatoClassExpBonus)
                              .ShowSoulItem(soulClassExpLeechBonus, PD.SoulClassExpLeech)
                              .ToTheSoulItem(PD.SoulClassExpLeech);
}

void BonusesFunction::FightingEfficiencyCalc() {
  // The steps change `efficiency` itself, which is why the chain's result can be dropped and one
  // more step added below under a condition.
  Product efficiency(GM, 100);
  efficiency.Upgrade(&PlayerData::BattleFightingUpgradeEfficiencyLevel, 5'000'000)
      .Nodes(Talents::FightingEfficiency)
      .Reincarnation(LevelBonuses::FightingEfficiency);
  if (Challenge::FarmerWeakened(PD)) efficiency.ToThe(0.6);
  // The cap comes after the exponent. A product of 1e12 raised to 0.6 is about 1.6e7 and passes
  // uncapped; capped first, it would end at about 63,000.
  PD.PlayerFightingEfficiencyBD = Min(efficiency, 1e8);
}

void BonusesFunction::DeathPerkBonusCalc() {
  // Skulls evolve later than potatoes, so for a while sweet potatoes go together with plain
  // skulls. Each pair therefore needs its own check.
  if (Evolution::SkullPowder(PD)) {
    PD.DeathPerkBonusesBD = 1;
    return;
  }
  // The zone's modifier is part of the start value, 3 for a modifier of 2, so this has to run
  // again when the modifier changes. The exponents raise the start as well: at a total exponent of
  // 1.1, twice the modifier gives about 2.14 times the result.
  PD.DeathPerkBonusesBD = Product(GM, 1.5 * PD.PerkZoneModifier)
                              .Upgrade(&PlayerData::BattleDeathPerkBonusLevel, 15'000'000)
                              .Nodes(Talents::DeathPerk)
                              .Equipment(EquipmentBonus::DEATHPERK)
                              .Worm(&PlayerData::WormDeathPerkBonusLevelBD)
                              .Reincarnation(LevelBonuses::Skulls)
                              .WhackBuff(PD.WAPDeathPerkBonus)
                              .ResidueShop(PD.CowShopPerkBonus)
                              .Milk(BoostID::Perk)
                              .SoulItem(&PlayerData::SoulPerking)
                              .Potion(PD.SoulPotionPerkConfectionBonus)
                              .ReincarnationPoints(PD.ReinPtsUpSkullConfExpLevel, pointsToSkulls)
                              .Ascension(4)
                              .Page3(PD.REP3SkullLevel)
                              .Levels(0.25, PD.Challenge9Done)
                              .Pets(BonusIDEnum::SKULL)
                              .Expedition(Expedition::Skulls)
                              .Card(BonusIDEnum::SKULL)
                              .Assembler(BonusIDEnum::SKULL)
                              .Event(BonusIDEnum::SKULL)
                              .Contagion(Contagion::SkullsConfection)
                              .SubClass(PortalBonus::Skull)
                              .Gem(BonusIDEnum::SKULL)
                              .ToTheSubClass(PortalBonus::Skull)
                              .ToTheBuilding(Building::Skulls)
                              .ShowPotion(soulSkullPotion)
                              .ToThePotion(PD.SoulPotionPerkConfectionBonus)
                              .ShowSoulItem(soulSkullsBonus, PD.SoulPerking)
                              .ToTheSoulItem(PD.SoulPerking);
}

void BonusesFunction::SkullPowderBonusCalc() {
  if (!Evolution::SkullPowder(PD)) {
    PD.SkullPowderBonusesBD = 1;
    return;
  }
  // Soul item and potion are those of plain skulls, so what was bought before the evolution still
  // counts after it. PortalShop::SWPSkullPowder is also a step of the sweet potato chain, and a
  // change to that line moves both.
  PD.SkullPowderBonusesBD = Product(GM)
                                .Card(BonusIDEnum::SKULLPOWDER)
                                .Building(Building::SkullPowder)
                                .Assembler(BonusIDEnum::SKULLPOWDER)
                                .Expedition(Expedition::SkullPowder)
                                .SoulItem(&PlayerData::SoulPerking)
                                .Potion(PD.SoulPotionPerkConfectionBonus)
                                .Power(Steps::ExpeShopSkullPowder)
                                .Event(BonusIDEnum::SKULLPOWDER)
                                .Levels(Steps::UniqueSkullPowder)
                                .Equipment(EquipmentBonus::SKULLPOWDER)
                                .PortalShopLine(PortalShop::SWPSkullPowder)
                                .SubClassTalent(BonusIDEnum::SKULLPOWDER)
                                .SubClass(PortalBonus::Skull)
                                .SubClassTalent(BonusIDEnum::SMASHERSPECIAL)
                                .Gem(BonusIDEnum::SKULLPOWDER)
                                .ShowPotion(soulSkullPowderPotion, Steps::evolvedPotion)
                                .ShowSoulItem(soulSkullPowderBonus, PD.SoulPerking)
                                .ToTheSubClass(PortalBonus::Skull)
                                .ToThePotion(PD.SoulPotionPerkConfectionBonus, Steps::evolvedPotion)
                                .ToTheSoulItem(PD.SoulPerking);
}

LargeNumber BonusesFunction::SkullPowderReduction() const {
  return Product(GM).Power(Steps::UniqueSkullPowderReduction).Power(Steps::ExpeShopSkullPowderReduction);
}

void BonusesFunction::ItemRatingBonusCalc() {
  // ClassSkill takes FreeloaderSkillOn as it is at this moment, so the stored rating is only right
  // if this runs again when the skill goes on or off. Times is given a whole factor, hence the 1
  // +: an extension of 0 changes nothing, and one of 0.25 multiplies by 1.25. The potion is a
  // plain factor here, without an exponent or a Show step; only the subclass raises the product at
  // the end.
  PD.ItemRatingBonusesBD = Product(GM)
                               .Upgrade(&PlayerData::BattleItemRatingBonusLevel, 1200)
                               .Worm(&PlayerData::WormItemRatingBonusLevelBD)
                               .ResidueShop(PD.CowShopItemRatingBonus)
                               .Levels(Steps::ItemRating)
                               .Levels(0.1, PD.PathDropItemRatingBonus)
                               .ClassSkill(BattleMain::Freeloader, GM.BAMA->FreeloaderSkillOn)
                               .AscensionLevels(10)
                               .Page3(PD.REP3ItemRatingLevel)
                               .SoulItem(&PlayerData::SoulCollector)
                               .Potion(PD.SoulPotionPoopItemRatingBonus)
                               .Perk(&PlayerData::PerkItemRatingLevel, 30'000)
                               .Times(1 + Talents::Extension(PD, Talents::DropBonusesChance))
                               .Levels(Steps::WAPItemRating)
                               .Pets(BonusIDEnum::ITEMRATING)
                               .Reincarnation(LevelBonuses::ItemRating)
                               .Expedition(Expedition::ItemRating)
                               .Card(BonusIDEnum::ITEMRATING)
                               .Assembler(BonusIDEnum::ITEMRATING)
                               .Event(BonusIDEnum::ITEMRATING)
                               .Evolution(&PlayerData::SPItemRating)
                               .SubClassTalent(BonusIDEnum::ITEMRATING)
                               .SubClass(PortalBonus::ItemRat)
                               .SubClassTalent(BonusIDEnum::FREELOADERSPECIAL)
                               .Gem(BonusIDEnum::ITEMRATING)
                               .ToTheSubClass(PortalBonus::ItemRat);
}
