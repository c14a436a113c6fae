/*
 * Works out a long fight by formula, group by group, and pays the yield into the record. The
 * caller starts a cycle with BattlePart, calls BattlePartMain until it returns true, and repeats
 * both until Settled. Stages are split into groups, whose outcome leads to Kill, Die or NextStage;
 * these fill `cycle` and move the record's stage, area or floor. A finished cycle is paid once or
 * in bulk, while Settle pays the last one when the time or the number of cycles runs out.
 */
#include "OfflineBattle.h"

#include "Achievements.h"
#include "Areas.h"
#include "BattleEnemies.h"
#include "BattleMap.h"
#include "BattleProgressionTrack.h"
#include "ChallengeMain.h"
#include "ChallengeRules.h"
#include "CowFactoryMain.h"
#include "EquipmentDrop.h"
#include "OfflineMobStats.h"
#include "PetMain.h"
#include "PortalShop.h"
#include "QuestGoal.h"
#include "Waves.h"

namespace {

constexpr int stagesPerCall = 24;
constexpr int groupsPerStage = 20;
constexpr int stepsPerGroup = 50;
// Bounds the work: after this many cycles the next group settles the absence, however much time is
// left.
constexpr int mostCycles = 1500;
constexpr int portalGroup = 20;
constexpr int portalStages = 24;
constexpr double bulk = 44;        // how often a cycle is paid that stands for fifty
constexpr int unguardedArea = 78;  // its gate holds back only a farmer who is watched

// Each step of difficulty adds a quarter, so 3 gives 1.5. Above 3 the tier takes its place: tier 9
// gives 3.
float SkullFactor(const PlayerData& PD) {
  const int area = std::min(PD.AreaPreSelected, lastArea);
  const int difficulty = PD.CurrentDifficulty > 3 ? EternalTier(PD, area) : PD.CurrentDifficulty;
  return (difficulty - 1) * 0.25f + 1;
}

}  // namespace

// Either limit can end the fight, so the nearer one counts: 600 of 1500 cycles give 0.4 even if
// only a tenth of the time has passed.
double OfflineBattle::Completion() const {
  return RewardGave || OfflineTime <= 0 ? 1
                                        : Min(Max(TimePassed / OfflineTime, 1.0 * cycles / mostCycles), 1);
}

// The fight

void OfflineBattle::BattlePart() {
  GM.RecomputeNow();
  PD.CurrentStage = 1;
  EnterArea();
  // Without this reset the yield and the flags of the previous cycle would count again.
  cycle = {};
  if (PD.portalActive) {
    cycle.SpawnSpeed = 1.95;
    cycle.MobToSpawn = portalGroup;
  } else {
    cycle.SpawnSpeed = Waves::Pause(PD, PD.PerkPotatoSpawnSpeedLevel);
    cycle.MobToSpawn = Waves::Size(PD, PD.PerkPotatoQtyLevel);
  }
  cycle.PlayerAtkSpd = 1 / Min(PD.PlayerAttackSpeed / PD.AreaAttackSpdModifier, 10);
  const LargeNumber evade = cycle.PlayerEvade = PD.PlayerFinalEvadeChanceBD / 100;
  cycle.PlayerMHP = PD.PlayerMaxHPBD;
  // Evasion is averaged in as extra health: 1000 health with 20% evasion start as 1200. Crits are
  // averaged into the damage below in the same way.
  cycle.PlayerHP = PD.PlayerMaxHPBD * (1 + evade);
  cycle.PlayerRegen = PD.PlayerHPRegenBD * (1 + evade) * (1 + PD.Challenge6Done * evade * 2);
  cycle.CritChance = PD.PlayerFinalCritChanceBD / 100;
  cycle.PlayerDmg = PD.PlayerDmgBD * (1 + cycle.CritChance);
}

void OfflineBattle::EnterArea() {
  PD.AreaPreSelected = PD.CurrentArea;
  GM.OMS->PerkModifier();
}

bool OfflineBattle::BattlePartMain() {
  // Taken before the stages, because a death among them may change AreaPreSelected.
  skullFactor = SkullFactor(PD);
  for (int stage = 0; stage < stagesPerCall; ++stage)
    if (!FightStage()) break;
  if (!cycle.AreaOver) return false;
  if (RewardGave) return true;

  // A run of 100 s needs 4900 + 750 = 5650 s more, as its own 100 s are already in TimePassed. A
  // run that changed the area isn't multiplied, since the next one starts elsewhere.
  const double skipped = cycle.TimeForTimer * 49 + 750;
  if (skipped <= OfflineTime - TimePassed && !cycle.NextArea) {
    PayInBulk(skipped);
  } else {
    PayOnce();
  }
  ++cycles;
  GM.ACM->DeathPerkCount();
  return true;
}

