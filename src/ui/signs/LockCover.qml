import QtQuick
import Grelwick

// Lies over what isn't open yet and says what opens it.
Rectangle {
    id: cover

    property string requirement

    anchors.fill: parent
    radius: Theme.corner
    color: "#d98a7a68"

    Icon {
        id: lock

        anchors.verticalCenter: parent.verticalCenter
        x: (cover.width - width - words.contentWidth - (cover.requirement ? Theme.gap : 0)) / 2
        width: Math.min(48, cover.width / 4)
        art: "icon/lock"
    }
    OutlinedWords {
        id: words

        anchors.fill: parent
        anchors.leftMargin: lock.width + 1.5 * Theme.gap
        anchors.rightMargin: Theme.gap / 2
        horizontalAlignment: Text.AlignHCenter
        minimumPixelSize: Theme.least
        tagged: cover.requirement
    }
    // What lies below can't be pressed.
    MouseArea {
        anchors.fill: parent
    }
}
