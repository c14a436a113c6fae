/*
 * Plays the secrets of the scenery on a new game, mostly by touching props at the centre of their
 * boxes. Visit puts the record, the scene and the rules in the same area, Touch presses and
 * releases, and Tour repeats this over a range of areas while the game's clock runs. The results
 * are read from the shared PD: counters, tokens, pets and each secret's own earned test. The last
 * test goes through the screen with a Playtest instead.
 */
#include <gmock/gmock.h>

#include "AreaScene.h"
#include "Logged.h"
#include "NewGame.h"
#include "PetCatalogue.h"
#include "Playtest.h"
#include "Secrets.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct SecretsTest : testing::Test, NewGame {
  SecretsTest() {
    PD.TutorialOn = 1;  // nobody attacks
    scene.Watch(&GM);
  }

  void Visit(int area) {
    PD.AreaSelected = PD.CurrentArea = area;
    scene.Show(area);
    rules.ResetCanPlayAnim();
    rules.WhichMapWeOn();
  }
  void Touch(const AreaProp* prop) {
    scene.Touch(prop->box.center());
    scene.Release();
  }
  void Touch(const QString& name) { Touch(Find(name)); }
  AreaProp* Find(const QString& name) const {
    for (AreaProp* prop : scene.Props())
      if (prop->objectName() == name) return prop;
    throw std::runtime_error("There is no " + name.toStdString());
  }
  // Every area, and in it everything that takes a step, as far as a screen of 16:9 shows it from start to
  // end.
  void Tour(int touches, int first = 1, int last = 81) {
    for (int area = first; area <= last; ++area) {
      Visit(area);
      for (int touch = 0; touch < touches; ++touch) {
        for (const AreaProp* prop : scene.Props())
          if (prop->step && prop->box.right() > 540 && prop->box.left() < 1130) Touch(prop);
        // Each round of touches gets two seconds of game time, so Tour(30) spends a minute in each
        // area.
        for (int second = 0; second < 2; ++second) GM.Advance(1);
      }
    }
  }
  QStringList Missing() const {
    QStringList names;
    for (const Secret& secret : Secrets())
      if (!secret.earned(PD)) names << secret.name;
    return names;
  }
  std::vector<int> Pets() const {
    std::vector<int> owned;
    for (const int pet : {56, 81, 103, 139})
      if (Pet::Owned(PD.PetsCollection[pet])) owned.push_back(pet);
    return owned;
  }

  SecretsMain& rules = *GM.SEC;
  AreaScene scene;
};

TEST_F(SecretsTest, AllAreFoundByTouchAndPaidOnce) {
  const Logged log;
  QStringList keys;
  GM.ACM->STA.UnlockAchievement = [&](const QByteArray& key) { keys << key; };
  Tour(30);
  // The seed lies at the end of its world, and the lander at the beginning of its own.
  EXPECT_EQ(Missing().join(' '),
            "BeginningOfLife ChooseWithYourHeart OfferingToTheGods ANewLife BeFriendWithLife "
            "ISayWeTakeOffAnd ThisIsIt");
  EXPECT_THAT(Pets(), ElementsAre(81, 103));
  // Three rounds now do what thirty couldn't: steps taken in later areas during the first tour
  // count for areas that come before them.
  Tour(3);
  EXPECT_EQ(Missing().join(' '), "");
  EXPECT_THAT(Pets(), ElementsAre(56, 81, 103, 139));
  Tour(3);
  ASSERT_EQ(PD.ACUTotalBronze, 1) << "for the pets";
  // The third tour must add nothing. The 3 tokens beyond 165 and the one key beyond 10 belong to
  // the bronze achievement asserted above.
  EXPECT_EQ(PD.ACUTotalToken, 165 + 3);
  EXPECT_EQ(PD.ACUCurrentToken, 165 + 3);
  EXPECT_EQ(keys.size(), 10 + 1);
  EXPECT_EQ(PD.ACUCoconutsParadise, 15);
  EXPECT_EQ(PD.ACUTheStokerMethod, 5);
  for (const Secret& secret : Secrets()) {
    EXPECT_FALSE(secret.Title().contains(secret.name + QString("Title")));
    EXPECT_TRUE(secret.Hint().contains("(Area")) << secret.name;
  }
  EXPECT_EQ(log.Text(), "");
}

TEST_F(SecretsTest, AChainTakesNoStepOutOfTurn) {
  // These ranges begin in the middle of chains whose earlier areas were never visited, so touching
  // there must neither pay nor count.
  Tour(3, 46, 53);
  Tour(3, 66, 73);
  Tour(3, 76, 76);
  EXPECT_EQ(PD.ACUTotalToken, 0);
  EXPECT_EQ(PD.ACUMeditationAboutLife + PD.ACUTheStokerMethod + PD.StartedNukes, 0);
}

TEST_F(SecretsTest, TheLeagueIsPaidButGetsNoPets) {
  PD.acPetsDrop = true;
  Tour(8, 46);
  Tour(3, 46);
  EXPECT_EQ(PD.ACUTotalToken, 22 * 3);
  EXPECT_THAT(Pets(), IsEmpty());
}

