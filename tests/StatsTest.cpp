#include <gmock/gmock.h>

#include "BonusID.h"
#include "NewGame.h"

namespace {

void ExpectEqual(LargeNumber value, LargeNumber expected, const char* what) {
  const LargeNumber difference = expected == 0 ? value : value / expected - 1;
  EXPECT_TRUE(Max(difference, -difference) < 1e-10)
      << what << ": " << value.mantissa << "e" << value.exponent << " instead of " << expected.mantissa << "e"
      << expected.exponent;
}

// A game that has just begun, with the farmer standing still.
struct Farmer : NewGame {
  Farmer() {
    GM.Advance(0.2f);
    PD.GameOver = 1;
    PD.AssemblerCollection[0].Locked = 0;  // even a new game owns the first line
    Settle();
  }
  void Settle() {
    GM.RefreshBonus = 1;
    GM.UpdateEveryStatsBonuses();
    for (int frame = 0; frame < 6; ++frame) GM.Advance(0.02f);
  }
};

TEST(Stats, NothingOwnedMultipliesByOne) {
  Farmer game;
  PlayerData& PD = game.PD;
  const auto all = [&](auto&& visit) {
#define FIELD(name, type, ...) visit(#name, PD.name);
#include "bonuses.fields"
#undef FIELD
  };
  // What isn't computed keeps its 7.
  all([](std::string_view name, auto& field) {
    if constexpr (std::is_same_v<decltype(field), LargeNumber&>)
      if (!name.ends_with("UniqueShop")) field = 7;
  });
  PD.PerkZoneModifier = 2;
  game.Settle();
  all([](std::string_view name, auto& field) {
    const double expected = name == "DeathPerkBonusesBD" ? 3 : name == "TimerFriesPrestigeBonuses" ? 0 : 1;
    if constexpr (std::is_same_v<decltype(field), LargeNumber&>) ExpectEqual(field, expected, name.data());
  });

  for (const auto& [value, expected] :
       std::initializer_list<std::pair<LargeNumber, double>>{{PD.CurrentSTRBD, 5},
                                                             {PD.PlayerDmgBD, 100},
                                                             {PD.PlayerMaxHPBD, 500},
                                                             {PD.PlayerHPRegenBD, 5},
                                                             {PD.PlayerFightingEfficiencyBD, 100},
                                                             {PD.PlayerCritDmgBD, 1.5},
                                                             {PD.PlayerAttackSpeed, 2},
                                                             {PD.WormQtyBonusBD, 1},
                                                             {PD.WormPityCounterTarget, 25'000},
                                                             {PD.LarvaPityCounterTarget, 2500},
                                                             {PD.ExpeditionTokenBonuses, 1},
                                                             {PD.PetCaptureChanceBonuses, 1},
                                                             {PD.ChargeTransfertPowerPerma, 0.025},
                                                             {PD.OutpostLevelBonuses, 0},
                                                             {game.GM.POMA->EXPBoni, 1},
                                                             {game.GM.POMA->SeedBoni, 1}})
    ExpectEqual(value, expected, "new game");
}

using P = PlayerData;

// A field of the record and its value in a case.
struct Set {
  template <class Field>
  Set(Field P::*field, LargeNumber value)
      : apply([=](P& PD) {
          if constexpr (std::is_same_v<Field, LargeNumber>) {
            PD.*field = value;
          } else {
            PD.*field = static_cast<Field>(ToDouble(value));
          }
        }) {}
  template <size_t size>
  Set(std::array<int32_t, size> P::*levels, int place, int level)
      : apply([=](P& PD) { (PD.*levels)[place] = level; }) {}

  std::function<void(P& PD)> apply;
};

TEST(Stats, EveryFormOfFactor) {
  struct Case {
    const char* form;
    std::vector<Set> given;
    LargeNumber P::*result;
    LargeNumber expected;
  };
  const Case cases[] = {
      {"potato upgrade",
       {{&P::BattleUpgradePotatoLevel, 100},
        {&P::PerkUpgradePotatoUpgradeLevel, 2},
        {&P::PathDediradiUpgradeBonus, 1},
        {&P::PathSkullsUpgradeBonus, 2}},
       &P::DediradiBonusesBD,
       3.331},
      {"potato upgrade, evolved",
       {{&P::AscensionCount, 30}, {&P::BattleFermentingBonusLevel, 9}},
       &P::FermentingBonusesBD,
       1e6 * 6.25},
      {"skull upgrade",
       {{&P::PerkWhackScoreLevel, 10}, {&P::PathSkullsUpgradeBonus, 2}},
       &P::WhackScoreBonusesBD,
       1.11},
      {"skull upgrade, evolved", {{&P::AscensionCount, 40}}, &P::ReincarnationBonusesBD, 1200e6},
      {"nodes",
       {{&P::Node, 7, 3},
        {&P::Node, 44, 1},
        {&P::Node, 107, 2},
        {&P::GiantNode, 5, 1},
        {&P::GiantNode, 11, 1}},
       &P::DediradiBonusesBD,
       2.257795},
      {"reincarnations up to the start", {{&P::ReincarnationLevel, 500}}, &P::PoopBonusesBD, 1},
      {"reincarnations",
       {{&P::ReincarnationLevel, 520}, {&P::AscensionCount, 2}},
       &P::PoopBonusesBD,
       1 + 0.11 * std::pow(1.0005, 19)},
      {"reincarnations, most growth",
       {{&P::ReincarnationLevel, 10'500}},
       &P::PoopBonusesBD,
       1 + 50 * std::pow(1.0005, 3000)},
      {"ascensions", {{&P::AscensionCount, 7}}, &P::PoopBonusesBD, 1.65375},
      {"third page",
       {{&P::REP3PoopLevel, 10}, {&P::REP3UpgradeAllLevel, 5}},
       &P::PoopBonusesBD,
       1 + 0.21 * std::pow(1.0105, 10)},
      {"reincarnation points, too few",
       {{&P::ReinPtsUpPotatoExpLevel, 1}, {&P::ReincarnationPointTotalBD, 250}},
       &P::DediradiBonusesBD,
       1},
      {"reincarnation points",
       {{&P::ReinPtsUpPotatoExpLevel, 1}, {&P::ReincarnationPointTotalBD, 350}},
       &P::DediradiBonusesBD,
       2.704813829421526},
      {"reincarnation points, many",
       {{&P::ReinPtsUpPotatoExpLevel, 1}, {&P::ReincarnationPointTotalBD, 1'000'250}},
       &P::DediradiBonusesBD,
       173908.225000607},
      {"milk boost",
       {{&P::BoostPoopMilkBD, 1'048'575},
        {&P::BrewingPoopLevel, 20},
        {&P::BoostPoopCalciumBD, 149.0625},
        {&P::WhackPoopFermentingLevel, 10}},
       &P::PoopBonusesBD,
       1 + 0.189254654976 * 1.1 * 2 * 1.05},
      {"milk boost beyond 1e308",
       {{&P::BoostPoopMilkBD, {1, 5000}}},
       &P::PoopBonusesBD,
       TenTo(5000 / std::log10(4) * std::log10(1.4) - 2)},
      {"late milk boost, too little milk",
       {{&P::BoostPetRankExpMilkBD, 9.99e19}},
       &P::PetRankExpBonusesBD,
       1},
      {"late milk boost", {{&P::BoostPetRankExpMilkBD, 1e20}}, &P::PetRankExpBonusesBD, 1.2927514116826747},
      {"late milk boost with calcium",
       {{&P::BoostPetRankExpMilkBD, 1e20},
        {&P::BoostPetRankExpCalciumBD, 1e20},
        {&P::BrewingPetRankExpLevel, 20},
        {&P::HealthyPotatoPetRankExpFermentingLevel, 40}},
       &P::PetRankExpBonusesBD,
       1.3559122969339186},
      {"later milk boost",
       {{&P::BoostPetDmgMilkBD, 1e80}, {&P::BoostPetDmgCalciumBD, 1e55}},
       &P::PetDamageBonusesBD,
       1.3884394335380109},
      {"worms", {{&P::WormMilkBonusLevelBD, 500}}, &P::MilkBonusesBD, 1.5},
      {"soul item above the shop's limit",
       {{&P::SoulLarvaBag, 5}, {&P::AscensionCount, 10}},
       &P::LarvaQtyBonusBD,
       1.5625},
      {"soul item with an exponent",
       {{&P::SoulClassExpLeech, 3}},
       &P::PlayerExpBonusesBD,
       std::pow(1.25, 1.01)},
      {"potion with an exponent",
       {{&P::SoulPotionPerkConfectionBonus, 0.5}},
       &P::ConfeptionExpBonusBD,
       std::pow(1.5, 1.01)},
      {"evolution shops", {{&P::SPReincPoint, 2}, {&P::SKPOReincPoint, 10}}, &P::ReincPtsBonusesBD, 1.69},
      {"fries", {{&P::FrenchFriesTotal, 1000}}, &P::HealthyPotatoBonus, 101},
      {"larvae need 7 ascensions",
       {{&P::BigNode, 2, 5}, {&P::AscensionCount, 6}},
       &P::LarvaEfficiencyBonusBD,
       1},
      {"larvae", {{&P::BigNode, 2, 5}, {&P::AscensionCount, 7}}, &P::LarvaEfficiencyBonusBD, 1.5},
      {"residue", {{&P::BigNode, 14, 1}, {&P::ResidueLevel, 1}}, &P::ResidueBonusesBD, 4},
      {"worms on the endless difficulty",
       {{&P::CurrentDifficulty, 4},
        {&P::AreaEndlessProgress, 1, 225},
        {&P::WormDropInMediumLevel, 1},
        {&P::BigNode, 1, 2},
        {&P::Node, 45, 1}},
       &P::WormQtyBonusBD,
       3.1 * 3 * 2},
      {"worms in the portal", {{&P::CurrentDifficulty, 4}, {&P::CurrentArea, 1000}}, &P::WormQtyBonusBD, 1},
      {"fighting efficiency has an end",
       {{&P::BattleFightingUpgradeEfficiencyLevel, 1e20}},
       &P::PlayerFightingEfficiencyBD,
       1e8},
      {"fighting efficiency on a class path",
       {{&P::BattleFightingUpgradeEfficiencyLevel, 4950}, {&P::CurrentChallenge, 105}},
       &P::PlayerFightingEfficiencyBD,
       std::pow(10'000, 0.6)},
      {"no skulls", {{&P::PerkZoneModifier, 0}}, &P::DeathPerkBonusesBD, 0},
  };
  for (const Case& test : cases) {
    Farmer game;
    for (const Set& set : test.given) set.apply(game.PD);
    game.Settle();
    ExpectEqual(game.PD.*test.result, test.expected, test.form);
  }
}

// Exponents apply to what stands before them, and what the soul shop shows is taken between them.
TEST(Stats, TheOrderOfTheExponents) {
  Farmer game;
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
  BonusesFunction& BOF = *GM.BOF;
  GM.POMA->FlatBoni.fill(10);
  GM.POMA->TotalBoni.fill(2);
  PD.SoulPotatoDigger = 1;
  PD.SoulPotionPotatoClassExpBonus = 0.5;
  BOF.DediradiBonusesCalc();
  ExpectEqual(PD.DediradiBonusesBD, std::pow(18.75, 2 * 1.01 * 1.01), "potatoes");
  ExpectEqual(BOF.soulPotatoPotion, std::pow(18.75, 2 * 0.01), "potion");
  ExpectEqual(BOF.soulPotatoDiggerBonus, std::pow(18.75, 2 * 1.01 * 0.01), "soul item");

  PD.AscensionCount = 30;
  PD.SoulPotatoDigger = 0;
  PD.FarmingShopUniqueMainGame.assign(95, 1);
  BOF.SweetDediradiBonusesCalc();
  ExpectEqual(PD.SweetDediradiBonusesBD, std::pow(18, 2 * 1.005), "sweet potatoes");
  ExpectEqual(BOF.soulSweetPotatoPotion, std::pow(18, 0.005), "potion before the portal");

  GM.TR->BonusList[2] = 3;
  PD.AscensionCount = 0;
  BOF.PlantProteinEarningCalc();
  ExpectEqual(PD.ProteinBonus, 300, "protein");
}

TEST(Stats, TimersAndSmallValues) {
  Farmer game;
  PlayerData& PD = game.PD;
  BonusesFunction& BOF = *game.GM.BOF;

  PD.ASCBreedingTimer = PD.ASCMilkingTimer = 1;
  struct Interval {
    double level, breeding, milking;
  };
  for (const Interval& expected : {Interval{0, 60, 30},
                                   {1000, 30.098321223492, 25.447481835238},
                                   {1001, 29.531606618346, 25.440998},
                                   {5000, 14.988238577823, 15.003995996316},
                                   {5001, 14.996607593765, 14.9998},
                                   {25'001, 0, 6.2485945986698},
                                   {1e6, 3.0203220091397, 3.0643654667381},
                                   {1'000'001, 3, 0},
                                   {5'000'001, 3, 3}}) {
    PD.ReincarnationLevel = expected.level;
    BOF.BreedingTimer();
    BOF.MilkingTimer();
    if (expected.breeding > 0) {
      EXPECT_NEAR(PD.BreedingTime, expected.breeding, 1e-9) << expected.level;
    }
    if (expected.milking > 0) {
      EXPECT_NEAR(PD.MilkTimer, expected.milking, 1e-5) << expected.level;
    }
  }

  struct Life {
    int mode;
    double seconds, bonus;
  };
  for (const Life& expected : {Life{0, 899, 0},
                               {0, 900, 900 / 7200.0 * 1.5},
                               {1, 900, 1350 / 7200.0 * 2},
                               {0, 14'400, 1.5 * 1.5},
                               {0, 64'800, 3 * 1.5},
                               {0, -5, 0}}) {
    PD.GameMode = expected.mode;
    PD.CurrentReincarnationTimer = expected.seconds;
    BOF.TimerReincarnationBonusCalc();
    EXPECT_NEAR(PD.TimerReincBonuses, expected.bonus, 1e-12) << expected.seconds;
  }
  EXPECT_EQ(PD.CurrentReincarnationTimer, 0);

  PD.TimePassedFarming = 86'400 + 345'600;
  BOF.TimerFriesPrestigeBonusCalc();
  ExpectEqual(PD.TimerFriesPrestigeBonuses, 2, "fries prestige");

  PD.AscensionCount = 10;
  PD.CurrentEventPoint = 450;
  EXPECT_NEAR(BOF.EventMulti(0, 1.01), 10.288698620911, 1e-9);
  EXPECT_EQ(BOF.EventMulti(11, 1.01), 1);
  PD.CurrentEventPoint = 0;
  PD.CurrentSpecialEventPoint = 150;
  EXPECT_NEAR(BOF.EventMulti(0, 1.01), 1.2098488144117, 1e-9);

  PD.EquipmentBonusMinLevel1 = PD.EquipmentBonusMinLevel2 = PD.EquipmentBonusMinLevel3 =
      PD.EquipmentBonusMinLevel4 = 1;
  PD.ExpeShopMinRarityLevel = 3;
  EXPECT_EQ(BOF.MinRarity(), 7);

  PD.SPOutpostLevel = 3;
  PD.SKPOOutpostLevel = 10;
  BOF.OutpostLevelCalc();
  EXPECT_EQ(PD.OutpostLevelBonuses, 16);

  PD.ExpeShopChargeTransfertPowerLevel = PD.CowShopChargeTransfertPower = PD.WAPChargeTransfertPower = 10;
  PD.ExpeShopCardPowerTransferReductionLevel = 1;
  BOF.ChargeTransfertPowerCalc();
  EXPECT_NEAR(PD.ChargeTransfertPowerTemp, 0.09, 1e-15);
  EXPECT_NEAR(PD.ChargeTransfertPowerPerma, 0.11, 1e-15);

  PD.BattleWormChanceLevel = 1e6;
  BOF.WormChanceCalc();
  EXPECT_EQ(PD.WormPityCounterTarget, 5);
  PD.AscensionCount = 30;
  PD.SoulLikeAWorm = 1000;
  BOF.WormChanceCalc();
  EXPECT_EQ(PD.WormPityCounterTarget, 2);
}

// What each thing makes of an attack of 100, a health of 500 and a regeneration of 5.
TEST(Stats, AttackAndHealth) {
  struct Case {
    const char* what;
    std::vector<Set> given;
    double attack, health, regeneration;
  };
  const double growth = std::pow(1.0005, 50);
  const Case cases[] = {
      {"strength", {{&P::ClassLevelSTR, 15}, {&P::CurrentLevel, 2}}, 177, 560, 6.2},
      {"nodes",
       {{&P::Node, 1, 1},
        {&P::Node, 44, 1},
        {&P::Node, 101, 1},
        {&P::GiantNode, 4, 1},
        {&P::GiantNode, 10, 1}},
       119.0575,
       500,
       5},
      {"constitution", {{&P::ClassLevelCON, 15}, {&P::CurrentLevel, 2}}, 112, 885, 12.7},
      {"luck", {{&P::ClassLevelLCK, 15}, {&P::CurrentLevel, 2}}, 125, 625, 7.5},
      {"tokens", {{&P::ACUTotalToken, 20}}, 110, 550, 5.5},
      {"first class", {{&P::Class1Talent1, 1}}, 105, 525, 5.25},
      {"second class", {{&P::Class2Talent1, 1}}, 125, 500, 5},
      {"third class", {{&P::Class3Talent1, 1}}, 100, 625, 6.25},
      {"reincarnations",
       {{&P::ReincarnationLevel, 50}},
       100 + 100 * growth,
       500 + 500 * growth,
       5 + 5 * growth},
      {"whack buffs", {{&P::WAPAttackBonus, 1}, {&P::WAPHPBonus, 0.5}}, 200, 750, 7.5},
      {"milk for attack",
       {{&P::BoostAtkMilkBD, 8}, {&P::BrewingAtkLevel, 100}, {&P::BoostAtkCalciumBD, 14.625}},
       150,
       500,
       5},
      {"milk for health", {{&P::BoostHPMilkBD, 8}, {&P::AtkHpFermentingLevel, 200}}, 100, 625, 6.25},
      {"residue shop", {{&P::CowShopAttackBonus, 1}, {&P::CowShopHPBonus, 2}}, 101, 510.05, 5.1005},
      {"potion",
       {{&P::SoulPotionAtkHPBonus, 0.5}},
       std::pow(150, 1.01),
       std::pow(750, 1.01),
       std::pow(7.5, 1.01)},
      {"ascensions and pets",
       {{&P::AscensionCount, 1}, {&P::ACUPetCaptured, 2}},
       168.3165,
       841.5825,
       8.415825},
      {"third page", {{&P::REP3AttackLevel, 1}, {&P::REP3HPLevel, 2}}, 102.02, 520.402, 5.20402},
      {"events", {{&P::CurrentEventPoint, 1}, {&P::CurrentSpecialEventPoint, 100}}, 202, 1010, 10.1},
      {"upgrades", {{&P::BattleUpgradeAttackLevel, 50}, {&P::BattleUpgradeHPLevel, 100}}, 200, 1500, 15},
      {"skulls", {{&P::PerkAtkLevel, 50}, {&P::PerkHPRegenLevel, 100}}, 200, 1500, 15},
      {"worms",
       {{&P::WormAttackLevelBD, 500}, {&P::WormHPRegenLevelBD, 500}, {&P::Challenge5Done, 1}},
       200,
       750,
       7.5},
      {"class path",
       {{&P::CurrentChallenge, 110}},
       std::pow(100, 0.6),
       std::pow(500, 0.6),
       std::pow(5, 0.6) / 15},
  };
  for (const Case& test : cases) {
    Farmer game;
    for (const Set& set : test.given) set.apply(game.PD);
    game.Settle();
    ExpectEqual(game.PD.PlayerDmgBD, test.attack, test.what);
    ExpectEqual(game.PD.PlayerMaxHPBD, test.health, test.what);
    ExpectEqual(game.PD.PlayerHPRegenBD, test.regeneration, test.what);
  }

  Farmer game;
  game.GM.ARH->BonusList[BonusIDEnum::ATTACKHP] = 2;
  game.GM.PTH->bonusList[BonusIDEnum::ATTACK] = 3;
  game.GM.PTH->bonusList[BonusIDEnum::HITPOINTS] = 5;
  game.Settle();
  ExpectEqual(game.PD.PlayerDmgBD, 600, "gem and sub-class");
  ExpectEqual(game.PD.PlayerMaxHPBD, 5000, "gem and sub-class");
  ExpectEqual(game.PD.PlayerHPRegenBD, 25, "sub-class alone");
}

// The farmer's own chances are 3.5 (critical, evade), 0.35 (drop) and 7 (bonuses).
TEST(Stats, ChancesEndAtTheAreasLimit) {
  Farmer game;
  PlayerData& PD = game.PD;
  PlayerStats& PS = *game.GM.PS;
  PD.AreaCritLimit = PD.AreaEvadeLimit = 25;
  PD.AreaDropLimit = PD.AreaBonusesLimit = 1;
  const auto compute = [&](double crit, double evade, double drop) {
    PD.AreaCritModifier = crit;
    PD.AreaEvadeModifier = evade;
    PD.AreaDropModifier = drop;
    PS.PlayerCriticalChance();
    PS.PlayerEvadeChance();
    PS.PlayerDropChance();
    PS.PlayerBonusesChance();
  };
  compute(70, 17.5, 1.4);
  ExpectEqual(PD.PlayerFinalCritChanceBD, 2.5, "half the threshold");
  ExpectEqual(PD.PlayerFinalEvadeChanceBD, 6.0684445570947, "twice the threshold");
  ExpectEqual(PD.PlayerFinalDropChanceBD, 0.25, "the threshold");
  ExpectEqual(PD.PlayerFinalBonusesChanceBD, 14.097896169970, "40 times the threshold");

  PD.AscensionCount = 40;
  compute(1e9, 1e9, 1e9);
  EXPECT_EQ(PD.PlayerFinalCritChanceBD, 25);
  EXPECT_EQ(PD.PlayerFinalEvadeChanceBD, 25);
  EXPECT_EQ(PD.PlayerFinalDropChanceBD, 1);
  EXPECT_EQ(PD.PlayerFinalBonusesChanceBD, 20);
}

TEST(Stats, TheRestOfARecomputeFollowsInTheNextFrames) {
  Farmer game;
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
  PD.ACUTotalToken = 20;
  PD.Class6Talent1 = 1;
  const auto request = [&] {
    PD.PlantGrowingSpeedBonus = PD.DediradiBonusesBD = PD.MilkBonusesBD = PD.PetDamageBonusesBD =
        PD.MiningExpBonuses = 7;
    GM.UpdateEveryStatsBonuses();
  };
  const auto computed = [&] {
    return (PD.PlantGrowingSpeedBonus == 1) + (PD.DediradiBonusesBD == 1) + (PD.MilkBonusesBD == 1) +
           (PD.PetDamageBonusesBD == 1) + (PD.MiningExpBonuses == 1);
  };

  GM.RefreshBonus = 0.05f;
  request();
  EXPECT_EQ(PD.AreaDropLimit, 2) << "cheap values follow every request";
  EXPECT_EQ(PD.PlayerDmgBD, 100);
  for (int frame = 0; frame < 6; ++frame) GM.Advance(0.001f);
  EXPECT_EQ(computed(), 0);
  game.Wait(0.2);
  EXPECT_EQ(computed(), 5) << "a request that came too soon is made up for";

  PD.ACUTotalToken = 40;
  GM.RefreshBonus = 1;
  request();
  EXPECT_EQ(PD.PlayerDmgBD, 120);
  std::vector<int> steps;
  for (int frame = 0; frame < 6; ++frame) {
    steps.push_back(computed());
    GM.Advance(0.02f);
  }
  EXPECT_THAT(steps, testing::ElementsAre(1, 1, 2, 3, 4, 5));
}

TEST(Stats, OneBonusCanBeForced) {
  Farmer game;
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
  PD.ItemRatingLevel = 10;
  GM.BOF->ForceUpdateBonus(BonusIDEnum::FREELOADERSPECIAL);
  ExpectEqual(PD.ItemRatingBonusesBD, 2, "item rating");

  PD.ACUTotalToken = 20;
  GM.PS->PlayerAttack(false);
  EXPECT_EQ(PD.PlayerDmgBD, 100) << "asked too soon";
  GM.BOF->ForceUpdateBonus(BonusIDEnum::ATTACKHP);
  EXPECT_EQ(PD.PlayerDmgBD, 110);
  GM.BOF->ForceUpdateBonus(BonusIDEnum::PLANTMANUALHARVEST);
  GM.BOF->ForceUpdateBonus(-1);
}

TEST(Stats, Levels) {
  Farmer game;
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
  ExpectEqual(GM.PS->ClassExpRequired(100), 5000 * std::pow(1.01, 100), "level 100");

  PD.CurrentExpBD = 50.5;
  GM.Advance(0.02f);
  EXPECT_EQ(PD.CurrentLevel, 2);
  EXPECT_EQ(PD.TotalLevel, 2);
  EXPECT_EQ(PD.CurrentExpBD, 0);
  ExpectEqual(PD.ExpToLevelBD, 102.01, "level 2");
  EXPECT_EQ(PD.CurrentSTRBD, 7);

  PD.CurrentClass = 4;
  PD.Class4HighestLevel = 1'000'000;
  PD.NodeT2Unlocked = 5;
  PD.CurrentExpBD = {1, 25};
  GM.Advance(0.02f);
  EXPECT_GT(PD.CurrentLevel, 3000);
  EXPECT_EQ(PD.Class4Level, PD.CurrentLevel);
  EXPECT_EQ(PD.Class4HighestLevel, 1'000'000);
  EXPECT_EQ(PD.Class1Level, 2);
  EXPECT_EQ(PD.HarvesterNodeT2Unlocked, 1);
  EXPECT_EQ(PD.AllNodeT2Unlocked, 1);
}

TEST(Stats, HealingAndClickSpeed) {
  Farmer game;
  GameManager& GM = game.GM;
  PlayerData& PD = game.PD;
  PlayerStats& PS = *GM.PS;
  PD.PlayerHPBD = 400;
  PS.PointerDown();
  PS.Frame(5);
  EXPECT_EQ(PD.PlayerHPBD, 400) << "not while he is down";
  EXPECT_EQ(PS.AutoSpeedBonus, 1);

  PD.GameOver = 0;
  PS.Frame(2.5f);
  EXPECT_EQ(PD.PlayerHPBD, 405) << "once a frame";
  PS.PlayerHealthRegenTriggerAfterEvade();
  PS.PlayerHealthRegenTriggerAfterEvade();
  EXPECT_EQ(PD.PlayerHPBD, 410) << "at most every half second";
  PD.PlayerHPBD = 499;
  PS.Frame(0.5f);
  EXPECT_EQ(PD.PlayerHPBD, 500);

  for (int click = 0; click < 60; ++click) {
    PS.PointerDown();
    PS.Frame(0);
  }
  EXPECT_NEAR(PS.AutoSpeedBonus, 1.5, 0.021);
  EXPECT_TRUE(PS.SpeedBonusMulti().endsWith(" x1.50"));
  PS.Frame(50);
  EXPECT_NEAR(PS.AutoSpeedBonus, 1.4, 0.021);
  PD.GameOver = 1;
  PD.WAPClickSpeedPerma = 1;
  PS.Frame(0);
  EXPECT_GT(PS.AutoSpeedBonus, 1);
  PD.WAPClickSpeedPerma = 0;
  PS.Frame(0);
  EXPECT_EQ(PS.AutoSpeedBonus, 1);
}

}  // namespace
