/*
 * Checks the line to the server from its JSON up to the connection: how values are written and
 * read, what the frames look like, when the client connects again, and which servers and messages
 * it accepts. Most tests run a game against a test server that records the frames it gets. What is
 * sent arrives only after Settle or Wait, so frames and handlers are looked at after one of these.
 */
#include <gmock/gmock.h>

#include "ExitMain.h"
#include "Messages.h"
#include "OnlineGame.h"
#include "WsClient.h"

namespace {

using enum MessageType;

TEST(Json, KeepsOrderAndEveryDigit) {
  // The number is 2^53 + 1, the first whole number that a double can't hold; read as one it would
  // end in 2. The key z before a shows that members aren't sorted.
  const QByteArray text = R"({"z":9007199254740993,"a":[-1.5,true,null,"\"é\n"],"m":{}})";
  EXPECT_EQ(Json::Parse(text).value().Written(), text);
  // The last text opens 100'000 arrays, which must be refused and not exhaust the stack.
  for (const QByteArray& broken :
       QByteArrayList{"", "{", "[1,]", "{\"a\"}", "\"\\", "1e999", "nul", "{} x", QByteArray(100'000, '[')})
    EXPECT_FALSE(Json::Parse(broken)) << broken.left(20).constData();
}

TEST(Json, ATextOfTheServerIsOneShortLine) {
  // Each kind of line break becomes a space, so the two characters of \r\n give two.
  EXPECT_EQ(FromJson<QString>("Zoë\r\n🥔\u2028\u2029\u0085ที่"), "Zoë  🥔   ที่");
  // Of 200 accents piled on one letter four remain, which makes six characters with a and b.
  EXPECT_EQ(FromJson<QString>(QString('a' + QString(200, QChar(0x301)) + 'b')).size(), 6);
  EXPECT_EQ(FromJson<QString>(QString(100'000, 'a')).size(), 256);
}

TEST(Line, KnowsItsEndpoints) {
  EXPECT_EQ(WsClient::Endpoint("Server1", "farm.invalid"), QUrl("wss://farm.invalid:8077/socket"));
  EXPECT_EQ(WsClient::Endpoint("Local", "localhost"), QUrl("ws://localhost:8079/socket"));
  EXPECT_TRUE(WsClient::Endpoint("Server2", "").isEmpty());
}

TEST(Line, WritesRequestsMemberByMember) {
  OnlineGame game(Age::New);
  const auto sent = [&](MessageType type, std::initializer_list<Json> values) {
    game.GM.wsClient->Send(type, values);
    // Without this the last frame could still be an earlier one.
    game.server.Settle(game.GM.wsClient->Socket());
    return game.server.frames.back().toStdString();
  };
  EXPECT_EQ(game.server.frames.at(0), R"({"type":13,"data":{"userId":"g-1001","platform":"android"}})");
  // The caller gives only the values of its own, in order; the client adds the names, the user and
  // the platform.
  EXPECT_EQ(sent(BUY_DMG_BUFF, {250, true}),
            R"({"type":36,"data":{"userId":"g-1001","platform":"android","souls":250,"anonymous":true}})");
  EXPECT_EQ(sent(INSPECT_PLAYER, {9007199254740993}), R"({"type":20,"data":{"id":9007199254740993}})");
  EXPECT_EQ(sent(GET_BOSS_LEADERBOARD, {7, 2}),
            R"({"type":32,"data":{"bossId":7,"page":2,"playerId":"g-1001","platform":"android"}})");
  // The clock counts seconds from the first day of year 1, so 31 days and 3661 seconds make the
  // first of February, 01:01:01.
  game.now = 86'400 * 31 + 3661;
  EXPECT_EQ(
      sent(SAVE_SLOT2, {12, QByteArray("abc")}),
      R"({"type":51,"data":{"userId":"g-1001","username":"Tilly","platform":"android",)"
      R"("date":"0001-02-01T01:01:01","reincarnationLevel":12,"patchLevel":"1.06","savestring":"YWJj"}})");
}

TEST(Line, WithoutSignInTheIdIsNullAndSavesStayHome) {
  StandInServer server;
  OnlineGame game(server, {});
  game.GM.phase = Phase::Title;
  game.GM.wsClient->StartingConnexionToServer();
  game.Wait();
  // A save has to belong to somebody, so without an id it isn't sent although the line is up.
  EXPECT_FALSE(game.GM.wsClient->Send(GET_SAVE));
  EXPECT_EQ(server.frames.at(0), R"({"type":13,"data":{"userId":null,"platform":"android"}})");
}

TEST(Line, TriesAfterTwoMinutesAndThenWheneverItEnds) {
  StandInServer server;
  OnlineGame game(server);
  game.GM.phase = Phase::Title;
  // The two waits close in on the limit of 120 seconds from both sides.
  game.Wait(119.9);
  EXPECT_EQ(server.connections, 0);
  game.Wait(0.2);
  EXPECT_TRUE(game.GM.wsClient->Connected());

  server.Drop();
  // The next attempt comes about a second after the line is lost: not yet at 0.8, but by 1.1.
  game.Wait(0.8);
  EXPECT_FALSE(game.GM.wsClient->Send(HIT_BOSS));
  game.Wait(0.3);
  EXPECT_EQ(server.connections, 2);

  // Five MiB are over the limit and end the connection, which is then made anew.
  server.SendBytes(QByteArray(5 << 20, ' '));  // no message is that long
  game.Wait(1.5);
  EXPECT_EQ(server.connections, 3);

  game.Wait(130);
  game.GM.EXM->LoseFocus();
  game.Wait();
  // Three belong to the three connections above, the fourth to the long wait and the loss of
  // focus.
  EXPECT_EQ(server.Requests(REGISTER_SESSION).size(), 4u);
}

TEST(Line, PasswordsGoOnlyToACertifiedServer) {
  for (const auto line : {StandInServer::Plain, StandInServer::Tls, StandInServer::TlsOfAStranger,
                          StandInServer::TlsOfAnotherHost}) {
    // A plain line may connect but not carry a password. With a certificate from a stranger or for
    // another host there is no connection at all.
    OnlineGame game(Age::New, line);
    EXPECT_EQ(game.GM.wsClient->Connected(), line == StandInServer::Plain || line == StandInServer::Tls)
        << line;
    EXPECT_EQ(game.GM.wsClient->Send(LINK_TO_NEW_ACCOUNT, {"a@b.c", "00"}), line == StandInServer::Tls)
        << line;
  }
}

TEST(Line, RubbishHasNoEffectAndHoldsNothingUp) {
  OnlineGame game(Age::New);
  std::vector<BossOverviewMessage> heard;
  game.GM.wsClient->On<BossOverviewMessage>([&](const auto& overview) { heard.push_back(overview); });
  // Comes as a text frame, unlike the rest, and must be ignored for that.
  game.server.SendText(R"({"type":24,"data":{}})");
  for (const char* rubbish :
       {"null", "\xff\xfe", "[24]", R"({"data":{}})", R"({"type":1,"data":{}})", R"({"type":24})",
        R"({"type":24,"data":5})", R"({"type":24,"data":{"level":"9"}})",
        R"({"type":24,"data":{"level":4000000000}})",
        R"({"type":24,"data":{"inventory":[{"item":"small_energy_potion"}]}})"})
    game.server.SendBytes(rubbish);
  // Shorter than the next message, which is accepted, so it is the 300'001 elements that rule it
  // out.
  game.server.SendBytes(R"({"type":24,"data":{"rewardTiers":[)" + QByteArray("{},").repeated(300'000) +
                        "{}]}}");
  // The one good message, sent last to show that the rubbish before it broke nothing. Its type
  // comes after its data, and an unknown member of three MiB is passed over.
  game.server.SendBytes(R"({"data":{"news":")" + QByteArray(3 << 20, 'x') +
                        R"(","damage":9007199254740993,"exp":3,"inventory":[{"item":"BIG_ENERGY_POTION"}],
      "bossLeaderboardTo":{"availableBosses":{"10":"Ten","9":"Nine"}}},"type":24})");
  game.Wait();

  ASSERT_EQ(heard.size(), 1u);
  EXPECT_EQ(heard[0].damage, 9007199254740993);
  EXPECT_EQ(heard[0].exp, 3);
  EXPECT_EQ(heard[0].inventory.at(0).item, &BigEnergyPotion);
  EXPECT_EQ(heard[0].bossLeaderboardTo.availableBosses, (Labels{{10, "Ten"}, {9, "Nine"}}));
  // A missing list stays unset, and the message counts all the same.
  EXPECT_FALSE(heard[0].bossLeaderboardTo.entries);
}

}  // namespace
