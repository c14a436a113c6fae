/*
 * Fills a window with rankings and with the figures of one inspected player. One table ties each
 * category to the column name sent to the server, an icon and two formatters, one for a server
 * entry and one for the player's own record. Opening the window or picking a category sets the
 * view and asks through Ranking; the answer is turned into rows when it fits the view still shown.
 * Inspection runs beside this with its own request, and reuses the same table for its facts.
 */
#include "LeaderboardMain.h"

#include "Areas.h"
#include "Farmer.h"
#include "Form.h"
#include "Messages.h"
#include "Text.h"
#include "WsClient.h"

namespace {

// An index into `categories`, counted from 0, so it has to change when rows are put in before that
// one.
constexpr int ascensions = 9;  // the category on which the window opens

using Entry = LeaderboardEntryTo;

template <auto field>
QString Value(const auto& record) {
  return Form::Numb(record.*field);
}
// For records kept as large numbers where the entry's figure is shown as it is: 1000 shows as 3.
// Zero has no logarithm, so anything not above 0 shows as 0.
template <auto field>
QString Logarithm(const PlayerData& PD) {
  return Form::Numb(PD.*field > 0 ? Log10(PD.*field) : 0);
}
// A record of 0 is named as area 1.
template <auto field>
QString Area(const auto& record) {
  return AreaName(std::max(1, record.*field));
}

QString Ascensions(int count, double percent) {
  return Form::Numb(count) + " (" + Form::Numb(percent) + "%)";
}
QString TheirAscensions(const Entry& entry) {
  return Ascensions(entry.ascensionCount, entry.ascensionProgress);
}
QString OwnAscensions(const PlayerData& PD) {
  // From 21 ascensions on, progress counts from the stored earlier level instead of 0: with 100 as
  // that level, 200 required and 150 reached, it is 50%.
  const double from = PD.AscensionCount >= 21 ? PD.AscensionReincLevelMinusOne : 0;
  const double percent = (PD.ReincarnationLevel - from) / (PD.AscensionReincLevelRequired - from) * 100;
  // If both levels are equal the division gives infinity or NaN; the comparison and the cap turn
  // these into 100 and 0.
  return Ascensions(PD.AscensionCountTotal, percent > 0 ? std::min(100.0, percent) : 0);
}
QString OwnClasses(const PlayerData& PD) {
  // The first cast makes the whole sum run in double, so six high levels can't overflow an
  // integer.
  return Form::Numb(double(PD.Class1HighestLevel) + PD.Class2HighestLevel + PD.Class3HighestLevel +
                    PD.Class4HighestLevel + PD.Class5HighestLevel + PD.Class6HighestLevel);
}

// A row's position is the category number that the window passes in and that picks the category's
// title, so a change of order must be matched there. `column` is also the key by which inspection
// finds its rows.
struct CategoryRow {
  const char* column;
  const char* icon;
  QString (*theirs)(const Entry&);
  QString (*own)(const PlayerData&);
};

using P = PlayerData;
// clang-format off
const CategoryRow categories[] = {
    {"reincarnationLevel", "reincarnation",     Value<&Entry::reincarnationLevel>, Value<&P::ReincarnationLevel>},
    {"highestArea",        "map",               Area<&Entry::highestArea>,         Area<&P::AscensionBestArea>},
    {"classesLevel",       "class-level",       Value<&Entry::classesLevel>,       OwnClasses},
    {"dediradiKilled",     "potato",            Value<&Entry::potatoKilled>,       Value<&P::ACUDediradiKilled>},
    {"itemRatingMax",      "item-rating",       Value<&Entry::itemRatingMax>,      Logarithm<&P::ACUBestItemRatingBD>},
    {"wormsQty",           "worm",              Value<&Entry::wormsQty>,           Logarithm<&P::ACUTotalWormBD>},
    {"larvaQty",           "larva",             Value<&Entry::larvaQty>,           Logarithm<&P::ACUTotalLarvaBD>},
    {"silkQty",            "silk",              Value<&Entry::silkQty>,            Value<&P::CurrentWormSilk>},
    {"cowQty",             "cow",               Value<&Entry::cowQty>,             Value<&P::CurrentCowDouble>},
    {"ascensionCount",     "ascension",         TheirAscensions,                   OwnAscensions},
    {"whackScore",         "whack",             Value<&Entry::whackScore>,         Logarithm<&P::BestScoreBD>},
    {"petUnlocked",        "pet-capture",       Value<&Entry::petUnlocked>,        Value<&P::ACUPetCaptured>},
    {"petLevel",           "pet-level",         Value<&Entry::petLevel>,           Value<&P::HighestTotalPetLevel>},
    {"petRank",            "pet-rank",          Value<&Entry::petRank>,            Value<&P::HighestTotalPetRank>},
    {"hourInExpedition",   "expedition-time",   Value<&Entry::hourInExpedition>,   Value<&P::ACUHourSpentInExpedition>},
    {"expeditionWave",     "expedition-damage", Value<&Entry::expeditionWave>,     Value<&P::HighestTotalExpeditionWave>},
    {"cardLevel",          "card",              Value<&Entry::cardLevel>,          Value<&P::CurrentCardLevel>},
    {"healthyPotato",      "healthy-potato",    Value<&Entry::healthyPotato>,      Logarithm<&P::ACUHealthyPotato>},
    {"fries",              "fries",             Value<&Entry::fries>,              Value<&P::FrenchFriesLB>},
    {"totalContagion",     "contagion",         Value<&Entry::totalContagion>,     Value<&P::ACUContagionCleared>},
    {"totalAssemblyLine",  "assembly",          Value<&Entry::totalAssemblyLine>,  Value<&P::ACUTotalAssemblyLine>},
    {"totalPetPromotion",  "promotion",         Value<&Entry::totalPetPromotion>,  Value<&P::TotalPetPromotion>},
    {"transcendence",      "transcendence",     Value<&Entry::transcendence>,      Value<&P::Transcendence>},
};
// clang-format on

constexpr std::string_view inspectedColumns[] = {
    "reincarnationLevel", "classesLevel", "highestArea",   "itemRatingMax",    "whackScore",
    "wormsQty",           "cowQty",       "petLevel",      "petRank",          "hourInExpedition",
    "expeditionWave",     "cardLevel",    "healthyPotato", "totalAssemblyLine"};

// His outfit, or else what he has equipped; wings and aura go with the chest.
QString LookOf(const PlayerInfoMessage& player) {
  // The numbers come in a message, so one outside 0 to farmerLooks is taken as 0, as if nothing
  // were worn.
  const auto known = [](int look) { return look >= 0 && look <= farmerLooks ? look : 0; };
  if (known(player.usedCosmetics)) return QString("look=%1").arg(player.usedCosmetics);
  return QString("look=%1&weapon=%2&hat=%3&shield=%4&gloves=%5&shoes=%6")
      .arg(known(player.chest))
      .arg(known(player.weapon))
      .arg(known(player.hat))
      .arg(known(player.shield))
      .arg(known(player.gloves))
      .arg(known(player.shoes));
}

}  // namespace

