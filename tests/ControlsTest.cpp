/*
 * Sends a player's input to QML controls and to the main window, and checks what comes of it. Show
 * builds a control from a piece of QML inside a window; presses, wheel turns and keys then go to
 * that window, while Wait moves a ScreenClock on frame by frame. Results are read back as QML
 * properties of the root item or from the GameManager behind it. ShowOnStage puts a counter
 * beneath the control for input that gets past it. The MainWindow tests at the end load Main.qml
 * instead, and check its size, its full screen and its closing.
 */
#include <gmock/gmock.h>

#include <QQmlComponent>
#include <QQuickItem>
#include <QQuickWindow>
#include <QtTest>
#include <limits>

#include "CloudSaves.h"
#include "ExitMain.h"
#include "Logged.h"
#include "NotificationManager.h"
#include "SaveFile.h"
#include "SaveManager.h"
#include "ScreenClock.h"
#include "Screens.h"
#include "SettingsManager.h"
#include "StillMachine.h"

namespace {

// A control alone in a window, with a finger or a mouse on it.
class ControlsTest : public testing::Test {
 protected:
  ControlsTest() {
    window->resize(800, 400);
    window->show();
    // Key events go to whatever has the focus in the active window, so a test that types needs
    // this before its first key.
    EXPECT_TRUE(QTest::qWaitForWindowActive(window.get()));
  }

  // Builds the control and puts it in place of the former one, which is deleted once the new one
  // has been created. If the QML doesn't compile, the assertion fails with the component's errors,
  // but it returns from this method alone, not from the test that called it.
  void Show(const QByteArray& control) {
    QQmlComponent component(&screens);
    // The common imports stand on lines of their own, so a control's text may itself begin with
    // further imports, as the ones with a RowLayout do.
    component.setData("import QtQuick\nimport Grelwick\n" + control, {});
    item.reset(qobject_cast<QQuickItem*>(component.create()));
    ASSERT_TRUE(item) << qPrintable(component.errorString());
    item->setParentItem(window->contentItem());
    Wait(20);
  }

  // Delivers what is queued, lets the time pass in whole frames, then has the window lay itself
  // out, so that properties read afterwards are up to date. The time is rounded up to a whole
  // frame. Wait(0) passes no time, but still delivers the queue and the layout.
  void Wait(int milliseconds) {
    QCoreApplication::sendPostedEvents();
    for (; milliseconds > 0; milliseconds -= ScreenClock::frame) clock.Advance(ScreenClock::frame);
    QEvent layOut(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(window.get(), &layOut);
  }

  // Serves for bool properties too: true is read as 1 and false as 0. A name the item doesn't have
  // is also read as 0.
  int Int(const char* name) const { return item->property(name).toInt(); }
  double Real(const char* name) const { return item->property(name).toDouble(); }

  void Press(QPoint at = inside) { QTest::mousePress(window.get(), Qt::LeftButton, {}, at); }
  void Release(QPoint at = inside) { QTest::mouseRelease(window.get(), Qt::LeftButton, {}, at); }
  void Tap(Qt::MouseButton button = Qt::LeftButton) { QTest::mouseClick(window.get(), button, {}, inside); }

  void Tap(QPoint at) { QTest::mouseClick(window.get(), Qt::LeftButton, {}, at); }
  // Taps the middle of the child with this objectName. The place is worked out after the wait,
  // since a box may still be moving before it.
  void Tap(const char* name) {
    const auto* button = item->findChild<QQuickItem*>(name);
    Wait(200);  // a box has arrived
    Tap(button->mapToScene(button->boundingRect().center()).toPoint());
  }
  void Type(const char* text) {
    Wait(0);
    for (; *text; ++text) QTest::keyClick(window.get(), *text);
  }

  // The same on a stage that counts the presses and keys that reach it.
  void ShowOnStage(const QByteArray& control) {
    // The control is written after the MouseArea and so lies above it: a press or a wheel turn is
    // counted in "reached" only if the control lets it through. Keys are counted once no focused
    // item inside has accepted them. The root item is the stage, so Int reads its "reached" and
    // "answer".
    Show(R"(FocusScope {
      id: stage; width: 800; height: 400; focus: true
      property int reached; property int answer
      Component.onCompleted: Theme.stage = stage
      Keys.onPressed: ++reached
      MouseArea { anchors.fill: parent; onPressed: ++stage.reached; onWheel: ++stage.reached }
    )" + control +
         "}");
  }

