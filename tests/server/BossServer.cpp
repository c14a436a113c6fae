/*
 * Plays the boss event for a server out of one map of named numbers: purses, prices, levels and
 * the boss's health. `service` registers the handlers; those made through `on` change the map and
 * then send a whole overview built from it, while rankings and buyers' lists are answered alone.
 * Names of prices and levels are put together from a stem, which must be spelt alike in the
 * constructor and the handlers. On the non-const map `[]` inserts a missing name as 0, and the
 * next overview then shows it.
 */
#include "BossServer.h"

#include "StandInServer.h"

namespace {

using enum MessageType;
using Object = Json::Object;

const QStringList bossNames = {"The Blight",   "King Mash",     "Fry Hydra",     "Sir Jacket",
                               "Hasselwyrm",   "Sprout Kraken", "Crisp Phoenix", "The Beetle Queen",
                               "Old Pressure", "The Tot Golem", "Deep Freeze"};
const QStringList names = {"Maple", "Old Barnaby", "Quill", "Hedda of the Long Furrow",
                           "Pip",   "Zoë",         "Tamsin"};

// Each stem leads to two numbers, such as `dmgUpgradePrice` and `dmgUpgradeLevel`. The constructor
// and the handlers both loop over this table, so a new row gets its first price and its answer
// from here.
const std::pair<MessageType, QString> upgrades[] = {
    {BUY_DMG_UPGRADE, "dmg"},
    {BUY_PERCENT_DAMAGE_UPGRADE, "percentDamage"},
    {BUY_CRIT_CHANCE_UPGRADE, "critChance"},
    {BUY_CRIT_DAMAGE_UPGRADE, "critDamage"},
    {BUY_ARMOR_PIERCE_UPGRADE, "armorPierce"},
    {BUY_RESISTANCE_PIERCE_UPGRADE, "resistancePierce"},
    {BUY_CURRENCY_UPGRADE, "currency"},
    {BUY_EXP_UPGRADE, "exp"},
    {BUY_MAX_CHARGES_UPGRADE, "maxEnergy"},
};

// One page of a ranking in which every score is a little below the one before.
Json::Array Ranks(qint64 page, qint64 best, bool season) {
  Json::Array entries;
  for (qint64 place = 100 * page; place < 100 * (page + 1); ++place) {
    const QString name = names[place % names.size()] + (place < names.size() ? "" : QString::number(place));
    // Place 0 gets the best score and place 8 half of it: 48'000 * 8 / 16 = 24'000. The division
    // drops fractions, so neighbours far down can tie.
    const qint64 score = best * 8 / (place + 8);
    entries.push_back(season ? Object{{"playerName", name}, {"columnValue", QString::number(score)}}
                             : Object{{"playerName", name}, {"id", place}, {"damage", score}});
  }
  return entries;
}

Json::Array Tiers(qint64 step, qint64 damage) {
  Json::Array tiers;
  for (int tier = 1; tier <= 11; ++tier) {
    const Json::Array rewards = {Object{{"item", 1}, {"quantity", 10 * tier}},
                                 Object{{"item", 2 + tier % 6}, {"quantity", 1 + tier / 4}},
                                 Object{{"item", 0}, {"quantity", 5 * tier}}};
    // Thresholds grow with the square of the tier. With a step of 400 and 1800 damage, tier 2
    // (1600) is achieved and tier 3 (3600) is not.
    const qint64 threshold = step * tier * tier;
    tiers.push_back(
        Object{{"damageThreshold", threshold}, {"rewards", rewards}, {"achieved", damage >= threshold}});
  }
  return tiers;
}

// Takes the whole price or nothing. The purse is a reference into the numbers, so a success is
// stored at once; a purse that just equals the price is enough.
bool Pay(qint64& purse, qint64 price) {
  if (purse < price) return false;
  purse -= price;
  return true;
}

void Hit(StandInServer& server, qint64 charges) {
  auto& n = server.Kept<BossServer>().numbers;
  // No more is spent than there is, which is how 1'000'000 charges come to mean all of them.
  charges = std::min(charges, n["currentEnergy"]);
  // nextHitDamage is what ten charges do: 460 with 50 charges makes 2300.
  const qint64 damage = n["nextHitDamage"] * charges / 10;
  n["currentEnergy"] -= charges;
  n["damage"] += damage;
  n["bossCurrentHp"] += damage;
  // One hit can bring several levels: 35 exp and 12 * 180 / 10 = 216 make 251, which pays 120
  // twice and leaves 11. expUntilNextLevel must stay above 0, since a price of 0 can be paid for
  // ever.
  n["exp"] += n["nextHitExp"] * charges / 10;
  while (Pay(n["exp"], n["expUntilNextLevel"])) n["level"] += 1;
  server.Send(HIT_RESULT, Object{{"damage", damage}});
}

void OfferRankings(StandInServer& server) {
  server.Answer(GET_BOSS_LEADERBOARD, [&server](const Json& data) {
    const auto& n = server.Kept<BossServer>().numbers;
    Object bosses;
    // The keys count from 1 while the names wrap around: boss 1 is King Mash, and boss 11 The
    // Blight.
    for (int boss = 1; boss <= n["bossCount"]; ++boss)
      bosses.emplace_back(QString::number(boss), bossNames[boss % bossNames.size()]);
    server.Send(SEND_BOSS_LEADERBOARD,
                Object{{"entries", Ranks(FromJson<qint64>(data["page"]), 48'000, false)},
                       {"availableBosses", bosses},
                       {"playerPosition", 212},
                       {"playerScore", n["damage"]}});
  });
  server.Answer(GET_SEASON_LEADERBOARD, [&server](const Json& data) {
    const qint64 best = FromJson<QString>(data["column"]) == "exp" ? 9000 : 2'400'000;
    server.Send(SEND_SEASON_LEADERBOARD,
                Object{{"entries", Ranks(FromJson<qint64>(data["page"]), best, true)},
                       {"playerEntry", Object{{"columnValue", QString::number(best / 40)}}},
                       {"availableSeasons", Object{{"3", "3"}, {"4", "4"}}},
                       {"playerPosition", 313}});
  });
  server.Answer(GET_BUFF_BUYERS, [&server](const Json& data) {
    const auto& buyers = server.Kept<BossServer>().buyers;
    server.Send(SEND_BUFF_BUYERS, Object{{"entries", buyers.value(FromJson<QString>(data["buff"]))}});
  });
}

const StandInService service([](StandInServer& server) {
  OfferRankings(server);
  // The kept state lives as long as the server, so the handlers may hold references to it after
  // this function has returned. What belongs to a loop they must copy.
  BossServer& event = server.Kept<BossServer>();
  auto& n = event.numbers;
  // Every action is followed by an overview.
  const auto on = [&](MessageType type, std::function<void(const Json&)> act) {
    // `act` sends its own result first and the overview follows, even when `act` returned early
    // because something couldn't be paid.
    server.Answer(type, [&server, &event, act](const Json& data) {
      act(data);
      server.Send(SEND_BOSS_OVERVIEW, event.Overview());
    });
  };

  on(REQUEST_BOSS_OVERVIEW, [](const Json&) {});
  on(CLAIM_BOSS_REWARD, [&](const Json&) {
    // Clears the flag as it reads it, so a second claim earns nothing.
    if (!std::exchange(event.claimable, false)) return;
    n["currency"] += 150;
    n["bossEventPoints"] += 1;
  });
  for (const auto& hit : {std::pair{HIT_BOSS, 10},
                          {HIT_BOSS_MEDIUM_CHARGES, 50},
                          {HIT_BOSS_HIGH_CHARGES, 100},
                          {HIT_BOSS_ALL_CHARGES, 1'000'000}})
    on(hit.first, [&server, hit](const Json&) { Hit(server, hit.second); });

  for (const auto& upgrade : upgrades)
    on(upgrade.first, [&n, name = upgrade.second](const Json&) {
      if (!Pay(n["currency"], n[name + "UpgradePrice"])) return;
      n[name + "UpgradeLevel"] += 1;
      n[name + "UpgradePrice"] += 15;
      // Only maxEnergy raises its own number; every other stem adds to the damage of the next hit.
      n[name == "maxEnergy" ? "maxEnergy" : "nextHitDamage"] += 10;
    });

  for (const auto& golden : {std::pair{BUY_MAX_CHARGES_GOLDEN_UPGRADE, "maxEnergyGolden"},
                             {BUY_GOLDEN_SOULS_DAMAGE_UPGRADE, "goldenDamage"},
                             {BUY_GOLDEN_SOULS_EXP_UPGRADE, "goldenExp"},
                             {BUY_GOLDEN_SOULS_CURRENCY_UPGRADE, "goldenCurrency"}})
    on(golden.first, [&, name = QString(golden.second)](const Json&) {
      // Only maxEnergyGolden starts with a price in the numbers, 100 at first and doubled with
      // each purchase; the others fall back on 1000 each time.
      const qint64 price = n.value(name + "UpgradePrice", 1000);
      const bool paid = Pay(n["goldenSouls"], price);
      if (paid) n[name + "UpgradeLevel"] += 1;
      // Without `contains`, `[]` would add a price of 0 and make the next purchase free.
      if (paid && n.contains(name + "UpgradePrice")) n[name + "UpgradePrice"] *= 2;
      server.Send(BUY_GOLDEN_SOULS_UPGRADE_RESULT, Object{{"result", int(!paid)}});
    });

  struct Buff {
    MessageType type;
    QString key, name;
  };
  for (const Buff& buff : {Buff{BUY_DMG_BUFF, "dmg", "Damage"}, Buff{BUY_EXP_BUFF, "exp", "Exp"},
                           Buff{BUY_CURRENCY_BUFF, "currency", "Currency"}})
    on(buff.type, [&, buff](const Json& data) {
      const auto souls = FromJson<qint64>(data["souls"]);
      const bool paid = Pay(n["goldenSouls"], souls);
      if (paid) {
        // Only full hundreds count: 250 souls add 2.
        n["buff" + buff.name + "PercentNext"] += souls / 100;
        event.buyers[buff.key].push_back(
            Object{{"playerName", FromJson<bool>(data["anonymous"]) ? "Anonymous" : "Tilly"},
                   {"amount", souls},
                   {"time", "just now"}});
      }
      server.Send(BUY_BUFF_RESULT,
                  Object{{"buff", buff.name + " Buff"}, {"result", int(!paid)}, {"soulsUsed", souls}});
    });

  on(ADD_ITEM, [&](const Json& data) {
    const Items* item = FromJson<const Items*>(data["item"]);
    if (Pay(n["goldenSouls"], item->Price)) n[item->Name] += 1;
  });
  on(USE_ITEM, [&](const Json& data) {
    const Items* item = FromJson<const Items*>(data["item"]);
    // A potion is paid for out of its own count, so with none left no energy is added. The big one
    // gives a quarter of maxEnergy, 50 of 200.
    if (Pay(n[item->Name], 1))
      n["currentEnergy"] += item == &SmallEnergyPotion ? 10 : n.value("maxEnergy") / 4;
  });
});

}  // namespace

BossServer::BossServer()
    : numbers{{"bossCount", 4},
              {"bossLevel", 6},
              {"seasonCount", 5},
              {"bossesParticipated", 3},
              {"bossMaxHp", 600'000},
              {"bossCurrentHp", 1'430'000},
              {"damage", 1800},
              {"bossLifetimeInSeconds", 41'000},
              {"nextHitDamage", 460},
              {"nextHitExp", 12},
              {"currentEnergy", 180},
              {"maxEnergy", 200},
              {"level", 7},
              {"exp", 35},
              {"expUntilNextLevel", 120},
              {"currency", 1250},
              {"goldenSouls", 4200},
              {"maxEnergyGoldenUpgradePrice", 100},
              {"eventPointCap", 24},
              {"buffDamagePercent", 35},
              {"buffExpPercentNext", 12},
              {SmallEnergyPotion.Name, 2}} {
  for (const auto& [type, name] : upgrades) numbers[name + "UpgradePrice"] = 40;
  buyers["exp"] = {Object{{"playerName", names[1]}, {"amount", 1200}, {"time", "2 hours ago"}}};
}

Json BossServer::Overview() const {
  Json::Array inventory;
  for (const Items& item : {SmallEnergyPotion, BigEnergyPotion})
    inventory.push_back(Object{{"item", item.Name}, {"amount", numbers[item.Name]}});
  // `qAbs` keeps the index in range for a negative bossCount, whose remainder is negative too: -3
  // becomes 3.
  Object overview = {{"cheater", cheater},
                     {"claimableReward", claimable},
                     {"bossName", bossNames[qAbs(numbers["bossCount"] % bossNames.size())]},
                     {"bossLeaderboardTo", Object{{"entries", Ranks(0, 48'000, false)}}},
                     {"rewardTiers", Tiers(400, numbers["damage"])},
                     {"communityRewardTiers", Tiers(100'000, numbers["bossCurrentHp"])},
                     {"inventory", inventory}};
  // Every number goes out under its own name, so one that a test adds reaches the game with no
  // change here.
  for (auto number = numbers.begin(); number != numbers.end(); ++number)
    overview.emplace_back(number.key(), *number);
  return overview;
}
