/*
 * Runs the game without a screen and checks its time, delayed calls, routines, saves, windows,
 * unlocks, amounts and texts. The fixture builds a GameManager on a clock that stands still unless
 * a test sets it, and on a temporary folder of its own. Tests change the record PD directly, let
 * the game run through Advance or Wait, and then read the record or the managers. PD refers to the
 * record inside GM, so it stays valid when ReplaceRecord puts another farm there.
 */
#include <gmock/gmock.h>

#include <QDirIterator>
#include <QFile>
#include <QRegularExpression>
#include <QSignalSpy>
#include <QTemporaryDir>

#include "BattleGameOver.h"
#include "BattleWatchdog.h"
#include "ExitMain.h"
#include "GameTimer.h"
#include "InfoMain.h"
#include "InputValue.h"
#include "Language.h"
#include "Logged.h"
#include "NewGameScript.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "RecordValues.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "ShowUnlock.h"
#include "Text.h"
#include "Tune.h"

namespace {

class CoreTest : public testing::Test {
 protected:
  CoreTest() {
    GM.NGS->Step1();
    // Switched off so that a file in the folder comes from the test itself and not from a timed
    // save.
    PD.AutoSave = 0;
  }

  // Passes the time in frames of 0.05 seconds. Subtracting 0.05 over and over leaves a tiny rest,
  // and the bound of 0.001 keeps that from adding another frame.
  void Wait(double seconds) {
    for (; seconds > 0.001; seconds -= 0.05) GM.Advance(0.05f);
  }