// False when no stage follows in this cycle.
bool OfflineBattle::FightStage() {
  double left = portalGroup;
  if (!PD.portalActive) {
    if (PD.CurrentStage >= PD.AreaStageRequired * PD.CurrentDifficulty) return false;
    left = Waves::PerStage(PD, PD.PerkPotatoRequiredLevel);
  }

  bool stalemate = false;
  for (int group = 0; group < groupsPerStage; ++group) {
    const double size = PD.portalActive ? portalGroup : Min(left, 10);
    const Outcome outcome = FightGroup(size);
    left -= size;
    const bool stageWon = outcome == Killed && left <= 0;
    // The stage advances before the clock is checked, because Settle pays skulls by CurrentStage.
    if (stageWon) NextStage();
    if (outcome == Died) Die();

    if (TimePassed >= OfflineTime || cycles >= mostCycles) Settle();
    if (RewardGave || outcome == Died) return false;
    // Neither side fell within the steps of this group. The cycle is marked as over, so that a
    // fight without a winner can't go on for the whole absence.
    if (cycle.EnemyCHP > 10 && cycle.PlayerHP > 10) stalemate = cycle.AreaOver = true;
    if (stageWon) break;
  }
  return !stalemate;
}

OfflineBattle::Outcome OfflineBattle::FightGroup(double size) {
  // Only the spawning takes time, not the blows: 10 enemies that come 5 at a time every 2 s take 4
  // s.
  const double seconds = size / cycle.MobToSpawn * cycle.SpawnSpeed;
  TimePassed += seconds;
  cycle.TimeForTimer += seconds;

  const MobStats mob = GM.OMS->MonsterStats(PD.AreaSelected, PD.CurrentStage, PD.CurrentDifficulty);
  // The chance is in percent, so 0.5 means 200 kills for one item. The lower bound keeps a chance
  // of 0 from dividing by zero.
  TargetDrop = 100 / Max(1e-10, mob.DropChance);
  LargeNumber hit = cycle.PlayerDmg * (PD.PlayerFightingEfficiencyBD / (100 + mob.EnemyMHP)) *
                    (1 / Max(cycle.PlayerAtkSpd, 0.2));
  if (Challenge::OnlyCritsHurt(PD)) hit *= cycle.CritChance;
  if (Challenge::StrikesOnlyAfterEvade(PD)) hit *= cycle.PlayerEvade;
  // The group strikes at full number until it falls: 10 enemies with 3 damage and 0.5 s between
  // blows deal 60 a step.
  const LargeNumber wound = mob.EnemyDmg * size * (1 / Max(double{mob.AutoAtk}, 0.05));
  const LargeNumber healed = PD.PlayerMaxHPBD * (1 + cycle.PlayerEvade) + cycle.PlayerRegen;

  cycle.EnemyCHP = mob.EnemyMHP * size;
  for (int step = 0; step < stepsPerGroup; ++step) {
    if (cycle.EnemyCHP > 0) cycle.EnemyCHP -= hit;
    if (cycle.PlayerHP > 0) cycle.PlayerHP -= wound;
    // Tested before the group's health, so if both sides fall in the same step, the farmer has
    // died.
    if (cycle.PlayerHP < 0) return Died;
    if (cycle.EnemyCHP <= 0) {
      Kill(size, mob);
      return Killed;
    }
    if (cycle.PlayerHP < healed) cycle.PlayerHP += cycle.PlayerRegen;
  }
  return Undecided;
}

void OfflineBattle::Kill(double size, const MobStats& mob) {
  cycle.MobKilled += size;
  GM.PETM->Capture->TryToCapture(ToInt(size));
  GM.PETM->Capture->TryToCaptureSpecialPet(ToInt(size));
  CountForGems(1);
  if (PD.portalActive) return;
  KillForDrop += size;
  cycle.TotalPotato += mob.PotatoReward * size *
                       (Evolution::SweetPotatoes(PD) ? PD.SweetDediradiBonusesBD : PD.DediradiBonusesBD);
  cycle.TotalExp += mob.ExpReward * PD.PlayerExpBonusesBD * (PD.ClassCatchUpExpBonus + 1);
}

