/*
 * Gives a new game its whacking values, and in a league some shop levels as well.
 */
#include "NewGameScript.h"

void NewGameScript::Whack() {
  PD.NextPlay = 300;
  PD.WreckPotatoSpeed = 2;
  PD.WreckDuration = 30;
  PD.WreckStartMultiplier = 1;
  PD.GoldPotatoChance = PD.GreenPotatoChance = 10;
  if (!League()) return;
  PD.WAPAutoPlay = PD.WAPAutoPlayCurrent = PD.WAPAutoPlaySpeed = PD.WAPAutoWhackAutoTimer = 5;
  PD.WAPTalentLoadout = 1;
}