void LeaderboardMain::Start() {
  Ranking::Start();
  // A request sent before the connection was lost may get no answer. An `inspected` that is still
  // empty marks it as open, and it is sent again.
  connect(GM.wsClient, &WsClient::Opened, this, [this] {
    if (inspecting && inspected == InspectedFarmer())
      GM.wsClient->Send(MessageType::INSPECT_PLAYER, {inspectedId});
  });
  GM.wsClient->On<LeaderboardTo>([this](const auto& answer) { GetLeaderBoardDataTest(answer); });
  GM.wsClient->On<PlayerInfoMessage>([this](const auto& answer) { inspectSetPlayerStats(answer); });
}

QStringList LeaderboardMain::CategoryIcons() {
  QStringList icons;
  for (const CategoryRow& category : categories) icons << QString("icon/") + category.icon;
  return icons;
}

// Asking

void LeaderboardMain::OpenLeaderboard() {
  // This doesn't check `locked`: if a request is still running, Ask() sends nothing, and the
  // answer to the old question makes Answered() ask for this view.
  inspecting = false;
  currentLB = ascensions;
  currentPage = 0;
  callGetLeaderboard();
}

void LeaderboardMain::clickCategoryButton(int category) {
  // With `locked` tested here, OpenPage(0) can't refuse, so the category doesn't change without
  // its page being asked for.
  if (locked || category == currentLB || category < 0 || category >= std::ssize(categories)) return;
  currentLB = category;
  OpenPage(0);
}

