/*
 * Drives a whole GameManager from launch through its opening windows into play, with a clock and a
 * save folder that belong to one test. Save() writes a record from a second game to the main slot,
 * ReachTitle() runs the opening, and the tests then press the title's buttons and compare PD with
 * what is on the disk. Absences and the league's dates hang on the shared clock, so now must be
 * set before the step that reads it. It also matters whether a save is written before the title is
 * reached or behind its back.
 */
#include <gmock/gmock.h>

#include <QFile>
#include <QTemporaryDir>

#include "AudioManager.h"
#include "ExitMain.h"
#include "Logged.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "Playtest.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "StartingScreen.h"
#include "TranslationOneTime.h"

namespace {

// Both are seconds on the scale of now. They lie 55,000,000 seconds apart, some 636 days, and a
// test is outside the league unless it sets now itself.
constexpr double inTheLeague = 63'945'000'000;  // May 2027
constexpr double afterTheLeague = 6.4e10;

class OpeningTest : public testing::Test {
 protected:
  // A game of a day, saved an hour ago in the middle of a run.
  void Save(const std::function<void(PlayerData&)>& change = [](PlayerData&) {}) {
    // The record comes from a second game, so PD doesn't hold the values yet that a test expects
    // from loading.
    GameManager earlier{Machine{Clock(), Clock(), {}}};
    earlier.NGS->Step1();
    PlayerData& old = earlier.PD;
    // 86,400 + 3,600 + 60 + 1 seconds, so that days, hours, minutes and seconds all show: "1 Day
    // 01:01:01".
    old.TimePlayed = 90'061;
    old.TimeSaved = now - 3600;
    old.CurrentAscensionTimer = 100;
    old.CurrentStage = 40;
    old.FreeSoul = 500;
    old.TutorialPart1 = 1;
    // Runs last, so a test can override the defaults above.
    change(old);
    // A failed ASSERT leaves this helper but not the test that called it.
    ASSERT_TRUE(ReplaceFile(main, Pack(ToText(old))));
  }

  // Steps frames and clock together. The limit of 0.001 instead of 0 absorbs the rounding of the
  // repeated subtraction, which could otherwise add a frame.
  void Wait(double seconds) {
    for (; seconds > 0.001; seconds -= 0.02) {
      GM.Advance(0.02f);
      now += 0.02;
    }
  }
  // 19 seconds lie past the 18.5 at which KeepsItsTimes finds the title.
  void ReachTitle() {
    GM.OPM->Launch();
    GM.OPM->MainSceneLoaded();
    Wait(19);
    ASSERT_EQ(GM.OPM->Current(), "Title");
  }
  PlayerData OnDisk(SaveManager::Slot slot = SaveManager::MainSlot) {
    return GM.SVM->Read(slot).record.value();
  }
  // Reads now at each call, so a test moves the game's clocks by changing the member.
  std::function<double()> Clock() {
    return [this] { return now; };
  }

