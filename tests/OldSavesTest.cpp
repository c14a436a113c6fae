/*
 * Loads small saves written as of earlier game versions and checks the player data that comes out.
 * Load wraps the given fields in a packed file in a temporary folder and has SaveManager read it,
 * after which the tests look at PD. One GameManager serves all loads of a test, so each reading
 * has to replace what the one before it left.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "AscendMain.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "StillMachine.h"

namespace {

class OldSavesTest : public testing::Test {
 protected:
  // A save of that version which holds these fields and no others.
  void Load(int version, const QByteArray& fields) {
    // A comma always precedes the fields, so at least one is needed for valid text.
    const QByteArray text = "{\"GameVersion\":" + QByteArray::number(version) + ',' + fields + '}';
    // The slot hangs on these exact bytes: a space after the colon would send a league save to the
    // main slot.
    const bool league = fields.contains(R"("GameMode":1)");
    ASSERT_TRUE(ReplaceFile(folder.filePath(league ? "grlw-save-ng-plus.txt" : "grlw-save.txt"), Pack(text)));
    ASSERT_TRUE(GM.SVM->readFile(league ? SaveManager::LeagueSlot : SaveManager::MainSlot));
  }
  // Taken by value because looking up a missing item inserts it with level 0: {21, 4} and {22, 2}
  // become 23 numbers, the first 21 of them 0. The map must not be empty, since its last key gives
  // the length.
  static QByteArray PortalLevels(std::map<int, int> levels) {
    QByteArrayList list;
    for (int item = 0; item <= levels.rbegin()->first; ++item) list << QByteArray::number(levels[item]);
    return "\"portalShopLevels\":[" + list.join(',') + ']';
  }

  // Declared before GM, which is built from its path. Destruction runs the other way, so GM is
  // gone before the folder is removed.
  QTemporaryDir folder;
  GameManager GM{StillMachine(folder.path())};
  PlayerData& PD = GM.PD;
};

TEST_F(OldSavesTest, TheOldestKeepsAllPlaysAndIsUpgradedOnlyOnce) {
  Load(2500, R"("TimePlayed":9e5, "AscensionCount":7, "BestArea":30, "BestProgress":3000, "CurrentLevel":400,
    "CurrentStage":1, "MaxMobCount":50, "AreaStageRequired":100, "StageKillRequired":5, "StageKillMinimum":5,
    "PlayerAttackSpeed":2, "AreaAttackSpdModifier":1, "AreaAttackSpdLimit":5, "AreaMobSpawnCountLimit":5,
    "AreaSpawnSpeedLimit":0.25, "CurrentSTR":800, "CurrentCON":800, "GameOver":1,
    "CurrentClass":0, "PotatoCurrent":1.5e40, "CurrentMilk":NaN, "WormAttackLevel":77, "WormAttackCurrentExp":5,
    "ReincarnationPointCurrent":10, "MinDropRatingLevel":3, "FreeSoul":100, "SoulAutoPerk":1, "TotalCow":12,
    "EquipedPetsID":[0,1,0,0,0,0,0,0,0,0,0,0,0], "PotatoClassExpFermentingExp":42,
    "PetsCollection":[{"ID":0}, {"ID":1, "Type":1, "Locked":1, "Level":9, "LevelExp":55}],
    "InventoryItems":[{"ItemRarity":3, "BonusList":[{"BonusID":1, "Power":6}]}, {"ItemRarity":27, "BonusList":[{"BonusID":1}]}])");
  EXPECT_EQ(ToDouble(PD.PotatoCurrentBD), 1.5e40);
  EXPECT_EQ(ToDouble(PD.CurrentMilkBD), 0);
  EXPECT_EQ(ToDouble(PD.WormAttackLevelBD), 77);
  // The level is carried over but its experience starts again at 0, unlike the fermenting and pet
  // experience below.
  EXPECT_EQ(ToDouble(PD.WormAttackCurrentExpBD), 0);
  EXPECT_EQ(ToDouble(PD.PotatoClassExpFermentingExpBD), 42);
  EXPECT_EQ(ToDouble(PD.PetsCollection[1].LevelExpBD), 55);
  EXPECT_EQ(ToDouble(PD.InventoryItems[0].BonusList[0].PowerBD), 6);
  EXPECT_TRUE(PD.InventoryItems[1].BonusList.empty());
  EXPECT_EQ(PD.EquipedPetID[1], 1);
  EXPECT_EQ(PD.HighestTotalPetLevel, 9);
  EXPECT_EQ(PD.TotalCowDouble, 12);
  EXPECT_EQ(PD.CurrentClass, 1);
  EXPECT_EQ(PD.MinersCollection.size(), 5u);
  // Comes to 16,400: the 100 that were free, 10,000 for SoulAutoPerk and 900 for each of the 7
  // ascensions.
  EXPECT_EQ(PD.TotalSoul, 100 + 10'000 + 7 * 900);

  ASSERT_TRUE(GM.SVM->WriteNow());
  GM.SVM->GoOn();
  // An hour of play in steps of 0.1 seconds, so that the upgraded data is used before it is saved
  // again.
  for (int frame = 0; frame < 3600 * 10; ++frame) GM.Advance(0.1f);
  EXPECT_GT(PD.ACUDediradiKilled, 0);

  const auto reloaded = [&] {
    EXPECT_TRUE(GM.SVM->WriteNow() && GM.SVM->readFile(SaveManager::MainSlot));
    return ToText(PD);
  };
  const int souls = PD.TotalSoul;
  // The souls must survive this first round trip unchanged, as a repeated upgrade would grant them
  // again. The whole text is compared only between the first and second round trips.
  const QByteArray once = reloaded();
  EXPECT_EQ(PD.TotalSoul, souls);
  EXPECT_TRUE(reloaded() == once);
}

TEST_F(OldSavesTest, AChangeIsMadeUpToItsVersionAndNoFurther) {
  // The version is the last one that still gets the change; with the same fields, the next one
  // must yield the unchanged value.
  struct Case {
    int version;
    QByteArray fields;
    double (*value)(const PlayerData&);
    double changed, unchanged;
  };
// Going through LargeNumber lets fields of different number types share one signature. The lambda
// captures nothing, as it must to become a plain function pointer, so PD is its parameter and not
// the fixture's member.
#define VALUE(what) [](const PlayerData& PD) { return ToDouble(LargeNumber(PD.what)); }
  const Case cases[] = {
      {3399, R"("PerkCurrent":5e20)", VALUE(PerkCurrentBD), 5e20, 0},
      {3399, R"("ExpeShopAscensionPointLevel":2)", VALUE(ExpeditionToken), 300, 0},
      {3399, R"("SoulAutoUpgrade":1)", VALUE(TotalSoul), 10'000, 0},
      {3600, R"("AscensionTime":[{}, {"AscensionCount":1}, {"AscensionCount":1}, {"AscensionCount":2}])",
       VALUE(AscensionTime.size() * 1.0), 2, 4},
      {3949, R"("ChallengeStartingArea":64, "AreaSelected":70)", VALUE(AreaSelected), 58, 70},
      {4599, R"("AscensionCount":7)", VALUE(TotalSoul), 6300, 0},
      {5199, R"("GameMode":1, "SoulWhackAllDay":1, "FreeSoul":10000, "SpentSoul":10000)", VALUE(TotalSoul),
       10'000, 0},
      {5099, R"("AscensionCount":20, "CowFactoryUnlock":1, "TotalCowDouble":50, "CurrentCowDouble":700)",
       VALUE(CurrentCowDouble), 1 + 50 * 15, 700},
      {5209, R"("GameMode":1)", VALUE(PetsLoadout[2].Locked), 1, 0},
      {5499, R"("League1RewardClaimed":9)", VALUE(PetTokenCurrent), 1, 0},
      {6099, R"("TownRenownRank":51)", VALUE(TownRenownRank), 60, 51},
      {10139, PortalLevels({{21, 4}, {22, 2}}), VALUE(megaSeeds), 5250, 0},
      {10139, PortalLevels({{8, 9}, {45, 50}}), VALUE(megaSeeds), 2'325'000. * 1275, 0},
      {10301, R"("AscensionCount":30, "TotalCow":12, "CurrentCow":300)", VALUE(CurrentCowDouble), 300, 0},
      {10329, R"("ACUTotalBronze":10, "ACUTotalSilver":5, "ACUTotalGold":2, "ACUSplash":1)",
       VALUE(ACUTotalToken), 87, 0},
      {10329, R"("PetsCollection":[{"ID":0}, {"ID":1, "Type":1, "areaToCapture":50}])",
       VALUE(PetsCollection[1].areaToCapture), 20, 50},
      {10504, R"("SubClassLevel":[749,780,1,1,1,1])", VALUE(avaiblePoints[1]), 3, 0},
      {10529, R"("SearchID":3)", VALUE(SearchID), 0, 3},
  };
#undef VALUE
  for (const Case& each : cases) {
    SCOPED_TRACE(each.fields.constData());
    Load(each.version, each.fields);
    EXPECT_DOUBLE_EQ(each.value(PD), each.changed);
    // Read into the same PD, so an expected 0 also shows that nothing of the first load remains.
    Load(each.version + 1, each.fields);
    EXPECT_DOUBLE_EQ(each.value(PD), each.unchanged);
  }
}

TEST_F(OldSavesTest, AnEvolutionThatWasMissedIsMadeAndShown) {
  Load(5500, R"("AscensionCount":31)");
  EXPECT_EQ(PD.PotatoEvolutionDone, 1);
  // The load itself marks the evolution as done, but what the player gets to see is asked for only
  // after a frame has run.
  GM.Advance(0.02f);
  EXPECT_EQ(GM.ASM->Evolution(), "Potato");
  EXPECT_FALSE(GM.ASM->PerksRefunded());

  Load(10'519, R"("AscensionCount":25, "ASCHeadScratcher":1)");
  GM.Advance(0.02f);
  // One point is back for each of the 25 ascensions, and this time the refund is announced.
  EXPECT_EQ(PD.AscensionPoint, 25);
  EXPECT_TRUE(GM.ASM->PerksRefunded());
}

}  // namespace
