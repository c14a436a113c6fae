#include "Tutorial.h"

#include <utility>

#include "OpenCloseFeature.h"
#include "Text.h"
#include "TutorialParts.h"
#include "WhackADediradiActivBonus.h"
#include "Windows.h"
#include "WreckAPotatoMain.h"

using namespace TutorialParts;

namespace {

constexpr double readingTime = 0.5;
constexpr double eventReadingTime = 1;
constexpr double talentRetry = 5;

// No potato comes during the first parts.
bool HoldsTheFight(int part) {
  return part <= Skulls;
}

// Progress alone says nothing: the farmer makes it while the welcome waits for an absent player.
bool PlayedByHand(const PlayerData& PD) {
  return PD.BattleUpgradeAttackLevel > 0 || PD.BattleUpgradeHPLevel > 0 || PD.ReincarnationCount > 0 ||
         PD.AscensionCount > 0;
}

}  // namespace

void Tutorial::Prepare() {
  TutorialPart = TutorialCurrent = MultiTutorial = PD.TutorialOn = 0;
  evolution = false;

  // A game that was played before there was a guide: its player knows what he has, and keeps it.
  if (PD.*Numbered(Welcome).done != 0 || !PlayedByHand(PD)) return;
  for (int part = Count; part > Welcome; --part) {
    const TutorialLesson& lesson = Numbered(part);
    if (GM.SHU->Unlocked(WindowNamed(lesson.steps[0].window)->feature) && GM.SHU->Unlocked(lesson.within))
      PD.*lesson.done = 1;
  }
  PD.*Numbered(Welcome).done = 1;
}

void Tutorial::Frame(float) {
  if (TutorialCurrent == 0 || Welcoming()) return;
  if (!Guides()) return TurnOff();  // the setting also ends the part in progress
  // What a new life has locked again is shown when it opens, and the other parts don't wait for it.
  const char* awaited = Numbered(TutorialPart).steps[TutorialCurrent - 1].window;
  if (awaited && !GM.SHU->Unlocked(WindowNamed(awaited)->feature)) return TurnOff();
  if (GM.WAP->CurrentlyPlaying != 0 && TutorialPart == Whack && TutorialCurrent == 2) GoTo(Whack, 3);
  if (!TopicClosed() || GM.phase >= Phase::Returning) return;
  // She never talks about a closed window. Who leaves one in which he has a free hand has heard enough.
  const TutorialLesson& lesson = Numbered(TutorialPart);
  if (!lesson.steps[TutorialCurrent - 1].handsOn) return Resume();
  if (TutorialCurrent < std::ssize(lesson.steps))
    if (const char* next = lesson.steps[TutorialCurrent].window)
      return GoTo(TutorialPart, TutorialCurrent + (GM.OCF->IsOpen(next) ? 2 : 1));
  PD.*lesson.done = 1;
  TurnOff();
}

bool Tutorial::TopicClosed() const {
  return !topic.isEmpty() && GM.OCF->Current() != topic;
}

void Tutorial::Resume() {
  if (TopicClosed()) {
    GM.OCF->Open(topic);
    topic = GM.OCF->Current();  // none, if it won't open any more
    Numbered(TutorialPart).shows(GM);
  }
  PD.TutorialOn = HoldsTheFight(TutorialPart);
}

bool Tutorial::Guides() const {
  return PD.TutorialDisplay == 0 && PD.*Numbered(Welcome).done != 0;
}

bool Tutorial::Withholds(int part) const {
  const bool inProgress = TutorialCurrent != 0 && TutorialPart == part;
  return Guides() && PD.*Numbered(part).done == 0 && !inProgress;
}

bool Tutorial::Welcoming() const {
  return TutorialCurrent != 0 && TutorialPart == Welcome;
}

// Beginning a part

void Tutorial::PlayerArrived() {
  if (TutorialCurrent != 0)
    Resume();
  else if (PD.*Numbered(Welcome).done == 0 && PD.NewGame > 0)
    GoTo(Welcome, 1);
}

