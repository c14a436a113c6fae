/*
 * Checks what a player is paid for the time away, at two levels. Some tests drive OfflineBattle
 * directly, mostly through WonCycle, which rigs the fight so that its outcome is known, and then
 * compare the battle's totals with the counters in PD. Others go through Away, which runs the
 * whole return and gives back the report as plain text. Both work on the same PD, so a second call
 * within a test goes on from what the first left; tests that need a fresh count call Step1 or
 * ResumeGame, or zero the field first.
 */
#include <gmock/gmock.h>

#include "ArtifactHandler.h"
#include "BattleMap.h"
#include "Durations.h"
#include "NewGame.h"
#include "OfflineBattle.h"
#include "OfflineMath.h"
#include "OpeningMain.h"
#include "PlayedGames.h"
#include "PortalMain.h"
#include "PortalShop.h"
#include "QuestMain.h"
#include "RecordValues.h"
#include "SaveManager.h"
#include "Subclasses.h"
#include "TimeAway.h"

namespace {

using testing::HasSubstr;

class OfflineTest : public testing::Test, protected NewGame {
 protected:
  // Nine areas make a world: area 9 gives (9 - 1) / 9 + 1 = 1 and area 10 gives 2. The current,
  // selected and preselected fields are set together so that none still points at the former area.
  // Area 1000 is the portal, whose flag is cleared again by a move to another area.
  void GoTo(int area, int difficulty = 1) {
    PD.CurrentArea = PD.AreaSelected = PD.AreaPreSelected = area;
    PD.CurrentWorld = PD.WorldSelected = (area - 1) / 9 + 1;
    PD.CurrentDifficulty = PD.DifficultySelected = difficulty;
    PD.portalActive = area == 1000;
  }

