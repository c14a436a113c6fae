/*
 * Checks the pets from their catalogue to the screen that a player clicks: capture, levels, ranks,
 * promotions, slots, loadouts, expeditions and sorting. Most tests start from a new game, set
 * fields of PD directly to reach a state, call one of PetMain's parts and read the result from PD
 * again. PD is the state that capture, promotion and screen share. Bonuses and combos are derived
 * from it, so some checks need a frame or a call to Prepare first. The last tests go through
 * Playtest instead and find their targets by name or text.
 */
#include <gmock/gmock.h>

#include <QDateTime>

#include "BattleEnemies.h"
#include "BonusID.h"
#include "ExpeditionScreen.h"
#include "ExpeditionShop.h"
#include "FarmingShop.h"
#include "Logged.h"
#include "NewGame.h"
#include "NotificationManager.h"
#include "OfflineMobStats.h"
#include "PetDescriptions.h"
#include "PetExpedition.h"
#include "PetLooks.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "Playtest.h"
#include "Setting.h"
#include "SoulMain.h"
#include "Text.h"
#include "TranslationOneTime.h"
#include "WhackAPotatoShop.h"
#include "YearOne.h"

using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// NewGame supplies GM, PD and Wait. The two references below spare the tests the way through GM.
class PetsTest : public testing::Test, protected NewGame {
 protected:
  PetData& pet(int ID) { return PD.PetsCollection[ID]; }
  void Own(std::initializer_list<int> IDs) {
    // Whatever its name suggests, Locked = 1 marks a pet as owned. NGLocked is the flag for one
    // that is owned but taken away for now.
    for (const int ID : IDs) pet(ID).Locked = 1;
  }
  // Opens ground slots 1 to 3 and air slots 7 to 9, and grants one pet loadout, so that loadout 2
  // still counts as not bought. Opened() comes last, when the screen can see these values.
  void OpenEverything() {
    PD.SlotGround = PD.SlotAir = PD.AscensionCount = 3;
    PD.BestArea = 30;
    PD.SoulPetLoadout = 1;
    screen.Opened();
  }
  // The pet must be chosen first, as the click on the slot is what places it. Nothing is checked
  // here: a refused pet shows in PD afterwards.
  void Put(int ID, int slot) {
    screen.SelectPet(ID);
    screen.SelectSlot(slot);
  }
  // Turns the list of QVariant into plain numbers that the matchers can compare.
  std::vector<int> Order() const {
    std::vector<int> IDs;
    for (const QVariant& ID : screen.Sorting->Order()) IDs.push_back(ID.toInt());
    return IDs;
  }
  std::string LockInfo(int ID) { return PetDescriptions(GM).LockInfo(pet(ID)).toStdString(); }

  PetMain& pets = *GM.PETM;
  PetScreen& screen = *pets.Screen;
};

TEST_F(PetsTest, TheCatalogueHasItsPetsWhereTheyBelong) {
  int rarities[5] = {}, types[3] = {};
  QSet<QString> names;
  // PetLooks has no entry for ID 0, hence one fewer here and ID - 1 as the index below.
  ASSERT_EQ(std::ssize(PetLooks()), Pet::count - 1);
  for (const PetData& one : PD.PetsCollection) {
    ++rarities[one.Rarity];
    ++types[one.Type];
    names << pets.Name(one.ID);
    EXPECT_EQ(Pet::Owned(one), one.ID == 1);
    if (one.ID == 0) continue;
    EXPECT_EQ(PetLooks()[one.ID - 1].splendour, one.Rarity) << one.ID;
    EXPECT_FALSE(pets.Name(one.ID).contains('['));
  }
  // Entry 0 is counted too: both rows add up to 144.
  EXPECT_THAT(rarities, ElementsAre(1, 27, 40, 41, 35));
  EXPECT_THAT(types, ElementsAre(1, 72, 71));
  EXPECT_EQ(names.size(), 144);
  screen.Sorting->Reorder();
  EXPECT_EQ(Order().size(), 140u) << "one lives nowhere";
  EXPECT_THAT(pets.worldPetCaptureDictionary[20], ElementsAre(1, 2));
  EXPECT_THAT(pets.expeditionPetCaptureDictionary[16], ElementsAre(71, 72));
  EXPECT_EQ(pets.Capture->PortalPosition(143), 16);
  EXPECT_EQ(pet(143).BonusList.size(), 11u);
  EXPECT_EQ(pet(5).LevelExpRequiredBD, 35);
  // A new record already holds promotions for some pets: one for 6, two for 18 and six for 139.
  EXPECT_THAT((std::array{pet(10).promotion, pet(6).promotion, pet(18).promotion, pet(139).promotion,
                          pet(106).promotion}),
              ElementsAre(0, 1, 2, 6, 0));
  // Combo 0 is skipped, and a combo of fewer than two pets would be none.
  for (int combo = 1; combo < Pet::comboCount; ++combo)
    EXPECT_GE(PD.PetsSpecial[combo].PetID.size(), 2u) << combo;
}

