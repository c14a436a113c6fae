#pragma once

#include <QStringList>

#include "Farmer.h"
#include "Manager.h"

struct EnemyStats;

// The farmer's side of the fight: his attacks, what special enemies do to him, and the skill of his class.
class BattleMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS

 public:
  using Manager::Manager;

  enum Class { Ruzoza = 1, Smasher, Hoer, Harvester, Rancher, Freeloader };

  // What is in force: "Poison", "Slow", "Stun", "DisableCrit", "DisableEvade", "RuzozaSkill" …
  // "FreeloaderSkill".
  QStringList Effects() const;

  void Step(float seconds);
  // At least one enemy touches him.
  void Contact();
  void Attack();
  void Die();

  // What a hit by this special enemy can do to him besides the damage.
  void ApplyDebuff(const EnemyStats& enemy);
  bool CritDisabled() const;
  bool EvadeDisabled() const;
  void ResetDebuff();
  void ResetBuff();

  // Starts the skill of this class, if it is his and he has learned it.
  bool StartSkill(Class job);
  void CountHarvesterKill();

  // What he wears. Only an outfit with a two-handed weapon makes him hold it with both hands.
  FarmerLook Look() const;

  bool PlayerDown = false;  // he has fallen, and fights no more until the run restarts

  // The skills in force.
  int RuzozaSkillOn = 0;
  int SmasherSkillOn = 0;
  int HoerSkillOn = 0;
  int HarvesterSkillOn = 0;
  int RancherSkillOn = 0;
  int FreeloaderSkillOn = 0;

  float AttackAfterEvade = 0;  // challenge 6: seconds since the last counter-attack

 private:
  // It works in ticks of 0.1 s. The ticker goes on afterwards and tells when the next one can land.
  struct Debuff {
    float rested;  // for a fresh run
    bool on = false;
    float trigger = rested;
    float duration = 0;

    void Start() { *this = {rested, true, 0, 0}; }
    bool Tick(float seconds, float length);
  };

  void SkillTimers(float seconds);
  void PoisonHit();
  void Disable(double& since);

  float DeltaAutoAtk = 0;
  Debuff poison{10};
  Debuff slow{15};
  Debuff stun{10};
  LargeNumber PoisonDmg;
  static constexpr double never = -1e9;
  double critDisabledAt = never;
  double evadeDisabledAt = never;
  float skillTime[Freeloader + 1] = {};
  int HarvesterSkillDuration = 0;  // kills left
  Random moves;                    // they are only looked at, and leave the game's dice alone
};
