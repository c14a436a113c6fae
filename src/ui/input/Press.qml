import QtQuick

// A press by finger or mouse. `tapped` comes once for a tap; where `repeats` is on it comes again while the press
// is held, faster and faster. `longPressed` replaces the tap after `holdTime`, where it is above 0.
MouseArea {
    id: press

    property bool repeats: false
    property int holdTime: 0
    property int fired: 0
    signal tapped
    signal rightTapped
    signal longPressed

    // From the eleventh repeat on several taps come at once, so that a held button gets through large stocks.
    function tapsOf(repeat) {
        return repeat < 11 ? 1 : 1 + Math.ceil(Math.log(repeat));
    }

    acceptedButtons: Qt.LeftButton | Qt.RightButton
    cursorShape: Qt.PointingHandCursor
    pressAndHoldInterval: holdTime
    onPressed: {
        fired = 0;
        // What has been typed counts before the button acts.
        const typing = Window.activeFocusItem as TextInput;
        if (typing)
            typing.focus = false;
    }
    onPressAndHold: mouse => {
        mouse.accepted = holdTime > 0;
        if (mouse.accepted)
            longPressed();
    }
    onClicked: mouse => {
        if (mouse.button === Qt.RightButton)
            rightTapped();
        else if (fired === 0)
            tapped();
    }

    Timer {
        interval: Math.max(500 - 100 * press.fired, 50)
        repeat: true
        // Hiding or disabling the button ends the press, and so the repeats.
        running: press.repeats && (press.pressedButtons & Qt.LeftButton)
        onTriggered: {
            press.fired += 1;
            for (let tap = press.tapsOf(press.fired); tap > 0 && running; --tap)
                press.tapped();
        }
    }
}
