/*
 * Decides which copy of a slot counts, the device's or the server's, and turns presses on the
 * title screen into a loaded or a new game. Each slot compares the chapters of its two copies; if
 * neither follows the other, the player has to choose. A press may have to wait for the server or
 * for that choice, so Decided keeps it as a function and it later runs again from its first check.
 * The language and the mute chosen here are applied after a record has been read, so that they
 * outlast it.
 */
#include "StartingScreen.h"

#include <QDateTime>
#include <QLocale>

#include "AudioManager.h"
#include "CloudSaves.h"
#include "Durations.h"
#include "Form.h"
#include "OpeningMain.h"
#include "SaveTest.h"
#include "SeasonMain.h"
#include "Setting.h"
#include "Text.h"
#include "TranslationOneTime.h"
#include "YearOne.h"

namespace {

constexpr int confirmations = 10;
constexpr double worthShowing = 10;  // seconds played
constexpr double worthAWarning = 60;

QString DateOf(double secondsSinceYearOne) {
  // The clamp keeps a damaged time within what a date can show: 3e11 seconds are about 9,500
  // years.
  return QLocale().toString(YearOne().addSecs(ToInt<qint64>(std::clamp(secondsSinceYearOne, 0.0, 3e11))),
                            QLocale::ShortFormat);
}

}  // namespace

// A slot

SaveSummary::SaveSummary(const PlayerData& record)
    : AscensionCount(record.AscensionCount),
      ReincarnationLevel(record.ReincarnationLevel),
      TimePlayed(record.TimePlayed),
      TimeSaved(record.TimeSaved),
      Language(record.Language),
      Version(record.GameVersion),
      LeagueReward(InLeague(record) ? record.League1CanClaimReward : record.League1RewardClaimed),
      CurrentLeague(record.CurrentLeague),
      chapters(record) {}

// InTheCloud is true only if there is an online copy, so it can be read without another test.
SaveSummary SaveSlot::Newest() const {
  return InTheCloud() ? *online : local.value_or(SaveSummary());
}

bool SaveSlot::Rivals() const {
  return local && online && !local->chapters.Follow(online->chapters) &&
         !online->chapters.Follow(local->chapters);
}

// With one copy, that one counts. With two, the device's wins if it follows the server's, and also
// between rivals until the player picks the cloud.
bool SaveSlot::InTheCloud() const {
  if (!local || !online) return online.has_value();
  return Rivals() ? choice == Cloud : !local->chapters.Follow(online->chapters);
}

// Either copy is enough to refuse the slot, even the one that wouldn't be loaded. A missing copy
// counts as version 0.
bool SaveSlot::FromALaterVersion() const {
  return std::max(local ? local->Version : 0, online ? online->Version : 0) > SaveTest::newestVersion;
}

// Rival farms count as played however short they are, as there is a choice to make.
bool SaveSlot::Played() const {
  return Newest().TimePlayed > worthShowing || Undecided();
}

// The slot of a league that is over makes room for the next, once the main slot has taken what it earned.
bool SaveSlot::CanLoad() const {
  return slot == SaveManager::MainSlot ? local || online : GM.SEMA->isLeagueActive() && RunningLeague();
}
bool SaveSlot::CanStart() const {
  if (slot == SaveManager::MainSlot) return true;
  return GM.SEMA->isLeagueActive() && !RunningLeague() && !PrizesWait();
}
// If the league slot holds league 3, now over, and the main slot is still at 2, prizes wait and
// the league slot can neither load nor start. Once the main slot is at 3, a new league game can
// start.
bool SaveSlot::PrizesWait() const {
  return slot == SaveManager::LeagueSlot && !CanLoad() &&
         GM.STS->Main->Newest().CurrentLeague < Newest().CurrentLeague;
}
bool SaveSlot::RunningLeague() const {
  return (local || online) && Newest().CurrentLeague == GM.SEMA->currentLeague;
}

