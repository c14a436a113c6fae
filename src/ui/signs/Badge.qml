import QtQuick
import Grelwick

// On the corner of a button or tab behind which something waits: "!" for one thing, otherwise how many.
Plate {
    id: badge

    property int count
    readonly property bool waits: count > 0

    visible: waits
    x: parent.width - width + 6
    y: -4
    width: Math.max(height, words.implicitWidth + 16)
    height: 34
    radius: height / 2
    color: Theme.tomato
    border.width: Theme.thinLine
    // `visible` changes also when a window hides it or lets it be seen again.
    onWaitsChanged: if (waits)
        pop.jump()

    OneLine {
        id: words

        anchors.centerIn: parent
        font.pixelSize: Theme.small
        strong: true
        color: "white"
        text: badge.count > 99 ? "99+" : badge.count > 1 ? badge.count : "!"
    }
    Pop {
        id: pop

        target: badge
    }
}