Ranking::Question LeaderboardMain::Wanted() const {
  // League farms and main farms are ranked by different requests. The page counts from 0.
  return {InLeague(PD) ? MessageType::GET_NGPLUS_LEADERBOARD : MessageType::GET_LEADERBOARD,
          {categories[currentLB].column, currentPage}};
}

void LeaderboardMain::clickInspect(int row) {
  // The limit is the size of `players`, not of `ids`: a new question empties `players` at once,
  // while `ids` keeps the former page until the answer comes. Clicks in between are thus refused.
  if (row < 1 || row > players.size()) return;
  inspecting = true;
  // Emptied before sending, so that the former player's figures don't show and the reconnect
  // handler knows that an answer is due.
  inspected = {};
  inspectedId = ids[row - 1];
  GM.wsClient->Send(MessageType::INSPECT_PLAYER, {inspectedId});
}

// Answers

void LeaderboardMain::GetLeaderBoardDataTest(const LeaderboardTo& answer) {
  // An answer to a view that has been left is dropped here, and Answered() asks anew if need be.
  if (!Answered()) return;
  const CategoryRow& category = categories[currentLB];
  players.clear();
  ids.clear();
  for (const Entry& entry : answer.entries) {
    ids << entry.id;
    // The id has already been added, so the count starts at 1: the first entry of page 2 gets 100
    // * 2 + 1 = 201.
    players << RankedPlayer{QString::number(ranksPerPage * currentPage + ids.size()),
                            CutName(entry.username, 16), category.theirs(entry)};
    // A longer answer is cut at a page's length, or its ranks would run into those of the next
    // page.
    if (ids.size() == ranksPerPage) break;
  }
  // The rank is the server's, but the value comes from the running game and may be ahead of it.
  own = RankedPlayer{RankText(answer.playerPosition), GM.device.player.getUsername(), category.own(PD)};
}

void LeaderboardMain::inspectSetPlayerStats(const PlayerInfoMessage& answer) {
  const Entry& entry = answer.playerEntry;
  QList<FactRow> facts;
  const auto add = [&](const char* icon, const QByteArray& name, const QString& value) {
    facts << FactRow{QString("icon/") + icon, Text(name), value};
  };
  const auto title = [](int category) { return Indexed("LeaderboardMain.CategoryName", category); };
  add("ascension", title(ascensions),
      QString("#%1 - ").arg(answer.positionInAscensionLeaderboard) + TheirAscensions(entry));
  add("event", "LeaderboardMain.MultiplayerRank", Text("LeaderboardMain.ComingSoon"));
  for (const std::string_view column : inspectedColumns) {
    // The result is used without a check for the end, so every name in `inspectedColumns` must
    // have its row in `categories`. The search compares text, not pointers.
    const CategoryRow* category = std::ranges::find(categories, column, &CategoryRow::column);
    // The distance from the table's start is the category number: "highestArea" gives 1.
    add(category->icon, title(int(category - categories)), category->theirs(entry));
  }

  inspected = {CutName(entry.username, 16, "") + "\n#" + QString::number(entry.id), LookOf(answer), facts};
}
