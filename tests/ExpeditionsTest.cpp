/*
 * Plays expeditions in a fresh game, from sending a team to collecting its pay, and checks room
 * health, unlocking, resets, the token shop and the screens around them. The fixture gives the
 * first loadout a known strength; a test sends it out, lets time pass, and then finishes, restarts
 * or cancels the run. Results are read back from the player data, which the tests and the
 * expedition code share, so a test can also write a field directly to reach a situation quickly.
 * The last two tests click through the interface instead.
 */
#include <gmock/gmock.h>

#include "ExpeditionScreen.h"
#include "NewGame.h"
#include "PetScreen.h"
#include "Playtest.h"

namespace {

using testing::ElementsAre;
using testing::UnorderedElementsAre;

// NewGame is a base, so GM already exists when the member EXPM is bound to it. The tests call
// SendTeam with the place first, then the loadout, then the hours.
struct ExpeditionsTest : testing::Test, NewGame {
  ExpeditionsTest() {
    PD.AscensionCount = 6;
    PD.CurrentReincarnationTimer = 1000;
    GM.RecomputeNow();
    for (const int pet : {1, 2, 3}) {
      PetData& data = PD.PetsCollection[pet];
      // Locked is 1 for what is open and 0 for what is still shut, and places and loadouts use it
      // the same way.
      data.Locked = 1;
      data.Type = pet == 3 ? Pet::Air : Pet::Ground;
      data.BaseDungeonDamage = 10;
      data.BonusList.clear();
    }
    // 100 damage an hour, and a synergy of 0.75
    PD.PetsExpeditionLoadout[1].IDs = {1, 0, 3, 0, 0};
  }

  // Time moves in steps of ten seconds, so a number that is not a multiple of ten is rounded up,
  // and 0 does nothing.
  void Travel(int seconds) {
    for (; seconds > 0; seconds -= 10) EXPM.TimePassInExpedition(10);
  }

