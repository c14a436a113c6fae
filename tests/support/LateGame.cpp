/*
 * Puts a game into a chosen state of progress without playing it. `BeginGame` starts from `Step1`,
 * writes progress and stocks straight into `PlayerData`, then has the managers update unlocks and
 * bonuses; the order matters, since later steps build on what earlier ones have set. `StocksOf`
 * pairs each stock with a plentiful amount, and `FillStocks` applies them. `SetAllToWork` is a
 * separate step that assigns pets, miners and buildings.
 */
#include "LateGame.h"

#include "AscendMain.h"
#include "BonusesFunction.h"
#include "Counters.h"
#include "EquipmentDrop.h"
#include "ExpeditionMain.h"
#include "Inventory2Main.h"
#include "MinerMain.h"
#include "NewGameScript.h"
#include "OutpostMain.h"
#include "ShowUnlock.h"
#include "TownMain.h"

// A stock that is computed from others stands here with those.
std::vector<Stock> StocksOf(PlayerData& PD) {
  std::vector<Stock> stocks;
// Records the field's text, its address and the amount. The addresses point into `PD`, so the list
// must not outlive it; all five `TotalMinerals` share the one text "TotalMinerals[mineral]".
#define STOCK(field, amount) stocks.push_back({#field, &PD.field, amount})
  STOCK(PotatoCurrentBD, 1.23456e98);
  STOCK(PerkCurrentBD, 9.87654e31);
  STOCK(SweetDediradi, 4.5678e24);
  STOCK(SkullPowder, 3.4567e18);
  STOCK(RewardTalentPoints, 60);
  STOCK(ReincarnationPointCurrentBD, 7.6543e15);
  STOCK(ChallengeReincarnationPointBD, 7.6543e15);
  STOCK(AscensionPoint, 345);
  STOCK(TotalWormBD, 8.7654e21);
  STOCK(CurrentWormBD, 8.7654e21);
  STOCK(TotalWormPoopBD, 6.5432e33);
  STOCK(CurrentWormPoopBD, 6.5432e33);
  STOCK(TotalWormLarvaBD, 5.4321e12);
  STOCK(CurrentWormLarvaBD, 5.4321e12);
  STOCK(TotalMilkBD, 2.3456e27);
  STOCK(CurrentMilkBD, 2.3456e27);
  STOCK(TotalResidueBD, 3.4567e19);
  STOCK(CurrentResidueBD, 3.4567e19);
  STOCK(WreckTotalPointBD, 4.5678e17);
  STOCK(WreckCurrentPointBD, 4.5678e17);
  STOCK(HealthyPotatoTotal, 5.6789e45);
  STOCK(HealthyPotatoCurrent, 5.6789e45);
  STOCK(FrenchFriesTotal, 6.7891e23);
  STOCK(FrenchFriesCurrent, 6.7891e23);
  STOCK(ProteinCurrent, 7.8912e11);
  STOCK(ExpeditionToken, 8.9123e7);
  STOCK(PetTokenCurrent, 234);
  STOCK(PotatoSkin, 9.1234e6);
  STOCK(SpaceCandy, 12345);
  STOCK(CurrentCardCharge, 2);
  STOCK(seedPoints, 2.3456e9);
  STOCK(megaSeeds, 3.4567e9);
  // Worked out from SpentSoul at the time of the call: with 1000 spent it is 457'789, exactly that
  // 1000 above TotalSoul.
  STOCK(FreeSoul, PD.SpentSoul + 456789.0);
  STOCK(TotalSoul, 456789);
  for (int mineral = 0; mineral < 5; ++mineral) {
    STOCK(TotalMinerals[mineral], 1.2345e14);
    STOCK(CurrentMinerals[mineral], 1.2345e14);
  }
  for (int subclass = 0; subclass < 6; ++subclass) STOCK(avaiblePoints[subclass], 25);
#undef STOCK
  return stocks;
}

void FillStocks(PlayerData& PD) {
  // `Max` keeps a stock that is already larger, so a second call lowers nothing.
  for (const Stock& stock : StocksOf(PD)) SetNumber(stock.value, Max(*NumberOf(stock.value), stock.plenty));
}

