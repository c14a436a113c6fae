/*
 * Hands out the reward of a whack game and runs the buffs until their time is up. `BonusQty` draws
 * an id that isn't running, and a buff then gets its mark in `ActivatedBonus`, its strength, its
 * time and a recomputation of what it raises. `WhackBonusActivated` counts the marked ones down
 * and undoes all of this at zero. The marks say what runs, and `WhichWhackBonusActivated` derives
 * the strengths from them again, so it has to follow a change of levels.
 */
#include "WhackADediradiActivBonus.h"

#include "ChallengeRules.h"
#include "Durations.h"
#include "Form.h"
#include "Recomputes.h"
#include "SoulMain.h"
#include "Steps.h"
#include "Text.h"
#include "Windows.h"

namespace {

// One row of the table below. The member pointers lead to the buff's own fields in the record, so
// the same code serves each buff. `offered` governs only the draw: a buff that already runs goes
// on without it.
struct Buff {
  const char* icon;
  const char* description;
  const char* news;
  int32_t PlayerData::*level;
  float PlayerData::*bonus;
  double PlayerData::*timer;
  bool (*offered)(const PlayerData& PD);
  void (*recompute)(GameManager& GM, bool important);
  int retired = std::numeric_limits<int>::max();  // the ascension with which what it raises is no more

  bool Exists(const PlayerData& PD) const { return PD.AscensionCount < retired; }
  // A buff that was never bought has level 0 and still gives the base.
  float Strength(const PlayerData& PD) const { return PD.*level * Steps::whackBuff + Steps::whackBuffBase; }
};

template <int area>
bool From(const PlayerData& PD) {
  return PD.AscensionBestArea >= area;
}

// In the order of their marks in `ActivatedBonus`, where the souls come first.
constexpr int souls = 0;
const Buff buffs[] = {
    {"attack", "AtkBuff", "AtkActivated", &PlayerData::WAPAttackBuff, &PlayerData::WAPAttackBonus,
     &PlayerData::WAPAttackTimer, From<0>, RecomputeAttack},
    {"health", "HpBuff", "HPActivated", &PlayerData::WAPHPBuff, &PlayerData::WAPHPBonus,
     &PlayerData::WAPHPTimer, From<0>, RecomputeHealth},
    {"potato", "PotatoBuff", "PotatoActivated", &PlayerData::WAPDediradiBuff, &PlayerData::WAPPotatoBonus,
     &PlayerData::WAPPotatoTimer,
     [](const PlayerData& PD) { return PD.AscensionBestArea >= 3 && Challenge::WhackOffersPotatoes(PD); },
     Recompute<&BonusesFunction::DediradiBonusesCalc>, Evolution::sweetPotatoesAt},
    {"experience", "ClassExpBuff", "ClassExpActivated", &PlayerData::WAPClassExpBuff,
     &PlayerData::WAPExpBonus, &PlayerData::WAPExpTimer, From<5>,
     Recompute<&BonusesFunction::PlayerExpBonusesCalc>},
    {"skull", "DeathPerkBuff", "DeathPerkActivated", &PlayerData::WAPDeathPerkBuff,
     &PlayerData::WAPDeathPerkBonus, &PlayerData::WAPDeathPerkTimer, From<7>,
     Recompute<&BonusesFunction::DeathPerkBonusCalc>, Evolution::skullPowderAt},
    {"confection", "ConfectionExpBuff", "ConfectionExpActivated", &PlayerData::WAPConfectionExpBuff,
     &PlayerData::WAPConfectionBonus, &PlayerData::WAPConfectionTimer, From<9>,
     Recompute<&BonusesFunction::ConfeptionExpBonusCalc>},
    {"drop", "DropBuff", "DropActivated", &PlayerData::WAPDropBuff, &PlayerData::WAPDropBonus,
     &PlayerData::WAPDropTimer, From<11>,
     [](GameManager& GM, bool) {
       GM.PS->PlayerDropChance();
       GM.PS->PlayerBonusesChance();
     }},
    {"poop", "PoopBuff", "PoopActivated", &PlayerData::WAPPoopBuff, &PlayerData::WAPPoopBonus,
     &PlayerData::WAPPoopTimer, [](const PlayerData& PD) { return PD.Challenge2Done >= 1; },
     Recompute<&BonusesFunction::PoopBonusCalc>},
    {"milk", "MilkBuff", "MilkActivated", &PlayerData::WAPMilkBuff, &PlayerData::WAPMilkBonus,
     &PlayerData::WAPMilkTimer, From<19>, Recompute<&BonusesFunction::MilkBonusCalc>},
    {"brewing", "BrewBuff", "BrewActivated", &PlayerData::WAPBrewBuff, &PlayerData::WAPBrewBonus,
     &PlayerData::WAPBrewTimer, From<24>, Recompute<&BonusesFunction::BrewExpCalc>},
    {"calcium", "CalciumBuff", "CalciumActivated", &PlayerData::WAPCalciumBuff, &PlayerData::WAPCalciumBonus,
     &PlayerData::WAPCalciumTimer, From<31>, Recompute<&BonusesFunction::CalciumBonusCalc>},
    {"fermenting", "FermentingBuff", "FermentingActivated", &PlayerData::WAPFermentingBuff,
     &PlayerData::WAPFermentingBonus, &PlayerData::WAPFermentingTimer,
     [](const PlayerData& PD) { return PD.AscensionBestArea >= 37 && PD.AscensionCount >= 3; },
     Recompute<&BonusesFunction::FermentingBonusCalc>},
    {"residue", "ResidueBuff", "ResidueActivated", &PlayerData::WAPResidueBuff, &PlayerData::WAPResidueBonus2,
     &PlayerData::WAPResidueTimer,
     [](const PlayerData& PD) { return PD.Challenge10Done >= 1 && PD.CowFactoryUnlock >= 1; },
     Recompute<&BonusesFunction::ResidueBonusCalc>},
};

// The id comes from the row's place in memory, so the argument must be a reference into `buffs`,
// not a copy. Attack is 1 and residue 13; moving a row would attach the marks of existing records
// to other buffs.
int IdOf(const Buff& buff) {
  return 1 + (&buff - buffs);
}

template <class... Values>
QString Sentence(const char* slot, const Values&... values) {
  return Text(QByteArray("WhackADediradiActivBonus.") + slot, values...);
}

// Two hours, for instance, show as the number 2 with a plus instead of a countdown.
QString DisplayBuffTimer(double seconds) {
  if (seconds <= anHour) return Form::Countdown(seconds);
  return Fill("{0:00}+", {ToInt(seconds / anHour)});
}

}  // namespace