TEST_F(PetsTest, ARecordKeepsWhatItHasAndGetsWhatItLacks) {
  const Logged log;
  // The record is damaged in five ways: a pet with progress, a blank pet, a list cut off after ID
  // 99, a loadout with a single entry and a combo marked active that no team supports. Prepare
  // must keep the progress, fill the gaps from the catalogue, lengthen the loadout to 13 entries,
  // clear the combo, and log nothing.
  pet(7).Level = 12;
  pet(8) = {};
  PD.PetsCollection.resize(100);
  PD.PetsLoadout[3].IDs = {7};
  PD.PetsSpecial[1].Active = 1;
  pets.Prepare();
  EXPECT_EQ(pet(7).Level, 12);
  EXPECT_EQ(pet(8).areaToCapture, 25);
  EXPECT_EQ(pet(143).CapturePity, 5e10);
  EXPECT_EQ(PD.PetsLoadout[3].IDs.size(), 13u);
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 0);
  EXPECT_EQ(log.Text(), "");

  // A dungeon that differs from the catalogue is taken from the record, so 31 joins 39 and 40
  // there, and it makes one line in the log.
  pet(31).CaptureDungeon = 5;
  pets.Prepare();
  EXPECT_EQ(log.lines.size(), 1u);
  EXPECT_THAT(pets.expeditionPetCaptureDictionary[5], ElementsAre(31, 39, 40));
}

TEST_F(PetsTest, BonusesByLevelRankAndPromotion) {
  // The rows show the rules one by one. Level 0 gives nothing whatever the rank. Rank 10
  // multiplies by 1.2. Ten promotions turn 0.005 into 0.0055, which is 1% for each. Pet 5 gives
  // its healthy potatoes from level 2 and not from level 1.
  const struct {
    int ID, bonus, level, rank, promotion;
    double share;
  } cases[] = {
      {1, BonusID::POTATO, 0, 5, 0, 0},
      {1, BonusID::POTATO, 100, 10, 0, (std::pow(1.005, 100) - 1) * 1.2},
      {1, BonusID::POTATO, 1, 0, 10, 0.0055},
      {1, BonusID::SKULL, 100, 0, 0, 0},
      {5, BonusID::HEALTHYPOTATO, 1, 0, 0, 0},
      {5, BonusID::HEALTHYPOTATO, 2, 0, 0, 0.2625},
      {106, BonusID::SUBCLASSEXP, 1000, 200, 4,
       (1 + 0.0007 * std::pow(9 + std::pow(1.075, 27.47657378), 1.02)) *
               (1 + 0.006 * std::pow(1.075, 10.59025674)) -
           1},
  };
  // The row is taken by reference because the message subtracts the array's address to get the
  // row's index.
  for (const auto& row : cases) {
    PetData& one = pet(row.ID);
    one.Level = row.level;
    one.Rank = row.rank;
    one.promotion = row.promotion;
    // Must follow the new promotion, from which it derives the boni. The pet is then worn in slot
    // 1, as GetPetBonus is asked about the team.
    PetPromotion::AddPrestigeBoni(one);
    PD.EquipedPetID[1] = row.ID;
    EXPECT_NEAR(ToDouble(pets.GetPetBonus(row.bonus)), row.share, 1e-7) << &row - cases;
  }
}

