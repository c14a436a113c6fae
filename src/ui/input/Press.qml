import QtQuick
import Grelwick

// A press by finger or mouse. `tapped` comes once for a tap; where `repeats` is on it comes again while the press
// is held, faster and faster. `longPressed` replaces the tap after `holdTime`, where it is above 0.
// It covers its parent; one with a size of its own says `anchors.fill: undefined`.
MouseArea {
    id: press

    // What a picture without words is called. It shows under a resting pointer, and on a long press that means
    // nothing else.
    property string name
    // Why it does nothing now: a tap says this instead.
    property string refusal
    property string sound
    // It only chooses something, or shows or hides a page: that isn't play yet, and a double click does it once.
    property bool navigates: false
    // It navigates, but each press leads one further: a double click does it twice.
    property bool steps: false
    property bool repeats: false
    property int holdTime: 0
    property int fired: 0
    // Those that were open when it began. One that opens over the button ends the repeats, even if it closes again.
    property var boxes
    // Since the pointer came: a finger leaves it where it was lifted.
    property bool used: false
    readonly property bool asked: name && visible && containsMouse && (!used || pressed && !repeats && fired > 0)
    signal tapped
    signal rightTapped
    signal longPressed

    function tap() {
        if (refusal) {
            Game.NTM.ShowNotice(refusal);
            return;
        }
        if (sound)
            Game.ADM.PlaySound(sound);
        tapped();
    }
    // From the eleventh repeat on several taps come at once, so that a held button gets through large stocks.
    function tapsOf(repeat) {
        return repeat < 11 ? 1 : 1 + Math.ceil(Math.log(repeat));
    }

    anchors.fill: parent
    Accessible.role: Accessible.Button
    Accessible.name: name
    Accessible.onPressAction: {
        if (!navigates)
            Game.SVM.Pressed();
        tap();
    }
    acceptedButtons: Qt.LeftButton | Qt.RightButton
    cursorShape: Qt.PointingHandCursor
    hoverEnabled: name
    pressAndHoldInterval: holdTime
    onAskedChanged: if (asked || Theme.asked === press)
        Theme.asked = asked ? press : null
    onEntered: {
        const here = mapToItem(null, mouseX, mouseY);
        if (Math.hypot(here.x - Theme.lifted.x, here.y - Theme.lifted.y) < 1)
            used = true;
    }
    onExited: used = pressed
    onReleased: Theme.lifted = mapToItem(null, mouseX, mouseY)
    onPressed: {
        fired = 0;
        used = true;
        boxes = Theme.boxes;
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
            tap();
    }

    Timer {
        interval: Math.max(500 - 100 * press.fired, 50)
        repeat: true
        // Hiding or disabling the button ends the press, and so the repeats.
        running: (press.repeats || press.name && !press.holdTime) && (press.pressedButtons & Qt.LeftButton) && press.boxes === Theme.boxes
        onTriggered: {
            press.fired += 1;
            for (let left = press.repeats ? press.tapsOf(press.fired) : 0; left > 0 && running; --left)
                press.tap();
        }
    }
}