  // Every group falls at the first blow: the farmer's efficiency isn't recomputed within a cycle.
  OfflineBattle WonCycle(double seconds, LargeNumber damage = 1) {
    OfflineBattle battle(GM, seconds, killForDrop);
    PD.BattleUpgradeHPLevel = 1e200;
    // The HP level is raised before this call and the efficiency and damage are written after it,
    // so that nothing BattlePart sets up can replace them. The loop below then steps until
    // BattlePartMain reports the end.
    battle.BattlePart();
    PD.PlayerFightingEfficiencyBD = {1, 100'000};
    PD.PlayerDmgBD = damage;
    PD.PlayerMaxHPBD *= 3;  // he has gained a level
    while (!battle.BattlePartMain()) continue;
    return battle;
  }

  // These are levels from which a battle works out its own figures, so they also serve tests that
  // use Away, where nothing can be overridden between BattlePart and the fight.
  void MakeInvincible() {
    PD.WormAttackLevelBD = PD.WormHPRegenLevelBD = {1, 50'000};
    PD.BattleUpgradeHPLevel = 1e200;
  }

  // The seconds that the first area's 99 stages take.
  double CycleTime() const { return 99 * PD.StageKillRequired * (PD.AreaSpawnSpeedModifier + 0.5); }

  // Frames run until the loading page is left, and the limit turns a load that never ends into a
  // failed expectation instead of a hang. The rows are joined by line breaks and stripped of tags,
  // so a test can match "Level: +3\n" up to the end of its line and not mistake +30 for it.
  QString Away(double seconds) {
    GM.OPM->OfflineTimeCalc(seconds, true);
    constexpr int patience = 300;  // frames, ten seconds of them
    for (int frame = 0; frame < patience && GM.OPM->Current() == "Loading"; ++frame) GM.Advance(0.02f);
    EXPECT_EQ(GM.OPM->Current(), "OfflineResult");
    QStringList gains;
    for (const FactRow& gain : GM.OFM->TimeOffline()) gains << gain.name;
    return gains.join('\n').remove(QRegularExpression("<[^>]*>"));
  }

  // Handed to each OfflineBattle, so a test that counts equipment has to set it before the battle
  // is made.
  double killForDrop = 0;
};

// The first battle has time for one cycle, the second for fifty. Each takes its fighting time plus
// 15 seconds, hence 50 * cycle + 750. A cycle kills 99 * 5 = 495 potatoes, and the bulk is paid
// for 44 cycles, 21,780, which with the first 495 makes the 22,275 counted below.
TEST_F(OfflineTest, ACycleIsPaidInBulkWhereFiftyFit) {
  killForDrop = 1000;
  const OfflineBattle once = WonCycle(5000);
  const double cycle = CycleTime();
  ASSERT_GT(cycle, 100);
  EXPECT_NEAR(once.TimePassed, cycle + 15, 1e-6);
  EXPECT_NEAR(PD.Delta100ms, cycle + 15, 1e-6);
  EXPECT_EQ(once.TotalDeathPerk, Floor(100 * PD.DeathPerkBonusesBD));
  EXPECT_EQ(PD.DayPassed, 2);
  EXPECT_EQ(PD.AreaEasyClear[1], 1);

  // Only the clock is zeroed, to check the second battle's time by itself; potatoes, experience
  // and kills are left to add up over both.
  PD.Delta100ms = 0;
  const OfflineBattle bulk = WonCycle(aDay);
  EXPECT_NEAR(bulk.TimePassed, 50 * cycle + 750, 1e-6);
  EXPECT_NEAR(PD.Delta100ms, 50 * cycle + 750, 1e-6);
  EXPECT_NEAR(ToDouble(bulk.TotalDediradi / once.TotalDediradi), 44, 2);  // rewards are rolled
  EXPECT_EQ(PD.PotatoCurrentBD, once.TotalDediradi + bulk.TotalDediradi);
  EXPECT_EQ(PD.CurrentExpBD, once.TotalClassExp + bulk.TotalClassExp);
  EXPECT_EQ(PD.ACUDediradiKilled, 45 * 99 * PD.StageKillRequired);
  EXPECT_EQ(bulk.TotalEquipment, 65) << "for each of the 22,275 potatoes";
  EXPECT_GT(once.TotalEquipment, 1);
  EXPECT_EQ(PD.ACUItemDrop, once.TotalEquipment + bulk.TotalEquipment);
  // The days follow the fifty cycles that passed, not the 44 that were paid.
  EXPECT_EQ(PD.DayPassed, 52);
}

TEST_F(OfflineTest, AClearedAreaLeadsOnPastOpenGates) {
  // Areas 8 and 9 lead on even with a damage of 1, and the step from 9 to 10 also crosses into the
  // second world. Area 45 holds him at 2.4e52 and lets him through at 2.5e52, so its bound lies
  // between the two. Area 81 is not left even with 1e9000.
  const struct {
    int area;
    LargeNumber damage;
    int next;
  } cases[] = {{8, 1, 9}, {9, 1, 10}, {45, {2.4, 52}, 45}, {45, {2.5, 52}, 46}, {81, {1, 9000}, 81}};
  PD.AreaAuto = 1;
  PD.PerkPotatoRequiredLevel = 1e8;
  for (const auto& row : cases) {
    SCOPED_TRACE(row.area);
    GoTo(row.area);
    PD.WormHPRegenLevelBD = {1, row.area < 81 ? 300 : 50'000};
    // PD is not reset between the rows, so the days are measured from here.
    const int days = PD.DayPassed;
    WonCycle(1e9, row.damage);
    EXPECT_EQ(PD.AreaEasyClear[row.area], 1);
    EXPECT_EQ(PD.CurrentArea, row.next);
    EXPECT_EQ(PD.WorldSelected, (row.next - 1) / 9 + 1);
    EXPECT_EQ(PD.DayPassed - days, row.next == row.area ? 50 : 1) << "a new area isn't paid in bulk";
  }
}

// Both runs share PD, so a rule of difficulty 4 left in force by the first would alter the time of
// the second.
TEST_F(OfflineTest, ARunOnEternalLeavesNoneOfItsRulesToTheNext) {
  GoTo(1, 4);
  MakeInvincible();
  const double first = WonCycle(1e9).TimePassed;
  ASSERT_EQ(PD.CurrentStage, 400);
  EXPECT_EQ(WonCycle(1e9).TimePassed, first);
}

TEST_F(OfflineTest, WhoFallsAtOnceStepsBackAndIsPaidByDifficulty) {
  // On difficulty 4 the factor grows with the progress made there: 0.75 at 100, 1 at 130 and 1.5
  // at 400, which is as much as difficulty 3 pays.
  const struct {
    int difficulty, eternalProgress;
    double factor;
  } cases[] = {{1, 0, 1}, {3, 0, 1.5}, {4, 100, 0.75}, {4, 130, 1}, {4, 400, 1.5}};
  std::fill_n(&PD.AreaEasyProgress[1], 9, 100);
  for (const auto& row : cases) {
    GoTo(10, row.difficulty);
    // Comes before the battle so that the news checked afterwards tells of this fall and not of
    // one in an earlier row.
    GM.BTM->Opened();
    PD.AreaEndlessProgress[10] = row.eternalProgress;
    OfflineBattle battle(GM, 1e9, killForDrop);
    battle.BattlePart();
    // A single step has to end the battle, since nothing here strengthens him as WonCycle would.
    ASSERT_TRUE(battle.BattlePartMain());
    EXPECT_EQ(PD.CurrentArea, 9);
    EXPECT_TRUE(GM.BTM->News()) << "the map calls him on again";
    EXPECT_EQ(PD.CurrentWorld, 1);
    EXPECT_EQ(battle.TotalDeathPerk, Floor(PD.DeathPerkBonusesBD * row.factor * 4)) << row.factor;
  }
  // One fall for each of the five rows.
  EXPECT_EQ(PD.DeathCounter, 5);
}

TEST_F(OfflineTest, WormsComeByPityOnceTheirAreaIsReached) {
  // At 49 the kills are not saved up for later either: the pity counter stays at 0.
  PD.AreaEasyProgress[4] = 49;
  EXPECT_EQ(WonCycle(aDay).TotalWorm, 0);
  EXPECT_EQ(PD.WormPityCounterOffline, 0);

  PD.AreaEasyProgress[4] = 50;
  PD.WormPityCounterOffline = 17'000;
  PD.CurrentWormBD = 1000;
  PD.CowFactoryUnlock = PD.ASCBuyCowNoWorms = 1;
  const OfflineBattle battle = WonCycle(aDay);
  // These 38,780 kills hold two worms and leave 1,280 on the counter for the next absence. Both
  // worms are added to each of the three worm counters, hence 1000 + 3 * 2 = 1006.
  const double kills = 17'000 + 44 * 99 * 5;  // a worm for every 18,750
  EXPECT_EQ(battle.TotalWorm, 2);
  EXPECT_EQ(PD.CurrentWormBD + PD.TotalWormBD + PD.ACUTotalWormBD, 1006);
  EXPECT_GT(PD.TotalCowDouble, 0) << "they bring their cows";
  EXPECT_EQ(PD.WormPityCounterOffline, kills - 2 * 18'750);
}

TEST_F(OfflineTest, AGoalWinsItsChallengeAtOnce) {
  // The goals differ by area: challenge 2 is still open in area 8 and won in 9, while challenge 4
  // is open in 9 and won in 11. The member pointer picks the field that records the win.
  const struct {
    int challenge, area;
    int32_t PlayerData::*done;
    bool won;
  } cases[] = {{2, 8, &PlayerData::Challenge2Done, false}, {2, 9, &PlayerData::Challenge2Done, true},
               {5, 9, &PlayerData::Challenge5Done, true},  {6, 9, &PlayerData::Challenge6Done, true},
               {7, 9, &PlayerData::Challenge7Done, true},  {4, 9, &PlayerData::Challenge4Done, false},
               {4, 11, &PlayerData::Challenge4Done, true}};
  for (const auto& row : cases) {
    SCOPED_TRACE(row.challenge);
    GM.NGS->Step1();
    GoTo(row.area);
    MakeInvincible();
    PD.CurrentChallenge = row.challenge;
    // Set by hand, since WonCycle drives the battle without going through OfflineTimeCalc.
    GM.phase = Phase::CatchingUp;
    WonCycle(aDay);
    EXPECT_EQ(PD.*row.done, row.won);
    EXPECT_EQ(PD.CurrentChallenge, row.won ? 0 : row.challenge);
  }
}

TEST_F(OfflineTest, GemsDropOnEternalAndInThePortalAfterATranscendence) {
  const struct {
    int transcendences, area, difficulty;
    int kind;  // the first that drops there
    double kills;
  } cases[] = {{0, 1, 4, 0, 0}, {1, 1, 3, 0, 0}, {1, 1, 4, 0, 900'000}, {1, 1000, 1, 8, 600'000}};
  for (const auto& row : cases) {
    SCOPED_TRACE(row.kills);
    GM.NGS->Step1();
    GoTo(row.area, row.difficulty);
    MakeInvincible();
    PD.autoFloorActive = false;
    PD.Transcendence = row.transcendences;
    // With 0 kills the tolerance below is 0 as well, so not a single gem may appear; otherwise the
    // amount may be off by a hundredth.
    const double expected = row.kills * GM.ARH->Dropchance(row.kind) / 1e7;
    Away(aDay);
    EXPECT_NEAR(PD.Artifacts[row.kind].Amount, Floor(expected), expected / 100);
    EXPECT_EQ(PD.Artifacts[8 - row.kind].Amount, 0) << "a gem of the other place";
  }
}

TEST_F(OfflineTest, TheSubclassRisesAndTellsByHowMuch) {
  GoTo(1000);
  const LargeNumber earned = 615'000 * GM.POMA->ExpOfAKill(1);
  PD.autoFloorActive = false;
  const QString told = Away(aDay);

  const int level = PD.SubClassLevel[0];
  ASSERT_GT(level, 2);
  // Rising uses experience up, so the sum earned is rebuilt from what is held now plus the cost of
  // each level left behind: at level 4, ExpToLeave of 1, 2 and 3.
  LargeNumber held = PD.SubClassCurrentExp[0];
  EXPECT_LT(held, Subclass::ExpToLeave(level));
  for (int left = 1; left < level; ++left) held += Subclass::ExpToLeave(left);
  EXPECT_NEAR(ToDouble(held / earned), 1, 1e-9);
  EXPECT_THAT(told.toStdString(), HasSubstr("Level: +" + std::to_string(level - 1) + "\n"));
}

TEST_F(OfflineTest, ANightInThePortalPaysTheSameHoweverOftenHeLooks) {
  // One absence of eight hours is set against four of two hours, each series from a newly resumed
  // game. Their ratio may lie between 0.5 and 1.5.
  std::map<int, LargeNumber> healthyPotatoes;
  for (const int absences : {1, 4}) {
    ResumeGame(GM, Age::Late);
    GoTo(1000);
    PD.CurrentClass = 1;
    PD.currentFloor = 100;
    PD.HealthyPotatoTotal = 0;
    for (int absence = 0; absence < absences; ++absence) Away(8 * anHour / absences);
    healthyPotatoes[absences] = PD.HealthyPotatoTotal;
  }
  EXPECT_NEAR(ToDouble(healthyPotatoes[1] / healthyPotatoes[4]), 1, 0.5);
}

TEST_F(OfflineTest, EveryFeatureGoesOnAndTheFarmerFightsAgain) {
  BeginGame(GM, Age::Late);
  SetAllToWork(PD);
  PD.TotalMilkBD = 0;
  // The values are kept as text and checked only for a change, so fields that count down serve as
  // well as those that grow.
  std::map<QString, QString> before;
  for (const char* field :
       {"PetsCollection[1].Level", "TotalExpeditionHours", "CurrentCardCharge", "HealthyPotatoTotal",
        "ProteinCurrent", "GrasshopperTotal", "TotalWormPoopBD", "TotalMilkBD", "TotalResidueBD",
        "MinersCollection[0].Level", "TownCollection[1].Level", "TradeCenterCurrentCharge",
        "WreckTotalPointBD", "SoulPotionAtkHPTime"})
    before[field] = FieldText(PD, field);
  Away(3 * aDay);
  for (const auto& [field, value] : before) EXPECT_FALSE(FieldText(PD, field) == value) << qPrintable(value);

  // The return itself leaves the fight over; it takes seconds of running play to begin the next
  // one.
  EXPECT_EQ(PD.GameOver, 1);
  Wait(17.5);
  EXPECT_EQ(PD.GameOver, 0);
}

TEST_F(OfflineTest, AllTheTimeAwayReachesTheFeatures) {
  const struct {
    double away;
    const char* title;
  } cases[] = {{50, "\n00:00:50"},
               {3599, "\n00:59:59"},
               {aDay + 50, "\n1 Day 00:00:50"},
               {10 * aDay, "\n10 Days 00:00:00"}};
  for (const auto& row : cases) {
    SCOPED_TRACE(row.away);
    GM.NGS->Step1();
    PD.NextAdReward = 0;  // counts what the clock spends
    PD.BrewingAtkLevel = 500;
    PD.AutoUpgradeLevel = PD.ASCPotatoUp = PD.AutoDeathPerkLevel = PD.ASCSkullUp = 1;
    PD.PotatoCurrentBD = PD.PerkCurrentBD = 1e6;
    Away(row.away);
    EXPECT_THAT(GM.OFM->TimeOfflineTitle().toStdString(), testing::EndsWith(row.title));
    // Only the last two rows are longer than a day, so only their first line may carry this
    // ending.
    EXPECT_EQ(GM.OFM->TimeOffline()[0].name.endsWith(Text("OfflineMath.OneDay")), row.away > aDay);
    EXPECT_NEAR(PD.TimePlayed, row.away, 1);
    // No second may get lost: what the clock has not spent yet is still in Delta100ms, so the two
    // together make up the absence.
    EXPECT_NEAR(PD.NextAdReward + PD.Delta100ms, row.away, 5);
    EXPECT_GT(PD.CurrentLevel, 1);
    EXPECT_NEAR(ToDouble(PD.BoostAtkCalciumBD) / row.away, 251, 1) << "the milk boosts' calcium a second";
    // The countdown starts at 300 and may pass below zero: after 50 seconds 250 are left, after
    // 3,599 none.
    EXPECT_NEAR(Max(0, PD.NextPlay), Max(0, 300 - row.away), 1);
    EXPECT_EQ(GM.phase, Phase::CaughtUp);
    EXPECT_TRUE(GM.SVM->MaySave());
    Wait(5);
    EXPECT_NEAR(PD.TimePlayed, row.away + 5, 1);
    // The product is above 0 only if neither level is still 0.
    EXPECT_GT(PD.BattleUpgradeAttackLevel * PD.PerkAtkLevel, 0) << "the free upgrades of every ten seconds";
  }
}

// In none of the counters of what was ever earned, found or built.
TEST_F(OfflineTest, MoreTimeAwayNeverPaysLess) {
  // Holds each counter's value from the next shorter absence. Each length starts from a newly
  // resumed game, so only the time away differs.
  std::map<std::string, LargeNumber> before;
  double hours = 0, souls = 0, soulsADay = 0;
  for (const int days : {1, 2, 3, 5, 10}) {
    ResumeGame(GM, Age::Late);
    SetAllToWork(PD);
    PD.SoulAutoBuildTown = PD.SoulAutoQuestCompleted = 1;
    PD.TownAutoBuild.assign(PD.TownAutoBuild.size(), 1);
    GM.QUM->AutoComplete();  // this day's quests
    const double hoursBefore = PD.ACUHourSpentInExpedition, soulsBefore = PD.FreeSoul;
    Away(days * aDay);
    GM.Advance(0);
    ForEachValue(PD, [&](std::string_view path, RecordValue value) {
      if (!path.starts_with("ACU")) return;
      LargeNumber& less = before[std::string(path)];
      EXPECT_GE(*NumberOf(value), less) << path << " after " << days << " days";
      less = *NumberOf(value);
    });
    if (days == 1) {
      hours = PD.ACUHourSpentInExpedition - hoursBefore;
      souls = PD.FreeSoul - soulsBefore;  // with what is left of today's
    }
    // The first day adds only what was left of today's souls, so a full day's worth is the gain of
    // two days less that of one. If those were 130 and 30, a day would be worth 100 and five days
    // about 30 + 4 * 100.
    if (days == 2) soulsADay = PD.FreeSoul - soulsBefore - souls;
    EXPECT_NEAR((PD.ACUHourSpentInExpedition - hoursBefore) / hours, days, 1);
    if (days > 1) EXPECT_NEAR((PD.FreeSoul - soulsBefore - souls) / soulsADay, days - 1, 0.1);
  }
}

TEST_F(OfflineTest, ThePortalIsClimbedAsInPlayAndItsPotatoesCount) {
  for (const double away : {anHour / 2, 8 * anHour}) {
    GM.NGS->Step1();
    GoTo(1000);
    MakeInvincible();
    Away(away);
    EXPECT_GT(PD.DailyQuest1Goal, 2500);
    EXPECT_EQ(PD.ACUDediradiKilled, PD.DailyQuest1Goal);
    // At a floor every 61.8 seconds, half an hour reaches about 29 and eight hours about 466.
    EXPECT_NEAR(PD.maxFloor, away / 61.8, 1);
  }
}

TEST_F(OfflineTest, TheTimeSinceTheSaveHasBounds) {
  const double now = GM.device.UtcNow();
  // Twelve days are cut to ten, five seconds pass unchanged, and a saved time of 19 gives 0 rather
  // than the upper bound.
  for (const auto& [saved, seconds] : {std::pair{now - 12 * aDay, 10 * aDay}, {now - 5, 5}, {19, 0}}) {
    PD.TimeSaved = saved;
    EXPECT_EQ(GM.TMA->SinceSaved(), seconds);
  }
  // A negative absence, as after a clock was set back, counts as none.
  EXPECT_THAT(Away(-3600).toStdString(), HasSubstr("Potatoes earned : 0\n"));
  EXPECT_LT(PD.TimePlayed, 1);
}

TEST_F(OfflineTest, AChallengeSaysWhatItWithholds) {
  PD.CurrentChallenge = 3;
  EXPECT_THAT(Away(600).toStdString(), HasSubstr("None in 'Greedy'"));
  PD.CurrentChallenge = 101;
  // Zeroed after the first absence so that the 0 at the end speaks for challenge 101 alone.
  PD.PerkCurrentBD = 0;
  EXPECT_THAT(Away(600).toStdString(), HasSubstr("None in 'Labor Begone'"));
  EXPECT_EQ(PD.PerkCurrentBD, 0);
}

TEST_F(OfflineTest, TheReportNamesWhatHasBecomeOfPotatoesAndWarnsOnlyOfLostFinds) {
  // With no room in the inventory the finds are lost and the report warns of it. Once a full
  // inventory recycles them, the warning has to go although the size is still 0.
  GM.E2M->UpdateInventorySize(0);
  EXPECT_THAT(Away(3600).toStdString(), AllOf(HasSubstr("Potatoes earned"), HasSubstr("Inventory is full")));
  PD.AscensionCount = 40;
  PD.SoulAutoRecycleEquipmentFull = 1;
  EXPECT_THAT(Away(3600).toStdString(),
              AllOf(HasSubstr("Sweet Potatoes earned"), HasSubstr("Skull Powder earned"),
                    Not(HasSubstr("Inventory is full"))));
}

TEST_F(OfflineTest, BoughtSeedIncomeNeedsNoPortal) {
  PD.maxFloor = 11;
  EXPECT_FALSE(Away(3600).contains("Mega Seed"));
  PD.portalShopLevels[3 * PortalShop::PassiveSeedIncome] = 1;
  // Follows the change of level so that the shop takes it up before the next absence.
  GM.POSH->Prepare();
  EXPECT_TRUE(Away(3600).contains("Mega Seed"));
  // Comes to 145,800 times SeedBoni. Whole millions are held in megaSeeds and the rest in
  // seedPoints, so the two are put together for the comparison.
  const double seeds = (10 + 49 + 49) * GM.POMA->SeedBoni * 450 * 0.05 * 60;
  EXPECT_NEAR(ToDouble(1e6 * PD.megaSeeds + PD.seedPoints) / seeds, 1, 0.01);
}

TEST_F(OfflineTest, ThePortalPaysSeedsByTheMeanFloor) {
  GoTo(1000);
  PD.currentFloor = PD.maxFloor = 21;
  PD.seedPoints = 5;
  const QString told = Away(aDay);
  ASSERT_EQ(PD.currentFloor, 1) << "too weak for any floor";
  // He sinks from floor 21 to 1, a mean of 11, and the seeds of one kill are rounded before they
  // are multiplied. With SeedBoni at 1 they are 109, and 615,000 * 109 + 5 = 67,035,005 splits
  // into 67 mega seeds and 35,005 points.
  const double seeds = 615'000 * Round((11 + 49 + 48.9) * GM.POMA->SeedBoni) + 5;
  EXPECT_EQ(PD.megaSeeds, Floor(seeds / 1e6));
  EXPECT_EQ(PD.seedPoints, std::fmod(seeds, 1e6));
  EXPECT_EQ(PD.PotatoCurrentBD, 0);
  EXPECT_THAT(told.toStdString(),
              testing::AllOf(HasSubstr("Subclass Exp earned : 15"), HasSubstr("Mega Seed: 67")));
}

}  // namespace
