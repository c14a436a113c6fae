/*
 * Plays the guided introduction as a player would meet it and checks which hints come, in which
 * order, and what holds them back. A test usually marks earlier parts as done in the saved record,
 * brings about an occasion such as a fall, an unlock or an opened window, and then lets time run.
 * Some tests call the guide directly, others press, drag and type through a Playtest on the same
 * game. TutorialOn tells whether the fight is held meanwhile, and the done flags tell which parts
 * are over.
 */
#include <gmock/gmock.h>

#include "Bag.h"
#include "ExitMain.h"
#include "ExpeditionScreen.h"
#include "Item.h"
#include "LateGame.h"
#include "NewGame.h"
#include "Playtest.h"
#include "TutorialParts.h"

namespace {

using testing::ElementsAre;

struct TutorialTest : testing::Test, NewGame {
  // Parts are numbered from 1. The reference leads into the saved record itself, so a test can
  // write to it to make a part count as over or to let it come again.
  int32_t& Done(int part) { return PD.*TutorialParts::Numbered(part).done; }
  void DoneUpTo(int last) {
    for (int part = 1; part <= last; ++part) Done(part) = 1;
  }
  // TutorialPart is read only while a step is showing, so 0 can stand for "no part at all" in the
  // checks below.
  int InProgress() const { return guide.TutorialCurrent != 0 ? guide.TutorialPart : 0; }

  // A player who does as he is told: he presses the middle of the ring, or reads and goes on.
  void Follow(Playtest& play) {
    // The part is remembered because the last press may start another one straight away; the loop
    // ends as soon as the number changes. The ASSERTs leave only this function, which is why
    // callers wrap it in ASSERT_NO_FATAL_FAILURE.
    const int part = InProgress();
    for (int presses = 0; InProgress() == part; ++presses) {
      ASSERT_LT(presses, 12) << "part " << part << " is stuck at step " << guide.TutorialCurrent;
      // A press that comes too soon after a page appears is ignored, so without this pause the
      // loop would run into its limit of 12 presses.
      play.Wait(0.6);
      EXPECT_FALSE(guide.Speech().contains("Tutorial."));
      const QQuickItem* ring = play.Find("ring");
      if (guide.Telling()) {
        play.Click("continue");
      } else {
        ASSERT_TRUE(ring) << "part " << part << " points at nothing";
        play.Click(ring->mapToScene(ring->boundingRect().center()).toPoint());
      }
    }
    EXPECT_EQ(Done(part), 1);
  }