TEST_F(PetsTest, ExperienceCurves) {
  EXPECT_NEAR(ToDouble(pets.ExpRequired(pet(1), 1)), 40.08, 1e-9);
  // The quotient of two neighbouring levels cancels the base price and leaves the growth of one
  // step. The linear part shows as 10,002 / 10,001, and for ranks as 321 / 320, which is rank +
  // 20.
  EXPECT_NEAR(ToDouble(pets.ExpRequired(pet(1), 10'001) / pets.ExpRequired(pet(1), 10'000)),
              1.002 * 1.008 * 10'002 / 10'001, 1e-9);
  EXPECT_NEAR(ToDouble(PetMain::ExpRequiredRank(301) / PetMain::ExpRequiredRank(300)),
              1.005 * 1.02 * 321 / 320, 1e-9);
  PD.WAPPetLevelExpScaling = 1;
  EXPECT_EQ(pets.ExpRequired(pet(3), 0), 20);
  EXPECT_EQ(pets.ExpRequired(pet(6), 0), 30);
}

TEST_F(PetsTest, EquippedPetsGrowWithTimeAndMakeTheFarmerRicher) {
  OpenEverything();
  Own({2, 4});
  Put(1, 1);
  Put(2, 7);
  pet(2).InExpedition = 1;
  Wait(0.2);
  // Taken after a frame with the team already in place, so the quotient below holds nothing but
  // the growth through levels.
  const LargeNumber before = PD.DediradiBonusesBD;
  PD.PetLevelExpBonusesBD = 1;
  pets.GainExp(70, 0);
  Wait(0.2);
  // Pet 4 is owned but not worn and stays at level 0. The total of 3 is that of pets 1 and 2.
  EXPECT_THAT((std::array{pet(1).Level, pet(2).Level, pet(4).Level}), ElementsAre(2, 1, 0));
  EXPECT_EQ(PD.HighestTotalPetLevel, 3);
  EXPECT_NEAR(ToDouble(PD.DediradiBonusesBD / before), 1.005 * 1.005, 1e-9);
}

