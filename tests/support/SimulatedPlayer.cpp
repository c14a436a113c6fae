/*
 * Plays the game on a clock of its own, which moves by small frames while he plays and by hours
 * while he is away. A visit calls the teams home, does the rounds with a minute between them until
 * its time is up, and prepares for the absence. After that the game is advanced until it shows
 * what was earned, and the next visit can begin. Milestones are looked for after the longer waits
 * and told once each.
 */
#include "SimulatedPlayer.h"

#include "Areas.h"
#include "Challenges.h"
#include "ExitMain.h"
#include "NewGameScript.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "SaveTest.h"
#include "SaveText.h"
#include "ShowUnlock.h"
#include "Tutorial.h"

namespace {

constexpr float frame = 0.1f;
constexpr double betweenRounds = 60;

const std::pair<ShowUnlock::Feature, const char*> features[] = {
    {ShowUnlock::Quests, "quests"},
    {ShowUnlock::DeathPerks, "death perks"},
    {ShowUnlock::Talents, "talents"},
    {ShowUnlock::Map, "the map"},
    {ShowUnlock::Whack, "the whack game"},
    {ShowUnlock::Farming, "the farm"},
    {ShowUnlock::WormBreeding, "worms"},
    {ShowUnlock::Reincarnation, "reincarnation is offered"},
    {ShowUnlock::Challenges, "challenges"},
    {ShowUnlock::CowFactory, "cows"},
    {ShowUnlock::Pets, "pets"},
    {ShowUnlock::Grasshoppers, "grasshoppers"},
    {ShowUnlock::Ascension, "ascension is offered"},
    {ShowUnlock::Expeditions, "expeditions"},
    {ShowUnlock::AssemblyLine, "assembly lines"},
    {ShowUnlock::Cards, "cards"},
    {ShowUnlock::Outposts, "outposts"},
    {ShowUnlock::Portal, "the portal"},
    {ShowUnlock::SubclassTalents, "subclass talents"},
    {ShowUnlock::Transcendence, "transcendence is offered"},
    {ShowUnlock::Jewel, "the jewel"},
};

}  // namespace

// The game's three clocks all read `now`, which is declared before `GM` and so has its value when
// the game is built.
SimulatedPlayer::SimulatedPlayer(std::function<void(const QString&)> tell)
    : GM({.UtcNow = [this] { return now; },
          .LocalNow = [this] { return now; },
          .folder = {},
          .Uptime = [this] { return now; }}),
      tell(tell) {
  GM.NGS->Step1();
  GM.TUT->PlayerArrived();
}

void SimulatedPlayer::PlayADay() {
  // The last absence fills up the day. On the first, 96 minutes of play and 12 hours away leave
  // about 10.4 hours. This is worked out before the last five minutes are played, so he returns
  // shortly after the morning and `Days` has moved on.
  const double nextMorning = firstMorning + (Days() + 1) * day;
  Visit(Days() == 0 ? 90 : 10, 4);
  Visit(3, 4);
  Visit(3, 4);
  Visit(5, (nextMorning - now) / hour);
}

void SimulatedPlayer::Visit(double minutes, double hoursAway) {
  const double end = now + 60 * minutes;
  CallTeamsHome();
  BeginAnew();
  while (now < end) {
    DoTheRounds();
    Wait(betweenRounds);
  }
  PrepareToLeave(hoursAway);
  StayAway(hoursAway);
}

void SimulatedPlayer::Wait(double seconds) {
  for (const double end = now + seconds; now < end; now += frame) {
    GM.Advance(frame);
    if (GM.TUT->TutorialCurrent != 0) GM.TUT->SkipTutorial();
  }
  if (seconds >= 1) NoteMilestones();
}

// The app stays in the background, but for one night of the week.
void SimulatedPlayer::StayAway(double hours) {
  GM.OCF->CloseAll();
  if (hours > 8 && Days() % 7 == 1) {
    GM.EXM->SaveBeforeExit();
    // The record goes through its text form and back, and `value` throws if it can't be read.
    return GoOnFrom(FromText(ToText(PD)).value());
  }
  // Only the clock jumps; the game meets the hours as one gap at its next frame.
  now += hours * hour;
  ReadWhatWasEarned();
}

void SimulatedPlayer::GoOnFrom(PlayerData save) {
  // Rounds up to a whole day: a save written 1.6 days after the first morning goes on at 2.0. The
  // time must be read before the save is moved away.
  now = firstMorning + day * std::ceil((save.TimeSaved - firstMorning) / day);
  GM.ReplaceRecord(std::move(save));
  GM.ST->LoadDataFound();
  ReadWhatWasEarned();
}

void SimulatedPlayer::ReadWhatWasEarned() {
  // The clock stands still here while the game runs on. The limit is 10,000 seconds of game time.
  for (int frames = 0; GM.OPM->Current() != "OfflineResult"; ++frames) {
    if (frames > 100'000) throw std::runtime_error("The time away is never paid");
    GM.Advance(frame);
  }
  GM.OPM->OfflineResultContinueButton();
  Wait(3);
}

void SimulatedPlayer::NoteMilestones() {
  for (const auto& [feature, name] : features)
    if (GM.SHU->Unlocked(feature)) Note(name);
  // With nine areas to a world, area 9 still belongs to the first and area 10 opens world 2.
  if (PD.BestArea > areasOfWorld) Note(QString("world %1").arg((PD.BestArea - 1) / areasOfWorld + 1));
  for (const ChallengeRow& row : challenges)
    if (row.Won(PD)) Note(QString("challenge %1 won").arg(row.code));
  if (PD.ReincarnationCount > 0) Note("first reincarnation");
  if (PD.FarmingPrestigeDone > 0) Note("first fries");
  if (PD.ACUBuildingLevel > 0) Note("first building");
  if (PD.PotatoEvolutionDone) Note("sweet potatoes");
  if (PD.SkullEvolutionDone) Note("skull powder");
  if (PD.AscensionCount > 0) Note(QString("ascension %1").arg(PD.AscensionCount));
  if (PD.Transcendence > 0) Note("first transcendence");
}

// The text itself is the key, so "ascension 2" is news after "ascension 1". Times count from the
// first morning: 1565 minutes are told as "day 2, 02:05".
void SimulatedPlayer::Note(const QString& milestone) {
  if (HasMet(milestone)) return;
  met << milestone;
  const int minutes = (now - firstMorning) / 60;
  tell(QString::asprintf("day %3d, %02d:%02d  ", minutes / 1440 + 1, minutes / 60 % 24, minutes % 60) +
       milestone);
}
