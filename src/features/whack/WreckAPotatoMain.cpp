/*
 * Runs the whack game that is played by hand, and keeps its records, points and resets. PressStart
 * fills `match` and starts the countdown, after which StartAnimationOver brings up the first
 * potato. From then on Frame lets the potato age while Tap answers the player; either can lead to
 * Hit or Miss, which change score, combo and multiplier, and to the next SpawnPotato. GameFinished
 * pays out the score. Earn and NoteRecords also serve the computed games, so points and records
 * are shared.
 */
#include "WreckAPotatoMain.h"

#include "Achievements.h"
#include "AudioManager.h"
#include "Durations.h"
#include "Form.h"
#include "QuestGoal.h"
#include "Steps.h"
#include "Text.h"
#include "WhackADediradiActivBonus.h"
#include "WhackAPotatoShop.h"

namespace {

constexpr int countdown = 3;  // seconds
// Seconds after which a green potato that was left alone counts as a hit.
constexpr float greenLife = 0.75f;
constexpr float debounce = 0.05f;

}  // namespace

void WreckAPotatoMain::Prepare() {
  // The music starts only after the countdown, together with TimerGoing. A game cut off here isn't
  // paid out.
  if (TimerGoing) GM.ADM->StopWhackMusic();
  CurrentlyPlaying = TimerGoing = 0;
  match = {};
  infoPopup = shopOpen = false;
  infoBox.clear();
}

void WreckAPotatoMain::Opened() {
  // A running game goes on when the window is opened again; a finished one leaves the board.
  if (!CurrentlyPlaying) match = {};
  shopOpen = false;
  // True only on the first call, so the info shows itself once.
  infoPopup = !std::exchange(FirstToday, true);
}

void WreckAPotatoMain::OpenInfo() {
  infoPopup = !infoPopup;
  shopOpen = false;
}

void WreckAPotatoMain::OpenShop(bool open) {
  if (CurrentlyPlaying) return;
  infoPopup = false;
  shopOpen = open;
}

void WreckAPotatoMain::PressStart() {
  if (!Ready() || !infoBox.isEmpty()) return;
  shopOpen = false;
  PD.NextPlay += cooldown;
  PD.TotalGamePlayed += 1;
  CurrentlyPlaying = 1;
  // Shields are copied, so those lost in one game are back in the next.
  match = {.multiplier = PD.WreckStartMultiplier, .protection = PD.WAPProtection};
  Invoke(&WreckAPotatoMain::StartAnimationOver, countdown);
  GM.QUG->PlayWhackAPotato();
}

void WreckAPotatoMain::StartAnimationOver() {
  GM.ADM->PlayWhackMusic();
  TimerGoing = 1;
  SpawnPotato();
}

void WreckAPotatoMain::Frame(float seconds) {
  if (!CurrentlyPlaying) return;
  match.sinceStart += seconds;
  match.sinceTap += seconds;
  // Noted in every frame, so a peak stays the best score even if later misses cost points.
  NoteRecords(match.score, match.combo);
  if (!TimerGoing) return;
  match.age += seconds;
  match.time += seconds;
  if (match.time >= Length())
    GameFinished();
  else
    LetPotatoAge();
}

void WreckAPotatoMain::SpawnPotato() {
  // At most two of the fifteen holes are barred, so a free one is always left.
  do match.hole = GM.Dice.Range(0, holes);
  while (match.hole == match.whacked || match.hole == match.escaped);

  const auto drawn = [this](double chance) { return chance > GM.Dice.Range(0.0, 100.0); };
  // Gold is drawn first and green only if gold fails: with both chances at 10, about 10 percent
  // are gold, 9 green and 81 normal.
  match.kind = drawn(GoldChance()) ? Gold : drawn(GreenChance()) ? Green : Normal;
  match.age = 0;
  match.red = false;
  // Must keep the order of Kind, which is the index.
  constexpr Sight rising[] = {NormalRises, GreenRises, GoldRises};
  emit played(match.hole, rising[match.kind]);
}

void WreckAPotatoMain::LetPotatoAge() {
  if (match.kind == Green && match.age >= greenLife) {
    Hit(match.hole, Escapes, NormalPoints());
  } else if (match.age >= PD.WreckPotatoSpeed * Pow(0.8, int{match.kind})) {
    if (match.kind == Gold)
      Miss(match.hole, Escapes, 5);
    else
      Miss(match.hole, Escapes, RedPenalty());
  } else {
    // The exchange makes the change to red show only once per potato. At a speed of 2 it comes
    // after 1.3 seconds.
    if (match.kind == Normal && match.age >= RedAfter() && !std::exchange(match.red, true))
      emit played(match.hole, TurnsRed);
    return;
  }
  // Set before SpawnPotato, or the next potato could rise from the same hole at once.
  match.escaped = match.hole;
  Invoke(&WreckAPotatoMain::NotClickedOnTime, 0.02);
  SpawnPotato();
}

