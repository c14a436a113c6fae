#pragma once

#include "ExpeditionCatalogue.h"

class GameManager;

// A run is paid by what the farm earned while it was out.
namespace Expedition {

// Adds one estimate of the present income to a run's samples.
void FeedAvgStats(GameManager& GM, ExpeditionRewardData& samples);
// Pays everything that the team in this slot has earned, and notes it in the report.
void PayRun(GameManager& GM, int slot, Report& report);

}  // namespace Expedition
