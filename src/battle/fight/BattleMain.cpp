/*
 * Keeps the farmer's own clocks in the fight: the time to his next attack, the ailments that
 * special enemies give him and the skill of his class. BattleEnemies calls Step before anything
 * walks and Contact when an enemy touches him; his blows go back to it through HitAllInReach. A
 * skill flag is set by StartSkill, read in Attack or by the bonus calculations, and cleared by
 * time, by kills or by the next attack.
 */
#include "BattleMain.h"

#include "Achievements.h"
#include "BattleEnemies.h"
#include "BattleGameOver.h"
#include "BonusesFunction.h"
#include "ChallengeRules.h"
#include "CosmeticMain.h"
#include "OfflineMobStats.h"
#include "PlayerStats.h"
#include "QuestGoal.h"
#include "ShowUnlock.h"
#include "TalentSteps.h"

namespace {

// A class skill is learned by two talent nodes, and lasts the longer the more they were raised.
struct ClassSkill {
  // Points to the flag of the skill. It is null in row 0, because the classes begin at 1, so loops
  // over the table must test it.
  int BattleMain::*on;
  // Recalculates the bonus that depends on the skill, both when it starts and when it ends.
  void (BonusesFunction::*feeds)() = nullptr;
  const char* name = "";
};

// By class. The Smasher's lasts until his next attack, the Harvester's for a number of kills.
const ClassSkill skills[] = {
    {},
    {&BattleMain::RuzozaSkillOn, nullptr, "RuzozaSkill"},
    {&BattleMain::SmasherSkillOn, nullptr, "SmasherSkill"},
    {&BattleMain::HoerSkillOn, nullptr, "HoerSkill"},
    {&BattleMain::HarvesterSkillOn, &BonusesFunction::WormChanceCalc, "HarvesterSkill"},
    {&BattleMain::RancherSkillOn, &BonusesFunction::MilkBonusCalc, "RancherSkill"},
    {&BattleMain::FreeloaderSkillOn, &BonusesFunction::ItemRatingBonusCalc, "FreeloaderSkill"},
};

constexpr float poisonLength = 5;
constexpr float slowLength = 15;
constexpr float stunLength = 1;
constexpr double disabledFor = 5;
// Counted from the start of the last disabling, which leaves at least 5 s free in between.
constexpr double safeFor = 10;

}  // namespace

void BattleMain::Step(float seconds) {
  const bool counterOnly = Challenge::StrikesOnlyAfterEvade(PD);
  if (counterOnly) {
    // In this challenge his own attack clock stands still, and he strikes only from
    // BattleEnemies::Attack.
    AttackAfterEvade += seconds;
  } else if (stun.on) {
    stun.Tick(seconds, stunLength);
  } else {
    DeltaAutoAtk += seconds * GM.PS->AutoSpeedBonus;
  }
  if (poison.Tick(seconds, poisonLength)) PoisonHit();
  slow.Tick(seconds, slowLength);
  SkillTimers(seconds);

  if (!PlayerDown && PD.PlayerHPBD <= 1) {
    // Set once for each fall, so FarmerDown is told a single time, whether a blow or poison
    // brought him down.
    PlayerDown = true;
    GM.ENM->Tell(BattleEvent::FarmerDown);
  }
}

void BattleMain::Contact() {
  if (PlayerDown || PD.PlayerHPBD <= 2) return;
  // With speed 6, a modifier of 2 and a limit of 2.5, he makes 2.5 attacks a second, not 3.
  const double attacksASecond = Min(PD.PlayerAttackSpeed / PD.AreaAttackSpdModifier, PD.AreaAttackSpdLimit);
  // Slowness stretches the wait by half, from 0.5 s to 0.75 s at two attacks a second. The clock
  // also runs while nobody touches him, so his first blow can fall at once.
  if (!IsDue(DeltaAutoAtk, (slow.on ? 1.5 : 1) / attacksASecond)) return;
  DeltaAutoAtk = 0;
  Attack();
}

void BattleMain::Attack() {
  if (PD.PlayerHPBD <= 1) return;
  GM.ENM->Tell(BattleEvent::FarmerAttack, moves.Range(1, 4));
  const auto skill = [this](Class job) {
    return this->*skills[job].on ? 1 + Talents::SkillBonus(PD, job) : 1;
  };
  const LargeNumber damage = PD.PlayerDmgBD * skill(Ruzoza) * skill(Smasher) * skill(Hoer);
  // Cleared after the damage is worked out but before the blow lands: a kill by this blow starts
  // the skill again, and that must last until the next attack.
  SmasherSkillOn = 0;
  GM.ENM->HitAllInReach(damage);
}

void BattleMain::Die() {
  PD.DeathCounter += 1;
  GM.QUG->Death();
  if (PD.portalActive && PD.autoFloorActive && PD.currentFloor > 1) {
    // Done before GameOver starts the run over; floor 1 is the lowest.
    PD.currentFloor -= 1;  // as he does away
    GM.OMS->PerkModifier();
  }
  GM.BGO->GameOver();
  // Has to follow GameOver, which sets the countdown to zero from which the lock is measured.
  GM.BGO->DeactivateRestartButton();
  GM.ACM->KnockDownCount();
  GM.SHU->CurrentUnlock();
}