void OfflineBattle::Die() {
  if (PD.portalActive) {
    if (PD.currentFloor > 1) PD.currentFloor -= 1;
  } else {
    // Only a death in stage 1 or 2 drives him back. MoveTo has to come before EnterArea, which
    // copies the new CurrentArea.
    if (PD.AreaSelected > 1 && PD.CurrentStage <= 2) {
      MoveTo(PD.AreaSelected - 1);
      GM.BTM->DrivenBack();
      EnterArea();
      cycle.NextArea = true;
    }
    GM.BPT->TryToAutoLabor();
  }
  PD.DeathCounter += 1;
  GM.QUG->Death();
  GM.ACM->KnockDownCount();
  cycle.AreaOver = true;
}

void OfflineBattle::NextStage() {
  PD.CurrentStage += 1;
  if (PD.portalActive) {
    if (PD.CurrentStage <= portalStages) return;
    // The floor rises first, so the record floor includes the new one: after floor 7 both are at
    // least 8.
    if (PD.autoFloorActive) PD.maxFloor = std::max(PD.maxFloor, ++PD.currentFloor);
    cycle.NextArea = PD.autoFloorActive;
    PD.CurrentStage = 1;
    cycle.AreaOver = true;
    return;
  }

  isBossKilled();
  GM.QUG->StageProgress();
  GM.BPT->CurrentProgression();
  if (PD.CurrentStage < PD.AreaStageRequired * PD.CurrentDifficulty) return;
  GM.BPT->AreaCleared();
  GM.BPT->TryToAutoLabor();
  cycle.AreaOver = true;
  if (PD.AreaAuto > 0 && PD.AreaSelected < lastArea && cycle.PlayerHP >= cycle.PlayerMHP * 0.8)
    GoToNextArea();
}

// Counts bosses in the last area of a world, at stages 30, 55, 75 and then every 25. From 75 on
// the stage itself tells the number: 100 / 25 = 4 exceeds the 3 killed so far.
void OfflineBattle::isBossKilled() {
  if (PD.CurrentArea % areasOfWorld != 0) return;
  const int stage = PD.CurrentStage;
  const bool first = stage == 30 && cycle.BossKilled == 0;
  const bool second = stage == 55 && cycle.BossKilled == 1;
  const bool later = stage >= 75 && stage % 25 == 0 && stage / 25 > cycle.BossKilled;
  if (!first && !second && !later) return;
  GM.QUG->BossKilled(++cycle.BossKilled);
  if (!later) GM.CHAM->BossKilled(stage);
}

void OfflineBattle::GoToNextArea() {
  if (PD.AreaSelected != unguardedArea && !GM.ENM->StrongEnoughToGoOn()) return;
  MoveTo(PD.AreaSelected + 1);
  // EnterArea isn't needed here, since BattlePart calls it when the next cycle starts.
  cycle.NextArea = true;
}

void OfflineBattle::MoveTo(int area) {
  PD.CurrentArea = PD.AreaSelected = area;
  PD.CurrentWorld = PD.WorldSelected = PD.WorldPreSelected = WorldOf(area);
}

// The three ways in which a cycle is paid

// The last cycle, cut short.
void OfflineBattle::Settle() {
  RewardGave = cycle.AreaOver = true;
  // Takes the overshoot of the last group out of the bank, or adds the time that was never fought.
  // With 1000 s away, 1010 s fought and a cycle of 100 s, 90 s are banked.
  PD.Delta100ms += cycle.TimeForTimer + OfflineTime - TimePassed;
  if (!PD.portalActive) {
    // Scales this cycle alone: below 1 after an overshoot, above 1 if the limit on cycles came
    // first.
    PayEarnings(OfflineTime / TimePassed);
    PaySkulls(1);
    PayWorms(cycle.MobKilled);
    PayEquipment();
  }
  CountKills(1);
  PD.PotatoSkin =
      Min(PD.PotatoSkin + cycle.MobKilled * (GM.POSH->boniList[PortalShop::PeelRate] + 1), PD.PotatoSkinCap);
  PD.DayPassed += 1;
  // BattlePartMain returns early after a settlement and skips its own call, so it is made here.
  GM.ACM->DeathPerkCount();
}

void OfflineBattle::PayInBulk(double skipped) {
  const double kills = bulk * cycle.MobKilled;
  TimePassed += skipped;
  // The bank gets all fifty runs, whereas TimePassed grows by 49, because FightGroup has already
  // added the first.
  PD.Delta100ms += cycle.TimeForTimer * 50 + 750;
  PD.DayPassed += 50;
  if (!PD.portalActive) {
    KillForDrop += kills;
    PayEquipment();
    PayEarnings(bulk);
    PaySkulls(bulk);
    PayWorms(kills);
  }
  CountKills(bulk);
  GM.PETM->Capture->TryToCapture(ToInt(kills));
  GM.PETM->Capture->TryToCaptureSpecialPet(ToInt(kills));
  CountForGems(bulk);
  PayPotatoSkins(kills);
}

