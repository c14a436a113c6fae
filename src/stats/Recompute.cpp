/*
 * Recalculates the game's derived bonuses, either a whole set in a fixed order or a single one
 * picked by its id. UpdateEveryStatsBonuses and RecomputeNow both lead to Recompute, which spaces
 * out full passes with RefreshBonus and one delayed call. A full pass does player and farm values
 * first, then a table of member functions, spread over pauses or in one go. ForceUpdateBonus
 * ignores the interval.
 */
#include <QDebug>

#include "PlayerStats.h"
#include "Product.h"

namespace {

using Calc = void (BonusesFunction::*)();
using B = BonusesFunction;

constexpr float leastInterval = 0.1f;

// Each inner list runs without a pause inside it. Both the spread and the immediate pass loop over
// this table, so a function added here takes part in both.
const std::initializer_list<Calc> steps[] = {
    {&B::DediradiBonusesCalc, &B::SweetDediradiBonusesCalc, &B::PlayerExpBonusesCalc,
     &B::FightingEfficiencyCalc, &B::DeathPerkBonusCalc, &B::SkullPowderBonusCalc, &B::ConfeptionExpBonusCalc,
     &B::BreedingTimer, &B::WormChanceCalc, &B::WormQtyCalc, &B::ItemRatingBonusCalc, &B::LarvaChanceCalc,
     &B::LarvaEfficiencyCalc, &B::LarvaQtyCalc},
    {&B::ReincarnationBonusCalc, &B::ReincarnationPtsBonusCalc, &B::EnhancingMaterialQuantityCalc,
     &B::PoopBonusCalc, &B::WhackScoreCalc, &B::WhackDurationCalc, &B::MilkingTimer, &B::MilkBonusCalc,
     &B::BrewExpCalc, &B::CalciumBonusCalc, &B::ResidueBonusCalc, &B::FermentingBonusCalc},
    {&B::TimerReincarnationBonusCalc, &B::TimerFriesPrestigeBonusCalc, &B::PetDamageCalc,
     &B::ExpeditionResourceRewardCalc, &B::ExpeditionTokenBonusesCalc, &B::SpawnMoreDediradiCalc,
     &B::FewerDediradiCalc, &B::DediradiSpawnSpeedCalc, &B::PetCaptureChanceCalc, &B::PetLevelExpCalc,
     &B::PetRankExpCalc, &B::CardPowerCalc, &B::CardExpCalc, &B::ChargeTransfertPowerCalc},
    {&B::MiningPowerCalc, &B::MiningExpCalc, &B::OutpostMineralQuantityCalc, &B::OutpostDropChance,
     &B::MineralTypeChanceCalc, &B::MinerUpgradePriceReductionCalc, &B::TownBuildFasterCalc,
     &B::OutpostLevelCalc, &B::TownRenownBonusCalc, &B::SubClassExpCalc, &B::SeedChunksCalc},
};

Routine LaterSteps(BonusesFunction& bonuses) {
  for (const auto& step : steps) {
    co_await Seconds{0.01};
    for (const Calc calc : step) (bonuses.*calc)();
  }
}

}  // namespace

// A request made while `replacing` is set is dropped, not kept. The delayed call also arrives
// here, so the flag is looked at again when the wait ends.
void GameManager::UpdateEveryStatsBonuses() {
  // While managers prepare themselves, some of the bonuses don't exist yet.
  if (!replacing) Recompute(false);
}

void GameManager::RecomputeNow() {
  // Lifts the counter over leastInterval so that Recompute doesn't put the work off. `replacing`
  // isn't consulted on this path, so the managers must be ready.
  RefreshBonus = 1;
  Recompute(true);
}

void GameManager::Recompute(bool atOnce) {
  // These five run on every request, even one that is then put off.
  BOF->DropLimitsCalc();
  BOF->NodeBaseStatsCalc();
  BOF->DediradiUpgradeBonus();
  BOF->SkullsUpgradeBonus();
  BOF->AddClassAttributeInstant();

  // Requests that come too soon are answered together when the time is over.
  Delayed.Cancel(this, &GameManager::UpdateEveryStatsBonuses);
  // With RefreshBonus at 0.04, the call is set for 0.06 later. Cancelling first keeps repeated
  // requests from piling up several calls.
  if (RefreshBonus < leastInterval)
    return Delayed.Invoke(this, &GameManager::UpdateEveryStatsBonuses, leastInterval - RefreshBonus);
  RefreshBonus = 0;

  PS->PlayerAttributes(true);
  PS->PlayerCriticalDmg();
  PS->PlayerAttackSpeed();

  BOF->PlantTotalProductionCalc();
  BOF->PlantGrowingSpeedCalc();
  BOF->PlantRankExpCalc();
  BOF->PlantManualProductionCalc();
  BOF->HealthyPotatoBonusCalc();
  BOF->PlantFriesEarningCalc();
  BOF->PlantFriesEarningSCCalc();
  BOF->GrasshopperDamageCalc();
  BOF->PlantProteinEarningCalc();
  BOF->ContagionHPCalc();
  GHLM->CheckContagionLevel();
  BOF->AssemblyCostReductionCalc();
  // On this path the table's values are still the old ones when Recompute returns. Code that reads
  // them right afterwards needs RecomputeNow.
  if (!atOnce) {
    Run(LaterSteps(*BOF));
    return;
  }
  for (const auto& step : steps)
    for (const Calc calc : step) (BOF->*calc)();
}

