/*
 * Keeps the season rewards that the server sends until they can be paid, and writes the tables of
 * what the event pays. A rank that arrives goes into heldRanks and onto the disk; Frame pays it
 * once the main farm is in play and an overview has been heard; Settle then saves the farm and
 * after that updates the file. Paid ranks queue in rewardedRanks for the reward box, which shows
 * the front one until it is closed. The tables are built anew from the last overview at each call.
 */
#include "EventReward.h"

#include <QFile>
#include <algorithm>
#include <climits>
#include <cmath>

#include "EventDisplay.h"
#include "Form.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SeasonMain.h"
#include "SoulMain.h"
#include "Text.h"
#include "WsClient.h"

namespace {

// A bracket reaches from the rank after the previous row's lastRank up to and including its own.
struct Bracket {
  const char* ranks;
  int lastRank;
  double reincarnationShare, factor;  // of one boss's reward
  int bossSouls;
  int souls, goldenSouls, petTokens, eventPoints;  // at the season's end
};

// Best first, with lastRank rising, as the binary search in BracketOf needs. INT_MAX in the last
// row makes sure that a row is found for large ranks. The index is also the tier that
// SeasonRewardTier reports.
const Bracket brackets[] = {
    {"1", 1, 0.014, 1.1, 1000, 200'000, 3000, 5, 30},
    {"2-3", 3, 0.013, 1.08, 800, 100'000, 1500, 4, 28},
    {"4-10", 10, 0.0125, 1.06, 600, 50'000, 750, 3, 26},
    {"11-50", 50, 0.012, 1.05, 500, 25'000, 500, 3, 24},
    {"51-250", 250, 0.0115, 1.04, 400, 10'000, 300, 2, 23},
    {"251-1000", 1000, 0.011, 1.03, 300, 7500, 250, 2, 22},
    {"1001-2500", 2500, 0.0105, 1.02, 200, 5000, 200, 1, 21},
    {"2501+", INT_MAX, 0.01, 1, 100, 2500, 0, 1, 20},
};

const Bracket& BracketOf(int rank) {
  if (rank < 1) return brackets[1];
  // Finds the first row whose lastRank is not below the rank: 50 gives "11-50", 51 gives "51-250".
  return *std::ranges::lower_bound(brackets, rank, {}, &Bracket::lastRank);
}

// One column each, in this order, after the two columns for the check mark and the threshold.
const std::pair<RewardItem, const char*> tierColumns[] = {
    {RewardItem::SMALL_ENERGY_POTION, "art:icon/energy-small"},
    {RewardItem::ENERGY_POTION, "art:icon/energy-big"},
    {RewardItem::POTION, "art:icon/potion"},
    {RewardItem::REINCARNATION_LEVEL, "art:icon/reincarnation-exp"},
    {RewardItem::PET_TOKEN, "art:icon/pet-token"},
    {RewardItem::SOULS, "art:icon/soul"},
    {RewardItem::GOLDEN_SOULS, "art:icon/golden-soul"},
    {RewardItem::GOLDEN_POTATO, "art:icon/golden-potato"},
};
constexpr size_t repeatingTier = 10;  // the last: it pays for every multiple of its damage
constexpr size_t mostHeld = 16;       // season rewards; an honest server has one for each season

QString RanksText(const Bracket& bracket) {
  return Text("TranslationOneTime.RankNumber", bracket.ranks);
}

}  // namespace

void EventReward::Start() {
  // A file that is missing or can't be unpacked counts as no held ranks.
  const QByteArray held = Unpack(ReadFile(HeldPath()).value_or(QByteArray())).value_or(QByteArray());
  // KeepHeld ends each number with a space, so the last part of the split is empty and is skipped.
  for (const QByteArray& rank : held.split(' '))
    if (!rank.isEmpty()) heldRanks.push_back(rank.toInt());
  GM.wsClient->On<SendSeasonRewardMessage>([this](const auto& message) {
    if (!QStringList{"1", "2", "3", "4"}.contains(message.season) || heldRanks.size() >= mostHeld) return;
    heldRanks.push_back(message.rank);
    // Written at once, so that the rank survives if the game closes before Frame can pay it.
    KeepHeld();
    overviewAskedFor = false;
  });
  // An answer still due on the old connection may never come, so Frame may ask again on the new
  // one.
  connect(GM.wsClient, &WsClient::Opened, this, [this] { overviewAskedFor = false; });
}

QString EventReward::HeldPath() const {
  return GM.device.folder + "/season-rewards.txt";
}

void EventReward::KeepHeld() const {
  if (GM.device.folder.isEmpty()) return;
  QByteArray ranks;
  for (const int rank : heldRanks) ranks += QByteArray::number(rank) + ' ';
  // With nothing held the file goes away, so the next start finds no rank to pay again.
  if (ranks.isEmpty()) {
    QFile::remove(HeldPath());
  } else {
    ReplaceFile(HeldPath(), Pack(ranks));
  }
}

void EventReward::Frame(float) {
  // A farm that is being left has had its last save.
  if (heldRanks.empty() || !GM.InPlay() || InLeague(PD) || GM.SEMA->switching || !GM.SVM->MaySave()) return;
  if (!GM.EVD->Heard) {
    // After a new game nobody else asks.
    if (!overviewAskedFor) overviewAskedFor = GM.wsClient->Send(MessageType::REQUEST_BOSS_OVERVIEW);
    return;
  }
  // The list is emptied before paying, so the next frame can't pay a rank twice. The file still
  // has the ranks until Settle is through.
  for (const int rank : std::exchange(heldRanks, {})) SeasonRewardRank(rank);
  Settle();
}

// Until the farm that was paid is on the disk, the file must keep what it got, and no longer.
void EventReward::Settle() {
  // If the farm can't be written now, the same step is tried again later, and the file stays as it
  // is until then.
  if (!GM.SVM->WriteNow()) return Invoke(&EventReward::Settle, 30);
  KeepHeld();
}

void EventReward::SeasonRewardRank(int rank) {
  // This needs the season's number, which is why Frame waits for an overview. In season 4 with 4
  // claims counted the reward is paid and the count becomes 5; a further one in that season is
  // dropped.
  if (GM.EVD->Overview.seasonCount < PD.SeasonRewardClaimed) return;
  GM.SVM->BeginChapter();  // it comes only once, like what the player earns himself
  // Golden souls and event points are the server's to add.
  const Bracket& bracket = BracketOf(rank);
  GM.SOM->Grant(bracket.souls);
  PD.PetTokenCurrent += bracket.petTokens;
  PD.SoulPetToken += bracket.petTokens;
  PD.SeasonRewardClaimed += 1;
  rewardedRanks.push_back(rank);
}

void EventReward::CloseRewardBox() {
  if (!rewardedRanks.empty()) rewardedRanks.pop_front();
}

int EventReward::SeasonRewardTier() const {
  // BracketOf returns a reference into the table, so the difference of the addresses is the row's
  // index.
  return rewardedRanks.empty() ? -1 : &BracketOf(rewardedRanks.front()) - brackets;
}
QString EventReward::SeasonRewardRankText() const {
  return Text("TranslationOneTime.RankNumber", QString("#%1").arg(RewardedRank()));
}
QStringList EventReward::SeasonRewardTexts() const {
  // Rank 5 falls into "4-10" and gives 26, 3, 750 and 50,000 in the order below.
  const Bracket& bracket = BracketOf(RewardedRank());
  return {Form::Numb(bracket.eventPoints, Form::wide), Form::Numb(bracket.petTokens, Form::wide),
          Form::Numb(bracket.goldenSouls, Form::wide), Form::Numb(bracket.souls, Form::wide)};
}

// The tables

void EventReward::ShowTable(Table wanted) {
  // A number from outside the enum is ignored. The test relies on BossRanks being the first value
  // and CommunityTiers the last.
  if (wanted >= BossRanks && wanted <= CommunityTiers) table = wanted;
}

QString EventReward::Heading() const {
  if (table == BossRanks) return Text("EventDisplay.BossReward");
  if (table == SeasonRanks) return Text("EventDisplay.SeasonReward");
  // Despite its name, bossCurrentHp counts the damage dealt to the boss so far: HealthLeft
  // subtracts it from the health of the bars.
  const BossOverviewMessage& overview = GM.EVD->Overview;
  return Text("EventDisplay.DamageSoFar",
              Form::Numb(table == OwnTiers ? overview.damage : overview.bossCurrentHp));
}

// There must be as many numbers as Cells puts into a row: 5, 3, or 2 plus one for each tier
// column.
QList<double> EventReward::Columns() const {
  if (table == BossRanks) return {1.4, 1, 1, 1, 1};
  if (table == SeasonRanks) return {1, 1, 1};
  return QList<double>{0.6, 2.2} + QList<double>(std::size(tierColumns), 1);
}

QStringList EventReward::Cells() const {
  if (table == BossRanks) return BossRankCells();
  if (table != SeasonRanks) return TierCells();
  QStringList cells = {"", "art:icon/soul", "art:icon/golden-soul"};
  for (const Bracket& bracket : brackets)
    cells << RanksText(bracket) << Form::Numb(bracket.souls, Form::wide)
          << Form::Numb(bracket.goldenSouls, Form::wide);
  return cells;
}

QStringList EventReward::BossRankCells() const {
  const BossOverviewMessage& o = GM.EVD->Overview;
  const double tier = o.bossLevel;
  QStringList cells = {"", "art:icon/reincarnation-point", "art:icon/golden-potato", "art:icon/experience",
                       "art:icon/soul"};
  for (const Bracket& bracket : brackets) {
    // Rounded up to a whole number. At tier 0 in the lowest bracket, with upgrade 10, buff 20 and
    // golden 1, it is 1.5 * 10 * 1.2 * 1.25 = 22.5, shown as 23.
    const auto gain = [&](int upgrade, int buff, int golden) {
      return Form::Numb(ToInt(std::ceil((1 + 0.05 * upgrade) * (tier + 10) * std::pow(1.05, tier) *
                                        bracket.factor * (1 + 0.01 * buff) * (1 + 0.25 * golden))),
                        Form::wide);
    };
    // Rounded down: a highest value of 10,050 with a limit of 2 gives ranks 4-10 251.25, so 251
    // points.
    const LargeNumber points =
        Floor(PD.ReincarnationPointHighestBD * bracket.reincarnationShare * PD.ExpeditionLimit);
    cells << RanksText(bracket) << Form::Numb(points)
          << gain(o.currencyUpgradeLevel, o.buffCurrencyPercent, o.goldenCurrencyUpgradeLevel)
          << gain(o.expUpgradeLevel, o.buffExpPercent, o.goldenExpUpgradeLevel)
          << Form::Numb(bracket.bossSouls, Form::wide);
  }
  return cells;
}

QStringList EventReward::TierCells() const {
  const BossOverviewMessage& overview = GM.EVD->Overview;
  QStringList cells = {"", "art:icon/attack"};
  for (const auto& [item, picture] : tierColumns) cells << picture;

  // The shorter of both lists sets the rows, so either table can be read with the same index, and
  // an overview without tiers leaves just the heading row.
  const size_t rows =
      std::min({repeatingTier + 1, overview.rewardTiers.size(), overview.communityRewardTiers.size()});
  for (size_t row = 0; row < rows; ++row) {
    const BossTierTo& tier = (table == OwnTiers ? overview.rewardTiers : overview.communityRewardTiers)[row];
    const QString threshold = Form::Numb(tier.damageThreshold);
    cells << (tier.achieved ? "art:icon/check" : "")
          << (row == repeatingTier ? Text("EventDisplay.Each", threshold) : threshold);
    for (const auto& [item, picture] : tierColumns) {
      // A tier without this item gets an empty cell; leaving the cell out would shift all that
      // follow.
      const auto reward = std::ranges::find(tier.rewards, item, &RewardEntry::item);
      cells << (reward == tier.rewards.end() ? QString() : QString::number(reward->quantity));
    }
  }
  return cells;
}

QList<BossesFought> EventReward::Participation() const {
  QList<BossesFought> milestones;
  for (qint64 bosses = 15; bosses <= 90; bosses += 15) {
    // Progress stops at the milestone: after 40 bosses the first three read 15/15, 30/30 and
    // 40/45, the last with a share of about 0.89.
    const qint64 done = std::clamp<qint64>(GM.EVD->Overview.bossesParticipated, 0, bosses);
    milestones << BossesFought{.text = QString("%1/%2").arg(done).arg(bosses),
                               .share = double(done) / bosses};
  }
  return milestones;
}
