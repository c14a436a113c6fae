/*
 * Gives a new game its worm values. WormsBreedingMain::Ascend sets the same breeding time, chances
 * and pity targets, so change them together.
 */
#include "NewGameScript.h"

void NewGameScript::Worms() {
  Keep(&PlayerData::OneTimeInputTuto);
  PD.WormInputBD = 5;
  PD.WormCustomUnlocked = PD.SoulWormCustomInput + 1;
  PD.WormCustomInput1BD = PD.WormCustomInput2BD = PD.WormCustomInput3BD = PD.WormCustomInput4BD = 1;
  PD.WormChance = 1;
  PD.WormPityCounterTarget = 25'000;
  PD.LarvaChance = 0.1;
  PD.LarvaPityCounterTarget = 2500;
  PD.SilkChance = 0.01;
  PD.BreedingTime = 60;
  PD.ConfeptionExpBonusBD = 1;
}
