/*
 * Carries out a transcendence from start to end, in an order that matters. The ending run is
 * recorded while its counts still stand, then the managers are reset around a silent ascension
 * made with a count of 0. Only after that does the number of transcendences rise, so the calls
 * before it still find the old one in the player data. A second silent ascension, with the new
 * count, gives the head start.
 */
#include "ArtifactHandler.h"
#include "AscendMain.h"
#include "CardMain.h"
#include "Cosmetics.h"
#include "CowFactoryShop.h"
#include "EvolutionShop.h"
#include "ExpeditionMain.h"
#include "ExpeditionShop.h"
#include "FarmingMain.h"
#include "KeptShare.h"
#include "MinerMain.h"
#include "NeutralBonuses.h"
#include "OutpostMain.h"
#include "PetMain.h"
#include "PortalMain.h"
#include "ReincarnationMain.h"
#include "ReincarnationShop.h"
#include "SaveManager.h"
#include "TownMain.h"
#include "Transcendence.h"
#include "WreckAPotatoMain.h"

// The script of a transcendence.

void Transcendence::Transcend() {
  const SavePause pause = GM.SVM->PauseSaving();
  const int before = PD.Transcendence, number = before + 1;

  GM.ASM->RecordAscension();
  if (PD.TranscendenceTimeList.size() >= 25) PD.TranscendenceTimeList.erase(PD.TranscendenceTimeList.begin());
  // The clock of a transcendence stands still before the first one, so the first entry takes the
  // whole time played.
  PD.TranscendenceTimeList.push_back({PD.AscensionCount, 1, PD.ReincarnationLevel,
                                      before == 0 ? PD.TimePlayed : PD.TimeInTranscendence, before});
  PD.AscensionCount = PD.PotatoEvolutionDone = PD.SkullEvolutionDone = 0;
  PD.ReincarnationLevel = 0;
  PD.EternalUnlocked = 1;

  GM.RCS->Transcend();
  GM.POMA->Transcend(Kept::portal.At(number));
  GM.FAMA->Transcend(before);
  GM.SPM->Transcend();
  GM.SKPO->Transcend();
  GM.EXPS->Transcend(Kept::tokens.At(number));
  GM.EXPM->Transcend();
  GM.CAMA->Transcend();
  GM.OTPM->Transcend();
  // Nothing up to the fifth, 1 at the sixth, 1.5 at the seventh, 3 at the eighth.
  GM.MIMA->Transcend(number >= 7 ? 1.5 * (number - 6) : number == 6);
  GM.TOMA->Transcend(Kept::town.At(number));
  GM.WAP->Transcend(Kept::whack.At(number));
  GM.PETM->Transcend();

  // As a first ascension, it takes even what later ones leave: equipment, card levels, cleared worlds.
  GM.ASM->ResetPerkNoReset();
  GM.ASM->AscendSilently();
  GM.RCM->Transcend();
  GM.COFS->Transcend();
  GM.ARH->Transcend();
  // Needs the best area of the ending run, so it comes before that is set to 19.
  KeepCarts(PD, PD.BestArea);
  PD.BestArea = 19;
  PD.TimeInTranscendence = 0;
  PD.Transcendence = number;
  NeutralBonuses(PD);

  // The head start: all that the ascension with this number gives.
  PD.AscensionCount = number + 3;
  // The time is 0 again and so is the charge, which puts the factors back to their base.
  UpdateGeneratorBonus();
  GM.ASM->AscendSilently();
  GM.PETM->UnlockPetsOfReachedAreas();
  PD.RefundUpgradeOnAscension = 1;
  PD.ASCResetTime = AscendMain::perkResetTime;
}