TEST_F(PetsTest, KillsCatchTheAreasPetsAtTheLatestAtTheGuarantee) {
  // Area 20 is the home of pets 1 and 2, as the catalogue test shows.
  PD.AreaSelected = PD.AreaPreSelected = PD.CurrentArea = 20;
  GM.OMS->PerkModifier();
  // Odds of one in 1e30 rule out luck, so what is caught below comes from the guarantee.
  pet(1).CaptureChance = pet(2).CaptureChance = 1e30;
  PD.PetCaptureChanceBonuses = 0.5;
  pets.Capture->TryToCapture(249'999);
  EXPECT_FALSE(Pet::Owned(pet(2)));
  // The 250,000th kill is a real one, which also tests the way from a dying enemy to the capture.
  GM.ENM->TakeDamage(GM.ENM->Create(1, false), 1e300);
  EXPECT_EQ(pets.Capture->Captured(), 2);
  EXPECT_EQ(PD.SlotAir, 1);
  EXPECT_EQ(PD.ACUPetCaptured, 2);

  // Now each kill is a catch, and twelve of them must stop at the highest promotion, 10.
  pet(1).CaptureChance = pet(2).CaptureChance = 1;
  for (int kill = 0; kill < 12; ++kill) pets.Capture->TryToCapture(1);
  EXPECT_THAT((std::array{pet(1).promotion, pet(2).promotion}), ElementsAre(10, 10));
  pets.Capture->PetCaptured(4);
  EXPECT_EQ(PD.SlotAir, 1) << "only the first that flies brings a slot";

  // Even two billion kills don't bring a pet whose condition is something else.
  PD.PetToCapture = {56};
  pets.Capture->TryToCapture(2'000'000'000);
  EXPECT_FALSE(Pet::Owned(pet(56))) << "achievements give it";
}

TEST_F(PetsTest, ThePortalsPetsComeSoonerOnHigherFloors) {
  PD.portalActive = true;
  // The odds are the reciprocal of the factor: on floor 150 a pet needs 1 / 1.5 of the usual
  // kills.
  for (const auto& [floor, factor] : {std::pair(100, 1.0), {150, 1.5}, {900, 2.5}})
    EXPECT_DOUBLE_EQ(pets.Capture->OddsFactor(pet(108), floor), 1 / factor);
  PD.maxFloor = 900;
  // The same factor lowers the price: 3e8 / 2.5 = 1.2e8 with a best floor of 900. Outside the
  // portal the full price holds.
  EXPECT_DOUBLE_EQ(pets.Promotion.PromotionPrice(pet(108)), 1.2e8);
  PD.portalActive = false;
  EXPECT_EQ(pets.Promotion.PromotionPrice(pet(108)), 3e8);
}

TEST_F(PetsTest, ATranscendenceTakesPetsAwayUntilTheyAreFoundAgain) {
  OpenEverything();
  Own({3, 10, 56, 72, 82, 108});
  Put(1, 1);
  Put(3, 2);
  // Ascend clears the level, and Transcend the rank as well.
  pet(1).Rank = pet(1).Level = 4;
  pets.Ascend();
  EXPECT_EQ(pet(1).Level, 0);
  pets.Transcend();
  // Pets whose areas lie within the new best area return without a hunt, here 3 and 82. The others
  // must meet their conditions again.
  PD.AscensionBestArea = 21;
  pets.UnlockPetsOfReachedAreas();
  EXPECT_EQ(pet(1).Rank, 0);
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 0);
  EXPECT_TRUE(Pet::Available(pet(3)) && Pet::Available(pet(82)));

  const struct {
    int ID;
    // A reference into PD, so writing row.progress below changes the game itself.
    int32_t& progress;
    int needed;
    const char* told;
  } cases[] = {{10, PD.CurrentStage, 50, "3-9-50"},
               {56, PD.CurrentStage, 100, "6-9-100"},
               {108, PD.currentFloor, 101, "Floor 101"}};
  for (const auto& row : cases) {
    EXPECT_THAT(LockInfo(row.ID), HasSubstr(row.told));
    PD.PetToCapture = {row.ID};
    PD.CurrentArea = pet(row.ID).areaToCapture;
    // One short of the goal must leave the pet locked, and the goal itself must open it.
    for (const int progress : {row.needed - 1, row.needed}) {
      row.progress = progress;
      pets.Capture->TryToCapture(1);
      EXPECT_EQ(Pet::Available(pet(row.ID)), progress == row.needed) << row.ID;
    }
  }

  EXPECT_THAT(LockInfo(72), HasSubstr("Room 8"));
  PD.ExpeditionsCollection.resize(31);
  // Both thresholds are set to 99 and a single try is made, so that pet 72 comes back through room
  // 8 and not through luck.
  PD.ExpeditionTeam = {{.WhichExpedition = 16, .CaptureRandom = {99, 99}}};
  for (const int room : {7, 8}) {
    PD.ExpeditionsCollection[16].Room = room;
    pets.Capture->TryToCaptureDungeon(0, {71, 72}, 1);
    EXPECT_EQ(Pet::Available(pet(72)), room == 8);
  }
}

TEST_F(PetsTest, ExpeditionsCatchByTheirThresholdsAndRankTheirTeam) {
  // The zeros in the team are empty places. CaptureRandom holds a threshold for each of the two
  // pets: 3 tries stay below 3.5 and 4 pass it.
  PD.ExpeditionTeam = {
      {.ExpeditionTeamID = {1, 0, 5, 0, 0}, .WhichExpedition = 1, .CaptureRandom = {3.5, 1e9}}};
  pets.Capture->TryToCaptureDungeon(0, {31, 32}, 3);
  EXPECT_EQ(pets.Capture->Captured(), 0);
  pets.Capture->TryToCaptureDungeon(0, {31, 32}, 4);
  EXPECT_EQ(pets.Capture->Captured(), 31);
  // With these the calls add up to 3 + 4 + 993 = 1,000 tries, and 32 comes although its threshold
  // is 1e9. Pet 31, already owned, is promoted instead. Its notice is still open, so 32 is told
  // after that one closes.
  pets.Capture->TryToCaptureDungeon(0, {31, 32}, 993);
  pets.Capture->CloseCaptureNotif();
  EXPECT_EQ(pets.Capture->Captured(), 32) << "each is told";
  EXPECT_EQ(pet(31).promotion, 1);

  pets.GainRankExp(42, 0);
  EXPECT_EQ(PD.HighestTotalPetRank, 4);
  EXPECT_DOUBLE_EQ(Pet::GetExpeditionDamageDoubleRestart(PD, 0), (10 + 6) * 5 * 1.1);
  pets.Transcend();
  EXPECT_EQ(pets.Capture->Captured(), 0) << "told of a pet that is gone";
}

TEST_F(PetsTest, WhatATeamIsWorthOnAnExpedition) {
  // From the third row on, 2 and then 4, which fly, take the places of 9 and 7, and each adds 0.25
  // to the synergy.
  const std::pair<std::vector<int32_t>, float> synergies[] = {{{0, 0, 0, 0, 0}, 0},
                                                              {{1, 2, 0, 0, 0}, 0.75},
                                                              {{1, 3, 5, 7, 9}, 1.25},
                                                              {{1, 3, 5, 7, 2}, 1.5},
                                                              {{1, 3, 5, 4, 2}, 1.75}};
  for (const auto& [team, synergy] : synergies) EXPECT_EQ(Pet::GetSynergyBonus(PD, team), synergy);
  PD.PetsExpeditionLoadout[1].IDs = {7, 8, 10, 0, 0};
  pet(10).NGLocked = true;
  PD.PetDamageBonusesBD = 2;
  EXPECT_NEAR(ToDouble(Pet::GetLoadoutExpeditionDamage(PD, 1)), 80 * 0.75 * 1.1 * 1.05 * 2, 1e-9);
  // Pet 10 stands in four places, and the notice counts the places and not the different pets.
  PD.PetsExpeditionLoadout[1].IDs = {7, 10, 10, 10, 10};
  EXPECT_TRUE(PetDescriptions(GM).GetExpeditionLoadoutBonus(1)[0].name.contains("4 Pets are Locked!"));
}

TEST(PetEvent, BringsItsPetsOneAtATimeWhileItLasts) {
  // One second before the event starts. The lambda below reads this variable by reference, so
  // adding to now moves the game's clock. That is why the test builds its own GameManager.
  double now = double(YearOne().secsTo(QDateTime::fromString(Setting("event.start"), Qt::ISODate))) - 1;
  Machine machine = StillMachine();
  machine.UtcNow = [&] { return now; };
  GameManager GM{machine};
  GM.NGS->Step1();
  GM.PD.BestArea = 20;
  PetMain& pets = *GM.PETM;
  PetData& first = GM.PD.PetsCollection[105];
  first.CaptureChance = 1e30;
  // Enough tries for the guarantee, yet before the start they catch nothing and the pet isn't even
  // listed.
  pets.Capture->TryToCaptureSpecialPet(4'000'000);
  EXPECT_EQ(pets.Capture->Captured(), 0);
  EXPECT_FALSE(pets.Screen->Sorting->Order().contains(105));

  now += 1;
  Playtest play(GM);
  play.Open("Pet");
  EXPECT_TRUE(play.Shows("pet105") && play.Shows("Anniversary Event"));
  // The same number of tries brings 105 first and then 82. The notice is closed in between so that
  // the next one can be seen.
  for (const int ID : {105, 82}) {
    pets.Capture->TryToCaptureSpecialPet(4'000'000);
    EXPECT_EQ(pets.Capture->Captured(), ID);
    pets.Capture->CloseCaptureNotif();
  }
  EXPECT_EQ(first.promotion, 0) << "the guarantee holds once";
  // More than three years later the event is over, but pets that are owned stay in the list.
  now += 1e8;
  pets.Screen->Sorting->SetSecondSort(1);
  EXPECT_TRUE(pets.Screen->Sorting->Order().contains(105) && pets.Screen->Sorting->Order().contains(82));
}

TEST_F(PetsTest, PurchasesTestTheirPriceAndTheMaximum) {
  PD.PetTokenCurrent = 3;
  EXPECT_FALSE(pets.Promotion.BuyWithToken(3)) << "its hunt hasn't begun";
  // Both hunts have now begun, so 82 is refused for what it is and not for want of a hunt.
  pet(3).CaptureCurrent = pet(82).CaptureCurrent = 1;
  EXPECT_FALSE(pets.Promotion.BuyWithToken(82));
  EXPECT_TRUE(pets.Promotion.BuyWithToken(3));
  // The token buys the pet itself, not a promotion on top.
  EXPECT_EQ(pet(3).promotion, 0);

  Own({31});
  PD.PetCaptureChanceBonuses = 0.333;
  // The price is 34: 33.9 isn't enough, and 35 leaves exactly 1. No fraction is charged.
  PD.SpaceCandy = 33.9;
  EXPECT_FALSE(pets.Promotion.BuyPromotion(31));
  PD.SpaceCandy = 35;
  EXPECT_TRUE(pets.Promotion.BuyPromotion(31));
  EXPECT_EQ(PD.SpaceCandy, 1);
  EXPECT_DOUBLE_EQ(pet(31).BonusList.back().Power, 0.0505);

  // Plenty of skins, so a refusal below can't be for lack of money.
  PD.PotatoSkin = 1e8;
  // 10 is the maximum and 11 lies beyond it, as a damaged record might have it. Neither may cost
  // anything, and the check at the end brings 11 back to 10.
  for (const int promotion : {10, 11}) {
    pet(3).promotion = promotion;
    EXPECT_FALSE(pets.Promotion.BuyPromotion(3) || pets.Promotion.BuyWithToken(3));
  }
  EXPECT_EQ(PD.PetTokenCurrent, 2);
  pets.Promotion.CheckAndAddFreePromotionLevel();
  EXPECT_EQ(pet(3).promotion, 10);
}

TEST_F(PetsTest, SlotsTakeTheirKindOnceAndCombosFollowThem) {
  OpenEverything();
  Own({2, 3});
  // In turn: 1 walks and can't take an air slot, 2 flies and can't take a ground slot, slot 4
  // isn't open, 5 isn't owned, 1 goes into slot 2, 1 is already worn and stays there, and 3 goes
  // into slot 3.
  for (const auto& [ID, slot] : {std::pair(1, 7), {2, 1}, {1, 4}, {5, 1}, {1, 2}, {1, 1}, {3, 3}})
    Put(ID, slot);
  EXPECT_THAT(PD.EquipedPetID, ElementsAre(0, 0, 1, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0));
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 1);
  EXPECT_FALSE(GM.NTM->Toast().isEmpty());

  screen.SelectSlot(3);
  screen.UnequipSlotSelectedPet();
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 0);
  // Pets 1 and 3 form the combo in other slots too, but finding it a second time doesn't count
  // again.
  Put(3, 1);
  EXPECT_EQ(PD.ACUPetComboFound, 1);
}