  // Members are initialised in this order: the clock and the folder must exist before GM is built
  // from them, and PD and title refer into GM.
  double now = afterTheLeague;
  QTemporaryDir folder;
  const QString main = folder.filePath("grlw-save.txt");
  GameManager GM{Machine{Clock(), Clock(), folder.path()}};
  PlayerData& PD = GM.PD;
  StartingScreen& title = *GM.STS;
};

TEST_F(OpeningTest, KeepsItsTimes) {
  GM.OPM->Launch();
  GM.OPM->MainSceneLoaded();
  double time = 0;
  // The times count from the launch. The exchange below waits for the difference to the row
  // before, such as 0.2 seconds from 3.9 to 4.1.
  for (const auto& [at, window] : {std::pair{3.9, "Splash"},
                                   {4.1, "Intro"},
                                   {12.9, "Intro"},
                                   {13.1, "Connexion"},
                                   {17.7, "Connexion"},
                                   {18.5, "Title"}}) {
    if (time < 10) GM.OPM->ClickSkip();  // too early
    Wait(at - std::exchange(time, at));
    EXPECT_EQ(GM.OPM->Current(), window) << at;
  }
  EXPECT_EQ(PD.TimePlayed, 0);
  // With nothing played, leaving is allowed and yet no file is written.
  EXPECT_TRUE(GM.EXM->SaveBeforeExit());
  EXPECT_FALSE(QFile::exists(main));
}

// Without MainSceneLoaded the message appears between 17.5 and 19 seconds, and it goes again once
// the scene has come.
TEST_F(OpeningTest, TellsOfScreensThatDoNotCome) {
  GM.OPM->Launch();
  Wait(17.5);
  EXPECT_FALSE(GM.OPM->FilesMissing());
  Wait(1.5);
  EXPECT_TRUE(GM.OPM->FilesMissing());
  GM.OPM->MainSceneLoaded();
  Wait(0.3);
  EXPECT_FALSE(GM.OPM->FilesMissing());
}

TEST_F(OpeningTest, ALoadEndsTheRunPaysTheAbsenceAndSavesOnceAtItsEnd) {
  // The rest of the record is nearly a new game's, so area 30 is far beyond this farmer.
  Save([](PlayerData& old) { old.CurrentArea = old.AreaSelected = 30; });
  ReachTitle();
  EXPECT_EQ(title.Main->Summary()[1].value, "1 Day 01:01:01");
  title.ClickLanguage(3);
  title.Main->Load();
  // The second press must not pay the absence again: the time played grows once, by the hour away
  // and the 19 seconds of the opening.
  title.Main->Load();
  EXPECT_EQ(PD.Language, 3) << "as he has just chosen";
  EXPECT_GT(PD.PerkCurrentBD, 0) << "the skulls of the stored run";
  EXPECT_NEAR(PD.TimePlayed, 90'061 + 3619, 1);

  // A save asked for during loading must not reach the disk. The loop checks the file at each
  // frame until the loading window has gone.
  GM.SVM->ManualSaveOffline();
  while (GM.OPM->Current() == "Loading") {
    ASSERT_EQ(OnDisk().TimePlayed, 90'061);
    Wait(0.02);
  }
  EXPECT_EQ(PD.GameOver, 0);
  EXPECT_LT(PD.CurrentArea, 30) << "too weak for it";
  Wait(2);
  EXPECT_EQ(GM.OPM->Current(), "OfflineResult");
  // The save was made as loading ended, two seconds ago, and nothing has saved since.
  EXPECT_NEAR(OnDisk().TimeSaved, now - 2, 0.1);
  EXPECT_FALSE(GM.InPlay());
  GM.OPM->OfflineResultContinueButton();
  EXPECT_TRUE(GM.InPlay());
}

TEST_F(OpeningTest, ANewerSaveIsRefusedAndTheButtonsStayAlive) {
  Save([](PlayerData& old) { old.GameVersion = 10540; });
  ReachTitle();
  title.Main->Load();
  EXPECT_NE(title.UpdateInfoBoxText(), "");
  title.League->Load();
  EXPECT_EQ(GM.OPM->Current(), "Title");

  // 10540 was refused and 10539 is taken, so the limit lies between the two.
  Save([](PlayerData& old) { old.GameVersion = 10539; });
  title.GetSaveInfo();
  title.Main->Load();
  EXPECT_EQ(GM.OPM->Current(), "Loading");
}

TEST_F(OpeningTest, TenConfirmationsStartAnewInTheLanguageShown) {
  Save([](PlayerData& old) { old.Language = 2; });
  ReachTitle();
  EXPECT_EQ(PD.Language, 2);
  title.ClickLanguage(3);
  title.DisplaySaveInformation();
  EXPECT_EQ(PD.Language, 3);

  title.Main->StartNewGame();
  for (int click = 0; click < 4; ++click) title.ClickYesNewGame();
  // No sets the count back. Otherwise the sixth click of the next round would already be the
  // tenth.
  title.ClickNoNewGame();
  title.Main->StartNewGame();
  for (int click = 0; click < 9; ++click) title.ClickYesNewGame();
  EXPECT_EQ(OnDisk().TimePlayed, 90'061);
  title.ClickYesNewGame();
  EXPECT_TRUE(GM.InPlay());
  EXPECT_EQ(OnDisk().TimePlayed, 0);
  EXPECT_EQ(OnDisk().Language, 3);
  EXPECT_EQ(OnDisk().FreeSoul, 500);
}

TEST_F(OpeningTest, AFarmThatIsCopiedThereBehindTheTitleIsNoticed) {
  ReachTitle();
  Save();
  title.Main->StartNewGame();
  EXPECT_TRUE(title.WarningWindow() && title.Main->CanLoad());
}

TEST_F(OpeningTest, SoIsOneThatIsCopiedOverAnother) {
  // Five seconds are less than the minute that goes without a warning, so the warning below must
  // come from the file that replaced this one.
  Save([](PlayerData& old) { old.TimePlayed = 5; });
  ReachTitle();
  Save([](PlayerData& old) { old.GameVersion = 10540; });
  title.Main->Load();
  EXPECT_EQ(GM.OPM->Current(), "Title") << "a newer save";
  title.Main->StartNewGame();
  EXPECT_TRUE(title.WarningWindow());
}

TEST_F(OpeningTest, AGameOfAMinuteGoesWithoutAWarningButItsSoulsStay) {
  Save([](PlayerData& old) { old.TimePlayed = 60; });
  ReachTitle();
  title.ClickMuted();
  title.Main->StartNewGame();
  EXPECT_TRUE(GM.InPlay());
  EXPECT_EQ(PD.FreeSoul, 500);
  EXPECT_EQ(PD.SoundMuted + PD.MusicMuted, 2);

  GM.ADM->ClickMute();
  GM.OPM->BackToTitle();
  title.Main->Load();
  EXPECT_EQ(PD.SoundMuted, 0) << "he has turned it on since";
}

TEST_F(OpeningTest, AFirstFarmTakesNothingFromTheLeaguesButThePlayer) {
  now = inTheLeague;
  ReachTitle();
  title.League->StartNewGame();
  EXPECT_EQ(PD.CurrentSoundVolume + PD.CurrentMusicVolume, 50);
  PD.uuid = "known";
  PD.FreeSoul = PD.SoulOldClock = 1;
  GM.TOT->Choose(3);
  GM.ADM->ClickMute();
  GM.OPM->BackToTitle();
  title.Main->StartNewGame();
  // The league's game mode is 1, so the sum also shows that this is a main farm.
  EXPECT_EQ(PD.GameMode + PD.FreeSoul + PD.SoulOldClock + PD.CurrentLeague, 0);
  EXPECT_EQ(PD.uuid, "known");
  EXPECT_EQ(PD.Language, 3);
  EXPECT_TRUE(PD.SoundMuted && !PD.MusicMuted);
}

TEST_F(OpeningTest, TheLeagueHasItsOwnSlotWhileItRuns) {
  Save([](PlayerData& old) { old.XmasCartCosmetic = 1; });
  ReachTitle();
  title.League->StartNewGame();
  EXPECT_EQ(GM.OPM->Current(), "Title");

  now = inTheLeague;
  title.League->StartNewGame();
  EXPECT_EQ(OnDisk(SaveManager::LeagueSlot).XmasCartCosmetic, 1);
  EXPECT_EQ(OnDisk().TimePlayed, 90'061);
  // Launches again with the league farm on the disk: it can now be loaded but not started anew.
  ReachTitle();
  EXPECT_FALSE(title.League->CanStart());
  title.League->Load();
  EXPECT_EQ(GM.OPM->Current(), "Loading");
  EXPECT_EQ(PD.GameMode, 1);
}

// Of his only farm nothing else is left on the title screen.
TEST_F(OpeningTest, WhoComesBackAfterTheLeagueReadsWhereHisRewardsAre) {
  now = inTheLeague;
  ReachTitle();
  title.League->StartNewGame();
  GM.OPM->BackToTitle();
  // The league ends while the title is showing, and no main farm was ever saved.
  now = afterTheLeague;
  Playtest play(GM);
  play.Wait(0.5);
  EXPECT_TRUE(play.Shows("Rewards are claimed on your main farm"));
}

TEST_F(OpeningTest, LanguageAndVolumeAreThoseOfTheFarmPlayedLast) {
  now = inTheLeague;
  Save();
  ReachTitle();
  title.League->StartNewGame();
  // Save() sets neither language nor mute, so what the main farm has after loading comes from the
  // league game.
  GM.TOT->Choose(3);
  GM.ADM->ClickMute();
  GM.OPM->BackToTitle();
  EXPECT_EQ(PD.Language, 3);
  title.Main->Load();
  EXPECT_TRUE(PD.GameMode == 0 && PD.Language == 3 && PD.SoundMuted);
}

TEST_F(OpeningTest, AHandFindsItsWayFromTheSplashIntoPlay) {
  Save();
  const Logged logged;
  GM.OPM->Launch();
  Playtest play(GM, {1600, 720});
  play.Wait(10.2);
  play.Click("Skip");
  // The stage is made ready in real time.
  for (int second = 0; second < 300 && GM.OPM->Current() != "Title"; ++second) {
    // Real time for the event loop, then a second of game time. The limit of 300 rounds keeps a
    // stage that never gets ready from hanging the test.
    QTest::qWait(20);
    play.Wait(1);
  }
  play.Click("New Game");
  play.Click("Yes");
  EXPECT_TRUE(play.Shows("9"));
  play.Click("No");
  play.Click("Load Game");
  play.Wait(6);
  // Exactly an hour, since play.Wait doesn't move now as the fixture's Wait does.
  EXPECT_TRUE(play.Shows("01:00:00"));
  GM.EXM->ClickExit();
  play.Wait(0.1);
  play.Click("Cancel");
  EXPECT_FALSE(GM.EXM->ExitBox()) << "the report lies over it";
  play.Click("Continue");
  play.Open("Settings");
  play.Click("icon/sound-on");
  EXPECT_TRUE(PD.SoundMuted && !PD.MusicMuted);
  QTest::keyClick(play.view, Qt::Key_Escape);
  EXPECT_EQ(GM.OCF->Current(), "") << "the report has given the keys back";
  play.Wait(0.5);
  play.Click("Upgrades");
  EXPECT_TRUE(GM.InPlay());
  EXPECT_THAT(Logged::lines, testing::IsEmpty());
}

TEST_F(OpeningTest, TheEventsNoticeNamesTheDaysOfTheSettings) {
  // The default locale belongs to the whole process, so it is put back for later tests. EXPECT
  // lets the test run on to that line even when it fails.
  const QLocale before;
  QLocale::setDefault(QLocale::German);
  EXPECT_EQ(GM.STS->EventNotice().toStdString(), "Anniversary Event\n01.01.27 - 24.02.27");
  QLocale::setDefault(before);
}

}  // namespace
