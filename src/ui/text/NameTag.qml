import QtQuick
import Grelwick

// A few words on a dark tag in the corner of a picture, no wider than `room`.
Rectangle {
    id: tag

    property real room
    property alias text: words.text

    visible: text
    width: words.width + 2 * words.x
    height: 32
    radius: 6
    color: Theme.ink

    OneLine {
        id: words

        x: 10
        width: Math.min(implicitWidth, tag.room - 2 * x)
        height: parent.height
        font.pixelSize: Theme.small
        strong: true
        color: Theme.paper
    }
}
