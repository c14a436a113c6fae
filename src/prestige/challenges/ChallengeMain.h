#pragma once

#include "Manager.h"

struct ChallengeRow;

// A challenge as its window lists it.
class ChallengeEntry : public Shown {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Code, int)
  SHOWN(Name, QString)
  SHOWN(Icon, QString)
  SHOWN(Locked, bool)
  SHOWN(Completed, bool)
  SHOWN(Running, bool)

 public:
  ChallengeEntry(const ChallengeRow& row, Manager& owner, const PlayerData& PD)
      : Shown(&owner), row(row), PD(PD) {}

 private:
  const ChallengeRow& row;
  const PlayerData& PD;
};

// Runs under other rules, for a prize. One begins with a reincarnation; when it is won or given up, the life
// goes on under the ordinary rules.
class ChallengeMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Entries, ChallengeEntry)
  SHOWN_MEMBER(Page, int, page)
  SHOWN_MEMBER(ChallengeSelected, int, selected)
  SHOWN(Description, QString)
  SHOWN(OnlyClass, int)  // that may run the selected challenge; 0: any
  SHOWN(StartRefusal, QString)
  SHOWN(Running, bool)
  SHOWN(CurrentInfo, QString)
  SHOWN(GiveUpQuestion, QString)
  SHOWN(WinBox, QString)  // the name of the challenge just won, until the player has seen it

 public:
  explicit ChallengeMain(GameManager& gm);

  void Prepare() override;

  // The battle tells how far it has come: a stage has begun, a boss of this stage has fallen.
  void StageReached();
  void BossKilled(int stage);
  // Pays the prize of one of the ten with a goal, and ends it.
  void WinChallenge(int code);

  // An ascension clears what was reached. Then, and also without a reset, it gives what its count covers.
  void Ascend(bool restart);
  void WinChallengeOnAscension(bool restart = false);
  // Asks about a first win's souls, which that doesn't pay. Empty if none are at stake.
  QString SoulsLost(int ascensions) const;

  void Opened();
  Q_INVOKABLE void OpenPage(int page);
  Q_INVOKABLE void Select(int code);
  Q_INVOKABLE void SelectClass(int number);
  bool CanStart() const { return !Running() && StartRefusal().isEmpty(); }
  Q_INVOKABLE void EnterChallenge();
  Q_INVOKABLE void GiveUpChallenge();
  Q_INVOKABLE void CloseWinBox() { won = 0; }

 private:
  const ChallengeRow* Unwon() const;
  void LaborRecords();
  void ClassPaths();
  void TryToWin();
  void ChallengeBaseReward(const ChallengeRow& row, bool restart);
  void End();
  void ApplyBegoneArea();

  int page = 0;
  int selected = 0;
  int won = 0;
};