QList<FactRow> SaveSlot::Summary() const {
  return Facts(Newest(), InTheCloud());
}
QList<FactRow> SaveSlot::FileSummary() const {
  return Facts(local.value_or(SaveSummary()), false);
}
QList<FactRow> SaveSlot::CloudSummary() const {
  return Facts(online.value_or(SaveSummary()), true);
}

QList<FactRow> SaveSlot::Facts(const SaveSummary& save, bool cloud) const {
  const bool league = slot == SaveManager::LeagueSlot;
  const auto fact = [&](const char* icon, int name, const QString& value) {
    // A league slot that is free for a new game shows dashes too, although the old league's save
    // may still be there.
    return FactRow{icon, Text(Indexed("StartingScreen.Summary", name)),
                   save.TimePlayed <= worthShowing || (league && CanStart()) ? "--" : value};
  };
  return {fact("icon/ascension", 0, Form::Numb(save.AscensionCount, league ? Form::wide : Form::usual)),
          fact("icon/clock", 2, Form::DaysAndSeconds(save.TimePlayed)),
          fact("icon/reincarnation", 1, Form::Numb(save.ReincarnationLevel)),
          fact(cloud ? "icon/cloud" : "icon/save", 3, DateOf(save.TimeSaved))};
}

void SaveSlot::Load() {
  GM.STS->LoadData(*this);
}
void SaveSlot::StartNewGame() {
  GM.STS->StartNewGame(*this);
}

// The screen

StartingScreen::StartingScreen(GameManager& gm)
    : Manager(gm),
      Main(new SaveSlot(SaveManager::MainSlot, *this, gm)),
      League(new SaveSlot(SaveManager::LeagueSlot, *this, gm)) {}

void StartingScreen::GetSaveInfo() {
  // The main slot is read last, so its trouble replaces the league's in the one message there is.
  // Without trouble, an earlier message stays.
  for (SaveSlot* slot : {League, Main})
    if (const char* trouble = GM.SVM->Read(slot->slot).trouble) info = trouble;
}

void StartingScreen::DisplaySaveInformation() {
  // The language follows whichever slot was saved last, the main one on a tie. A time of 0 means
  // that there is no save to follow.
  const SaveSummary last = std::ranges::max(Main->Newest(), League->Newest(), {}, &SaveSummary::TimeSaved);
  if (!languageChosen && last.TimeSaved > 0) GM.TOT->Choose(last.Language);
}

void StartingScreen::ClickLanguage(int language) {
  // Stays set from now on, so no save changes the language again.
  languageChosen = true;
  GM.TOT->Choose(language);
}

// A second press finds the game already on its way.
bool StartingScreen::Waiting() const {
  return GM.phase == Phase::Title;
}

// The server comes first, because its answer may bring a copy that makes a choice necessary. On
// false the caller must stop at once. `again` is kept beyond this call, so it may hold only what
// lives as long as the screen.
bool StartingScreen::Decided(SaveSlot& slot, const std::function<void()>& again) {
  if (GM.CLD->AnswerComes()) {
    GM.Run(GM.OPM->AwaitTheCloud(again));
    return false;
  }
  if (!slot.Undecided()) return true;
  choice = &slot;
  chosen = again;
  return false;
}

void StartingScreen::Choose(bool cloud) {
  // Taken before closing, which clears it.
  SaveSlot* slot = Choice();
  CloseChoice();
  if (!slot) return;
  slot->choice = cloud ? SaveSlot::Cloud : SaveSlot::Device;
  DisplaySaveInformation();
  // Emptied before it is called, since the repeated press may come through Decided and store a new
  // function here.
  std::exchange(chosen, {})();
}