TEST_F(PetsTest, ALoadoutChangesWhenSavedAndTheTeamWhenItIsEquipped) {
  OpenEverything();
  Own({2, 3, 4});
  screen.SelectLoadout(2);
  EXPECT_EQ(screen.Loadout(), 0) << "not bought";
  screen.SelectLoadout(1);
  Put(1, 1);
  Put(3, 2);
  Put(2, 7);
  screen.SaveLoadout();
  // Saving changes the loadout and records the combo as found. The team, and with it the active
  // combo, stays as it was.
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 0);
  EXPECT_EQ(PD.PetsSpecial[1].Found, 1);
  // A change that isn't saved, which makes EquipLoadout ask before it acts.
  Put(4, 8);
  pet(2).NGLocked = true;
  screen.EquipLoadout();
  EXPECT_THAT(PD.EquipedPetID, Each(0)) << "he is asked first";
  // No equips the loadout as saved: without pet 4, which was never saved, and without pet 2, which
  // is locked for now.
  screen.AnswerSaveQuestion(false);
  EXPECT_THAT(PD.EquipedPetID, ElementsAre(0, 1, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0));
  EXPECT_EQ(Pet::CountActive(PD, Pet::Combo::MorePotatoes), 1);
  EXPECT_EQ(PD.FirstTimePetArrow, 1);
  // The first round saves pet 4 and wears it, then empties the stored loadout. In the second round
  // the answer is no, so the stored loadout counts. It is empty, and the team with pet 4 stays on.
  for (const bool save : {true, false}) {
    screen.SelectLoadout(1);
    Put(4, 8);
    screen.EquipLoadout();
    screen.AnswerSaveQuestion(save);
    EXPECT_EQ(PD.EquipedPetID[8], 4) << "he wears what is saved, and never an empty loadout";
    std::ranges::fill(PD.PetsLoadout[1].IDs, 0);
  }

  screen.ClickSwitchDungeon();
  Put(1, 1);
  EXPECT_EQ(screen.Described(), 0) << "no loadout is chosen";
  screen.SelectLoadout(1);
  // Expedition places count from 0 and those of the farm from 1.
  Put(1, 0);
  Put(4, 4);
  screen.SelectSlot(0);
  screen.UnequipSlotSelectedPet();
  screen.SaveLoadout();
  EXPECT_THAT(PD.PetsExpeditionLoadout[1].IDs, ElementsAre(0, 0, 0, 0, 4));
  EXPECT_FALSE(GM.NTM->Notice().contains("keeps its Pets"));
  // From here a team is out with this loadout, and saving an emptier or changed one must tell the
  // player what that means.
  ASSERT_TRUE(GM.EXPM->SendTeam(1, 1, 1));
  screen.SaveLoadout();
  GM.Advance(3);  // two lines stay longer than one
  EXPECT_TRUE(GM.NTM->Notice().contains("keeps its Pets")) << "a team that is out sets out with them again";
}

