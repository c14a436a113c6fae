/*
 * Derives the figures for ranking from a player's record and sums up the promotions of all pets.
 */
#include "LeaderboardValues.h"

#include <cmath>

void PrepareLeaderboardValue(PlayerData& PD) {
  const auto rank = [](double& shown, const LargeNumber& value) {
    // For zero or less, `shown` keeps its former value, as the logarithm would not be finite.
    if (value > 0) shown = Log10(value);
  };
  rank(PD.ACUTotalWorm, PD.ACUTotalWormBD);
  rank(PD.ACUTotalLarva, PD.ACUTotalLarvaBD);
  rank(PD.BestItemRating, PD.BestItemRatingBD);
  rank(PD.BestScore, PD.BestScoreBD);
  rank(PD.HealthyPotatoLog10, PD.ACUHealthyPotato);
  rank(PD.FrenchFriesLB, PD.ACUFrenchFries);
  if (!std::isfinite(PD.HealthyPotatoLog10)) PD.HealthyPotatoLog10 = 0;

  PD.TotalPetPromotion = 0;
  for (const PetData& pet : PD.PetsCollection)
    if (pet.promotion >= 1) PD.TotalPetPromotion += pet.promotion;
}
