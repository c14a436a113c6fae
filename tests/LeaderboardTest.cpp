/*
 * Plays the leaderboard against a test server that can fall silent, answer late or drop the line.
 * The tests choose a category or page on the board, let time pass with Wait, and then look at the
 * requests that reached the server, at the board's fields or at the window. Since the board limits
 * how often it asks, the order and length of the waits decide which requests are sent at all.
 */
#include <gmock/gmock.h>

#include "LeaderboardMain.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "Ranking.h"

namespace {

using enum MessageType;

struct LeaderboardTest : testing::Test, OnlineGame {
  LeaderboardTest() : OnlineGame(Age::New) {}

  void Show(int category) {
    board.clickCategoryButton(category);
    Wait();
  }
  std::string Own() const { return board.own.value.toStdString(); }
  // Joins the column and the page of the last request, as in cowQty0 for the first page. At least
  // one request of that type must have been sent.
  std::string Asked(MessageType type = GET_LEADERBOARD) const {
    const Json request = server.Requests(type).back();
    return FromJson<QString>(request["columnName"]).toStdString() + request["page"].Written().toStdString();
  }

  LeaderboardMain& board = *GM.LDM;
};

TEST(Ranking, CutsNamesByCharacters) {
  const QString potato = QString::fromUtf8("🥔");
  // Two characters over the limit are let through, as the dots would take their place: 18 stay
  // whole, 19 become 16 and the dots. Each potato is two UTF-16 units, so counting units would cut
  // too early.
  EXPECT_EQ(CutName(potato.repeated(18), 16), potato.repeated(18));
  EXPECT_EQ(CutName(potato.repeated(19), 16), potato.repeated(16) + "...");
  EXPECT_EQ(CutName("abcdefghijklmnopqrs", 15, ""), "abcdefghijklmno");
  EXPECT_EQ(CutName({}, 16), "");
}

TEST_F(LeaderboardTest, APlayerTurnsPagesAndLooksAtARival) {
  Playtest play(GM);
  play.Open("Leaderboard");
  play.Wait(0.3);
  EXPECT_EQ(Asked(), "ascensionCount0");
  EXPECT_TRUE(play.Shows("140 (53%)") && play.Shows("1,204") && play.Shows("Tilly"));

  play.Click("icon/arrow-right");
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("101-200"));
  play.Click("Cows Bought");
  play.Wait(0.3);
  // Another category starts again at page 0, although the second page was open.
  EXPECT_EQ(Asked(), "cowQty0");

  play.Click("Mashmallow 74");
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("#7002") && play.Shows("#2 - 133 (6%)"));
  EXPECT_EQ(board.inspected.look, "look=118&weapon=117&hat=116&shield=115&gloves=114&shoes=113");
  play.Click("icon/back");
  EXPECT_TRUE(play.Shows("52,000"));
}

TEST_F(LeaderboardTest, PagesEndAtTheThousandth) {
  board.OpenLeaderboard();
  Wait();
  // There is no page before the first, so this must not send a request.
  board.OpenPage(board.currentPage - 1);
  for (int turn = 0; turn < 12; ++turn) {
    board.OpenPage(board.currentPage + 1);
    Wait();
  }
  // Pages 0 to 9 are asked for once each; the last three of the twelve turns do nothing.
  EXPECT_EQ(server.Requests(GET_LEADERBOARD).size(), 10u);
  EXPECT_EQ(board.players.last().rank, "950");
  // The last page has only 50 players, so there is nobody at this index to look at.
  board.clickInspect(51);
  EXPECT_FALSE(board.inspecting);
}

TEST_F(LeaderboardTest, WithoutAnAnswerItAsksOnceInFiveSeconds) {
  server.silent = true;
  board.OpenLeaderboard();
  // The first question is still open, so neither this nor the calls up to 4.5 seconds later may
  // send another.
  Show(3);
  board.OpenLeaderboard();
  Wait(4.5);
  Show(3);
  EXPECT_EQ(server.Requests(GET_LEADERBOARD).size(), 1u);
  Wait(0.5);
  Show(3);
  EXPECT_EQ(Asked(), "dediradiKilled0");

  Playtest play(GM);
  play.Open("Leaderboard");
  play.Wait(10);
  play.Click("icon/arrow-right");
  EXPECT_TRUE(play.Shows("101-200")) << "he may try again";

  PD.GameMode = 1;
  GM.ReplaceRecord(PD);  // drops the call that would have ended the wait
  Show(18);
  EXPECT_EQ(Asked(GET_NGPLUS_LEADERBOARD), "fries0");
}