void BonusesFunction::ForceUpdateBonus(int bonusID) {
  using ID = BonusIDEnum;
  // Ids may share a function, as SWEETPOTATO and RUZOZASPECIAL do, but the search stops at an id's
  // first row.
  static const std::pair<int, Calc> calcs[] = {
      {ID::POTATO, &B::DediradiBonusesCalc},
      {ID::CLASSEXP, &B::PlayerExpBonusesCalc},
      {ID::SKULL, &B::DeathPerkBonusCalc},
      {ID::CONFECTIONEXP, &B::ConfeptionExpBonusCalc},
      {ID::REINCARNATIONEXP, &B::ReincarnationBonusCalc},
      {ID::ITEMRATING, &B::ItemRatingBonusCalc},
      {ID::POOPBONUS, &B::PoopBonusCalc},
      {ID::MILKBONUS, &B::MilkBonusCalc},
      {ID::WHACKSCORE, &B::WhackScoreCalc},
      {ID::BREWINGEXP, &B::BrewExpCalc},
      {ID::CALCIUMEXP, &B::CalciumBonusCalc},
      {ID::FERMENTINGEXP, &B::FermentingBonusCalc},
      {ID::RESIDUEBONUS, &B::ResidueBonusCalc},
      {ID::WORMQTY, &B::WormQtyCalc},
      {ID::LARVAQTY, &B::LarvaQtyCalc},
      {ID::LARVAEFF, &B::LarvaEfficiencyCalc},
      {ID::PETDMG, &B::PetDamageCalc},
      {ID::PETLEVELEXP, &B::PetLevelExpCalc},
      {ID::PETRANKEXP, &B::PetRankExpCalc},
      {ID::CARDPOWERB, &B::CardPowerCalc},
      {ID::CARDEXPB, &B::CardExpCalc},
      {ID::HEALTHYPOTATO, &B::HealthyPotatoBonusCalc},
      {ID::PLANTRANKEXP, &B::PlantRankExpCalc},
      {ID::FRIESBONUS, &B::PlantFriesEarningCalc},
      {ID::PROTEINBONUS, &B::PlantProteinEarningCalc},
      {ID::GRASSHOPPERDAMAGE, &B::GrasshopperDamageCalc},
      {ID::CONTAGIONHP, &B::ContagionHPCalc},
      {ID::REINCPOINT, &B::ReincarnationPtsBonusCalc},
      {ID::PLANTGROWTH, &B::PlantGrowingSpeedCalc},
      {ID::EXPETOKEN, &B::ExpeditionTokenBonusesCalc},
      {ID::MININGEXP, &B::MiningExpCalc},
      {ID::MININGPOWER, &B::MiningPowerCalc},
      {ID::BUILDINGSPEED, &B::TownBuildFasterCalc},
      {ID::RENOWNBONUS, &B::TownRenownBonusCalc},
      {ID::SWEETPOTATO, &B::SweetDediradiBonusesCalc},
      {ID::SKULLPOWDER, &B::SkullPowderBonusCalc},
      {ID::SUBCLASSEXP, &B::SubClassExpCalc},
      {ID::SEEDCHUNKS, &B::SeedChunksCalc},
      {ID::PETCAPTURECHANCE, &B::PetCaptureChanceCalc},
      {ID::RUZOZASPECIAL, &B::SweetDediradiBonusesCalc},
      {ID::SMASHERSPECIAL, &B::SkullPowderBonusCalc},
      {ID::HOERSPECIAL, &B::SeedChunksCalc},
      {ID::HARVESTERSPECIAL, &B::PlantProteinEarningCalc},
      {ID::RANCHERSPECIAL, &B::CardPowerCalc},
      {ID::FREELOADERSPECIAL, &B::ItemRatingBonusCalc},
  };
  for (const auto& [id, calc] : calcs)
    if (id == bonusID) return (this->*calc)();

  // Player attributes are computed by PS, so they can't be rows in a table of BonusesFunction
  // members.
  switch (bonusID) {
    case ID::ATTACKHP:
    case ID::ATTACK:
    case ID::STR:
    case ID::STR2:
      GM.PS->PlayerSTR(true);
      break;
    case ID::HITPOINTS:
    case ID::CON:
    case ID::CON2:
      GM.PS->PlayerCON(true);
      break;
    case ID::DEX:
    case ID::DEX2:
      GM.PS->PlayerDEX();
      break;
    case ID::AGI:
    case ID::AGI2:
      GM.PS->PlayerAGI();
      break;
    case ID::LCK:
    case ID::LCK2:
      GM.PS->PlayerLCK(true);
      break;
    default:
      // An id with neither row nor case changes no bonus, so a new one needs an entry in one of
      // the two.
      qInfo() << "Nothing computes bonus" << bonusID;
  }
}