namespace {

void PlayedForMonths(PlayerData& PD) {
  for (auto progress : {&PlayerData::AreaEasyProgress, &PlayerData::AreaMediumProgress})
    (PD.*progress).fill(100);
  PD.BestArea = PD.AscensionBestArea = 81;
  PD.BestProgress = 8100;
  PD.AutoUpgradeLevel = PD.AutoAreaLevel = 1;
  PD.DeathCounter = 5432;
  PD.ReincarnationCount = 187;
  PD.ReincarnationLevel = 23'456;
  PD.AscensionCount = PD.AscensionCountTotal = 24;
  PD.CurrentLevel = PD.TotalLevel = PD.Class1Level = PD.Class1HighestLevel = 12'345;
  PD.DayPassed = 4321;
  PD.maxFloor = 1234;
  PD.TimePlayed = 1.2345e7;
  PD.BattleUpgradeAttackLevel = PD.BattleUpgradeHPLevel = 1234;
  // Fifteen runs, in areas 66 to 80; their counts, 172 to 186, end just below the
  // ReincarnationCount of 187.
  for (int run = 0; run < 15; ++run) {
    PD.AverageRunGain.push_back({.Area = 66 + run, .Dif = 1 + run % 4, .Timer = 3599});
    PD.ReincarnationTime.push_back({.ReincarnationCount = 172.0 + run, .Class = 1 + run % 6, .Timer = 1e5});
  }
  PD.MediumUnlocked = PD.HardUnlocked = PD.CowFactoryUnlock = PD.TalentLoadoutUnlocked = 1;
  PD.ChallengeUnlocked = PD.FriesUnlocked = PD.FriesUniqueShopUnlocked = 1;
  PD.GrasshopperUnlocked = PD.ProteinUnlocked = 1;
  for (const char* field : {"Challenge*Unlock", "TutorialPart*", "EventTutorial1", "FirstTimeExpe*",
                            "FirstTimeOutpost[*]", "FirstTimeFarming[*]", "*SoulUnlock", "Ascension*Unlock"})
    SetField(PD, field, "1");
  FillStocks(PD);

  // IDs go from 1 to 5 and start again, so the sixth plot has 1.
  for (int plot = 0; plot < 6; ++plot)
    PD.PlotSetup[plot] = {.ID = 1 + plot % 5, .CurrentTime = 150, .Locked = 1};
  for (int plant = 0; plant < 5; ++plant)
    PD.PlantCollection[plant].ManuallyCreated = PD.PlantCollection[plant].TotalCreated = 12'345;
  for (GrasshopperData& contagion : PD.GrasshopperCollection) contagion.Locked = contagion.ID <= 8;
  PD.ACUTotalAssemblyLine = 456;
  // Every fourth pet gets 0; `SendTeams` and `SetAllToWork` choose only pets whose ID isn't a
  // multiple of four.
  for (PetData& pet : PD.PetsCollection) pet.Locked = pet.ID % 4 != 0;
  for (CardData& card : PD.CardsCollection) {
    card.Found = card.ID % 4 != 0;
    // Found is 1 or 0 here, so a card not found has no power; card 3 gets 3703.5.
    card.PowerTempBD = card.Found * 1234.5 * card.ID;
  }
}

// Three teams are out, and the time of the first is up.
void SendTeams(GameManager& GM) {
  PlayerData& PD = GM.PD;
  PD.ExpeditionLimit = 4;
  for (int team = 1; team <= 3; ++team) {
    PD.ExpeditionsCollection[team].Locked = PD.PetsExpeditionLoadout[team].Locked = 1;
    // Team 1 takes 9 to 14 without 12, and team 2 starts at 17, so no pet is in two teams.
    PD.PetsExpeditionLoadout[team].IDs = {8 * team + 1, 8 * team + 2, 8 * team + 3, 8 * team + 5,
                                          8 * team + 6};
    GM.EXPM->SendTeam(team, team, team * team);
  }
  GM.EXPM->TimePassInExpedition(3600);
}

void Settle(GameManager& GM) {
  PlayerData& PD = GM.PD;
  for (int finds = 0; finds < 4; ++finds) GM.OTPM->OutpostRoll(0, 1);
  GM.OTPM->CloseCaptureNotif();
  // Stores each level and adds it to the sum in one statement. Apart from the trade center, levels
  // are spread by a remainder: 13 * 13 % 40 would be 9, and id 1 gives 13.
  for (int id = 0; id < 11; ++id)
    PD.ACUBuildingLevel += PD.TownCollection[id].Level = id == Building::TradeCenter ? 4 : id * 13 % 40;
  GM.TOMA->CheckBuildingUnlock();
  GM.MIMA->UnlockMiners();
}

void Evolve(PlayerData& PD) {
  // Replaces the counts of 24 from `PlayedForMonths`, so it has to run after that.
  PD.AscensionCount = 60;
  PD.AscensionCountTotal = 120;
  PD.PotatoEvolutionDone = PD.SkullEvolutionDone = PD.Transcendence = PD.EternalUnlocked = 1;
  PD.AreaHardProgress.fill(100);
  for (ArtifactData& gems : PD.Artifacts) gems.Amount = gems.ID < 11 ? 37 * gems.ID + 5 : 0;
}

// Two pages of items from all worlds and of all rarities, and material for them.
void FillBag(GameManager& GM) {
  PlayerData& PD = GM.PD;
  PD.SoulInventorySlot = 40;
  GM.BOF->InventorySlotCount();
  const int area = PD.CurrentArea;
  // This chance and CurrentArea are only borrowed for the loop and put back afterwards.
  const LargeNumber chance = std::exchange(PD.PlayerFinalBonusesChanceBD, 97);
  // `GenerateItem` is passed no area, so the loop counts in the field itself: 81, 79 and so on to
  // 1, which makes 41 items and leaves -1 behind.
  for (PD.CurrentArea = 81; PD.CurrentArea > 0; PD.CurrentArea -= 2) GM.E2M->AddItem(GM.EQD->GenerateItem());
  PD.CurrentArea = area;
  PD.PlayerFinalBonusesChanceBD = chance;
  PD.RefineMaterials.assign(27, 123'456.78);
  PD.SubClassLevel = {1, 1110, 1234, 765, 320, 1500};
}

}  // namespace

void BeginGame(GameManager& GM, Age age) {
  GM.NGS->Step1();
  if (age == Age::New) return;
  PlayedForMonths(GM.PD);
  // Won long ago, so that no toast lies over what one came to see.
  for (const Counter& counter : Counters::all)
    for (const auto& tier : counter.tiers) GM.PD.*tier.won = 1;
  // Comes before `Settle` and the bonus update, so that both work on the evolved state.
  if (age == Age::Evolved) Evolve(GM.PD);
  Settle(GM);
  GM.ASM->CalculateAscExpRequired();
  GM.RefreshBonus = 1;
  GM.UpdateEveryStatsBonuses();
  FillBag(GM);
  GM.SHU->CurrentUnlock();
  SendTeams(GM);
  // Lets half a second of game time pass, 25 * 0.02.
  for (int frame = 0; frame < 25; ++frame) GM.Advance(0.02f);
}

void SetAllToWork(PlayerData& PD) {
  for (int slot = 1; slot <= 3; ++slot) PD.EquipedPetID[slot] = slot;
  PD.CurrentCowDouble = 5;
  PD.CurrentCardCharge = 0;
  size_t miner = 0;
  // Miners are numbered from 1, and 0 means none: with two miners the outposts get 1, 2, 0, 0 and
  // so on.
  for (OutpostData& outpost : PD.OutpostsCollection)
    outpost.MinerAssignedID = miner < PD.MinersCollection.size() ? ++miner : 0;
  for (TownData& building : PD.TownCollection) building.InWork = building.Level > 0;
  PD.SoulAutoWhackAuto = PD.AutoWhackAutoOn = PD.UsePotionOffline = 1;
  PD.BestScoreBD = 1e17;
  PD.SoulPotionAtkHPTime = 3600;
  for (ExpeditionTeamData& team : PD.ExpeditionTeam) team.AutoRestart = 1;
}
