/*
 * Carries the old record's wardrobe, with its carts and challenge outfits, into the new game.
 */
#include "Cosmetics.h"
#include "NewGameScript.h"

void NewGameScript::Wardrobe() {
#define FIELD(name, ...) PD.name = old->name;
#include "cosmetics.fields"
#undef FIELD
  Keep(&PlayerData::AdvCosmeticDropRequired);
  KeepCarts(PD, old->BestArea);
  KeepPrizes(PD, *old);
}
