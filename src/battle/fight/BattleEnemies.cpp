/*
 * Carries the enemies from their creation to the reward for their death. Frame cuts time into
 * fixed steps. In each step old corpses go, the spawner and the farmer act, the living walk, and
 * whoever touches the farmer trades blows with him. Damage runs through TakeDamage into Die, which
 * pays first and then looks whether the floor or area is finished. The dead stay in the vector
 * until a later step removes them, so a kill in the middle of a loop leaves its references valid.
 */
#include "BattleEnemies.h"

#include "Achievements.h"
#include "Areas.h"
#include "ArtifactHandler.h"
#include "AudioManager.h"
#include "BattleGameOver.h"
#include "BattleMain.h"
#include "BattleMap.h"
#include "BattleProgressionTrack.h"
#include "BattleStatsUI.h"
#include "BattleWatchdog.h"
#include "ChallengeMain.h"
#include "ChallengeRules.h"
#include "CowFactoryMain.h"
#include "EnemySpawn.h"
#include "EquipmentDrop.h"
#include "GameTimer.h"
#include "OfflineMobStats.h"
#include "PetMain.h"
#include "PlayerStats.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "QuestGoal.h"
#include "SeasonMain.h"
#include "Steps.h"
#include "Tutorial.h"
#include "TutorialParts.h"

