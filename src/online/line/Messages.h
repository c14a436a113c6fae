/*
 * Declares the records that the server's messages are read into. WsClient::On files a handler
 * under the record's type constant; when a message of that type comes, FromJson builds the record
 * from its data, and each WIRE initializer looks up its own member, in the order of declaration.
 * Records without a type constant are parts of others. An exception in one field, at whatever
 * depth, loses the whole message.
 */
#pragma once

#include "MessageType.h"
#include "Received.h"

// What the server sends. A field's name is its key on the wire; every number is the server's word, unchecked.

// Saves and accounts

struct SavegameTo : Received {
  // WsClient passes null data on for this type alone. The record then has an invalid date and two
  // empty arrays, so a handler has to check before it uses them.
  static constexpr auto type = MessageType::SEND_SAVE;
  WIRE(QDateTime, date);
  // Sent as base64 text and decoded while the record is made; letters outside the base64 alphabet
  // are skipped without an error.
  WIRE(QByteArray, save);
  WIRE(QByteArray, saveSlot2);
};

struct InfoMessage : Received {
  static constexpr auto type = MessageType::INFO;
  WIRE(QString, message);
};

struct AccountInfoMessage : Received {
  static constexpr auto type = MessageType::ACCOUNT_INFO;
  WIRE(QString, globalAccount);
};

struct SendUuidMessage : Received {
  static constexpr auto type = MessageType::SEND_UUID;
  WIRE(QString, uuid);
};

// Leaderboards

struct LeaderboardEntryTo : Received {
  WIRE(qint64, id);
  WIRE(QString, username);
  WIRE(int32_t, highestArea);
  // A double takes whole and fractional numbers, and whole ones are exact up to 2^53. An int32_t
  // field fails the message beyond 2147483647, so narrowing a field's type can cost the entire
  // leaderboard.
  WIRE(double, potatoKilled);
  WIRE(int32_t, reincarnationLevel);
  WIRE(double, classesLevel);
  WIRE(double, itemRatingMax);
  WIRE(double, wormsQty);
  WIRE(double, larvaQty);
  WIRE(double, silkQty);
  WIRE(double, cowQty);
  WIRE(int32_t, dungeonFloor);
  WIRE(int32_t, ascensionCount);
  WIRE(double, ascensionProgress);  // in percent
  WIRE(double, whackScore);
  WIRE(double, petUnlocked);
  WIRE(int32_t, petLevel);
  WIRE(int32_t, petRank);
  WIRE(double, hourInExpedition);
  WIRE(int32_t, expeditionWave);
  WIRE(int32_t, cardLevel);
  WIRE(double, healthyPotato);
  WIRE(double, fries);
  WIRE(int32_t, totalContagion);
  WIRE(int32_t, totalAssemblyLine);
  WIRE(int32_t, totalPetPromotion);
  WIRE(int32_t, transcendence);
};

struct LeaderboardTo : Received {
  static constexpr auto type = MessageType::SEND_LEADERBOARD;
  WIRE(std::vector<LeaderboardEntryTo>, entries);
  // If this member is missing, all its fields are zero or empty, and the message still counts as
  // read.
  WIRE(LeaderboardEntryTo, playerEntry);
  WIRE(qint64, playerPosition);
};

struct PlayerInfoMessage : Received {
  static constexpr auto type = MessageType::PLAYER_INFO;
  WIRE(LeaderboardEntryTo, playerEntry);
  WIRE(qint64, playerId);
  WIRE(qint64, positionInAscensionLeaderboard);
  WIRE(qint64, positionInGradeLeaderboard);
  WIRE(int32_t, weapon);
  WIRE(int32_t, hat);
  WIRE(int32_t, shield);
  WIRE(int32_t, gloves);
  WIRE(int32_t, chest);
  WIRE(int32_t, shoes);
  WIRE(int32_t, usedCosmetics);
};

struct BossLeaderboardEntryTo : Received {
  WIRE(QString, playerName);
  WIRE(qint64, id);
  WIRE(qint64, damage);
};

