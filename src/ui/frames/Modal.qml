import QtQuick
import Grelwick

// Lies over the whole stage, wherever it is declared, and takes every press, wheel and key while it shows.
// It shows from `open()` to `close()`, or as long as the rules keep `shown` true.
FocusScope {
    id: modal

    property bool shown: false
    property bool opened: false
    readonly property bool showing: shown || opened
    property alias shade: shade.color
    signal pressedBeside
    signal backPressed

    function open() {
        opened = true;
    }
    function close() {
        opened = false;
    }

    function leave() {
        if (Theme.boxes.includes(modal))
            Theme.boxes = Theme.boxes.filter(box => box !== modal);
    }

    onShowingChanged: showing ? Theme.boxes = [...Theme.boxes, modal] : leave()
    Component.onDestruction: leave()
    parent: Theme.stage
    z: 100 + Theme.boxes.indexOf(modal)
    width: parent?.width ?? 0
    height: parent?.height ?? 0
    visible: showing
    focus: Theme.topBox === modal
    // One that showed from its first moment keeps the focus when it goes.
    Keys.enabled: visible
    Keys.onPressed: event => {
        event.accepted = true;
        if (event.key === Qt.Key_Escape || event.key === Qt.Key_Back)
            backPressed();
    }

    Rectangle {
        id: shade

        anchors.fill: parent
        color: Theme.shade
    }
    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onPressed: modal.pressedBeside()
        onClicked: {}
        onWheel: wheel => wheel.accepted = true
    }
}