  ExpeditionMain& EXPM = *GM.EXPM;
  ExpeditionTeamData& Team(int slot = 0) { return PD.ExpeditionTeam[slot]; }
  ExpeditionData& Place(int ID) { return PD.ExpeditionsCollection[ID]; }
};

// Each row gives the expected health as its decimal logarithm, because place 30 starts at 1e3000,
// far beyond a double. Place 1 starts at 100 and gains 5 a room and a compounding 1%, so room 250
// has (100 + 249 * 5) * 1.01^249, with 1345 as the first factor. From room 251 a further factor
// joins in. Place 16 instead grows with the sum of the room numbers: room 4 gives 1 + 0.0125 * 10
// = 1.125, and room 50,000 uses 50,000 * 50,001 / 2 = 1,250,025,000.
TEST_F(ExpeditionsTest, RoomsGrowInFiveWays) {
  const auto lg = [](double factor) { return std::log10(factor); };
  const struct {
    int ID, room;
    double digits;
  } cases[] = {
      {1, 1, 2},
      {1, 250, lg(1345) + 249 * lg(1.01)},
      {1, 251, lg(1350) + 250 * lg(1.01) + lg(1.005)},
      {15, 40'001, 11 + lg(2001) + 40'000 * lg(1.1) + 39'751 * lg(1.05) + lg(1.0101)},
      {16, 4, lg(1725) + 3 * lg(1.125)},
      {16, 50'000, lg(1500 * 2500.95) + 49'999 * lg(1 + 0.0125 * 1'250'025'000)},
      {19, 1, 13 + lg(1.2)},
      {24, 2501, 90 + lg(126) + 2500 * lg(2) + 2501 * lg(4.5) + lg(1.0505)},
      {30, 2, 3000 + lg(1.05) + lg(4.57) + 2 * lg(23.75)},
  };
  for (const auto& [ID, room, digits] : cases)
    EXPECT_NEAR(Log10(Expedition::CalculateHP(Place(ID), room, 0.5)), digits, 1e-6) << ID << ", " << room;
}

// Room 50 in place 1 is enough to open place 2, while the rooms entered for places 4 and 9 leave 5
// and 10 shut.
TEST_F(ExpeditionsTest, PlacesOpenAlongTheChainAndWithAscensions) {
  Place(1).Room = 50;
  Place(4).Room = 20;
  Place(9).Room = 59;
  PD.AscensionCount = 35;
  EXPM.ExpeditionToUnlock();
  QList<int> open;
  for (const ExpeditionData& place : PD.ExpeditionsCollection)
    if (place.Locked) open << place.ID;
  EXPECT_THAT(open, ElementsAre(1, 2, 16, 25, 26));
  EXPECT_EQ(EXPM.Screen->PlaceOf(5)->Requirement(), "Reach Room 6 in\nRadish Burrow");
}

TEST_F(ExpeditionsTest, AnOlderRecordKeepsItsRoomsAndGainsWhatItLacks) {
  PlayerData old = PD;
  // Collections are indexed by ID, so a size of 20 ends at place 19 and leaves place 30 to be
  // filled in by ReplaceRecord.
  old.ExpeditionsCollection.resize(20);
  old.ExpeditionsCollection[19].Room = 7;
  old.ExpeditionTeam.resize(5);
  old.CardsCollection.resize(3);
  old.CardsCollection[2].Level = 9;
  GM.ReplaceRecord(old);
  EXPECT_EQ(Place(19).Room, 7);
  EXPECT_EQ(Place(30).BaseHPBD, LargeNumber(1, 3000));
  EXPECT_EQ(PD.ExpeditionTeam.at(10).ExpeditionTeamID.size(), 5u);
  EXPECT_EQ(PD.CardsCollection[2].Level, 9);
  EXPECT_EQ(PD.CardsCollection.at(29).ExpNeededBD, LargeNumber(1, 450));
}

TEST_F(ExpeditionsTest, ARunGathersOnTheWayAndPaysWhenCollected) {
  PD.ExpeditionResourceReward = 3;
  PD.ReincarnationPointHighestBD = 1e6;
  PD.BestScoreBD = 3000;
  PD.ExpeditionLimit = 2;
  EXPECT_TRUE(EXPM.Screen->AnotherOffered());
  ASSERT_TRUE(EXPM.SendTeam(1, 1, 4));
  EXPECT_FALSE(EXPM.Screen->AnotherOffered()) << "no other place is open";
  EXPECT_THAT(Team().ResourceReward, UnorderedElementsAre(1001, 1007, 1009));
  EXPECT_EQ(EXPM.Screen->Runs[0]->TeamName(), "Loadout 1");
  // A loadout number of 0 with a name stands for a record that knows its team by name alone.
  // Prepare has to turn the name into a number and clear it, or the label would stay in the old
  // language.
  Team().Loadout = 0, Team().TeamName = "Loadout 2";
  EXPM.Prepare();
  EXPECT_EQ(Team().TeamName, "") << "it follows the language from now on";
  EXPECT_EQ(EXPM.Screen->Runs[0]->TeamName(), "Loadout 2");
  Travel(4 * 3600 - 10);
  EXPECT_FALSE(EXPM.FinishExpedition(0));
  Travel(10);
  EXPECT_EQ(EXPM.TeamsWaiting(), 1);
  // A sample is taken at the start and after each quarter of an hour, so four hours give 4 * 4 + 1
  // = 17.
  EXPECT_EQ(Team().RewardAvg.HourRecorder, 17);
  // Arriving changes nothing in the place itself. The rooms are taken when the run is collected,
  // and until then Preview works out where it will end.
  EXPECT_EQ(Place(1).Room, 1);
  EXPECT_EQ(EXPM.Preview(Team()).Room, 3);

  const auto report = EXPM.FinishExpedition(0);
  ASSERT_TRUE(report);
  EXPECT_EQ(Place(1).Room, 3);
  // Four hours at 100 damage and a synergy of 0.75 make 300. Room 1 has 100 health, room 2 has 105
  // * 1.01 = 106.05 and room 3 has 110 * 1.01^2 = 112.211, so the team stops in room 3 with 18.261
  // left.
  EXPECT_NEAR(ToDouble(Place(1).CurrentHPBD), 100 + 106.05 + 112.211 - 300, 1e-6);
  EXPECT_NEAR(ToDouble(EXPM.GetExpeditionBonus(1)), 1.1025, 1e-12);
  EXPECT_NEAR(PD.ExpeditionToken, 3, 0.001);
  EXPECT_NEAR(PD.TotalExpeditionHours, 8, 0.001);
  EXPECT_EQ(PD.ReincarnationPointExpeditionBD, 1500);
  EXPECT_NEAR(ToDouble(PD.WreckCurrentPointBD), 10 * 14'401 * 0.25 * 0.75, 1e-6);
  EXPECT_EQ(PD.PetsCollection[3].RankExpBD, 16);
  // This has to stop the test on failure, since the search below is dereferenced without a check
  // for the end.
  ASSERT_EQ(report->cards.size(), 1u);
  const CardData& card = *std::ranges::find(PD.CardsCollection, 1, &CardData::Found);
  EXPECT_NEAR(ToDouble(card.PowerTempBD), 144 * 0.75, 1e-6);
  EXPECT_NEAR(ToDouble(card.CurrentExpBD), 432, 1e-6);
  EXPECT_EQ(PD.ExpeditionCurrent + PD.PetsCollection[1].InExpedition, 0);

  // Whoever is at home can't come home again.
  EXPECT_FALSE(EXPM.FinishExpedition(0) || EXPM.RestartExpedition(0) || EXPM.CancelExpedition(0));
  // A second homecoming that freed the slot again would take this count below zero.
  EXPECT_EQ(PD.ExpeditionCurrent, 0);
}

TEST_F(ExpeditionsTest, ANewLifeCostsNoTeamItsPay) {
  PD.ExpeditionResourceReward = 3;
  Place(1).ResourceFound[2] = BonusID::CLASSEXPGAIN;
  // The pairs are the seconds still to travel at the reincarnation and the samples taken before
  // it. With 600 left, 3000 seconds have passed and samples were taken at 0, 900, 1800 and 2700,
  // which makes four of the five.
  for (const auto& [left, samples] : {std::pair(0, 5), {600, 4}}) {
    PD.BestScoreBD = 3000;
    PD.CurrentReincarnationTimer = 1000;
    EXPM.SendTeam(1, 1, 1);
    Travel(3600 - left);
    GM.RCM->SelectClass(1);
    GM.RCM->ClickReincarnation();
    ASSERT_EQ(PD.CurrentReincarnationTimer, 0);
    Wait(1);
    // With no score in the new life, a sample taken from here on adds nothing but still counts in
    // the average. Four samples of 10 out of five give 8 a second, and 8 * 3601 * 0.25 * 0.75 =
    // 5401.5.
    PD.BestScoreBD = 0;
    PD.CurrentReincarnationTimer = 1000;
    Travel(left);
    const LargeNumber before = PD.WreckCurrentPointBD, earned = PD.PotatoCurrentBD + PD.CurrentExpBD;
    PD.CurrentChallenge = 101;  // a labor
    EXPM.FinishExpedition(0);
    PD.CurrentChallenge = 0;
    EXPECT_EQ(PD.PotatoCurrentBD + PD.CurrentExpBD, earned) << "where none may be earned";
    EXPECT_NEAR(ToDouble(PD.WreckCurrentPointBD - before), 10 * samples / 5 * 3601 * 0.25 * 0.75, 1e-6);
  }
}

// Each refusal has one cause left, because the step before it removes the previous obstacle. Keep
// that order when adding a case, or a refusal may come from something other than its message says.
TEST_F(ExpeditionsTest, SendingNeedsAnOpenPlaceFreePetsAndAFreeSlot) {
  PD.PetsExpeditionLoadout[2] = {.IDs = {2, 0, 0, 0, 0}, .Locked = 1};
  EXPECT_FALSE(EXPM.SendTeam(2, 1, 1)) << "locked";
  Place(2).Locked = 1;
  ASSERT_TRUE(EXPM.SendTeam(1, 1, 1));
  EXPECT_FALSE(EXPM.SendTeam(2, 2, 1)) << "at the limit";
  PD.ExpeditionLimit = 2;
  EXPECT_FALSE(EXPM.SendTeam(1, 2, 1)) << "a team is there";
  EXPECT_FALSE(EXPM.SendTeam(2, 1, 1)) << "its pets are away";
  PD.PetsCollection[2].NGLocked = true;
  EXPECT_FALSE(EXPM.SendTeam(2, 2, 1)) << "its pet has to be found again";
  PD.PetsCollection[2].NGLocked = false;
  EXPECT_TRUE(EXPM.SendTeam(2, 2, 1));
}

TEST_F(ExpeditionsTest, ACancelledRunPaysHalfItsTimeAndNoCard) {
  EXPM.SendTeam(1, 1, 1);
  Travel(2400);
  const auto report = EXPM.CancelExpedition(0);
  ASSERT_TRUE(report);
  // Half of 2400 seconds is 1200, and the count includes one second more, as with the 3601 seconds
  // of a full hour. The tolerance is tight enough to notice that second.
  EXPECT_NEAR(report->tokens, 0.75 * 1201 / 3600, 1e-6);
  EXPECT_TRUE(report->cards.empty());
  EXPECT_EQ(PD.PetsCollection[31].CaptureCurrent, 0);
}

TEST_F(ExpeditionsTest, AnAutomaticRestartWaitsForAYoungLife) {
  PD.ExpeShopAutoRestartLevel = 1;
  PD.ExpeditionAutoRestart = 0;
  PD.ExpeditionLimit = 2;
  Place(2).Locked = 1;
  PD.PetsExpeditionLoadout[2] = {.IDs = {2, 0, 0, 0, 0}, .Locked = 1};
  EXPM.SendTeam(2, 2, 1);
  // The first team is told not to restart, so it stays in its slot waiting to be collected while
  // the second one goes round.
  Team(0).AutoRestart = 0;
  EXPM.SendTeam(1, 1, 1);
  Travel(3600);
  EXPECT_EQ(PD.ACUHourSpentInExpedition, 1);
  EXPECT_EQ(Team(1).CardPowerGainBD + Team(1).CardExpGainBD, 0) << "its cards have been paid";
  // Travel moves the expedition clock and not the age of this life, so the age stays at 100 and
  // the finished team waits. At 120 it is old enough.
  PD.CurrentReincarnationTimer = 100;
  Travel(4000);
  EXPECT_EQ(Team(1).InExpedition, Expedition::Waiting);
  PD.CurrentReincarnationTimer = 120;
  Travel(10);
  EXPECT_EQ(Team(1).InExpedition, Expedition::Running) << "whoever else waits for the player";
  EXPECT_EQ(PD.ACUHourSpentInExpedition, 2);
  EXPECT_EQ(PD.ExpeditionCurrent, 2);
}

TEST_F(ExpeditionsTest, TeamsGoOnWhileThePlayerIsAway) {
  EXPM.SendTeam(1, 1, 2);
  PD.ExpeditionToken = 500;
  EXPECT_TRUE(GM.EXPS->Tiles[1]->Buy()) << "for the team that is out, too";
  GM.OFM->OfflineResult1(13 * 3600);
  Wait(10);
  // Thirteen hours hold six runs of two hours, which are the 12 hours booked, and leave the team
  // one hour into its seventh.
  EXPECT_EQ(PD.ACUHourSpentInExpedition, 12);
  EXPECT_NEAR(Team().TimePassed, 3600, 200);
  EXPECT_EQ(PD.CurrentCardCharge, 1);
}

TEST_F(ExpeditionsTest, EvolvedResourcesTakeThePlaceOfPotatoesAndSkulls) {
  Place(12).Locked = 1;
  PD.ExpeditionResourceReward = 3;
  PD.AscensionCount = 30;
  PD.BestArea = 74;
  PD.SweetDediradiBonusesBD = 1;
  EXPM.SendTeam(12, 1, 1);
  EXPECT_THAT(Team().ResourceReward, UnorderedElementsAre(1017, 1003, 1007));
  Travel(3600);
  // The finished run is still paid in the resources chosen when it left. The restart then chooses
  // anew for 40 ascensions, which puts 1018 in the place of 1003.
  PD.AscensionCount = 40;
  EXPM.RestartExpedition(0);
  EXPECT_NEAR(ToDouble(PD.SweetDediradi), 1.21 * 3601 * 0.25 * 0.75, 1e-6);
  EXPECT_EQ(PD.PerkCurrentBD, 0);
  EXPECT_THAT(Team().ResourceReward, UnorderedElementsAre(1017, 1018, 1007));
}

TEST_F(ExpeditionsTest, TheSplashReachesEveryOtherOpenPlace) {
  PD.ASCExpeditionSplashDamage = 1;
  for (const int ID : {2, 3, 4, 5, 6}) Place(ID).Locked = 1;
  EXPM.SendTeam(2, 1, 1);
  Team().DamageDoneBD = 200;
  EXPM.CancelExpedition(0);
  // The splash lands a moment after the cancelling. It is 1% of the 200 damage, so place 1 falls
  // from 100 to 98, and place 7, which is shut, keeps its health.
  Wait(0.1);
  QList<double> health;
  for (const int ID : {1, 2, 6, 7}) health << Round(ToDouble(Place(ID).CurrentHPBD));
  EXPECT_THAT(health, ElementsAre(98, 50, 1498, 2000));

  // Each reset comes while a splash is still on its way, and that splash must not hit the places
  // of the new run.
  for (const auto reset : {&ExpeditionMain::Ascend, &ExpeditionMain::Transcend}) {
    EXPM.SendTeam(2, 1, 1);
    Team().DamageDoneBD = 200;
    EXPM.CancelExpedition(0);
    (EXPM.*reset)();
    Place(6).Locked = 1;
    const LargeNumber anew = Place(6).CurrentHPBD;
    Wait(0.1);
    EXPECT_EQ(Place(6).CurrentHPBD, anew) << "a reset ends it";
  }
}

TEST_F(ExpeditionsTest, ResetsTakeRoomsAndThenPlaces) {
  Place(1).Room = 9;
  EXPM.ExpeditionToUnlock();
  EXPM.AscendWithoutReset();
  // The room was written directly, so the health has to be worked out again for room 9, where the
  // linear part alone is 100 + 8 * 5 = 140.
  EXPECT_GT(Place(1).CurrentHPBD, 140);
  EXPM.Ascend();
  EXPECT_EQ(Place(1).CurrentHPBD, 100);
  EXPECT_TRUE(Place(2).Locked);
  EXPM.Transcend();
  EXPECT_FALSE(Place(2).Locked);
}

TEST_F(ExpeditionsTest, TheShopsPricesAddUpAndItsLocksHold) {
  // Buys each tile of that title until it refuses and returns the tokens spent. Two tiles share
  // the title Minimum Rarity, hence the sum in its row. Rounding removes the small errors of
  // repeated subtraction.
  const auto spent = [&](const char* title) {
    PD.ExpeditionToken = 100'000;
    for (ShopTile* tile : GM.EXPS->Tiles)
      while (tile->Title() == title && tile->Buy()) continue;
    return Round(100'000 - PD.ExpeditionToken, 6);
  };
  EXPECT_EQ(GM.EXPS->Tiles.size(), 39);
  EXPECT_EQ(spent("Rarity Bonus"), 0);
  PD.AscensionCount = 14;
  Place(19).CurrentHPBD = 1e20;
  const std::pair<const char*, double> totals[] = {
      {"Minimum Item Rating", 600}, {"Minimum Rarity", 8500 + 5000}, {"Expedition Slot", 1550},
      {"Attack & HP", 19'448},      {"Rarity Bonus", 30'250},        {"Expedition Scaling", 60'401}};
  for (const auto& [title, total] : totals) EXPECT_EQ(spent(title), total) << title;
  EXPECT_EQ(PD.ExpeditionLimit, 4);
  EXPECT_EQ(PD.ExpeShopEquipmentBonusOnRarityLevel, 10);
  EXPECT_NEAR(ToDouble(Place(19).CurrentHPBD), 1.32e13, 1);

  // A tenth of the ten rarity levels remains, which is 1, while the three slot levels are kept
  // whole.
  GM.EXPS->Transcend(0.1);
  EXPECT_THAT((QList{PD.ExpeShopEquipmentBonusOnRarityLevel, PD.ExpeShopAttackHPLevel, PD.ExpeShopSlotLevel,
                     PD.ExpeShopMinRarity2Level}),
              ElementsAre(1, 6, 3, 0));
}

TEST_F(ExpeditionsTest, TheGuideLeadsToTheFirstTeamAndItsReward) {
  PD.FirstTimeExpeArrow = PD.FirstTimeExpeCreateTeamArrow = PD.FirstTimeExpeClickLoadoutArrow = 0;
  PD.FirstTimeExpeSelectDurationArrow = PD.FirstTimeExpeClickSendArrow = 0;
  PD.BestArea = 30;
  PD.BestProgress = 3000;
  Playtest play(GM);
  play.Open("Expedition");
  play.Click("Butternut Forest");
  play.Click("Loadout 1");
  // A loadout of 0 means that none is chosen: the guide wants a team to be made first, so the
  // click before this had no effect.
  EXPECT_EQ(EXPM.Screen->Loadout(), 0);
  play.Click("Create or Modify Team");
  EXPECT_TRUE(GM.OCF->IsOpen("Pet"));
  play.Click("icon/close");
  play.Click("Loadout 1");
  EXPECT_EQ(play.Find("name")->property("value"), "Loadout 1");
  play.Click("send");
  EXPECT_TRUE(play.Shows(Text("ExpeditionMain.FirstDuration") + "#2"));  // the note, and the refusal
  play.Click("duration");
  play.Click("send");
  EXPECT_EQ(EXPM.Screen->Guide(), "");
  EXPM.Prepare();  // as after a load
  ASSERT_GT(Team().ExpeditionLenght, 3600);
  play.Click("Butternut Forest");
  EXPECT_TRUE(play.Shows("busy"));

  play.Open();
  Travel(ToInt(Team().ExpeditionLenght));
  play.Open("Expedition");
  play.Click("Finish");
  EXPECT_TRUE(play.Shows("Expedition Results"));
  EXPECT_TRUE(Place(2).Locked);
}

TEST_F(ExpeditionsTest, AChangedTeamIsAskedAboutHoweverItIsLeft) {
  PD.BestArea = 30;
  PD.BestProgress = 3000;
  PD.FirstTimeExpeCreateTeamArrow = 1;
  PetScreen& pets = *GM.PETM->Screen;
  Playtest play(GM);
  // Leaves the team with an unsaved change, pet 2 in the empty second slot. The slots are counted
  // from zero, so slot1 is the second.
  const auto change = [&] {
    play.Open("Expedition");
    for (const char* step : {"Butternut Forest", "Loadout 1", "Create or Modify Team", "pet2", "slot1"})
      play.Click(step);
    EXPECT_TRUE(pets.Pets[2]->Equipped());
  };
  for (const char* way : {"farmerSide", "combos", "open BattleUpgrade"}) {
    change();
    play.Click(way);
    play.Click("no");
    EXPECT_THAT(PD.PetsExpeditionLoadout[1].IDs, ElementsAre(1, 0, 3, 0, 0)) << way;
    EXPECT_FALSE(EXPM.Screen->Chosen() && !GM.OCF->IsOpen("Pet")) << "what waited is closed too";
  }
  change();
  for (const char* step : {"icon/close", "yes"}) play.Click(step);
  // Yes stores the changed team and leads back to the expedition with that loadout chosen, while
  // no above left the stored team as it was.
  EXPECT_THAT(PD.PetsExpeditionLoadout[1].IDs, ElementsAre(1, 2, 3, 0, 0));
  EXPECT_TRUE(GM.OCF->IsOpen("Expedition") && EXPM.Screen->Loadout() == 1);
}

}  // namespace
