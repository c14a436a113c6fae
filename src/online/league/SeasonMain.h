#pragma once

#include "Cells.h"
#include "Manager.h"

class SaveSlot;
Q_MOC_INCLUDE("StartingScreen.h")

struct LeagueMilestone {
  CELLS(LeagueMilestone, leagueMilestone)
  CELL(ascension, int)
  CELL(level, QString)
  CELL(picture, QString)
  CELL(amount, QString)
};

struct LeagueReceipt {
  CELLS(LeagueReceipt, leagueReceipt)
  CELL(text, QString)
  CELL(goods, QList<FactRow>)
};

// The league: a second farm in its own save slot, for one season. The main farm claims the milestones that it
// reaches, and takes over its leftovers when the season has ended.
class SeasonMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  SHOWN(LeagueDate, QString)
  SHOWN(TimeLeft, QString)
  SHOWN(InLeague, bool)
  SHOWN(Other, SaveSlot*)  // the slot that isn't being played
  SHOWN(SwitchOffered, bool)
  SHOWN(CanSwitch, bool)
  SHOWN(SwitchText, QString)
  SHOWN_MEMBER(LeagueWaitingWindow, bool, switching)
  SHOWN_MEMBER(LeagueEndingWindow, bool, ending)
  Q_PROPERTY(QList<LeagueMilestone> Milestones READ Milestones CONSTANT)
  SHOWN(Reached, int)
  SHOWN(Claimed, int)
  SHOWN(CanClaim, bool)
  SHOWN(CanTransfer, bool)
  SHOWN_MEMBER(Receipt, LeagueReceipt, receipt)  // what a claim or the transfer has just brought

 public:
  using Manager::Manager;

  static constexpr int currentLeague = 1;

  void Start() override { wasActive = isLeagueActive(); }
  void Prepare() override;
  void Frame(float seconds) override;

  bool isLeagueActive() const;
  // Whether there is a league farm to speak of.
  bool Joined() const;

  Q_INVOKABLE void ClickSwitchSaveFile();
  Q_INVOKABLE void CloseLeagueEnding();

  // Milestones and the transfer (LeagueRewards.cpp)
  static QList<LeagueMilestone> Milestones();
  void CurrentRewardMilestone();
  void seasonSwitchWindowOpened();
  // A new game gives them back, for they can't be claimed again.
  int PetTokensClaimed() const;
  Q_INVOKABLE void clickClaimLeagueReward();
  Q_INVOKABLE void transfertLeagueSaveOnMain();
  Q_INVOKABLE void CloseReceipt() { receipt = {}; }

  // Deals every pet a rarity, a place, bonuses and odds anew, or only its bonuses (PetShuffle.cpp).
  void PetShuffleAllInOne();
  void PetShuffleBonuses();

  // Seconds since the last switch, or since the app started: its opening takes ten at least.
  float NextSwitch = 10;
  bool switching = false;
  bool ending = false;
  LeagueReceipt receipt;

 private:
  void isLeagueActiveCheck();
  Routine LeaveFarm();
  void SwitchSaveFile();
  void SwitchFailed();

  bool wasActive = false;  // at the last check
};