void WhackADediradiActivBonus::Prepare() {
  bonusText.clear();
  WhichWhackBonusActivated();
}

void WhackADediradiActivBonus::BonusQty(LargeNumber score, double share) {
  std::vector<int> ready;
  if (PD.DailySoulWhackLimit < 500 && !PD.ActivatedBonus[souls]) ready.push_back(souls);
  for (const Buff& buff : buffs)
    if (buff.Exists(PD) && buff.offered(PD) && !PD.ActivatedBonus[IdOf(buff)]) ready.push_back(IdOf(buff));
  // With everything running or closed, the game still pays souls, though without setting their
  // mark.
  if (ready.empty()) return GiveSouls();

  const int id = ready[GM.Dice.Range(0, int(ready.size()))];
  PD.ActivatedBonus[id] = 1;
  if (id == souls) return GiveSouls();

  const Buff& buff = buffs[id - 1];
  PD.*buff.bonus = buff.Strength(PD);
  // One is added so that a score of 0 has a logarithm. A score of a million gives about 698 - 200
  // = 498 seconds; a share of 0.2 would make that 100, which the minimum lifts to 120 before the
  // timer bonuses multiply it.
  PD.*buff.timer = Max((Log(score + 1, double{1.02f}) - 200) * share, 120.0) * PD.WhackTimerBonuses;
  buff.recompute(GM, true);
  OpenPopUp(buff.icon, Sentence(buff.news));
}

