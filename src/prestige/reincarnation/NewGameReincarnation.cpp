/*
 * Gives the reincarnation fields of a new game their starting values; outside a league it stops
 * before the free upgrades.
 */
#include "NewGameScript.h"

void NewGameScript::Reincarnation() {
  Keep(&PlayerData::REP3ReincarnationExpLevel);
  PD.ReincarnationExpRequiredBD = PD.ChallengeReincarnationPointBD = 5;
  PD.ChallengeStartingArea = PD.ChallengeMediumArea = PD.ChallengeHardArea = PD.ChallengeEternalArea = 1;
  // What follows is for a league alone.
  if (!League()) return;
  // The shop's first row is a gift.
  PD.AutoUpgradeLevel = PD.AutoDeathPerkLevel = PD.AutoAreaLevel = PD.AutoWhackLevel = 1;
  PD.EquipmentBonusMinLevel1 = PD.BaseStatsNodeLevel1 = 1;
  PD.BADUAttackAuto = 1;
  PD.ReincMaxInvSlot = 2;
}