void WreckAPotatoMain::Tap(int hole) {
  if (!CurrentlyPlaying || hole < 0 || hole >= holes) return;
  // A tap on a potato that is just going down isn't punished as one beside.
  if (hole == match.hole || hole == match.whacked || hole == match.escaped)
    ClickAPotato(hole);
  else
    Miss(hole, StruckBeside, RedPenalty());
  emit changed();
}

// It is the potato that is up which counts, even if the tap meets one on its way down.
void WreckAPotatoMain::ClickAPotato(int hole) {
  // A second tap within 0.05 seconds is dropped, or it would strike the potato that has only just
  // risen.
  if (match.sinceTap < debounce) return;
  match.sinceTap = 0;
  GM.ACM->TotalPotatoWhacked(1);
  if (match.kind == Green)
    Miss(match.hole, Struck, GreenPenalty());
  else if (match.kind == Gold)
    Hit(match.hole, Struck, GoldPoints());
  else if (match.age <= RedAfter())
    Hit(match.hole, Struck, NormalPoints());
  else
    Miss(match.hole, Struck, RedPenalty());

  match.whacked = hole;
  match.escaped = none;
  Invoke(&WreckAPotatoMain::PotatoVanish, 0.1);
  SpawnPotato();
}

void WreckAPotatoMain::Hit(int hole, Sight sight, LargeNumber points) {
  // The points take the multiplier from before this hit; the longer combo pays from the next one
  // on.
  points *= match.multiplier;
  match.score += points;
  match.combo = std::min(match.combo + ComboPerHit(), ComboCap());
  // Whole tens of the combo count: with a start multiplier of 1, a combo of 25 gives 1 * 2 + 1 =
  // 3.
  match.multiplier = PD.WreckStartMultiplier * (match.combo / 10) + 1;
  emit played(hole, sight, u'+' + Form::Numb(points, Form::precise));
}

void WreckAPotatoMain::Miss(int hole, Sight sight, LargeNumber penalty) {
  // A shield saves the combo and the multiplier as well as the points.
  if (match.protection > 0) {
    match.protection -= 1;
    emit played(hole, sight);
    return;
  }
  penalty *= match.multiplier;
  // The score stops at 0, though the full penalty is shown: 20 points less 25 leave 0.
  match.score = match.score >= penalty ? match.score - penalty : 0;
  match.combo = 0;
  match.multiplier = PD.WreckStartMultiplier;
  emit played(hole, sight, u'-' + Form::Numb(penalty, Form::precise), true);
}

void WreckAPotatoMain::GameFinished() {
  if (!CurrentlyPlaying) return;
  if (TimerGoing) GM.ADM->StopWhackMusic();
  // A game may end during the countdown; the pending call would otherwise start music and potatoes
  // after it.
  CancelInvoke(&WreckAPotatoMain::StartAnimationOver);
  CurrentlyPlaying = TimerGoing = 0;
  NoteRecords(match.score, match.combo);
  Earn(match.score);
  GM.WAPAB->BonusQty(match.score);
  match = {.score = match.score};  // it stays on the board
}

void WreckAPotatoMain::NoteRecords(LargeNumber score, int combo) {
  PD.LastGameScoreBD = score;
  PD.BestCombo = std::max(PD.BestCombo, combo);
  PD.BestScoreBD = Max(PD.BestScoreBD, score);
  PD.BestWhackBonusMultiBD = Max(PD.BestWhackBonusMultiBD, PD.WhackScoreBonusesBD);
}

void WreckAPotatoMain::Earn(LargeNumber points) {
  PD.WreckCurrentPointBD += points;
  PD.WreckTotalPointBD += points;
  GM.ACM->WhackScore(points);
}

LargeNumber WreckAPotatoMain::Worth(int base) const {
  // The larger bonus counts, not both: a base of 10 with bonuses of 3 and 4 is worth 40.
  return base * Max(PD.WhackScoreBonusesBD, PD.AscensionWhackBonusMultiBD);
}

void WreckAPotatoMain::Ascend() {
  // Set, not added to, so banked games are lost.
  PD.NextPlay = cooldown;
  PD.WreckStartMultiplier = 1;
  AscendWithoutReset();
  GM.WAPAB->EndAll();
}

void WreckAPotatoMain::AscendWithoutReset() {
  // Ascending can only raise this bonus.
  PD.AscensionWhackBonusMultiBD = Max(PD.AscensionWhackBonusMultiBD, PD.BestWhackBonusMultiBD);
}

