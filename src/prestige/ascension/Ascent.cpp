/*
 * Carries out an ascension in two ways. ClickAscend ends the run: it pays, raises the count,
 * returns perks, lets the features reset themselves and then opens what the new count allows.
 * AscensionNoReset pays and counts but leaves the run going, and calls itself again until the
 * requirement isn't met. Both hand the new count to OpenByCount, which must come after the resets
 * because it gives back things they have cleared.
 */
#include <QScopedValueRollback>

#include "Achievements.h"
#include "AscendMain.h"
#include "AssemblerMain.h"
#include "BattleDeathUpgrade.h"
#include "BattleMain.h"
#include "BattleMap.h"
#include "BattleProgressionTrack.h"
#include "BattleTalents.h"
#include "BattleUpgradeMain.h"
#include "CardMain.h"
#include "ChallengeMain.h"
#include "CowFactoryMain.h"
#include "CowFactoryShop.h"
#include "EnemySpawn.h"
#include "ExpeditionMain.h"
#include "Inventory2Main.h"
#include "NeutralBonuses.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "PetMain.h"
#include "PortalMain.h"
#include "ReincarnationMain.h"
#include "ReincarnationShop.h"
#include "SaveManager.h"
#include "SeasonMain.h"
#include "ShowUnlock.h"
#include "SoulMain.h"
#include "TalentHandler.h"
#include "TownMain.h"
#include "WormsBreedingMain.h"
#include "WreckAPotatoMain.h"

// The scripts of an ascension, with a reset and without.

int AscendMain::BaseSouls() const {
  // Each transcendence takes off 100, up to five: 3 leave 700, and from 5 on it stays at 500.
  return 1000 - 100 * std::min(PD.Transcendence, 5);
}
int AscendMain::Souls() const {
  return GM.SOM->WithAscensions(BaseSouls());
}

// Before the count is raised.
void AscendMain::Reward() {
  GM.SOM->Grant(Souls());
  PD.AscensionCountTotal += 1;
  GM.ACM->AscensionCount(1);
  RecordAscension();
}

void AscendMain::RecordAscension() {
  constexpr size_t kept = 1000;  // no reset empties these lists, and a save without end couldn't be read
  for (auto* history : {&PD.AscensionTime, &PD.AscensionTimeBackup}) {
    history->push_back(
        {PD.AscensionCount + 1, PD.ReincarnationCount, PD.ReincarnationLevel, PD.CurrentAscensionTimer});
    // The oldest go first: of 1003 records the first 3 are erased.
    if (history->size() > kept) history->erase(history->begin(), history->end() - kept);
  }
}

void AscendMain::ClickAscend(Kind kind) {
  const SavePause pause = GM.SVM->PauseSaving();
  // Makes AscensionNoReset return at once if a step below should call it, and restores the flag at
  // the end.
  const QScopedValueRollback noOtherAscension(resetting, true);
  const bool restart = kind == Restarted;

  if (!restart) {
    GM.RCM->BankExp();
    GM.RCM->ReincarnationLevelUp(false);
    if (kind == Rewarded) Reward();
    PD.AscensionCount += 1;
    // The requirement is still that of the old count until OpenByCount works it out. On the first
    // ascension, level 3000 against 2500 gives 500 / 50 = 10 points.
    const double surplus = PD.ReincarnationLevel - PD.AscensionReincLevelRequired;
    PD.ReincPointFromAscension = PD.AscensionCount == 1 ? surplus / 50 : 0;
    GM.RCS->Ascend();
  }
  // Has to follow the raised count, which decides what is free. A restart refunds whatever the
  // setting says.
  if (restart || PD.RefundUpgradeOnAscension == 0) RefundPerks();
  GrantFreePerks();
  PD.CurrentAscensionTimer = 0;

  GM.BPT->Ascend();
  GM.RCM->Ascend(restart);
  GM.BAT->Ascend();
  GM.BUM->ResetUpgrade();
  GM.BDU->Ascend();
  GM.WBM->Ascend();
  GM.CHAM->Ascend(restart);
  GM.COFM->Ascend();
  GM.COFS->Ascend(!restart);
  GM.WAP->Ascend();
  NeutralBonusesOfAscension(PD);
  GM.E2M->Ascend();
  GM.PETM->Ascend();
  GM.EXPM->Ascend();
  GM.CAMA->Ascend();
  OpenByCount(restart);

  GM.BTM->ClickEnterArea();
  GM.ESP->WhichMobToSpawn();
  GM.OCF->CloseAll();
  GM.ACM->TotalReincarnationCount();
  GM.BAMA->ResetBuff();
  GM.RCM->ReincarnationExpRequiredToLevel();
  GM.RCM->CalculateCurrentReincarnationPoint();
  if (InLeague(PD)) GM.SEMA->CurrentRewardMilestone();
}