struct BossLeaderboardTo : Received {
  static constexpr auto type = MessageType::SEND_BOSS_LEADERBOARD;
  // Null or missing gives nullopt, while [] gives an empty vector. In LeaderboardTo the two can't
  // be told apart.
  WIRE(std::optional<std::vector<BossLeaderboardEntryTo>>, entries);
  WIRE(BossLeaderboardEntryTo, playerEntry);
  // An object with numbers as keys: {"7": "Name"} becomes the pair (7, "Name"), in the order sent.
  // A key that is no number fails the message.
  WIRE(Labels, availableBosses);
  WIRE(qint64, playerPosition);
  WIRE(qint64, playerScore);
};

struct SeasonLeaderboardEntryTo : Received {
  WIRE(QString, playerName);
  WIRE(QString, columnValue);
};

struct SeasonLeaderboardTo : Received {
  static constexpr auto type = MessageType::SEND_SEASON_LEADERBOARD;
  WIRE(std::optional<std::vector<SeasonLeaderboardEntryTo>>, entries);
  WIRE(std::optional<SeasonLeaderboardEntryTo>, playerEntry);
  WIRE(Labels, availableSeasons);
  WIRE(qint64, playerPosition);
};

// The boss event

enum class RewardItem {
  // The server sends the position, so the order is part of the protocol: 0 is GOLDEN_SOULS and 7
  // is ENERGY_POTION, and a name put in between shifts those after it. The number is cast without
  // a range check, so a 9 arrives as a value without a name.
  GOLDEN_SOULS,
  GOLDEN_POTATO,
  SOULS,
  PET_TOKEN,
  POTION,
  REINCARNATION_LEVEL,
  SMALL_ENERGY_POTION,
  ENERGY_POTION
};
enum class BossTrait { ARMORED, RESISTANT };
enum class BossStatus { ACTIVE, DEAD, ESCAPED };

struct RewardEntry : Received {
  WIRE(RewardItem, item);
  WIRE(qint64, quantity);
};

struct BossTierTo : Received {
  WIRE(int32_t, tierNumber);
  WIRE(qint64, damageThreshold);
  WIRE(std::vector<RewardEntry>, rewards);
  WIRE(int32_t, itemCount);
  WIRE(bool, achieved);
};

struct InventoryDto : Received {
  // Sent by name and turned into the address of one of the two constants. It is nullptr when the
  // name is missing or empty, so test it before use; an unknown name fails the message.
  WIRE(const Items*, item);
  WIRE(qint64, amount);
};

