/*
 * Keeps the totals of the counted achievements and pays out their tiers. The public counters pass
 * through one of three templates: Add raises a total, Set replaces it, and Test takes it as the
 * caller left it. Add and Set end in Test too, which compares the total with the goals and hands
 * each newly reached tier to Grant. Grant marks the tier as won in the record, and that mark is
 * what keeps it from being paid again.
 */
#include "Achievements.h"

#include <utility>

#include "AchievementsInfo.h"
#include "Counters.h"
#include "NotificationManager.h"
#include "PetCatalogue.h"
#include "Subclasses.h"
#include "Text.h"

namespace {

// Found by the compiler, so that a kill pays for no search and a total without a row doesn't build.
consteval const Counter& CounterOf(decltype(Counter::total) total) {
  return *std::ranges::find(Counters::all, total, &Counter::total);
}

}  // namespace

// Trophy::Description uses the same key without the ending, so a counter needs both texts.
QString Counter::Title() const {
  return Text(QByteArray("AchievementsInfo.") + name + "Title");
}

// The base is built first, so PD can already be handed on here.
Achievements::Achievements(GameManager& gm) : Manager(gm), Info(new AchievementsInfo(*this, PD)) {}

void Achievements::Prepare() {
  Info->OpenPage(AchievementsInfo::Tiered);
}

void Achievements::ReportOnce(int32_t& flag, const char* key) {
  // The flag is set in the same step as it is read, so a second call does nothing. No tokens are
  // paid here.
  if (std::exchange(flag, 1) == 0) STA.UnlockAchievement(key);
}

template <auto total>
void Achievements::Add(auto amount) {
  PD.*total += amount;
  Test<total>();
}

// Stores the value as it is, even a lower one. Counters that must not sink take the Max with the
// old total before they call this.
template <auto total>
void Achievements::Set(auto value) {
  PD.*total = value;
  Test<total>();
}

template <auto total>
void Achievements::Test() {
  static constexpr Counter counter = CounterOf(total);
  // Gold stands for all three, which keeps frequent counters cheap once they are finished. This
  // needs goals that rise from bronze to gold: a lower tier still open when gold is won would
  // never be looked at again.
  if (PD.*counter.tiers[Counter::Gold].won != 0) return;
  // Goes through all the tiers, since one call can pass several goals: with goals of 10, 100 and
  // 1000, a jump from 5 to 500 pays bronze and silver.
  for (int tier = Counter::Bronze; tier <= Counter::Gold; ++tier)
    if (PD.*counter.tiers[tier].won == 0 && PD.*total >= counter.tiers[tier].goal) Grant(counter, tier);
}

// Doesn't look whether the tier is already won; Test has to do that first, or the tokens would be
// paid twice.
void Achievements::Grant(const Counter& counter, int tier) {
  PD.ACUCurrentToken += Counter::tokens[tier];
  // The share in the window of achievements is read from this total, so it has to rise together
  // with the current tokens.
  PD.ACUTotalToken += Counter::tokens[tier];
  PD.*counter.tiers[tier].won = 1;
  PD.*Counter::tiersWon[tier] += 1;
  GM.NTM->AchievementNotif(
      Text("Achievements.TierWon", Text(Indexed("Achievements.Tier", tier)), counter.Title()));
  // Tiers count from 0 and the store's keys from 1: bronze ends in 1 and gold in 3.
  STA.UnlockAchievement(counter.key + QByteArray::number(tier + 1));
}

void Achievements::DediradiKilledCount(double kills) {
  Add<&PlayerData::ACUDediradiKilled>(kills);
}
// The amount has to be in the record before this call, as nothing is added here. The same goes for
// the perks below.
void Achievements::DediradiEarnedCount() {
  Test<&PlayerData::ACUDediradiEarnedBD>();
}
void Achievements::DeathPerkCount() {
  Test<&PlayerData::ACUDeathPerkBD>();
}
void Achievements::KnockDownCount() {
  Add<&PlayerData::ACUKnockDown>(1);
}
void Achievements::TotalStunnedMonster(LargeNumber enemies) {
  Add<&PlayerData::ACUStunnedMonsterBD>(enemies);
}
void Achievements::TotalEvaRegen(double heals) {
  Add<&PlayerData::ACUEvaRegen>(heals);
}

void Achievements::TotalLevelCount(int levels) {
  Add<&PlayerData::ACUTotalLevel>(levels);
}
// Reads the total from the record, so the points have to be counted there first.
void Achievements::TalentsPointCount() {
  Test<&PlayerData::ACUTalentsPoint>();
}
void Achievements::ItemDropCount(double items) {
  Add<&PlayerData::ACUItemDrop>(items);
}
void Achievements::TotalEnhancingMaterial(double material) {
  Add<&PlayerData::ACUEnhancingMaterial>(material);
}
// Expects the best rating so far: a lower one would replace the stored total, though the tiers
// already won would stay.
void Achievements::BestItemRating(LargeNumber rating) {
  Set<&PlayerData::ACUBestItemRatingBD>(rating);
}
void Achievements::QuestCompletedCount() {
  Add<&PlayerData::ACUQuestCompleted>(1);
}

