#include <gmock/gmock.h>

#include <QDir>
#include <filesystem>

#include "CloudSaves.h"
#include "DesktopSignIn.h"
#include "ExitMain.h"
#include "LeaderboardMain.h"
#include "LinkAccount.h"
#include "Logged.h"
#include "NewGame.h"
#include "OnlineGame.h"
#include "Playtest.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "SeasonMain.h"
#include "Text.h"
#include "server/Accounts.h"

namespace {

using enum MessageType;
using testing::HasSubstr;

// What the password abc becomes in a link request. Accounts that are set up by hand hold it, so
// that a log-in with abc fits them.
const QByteArray digestOfAbc = "BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD";

// Of an earlier version, which kept no chapters.
QByteArray SaveOf(double timePlayed, int gameMode = 0, int level = 1, const QString& player = {},
                  const std::vector<int32_t>& chapters = {0}) {
  // A whole new game is packed, so the save is complete and differs from a fresh one in these five
  // fields alone.
  NewGame game;
  game.PD.Chapters = chapters;
  game.PD.TimePlayed = timePlayed;
  game.PD.GameMode = gameMode;
  game.PD.CurrentLevel = level;
  game.PD.uuid = player;
  return Pack(ToText(game.PD));
}

double PlayedIn(const QByteArray& save) {
  // value() throws if the save can't be read, so a broken copy fails the test instead of passing
  // for a farm with no time played.
  return SaveManager::getPlayerDataFromCompressedSave(save).value().TimePlayed;
}

class CloudTest : public testing::Test {
 protected:
  void ReachTitle() {
    GM.OPM->Launch();
    GM.OPM->MainSceneLoaded();
    game.Wait(19);
    // A failed ASSERT leaves this helper but not the test that called it, which then goes on from
    // wherever the game is.
    ASSERT_EQ(GM.OPM->Current(), "Title");
  }
  void AutoSave() {
    GM.TUT->SkipTutorial();
    PD.AutoSave = 1;
    // One second short of half an hour, 1800 seconds, so that the wait of 1.7 seconds carries the
    // count past it and one online save falls due.
    PD.AutoSaveOnlineCount = 1799;
    game.Wait(1.7);
  }
  // Writes the file behind the game's back, as if it had been there before; the game learns of it
  // when it next reads its saves.
  void SaveHere(double timePlayed) { ReplaceFile(game.saves.filePath("grlw-save.txt"), SaveOf(timePlayed)); }
  // The account of the player that OnlineGame signs in by default. It is the server's own record
  // and no copy, so assigning to it changes the cloud without a word to the game, as another
  // device would.
  Accounts::Farm& Cloud() { return server.Kept<Accounts>().Of("g-1001"); }
  double PlayedInTheCloud() { return PlayedIn(FromJson<QByteArray>(Cloud().save)); }

