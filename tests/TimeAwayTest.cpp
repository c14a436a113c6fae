// Time in which no frame ran is paid once, whatever the clocks did and however the app was left.
#include <gmock/gmock.h>

#include <QEventLoop>
#include <QTemporaryDir>
#include <QThread>
#include <QTimer>
#include <csignal>

#include "BattleEnemies.h"
#include "Durations.h"
#include "ExitMain.h"
#include "Frames.h"
#include "NewGameScript.h"
#include "OpeningMain.h"
#include "QuitSignals.h"
#include "SaveManager.h"
#include "SaveTest.h"
#include "SeasonMain.h"

namespace {

// Long enough to count as an absence, and well under the ten days that are paid at most.
constexpr double aNight = 8 * anHour;
constexpr double margin = 110;  // what the pass leaves in the bank, under 100 s, is played second by second

// Runs a game on two clocks that the test moves by hand. The date can jump either way, as when a
// player changes it, while the uptime stands for a clock that may stop during sleep.
class TimeAwayTest : public testing::Test {
 protected:
  TimeAwayTest() { GM.NGS->Step1(); }

  void Sleep(double seconds) {
    date += seconds;
    uptime += seconds;
  }
  // The clocks and the game advance by the same 0.02 s, so frames by themselves never look like an
  // absence.
  void Frame() {
    Sleep(0.02);
    GM.Advance(0.02f);
  }
  // Plays for a second, and through every report that comes; how many they were.
  int Reports() {
    int reports = 0;
    // Fifty frames of 0.02 s make the second. The count starts over in any phase but Playing, so
    // the loop can't end inside a pass or with a report open.
    for (int quiet = 0; quiet < 50; quiet = GM.phase == Phase::Playing ? quiet + 1 : 0) {
      Frame();
      reports += GM.OPM->Current() == "OfflineResult";
      GM.OPM->OfflineResultContinueButton();
    }
    return reports;
  }
  // Returns at once if the phase is already there, without playing a frame. The limit of 1000
  // frames turns a phase that never comes into a failure instead of a hang.
  void PlayUntil(Phase phase) {
    for (int frame = 0; frame < 1000 && GM.phase != phase; ++frame) Frame();
    ASSERT_EQ(GM.phase, phase);
  }
  void StartAgain() {
    ASSERT_TRUE(GM.SVM->readFile(SaveManager::MainSlot));
    GM.ST->LoadDataFound();
  }

