#pragma once

#include "Cells.h"
#include "Shop.h"

struct MinerSight {
  CELLS(MinerSight, minerSight)
  CELL(locked, bool)
  CELL(working, bool)
  CELL(level, QString)
  CELL(exp, double)  // 0 to 1
  CELL(power, QString)
};

// The five miners: their work, their levels, and their upgrades as a shop whose first page serves them all
// and whose other pages belong to one each.
class MinerMain : public Shop {
  Q_OBJECT
  MADE_BY_GAME
  SHOWN(Crew, QList<MinerSight>)
  SHOWN(Stocks, QList<FactRow>)  // of the page's five currencies
  SHOWN(MinerFree, bool)         // an outpost lacks a miner while a miner lacks work

 public:
  static constexpr int miners = 5;
  // Of one miner. Each is paid with the mineral of the same place.
  enum Upgrade { BasePower, Power, Exp, Special, Mastery, upgrades };
  enum GlobalUpgrade { AllPower, AllExp, Quantity, Prices, OutpostLevel };

  explicit MinerMain(GameManager& gm);

  void Prepare() override;
  void Opened() { OpenPage(0); }
  void OpenPage(int page) override;
  bool ClickBuy() override;

  // All five anew.
  void CreateMiner();
  void AddMissingMiners();
  void UnlockMiners();
  // The stocks start at `stockFactor` times a small supply.
  void Transcend(double stockFactor);

  void MineOutpost(int seconds);
  void AutoBuyMinerUpgrade(float seconds);
  void currentFinalPower(MinerData& miner) const;
  void RefreshPowers();  // of all who are unlocked

  static QString SpecialText(const MinerData& miner);

 private:
  void GlobalPage();
  void MinerPage(int id);
  void GainExp(MinerData& miner, LargeNumber amount) const;
  LargeNumber GetMinerUpgradeCost(int type, int level) const;
  QString MinerStats() const;

  float time = 0;  // towards the next automatic purchase
};
