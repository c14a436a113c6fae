/*
 * Works out the worm, larva, confection and poop bonuses and stores the results in the player's
 * record, PD. The quantity and experience bonuses are chains of Product with one link for each
 * source; the breeding time and the larva chance are plain arithmetic. Both chance methods also
 * derive a pity target from the chance they have just stored, so the chance has to be assigned
 * first. The stored values are snapshots: when an input changes, the method must run again.
 */
#include "Areas.h"
#include "BattleMain.h"
#include "Product.h"

// Worms, their larvae and poop, and the confections.

namespace {

// Whole worms or larvae from big nodes, strengthened by others.
double FromNodes(const PlayerData& PD, Talents::Stat stat) {
  // Callers add 1 to this result themselves, so an amount of 0 leaves their product unchanged.
  return Talents::Strengthened(PD, stat, Talents::Given(PD, stat));
}

}  // namespace

// The base of 60 falls with the reincarnation level in pieces that nearly meet at their borders:
// about 30.1 at level 1000 and 29.5 at 1001, 15.0 on both sides of 5001, 3.02 at 1'000'000 and
// then a flat 3. Changing one constant opens a jump at a border.
void BonusesFunction::BreedingTimer() {
  double time = 60;
  if (PD.ASCBreedingTimer >= 1) {
    const double level = PD.ReincarnationLevel;
    if (level < 1001) {
      time -= 3 * Log(level + 1, 2);
    } else if (level < 5001) {
      time -= Max(5.06 * Log(level, 1.75) - 62, 0.1) + 30;
    } else if (level < 1'000'001) {
      // The slope is a quarter of the former one, and 42 in place of 30 closes the gap: at 5001
      // this takes off about 0.25 * 12 + 42 = 45.
      time -= 0.25 * Max(5.06 * Log(level, 1.75) - 65, 0.1) + 42;
    } else {
      time = 3;
    }
  }
  // The two combos divide one after the other, so they compound: bonuses of 0.5 and 0.25 turn 60
  // into 60 / 1.5 / 1.25 = 32.
  PD.BreedingTime = time / (1 + Pet::ComboBonus(PD, Pet::Combo::BreedingSpeed)) /
                    (1 + Pet::ComboBonus(PD, Pet::Combo::BreedingAndMilking));
}

void BonusesFunction::WormChanceCalc() {
  const double upgrade = UpgradeStep(&PlayerData::BattleWormChanceLevel) * PD.BattleWormChanceLevel;
  // With the SweetPotatoes evolution a flat 100 replaces the upgrade's factor, so its levels then
  // count for nothing.
  PD.WormChance = Product<double>(GM)
                      .Nodes(Talents::WormChance)
                      .Times(Evolution::SweetPotatoes(PD) ? 100 : 1 + upgrade)
                      .SoulItem(&PlayerData::SoulLikeAWorm)
                      .ClassSkill(BattleMain::Harvester, GM.BAMA->HarvesterSkillOn);
  // A chance of 100 gives 250. From 10'000 on the cap holds the quotient at 2.5, so a huge chance
  // can't bring the target down to 0.
  PD.WormPityCounterTarget = Round(2.5 * 10000 / Min(10000, PD.WormChance));
}

double BonusesFunction::WormDifficultyFactor(int difficulty, int area) const {
  const int tier = TierOf(PD, difficulty, area) + 1;
  // The first factor is the tier, at least 1; the second stays between 1 and 2. TierOf 2 makes
  // tier 3, and with WormDropInMediumLevel 1 the result is 3 * 2 = 6, with level 0 it is 3.
  return (Max(0, tier - 1) + 1) * Min(2, Max(1, tier * PD.WormDropInMediumLevel));
}