  // The small controls sit in the top left corner, 100 or 200 pixels wide: the first point hits
  // them and the second misses them.
  static constexpr QPoint inside{50, 50}, outside{300, 300};

  // Members are destroyed from the last to the first: the item goes before its window, and both
  // before the QML engine in Screens and the game it shows.
  GameManager gm{StillMachine()};
  Screens screens{gm};
  ScreenClock clock;
  const std::unique_ptr<QQuickWindow> window = std::make_unique<QQuickWindow>();
  std::unique_ptr<QQuickItem> item;
};

TEST_F(ControlsTest, AHeldButtonBuysFasterAndFaster) {
  Show("Press { property int bought; repeats: true; onTapped: ++bought }");
  Tap();
  Tap();
  EXPECT_EQ(Int("bought"), 2);

  // Each pass waits until "fired" changes and compares the time with the expected interval, give
  // or take two frames. The gaps shrink from 500 to 50 ms and then stay there.
  Press();
  for (const int interval : {500, 400, 300, 200, 100, 50, 50, 50, 50, 50, 50, 50}) {
    int waited = 0;
    // The limit of 1000 ms ends the wait if the button never fires, so the test fails instead of
    // hanging.
    for (const int fired = Int("fired"); Int("fired") == fired && waited < 1000; waited += ScreenClock::frame)
      Wait(ScreenClock::frame);
    EXPECT_NEAR(waited, interval, 2 * ScreenClock::frame);
  }
  Release();
  // Two taps came first. The twelve repeats then bring ten single purchases and two of four, 18
  // together, which makes 20. The release must not add a tap of its own.
  EXPECT_EQ(Int("bought"), 2 + 10 + 2 * 4);
}

// The first repeat comes after 500 ms, so 600 ms buy once. A button that went on after its return
// would buy again at 900 ms, well before the release at 1100 ms, and the release itself mustn't
// count as a click either.
TEST_F(ControlsTest, AButtonThatIsTakenAwayStopsBuying) {
  for (const char* property : {"visible", "enabled"}) {
    SCOPED_TRACE(property);
    Show("PushButton { property int bought; width: 100; height: 100; repeats: true; onClicked: ++bought }");
    Press();
    Wait(600);
    item->setProperty(property, false);
    Wait(50);
    item->setProperty(property, true);
    Wait(450);
    Release();
    EXPECT_EQ(Int("bought"), 1);
  }
}

TEST_F(ControlsTest, ALongPressTakesThePlaceOfTheTap) {
  Show(R"(Press {
    property int taps; property int rightTaps; property int longPresses
    anchors.fill: undefined; width: 100; height: 100; holdTime: 100
    onTapped: ++taps; onRightTapped: ++rightTaps; onLongPressed: ++longPresses
  })");
  Press();
  // The long press runs on real time, which Wait doesn't move, so this has to wait for real.
  EXPECT_TRUE(QTest::qWaitFor([&] { return Int("longPresses") > 0; }));
  Release();
  EXPECT_EQ(Int("longPresses"), 1);
  EXPECT_EQ(Int("taps"), 0);

  // The pointer leaves before the 100 ms of holdTime are over, and the 200 ms spent outside must
  // bring neither a long press nor a tap. The two taps that follow show that the button still
  // works, and that each mouse button has its own signal.
  Press();
  QTest::mouseMove(window.get(), outside);
  QTest::qWait(200);  // a long press goes by the real time
  Release(outside);
  Tap();
  Tap(Qt::RightButton);
  EXPECT_EQ(Int("longPresses"), 1);
  EXPECT_EQ(Int("taps"), 1);
  EXPECT_EQ(Int("rightTaps"), 1);
}

