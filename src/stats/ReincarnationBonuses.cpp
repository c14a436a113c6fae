/*
 * Computes the bonuses of reincarnation and of the whack game and stores them in PD for others to
 * read. Most are built as a chain on Product, where each link brings in one source and the
 * finished chain is assigned once. The time bonus and the whack duration are plain arithmetic
 * instead. The functions take no arguments and work from the current levels, so they must run
 * again after a level changes.
 */
#include "Product.h"
#include "ReincarnationMain.h"

// Reincarnation and the whack game.

void BonusesFunction::ReincarnationBonusCalc() {
  // Each bracket is 1 when its source gives nothing, so an unused source leaves the product alone.
  // Three node levels at 0.1 each and Challenge8Done at 1, without a talent, give 1 * 1.3 * 2 =
  // 2.6.
  const double base = (1 + Talents::Given(PD, Talents::ReincarnationBonus)) *
                      (1 + Steps::ReincNodeBonus(PD)) * (PD.Challenge8Done + 1);
  PD.ReincarnationBonusesBD = Product(GM, base)
                                  .Equipment(EquipmentBonus::REINCARNATION_EXP)
                                  .Upgrade(&PlayerData::BattleReincarnationExpBonusLevel, 1200)
                                  .Worm(&PlayerData::WormReincarnationBonusLevelBD)
                                  .SoulItem(&PlayerData::SoulPhoenix)
                                  .Perk(&PlayerData::PerkReincarnationExpLevel, 1'000'000)
                                  .ResidueShop(PD.CowShopReincarnationBonus)
                                  .Pets(BonusIDEnum::REINCARNATIONEXP)
                                  .Expedition(Expedition::ReincarnationExp)
                                  .Card(BonusIDEnum::REINCARNATIONEXP)
                                  .Assembler(BonusIDEnum::REINCARNATIONEXP)
                                  .Event(BonusIDEnum::REINCARNATIONEXP)
                                  .Building(Building::ReincarnationExp)
                                  .SubClassTalent(BonusIDEnum::REINCARNATIONEXP)
                                  .Gem(BonusIDEnum::REINCARNATIONEXP);
}

void BonusesFunction::ReincarnationPtsBonusCalc() {
  PD.ReincPtsBonusesBD = Product(GM)
                             .Upgrade(&PlayerData::BattleReincPtsBonusLevel, 82)
                             .ResidueShop(PD.CowShopReincPtsBonus)
                             .Levels(0.0005, ToDouble(PD.WormReincPtsBonusLevelBD))  // no window sells it
                             .Levels(Steps::WAPReincPtsBonus)
                             .Assembler(BonusIDEnum::REINCPOINT)
                             .Expedition(Expedition::ReincarnationPoints)
                             .Event(BonusIDEnum::REINCPOINT)
                             .Levels(Steps::UniqueReincarnationPoints)
                             .Building(Building::ReincarnationPoints)
                             .Evolution(&PlayerData::SPReincPoint);
  // Stays after the assignment, so that whatever it reads from ReincPtsBonusesBD is already the
  // new value.
  GM.RCM->CalculateCurrentReincarnationPoint();
}

// Grows with the time spent in this life, by hours at first, by half days later.
void BonusesFunction::TimerReincarnationBonusCalc() {
  // A negative timer is corrected in PD itself, not just for this calculation.
  PD.CurrentReincarnationTimer = Max(0, PD.CurrentReincarnationTimer);
  const bool league = InLeague(PD);
  const double time = PD.CurrentReincarnationTimer * (league ? 1.5 : 1);
  double factor = 0;
  // Tests the raw timer, not the league's faster one, so a league doesn't shorten the first 900
  // seconds. At 900 the factor jumps from 0 to 0.125, or to 0.1875 in a league, where time is
  // 1350.
  if (PD.CurrentReincarnationTimer < 900) {
    factor = 0;
  } else if (time < 7200) {
    factor = time / 7200;
  } else if (time < 21600) {
    // The pieces meet at their borders: 7200 gives 1 from either side and 21600 gives 2. Beyond
    // that, each further 43200 adds 1 without an upper limit.
    factor = 1 + (time - 7200) / 14400;
  } else {
    factor = 2 + (time - 21600) / 43200;
  }
  // A timer of 14400 with two ascensions gives 1.5 * 1.5 * 1.5 = 3.375. In a league the same timer
  // counts as 21600 and gives 2 * 2 * 1.5 = 6. Early in a life the result is 0, not the neutral 1
  // of the products.
  PD.TimerReincBonuses = factor * (league ? 2 : 1.5) * (1 + 0.25 * PD.AscensionCount);
}

void BonusesFunction::WhackScoreCalc() {
  // Each unit of Challenge2Done adds half of the starting value, so 2 doubles the whole product.
  PD.WhackScoreBonusesBD = Product(GM, 1 + 0.5 * PD.Challenge2Done)
                               .Equipment(EquipmentBonus::WHACK_SCORE)
                               .Power(Steps::CowShopWhackScore)
                               .Ascension(6)
                               .Page3(PD.REP3WhackScoreLevel)
                               .Perk(&PlayerData::PerkWhackScoreLevel, 1'000'000)
                               .Worm(&PlayerData::WormWhackScoreLevelBD)
                               .SoulItem(&PlayerData::SoulSmashThemAll)
                               .Milk(BoostID::Whack)
                               .Reincarnation(LevelBonuses::WhackScore)
                               .Pets(BonusIDEnum::WHACKSCORE)
                               .Expedition(Expedition::WhackScore)
                               .Card(BonusIDEnum::WHACKSCORE)
                               .Assembler(BonusIDEnum::WHACKSCORE)
                               .PortalShopLine(PortalShop::WhackScore)
                               .Gem(BonusIDEnum::WHACKSCORE)
                               .ToTheBuilding(Building::WhackScore);
}

void BonusesFunction::WhackDurationCalc() {
  // The two sources multiply: a combo share of 0.25 and three levels of BuffDuration at 0.2 give
  // 1.25 * 1.6 = 2. ForceUpdateBonus has no id for this one, so it is refreshed by a full pass.
  PD.WhackTimerBonuses = (1 + Pet::ComboBonus(PD, Pet::Combo::WhackBuffs)) * (1 + Steps::BuffDuration(PD));
}