  // The order of these members matters: the game is built on the server and destroyed before it,
  // and the two references point into the game.
  StandInServer server{StandInServer::Tls};
  OnlineGame game{server};
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
};

TEST_F(CloudTest, TheCopyThatWasPlayedLongerIsLoaded) {
  Cloud().save = SaveOf(500);
  ReachTitle();
  // 0 stands for no file at all. With 500 in the cloud, 499 here gives way and 501 stays, but the
  // uuid is the cloud's in either case.
  for (const auto& [here, loaded] : {std::pair{0, 500}, {499, 500}, {501, 501}}) {
    if (here) SaveHere(here);
    ASSERT_TRUE(GM.SVM->readFile(SaveManager::MainSlot));
    EXPECT_EQ(PD.TimePlayed, loaded);
    EXPECT_EQ(PD.uuid, Cloud().uuid);
  }
}

TEST_F(CloudTest, AFileIsKeptIfTheCloudCopyThatDisplacesItLacksAChapter) {
  const QString main = game.saves.filePath("grlw-save.txt");
  // Puts a file with one chapter in place, lets the game go on and saves. The result tells whether
  // the save could be written, which depends on whether the displaced file could be kept first.
  const auto load = [&](double played, int32_t chapter) {
    ReplaceFile(main, SaveOf(played, 0, 1, {}, {chapter}));
    GM.SVM->GoOn();
    return GM.SVM->WriteNow();
  };
  // A negative number is a chapter that was given up. The cloud therefore follows a file that ends
  // in 2, 3 or 4, but doesn't hold what was done in it, so that file must be kept. Chapter 1 is
  // held as it is, and its file may go without a copy.
  Cloud().save = SaveOf(500, 0, 1, {}, {1, -2, -3, -4, 5});
  ReachTitle();
  EXPECT_TRUE(load(90, 1));
  EXPECT_EQ(GM.CLD->DisplacedText(), "");
  for (const auto& [here, chapter, name] :
       {std::tuple{100, 2, "grlw-save.txt.replaced"}, {200, 3, "grlw-save.txt.replaced2"}}) {
    EXPECT_TRUE(load(here, chapter));
    EXPECT_EQ(GM.CLD->DisplacedText(), Text("SaveManager.SaveDisplaced", name));
    EXPECT_EQ(PlayedIn(ReadFile(game.saves.filePath(name)).value()), here);
  }

  QDir folder(game.saves.path());
  folder.mkdir("grlw-save.txt.replaced3.writing");  // no copy can be made
  EXPECT_FALSE(load(300, 4));
  folder.rmdir("grlw-save.txt.replaced3.writing");
  EXPECT_TRUE(GM.SVM->WriteNow());
  EXPECT_EQ(GM.CLD->DisplacedText(), Text("SaveManager.SaveDisplaced", "grlw-save.txt.replaced3"));

  // The file that goes back holds chapter 3, which the cloud gave up as -3. By the chapters alone
  // the cloud would win again, so the player has to be asked.
  folder.remove("grlw-save.txt");
  folder.rename("grlw-save.txt.replaced2", "grlw-save.txt");
  GM.STS->GetSaveInfo();
  EXPECT_TRUE(GM.STS->Main->Undecided()) << "it was put back";
}

TEST_F(CloudTest, ACopyFollowsWhichHasTheOthersLastChapter) {
  struct Copy {
    std::vector<int32_t> chapters;
    double played = 0;
  };
  const auto summary = [](const Copy& copy) {
    PlayerData record;
    record.Chapters = copy.chapters;
    record.TimePlayed = copy.played;
    return SaveSummary(record);
  };
  enum { Here, Cloud, Asks };
  // A copy wins if it has the other's last chapter, given up or not, and the other lacks its own.
  // {1, 3, -2, 4} has the 2 that ends {1, 2}, while {1, 2} has no 4, so 5 seconds beat 90. If each
  // has the other's last, the time played decides, and a tie stays here. If neither has, as with 5
  // against 4, the player is asked.
  for (const auto& [here, cloud, goesOn, keeps] : {
           std::tuple{Copy{{1, 2}, 90}, Copy{{1, 2}, 90}, Here, false},
           {{{1, 2}, 80}, {{1, 2}, 90}, Cloud, false},
           {{{1, 2}, 90}, {{1, 2, 3}, 80}, Cloud, false},  // this device was only left open
           {{{1, 2, 3}, 80}, {{1, 2}, 90}, Here, false},
           {{{1, 2, 3}, 80}, {{1, 2, 4}, 90}, Asks, true},
           {{{1, 3, -2, 4}, 5}, {{1, 2}, 90}, Here, true},  // that one was given up
           {{{1, 2}, 90}, {{1, 3, -2, 4}, 5}, Cloud, true},
           {{{1, 2, 5}, 90}, {{1, 3, -2, 4}, 5}, Asks, true},  // but went on elsewhere
           {{{}, 90}, {{1, 2}, 5}, Cloud, false},              // nothing was done here
       }) {
    SaveSlot& slot = *GM.STS->Main;
    slot.local = summary(here);
    slot.online = summary(cloud);
    const auto found = slot.Undecided() ? Asks : slot.InTheCloud() ? Cloud : Here;
    EXPECT_EQ(found, goesOn) << testing::PrintToString(here.chapters)
                             << testing::PrintToString(cloud.chapters);
    // While the question is open the copy on this device counts as the winner, so the last column
    // then tells whether the cloud's copy has a chapter that this one lacks.
    const auto& [winner, loser] =
        found == Cloud ? std::pair(slot.online, slot.local) : std::pair(slot.local, slot.online);
    // Following is not holding: {1, 3, -2, 4} follows {1, 2} but has given up the 2, so the loser
    // is worth keeping. {1, 2, 3} holds both chapters of {1, 2}, which can go.
    EXPECT_EQ(!winner->chapters.Hold(loser->chapters), keeps) << testing::PrintToString(loser);
  }
}

TEST_F(CloudTest, TheLongestStoryRemembersItsOwnEndAndWhatWasGivenUpLast) {
  const auto play = [](PlayerData& farm, int chapters = 1500) {
    while (--chapters >= 0) Chapters::Begin(farm);
  };
  PlayerData farm;
  play(farm);
  const Chapters rested(farm);
  // The list is cut to 1000 chapters. 999 new ones leave room for exactly one old one, the last of
  // the rested farm, and that one is enough to follow it.
  play(farm, 999);
  const Chapters before(farm);
  EXPECT_TRUE(before.Follow(rested));
  // Each rival brings 1500 chapters of its own, more than the list can take. The farm's own end
  // from before the first rival must still be there after the third, together with the end of the
  // rival just given up.
  for (int rival = 0; rival < 3; ++rival) {
    PlayerData other;
    play(other);
    Chapters::Replace(farm, Chapters(other));
    EXPECT_LE(farm.Chapters.size(), 1000u);
    EXPECT_TRUE(Chapters(farm).Follow(before) && Chapters(farm).Follow(Chapters(other)));
    EXPECT_FALSE(Chapters(other).Follow(Chapters(farm)));
  }
}

TEST_F(CloudTest, ANewGameDoesNotClaimToBeTheClouds) {
  Cloud().save = SaveOf(50);
  SaveHere(20);
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  // The text is for a file that gave way to a cloud copy. Here the file gives way to a new game,
  // so there is nothing to tell.
  EXPECT_EQ(GM.CLD->DisplacedText(), "");
}

TEST_F(CloudTest, EachCopyStandsOrFallsByItself) {
  ReachTitle();
  const auto send = [&](const QByteArray& main, const QByteArray& league) {
    server.Send(SEND_SAVE, Json::Object{{"save", main}, {"saveSlot2", league}});
    game.Wait();
  };
  // Both copies are readable but lie in the wrong slot: the main farm has game mode 0 and the
  // league 1. The next message has an empty main save and a league at level 0, and neither is
  // taken.
  send(SaveOf(900, 1), SaveOf(900, 0));
  send({}, SaveOf(900, 1, 0));
  EXPECT_FALSE(GM.STS->Main->online || GM.STS->League->online);
  EXPECT_FALSE(GM.SVM->readFile(SaveManager::LeagueSlot));

  // Nine bytes are cut from the main save, which makes it unreadable. The league's copy in the
  // same message must be taken all the same, and saving the league must not send anything for the
  // main slot.
  send(SaveOf(900).chopped(9), SaveOf(700, 1));
  EXPECT_FALSE(GM.STS->Main->online);
  ASSERT_TRUE(GM.SVM->readFile(SaveManager::LeagueSlot));
  GM.CLD->Save(SaveManager::Silent);
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE_SLOT2).size(), 1u);
  EXPECT_TRUE(server.Requests(SAVE).empty());

  GM.OPM->BackToTitle();
  // Bytes that the game can't read as a save. The new game may take their place, but only after
  // they have been put into a file as they are.
  Cloud().save = QByteArray("of another world");
  GM.STS->Main->StartNewGame();
  game.Wait(0.5);
  EXPECT_LT(PlayedInTheCloud(), 10);
  EXPECT_THAT(ReadFile(game.saves.filePath("grlw-save.txt.replaced")).value().toStdString(),
              testing::StartsWith("of another world"));
}