class ZoomTest : public ControlsTest {
 protected:
  // One notch is 120 units of the wheel's angle, and a negative count turns it the other way. The
  // wait lets the zoom glide to its new value.
  void Turn(QPoint at, int notches) {
    QWheelEvent turn(at, window->mapToGlobal(at), {}, {0, 120 * notches}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(window.get(), &turn);
    Wait(150);
  }
  // Gives the spot of the sheet that lies under a point of the window. With contentX at 300 and a
  // zoom of 1.5, the window's x of 600 shows the sheet's x of (600 + 300) / 1.5 = 600.
  QPointF SheetAt(QPointF point) const {
    return (point + QPointF(Real("contentX"), Real("contentY"))) / Real("zoom");
  }
};

TEST_F(ZoomTest, TheWheelZoomsAroundThePointer) {
  Show("ZoomView { width: 800; height: 400; sheet: Qt.size(1600, 900) }");
  const QPoint point(600, 300);
  const QPointF before = SheetAt(point);
  Turn(point, 1);
  EXPECT_NEAR(Real("zoom"), 1.5, 1e-6);
  Turn(point, 1);
  // Each frame of the turn may round a little.
  EXPECT_NEAR(SheetAt(point).x(), before.x(), 5);
  EXPECT_NEAR(SheetAt(point).y(), before.y(), 5);
  // Nine notches lead far past either end, so the zoom has to stop at its bounds, 3 and 1.
  Turn(point, 9);
  EXPECT_EQ(Real("zoom"), 3);
  Turn(point, -9);
  EXPECT_EQ(Real("zoom"), 1);
}

// The fingers start 50 pixels from the middle. Spread to 120 they ask for about 2.4 times the
// size, which lies between the bounds checked here; spread to 390 they ask for almost eight times,
// and the zoom stops at 3.
TEST_F(ZoomTest, TwoFingersZoom) {
  Show("ZoomView { width: 800; height: 400; sheet: Qt.size(1600, 900) }");
  const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
  const auto move = [&](int distance) {
    QTest::touchEvent(window.get(), screen.get())
        .move(0, QPoint(400 - distance, 200))
        .move(1, QPoint(400 + distance, 200));
    Wait(20);
  };
  QTest::touchEvent(window.get(), screen.get()).press(0, QPoint(350, 200)).press(1, QPoint(450, 200));
  for (int distance = 60; distance <= 120; distance += 10) move(distance);
  EXPECT_GT(Real("zoom"), 1.5);
  EXPECT_LT(Real("zoom"), 3);
  for (int distance = 170; distance <= 390; distance += 20) move(distance);
  EXPECT_EQ(Real("zoom"), 3);
  QTest::touchEvent(window.get(), screen.get()).release(0, QPoint(10, 200)).release(1, QPoint(790, 200));
  // The mark outlives the release, so that whoever handles the end of the touch can tell a pinch
  // from a tap. The next press clears it.
  EXPECT_TRUE(Int("pinched")) << "it wasn't a tap";
  QTest::touchEvent(window.get(), screen.get()).press(0, QPoint(350, 200));
  EXPECT_FALSE(Int("pinched")) << "the next one is";
  QTest::touchEvent(window.get(), screen.get()).release(0, QPoint(350, 200));
}

// A sheet of 400 pixels in a window of 800 can't go below a zoom of 2, or it would leave a gap.
// Infinity and NaN must leave the zoom alone, and an empty sheet must give a contentX of 0. A NaN
// there would fail the check, as it equals nothing.
TEST_F(ZoomTest, NothingIsDividedByZero) {
  Show("ZoomView { width: 800; height: 400; sheet: Qt.size(400, 200) }");
  EXPECT_EQ(Real("zoom"), 2) << "narrower than its window";
  for (double target : {std::numeric_limits<double>::infinity(), std::nan("")})
    QMetaObject::invokeMethod(item.get(), "zoomTo", Q_ARG(QVariant, target), Q_ARG(QVariant, QPointF(0, 0)));
  EXPECT_EQ(Real("zoom"), 2);
  item->setProperty("sheet", QSizeF(0, 0));
  QMetaObject::invokeMethod(item.get(), "zoomTo", Q_ARG(QVariant, 3), Q_ARG(QVariant, QPointF(0, 0)));
  EXPECT_EQ(Real("contentX"), 0);
}

// The picture lies over a button. A resting pointer brings up the name, and a tap puts it away and
// still reaches the button. A finger that rests there reads the name instead, and its release must
// not press the button.
TEST_F(ControlsTest, APictureSaysItsNameInPlaceOfActing) {
  ShowOnStage(R"(readonly property bool told: bubble.visible
    Press { anchors.fill: undefined; width: 200; height: 200; onTapped: ++stage.answer }
    Picture { width: 100; height: 100; art: "icon/iron"; Named {} }
    NameBubble { id: bubble })");
  QTest::mouseMove(window.get(), inside);
  Wait(600);
  EXPECT_TRUE(Int("told")) << "under a resting pointer";
  Tap();
  Wait(600);
  EXPECT_FALSE(Int("told"));
  EXPECT_EQ(Int("answer"), 1) << "a tap goes through";

  QPointingDevice* screen = QTest::createTouchDevice();
  // The mouse moves off first, so the bubble that appears next can only come from the finger.
  QTest::mouseMove(window.get(), outside);
  QTest::touchEvent(window.get(), screen).press(0, inside);
  Wait(600);
  EXPECT_TRUE(Int("told")) << "under a finger";
  QTest::touchEvent(window.get(), screen).release(0, inside);
  Wait(600);
  EXPECT_FALSE(Int("told"));
  EXPECT_EQ(Int("answer"), 1);
}

TEST_F(ControlsTest, ATapOnANamedPictureStaysOnItsSheet) {
  // Each text leaves its brace open, and the last brace of the string below closes it. The tap
  // must end on the sheet and not reach the MouseArea that lies under it.
  for (const QByteArray sheet : {"WindowFrame { anchors.fill: parent;", "Modal { opened: true;"}) {
    ShowOnStage("MouseArea { anchors.fill: parent; onClicked: ++stage.answer }" + sheet +
                R"(Named { art: "icon/iron" } })");
    Tap(outside);
    EXPECT_EQ(Int("answer"), 0) << sheet.constData();
  }
}

TEST_F(ControlsTest, AFingerThatHoldsANamedButtonStillBuys) {
  Show(
      R"(PushButton { property int bought; width: 100; height: 100; name: "Add"; repeats: true; onClicked: ++bought })");
  QPointingDevice* screen = QTest::createTouchDevice();
  QTest::touchEvent(window.get(), screen).press(0, inside);
  // Repeats come after 500, 400 and 300 ms, thus at 500, 900 and 1200 ms. The fourth would be due
  // at 1400, so 1300 ms of holding buy three times, though the button has a name that a held
  // finger could bring up.
  Wait(1300);
  QTest::touchEvent(window.get(), screen).release(0, inside);
  EXPECT_EQ(Int("bought"), 3);
}

// The tap raises "answer" and so makes a second button appear right under the pointer. Its name
// must stay hidden while the pointer rests where it was, and show once the pointer has left and
// come back.
TEST_F(ControlsTest, WhatAPressBringsUnderThePointerKeepsItsNameToItself) {
  ShowOnStage(R"(readonly property bool told: bubble.visible
    Press { anchors.fill: undefined; width: 200; height: 200; onTapped: ++stage.answer }
    Press { anchors.fill: undefined; width: 100; height: 100; visible: stage.answer > 0; name: "Close" }
    NameBubble { id: bubble })");
  Tap();
  QTest::mouseMove(window.get(), inside);
  Wait(600);
  EXPECT_FALSE(Int("told"));
  QTest::mouseMove(window.get(), outside);
  QTest::mouseMove(window.get(), inside + QPoint(9, 9));
  Wait(600);
  EXPECT_TRUE(Int("told"));
}

// A notch moves the page by 88 pixels, and the rows build on one another: 88, then 3 more make
// 352, then 9 more would make 1144 but stop at 800, the content's 1000 less the 200 in view. One
// notch back gives 712. The notches come 20 ms apart, while the page is still gliding, and none
// may be lost.
TEST_F(ControlsTest, EveryNotchOfTheWheelIsTheSameStep) {
  Show("Scroll { width: 200; height: 200; contentHeight: 1000 }");
  for (const auto& [notches, reached] : {std::pair{-1, 88}, {-3, 4 * 88}, {-9, 800}, {1, 800 - 88}}) {
    for (int notch = 0; notch < std::abs(notches); ++notch) {
      QWheelEvent turn(inside, inside, {}, {0, notches < 0 ? -120 : 120}, {}, {}, Qt::NoScrollPhase, false);
      QCoreApplication::sendEvent(window.get(), &turn);
      Wait(20);
    }
    Wait(500);
    EXPECT_EQ(Real("contentY"), reached);
  }
}

TEST_F(ControlsTest, WhoScrollsFromASlideLeavesItsValue) {
  // The page starts with a value of -1, which the slide doesn't give: its ends are 0 and 1. As
  // long as -1 is there, the slide hasn't reported anything.
  Show(R"(Scroll { id: page; property real value: -1; width: 400; height: 200; contentHeight: 1000
                   Slide { y: 100; width: 400; onMoved: value => page.value = value } })");
  const QPoint from(100, 150);
  // Moves in ten steps, so that the controls can tell from the first of them which way the drag
  // goes. {1, -8} is mostly upwards and scrolls the page; {30, -2} is mostly sideways and moves
  // the slide.
  const auto drag = [&](QPoint step) {
    Press(from);
    for (int moves = 1; moves <= 10; ++moves) QTest::mouseMove(window.get(), from + moves * step);
    Release(from + 10 * step);
  };
  drag({1, -8});
  EXPECT_GT(Real("contentY"), 0);
  QMetaObject::invokeMethod(item.get(), "flick", Q_ARG(qreal, 0), Q_ARG(qreal, -500));
  // The slide has scrolled up with the page, so the tap is moved up by the same amount to land on
  // it.
  Tap(from - QPoint(0, Int("contentY")));
  EXPECT_EQ(Real("value"), -1) << "a tap only stops the page";
  item->setProperty("contentY", 0);
  drag({30, -2});
  EXPECT_EQ(Real("value"), 1);
  EXPECT_EQ(Real("contentY"), 0);
  Tap(QPoint(0, 150));
  EXPECT_EQ(Real("value"), 0);
}

