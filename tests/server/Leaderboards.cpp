/*
 * Answers the two leaderboards and the look at one player. Readable saves from `Accounts` are
 * listed, given an id and ranked; as long as there are none, a formula makes up rivals page by
 * page. A look at a player reads the id in the same two ways: first as a place among the saved
 * players, otherwise as a rival's id.
 */
#include "Accounts.h"
#include "SaveManager.h"
#include "StandInServer.h"

namespace {

using enum MessageType;

constexpr int rivals = 950;  // so that the last page is a short one
// The rival of rank 1 has the id 7001, far above the places of saved players, which start at 0.
constexpr qint64 firstId = 7000;

// A rival has the same rank in every category.
Json Rival(int rank, double scale) {
  static const char* const names[] = {"Spudnik",
                                      "Mashmallow",
                                      "Lady Dauphine",
                                      "Tater Tom",
                                      "Röstina",
                                      "Old Russet",
                                      "Hash Brown of the Nine Valleys",
                                      "Gnocchi",
                                      "Kartoffel"};
  // At a scale of 1, rank 1 has the full share and rank 21 half of it, 20 / 40; `of` then cuts off
  // the fraction, so a best of 81 gives 40.
  const double share = scale * 20 / (19 + rank);
  const auto of = [&](int best) { return int(best * share); };
  return Json::Object{
      {"id", firstId + rank},
      {"username", QString("%1 %2").arg(names[(rank - 1) % std::size(names)]).arg(rank * 37 % 100)},
      {"highestArea", of(81)},
      {"potatoKilled", 4e11 * share},
      {"reincarnationLevel", of(900'000)},
      {"classesLevel", of(60'000)},
      {"itemRatingMax", of(310)},
      {"wormsQty", of(95)},
      {"larvaQty", of(60)},
      {"silkQty", of(4000)},
      {"cowQty", of(52'000)},
      {"ascensionCount", of(140)},
      {"ascensionProgress", rank * 53 % 100},
      {"whackScore", of(44)},
      {"petUnlocked", of(143)},
      {"petLevel", of(40'000)},
      {"petRank", of(21'000)},
      {"hourInExpedition", of(90'000)},
      {"expeditionWave", of(30'000)},
      {"cardLevel", of(70'000)},
      {"healthyPotato", of(800)},
      {"fries", of(120)},
      {"totalContagion", of(18'000)},
      {"totalAssemblyLine", of(2100)},
      {"totalPetPromotion", of(1400)},
      {"transcendence", of(6)}};
}

// Those who have saved online, in four of the categories; the others show 0. An id is a place in this list.
Json::Array Players(const Accounts& accounts, bool league, const Accounts::Farm* asker = nullptr) {
  Json::Array players;
  // A save that can't be read is left out and uses up no id, so an id is also the index that
  // `INSPECT_PLAYER` needs. The hash has no fixed order, so ids may change when a farm is added.
  for (const Accounts::Farm& farm : accounts.farms)
    if (const auto record = SaveManager::getPlayerDataFromCompressedSave(
            FromJson<QByteArray>(league ? farm.saveSlot2 : farm.save)))
      players.push_back(Json::Object{{"id", players.size()},
                                     {"asks", &farm == asker},
                                     {"username", farm.username},
                                     {"ascensionCount", record->AscensionCountTotal},
                                     {"reincarnationLevel", ToInt(record->ReincarnationLevel)},
                                     {"highestArea", record->AscensionBestArea},
                                     {"transcendence", record->Transcendence}});
  return players;
}

Json Ranked(Json::Array players, const QByteArray& column) {
  // Highest first; players with equal scores keep the order of the list.
  std::ranges::stable_sort(players, std::greater(),
                           [&](const Json& player) { return FromJson<double>(player[column.constData()]); });
  const auto asker =
      std::ranges::find_if(players, [](const Json& player) { return FromJson<bool>(player["asks"]); });
  // If the asker isn't in the list, `find_if` returns its end and the position is one past the
  // last: 4 with three players.
  return Json::Object{{"entries", players}, {"playerPosition", asker - players.begin() + 1}};
}

const StandInService leaderboards([](StandInServer& server) {
  for (const MessageType request : {GET_LEADERBOARD, GET_NGPLUS_LEADERBOARD})
    server.Answer(request, [&server, league = request == GET_NGPLUS_LEADERBOARD](const Json& data) {
      Accounts& accounts = server.Kept<Accounts>();
      // `Of` may insert a farm, which would upset a loop over the hash, so it is called here,
      // before `Players` begins. The farm's address then marks the asker.
      const Json::Array players = Players(accounts, league, &accounts.Of(FromJson<QString>(data["userId"])));
      if (!players.empty())
        return server.Send(SEND_LEADERBOARD, Ranked(players, FromJson<QString>(data["columnName"]).toUtf8()));

      // Until somebody has saved, made-up rivals fill the board.
      const int above = 100 * FromJson<int32_t>(data["page"]);
      Json::Array entries;
      // Page 2 holds ranks 201 to 300, page 9 stops at 950, and later pages are empty.
      for (int rank = above + 1; rank <= std::min(rivals, above + 100); ++rank)
        entries.push_back(Rival(rank, league ? 0.05 : 1));
      server.Send(SEND_LEADERBOARD, Json::Object{{"entries", entries}, {"playerPosition", 1204}});
    });

  server.Answer(INSPECT_PLAYER, [&server](const Json& data) {
    const auto id = FromJson<qint64>(data["id"]);
    // As a size_t a negative id becomes huge and fails the test, so it never serves as an index.
    if (const Json::Array players = Players(server.Kept<Accounts>(), false); size_t(id) < players.size())
      return server.Send(PLAYER_INFO, Json::Object{{"playerEntry", players[id]}});

    // 7005 gives rank 5; an id outside the rivals gets the nearest of them, 1 or 950.
    const int rank = std::clamp<qint64>(id - firstId, 1, rivals);
    // Lies between 12 and 131, so that even `look - 5` stays above 0; rank 2 has 118.
    const int look = 131 - (rank - 1) * 13 % 120;
    server.Send(PLAYER_INFO, Json::Object{{"playerEntry", Rival(rank, 1)},
                                          {"positionInAscensionLeaderboard", rank},
                                          {"usedCosmetics", rank % 2 ? look : 0},
                                          {"chest", look},
                                          {"weapon", look - 1},
                                          {"hat", look - 2},
                                          {"shield", look - 3},
                                          {"gloves", look - 4},
                                          {"shoes", look - 5}});
  });
});

}  // namespace
