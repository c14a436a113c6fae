/*
 * Gives a new game five outpost places and a decent second find.
 */
#include "NewGameScript.h"

void NewGameScript::Outposts() {
  Keep(&PlayerData::GodOutpost);
  PD.OutpostLimit = 5;
  PD.NextDecentOutpostPity = 2;
  if (League()) std::fill_n(PD.FirstTimeOutpost.begin(), 7, 1);
}
