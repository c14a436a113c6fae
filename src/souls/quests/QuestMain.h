#pragma once

#include "Manager.h"

struct Quest;

// One of the day's seven quests.
class DailyQuest : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Icon, QString)
  SHOWN(Title, QString)
  SHOWN(Description, QString)
  SHOWN(Progress, double)  // 0 … 1
  SHOWN(ProgressText, QString)
  SHOWN(Souls, int)
  SHOWN(Claimable, bool)
  SHOWN(Completed, bool)

 public:
  DailyQuest(const Quest& quest, Manager& owner, GameManager& gm);

  Q_INVOKABLE void ClickClaim();
  bool Claim();
  void Fulfil();
  void Draw();

 private:
  int Variant() const;
  double Goal() const;
  double Counted() const;

  const Quest& quest;
  GameManager& GM;
  PlayerData& PD;
};

// The daily quests, and the day that ends with them for every daily limit of the game.
class QuestMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Quests, DailyQuest)
  SHOWN(TimeLeft, QString)

 public:
  explicit QuestMain(GameManager& gm);

  void Frame(float seconds) override;

  int Claimable() const;
  // For who owns the soul shop's completer: all quests, and the daily code.
  void AutoComplete();

 private:
  void DailyWeeklyTimer();
};
