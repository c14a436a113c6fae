#pragma once

#include <functional>
#include <vector>

#include "PlayerData.h"

// An outfit or a cart, and what earns it.
struct Cosmetic {
  int ID;  // the farmer's look, or the cart's number
  std::function<QString()> name;
  std::function<bool()> owned = [] { return true; };
  // Whether it hangs in the wardrobe before it is owned, with `lockText` on it.
  std::function<bool()> announced = [] { return false; };
  std::function<QString()> lockText = [] { return QString(); };
};

// In the wardrobe's order; they read the record as long as they live.
std::vector<Cosmetic> Outfits(const PlayerData& PD);
std::vector<Cosmetic> Carts(const PlayerData& PD);

// The carts of the worlds beaten up to this area stay, even when `BestArea` falls.
void KeepCarts(PlayerData& PD, int bestArea);

// A new game begins the challenges anew, but leaves him their outfits. No item has these looks, so the counts
// of dropped ones remember them.
void KeepPrizes(PlayerData& PD, const PlayerData& old);
