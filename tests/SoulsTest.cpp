/*
 * Tests what gives and takes souls: the soul shop, potions, daily quests, coupons and ads, with
 * the review prompt at the end. Each test starts a new game on a StillMachine, sets fields of PD
 * directly to reach the situation it needs, and then acts through the game's managers or, with a
 * Playtest, through clicks on the screen. Where time matters, it is moved on with Advance or
 * PotionRunning, and the results are mostly read from the same PD.
 */
#include <gmock/gmock.h>

#include <QClipboard>
#include <QGuiApplication>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

#include "CouponMain.h"
#include "Durations.h"
#include "LateGame.h"
#include "Logged.h"
#include "MobileAdMob.h"
#include "OfflineMath.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "PotionBuff.h"
#include "QuestGoal.h"
#include "QuestMain.h"
#include "ReviewPrompt.h"
#include "Setting.h"
#include "SoulMain.h"
#include "StillMachine.h"

namespace {

class SoulsTest : public testing::Test {
 protected:
  SoulsTest() { BeginGame(GM, Age::New); }

  void GiveSouls(int souls) {
    PD.FreeSoul += souls;
    // SoulCalc works out TotalSoul, the sum that the tests compare.
    GM.SOM->SoulCalc();
  }
  bool Buy(const char* title) {
    // The title must be that of an existing tile. Buying goes straight to it, without selecting it
    // first.
    const auto tile = std::ranges::find(GM.SOM->Tiles, Text(title), &ShopTile::Title);
    return (*tile)->Buy();
  }
  QString Enter(const QString& code) {
    GM.CPM->ClickValidate(code);
    return GM.CPM->Answer();
  }

  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
};

TEST_F(SoulsTest, ItemsAreSoldUpToWhatAscensionsAllow) {
  GiveSouls(1'000'000);
  // One for every five ascensions up to 50, then one for every ten: 49 gives 9, and 60 gives 10 +
  // 1. Purchases of the earlier steps count, so each step only fills up to its cap.
  for (const auto& [ascensions, cap] : {std::pair{9, 1}, {10, 2}, {49, 9}, {50, 10}, {60, 11}}) {
    PD.AscensionCount = ascensions;
    while (Buy("SoulMain.FertilizerTitle")) continue;
    EXPECT_EQ(PD.SoulFertilizer, cap);
  }
  EXPECT_EQ(PD.TotalSoul, 1'000'000 - 11 * 3000);
}

TEST_F(SoulsTest, GoodsWaitForWhatOpensThem) {
  GiveSouls(1'000'000);
  const std::pair<const char*, int32_t*> cases[] = {{"SoulMain.WormBagTitle", &PD.Area5SoulUnlock},
                                                    {"SoulMain.GemDropChanceTitle", &PD.Transcendence},
                                                    {"SoulMain.AutoSaveTalentTitle", &PD.WAPTalentLoadout},
                                                    {"SoulMain.AutoWhackAutoTitle", &PD.AutoWhackLevel}};
  for (const auto& [title, opener] : cases) {
    // Souls are plentiful, so the refusal comes from the opener, the one thing that changes before
    // the second try.
    EXPECT_FALSE(Buy(title)) << title;
    *opener = 1;
    EXPECT_TRUE(Buy(title)) << title;
  }
  EXPECT_EQ(PD.AutoWhackAutoOn, 1);
  EXPECT_TRUE(Buy("SoulMain.EquipmentRatingBandTitle"));
  EXPECT_EQ(PD.EquipmentRatingBand, 1) << "paid for, and not to be seen";
}

TEST_F(SoulsTest, PagesWithNewGoodsAreMarkedUntilTheyAreSeen) {
  const auto marked = [this] {
    std::vector<int> pages;
    for (int page = 0; page < GM.SOM->Pages.size(); ++page)
      if (GM.SOM->Pages[page]->News()) pages.push_back(page);
    return pages;
  };
  GM.SOM->NewGoods(&PlayerData::Ascension5Unlock);
  EXPECT_THAT(marked(), testing::ElementsAre(2));
  GM.SOM->NewGoods(&PlayerData::Ascension20Unlock);
  GM.OCF->Open("SoulShop");
  // Opening the shop alone doesn't clear the marks; the pages must be opened too, and then the
  // light goes out.
  EXPECT_THAT(marked(), testing::ElementsAre(1, 2));
  GM.SOM->OpenPage(1);
  GM.SOM->OpenPage(2);
  EXPECT_EQ(PD.LightActivated, 0);
}

TEST_F(SoulsTest, ALoadoutOpensEvenIfTheFarmHasSoldOneBefore) {
  GiveSouls(8000);
  PD.SoulPetLoadout = PD.SoulExpeditionLoadout = 1;
  // Despite its name, Locked is 1 for a loadout that is open. Loadouts 1 and 2 are open while only
  // one counts as sold for souls, so the purchase must pick 3 and not 2; the expeditions are one
  // index further on.
  for (int sold = 1; sold <= 2; ++sold)
    PD.PetsLoadout[sold].Locked = PD.PetsExpeditionLoadout[1 + sold].Locked = 1;
  ASSERT_TRUE(Buy("SoulMain.PetLoadoutTitle") && Buy("SoulMain.ExpeditionLoadoutTitle"));
  EXPECT_EQ(PD.PetsLoadout[3].Locked, 1);
  EXPECT_EQ(PD.PetsExpeditionLoadout[4].Locked, 1);
}

TEST_F(SoulsTest, PotionsAreBoughtAfterAQuestionAndDrunkByTheHour) {
  GiveSouls(1050);
  Playtest play(GM);
  play.Open("SoulShop");
  play.Click("potion/AtkHP");
  // Ten potions at 100 souls: the question comes first, and only the yes takes the 1000.
  play.Click("10");
  play.Click("Cost");
  EXPECT_EQ(PD.TotalSoul, 1050);
  play.Click("yes");
  EXPECT_EQ(PD.TotalSoul, 50);
  EXPECT_EQ(PD.SoulPotionAtkHP, 10);

  PD.SoulPotionAtkHP = 2;
  const LargeNumber attack = PD.PlayerDmgBD;
  play.Click("Use");
  EXPECT_EQ(PD.SoulPotionAtkHP, 0);
  // Two potions at an hour each; the tolerance is for game time that passes with the click.
  EXPECT_NEAR(PD.SoulPotionAtkHPTime, 7200, 1);
  EXPECT_TRUE(PD.PlayerDmgBD > attack * 1.5);
  play.Click("Use");
  EXPECT_TRUE(play.Shows("Choose a Potion that you have"));

  PD.SoulPotionMilkBrewExp = 1;
  play.Click("potion/MilkBrewExp");
  play.Click("Use");
  EXPECT_EQ(PD.SoulPotionMilkBrewExp, 1) << "there are no cows yet";

  PD.SoulPotionPerkConfection = 1;
  play.Open();
  play.Open("SoulShop");
  play.Click("Use");
  EXPECT_EQ(PD.SoulPotionPerkConfection, 0) << "the first that he has is chosen";

  GM.POB->PotionRunning(7200);
  // The first call uses up the two hours; the second gives the bonus its chance to lapse.
  GM.POB->PotionRunning(1);
  EXPECT_TRUE(PD.PlayerDmgBD < attack * 1.5);
}

TEST_F(SoulsTest, PotionsWaitWhileAwayUnlessTheyAreWanted) {
  GM.OFM->PotionOffline = 1;
  for (const int wanted : {0, 1}) {
    GM.phase = Phase::CatchingUp;
    PD.UsePotionOffline = wanted;
    PD.SoulPotionPetExpTime = 500;
    GM.POB->PotionRunning(100);
    EXPECT_EQ(PD.SoulPotionPetExpTime, wanted ? 400 : 500);
    EXPECT_EQ(PD.SoulPotionPetExpBonus, wanted ? 0.5 : 0);
    GM.phase = Phase::CaughtUp;
    // Zero seconds spend nothing, but they bring the bonus back where it was held off.
    GM.POB->PotionRunning(0);
    EXPECT_EQ(PD.SoulPotionPetExpBonus, 0.5) << "he rises with all his health";
  }
}

TEST_F(SoulsTest, AQuestPaysOnceAndCountsOnlyTheDaysTask) {
  PD.AscensionCount = 10;
  PD.BestArea = 2;
  PD.DailyQuest1 = 1;
  // This variant counts bosses, so 9999 monsters leave nothing to claim.
  GM.QUG->MonsterKilled(9999);
  EXPECT_EQ(GM.QUM->Claimable(), 0);
  for (int boss = 0; boss < 5; ++boss) GM.QUG->BossKilled(1);

  Playtest play(GM);
  play.Open("Quest");
  play.Click("Claim");
  EXPECT_FALSE(GM.QUM->Quests[0]->Claim());
  EXPECT_EQ(PD.TotalSoul, 110);
  EXPECT_EQ(PD.DailyQuest7Goal, 1);
  EXPECT_EQ(PD.ACUQuestCompleted, 1);
}

TEST_F(SoulsTest, TheThirdQuestIsMetOnceItsPurchasesHaveEnded) {
  for (const auto& [variant, end] : {std::pair{0, 30}, {1, 40}})
    for (const int ascensions : {end - 1, end}) {
      PD.DailyQuest3 = variant;
      PD.AscensionCount = ascensions;
      // One ascension earlier the quest still waits for a purchase; at 30 or 40 there is none left
      // to make, and it counts as met.
      EXPECT_EQ(GM.QUM->Quests[2]->Claimable(), ascensions == end);
    }
}

TEST_F(SoulsTest, ANewDayPaysWhatIsMetAndLiftsTheDailyLimits) {
  for (DailyQuest* quest : GM.QUM->Quests.first(6)) quest->Fulfil();
  PD.CouponReward[0] = PD.DailySoulWhackLimit = PD.TradeCenterChargeBought = 1;
  PD.WAPAutoPlay = 3;
  // A thousand seconds late: the new timer is 86,400 - 1000 = 85,400, so days don't drift.
  PD.DailyQuestTimer = -1000;
  GM.Advance(0);
  EXPECT_EQ(PD.TotalSoul, 1000);
  EXPECT_EQ(PD.DailyQuestTimer, 85'400);
  EXPECT_EQ(PD.DailyQuest7Goal + PD.DailyQuest7Completed + PD.DailyQuest2Goal, 0);
  EXPECT_EQ(PD.CouponReward[0] + PD.DailySoulWhackLimit + PD.TradeCenterChargeBought, 0);
  EXPECT_EQ(PD.WAPAutoPlayCurrent, 3);
}

TEST_F(SoulsTest, TheCompleterWorksWhenBoughtAndEveryDay) {
  GiveSouls(10'000);
  ASSERT_TRUE(Buy("SoulMain.AutoQuestCompleterTitle"));
  EXPECT_EQ(PD.TotalSoul, 1500);
  // A timer a whole day below zero holds two new days, and the 3000 souls are their pay.
  PD.DailyQuestTimer = -aDay;  // the second of two
  GM.Advance(0);
  EXPECT_EQ(PD.TotalSoul, 4500);
  EXPECT_EQ(PD.SoulPotionAtkHP, 1);
  EXPECT_EQ(PD.SoulPotionPotatoClassExp, 1);
}

TEST_F(SoulsTest, AFaultyCouponOfTheSettingsIsRefusedAndNamed) {
  // Two unknown fields, a cosmetic that isn't known, a number given as text, an index out of range
  // and none at all. One fault refuses the whole coupon, even beside sound fields.
  for (const QByteArray fields :
       {R"("index":9, "potion":2)", R"("index":9, "potions":2, "evnet":true)",
        R"("index":9, "cosmetic":"wardn")", R"("index":9, "potions":2, "transcendences":"1")",
        R"("index":200, "potions":2)", R"("potions":2)"}) {
    const Logged log;
    GM.CPM->Redeem(QJsonDocument::fromJson(R"({"code":"Typo",)" + fields + '}').object());
    EXPECT_FALSE(GM.CPM->Accepted()) << fields.constData();
    EXPECT_THAT(log.Text(), testing::HasSubstr("Typo"));
  }
  // Neither index 9 nor 0, where a missing index could end up, is marked as used.
  EXPECT_EQ(PD.ModCodeRuzozaCosmetic + PD.CouponReward[0] + PD.CouponReward[9], 0);

  const Logged log;
  for (const char* list : {"coupons.main", "coupons.league"})
    for (const QJsonValue& coupon : SettingValue(list).toArray()) GM.CPM->Redeem(coupon.toObject());
  EXPECT_EQ(log.Text(), "") << "the game's own are sound";
}

TEST_F(SoulsTest, TheCouponBoxAnswersEveryCode) {
  const Logged refusals;
  // The order matters: HARVEST uses up the day's code, Companion its only use, and splitsave 3
  // makes the parts that the numbered copysave lines ask for. Capitals, outer spaces, full-width
  // letters and zero-width characters make no difference to a code.
  const std::pair<const char*, const char*> cases[] = {
      {" HARVEST ",
       "The Coupon is Valid\n500 Souls & 1 Attack & HP Potion\nYour potions wait in the Soul Shop, under "
       "Menu."},
      {"harvest", "The daily code has already been used today"},
      {"Companion", "The Coupon is Valid\n1 Pet Token & 1000 Souls"},
      {"ＣＯＭpan\u200bion ", "This code has already been used"},
      {"Beyond", "Reach Transcendence 1"},
      {"Rival", "Invalid Code"},
      {"Jubilee", "This event isn't running"},
      {"", "Invalid Code"},
      {"splitsave", "Invalid code (splitsave must be followed by a number between 2 and 1000)."},
      {"splitsave 1001", "Invalid code (number must be between 2 and 1000)."},
      {"splitsave 3", "Save split into 3 parts. Use copysave1 ~ copysave3 to copy all parts of your save."},
      {"copysave4", "Invalid code (number must be between 1 and 3)."},
      {"copysave3", "Save part 3/3 copied to clipboard."},
      {"copysave", "Save copied to clipboard."},
  };
  for (const auto& [code, answer] : cases) EXPECT_EQ(Enter(code).toStdString(), answer) << code;
  EXPECT_EQ(PD.TotalSoul, 1500);
  EXPECT_EQ(PD.PetTokenCurrent, 1);
  EXPECT_FALSE(QGuiApplication::clipboard()->text().isEmpty());

  PD.GameMode = 1;
  EXPECT_EQ(Enter("Sprout"), "Rewards are claimed on your main farm.");
  Playtest play(GM);
  play.Open("Coupon");
  play.Click("code");
  play.Type("rival\n");
  // Rival, invalid on the main farm, pays in this mode.
  EXPECT_EQ(PD.SoulPotionPerkConfection, 1);
}

TEST_F(SoulsTest, AnAdPaysOnceAnHourAndOnlyIfWatchedToItsEnd) {
  const auto potions = [&] {
    int sum = 0;
    for (const Potion& potion : PotionBuff::Potions().first(4)) sum += PD.*potion.stock;
    return sum;
  };
  const auto watch = [&] {
    GM.MAM->ClickWatchAd();
    GM.Advance(5);
  };
  PD.NextAdReward = 3600;
  GM.MAM->ClickWatchAd();
  GM.MAM->CloseAdPopup();
  GM.Advance(5);
  EXPECT_EQ(potions(), 0);

  // Each hour allows one paid ad, so the second watch brings nothing. Four paid ads make three
  // potions and 100 souls, and AdReward is back at 0.
  for (int hour = 0; hour < 4; ++hour) {
    PD.NextAdReward = 3600;
    watch();
    watch();
  }
  EXPECT_EQ(potions(), 3);
  EXPECT_EQ(PD.TotalSoul, 100);
  EXPECT_EQ(PD.AdReward, 0);
}

TEST_F(SoulsTest, TheReviewIsAskedForOnlyWhereThereIsAStore) {
  PD.AscensionCount = 1;
  EXPECT_FALSE(GM.RVP->Asking());
  GM.RVP->Store = "https://store.example";
  Playtest play(GM);
  play.Click("Never");
  EXPECT_EQ(PD.GameReviewed, 1);
  EXPECT_TRUE(play.Shows("we won't ask again"));
}

}  // namespace
