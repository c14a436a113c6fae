import QtQuick
import Grelwick

// The guide. She blinks, and flaps her wing when she has something new to say.
Picture {
    id: hen

    function greet() {
        flap.restart();
    }

    width: 190
    height: 209
    art: "guide/hen"
    Component.onCompleted: greet()

    Picture {
        id: wing

        x: 22
        y: 112
        width: 84
        height: 61
        transformOrigin: Item.TopRight
        art: "guide/wing"
    }
    Picture {
        anchors.fill: parent
        opacity: blink.closed ? 1 : 0
        art: "guide/lids"
    }
    Timer {
        id: blink

        property bool closed

        interval: closed ? 130 : 3200
        repeat: true
        running: hen.visible
        onTriggered: closed = !closed
    }
    SequentialAnimation {
        id: flap

        loops: 2

        NumberAnimation {
            target: wing
            property: "rotation"
            to: 35
            duration: Theme.quick
        }
        NumberAnimation {
            target: wing
            property: "rotation"
            to: 0
            duration: Theme.soft
        }
    }
}
