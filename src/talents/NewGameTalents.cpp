/*
 * Sets the talent part of a player's data for a new game: starting values, a head start when
 * League() holds, and lists of fields handed to Keep.
 */
#include "NewGameScript.h"

void NewGameScript::Talents() {
  Keep(&PlayerData::OneClickBuyMax, &PlayerData::TalentFirstTimeArrow, &PlayerData::TalentFirstTimeArrow2);
  // The same base that PointSpentRequired starts from.
  PD.CurrentPointsRequired = 500;
  PD.CurrentNodeOrder = PD.NodeOrderToSet = 1;
  PD.TalentLoadoutUnlocked = League() ? 2 : PD.SoulTalentLoadout;
  if (League()) {
    PD.AllNodeT2Unlocked = 1;
    PD.NodeT2Unlocked = 6;
  }

// The if governs the Keep call alone; the two flags before it are set in every mode. The semicolon
// comes from the use.
#define CLASS(job)                                                                                   \
  PD.job##AutoSelected = PD.job##NodeT2Unlocked = League();                                          \
  if (NGSGameMode != FreshGame)                                                                      \
  Keep(&PlayerData::job##LoadoutName, &PlayerData::job##LoadoutPointUsed, &PlayerData::job##L1Bonus, \
       &PlayerData::job##L1Node, &PlayerData::job##L1BigNode, &PlayerData::job##L1GiantNode,         \
       &PlayerData::job##L2Bonus, &PlayerData::job##L2Node, &PlayerData::job##L2BigNode,             \
       &PlayerData::job##L2GiantNode)
  CLASS(Ruzoza);
  CLASS(Smasher);
  CLASS(Hoer);
  CLASS(Harvester);
  CLASS(Rancher);
  CLASS(Freeloader);
#undef CLASS
}
