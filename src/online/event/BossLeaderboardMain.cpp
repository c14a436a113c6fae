#include "BossLeaderboardMain.h"

#include "Form.h"
#include "Messages.h"
#include "OpenCloseFeature.h"
#include "Text.h"
#include "WsClient.h"

namespace {

Labels NewestFirst(const Labels& offered) {
  constexpr size_t mostOptions = 1000;
  Labels options;
  for (auto label = offered.rbegin(); label != offered.rend() && options.size() < mostOptions; ++label)
    options.emplace_back(label->first, label->second.left(100));
  return options;
}

}  // namespace

void BossLeaderboardMain::Start() {
  connect(GM.wsClient, &WsClient::Opened, this, &BossLeaderboardMain::LineIsBack);
  GM.wsClient->On<BossLeaderboardTo>([this](const auto& answer) {
    if (!answer.entries) return;
    QList<Row> rows;
    for (const auto& entry : *answer.entries) rows << Row{entry.playerName, QString::number(entry.damage)};
    bosses.offered = NewestFirst(answer.availableBosses);
    Populate(rows, answer.playerPosition, QString::number(answer.playerScore));
  });
  GM.wsClient->On<SeasonLeaderboardTo>([this](const auto& answer) {
    if (!answer.entries) return;
    QList<Row> rows;
    for (const auto& entry : *answer.entries) rows << Row{entry.playerName, entry.columnValue};
    seasons.offered = NewestFirst(answer.availableSeasons);
    Populate(rows, answer.playerPosition, answer.playerEntry ? answer.playerEntry->columnValue : "0");
  });
}

void BossLeaderboardMain::LineIsBack() {
  if (waiting && GM.OCF->IsOpen("MPEvent")) Request();
}

void BossLeaderboardMain::Show(View view) {
  if (view < Boss || view > SeasonExp) return;
  currentLB = view;
  currentPage = 0;
  displayReset();
  if (!locked) callGetLeaderboard();
}

void BossLeaderboardMain::OpenPage(int page) {
  if (locked || page < 0 || page >= rankingPages) return;
  currentPage = page;
  displayReset();
  callGetLeaderboard();
}

void BossLeaderboardMain::Choose(int option) {
  if (size_t(option) >= Current().offered.size()) return;
  (currentLB == Boss ? bosses : seasons).index = option;
  currentPage = 0;
  Request();
}

void BossLeaderboardMain::callGetLeaderboard() {
  Request();
  locked = true;
  Invoke(&BossLeaderboardMain::canRetrieveReset, 5);
}

void BossLeaderboardMain::Request() {
  const auto& [offered, index] = Current();
  const qint64 id = size_t(index) < offered.size() ? offered[index].first : -1;
  if (currentLB == Boss)
    GM.wsClient->Send(MessageType::GET_BOSS_LEADERBOARD, {id, currentPage});
  else
    GM.wsClient->Send(MessageType::GET_SEASON_LEADERBOARD,
                      {id, currentPage, currentLB == SeasonDamage ? "damage" : "exp"});
}

void BossLeaderboardMain::displayReset() {
  waiting = true;
  players.clear();
}

void BossLeaderboardMain::canRetrieveReset() {
  CancelInvoke(&BossLeaderboardMain::canRetrieveReset);
  locked = false;
}

void BossLeaderboardMain::Populate(const QList<Row>& rows, qint64 position, const QString& ownScore) {
  const auto line = [this](const QString& rank, const QString& name, const QString& score) {
    const double number = score.toDouble();
    return RankedPlayer{
        rank, CutName(name, 15),
        currentLB == SeasonExp ? score.left(100) : Form::Numb(qIsFinite(number) ? number : 0)};
  };
  players.clear();
  for (int row = 0, rank = 0; row < std::min<qsizetype>(rows.size(), ranksPerPage); ++row) {
    if (row == 0 || rows[row].score != rows[row - 1].score) rank = currentPage * ranksPerPage + 1 + row;
    players << line(QString::number(rank), rows[row].name, rows[row].score);
  }
  own = line(RankText(position), GM.device.player.getUsername(), ownScore);
  waiting = false;
  canRetrieveReset();
}

QStringList BossLeaderboardMain::Options() const {
  QStringList options;
  for (const auto& [id, name] : Current().offered)
    options << (currentLB == Boss ? name : Text("EventDisplay.SeasonNumber", name));
  return options;
}
int BossLeaderboardMain::Chosen() const {
  return size_t(Current().index) < Current().offered.size() ? Current().index : 0;
}