// What special enemies do to him

bool BattleMain::Debuff::Tick(float seconds, float length) {
  // Goes on counting when the ailment is over, and so measures the rest since its last tick.
  trigger += seconds;
  if (!on || !IsDue(trigger, 0.1)) return false;
  trigger = 0;
  duration += 0.1f;
  if (duration >= length) {
    on = false;
    duration = 0;
  }
  // True on each tick, the last one included, which is what PoisonHit follows.
  return true;
}

void BattleMain::ApplyDebuff(const EnemyStats& enemy) {
  const auto lands = [&](SpecialKind kind, double chance) {
    // The kind is tested first, so an enemy without it uses up no roll. The chance is in percent.
    return enemy.Kinds & kind && GM.Dice.Range(0.0, 100.0) < chance;
  };
  if (lands(PoisonMob, 20) && !poison.on && poison.trigger >= 5) {
    // For each tick of 0.1 s: in a second the poison takes as much as one blow of this enemy, and
    // about five blows over its whole length.
    PoisonDmg = enemy.EnemyDmg / 10;
    poison.Start();
  }
  if (lands(SlowMob, 0.5) && !slow.on && slow.trigger >= 15) slow.Start();
  if (lands(StunMob, 0.5) && !stun.on && stun.trigger >= 10) stun.Start();
  if (lands(DisableEvadeMob, 5)) Disable(evadeDisabledAt);
  if (lands(DisableCritMob, 5)) Disable(critDisabledAt);
}

void BattleMain::PoisonHit() {
  // Poison leaves him alone at 5 life or less, but a strong tick can still fell him from above
  // that.
  if (PD.PlayerHPBD <= 5) return;
  PD.PlayerHPBD -= PoisonDmg;
  if (PD.PlayerHPBD <= 1) Die();
}

void BattleMain::Disable(double& since) {
  // Disabled at second 100, he is free from 105 and can't be disabled again before 110.
  if (GM.ENM->Now() - since >= safeFor) since = GM.ENM->Now();
}
bool BattleMain::CritDisabled() const {
  return GM.ENM->Now() - critDisabledAt < disabledFor;
}
bool BattleMain::EvadeDisabled() const {
  return GM.ENM->Now() - evadeDisabledAt < disabledFor;
}

void BattleMain::ResetDebuff() {
  // The clocks start fully rested, so the first special enemy of a run can already land its
  // ailment.
  poison = {10};
  slow = {15};
  stun = {10};
  critDisabledAt = evadeDisabledAt = never;
}

// The skill of his class

bool BattleMain::StartSkill(Class job) {
  // Callers use the answer to learn his class as well: it is true also when the skill was already
  // on, whose time then begins again.
  if (PD.CurrentClass != job || Talents::SkillLevel(PD, job) <= 0) return false;
  this->*skills[job].on = 1;
  skillTime[job] = 0;
  if (job == Harvester) HarvesterSkillDuration = ToInt(Talents::SkillLength(PD, job));
  // After the flag is set, since the calculation is to count the skill in.
  if (skills[job].feeds) (GM.BOF->*skills[job].feeds)();
  return true;
}

void BattleMain::SkillTimers(float seconds) {
  // The Smasher is left out, as his skill ends with an attack and not with time.
  for (const Class job : {Ruzoza, Hoer, Harvester, Rancher, Freeloader}) {
    if (!(this->*skills[job].on)) continue;
    skillTime[job] += seconds;
    // For the Harvester the length is a number of kills, which CountHarvesterKill brings down to
    // 0.
    const bool lasts =
        job == Harvester ? HarvesterSkillDuration >= 1 : skillTime[job] < Talents::SkillLength(PD, job);
    if (!lasts) {
      this->*skills[job].on = 0;
      if (skills[job].feeds) (GM.BOF->*skills[job].feeds)();
    }
    break;
  }
}

void BattleMain::CountHarvesterKill() {
  if (HarvesterSkillDuration > 0) HarvesterSkillDuration -= 1;
}

void BattleMain::ResetBuff() {
  for (const ClassSkill& skill : skills)
    if (skill.on) this->*skill.on = 0;
}

QStringList BattleMain::Effects() const {
  QStringList effects;
  const auto add = [&](bool inForce, const char* name) {
    if (inForce) effects.append(QString(name));
  };
  add(poison.on, "Poison");
  add(slow.on, "Slow");
  add(stun.on, "Stun");
  add(CritDisabled(), "DisableCrit");
  add(EvadeDisabled(), "DisableEvade");
  for (const ClassSkill& skill : skills) add(skill.on && this->*skill.on, skill.name);
  return effects;
}

FarmerLook BattleMain::Look() const {
  FarmerLook look = GM.COM->Look(PD.CosmeticEquipped);
  look.cart = PD.CartCosmeticEquipped;
  return look;
}
