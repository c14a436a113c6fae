/*
 * Decides when enemies appear and moves the stages on. Step feeds two timers: Delta paces the
 * waves, SpawnDelta the single enemies, and both are measured against one NextSpawn drawn at
 * random. In an area a wave adds to MobToSpawn, which TryToSpawn works off until the cap on living
 * enemies or the last stage stops it; the portal has no waves. WhichMobToSpawn has to set BaseMob
 * for the selected area before enemies of it can come.
 */
#include "EnemySpawn.h"

#include "Areas.h"
#include "BattleEnemies.h"
#include "BattleProgressionTrack.h"
#include "PetCatalogue.h"
#include "QuestGoal.h"
#include "Waves.h"

namespace {

// A world has ten kinds of enemy for each difficulty, and then its boss.
constexpr int mobsOfWorld = 41;
constexpr int mobsOfDifficulty = 10;

constexpr int portalStages = 25;
constexpr int portalSpawns = 20;
constexpr int portalCrowd = 199;

}  // namespace

void EnemySpawn::Step(float seconds) {
  if (PD.GameOver != 0 || PD.TutorialOn != 0) {
    Delta = SpawnDelta = 0;
    return;
  }
  Delta += seconds;
  SpawnDelta += seconds;
  if (PD.portalActive) {
    PortalWaves();
  } else {
    Waves();
  }
}

int EnemySpawn::AliveCap() const {
  return ToInt(Waves::MostAlive(PD, PD.PerkPotatoMaxLevel));
}

int EnemySpawn::WaveSize() const {
  return ToInt(Waves::Size(PD, PD.PerkPotatoQtyLevel));
}

int EnemySpawn::SpawnsPerStage() const {
  if (PD.portalActive) return portalSpawns;
  return ToInt(Waves::PerStage(PD, PD.PerkPotatoRequiredLevel));
}

int EnemySpawn::LastStage() const {
  return PD.portalActive ? portalStages : PD.AreaStageRequired * PD.CurrentDifficulty;
}

void EnemySpawn::Waves() {
  if (Delta >= NextSpawn && AliveCap() > PD.EnemyCount) {
    Delta = 0;
    // Added, not assigned: what the last wave still owes is kept and comes with this one.
    MobToSpawn += WaveSize();
    NextSpawn = Waves::Pause(PD, PD.PerkPotatoSpawnSpeedLevel) * GM.Dice.Range(0.5, 1.5);
  }
  // A wave comes one by one, until the next.
  if (MobToSpawn > 0 && SpawnDelta >= NextSpawn / WaveSize()) {
    SpawnDelta = 0;
    TryToSpawn();
  }
}

void EnemySpawn::TryToSpawn() {
  if (PD.CurrentStage > LastStage() || AliveCap() <= PD.EnemyCount) return;
  const int spawns = SpawnsPerStage();
  if (PD.CurrentStageSpawn < spawns) {
    const int mob = BaseMob + GM.Dice.Range(0, mobsOfDifficulty);
    const bool boss = BossSpawn();
    // The boss is the last kind of its world: world 1 has the kinds 1 to 40 and boss 41, world 2
    // has boss 82.
    GM.ENM->Create(boss ? PD.CurrentWorld * mobsOfWorld : mob, boss);
    PD.EnemyCount += 1;
    MobToSpawn -= 1;
    PD.CurrentStageSpawn += 1;
  }
  // On the last stage the count stays full, so nothing more comes until the stage or the count is
  // changed elsewhere. Otherwise the stage is raised first, because the quest and the records read
  // the new one.
  if (PD.CurrentStageSpawn >= spawns && PD.CurrentStage < LastStage()) {
    PD.CurrentStage += 1;
    PD.CurrentStageSpawn = 0;
    GM.QUG->StageProgress();
    GM.BPT->CurrentProgression();
  }
}

// In the last area of a world every 25th stage begins with bosses: one more each time.
bool EnemySpawn::BossSpawn() {
  if (PD.AreaSelected % 9 != 0) return false;
  if (PD.CurrentStage % 25 != 0) PD.BossCount = 0;
  // Stage 50 allows 50 / 25 = 2 bosses and stage 75 allows 3. Stages in between set the count back
  // to 0, so the next boss stage starts fresh.
  if (PD.CurrentStage % 25 != 0 || PD.BossCount >= PD.CurrentStage / 25) return false;
  PD.BossCount += 1;
  return true;
}

void EnemySpawn::PortalWaves() {
  if (Delta >= NextSpawn && PD.EnemyCount <= portalCrowd) {
    Delta = 0;
    // Without the pets' bonus the pause lies between 0.5 × 0.115 = 0.0575 and 1.5 × 0.115 = 0.1725
    // seconds.
    NextSpawn = GM.Dice.Range(0.5, 1.5) * 0.115 * (1 - Pet::ComboBonus(PD, Pet::Combo::PortalSpawnSpeed));
  }
  if (SpawnDelta >= NextSpawn && PD.CurrentStage <= portalStages && PD.CurrentStageSpawn < portalSpawns) {
    SpawnDelta = 0;
    SpawnPortalEnemy();
  }
}

void EnemySpawn::SpawnPortalEnemy() {
  GM.ENM->Create(PortalPlace(), false);
  PD.EnemyCount += 1;
  PD.CurrentStageSpawn += 1;
  if (PD.CurrentStageSpawn >= portalSpawns && PD.CurrentStage < portalStages) {
    PD.CurrentStage += 1;
    PD.CurrentStageSpawn = 0;
  }
}

int EnemySpawn::PortalPlaceOf(int floor) {
  // Floor 1234 gives 12 % 10 = 2. Floors below 100, negative ones too, give 0.
  return std::max(0, floor) / 100 % Strip::PortalEnemies;
}

void EnemySpawn::WhichMobToSpawn() {
  const int difficulty = TierOf(PD, PD.CurrentDifficulty, PD.CurrentArea);
  // World 2 with a TierOf of 1 starts at 41 + 1 + 10 = 52.
  BaseMob = (PD.WorldSelected - 1) * mobsOfWorld + 1 + difficulty * mobsOfDifficulty;
}

void EnemySpawn::Reset() {
  Delta = SpawnDelta = 0;
  // The first wave comes half a second after a reset, whatever pause was drawn before.
  NextSpawn = 0.5;
  MobToSpawn = 0;
}
