#include <gmock/gmock.h>

#include <QDir>

#include "BossLeaderboardMain.h"
#include "EventDisplay.h"
#include "EventReward.h"
#include "OnlineGame.h"
#include "OpenCloseFeature.h"
#include "OpeningMain.h"
#include "Playtest.h"
#include "StillMachine.h"
#include "WsClient.h"
#include "server/BossServer.h"

namespace {

using enum MessageType;
using Object = Json::Object;

struct BossEvent : testing::Test, OnlineGame {
  // Opening the window already exchanges messages, so tests that count overview requests compare
  // with a number taken at their start.
  BossEvent() : OnlineGame(Age::Late) {
    GM.OCF->Open("MPEvent");
    Wait();
  }

  // The server changes its mind and says so.
  void Tell(const QMap<QString, qint64>& numbers) {
    // Inserting a map replaces the keys it names and keeps the rest, so calls add up. The overview
    // is built afterwards and carries the new numbers.
    boss.numbers.insert(numbers);
    server.Send(SEND_BOSS_OVERVIEW, boss.Overview());
    Wait();
  }
  size_t Sent(MessageType type) {
    // A request still on its way would be missed without this wait.
    Wait();
    return server.Requests(type).size();
  }

  // This is the server's own object, not a copy, so what a test sets here shows in later answers.
  BossServer& boss = server.Kept<BossServer>();
  EventDisplay& event = *GM.EVD;
  GoldenSoulShop& shop = *event.ShopShelf;
};

// One long session, in which later steps live on what earlier ones bought or opened.
TEST_F(BossEvent, IsPlayedThroughEveryPage) {
  Playtest play(GM);
  // A place may exist only once the click before it has taken effect, hence the pause after each.
  const auto click = [&](const QStringList& places) {
    for (const QString& place : places) {
      play.Click(place);
      play.Wait(0.3);
    }
  };
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("Hasselwyrm (T6)"));
  EXPECT_TRUE(play.Shows("Hedda of the L.."));
  click({"Few"});
  EXPECT_TRUE(play.Shows("130 / 200"));
  EXPECT_TRUE(play.Shows("2,300"));

  click({"bossUpgrades", "tile2", "buy"});
  EXPECT_EQ(boss.numbers["critChanceUpgradeLevel"], 1);

  play.DoubleClick("bossShop");
  click({"tile0", "Supporters"});
  EXPECT_TRUE(play.Shows("Nobody has contributed"));
  click({"yes", "Anonymous", "buy"});
  EXPECT_TRUE(play.Shows("You have successfully invested 200 Golden Souls into the Damage Buff"));
  EXPECT_TRUE(FromJson<bool>(server.Requests(BUY_DMG_BUFF).at(0)["anonymous"]));
  EXPECT_TRUE(play.Find("Anonymous")->parentItem()->property("on").toBool());
  // The first use is refused for want of the item. Once one is bought, the same button works.
  click({"yes", "tile8", "use"});
  EXPECT_TRUE(play.Shows("You don't have enough for this"));
  click({"buy", "use"});
  EXPECT_EQ(event.ChargesText(), "180 / 200");

  click({"bossRewards", "table2"});
  EXPECT_TRUE(play.Shows("Damage so far: 4,100"));
  click({"bossRanking", "view1", "choice", "Season #3"});
  EXPECT_EQ(FromJson<int>(server.Requests(GET_SEASON_LEADERBOARD).back()["seasonId"]), 3);

  // The flag is set before `Tell`, because the overview sent there has to carry it.
  boss.claimable = true;
  Tell({{"bossStatus", 1}});
  play.Wait(0.3);
  click({"Claim"});
  EXPECT_EQ(PD.CurrentEventPoint, 1);

