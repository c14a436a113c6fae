#pragma once

#include <map>

#include "GameManager.h"

struct MobStats;

// The fight of an absence, computed without a single enemy on the field. A cycle is one run through the area;
// where enough time is left, what it yields is paid many times at once.
class OfflineBattle {
 public:
  // `killForDrop` are the kills that haven't made an item yet; they count on from one absence to the next.
  OfflineBattle(GameManager& gm, double seconds, double& killForDrop)
      : GM(gm), PD(gm.PD), OfflineTime(seconds), KillForDrop(killForDrop) {}

  // Starts a cycle, with the farmer as he is now.
  void BattlePart();
  // Fights some stages; true once the cycle is over and paid, and its time is in the clock's bank.
  bool BattlePartMain();

  bool Settled() const { return RewardGave; }
  double Completion() const;

  double TimePassed = 0;  // seconds that have been fought
  LargeNumber TotalDediradi;
  LargeNumber TotalClassExp;
  LargeNumber TotalDeathPerk;
  LargeNumber TotalWorm;
  double TotalEquipment = 0;
  std::map<int, double> gemDrops;  // groups killed, where gems drop, by area or floor

 private:
  enum Outcome { Killed, Died, Undecided };

  bool FightStage();
  Outcome FightGroup(double size);
  void Kill(double size, const MobStats& mob);
  void Die();
  void NextStage();
  void isBossKilled();
  void GoToNextArea();
  void MoveTo(int area);
  void EnterArea();

  void Settle();
  void PayInBulk(double skipped);
  void PayOnce();
  void PayEarnings(double times);
  void PaySkulls(double times);
  void PayWorms(double kills);
  void PayEquipment();
  void PayPotatoSkins(double kills);
  void CountKills(double times);
  void CountForGems(double groups);

  GameManager& GM;
  PlayerData& PD;
  const double OfflineTime;
  double& KillForDrop;
  int cycles = 0;  // that are over
  bool RewardGave = false;
  double TargetDrop = 1;  // kills for one item
  float skullFactor = 1;

  struct Cycle {
    double SpawnSpeed = 0;
    double MobToSpawn = 1;
    double PlayerAtkSpd = 0;  // seconds between two attacks
    LargeNumber PlayerEvade, CritChance;
    LargeNumber PlayerMHP;  // as he set out: a level may raise the record's meanwhile
    LargeNumber PlayerHP, PlayerRegen, PlayerDmg;
    LargeNumber EnemyCHP;  // of the last group

    LargeNumber TotalPotato, TotalExp;
    double TimeForTimer = 0;
    double MobKilled = 0;
    int BossKilled = 0;
    bool NextArea = false;
    bool AreaOver = false;
  } cycle;
};
