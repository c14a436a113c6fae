#pragma once

#include "Durations.h"
#include "PrestigeStep.h"
#include "Shop.h"

// The second way of starting again. Each ascension pays souls and a point for the perks, which are this
// shop's goods. The first twenty end the run; after them, and after a transcendence, they come by themselves
// and take nothing.
class AscendMain : public Shop {
  Q_OBJECT
  MADE_BY_GAME

 public:
  // What the window's button does.
  enum Offer { Nothing, Ascension, Restart, PerkReset };
  Q_ENUM(Offer)

  ROWS(Milestones, PrestigeStep)
  SHOWN(Title, QString)
  SHOWN(RequiredText, QString)
  SHOWN(RequiredShare, double)
  SHOWN(RequirementMet, bool)
  SHOWN(WithoutReset, bool)
  SHOWN(Offered, AscendMain::Offer)
  SHOWN(ButtonInformationText, QString)
  SHOWN(PerkAffordable, bool)
  // The open question
  SHOWN(Asked, AscendMain::Offer)
  SHOWN(Question, QString)
  SHOWN(Goes, QString)
  SHOWN(Stays, QString)
  SHOWN(RefundOn, bool)
  SHOWN(Refusal, QString)
  // What the stage celebrates
  SHOWN(Arrival, QString)
  SHOWN(Evolution, QString)  // "Potato" or "Skull", until its box is closed

 public:
  explicit AscendMain(GameManager& gm);
  void Prepare() override;

  void CalculateAscExpRequired();
  void CalculateAscPoint();

  Q_INVOKABLE void Ask();
  Q_INVOKABLE void ClickRefundSetting();
  Q_INVOKABLE void Confirm();
  Q_INVOKABLE void CloseAscendPopup();
  Q_INVOKABLE void CloseEvoBox();

  // One ascension if it is due, and more of them for as long as they are.
  void AscensionNoReset();
  void ResetPerkNoReset();

  void Ascension30PotatoEvolution();
  void Ascension40SkullEvolution();
  void TellOfPotatoEvolution() { evolutions << "Potato"; }
  void TellOfSkullEvolution() { evolutions << "Skull"; }
  // A transcendence's: it counts, but is neither paid nor recorded.
  void AscendSilently() { ClickAscend(Silent); }
  void RecordAscension();

  static constexpr double perkResetTime = aDay;

 private:
  enum Kind { Rewarded, Restarted, Silent };

  void AddPerks();
  void RefundPerks();
  void GrantFreePerks();

  QString Obstacle(Offer offer) const;
  int CountAfter() const { return PD.AscensionCount + (asked == Ascension); }
  int Souls() const;
  void Reward();
  void ClickAscend(Kind kind);
  void OpenByCount(bool restart);
  void EndArrival() { arrival.clear(); }

  Offer asked = Nothing;
  Offer refused = Nothing;
  bool resetting = false;
  QString arrival;
  QStringList evolutions;  // that the player hasn't been told of
};
