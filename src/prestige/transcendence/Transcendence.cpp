/*
 * Decides whether a transcendence may happen, starts it, and runs the generator that follows.
 * Confirm asks Refusal once more, sets the celebration going and calls Transcend. From then on
 * Frame adds up the time, Charge turns it into a share from 0 to 1, and UpdateGeneratorBonus turns
 * that share and the two prestige counts into BonusList. The list is worked out from the player
 * data alone, so it can be rebuilt at any moment, but it is out of date until that is done.
 */
#include "Transcendence.h"

#include "AudioManager.h"
#include "Durations.h"
#include "Form.h"
#include "KeptShare.h"

namespace {

constexpr double arrivalTime = 5;

}  // namespace

Transcendence::Transcendence(GameManager& gm) : Manager(gm) {
  UpdateGeneratorBonus();
  const struct {
    const char* icon;
    KeptShare kept = {};  // that its text speaks of
  } rows[lastTranscendence] = {{"icon/transcendence"},
                               {"icon/whack", Kept::whack},
                               {"icon/farming", Kept::plants},
                               {"icon/expedition-token", Kept::tokens},
                               {"icon/fries", Kept::fries}};
  // The rows are local to the constructor, so the texts below capture the row number and its share
  // by value.
  for (int row = 0; row < lastTranscendence; ++row)
    Milestones << new PrestigeStep(
        *this, PD.Transcendence, row + 1, rows[row].icon,
        [row] { return Text(Indexed("Transcendence.TranscendenceBonusTitleText", row)); },
        [row, kept = rows[row].kept] {
          // For the whack row this passes 10 (percent a step), 2 (transcendences between steps)
          // and 50 (percent at most).
          return Text(Indexed("Transcendence.TranscendenceBonusText", row), 100 / kept.parts, kept.every,
                      100 * kept.most);
        });
}

// Ends a celebration that was still going on, and rebuilds the factors from the player data now in
// force.
void Transcendence::Prepare() {
  arrival = false;
  UpdateGeneratorBonus();
}

// Asking

bool Transcendence::Available() const {
  return PD.Transcendence < lastTranscendence && PD.AscensionCount >= NeededAsc();
}

// The first reason that applies is the one shown: the last transcendence, too few ascensions, then
// a running expedition. Confirm goes ahead only on an empty text.
QString Transcendence::Refusal() const {
  if (PD.Transcendence >= lastTranscendence) return Text("TranslationOneTime.ComingSoon");
  if (!Available())
    return Text("Transcendence.transcendenceCondition",
                QStringLiteral("<color=red>%1</color>").arg(NeededAsc()));
  return PD.ExpeditionCurrent != 0 ? Text("Transcendence.condition") : QString();
}

// The game has gone on behind the question, so all is tested again.
bool Transcendence::Confirm() {
  if (!Refusal().isEmpty()) return false;
  arrival = true;
  Invoke(&Transcendence::EndArrival, arrivalTime);
  GM.ADM->PlaySound("AudioEffectTranscendence");
  Transcend();
  return true;
}

// The generator

void Transcendence::Frame(float seconds) {
  if (!Running()) return;
  PD.TimeInTranscendence += seconds;
  sinceUpdate += seconds;
  // The charge moves slowly, so the factors are worked out again only about once a minute.
  if (sinceUpdate > 60) UpdateGeneratorBonus();
}

// 21 days, and half a day less with every third transcendence.
float Transcendence::MaxTimeNeeded() const {
  // The division is one of whole numbers: counts 0 to 2 give the full 21 days, 3 to 5 give 20.5.
  return 1'814'400 - 43'200 * (PD.Transcendence / 3);
}

double Transcendence::Progress() const {
  return Min(1.0, PD.TimeInTranscendence / MaxTimeNeeded());
}