TEST_F(PetsTest, ALockedLoadoutNamesItsShopsUntilTheyHaveSoldAll) {
  OpenEverything();
  screen.SelectLoadout(2);
  EXPECT_THAT(screen.Notes().toStdString(),
              HasSubstr("a Pet Loadout in the Expedition, Soul, Whack or Farm"));
  screen.ClickSwitchDungeon();
  screen.SelectLoadout(2);
  EXPECT_THAT(screen.Notes().toStdString(), HasSubstr("an Expedition Loadout in the Expedition, Soul"));

  // The type of the list is spelled out because the four shops are of different classes. Raising
  // the tiles to their maximum opens all the loadouts, of which the four shops each may sell some.
  for (const Shop* shop : std::initializer_list<Shop*>{GM.SOM, GM.EXPS, GM.WAPS, GM.FAMS})
    for (ShopTile* tile : shop->Tiles)
      while (tile->Title().endsWith("Loadout") && !tile->Maxed()) tile->Raise();
  // The extra 1 is the entry that stands for no loadout. The screen still shows expeditions, with
  // 16, and the farm's pets have 12.
  EXPECT_EQ(screen.Loadouts().size(), 1 + 16);
  EXPECT_FALSE(screen.Loadouts().last().contains("Locked") || GM.EXPM->Screen->LoadoutForSale());
  screen.ClickSwitchRuzoza();
  EXPECT_EQ(screen.Loadouts().size(), 1 + 12);
  EXPECT_FALSE(screen.Loadouts().last().contains("Locked"));
}

