#include "GameManager.h"

#include <QDateTime>
#include <QStandardPaths>
#include <cmath>

#include "BattleEnemies.h"
#include "BattleGameOver.h"
#include "BattleMap.h"
#include "BonusesFunction.h"
#include "CloudSaves.h"
#include "LargeNumber.h"
#include "OfflineMath.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "SaveManager.h"
#include "Setting.h"
#include "SettingsManager.h"
#include "Text.h"
#include "Tutorial.h"
#include "WsClient.h"

namespace {

double SecondsSinceYearOne(const QDateTime& time) {
  static const qint64 start = QDateTime(QDate(1, 1, 1), QTime(0, 0), Qt::UTC).toMSecsSinceEpoch();
  return (time.toMSecsSinceEpoch() + qint64{1000} * time.offsetFromUtc() - start) / 1000.0;
}

constexpr float shownEvery = 0.05f;
constexpr float stuckAfter = 90;
constexpr float autoSaveEvery = 30;
constexpr float autoSaveOnlineEvery = 1800;
constexpr double shortestAbsence = 60;
constexpr double longestAbsence = 160'000;

}  // namespace

Machine ThisMachine() {
  return {
    .UtcNow = [] { return SecondsSinceYearOne(QDateTime::currentDateTimeUtc()); },
    .LocalNow = [] { return SecondsSinceYearOne(QDateTime::currentDateTime()); },
    .folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation),
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    .phone = true,
#endif
  };
}

GameManager::GameManager(Machine machine) : device(std::move(machine)) {
  MakeManagers();
  for (Manager* manager : managers) manager->Start();
  Delayed.Invoke(this, &GameManager::TimePassing, 1, 1);
}

GameManager::~GameManager() {
  routines = {};
  for (auto last = managers.rbegin(); last != managers.rend(); ++last) delete *last;
}

void GameManager::Advance(float seconds) {
  Delayed.Advance(seconds);
  Frame(seconds);
  if (!AtTitle)
    for (Manager* manager : managers) manager->Frame(seconds);
  routines.Advance(seconds);
  emit Advanced();

  sinceShown += seconds;
  if (sinceShown >= shownEvery && !STM->OutOfSight) {
    sinceShown = 0;
    emit changed();
  }
}

void GameManager::ReplaceRecord(PlayerData record, const std::function<void()>& complete) {
  OCF->CloseAll();  // what a closing window pays belongs to the old record
  Delayed.CancelAll();
  routines.StopAll();
  savePause.reset();
  saveOwed = saveAskedFor = false;
  returnTime = AutoSaveCount = UnstuckBattle = 0;

  PD = std::move(record);
  Dice.Seed(static_cast<uint32_t>(PD.RandomSeed));
  replacing = true;
  if (complete) complete();
  for (Manager* manager : managers) manager->Prepare();
  replacing = false;
  BOF->InventorySlotCount();
  RecomputeNow();
  Delayed.Invoke(this, &GameManager::TimePassing, 1, 1);
}

void GameManager::Frame(float seconds) {
  if (backTime > 0) framesWhileAway += seconds;
  RefreshBonus += seconds;
  if (!saveOwed || SavingPaused()) return;
  saveOwed = false;
  AutoSaveCount = 0;
  GetTimeAndSeed();
  SVM->writeFile(std::exchange(saveAskedFor, false) ? SaveManager::Manual : SaveManager::Silent);
}

void GameManager::TimePassing() {
  if (!InPlay()) return;
  TimeRunning += 1;
  UnstuckBattle += 1;
  if (UnstuckBattle >= stuckAfter) {
    SafeUnstuck();
    UnstuckBattle = 0;
  }
  AutoSaveTime();
}

void GameManager::SafeUnstuck() {
  PD.DifficultyPreSelected = PD.CurrentDifficulty;
  PD.WorldPreSelected = PD.WorldSelected;
  PD.AreaPreSelected = PD.AreaSelected;
  BTM->ClickEnterArea();
}

void GameManager::SwitchCheckStuck() {
  if (!BGO->RestartButton() && PD.PlayerHPBD < 5) SafeUnstuck();
}

// The saves

SavePause GameManager::PauseSaving() {
  saveOwed = true;
  SavePause pause = savePause.lock();
  if (!pause) savePause = pause = std::make_shared<char>();
  return pause;
}

// Who leaves in the middle of a reset or an offline pass doesn't wait for it, and doesn't lose it.
void GameManager::FinishPausedWork() {
  constexpr int mostFrames = 5000;
  for (int frame = 0; frame < mostFrames && SavingPaused(); ++frame) Advance(0.02f);
}

void GameManager::AutoSaveTime() {
  if (PD.AutoSave < 1 || TUT->Welcoming()) {
    AutoSaveCount = 0;
    return;
  }
  AutoSaveCount += 1;
  PD.AutoSaveOnlineCount += 1;
  if (AutoSaveCount >= autoSaveEvery) AutoSaveOffline();
  if (PD.AutoSaveOnlineCount >= autoSaveOnlineEvery && !GameExiting) CLD->AutoSaveOnline();
}