TEST_F(LeaderboardTest, WhatIsLostWithTheLineIsAskedForAgain) {
  server.silent = true;
  GM.OCF->Open("Leaderboard");
  // The first wait lets the question go out unanswered. Then the server finds its voice and the
  // line drops, so an answer can only come if the board asks again after reconnecting.
  const auto lineIsBack = [&] {
    Wait();
    server.silent = false;
    server.Drop();
    Wait(2);
  };
  lineIsBack();
  ASSERT_EQ(board.players.size(), 100);
  server.silent = true;
  board.clickInspect(1);
  lineIsBack();
  EXPECT_NE(board.inspected.name, "");
}

TEST_F(LeaderboardTest, AnAnswerToAnotherQuestionIsntShown) {
  board.OpenLeaderboard();
  Wait();
  // The answer for category 8 is held back until the board shows its first category again, and
  // must then be dropped.
  server.late = true;
  Show(8);
  board.OpenLeaderboard();
  server.CatchUp();
  Wait();
  EXPECT_EQ(Asked(), "ascensionCount0");
  EXPECT_EQ(board.players.value(0).value, "140 (53%)");
}

TEST_F(LeaderboardTest, APageBeyondTheLastPlayerSaysSo) {
  // The answer lacks its entries altogether, which has to count as an empty page.
  server.Answer(GET_LEADERBOARD, [&](const Json&) { server.Send(SEND_LEADERBOARD, Json::Object{}); });
  Playtest play(GM);
  play.Open("Leaderboard");
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("Nobody is on this page."));
}

TEST_F(LeaderboardTest, OwnValues) {
  PD.AscensionBestArea = 19;
  Show(1);
  // A world has nine areas, so area 19 is the first of the third world.
  EXPECT_EQ(Own(), "3-1");
  PD.ACUHealthyPotato = 0;
  Show(17);
  EXPECT_EQ(Own(), "0");

  // At 25 ascensions the share runs from last to next: (150 - 100) / (200 - 100) is 50%. At 20 it
  // runs from zero: 150 / 200 is 75%. It stops at 100%, and a range of nothing gives 0% instead of
  // a division by zero.
  const struct {
    int ascensions;
    double level, last, next;
    const char* shown;
  } cases[] = {{25, 150, 100, 200, "25 (50%)"},
               {20, 150, 100, 200, "20 (75%)"},
               {25, 900, 100, 200, "25 (100%)"},
               {0, 0, 0, 0, "0 (0%)"}};
  for (const auto& one : cases) {
    PD.AscensionCount = PD.AscensionCountTotal = one.ascensions;
    PD.ReincarnationLevel = one.level;
    PD.AscensionReincLevelMinusOne = one.last;
    PD.AscensionReincLevelRequired = one.next;
    board.OpenLeaderboard();
    Wait();
    EXPECT_EQ(Own(), one.shown);
  }
}

TEST_F(LeaderboardTest, NonsenseFromTheServerIsOnlyShown) {
  server.silent = true;
  Playtest play(GM);
  play.Open("Leaderboard");
  // The tags in the name must appear as typed, which the click on the literal text below proves.
  const Json rival = Json::Object{{"username", "<b>Bold</b>"}, {"highestArea", INT32_MIN}};
  server.Send(SEND_LEADERBOARD, Json::Object{{"entries", Json::Array(500, rival)}});
  play.Wait(0.3);
  // Of 500 entries only a page's worth is kept.
  EXPECT_EQ(board.players.size(), 100);
  play.Click("<b>Bold</b>");
  EXPECT_TRUE(play.Shows("PLEASE WAIT..."));

  // Numbers outside the known cosmetics fall back to 0, while the valid hat stays.
  server.Send(PLAYER_INFO, Json::Object{{"usedCosmetics", 9999}, {"chest", -4}, {"hat", 7}});
  play.Wait(0.3);
  EXPECT_EQ(board.inspected.look, "look=0&weapon=0&hat=7&shield=0&gloves=0&shoes=0");
  EXPECT_TRUE(play.Shows("1-1"));
}

}  // namespace
