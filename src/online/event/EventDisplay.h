#pragma once

#include "Cells.h"
#include "EventShelves.h"
#include "Manager.h"

// The boss whom all players fight together. The server runs the event: this is its last overview, and a clock
// that moves the boss through his phases until the next. Every action is one request, answered by an
// overview.
class EventDisplay : public Manager {
  Q_OBJECT
  MADE_BY_GAME

 public:
  enum Page : int { Fight, Upgrades, Shop, Rewards, Points, Ranking };
  enum Hit : int { Single, Few, Many, AllCharges };
  enum Wait { NotWaiting, Waiting, Failed };
  Q_ENUM(Page)
  Q_ENUM(Hit)
  Q_ENUM(Wait)

  Q_PROPERTY(BossUpgrades* UpgradeShelf MEMBER UpgradeShelf CONSTANT)
  Q_PROPERTY(GoldenSoulShop* ShopShelf MEMBER ShopShelf CONSTANT)
  Q_PROPERTY(EventPoints* PointShelf MEMBER PointShelf CONSTANT)
  SHOWN_MEMBER(CurrentPage, EventDisplay::Page, page)
  SHOWN_MEMBER(WaitingBox, EventDisplay::Wait, waitingBox)
  // Why the event can't be played, in words; empty if it can.
  SHOWN(Status, QString)
  SHOWN(Unanswered, bool)
  // What stands in the boss's place before and after a season.
  SHOWN(SeasonNotice, QString)

  SHOWN(BossPicture, int)
  SHOWN(BossPresent, bool)
  SHOWN(BossActive, bool)
  SHOWN(BossCountText, QString)
  SHOWN(BossNameText, QString)
  SHOWN(BossTimerText, QString)
  SHOWN(BossHpText, QString)
  SHOWN(BossHpSlider, double)
  // Of the bar that is being broken, and of the one behind it.
  SHOWN(BarColors, QStringList)
  SHOWN(Buffs, QList<FactRow>)  // the remark is the next boss's; both are empty at 0
  SHOWN(TopDamage, QList<FactRow>)
  SHOWN(OwnDamage, FactRow)

  SHOWN(Dress, QString)
  SHOWN_MEMBER(PlayerLevel, int, Overview.level)
  SHOWN(PlayerExpText, QString)
  SHOWN(PlayerExpSlider, double)
  SHOWN(ChargesText, QString)
  SHOWN(EnergySlider, double)
  SHOWN(CurrencyText, QString)
  SHOWN(GoldenSoulText, QString)
  SHOWN(NextAttackDmgText, QString)
  SHOWN(NextExpText, QString)
  SHOWN(ChargedHits, QList<bool>)
  SHOWN_MEMBER(HitsLanded, int, hitsLanded)
  SHOWN(AnimationDamageText, QString)
  SHOWN(Claimable, bool)
  SHOWN(RewardProcessing, bool)

 public:
  static constexpr int bossMax = 120, currentSeason = 5;

  explicit EventDisplay(GameManager& gm);
  void Start() override;
  void Prepare() override;
  void Frame(float seconds) override;

  void Opened();
  // The open page's own tab leads back to the fight.
  Q_INVOKABLE void OpenPage(Page wanted);
  Q_INVOKABLE void CallServ();
  Q_INVOKABLE void hitBoss(Hit hit);
  Q_INVOKABLE void claimReward();
  Q_INVOKABLE void CloseManuallyConnectingWaitingBoxes();

  // Sends a request and waits for its answer, unless one is being waited for. False if nothing was sent.
  bool Ask(MessageType type, std::initializer_list<Json> values = {});
  bool Busy() const { return Delay; }
  void CloseConnectingWaitingBoxes();

  bool SeasonFinished() const;
  // The button over the battle.
  bool ButtonHighlight() const;
  QString ButtonText() const;

  BossOverviewMessage Overview;
  bool Heard = false;  // an overview has come
  BossUpgrades* UpgradeShelf;
  GoldenSoulShop* ShopShelf;
  EventPoints* PointShelf;

 private:
  void displayData(const BossOverviewMessage& message);
  void TakeEventPoints();
  void CloseAll();
  void NextPhase();
  void StopWaiting();
  void OpenConnectingWaitingBoxes();
  void ConnectingWaitingResult();
  void updateEventStatusWindow(int eventStatus, bool claimReward);
  bool IsOpen() const;
  bool PreSeason() const;
  bool InPhase(BossStatus phase) const { return Overview.bossStatus == int(phase); }
  bool ClockHeld() const { return Overview.maxEnergy == 0 || Overview.eventStatus >= 1; }
  double HealthLeft() const { return Overview.bossMaxHp * bossLevelup - Overview.bossCurrentHp; }

  Page page = Fight;
  Wait waitingBox = NotWaiting;
  int statusWindow = 0;
  bool Delay = false;       // a request waits for its answer
  bool phaseIsNew = false;  // for the 2 s after the clock has changed it
  bool chargesRefilled = false;
  double bossTimer = 0;  // seconds left of the phase
  double timeToUpdate = 0;
  int bossLevelup = 0;  // the bar that is being broken, from 1
  int hitsLanded = 0;
  qint64 lastHit = 0;
};
