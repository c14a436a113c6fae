#pragma once

#include "DairyLine.h"
#include "Explanation.h"

// The dairy: worms become cows, cows give milk and now and then residue, and the milk works in the boosts.
class CowFactoryMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Lines, DairyLine)  // two to a page
  SHOWN_MEMBER(Page, int, page)
  SHOWN_MEMBER(CurrentCow, DairyStation*, selected)
  SHOWN(Info, Explanation)
  SHOWN(CowCostText, QString)
  SHOWN(CowAffordable, bool)
  SHOWN(WormsText, QString)
  SHOWN(CurrentCowText, QString)
  SHOWN(CurrentMilkText, QString)
  SHOWN(MilkProgress, double)
  SHOWN(MilkTimerText, QString)
  SHOWN(ResidueProgress, double)
  SHOWN(ResidueCounterText, QString)
  SHOWN(CurrentResidueText, QString)
  // With the ascension's perk, no milk is moved by hand.
  SHOWN(MilkButtons, bool)

 public:
  explicit CowFactoryMain(GameManager& gm);
  void Prepare() override { OpenPage(0); }

  LargeNumber GetCowCost(double cows) const;
  Q_INVOKABLE bool BuyACow();
  // As many as the worms pay for; free at an ascension.
  void ReincarnationBuyACow(bool ascend);

  // Steps of 0.02 s. A call milks 100, 10 times or once; the rest of the time waits for the next.
  void MilkCreation(int steps);
  void StartMilkTrigger(int seconds);
  void MilkInBoost();
  void ReclaimAllMilk();
  // With the new count of ascensions in the record. The residue shop has its own.
  void Ascend();
  void AscendWithoutReset();
  // Each purchase so far counts for as many cows as it would bring today, and the worms bring more for free.
  void EnlargeHerd();

  enum Topic { None, Cows, Milk, Residue };
  Q_INVOKABLE void OpenPage(int page);
  Q_INVOKABLE void ClickBuyACow() { Select(nullptr, Cows); }
  Q_INVOKABLE void ClickMilkIcon() { Select(nullptr, Milk); }
  Q_INVOKABLE void ClickResidueIcon() { Select(nullptr, Residue); }
  void Select(DairyStation* station, Topic other = None);
  void Unselect() { Select(nullptr); }
  DairyStation* Station(const MilkBoost& boost, DairyStation::Stage stage) const;
  QString ResidueText() const;

 private:
  int CowsAPurchase() const { return std::max(1, PD.AscensionCount - 5); }
  void ShortenResidueCounter();
  void AddCows(double bought);
  void GetMilk(int milkings);
  void GetResidue(int times);
  Routine TriggerMilkTimer(int seconds);

  int page = 0;
  DairyStation* selected = nullptr;
  Topic topic = None;
};