  // Without an address the client can't connect again, so the notice stays. The page of event
  // points still opens then.
  GM.wsClient->serverUrl.clear();
  server.Drop();
  play.Wait(0.3);
  EXPECT_TRUE(play.Shows("No connection to the server."));
  click({"eventPoints"});
  EXPECT_TRUE(play.Shows("A25"));
}

TEST_F(BossEvent, HealthBarsFollowTheDamage) {
  const struct {
    // Sent as `bossCurrentHp`, but it counts the damage done. With bars of 1,000, a damage of
    // 2,500 empties two and half of the third: 500 are left, "(+2)" is shown and the share is 0.5.
    // Exactly 1,000 shows an empty first bar, not a full second one. The count stops at +5, and a
    // bar of 0 must not be divided by.
    qint64 damage, bar;
    const char* text;
    double share;
    const char* color;
  } cases[] = {
      {0, 1000, "1,000 / 1,000", 1, "#17f500"},       {2500, 1000, "500 / 1,000 (+2)", 0.5, "#d6d400"},
      {1000, 1000, "0 / 1,000", 0, "#17f500"},        {999, 1000, "1 / 1,000", 0, "#17f500"},
      {10'000, 1000, "0 / 1,000 (+5)", 0, "#d60065"}, {0, 0, "0 / 0 (+5)", 0, "#d60065"}};
  for (const auto& [damage, bar, text, share, color] : cases) {
    Tell({{"bossCurrentHp", damage}, {"bossMaxHp", bar}});
    EXPECT_EQ(event.BossHpText(), text);
    EXPECT_EQ(event.BossHpSlider(), share);
    EXPECT_EQ(event.BarColors()[0], color);
  }
}

TEST_F(BossEvent, OneRequestAtATimeAndASilentServerIsReported) {
  Tell({{"currentEnergy", 9}});
  server.late = true;
  // With 9 charges the single hit sends nothing, while the hit with all charges does. The claim
  // then finds that request unanswered and is held back.
  event.hitBoss(EventDisplay::Single);
  event.hitBoss(EventDisplay::AllCharges);
  event.claimReward();
  EXPECT_EQ(Sent(HIT_BOSS) + Sent(CLAIM_BOSS_REWARD), 0);
  EXPECT_EQ(Sent(HIT_BOSS_ALL_CHARGES), 1);
  EXPECT_EQ(event.WaitingBox(), EventDisplay::NotWaiting);
  // The waiting box comes up only after a while, so a quick answer shows none. Closing it by hand
  // doesn't work while the request is still open.
  Wait(1);
  event.CloseManuallyConnectingWaitingBoxes();
  EXPECT_EQ(event.WaitingBox(), EventDisplay::Waiting);
  // About six seconds without an answer make it a failure. That also frees the client to send the
  // next request.
  Wait(5);
  EXPECT_EQ(event.WaitingBox(), EventDisplay::Failed);
  EXPECT_TRUE(event.Unanswered() && !event.Busy());
  shop.RequestBuffDisplay(0);
  Wait(6.1);
  EXPECT_EQ(shop.BuffTitle(), "") << "nothing is known of them";
  // Answers that come after the failure still count and take the box away.
  server.CatchUp();
  Wait();
  EXPECT_EQ(event.WaitingBox(), EventDisplay::NotWaiting);
  EXPECT_EQ(event.Status(), "");
}

TEST_F(BossEvent, TheClockBringsTheNextBossWithFullCharges) {
  Tell({{"bossLifetimeInSeconds", 1}});
  // With the window shut, what follows has to come from the client's own clock.
  GM.OCF->CloseAll();
  const size_t asked = Sent(REQUEST_BOSS_OVERVIEW);
  Wait(1);
  EXPECT_TRUE(event.RewardProcessing());
  // Two phases lie between one boss and the next, and there is nothing to fight in either.
  for (int phase = 0; phase < 2; ++phase) {
    EXPECT_FALSE(event.BossActive() || event.ButtonHighlight());
    Wait(2.1);
    event.Frame(3600);
  }
  EXPECT_EQ(event.BossCountText(), "5/120");
  EXPECT_EQ(event.BossTimerText(), "17:00:00");
  EXPECT_EQ(event.ButtonText(), "200/200");
  EXPECT_TRUE(event.ButtonHighlight());
  EXPECT_EQ(Sent(REQUEST_BOSS_OVERVIEW), asked) << "only an open window asks";
}

TEST_F(BossEvent, AsksOftenerBeforeTheSeason) {
  const size_t asked = Sent(REQUEST_BOSS_OVERVIEW);
  event.Frame(31);
  EXPECT_EQ(Sent(REQUEST_BOSS_OVERVIEW), asked);
  // The time already passed counts: 31 is too short for a new request during the season but long
  // enough before it, so one goes out without another `Frame`.
  Tell({{"bossCount", 0}});
  EXPECT_TRUE(event.SeasonNotice().contains("2027-07-24 16:00"));
  EXPECT_EQ(Sent(REQUEST_BOSS_OVERVIEW), asked + 1);
}

// The numbers told before stay, so each new status has to outrank those already there. A reward to
// claim hides them, and a ban outranks even that. The unknown status 99 shows nothing.
TEST_F(BossEvent, TheGravestStatusShows) {
  Tell({{"eventStatus", 99}});
  EXPECT_EQ(event.Status(), "");
  Tell({{"eventStatus", 2}});
  EXPECT_TRUE(event.Status().contains("maintenance"));
  Tell({{"seasonCount", 6}});
  EXPECT_TRUE(event.Status().contains("season is over"));
  Tell({{"version", PD.GameVersion + 1}});
  EXPECT_TRUE(event.Status().contains("newer version"));
  boss.claimable = true;
  Tell({});
  EXPECT_EQ(event.Status(), "");
  boss.cheater = true;
  Tell({});
  EXPECT_TRUE(event.Status().contains("banned"));
}

TEST_F(BossEvent, EachUpgradeTellsItsEffectAndBuysItself) {
  // The order is that of the tiles, and each name is the start of the server's key, as in
  // `dmgUpgradeLevel`. The effects are those shown after one purchase, from level 1 to 2.
  const std::pair<QString, QString> cases[] = {
      {"dmg", "23 --> 26"},        {"percentDamage", "5% --> 10%"}, {"critChance", " --> 5"},
      {"critDamage", "52 --> 54"}, {"armorPierce", "2 --> 4"},      {"resistancePierce", "2 --> 4"},
      {"currency", "5% --> 10%"},  {"exp", "5% --> 10%"},           {"maxEnergy", "1 --> 2"}};
  event.UpgradeShelf->ClickUpgradeBuyButton();  // none is chosen
  Wait();
  for (int tile = 0; const auto& [name, effect] : cases) {
    event.UpgradeShelf->Select(tile++);
    event.UpgradeShelf->ClickUpgradeBuyButton();
    Wait();
    EXPECT_EQ(boss.numbers[name + "UpgradeLevel"], 1) << qPrintable(name);
    EXPECT_THAT(qPrintable(event.UpgradeShelf->Description()), testing::EndsWith(effect.toStdString()));
    EXPECT_EQ(event.UpgradeShelf->Price(), "55");
  }
}

// Typed text is brought into range at once: separators and spaces go, 12345 falls to 10000 and 50
// rises to 200. Text without a digit leaves the field empty.
TEST_F(BossEvent, ABuffKeepsToItsAmountsAndLimits) {
  shop.Select(1);
  const auto type = [&](const char* typed, const char* amount) {
    shop.GoldenSoulInputUpdate(typed);
    EXPECT_EQ(shop.BuffInput(), amount) << typed;
  };
  for (const auto& [typed, amount] :
       {std::pair{"12345", "10000"}, {" 1,000", "1000"}, {"1.000", "1000"}, {"50", "200"}})
    type(typed, amount);
  // Sets the purse and the percentage the buff has reached, then tries to buy for the amount typed
  // last, which is 200 at first.
  const auto buy = [&](qint64 souls, qint64 percent) {
    Tell({{"goldenSouls", souls}, {"buffExpPercentNext", percent}});
    shop.ClickBuyBuff();
    Wait();
    return shop.SuccessfulPurchaseText();
  };
  EXPECT_TRUE(buy(199, 0).contains("enough"));
  // The limit bars a purchase at 1,000% but not at 999%.
  EXPECT_EQ(buy(200, 1000), "Buff limit is reached (1,000%)");
  EXPECT_TRUE(buy(200, 999).contains("invested"));
  type("x", "");
  // The purse is full here, but the field is empty, so nothing is bought.
  buy(20'000, 0);
  type("200", "200");
  // The last of 120 bosses is over, so a buff would have nothing left to work on.
  Tell({{"bossCount", 120}, {"bossStatus", 1}});
  buy(200, 0);
  // Of the five tries, only the one at 999% reached the server.
  EXPECT_EQ(Sent(BUY_EXP_BUFF), 1);
  shop.Select(4);
  EXPECT_FALSE(shop.ForSale()) << "an upgrade for a season that is over";
}

TEST_F(BossEvent, AConfirmationBelongsToWhatWasBought) {
  Tell({{"maxEnergyGoldenUpgradeLevel", 5}, {"maxEnergyGoldenUpgradePrice", 800}});
  // The server must not answer by itself, so that the confirmation comes after another tile has
  // been chosen.
  server.silent = true;
  shop.Select(3);
  shop.ClickBuyBuff();
  shop.Select(4);
  // The confirmation doesn't say what was bought. The client has to remember that from its
  // request, not take it from the tile now chosen.
  server.Send(BUY_GOLDEN_SOULS_UPGRADE_RESULT, Object{{"result", 0}});
  Wait();
  EXPECT_EQ(shop.SuccessfulPurchaseText(), "Max Attack Charges successfully purchased");
  EXPECT_TRUE(shop.ForSale());
  // The purchase counts for tile 3: its price doubles from 800 to 1600 and, with one level more
  // than 5, it is no longer for sale.
  shop.Select(3);
  EXPECT_FALSE(shop.ForSale());
  EXPECT_EQ(shop.Price(), "1600");
}

TEST_F(BossEvent, PointBonusesOpenAndEvolveWithAscensions) {
  // Ascensions, tile and the start of the text. The pairs stand on both sides of a threshold: tile
  // 6 opens at 5 ascensions, and tile 1 changes its name at 30.
  const std::tuple<int, int, const char*> cases[] = {{4, 6, "Fighting bosses"},
                                                     {5, 6, "Poop: 100.00%"},
                                                     {29, 1, "Potatoes: 100.00%"},
                                                     {30, 1, "Sweet Potatoes: 100.00%"}};
  for (const auto& [ascensions, tile, text] : cases) {
    PD.AscensionCount = ascensions;
    event.PointShelf->Select(tile);
    EXPECT_THAT(qPrintable(event.PointShelf->Description()), testing::StartsWith(text));
  }

  // The damage is taken with and without points and divided, so that only the points' own factor
  // is left. Each change needs a recomputation before the record shows it.
  GM.RecomputeNow();
  const LargeNumber without = PD.PlayerDmgBD;
  PD.CurrentEventPoint = 100;
  GM.RecomputeNow();
  EXPECT_NEAR(ToDouble(PD.PlayerDmgBD / without), 2.7048, 0.01);
  event.PointShelf->Select(0);
  EXPECT_THAT(qPrintable(event.PointShelf->Description()), testing::HasSubstr("270.48%"));
}

TEST_F(BossEvent, RewardTablesTellRanksAndTiers) {
  Tell({{"bossLevel", 10},
        {"currencyUpgradeLevel", 4},
        {"buffCurrencyPercent", 50},
        {"goldenCurrencyUpgradeLevel", 1}});
  PD.ReincarnationPointHighestBD = 10'010;
  PD.ExpeditionLimit = 2;
  // The cells are one flat list. This table is five wide, so cells 5 to 9 are the row below the
  // heading.
  EXPECT_EQ(GM.EVR->Cells().mid(5, 5).join('|').toStdString(), "Rank 1|280|81|36|1,000");
  GM.EVR->ShowTable(EventReward::OwnTiers);
  EXPECT_EQ(GM.EVR->Cells().mid(10, 10).join('|').toStdString(), "art:icon/check|400|||||1||5|10");
  // The tiers are ten wide, so cell 111 is column 1 of row 11, in the same column as the 400
  // above.
  EXPECT_EQ(GM.EVR->Cells().value(111), "every 48,400");
}

TEST_F(BossEvent, ASeasonPaysByRank) {
  // The ranks stand at the edges of the prizes: 10 earns 50,000 and 11 half of that, 2500 earns
  // 5,000 and 2501 half. One season may pay more than once, as 4 does here. Season 5 pays nothing,
  // and neither does the last row, which follows six that were paid.
  const std::tuple<int, const char*, int, int> cases[] = {
      {1, "1", 200'000, 5}, {0, "2", 100'000, 4}, {10, "3", 50'000, 3}, {1, "5", 0, 0}, {11, "4", 25'000, 3},
      {2500, "4", 5000, 1}, {2501, "4", 2500, 1}, {1, "4", 0, 0}};  // a seventh in season 5
  for (const auto& [rank, season, souls, tokens] : cases) {
    // The purses are emptied each time, so the checks see one reward and not a sum.
    PD.FreeSoul = PD.PetTokenCurrent = 0;
    server.Send(SEND_SEASON_REWARD, Object{{"rank", rank}, {"season", season}});
    Wait();
    EXPECT_EQ(PD.FreeSoul, souls) << rank;
    // The total has to grow along with the free souls, or the balance of earned, spent and free
    // would break.
    if (souls > 0) EXPECT_EQ(PD.TotalSoul, souls + PD.CouponSoul + PD.OverflowSoul - PD.SpentSoul) << rank;
    EXPECT_EQ(PD.PetTokenCurrent, tokens) << rank;
  }
}

// Needs no fixture, as the server must be connected while the game is still at its title, with no
// slot to pay into.
TEST(SeasonReward, WaitsForASlotAndAnOverview) {
  StandInServer server;
  OnlineGame game(server);
  game.GM.phase = Phase::Title;
  game.GM.wsClient->StartingConnexionToServer();
  game.Wait();
  server.Send(SEND_SEASON_REWARD, Object{{"rank", 2}, {"season", "4"}});
  game.Wait();
  // Silence comes before the slot opens, so the client's request for an overview stays open and
  // the reward can be seen waiting for it.
  server.silent = true;
  game.GM.phase = Phase::Playing;
  BeginGame(game.GM, Age::Late);
  game.Wait();
  EXPECT_EQ(game.PD.SeasonRewardClaimed, 0);
  EXPECT_EQ(server.Requests(REQUEST_BOSS_OVERVIEW).size(), 1u) << "it asks for one itself";
  // Sent by hand, this overview is what the reward was waiting for.
  server.Send(SEND_BOSS_OVERVIEW, BossServer().Overview());
  game.Wait();
  EXPECT_EQ(game.PD.SeasonRewardClaimed, 1);
  EXPECT_TRUE(Playtest(game.GM).Shows("Rank #2"));
}

TEST_F(BossEvent, TheMainFarmGetsWhatCameWhileTheLeagueWasPlayed) {
  PD.GameMode = 1;
  // Both rewards arrive in the league, where they aren't paid but have to be kept for the main
  // farm.
  for (const int rank : {1, 12}) server.Send(SEND_SEASON_REWARD, Object{{"rank", rank}, {"season", "4"}});
  Wait();
  EXPECT_EQ(PD.SeasonRewardClaimed, 0);

  // Two later sessions start from the same saves. The first is paid both rewards, and the second
  // must not get them again.
  for (const int paid : {2, 0}) {
    GameManager later{StillMachine(saves.path())};
    later.NGS->Step1();
    // There is no server in these sessions, so the overview that a payment waits for is set by
    // hand.
    later.EVD->Heard = true;
    later.EVD->Overview.seasonCount = 5;
    // A directory of that name stands where the save is to be written, so the writing fails. The
    // rewards have to outlast this and be paid once, when a later try succeeds.
    QDir(saves.path()).mkdir("grlw-save.txt.writing");  // the disk is full
    later.Advance(0.02f);
    QDir(saves.path()).rmdir("grlw-save.txt.writing");
    later.Advance(31);
    EXPECT_EQ(later.PD.SeasonRewardClaimed, paid);
    QStringList told;
    // The box shows one reward at a time, and closing it brings up the next. A tier below 0 means
    // that none is left.
    for (; later.EVR->SeasonRewardTier() >= 0; later.EVR->CloseRewardBox())
      told << later.EVR->SeasonRewardRankText();
    EXPECT_EQ(told.join(' '), paid ? "Rank #1 Rank #12" : "");
  }
}

TEST_F(BossEvent, OnlyAFewSeasonRewardsAreHeld) {
  // With so high a season, the number of rewards a season allows can't be what stops them, which
  // leaves the limit of 16.
  GM.EVD->Overview.seasonCount = 1000;
  for (int i = 0; i < 100; ++i) server.Send(SEND_SEASON_REWARD, Object{{"rank", 1}, {"season", "1"}});
  Wait();
  EXPECT_EQ(PD.SeasonRewardClaimed, 16);
}

TEST_F(BossEvent, EqualScoresShareARankAndPagesWaitForTheirAnswer) {
  BossLeaderboardMain& board = *GM.ELB;
  event.OpenPage(EventDisplay::Ranking);
  Wait();
  EXPECT_EQ(FromJson<int>(server.Requests(GET_BOSS_LEADERBOARD).at(0)["bossId"]), -1);
  EXPECT_EQ(board.Options().value(0), "Hasselwyrm");
  server.silent = true;
  // The second call comes while the first is unanswered and sends nothing, so there are two
  // requests along with the one from opening the page.
  board.OpenPage(board.Page() + 1);
  board.OpenPage(board.Page() + 1);
  EXPECT_EQ(Sent(GET_BOSS_LEADERBOARD), 2);
  Json::Array entries;
  for (const int damage : {900, 500, 500, 200}) entries.push_back(Object{{"damage", damage}});
  server.Send(SEND_BOSS_LEADERBOARD, Object{{"entries", entries}});
  Wait();
  QStringList ranks;
  for (const RankedPlayer& player : board.Players()) ranks << player.rank;
  // A page holds 100, so the second starts at rank 101. The two scores of 500 share 102, and the
  // next player is 104, as 103 is used up.
  EXPECT_EQ(ranks.join(' '), "101 102 102 104");
}

TEST_F(BossEvent, AnAnswerToAnotherQuestionIsntShown) {
  BossLeaderboardMain& board = *GM.ELB;
  event.OpenPage(EventDisplay::Ranking);
  // Both questions are asked before either is answered. The two answers then come together, and
  // only the one for the board now shown may fill it.
  server.late = true;
  Wait();
  board.Show(BossLeaderboardMain::SeasonExp);
  server.CatchUp();
  Wait();
  EXPECT_EQ(board.Players().value(0).value, "9000");

  board.Show(BossLeaderboardMain::Boss);
  Wait();
  // The first choice asks for -1, not for a fixed boss, so it stays with the newest one when the
  // day changes.
  board.Choose(0);
  Wait();
  EXPECT_EQ(FromJson<int>(server.Requests(GET_BOSS_LEADERBOARD).back()["bossId"]), -1) << "tomorrow's, too";
  board.Choose(1);
  Wait();
  const QString chosen = board.Options()[1];
  // The new boss pushes the chosen one down the list. The choice has to follow boss 3 and not the
  // index, or page 1 would come from another boss.
  Tell({{"bossCount", 5}});  // the list grows at its top
  board.OpenPage(1);
  Wait();
  EXPECT_EQ(FromJson<int>(server.Requests(GET_BOSS_LEADERBOARD).back()["bossId"]), 3);
  EXPECT_EQ(board.Options()[board.Chosen()], chosen);
}

TEST_F(BossEvent, WhatWasLostWithTheLineIsAskedForAgain) {
  // Both questions reach a server that doesn't answer, and then the line is cut. The client has to
  // ask them again once it is back, or the pages would wait for good.
  server.silent = true;
  event.OpenPage(EventDisplay::Ranking);
  shop.RequestBuffDisplay(1);
  Wait();
  server.silent = false;
  server.Drop();
  Wait(7);
  EXPECT_FALSE(GM.ELB->Waiting());
  EXPECT_FALSE(event.Unanswered());
  EXPECT_EQ(shop.Buyers().size(), 1);

  // Even with the window shut, a new connection brings a fresh overview, since the button outside
  // shows the charges.
  GM.OCF->CloseAll();
  boss.numbers["currentEnergy"] = 10;
  server.Drop();
  Wait(2);
  EXPECT_EQ(event.ButtonText(), "10/200");
  boss.numbers["currentEnergy"] = 20;
  // Here the line holds, but an hour away makes the numbers old, so they are asked for again.
  GM.OPM->OfflineTimeCalc(3600, true);
  Wait();
  EXPECT_EQ(event.ButtonText(), "20/200");
}

TEST_F(BossEvent, WildNumbersHarmNeitherScreenNorRecord) {
  Playtest play(GM);
  server.silent = true;
  for (const qint64 wild : {qint64{INT_MAX}, qint64{INT_MIN}, qint64{0}}) {
    for (qint64& number : boss.numbers) number = wild;
    // These keys are named one by one because the loop changes only what the map already holds,
    // while the brackets add what is missing.
    boss.numbers["bossEventPoints"] = boss.numbers["specialEventPoints"] = boss.numbers["bossStatus"] = wild;
    boss.numbers["percentDamageUpgradeLevel"] = wild;
    // The season is set back to 5, and a boss count of 0 becomes 7.
    Tell({{"seasonCount", 5}, {"bossCount", wild ? wild : 7}});
    for (int page = EventDisplay::Ranking; page >= 0; --page) {
      event.OpenPage(EventDisplay::Page(page));
      event.UpgradeShelf->Select(1);
      play.Wait(0.1);
    }
    // Wild points end at one of the limits, 0 or 50,000, before they reach the record.
    EXPECT_THAT(PD.CurrentEventPoint, testing::AnyOf(0, 50'000));
    // A share that is no number fails as well, since each comparison with it is false.
    for (const double share : {event.BossHpSlider(), event.PlayerExpSlider(), event.EnergySlider()})
      EXPECT_TRUE(share >= 0 && share <= 1);
  }
}

TEST_F(BossEvent, StaysShutInTheLeagueAndDuringAHint) {
  GM.OCF->CloseAll();
  // Pointers let the loop set and clear each hindrance in turn, so that each is seen to keep the
  // window shut alone.
  for (int32_t* hindrance : {&PD.GameMode, &PD.TutorialOn}) {
    *hindrance = 1;
    GM.OCF->Open("MPEvent");
    EXPECT_EQ(GM.OCF->Current(), "");
    *hindrance = 0;
  }
}

}  // namespace