// The value starts short and grows while it is on show. The layout has to give it more width then,
// or the text would have to shrink into its old place; 20 pixels is the least size accepted.
TEST_F(ControlsTest, AFactsValueGetsRoomAsItGrows) {
  Show(R"(import QtQuick.Layouts
    RowLayout {
      property alias value: fact.value
      readonly property int size: fact.children[1].fontInfo.pixelSize
      width: 800; height: 400
      Item { Layout.fillWidth: true }
      ColumnLayout {
        Layout.fillWidth: false; Layout.preferredWidth: 340
        Fact { id: fact; name: "Damage per second"; value: "---" }
      }
    })");
  item->setProperty("value", "757Dc");
  Wait(20);
  EXPECT_GE(Int("size"), 20);
}

TEST_F(ControlsTest, AnAmountIsTypedWhileTheGameGoesOn) {
  gm.PD.WormInputBD = LargeNumber(1.2345, 1500);
  gm.PD.WormCustomUnlocked = 1;
  Show("NumberField { amount: Game.IPV.Worms }");
  // The game advances after each key, so a field that followed the game's amount while it is being
  // edited would lose what was typed so far.
  const auto enter = [&](const char* text) {
    Tap();
    Wait(0);
    for (; *text; ++text) {
      QTest::keyClick(window.get(), *text);
      gm.Advance(0.1f);
    }
    QTest::keyClick(window.get(), Qt::Key_Return);
  };
  // The amount is finer than its text need be, so an Enter without typing must leave the record
  // exactly as it was and not read the shown text back in.
  enter("");
  EXPECT_EQ(gm.PD.WormInputBD, LargeNumber(1.2345, 1500)) << "nothing was typed";
  enter("2.5K");
  EXPECT_EQ(gm.PD.WormInputBD, 2500) << "it takes the old amount's place";
}

