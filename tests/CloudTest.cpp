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

const QByteArray digestOfAbc = "BA7816BF8F01CFEA414140DE5DAE2223B00361A396177A9CB410FF61F20015AD";

// Of an earlier version, which didn't tell one farm from another.
QByteArray SaveOf(double timePlayed, int gameMode = 0, int level = 1, const QString& player = {}) {
  NewGame game;
  game.PD.FarmBegun = 0;
  game.PD.TimePlayed = timePlayed;
  game.PD.GameMode = gameMode;
  game.PD.CurrentLevel = level;
  game.PD.uuid = player;
  return Pack(ToText(game.PD));
}

double PlayedIn(const QByteArray& save) {
  return SaveManager::getPlayerDataFromCompressedSave(save).value().TimePlayed;
}

class CloudTest : public testing::Test {
 protected:
  void ReachTitle() {
    GM.OPM->Launch();
    GM.OPM->MainSceneLoaded();
    game.Wait(19);
    ASSERT_EQ(GM.OPM->Current(), "Title");
  }
  void AutoSave() {
    GM.TUT->SkipTutorial();
    PD.AutoSave = 1;
    PD.AutoSaveOnlineCount = 1799;
    game.Wait(1.7);
  }
  void SaveHere(double timePlayed) { ReplaceFile(game.saves.filePath("grlw-save.txt"), SaveOf(timePlayed)); }
  Accounts::Farm& Cloud() { return server.Kept<Accounts>().Of("g-1001"); }
  double PlayedInTheCloud() { return PlayedIn(FromJson<QByteArray>(Cloud().save)); }

  StandInServer server{StandInServer::Tls};
  OnlineGame game{server};
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
};

TEST_F(CloudTest, TheCopyThatWasPlayedLongerIsLoaded) {
  Cloud().save = SaveOf(500);
  ReachTitle();
  for (const auto& [here, loaded] : {std::pair{0, 500}, {499, 500}, {501, 501}}) {
    if (here) SaveHere(here);
    ASSERT_TRUE(GM.SVM->readFile(SaveManager::MainSlot));
    EXPECT_EQ(PD.TimePlayed, loaded);
    EXPECT_EQ(PD.uuid, Cloud().uuid);
  }
}

TEST_F(CloudTest, TheFileThatACloudCopyDisplacesIsKept) {
  Cloud().save = SaveOf(500);
  ReachTitle();
  for (const auto& [here, name] :
       {std::pair{100, "grlw-save.txt.replaced"}, {200, "grlw-save.txt.replaced2"}}) {
    SaveHere(here);
    GM.SVM->GoOn();
    GM.STS->GetSaveInfo();
    EXPECT_FALSE(GM.STS->Main->Undecided()) << "if the game ends before its first save";
    ASSERT_TRUE(GM.SVM->WriteNow());
    EXPECT_EQ(GM.CLD->DisplacedText(), Text("SaveManager.SaveDisplaced", name));
    EXPECT_EQ(PlayedIn(ReadFile(game.saves.filePath(name)).value()), here);
  }

  SaveHere(300);
  QDir folder(game.saves.path());
  folder.mkdir("grlw-save.txt.replaced3.writing");  // no copy can be made
  GM.SVM->GoOn();
  EXPECT_FALSE(GM.SVM->WriteNow());
  folder.rmdir("grlw-save.txt.replaced3.writing");
  EXPECT_TRUE(GM.SVM->WriteNow());
  EXPECT_EQ(GM.CLD->DisplacedText(), Text("SaveManager.SaveDisplaced", "grlw-save.txt.replaced3"));

  SaveHere(200);
  GM.STS->GetSaveInfo();
  EXPECT_TRUE(GM.STS->Main->Undecided()) << "it was put back";
}

TEST_F(CloudTest, OnlyAnEarlierStateGivesWayUnasked) {
  struct Copy {
    double farm, played;
    int ascensions = 0;
    double givenUp = -1, saved = 5;
  };
  const auto summary = [](const Copy& copy) {
    PlayerData record;
    record.FarmBegun = copy.farm;
    record.FarmGivenUp = copy.givenUp;
    record.TimePlayed = copy.played;
    record.AscensionCount = copy.ascensions;
    record.TimeSaved = copy.saved;
    return SaveSummary(record);
  };
  enum { Here, Cloud, Asks };
  for (const auto& [here, cloud, goesOn] : {
           std::tuple{Copy{1, 90}, Copy{1, 90}, Here},
           {{1, 90}, {1, 80}, Here},
           {{1, 80}, {1, 90}, Cloud},
           {{1, 90}, {1, 80, 1}, Asks},  // an idle device is behind a busy one
           {{1, 80, 1}, {1, 90}, Asks},
           {{1, 90, 1}, {2, 80}, Asks},
           {{7, 1, 0, 1}, {1, 90, 9}, Here},         // a new game was confirmed here
           {{7, 1, 0, 1}, {1, 90, 9, -1, 8}, Asks},  // and the old one went on elsewhere
           {{1, 90, 9}, {7, 1, 0, 1}, Asks},         // a new game was confirmed elsewhere
           {{1, 90, 1}, {7, 95, 1, 1}, Cloud},       // a choice was made elsewhere
       }) {
    SaveSlot& slot = *GM.STS->Main;
    slot.local = summary(here);
    slot.online = summary(cloud);
    const auto found = slot.Undecided() ? Asks : slot.InTheCloud() ? Cloud : Here;
    EXPECT_EQ(found, goesOn) << here.farm << ' ' << here.played << " / " << cloud.farm << ' ' << cloud.played;
  }
}