  // Initialised after the NewGame base, so GM is complete by the time it is dereferenced.
  Tutorial& guide = *GM.TUT;
};

TEST_F(TutorialTest, LeadsANewPlayerFromTheWelcomeToTheMap) {
  GM.OPM->StartNewGame(NewGameScript::FreshGame);
  Playtest play(GM, {1600, 720});
  play.Wait(0.1);
  // Only 0.1 seconds have passed, so this press must leave the first page standing. The 20 seconds
  // that follow show that no enemy comes while the welcome is open.
  play.Click("continue");
  EXPECT_TRUE(play.Shows("Welcome to Grelwick")) << "nobody reads that fast";
  Wait(20);
  EXPECT_EQ(PD.EnemyCount, 0);

  std::vector<int> parts;
  // The limit of 3600 rounds only keeps a guide that got stuck from looping forever; normally part
  // 5 ends the loop.
  for (int second = 0; second < 3600 && !Done(5); ++second) {
    if (InProgress()) {
      parts.push_back(InProgress());
      ASSERT_NO_FATAL_FAILURE(Follow(play));
      if (parts.back() == 3)
        EXPECT_THAT(PD.InventoryItems, testing::Contains(testing::Field(&ItemData::ItemType, IT_SHIELD)));
      // Windows are closed only when no part follows at once, since a following part may need the
      // window that is open.
      if (!InProgress()) GM.OCF->CloseAll();
    }
    // Every card is tried in each round and the result is ignored: what he can't afford yet is
    // simply tried again a second later.
    for (ShopCard* card : GM.BUM->Pages[0]->Cards) card->Buy();
    Wait(1);
  }
  // The numbers are names, not an order: 8 and 9 come before 5.
  EXPECT_THAT(parts, ElementsAre(1, 2, 3, 4, 8, 9, 5));
  EXPECT_EQ(PD.TutorialOn, 0);
}

TEST_F(TutorialTest, EveryLaterPartPointsAtAButtonThatLeadsOn) {
  BeginGame(GM, Age::Evolved);
  PD.GameOver = 1;
  Playtest play(GM);
  for (int part = 4; part <= TutorialParts::Count; ++part) {
    play.Open("");
    Done(part) = 0;
    guide.FirstHint(part);
    ASSERT_EQ(InProgress(), part);
    ASSERT_NO_FATAL_FAILURE(Follow(play));
    // Part 17 has to end on the outposts page, not merely in the right window.
    if (part == 17) EXPECT_EQ(GM.EXPM->Screen->Page(), ExpeditionScreen::Outposts);
  }

  Done(TutorialParts::Portal) = 0;
  // With this best area the hint doesn't come by itself, but opening the window still brings it.
  PD.AscensionBestArea = 46;
  guide.FirstHint(TutorialParts::Portal);
  EXPECT_EQ(InProgress(), 0) << "who has just ascended earns nothing there";
  play.Open("Portal");
  EXPECT_EQ(InProgress(), TutorialParts::Portal) << "but he may look around";
  ASSERT_NO_FATAL_FAILURE(Follow(play));
  play.Open("");

  // This pointer belongs to no numbered part here: it shows a ring and is gone once the button
  // under it has been pressed.
  guide.PointAtEvolution();
  play.Wait(0.2);
  EXPECT_TRUE(play.Shows("ring"));
  play.Click("open Evolution");
  EXPECT_FALSE(guide.Showing());
}

TEST_F(TutorialTest, AHintThatHoldsTheFightLetsNothingElseBePressed) {
  DoneUpTo(1);
  Playtest play(GM);
  const QQuickItem* menu = play.Find("open SubMenu");
  guide.FirstHint(2);
  play.Wait(0.2);
  // The press goes to the button's place on the screen, so whatever lies over it receives it. The
  // window must stay shut, while "skip" still works, marks the part as done and lets the fight go
  // on.
  play.Click(menu->mapToScene(menu->boundingRect().center()).toPoint());
  EXPECT_EQ(GM.OCF->Current(), "");
  play.Click("skip");
  EXPECT_EQ(PD.TutorialPart2, 1);
  EXPECT_EQ(PD.TutorialOn, 0);
}

TEST_F(TutorialTest, AWindowInUseStaysOpen) {
  DoneUpTo(1);
  // The hint waits silently behind a window the player is using: no speech and no hold on the
  // fight. It starts once the windows are closed, without being asked for again.
  GM.OCF->Open("LinkAccount");
  guide.FirstHint(2);
  EXPECT_EQ(GM.OCF->Current(), "LinkAccount");
  EXPECT_EQ(guide.Speech(), "");
  EXPECT_EQ(PD.TutorialOn, 0) << "the fight goes on, too";
  GM.OCF->CloseAll();
  EXPECT_TRUE(guide.Speech().startsWith("One down!"));

  guide.SkipTutorial();
  // Skipping has marked the part as done, so it is reset before the second case, in which the open
  // window is the very one the part leads to.
  Done(2) = 0;
  GM.OCF->Open("BattleUpgrade");
  guide.FirstHint(2);
  EXPECT_TRUE(guide.Telling()) << "he is where she would send him";
}

TEST_F(TutorialTest, WhatANewLifeHasLockedAgainHoldsNothingBack) {
  DoneUpTo(5);
  PD.AreaEasyProgress[4] = 50;
  guide.FirstHint(6);
  Wait(0.02);
  ASSERT_EQ(InProgress(), 6);
  // The progress that opened the feature is taken away in the middle of the part. The part must
  // end without being marked as done, so that it can come again; the sum is 0 only if both hold.
  PD.AreaEasyProgress[4] = 0;
  Wait(0.02);
  EXPECT_EQ(InProgress() + Done(6), 0);
}

TEST_F(TutorialTest, TheFarmsArrowsDontWaitForAnotherLesson) {
  DoneUpTo(11);
  PD.BestArea = 2;
  // Part 12 has been asked for, yet the farm's own guide must show its arrow as soon as its window
  // opens.
  guide.FirstHint(12);
  GM.OCF->Open("Farming");
  EXPECT_EQ(GM.FAMA->guide->Arrow(), FarmTutorial::ChoosePlant);
}

TEST_F(TutorialTest, TheFirstUpgradeIsBoughtWhileTheGuideSpeaksOfIt) {
  DoneUpTo(1);
  PD.PotatoCurrentBD = 1000;
  Playtest play(GM);
  // After the purchase the guide's next step depends on where the player goes: step 4 with no
  // window open, step 5 if he already has his stats before him. The level is reset for each round.
  for (const char* window : {"", "PlayerStats"}) {
    PD.BattleUpgradeAttackLevel = 0;
    guide.FirstHint(2);
    play.Open("BattleUpgrade");
    play.Wait(0.6);
    play.Click("continue");
    play.Click("Increase Attack");
    EXPECT_EQ(PD.BattleUpgradeAttackLevel, 1);
    play.Open(window);
    play.Wait(0.1);
    EXPECT_EQ(guide.TutorialCurrent, *window ? 5 : 4) << "his stats come next";
    guide.SkipTutorial();
    Done(2) = 0;
  }
}

TEST_F(TutorialTest, TheShieldIsPutOnWhileTheGuideAsksForIt) {
  DoneUpTo(2);
  PD.DeathCounter = 1;
  Playtest play(GM, {1600, 720});
  guide.FirstHint(3);
  play.Open("BattleDeathScreen");
  // Four pages are read before the bag is reached. There the hint to trash everything must stay
  // away, as it would compete with the shield.
  for (int page = 0; page < 4; ++page) {
    play.Wait(0.6);
    play.Click("continue");
  }
  play.Wait(0.6);
  EXPECT_FALSE(GM.E2M->bag->TrashAllHint());
  play.Drag("slot0", "worn2");
  EXPECT_THAT(PD.EquippedItems, testing::Contains(testing::Field(&ItemData::ItemType, IT_SHIELD)));
  EXPECT_TRUE(play.Shows("Your shield is on"));
}

TEST_F(TutorialTest, TheShieldCostsNobodyAnItem) {
  // The action that hands out the shield is called directly, to try it on bags that the normal
  // course wouldn't produce.
  const auto reach = TutorialParts::Numbered(3).steps.back().reached;
  while (GM.E2M->HasRoom()) GM.E2M->AddItem(StarterItem(IT_WEAPON, EquipmentBonus::STR));
  // With every slot taken by a weapon, the shield must be worn at once: no weapon is lost and the
  // CON bonus appears.
  reach(GM);
  EXPECT_THAT(PD.InventoryItems, testing::Each(testing::Field(&ItemData::ItemType, IT_WEAPON)));
  EXPECT_GT(GM.E2M->GetEquipmentBonus(EquipmentBonus::CON), 0);

  PD.InventoryItems[0] = {};
  reach(GM);
  EXPECT_TRUE(GM.E2M->HasRoom()) << "he wears one";
  // The shield moves into slot 0, emptied above, which fills the bag again. Slot 1 is therefore
  // freed too; if it is still free after the call, no second shield was given.
  GM.E2M->Swap(IT_SHIELD, Inventory2Main::FirstInBag);
  PD.InventoryItems[1] = {};
  reach(GM);
  EXPECT_TRUE(GM.E2M->HasRoom()) << "he has one in his bag";
}

TEST_F(TutorialTest, TheWindowThatSheTalksAboutComesBack) {
  BeginGame(GM, Age::Late);
  Done(17) = 0;
  Playtest play(GM);
  guide.FirstHint(17);
  play.Open("Expedition");
  // Going back closes the window in the middle of the explanation. The guide must reopen it, and
  // on the outposts page, not on its first one.
  GM.EXM->BackKey();
  play.Wait(0.1);
  EXPECT_EQ(GM.OCF->Current(), "Expedition");
  EXPECT_EQ(GM.EXPM->Screen->Page(), ExpeditionScreen::Outposts);
}

TEST_F(TutorialTest, WhatTheGuideAsksForTakesThePress) {
  BeginGame(GM, Age::Late);
  Playtest play(GM);
  // Makes a part come again, whatever the record says, and waits until presses count.
  const auto teach = [&](int part, const char* window) {
    Done(part) = 0;
    guide.FirstHint(part);
    play.Open(window);
    play.Wait(0.6);
  };
  teach(TutorialParts::Map, "BattleMap");
  const QQuickItem* close = play.Find("icon/close");
  // Pressed at its left edge instead of its centre, where a card that overlapped the button would
  // catch the press.
  play.Click(close->mapToScene({0, close->height() / 2}).toPoint());
  EXPECT_EQ(GM.OCF->Current(), "") << "her card leaves the whole button free";
  teach(TutorialParts::Map, "BattleMap");
  play.Click("Fight here");
  EXPECT_EQ(GM.OCF->Current(), "");

  PD.NextPlay = 0;
  teach(TutorialParts::Whack, "WreckAPotato");
  play.Click("start");
  EXPECT_TRUE(GM.WAP->Playing());
  EXPECT_FALSE(guide.Showing());
  GM.WAP->GameFinished();
  // One second after the game the reward is still being told, and the guide keeps quiet. Five
  // seconds later she may speak.
  play.Wait(1);
  EXPECT_FALSE(guide.Showing()) << "his prize is told first";
  play.Wait(5);
  EXPECT_TRUE(guide.Speech().startsWith("Your score"));
}

TEST_F(TutorialTest, TheCouponIsRedeemedWhileTheGuideAsksForIt) {
  DoneUpTo(9);
  PD.CouponSoul = 500;
  guide.FirstHint(12);
  // One check covers two refusals: the first request came while CouponSoul was 500, the second
  // while the whack window was open.
  PD.CouponSoul = 0;
  GM.OCF->Open("WreckAPotato");
  guide.FirstHint(12);
  EXPECT_EQ(InProgress(), 0)
      << "he has redeemed it on an earlier day, or reads what his whack game has brought";
  GM.OCF->CloseAll();

  Playtest play(GM, {1560, 720});
  guide.FirstHint(12);
  play.Open("SubMenu");
  play.Open("Coupon");
  PD.ChallengeUnlocked = 1;  // the next part waits

  // A minute's absence is reported in the middle of the part. The guide must hide until the report
  // is dismissed and then go on where she was.
  GM.OPM->OfflineTimeCalc(60, true);
  GM.OCF->CloseAll();  // as every return does
  play.Wait(3);
  EXPECT_FALSE(play.Shows("Marigold")) << "the report of the time away stands alone";
  GM.OPM->OfflineResultContinueButton();
  play.Wait(0.6);
  // An item that isn't found gives an empty rectangle at 0, 0. A missing answer thus has its top
  // at 0 and fails the comparison below.
  const auto place = [&](const char* name) {
    const QQuickItem* item = play.Find(name);
    return item ? item->mapRectToScene(item->boundingRect()) : QRectF();
  };
  // A misspelt code and the right one: both bring an answer that the guide's card must not cover.
  for (const char* code : {"Harvset\n", "Harvest\n"}) {
    play.Click("code");
    play.Type(code);
    play.Wait(0.2);
    EXPECT_LT(place("continue").bottom(), place("answer").top()) << "she makes way for the answer";
  }
  EXPECT_EQ(PD.CouponReward[0], 1);
  // Redeeming alone doesn't end the part; closing the window does, and it must not ask for the
  // code again.
  EXPECT_EQ(InProgress(), 12);
  EXPECT_FALSE(play.Shows("Try 'Harvest' now!"));
  play.Click("icon/close");
  play.Wait(0.1);
  EXPECT_EQ(Done(12), 1);
  EXPECT_EQ(GM.OCF->Current(), "");
}

TEST_F(TutorialTest, ALockNamesWhatReallyKeepsItShut) {
  DoneUpTo(2);
  EXPECT_EQ(GM.SHU->Requirement(ShowUnlock::DeathPerks), "Get knocked down once to unlock this");
  // The fall is no longer what is missing, but part 3 hasn't been shown yet, so the text must
  // change.
  PD.DeathCounter = 1;
  EXPECT_EQ(GM.SHU->Requirement(ShowUnlock::DeathPerks), "Marigold will show you this soon");
  for (const auto& [challenge, feature] :
       {std::pair(7, ShowUnlock::WormBreeding), {8, ShowUnlock::Talents}}) {
    PD.CurrentChallenge = challenge;
    EXPECT_EQ(GM.SHU->Requirement(feature), "Not in this Challenge");
  }
}

TEST_F(TutorialTest, SkippingKeepsTheNextHintForItsNextOccasion) {
  DoneUpTo(9);
  PD.ChallengeUnlocked = PD.CowFactoryUnlock = 1;
  GM.SHU->CurrentUnlock();
  ASSERT_EQ(InProgress(), 10);
  guide.SkipTutorial();
  EXPECT_EQ(InProgress(), 0);
  // Both features were open at the first call, but skipping part 10 must not bring part 11 at
  // once. It takes the next call to do that.
  GM.SHU->CurrentUnlock();
  EXPECT_EQ(InProgress(), 11);
}

TEST_F(TutorialTest, TheWelcomeSurvivesClosingAndLeaving) {
  guide.PlayerArrived();
  // Closing all windows must neither end the welcome nor release the fight.
  GM.OCF->CloseAll();
  EXPECT_EQ(PD.TutorialOn, 1) << "the first potato waits for her last word";
  Wait(0.6);
  guide.PressContinue();
  EXPECT_EQ(guide.TutorialCurrent, 2);
  EXPECT_EQ(PD.TutorialOn, 1);

  PD.BestProgress = PD.AreaEasyProgress[1] = 10;  // an earlier absence
  // The running game's own record is loaded again as if after an absence. Some progress, here 10,
  // with part 1 unfinished must still lead back to the welcome.
  GM.ReplaceRecord(PD);
  GM.ST->LoadDataFound();
  Wait(10);
  GM.OPM->OfflineResultContinueButton();
  EXPECT_TRUE(guide.Welcoming());
}

TEST_F(TutorialTest, AGameFromBeforeTheGuideKeepsWhatItHas) {
  PD.BestProgress = PD.AreaEasyProgress[1] = 70;
  PD.DeathCounter = 3;
  PD.BattleUpgradeAttackLevel = 25;
  // On taking over the record, the parts for what the player already uses must count as known, or
  // their features would lock again. Features he hasn't reached keep their parts.
  GM.ReplaceRecord(PD);
  guide.PlayerArrived();
  EXPECT_FALSE(guide.Showing());
  EXPECT_TRUE(GM.SHU->Unlocked(ShowUnlock::Map) && GM.SHU->Unlocked(ShowUnlock::DeathPerks));
  EXPECT_EQ(PD.TutorialPart13, 0) << "the pets are still to come";

  PD.TutorialPart1 = 0;
  PD.AscensionCount = 3;
  GM.ReplaceRecord(PD);
  EXPECT_EQ(PD.TutorialPart17, 0) << "so are the outposts, though their window is open";
  PD.AscensionCount = 12;
  GM.SHU->CurrentUnlock();
  EXPECT_EQ(PD.OutpostsCollection.size(), 1u);
}

TEST_F(TutorialTest, AReaderIsInterruptedOnlyByHisThirdFall) {
  DoneUpTo(2);
  GM.OCF->Open("Info");
  // The saved counter is itself the loop variable, so each round is one more fall. With a window
  // open, the first two falls start nothing and the third starts part 3.
  for (PD.DeathCounter = 1; PD.DeathCounter <= 3; ++PD.DeathCounter) {
    EXPECT_FALSE(GM.SHU->Unlocked(ShowUnlock::DeathPerks));
    guide.FarmerFell();
    EXPECT_EQ(InProgress(), PD.DeathCounter == 3 ? 3 : 0);
  }
}

TEST_F(TutorialTest, TheTalentsWaitForAQuietMoment) {
  DoneUpTo(3);
  PD.CurrentLevel = PD.TotalLevel = 10;
  PD.TutorialOn = 1;
  guide.LevelGained();
  // Twelve seconds under a hold don't count: the quiet time starts when the hold ends, so part 4
  // comes about 3 seconds after that and not at once.
  Wait(12);
  PD.TutorialOn = 0;
  EXPECT_EQ(InProgress(), 0);
  Wait(3.1);
  EXPECT_EQ(InProgress(), 4);
}

TEST_F(TutorialTest, SwitchedOffItNeitherLocksNorBlocks) {
  DoneUpTo(1);
  PD.TimePlayed = 2000;
  // TutorialDisplay = 1 switches the guide off. The perks must then open although part 3 was never
  // shown.
  PD.DeathCounter = PD.TutorialDisplay = 1;
  EXPECT_TRUE(GM.SHU->Unlocked(ShowUnlock::DeathPerks));
  GM.OCF->Open("WreckAPotato");
  guide.FirstHint(2);
  EXPECT_EQ(InProgress(), 0);

  PD.TutorialDisplay = 0;
  GM.OCF->CloseAll();
  GM.OCF->Open("WreckAPotato");
  EXPECT_TRUE(guide.Telling());
  // Switching off in the middle of a hint must remove it within the next tick.
  PD.TutorialDisplay = 1;
  Wait(0.02);
  EXPECT_FALSE(guide.Showing());
}

TEST_F(TutorialTest, TheEventsPagesBeginAgainUntilTheyAreReadToTheEnd) {
  DoneUpTo(3);
  // Closing after 2 pages forgets them, and the second visit starts at page 1 again. Only the
  // visit that reaches page 6 sets the saved flag.
  for (const int pagesRead : {2, 6}) {
    GM.OCF->Open("MPEvent");
    for (int page = 1; page <= pagesRead; ++page) {
      guide.MultiplayerTutoPart1();
      Wait(0.8);
      // Each round presses twice, yet the page number may rise by only one per round.
      guide.PressContinue();
      EXPECT_EQ(guide.MultiTutorial, page);
      EXPECT_EQ(PD.TutorialOn, 1);
      Wait(0.3);
      guide.PressContinue();
    }
    GM.OCF->CloseAll();
    EXPECT_EQ(PD.EventTutorial1, pagesRead == 6);
    EXPECT_EQ(PD.TutorialOn + guide.MultiTutorial, 0);
  }
}

}  // namespace
