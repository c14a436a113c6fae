/*
 * Gives a new game its cow inputs and counters; SoulCowCustomInput adds to the one custom input it
 * starts with.
 */
#include "NewGameScript.h"

void NewGameScript::Cows() {
  PD.CowInputBD = 1;
  PD.CowCustomUnlocked = PD.SoulCowCustomInput + 1;
  PD.CowCustomInput1BD = PD.CowCustomInput2BD = PD.CowCustomInput3BD = PD.CowCustomInput4BD = 1;
  PD.MilkTimer = 30;
  PD.ResidueCounter = 20;
}