bool Tutorial::MayBegin(int part) const {
  return Withholds(part) && TutorialCurrent == 0 && PD.TutorialOn == 0 && PD.NewGame > 0 &&
         !GM.DoingOfflineMath() && GM.WAP->CurrentlyPlaying == 0;
}

void Tutorial::FirstHint(int part) {
  const TutorialLesson& lesson = Numbered(part);
  // The end of a whack game is his, with its score and its prize.
  if (!MayBegin(part) || GM.OCF->IsOpen("WreckAPotato") || !lesson.ready(GM)) return;
  // Who switches the guide on late has outgrown some windows, and the next parts must not wait for theirs.
  if (!WindowNamed(lesson.steps[0].window)->present(GM)) {
    PD.*lesson.done = 1;
    return;
  }
  GoTo(part, GM.OCF->IsOpen(lesson.steps[0].window) ? 2 : 1);
  // Beside a window in use her arrow is enough: nothing is shut, and the fight goes on.
  if (TutorialCurrent == 1 && !GM.OCF->Current().isEmpty()) PD.TutorialOn = 0;
}

// Whoever reads one of the first windows is left in peace for a while.
void Tutorial::FarmerFell() {
  if (PD.DeathCounter > 2 || !GM.OCF->IsAnyOpen({"BattleUpgrade", "BattleStatsMenu", "PlayerStats", "Info"}))
    FirstHint(Skulls);
}

void Tutorial::LevelGained() {
  const bool reading =
      GM.OCF->IsAnyOpen({"BattleDeathScreen", "BattleUpgrade", "BattleStatsMenu", "PlayerStats", "Info"});
  if (PD.CurrentLevel >= (reading ? 20 : 10)) TalentHint();
}

void Tutorial::TalentHint() {
  CancelInvoke(&Tutorial::TalentHint);
  FirstHint(Talents);
  if (Withholds(Talents)) Invoke(&Tutorial::TalentHint, talentRetry);
}

void Tutorial::WindowOpened(const char* name) {
  const OpenCloseFeature& windows = *GM.OCF;
  if (windows.IsOpen("Evolution")) evolution = false;

  if (TutorialCurrent != 0) {
    const char* awaited = Numbered(TutorialPart).steps[TutorialCurrent - 1].window;
    const bool cardsComeFrom = awaited && TutorialPart == Cards && windows.IsOpen("Expedition");
    if (!qstrcmp(awaited, name) || cardsComeFrom) GoTo(TutorialPart, TutorialCurrent + 1);
  } else {
    // These are open for a while before she calls.
    for (const int part : {Whack, Portal})
      if (windows.IsOpen(Numbered(part).steps[0].window) && MayBegin(part)) GoTo(part, 2);
  }

  const bool early =
      windows.IsAnyOpen({"BattleDeathScreen", "BattleUpgrade", "BattleStatsMenu", "PlayerStats"});
  if (early && PD.DeathCounter > 1) FirstHint(Skulls);
  if ((early || windows.IsOpen("Info")) && PD.*Numbered(Skulls).done != 0 && PD.TotalLevel >= 10)
    TalentHint();
}

// Going through it

void Tutorial::GoTo(int part, int step) {
  TutorialPart = part;
  TutorialCurrent = step;
  PD.TutorialOn = HoldsTheFight(part);
  LetRead(readingTime);
  const TutorialStep& now = Numbered(part).steps[step - 1];
  topic = now.window ? QString() : GM.OCF->Current();
  if (!topic.isEmpty()) Numbered(part).shows(GM);
  now.reached(GM);
}

void Tutorial::LetRead(double seconds) {
  read = false;
  CancelInvoke(&Tutorial::ContinueIconOn);
  Invoke(&Tutorial::ContinueIconOn, seconds);
}