TEST_F(ControlsTest, APressEndsTheTypingAndThePresetsFollowTheRecord) {
  gm.PD.WormCustomUnlocked = 1;
  gm.PD.WormCustomInput2BD = 7;
  Show("NumberField { amount: Game.IPV.Worms }");
  const QPoint first(280, 40), second(400, 40);
  Tap();
  Type("300");
  // No Enter was pressed after "300". The press on the preset must end the typing first, or the
  // long press would store the old amount.
  Press(first);
  EXPECT_TRUE(QTest::qWaitFor([&] { return gm.PD.WormCustomInput1BD == 300; }));
  Release(first);

  Tap(second);
  EXPECT_EQ(gm.PD.WormInputBD, 300) << "locked";
  EXPECT_TRUE(gm.NTM->Notice().contains("Soul Shop"));
  // The second preset opens at a WormCustomUnlocked of 2. The game advances once before the tap,
  // so that the screen takes up the changed record.
  gm.PD.WormCustomUnlocked = 2;
  gm.Advance(0.1f);
  Tap(second);
  EXPECT_EQ(gm.PD.WormInputBD, 7);
}

// The field hands over its text at three moments that aren't an Enter: when another window becomes
// active, when the game is told that it loses focus, and before a save on exit. After the first
// two the typing goes on at the end of the same word.
TEST_F(ControlsTest, TypingGoesOnAfterALookAtAnotherProgram) {
  Show("InputField { property string name; onEntered: text => name = text }");
  Tap();
  Type("HAR");
  QQuickWindow other;
  other.show();
  other.requestActivate();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&other));
  EXPECT_EQ(item->property("name"), "HAR") << "the app may be ended there";
  window->requestActivate();
  ASSERT_TRUE(QTest::qWaitForWindowActive(window.get()));
  Type("VES");
  gm.EXM->LoseFocus();
  EXPECT_EQ(item->property("name"), "HARVES") << "a phone leaves the field its focus";
  Type("T");
  gm.EXM->SaveBeforeExit();
  EXPECT_EQ(item->property("name"), "HARVEST");
}