namespace {

// Seconds. A frame of 0.05 s makes two steps and leaves 0.01 s for the next frame.
constexpr double contactStep = 0.02;

// What a special kind changes, once it is rolled: the sums are kept within bounds.
struct KindRow {
  SpecialKind kind;
  // Each is added to a running sum. A mob that is both ShieldMob and StrongMob walks at 1 - 0.3 -
  // 0.2 = 0.5 of the usual speed.
  float stats, speed, reward;
};
const KindRow kinds[] = {
    {ShieldMob, 0.6f, -0.3f, 0.2f}, {PoisonMob, 0.3f, 0.6f, 0.2f},      {FastMob, -0.2f, 0.6f, 0.1f},
    {StrongMob, 0.6f, -0.2f, 0.1f}, {DisableCritMob, 0.3f, 0.2f, 0.3f}, {DisableEvadeMob, 0.3f, 0.2f, 0.3f},
    {StunMob, 0.4f, 0.6f, 0.3f},    {SlowMob, 0.6f, 0.4f, 0.3f},
};

// Beyond these areas the farmer has to be strong enough to go on by himself.
struct Gate {
  int area;
  LargeNumber damage;  // on Easy
  // A factor for each difficulty above the first: on difficulty 3, area 45 asks for its damage
  // times 105,000 squared.
  LargeNumber perDifficulty;
};
const Gate gates[] = {
    {45, {2.5, 52}, 105'000}, {54, {5, 96}, {6.3, 22}},   {63, {1, 330}, {5, 76}},
    {72, {1, 850}, {1, 650}}, {75, {1, 2200}, {1, 1650}}, {78, {1, 5400}, {1, 3800}},
};

// Counted from the start of the last stun, not from its end.
constexpr double stunnedAgainAfter = 5;
constexpr double megaSeed = 1e6;

}  // namespace

// Gives the mask of kinds that Create may roll in this area; 0 means plain mobs.
uint8_t SpecialKindsOf(int area) {
  constexpr int all = 0xff;
  constexpr int common = ShieldMob | PoisonMob | FastMob | StrongMob;
  // The position is the area number, so a row put in or taken out shifts all areas after it. The
  // 36 rows cover areas 0 to 35, and from 36 to lastArea every kind can come.
  constexpr uint8_t byArea[] = {
      0,
      0,
      FastMob,
      StrongMob,
      FastMob | StrongMob,
      FastMob | StrongMob,
      FastMob | StrongMob,
      FastMob | StrongMob,
      FastMob | StrongMob,
      FastMob | StrongMob,
      PoisonMob | FastMob,
      PoisonMob | FastMob,
      ShieldMob | StrongMob,
      ShieldMob | StrongMob,
      common & ~StrongMob,
      common & ~FastMob,
      common,
      common,
      common,
      PoisonMob | StrongMob | SlowMob,
      ShieldMob | FastMob | StunMob,
      (common & ~FastMob) | SlowMob,
      (common & ~StrongMob) | StunMob,
      (common & ~FastMob) | StunMob | SlowMob,
      (common & ~StrongMob) | StunMob | SlowMob,
      (common & ~PoisonMob) | StunMob | SlowMob,
      common | StunMob | SlowMob,
      common | StunMob | SlowMob,
      ShieldMob | FastMob | DisableCritMob | SlowMob,
      PoisonMob | StrongMob | DisableEvadeMob | StunMob,
      PoisonMob | StrongMob | DisableCritMob | StunMob | SlowMob,
      ShieldMob | FastMob | DisableEvadeMob | StunMob | SlowMob,
      common | DisableCritMob | SlowMob,
      common | DisableEvadeMob | StunMob,
      all & ~DisableEvadeMob,
      all & ~DisableCritMob,
  };
  if (area < 0 || area > lastArea) return 0;  // those of the portal are alike
  return area < int{std::size(byArea)} ? byArea[area] : all;
}

// What is left in unspent is less than one step; Now and ShownX add it, so that the picture moves
// smoothly between steps.
void BattleEnemies::Frame(float seconds) {
  unspent += seconds;
  while (unspent >= contactStep) {
    unspent -= contactStep;
    // The clock moves first, so whatever happens in the step bears the time of its end.
    now += contactStep;
    Step(contactStep);
  }
}

// One step of the whole fight.
void BattleEnemies::Step(float seconds) {
  // Erasing moves the other enemies in memory. It is done here, before any loop of the step holds
  // a reference to one.
  std::erase_if(enemies, [this](const EnemyStats& enemy) {
    return now - enemy.DiedAt > Strip::CorpseTime && enemy.Dead();
  });
  // The spawner and the farmer come before the loops below: a new enemy can make the vector grow
  // and move, which would break a loop that is under way.
  GM.ESP->Step(seconds);
  GM.BAMA->Step(seconds);

  bool contact = false;
  for (EnemyStats& enemy : enemies) {
    if (enemy.Dead()) continue;
    if (now >= enemy.NextRage) BerserkOn(enemy);
    if (enemy.Walk) enemy.X -= enemy.Speed * seconds;
    // The operator doesn't stop at the first contact, and the loop must go on anyway, since the
    // others still have to walk.
    contact |= enemy.TouchesFarmer();
  }
  if (!contact) return;
  // The farmer strikes first. Whoever dies of it is skipped by the next loop, which asks Dead
  // again, and can't hit back.
  GM.BAMA->Contact();
  for (EnemyStats& enemy : enemies)
    if (!enemy.Dead() && enemy.TouchesFarmer()) Touch(enemy, seconds);
}

EnemyStats& BattleEnemies::Create(int mob, bool boss) {
  EnemyStats& enemy = enemies.emplace_back();
  // IDs begin at 1, as 0 in an event means that it concerns no enemy.
  enemy.ID = ++lastID;
  enemy.MobType = mob;
  enemy.Portal = PD.portalActive;
  enemy.Boss = boss;
  enemy.Lane = GM.Dice.Range(0, Strip::Lanes);
  // The fraction jumps about: IDs 1, 2 and 3 give 0.618, 0.236 and 0.854 of TouchSpread, so mobs
  // that come one after another don't stand on the same spot.
  const double place = enemy.ID * 0.6180339887;  // spreads neighbours well
  enemy.StandX += (place - std::floor(place)) * Strip::TouchSpread;

  MobModifiers modifiers;
  float speed = 1;
  // Four mobs in ten may be special, and then each kind of the area is rolled by itself at 33 in
  // 100. Where only FastMob is possible, about 13 in 100 get it; where more are, one mob can have
  // several kinds or still none.
  if (GM.Dice.Range(0.0, 100.0) < 40) {
    const uint8_t candidates = SpecialKindsOf(PD.AreaSelected);
    for (const KindRow& row : kinds) {
      // The mask is tested first, so a kind that the area lacks uses up no roll.
      if (!(candidates & row.kind) || GM.Dice.Range(0.0, 100.0) >= 33) continue;
      enemy.Kinds |= row.kind;
      modifiers.Stats += row.stats;
      modifiers.Reward += row.reward;
      speed += row.speed;
    }
    // PoisonMob, FastMob and StunMob together would come to 2.8 and are held at 2.5. The lower
    // bound keeps the division of AutoAtk below away from zero.
    speed = std::clamp(speed, 0.2f, 2.5f);
    modifiers.Stats = std::clamp(modifiers.Stats, 0.5f, 2.0f);
  }
  enemy.SndLife = enemy.Kinds & ShieldMob;
  enemy.Speed = 2 * Strip::Speed * speed;
  if (boss) {
    modifiers.Boss = enemy.BossModifier();
    modifiers.BossStats = 1.5f;
    // Without the bonus a boss walks at a third of the speed, with a bonus of 0.5 at half. The
    // local speed stays as it is, so his attacks don't slow down with his walk.
    enemy.Speed *= (1 + Steps::WAPPotatoBossWalkSpeed(PD)) / 3;
  }
  // Seconds until BerserkOn first strengthens it.
  enemy.NextRage = now + (boss ? 30 : 10);

  const MobStats stats =
      GM.OMS->MonsterStats(PD.AreaSelected, PD.CurrentStage, PD.CurrentDifficulty, modifiers);
  enemy.EnemyMHP = stats.EnemyMHP;
  enemy.EnemyCHP = stats.EnemyCHP;
  enemy.EnemyDmg = stats.EnemyDmg;
  enemy.PotatoReward = stats.PotatoReward;
  enemy.ExpReward = stats.ExpReward;
  enemy.DropChance = stats.DropChance;
  // AutoAtk is the time between two attacks, so a quick mob also strikes more often: 2 s at speed
  // 1.6 become 1.25 s.
  enemy.AutoAtk = stats.AutoAtk / speed;
  enemy.DeltaAutoAtk = stats.DeltaAutoAtk;
  return enemy;
}

// They leave with the next step: this may come from within a hit.
void BattleEnemies::KillEnemy() {
  // A death two corpse times ago passes the age test at the start of Step at once. Nothing is
  // paid, and PD.EnemyCount stays as it is: whoever calls this has to set it right.
  for (EnemyStats& enemy : enemies) enemy.DiedAt = now - 2 * Strip::CorpseTime;
}

void BattleEnemies::Tell(BattleEvent::Kind what, const EnemyStats& enemy, LargeNumber amount) {
  Events.Add({what, enemy.ID, enemy.Lane, enemy.X, 0, amount, now});
}
void BattleEnemies::Tell(BattleEvent::Kind what, int move) {
  Events.Add({what, 0, 0, 0, move, {}, now});
}

// What an enemy does

// Who lives long grows, and the faster the stronger the farmer is.
void BattleEnemies::BerserkOn(EnemyStats& enemy) {
  // The growth compounds. With damage 100, 10,000 maximum life and difficulty 2, it becomes (100 +
  // 4) * 1.1 = 114.4.
  enemy.EnemyDmg = (enemy.EnemyDmg + PD.PlayerMaxHPBD * 0.0002 * PD.CurrentDifficulty) * 1.1;
  // After the first time it comes once a second. Adding to the old time, not to now, keeps the
  // rhythm free of drift.
  enemy.NextRage += 1;
}

// Stops an enemy at the farmer and lets it strike whenever its time is up. A stun holds it in
// place and halts its count without clearing it; once the farmer has fallen, it walks on.
void BattleEnemies::Touch(EnemyStats& enemy, float seconds) {
  const bool fallen = PD.PlayerHPBD <= 1;
  if (!fallen) enemy.Walk = false;
  if (enemy.Stunned(now)) return;
  enemy.Walk = fallen;  // past him
  if (fallen) return;
  enemy.DeltaAutoAtk += seconds;
  if (!IsDue(enemy.DeltaAutoAtk, enemy.AutoAtk)) return;
  // Cleared, not lowered by AutoAtk, so time beyond the due moment is not carried over.
  enemy.DeltaAutoAtk = 0;
  Attack(enemy);
}

void BattleEnemies::Attack(EnemyStats& enemy) {
  // Another enemy may have felled him earlier in the same step.
  if (PD.PlayerHPBD <= 1) return;
  enemy.AttackedAt = now;
  // The dice are rolled even while evading is disabled.
  const bool evaded = GM.Dice.Range(0.0, 100.0) <= PD.PlayerFinalEvadeChanceBD && !GM.BAMA->EvadeDisabled();
  if (evaded) {
    Tell(BattleEvent::FarmerEvade, enemy);
    // StartSkill refuses any class but his own, so at most one of these two calls succeeds.
    GM.BAMA->StartSkill(BattleMain::Rancher);
    // He lets himself be hit, and strikes back the harder.
    if (GM.BAMA->StartSkill(BattleMain::Ruzoza)) HitFarmer(enemy);
    // BattleMain::Step adds up the time since the last counter-attack. Evades less than 0.2 s
    // after it bring no new one.
    if (Challenge::StrikesOnlyAfterEvade(PD) && IsDue(GM.BAMA->AttackAfterEvade, 0.2)) {
      GM.BAMA->Attack();
      GM.BAMA->AttackAfterEvade = 0;
    } else if (PD.Challenge6Done >= 1) {
      GM.PS->PlayerHealthRegenTriggerAfterEvade();
    }
  } else {
    HitFarmer(enemy);
  }
  // Asked after both branches, because an evade that starts the Ruzoza skill ends in a hit as
  // well.
  if (PD.PlayerHPBD <= 1) {
    GM.BAMA->SmasherSkillOn = 0;
    GM.BAMA->Die();
  }
}

void BattleEnemies::HitFarmer(const EnemyStats& enemy) {
  // His life may drop below zero here; GameOver lifts it to 1 again.
  PD.PlayerHPBD -= enemy.EnemyDmg;
  Tell(BattleEvent::FarmerHit, enemy, enemy.EnemyDmg);
  if (enemy.Kinds != 0) GM.BAMA->ApplyDebuff(enemy);
}

// What the farmer does to it

void BattleEnemies::HitAllInReach(LargeNumber damage) {
  // Distance counts to both sides of the attack point. The dead must be left out: TakeDamage would
  // lead them into Die once more and pay for them twice. Each enemy rolls its own critical hit.
  for (EnemyStats& enemy : enemies)
    if (!enemy.Dead() && std::fabs(enemy.X - Strip::AttackPoint) <= Strip::Reach) TakeDamage(enemy, damage);
}

void BattleEnemies::TakeDamage(EnemyStats& enemy, LargeNumber damage) {
  if (now < enemy.InvincibleUntil) return;
  if (enemy.EnemyCHP > 0) {
    // Maximum life also works as armour: damage 1000 at efficiency 1 against 900 maximum life
    // takes 1000 / (100 + 900) = 1.
    LargeNumber taken = damage * PD.PlayerFightingEfficiencyBD / (100 + enemy.EnemyMHP);
    const bool critical = GM.Dice.Range(0.0, 100.0) <= PD.PlayerFinalCritChanceBD && !GM.BAMA->CritDisabled();
    if (!critical) {
      // The hit is still told, with an amount of 0.
      if (Challenge::OnlyCritsHurt(PD)) taken = 0;
    } else if (!GM.BAMA->StartSkill(BattleMain::Hoer)) {  // who saves his strength for the next attacks
      GM.BAMA->StartSkill(BattleMain::Harvester);
      // A Hoer whose skill starts doesn't get here: this critical hit does plain damage, and the
      // skill raises his attacks that follow.
      taken *= PD.PlayerCritDmgBD;
    }
    enemy.EnemyCHP -= taken;
    Tell(critical ? BattleEvent::EnemyCrit : BattleEvent::EnemyHit, enemy, taken);
    if (critical && PD.Challenge5Done >= 1 && now - enemy.StunnedAt >= stunnedAgainAfter) {
      enemy.StunnedAt = now;
      GM.ACM->TotalStunnedMonster(1);
    }
  }
  // Life that rounds to zero counts as death, so a remainder of 0.3 doesn't keep an enemy
  // standing.
  if (Round(enemy.EnemyCHP) > 0) return;
  // The second life is used up once: it leaves 1 life and a second in which the test at the top
  // turns all damage away.
  if (enemy.SndLife) {
    enemy.SndLife = false;
    enemy.EnemyCHP = 1;
    enemy.InvincibleUntil = now + 1;
    return;
  }
  Die(enemy);
}

// The order matters. The count drops before it is tested, and the rewards are paid before the
// floor or area ends, because that changes currentFloor and clears the earnings of the run.
void BattleEnemies::Die(EnemyStats& enemy) {
  enemy.EnemyCHP = 0;
  enemy.DiedAt = now;
  PD.EnemyCount -= 1;

  if (PD.portalActive) {
    PayPortalKill(enemy);
  } else {
    PayKill(enemy);
  }
  PayAnyKill(enemy);

  // An empty battlefield isn't enough: it must be the last stage, with all its spawns already out.
  const bool cleared = PD.EnemyCount == 0 && PD.CurrentStage == GM.ESP->LastStage() &&
                       PD.CurrentStageSpawn >= GM.ESP->SpawnsPerStage();
  if (!cleared) {
    GM.BWD->UnstuckReset();
    if (!PD.portalActive) GM.BAMA->StartSkill(BattleMain::Smasher);
  } else if (PD.portalActive) {
    FloorCleared();
  } else {
    AreaCleared();
  }
  GM.TUT->FirstHint(TutorialParts::Upgrades);
}

// The rewards, in their order

void BattleEnemies::PayKill(const EnemyStats& enemy) {
  LargeNumber potatoes;
  // Not yet so soon after everything has begun anew.
  if (PD.CurrentAscensionTimer >= 5 && GM.SEMA->NextSwitch >= 10 && !GM.DoingOfflineMath()) {
    if (!Evolution::SweetPotatoes(PD)) {
      potatoes = enemy.PotatoReward * PD.DediradiBonusesBD;
      PD.PotatoCurrentBD += potatoes;
      PD.ACUDediradiEarnedBD += potatoes;
      GM.ACM->DediradiEarnedCount();
    } else {
      potatoes = enemy.PotatoReward * PD.SweetDediradiBonusesBD;
      PD.SweetDediradi += potatoes;
      PD.ACUSweetDediradiEarnedBD += potatoes;
    }
    // Both currencies go into the same sum, from which the average of the run is made.
    GM.BSUI->PotatoEarned += potatoes;
  }
  Tell(BattleEvent::EnemyDeath, enemy, potatoes);

  // Experience is outside the condition above and is paid even when potatoes are not.
  const LargeNumber exp = enemy.ExpReward * PD.PlayerExpBonusesBD * (PD.ClassCatchUpExpBonus + 1);
  PD.CurrentExpBD += exp;
  GM.BSUI->ClassExpEarned += exp;

  // Between two runs nothing can be found: he is already counted where he goes.
  if (PD.GameOver != 0) return;
  // Each miss adds its own chance to the counter. At a chance of 10, after 25 misses it stands at
  // 250 and the next kill is sure to count.
  if (GM.Dice.Range(0.0, 100.0) <= enemy.DropChance || PD.PityCounterEquipmentBD >= 250) {
    // Started before the drop, since it recalculates the item rating bonus.
    GM.BAMA->StartSkill(BattleMain::Freeloader);
    PD.PityCounterEquipmentBD = 0;
    if (GM.EQD->ItemDrop()) GM.ACM->ItemDropCount(1);
  } else {
    PD.PityCounterEquipmentBD += enemy.DropChance;
  }
  if (PD.Transcendence >= 1 && PD.CurrentDifficulty == 4) GM.ARH->DropWorldGem(PD.CurrentArea);
}

void BattleEnemies::PayPortalKill(const EnemyStats& enemy) {
  GM.POMA->GiveExp();

  const double seeds = SeedsOfAKill(PD.currentFloor);
  Tell(BattleEvent::EnemyDeath, enemy, seeds);
  PaySeeds(seeds);
  if (PD.Transcendence >= 1 && PD.GameOver == 0) GM.ARH->DropPortalGem(PD.currentFloor);
}

// Up to floor 500 low floors get an extra that ends at 500: floor 100 gives 100 + 49 + 40 = 189.
// With Transcendence this is multiplied by 1 + 0.8 squared, about 310. Both formulas meet at 549
// on floor 500; above it ten floors add one seed. SeedBoni multiplies the result.
double BattleEnemies::SeedsOfFloor(double floor) const {
  double seeds = (floor - 500) / 10 + 549;
  if (floor <= 500) {
    seeds = floor + 49 + Max(50 - floor / 10, 0);
    if (PD.Transcendence >= 1) seeds *= 1 + Pow(1 - floor / 500, 2);
  }
  return seeds * GM.POMA->SeedBoni;
}

void BattleEnemies::PaySeeds(double seeds) {
  PD.seedPoints += seeds;
  if (PD.seedPoints < megaSeed) return;
  // Keeps seedPoints below a million: 600,000 plus 1,500,000 become 2 mega seeds and a rest of
  // 100,000.
  const double mega = Floor(PD.seedPoints / megaSeed);
  PD.megaSeeds += mega;
  PD.seedPoints -= mega * megaSeed;
  GM.ACM->MegaSeedQty(mega);
}

void BattleEnemies::PayAnyKill(const EnemyStats& enemy) {
  if (!GM.GAT->switchMapBlock()) {
    GM.PETM->Capture->TryToCapture(1);
    GM.PETM->Capture->TryToCaptureSpecialPet(1);
  }

  if (enemy.Boss) {
    GM.QUG->BossKilled(1);
    GM.CHAM->BossKilled(PD.CurrentStage);
  } else {
    GM.QUG->MonsterKilled(1);
  }
  GM.ACM->DediradiKilledCount(1);

  if (PD.PotatoSkin + 1 < PD.PotatoSkinCap) PD.PotatoSkin += 1 + GM.POSH->boniList[PortalShop::PeelRate];
  // Worms begin outside the portal, once that area is far enough. After the first one they can
  // come anywhere.
  if (PD.TotalWormBD > 0 || (!PD.portalActive && PD.AreaEasyProgress[4] >= 50)) TryToDropWorm();
  GM.BAMA->CountHarvesterKill();
}

void BattleEnemies::TryToDropWorm() {
  // The chance is out of 10,000, so 50 means half a percent. With a target of 200, the kill after
  // 200 misses in a row brings the worms for certain.
  if (PD.WormChance < GM.Dice.Range(0.0, 10'000.0) && PD.WormPityCounter < PD.WormPityCounterTarget) {
    PD.WormPityCounter += 1;
    return;
  }
  PD.WormPityCounter = 0;
  const LargeNumber worms = Round(PD.WormQtyBonusBD);
  PD.CurrentWormBD += worms;
  PD.TotalWormBD += worms;
  GM.ACM->TotalWormCount(worms);
  if (PD.ASCBuyCowNoWorms >= 1) GM.COFM->ReincarnationBuyACow(false);
}

// The last enemy of the last stage

void BattleEnemies::FloorCleared() {
  if (PD.autoFloorActive) {
    // The record takes the floor just cleared, so it has to be compared before currentFloor goes
    // up.
    if (PD.maxFloor < PD.currentFloor) {
      PD.maxFloor = PD.currentFloor;
      GM.ACM->PortalFloor();
    }
    PD.currentFloor += 1;
  }
  GM.ADM->PlaySound("StageWin");
  GM.BGO->GameOver();
  // GameOver alone would leave him waiting for a restart; this sets the timers that bring him up
  // on the next floor.
  GM.BGO->ChangingMap(false);
  GM.OMS->PortalPerkModifier();
}

void BattleEnemies::AreaCleared() {
  GM.BPT->AreaCleared();
  GM.ADM->PlaySound("StageWin");
  // Without automatic advance, or in the last area, the run ends as won and waits for the restart.
  if (PD.AreaAuto < 1 || PD.AreaSelected >= lastArea) {
    GM.BGO->AreaWon();
  } else {
    GoToNextArea();
  }
}

bool BattleEnemies::StrongEnoughToGoOn() const {
  // An area without a gate passes. On difficulty 1 the power is 1 and the bare damage of the gate
  // counts.
  return std::ranges::none_of(gates, [this](const Gate& gate) {
    return gate.area == PD.AreaSelected &&
           PD.PlayerDmgBD < gate.damage * Pow(gate.perDifficulty, PD.CurrentDifficulty - 1);
  });
}

void BattleEnemies::GoToNextArea() {
  // Too weak to go on, he has won the area all the same and repeats it.
  if (!StrongEnoughToGoOn()) return GM.BGO->AreaWon();
  GM.BTM->GoTo(PD.AreaSelected + 1, PD.CurrentDifficulty);
}
