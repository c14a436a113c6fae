import QtQuick
import Grelwick

// The picture of a place in a frame, under its name. One that isn't open yet lies in the mist.
Item {
    id: view

    property ExpeditionPlace place
    property string caption

    Picture {
        anchors.fill: parent
        anchors.margins: 2
        fillMode: Image.PreserveAspectCrop
        // A high frame shows only its middle.
        sourceSize.width: Math.ceil(Math.max(width, 2.2 * height) * Theme.scale)
        art: view.place?.Picture ?? ""
    }
    Rectangle {
        anchors.fill: parent
        radius: 6
        color: view.place?.Requirement ? Qt.alpha(Theme.sand, 0.55) : "transparent"
        border.color: Theme.ink
        border.width: 3
    }
    Label {
        room: view.width
        text: view.place?.Name ?? ""
    }
    Label {
        anchors.bottom: parent.bottom
        room: view.width
        text: view.caption
    }

    component Label: Rectangle {
        id: label

        property real room
        property alias text: words.text

        visible: text
        width: words.width + 2 * words.x
        height: 32
        radius: 6
        color: Theme.ink

        Words {
            id: words

            x: 10
            width: Math.min(implicitWidth, label.room - 2 * x)
            height: parent.height
            wrapMode: Text.NoWrap
            font.pixelSize: Theme.small
            strong: true
            color: Theme.paper
        }
    }
}
