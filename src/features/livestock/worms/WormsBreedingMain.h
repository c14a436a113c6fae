#pragma once

#include "Confection.h"
#include "Explanation.h"

// The worm bed: worms breed poop, now and then a larva and silk; poop and larvae feed the confections.
class WormsBreedingMain : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Confections, Confection)
  SHOWN_MEMBER(Page, int, page)
  SHOWN_MEMBER(CurrentConfection, Confection*, selected)
  SHOWN(Info, Explanation)
  SHOWN(CurrentWormsText, QString)
  SHOWN(CurrentWormsPoopText, QString)
  SHOWN(CurrentWormsLarvaText, QString)
  SHOWN(CurrentWormsSilkText, QString)
  SHOWN(NextBreedingText, QString)
  SHOWN(BreedingProgress, double)
  SHOWN(WormsInSight, int)
  // With the ascension's perks, nothing is moved by hand.
  SHOWN(PoopButtons, bool)
  SHOWN(LarvaButtons, bool)
  SHOWN(AsksBeforeLarvae, bool)  // more than half of them would go at once
  SHOWN(InputHintIsNew, bool)
  bool LarvaUnspent() const;

 public:
  explicit WormsBreedingMain(GameManager& gm);
  void Prepare() override;
  void Frame(float seconds) override;

  // Steps of 0.02 s. Their number changes the result: one call rolls once for a larva, however long it is.
  void TickConfections(int steps);

  Q_INVOKABLE void OpenPage(int page);
  Q_INVOKABLE void ClickWormResource() { Select(nullptr, Resources); }
  Q_INVOKABLE void ClickWormCount() { Select(nullptr, Worms); }
  Q_INVOKABLE void ClickHintButton();
  Q_INVOKABLE void ReclaimAllPoop();
  void Unselect() { Select(nullptr); }

  enum Topic { None, Resources, Worms };
  void Select(Confection* confection, Topic other = None);

  void Reincarnate();
  void Ascend();

 private:
  void WormBreeding(int steps);
  bool FindsLarva();
  bool Rolls(double percent);
  void MendStocks();
  void RestartBreeding();
  void RestartWormPity();
  void ClearPoop();

  int page = 0;
  Confection* selected = nullptr;
  Topic topic = None;
};