void GameManager::AutoSaveOffline() {
  if (GameExiting || saveOwed) return;
  AutoSaveCount = 0;
  GetTimeAndSeed();
  SVM->writeFile(SaveManager::Automatic);
}

void GameManager::ManualSaveOffline() {
  if (SavingPaused()) {
    saveAskedFor = true;
    return;
  }
  AutoSaveCount = 0;
  GetTimeAndSeed();
  SVM->writeFile(SaveManager::Manual);
}

void GameManager::ClickSaveAndExit() {
  if (GameExiting || !SaveBeforeExit()) return;
  GameExiting = true;
  Delayed.Invoke(this, &GameManager::ExitGame, 2);
}

bool GameManager::SaveBeforeExit() {
  if (!InPlay()) return true;
  FinishPausedWork();
  GetTimeAndSeed();
  saveFailed = SavingPaused() || !SVM->WriteNow();
  if (!SavingPaused()) CLD->SaveOnline(SaveManager::Silent);
  if (saveFailed) ClickExit();
  return !saveFailed;
}

QString GameManager::GameExitingInText() const {
  if (GameExiting) return Text("GameManager.GameCloseIn");
  return saveFailed ? Text("SaveManager.GameSaveFailed") : QString();
}

void GameManager::ClickCancel() {
  if (GameExiting) return;
  exitBox = saveFailed = false;
}

void GameManager::GetTimeAndSeed() {
  PD.TimeSaved = device.UtcNow();
  // The low 32 bits of the local time in units of 100 ns.
  const auto ticks = static_cast<uint64_t>(device.LocalNow() * 1e7);
  PD.RandomSeed = PD.RandomSeedOutpost = static_cast<int32_t>(ticks);
  Dice.Seed(static_cast<uint32_t>(PD.RandomSeed));
}

void GameManager::PrepareLeaderboardValue() {
  const auto rank = [](double& shown, const LargeNumber& value) {
    if (value > 0) shown = Log10(value);
  };
  rank(PD.ACUTotalWorm, PD.ACUTotalWormBD);
  rank(PD.ACUTotalLarva, PD.ACUTotalLarvaBD);
  rank(PD.BestItemRating, PD.BestItemRatingBD);
  rank(PD.BestScore, PD.BestScoreBD);
  rank(PD.HealthyPotatoLog10, PD.ACUHealthyPotato);
  rank(PD.FrenchFriesLB, PD.ACUFrenchFries);
  if (!std::isfinite(PD.HealthyPotatoLog10)) PD.HealthyPotatoLog10 = 0;

  PD.TotalPetPromotion = 0;
  for (const PetData& pet : PD.PetsCollection)
    if (pet.promotion >= 1) PD.TotalPetPromotion += pet.promotion;
}

// Leaving the app and coming back

void GameManager::LoseFocus() {
  if (backTime > 0) return;
  wsClient->CloseConnection();
  backTime = device.UtcNow();
  framesWhileAway = 0;
}

void GameManager::RegainFocus() {
  if (backTime == 0) return;
  // Frames that went on without focus have been played already.
  const double absence = device.UtcNow() - backTime - framesWhileAway;
  backTime = 0;

  const bool counts = absence > 0 && absence < longestAbsence;
  if (OFM->DoingOfflineMath != 0) {
    if (counts) PD.Delta100ms += absence;
    return;
  }

  // Who leaves again before an absence was paid gets both together.
  Delayed.Cancel(this, &GameManager::Return1);
  Delayed.Cancel(this, &GameManager::Return2);
  if (counts) returnTime += absence;
  if (returnTime > shortestAbsence && !AtTitle && PD.TimePlayed >= 30) {
    returning = PauseSaving();
    Delayed.Invoke(this, &GameManager::Return1, 0.5);
  } else {
    returning.reset();
    returnTime = 0;
  }
}

void GameManager::Return1() {
  Delayed.Invoke(this, &GameManager::Return2, 0.25);
  BGO->GameOver();
  OCF->CloseAll();
}

void GameManager::Return2() {
  Delayed.Invoke(this, &GameManager::Return3, 0.25);
  OPM->OfflineTimeCalc(returnTime, true);
  returning.reset();
  returnTime = 0;
}

void GameManager::Return3() {
  ENM->KillEnemy();
}

void GameManager::BackKey() {
  if (device.phone) {
    ClickExit();
  } else {
    OCF->CloseAll();
  }
}

bool GameManager::isEventActive() const {
  static const Period event = PeriodSetting("event");
  return event.Holds(device.UtcNow());
}

bool GameManager::ExitBox() const {
  return exitBox;
}
bool GameManager::SaveFailed() const {
  return saveFailed;
}
