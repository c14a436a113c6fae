#pragma once

#include "Manager.h"
#include "SteamAchievements.h"

struct Counter;
class AchievementsInfo;
Q_MOC_INCLUDE("AchievementsInfo.h")

// The counted achievements (Counters.h). A feature calls its counter when something happens; the counter
// brings its total up to date and pays the tiers that the total has reached, each once.
class Achievements : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  Q_PROPERTY(AchievementsInfo* Info MEMBER Info CONSTANT)

 public:
  explicit Achievements(GameManager& gm);
  AchievementsInfo* Info;
  SteamAchievements STA;

  void Prepare() override;

  // Tells the store of something that happens once in a save; `flag` remembers it.
  void ReportOnce(int32_t& flag, const char* key);

  // The fight
  void DediradiKilledCount(double kills);
  void DediradiEarnedCount();
  void DeathPerkCount();
  void KnockDownCount();
  void TotalStunnedMonster(LargeNumber enemies);
  void TotalEvaRegen(double heals);

  // The farmer
  void TotalLevelCount(int levels);
  void TalentsPointCount();
  void ItemDropCount(double items);
  void TotalEnhancingMaterial(double material);
  void BestItemRating(LargeNumber rating);
  void QuestCompletedCount();

  // Lives
  void TotalReincarnationLevel();
  void TotalReincarnationCount();
  void ReincP3Level(double levels);
  void TotalChallengeDone(double wins);
  void DifferentChallengesDone(double challenges);  // each counts at least once
  void AscensionCount(double ascensions);

  // The whack game, worms and cows
  void TotalPotatoWhacked(int potatoes);
  void WhackScore(LargeNumber points);
  void TotalWormCount(LargeNumber worms);
  void TotalWormPoopCount(LargeNumber poop);
  void TotalWormLarvaCount(LargeNumber larvae);
  void TotalCow(double cows);
  void TotalMilk(LargeNumber milk);
  void TotalResidue(LargeNumber residue);

  // Pets, expeditions and cards
  void PetCaptured();
  void PetComboFound(int combos);
  void HourSpentInExpedition(int hours);
  void WaveClearedExpedition(int rooms);
  void TotalExpeditionToken(double tokens);
  void TotalChargeSpent(int charges);
  void TotalCardLevel(int levels);

  // The farm
  void HealthyPotatoEarned(LargeNumber potatoes);
  void TotalPlantLevel(int ranks);
  void FrenchFriesEarned(LargeNumber fries);
  void TotalGrasshopper();
  void TotalContagionCleared(int levels);
  void ProteinCreated(LargeNumber protein);
  void TotalAssemblyLine(int levels);

  // Outposts and town
  void MineralMined(LargeNumber minerals);
  void OutpostFound(int outposts);
  void BuildingLevel(int levels);
  void TradeDone(int deals);
  void TownRenownLevel(double rank);

  // The portal
  void SubClassLevel();
  void PortalFloor();
  void MegaSeedQty(double seeds);

 private:
  template <auto total>
  void Add(auto amount);
  template <auto total>
  void Set(auto value);
  // For a total that the caller has raised itself.
  template <auto total>
  void Test();
  void Grant(const Counter& counter, int tier);
};
