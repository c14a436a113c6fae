/*
 * Lets enemies, hits, runs and areas play out on a new game and compares them with numbers worked
 * out by hand. Enemies come either from the spawner, stepped directly, or from a helper that makes
 * plain ones with known health. Damage goes through the enemy manager, which pays rewards, moves
 * stages on and ends runs; the tests then read the record PD and the managers in GM. Chance is
 * tamed by a fixed seed or by chances that can't fail or can't succeed. The last tests play for
 * minutes and for an hour instead of setting up a scene.
 */
#include <gmock/gmock.h>

#include "FirstHour.h"
#include "NewGame.h"
#include "SaveText.h"

namespace {

constexpr double precise = 1e-9;  // relative
// Takes the larger of both ratios, so a value too high and one too low are judged alike: twice or
// half the expected number gives 2 - 1 = 1. Dividing first keeps numbers beyond the range of
// double comparable, since only the ratio is converted. If 0 is expected there is no ratio, and
// the value itself has to be small.
void ExpectEqual(LargeNumber value, LargeNumber expected) {
  EXPECT_LE(ToDouble(expected == 0 ? value : Max(value / expected, expected / value) - 1), precise)
      << value.mantissa << "e" << value.exponent << " instead of " << expected.mantissa << "e"
      << expected.exponent;
}

class BattleTest : public testing::Test, protected NewGame {
 protected:
  // World numbers start at 1 with nine areas each: area 45 gives 44 / 9 + 1 = 5, area 46 gives 6.
  // PerkModifier comes last because it computes the area's rules from these fields. They depend on
  // the stage as well, so set that before the call.
  void EnterArea(int area, int difficulty) {
    PD.AreaSelected = PD.AreaPreSelected = PD.CurrentArea = area;
    PD.WorldSelected = PD.CurrentWorld = (area - 1) / 9 + 1;
    PD.CurrentDifficulty = PD.DifficultySelected = difficulty;
    GM.OMS->PerkModifier();
  }

  // An ordinary enemy in front of the farmer that he can't miss and that a thousand hits don't kill.
  EnemyStats& Enemy(bool boss = false) {
    EnemyStats& enemy = GM.ENM->Create(1, boss);
    // Special kinds and the second life are switched off, as both could change what a hit does or
    // whether it kills.
    enemy.Kinds = 0;
    enemy.SndLife = false;
    enemy.X = Strip::Touch;
    enemy.EnemyCHP = enemy.EnemyMHP = 1e6;
    // The spawner counts its enemies, but this one is made without it. A kill takes one off the
    // count, so without this line the count would no longer fit the field.
    PD.EnemyCount += 1;
    return enemy;
  }