  // Both clocks of the machine read this value, and Advance doesn't move it. It and the folder
  // stand before GM, because GM takes them up while it is being built.
  double now = 6.4e10;
  const QTemporaryDir folder;
  GameManager GM{
      Machine{.UtcNow = [this] { return now; }, .LocalNow = [this] { return now; }, .folder = folder.path()}};
  PlayerData& PD = GM.PD;
};

// Time

TEST_F(CoreTest, TheClockSpendsItsBanks) {
  // Frame(0) adds no time, so whatever moves comes out of the banks. With 2.5 seconds in the slow
  // one, two whole seconds are played and 0.5 stays. Of 50'000 only 20'000 are spent in one frame,
  // and none of them counts as time with the game open; of 150, 50 do.
  const struct {
    double fast, slow;  // seconds in the banks
    double fastLeft, slowLeft;
    double played, playedOpen;
  } cases[] = {
      {0.05, 0.05, 0.01, 0.05, 0, 0},
      {2.5, 2.5, 0, 0.5, 2, 2},
      {500, 150, 100, 0, 150, 50},
      {0, 50'000, 0, 30'000, 20'000, 0},
  };
  for (const auto& row : cases) {
    PD.Delta2ms = row.fast;
    PD.Delta100ms = row.slow;
    PD.TimePlayed = PD.TimePlayedGameOpen = 0;
    GM.GAT->Frame(0);
    EXPECT_NEAR(PD.Delta2ms, row.fastLeft, 1e-6);
    EXPECT_NEAR(PD.Delta100ms, row.slowLeft, 1e-6);
    EXPECT_EQ(PD.TimePlayed, row.played);
    EXPECT_EQ(PD.TimePlayedGameOpen, row.playedOpen);
  }
  // The slow bank still holds the 30'000 of the last row. While catching up, a frame adds its 5
  // seconds and spends nothing.
  GM.phase = Phase::CatchingUp;
  GM.GAT->Frame(5);
  EXPECT_NEAR(PD.Delta100ms, 30'005, 1e-6) << "an absence is being worked off";
  PD.Delta100ms = 1e300;  // in a damaged save
  GM.GAT->Prepare();
  EXPECT_EQ(PD.Delta100ms, 0);
}

TEST_F(CoreTest, ADayOfPlay) {
  constexpr int day = 86'400;
  // Five frames of 0.2 seconds make a second, so this plays 86'400 seconds.
  for (int frame = 0; frame < day * 5; ++frame) GM.Advance(0.2f);
  EXPECT_NEAR(PD.TimePlayed, day, 1);
  EXPECT_NEAR(GM.TimeRunning, day, 1);
  EXPECT_GT(PD.TotalLevel, 10);
  EXPECT_EQ(PD.AverageRunGain.size(), 15u);

  // Set up after the day has been played, so it catches only what writing and reading the record
  // have to say.
  const Logged log;
  EXPECT_TRUE(FromText(ToText(PD)));
  EXPECT_EQ(log.Text(), "") << "a number that isn't finite";
}

// Writes down the order of its calls as letters. B also changes the list of calls while that list
// is being worked through.
class Caller {
 public:
  explicit Caller(DelayedCalls& calls) : calls(calls) {}
  void A() { done += 'A'; }
  void B() {
    done += 'B';
    calls.Cancel(this, &Caller::A);
    calls.Invoke(this, &Caller::C, 0);
  }
  void C() { done += 'C'; }

  std::string done;

 private:
  DelayedCalls& calls;
};

TEST(DelayedCalls, RunWhenTheyAreDue) {
  DelayedCalls calls;
  Caller caller(calls);
  calls.Invoke(&caller, &Caller::A, 3);
  calls.Invoke(&caller, &Caller::B, 2.5);
  calls.Invoke(&caller, &Caller::A, 1, 1);
  calls.Advance(0.9);
  EXPECT_EQ(caller.done, "");
  // The time goes from 0.9 to 5. The repeating A runs at 1 and 2, then B at 2.5 takes back both
  // that one and the single A due at 3. Calls thus run by their due time, not in the order they
  // were made.
  calls.Advance(4.1);
  EXPECT_EQ(caller.done, "AAB") << "B takes back what comes after it";
  // C was asked for with no delay during the last Advance, but has to wait for the next one, even
  // if that passes no time. So a call that orders itself anew can't keep one Advance busy forever.
  calls.Advance(0);
  EXPECT_EQ(caller.done, "AABC");
}

// Counts its own steps: one at the start, one a frame later, and one half a second after that. The
// counter is held by reference, so it must outlive the frames in which the routine runs.
Routine Count(int& count) {
  ++count;
  co_await NextFrame{};
  ++count;
  co_await Seconds{0.5};
  ++count;
}

TEST_F(CoreTest, ARoutineIsSpreadOverFrames) {
  int count = 0;
  GM.Run(Count(count));
  // The half second begins in the second frame. Two more frames make 0.4 seconds, which is too
  // little; the third makes 0.6, and the count goes to 3 in the fifth frame.
  for (int expected : {1, 2, 2, 2, 3, 3}) {
    GM.Advance(0.2f);
    EXPECT_EQ(count, expected);
  }
}

TEST_F(CoreTest, ARoutineIsStoppedByItselfOrWithItsRecord) {
  int stopped = 0, other = 0;
  const RoutineID id = GM.Run(Count(stopped));
  GM.Run(Count(other));
  GM.Advance(0.2f);
  EXPECT_TRUE(GM.Running(id));
  GM.Stop(id);
  EXPECT_FALSE(GM.Running(id));
  GM.Advance(0.2f);
  EXPECT_EQ(stopped, 1);
  EXPECT_EQ(other, 2);

  // Three things are left pending when the record is replaced: a hold on saving, a restart after
  // the defeat, and the last step of the second routine. The new record must inherit none of them,
  // so the count stays at 2 and saving is allowed although the hold still exists.
  const SavePause forgotten = GM.SVM->PauseSaving();
  GM.BGO->GameOver();
  GM.BGO->Restart();
  GM.ReplaceRecord(PD);
  Wait(3);
  EXPECT_EQ(other, 2);
  EXPECT_EQ(PD.GameOver, 1) << "the old farmer's rise was pending";
  EXPECT_TRUE(GM.SVM->MaySave());
}

TEST_F(CoreTest, ABattleThatStandsStillIsEnteredAnew) {
  PD.MaxMobCount = 0;
  PD.TutorialOn = 1;  // the guide holds the fight, and takes her time
  GM.BWD->UnstuckReset();
  // These 100 seconds pass while the guide is on and must not count. After it ends, 89 seconds
  // aren't enough and 90.2 are, so the limit lies at about 90.
  Wait(100);
  PD.TutorialOn = 0;
  Wait(89);
  EXPECT_FALSE(GM.GAT->switchMapBlock());
  Wait(1.2);
  EXPECT_TRUE(GM.GAT->switchMapBlock());
}

TEST_F(CoreTest, TheEventEndsWithItsLastInstant) {
  // The clock counts seconds from the first day of the year 1: 739'981 days of 86'400 seconds lead
  // to this date. The event lasts 55 days, and its closing second still belongs to it.
  constexpr double start = 63934358400.0;  // 2027-01-01
  const struct {
    double time;
    bool active;
  } cases[] = {
      {start - 1, false}, {start, true}, {start + 55 * 86'400.0, true}, {start + 55 * 86'400.0 + 1, false}};
  for (const auto& row : cases) {
    now = row.time;
    EXPECT_EQ(GM.isEventActive(), row.active) << row.time - start;
  }
}

// Coming and going

TEST_F(CoreTest, SavesEvery30Seconds) {
  const QString path = folder.filePath("grlw-save.txt");
  const auto saved = [&] {
    GM.SVM->readFile(SaveManager::LeagueSlot);  // waits for the writer
    // Removing succeeds only if there is a file, so this tells whether a save was written and
    // clears the way for the next check.
    return QFile::remove(path);
  };
  PD.AutoSave = 1;
  Wait(29);
  EXPECT_FALSE(saved());
  Wait(2);
  EXPECT_TRUE(saved());
  // The 20 seconds before the switch and the 15 after it would together pass 30. No file may
  // appear, since the count starts again from zero.
  Wait(20);
  PD.AutoSave = 0;
  Wait(2);
  PD.AutoSave = 1;
  Wait(15);
  EXPECT_FALSE(saved()) << "switched off, it starts anew";
}

TEST_F(CoreTest, SaveAndExit) {
  const QSignalSpy exit(GM.EXM, &ExitMain::ExitGame);
  const QString path = folder.filePath("grlw-save.txt");
  QFile::remove(path);
  // A folder of that name makes the save fail. A file already there is removed first, as it would
  // stand in the way of the folder.
  ASSERT_TRUE(QDir().mkpath(path));  // no file can take this place
  EXPECT_FALSE(GM.EXM->SaveBeforeExit());
  EXPECT_TRUE(GM.EXM->ExitBox());
  GM.EXM->ClickSaveAndExit();
  EXPECT_EQ(GM.EXM->GameExitingInText(), Text("SaveManager.GameSaveFailed"));
  Wait(3);
  EXPECT_EQ(exit.count(), 0) << "the player decides";

  QDir().rmdir(path);
  // With the path free the save succeeds, and the game leaves about two seconds later. Cancel no
  // longer closes the box in that time, and the signal comes just once.
  GM.EXM->ClickSaveAndExit();
  GM.EXM->ClickCancel();
  EXPECT_TRUE(GM.EXM->ExitBox());
  Wait(1.9);
  EXPECT_EQ(exit.count(), 0);
  Wait(0.2);
  EXPECT_EQ(exit.count(), 1);
  EXPECT_TRUE(QFile::exists(path));
}

// Windows

TEST_F(CoreTest, OneWindowAtATime) {
  OpenCloseFeature& windows = *GM.OCF;
  windows.Open("BattleUpgrade");
  windows.Open("PlayerStats");
  EXPECT_EQ(windows.Current(), "PlayerStats");
  // Opening the window that is already open closes it. A name that belongs to no window opens
  // nothing.
  windows.Open("PlayerStats");
  EXPECT_EQ(windows.Current(), "");
  windows.Open("Nowhere");
  EXPECT_EQ(windows.Current(), "");

  windows.Open("GameStats");
  // The map needs a BestProgress of 60. One short of it, the current window stays and the reason
  // is shown for a few seconds.
  PD.BestProgress = 59;
  windows.Open("BattleMap");
  EXPECT_EQ(windows.Current(), "GameStats");
  EXPECT_EQ(GM.SHU->CheckUnlockText(), Text("ShowUnlock.MapUnlock"));
  Wait(5);
  EXPECT_EQ(GM.SHU->CheckUnlockText(), "") << "it goes by itself";
  PD.BestProgress = 60;
  windows.Open("BattleMap");
  EXPECT_EQ(windows.Current(), "BattleMap");
  EXPECT_EQ(GM.SHU->CheckUnlockText(), "");

  // The help opens at the page for the map, though the menu was opened in between. Once the back
  // key has closed everything, the same way leads to the general page.
  windows.Open("SubMenu");
  windows.Open("Info");
  EXPECT_EQ(GM.IFM->Pages[GM.IFM->Selected()]->Name(), Text("InfoMain.CategoryName[9]"))
      << "help for the window that was open";
  GM.EXM->BackKey();
  EXPECT_EQ(windows.Current(), "");
  windows.Open("SubMenu");
  windows.Open("Info");
  EXPECT_EQ(GM.IFM->Pages[GM.IFM->Selected()]->Name(), "General");
}

TEST_F(CoreTest, WhatOpensFeatures) {
  using enum ShowUnlock::Feature;
  const struct {
    ShowUnlock::Feature feature;
    const char* field;
    double opensAt;
  } gates[] = {
      {Quests, "BestProgress", 40},
      {Quests, "BestArea", 2},
      {DeathPerks, "DeathCounter", 1},
      {Talents, "TotalLevel", 10},
      {Map, "BestProgress", 60},
      {Map, "ReincarnationCount", 1},
      {Map, "AscensionCount", 1},
      {Whack, "TimePlayed", 1800},
      {Whack, "TutorialPart8", 1},
      {Farming, "BestArea", 2},
      {WormBreeding, "AreaEasyProgress[4]", 50},
      {WormBreeding, "ChallengeWormsBonus", 1},
      {Reincarnation, "AreaEasyProgress[8]", 50},
      {Reincarnation, "ReincarnationCount", 1},
      {ReincarnationShop, "BestArea", 15},
      {ReincarnationShop, "ReincarnationCount", 1},
      {Challenges, "ChallengeUnlocked", 1},
      {CowFactory, "CowFactoryUnlock", 1},
      {Pets, "BestArea", 20},
      {Pets, "Transcendence", 1},
      {Grasshoppers, "FrenchFriesTotal", 2499.6},
      {Ascension, "BestArea", 26},
      {Ascension, "AscensionCount", 1},
      {League, "AscensionCount", 1},
      {League, "GameMode", 1},
      {Expeditions, "AscensionCount", 3},
      {AssemblyLine, "FrenchFriesTotal", 1e10},
      {Cards, "AscensionCount", 6},
      {Outposts, "AscensionCount", 12},
      {Portal, "AscensionCount", 20},
      {SubclassTalents, "AscensionCount", 50},
      {Transcendence, "AscensionCount", 60},
      {Transcendence, "Transcendence", 1},
      {Jewel, "Transcendence", 1},
  };
  // Each field is tried at its bound, one below it, and at 0. For Quests and BestProgress that is
  // 40, 39 and 0, and only 40 may open them. The 0 at the end closes the feature again, so the
  // next row must open it by its own field alone.
  for (const auto& [feature, field, opensAt] : gates)
    for (const double value : {opensAt, opensAt - 1, 0.0}) {
      // The format 'f' writes large bounds in plain digits, without an exponent.
      SetField(PD, field, QString::number(value, 'f'));
      EXPECT_EQ(GM.SHU->Unlocked(feature), value == opensAt) << feature << " at " << field << " " << value;
    }

  // These features need two conditions, or a different bound in another mode. The rows must stay
  // in order, because the record isn't reset between them: the third relies on the TimeRunning of
  // 30 that the second leaves behind.
  const struct {
    ShowUnlock::Feature feature;
    std::function<void()> almost, reached;
  } twoThings[] = {
      {Talents, [&] { PD.TotalLevel = 10, PD.CurrentChallenge = 8; }, [&] { PD.CurrentChallenge = 0; }},
      {Whack, [&] { PD.TimePlayed = 600, GM.TimeRunning = 29; }, [&] { GM.TimeRunning = 30; }},
      {Whack, [&] { PD.TimePlayed = 599; }, [&] { PD.TimePlayed = 600; }},
      {Pets, [&] { PD.GameMode = 1, PD.BestArea = 10; }, [&] { PD.BestArea = 11; }},
  };
  for (const auto& row : twoThings) {
    row.almost();
    EXPECT_FALSE(GM.SHU->Unlocked(row.feature)) << row.feature;
    row.reached();
    EXPECT_TRUE(GM.SHU->Unlocked(row.feature)) << row.feature;
  }
  EXPECT_THAT(GM.SHU->Requirement(ShowUnlock::Pets).toStdString(), testing::HasSubstr("2-2-50"));
  EXPECT_EQ(PD.SAPetUnlock, 0);
  // Stores a mark in the record for what is open now. The pets are, while the cards need an
  // AscensionCount of 6.
  GM.SHU->CurrentUnlock();
  EXPECT_EQ(PD.SAPetUnlock, 1);
  EXPECT_EQ(PD.SACardUnlock, 0);
}

TEST_F(CoreTest, MessagesCloseByThemselves) {
  NotificationManager& messages = *GM.NTM;
  messages.AchievementNotif("Mashed");
  // The second toast comes while the first is still up and starts its time anew. It must still be
  // there after 4.9 seconds and be gone after 5.2. Closing the windows takes away the notice but
  // not the toast.
  Wait(4);
  messages.UniqueAchievementNotif("Digger");
  messages.SaveLoadCustomInput(NotificationManager::Saved);
  Wait(1.9);
  EXPECT_NE(messages.Notice(), "");
  GM.OCF->CloseAll();
  EXPECT_EQ(messages.Notice(), "");
  Wait(3);
  EXPECT_TRUE(messages.Toast().endsWith("Digger"));
  Wait(0.3);
  EXPECT_EQ(messages.Toast(), "");
}

// Amounts

TEST_F(CoreTest, AmountsAsThePlayerTypesThem) {
  AmountField& amount = *GM.IPV->worms;
  const struct {
    const char* text;
    LargeNumber amount;
  } cases[] = {
      {"2.5K", 2500},      {"3qa", 3e15}, {"12 K", 12'000}, {"5K ", 5000},   {"1e3K", 1e6},   {"2vi", 2e63},
      {"1e400", {1, 400}}, {"1E9", 1e9},  {"abc", 1},       {"-3", 1},       {"0", 1},        {"5K%", 1},
      {"0.4", 0.4},        {"50%", 5e5},  {"200%", 2e6},    {"1,234", 1234}, {"５０％", 5e5}, {"", 1},
  };
  // A share is taken from this stock, so "50%" gives 500'000, and "200%" may even go beyond it.
  // What can't be read, or isn't above zero, becomes 1.
  PD.CurrentWormPoopBD = 1e6;
  for (const auto& row : cases) {
    // Any other value would do, as long as no row expects it: it shows that Enter has really
    // written the amount.
    PD.WormInputBD = 77;
    amount.Enter(row.text);
    // Compares by the quotient, since an amount such as 1e400 doesn't fit into a double.
    EXPECT_NEAR(ToDouble(PD.WormInputBD / row.amount), 1, 1e-12) << row.text;
  }

  PD.WormInputBD = LargeNumber(1.2345, 1500);
  amount.Enter(amount.Text());
  EXPECT_EQ(PD.WormInputBD, LargeNumber(1.2345, 1500)) << "the game's own text";
}

TEST_F(CoreTest, PresetsKeepAnAmountOrAShare) {
  AmountField& amount = *GM.IPV->cows;
  PD.CurrentMilkBD = 1000;
  amount.Enter("300");
  amount.SavePreset(0);
  amount.Enter("50%");
  amount.SavePreset(1);
  EXPECT_EQ(amount.PresetTexts()[1], "50%");
  // The stock has grown since the presets were saved. The plain amount stays 300, while the share
  // is worked out anew: half of 4000 is 2000. With a stock of 1 the half would be 0.5, and it is
  // raised to 1.
  PD.CurrentMilkBD = 4000;
  amount.LoadPreset(0);
  EXPECT_EQ(PD.CowInputBD, 300);
  amount.LoadPreset(1);
  EXPECT_EQ(PD.CowInputBD, 2000);
  PD.CurrentMilkBD = 1;
  amount.LoadPreset(1);
  EXPECT_EQ(PD.CowInputBD, 1);

  GM.ReplaceRecord(PlayerData());
  amount.SavePreset(0);
  EXPECT_EQ(PD.CowCustomInputID1, 0) << "a share that was typed on another farm";
}

// Texts and sounds

TEST(Language, SpeaksEnglishWhereAMessageIsMissing) {
  Language language;
  const QString english = language.translate(nullptr, "BattleMap.Easy");
  EXPECT_EQ(english, "Easy");
  // Two of these numbers lie outside any list of languages; such a choice must still give the
  // English text and not an empty one or a key.
  for (int index : {-1, 11, 100}) {
    language.Choose(index);
    EXPECT_EQ(language.translate(nullptr, "BattleMap.Easy"), english);
  }
  // The language decides and not the country, so Austrian German counts as German. A language
  // without a place in the list gives 0.
  EXPECT_EQ(Language::OfDevice(QLocale("de_AT")), 1);
  EXPECT_EQ(Language::OfDevice(QLocale("ko")), 7);
  EXPECT_EQ(Language::OfDevice(QLocale("fi")), 0);
}

// A missing sound simply isn't heard.
TEST(Sounds, ThatTheCodeNamesExist) {
  // Finds names written as plain text, in PlaySound with or without QStringLiteral around them,
  // and in a "sound:" property. A name put together at run time isn't seen.
  const QRegularExpression sound(R"re((?:PlaySound\((?:QStringLiteral\()?|sound: )"(\w+)")re");
  int sounds = 0;
  // The path is relative, so the test has to run from the folder that holds "src". Elsewhere it
  // would find no files, which the count at the end turns into a failure.
  QDirIterator files("src", {"*.cpp", "*.qml"}, QDir::Files, QDirIterator::Subdirectories);
  while (files.hasNext()) {
    QFile file(files.next());
    ASSERT_TRUE(file.open(QIODevice::ReadOnly));
    const QString code = file.readAll();
    for (auto found = sound.globalMatch(code); found.hasNext(); ++sounds) {
      const QString name = found.next().captured(1);
      EXPECT_TRUE(FindTune(name)) << qPrintable(name) << " in " << qPrintable(file.fileName());
    }
  }
  EXPECT_GT(sounds, 5);
}

// A missing sentence is shown as its key.
TEST_F(CoreTest, TitlesWhoseKeysArePutTogetherExist) {
  // Keys contain a dot, so a dot in a title means that its sentence wasn't found. A brace left in
  // a description means that a value wasn't filled in.
  for (const WindowButton* button : GM.OCF->Buttons) EXPECT_FALSE(button->Title().contains('.'));
  PD.AscensionCount = 60;  // opens the whole help
  for (const HelpPage* page : GM.IFM->Pages) {
    EXPECT_FALSE(page->Name().contains('.'));
    EXPECT_FALSE(page->Description().contains('{')) << qPrintable(page->Name());
  }
  for (int page = 0; page < GM.IFM->Pages.size(); ++page)
    EXPECT_FALSE(Text(Indexed("InfoMain.CategoryDescription", page)).startsWith("InfoMain.")) << page;
  for (const char* page : {"chat", "wiki", "patronage"})
    EXPECT_FALSE(GM.OCF->LinkTitle(page).contains('.')) << page;
}

}  // namespace