TEST_F(PetsTest, TheCollectionIsSortedAndFiltered) {
  OpenEverything();
  const std::vector<int> all = Order();
  ASSERT_EQ(all.size(), 140u);
  EXPECT_THAT(std::span(all).first(6), ElementsAre(1, 2, 3, 4, 7, 5));
  EXPECT_THAT(std::span(all).subspan(86, 4), ElementsAre(37, 38, 71, 72));

  Own({7, 20, 24, 82});
  // Owned but taken away, so 24 must be missing from the list of four below.
  pet(24).NGLocked = true;
  pet(20).Level = 3;
  screen.Sorting->SetSecondSort(3);
  screen.Sorting->SortBy(1);
  EXPECT_THAT(Order(), ElementsAre(20, 82, 1, 7));
  screen.ClickSwitchDungeon();
  pet(1).Rank = 100;
  screen.Sorting->SetSecondSort(7);
  const std::vector<int> strongest = Order();
  EXPECT_THAT(std::span(strongest).first(4), ElementsAre(1, 82, 20, 7)) << "by the damage that they show";
  // Of the four, this filter leaves pet 7 alone.
  screen.Sorting->SortBy(13);
  EXPECT_THAT(Order(), ElementsAre(7));
  EXPECT_EQ(PD.dropdownPositions.AreaSearch, 0);
}