// Call it after the level has risen. The Max keeps the highest level reached when the current one
// is lower.
void Achievements::TotalReincarnationLevel() {
  Set<&PlayerData::ACUReincarnationLevel>(Max(PD.ACUReincarnationLevel, PD.ReincarnationLevel));
}
void Achievements::TotalReincarnationCount() {
  Add<&PlayerData::ACUReincarnationCount>(1);
}
void Achievements::ReincP3Level(double levels) {
  Add<&PlayerData::ACUReincP3Level>(levels);
}
void Achievements::TotalChallengeDone(double wins) {
  Add<&PlayerData::ACUChallengeDone>(wins);
}
// Shares its total with TotalChallengeDone and only lifts it to a minimum: 5 different challenges
// turn a total of 3 into 5, but leave 8 as it is. Later wins are added on top.
void Achievements::DifferentChallengesDone(double challenges) {
  Set<&PlayerData::ACUChallengeDone>(Max(PD.ACUChallengeDone, challenges));
}
void Achievements::AscensionCount(double ascensions) {
  Add<&PlayerData::ACUAscensionCount>(ascensions);
}

void Achievements::TotalPotatoWhacked(int potatoes) {
  Add<&PlayerData::ACUPotatoWhacked>(potatoes);
}
void Achievements::WhackScore(LargeNumber points) {
  Add<&PlayerData::ACUWhackScoreBD>(points);
}
void Achievements::TotalWormCount(LargeNumber worms) {
  Add<&PlayerData::ACUTotalWormBD>(worms);
}
void Achievements::TotalWormPoopCount(LargeNumber poop) {
  Add<&PlayerData::ACUTotalWormPoopBD>(poop);
}
void Achievements::TotalWormLarvaCount(LargeNumber larvae) {
  Add<&PlayerData::ACUTotalLarvaBD>(larvae);
}
void Achievements::TotalCow(double cows) {
  Add<&PlayerData::ACUCowQty>(cows);
}
void Achievements::TotalMilk(LargeNumber milk) {
  Add<&PlayerData::ACUMilkBD>(milk);
}
void Achievements::TotalResidue(LargeNumber residue) {
  Add<&PlayerData::ACUResidueBD>(residue);
}

// Counts the collection afresh, so the pet has to be marked as owned before. Calling it twice
// doesn't count a pet twice.
void Achievements::PetCaptured() {
  Set<&PlayerData::ACUPetCaptured>(std::ranges::count_if(PD.PetsCollection, Pet::Owned));
}
void Achievements::PetComboFound(int combos) {
  Add<&PlayerData::ACUPetComboFound>(combos);
}
void Achievements::HourSpentInExpedition(int hours) {
  Add<&PlayerData::ACUHourSpentInExpedition>(hours);
}
// The number replaces the total and isn't added, unlike the hours above, so the caller has to pass
// the whole figure.
void Achievements::WaveClearedExpedition(int rooms) {
  Set<&PlayerData::ACUTotalWaveExpedition>(rooms);
}
void Achievements::TotalExpeditionToken(double tokens) {
  Add<&PlayerData::ACUExpeditionToken>(tokens);
}
void Achievements::TotalChargeSpent(int charges) {
  Add<&PlayerData::ACUChargeSpent>(charges);
}
void Achievements::TotalCardLevel(int levels) {
  Add<&PlayerData::ACUCardLevel>(levels);
}

void Achievements::HealthyPotatoEarned(LargeNumber potatoes) {
  Add<&PlayerData::ACUHealthyPotato>(potatoes);
}
void Achievements::TotalPlantLevel(int ranks) {
  Add<&PlayerData::ACUPlantTotalRank>(ranks);
}
void Achievements::FrenchFriesEarned(LargeNumber fries) {
  Add<&PlayerData::ACUFrenchFries>(fries);
}
// Only tests, so the caller has to raise the total first.
void Achievements::TotalGrasshopper() {
  Test<&PlayerData::ACUGrasshopper>();
}
void Achievements::TotalContagionCleared(int levels) {
  Add<&PlayerData::ACUContagionCleared>(levels);
}
void Achievements::ProteinCreated(LargeNumber protein) {
  Add<&PlayerData::ACUProteinCreated>(protein);
}
void Achievements::TotalAssemblyLine(int levels) {
  Add<&PlayerData::ACUTotalAssemblyLine>(levels);
}

void Achievements::MineralMined(LargeNumber minerals) {
  Add<&PlayerData::ACUMineralMined>(minerals);
}
void Achievements::OutpostFound(int outposts) {
  Add<&PlayerData::ACUOutpostFound>(outposts);
}
void Achievements::BuildingLevel(int levels) {
  Add<&PlayerData::ACUBuildingLevel>(levels);
}
void Achievements::TradeDone(int deals) {
  Add<&PlayerData::ACUTradeDone>(deals);
}
// Takes the rank reached, not the ranks gained.
void Achievements::TownRenownLevel(double rank) {
  Set<&PlayerData::ACUTownRenown>(rank);
}

// Worked out anew from all the subclasses, so the new level has to be in the record by then.
void Achievements::SubClassLevel() {
  Set<&PlayerData::ACUSubClassLevel>(Subclass::TotalLevel(PD));
}
// Reads maxFloor, so that has to be brought up to date first. A lower one later leaves the total
// alone.
void Achievements::PortalFloor() {
  Set<&PlayerData::ACUPortalFloor>(Max(PD.ACUPortalFloor, PD.maxFloor));
}
void Achievements::MegaSeedQty(double seeds) {
  Add<&PlayerData::ACUMegaSeedQty>(seeds);
}
