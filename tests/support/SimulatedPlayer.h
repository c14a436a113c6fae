#pragma once

#include <QStringList>
#include <functional>
#include <map>

#include "GameManager.h"

class CardShop;
class Shop;
class ShopTile;

// Somebody who plays a game of his own from its first potato. He reads what windows show and does only what
// they offer. After a long first sitting he looks in four times a day; the rest is time away.
class SimulatedPlayer {
 public:
  // `tell` hears of every feature and milestone when he first meets it.
  explicit SimulatedPlayer(std::function<void(const QString& line)> tell = [](const QString&) {});

  void PlayADay();
  // Starts the app on this save, in the morning after it was written.
  void GoOnFrom(PlayerData save);

  int Days() const { return (now - firstMorning) / day; }
  bool HasMet(const QString& milestone) const { return met.contains(milestone); }

 private:
  static constexpr double hour = 3600, day = 24 * hour, firstMorning = 6.4e10;
  double now = firstMorning;

 public:
  GameManager GM;
  PlayerData& PD = GM.PD;

 private:
  // His days: SimulatedPlayer.cpp
  void Visit(double minutes, double hoursAway);
  void Wait(double seconds);
  void StayAway(double hours);
  void ReadWhatWasEarned();
  void NoteMilestones();
  void Note(const QString& milestone);

  // His chores: PlayerChores.cpp
  bool Open(const char* window);
  void DoTheRounds();
  void BeginAnew();
  void PrepareToLeave(double hours);

  void BuyCards(const char* window, CardShop& shop);
  void BuyTiles(Shop& shop, const QList<ShopTile*>& tiles);
  void BuyAll(const char* window, Shop& shop);
  void Travel(int area, int difficulty, bool onward);
  void PushOn(int knownTo);
  void TryHarder();
  void HuntPets();
  void Dress();
  void Enhance();
  void LearnTalents();
  void Whack();
  void FeedWorms();
  void PourMilk();
  void Farm();
  void Sow();
  void FryPotatoes();
  void SowAnew();
  void ChoosePets();
  void BuyPets();
  void FormTeams();
  void SendTeams(double hours);
  void CallTeamsHome();
  void ChargeCards();
  void Settle();
  void Mine();
  void Build();
  void Trade();
  void EnterPortal();
  void LearnSubclass();
  void ClaimQuests();
  void SpendSouls();
  bool TakeChallenge();
  void Reincarnate();
  void Ascend();
  void Transcend();

  // Where he has no favourite, he takes each in turn.
  int InTurn(const char* choice, int count) { return turns[choice]++ % count; }

  std::function<void(const QString&)> tell;
  QStringList met;
  std::map<std::string, int> turns;
  std::map<int, int> challengeTriedOn;  // the day, by code
};
