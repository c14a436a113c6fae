/*
 * Carries the season's fields into a new game, and for a league farm deals the pets anew and opens
 * loadouts.
 */
#include "NewGameScript.h"
#include "SeasonMain.h"

void NewGameScript::Season() {
#define FIELD(name, ...) PD.name = old->name;
#include "event.fields"
#undef FIELD
  Keep(&PlayerData::League1RewardClaimed, &PlayerData::League1CanClaimReward, &PlayerData::leagueSeed,
       &PlayerData::acPetsDrop);
  if (!League()) {
    PD.PetTokenCurrent += GM.SEMA->PetTokensClaimed();
    return;
  }
  PD.CurrentLeague = GM.SEMA->currentLeague;
  GM.SEMA->PetShuffleAllInOne();
  PD.acPetsDrop = true;
  PD.SoulPetLoadout = 2;
  int gifts = PD.SoulPetLoadout;
  // `gifts` falls only at a closed loadout, so those already open don't use one up.
  for (PetLoadout& loadout : PD.PetsLoadout)
    if (!IsOpen(loadout) && gifts-- > 0) SetOpen(loadout);
}
