/*
 * Builds and sends the requests to the server. A table gives for each message type its members in
 * writing order and what the request needs. Send finds the row, checks the connection and the
 * need, fills the members from KnownMember or from the caller's values, and writes an envelope of
 * type and data.
 */
#include <algorithm>

#include "Setting.h"
#include "WebSocket.h"
#include "WsClient.h"
#include "YearOne.h"

namespace {

using enum MessageType;

enum Needs { Nothing, PlayerId, Tls };

struct Request {
  // Types in one row share members and need. Send takes the first row that holds the type, so a
  // second row for it would have no effect.
  std::vector<MessageType> types;
  const char* members;  // in the order in which they are written
  Needs needs = Nothing;
};

const Request requests[] = {
    {{REGISTER_SESSION, DELETE_ACCOUNT}, "userId platform"},
    {{LOG}, "userId username platform date log"},
    {{SAVE, SAVE_SLOT2}, "userId username platform date reincarnationLevel patchLevel savestring", PlayerId},
    {{GET_SAVE}, "userId platform", PlayerId},
    {{LINK_TO_NEW_ACCOUNT, LINK_TO_EXISTING_ACCOUNT},
     "userId platform globalAccountName globalAccountPassword",
     Tls},

    {{GET_LEADERBOARD, GET_NGPLUS_LEADERBOARD}, "userId platform columnName page"},
    {{INSPECT_PLAYER}, "id"},
    {{GET_BOSS_LEADERBOARD}, "bossId page playerId platform"},
    {{GET_SEASON_LEADERBOARD}, "seasonId page column playerId platform"},

    {{REQUEST_BOSS_OVERVIEW, CLAIM_BOSS_REWARD}, "userId platform"},
    {{HIT_BOSS, HIT_BOSS_MEDIUM_CHARGES, HIT_BOSS_HIGH_CHARGES, HIT_BOSS_ALL_CHARGES}, "userId platform"},
    {{BUY_DMG_UPGRADE, BUY_EXP_UPGRADE, BUY_CURRENCY_UPGRADE, BUY_CONSECUTIVE_HITS_UPGRADE,
      BUY_MAX_CHARGES_UPGRADE, BUY_PERCENT_DAMAGE_UPGRADE, BUY_CRIT_UPGRADE, BUY_CRIT_CHANCE_UPGRADE,
      BUY_CRIT_DAMAGE_UPGRADE, BUY_ARMOR_PIERCE_UPGRADE, BUY_RESISTANCE_PIERCE_UPGRADE},
     "userId platform"},
    {{BUY_MAX_CHARGES_GOLDEN_UPGRADE, BUY_GOLDEN_SOULS_DAMAGE_UPGRADE, BUY_GOLDEN_SOULS_EXP_UPGRADE,
      BUY_GOLDEN_SOULS_CURRENCY_UPGRADE},
     "userId platform"},
    {{BUY_DMG_BUFF, BUY_EXP_BUFF, BUY_CURRENCY_BUFF}, "userId platform souls anonymous"},
    {{GET_BUFF_BUYERS}, "bossId buff"},
    {{ADD_ITEM, USE_ITEM}, "userId platform item amount"},
};

QString SortableDate(double secondsSinceYearOne) {
  // Fractions of a second are cut off. Zero-padded fields from year to second make the text sort
  // by time.
  return YearOne().addSecs(static_cast<qint64>(secondsSinceYearOne)).toString("yyyy-MM-ddTHH:mm:ss");
}

}  // namespace

// nullopt means that the caller has to supply the member. A name added here no longer uses up one
// of the caller's values, so the calls that pass it must change too.
std::optional<Json> WsClient::KnownMember(const QString& name) const {
  if (name == "userId" || name == "playerId") return Json(GM.device.player.getPlayerId());
  if (name == "username") return GM.device.player.getUsername();
  if (name == "platform")
    return "android";  // whatever the device: it is half of a player's key on the server
  if (name == "date") return SortableDate(GM.device.UtcNow());
  if (name == "patchLevel") return Setting("version").remove('V');
  return std::nullopt;
}

bool WsClient::Send(MessageType type, const Json::Array& values) {
  const Request* request =
      std::ranges::find_if(requests, [=](const Request& row) { return std::ranges::count(row.types, type); });
  // An unlisted type or too few values is a mistake in the program, so qFatal ends it instead of
  // returning false.
  if (request == std::end(requests)) qFatal("%d is no request", int(type));
  // The connection is checked first, since webSocket may be null without one.
  if (isConnectionLost() || (request->needs == PlayerId && !GM.device.player.getPlayerId()) ||
      (request->needs == Tls && !webSocket->IsSecure()))
    return false;

  Json::Object data;
  auto value = values.begin();
  for (const QString& name : QString(request->members).split(' ')) {
    const std::optional<Json> known = KnownMember(name);
    if (!known && value == values.end()) qFatal("Request %d lacks a value", int(type));
    // For BUY_DMG_BUFF with {5, true} userId and platform are known, so souls takes 5 and
    // anonymous takes true.
    data.emplace_back(name, known ? *known : *value++);
  }
  webSocket->Send(Json(Json::Object{{"type", int(type)}, {"data", std::move(data)}}).Written());
  return true;
}