void StartingScreen::LoadData(SaveSlot& slot) {
  if (!Waiting()) return;
  // The checks below go by the summaries, so these must be fresh. A press that Decided repeats
  // reads them again.
  GetSaveInfo();  // another farm may have been copied there meanwhile
  if (!slot.CanLoad()) return;
  if (slot.FromALaterVersion()) {
    info = "StartingScreen.WrongVersion";
    return;
  }
  if (!Decided(slot, [&] { LoadData(slot); })) return;
  // The record read next brings its own language; the one chosen on this screen is put back over
  // it.
  const int language = PD.Language;
  // If reading fails the title screen stays, and the slots are read again to show the trouble.
  if (!GM.SVM->readFile(slot.slot)) return GetSaveInfo();
  if (languageChosen) GM.TOT->Choose(language);
  MuteIfAsked();
  GM.ST->LoadDataFound();
}

void StartingScreen::StartNewGame(SaveSlot& slot) {
  if (!Waiting()) return;
  GetSaveInfo();  // as above
  // His own things come from the main farm.
  if (!slot.CanStart() || !Decided(*Main, [&] { StartNewGame(slot); })) return;
  if (&slot == League) {
    Begin(NewGameScript::NewGamePlus);
  } else if (slot.Newest().TimePlayed > worthAWarning) {
    // A second press on the button closes the window again. After exactly 60 seconds of play or
    // less there is no warning, and the new game starts at once.
    warning = !warning;
  } else {
    // A game that has only just begun may follow a long one, and hold what the player owns.
    Begin(slot.CanLoad() ? NewGameScript::NewGame : NewGameScript::FreshGame);
  }
}

void StartingScreen::ClickYesNewGame() {
  // The tenth press starts the game. Presses count only while the window is open, and refusing
  // sets them back to 0.
  if (WarningWindow() && ++NewGameCount >= confirmations) Begin(NewGameScript::NewGame);
}

void StartingScreen::ClickNoNewGame() {
  NewGameCount = 0;
  warning = false;
}

void StartingScreen::Begin(NewGameScript::GameMode mode) {
  GM.OPM->StartNewGame(mode);
  // After the start, because the new game's record brings its own volume.
  MuteIfAsked();
}

// Once: what the player does to the sound in the game holds at the next title screen.
void StartingScreen::MuteIfAsked() {
  if (std::exchange(muted, false)) GM.ADM->MuteAll();
}

// Hidden in other phases, such as the wait for the server, but not forgotten: it shows again when
// the phase comes back.
SaveSlot* StartingScreen::Choice() const {
  return Waiting() || GM.phase == Phase::Playing ? choice : nullptr;
}
bool StartingScreen::WarningWindow() const {
  return warning && Waiting();
}
// Counts down from 10 as the player confirms.
int StartingScreen::NewGameCountLeft() const {
  return confirmations - NewGameCount;
}
QString StartingScreen::UpdateInfoBoxText() const {
  return info ? Text(info) : QString();
}
bool StartingScreen::SeasonKnown() const {
  return Main->Newest().AscensionCount > 0 || League->Newest().TimePlayed > 0;
}
bool StartingScreen::EventActive() const {
  return GM.isEventActive();
}
// The event's name, and under it the days of this year's. An end at midnight is the end of the day before.
QString StartingScreen::EventNotice() const {
  const auto day = [](const char* setting, int seconds = 0) {
    return QLocale().toString(QDateTime::fromString(Setting(setting), Qt::ISODate).addSecs(seconds).date(),
                              QLocale::ShortFormat);
  };
  return Text("StartingScreen.AnniversaryEvent1", day("event.start"), day("event.end", -1));
}

QString StartingScreen::PlatformID() const {
  if (!GM.device.player.getPlayerId()) return Text("OpeningMain.PlatformNotConnected");
  return Text("OpeningMain.GoogleID") + " : " + GM.device.player.ShownId();
}
// Closing the warning is remembered only in memory, so it returns at the next start of the app if
// nobody is signed in.
bool StartingScreen::SignInWarning() const {
  return !signInWarningRead && !GM.device.player.getPlayerId();
}
