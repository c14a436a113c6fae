#pragma once

#include "Manager.h"
#include "PrestigeStep.h"

inline constexpr int lastTranscendence = 5;

// The third way of starting again, five times at most. It takes nearly all, and starts a generator whose
// bonuses grow for three weeks.
class Transcendence : public Manager {
  Q_OBJECT
  QML_ANONYMOUS
  ROWS(Milestones, PrestigeStep)
  SHOWN(Title, QString)
  SHOWN(RequiredText, QString)
  SHOWN(RequiredShare, double)
  SHOWN(Available, bool)
  SHOWN(Refusal, QString)               // empty if nothing is in the way
  SHOWN_MEMBER(Arrival, bool, arrival)  // the stage celebrates
  // The generator
  SHOWN(Running, bool)
  SHOWN(Charge, double)  // 0 to 1
  SHOWN(ChargeText, QString)
  SHOWN(Progress, double)  // of the time until it is full
  SHOWN(ProgressText, QString)
  SHOWN(TimeText, QString)
  SHOWN(BonusText, QString)

 public:
  enum Bonus { EXPOTOKEN, FARGROWTH, PROTEIN, CARDTIME, BUILDTIME, SUBCLASSEXP, SEEDS, BonusCount };

  explicit Transcendence(GameManager& gm);
  void Prepare() override;
  void Frame(float seconds) override;

  Q_INVOKABLE bool Confirm();

  void Transcend();  // the reset itself, once `Confirm` has let it pass
  void UpdateGeneratorBonus();
  std::array<double, BonusCount> BonusList;  // factors, but for the hours of `CARDTIME`

 private:
  int NeededAsc() const { return 65 + 2 * PD.Transcendence; }
  float MaxTimeNeeded() const;
  void EndArrival() { arrival = false; }

  bool arrival = false;
  float sinceUpdate = 0;
};
