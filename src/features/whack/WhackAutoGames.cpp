// The cooldown, and the games that nobody plays.
#include "Achievements.h"
#include "Durations.h"
#include "Form.h"
#include "QuestGoal.h"
#include "Steps.h"
#include "Text.h"
#include "WhackADediradiActivBonus.h"
#include "WreckAPotatoMain.h"

// A long step may leave it far below 0: that is a bank of games.
void WreckAPotatoMain::WreckTimer(float steps) {
  // A step takes 0.02 seconds off the wait, so 50 steps take off one second. At 0 or below it
  // stops, and a running game holds the wait still.
  if (PD.NextPlay > 0 && !CurrentlyPlaying) PD.NextPlay -= 0.02f * steps;
}

void WreckAPotatoMain::InstaComplete() {
  if (Ready() && AutoWhackOwned()) PlayInstantly();
}

double WreckAPotatoMain::AutoWhackShare() const {
  return Steps::autoWhackBase + Steps::WAPAutoWhackMinimum(PD) + 0.25 * PD.SoulAutoWhackMinimum;
}

void WreckAPotatoMain::PlayInstantly() {
  const double share = AutoWhackShare();
  // Even without a best score a game brings 200: a best of 400 at a share of 0.25 gives 100, which
  // is raised to 200.
  const auto atLeast200 = [](LargeNumber score) { return Max(Round(score), 200); };
  // Added, not set, so that a bank is used up game by game: from -700 the wait goes to -400, and
  // the next game is ready at once.
  PD.NextPlay += cooldown;
  Earn(atLeast200(PD.BestScoreBD * share));
  GM.WAPAB->BonusQty(atLeast200(PD.BestScoreBD), share);
  GM.ACM->TotalPotatoWhacked(10);
  GM.QUG->PlayWhackAPotato();
}

// While the player is away, owning it is enough, and the timer keeps what it is owed.
void WreckAPotatoMain::TriggerInstaCompleteAuto(int seconds) {
  const bool away = GM.DoingOfflineMath();
  // At home the switch must be on as well.
  if (!AutoWhackOwned() || !(PD.AutoWhackAutoOn >= 1 || (away && AutoWhackAutoOwned()))) return;
  int32_t& timer = PD.AutoWhackAutoTimer;
  if (timer >= 1) timer -= seconds;
  // At home, time that passes while no game is ready isn't owed: the timer stays at 0 until one
  // is.
  if (timer < 1 && !Ready() && !away) timer = 0;
  constexpr int mostOwed = 30 * aDay;  // longer than any absence
  timer = std::max(timer, -mostOwed);
  // Each game needs both a timer that has run out and a wait that is over. A timer of 100 after
  // 2000 seconds is at -1900; at 900 a game it goes to -1000, -100 and 800, so up to three games
  // are played, fewer if the bank runs dry first.
  while (timer < 1 && Ready()) {
    // Levels of 1 and 2 give 900 - 300 - 120 = 480 seconds. The floor of 300 equals the cooldown.
    timer += std::max(300, 900 - 300 * PD.SoulWhackAllDay - 60 * PD.WAPAutoWhackAutoTimer);
    PlayInstantly();
  }
}

void WreckAPotatoMain::AutoWhackAutoOnOff() {
  PD.AutoWhackAutoOn = AutoWhackAutoOwned() && PD.AutoWhackAutoOn == 0;
}

double WreckAPotatoMain::AutoPlayPace() const {
  // The floor keeps the division in WhackAutoPlay away from 0 and allows at most 20 potatoes a
  // second.
  return Max(0.05, 1 - Steps::WAPAutoPlaySpeed(PD));
}

// A faultless game of the potatoes that are to be expected: first the combo climbs, then it stays at its cap.
void WreckAPotatoMain::WhackAutoPlay() {
  // The wait for the next game plays no part here; a charge is the price.
  if (CurrentlyPlaying || !infoBox.isEmpty() || PD.WAPAutoPlayCurrent <= 0) return;
  const int potatoes = ToInt(Length() / AutoPlayPace());
  const double gold = GoldChance() * 0.01 * potatoes;
  const double green = GreenChance() * 0.01 * potatoes;
  // With 60 potatoes and both chances at 10, gold and green are 6 each, and 60 - (6 + 9) = 45 are
  // normal.
  const double normal = potatoes - (gold + 1.5 * green);
  const int perHit = ComboPerHit();
  const int hitsToCap = ComboCap() / perHit;

  LargeNumber score;
  // Scores this part of the game, and tells its potatoes.
  const auto play = [&](double part, float multiplier) {
    score += gold * part * NormalPoints() * multiplier * 5;
    score += green * part * NormalPoints() * multiplier;
    score += normal * part * NormalPoints() * multiplier;
    return std::array{Form::Numb(BD(gold * part), Form::precise), Form::Numb(BD(green * part), Form::precise),
                      Form::Numb(BD(normal * part), Form::precise)};
  };
  // The multiplier at half the combo that this part reaches, standing for the whole climb. 60
  // potatoes, a part of 0.5 and 2 per hit reach a combo of 60; half of it gives 3 + 1 = 4, while a
  // cap of 60 gives 7.
  const auto halfWayUp = [&](float part) { return std::floor(potatoes * part * perHit * 0.05f) + 1; };
  // If the cap comes before the last potato, the game is scored in two parts; otherwise all of it
  // is climb.
  if (hitsToCap < potatoes) {
    const double climb = double(hitsToCap) / potatoes;
    const auto climbing = play(climb, halfWayUp(climb));
    const auto atCap = play(1 - climb, std::floor(ComboCap() * 0.1f) + 1);
    infoBox = Text("WreckAPotatoMain.AutoPlayReward", climbing[0], climbing[1], climbing[2], atCap[0],
                   atCap[1], atCap[2], Form::Numb(score, Form::precise));
  } else {
    const auto all = play(1, halfWayUp(1));
    infoBox =
        Text("WreckAPotatoMain.AutoPlayReward2", all[0], all[1], all[2], Form::Numb(score, Form::precise));
  }
  Invoke(&WreckAPotatoMain::CloseAutoBox, 10);

  NoteRecords(score, std::min(potatoes * perHit, ComboCap()));
  PD.WAPAutoPlayCurrent -= 1;
  if (PD.WAPAutoPlayCurrent > 0) infoBox += "\n\n" + Text("WreckAPotatoMain.AutoPlayAgain");
  Earn(score);
  GM.WAPAB->BonusQty(score);
  GM.ACM->TotalPotatoWhacked(potatoes);
  GM.QUG->PlayWhackAPotato();
}

void WreckAPotatoMain::CloseAutoBox() {
  // The player may close the box early; the pending call would then shut a later box too soon.
  CancelInvoke(&WreckAPotatoMain::CloseAutoBox);
  infoBox.clear();
}

bool WreckAPotatoMain::AutoWhackOwned() const {
  return PD.AutoWhackLevel >= 1;
}
bool WreckAPotatoMain::AutoWhackAutoOwned() const {
  return PD.SoulAutoWhackAuto >= 1;
}
QString WreckAPotatoMain::AutoWhackAutoTimerText() const {
  const bool runs = AutoWhackOwned() && PD.AutoWhackAutoOn >= 1;
  // A timer below 0 is owed games, shown as 0.
  return runs ? Form::Countdown(std::max(0, PD.AutoWhackAutoTimer)) : QString();
}
bool WreckAPotatoMain::AutoPlayOwned() const {
  return PD.WAPAutoPlay > 0;
}
