import QtQuick
import Grelwick

// Shows a newcomer where to press next: its parent. The arrow keeps to a corner, where nothing is written.
Item {
    id: pointer

    property alias pointing: arrow.visible
    // Where a list would cut the arrow off, it stands this far inside.
    property real inset
    // The lower corner, where the upper one is taken or too near the screen's edge. Labels stand low, so the arrow
    // stays further out there.
    property bool fromBelow

    anchors.fill: parent
    z: 1

    Rectangle {
        anchors.fill: parent
        anchors.margins: pointer.inset ? 0 : -Theme.line
        radius: Theme.corner + Theme.line
        color: "transparent"
        border.color: Theme.tomato
        border.width: Theme.line + 2
    }
    Icon {
        id: arrow

        property real bob

        x: pointer.inset + bob - (pointer.fromBelow ? 9 : 0)
        y: pointer.fromBelow ? pointer.height - height - x : x
        rotation: pointer.fromBelow ? -90 : 0
        width: 44
        art: "icon/pointer"

        SequentialAnimation on bob {
            running: arrow.visible
            loops: Animation.Infinite

            NumberAnimation {
                from: -24
                to: -16
                duration: 400
                easing.type: Easing.InOutSine
            }
            NumberAnimation {
                to: -24
                duration: 400
                easing.type: Easing.InOutSine
            }
        }
    }
}