TEST_F(SecretsTest, AnOwedPetComesAfterALoadAndOnlyOnce) {
  Tour(1, 55, 62);
  Wait(5.1);
  Tour(1, 63, 63);
  rules.Try([&] { return PD.ACUBeFriendWithLife = 1; });
  // The record is loaded over itself: right after it the pets are still owed, and they come within
  // the next 5.1 seconds.
  GM.ReplaceRecord(PD);
  EXPECT_THAT(Pets(), IsEmpty());
  Wait(5.1);
  EXPECT_THAT(Pets(), ElementsAre(56, 81));
  const auto captures = PD.PetsCollection[56].CaptureCurrent;
  GM.OCF->Open("Pet");
  EXPECT_EQ(PD.PetsCollection[56].CaptureCurrent, captures);
}

TEST_F(SecretsTest, ADoorFinishesSpeakingBeforeItHearsTheNextKnock) {
  Visit(16);
  QStringList heard;
  for (int second = 0; second < 20; ++second) {
    // Read before the second's knock: false from 0 to 14, true from 15 on. A knock comes every
    // second, yet only six different speeches are heard.
    EXPECT_EQ(PD.ACUFinally, second > 14) << second;
    rules.Knock(SecretsMain::TownDoor);
    if (!heard.contains(rules.Speech())) heard << rules.Speech();
    GM.Advance(1);
  }
  EXPECT_EQ(heard.size(), 6);
}

TEST_F(SecretsTest, WheelsGatherSpeedAndLoseItByStepsOrWithTheMap) {
  for (int touch = 0; touch < 60; ++touch) rules.Spin(SecretsMain::Mill);
  rules.Spin(SecretsMain::MarshMill);
  // Sixty touches reach 50 and no more. Ten seconds later 2 of it are gone; entering an area drops
  // both wheels much further.
  EXPECT_EQ(rules.Speed(SecretsMain::Mill), 50);
  Wait(10.1);
  EXPECT_EQ(rules.Speed(SecretsMain::Mill), 48);
  EXPECT_FLOAT_EQ(rules.Speed(SecretsMain::MarshMill), 1.6f);
  GM.BTM->ClickEnterArea();
  Wait(2);
  EXPECT_EQ(rules.Speed(SecretsMain::Mill), 1);
  EXPECT_EQ(rules.Speed(SecretsMain::MarshMill), 0.2f);
}

TEST_F(SecretsTest, TheMountainGivesWayAtTheTwentyFifthPush) {
  for (int push = 1; push <= 25; ++push) {
    // Read before each push, so the flag must still be unset after the 24th. A second push at once
    // is refused; 0.06 seconds make room for the next.
    EXPECT_FALSE(PD.ACUDidIJustMovedIt) << push;
    EXPECT_TRUE(rules.PushMountain());
    EXPECT_FALSE(rules.PushMountain());
    Wait(0.06);
  }
  EXPECT_TRUE(PD.ACUDidIJustMovedIt);
}

TEST_F(SecretsTest, ThePlanetTakesOneRocketAnExplosionOnceTheLanderIsBoarded) {
  PD.ACUGiveThemHell = true;
  Visit(76);
  Touch("silo:rocket");
  Wait(13);
  // A second touch after 13 seconds doesn't start another rocket.
  Touch("silo:rocket");
  EXPECT_EQ(PD.StartedNukes, 1);
  EXPECT_EQ(rules.Explosions, 0);
  PD.ACUISayWeTakeItOffAnd = true;
  Touch("planet");
  Wait(3);
  EXPECT_EQ(Find("planet")->opacity, 0);
  // The planet is already gone, so this touch must not cause a second explosion; six seconds later
  // it is back.
  Touch("planet");
  Wait(6);
  EXPECT_EQ(Find("planet")->opacity, 1);
  EXPECT_EQ(rules.Explosions, 1);
  EXPECT_EQ(PD.StartedNukes, 0);
}

TEST_F(SecretsTest, TheSceneryAnswersARealHandAndShowsTheRecord) {
  Playtest play(GM);
  // The scenery is painted beside the game, which may take its time, and then comes softly.
  const auto arriveAt = [&](const char* thing) {
    const auto look = [&] {
      play.Picture();
      play.Wait(1);
      return play.Shows(thing);
    };
    ASSERT_TRUE(QTest::qWaitFor(look, 20'000)) << thing;
    play.Wait(1);
  };
  arriveAt("nugget");
  play.Click("nugget");
  play.Wait(1);
  EXPECT_EQ(PD.ACUTotalToken, 3);
  EXPECT_TRUE(play.Shows("Mine Now"));
  EXPECT_FALSE(play.Shows("nugget"));

  PD.AreaSelected = 26;
  arriveAt("mesa");
  // Long enough for the 25 pushes: at 0.06 seconds each they take 1.5.
  play.Hold(QPoint(960, 380), 2);
  play.Wait(1);
  EXPECT_TRUE(PD.ACUDidIJustMovedIt);
  EXPECT_GT(PD.ACUW3A8MoutainValue, 0) << "it sinks only while it is pressed";

  GM.NGS->Step1();
  arriveAt("nugget");
}

}  // namespace