  double date = 6.4e10, uptime = 0;
  double sleepAfterUptime = 0;  // once, between the readings of the two clocks
  // Declared before GM, which takes the folder's path and reads the clocks, so it exists first and
  // is removed last.
  const QTemporaryDir folder;
  GameManager GM{Machine{.UtcNow = [this] { return date; },
                         .LocalNow = [this] { return date; },
                         .folder = folder.path(),
                         .Uptime =
                             [this] {
                               const double read = uptime;
                               // The value returned is from before the sleep, so a date read next
                               // is already a night ahead of it. The exchange sets the sleep to
                               // zero, so it happens at one reading only.
                               Sleep(std::exchange(sleepAfterUptime, 0));
                               return read;
                             }}};
  PlayerData& PD = GM.PD;
};

TEST_F(TimeAwayTest, ASpanWithoutFramesIsPaidByTheClockThatWentFurther) {
  struct Span {
    double date, uptime;
  };
  const struct {
    const char* what;
    std::vector<Span> spans;
    double paid;
  } cases[] = {
      {"under a minute", {{59.9, 59.9}, {50, 50}}, 0},
      {"over a minute", {{60.5, 60.5}}, 60.5},
      {"the uptime sleeps too", {{aNight, 0}}, aNight},
      {"two days", {{2 * aDay, 2 * aDay}}, 2 * aDay},
      {"twelve days", {{12 * aDay, 12 * aDay}}, 10 * aDay},
      {"the date is put back, and right again", {{-anHour, 0}, {anHour, 0}}, 0},
      {"the same hour twice", {{anHour, 0}, {-anHour, 0}, {anHour, 0}}, anHour},
      {"a night after the date was put back", {{-aDay, 0}, {aNight, aNight}}, aNight},
  };
  for (const auto& row : cases) {
    SCOPED_TRACE(row.what);
    GM.NGS->Step1();
    int reports = 0;
    for (const Span& span : row.spans) {
      date += span.date;
      uptime += span.uptime;
      reports += Reports();
    }
    EXPECT_EQ(reports, row.paid > 0);
    EXPECT_NEAR(PD.TimePlayed, row.paid, margin);
  }
}

TEST_F(TimeAwayTest, ASleepThatBeginsWhileTheClocksAreReadIsPaidOnce) {
  sleepAfterUptime = aNight;
  // The first frame sees the night on the date alone, and the next sees the uptime catch up. That
  // second jump mustn't be paid again.
  Reports();
  EXPECT_NEAR(PD.TimePlayed, aNight, margin);
}

TEST_F(TimeAwayTest, AnAbsenceDuringAnotherHasItsOwnReport) {
  for (const Phase phase : {Phase::CatchingUp, Phase::CaughtUp}) {
    GM.NGS->Step1();
    Sleep(aNight);
    PlayUntil(phase);
    Sleep(anHour);
    EXPECT_EQ(Reports(), 2);
    EXPECT_NEAR(PD.TimePlayed, aNight + anHour, margin);
  }
}

TEST_F(TimeAwayTest, ANightIsPaidOnceWheneverTheAppIsLeft) {
  for (const Phase phase : {Phase::Playing, Phase::Returning, Phase::CatchingUp, Phase::CaughtUp}) {
    SCOPED_TRACE(int(phase));
    GM.NGS->Step1();
    Sleep(aNight);
    PlayUntil(phase);  // `Playing`: before the first frame
    // Leaving by LoseFocus and by SaveBeforeExit both have to leave a save from which the night
    // and the hour come back as one report of nine hours.
    if (phase == Phase::Returning) {
      GM.EXM->LoseFocus();
    } else {
      ASSERT_TRUE(GM.EXM->SaveBeforeExit());
    }
    Sleep(anHour);
    StartAgain();
    EXPECT_EQ(Reports(), 1);
    EXPECT_NEAR(PD.TimePlayed, aNight + anHour, margin);
  }
}

// Between the slices of a bulk, the seconds still to be spent are nowhere in the record.
TEST_F(TimeAwayTest, NoStepIsLostOrDoubledByASleepAndAnExitInMidPass) {
  // Leaves the pass at six depths, from its first frame to 15 frames later.
  for (int frames = 0; frames < 18; frames += 3) {
    SCOPED_TRACE(frames);
    GM.NGS->Step1();
    const double before = PD.NextAdReward;  // it counts the seconds of every step
    Sleep(3 * aDay);
    PlayUntil(Phase::CatchingUp);
    for (int frame = 0; frame < frames; ++frame) Frame();
    Sleep(anHour);
    Frame();
    ASSERT_TRUE(GM.EXM->SaveBeforeExit());
    const PlayerData saved = GM.SVM->Read(SaveManager::MainSlot).record.value();
    // The save holds the three days but not the hour slept afterwards. That hour lies between
    // TimeSaved and the date, where the next start will find it.
    EXPECT_NEAR(saved.NextAdReward - before + saved.Delta100ms, 3 * aDay, 50);  // half a step
    EXPECT_NEAR(date - saved.TimeSaved, anHour, 1);
  }
}

TEST_F(TimeAwayTest, AChallengeWonMeanwhileIsInTheSaveThatEndsThePass) {
  PD.CurrentChallenge = 1;
  PD.BattleUpgradeAttackLevel = PD.BattleUpgradeHPLevel = 1e100;
  PD.AreaAuto = 1;
  GM.RecomputeNow();
  Sleep(aDay);
  PlayUntil(Phase::CaughtUp);
  Frame();
  // Nothing here asks for a save, so the one read is written by the pass itself.
  EXPECT_EQ(GM.SVM->Read(SaveManager::MainSlot).record.value().Challenge1Done, 1);
}

TEST(QuitSignals, ReachTheEventLoop) {
  for (const int signal : {SIGTERM, SIGINT, SIGHUP}) {
    std::signal(signal, SIG_DFL);
    QEventLoop loop;
    const QuitSignals quitSignals([&] { loop.exit(0); });
    // Ends the loop with 1 if the signal is lost, so the test fails instead of hanging.
    QTimer::singleShot(10'000, &loop, [&] { loop.exit(1); });
    // The signal comes before the loop runs, when exit would have no effect. It has to be kept and
    // delivered from within exec.
    std::raise(signal);
    EXPECT_EQ(loop.exec(), 0) << signal;
  }
  for (const int signal : {SIGTERM, SIGINT, SIGHUP}) std::signal(signal, SIG_DFL);
}

// The hand-moved clocks stand still here. Only the real second in which the thread is blocked
// reaches the game, through Frames.
TEST_F(TimeAwayTest, AFrameThatWaitsForASecondIsPlayedWhole) {
  const Frames frames(GM);
  const double before = GM.ENM->Now();
  QThread::sleep(1);
  QCoreApplication::processEvents();
  EXPECT_GT(GM.ENM->Now() - before, 0.9);
}

TEST_F(TimeAwayTest, WaitsWhileTheFarmIsBeingLeft) {
  GM.SEMA->switching = true;
  Sleep(aNight);
  // The night is put off, not dropped: it is reported as soon as the switch is over.
  EXPECT_EQ(Reports(), 0);
  GM.SEMA->switching = false;
  EXPECT_EQ(Reports(), 1);
}

}  // namespace
