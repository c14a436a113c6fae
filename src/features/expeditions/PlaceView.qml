import QtQuick
import Grelwick

// The picture of a place in a frame, under its name. One that isn't open yet lies in the mist.
Item {
    id: view

    property ExpeditionPlace place
    property string caption

    Backdrop {
        anchors.margins: 2
        // A high frame shows only its middle.
        sourceSize.width: Math.ceil(Math.max(width, 2.2 * height) * Theme.scale)
        art: view.place?.Picture ?? ""
    }
    Plate {
        anchors.fill: parent
        radius: 6
        color: view.place?.Requirement ? Qt.alpha(Theme.sand, 0.55) : "transparent"
        border.width: Theme.thinLine
    }
    NameTag {
        room: view.width
        text: view.place?.Name ?? ""
    }
    NameTag {
        anchors.bottom: parent.bottom
        room: view.width
        text: view.caption
    }
}
