/*
 * Sets up a fight that keeps going and uses it for two jobs: saving a picture of it, and measuring
 * what it costs to draw. The stage writes an area into a new game's record and loads a bare
 * window; from then on each step first restores health, damage and crowd, and then lets the game
 * advance. For the measurement, a second timer can play the part of a thumb in the whack game, its
 * shop, the pets or the bag, while the fight goes on.
 */
#pragma once

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTest>
#include <QThread>
#include <QTimer>
#include <cstdio>
#include <ctime>

#include "Bag.h"
#include "NewGame.h"
#include "OpenCloseFeature.h"
#include "Screens.h"
#include "WhackAPotatoShop.h"
#include "WreckAPotatoMain.h"

// A fight that never ends, on the screen without anything around it. The farmer stays on his feet, and a
// potato falls after some blows.
struct StagedFight : NewGame {
  StagedFight(QSize size, int area, int crowd, int blows) : crowd(crowd), blows(blows) {
    GM.Advance(0.2f);
    PD.portalActive = area > 81;
    PD.AreaSelected = PD.AreaPreSelected = PD.CurrentArea = area;
    // Area 40 lies in world (40 - 1) / 9 + 1 = 5, with difficulty 1 + 40 % 3 = 2 and stage 20.
    // Areas above 81 belong to the portal and go by world 1.
    PD.WorldSelected = PD.CurrentWorld = PD.portalActive ? 1 : (area - 1) / 9 + 1;
    PD.CurrentDifficulty = PD.DifficultySelected = 1 + area % 3;
    PD.CurrentStage = area % 9 == 0 ? 25 : 20;
    PD.TutorialOn = 0;
    GM.OMS->PerkModifier();
    GM.ESP->WhichMobToSpawn();

    screens.loadData(
        QString("import QtQuick; import Grelwick; Window { width: %1; height: %2; visible: true; "
                "Stage { anchors.fill: parent } }")
            .arg(size.width())
            .arg(size.height())
            .toUtf8(),
        QUrl("qrc:/Grelwick/Fight.qml"));
    // Null if the window couldn't be made; the callers check this before they go on.
    view = qobject_cast<QQuickWindow*>(screens.rootObjects().value(0));
  }

  // The record is put right before the game moves, as the game changes these values while it
  // fights.
  void Advance(float seconds) {
    PD.PlayerHPBD = PD.PlayerMaxHPBD = LargeNumber(1, 9000);
    if (PD.portalActive) PD.PlayerFinalEvadeChanceBD = 100;  // hundreds would kill him within a frame
    PD.CurrentStageSpawn = 0;                                // this stage stays
    const std::vector<EnemyStats>& enemies = GM.ENM->Enemies();
    if (!enemies.empty()) {
      // The damage follows the full health of the last enemy in the list and shrinks as `blows`
      // grows: the pictures ask for 6, the measurement for 1000, which keeps its crowd standing.
      const LargeNumber health = enemies.back().EnemyMHP;
      PD.PlayerDmgBD = health * (health + 100) / PD.PlayerFightingEfficiencyBD / blows;
    }
    // One newcomer a step at most, and only on a lucky throw, so that they don't all arrive
    // together.
    if (PD.EnemyCount < crowd && GM.Dice.Range(0, 4) == 0) {
      // A world takes 41 numbers and a difficulty 10 of them: world 5 with difficulty 2 starts at
      // 1 + 164 + 10 = 175.
      const int first = 1 + 41 * (PD.CurrentWorld - 1) + 10 * (PD.CurrentDifficulty - 1);
      GM.ENM->Create(PD.portalActive ? 2 : first + GM.Dice.Range(0, 10), false);
      PD.EnemyCount += 1;
    }
    GM.Advance(seconds);
  }

  int crowd, blows;
  // Built from the game in the base class, which is complete by then and outlives the screens.
  Screens screens{GM};
  QQuickWindow* view = nullptr;
};

// "1280x720" gives 1280 by 720; a part that is missing or no number gives 0.
inline QSize SizeFrom(const QString& text) {
  return {text.section('x', 0, 0).toInt(), text.section('x', 1, 1).toInt()};
}

// A picture of the fight after some seconds.
inline int FightPictures(const QStringList& arguments) {
  // The arguments are the file, the area, the seconds, the size and the crowd; all but the file
  // may be left out. The result is 2 without a file, and 1 if the window or the saving fails.
  if (arguments.isEmpty()) return 2;
  StagedFight fight(SizeFrom(arguments.value(3, "1280x720")), arguments.value(1, "1").toInt(),
                    arguments.value(4, "12").toInt(), 6);
  if (!fight.view) return 1;
  const double seconds = arguments.value(2, "8").toDouble();
  for (double played = 0; played < seconds; played += 1 / 60.) {
    fight.Advance(1 / 60.f);
    // Until the last 1.5 seconds the game runs as fast as it can. The 90 or so frames after that
    // take at least 15 ms each, which gives the pictures over a second of real time to arrive.
    if (played < seconds - 1.5) continue;
    QThread::msleep(15);  // pictures are painted beside the window, and come softly
    QCoreApplication::processEvents();
  }
  return fight.view->grabWindow().save(arguments[0]) ? 0 : 1;
}

