/*
 * Follows a player between his main farm and the league's: reaching milestones, claiming them at
 * home, switching, and bringing over a part of the league farm when the season is over. The
 * fixture leaves a main save behind and starts in the league, with GameMode 1; Switch goes to the
 * other farm, where GameMode is 0. The tests move now around the season's limits and spoil saves
 * or the server to see that no farm is lost and nothing is paid twice. The last two tests shuffle
 * the league's pets.
 */
#include <gmock/gmock.h>

#include <QClipboard>
#include <QFile>
#include <QGuiApplication>
#include <set>

#include "NewGame.h"
#include "OnlineGame.h"
#include "OpeningMain.h"
#include "PetMain.h"
#include "PetScreen.h"
#include "Playtest.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "SaveText.h"
#include "SeasonMain.h"
#include "Setting.h"
#include "StartingScreen.h"
#include "Text.h"
#include "server/Accounts.h"

namespace {

// Both farms are saved, and the league's is being played.
struct LeagueTest : testing::Test, OnlineGame {
  LeagueTest() : OnlineGame(Age::Late) {
    now = season.start + 86'400;
    PD.TimePlayed = 90'000;
    // The main farm has to be on disk before the new game takes its place in PD. The two play
    // times tell the farms apart later.
    GM.SVM->WriteNow();
    GM.OPM->StartNewGame(NewGameScript::NewGamePlus);
    Wait();
    PD.TimePlayed = 5000;
  }

  void Switch() {
    // Fulfils the wait between two switches, without which the click does nothing.
    league.NextSwitch = 60;
    league.ClickSwitchSaveFile();
    Wait(9);
    // The farm that was loaded first shows what it earned meanwhile, and this closes that screen.
    GM.OPM->OfflineResultContinueButton();
  }
  void Reach(int ascensions, double level) {
    PD.AscensionCount = ascensions;
    PD.ReincarnationLevel = level;
    // Brings League1CanClaimReward up to date; setting the record alone doesn't.
    league.CurrentRewardMilestone();
  }