TEST_F(PetsTest, APlayerNamesALoadoutAndSortsTheCollection) {
  OpenEverything();
  Playtest play(GM);
  play.Open("Pet");
  for (const char* place : {"loadouts", "Loadout 1", "loadoutName"}) play.Click(place);
  // The name looks like markup but must be stored and shown as it was typed. The line break ends
  // the input.
  play.Type("<b>\n");
  EXPECT_TRUE(PD.PetsLoadout[1].Name.contains("<b>") && play.Shows("<b>"));
  play.Click("save");
  play.Wait(0.5);
  EXPECT_TRUE(play.Shows("New setup saved on " + Literal("<b>")));
  for (const char* place : {"sort", "Name"}) play.Click(place);
  EXPECT_TRUE(play.Shows("pet67")) << "Allsort comes first";
  for (const char* place : {"loadouts", "<b>", "loadoutName"}) play.Click(place);
  // No line break this time: closing the windows must keep what has been typed so far.
  play.Type("half a na");
  GM.OCF->CloseAll();
  EXPECT_EQ(PD.PetsLoadout[1].Name, "half a na");
  screen.SelectLoadout(1);
  screen.ChangeLoadoutName("  ");
  EXPECT_EQ(PD.PetsLoadout[1].Name, "") << "blanks are no name";

  GM.TOT->Choose(2);
  EXPECT_TRUE(GM.PETM->Screen->Loadouts()[2].startsWith("Préréglage 2"));
  GM.PETM->Screen->Sorting->SetSecondSort(1);
  // By plain character codes É follows Z and the pet would be last. The order must be that of the
  // language.
  EXPECT_NE(GM.PETM->Screen->Sorting->Order().last(), 93) << "Éventail Safran comes after Z";
}

TEST_F(PetsTest, APlayerTakesAPetAlongAndPromotesIt) {
  PD.BestArea = 20;
  PD.PotatoSkin = 1e5;
  Playtest play(GM);
  play.Open("Pet");
  play.DoubleClick("pet1");
  for (const char* place : {"slot1", "pet1", "promote", "yes"}) play.Click(place);
  EXPECT_EQ(PD.EquipedPetID[1], 1);
  EXPECT_EQ(PD.FirstTimePetArrow, 1);
  EXPECT_TRUE(play.Shows("Promotion 1/10"));

  // Opens the question whether to unlock pet 2 with a token, and then lets the pet be captured
  // while the question is still open.
  PD.PetTokenCurrent = 1;
  PD.PetsCollection[2].CaptureCurrent = 1;
  for (const char* place : {"pet2", "token"}) play.Click(place);
  ASSERT_TRUE(play.Shows("yes"));
  for (const int pet : {2, 4}) pets.Capture->PetCaptured(pet);
  play.Wait(0.1);
  EXPECT_FALSE(play.Shows("yes")) << "there is nothing left to unlock";
  EXPECT_TRUE(play.Shows("slot7"));
  EXPECT_FALSE(play.Shows("captureNotice")) << "it lies over no window";
  play.Open("");
  // Two notices are waiting. A double click may close the first but must not take the second along
  // unread.
  play.DoubleClick("captureNotice");
  EXPECT_EQ(pets.Capture->Captured(), 4) << "each is read";
  play.Click("captureNotice");
  EXPECT_FALSE(play.Shows("captureNotice"));
}

}  // namespace
