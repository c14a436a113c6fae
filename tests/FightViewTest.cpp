/*
 * Checks what the window really shows by comparing screenshots and counting frames and signals.
 * The game is moved by hand with Advance, while the screens follow through the Qt event loop, so a
 * test has to serve both before it looks.
 */
#include <gmock/gmock.h>

#include <QQuickWindow>
#include <QThread>

#include "NewGame.h"
#include "Screens.h"

namespace {

// The fight is seen as it is, and a hidden battlefield costs no frames.
TEST(FightView, FollowsTheFightUntilItIsHidden) {
  NewGame game;
  GameManager& gm = game.GM;
  gm.PD.TutorialOn = 1;  // nobody comes by himself
  Screens screens(gm);
  screens.loadData(
      "import QtQuick; import Grelwick; Window { width: 1280; height: 720; visible: true; "
      "Battlefield { anchors.fill: parent } }",
      QUrl("qrc:/Grelwick/FightViewTest.qml"));
  auto* window = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
  ASSERT_TRUE(window);
  // The short sleep and the event processing give Qt real time to draw what each game step
  // changed.
  const auto play = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      gm.Advance(0.02f);
      QThread::msleep(5);
      QCoreApplication::processEvents();
    }
  };
  // How much of the road has changed, by its columns of 128 pixels.
  const auto changes = [](const QImage& before, const QImage& after) {
    std::vector<bool> changed(10);
    for (int x = 0; x < 1280; ++x)
      for (int y = 400; y < 640; ++y)
        changed[x / 128] = changed[x / 128] || before.pixel(x, y) != after.pixel(x, y);
    return changed;
  };

  play(250);  // the scenery has come
  EnemyStats& enemy = gm.ENM->Create(1, false);
  // The battlefield is 1.5 units wide per pixel, so 1440 lies at pixel 960, and the eighth column
  // reaches from 896 to 1023.
  enemy.X = 1440;  // in the middle of the eighth column
  enemy.Speed = 0;
  const QImage before = window->grabWindow();
  play(60);
  const QImage after = window->grabWindow();
  const std::vector<bool> changed = changes(before, after);
  EXPECT_TRUE(changed[7]);
  EXPECT_FALSE(changed[4]);
  EXPECT_FALSE(changed[9]);

  const QRect above(900, 250, 160, 330);
  // Counts pixels of exactly one gold tone around the enemy. The count taken before the stun is
  // the base, since the scene may contain that tone already.
  const auto golden = [&] {
    const QImage picture = window->grabWindow().copy(above);
    int pixels = 0;
    for (int x = 0; x < picture.width(); ++x)
      for (int y = 0; y < picture.height(); ++y) pixels += picture.pixelColor(x, y) == QColor("#f6c945");
    return pixels;
  };
  const int calm = golden();
  enemy.StunnedAt = gm.ENM->Now();
  play(60);
  EXPECT_GT(golden(), calm + 20) << "stars circle over who is stunned";

  gm.PD.BattlefieldDisplay = 1;
  play(20);
  // Compared with the empty road, the enemy's column is unchanged again, so the enemy is no longer
  // drawn.
  EXPECT_FALSE(changes(before, window->grabWindow())[7]);
  int drawn = 0;
  QObject::connect(window, &QQuickWindow::frameSwapped, [&] { ++drawn; });
  play(50);
  EXPECT_EQ(drawn, 0);
}

TEST(FightView, AMinimisedGameGoesOnUnread) {
  NewGame game;
  Screens screens(game.GM);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  auto* window = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
  ASSERT_TRUE(window);
  int read = 0;
  // The connection ends with this object, which is destroyed before the counter that the lambda
  // refers to and before the game.
  const QObject listener;
  QObject::connect(&game.GM, &GameManager::changed, &listener, [&] { ++read; });

  window->showMinimized();
  const double played = game.PD.TimePlayed;
  for (int frame = 0; frame < 30; ++frame) game.GM.Advance(0.1f);
  EXPECT_GT(game.PD.TimePlayed, played);
  EXPECT_EQ(read, 0);

  window->showNormal();
  game.GM.Advance(0.01f);
  // Once the window is back, a single step reports the change exactly once, and the thirty silent
  // steps are not made up for.
  EXPECT_EQ(read, 1);
}

}  // namespace
