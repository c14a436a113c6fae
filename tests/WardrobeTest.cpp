/*
 * Checks which outfits and carts the wardrobe lists, which of them are owned, and what the player
 * can put on. Tests change the saved record and read the list again through Listed(), so each
 * check sees the state of that moment. One test goes through the real windows and compares the
 * result with the farmer's look in battle.
 */
#include <gmock/gmock.h>

#include "BattleMain.h"
#include "CosmeticMain.h"
#include "LateGame.h"
#include "NewGameScript.h"
#include "OpenCloseFeature.h"
#include "Playtest.h"
#include "StillMachine.h"

namespace {

using testing::ElementsAre;

class WardrobeTest : public testing::Test {
 protected:
  WardrobeTest() { BeginGame(GM, Age::New); }

  // Null means that the wardrobe doesn't list the ID at all, which is different from listing it as
  // locked.
  WardrobeEntry* Entry(int ID) {
    for (WardrobeEntry* entry : COM.Listed())
      if (entry->cosmetic.ID == ID) return entry;
    return nullptr;
  }
  // Keeps the order of the list, so the ElementsAre checks cover the sorting as well.
  std::vector<int> Owned() {
    std::vector<int> owned;
    for (const WardrobeEntry* entry : COM.Listed())
      if (!entry->Locked()) owned.push_back(entry->cosmetic.ID);
    return owned;
  }

  // Must stay above the two references, which are bound to its parts in order of declaration.
  GameManager GM{StillMachine()};
  PlayerData& PD = GM.PD;
  CosmeticMain& COM = *GM.COM;
};

TEST_F(WardrobeTest, AnAreasOutfitShowsWithTheAreaAndOpensWithItsDrops) {
  PD.BestArea = 0;
  EXPECT_EQ(COM.Listed().size(), 1);
  // A world has nine areas: area 10 is 2-1, 45 is 5-9 and 81 is 9-9.
  const struct {
    int area, look, goal;
    const char* place;
  } cases[] = {{1, 1, 100, "1-1"},      {9, 9, 500, "1-9"},      {10, 10, 2000, "2-1"},
               {45, 60, 10'000, "5-9"}, {55, 77, 75'000, "7-1"}, {81, 113, 250'000, "9-9"}};
  for (const auto& [area, look, goal, place] : cases) {
    PD.BestArea = area - 1;
    // One drop short in an area not yet reached: not listed. Once the area is reached it shows as
    // locked with one drop to go, and with the goal met it stays owned even at best area 0.
    PD.AdvCosmeticDropRequired[look] = goal - 1;
    EXPECT_EQ(Entry(look), nullptr) << place;
    PD.BestArea = area;
    ASSERT_NE(Entry(look), nullptr) << place;
    EXPECT_EQ(Entry(look)->LockText(), QString("Drop 1 Equipment\nin ") + place);
    PD.BestArea = 0;
    PD.AdvCosmeticDropRequired[look] = goal;
    EXPECT_THAT(Owned(), testing::Contains(look));
  }
}

TEST_F(WardrobeTest, GiftsAndPrizesFollowTheirFlags) {
  PD.BestArea = 12;
  PD.Challenge8PermaDone = PD.Season4Cosmetic[5] = PD.Anniversary2Cosmetic = 1;
  EXPECT_THAT(Owned(), ElementsAre(0, 110, 131, 39));
  EXPECT_TRUE(Entry(38)->Locked());
  EXPECT_EQ(Entry(130), nullptr);
}

TEST_F(WardrobeTest, AWorldsCartStaysWhenTheBestAreaFalls) {
  PD.BestArea = 45;
  PD.XmasCartCosmetic = 1;
  // The visit at area 45 has to come before the fall to 0, since the carts earned by then are what
  // must remain.
  GM.OCF->Open("Cosmetic");
  PD.BestArea = 0;
  // Switches the list to the carts, so Owned() and Entry() speak of carts from here on.
  COM.ClickCartCosmetic();
  EXPECT_THAT(Owned(), ElementsAre(0, 10, 1, 2, 3, 4, 7));
  EXPECT_EQ(Entry(11)->LockText(), "Beat 6-9-50");
}

TEST_F(WardrobeTest, AChallengesOutfitOutlivesANewGame) {
  PD.Challenge4PermaDone = 1;
  GM.NGS->Step1(NewGameScript::NewGame);
  EXPECT_THAT(Owned(), ElementsAre(0, 38));
}

TEST_F(WardrobeTest, AnotherRecordCannotEquipTheSelectionOfTheLast) {
  PD.ModCodeRuzozaCosmetic = 1;
  Entry(103)->ClickCosmetic();
  GM.ReplaceRecord({});
  // Outfit 103 was selected under the old record; equipping now must not carry it over to the new
  // one.
  COM.ClickEquipCosmetic();
  EXPECT_EQ(PD.CosmeticEquipped, 0);
}

TEST_F(WardrobeTest, ThePlayerDressesFarmerAndCartInWhatIsOwned) {
  PD.BestArea = 9;
  PD.AdvCosmeticDropRequired[1] = 100;
  Playtest play(GM);
  play.Open("BattleStatsMenu");
  play.Click("wardrobe");
  play.Wait(0.3);

  play.Click("Training");
  // Trying an outfit on is not yet wearing it.
  EXPECT_EQ(PD.CosmeticEquipped, 0);
  // Outfit 2 has no drops and is locked, so choosing it must not replace the one tried on before:
  // "equip" still gives outfit 1.
  Entry(2)->ClickCosmetic();
  play.Click("equip");
  EXPECT_EQ(GM.BAMA->Look().chest, 1);

  play.Click("Cart");
  play.Click("Plain Cart");
  EXPECT_EQ(COM.TriedCart(), 1);
  play.Click("equip");
  EXPECT_EQ(GM.BAMA->Look().cart, 1);
  EXPECT_EQ(PD.CosmeticEquipped, 1);
}

}  // namespace