// Beyond the day's limit a tenth is given.
void WhackADediradiActivBonus::GiveSouls() {
  // Ten ascensions give 1.1, hence a limit of 550 and a gift of 55.
  const double factor = 1 + 0.01 * PD.AscensionCount;
  const int limit = ToInt(500 * factor);
  const bool withinLimit = PD.DailySoulWhackLimit < limit;
  const int gift = ToInt((withinLimit ? 50 : 5) * factor);
  // This field counts the souls given, and smaller gifts beyond the limit don't add to it. The
  // last full gift may overshoot, 480 + 50 = 530 of 500, which is why the message shows at most
  // the limit.
  if (withinLimit) PD.DailySoulWhackLimit += gift;
  GM.SOM->Grant(gift);
  // This half hour is counted down only while the souls' mark is set.
  PD.WAPSoulTimer = 1800;

  OpenPopUp("soul", Sentence("SoulEarnLimit", QString::number(gift),
                             Form::Numb(std::min(limit, PD.DailySoulWhackLimit), Form::wide),
                             Form::Numb(limit, Form::wide)));
}

void WhackADediradiActivBonus::OpenPopUp(const char* icon, const QString& text) {
  if (GM.DoingOfflineMath() || PD.WhackPopupDisplay != 0) return;
  bonusText = QStringLiteral("<sprite=%1> %2").arg(icon, text);
  // Otherwise the closing planned for an earlier message would wipe this one too soon: news that
  // comes 4 seconds after the last would vanish after one.
  CancelInvoke(&WhackADediradiActivBonus::CloseAllPopUp);
  Invoke(&WhackADediradiActivBonus::CloseAllPopUp, 5);
}

void WhackADediradiActivBonus::WhackBonusActivated(int seconds) {
  const auto runsOut = [&](int id, auto& timer) {
    // The order matters: without a mark the timer isn't touched, and true comes back only in the
    // call that ends the buff.
    if (PD.ActivatedBonus[id] != 1 || (timer -= seconds) > 0) return false;
    timer = PD.ActivatedBonus[id] = 0;
    return true;
  };
  runsOut(souls, PD.WAPSoulTimer);
  for (const Buff& buff : buffs) {
    // A retired buff is skipped before the countdown, so its mark and time stay as they are.
    if (!buff.Exists(PD) || !runsOut(IdOf(buff), PD.*buff.timer)) continue;
    PD.*buff.bonus = 0;
    buff.recompute(GM, true);
  }
}

// Times are left alone, and one update of all bonuses replaces the single recomputations.
void WhackADediradiActivBonus::WhichWhackBonusActivated() {
  for (const Buff& buff : buffs)
    PD.*buff.bonus = PD.ActivatedBonus[IdOf(buff)] == 1 && buff.Exists(PD) ? buff.Strength(PD) : 0;
  GM.UpdateEveryStatsBonuses();
}

// The marks stay set on purpose of the countdown: with the time at 0, `runsOut` ends each marked
// buff that still exists, and only then is its bonus recomputed.
void WhackADediradiActivBonus::EndAll() {
  PD.WAPSoulTimer = 0;
  for (const Buff& buff : buffs) PD.*buff.timer = PD.*buff.bonus = 0;
}

QList<FactRow> WhackADediradiActivBonus::Signs() const {
  QList<FactRow> signs;
  if (PD.WhackBuffDisplay != 0) return signs;
  for (const Buff& buff : buffs) {
    if (PD.*buff.bonus == 0 || !buff.Exists(PD)) continue;
    // Rounding hides the float's error, so that 0.35 shows as 35 and not as 34.99999.
    const QString strength = Form::Percent(Round(100.0 * buff.Strength(PD)), Form::brief);
    signs << FactRow{QStringLiteral("icon/") + buff.icon, Sentence(buff.description, strength),
                     DisplayBuffTimer(PD.*buff.timer)};
  }
  return signs;
}
