/*
 * Asks for the rankings of bosses and seasons and turns the answers into rows to show. Show and
 * Choose change the view or the choice, go back to the first page and ask again; Wanted builds the
 * question from that state. The handlers set up in Start drop an answer of another type than the
 * last question, renew the list on offer and pass the rows to Populate.
 */
#include "BossLeaderboardMain.h"

#include "Form.h"
#include "Messages.h"
#include "Text.h"
#include "WsClient.h"

namespace {

// Walks from the back, since the newest comes last in the answer. Beyond 1000 options it is the
// oldest that are dropped.
Labels NewestFirst(const Labels& offered) {
  constexpr size_t mostOptions = 1000;
  Labels options;
  for (auto label = offered.rbegin(); label != offered.rend() && options.size() < mostOptions; ++label)
    options.emplace_back(label->first, label->second.left(100));
  return options;
}

}  // namespace

void BossLeaderboardMain::Start() {
  Ranking::Start();
  GM.wsClient->On<BossLeaderboardTo>([this](const auto& answer) {
    if (!answer.entries || asked.type != MessageType::GET_BOSS_LEADERBOARD) return;
    QList<Row> rows;
    for (const auto& entry : *answer.entries) rows << Row{entry.playerName, QString::number(entry.damage)};
    bosses.offered = NewestFirst(answer.availableBosses);
    Populate(rows, answer.playerPosition, QString::number(answer.playerScore));
  });
  GM.wsClient->On<SeasonLeaderboardTo>([this](const auto& answer) {
    if (!answer.entries || asked.type != MessageType::GET_SEASON_LEADERBOARD) return;
    QList<Row> rows;
    for (const auto& entry : *answer.entries) rows << Row{entry.playerName, entry.columnValue};
    seasons.offered = NewestFirst(answer.availableSeasons);
    Populate(rows, answer.playerPosition, answer.playerEntry ? answer.playerEntry->columnValue : "0");
  });
}

void BossLeaderboardMain::Show(View view) {
  if (view < Boss || view > SeasonExp) return;
  currentLB = view;
  currentPage = 0;
  callGetLeaderboard();
}

void BossLeaderboardMain::Choose(int option) {
  // A negative option becomes a huge size_t, so this one comparison refuses both ends.
  if (size_t(option) >= Current().offered.size()) return;
  // The newest isn't a certain one: tomorrow it is the next.
  (currentLB == Boss ? bosses : seasons).id = option == 0 ? -1 : Current().offered[option].first;
  currentPage = 0;
  callGetLeaderboard();
}

Ranking::Question BossLeaderboardMain::Wanted() const {
  // A remembered id counts only while it is on offer. Before the first answer nothing is, so -1
  // goes out.
  const qint64 id =
      std::ranges::count(Current().offered, Current().id, &Labels::value_type::first) ? Current().id : -1;
  if (currentLB == Boss) return {MessageType::GET_BOSS_LEADERBOARD, {id, currentPage}};
  return {MessageType::GET_SEASON_LEADERBOARD,
          {id, currentPage, currentLB == SeasonDamage ? "damage" : "exp"}};
}

void BossLeaderboardMain::Populate(const QList<Row>& rows, qint64 position, const QString& ownScore) {
  if (!Answered()) return;
  const auto line = [this](const QString& rank, const QString& name, const QString& score) {
    // Text that is no number gives 0, and so do infinity and NaN. Experience skips this and is
    // shown as it came, up to 100 characters.
    const double number = score.toDouble();
    return RankedPlayer{
        rank, CutName(name, 15),
        currentLB == SeasonExp ? score.left(100) : Form::Numb(qIsFinite(number) ? number : 0)};
  };
  players.clear();
  for (int row = 0, rank = 0; row < std::min<qsizetype>(rows.size(), ranksPerPage); ++row) {
    // Scores 90, 70, 70, 50 on page 0 get the ranks 1, 2, 2, 4: an equal score keeps the rank, the
    // next one takes its own place. Row 0 has no row before it to compare with.
    if (row == 0 || rows[row].score != rows[row - 1].score) rank = currentPage * ranksPerPage + 1 + row;
    players << line(QString::number(rank), rows[row].name, rows[row].score);
  }
  own = line(RankText(position), GM.device.player.getUsername(), ownScore);
}

QStringList BossLeaderboardMain::Options() const {
  QStringList options;
  for (const auto& [id, name] : Current().offered)
    options << (currentLB == Boss ? name : Text("EventDisplay.SeasonNumber", name));
  return options;
}
// The id -1 isn't found in the list and gives 0, the newest, which is also the option for which
// Choose stores -1.
int BossLeaderboardMain::Chosen() const {
  const auto& [offered, id] = Current();
  const auto chosen = std::ranges::find(offered, id, &Labels::value_type::first);
  return chosen == offered.end() ? 0 : int(chosen - offered.begin());
}
