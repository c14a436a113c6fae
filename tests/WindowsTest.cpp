#include <gmock/gmock.h>

#include <QPointer>
#include <QQmlComponent>
#include <QQuickItem>
#include <QQuickView>
#include <QTest>

#include "NewGame.h"
#include "Screens.h"

namespace {

void Collect(QQuickItem* item, std::vector<QPointer<QQuickItem>>& items) {
  item->ensurePolished();  // off the stage, no frame comes to lay it out
  items.emplace_back(item);
  for (QQuickItem* child : item->childItems()) Collect(child, items);
}

// A thumb finds everything: 88 units are 9 mm on a phone.
void ExpectTappable(const std::vector<QPointer<QQuickItem>>& items) {
  for (const QQuickItem* item : items) {
    if (!item->property("holdTime").isValid() || !item->isVisible() || !item->isEnabled()) continue;
    if (item->property("propagateComposedEvents").toBool()) continue;  // only a picture's name
    EXPECT_GE(std::min(item->width(), item->height()), 88)
        << qPrintable(QDebug::toString(item->parentItem()));
  }
}

// Each window opens without a complaint, and keeps what it consists of while the game goes on: a button that
// is made anew between press and release can't be clicked.
TEST(Windows, StandStillWhileTheGameGoesOn) {
  NewGame game;
  GameManager& gm = game.GM;
  gm.PD.AreaEasyProgress.fill(100);
  Screens screens(gm);
  QObject::connect(&screens, &QQmlEngine::warnings, [](const QList<QQmlError>& warnings) {
    for (const QQmlError& warning : warnings) ADD_FAILURE() << qPrintable(warning.toString());
  });

  for (const WindowButton* button : gm.OCF->Buttons) {
    SCOPED_TRACE(qPrintable(button->Name()));
    gm.OCF->Open(button->Name());
    QQmlComponent component(&screens, QUrl("qrc:/Grelwick/" + button->Name() + "Window.qml"));
    const std::unique_ptr<QObject> window(component.create());
    ASSERT_TRUE(window) << qPrintable(component.errorString());
    std::vector<QPointer<QQuickItem>> made;
    for (const QSizeF size : {QSizeF(1192, 483), QSizeF(1132, 600)}) {
      auto* item = qobject_cast<QQuickItem*>(window.get());
      item->setSize(size);
      made.clear();
      Collect(item, made);
      ExpectTappable(made);
    }
    for (int frame = 0; frame < 100; ++frame) gm.Advance(0.02f);
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    EXPECT_EQ(std::count(made.begin(), made.end(), nullptr), 0);
  }
}

TEST(Windows, MapOpensOnTheFarmersWorldAtAnySize) {
  NewGame game;
  GameManager& gm = game.GM;
  gm.PD.AreaEasyProgress.fill(100);
  gm.PD.BestProgress = 8100;
  gm.PD.AreaSelected = 1;
  Screens screens(gm);
  gm.OCF->Open("BattleMap");
  // As on the stage: the window is there before it has its room.
  QQuickView view(&screens, nullptr);
  view.resize(1200, 700);
  view.show();
  QQmlComponent component(&screens, QUrl("qrc:/Grelwick/BattleMapWindow.qml"));
  const std::unique_ptr<QObject> made(component.create());
  auto* window = qobject_cast<QQuickItem*>(made.get());
  window->setParentItem(view.contentItem());
  QTest::qWait(50);
  for (const QSizeF size : {QSizeF(1132, 600), QSizeF(1192, 483), QSizeF(900, 560)}) {
    window->setSize(size);
    QTest::qWait(50);
    std::vector<QPointer<QQuickItem>> items;
    Collect(window, items);
    const auto worlds = std::find_if(items.begin(), items.end(), [](const QQuickItem* item) {
      return item->property("currentIndex").isValid();
    });
    ASSERT_NE(worlds, items.end());
    EXPECT_EQ((*worlds)->property("currentIndex").toInt(), 0) << size.width();
  }
}

}  // namespace