// While the box is open, a press beside it, a key and a wheel turn must neither answer it nor
// reach the stage. Yes adds 1, No adds 10, and Escape counts as No, so the three rounds make 21.
TEST_F(ControlsTest, AQuestionTakesAllInputUntilItIsAnswered) {
  ShowOnStage(R"(Item {
    PushButton { onClicked: box.open() }
    QuestionBox { id: box; text: "Sure?"; onAccepted: stage.answer += 1; onRejected: stage.answer += 10 }
  })");
  Tap();
  Tap(QPoint(10, 390));
  QTest::keyClick(window.get(), Qt::Key_Home);
  QWheelEvent turn(outside, outside, {}, {0, 120}, {}, {}, Qt::NoScrollPhase, false);
  QCoreApplication::sendEvent(window.get(), &turn);
  EXPECT_EQ(Int("answer"), 0);
  Tap("yes");
  Tap();
  Tap("no");
  Tap();
  QTest::keyClick(window.get(), Qt::Key_Escape);
  EXPECT_EQ(Int("answer"), 21);
  EXPECT_EQ(Int("reached"), 0);

  // With the box gone, the same key and a press reach the stage again, one each.
  QTest::keyClick(window.get(), Qt::Key_Escape);
  Tap(outside);
  EXPECT_EQ(Int("reached"), 2);
}

// The box that was opened last takes the first Escape, though it is written first. The answers are
// strung together as digits, so 21 means box 2 and then box 1. The third Escape finds no box and
// reaches the stage.
TEST_F(ControlsTest, OfSeveralBoxesTheTopmostTakesTheKeys) {
  ShowOnStage(R"(Item {
    QuestionBox { id: second; text: "2"; onRejected: stage.answer = 10 * stage.answer + 2 }
    QuestionBox { id: first; text: "1"; onRejected: stage.answer = 10 * stage.answer + 1 }
    Component.onCompleted: { first.open(); second.open(); }
  })");
  for (int key = 0; key < 3; ++key) QTest::keyClick(window.get(), Qt::Key_Escape);
  EXPECT_EQ(Int("answer"), 21);
  EXPECT_EQ(Int("reached"), 1);
}

TEST_F(ControlsTest, ABoxThatOpensOverAHeldButtonEndsItsRepeats) {
  // The third purchase opens the box at about 1200 ms, and the timer closes it 500 ms later. The
  // button stays pressed for more than a second after that, and must not take up its repeats
  // again.
  ShowOnStage(R"(Item {
    PushButton { repeats: true; onClicked: if (++stage.answer === 3) box.open() }
    MessageBox { id: box; text: "Look" }
    Timer { running: box.opened; interval: 500; onTriggered: box.close() }
  })");
  Press();
  Wait(3000);
  Release();
  EXPECT_EQ(Int("answer"), 3);
}