void BonusesFunction::WormQtyCalc() {
  // Nodes and challenge are added before anything multiplies: 3 and 2 start the product at 6, not
  // at 4 * 3 = 12. The factor uses the current area and difficulty, so the stored bonus is out of
  // date once either changes.
  PD.WormQtyBonusBD =
      Product(GM, Product<double>(GM, FromNodes(PD, Talents::WormPlus) + 1 + PD.ChallengeWormsBonus)
                      .Times(WormDifficultyFactor(PD.CurrentDifficulty, PD.CurrentArea))
                      .Power(2, PD.Challenge7Done)
                      .Levels(Steps::PathWormPoopBonus)
                      .SoulItem(&PlayerData::SoulWormBag))
          .Upgrade(&PlayerData::BattleWormQtyBonusLevel, 160)
          .Equipment(EquipmentBonus::WORMDROP_BONUS)
          .Perk(&PlayerData::PerkWormQtyLevel, 30'000)
          .ResidueShop(PD.CowShopWormQtyBonus)
          .Milk(BoostID::WormsQty)
          .Pets(BonusIDEnum::WORMQTY)
          .Expedition(Expedition::WormQty)
          .Card(BonusIDEnum::WORMQTY)
          .Assembler(BonusIDEnum::WORMQTY)
          .Contagion(Contagion::WormsLarvae)
          .SubClassTalent(BonusIDEnum::WORMQTY)
          .SubClass(PortalBonus::WormQty)
          .Gem(BonusIDEnum::WORMQTY)
          .ToTheSubClass(PortalBonus::WormQty);
}

void BonusesFunction::LarvaChanceCalc() {
  // Steps add to the 0.1 and the soul item multiplies the sum: steps of 0.1 and a share of 0.05 at
  // level 5 give 0.2 * 1.25 = 0.25.
  PD.LarvaChance = (0.1 + Steps::MoreLarvaChance(PD)) *
                   (1 + SoulStepOf(PD, &PlayerData::SoulLikeALarva).share * PD.SoulLikeALarva);
  // A chance of 0.25 gives 1000, the bare 0.1 gives 2500.
  PD.LarvaPityCounterTarget = Round(250 / PD.LarvaChance);
}

void BonusesFunction::LarvaEfficiencyCalc() {
  // LarvaPlus counts here through Extension and in LarvaQtyCalc through FromNodes, so a change to
  // that stat moves both results.
  PD.LarvaEfficiencyBonusBD = Product(GM)
                                  .Upgrade(&PlayerData::BattleLarvaEffLevel, 720)
                                  .Levels(Steps::CowShopLarvaEff)
                                  .Times(1 + Talents::Extension(PD, Talents::LarvaPlus))
                                  .Page3(PD.REP3LarvaEffLevel)
                                  .Levels(Steps::WAPLarvaEff)
                                  .Equipment(EquipmentBonus::LARVA_EFF)
                                  .Levels(2, PD.Challenge10Done)
                                  .Pets(BonusIDEnum::LARVAEFF)
                                  .Card(BonusIDEnum::LARVAEFF)
                                  .Assembler(BonusIDEnum::LARVAEFF)
                                  .SubClassTalent(BonusIDEnum::LARVAEFF)
                                  .SubClass(PortalBonus::LarvaEff)
                                  .Gem(BonusIDEnum::LARVAEFF)
                                  .ToTheSubClass(PortalBonus::LarvaEff);
}

void BonusesFunction::LarvaQtyCalc() {
  // Unlike the sum that starts the worm quantity, each source is a factor of its own: nodes 2,
  // multiplier 1 and path 0.5 give 3 * 2 * 1.5 = 9.
  const double base = (FromNodes(PD, Talents::LarvaPlus) + 1) * (PD.CowShopLarvaMulti + 1) *
                      (1 + Steps::PathLarvaResidueBonus(PD));
  PD.LarvaQtyBonusBD = Product(GM, base)
                           .Upgrade(&PlayerData::BattleLarvaQtyLevel, 230)
                           .Levels(Steps::CowShopLarvaQty)
                           .SoulItem(&PlayerData::SoulLarvaBag)
                           .Equipment(EquipmentBonus::LARVA_QTY)
                           .Milk(BoostID::LarvaQty)
                           .Pets(BonusIDEnum::LARVAQTY)
                           .Card(BonusIDEnum::LARVAQTY)
                           .Assembler(BonusIDEnum::LARVAQTY)
                           .Contagion(Contagion::WormsLarvae)
                           .SubClassTalent(BonusIDEnum::LARVAQTY);
}

void BonusesFunction::ConfeptionExpBonusCalc() {
  // SoulPotionPerkConfectionBonus enters the chain twice, through Potion and ToThePotion, so a
  // change of that field has to reach both.
  PD.ConfeptionExpBonusBD = Product(GM)
                                .Nodes(Talents::ConfectionExp)
                                .Upgrade(&PlayerData::BattleConfectionExpBonusLevel, 7'000'000)
                                .Perk(&PlayerData::PerkConfectionExpLevel, 10'000'000)
                                .Equipment(EquipmentBonus::CONFECTION_EXP)
                                .Reincarnation(LevelBonuses::ConfectionExp)
                                .WhackBuff(PD.WAPConfectionBonus)
                                .ResidueShop(PD.CowShopConfectionBonus)
                                .SoulItem(&PlayerData::SoulConfectionner)
                                .Milk(BoostID::Confection)
                                .Potion(PD.SoulPotionPerkConfectionBonus)
                                .ReincarnationPoints(PD.ReinPtsUpSkullConfExpLevel, pointsToSkulls)
                                .Ascension(4)
                                .Page3(PD.REP3ConfectionLevel)
                                .Pets(BonusIDEnum::CONFECTIONEXP)
                                .Card(BonusIDEnum::CONFECTIONEXP)
                                .Expedition(Expedition::ConfectionExp)
                                .Assembler(BonusIDEnum::CONFECTIONEXP)
                                .Contagion(Contagion::SkullsConfection)
                                .SubClassTalent(BonusIDEnum::CONFECTIONEXP)
                                .SubClass(PortalBonus::Confection)
                                .Gem(BonusIDEnum::CONFECTIONEXP)
                                .ToTheSubClass(PortalBonus::Confection)
                                .ShowPotion(soulConfectionExpPotion)
                                .ToThePotion(PD.SoulPotionPerkConfectionBonus);
}

void BonusesFunction::PoopBonusCalc() {
  // Steps::PathWormPoopBonus is a link of the worm quantity too, so rebalancing that step changes
  // both bonuses.
  PD.PoopBonusesBD = Product(GM)
                         .Equipment(EquipmentBonus::POOP_BONUS)
                         .WhackBuff(PD.WAPPoopBonus)
                         .Levels(1, PD.WormPoopQtyLevel)
                         .Reincarnation(LevelBonuses::Poop)
                         .Upgrade(&PlayerData::BattlePoopBonusLevel, 2400)
                         .SoulItem(&PlayerData::SoulDiapper)
                         .Levels(Steps::PathWormPoopBonus)
                         .Ascension(6)
                         .Page3(PD.REP3PoopLevel)
                         .Potion(PD.SoulPotionPoopItemRatingBonus)
                         .ResidueShop(PD.CowShopPoopBonus)
                         .Milk(BoostID::Poop)
                         .Pets(BonusIDEnum::POOPBONUS)
                         .Card(BonusIDEnum::POOPBONUS)
                         .Assembler(BonusIDEnum::POOPBONUS)
                         .Event(BonusIDEnum::POOPBONUS)
                         .Contagion(Contagion::PoopMilk)
                         .SubClassTalent(BonusIDEnum::POOPBONUS)
                         .SubClass(PortalBonus::Poop)
                         .Gem(BonusIDEnum::POOPBONUS)
                         .ToTheSubClass(PortalBonus::Poop)
                         .ToTheBuilding(Building::Poop);
}
