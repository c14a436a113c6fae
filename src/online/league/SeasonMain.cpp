#include "SeasonMain.h"

#include <QDateTime>
#include <QLocale>

#include "BattleGameOver.h"
#include "CloudSaves.h"
#include "Durations.h"
#include "Form.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "SaveTest.h"
#include "Setting.h"
#include "StartingScreen.h"
#include "Text.h"

namespace {

constexpr float betweenSwitches = 60;

const Period& Season() {
  static const Period season = PeriodSetting("league");
  return season;
}

}  // namespace

void SeasonMain::Prepare() {
  switching = ending = false;
  CloseReceipt();
  Invoke(&SeasonMain::isLeagueActiveCheck, 60, 60);
}

void SeasonMain::Frame(float seconds) {
  NextSwitch += seconds;
}

// The season

bool SeasonMain::isLeagueActive() const {
  return Season().Holds(GM.device.UtcNow());
}

// Who has no other farm to go to is told once.
void SeasonMain::CloseLeagueEnding() {
  ending = false;
  if (!SwitchOffered()) CancelInvoke(&SeasonMain::isLeagueActiveCheck);
}

void SeasonMain::isLeagueActiveCheck() {
  const bool active = isLeagueActive();
  if (!active && !wasActive && InLeague()) ending = true;
  wasActive = active;
}

QString SeasonMain::LeagueDate() const {
  const auto date = [](const char* setting) {
    return QLocale().toString(QDateTime::fromString(Setting(setting), Qt::ISODate),
                              Text("TranslationOneTime.DateFormat"));
  };
  return Text("SeasonMain.LeagueDate", date("league.start"), date("league.end"));
}

QString SeasonMain::TimeLeft() const {
  const double now = GM.device.UtcNow();
  if (now > Season().end) return Text("SeasonMain.Over");
  if (now < Season().start) return Text("SeasonMain.untilNextLeague", Form::Timespan(Season().start - now));
  return Text("SeasonMain.remainingDuration", Form::Timespan(Season().end - now));
}

// The two slots

bool SeasonMain::InLeague() const {
  return ::InLeague(PD);
}
bool SeasonMain::Joined() const {
  return InLeague() || GM.STS->League->Newest().TimePlayed > 0;
}
SaveSlot* SeasonMain::Other() const {
  return InLeague() ? GM.STS->Main : GM.STS->League;
}

// The league can always be left, but entered only while it runs.
bool SeasonMain::SwitchOffered() const {
  return Other()->CanLoad();
}
bool SeasonMain::CanSwitch() const {
  return SwitchOffered() && NextSwitch >= betweenSwitches && GM.phase == Phase::Playing;
}
QString SeasonMain::SwitchText() const {
  if (NextSwitch < betweenSwitches)
    return Text("SeasonMain.SwitchDelay",
                Form::Numb(betweenSwitches - NextSwitch, Form::precise.Decimals(1)));
  return Text(InLeague() ? "SeasonMain.SwitchNormal" : "SeasonMain.SwitchLeague");
}

void SeasonMain::ClickSwitchSaveFile() {
  if (!CanSwitch()) return;
  ending = false;
  GM.OCF->CloseAll();
  GM.Run(LeaveFarm());
}

// What a closing window has asked belongs to the farm that is left, and so does an absence that has just
// begun, or a reset.
Routine SeasonMain::LeaveFarm() {
  while (GM.phase != Phase::Playing || !GM.PETM->Screen->SaveQuestion().isEmpty() || !GM.SVM->MaySave())
    co_await NextFrame{};
  if (!CanSwitch()) co_return;  // it may have been asked for twice meanwhile
  GM.BGO->GameOver();           // the running fight's skulls are this farm's
  const bool written = GM.SVM->WriteNow();
  NextSwitch = 0;
  switching = true;
  // Another device may go on with the farm that is left, so its upload gets the time that it needs.
  GM.CLD->Save(SaveManager::Silent);
  for (int poll = 0; poll < 45 && !GM.CLD->Saved(); ++poll) co_await Seconds{0.1};
  if (written || GM.CLD->Saved()) {
    Invoke(&SeasonMain::SwitchSaveFile, 0.5);
  } else {
    switching = false;
    SwitchFailed();
  }
}

void SeasonMain::SwitchSaveFile() {
  switching = false;
  const auto again = [this] {
    GM.SVM->WriteNow();
    SwitchSaveFile();
  };
  // Another farm may have been copied there meanwhile.
  if (const char* trouble = GM.SVM->Read(Other()->slot).trouble) GM.SVM->Show(Text(trouble), true, 20);
  if (!GM.STS->Decided(*Other(), again)) return;
  if (Other()->FromALaterVersion() || !GM.SVM->readFile(Other()->slot)) return SwitchFailed();
  GM.ST->LoadDataFound();
}

void SeasonMain::SwitchFailed() {
  GM.NTM->ShowNotice(Text("SeasonMain.SwitchFailed"));
}