// Seven letters are typed and six are kept; they replace "Old" and aren't read as markup. The
// answer is the length of the name at the moment of accepting, so 6 shows that the field hands
// over its text before the box reports.
TEST_F(ControlsTest, ANameIsTypedIntoABox) {
  ShowOnStage(R"(property string name: "Old"
    MessageBox {
      Component.onCompleted: open()
      onAccepted: stage.answer = stage.name.length
      InputField { objectName: "name"; value: stage.name; maximumLength: 6; onEntered: text => stage.name = text }
    })");
  Tap("name");
  Type("<b>bold");
  Tap("yes");
  EXPECT_EQ(item->property("name"), "<b>bol");
  EXPECT_EQ(Int("answer"), 6);
  QTest::keyClick(window.get(), Qt::Key_Escape);
  EXPECT_EQ(Int("reached"), 1) << "the keys are the stage's again";
}

TEST_F(ControlsTest, ADropDownListsItsChoicesOverTheStage) {
  ShowOnStage(
      R"(DropDown { options: ["a", "b", "c"]; selected: stage.answer; onChosen: i => stage.answer = i })");
  const QPoint third(100, 290);
  Tap();
  Tap(QPoint(700, 50));
  EXPECT_EQ(Int("reached"), 0) << "a press beside the list only closes it";
  // The list is closed by now, so this press falls through to the stage. The same spot picks the
  // third choice, index 2, once the list is open again.
  Tap(third);
  EXPECT_EQ(Int("reached"), 1);
  Tap();
  Wait(50);
  Tap(third);
  EXPECT_EQ(Int("answer"), 2);
}

TEST_F(ControlsTest, ABadgeJumpsForNewsAlone) {
  Show("Item { property alias count: badge.count; Badge { id: badge; count: 1 } }");
  // Looks 60 ms after the change, while a jump would still have the badge larger than its normal
  // size.
  const auto jumps = [&] { return Wait(60), item->childItems()[0]->scale() > 1; };
  EXPECT_FALSE(jumps()) << "it was there before";
  item->setVisible(false);
  item->setVisible(true);
  EXPECT_FALSE(jumps()) << "what covered it has gone";
  item->setProperty("count", 0);
  item->setProperty("count", 2);
  EXPECT_TRUE(jumps());
}

TEST_F(ControlsTest, TaggedWordsShrinkToFit) {
  Show(R"(Words { width: 150; height: 50; tagged: "<b>Rather</b> too many words" })");
  EXPECT_LE(Real("contentHeight"), 51);
  // A short text must undo the shrinking that the long one needed.
  item->setProperty("tagged", "<b>Few</b>");
  Wait(20);
  EXPECT_EQ(Int("shrunk"), 0);
}

// A row within another, in a file with bound components, lives on for a moment when that one goes.
TEST_F(ControlsTest, WordsThatAreTakenAwayShrinkNoMore) {
  Show(R"(pragma ComponentBehavior: Bound
  Item {
    id: shelf
    property bool closed: true
    Repeater {
      model: shelf.closed ? 1 : 0
      Item {
        Repeater {
          model: 1
          Words {
            width: 20; height: 20
            tagged: shelf.closed ? "" : "<b>Open</b>"
            onFittingChanged: console.warn("It shrinks")
          }
        }
      }
    }
  })");
  // Made after Show, so it holds only what is logged while the row goes away. On opening, the
  // dying Words gets a text too long for its 20 pixels; a shrink would write the warning.
  const Logged log;
  item->setProperty("closed", false);
  Wait(20);
  EXPECT_EQ(log.Text(), "");
}

TEST_F(ControlsTest, AJapaneseNameBreaksOnlyIfItCannotShrinkToOneLine) {
  Show(R"(Words { width: 100; height: 80; text: "タレントなし" })");
  EXPECT_EQ(Int("lineCount"), 1);
  EXPECT_LE(Real("contentWidth"), 100);
  item->setWidth(80);
  Wait(20);
  EXPECT_EQ(Int("lineCount"), 2);
}

TEST_F(ControlsTest, AJapaneseNameInANarrowPlaceBreaksBetweenItsWords) {
  Show(R"(Words { width: 130; font.pixelSize: 20; fontSizeMode: Text.FixedSize
                  text: Markup.Wordwise("ドロップチャンス") })");
  EXPECT_EQ(Int("lineCount"), 2);
  EXPECT_LT(Real("contentWidth"), 90);  // four letters a line, though six would fit
}