struct BossOverviewMessage : Received {
  static constexpr auto type = MessageType::SEND_BOSS_OVERVIEW;
  WIRE(int32_t, eventStatus);  // 0 while the event runs as usual
  WIRE(bool, cheater);
  WIRE(int32_t, bossCount);  // 0 before the season starts
  WIRE(qint64, bossesParticipated);
  WIRE(double, seasonCount);
  WIRE(int32_t, version);  // the lowest that the server accepts
  // A message's record used as a part: it is read from the nested object, its type plays no role,
  // and handlers for SEND_BOSS_LEADERBOARD aren't called.
  WIRE(BossLeaderboardTo, bossLeaderboardTo);
  WIRE(qint64, damage);
  WIRE(qint64, nextHitDamage);
  WIRE(qint64, nextHitExp);
  WIRE(int32_t, currentEnergy);
  WIRE(int32_t, maxEnergy);
  WIRE(qint64, secondsUntilNextEnergy);
  WIRE(int32_t, level);
  WIRE(double, exp);
  WIRE(double, expUntilNextLevel);
  WIRE(qint64, currency);
  WIRE(int32_t, expUpgradeLevel);
  WIRE(qint64, expUpgradePrice);
  WIRE(int32_t, dmgUpgradeLevel);
  WIRE(qint64, dmgUpgradePrice);
  WIRE(int32_t, percentDamageUpgradeLevel);
  WIRE(qint64, percentDamageUpgradePrice);
  WIRE(int32_t, critChanceUpgradeLevel);
  WIRE(qint64, critChanceUpgradePrice);
  WIRE(int32_t, critDamageUpgradeLevel);
  WIRE(qint64, critDamageUpgradePrice);
  WIRE(int32_t, armorPierceUpgradeLevel);
  WIRE(qint64, armorPierceUpgradePrice);
  WIRE(int32_t, resistancePierceUpgradeLevel);
  WIRE(qint64, resistancePierceUpgradePrice);
  WIRE(int32_t, currencyUpgradeLevel);
  WIRE(qint64, currencyUpgradePrice);
  WIRE(int32_t, maxEnergyUpgradeLevel);
  WIRE(qint64, maxEnergyUpgradePrice);
  WIRE(int32_t, maxEnergyGoldenUpgradeLevel);
  WIRE(qint64, maxEnergyGoldenUpgradePrice);
  WIRE(int32_t, goldenDamageUpgradeLevel);
  WIRE(int32_t, goldenExpUpgradeLevel);
  WIRE(int32_t, goldenCurrencyUpgradeLevel);
  WIRE(int32_t, bossEventPoints);
  WIRE(int32_t, specialEventPoints);
  WIRE(int32_t, eventPointCap);
  WIRE(QString, bossName);
  WIRE(qint64, bossLevel);
  WIRE(double, bossMaxHp);              // of one bar
  WIRE(double, bossCurrentHp);          // the damage dealt so far, over all bars
  WIRE(qint64, bossLifetimeInSeconds);  // left of this phase
  // Sent as an array of numbers: [0, 1] means ARMORED and RESISTANT.
  WIRE(std::vector<BossTrait>, bossTraits);
  WIRE(int32_t, bossStatus);  // a BossStatus, or a phase without a name
  WIRE(bool, claimableReward);
  WIRE(int32_t, buffDamagePercent);
  WIRE(int32_t, buffExpPercent);
  WIRE(int32_t, buffCurrencyPercent);
  WIRE(int32_t, buffDamagePercentNext);
  WIRE(int32_t, buffExpPercentNext);
  WIRE(int32_t, buffCurrencyPercentNext);
  WIRE(qint64, goldenSouls);
  WIRE(std::vector<BossTierTo>, rewardTiers);
  WIRE(std::vector<BossTierTo>, communityRewardTiers);
  WIRE(std::vector<InventoryDto>, inventory);
};

struct HitResultMessage : Received {
  static constexpr auto type = MessageType::HIT_RESULT;
  WIRE(qint64, damage);
};

struct BuffBuyerTo : Received {
  WIRE(QString, playerName);
  WIRE(qint64, amount);
  // Kept as text and not parsed as a date, so its form can't fail the message.
  WIRE(QString, time);
};

struct BuffBuyersMessage : Received {
  static constexpr auto type = MessageType::SEND_BUFF_BUYERS;
  WIRE(std::optional<std::vector<BuffBuyerTo>>, entries);
  WIRE(QString, buff);
};

struct BuyBuffResultMessage : Received {
  static constexpr auto type = MessageType::BUY_BUFF_RESULT;
  WIRE(QString, buff);
  WIRE(int32_t, result);  // 0 for success
  WIRE(qint64, soulsUsed);
};

struct BuyGoldenUpgradeResultMessage : Received {
  static constexpr auto type = MessageType::BUY_GOLDEN_SOULS_UPGRADE_RESULT;
  WIRE(int32_t, result);  // 0 for success
};

struct SendSeasonRewardMessage : Received {
  static constexpr auto type = MessageType::SEND_SEASON_REWARD;
  WIRE(int32_t, rank);
  // Narrower than the qint64 of the same name in BossOverviewMessage; more than 2147483647 fails
  // the message.
  WIRE(int32_t, goldenSouls);
  WIRE(QString, season);
  WIRE(int32_t, bossesParticipated);
};