TEST_F(CloudTest, AFullDiskKeepsNobodyFromHisFarmAndCostsNone) {
  for (const bool cloud : {false, true}) {
    Cloud().save = SaveOf(500, 0, 1, {}, {1, 2});
    ReplaceFile(game.saves.filePath("grlw-save.txt"), SaveOf(400, 0, 1, {}, {1, 3}));
    ReachTitle();
    const QDir folder(game.saves.path());
    // A folder under the name that a file is written to first makes each attempt to write it fail,
    // so neither the save nor a copy of the displaced one can be made.
    for (const char* blocked : {"grlw-save.txt.writing", "grlw-save.txt.replaced.writing"})
      folder.mkdir(blocked);
    GM.STS->Main->Load();
    game.Wait(0.5);
    ASSERT_TRUE(GM.STS->Choice());
    GM.STS->Choose(cloud);
    game.Wait(5);
    GM.OPM->OfflineResultContinueButton();
    ASSERT_TRUE(GM.InPlay());
    // The farm from here starts at 400 and the cloud's at 500, so the time played shows which one
    // the player got.
    EXPECT_EQ(PD.TimePlayed < 500, !cloud);
    GM.EXM->SaveBeforeExit();
    game.Wait();
    // Had he chosen the farm from here, sending it would destroy the only copy of the other, as
    // none could be made on the disk. The cloud must therefore keep its 500, while the file keeps
    // its 400 in both rounds.
    EXPECT_GE(PlayedInTheCloud(), 500);
    EXPECT_EQ(PlayedIn(ReadFile(game.saves.filePath("grlw-save.txt")).value()), 400);
    for (const char* blocked : {"grlw-save.txt.writing", "grlw-save.txt.replaced.writing"})
      folder.rmdir(blocked);
  }
}

TEST_F(CloudTest, TheHandBeginsAChapterAndTheClockDoesNot) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  GM.TUT->SkipTutorial();
  Playtest play(GM);
  const auto chapters = [&] { return PD.Chapters.size(); };
  play.Wait(40);
  play.Open("GameStats");
  for (const char* way : {"icon/clock", "drawer Farmer", "icon/close"}) play.Click(way);
  PD.ReincarnationCount = 1;
  play.Open("BattleMap");
  play.Click("icon/arrow-right");
  play.Open("LinkAccount");
  play.Click("email");
  play.Open("SubMenu");
  play.Click("saveOnline");
  play.Wait(1);
  // Waiting, looking at screens, turning the map, opening the form and saving change nothing that
  // is worth a chapter.
  EXPECT_EQ(chapters(), 0u);
  // Two presses between two saves make one chapter, so the rounds end at 1 and 2 and not at 2 and
  // 4.
  for (const size_t expected : {1, 2}) {
    play.Open("Settings");
    play.Click("icon/sound-on");
    play.Click("icon/sound-off");
    play.Open("SubMenu");
    play.Click("saveOnline");
    play.Wait(1);
    EXPECT_EQ(chapters(), expected);
  }
  play.Open("Coupon");
  // Tab and the letters come from the keyboard alone, and they too begin a chapter.
  play.Type("\tHarvest");
  EXPECT_EQ(chapters(), 3u) << "nor does it take a pointer";
}