TEST_F(ControlsTest, ALayoutIsResizedRightAfterItsRowsHaveChanged) {
  Show(R"(import QtQuick.Layouts
          ColumnLayout { id: table; property int rows: 3
                         LayoutRepeater { model: table.rows; Item { implicitHeight: 10; Layout.fillWidth: true } } })");
  item->setProperty("rows", 1);
  // Deferred deletions aren't part of an ordinary delivery of posted events outside an event loop,
  // so they are asked for by type. The two removed rows are then really gone before the layout
  // gets its new width.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  item->setWidth(300);
  EXPECT_EQ(item->childItems()[0]->width(), 300);
}

// If it took the size of its image, every new scale would paint it anew, and that again.
TEST_F(ControlsTest, APictureThatALayoutHidesHasNoSize) {
  Show(R"(import QtQuick.Layouts
          RowLayout { Picture { visible: false; Layout.preferredWidth: 40; art: "icon/check" } })");
  const QQuickItem* picture = item->childItems()[0];
  // The image loads on its own time. Only when its size is known does a width of 0 prove that the
  // picture hasn't taken it over.
  ASSERT_TRUE(QTest::qWaitFor([&] { return picture->implicitWidth() > 0; }));
  EXPECT_EQ(picture->width(), 0);
}

TEST(MainWindow, ComesBackInFullScreen) {
  const QTemporaryDir folder;
  GameManager gm{StillMachine(folder.path())};
  gm.SVM->GoOn();
  // The first window has to open normally and is left in full screen. The second is built from the
  // same game after the first is gone, and must come back that way.
  for (const bool wasFull : {false, true}) {
    Screens screens(gm);
    screens.load(QUrl("qrc:/Grelwick/Main.qml"));
    auto* window = qobject_cast<QWindow*>(screens.rootObjects().value(0));
    ASSERT_TRUE(window);
    EXPECT_EQ(window->visibility() == QWindow::FullScreen, wasFull);
    window->showFullScreen();
    QTest::qWait(10);
  }
}

TEST(MainWindow, TakesTheSizeOfASaveOnceFullScreenEnds) {
  GameManager gm{StillMachine()};
  gm.SVM->GoOn();
  Screens screens(gm);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  auto* window = qobject_cast<QWindow*>(screens.rootObjects().value(0));
  ASSERT_TRUE(window);
  window->resize(1000, 600);
  window->showFullScreen();
  // The size changes while the window is in full screen. On leaving it, the window must take the
  // 960 by 540 of this setting, not the 1000 by 600 it had before.
  gm.PD.CurrentResolution = 1;
  emit gm.STM->changed();
  window->showNormal();
  EXPECT_TRUE(QTest::qWaitFor([&] { return window->size() == QSize(960, 540); }));
}

TEST(MainWindow, ClosesOnceTheGameIsSaved) {
  const QTemporaryDir writable;
  // No file can be made inside /dev/null, so the save fails there: the window has to refuse to
  // close and show the exit box. In the writable folder it closes without one.
  for (const QString& folder : {QStringLiteral("/dev/null"), writable.path()}) {
    GameManager gm{StillMachine(folder)};
    gm.SVM->GoOn();
    Screens screens(gm);
    screens.load(QUrl("qrc:/Grelwick/Main.qml"));
    auto* window = qobject_cast<QWindow*>(screens.rootObjects().value(0));
    ASSERT_TRUE(window);
    EXPECT_EQ(window->close(), folder == writable.path());
    EXPECT_EQ(gm.EXM->ExitBox(), folder != writable.path());
  }
}

TEST(MainWindow, StaysUntilHeHasReadOfAnotherSaveInTheFolder) {
  const QTemporaryDir folder;
  GameManager gm{StillMachine(folder.path())};
  gm.SVM->GoOn();
  Screens screens(gm);
  screens.load(QUrl("qrc:/Grelwick/Main.qml"));
  auto* window = qobject_cast<QWindow*>(screens.rootObjects().value(0));
  ASSERT_TRUE(window);
  // Another save now lies where the game would write its own. Neither the button nor the window
  // may end the game until the box that tells of it has been closed.
  ASSERT_TRUE(ReplaceFile(folder.filePath("grlw-save.txt"), "another"));
  gm.EXM->ClickSaveAndExit();
  EXPECT_FALSE(gm.EXM->Exiting());
  EXPECT_FALSE(window->close());
  gm.CLD->CloseDisplacedBox();
  EXPECT_TRUE(window->close());
}

}  // namespace