void WreckAPotatoMain::Transcend(double share) {
  // Must come before Ascend, which would otherwise carry the old best bonus over.
  PD.AscensionWhackBonusMultiBD = PD.BestWhackBonusMultiBD = 1;
  Ascend();
  PD.BestScoreBD = PD.LastGameScoreBD = PD.WreckCurrentPointBD = PD.WreckTotalPointBD = 0;
  PD.BestScore = PD.LastGameScore = PD.WreckCurrentPoint = PD.WreckTotalPoint = 0;
  PD.BestWhackBonusMulti = PD.AscensionWhackBonusMulti = 0;
  PD.BestCombo = 0;
  PD.WreckPotatoSpeed = 2;
  PD.GoldPotatoChance = PD.GreenPotatoChance = 10;
  GM.WAPS->KeepOnTranscendence(share);
}

int WreckAPotatoMain::Countdown() const {
  // After 1.2 seconds it shows 2. The floor of 1 covers a frame in which the time is up but the
  // first potato hasn't come.
  return CurrentlyPlaying && !TimerGoing ? std::max(1, countdown - ToInt(match.sinceStart)) : 0;
}
bool WreckAPotatoMain::Ready() const {
  return PD.NextPlay <= 0 && !CurrentlyPlaying;
}
QString WreckAPotatoMain::CooldownText() const {
  return PD.NextPlay > 0 ? Form::Countdown(PD.NextPlay) : QString();
}
QString WreckAPotatoMain::ScoreText() const {
  return Form::Numb(match.score, Form::precise);
}
QString WreckAPotatoMain::ComboText() const {
  return QString::number(match.combo);
}
double WreckAPotatoMain::ComboShare() const {
  return double(match.combo) / ComboCap();
}
int WreckAPotatoMain::CurrentMultiplier() const {
  // Between games it shows what the next one will start with, as Shields does.
  return CurrentlyPlaying ? match.multiplier : PD.WreckStartMultiplier;
}
QString WreckAPotatoMain::TimeText() const {
  return Form::Full(Length() - match.time, 2);
}
double WreckAPotatoMain::TimeShare() const {
  return 1 - match.time / Length();
}
int WreckAPotatoMain::Shields() const {
  return CurrentlyPlaying ? match.protection : PD.WAPProtection;
}
bool WreckAPotatoMain::Lights() const {
  // 0 means lit, so ClickWhackLight flips the lights by storing Lights().
  return PD.WhackLight == 0;
}
QString WreckAPotatoMain::CurrentWhackPoint() const {
  return Form::Numb(PD.WreckCurrentPointBD);
}
bool WreckAPotatoMain::Ascended() const {
  return PD.AscensionCount > 0;
}

QStringList WreckAPotatoMain::PointsOfKinds() const {
  const auto figure = [](char16_t sign, LargeNumber points) -> QString { return sign + Form::Numb(points); };
  return {figure('+', NormalPoints()), figure('+', GoldPoints()), figure('+', NormalPoints()),
          figure('-', GreenPenalty()), figure('-', RedPenalty())};
}

QList<FactRow> WreckAPotatoMain::Statistics() const {
  QList<FactRow> lines;
  const auto add = [&](const char* name, const QString& value) {
    lines << FactRow{.name = Text(name), .value = value};
  };
  add("WreckAPotatoMain.TotalGame", Form::Numb(PD.TotalGamePlayed, Form::precise));
  add("WreckAPotatoMain.LastGameScore", Form::Numb(PD.LastGameScoreBD, Form::precise));
  add("WreckAPotatoMain.BestScore", Form::Numb(PD.BestScoreBD, Form::precise));
  add("WreckAPotatoMain.HighestCombo", Form::Numb(PD.BestCombo, Form::precise));
  if (!Ascended()) return lines;
  const auto percent = [](LargeNumber factor) -> QString {
    // A factor of 1.25 is shown as 25 percent, and one below 1 as 0.
    return Form::Percent(Max(factor - 1, 0) * 100, Form::precise.Decimals(2));
  };
  add("WreckAPotatoMain.ScoreBonus", percent(PD.WhackScoreBonusesBD));
  add("WreckAPotatoMain.AscensionScoreBonus", percent(PD.AscensionWhackBonusMultiBD));
  add("WreckAPotatoMain.HighestScoreBonus", percent(PD.BestWhackBonusMultiBD));
  return lines;
}

float WreckAPotatoMain::Length() const {
  return PD.WreckDuration + Steps::WAPGameLenghtBonus(PD);
}
int WreckAPotatoMain::ComboPerHit() const {
  // Never below 1, since WhackAutoPlay divides by it.
  return std::max(1, PD.WAPComboIncrease + 1);
}
int WreckAPotatoMain::ComboCap() const {
  return Steps::WAPComboMax(PD) + 10;
}
double WreckAPotatoMain::GreenChance() const {
  // The upgrade lowers this chance, while the one in GoldChance raises its own.
  return PD.GreenPotatoChance - Steps::WAPGreenPotato(PD);
}
LargeNumber WreckAPotatoMain::NormalPoints() const {
  return Worth(Steps::WAPPointEarnedBonus(PD) + 10);
}