TEST_F(CloudTest, NoIdentifierMakesASaveUnreadable) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  // In a save each of these control characters would take six bytes.
  for (const QByteArray& uuid : {QByteArray(3 << 20, '\1'), QByteArray(R"(\ud800\u0000\")")}) {
    // The bytes are sent as they stand, so that nothing escapes them on the way. The first uuid
    // has 3'145'728 control characters, some 18 MB once escaped in a save. The second has half a
    // surrogate pair, a null and a quotation mark as JSON escapes.
    server.SendBytes(R"({"type":53,"data":{"uuid":")" + uuid + R"("}})");
    game.Wait();
    ASSERT_TRUE(GM.SVM->WriteNow());
    EXPECT_TRUE(GM.SVM->Read(SaveManager::MainSlot).record);
  }
}

TEST_F(CloudTest, SavesEveryHalfHourAndOnLeaving) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  PD.ReincarnationLevel = 12.9;
  game.Wait();
  // The server gets a whole number, and 12.9 is cut to 12, not rounded to 13.
  EXPECT_EQ(FromJson<qint64>(server.Requests(SAVE).at(0)["reincarnationLevel"]), 12);
  AutoSave();
  EXPECT_EQ(server.Requests(SAVE).size(), 2u);
  EXPECT_LT(PD.AutoSaveOnlineCount, 2);
  QDir folder(game.saves.path());
  folder.mkdir("grlw-save.txt.writing");  // as on a full disk
  // The first exit can't write the file and says so, yet its save reaches the cloud as the third
  // request. The folder is gone by the second exit, which succeeds.
  for (const size_t expected : {3, 4}) {
    GM.EXM->ClickSaveAndExit();
    EXPECT_EQ(GM.EXM->SaveFailed(), expected == 3);
    game.Wait();
    EXPECT_EQ(server.Requests(SAVE).size(), expected);
    folder.rmdir("grlw-save.txt.writing");
  }
  game.Wait(20);
  server.late = true;
  GM.CLD->Save(SaveManager::Silent);
  game.Wait(1.5);
  server.CatchUp();
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 5u);
  // The save was sent while the server was late, and its answer came afterwards. The game must
  // know by then that this copy is its own, and not take it for a newer one.
  EXPECT_FALSE(GM.STS->Main->InTheCloud()) << "the file would give way to it";
  GM.OPM->BackToTitle();  // a log-in's answer was under way
  EXPECT_TRUE(GM.InPlay()) << "a closing app has no way to the title";
}

TEST_F(CloudTest, AConfirmedNewGameTakesTheCloudAsSoonAsItCan) {
  Cloud().save = SaveOf(90'000);
  ReachTitle();
  // The address goes before the line is cut; otherwise the game could connect again at once and
  // the new game would not be offline.
  GM.wsClient->serverUrl.clear();
  server.Drop();
  game.Wait();
  GM.STS->Main->StartNewGame();
  for (int press = 0; press < 10; ++press) GM.STS->ClickYesNewGame();
  game.Wait(2);
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
  GM.wsClient->serverUrl = server.Url();
  // No further press: the consent that he gave offline must still count once there is a line
  // again.
  game.Wait(0.5);
  EXPECT_LT(PlayedInTheCloud(), 10);
}

TEST_F(CloudTest, OnlyThePlayerReplacesALongerGameThatHeWasNotShown) {
  Cloud().save = SaveOf(90'000);
  // With nobody signed in the game can't learn of the 90'000 in the cloud, so the player begins
  // anew without having seen them. Saving on the device alone is no failure.
  GM.device.player = {};
  ReachTitle();
  GM.STS->Main->StartNewGame();
  AutoSave();
  EXPECT_THAT(GM.SVM->GameSavedText().toStdString(), testing::Not(HasSubstr("Failed")));

  server.late = true;
  GM.device.player = OnlineGame::Tester();
  AutoSave();
  EXPECT_FALSE(server.Requests(GET_SAVE).empty());
  server.CatchUp();
  // The answer is in and the game now knows of the longer farm. Neither the automatic save nor the
  // one on leaving may replace it; the press on the manual save below may.
  AutoSave();
  GM.EXM->SaveBeforeExit();
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);

  GM.CLD->ManualSaveOnline();
  game.Wait();
  EXPECT_LT(PlayedInTheCloud(), 10);
}

TEST_F(CloudTest, ASaveThatIsHeldBackSaysSoAndFollowsTheAnswer) {
  server.silent = true;
  ReachTitle();
  GM.STS->Main->StartNewGame();
  AutoSave();
  EXPECT_EQ(GM.SVM->GameSavedText(), "") << "too early to complain";
  game.Wait(1.5);
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.CloudIsSilent"));
  // Nothing is sent until the server has told what it holds, since the save might replace a longer
  // farm. An answer without copies is enough to let the waiting save go.
  EXPECT_TRUE(server.Requests(SAVE).empty());
  server.Send(SEND_SAVE, {});  // no copies
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 1u);

  AutoSave();
  server.silent = false;  // it has answered on a line that is dead
  // Long enough for the game to give up the silent line and open a second one. The count of 2
  // shows that the automatic save has gone out once in all, not once for each line.
  game.Wait(31);
  EXPECT_EQ(server.connections, 2);
  EXPECT_EQ(server.Requests(SAVE).size(), 2u);

  server.silent = true;
  GM.CLD->ManualSaveOnline();
  game.Wait(2.5);
  EXPECT_EQ(server.Requests(SAVE).size(), 3u);
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.CloudIsSilent"));
  EXPECT_TRUE(GM.SVM->GameSavedPopupBox()) << "the menu covers the rest";
  server.silent = false;
  game.Wait(31);
  EXPECT_EQ(server.Requests(SAVE).size(), 4u) << "the one that he has pressed for was lost";
}

