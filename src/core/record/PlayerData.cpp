/*
 * Defaults the record's construction, copying, moving and destruction out of line, each working
 * member by member.
 */
#include "PlayerData.h"

PlayerData::PlayerData() = default;
PlayerData::PlayerData(const PlayerData&) = default;
PlayerData::PlayerData(PlayerData&&) = default;
PlayerData& PlayerData::operator=(const PlayerData&) = default;
PlayerData& PlayerData::operator=(PlayerData&&) = default;
PlayerData::~PlayerData() = default;
