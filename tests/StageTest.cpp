#include <gmock/gmock.h>

#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>

#include "BattleGameOver.h"
#include "BattleMap.h"
#include "FarmingMain.h"
#include "LateGame.h"
#include "NewGame.h"
#include "NotificationManager.h"
#include "OpenCloseFeature.h"
#include "PlayedGames.h"
#include "PlayerStats.h"
#include "Playtest.h"
#include "Screens.h"

namespace {

class StageTest : public testing::Test, protected NewGame {
 protected:
  StageTest() {
    screens.load(QUrl("qrc:/Grelwick/Main.qml"));
    window = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
    window->resize(1280, 720);
  }

  void Show() {
    Wait(0.1);
    QTest::qWait(300);
  }
  QQuickItem* ItemWith(const char* property, const QVariant& value) const {
    for (QQuickItem* item : window->findChildren<QQuickItem*>())
      if (item->property(property) == value) return item;
    return nullptr;
  }

  Screens screens{GM};
  QQuickWindow* window;
};

TEST_F(StageTest, EveryPressSpeedsTheFarmerUp) {
  GM.OCF->Open("PlayerStats");
  Show();
  const QPoint inTheWindow(600, 300), onTheDock(1222, 50), onTheField(600, 715);
  for (const QPoint place : {inTheWindow, onTheDock, onTheField}) {
    const float before = GM.PS->AutoSpeedBonus;
    QTest::mouseClick(window, Qt::LeftButton, {}, place);
    GM.Advance(0.02f);
    EXPECT_NEAR(GM.PS->AutoSpeedBonus, before + 0.02, 0.001) << place.x() << ", " << place.y();
  }
  EXPECT_FALSE(GM.OCF->IsOpen("PlayerStats")) << "the presses still reach what they were meant for";
}

// The list that it scrolls with.
QQuickItem* PageOf(const Playtest& play, const char* control) {
  QQuickItem* page = play.Find(control);
  while (!page->inherits("QQuickFlickable")) page = page->parentItem();
  return page;
}

TEST(DoubleClick, ActsOnceUnlessNothingHasChangedUnderIt) {
  NewGame game;
  GameManager& GM = game.GM;
  BeginGame(GM, Age::Late);
  Playtest play(GM);
  for (const auto& [window, control, shown] :
       {std::tuple{"", "open BattleUpgrade", "icon/close"},
        {"", "drawer Farmer", "open Pet"},
        {"", "open SubMenu", "open Settings"},
        {"BattleUpgrade", "icon/close", "open AdPopup"},
        {"Pet", "expeditionSide", "Preparation"},
        {"BattleMap", "icon/arrow-right#2", "World 3"},
        {"PlayerStats", "Attack", "Attack - used to calculate the final Damage dealt to potatoes"}}) {
    play.Open(window);
    play.DoubleClick(control);
    EXPECT_TRUE(play.Shows(shown)) << control;
  }

  play.Open("Settings");
  const int32_t autoSave = GM.PD.AutoSave;
  play.DoubleClick("Auto Save");
  EXPECT_EQ(GM.PD.AutoSave, autoSave) << "a mouse switches it twice";
  const auto tap = [&, screen = QTest::createTouchDevice()](const QString& control) {
    const QQuickItem* item = play.Find(control);
    const QPoint place = item->mapToScene(item->boundingRect().center()).toPoint();
    QTest::touchEvent(play.view, screen).press(0, place);
    QTest::touchEvent(play.view, screen).release(0, place);
  };
  for (int taps = 0; taps < 3; ++taps) tap("Auto Save");
  EXPECT_NE(GM.PD.AutoSave, autoSave) << "a finger thrice";
  const auto stop = [&](const char* control) {
    QMetaObject::invokeMethod(PageOf(play, control), "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -500));
    play.Wait(0.1);
    tap(control);
  };
  stop("Auto Save");
  EXPECT_NE(GM.PD.AutoSave, autoSave) << "this one only stops the page";
  tap("Auto Save");
  EXPECT_EQ(GM.PD.AutoSave, autoSave) << "and the next one counts again";
  play.Open("Farming");
  stop("plant1");
  EXPECT_EQ(GM.FAMA->PlantID, 0);
  tap("plant1");
  EXPECT_EQ(GM.FAMA->PlantID, 2) << "also on what a double click chooses only once";

  const QQuickItem* seeds = PageOf(play, "plant1");
  for (int pull = 0; pull < 3; ++pull) {
    const double before = seeds->property("contentY").toDouble();
    play.Drag(QPoint(900, 500), QPoint(900, 460));
    EXPECT_GT(seeds->property("contentY").toDouble(), before) << "each short pull moves the list";
    QTest::lastMouseTimestamp += 100 - QTest::mouseDoubleClickInterval;
  }

  QTest::lastMouseTimestamp += 1'000'000;
  play.Click("open BattleUpgrade");
  tap("open BattleUpgrade");
  EXPECT_FALSE(GM.OCF->IsOpen("BattleUpgrade")) << "each device has its own clock";
}

TEST(Stage, NothingFlickersAsAGameBeginsOrAWindowTakesAnothersPlace) {
  NewGame game;
  Playtest play(game.GM);
  const auto opacityOf = [&](const char* part) {
    for (const QQuickItem* item : play.view->findChildren<QQuickItem*>())
      if (item->property("source").toString().contains(part)) return item->opacity();
    return -1.;
  };
  EXPECT_TRUE(QTest::qWaitFor([&] { return play.Wait(0), opacityOf("scenery/1-ground") == 1; }, 20'000))
      << "no time passes until the garden is there";

  const auto show = [&](const char* window) {
    game.GM.OCF->Open(window);
    play.Wait(0.02);
    return opacityOf(window);
  };
  EXPECT_LT(show("PlayerStats"), 1) << "comes softly";
  play.Wait(0.3);
  EXPECT_EQ(show("SubMenu"), 1);
  EXPECT_EQ(show("Settings"), 1);
  play.Open();
  EXPECT_LT(show("SubMenu"), 1);
}

TEST(Stage, TheMapTellsAllOnAnyScreen) {
  NewGame game;
  ResumeGame(game.GM, Age::Late);
  Playtest play(game.GM);
  play.Open("BattleMap");
  play.Click("0/200");  // there more worms drop, which is told, too
  for (const int width : {960, 1440, 1480, 1560, 2560}) {
    play.Resize({width, 720});
    play.Wait(0.3);
    EXPECT_GT(PageOf(play, "Very strong with a lot of HP")->height(), 100) << width;
    const QQuickItem* worms = play.Find("Worms Dropped")->parentItem();
    EXPECT_LE(worms->mapToScene({0, worms->height()}).y(), play.Find("Fight here")->mapToScene({}).y())
        << width;
  }
}

TEST_F(StageTest, ANoticeLeavesTheRestartButtonFree) {
  GM.BGO->GameOver();
  for (int frame = 0; frame < 500 && !GM.BGO->RestartButton(); ++frame) GM.Advance(0.02f);
  GM.NTM->UniqueAchievementNotif("Two lines");
  Show();
  const QQuickItem* button = ItemWith("objectName", "restart");
  const QQuickItem* notice = ItemWith("message", GM.NTM->Toast());
  ASSERT_TRUE(button->isVisible());
  // Both glide into their places.
  EXPECT_TRUE(QTest::qWaitFor([&] {
    return notice->opacity() == 1 &&
           notice->mapToScene({0, notice->height()}).y() <= button->mapToScene({}).y();
  }));

  for (const char* name : {"BattleUpgrade", "PlayerStats"}) {
    GM.OCF->Open(name);
    Show();
    EXPECT_EQ(button->isVisible(), GM.OCF->IsOpen("BattleUpgrade"))
        << "it doesn't look out from below a window";
  }
}

TEST_F(StageTest, ALongNoticeWrapsInsteadOfShrinking) {
  GM.NTM->ShowNotice("Choose a Loadout and how long it stays out, then send it");
  Show();
  EXPECT_EQ(ItemWith("tagged", GM.NTM->Notice())->property("lineCount"), 2);
}

TEST_F(StageTest, TheMapStaysWhereItIsWhenAWorldIsReached) {
  std::fill_n(PD.AreaEasyProgress.begin(), 18, 100);
  PD.ReincarnationCount = 1;
  PD.AreaSelected = 18;
  GM.OCF->Open("BattleMap");
  Show();
  const QQuickItem* worlds = ItemWith("place", 1);
  ASSERT_TRUE(worlds);
  EXPECT_EQ(worlds->property("currentItem").value<QQuickItem*>()->property("world").value<MapWorld*>(),
            GM.BTM->Worlds[1]);

  PD.AreaEasyProgress[18] = 50;
  GM.BTM->ClickArea(19);
  Show();
  EXPECT_EQ(worlds->property("count"), 4);
  EXPECT_EQ(worlds->property("place"), 1);
  EXPECT_EQ(worlds->property("contentX").toDouble() - worlds->property("originX").toDouble(),
            worlds->width());
}

TEST(ScaledScreen, NoHairlineOpensBesideARoundCorner) {
  NewGame game;
  Screens screens(game.GM);
  screens.loadData(R"(import QtQuick; import Grelwick
    Window { width: 1560; height: 720; visible: true; color: "white"
      ScaledScreen { anchors.fill: parent
        Repeater { model: 20; Rectangle { x: 61 * index; width: 50; height: 50; radius: 18; color: "black" } } } })",
                   QUrl("qrc:/Grelwick/StageTest.qml"));
  auto* window = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
  ASSERT_TRUE(QTest::qWaitForWindowExposed(window));
  const QImage picture = window->grabWindow();
  int shapes = 0;
  for (int x = 1; x < picture.width(); ++x)
    shapes += qGray(picture.pixel(x - 1, 8)) >= 128 && qGray(picture.pixel(x, 8)) < 128;
  EXPECT_EQ(shapes, 20);
}

}  // namespace