// Five potatoes a second, or the buy button held at its fastest.
inline void PlayWhack(GameManager& GM, QTimer& thumb, bool shop) {
  GM.PD.TimePlayed = 3600;
  GM.PD.NextPlay = 0;
  GM.PD.WreckCurrentPointBD = {1, 9000};
  GM.OCF->Open("WreckAPotato");
  if (shop) {
    GM.WAP->OpenShop(true);
    GM.WAPS->Select(GM.WAPS->Tiles[3]);
    thumb.callOnTimeout([&] {
      for (int click = 0; click < 8; ++click) GM.WAPS->ClickBuy();
    });
  } else {
    GM.WAP->PressStart();
    thumb.callOnTimeout([&] { GM.WAP->Tap(GM.WAP->Current().hole); });
  }
  // In the shop, 8 clicks every 50 ms make 160 a second; in the game, a tap every 200 ms makes
  // five.
  thumb.start(shop ? 50 : 200);
}

// Opens the collection with every pet in it, and scrolls up and down.
inline void BrowsePets(StagedFight& fight, QTimer& thumb) {
  fight.PD.BestArea = 81;
  for (PetData& pet : fight.PD.PetsCollection) pet.Locked = 1;
  fight.GM.OCF->Open("Pet");
  thumb.callOnTimeout([grid = fight.view->findChild<QObject*>("collection"), step = 0]() mutable {
    // Swings between 0 and 4000, starting at the top. One way down and up takes about 628 steps,
    // or ten seconds.
    grid->setProperty("contentY", 2000 - 2000 * std::cos(++step / 100.0));
  });
  thumb.setTimerType(Qt::PreciseTimer);
  thumb.start(1000 / 60);
}

// Opens a full bag, and drags an item round and round over it.
inline void DragAnItem(StagedFight& fight, QTimer& thumb) {
  fight.PD.SoulInventorySlot = 80;
  fight.PD.PlayerFinalBonusesChanceBD = 90;
  fight.PD.EquipmentRatingBand = 1;
  fight.GM.BOF->InventorySlotCount();
  fight.GM.EQD->QuantityDropped(100);
  fight.GM.OCF->Open("BattleStatsMenu");
  const QPoint middle(fight.view->width() * 0.42, fight.view->height() * 0.6);
  thumb.callOnTimeout([&fight, middle, step = 0]() mutable {
    // The first 29 ticks, about half a second, pass without a touch, while the window opens. The
    // press comes with the thirtieth, and from then on each tick moves the pointer along an
    // ellipse.
    constexpr int arrived = 30;
    if (++step < arrived) return;
    if (step == arrived) QTest::mousePress(fight.view, Qt::LeftButton, {}, middle);
    const double angle = step / 20.0;
    QTest::mouseMove(fight.view, middle + QPoint(300 * std::cos(angle), 200 * std::sin(angle)));
    // Ends the program, so that no speed is measured for a drag that didn't take hold.
    if (!fight.GM.E2M->bag->Dragging()) qFatal("Nothing is being dragged");
  });
  thumb.setTimerType(Qt::PreciseTimer);
  thumb.start(1000 / 60);
}

// Frames and processor time of the whole game while it shows a fight.
inline int FightSpeed(const QStringList& arguments) {
  const int crowd = arguments.value(0, "50").toInt();
  // More than 60 enemies are staged in the portal, fewer in area 40.
  StagedFight fight(SizeFrom(arguments.value(1, "960x540")), crowd > 60 ? 1000 : 40, crowd, 1000);
  if (!fight.view) return 1;
  while (fight.PD.EnemyCount < crowd) fight.Advance(0.05f);
  if (arguments.value(2) == "hidden") fight.PD.BattlefieldDisplay = 1;

  // Declared after the fight, so it is gone before the fight that its callbacks use. Without one
  // of the known words it never starts, and the fight is measured alone.
  QTimer thumb;
  if (arguments.value(2) == "whack" || arguments.value(2) == "shop")
    PlayWhack(fight.GM, thumb, arguments[2] == "shop");
  if (arguments.value(2) == "pets") BrowsePets(fight, thumb);
  if (arguments.value(2) == "bag") DragAnItem(fight, thumb);

  QElapsedTimer clock;
  QTimer frames;
  frames.setTimerType(Qt::PreciseTimer);
  // Each step is as long as the real time since the last one, so a slow machine draws fewer frames
  // but plays at the same speed.
  frames.callOnTimeout([&] { fight.Advance(clock.restart() / 1000.f); });
  clock.start();
  frames.start(1000 / 60);
  int drawn = 0;
  QObject::connect(fight.view, &QQuickWindow::frameSwapped, [&] { ++drawn; });
  std::clock_t begun = 0;
  // The first two seconds are left out as a warm-up. The count then runs for ten, hence the
  // division by 10 below: 600 frames are 60 a second, and 5 seconds of processor time are 50 % of
  // a core. The time covers all threads, so it can exceed 100 %.
  QTimer::singleShot(2000, [&] { drawn = 0, begun = std::clock(); });
  QTimer::singleShot(12'000, [&] {
    std::printf("%d enemies: %.1f frames a second, %.0f %% of a core\n", fight.PD.EnemyCount, drawn / 10.0,
                100.0 * (std::clock() - begun) / CLOCKS_PER_SEC / 10);
    QCoreApplication::quit();
  });
  return QCoreApplication::exec();
}
