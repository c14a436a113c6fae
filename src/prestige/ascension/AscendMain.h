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
  enum Offer : int { Nothing, Ascension, Restart, PerkReset };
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
  SHOWN(Refusal, QString)  // of what is offered; empty if nothing is in the way
  SHOWN(RefundOn, bool)
  SHOWN(SwitchedOff, QString)  // what any reset of it switches off, as a line of what stays
  // What the stage celebrates
  SHOWN_MEMBER(Arrival, QString, arrival)
  SHOWN(Evolution, QString)  // "Potato" or "Skull", until its box is closed
  // An older save's perks have been reset, and the player hasn't been told yet.
  SHOWN_MEMBER(PerksRefunded, bool, perksRefunded)

 public:
  explicit AscendMain(GameManager& gm);
  void Prepare() override;

  void Opened();
  // The way up has just opened, an ascension is due, or a perk can be bought.
  bool News() const;
  void CalculateAscExpRequired();
  void CalculateAscPoint();

  // What the question before an ascension or a restart says.
  Q_INVOKABLE QString Question(AscendMain::Offer offer) const;
  Q_INVOKABLE QString Goes(AscendMain::Offer offer) const;
  Q_INVOKABLE QString Stays(AscendMain::Offer offer) const;
  Q_INVOKABLE void ClickRefundSetting();
  Q_INVOKABLE bool Confirm(AscendMain::Offer offer);
  Q_INVOKABLE void CloseEvoBox();
  Q_INVOKABLE void CloseRefundBox() { perksRefunded = false; }

  // One ascension if it is due, and more of them for as long as they are.
  void AscensionNoReset();
  void ResetPerkNoReset();

  void Ascension30PotatoEvolution();
  void Ascension40SkullEvolution();
  void TellOfPotatoEvolution() { evolutions << "Potato"; }
  void TellOfSkullEvolution() { evolutions << "Skull"; }
  void TellOfRefund() { perksRefunded = true; }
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
  int CountAfter(Offer offer) const { return PD.AscensionCount + (offer == Ascension); }
  int BaseSouls() const;  // before the share that ascensions add
  int Souls() const;
  void Reward();
  void ClickAscend(Kind kind);
  void OpenByCount(bool restart);
  void EndArrival() { arrival.clear(); }

  bool seen = false;
  bool resetting = false;
  bool perksRefunded = false;
  QString arrival;
  QStringList evolutions;  // that the player hasn't been told of
};
