import QtQuick

// A press by finger or mouse. `clicked` comes once for a tap; where `repeats` is on it comes again while the
// press is held, faster and faster. `longPressed` replaces the click after `holdTime`, where it is above 0.
MouseArea {
    id: press

    property bool repeats: false
    property int holdTime: 0
    property int fired: 0
    signal tapped
    signal rightTapped
    signal longPressed

    // Repeats that are due at once from the eleventh on, so that a held button gets through large stocks.
    function clicksOf(count) {
        return count < 11 ? 1 : 1 + Math.ceil(Math.log(count));
    }
    function stop() {
        beat.stop();
        hold.stop();
    }

    acceptedButtons: Qt.LeftButton | Qt.RightButton
    pressAndHoldInterval: 100000
    onPressed: mouse => {
        fired = 0;
        if (mouse.button === Qt.RightButton)
            return;
        if (repeats) {
            beat.interval = 500;
            beat.start();
        }
        if (holdTime > 0)
            hold.start();
    }
    onReleased: stop()
    onCanceled: stop()
    onExited: hold.stop()
    onVisibleChanged: stop()
    onEnabledChanged: stop()
    onClicked: mouse => {
        if (mouse.button === Qt.RightButton)
            rightTapped();
        else if (fired === 0)
            tapped();
    }

    Timer {
        id: beat
        repeat: true
        onTriggered: {
            press.fired += 1;
            interval = Math.max(500 - 100 * press.fired, 50);
            for (let click = press.clicksOf(press.fired); click > 0 && running; --click)
                press.tapped();
        }
    }
    Timer {
        id: hold
        interval: press.holdTime
        onTriggered: {
            press.fired = 1;
            press.longPressed();
        }
    }
}