TEST_F(CloudTest, AnotherDeviceMayHaveSavedBetweenTwoConnections) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  server.Drop();
  // Changed after the cut and before the wait, so that the game can learn of it only from its new
  // connection.
  Cloud().save = SaveOf(90'000);
  game.Wait(2);
  AutoSave();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.CloudIsAnother"));
}

TEST_F(CloudTest, AnotherDeviceMayHaveSavedOnTheSameConnection) {
  ReplaceFile(game.saves.filePath("grlw-save.txt"), SaveOf(400, 0, 1, {}, {2}));
  Cloud().save = SaveOf(500, 0, 1, {}, {2});
  ReachTitle();
  game.Wait(60);
  // The server doesn't announce this change, so the game gets the 90'000 only if it asks again on
  // loading. The new copy has -2 and so follows the file, whose last chapter is 2, but it gave
  // that chapter up; hence the file is kept and the player told.
  Cloud().save = SaveOf(90'000, 0, 1, {}, {1, -2, 3});
  GM.STS->Main->Load();
  game.Wait(5);
  EXPECT_GE(PD.TimePlayed, 90'000);
  EXPECT_NE(GM.CLD->DisplacedText(), "") << "told with the report";
  GM.OPM->OfflineResultContinueButton();

  game.Wait(10);
  // Now the cloud changes while the farm is in play, and the automatic save must notice before it
  // writes. The save on leaving meets the same case a minute later.
  Cloud().save = SaveOf(200'000);
  AutoSave();
  EXPECT_EQ(PlayedInTheCloud(), 200'000);
  game.Wait(60);
  Cloud().save = SaveOf(300'000);
  GM.EXM->SaveBeforeExit();
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 300'000);
}

TEST_F(CloudTest, ALeagueThatWasBegunElsewhereIsFoundBeforeANewOneBegins) {
  game.now = 63'945'000'000;  // May 2027
  SaveHere(400);
  ReachTitle();
  game.Wait(60);
  NewGame league;
  league.PD.GameMode = league.PD.CurrentLeague = 1;
  // The league gets into the cloud after the title has asked for the copies, so the game must ask
  // once more before it begins a new one. It then stays at the title and offers the one it found.
  Cloud().saveSlot2 = Pack(ToText(league.PD));
  GM.STS->League->StartNewGame();
  game.Wait(1);
  EXPECT_EQ(GM.OPM->Current(), "Title");
  ASSERT_TRUE(GM.STS->League->CanLoad());

  GM.STS->League->Load();
  game.Wait(5);
  GM.OPM->OfflineResultContinueButton();
  game.Wait(61);
  server.late = true;
  GM.SEMA->ClickSwitchSaveFile();
  game.Wait(3);
  server.CatchUp();
  game.Wait(2);
  EXPECT_EQ(PD.GameMode, 0);
  EXPECT_EQ(server.Requests(SAVE_SLOT2).size(), 1u) << "the other device goes on with it";
}

TEST_F(CloudTest, WhatThePlayerDidLastHoldsWhateverTheServerAnswersLater) {
  SaveHere(90'000);
  server.late = true;
  Cloud().save = SaveOf(80'000);
  ReachTitle();
  GM.STS->Main->StartNewGame();
  for (int press = 0; press < 10; ++press) GM.STS->ClickYesNewGame();
  // Only now does the game hear of the 80'000. He has confirmed the new game by then, so the
  // answer must not bring the old farm back.
  server.CatchUp();
  game.Wait();
  EXPECT_LT(PlayedInTheCloud(), 10) << "the old farm was given up";

  // The copies made so far have used up the first two names, so these two end in 3 and 4. In the
  // second round he also leaves for the title before the server has answered.
  for (const auto& [leaves, played, name] :
       {std::tuple{false, 70'000, "grlw-save.txt.replaced3"}, {true, 60'000, "grlw-save.txt.replaced4"}}) {
    server.Drop();
    // Its only chapter is one that this game hasn't seen, so by the chapters neither copy follows
    // the other. The press settles it, and the cloud's copy is kept in a file.
    Cloud().save = SaveOf(played, 0, 1, {}, {played});
    server.late = true;
    game.Wait(2);
    GM.CLD->ManualSaveOnline();
    game.Wait(3);
    if (leaves) GM.OPM->BackToTitle();
    server.CatchUp();
    game.Wait(1);
    EXPECT_LT(PlayedInTheCloud(), 20) << "he pressed for it";
    EXPECT_LT(GM.STS->Main->online->TimePlayed, 20);
    EXPECT_EQ(PlayedIn(ReadFile(game.saves.filePath(name)).value()), played);
    if (leaves) continue;
    EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.GameSavedSuccesfully"));
    const auto sent = SaveManager::getPlayerDataFromCompressedSave(FromJson<QByteArray>(Cloud().save));
    // The 70'000 is listed as given up, so the device that played it can see that the new copy
    // follows its own.
    EXPECT_THAT(sent.value().Chapters, testing::Contains(-played)) << "the other device needn't ask";
  }
}

TEST_F(CloudTest, AManualSaveWaitsForAResetAndSaysWhyItFails) {
  BeginGame(GM, Age::New);
  const auto told = [&] {
    GM.CLD->ManualSaveOnline();
    game.Wait(0.3);
    return GM.SVM->GameSavedText().toStdString();
  };
  EXPECT_THAT(told(), HasSubstr("Check your connection"));
  GM.wsClient->StartingConnexionToServer();
  // A press while this is held is not lost: nothing is sent at first, and once the pause is
  // released the save goes out without another press.
  SavePause pause = GM.SVM->PauseSaving();
  told();
  EXPECT_TRUE(server.Requests(SAVE).empty());
  pause.reset();
  game.Wait(0.3);
  EXPECT_EQ(server.Requests(SAVE).size(), 1u);
  GM.device.player = {};
  EXPECT_THAT(told(), HasSubstr("signed in"));
}

TEST_F(CloudTest, TheFormIsCheckedBeforeAnythingIsSent) {
  ReachTitle();
  // From here on link makes a new account and compares the two passwords. Without this press it
  // logs in to an existing account, and the tests that do so leave the second password empty.
  GM.LNK->ClickSignInORUp();
  for (const auto& [email, password, again, text] :
       {std::tuple{"", "a", "a", "TranslationOneTime.NotAValidEmail"},
        {"a b@c.d", "a", "a", "TranslationOneTime.NotAValidEmail"},
        {"a@b@c", "a", "a", "TranslationOneTime.NotAValidEmail"},
        {"a@b.c", "", "", "TranslationOneTime.PasswordDoesntMatch"},
        {"a@b.c", "a", "A", "TranslationOneTime.PasswordDoesntMatch"}}) {
    GM.LNK->link(email, password, again);
    EXPECT_EQ(GM.LNK->Outcome(), Text(text)) << email;
  }
  // The address loses its outer spaces and the invisible one inside and becomes lower case; the
  // spaces around the repeated password don't count either. Finding this request at place 0 also
  // proves that none of the five bad forms was sent.
  GM.LNK->link(" Til\u200Bly@Farm.Example ", "abc", " abc ");
  game.Wait();
  EXPECT_EQ(server.Requests(LINK_TO_NEW_ACCOUNT).at(0).Written(),
            R"({"userId":"g-1001","platform":"android","globalAccountName":"tilly@farm.example",)"
            R"("globalAccountPassword":")" +
                digestOfAbc + R"("})");
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.AccountSuccessCreate"));

  GM.LNK->link("tilly@farm.example", "abc", "abc");
  game.Wait();
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.EmailExistWithOtherAccount"));
}

TEST_F(CloudTest, ANewAccountHoldsTheFarmAsItIsNow) {
  GM.LNK->ClickSignInORUp();
  SaveHere(500);
  ReachTitle();
  GM.LNK->link("a@b.c", "abc", "abc");
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 500);

  GM.STS->Main->Load();
  game.Wait(5);
  // The file still has about 500 seconds, so the account can only get 5000 if the farm in play is
  // what is sent.
  PD.TimePlayed = 5000;
  GM.LNK->link("d@e.f", "abc", "abc");
  game.Wait();
  EXPECT_EQ(GM.OPM->Current(), "Title");
  EXPECT_GE(PlayedInTheCloud(), 5000);
}

TEST_F(CloudTest, ANewAccountHoldsBothFarmsHoweverTheLineFares) {
  SaveHere(500);
  ReplaceFile(game.saves.filePath("grlw-save-ng-plus.txt"), SaveOf(700, 1));
  ReachTitle();
  GM.LNK->ClickSignInORUp();
  enum { LateAnswer, LostAnswer, LostFarms };
  // The answer comes after six seconds, when the form has stopped waiting; or the line is cut
  // before it arrives; or it arrives and the line is cut before the farms are through.
  for (const auto trouble : {LateAnswer, LostAnswer, LostFarms}) {
    Cloud() = {};
    server.late = trouble != LostFarms;
    GM.LNK->link("a@b.c", "abc", "abc");
    // For lost farms the steps are short, so that the cut comes right after the success and before
    // the saves can follow.
    do {
      game.Wait(trouble == LateAnswer ? 6 : 0.02);
    } while (trouble == LostFarms && !GM.LNK->Succeeded());
    if (trouble == LateAnswer) {
      server.CatchUp();
    } else {
      server.Drop();
      server.late = false;
    }
    game.Wait(6);
    EXPECT_EQ(PlayedInTheCloud(), 500) << trouble;
    EXPECT_EQ(PlayedIn(FromJson<QByteArray>(Cloud().saveSlot2)), 700) << trouble;
  }
}

TEST_F(CloudTest, AnAccountThatIsMadeOnAFullDiskHoldsTheFarmInPlay) {
  SaveHere(500);
  ReachTitle();
  GM.STS->Main->Load();
  game.Wait(5);
  PD.TimePlayed = 5000;
  // The file can't be brought up to date and stays at 500, so the account must be filled from the
  // farm in play.
  QDir(game.saves.path()).mkdir("grlw-save.txt.writing");
  GM.LNK->ClickSignInORUp();
  GM.LNK->link("a@b.c", "abc", "abc");
  game.Wait(0.5);
  EXPECT_GE(PlayedInTheCloud(), 5000);
}

TEST_F(CloudTest, ANewAccountTakesNothingThatIsKeptNowhereElse) {
  // The game can't read this, so it can't compare it with its own farm. The new account gets the
  // 500, but the bytes must lie in a file beside it.
  Cloud().save = QByteArray("of a later version");
  SaveHere(500);
  ReachTitle();
  GM.LNK->ClickSignInORUp();
  GM.LNK->link("a@b.c", "abc", "abc");
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 500);
  EXPECT_THAT(ReadFile(game.saves.filePath("grlw-save.txt.replaced")).value_or("").toStdString(),
              testing::StartsWith("of a later version"));
}

TEST_F(CloudTest, AFarmThatWasPutBackIsSentOnceItIsPlayed) {
  const QString main = game.saves.filePath("grlw-save.txt");
  SaveHere(500);
  ASSERT_TRUE(CopyAside(main));
  // QFile::rename doesn't replace an existing file, so the old one has to go first.
  QFile::remove(main);
  QFile::rename(main + ".replaced", main);
  ReachTitle();
  GM.LNK->ClickSignInORUp();
  GM.LNK->link("a@b.c", "abc", "abc");
  game.Wait();
  GM.STS->Main->Load();
  game.Wait(5);
  GM.CLD->Save(SaveManager::Automatic);
  game.Wait(5);
  EXPECT_GE(PlayedInTheCloud(), 500);
}

TEST_F(CloudTest, ARefusalAfterTheWaitChangesNothing) {
  ReachTitle();
  server.late = true;
  GM.LNK->link("a@b.c", "abc", "");
  // The form waits five seconds. At 4.9 it still does; the refusal comes at 5.1, and what the form
  // has told by then stays.
  game.Wait(4.9);
  EXPECT_TRUE(GM.LNK->WaitingScreen());
  game.Wait(0.2);
  server.CatchUp();
  game.Wait();
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.SomethingWentWrong"));
}

TEST_F(CloudTest, ARefusalTakesBackAYesThatWasAnOlderAnswer) {
  ReachTitle();
  // The server takes the request and doesn't answer, so the copies sent below reach the form first
  // and pass for a yes. The refusal that follows has to undo it.
  server.Answer(LINK_TO_EXISTING_ACCOUNT, [](const Json&) {});
  GM.LNK->link("a@b.c", "abc", "");
  server.Send(SEND_SAVE, {});
  game.Wait();
  EXPECT_TRUE(GM.LNK->Succeeded());
  server.Send(INFO, Json::Object{{"message", "Linking to existing account failed"}});
  game.Wait();
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.IncorrectEmailORPassword"));
}

TEST_F(CloudTest, ALinkWhoseAnswerIsLostDoesNotCostTheFarm) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  // The link is made, and the account's farm with it, but the server doesn't say so. The game
  // can't tell this from a failure and goes on with its own farm, whose saves must then spare the
  // 90'000.
  server.Answer(LINK_TO_EXISTING_ACCOUNT, [&](const Json&) { Cloud().save = SaveOf(90'000); });
  GM.LNK->link("a@b.c", "abc", "");
  game.Wait(6);
  EXPECT_TRUE(GM.InPlay());
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.SomethingWentWrong"));
  AutoSave();
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
  // This message names the linked account, so the complaint about the link no longer holds and is
  // withdrawn.
  server.Send(ACCOUNT_INFO, Json::Object{{"globalAccount", "a@b.c"}});
  game.Wait();
  EXPECT_EQ(GM.LNK->Outcome(), "");
}

TEST_F(CloudTest, ASlowAnswerThatPassesForALinksDoesNotCostTheFarm) {
  server.silent = true;
  ReachTitle();
  server.silent = false;
  server.Answer(LINK_TO_EXISTING_ACCOUNT, [&](const Json&) { Cloud().save = SaveOf(90'000); });
  GM.LNK->link("a@b.c", "abc", "");
  game.Wait();
  server.Send(SEND_SAVE, {});  // what the server held before the link
  game.Wait();
  // The game was told that the cloud is empty, while the link has put 90'000 there. The save of
  // the new game must not rely on that answer.
  GM.STS->Main->StartNewGame();
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
}

TEST_F(CloudTest, TheLastSaveLeavesBeforeTheAppEnds) {
  {
    OnlineGame closing(server);
    BeginGame(closing.GM, Age::Evolved);
    closing.GM.wsClient->StartingConnexionToServer();
    closing.Wait();
    // No wait follows: the game is destroyed at the brace below, and the save has to be on its way
    // by then.
    closing.GM.EXM->SaveBeforeExit();
  }
  server.Settle(nullptr);
  EXPECT_EQ(server.Requests(SAVE).size(), 1u);
}

TEST(DesktopSignIn, AFolderIsOnePlayerForGood) {
  const QTemporaryDir folder;
  const QString path = folder.filePath("player-id.txt");
  const auto id = DesktopSignIn(folder.path(), "Tilly").getPlayerId();
  EXPECT_EQ(id.value().size(), 32);
  // Another name with the same folder gives the same player, since the id comes from the file. The
  // id that is shown must not contain the real one, and only the owner may read or write the file.
  EXPECT_EQ(DesktopSignIn(folder.path(), "Tom").getPlayerId(), id);
  EXPECT_FALSE(DesktopSignIn(folder.path(), "Tom").ShownId().contains(*id));
  EXPECT_EQ(std::filesystem::status(path.toStdString()).permissions(), std::filesystem::perms(0600));

  // A damaged file gives no player and is left as it is. A new id in its place would turn the
  // folder into somebody else for good.
  ReplaceFile(path, "half an id");
  EXPECT_FALSE(DesktopSignIn(folder.path(), "Tilly").getPlayerId());
  EXPECT_EQ(ReadFile(path), "half an id");
}

TEST_F(CloudTest, TwoFoldersAreTwoPlayersOnTheLeaderboard) {
  // The last number is how many players the board has by then. Tom's farm is the more advanced, so
  // he must stand first although he came second.
  for (const auto& [name, age, ranked] : {std::tuple{"Tilly", Age::New, 1}, {"Tom", Age::Late, 2}}) {
    OnlineGame other(server);
    other.GM.device.player = DesktopSignIn(other.saves.path(), name);
    BeginGame(other.GM, age);
    other.GM.wsClient->StartingConnexionToServer();
    other.Wait();
    other.GM.CLD->ManualSaveOnline();
    other.Wait();
    other.GM.LDM->OpenLeaderboard();
    other.Wait();
    ASSERT_EQ(other.GM.LDM->players.size(), ranked);
    EXPECT_EQ(other.GM.LDM->players[0].name, name);
  }
}

TEST_F(CloudTest, AfterALogInEitherFarmGoesOnAndTheOtherIsKept) {
  for (const bool account : {false, true}) {
    Cloud() = {SaveOf(90'000, 0, 1, "Tilly"), {}, "tilly@farm.example", digestOfAbc};
    // Each round signs in as a player of its own, so that the second isn't linked already by the
    // first.
    OnlineGame other(server, {account ? "g-2002" : "g-3003", "Tom"});
    ASSERT_TRUE(ReplaceFile(other.saves.filePath("grlw-save.txt"), SaveOf(100'000)));
    other.GM.OPM->Launch();
    other.GM.OPM->MainSceneLoaded();
    other.Wait(19);
    other.GM.LNK->link("tilly@farm.example", "abc", "");
    other.Wait();
    other.GM.STS->GetSaveInfo();  // as the next start does, if the game ends before he has chosen
    other.GM.STS->Main->Load();
    EXPECT_EQ(other.GM.OPM->Current(), "Title");
    // True takes the account's 90'000 and false the 100'000 from this device; the one that isn't
    // taken has to turn up in the replaced file.
    other.GM.STS->Choose(account);
    other.Wait(5);
    other.GM.OPM->OfflineResultContinueButton();
    other.GM.EXM->SaveBeforeExit();
    other.Wait();
    EXPECT_EQ(PlayedInTheCloud() < 100'000, account);
    EXPECT_EQ(PlayedIn(ReadFile(other.saves.filePath("grlw-save.txt.replaced")).value()),
              account ? 100'000 : 90'000);
  }
}

TEST_F(CloudTest, AFarmMovesToASecondDevice) {
  // Lives until the end of the test, which expects that nothing was logged on the way.
  const Logged logged;
  Cloud() = {SaveOf(90'000), {}, "tilly@farm.example", digestOfAbc};
  GM.device.player = {"g-2002", "Tilly's tablet"};
  BeginGame(GM, Age::New);
  GM.wsClient->StartingConnexionToServer();
  Playtest play(GM);
  play.Open("Settings");
  play.Click("icon/sound-on");
  play.Open("LinkAccount");
  play.Click("email");
  play.Type("tilly@farm.example\tab");
  play.Click("link");
  EXPECT_TRUE(play.Shows(Text("TranslationOneTime.IncorrectEmailORPassword")));
  play.Click("password");
  play.Type("abc");
  play.Click("link");
  play.Wait(0.5);
  EXPECT_TRUE(play.Shows(Text("TranslationOneTime.AccountSuccessLink")));
  EXPECT_TRUE(play.Shows("tilly@farm.example"));
  EXPECT_TRUE(GM.SVM->Read(SaveManager::MainSlot).record) << "the game that was left is safe";

  play.Click("icon/close");
  // The first press opens the question of which farm goes on. The second must neither answer nor
  // close it.
  play.DoubleClick("Load Game");
  play.Click("On this device");
  EXPECT_TRUE(play.Shows("On this device")) << "only a press beside the question closes it";
  QTest::keyClick(play.view, Qt::Key_Escape);
  play.Wait(0.1);
  play.Click("Load Game");
  // Both farms offer a Continue, and the second belongs to the account, as the 90'000 seconds
  // below confirm.
  play.Click("Continue#2");
  EXPECT_GE(PD.TimePlayed, 90'000);
  play.Wait(0.1);
  EXPECT_FALSE(server.Requests(REQUEST_BOSS_OVERVIEW).empty());
  EXPECT_THAT(Logged::lines, testing::IsEmpty());
}

}  // namespace