TEST_F(CloudTest, ANewGameDoesNotClaimToBeTheClouds) {
  Cloud().save = SaveOf(50);
  SaveHere(20);
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  EXPECT_EQ(GM.CLD->DisplacedText(), "");
}

TEST_F(CloudTest, EachCopyStandsOrFallsByItself) {
  ReachTitle();
  const auto send = [&](const QByteArray& main, const QByteArray& league) {
    server.Send(SEND_SAVE, Json::Object{{"save", main}, {"saveSlot2", league}});
    game.Wait();
  };
  send(SaveOf(900, 1), SaveOf(900, 0));
  send({}, SaveOf(900, 1, 0));
  EXPECT_FALSE(GM.STS->Main->online || GM.STS->League->online);
  EXPECT_FALSE(GM.SVM->readFile(SaveManager::LeagueSlot));

  send(SaveOf(900).chopped(9), SaveOf(700, 1));
  EXPECT_FALSE(GM.STS->Main->online);
  ASSERT_TRUE(GM.SVM->readFile(SaveManager::LeagueSlot));
  EXPECT_EQ(GM.CLD->SwitchSaveSave(), CloudSaves::Uploaded);
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE_SLOT2).size(), 1u);
  EXPECT_TRUE(server.Requests(SAVE).empty());
}

TEST_F(CloudTest, NoIdentifierMakesASaveUnreadable) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  // In a save each of these control characters would take six bytes.
  for (const QByteArray& uuid : {QByteArray(3 << 20, '\1'), QByteArray(R"(\ud800\u0000\")")}) {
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
  EXPECT_EQ(FromJson<qint64>(server.Requests(SAVE).at(0)["reincarnationLevel"]), 12);
  AutoSave();
  EXPECT_EQ(server.Requests(SAVE).size(), 2u);
  EXPECT_LT(PD.AutoSaveOnlineCount, 2);
  GM.EXM->ClickSaveAndExit();
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 3u);
  game.Wait(20);
  server.late = true;
  GM.CLD->SwitchSaveSave();
  game.Wait(2);
  server.CatchUp();
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 4u);
  EXPECT_FALSE(GM.STS->Main->InTheCloud()) << "the file would give way to it";
  GM.OPM->BackToTitle();  // a log-in's answer was under way
  EXPECT_TRUE(GM.InPlay()) << "a closing app has no way to the title";
}

