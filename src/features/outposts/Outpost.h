#pragma once

#include "PlayerData.h"

class GameManager;

// What an outpost holds when it is found, and how fast it is mined.
namespace Outpost {

OutpostData Starter(GameManager& GM);
// These two move the minerals' pity.
OutpostData Drawn(GameManager& GM);
OutpostData Decent(GameManager& GM);

// How much of a mineral (from 0) such ground holds, before any bonus.
LargeNumber Richness(int kind, int density, int level);
// How likely each mineral is at this level, in no unit.
std::array<float, 5> MineralWeights(const PlayerData& PD, int level);

// The share of each mineral's first amount that the miner digs out in a second.
double getMiningTick(const PlayerData& PD, const OutpostData& outpost, const MinerData& miner);
// The same as a mean of the coming hour, or of what is left of the outpost: digging slows down.
double getMiningTickPerHour(const PlayerData& PD, const OutpostData& outpost, const MinerData& miner);

// Whether the miner's special holds for this mineral (from 1).
bool SpecialApplies(const MinerData& miner, const OutpostData& outpost, int mineral);
// What reaches the stock of an amount dug out.
LargeNumber Yield(const PlayerData& PD, const MinerData& miner, LargeNumber dug, bool special);
void MiningGain(GameManager& GM, OutpostData& outpost, const MinerData& miner, int seconds);

}  // namespace Outpost