// The curve ends at 97 %; the rest comes at once.
double Transcendence::Charge() const {
  if (Progress() >= 1) return 1;
  // At half the time the exponent is about -1.753, which gives a charge of 83 %. The cast keeps
  // the whole term a float, as std::clamp wants its three arguments of one type.
  return std::clamp(1 - std::exp(-3.506559f * float(PD.TimeInTranscendence) / MaxTimeNeeded()), 0.f, 1.f);
}

void Transcendence::UpdateGeneratorBonus() {
  sinceUpdate = 0;
  // In the order of the enum. The 0 is CARDTIME, which counts hours and not a factor. These values
  // stay as long as there has been no transcendence.
  BonusList = {1, 1, 1, 0, 1, 1, 1};
  if (!Running()) return;
  const int count = PD.Transcendence;
  const double charge = Charge();
  // Five ascensions give 1, 25 give 2, and fewer than five weaken the generator.
  const double ascended = (PD.AscensionCount - 5) * 0.05 + 1;
  // With one transcendence, a full charge and 25 ascensions: (0.35 + 5) * 1 * 2 + 1 = 11.7.
  BonusList[EXPOTOKEN] = (0.35 * count + 5) * charge * ascended + 1;
  BonusList[FARGROWTH] = (0.45 * count + 0.75) * charge * ascended + 1;
  BonusList[PROTEIN] = (0.55 * count + 7.5) * charge * ascended + 1;
  BonusList[CARDTIME] = 0.075 * count * charge * ascended + 1.2;
  BonusList[BUILDTIME] = 0.1 * count * charge * ascended + 1.2;
  // The clamp makes the first six transcendences count alike, as 0.1 + 0.5 = 0.6. A full charge
  // with 25 ascensions then gives 2.2, and SEEDS, which takes half, 1.6.
  BonusList[SUBCLASSEXP] = ascended * (std::clamp(count - 5, 1, 25) * 0.1 + 0.5) * charge + 1;
  BonusList[SEEDS] = ascended * (std::clamp(count - 5, 1, 20) * 0.1 + 0.5) * 0.5 * charge + 1;
}

// What windows show

QString Transcendence::Title() const {
  // Before the first transcendence the title of the first step is shown, as the clamp keeps the
  // index at 0.
  return Milestones[std::clamp(PD.Transcendence, 1, lastTranscendence) - 1]->Title();
}
QString Transcendence::RequiredText() const {
  if (PD.Transcendence >= lastTranscendence) return Refusal();
  return Available() ? Text("Transcendence.transcendencePossibleFrontText")
                     : Text("Transcendence.transcendenceRequiredFrontText", NeededAsc());
}
double Transcendence::RequiredShare() const {
  return Min(1.0, double(PD.AscensionCount) / NeededAsc());
}
bool Transcendence::Running() const {
  return PD.Transcendence > 0;
}
QString Transcendence::ChargeText() const {
  const double percent = 100 * Charge();
  return Text("Transcendence.generatorCurrentChargeText",
              Form::Percent(percent, {.limit = 9, .smalldec = percent < 100 ? 2 : 0, .forced = 2}));
}
// The charge grows with a curve of its own, so its bar tells how long it still takes.
QString Transcendence::ProgressText() const {
  return Progress() < 1 ? Form::DaysAndClock(MaxTimeNeeded() - PD.TimeInTranscendence) : "100%";
}
QString Transcendence::TimeText() const {
  return Text("Transcendence.TimeInTranscendence", Form::Timespan(PD.TimeInTranscendence));
}

// CARDTIME is in hours, so it is shown as a span of time while the others are shown as factors.
QString Transcendence::BonusText() const {
  const auto factor = [this](Bonus bonus) { return Form::Full(BonusList[bonus], 2); };
  return Text("Transcendence.generatorBonusList", factor(EXPOTOKEN), factor(FARGROWTH), factor(PROTEIN),
              Form::Timespan(BonusList[CARDTIME] * anHour, Form::ShowTimeUpTo::Hours), factor(BUILDTIME),
              factor(SUBCLASSEXP), factor(SEEDS), "", "");
}
