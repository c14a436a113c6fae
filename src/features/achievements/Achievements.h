#pragma once

#include "Manager.h"

// Counts what achievements ask for, so that nothing done is lost. What they give isn't built yet.
class Achievements : public Manager {
  Q_OBJECT

 public:
  using Manager::Manager;

  void WhackScore(LargeNumber points) { PD.ACUWhackScoreBD += points; }
  void TotalPotatoWhacked(int potatoes) { PD.ACUPotatoWhacked += potatoes; }
  void TotalLevelCount(int levels) { PD.ACUTotalLevel += levels; }
  void TalentsPointCount() {}
  void TotalEvaRegen(double heals) { PD.ACUEvaRegen += heals; }
  void DediradiKilledCount(double kills) { PD.ACUDediradiKilled += kills; }
  void DediradiEarnedCount() {}
  void TotalEnhancingMaterial(double material) { PD.ACUEnhancingMaterial += material; }
  void BestItemRating(LargeNumber rating) { PD.ACUBestItemRatingBD = rating; }
  void ItemDropCount(double items) { PD.ACUItemDrop += items; }
  void TotalWormCount(LargeNumber worms) { PD.ACUTotalWormBD += worms; }
  void TotalWormLarvaCount(LargeNumber larvae) { PD.ACUTotalLarvaBD += larvae; }
  void TotalCow(double cows) { PD.ACUCowQty += cows; }
  void TotalMilk(LargeNumber milk) { PD.ACUMilkBD += milk; }
  void TotalResidue(LargeNumber residue) { PD.ACUResidueBD += residue; }
  void TotalWormPoopCount(LargeNumber poop) { PD.ACUTotalWormPoopBD += poop; }
  void TotalStunnedMonster(LargeNumber enemies) { PD.ACUStunnedMonsterBD += enemies; }
  void MegaSeedQty(double /*seeds*/) {}
  void PetCaptured() { PD.ACUPetCaptured = std::ranges::count(PD.PetsCollection, 1, &PetData::Locked); }
  void PetComboFound(int combos) { PD.ACUPetComboFound += combos; }
  void CaptureDragonPet() {}
  void PortalFloor() {}
  void SubClassLevel() {}
  void QuestCompletedCount() { PD.ACUQuestCompleted += 1; }
  void HealthyPotatoEarned(LargeNumber potatoes) { PD.ACUHealthyPotato += potatoes; }
  void TotalPlantLevel(int ranks) { PD.ACUPlantTotalRank += ranks; }
  void FrenchFriesEarned(LargeNumber fries) { PD.ACUFrenchFries += fries; }
  void TotalGrasshopper() {}
  void TotalContagionCleared(int count) { PD.ACUContagionCleared += count; }
  void ProteinCreated(LargeNumber protein) { PD.ACUProteinCreated += protein; }
  void TotalAssemblyLine(int levels) { PD.ACUTotalAssemblyLine += levels; }
  void KnockDownCount() { PD.ACUKnockDown += 1; }
  void DeathPerkCount() {}
  void TotalReincarnationCount() { PD.ACUReincarnationCount += 1; }
  void TotalReincarnationLevel() {
    PD.ACUReincarnationLevel = Max(PD.ACUReincarnationLevel, PD.ReincarnationLevel);
  }
  void TotalChallengeDone(double wins) { PD.ACUChallengeDone += wins; }
  void ReincP3Level(double levels) { PD.ACUReincP3Level += levels; }
  void HourSpentInExpedition(int hours) { PD.ACUHourSpentInExpedition += hours; }
  void TotalExpeditionToken(double tokens) { PD.ACUExpeditionToken += tokens; }
  void WaveClearedExpedition(int rooms) { PD.ACUTotalWaveExpedition = rooms; }
  void TotalCardLevel(int levels) { PD.ACUCardLevel += levels; }
  void TotalChargeSpent(int charges) { PD.ACUChargeSpent += charges; }
};