void OfflineBattle::PayOnce() {
  // Not negative, since a group that uses up the time leads to Settle and never here.
  const double restart = Min(15, OfflineTime - TimePassed);
  TimePassed += restart;
  PD.Delta100ms += cycle.TimeForTimer + restart;
  PD.DayPassed += 1;
  PaySkulls(1);
  if (!PD.portalActive) {
    PayEquipment();
    PayEarnings(1);
    PayWorms(cycle.MobKilled);
  }
  CountKills(1);
  PayPotatoSkins(cycle.MobKilled);
}

// What they pay

void OfflineBattle::PayEarnings(double times) {
  const LargeNumber potatoes = cycle.TotalPotato * times;
  TotalDediradi += potatoes;
  if (!Evolution::SweetPotatoes(PD)) {
    PD.PotatoCurrentBD += potatoes;
    PD.ACUDediradiEarnedBD += potatoes;
    GM.ACM->DediradiEarnedCount();
  } else {
    PD.SweetDediradi += potatoes;
    PD.ACUSweetDediradiEarnedBD += potatoes;
  }
  PD.CurrentExpBD += cycle.TotalExp * times;
  TotalClassExp += cycle.TotalExp * times;
}

void OfflineBattle::PaySkulls(double times) {
  if (!Challenge::SkullsPaid(PD)) return;
  const bool powder = Evolution::SkullPowder(PD);
  const int lastOfWorld = PD.CurrentArea % areasOfWorld == 0 ? 4 : 1;
  // Stage 40 with a bonus of 2 and a factor of 1.5 pays 120 skulls, or 480 in the last area of a
  // world.
  const LargeNumber skulls =
      Floor(PD.CurrentStage * (powder ? PD.SkullPowderBonusesBD : PD.DeathPerkBonusesBD) * times *
            skullFactor * lastOfWorld);
  (powder ? PD.SkullPowder : PD.PerkCurrentBD) += skulls;
  PD.ACUDeathPerkBD += skulls;
  TotalDeathPerk += skulls;
}

void OfflineBattle::PayWorms(double kills) {
  if (PD.AreaEasyProgress[4] <= 49 && !(PD.TotalWormBD > 0)) return;
  const double killsForOne = 0.75 * PD.WormPityCounterTarget;
  PD.WormPityCounterOffline += kills;
  // Also returns on a target of 0, before the division below. The counter is in the record, so
  // leftover kills count on.
  if (PD.WormPityCounterOffline < killsForOne || killsForOne <= 0) return;
  const double drops = Floor(PD.WormPityCounterOffline / killsForOne);
  PD.WormPityCounterOffline -= drops * killsForOne;
  const LargeNumber worms = Round(PD.WormQtyBonusBD * drops);
  PD.CurrentWormBD += worms;
  PD.TotalWormBD += worms;
  TotalWorm += worms;
  GM.ACM->TotalWormCount(worms);
  if (PD.ASCBuyCowNoWorms >= 1) GM.COFM->ReincarnationBuyACow(false);
}

void OfflineBattle::PayEquipment() {
  if (KillForDrop < TargetDrop) return;
  // With 450 kills and 200 for an item, 2 items drop and 50 kills stay for later. The target is
  // that of the last group fought.
  const double drops = Floor(KillForDrop / TargetDrop);
  KillForDrop -= drops * TargetDrop;
  TotalEquipment += drops;
  GM.EQD->QuantityDropped(drops);
  GM.ACM->ItemDropCount(drops);
}

void OfflineBattle::PayPotatoSkins(double kills) {
  if (PD.PotatoSkinCap > PD.PotatoSkin + kills)
    PD.PotatoSkin += kills * (GM.POSH->boniList[PortalShop::PeelRate] + 1);
}

void OfflineBattle::CountKills(double times) {
  const double kills = times * cycle.MobKilled;
  GM.QUG->MonsterKilled(kills);
  GM.ACM->DediradiKilledCount(kills);
  if (PD.Challenge5Done > 0) GM.ACM->TotalStunnedMonster(Round(kills * 0.125 * cycle.CritChance));
  if (PD.Challenge6Done > 0) GM.ACM->TotalEvaRegen(Round(times * cycle.TimeForTimer * 0.125));
}

void OfflineBattle::CountForGems(double groups) {
  if (PD.Transcendence < 1 || (!PD.portalActive && PD.CurrentDifficulty != 4)) return;
  // RollGems uses these counts only in proportion to their sum, so they are weights and not
  // numbers of gems.
  gemDrops[PD.portalActive ? PD.currentFloor : PD.CurrentArea] += groups;
}