void Tutorial::PressContinue() {
  if (!CanContinue()) return;
  if (MultiTutorial != 0) return TurnEventPage();
  const TutorialLesson& lesson = Numbered(TutorialPart);
  // Words about a window need that window.
  if (const char* window = Step()->window) return GM.OCF->Open(window);
  if (TutorialCurrent < std::ssize(lesson.steps)) return GoTo(TutorialPart, TutorialCurrent + 1);
  PD.*lesson.done = 1;
  TurnOff();
  GM.SHU->CurrentUnlock();
}

void Tutorial::SkipTutorial() {
  if (!CanSkip() || std::exchange(evolution, false)) return;
  PD.*Numbered(TutorialPart).done = 1;
  GM.SHU->CurrentUnlock();  // while this part still keeps the next hint away
  TurnOff();
}

void Tutorial::TurnOff() {
  TutorialCurrent = PD.TutorialOn = 0;
}

// The boss event's pages

void Tutorial::MultiplayerTutoPart1() {
  if (MultiTutorial != 0 || PD.EventTutorial1 != 0 || PD.*Numbered(Welcome).done == 0) return;
  if (PD.TutorialOn != 0) return GM.OCF->CloseAll();
  if (GM.OCF->IsOpen("MPEvent")) TurnEventPage();
}

void Tutorial::TurnEventPage() {
  PD.EventTutorial1 = MultiTutorial == std::ssize(EventPages());
  MultiTutorial = PD.EventTutorial1 ? 0 : MultiTutorial + 1;
  PD.TutorialOn = MultiTutorial != 0;
  LetRead(eventReadingTime);
}

void Tutorial::WindowsClosed() {
  if (PD.EventTutorial1 == 0 && !Welcoming()) MultiTutorial = PD.TutorialOn = 0;
}

// What the stage shows

// She says no word until he has seen his prize.
bool Tutorial::WatchesHimWhack() const {
  return TutorialCurrent != 0 && TutorialPart == Whack &&
         (GM.WAP->CurrentlyPlaying != 0 || !GM.WAPAB->BonusText().isEmpty());
}

const TutorialStep* Tutorial::Step() const {
  if (WatchesHimWhack()) return nullptr;
  if (MultiTutorial != 0) return &EventPages()[MultiTutorial - 1];
  if (evolution) return &EvolutionHint();
  return TutorialCurrent != 0 ? &Numbered(TutorialPart).steps[TutorialCurrent - 1] : nullptr;
}

bool Tutorial::Showing() const {
  return Step();
}

bool Tutorial::Telling() const {
  return Step() && !Step()->window;
}

bool Tutorial::Insists() const {
  return (Telling() && !Step()->handsOn) || (Showing() && PD.TutorialOn != 0 && GM.OCF->Current().isEmpty());
}

QString Tutorial::Speech() const {
  const TutorialStep* step = Step();
  if (!step) return {};
  if (step->window) {
    // Over an open window the arrow is enough, unless the fight waits.
    const bool busyElsewhere = !GM.OCF->Current().isEmpty() && PD.TutorialOn == 0;
    if (busyElsewhere) return {};
    const QString hint = Text(step->texts[0], Text(QByteArray("OpenCloseFeature.") + step->window));
    const DockDrawer* drawer = GM.OCF->DrawerOf(step->window);
    return drawer ? Text("Tutorial.InDrawer", hint, drawer->Title()) : hint;
  }
  if (const char* text = step->fulfilled(PD)) return Text(text);
  QStringList sentences;
  for (const char* text : step->texts) sentences << Text(text);
  return sentences.join(' ');
}

QStringList Tutorial::Aims() const {
  const TutorialStep* step = Step();
  if (step && step->window) return GM.OCF->WayTo(step->window);
  return step && step->aim ? QString(step->aim).split('|') : QStringList();
}

bool Tutorial::CanContinue() const {
  const bool secondHint = !evolution && TutorialCurrent > 1 && HoldsTheFight(TutorialPart);
  return read && (Telling() || secondHint);
}

bool Tutorial::CanSkip() const {
  return Showing() && MultiTutorial == 0;
}
