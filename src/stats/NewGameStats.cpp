/*
 * Gives a new game its farmer and its neutral bonuses. Farmer lets PlayerStats::Reborn write the
 * values of a life, then adds attack speed, class levels and the growth table, which Reborn does
 * not touch.
 */
#include "NeutralBonuses.h"
#include "NewGameScript.h"
#include "PlayerStats.h"

void NewGameScript::Farmer() {
  GM.PS->Reborn();
  PD.PlayerAttackSpeed = 2;
  PD.TotalLevel = PD.CurrentClass = 1;
  PD.PreviousLifeClassLevel = 1;
  PD.Class1Level = PD.Class2Level = PD.Class3Level = 1;
  PD.Class4Level = PD.Class5Level = PD.Class6Level = 1;
  PD.Class1HighestLevel = PD.Class2HighestLevel = PD.Class3HighestLevel = 1;
  PD.Class4HighestLevel = PD.Class5HighestLevel = PD.Class6HighestLevel = 1;
  // The growth of the current class, here class 1, so these must agree with the Class1 row below.
  PD.ClassLevelSTR = PD.ClassLevelCON = PD.ClassLevelDEX = PD.ClassLevelAGI = PD.ClassLevelLCK = 2;

  // What a level gives, by class
  PD.Class1STR = 2, PD.Class1CON = 2, PD.Class1DEX = 2, PD.Class1AGI = 2, PD.Class1LCK = 2;
  // Each class hands out 10 points a level, here 4 + 2 + 1 + 2 + 1.
  PD.Class2STR = 4, PD.Class2CON = 2, PD.Class2DEX = 1, PD.Class2AGI = 2, PD.Class2LCK = 1;
  PD.Class3STR = 2, PD.Class3CON = 4, PD.Class3DEX = 2, PD.Class3AGI = 1, PD.Class3LCK = 1;
  PD.Class4STR = 1, PD.Class4CON = 2, PD.Class4DEX = 4, PD.Class4AGI = 1, PD.Class4LCK = 2;
  PD.Class5STR = 2, PD.Class5CON = 1, PD.Class5DEX = 1, PD.Class5AGI = 4, PD.Class5LCK = 2;
  PD.Class6STR = 2, PD.Class6CON = 2, PD.Class6DEX = 1, PD.Class6AGI = 1, PD.Class6LCK = 4;
}

void NewGameScript::Bonuses() {
  NeutralBonuses(PD);
}