  // Goes through the ordinary damage path, so that rewards, drops and the end of a stage follow as
  // in play.
  void Kill(EnemyStats& enemy) { GM.ENM->TakeDamage(enemy, 1e300); }
};

TEST_F(BattleTest, WormsDropOnceOneWasFoundOrTheirAreaIsReached) {
  // The area has to reach stage 50, so 49 is just too little. In the portal the stage doesn't
  // help, but a worm found before does.
  const struct {
    int found, stage;
    bool portal, drops;
  } cases[] = {{0, 49, false, false},
               {0, 50, false, true},
               {0, 50, true, false},
               {1, 0, false, true},
               {1, 0, true, true}};
  for (const auto& row : cases) {
    PD.TotalWormBD = row.found;
    PD.AreaEasyProgress[4] = row.stage;
    PD.portalActive = row.portal;
    PD.WormChance = 10'000;
    Kill(Enemy());
    EXPECT_EQ(PD.TotalWormBD > row.found, row.drops) << &row - cases;
  }
}

// What an enemy of each area is made of, by hand, if all dice fall on 1.
TEST_F(BattleTest, EnemiesByAreaStageAndDifficulty) {
  struct Case {
    int area, stage, difficulty;
    MobModifiers mob;
    LargeNumber health, damage, potato, exp;
    float autoAtk, deltaAutoAtk;
  };
  // The first two rows show what one stage adds: health goes from 250 to 255, which is 2 %, and
  // potatoes from 100 to 101. Some rows are written as a mantissa with an exponent, because their
  // values are far beyond a double.
  const Case cases[] = {
      {1, 1, 1, {}, 255, 1.275, 101, 10.1, 1, 0.8f},
      {1, 0, 1, {}, 250, 0, 100, 10, 1, 0.8f},
      {1, 0, 2, {}, 3000, 18'750, 150, 15, 1, 0.8f},
      {4, 0, 3, {}, 6500 * 360, 2000 * 19'687.5, 843.75, 168.75, 1, 0.8f},
      {9, 1, 1, {1, 1, 5, 1.5f}, 618'000, 2'351'250, 5050, 2525, 0.2f, 0.8f},
      {11, 0, 2, {}, 2e6 * 3.9 * 12, 1.5e7 * 9.4 * 60, 3375, 1687.5, 0.8f, 0.6f},
      {27, 0, 1, {1.9f, 1, 5, 1.5f}, 7.5e15, 4.2e22, 5e6 * 1.9f * 5.0, 2.5e6 * 1.9f * 5.0, 0.2f, 0.8f},
      {20, 0, 1, {1, 2}, 2 * 5e11 * 3.17, 2 * 1e16 * 6.4, 1.5e5, 75'000, 1.6f, 1.2f},
      {65, 1, 4, {}, {2, 184}, {4, 368}, 2.55e22, 1.275e22, 0.8f, 0.6f},
      {65,
       101,
       4,
       {},
       Pow(BD(2), 101) * LargeNumber(1, 220),
       Pow(BD(4), 101) * LargeNumber(1, 440),
       Round(2.5e22 * Pow(1.02, 101)) * 125,
       Round(1.25e22 * Pow(1.02, 101)) * 125,
       0.6f,
       0.4f},
      {82, 1, 1, {}, {1, 8'388'607}, {1, 16'777'215}, 0, 0, 0.8f, 0.6f},
  };
  for (const Case& expected : cases) {
    SCOPED_TRACE(testing::Message() << "area " << expected.area << ", stage " << expected.stage);
    GM.Dice.Seed(7);
    const MobStats mob =
        GM.OMS->MonsterStats(expected.area, expected.stage, expected.difficulty, expected.mob);
    // Seeded like the game's dice, so it rolls the same numbers. The spreads below must therefore
    // be drawn in the order in which MonsterStats draws them: health, damage, potatoes,
    // experience. From area 55 on nothing is rolled and the factor is 1.
    Random dice(7);
    const auto spread = [&](double low, double high) {
      return expected.area < 55 ? static_cast<float>(dice.Range(low, high)) : 1;
    };
    ExpectEqual(mob.EnemyMHP, expected.health * spread(0.75, 1.25));
    ExpectEqual(mob.EnemyCHP, mob.EnemyMHP * expected.mob.Boss);
    ExpectEqual(mob.EnemyDmg, expected.damage * spread(0.5, 1.5));
    ExpectEqual(mob.PotatoReward, Round(expected.potato * spread(0.5, 2)));
    ExpectEqual(mob.ExpReward, Round(expected.exp * spread(0.75, 1.25)));
    EXPECT_FLOAT_EQ(mob.AutoAtk, expected.autoAtk);
    EXPECT_NEAR(mob.DeltaAutoAtk, expected.deltaAutoAtk, 1e-6);
  }
}

TEST_F(BattleTest, AscensionsChallengesAndThePortalChangeEnemies) {
  const auto health = [this](int area, int stage = 0) {
    // The same seed before each call, so two results differ only by what the test changed between
    // them.
    GM.Dice.Seed(7);
    return GM.OMS->MonsterStats(area, stage, 1).EnemyMHP;
  };
  const LargeNumber plain = health(64);
  PD.REDediradiAtkHPLevel = 10;
  ExpectEqual(health(64), Pow(plain, 0.9));
  PD.REDediradiAtkHPLevel = 0;
  PD.CurrentChallenge = 2;
  ExpectEqual(health(64), Pow(plain, 1.25));

  // Before the second ascension these two have no scale.
  for (const int challenge : {9, 10}) {
    PD.CurrentChallenge = challenge;
    for (const int ascensions : {0, 1}) {
      PD.AscensionCount = ascensions;
      ExpectEqual(health(64), plain);
    }
    PD.AscensionCount = 2;
    EXPECT_GT(health(64), plain * 1e8);
  }

  PD.CurrentChallenge = 0;
  PD.AscensionCount = 5;
  ExpectEqual(health(64), plain * 0.8);
  PD.AscensionCount = 40;
  ExpectEqual(health(64), plain * Pow(0.99, 150) * 0.8);
  PD.BestArea = 80;
  ExpectEqual(GM.OMS->MonsterStats(64, 0, 1).PotatoReward, 0.1 * Pow(1.1, 8));

  PD.AscensionCount = 0;
  PD.portalActive = true;
  const auto exponent = [&](int floor) {
    PD.currentFloor = floor;
    return Log10(health(OfflineMobStats::Portal, 1));
  };
  EXPECT_NEAR(exponent(301), 159.7, 0.05);
  EXPECT_NEAR(exponent(600), 7893.8, 0.05);
  // One floor further, the exponent more than doubles, from about 7,894 to 17,194, so 600 is the
  // last floor of the gentler growth.
  EXPECT_NEAR(exponent(601), 17'194.1, 0.05);
}

TEST_F(BattleTest, EveryAreaHasItsRules) {
  struct Case {
    int area, difficulty, stage;
    int kills, fewestKills;
    double dropThreshold, attackSpeed;
    int mobCount;
    double spawnSpeed, skulls;
  };
  // In difficulty 4 the rules follow the stage: area 1 asks for 5 kills at stage 100, as in
  // difficulty 1, but for 40 at stage 301. Area 82 lies past the last one and gets values that
  // nobody can meet.
  const Case cases[] = {
      {1, 1, 1, 5, 5, 1, 1, 0, 0, 2},
      {1, 3, 1, 20, 5, 400, 2.5, 3, 0.75, 2},
      {27, 2, 1, 100, 20, 1.5e11, 2, 8, 1.5, 1250},
      {45, 1, 1, 240, 20, 5e15, 2, 17, 4, 8000},
      {45, 2, 1, 260, 20, 1.5e17, 2.5, 20, 4.5, 8000},
      {1, 4, 100, 5, 5, 1, 1, 0, 0, 2},
      {1, 4, 301, 40, 5, 8000, 4.5, 7, 1.75, 2},
      {70, 3, 1, 100, 5, 1e40, 5, 30, 7, 7.29e8},
      {82, 1, 1, 999'999, 999'999, 1e308, 999'999, 999'999, 999'999, 1},
  };
  for (const Case& expected : cases) {
    SCOPED_TRACE(testing::Message() << "area " << expected.area << ", difficulty " << expected.difficulty);
    // Set before the area is entered, because EnterArea computes the rules from it.
    PD.CurrentStage = expected.stage;
    EnterArea(expected.area, expected.difficulty);
    EXPECT_EQ(PD.StageKillRequired, expected.kills);
    EXPECT_EQ(PD.StageKillMinimum, expected.fewestKills);
    EXPECT_DOUBLE_EQ(PD.AreaDropModifier, expected.dropThreshold);
    EXPECT_DOUBLE_EQ(PD.AreaAttackSpdModifier, expected.attackSpeed);
    EXPECT_EQ(PD.AreaMobSpawnCountModifier, expected.mobCount);
    EXPECT_DOUBLE_EQ(PD.AreaSpawnSpeedModifier, expected.spawnSpeed);
    EXPECT_DOUBLE_EQ(PD.PerkZoneModifier, expected.skulls);
  }

  PD.portalActive = true;
  PD.currentFloor = 150;
  GM.OMS->PerkModifier();
  EXPECT_DOUBLE_EQ(PD.AreaCritModifier, 4.5e25);
  EXPECT_DOUBLE_EQ(PD.AreaAttackSpdModifier, 3.75);
  EXPECT_EQ(PD.AreaAttackSpdLimit, 10) << "attacks a second, twice as many as elsewhere";
}

TEST_F(BattleTest, StagesGoOnWithTheEnemiesThatCame) {
  // Without damage nobody falls, so the enemies present are all that ever came, and the stage can
  // move on only through their arrival.
  PD.PlayerDmgBD = 0;
  for (int step = 0; PD.CurrentStage == 1; ++step) {
    ASSERT_LT(step, 1000);
    EXPECT_EQ(PD.EnemyCount, PD.CurrentStageSpawn);
    GM.ESP->Step(0.02f);
  }
  EXPECT_EQ(PD.EnemyCount, 5);

  // Nobody comes when the field is full, or once the last stage is over.
  for (int step = 0; step < 5000; ++step) GM.ESP->Step(0.02f);
  // Five come in each stage. After 20 the field is full and four stages are over, which leaves him
  // in the fifth.
  EXPECT_EQ(PD.EnemyCount, 20);
  EXPECT_EQ(PD.CurrentStage, 5);
  PD.CurrentStage = 100;
  PD.CurrentStageSpawn = PD.EnemyCount = 0;
  for (int step = 0; step < 5000; ++step) GM.ESP->Step(0.02f);
  EXPECT_EQ(PD.EnemyCount, 5);
  EXPECT_EQ(PD.CurrentStage, 100);
}

TEST_F(BattleTest, BossesOpenEvery25thStageOfAWorldsLastArea) {
  EnterArea(9, 1);
  GM.ESP->WhichMobToSpawn();
  // Stage 50 is one of the stages that bosses open. The mob types were chosen before, right after
  // the area was entered.
  PD.CurrentStage = 50;
  for (int step = 0; PD.EnemyCount < 4; ++step) {
    ASSERT_LT(step, 5000);
    GM.ESP->Step(0.02f);
  }
  std::vector<int> mobs;
  for (const EnemyStats& enemy : GM.ENM->Enemies()) {
    EXPECT_EQ(enemy.Boss, enemy.MobType == 41);
    mobs.push_back(enemy.MobType);
  }
  using namespace testing;
  // The order of arrival counts: two bosses first, then ordinary enemies of the types 1 to 10.
  EXPECT_THAT(mobs, ElementsAre(41, 41, AllOf(Ge(1), Le(10)), AllOf(Ge(1), Le(10))));
}

TEST_F(BattleTest, SkullsOfARun) {
  struct Case {
    int stage, area, difficulty, progress, ascensions;
    double skulls;
  };
  // The first and the last row are the same run, worth 200 before bonuses. With ten ascensions it
  // pays 200 × 2 = 400 skulls, with forty 200 × 3 = 600 skull powder instead.
  const Case cases[] = {
      {50, 9, 1, 0, 10, 400}, {250, 12, 4, 230, 10, 446 * 2 + 1}, {5, 9, 1, 0, 10, 0},
      {6, 8, 3, 0, 10, 18},   {100, 1, 4, 124, 10, 257},          {50, 9, 1, 0, 40, 600},
  };
  for (const Case& run : cases) {
    SCOPED_TRACE(testing::Message() << "stage " << run.stage << ", area " << run.area);
    // Opens the run again, because GameOver does nothing for a run that has already ended.
    PD.GameOver = 0;
    PD.CurrentStage = run.stage;
    PD.CurrentArea = run.area;
    PD.CurrentDifficulty = run.difficulty;
    PD.AreaEndlessProgress[run.area] = run.progress;
    PD.AscensionCount = run.ascensions;
    PD.DeathPerkBonusesBD = 2;
    PD.SkullPowderBonusesBD = 3;
    PD.PerkCurrentBD = PD.SkullPowder = PD.ACUDeathPerkBD = 0;
    GM.BGO->GameOver();
    EXPECT_EQ(run.ascensions < 40 ? PD.PerkCurrentBD : PD.SkullPowder, run.skulls);
    EXPECT_EQ(PD.ACUDeathPerkBD, run.skulls);
    GM.BGO->GameOver();  // a run ends once
    EXPECT_EQ(PD.ACUDeathPerkBD, run.skulls);
  }
}

TEST_F(BattleTest, AKillPaysAndADropComesByPityAtTheLatest) {
  PD.DediradiBonusesBD = 3;
  PD.PlayerExpBonusesBD = 2;
  EnemyStats& enemy = Enemy();
  enemy.PotatoReward = 100;
  enemy.ExpReward = 10;
  enemy.DropChance = -1;  // no roll is below it
  PD.PityCounterEquipmentBD = 249;
  Kill(enemy);
  EXPECT_EQ(PD.PotatoCurrentBD, 300);
  EXPECT_EQ(GM.BSUI->PotatoEarned, 300);
  EXPECT_EQ(PD.CurrentExpBD, 20);
  // The kill adds the enemy's drop chance to the counter: 249 - 1 = 248, which stays below the 250
  // that force a drop.
  EXPECT_EQ(PD.PityCounterEquipmentBD, 248);
  EXPECT_EQ(PD.EnemyCount, 0);

  PD.PityCounterEquipmentBD = 250;
  PD.GameOver = 1;  // nothing can be dropped now, so nothing is lost
  Kill(Enemy());
  EXPECT_EQ(PD.PityCounterEquipmentBD, 250);
  PD.GameOver = 0;
  Kill(Enemy());
  EXPECT_EQ(PD.PityCounterEquipmentBD, 0);

  // Soon after an ascension there is experience, but no currency. Later it's sweet potatoes.
  PD.CurrentAscensionTimer = 4;
  const LargeNumber potatoes = PD.PotatoCurrentBD;
  const LargeNumber exp = PD.CurrentExpBD;
  Kill(Enemy());
  EXPECT_EQ(PD.PotatoCurrentBD, potatoes);
  EXPECT_GT(PD.CurrentExpBD, exp);
  // From exactly five seconds on currency is paid again, but after 30 ascensions it no longer
  // counts as potatoes.
  PD.CurrentAscensionTimer = 5;
  PD.AscensionCount = 30;
  Kill(Enemy());
  EXPECT_EQ(PD.PotatoCurrentBD, potatoes);
  EXPECT_GT(PD.SweetDediradi, 0);
}

TEST_F(BattleTest, HitsShieldsAndCrits) {
  PD.PlayerFightingEfficiencyBD = 100;
  // A chance of -1 rules critical hits out and 100 makes them certain, so no dice decide in this
  // test.
  PD.PlayerFinalCritChanceBD = -1;
  PD.PlayerCritDmgBD = 3;
  EnemyStats& enemy = Enemy();
  const auto hit = [&](double damage) {
    GM.ENM->TakeDamage(enemy, damage);
    return ToDouble(enemy.EnemyCHP);
  };
  enemy.EnemyMHP = 100;
  enemy.EnemyCHP = 100;
  EXPECT_EQ(hit(20), 90);  // 20 × 100 / (100 + 100)
  PD.PlayerFinalCritChanceBD = 100;
  // The critical hit does three times the 10 above, so 90 falls to 60.
  EXPECT_EQ(hit(20), 60);

  PD.CurrentChallenge = 5;  // only critical hits count
  EXPECT_EQ(hit(20), 30);
  PD.PlayerFinalCritChanceBD = -1;
  EXPECT_EQ(hit(20), 30);
  PD.CurrentChallenge = 0;

  PD.CurrentClass = 3;  // the Hoer saves the critical part for his next attacks
  PD.BigNode[32] = 1;
  PD.PlayerFinalCritChanceBD = 100;
  // Just the plain 10 come off although the hit was critical; the rest is what the skill holds
  // back.
  EXPECT_EQ(hit(20), 20);
  EXPECT_TRUE(GM.BAMA->HoerSkillOn);
  PD.PlayerFinalCritChanceBD = -1;

  enemy.SndLife = true;
  EXPECT_EQ(hit(39), 1);  // half a point left counts as dead, and the shield breaks
  // Right after the broken shield he can't be hurt, so even this hit changes nothing. Once that
  // time is ended by hand, 2 damage become 1 and take the last point.
  EXPECT_EQ(hit(1e9), 1);
  EXPECT_FALSE(enemy.Dead());
  enemy.InvincibleUntil = EnemyStats::Never;
  hit(2);
  EXPECT_TRUE(enemy.Dead());
}

TEST_F(BattleTest, ASkillCountsTheKillThatStartedIt) {
  PD.CurrentClass = 4;
  // The skill lasts for two kills. The one that starts it is the first of them, so a single
  // further kill ends it.
  PD.BigNode[46] = 2;
  PD.PlayerFinalCritChanceBD = 100;
  Kill(Enemy());
  GM.BAMA->Step(0.02f);
  EXPECT_TRUE(GM.BAMA->HarvesterSkillOn);
  PD.PlayerFinalCritChanceBD = -1;
  Kill(Enemy());
  GM.BAMA->Step(0.02f);
  EXPECT_FALSE(GM.BAMA->HarvesterSkillOn);
}

TEST_F(BattleTest, PoisonTicks51TimesAndThenRests) {
  EnemyStats& enemy = Enemy();
  enemy.Kinds = PoisonMob;
  enemy.EnemyDmg = 1000;
  PD.PlayerMaxHPBD = PD.PlayerHPBD = 1e6;
  const auto poisoned = [&] { return GM.BAMA->Effects().contains("Poison"); };
  const auto pass = [&](double seconds) {
    for (int step = 0; step < seconds * 50; ++step) GM.BAMA->Step(0.02f);
  };
  // Poisoning is a matter of luck, so a hundred tries make sure that it happens whenever it is
  // possible.
  const auto bite = [&] {
    for (int i = 0; i < 100; ++i) GM.BAMA->ApplyDebuff(enemy);
  };
  bite();
  ASSERT_TRUE(poisoned());
  pass(6);
  EXPECT_FALSE(poisoned());
  // Each of the 51 ticks takes a tenth of the enemy's damage: 51 × 100 = 5100.
  EXPECT_EQ(PD.PlayerHPBD, 1e6 - 5100);
  // Now 9.5 seconds have passed since the first bite and he is still immune. After 10.5 he can be
  // poisoned again.
  pass(3.5);
  bite();
  EXPECT_FALSE(poisoned());
  pass(1);
  bite();
  EXPECT_TRUE(poisoned());

  // It kills like any hit: the run ends although something is left of the last point.
  PD.PlayerHPBD = 100.5;
  pass(0.2);
  EXPECT_EQ(PD.GameOver, 1);
  EXPECT_EQ(PD.DeathCounter, 1);
  EXPECT_TRUE(GM.BAMA->PlayerDown);
}

TEST_F(BattleTest, ARunEndsAndAnotherBegins) {
  PD.CurrentStage = 7;
  Wait(0.02);
  GM.BSUI->PotatoEarned = 60;
  GM.BGO->RunTimer = 30;
  PD.PlayerHPBD = 0;
  GM.BGO->GameOver();
  EXPECT_EQ(PD.CurrentStage, 1);
  Wait(0.02);
  EXPECT_EQ(GM.BFUI->CurrentZoneText(), "1-1-7") << "stays until he gets up";
  ASSERT_EQ(PD.AverageRunGain.size(), 1u);
  // The run earned 60 potatoes in 30 seconds, so 2 a second are noted.
  EXPECT_EQ(PD.AverageRunGain[0].PotatoEarnedBD, 2);
  EXPECT_TRUE(GM.BGO->RestartButton());
  // After 15 seconds the restart begins by itself, and the new day follows about two seconds
  // later.
  Wait(15.1);
  EXPECT_TRUE(GM.BGO->RestartBG());
  EXPECT_EQ(PD.GameOver, 1);
  Wait(2);
  EXPECT_EQ(PD.GameOver, 0);
  EXPECT_EQ(PD.DayPassed, 2);
  EXPECT_EQ(PD.PlayerHPBD, PD.PlayerMaxHPBD);

  // A move takes the place of a restart that is under way, and can't be cut short by one.
  GM.BGO->GameOver();
  GM.BGO->Restart();
  Wait(1);
  PD.DifficultySelected = 2;
  // The move starts its own two seconds, one second into the old restart. At 1.5 the farmer is
  // still down, which shows that neither the old restart nor the second call has cut it short; at
  // 2.1 he is up, and just one day has passed.
  GM.BGO->ChangingMap(false);
  GM.BGO->Restart();
  Wait(1.5);
  EXPECT_EQ(PD.GameOver, 1);
  Wait(0.6);
  EXPECT_EQ(PD.GameOver, 0);
  EXPECT_EQ(PD.DayPassed, 3);
  EXPECT_EQ(PD.CurrentDifficulty, 2);
}

TEST_F(BattleTest, AClearedAreaLeadsOnToWhoIsStrongEnough) {
  struct Case {
    int area, difficulty;
    LargeNumber damage;
    int automatic, next;
  };
  // The two rows for area 45 enclose the strength needed for the next world: 2.6e57 keeps him
  // there, 2.7e57 lets him go on. Area 81 in difficulty 1 holds him whatever his damage.
  const Case cases[] = {
      {3, 1, 1, 1, 4},           {3, 1, 1, 0, 3},           {9, 1, 1, 1, 10},
      {45, 2, {2.6, 57}, 1, 45}, {45, 2, {2.7, 57}, 1, 46}, {81, 1, {1, 9999}, 1, 81},
  };
  for (const Case& cleared : cases) {
    SCOPED_TRACE(testing::Message() << "area " << cleared.area);
    EnterArea(cleared.area, cleared.difficulty);
    PD.GameOver = 0;
    PD.AreaAuto = cleared.automatic;
    PD.PlayerDmgBD = cleared.damage;
    PD.CurrentStage = GM.ESP->LastStage();
    PD.CurrentStageSpawn = GM.ESP->SpawnsPerStage();
    EnemyStats& last = Enemy();
    // With a second enemy left, the kill of the last one to arrive doesn't clear the area. Only
    // when the count falls to zero is it won.
    PD.EnemyCount = 2;
    Kill(last);
    EXPECT_EQ(PD.GameOver, 0);
    PD.EnemyCount = 0;
    Kill(Enemy());
    EXPECT_EQ(PD.GameOver, 1);
    EXPECT_EQ(PD.AreaSelected, cleared.next);
    EXPECT_EQ(PD.WorldSelected, (cleared.next - 1) / 9 + 1);
    EXPECT_EQ(GM.BGO->RestartBG(), cleared.next != cleared.area);
    EXPECT_EQ(GM.BGO->Victory().isEmpty(), cleared.next != cleared.area);
    GM.BGO->ForgetRun();
    EXPECT_EQ(GM.BGO->Victory(), "") << "after an absence";
  }
}

TEST_F(BattleTest, TheOldAreasPotatoesReachNothingInTheNew) {
  PD.Transcendence = 1;
  PD.GemDropChance = 100'000;
  PD.PlayerMaxHPBD = PD.PlayerHPBD = 1e6;
  GM.BTM->GoTo(OfflineMobStats::Portal, 1);
  Kill(Enemy());
  // The move takes two seconds, and until then the old area still counts. A kill or poison in that
  // time must not carry over into the new one, where the gem chance is certain.
  GM.BTM->GoTo(81, 4);
  EnemyStats& enemy = Enemy();
  enemy.Kinds = PoisonMob;
  enemy.EnemyDmg = 1000;
  for (int i = 0; i < 100; ++i) GM.BAMA->ApplyDebuff(enemy);
  ASSERT_TRUE(GM.BAMA->Effects().contains("Poison"));
  const auto gems = [this] {
    return std::ranges::any_of(PD.Artifacts, [](const ArtifactData& gem) { return gem.Amount > 0; });
  };
  Kill(enemy);
  EXPECT_FALSE(gems());
  Wait(2.1);
  EXPECT_FALSE(GM.BAMA->Effects().contains("Poison"));
  Kill(Enemy());
  EXPECT_TRUE(gems());
}

TEST_F(BattleTest, APortalFloorPaysSeedsAndLeadsToTheNext) {
  PD.AreaSelected = PD.AreaPreSelected = PD.CurrentArea = OfflineMobStats::Portal;
  PD.portalActive = true;
  PD.currentFloor = 500;
  // Ten seeds short of a million. The floor pays 549, so 1,000,539 turn into one mega seed and 539
  // left over.
  PD.seedPoints = 999'990;
  // The last stage and its last spawn, so that a single kill finishes the floor.
  PD.CurrentStage = 25;
  PD.CurrentStageSpawn = 20;
  EXPECT_EQ(SpecialKindsOf(PD.AreaSelected), 0);
  Kill(Enemy());
  EXPECT_EQ(PD.megaSeeds, 1);
  EXPECT_EQ(PD.seedPoints, 999'990 + 549 - 1e6);
  EXPECT_EQ(PD.maxFloor, 500);
  EXPECT_EQ(PD.currentFloor, 501);
  EXPECT_EQ(PD.PerkCurrentBD, 0);
  Wait(2.1);
  EXPECT_EQ(PD.GameOver, 0);
}

TEST_F(BattleTest, AnotherRecordStartsWithoutTheOldRun) {
  GM.BSUI->PotatoEarned = 60;
  PD.CurrentStage = 10;
  GM.BGO->GameOver();
  GM.BGO->Restart();
  PD = PlayerData();
  PD.CurrentStage = PD.CurrentAscensionTimer = 10;  // saved in the middle of a run, which is paid now
  PD.DeathPerkBonusesBD = 1;
  // Drops the old run's earnings and the restart that was under way. Without it the 60 potatoes
  // would be noted in the new record, and the restart would end a state it doesn't belong to.
  GM.BGO->ForgetRun();
  GM.BGO->GameOver();
  EXPECT_GT(PD.PerkCurrentBD, 0);
  // Longer than a restart takes, so one that had survived would have shown by now.
  Wait(3);
  EXPECT_EQ(PD.GameOver, 1);
  EXPECT_TRUE(PD.AverageRunGain.empty());
  EXPECT_TRUE(GM.ENM->Enemies().empty());
}

// The first minutes of a new game: enemies come and fall, he levels up, falls himself, and gets up again.
TEST_F(BattleTest, TheFirstMinutes) {
  EXPECT_EQ(PD.PlayerDmgBD, 100);
  std::set<BattleEvent::Kind> seen;
  uint64_t events = 0;
  for (int second = 0; second < 300; ++second) {
    Wait(1);
    // Since returns the position up to which it has read. Handing it back the next time keeps each
    // event from being visited twice.
    events = GM.ENM->Events.Since(events, [&](const BattleEvent& event) { seen.insert(event.What); });
  }
  EXPECT_EQ(seen.size(), 8u);
  EXPECT_GT(PD.CurrentLevel, 1);
  EXPECT_GT(PD.PotatoCurrentBD, 0);
  EXPECT_GE(PD.DeathCounter, 1);
  EXPECT_GE(PD.DayPassed, 2);
}

TEST(FirstHour, IsTheSameEachTime) {
  NewGame game, again;
  PlayAnHour(game.GM);
  PlayAnHour(again.GM);
  // These two make sure that the hour led somewhere, as two games that never moved would be equal
  // too.
  EXPECT_GE(game.PD.CurrentArea, 2);
  EXPECT_GT(game.PD.BattleUpgradeAttackLevel, 10);
  // Compares the whole record as text, so a single roll of unseeded dice or a look at the real
  // clock would show up as a difference.
  EXPECT_EQ(ToText(game.PD), ToText(again.PD));
}

}  // namespace
