/*
 * Drives the game: Advance passes a frame's seconds to delayed calls, managers and routines in
 * turn, and ReplaceRecord swaps the record that the managers work on. The constructor makes the
 * managers before it starts the first, so a Start may reach the others through the hub. Clocks and
 * the save folder come from the Machine, by default the real one.
 */
#include "GameManager.h"

#include <QDateTime>
#include <QStandardPaths>
#include <chrono>
#include <ctime>

#include "OpenCloseFeature.h"
#include "Setting.h"
#include "SettingsManager.h"
#include "Wiring.h"
#include "YearOne.h"

namespace {

// The offset turns the instant into the reading of a wall clock: at UTC+2, LocalNow is 7200 s
// ahead of UtcNow.
double SecondsSinceYearOne(const QDateTime& time) {
  static const qint64 start = YearOne().toMSecsSinceEpoch();
  return (time.toMSecsSinceEpoch() + qint64{1000} * time.offsetFromUtc() - start) / 1000.0;
}

// It counts the machine's sleep too, where the system has such a clock.
double Uptime() {
#ifdef CLOCK_BOOTTIME
  timespec time;
  if (clock_gettime(CLOCK_BOOTTIME, &time) == 0) return time.tv_sec + time.tv_nsec / 1e9;
#endif
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

constexpr float shownEvery = 0.05f;

}  // namespace

Machine ThisMachine() {
  return {
    .UtcNow = [] { return SecondsSinceYearOne(QDateTime::currentDateTimeUtc()); },
    .LocalNow = [] { return SecondsSinceYearOne(QDateTime::currentDateTime()); },
    .folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation),
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    .phone = true,
#endif
    .Uptime = Uptime,
  };
}

GameManager::GameManager(Machine machine) : device(std::move(machine)) {
  MakeManagers();
  for (Manager* manager : managers) manager->Start();
}

GameManager::~GameManager() {
  // Routines go first, since a suspended one may still refer to a manager.
  routines = {};
  for (auto last = managers.rbegin(); last != managers.rend(); ++last) delete *last;
}

void GameManager::Advance(float seconds) {
  Delayed.Advance(seconds);
  RefreshBonus += seconds;
  if (!AtTitle())
    for (Manager* manager : managers) manager->Frame(seconds);
  routines.Advance(seconds);
  emit Advanced();

  sinceShown += seconds;
  // Out of sight the sum keeps growing, so the first frame in sight emits at once. Frames of 0.02
  // s emit on the third, at 0.06.
  if (sinceShown >= shownEvery && !STM->OutOfSight) {
    sinceShown = 0;
    emit changed();
  }
}

void GameManager::ReplaceRecord(PlayerData record, const std::function<void()>& complete) {
  OCF->CloseAll();  // what a closing window pays belongs to the old record
  Delayed.CancelAll();
  routines.StopAll();

  // Assigned in place, because each manager holds a reference to this very object.
  PD = std::move(record);
  Dice.Seed(static_cast<uint32_t>(PD.RandomSeed));
  replacing = true;
  if (complete) complete();
  for (Manager* manager : managers) manager->Prepare();
  replacing = false;
  Wiring::ManagersPrepared(*this);
  // CancelAll has dropped this call as well, so it is ordered anew: after 1 s, then once a second.
  Delayed.Invoke(this, &GameManager::TimePassing, 1, 1);
}

void GameManager::TimePassing() {
  if (InPlay()) TimeRunning += 1;
}

bool GameManager::isEventActive() const {
  static const Period event = PeriodSetting("event");
  return event.Holds(device.UtcNow());
}
