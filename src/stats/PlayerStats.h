#pragma once

#include "Manager.h"

// The farmer's five attributes, and all that he fights with.
class PlayerStats : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(AtkSpdBonus, double)       // the click-speed bar, 0 to 1
  SHOWN(SpeedBonusMulti, QString)  // "Attack Speed x1.24"

 public:
  using Manager::Manager;

  void Frame(float seconds) override;

  QString FEDesc() const;  // what fighting efficiency is

  // The values with which every life begins.
  void Reborn();

  // All five attributes, then each thing that depends on them.
  void PlayerAttributes(bool important);
  // One attribute, then what depends on it.
  void PlayerSTR(bool important);
  void PlayerCON(bool important);
  void PlayerDEX();
  void PlayerAGI();
  void PlayerLCK(bool important);

  // Many things ask for these two: only important requests are answered more than once a second.
  void PlayerAttack(bool important);
  void PlayerHealth(bool important);
  void PlayerHealthRegen();
  void PlayerAttackSpeed();
  void PlayerCriticalDmg();
  double EventFactor() const;  // of event points, on attack, health and regeneration

  // In the current area; entering another changes them.
  void PlayerCriticalChance();
  void PlayerEvadeChance();
  void PlayerDropChance();
  void PlayerBonusesChance();
  // The same with so many more levels of their death perks.
  LargeNumber CriticalChanceAfter(int levels) const;
  LargeNumber EvadeChanceAfter(int levels) const;
  LargeNumber DropChanceAfter(int levels) const;
  // With the death perk at this level, before the area slows him.
  double AttackSpeedAt(double level) const;

  void PlayerHealthRegenTriggerAfterEvade();
  LargeNumber ClassExpRequired(int level) const;
  void ClassLeveling();

  // A press anywhere in the game makes the farmer strike a little faster for a while.
  Q_INVOKABLE void PointerDown() { pointerDown = true; }

  float AutoSpeedBonus = 1;   // a factor on his attack timer
  LargeNumber RuzozaBaseAtk;  // attack without battle upgrades, death perks, worms and gems
  // What the potion's exponent adds; the soul shop shows it.
  LargeNumber soulAtkPotionBonus;
  LargeNumber soulHPPotionBonus;

 private:
  enum Attribute { STR, CON, DEX, AGI, LCK };
  void Compute(Attribute attribute);
  LargeNumber Term(Attribute attribute) const;
  LargeNumber DropFactors(LargeNumber base, double scale) const;
  void Heal();
  void LevelUp();
  void NodeT2Unlocked();
  void ClickSpeed(float seconds);

  float UpdateAtk = 0, UpdateHP = 0;  // seconds since the last recompute of attack and health
  bool pointerDown = false;
  float RegenTick = 0;
  float RegenAfterEvade = 0;
};