  const Period season = PeriodSetting("league");
  SeasonMain& league = *GM.SEMA;
};

TEST_F(LeagueTest, MilestonesOnlyRise) {
  // The cases build on each other in one record. One ascension gives 13 and so outranks any level
  // without one, which ends at 12. Falling back to level 100 keeps the 34 already reached.
  for (const auto& [ascensions, level, reached] : std::initializer_list<std::array<int, 3>>{
           {0, 99, 0}, {0, 100, 1}, {0, 9999, 12}, {1, 0, 13}, {3, 2999, 34}, {0, 100, 34}, {7, 0, 43}}) {
    Reach(ascensions, level);
    EXPECT_EQ(PD.League1CanClaimReward, reached) << ascensions << ' ' << level;
  }
}

TEST_F(LeagueTest, APlayerGoesHomeAndClaims) {
  // Five ascensions already reach the last milestone, 43.
  Reach(5, 0);
  league.clickClaimLeagueReward();
  EXPECT_EQ(PD.League1RewardClaimed, 0) << "not in the league";
  Playtest play(GM);
  play.Open("League");
  EXPECT_TRUE(play.Shows("a tenth of your Souls")) << "the others are lost unless he spends them in time";
  play.Click("Switch In");
  EXPECT_FALSE(league.switching);

  league.NextSwitch = 60;
  play.Wait(0.1);
  play.Click("Go to main farm");
  EXPECT_TRUE(play.Shows("Saving this farm"));
  play.Wait(4);
  ASSERT_EQ(PD.GameMode, 0) << "an upload shortens the wait";
  EXPECT_FALSE(server.Requests(MessageType::SAVE_SLOT2).empty());
  GM.OPM->OfflineResultContinueButton();

  const int souls = PD.FreeSoul, tokens = PD.PetTokenCurrent;
  // Takes the pet away, so that only the claim can make it owned again.
  PD.PetsCollection[Pet::league].Locked = 0;
  play.Open("League");
  play.Click("Claim");
  EXPECT_TRUE(play.Shows("+38,000"));
  // A second claim on top of the click must add nothing to the sums below.
  league.clickClaimLeagueReward();
  EXPECT_EQ(PD.FreeSoul - souls, 38'000);
  EXPECT_EQ(PD.PetTokenCurrent - tokens, 2);
  EXPECT_TRUE(PD.League1CartCosmetic && PD.League1RuzozaCosmetic &&
              Pet::Owned(PD.PetsCollection[Pet::league]));

  Switch();
  EXPECT_EQ(PD.GameMode, 1);
  EXPECT_EQ(league.Claimed(), 43);

  GM.OPM->StartNewGame(NewGameScript::NewGame);
  EXPECT_EQ(PD.PetTokenCurrent, 2) << "like all his prizes";
}

TEST_F(LeagueTest, ALaterClaimBringsWhatIsMissing) {
  Reach(0, 2000);
  Switch();
  // The first ten milestones count as paid, so only the souls of the later ones may come.
  PD.League1RewardClaimed = 10;
  PD.PetsCollection[Pet::league].Locked = 0;
  const int souls = PD.FreeSoul, tokens = PD.PetTokenCurrent;
  league.clickClaimLeagueReward();
  EXPECT_EQ(PD.FreeSoul - souls, 1000);
  EXPECT_EQ(PD.PetTokenCurrent, tokens);
  EXPECT_TRUE(Pet::Owned(PD.PetsCollection[Pet::league]));
  EXPECT_EQ(PD.League1RuzozaCosmetic, 0);
}

TEST_F(LeagueTest, AfterItsEndItCanBeLeftAndEmptiedOnce) {
  PD.FreeSoul = 12'345;
  PD.CouponSoul = 1000;
  PD.SoulPotionSubClassSeed = PD.SoulPotionDungeonDmgReward = 3;
  Wait(60);
  EXPECT_FALSE(league.ending) << "it was closed when the game began";
  now = season.end;
  // The last second still belongs to the season.
  EXPECT_TRUE(league.isLeagueActive());
  now += 1;
  Wait(125);
  EXPECT_TRUE(league.ending);
  Switch();
  // The first switch leads home. The second must do nothing, as a league that has ended can be
  // left but not entered.
  Switch();
  ASSERT_EQ(PD.GameMode, 0);

  const PlayerData before = PD;
  now = season.end - 5;
  league.transfertLeagueSaveOnMain();
  EXPECT_EQ(PD.FreeSoul, before.FreeSoul) << "not while it runs";
  now = season.end + 500;
  league.transfertLeagueSaveOnMain();
  league.transfertLeagueSaveOnMain();
  Wait();
  // A tenth of each kind of soul, rounded down: 1234 of 12'345 and 100 of 1000. The potions come
  // over in full. Both sums would be doubled if the second call paid as well.
  EXPECT_EQ(PD.FreeSoul - before.FreeSoul, 1234 + 100);
  EXPECT_EQ(PD.SoulPotionSubClassSeed - before.SoulPotionSubClassSeed, 3);
  EXPECT_EQ(PD.SoulPotionDungeonDmgReward - before.SoulPotionDungeonDmgReward, 3);
}

// It pays once and for good.
TEST_F(LeagueTest, TheTransferWaitsForWhatAnotherDeviceHasEarned) {
  PD.FreeSoul = 100;
  Switch();
  // The server gets a copy of the league farm with 50'000 souls, while the one on this device has
  // 100.
  PlayerData richer = GM.SVM->Read(SaveManager::LeagueSlot).record.value();
  richer.FreeSoul = 50'000;
  Chapters::Begin(richer);
  server.Kept<Accounts>().Of("g-1001").saveSlot2 = Pack(ToText(richer));
  const int before = PD.FreeSoul;
  now = season.end + 500;
  server.silent = true;
  league.transfertLeagueSaveOnMain();
  Wait(3);
  // Paying now would go by the poorer copy, and as the transfer happens only once, the rest would
  // be lost.
  EXPECT_EQ(PD.FreeSoul, before);
  server.silent = false;
  Wait(30);
  league.transfertLeagueSaveOnMain();
  Wait();
  // A tenth of the server's 50'000 souls.
  EXPECT_GE(PD.FreeSoul - before, 5000);
}

TEST_F(LeagueTest, AFailedSwitchKeepsTheFarm) {
  QFile main(saves.filePath("grlw-save.txt"));
  ASSERT_TRUE(main.exists() && main.open(QIODevice::WriteOnly));
  // The main save exists but can't be read, so the switch has to fail after it has begun and lead
  // back to the league farm.
  main.write("rubbish");
  main.close();
  Switch();
  EXPECT_EQ(PD.GameMode, 1);
  EXPECT_GE(PD.TimePlayed, 5000);
  EXPECT_TRUE(GM.InPlay() && !league.switching);
  EXPECT_FALSE(league.SwitchOffered()) << "what couldn't be read isn't offered again";

  now = season.end + 1;
  Wait(125);
  Playtest play(GM);
  play.Wait(0.1);
  EXPECT_TRUE(play.Shows("You have no main farm yet"));
  play.Click("OK");
  Wait(125);
  EXPECT_FALSE(league.ending) << "once is enough";
}

TEST_F(LeagueTest, AnUnreadableLeagueFarmSaysSo) {
  Switch();
  now = season.end + 1;
  EXPECT_TRUE(league.CanTransfer());
  QFile file(saves.filePath("grlw-save-ng-plus.txt"));
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  // Opening the file for writing has already emptied it.
  file.close();
  // Without this the server's copy could stand in for the broken file.
  GM.STS->League->online.reset();
  league.transfertLeagueSaveOnMain();
  Wait();
  EXPECT_EQ(GM.SVM->GameSavedText(), Text("SaveManager.SaveUnreadable"));
  EXPECT_FALSE(league.CanTransfer());
}

TEST_F(LeagueTest, ASwitchTakesThePlayerAndLeavesTheFarm) {
  PD.Language = 1;
  PD.SoundMuted = 1;
  // Prepares an export of the league farm. After the switch the same buttons must give the main
  // farm, not these old parts.
  ASSERT_TRUE(GM.SVM->SplitSave(2));
  PD.CurrentAscensionTimer = 100;
  PD.PetsLoadout[1].Locked = 1;
  GM.PETM->Screen->SelectLoadout(1);
  GM.PETM->Screen->Team()[0] = 7;
  // Closing the screen with a changed team raises the question whether to save it, and the switch
  // waits for the answer.
  GM.PETM->Screen->Closed();
  league.NextSwitch = 60;
  // The only click of this test: the switch stays pending through both hindrances and goes on by
  // itself when they are gone.
  league.ClickSwitchSaveFile();
  Wait(9);
  EXPECT_EQ(PD.GameMode, 1) << "his loadout isn't saved yet";
  GM.PETM->Screen->AnswerSaveQuestion(true);
  {
    // Saving is held up until the end of this block.
    const SavePause reset = GM.SVM->PauseSaving();
    Wait(9);
    EXPECT_EQ(PD.GameMode, 1) << "what isn't saved isn't left";
  }
  // Leaves a fight under way, whose skulls must be credited before the farm is written.
  PD.GameOver = 0;
  PD.CurrentStage = 40;
  const LargeNumber skulls = PD.PerkCurrentBD;
  Wait(9);
  ASSERT_EQ(PD.GameMode, 0);
  const PlayerData left = GM.SVM->Read(SaveManager::LeagueSlot).record.value();
  EXPECT_EQ(left.PetsLoadout[1].IDs[0], 7);
  EXPECT_GT(left.PerkCurrentBD, skulls) << "the skulls of the fight that he left";

  EXPECT_TRUE(PD.Language == 1 && PD.SoundMuted);
  QString exported;
  for (int part = 1; part <= 2; ++part) {
    GM.SVM->CopySaveToClipboardSplit(part);
    exported += QGuiApplication::clipboard()->text();
  }
  // The parts are pieces of one Base64 text and can be decoded only when joined in order.
  EXPECT_EQ(FromText(QByteArray::fromBase64(exported.toLatin1())).value().GameMode, 0);
}

// Splits a pet's bonuses by whether they have a Gain. The shuffle deals out those that have one
// and leaves the others alone.
std::vector<int> Bonuses(const PetData& pet, bool growing) {
  std::vector<int> IDs;
  for (const PetDataBonus& bonus : pet.BonusList)
    if ((bonus.Gain != 0) == growing) IDs.push_back(bonus.ID);
  return IDs;
}

TEST(PetShuffle, KeepsItsRulesWhateverTheDice) {
  NewGame game;
  PlayerData& PD = game.PD;
  PetMain& pets = *game.GM.PETM;
  const std::vector<PetData> usual = PD.PetsCollection;
  const auto usualAreas = pets.worldPetCaptureDictionary;
  PD.GameMode = 1;
  for (int seed = 1; seed <= 50; ++seed) {
    SCOPED_TRACE(seed);
    // Each round starts from the usual pets, not from the last shuffle, so a failing seed can be
    // repeated alone.
    PD.PetsCollection = usual;
    game.GM.Dice.Seed(seed);
    game.GM.SEMA->PetShuffleAllInOne();
    pets.Prepare();

    PD.AreaSelected = 11;
    game.GM.OMS->PerkModifier();
    ASSERT_EQ(PD.PetToCapture, pets.worldPetCaptureDictionary[20]) << "a world earlier";
    for (const auto& [area, living] : pets.worldPetCaptureDictionary) ASSERT_FALSE(living.empty());
    for (const auto& [expedition, living] : pets.expeditionPetCaptureDictionary) ASSERT_EQ(living.size(), 2u);
    for (const PetData& pet : PD.PetsCollection) {
      const std::vector<int> bonuses = Bonuses(pet, true);
      const int area = pet.areaToCapture;
      // Just one pet is owned after a shuffle, the first of area 20.
      EXPECT_EQ(Pet::Owned(pet), pet.ID == pets.worldPetCaptureDictionary[20][0]);
      EXPECT_EQ(Bonuses(pet, false), Bonuses(usual[pet.ID], false));
      EXPECT_EQ(std::set(bonuses.begin(), bonuses.end()).size(), bonuses.size());
      // These three keep their bonuses and can't be caught anywhere.
      if (pet.ID == 0 || pet.ID == Pet::firstAnniversary || pet.ID == Pet::league) {
        EXPECT_EQ(bonuses, Bonuses(usual[pet.ID], true));
        EXPECT_EQ(area + pet.CaptureDungeon, 0);
      } else if (area != 0) {
        // The chance is measured against the pet that usually lives in the area. Area 20 takes the
        // third pet of the collection instead.
        const double base = usual[area == 20 ? 2 : usualAreas.at(area)[0]].CaptureChance;
        // Between 0.2 and 0.5 of the usual chance, with a hair's breadth for rounding.
        EXPECT_NEAR(pet.CaptureChance / base, 0.35, 0.1501);
        EXPECT_EQ(pet.CapturePity, 2 * pet.CaptureChance);
        if (area == 20) EXPECT_THAT(bonuses, testing::ElementsAre(1));
        if (area < 37) EXPECT_THAT(bonuses, testing::Each(testing::Not(testing::AnyOf(21, 22, 34, 35))));
        if (area >= 66) EXPECT_EQ(bonuses.size(), area == Pet::portal ? 0u : 6u);
      }
    }
  }
}

TEST(PetShuffle, AnOldSaveGetsNewBonusesOnly) {
  NewGame game;
  const std::vector<PetData> before = game.PD.PetsCollection;
  game.GM.SEMA->PetShuffleBonuses();
  int changed = 0;
  for (const PetData& pet : game.PD.PetsCollection) {
    const auto kept = [](const PetData& one) {
      return std::tuple(one.Rarity, one.areaToCapture, one.CaptureDungeon, one.CaptureChance);
    };
    EXPECT_EQ(kept(pet), kept(before[pet.ID]));
    // Counts the pets whose growing bonuses differ. Not all will, as some are left out of the
    // shuffle and the dice may repeat a set.
    changed += Bonuses(pet, true) != Bonuses(before[pet.ID], true);
  }
  EXPECT_GT(changed, 100);
}

}  // namespace