TEST_F(CloudTest, AConfirmedNewGameTakesTheCloudAsSoonAsItCan) {
  Cloud().save = SaveOf(90'000);
  ReachTitle();
  GM.wsClient->serverUrl.clear();
  server.Drop();
  game.Wait();
  GM.STS->Main->StartNewGame();
  for (int press = 0; press < 10; ++press) GM.STS->ClickYesNewGame();
  game.Wait(2);
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
  GM.wsClient->serverUrl = server.Url();
  game.Wait();
  EXPECT_LT(PlayedInTheCloud(), 10);
}

TEST_F(CloudTest, OnlyThePlayerReplacesALongerGameThatHeWasNotShown) {
  Cloud().save = SaveOf(90'000);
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
  AutoSave();
  GM.EXM->SaveBeforeExit();
  EXPECT_EQ(GM.CLD->SwitchSaveSave(), CloudSaves::SavedHere);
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
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.CloudIsSilent"));
  EXPECT_EQ(server.Requests(GET_SAVE).size(), 2u);
  EXPECT_TRUE(server.Requests(SAVE).empty());
  server.Send(SEND_SAVE, {});  // no copies
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 1u);
}

TEST_F(CloudTest, AnotherDeviceMayHaveSavedBetweenTwoConnections) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  server.Drop();
  Cloud().save = SaveOf(90'000);
  game.Wait(2);
  AutoSave();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.CloudIsAnother"));
}

TEST_F(CloudTest, AnotherDeviceMayHaveSavedOnTheSameConnection) {
  SaveHere(400);
  Cloud().save = SaveOf(500);
  ReachTitle();
  game.Wait(60);
  Cloud().save = SaveOf(90'000);
  GM.STS->Main->Load();
  game.Wait(5);
  EXPECT_GE(PD.TimePlayed, 90'000);
  EXPECT_NE(GM.CLD->DisplacedText(), "") << "told with the report";
  GM.OPM->OfflineResultContinueButton();

  game.Wait(10);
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
  server.CatchUp();
  game.Wait();
  EXPECT_LT(PlayedInTheCloud(), 10) << "the old farm was given up";

  server.Drop();
  Cloud().save = SaveOf(70'000);
  server.late = true;
  game.Wait(2);
  GM.CLD->ManualSaveOnline();
  game.Wait(3);
  server.CatchUp();
  game.Wait();
  EXPECT_LT(PlayedInTheCloud(), 10) << "he pressed for it";
  EXPECT_LT(GM.STS->Main->online->TimePlayed, 10);
  EXPECT_EQ(PlayedIn(ReadFile(game.saves.filePath("grlw-save.txt.replaced2")).value()), 70'000);
}

TEST_F(CloudTest, AManualSaveWaitsForAResetAndSaysWhyItFails) {
  BeginGame(GM, Age::New);
  const auto told = [&] {
    GM.CLD->ManualSaveOnline();
    game.Wait();
    return GM.SVM->GameSavedText().toStdString();
  };
  EXPECT_THAT(told(), HasSubstr("Check your connection"));
  GM.wsClient->StartingConnexionToServer();
  SavePause pause = GM.SVM->PauseSaving();
  told();
  EXPECT_TRUE(server.Requests(SAVE).empty());
  pause.reset();
  game.Wait();
  EXPECT_EQ(server.Requests(SAVE).size(), 1u);
  GM.device.player = {};
  EXPECT_THAT(told(), HasSubstr("signed in"));
}

TEST_F(CloudTest, TheFormIsCheckedBeforeAnythingIsSent) {
  ReachTitle();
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

TEST_F(CloudTest, ARefusalAfterTheWaitChangesNothing) {
  ReachTitle();
  server.late = true;
  GM.LNK->link("a@b.c", "abc", "");
  game.Wait(4.9);
  EXPECT_TRUE(GM.LNK->WaitingScreen());
  game.Wait(0.2);
  server.CatchUp();
  game.Wait();
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.SomethingWentWrong"));
}

TEST_F(CloudTest, ALinkWhoseAnswerIsLostDoesNotCostTheFarm) {
  ReachTitle();
  GM.STS->Main->StartNewGame();
  game.Wait();
  server.Answer(LINK_TO_EXISTING_ACCOUNT, [&](const Json&) { Cloud().save = SaveOf(90'000); });
  GM.LNK->link("a@b.c", "abc", "");
  game.Wait(6);
  EXPECT_TRUE(GM.InPlay());
  EXPECT_EQ(GM.LNK->Outcome(), Text("TranslationOneTime.SomethingWentWrong"));
  AutoSave();
  game.Wait();
  EXPECT_EQ(PlayedInTheCloud(), 90'000);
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
  EXPECT_EQ(DesktopSignIn(folder.path(), "Tom").getPlayerId(), id);
  EXPECT_FALSE(DesktopSignIn(folder.path(), "Tom").ShownId().contains(*id));
  EXPECT_EQ(std::filesystem::status(path.toStdString()).permissions(), std::filesystem::perms(0600));

  ReplaceFile(path, "half an id");
  EXPECT_FALSE(DesktopSignIn(folder.path(), "Tilly").getPlayerId());
  EXPECT_EQ(ReadFile(path), "half an id");
}

TEST_F(CloudTest, TwoFoldersAreTwoPlayersOnTheLeaderboard) {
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
  const Logged logged;
  Cloud() = {SaveOf(90'000), {}, "tilly@farm.example", digestOfAbc};
  GM.device.player = {"g-2002", "Tilly's tablet"};
  BeginGame(GM, Age::New);
  GM.wsClient->StartingConnexionToServer();
  Playtest play(GM);
  play.Open("LinkAccount");
  play.Click("email");
  play.Type("tilly@farm.example");
  play.Click("password");
  play.Type("ab");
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
  play.Click("Load Game");
  EXPECT_TRUE(play.Shows("On this device"));
  QTest::keyClick(play.view, Qt::Key_Escape);
  play.Wait(0.1);
  play.Click("Load Game");
  play.Click("Continue#2");
  EXPECT_GE(PD.TimePlayed, 90'000);
  play.Wait(0.1);
  EXPECT_FALSE(server.Requests(REQUEST_BOSS_OVERVIEW).empty());
  EXPECT_THAT(Logged::lines, testing::IsEmpty());
}

}  // namespace
