#include "League.h"
#include "Product.h"
#include "ReincarnationMain.h"

// Reincarnation and the whack game.

void BonusesFunction::ReincarnationBonusCalc() {
  const double base = (1 + 0.25 * Talents::Levels(PD, Talents::ReincarnationBonus)) *
                      (1 + 0.1 * PD.ReincNodeBonusLevel) * (PD.Challenge8Done + 1);
  PD.ReincarnationBonusesBD = Product(GM, base)
                                  .Equipment(EquipmentBonus::REINCARNATION_EXP)
                                  .Upgrade(PD.BattleReincarnationExpBonusLevel, 0.01, 1200)
                                  .Worm(PD.WormReincarnationBonusLevelBD, 0.0005)
                                  .Levels(0.25, PD.SoulPhoenix)
                                  .Perk(PD.PerkReincarnationExpLevel, 0.01, 1'000'000)
                                  .Power(1.01, PD.CowShopReincarnationBonus)
                                  .Pets(BonusIDEnum::REINCARNATIONEXP)
                                  .Expedition(Expedition::ReincarnationExp)
                                  .Card(BonusIDEnum::REINCARNATIONEXP)
                                  .Assembler(BonusIDEnum::REINCARNATIONEXP)
                                  .Event(10, 1.001)
                                  .Building(Building::ReincarnationExp)
                                  .SubClassTalent(BonusIDEnum::REINCARNATIONEXP)
                                  .Gem(BonusIDEnum::REINCARNATIONEXP);
}

void BonusesFunction::ReincarnationPtsBonusCalc() {
  PD.ReincPtsBonusesBD = Product(GM)
                             .Upgrade(PD.BattleReincPtsBonusLevel, 0.001, 82)
                             .Power(1.01, PD.CowShopReincPtsBonus)
                             .Worm(PD.WormReincPtsBonusLevelBD, 0.0005)
                             .Levels(0.01, PD.WAPReincPtsBonus)
                             .Assembler(BonusIDEnum::REINCPOINT)
                             .Expedition(Expedition::ReincarnationPoints)
                             .Event(25, 1.005)
                             .Levels(0.1, Bought(PD, Unique::ReincarnationPoints))
                             .Building(Building::ReincarnationPoints)
                             .Evolution(0.25, PD.SPReincPoint, PD.SKPOReincPoint);
  GM.RCM->CalculateCurrentReincarnationPoint();
}

// Grows with the time spent in this life, by hours at first, by half days later.
void BonusesFunction::TimerReincarnationBonusCalc() {
  PD.CurrentReincarnationTimer = Max(0, PD.CurrentReincarnationTimer);
  const bool league = InLeague(PD);
  const double time = PD.CurrentReincarnationTimer * (league ? 1.5 : 1);
  double factor = 0;
  if (PD.CurrentReincarnationTimer < 900) {
    factor = 0;
  } else if (time < 7200) {
    factor = time / 7200;
  } else if (time < 21600) {
    factor = 1 + (time - 7200) / 14400;
  } else {
    factor = 2 + (time - 21600) / 43200;
  }
  PD.TimerReincBonuses = factor * (league ? 2 : 1.5) * (1 + 0.25 * PD.AscensionCount);
}

void BonusesFunction::WhackScoreCalc() {
  PD.WhackScoreBonusesBD = Product(GM, 1 + 0.5 * PD.Challenge2Done)
                               .Equipment(EquipmentBonus::WHACK_SCORE)
                               .Power(1.05, PD.CowShopWhackScore)
                               .Ascension(5, 0.25)
                               .Page3(PD.REP3WhackScoreLevel)
                               .Perk(PD.PerkWhackScoreLevel, 0.01, 1'000'000)
                               .Worm(PD.WormWhackScoreLevelBD, 0.001)
                               .SoulItem(PD.SoulSmashThemAll)
                               .Milk(BoostID::Whack)
                               .Reincarnation(6500, 0.0005, 0.000025, 1.00025)
                               .Pets(BonusIDEnum::WHACKSCORE)
                               .Expedition(Expedition::WhackScore)
                               .Card(BonusIDEnum::WHACKSCORE)
                               .Assembler(BonusIDEnum::WHACKSCORE)
                               .PortalShopLine(PortalShop::WhackScore)
                               .Gem(BonusIDEnum::WHACKSCORE)
                               .ToTheBuilding(Building::WhackScore);
}

void BonusesFunction::WhackDurationCalc() {
  PD.WhackTimerBonuses =
      (1 + Pet::ComboBonus(PD, Pet::Combo::WhackBuffs)) * (1 + 0.2f * PD.BuffDurationLevel);
}
