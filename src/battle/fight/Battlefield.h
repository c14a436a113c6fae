#pragma once

#include <algorithm>
#include <array>
#include <cstdint>

#include "LargeNumber.h"

// What the fight holds and a picture of it reads. The rules know no picture and never wait for one:
//
//   for (const EnemyStats& enemy : GM.ENM->Enemies())     the dead lie there for 1.5 s more
//   GM.ENM->ShownX(enemy), GM.ENM->Now()                  where it is by now; the clock of all times in here
//   seen = GM.ENM->Events.Since(seen, [&](const BattleEvent& event) { … });
//   GM.BAMA->Look(), PlayerDown, Effects()                the farmer

// The battlefield is a strip of this size at any size of the window. Enemies come from the right.
namespace Strip {
constexpr double Width = 1920;
constexpr int Lanes = 12;          // 0 is the farthest from the eye
constexpr int PortalEnemies = 10;  // one kind every 100 floors

constexpr double Farmer = 330;  // where he stands; his cart has the room to the left
constexpr double AttackPoint = Farmer + 40;
constexpr double Reach = Width / 5.5;  // to either side of the attack point

constexpr double Entry = Width + 70;   // where enemies appear
constexpr double Speed = 130;          // an ordinary one walks twice this a second
constexpr double Touch = Farmer + 95;  // having come this far, it touches him …
constexpr double TouchSpread = 110;    // … or up to this much earlier, so that a crowd stands around him
constexpr double Passed = Farmer - 60;

constexpr double CorpseTime = 1.5;  // seconds that the dead can be seen
}  // namespace Strip

// Whether a timer has reached its time, however its steps were rounded.
constexpr bool IsDue(double timer, double time) {
  return timer > time - 1e-4;
}

// What makes an enemy special; it can be several of these.
enum SpecialKind : uint8_t {
  ShieldMob = 1,
  PoisonMob = 2,
  FastMob = 4,
  StrongMob = 8,
  DisableCritMob = 16,
  DisableEvadeMob = 32,
  StunMob = 64,
  SlowMob = 128,
};
// The ones that an area can have.
uint8_t SpecialKindsOf(int area);

// One potato on the battlefield.
struct EnemyStats {
  static constexpr double Never = -1e9;

  int32_t ID = 0;       // each has its own
  int32_t MobType = 0;  // which potato it is: 1 to 369, in the portal 0 to PortalEnemies - 1
  bool Portal = false;
  bool Boss = false;
  uint8_t Kinds = 0;  // of SpecialKind
  int32_t Lane = 0;
  double X = Strip::Entry;
  double StandX = Strip::Touch;  // where it begins to touch the farmer
  double Speed = 0;              // to the left, a second
  bool Walk = true;
  bool SndLife = false;  // its shield still holds

  // When it last struck, and died.
  double AttackedAt = Never;
  double DiedAt = Never;

  LargeNumber EnemyCHP;
  LargeNumber EnemyMHP;  // a boss has five times this
  LargeNumber EnemyDmg;
  LargeNumber PotatoReward;
  LargeNumber ExpReward;
  double DropChance = 0;  // percent
  float AutoAtk = 1;      // seconds between two strikes
  float DeltaAutoAtk = 0;
  double NextRage = 0;
  double StunnedAt = Never;
  double InvincibleUntil = Never;

  bool Dead() const { return DiedAt != Never; }
  bool Stunned(double now) const { return now - StunnedAt < 2; }
  bool TouchesFarmer() const { return X <= StandX && X >= Strip::Passed; }
  float BossModifier() const { return Boss ? 5 : 1; }
  float HealthShare() const {
    return static_cast<float>(std::clamp(ToDouble(EnemyCHP / BossModifier() / EnemyMHP), 0.0, 1.0));
  }
};

struct BattleEvent {
  enum Kind : uint8_t {
    EnemyHit,      // Amount: the damage
    EnemyCrit,     // the same, critical
    EnemyDeath,    // Amount: the potatoes paid
    FarmerAttack,  // Move: 1 to 3
    FarmerHit,     // Amount: the damage
    FarmerEvade,
    FarmerDown,
    FarmerUp,
  };
  Kind What = EnemyHit;
  int32_t Enemy = 0;  // its ID, lane and place
  int32_t Lane = 0;
  double X = 0;
  int32_t Move = 0;
  LargeNumber Amount;
  double Time = 0;
};

// The last things that happened. Old ones are overwritten, so nobody has to read them.
class BattleEvents {
 public:
  void Add(const BattleEvent& event) { events[count++ % events.size()] = event; }

  // Visits what happened since the call that returned `seen`, as far as it is still known.
  template <class Visit>
  uint64_t Since(uint64_t seen, Visit&& visit) const {
    for (seen = std::max(seen, count - std::min<uint64_t>(count, events.size())); seen < count; ++seen)
      visit(events[seen % events.size()]);
    return count;
  }

 private:
  std::array<BattleEvent, 256> events;
  uint64_t count = 0;
};