void AscendMain::AscensionNoReset() {
  if (resetting || !WithoutReset() || !RequirementMet()) return;
  // Taken before the count goes up, so that the toast names what Reward pays.
  const int souls = Souls();
  // Fills the clock, so that the perks can be reset at once.
  PD.ASCResetTime = perkResetTime;
  Reward();
  PD.AscensionCount += 1;
  PD.ReincarnationCount = 1;
  PD.CurrentAscensionTimer = 0;

  GM.WAP->AscendWithoutReset();
  GM.EXPM->AscendWithoutReset();
  GM.COFM->AscendWithoutReset();
  GM.BPT->AscendWithoutReset();
  if (Evolution::SweetPotatoes(PD) && PD.PotatoEvolutionDone == 0) Ascension30PotatoEvolution();
  if (Evolution::SkullPowder(PD) && PD.SkullEvolutionDone == 0) Ascension40SkullEvolution();
  OpenByCount(false);

  GM.NTM->ShowToast(Title() + ": " + Text("AscendMain.Gains", Form::Full(souls)), 5);
  // Comes back after a moment in place of a loop; OpenByCount has worked out the next requirement
  // by then, and the test at the top ends the chain.
  Invoke(&AscendMain::AscensionNoReset, 0.05);
}

// All that follows from the number of ascensions.
void AscendMain::OpenByCount(bool restart) {
  using P = PlayerData;
  static const std::pair<int, int32_t P::*> soulGoods[] = {
      {0, &P::Ascension1Unlock},   {3, &P::Ascension3Unlock},   {5, &P::Ascension5Unlock},
      {6, &P::Ascension6Unlock},   {10, &P::Ascension10Unlock}, {12, &P::Ascension12Unlock},
      {15, &P::Ascension15Unlock}, {20, &P::Ascension20Unlock}};
  for (const auto& [count, unlocked] : soulGoods)
    if (PD.AscensionCount >= count && PD.*unlocked == 0) GM.SOM->NewGoods(unlocked);

  CalculateAscPoint();
  CalculateAscExpRequired();
  GM.TOMA->CheckBuildingUnlock();
  GM.CHAM->WinChallengeOnAscension(restart);
  GM.POMA->SetSubclass();
  GM.PTH->UpdateBonus();
  GM.RecomputeNow();
  GM.SHU->CurrentUnlock();
}

void AscendMain::Ascension30PotatoEvolution() {
  GM.TOMA->Retire(Building::Potatoes);
  GM.BDU->OpenPage(0);
  GM.ASMA->PotatoEvolution();
  if (GM.OCF->IsOpen("BattleUpgrade")) GM.OCF->CloseAll();
  // Marks it done, so that AscensionNoReset won't run it again.
  PD.PotatoEvolutionDone = 1;
  TellOfPotatoEvolution();
}

void AscendMain::Ascension40SkullEvolution() {
  GM.TOMA->Retire(Building::Skulls);
  GM.ASMA->SkullEvolution();
  if (GM.OCF->IsOpen("BattleDeathScreen")) GM.OCF->CloseAll();
  PD.SkullEvolutionDone = 1;
  TellOfSkullEvolution();
}
