#pragma once

#include <deque>

#include "Cells.h"
#include "Manager.h"

// How far the player is on the way to a reward for taking part.
struct BossesFought {
  CELLS(BossesFought, bossesFought)
  CELL(text, QString)
  CELL(share, double)
};

// What the boss event pays: the tables that tell it beforehand, and the reward at a season's end.
class EventReward : public Manager {
  Q_OBJECT
  MADE_BY_GAME

 public:
  enum Table : int { BossRanks, SeasonRanks, OwnTiers, CommunityTiers };
  Q_ENUM(Table)

  SHOWN_MEMBER(OpenTable, EventReward::Table, table)
  SHOWN(Heading, QString)
  // Row by row, the columns' pictures first.
  SHOWN(Cells, QStringList)
  SHOWN(Columns, QList<double>)
  SHOWN(Participation, QList<BossesFought>)

  // The bracket of the reward that is being shown, 0 for the best; -1 without one.
  SHOWN(SeasonRewardTier, int)
  SHOWN(SeasonRewardRankText, QString)
  // Event points, pet tokens, golden souls and souls.
  SHOWN(SeasonRewardTexts, QStringList)

 public:
  using Manager::Manager;
  void Start() override;
  void Prepare() override { rewardedRanks.clear(); }
  void Frame(float seconds) override;

  Q_INVOKABLE void ShowTable(Table wanted);
  Q_INVOKABLE void CloseRewardBox();

 private:
  QString HeldPath() const;
  void KeepHeld() const;
  void Settle();
  void SeasonRewardRank(int rank);
  int RewardedRank() const { return rewardedRanks.empty() ? 0 : rewardedRanks.front(); }
  QStringList BossRankCells() const;
  QStringList TierCells() const;

  Table table = BossRanks;
  // The server sends a reward once. Here, and in a file for the next start, it waits for the main farm and
  // for the season's number.
  std::vector<int> heldRanks;
  bool overviewAskedFor = false;
  std::deque<int> rewardedRanks;  // to be told, one after the other
};
